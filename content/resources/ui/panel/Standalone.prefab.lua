local title = require "title"

return title.interface { depth = 10,
  title.view "view",
  dialog { size = { 480, 250 }, at = { 0, -150 }, title = "测试账号",
    well "paper" { size = { 400, 64 }, at = { 0, 28 }, label "userId" { style = "gold", text = "-" } },
    button "starButton" { text = "开 始", at = { 0, -60 } },
  },
}
