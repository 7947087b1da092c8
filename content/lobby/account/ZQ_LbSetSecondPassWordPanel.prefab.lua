local forms = require "account_forms"

return forms.safetyForm { title = "设置二级密码", rows = {
  { "password_input", "二级密码", "6-16位字母加数字", password = true, characterLimit = 16 },
  { "re_password_input", "确认密码", "再输入一次密码", password = true, characterLimit = 16 },
  forms.PHONE,
} }
