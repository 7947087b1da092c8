local shop = require "shop_kit"

-- What is left when the button before it has gone.
local function spent(name, text)
  return sprite(name) { picture = "button_grey", size = { 240, 66 }, at = { 0, -152 }, label "Label" { style = "caption", text = text, fontSize = 27, at = { 0, 3 } } }
end

local function plan(i, x, title, note, level, gloss)
  return sprite("plan_" .. i) { atlas = "Shop", picture = "card_" .. gloss, size = { 380, 400 }, at = { x, -30 },
    label "title" { style = "gold", text = title, fontSize = 32, at = { 0, 168 } },
    shop.rays(300, { at = { 0, 44 } }),
    shop.picture("treasure", "gold_" .. level, { size = { 230, 196 }, at = { 0, 46 } }),
    label "note" { text = note, fontSize = 22, at = { 0, -70 } },
    label("left_time_lab" .. i) { style = "gold", text = "", fontSize = 24, at = { 0, -102 } },
    spent("invest_lab" .. i, "参 与"), spent("receive_lab" .. i, ""),
    label("already_receive_lab" .. i) { style = "caption", text = "今日已领取", fontSize = 24, at = { 0, -149 } },
    button("invest_btn" .. i) { text = "参 与", look = "orange", size = { 240, 66 }, at = { 0, -152 } },
    button("receive_btn" .. i) { text = "领 取", look = "green", size = { 240, 66 }, at = { 0, -152 } },
  }
end

local function coins(name, level) return shop.picture(name, "gold_" .. level, { size = { 150, 128 }, active = false }) end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 900, 590 }, title = "金币投资", close = "close_btn" },
  label "open_time_lab" { text = "", fontSize = 22, at = { 0, 212 } },
  plan(1, -210, "金币投资", "投资5万金币，十天收获15万", 2, "blue"),
  plan(2, 210, "大额投资", "98点券，十天收获120万金币", 5, "violet"),
  coins("gold_small", 2), coins("gold_big", 5),
}
