local FIELD = { 580, 190 }

return panel { depth = 52,
  backdrop {},
  dialog { size = { 680, 460 }, title = "上传日志", close = "close_btn",
    label "hint" { text = "遇到问题了？请告诉我们，日志会一并上传。", at = { 0, 144 } },
    sprite "issue_input" { picture = "field", size = FIELD, at = { 0, 14 }, hit = true,
      component "UIInput" { label = "Label", placeholder = "请描述您出现的问题", characterLimit = 100, multiline = true },
      label "Label" { color = "#ffffff", size = { FIELD[1] - 32, FIELD[2] - 24 }, overflow = "ClampContent", pivot = "TopLeft",
        at = { 16 - FIELD[1] / 2, FIELD[2] / 2 - 12 } },
    },
    button "confirm_btn" { text = "上 传", icon = "upload", submits = true, at = { 0, -150 } },
  },
}
