local guns = require "gun_art"
local shop = require "shop_kit"

-- From bronze to the supreme one; each serves two levels.
local BOXES = {
  { "#ffd2a1", "#d0843f", "#96501e", "#4a2408" }, { "#ffffff", "#c9d6e6", "#8494ad", "#333f56" }, "orange", "blue", "violet", "green", "red",
  { "#9aa3c4", "#4a5078", "#23263f", "#0b0c1c" },
}

local pictures = {}
for i, gloss in ipairs(BOXES) do pictures["vip_box_" .. i] = shop.box(gloss, (i - 1) // 2, 0.6) end
for _, gun in ipairs(guns.all) do
  if gun.id > 1100 and gun.id < 1300 then pictures["lw_vip_gunvip" .. gun.id] = guns.nameplate(gun) end
end
return pictures
