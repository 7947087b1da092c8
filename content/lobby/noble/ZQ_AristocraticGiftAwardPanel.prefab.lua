local shop = require "shop_kit"

local function item(name, picture, size, at)
  return well(name) { size = { 92, 108 }, at = at,
    sprite "icon" { atlas = "Atlas_ZQ_A_PropIcons", picture = picture, mode = "Simple", size = { size, size }, at = { 0, 14 } },
    label "num" { style = "gold", text = "", fontSize = 22, at = { 0, -36 } } }
end

local function half(name, gloss, crown, x, props, tip)
  return sprite(name) { atlas = "Shop", picture = "card_" .. gloss, size = { 440, 390 }, at = { x, 22 },
    shop.picture("crown", crown, { size = { 150, 128 }, at = { 0, 62 } }),
    node "awards" {
      item("gold", "prop_0", 62, { 148, 56 }),
      each(4, function(i) return item("awardItem" .. i - 1, "prop_1", 96, { (i - (props + 1) / 2) * 102, -96 }) end) },
    label(name .. "Tip") { text = tip, fontSize = 24, size = { 400, 80 }, at = { 0, -90 } },
  }
end

local function title(name, text, x)
  return sprite(name) { picture = "glow", size = { 260, 56 }, color = palette.amber, at = { x, 186 }, label "Label" { style = "gold", text = text, fontSize = 32 } }
end

return panel { depth = 80,
  backdrop {},
  dialog { size = { 980, 570 }, title = "贵族每日奖励" },
  half("left", "blue", "crown_silver", -230, 4, ""),
  half("right", "red", "crown_gold", 230, 3, "你暂未成为黄金贵族，无法领取奖励"),
  title("gift_title_new_hand", "新手贵族", -230), title("gift_title_sliver", "白银贵族", -230), title("gift_title_gold", "黄金贵族", 230),
  button "get_award_btn" { text = "领 取", size = { 240, 68 }, closes = true, submits = true, at = { 0, -222 } },
}
