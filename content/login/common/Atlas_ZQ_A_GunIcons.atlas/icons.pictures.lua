local guns = require "gun_art"

local SIZE = 128

local pictures = {}
for _, gun in ipairs(guns.all) do pictures["qp_gunicon_" .. gun.id] = guns.portrait(gun, SIZE, SIZE) end
for _, wings in ipairs(guns.wings) do pictures["wing_" .. wings.id] = guns.wingPortrait(wings, SIZE) end
for _, id in ipairs { 1301, 1302 } do pictures["kz_gunicon_" .. id] = pictures["qp_gunicon_" .. id] end -- those of the shop
return pictures
