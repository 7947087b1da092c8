-- The owner takes the place of the player's own counters, and the buttons that of the bar.
local pet = require "pet_widgets"

local function figure(name, picture, x)
  return {
    pet.tool(name .. "_spr") { picture = picture, size = { 32, 32 }, at = { x, -80 } },
    label(name .. "_lab") { style = "caption", fontSize = 22, pivot = "Left", at = { x + 21, -80 } },
  }
end

-- In front of what the pets drop, which would take the presses on the buttons.
return panel { depth = 13,
  anchor "owner" { side = "TopLeft",
    sprite "back" { picture = "tip", size = { 390, 104 }, at = { 207, -62 }, hit = true },
    pet.portrait(84, { 66, -62 }),
    label "name_lab" { style = "caption", fontSize = 26, pivot = "Left", at = { 122, -40 } },
    label "lv_caption" { style = "gold", fontSize = 18, text = "Lv.", pivot = "Right", at = { 346, -42 } },
    label "lv_lab" { style = "gold", fontSize = 26, pivot = "Left", at = { 348, -40 } },
    figure("charm", "charm", 138),
    figure("help", "prop_291", 268),
    icon "rank_spr" { icon = "trophy", size = { 32, 32 }, at = { 268, -80 } },
    label "rank_lab" { style = "caption", fontSize = 22, pivot = "Left", at = { 289, -80 } },
  },
  anchor "buttons" { side = "TopRight",
    iconButton "return_btn" { icon = "back", closes = true, look = "red", size = 80, text = "回家", at = { -57, -56 } },
    -- A grey one is no hit area itself, so this takes the press, which would help the pet behind it.
    area "under_the_arrows" { size = { 162, 86 }, at = { -215, -59 }, hit = true },
    iconButton "left_btn" { icon = "left", look = "orange", size = 68, text = "上一位", at = { -262, -50 } },
    iconButton "right_btn" { icon = "right", look = "orange", size = 68, text = "下一位", at = { -168, -50 } },
    iconButton "message_btn" { icon = "chat", size = 80, text = "留言", at = { -57, -173 } },
  },
}
