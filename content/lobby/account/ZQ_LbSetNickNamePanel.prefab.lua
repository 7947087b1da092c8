return panel { depth = 52,
  backdrop {},
  dialog { size = { 640, 360 }, title = "设置昵称", close = "btn_quit",
    input "nickname_input" { size = { 460, 60 }, placeholder = "请输入昵称", characterLimit = 12, at = { 0, 56 } },
    label "rule" { style = "dim", text = "以两个汉字开头，共 6 至 12 个字符（1 个汉字算 2 个）\n昵称只能设置一次", alignment = "Center", at = { 0, -18 } },
    button "btn_commit" { text = "确 认", submits = true, at = { 0, -100 } },
  },
}
