-- Places count from the top right corner of the screen. The guide's spotlights fall on the buttons for the shop, the
-- exchange, the backpack and the food.
local pet = require "pet_widgets"
local tool, roundButton = pet.tool, pet.roundButton

local COLUMN, SIZE = -57, 80

-- It tips over, is shaken, and rights itself. Its pellets fall half a second in.
local bag = node "feed_mouse_spr" {
  component "ClipPlayer" { clips = { { name = "eff_FP_fish_feed", length = 1.1, tracks = {
    { property = "rotation.z", ease = "InOutSine", keys = { { 0, 0 }, { 0.35, 120 }, { 0.5, 158 }, { 0.62, 128 }, { 0.74, 152 }, { 1.1, 60 } } },
    { property = "position", ease = "InOutSine", keys = { { 0, 30, 40, 0 }, { 0.35, 26, 34, 0 }, { 0.5, 16, 20, 0 }, { 0.62, 24, 32, 0 }, { 0.74, 18, 22, 0 }, { 1.1, 30, 50, 0 } } },
    { property = "scale", ease = "OutQuad", keys = { { 0, 0.3 }, { 0.15, 1 }, { 0.95, 1 }, { 1.1, 0.2 } } },
    { path = "1", property = "alpha", keys = { { 0, 1 }, { 0.2, 1 }, { 0.21, 0 } } },
    { path = "2", property = "alpha", keys = { { 0, 0 }, { 0.19, 0 }, { 0.2, 1 } } },
  } } } },
  tool "1" { picture = "prop_386_c", size = { 92, 92 } },
  tool "2" { picture = "prop_386_o", size = { 92, 92 } },
}

return panel { depth = 13,
  iconButton "return_btn" { icon = "back", look = "red", size = SIZE, text = "返回", at = { COLUMN, -56 } },
  iconButton "shop_btn" { icon = "shop", look = "orange", size = SIZE, text = "商店", at = { COLUMN, -173 } },
  roundButton "pic_btn" { icon = "book", look = "green", size = SIZE, text = "图鉴", at = { COLUMN, -283 } },
  roundButton "exchange_btn" { icon = "exchange", look = "violet", size = SIZE, text = "兑换", at = { COLUMN, -393 } },
  node "backpack_btn" { at = { COLUMN, -502 }, component "UIButton" {},
    sprite "backpack_bg_spr" { picture = "disc_blue", size = { SIZE, SIZE }, pet.throb(1.25), icon "icon" { icon = "bag", size = { 46, 46 }, at = { 0, 1 } } },
    wordsBelow(SIZE, "背包"),
  },
  iconButton "fish_food_btn" { size = 104, text = "喂食", textSize = 22, at = { -136, -608 },
    tool "bag" { picture = "prop_386", size = { 68, 68 }, at = { 0, 3 }, pulsing(1.07) },
    sprite "food_num_bg_spr" { picture = "badge", size = { 34, 26 }, at = { -34, 36 }, scale = 1.2 },
    label "food_num_lab" { fontSize = 17, bold = true, color = "#ffffff", at = { -34, 36 } },
  },
  iconButton "harvest_btn" { look = "green", size = 104, text = "收获", textSize = 22, at = { -254, -608 },
    tool "harvest_spr" { picture = "harvest", size = { 76, 76 }, at = { 0, 4 }, pulsing(1.07) },
  },
  node "water" { scale = pet.STRETCHED, node "feed_mouse" { scale = pet.UNSTRETCHED, bag } },
}
