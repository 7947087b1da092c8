return panel { depth = 52,
  backdrop {},
  dialog { size = { 560, 520 }, title = "官方公众号", titleName = "titleLab", close = "close_btn",
    well "holder" { size = { 286, 286 }, at = { 0, 56 }, texture "qrTex" { picture = "social_code", size = { 261, 261 } } },
    label "hint" { text = "扫一扫，收下渔场的问候", at = { 0, -116 } },
    button "confirm_btn" { text = "确 认", at = { 0, -186 } },
  },
}
