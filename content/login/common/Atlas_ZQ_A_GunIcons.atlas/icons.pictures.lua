local guns = require "gun_art"

local SIZE = 128

local pictures = {}
for _, gun in ipairs(merge(guns.all, { guns.lent })) do
  pictures["qp_gunicon_" .. gun.id] = guns.portrait(gun, SIZE, SIZE)
  pictures["kz_gunicon_" .. gun.id] = pictures["qp_gunicon_" .. gun.id] -- in the collection and the shop
end
for _, wings in ipairs(guns.wings) do pictures["wing_" .. wings.id] = guns.wingPortrait(wings, SIZE) end
return pictures
