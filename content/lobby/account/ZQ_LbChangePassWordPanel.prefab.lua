local forms = require "account_forms"

return forms.safetyForm { title = "修改登录密码", rows = {
  { "old_password_input", "旧密码", "当前的登录密码", password = true, characterLimit = 16 },
  { "new_password_input", "新密码", "6-16位字母加数字", password = true, characterLimit = 16 },
  { "re_password_input", "确认密码", "再输入一次新密码", password = true, characterLimit = 16 },
  forms.PHONE,
} }
