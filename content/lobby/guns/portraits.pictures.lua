-- The large picture of each gun, named after its id.

local guns = require "gun_art"

local pictures = {}
for _, gun in ipairs(guns.all) do pictures[tostring(gun.id)] = guns.portrait(gun, 280, 260) end
return pictures
