local hint = require "hint"

-- The scripts' activity panel puts the buttons in their places. An amount stands below a smaller picture.
local function entry(name, picture, text, more, amount)
  return iconButton(name) { size = 76, text = text, at = { 62, 0 },
    sprite "picture" { atlas = "Home", picture = "home_" .. picture, size = amount and { 44, 44 } or { 54, 54 }, at = { 0, amount and 9 or 2 } },
    amount and label(amount) { style = "gold", fontSize = 16, at = { 0, -21 } },
    more,
  }
end

local function tip(name, y)
  return label(name) { style = "caption", fontSize = 18, pivot = "Left", at = { 108, y } }
end

-- The column waits so far out that its tips don't stand on the screen.
return panel { depth = 8,
  node "left_part" { at = { -400, 0 },
    component "PositionTween" { from = { -400, 0, 0 }, to = { 0, 0, 0 }, duration = 0.3, method = "EaseOut" },
    entry("quibBindBtn", "link", "绑定有礼"),
    entry("pig_btn", "pig", "储蓄罐", nil, "pig_gold_lab"),
    entry("fuli_btn", "gift", "福 利", badge "hongdian_fuli" { at = { 28, 28 } }),
    entry("month_card_btn", "card", "贵族礼包"),
    entry("Bindaccount_btn", "phone", "绑定账号"),
    entry("vip_btn", "crown", "VIP特权"),
    entry("vip_lott_btn", "wheel", "VIP抽奖"),
    hint("pig_tip", "", 250, nil, { fontSize = 18, at = { 248, 208 } }),
    tip("activity_tip_lab", 214),
    tip("carnival_tip_lab", 238),
  },
  label "user_type_lab" { style = "dim", fontSize = 16, pivot = "Left", at = { 178, 280 } },
}
