local guns = require "gun_art"

local pictures = {}
for _, gun in ipairs(merge(guns.all, { guns.lent })) do pictures["gun_name_" .. gun.id] = guns.nameplate(gun) end
for _, wings in ipairs(guns.wings) do pictures["wing_name_" .. wings.id] = guns.nameplate(wings) end
return pictures
