return panel { depth = 180,
  backdrop { alpha = 0.4 },
  sprite "plate" { picture = "tip", size = { 260, 180 } },
  require("login_parts").waitingRing({ 0, 24 }, 38),
  label "text" { style = "caption", text = "正在登录…", at = { 0, -54 } },
}
