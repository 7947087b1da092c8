-- The five gifts for the time spent in rooms, which the script of the same name fills.

local function gift(i)
  return well("gift_" .. i) { size = { 168, 236 }, at = { (i - 3) * 180, 24 },
    sprite "lit" { picture = "glow", size = { 210, 250 }, color = palette.gold, alpha = 0.7, active = false, pulsing(1.08, 0.7) },
    node "item" { at = { 0, 22 }, scale = { 0.56, 0.56 }, component "OnlineGiftRewardItem" {},
      sprite "award_spr_1" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple" },
      sprite "award_spr_0" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple" },
      label "count" { style = "gold", fontSize = 44, text = "", at = { 0, -112 } } },
    label "time" { style = "caption", fontSize = 22, text = "", at = { 0, -92 } },
    sprite "claimed" { picture = "tick", size = { 84, 84 }, at = { 46, 84 }, active = false },
  }
end

return panel { depth = 60, component "UIGivesWay" {},
  backdrop {},
  dialog { size = { 980, 470 }, title = "在线奖励", close = "close_btn",
    each(5, gift),
    label "left_lab" { style = "gold", fontSize = 27, text = "", at = { 0, -156 } },
    button "claim_btn" { text = "领 取", look = "orange", at = { 0, -156 } },
  },
}
