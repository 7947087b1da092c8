local CHEST = { 190, 162 }
local function gift(name, picture, spec) return sprite(name)(merge({ atlas = "VipGifts", picture = picture, mode = "Simple" }, spec)) end

-- Side by side with the card that doubles it, or alone.
local function pair(side, boxName, spec)
  return node(side) { at = spec.at,
    sprite "glow" { picture = "glow", size = { 300, 240 }, color = palette.gold, alpha = 0.4 },
    node("chest_" .. spec.ending) { at = { 54, 0 }, gift(boxName, "vip_complement_box_0", { size = spec.size or CHEST }) },
    gift("card_" .. spec.ending, "vip_complement_card", { size = { 96, 128 }, at = { -92, 0 } }) }
end
local function amount(title, labelName, x)
  return { label(labelName .. "_title") { text = title, fontSize = 22, at = { x, -66 } }, label(labelName) { style = "gold", text = "", fontSize = 30, at = { x, -102 } } }
end

return panel { depth = 80,
  backdrop {},
  dialog { size = { 920, 560 }, title = "VIP金币补足" },
  closeButton "btn_close" { at = { 442, 262 } },
  label "caption" { text = "每天首次登录，金币不足时自动为您补足", fontSize = 24, at = { 0, 190 } },
  node "center" {
    pair("left", "vip_box_left", { ending = "left", at = { -230, 58 } }),
    icon "next" { icon = "right", size = { 64, 64 }, at = { 0, 58 }, pulsing(1.15, 0.6) },
    pair("right", "vip_box_right", { ending = "right", at = { 230, 58 } }),
    amount("当前等级", "now_num", -230), amount("下一等级", "next_num", 230),
    label "top" { text = "VIP15", fontSize = 22, at = { -76, -152 } }, label "max_num" { style = "gold", text = "", fontSize = 26, pivot = "Left", at = { -34, -152 } },
  },
  node "centerMax" { active = false, at = { 0, 40 },
    node "chest_mid" { at = { 60, 0 }, gift("box", "vip_complement_box_3", { size = { 300, 255 } }) },
    gift("card_mid", "vip_complement_card", { size = { 130, 174 }, at = { -160, 0 } }),
    label "center_max_num" { style = "gold", text = "", fontSize = 38, at = { 0, -168 } } },
  button "btn_tsvip" { text = "VIP特权", look = "orange", size = { 250, 70 }, at = { 0, -212 } },
}
