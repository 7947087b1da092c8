-- The large picture of each gun, named after its id.

local guns = require "gun_art"

local WIDE_GUN = 1210 -- the game shows its picture 512 wide

local pictures = {}
for _, gun in ipairs(merge(guns.all, { guns.lent })) do pictures[tostring(gun.id)] = guns.portrait(gun, gun.id == WIDE_GUN and 512 or 280, 260) end
return pictures
