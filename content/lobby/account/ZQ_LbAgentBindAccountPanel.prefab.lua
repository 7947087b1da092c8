local function reward(name, labelName, picture, x)
  return well(name) { size = { 190, 190 }, at = { x, 30 },
    sprite "glow" { picture = "glow", size = { 180, 180 }, color = palette.gold, alpha = 0.5 },
    sprite "picture" { atlas = "Atlas_ZQ_A_PropIcons", picture = picture, mode = "Simple", size = { 116, 116 }, at = { 0, 18 }, pulsing(1.05) },
    label(labelName) { style = "gold", text = "0", size = { 170, 36 }, maxLines = 1, at = { 0, -66 } },
  }
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 620, 440 }, title = "绑定账号", close = "btn_quit" },
  label "promise" { text = "绑定平台账号，进度不丢失，还有好礼相送！", fontSize = 23, at = { 0, 152 } },
  reward("award_gold", "num_gold", "prop_0", -115),
  reward("award_gem", "num_gem", "prop_1", 115),
  button "btn_confirm" { text = "去绑定", size = { 240, 70 }, at = { 0, -146 } },
}
