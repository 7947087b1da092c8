local parts = require "login_parts"

return panel { depth = 150,
  backdrop {},
  dialog { size = { 700, 440 }, at = { 0, 20 }, title = "更新提示", titleName = "tips" },
  well "paper" { size = { 630, 280 }, at = { 0, 46 } },
  list "notes" { size = { 600, 260 }, at = { 0, 46 },
    label "alert_content_lab" { wrap = 580, pivot = "TopLeft", at = { -290, 122 }, spacingY = 10, hit = { 580, 240 } },
  },
  parts.answers(200),
}
