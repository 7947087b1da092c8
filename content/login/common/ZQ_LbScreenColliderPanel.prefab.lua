return panel {
  backdrop "SpriteBg" { alpha = 0.004 }, -- as faint as it can be and still take presses
  backdrop "mask" { hit = false },
  node "tips" {
    require("login_parts").waitingRing({ 0, 30 }, 40),
    label "text" { style = "caption", text = "请稍候…", at = { 0, -52 } },
  },
}
