-- The glitter about each VIP level's gun, and the panel's sound.

local guns = require "gun_art"
local shop = require "shop_kit"

local files = { ["charge_show_vip.ogg.sound"] = shop.chimes({ "G5", "B5", "D6", "G6" }, 0.07) }
for level = 1, 15 do
  local gun = guns.all[level + 1] -- the first is everybody's
  files[("eff_gun_VIP%d.prefab"):format(level)] = with(shop.glitter("glitter", { 220, 200 }, gun.flame, 3 + level), { layer = 5 })
end
return files
