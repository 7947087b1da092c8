local parts = require "login_parts"
local field = parts.field

return panel { depth = 50,
  backdrop {},
  dialog { size = { 620, 360 }, title = "账号登录", close = "close_btn" },
  field "user_input" { at = { 36, 72 }, caption = "账号", placeholder = "请输入账号", characterLimit = 14 },
  field "password_input" { at = { 36, 0 }, caption = "密码", placeholder = "请输入密码", password = true, characterLimit = 16 },
  button "submit_btn" { text = "登 录", size = { 240, 70 }, submits = true, at = { 0, -100 } },
  parts.link "forgot_btn" { text = "忘记密码", at = { 226, -124 } },
}
