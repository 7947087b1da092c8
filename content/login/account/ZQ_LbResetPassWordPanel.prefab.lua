local forms = require "account_forms"

return forms.safetyForm { title = "重置登录密码", hint = "没有收到短信？验证码也在游戏数据的 sms 文件夹里", rows = {
  { "account_input", "账号", "要找回的账号", characterLimit = 14, validation = "Unspaced" },
  { "realName_input", "姓名", "实名认证时的姓名", characterLimit = 14 },
  { "idCard_input", "身份证号", "18位身份证号码", characterLimit = 18, validation = "Unspaced" },
  { "new_password_input", "新密码", "6-16位字母加数字", password = true, characterLimit = 16 },
  { "re_password_input", "确认密码", "再输入一次新密码", password = true, characterLimit = 16 },
  { "phone_number_input", "手机号", "已绑定的手机号", characterLimit = 11, validation = "Unspaced" },
} }
