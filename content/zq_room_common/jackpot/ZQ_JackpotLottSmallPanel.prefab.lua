-- The badges that tell at the seats what has been won.

return panel { depth = 13,
  each(4, function(i)
    return node("zhuanpan_" .. i - 1) {
      component "ScaleTween" { from = { 0.2, 0.2, 1 }, to = { 1, 1, 1 }, duration = 0.35, method = "EaseOut" },
      texture "rays" { picture = "award_rays", size = { 260, 260 }, alpha = 0.7, spinning(12) },
      sprite "wheel" { atlas = "Jackpot", picture = "jackpot_small_wheel", mode = "Simple", size = { 150, 150 }, spinning(5) },
      node "eff_zhuanpan_1000" { sprite "man_spr" { atlas = "Jackpot", picture = "jackpot_god", mode = "Simple", size = { 130, 136 }, at = { 0, 26 } } },
      sprite "bg_spr" { picture = "pill", size = { 220, 44 }, at = { 0, -46 },
        sprite "name" { atlas = "Jackpot", picture = "jackpot_0", mode = "Simple", at = { 0, 36 } } },
      label "money_lab" { style = "gold", text = "0", fontSize = 28, size = { 204, 40 }, maxLines = 1, at = { 0, -46 } },
    }
  end),
}
