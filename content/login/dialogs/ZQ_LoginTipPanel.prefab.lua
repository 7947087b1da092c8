local parts = require "login_parts"

return panel { depth = 190,
  backdrop {},
  dialog { size = { 640, 340 }, at = { 0, 20 }, title = "提示", titleName = "tips" },
  well "paper" { size = { 570, 180 }, at = { 0, 46 } },
  label "alert_content_lab" { at = { 0, 46 }, size = { 550, 160 }, fontSize = 25 },
  node "privicy_part" { at = { 0, 20 },
    label "request" { text = "开始游戏前，请阅读并同意：", fontSize = 26, at = { 0, 74 } },
    parts.terms(),
  },
  parts.answers(150),
}
