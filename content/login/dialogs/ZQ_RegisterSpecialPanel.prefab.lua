local field = require("login_parts").field

local function row(i) return { 60, 252 - 66 * i } end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 700, 600 }, at = { 0, -14 }, title = "注册账号" },
  field "account_input" { at = row(1), caption = "账号", placeholder = "6-14位字母加数字", textName = "Label01", validation = "Unspaced" },
  field "password1_input" { at = row(2), caption = "密码", placeholder = "6-16位字母加数字", password = true },
  field "password2_input" { at = row(3), caption = "确认密码", placeholder = "再输入一次密码", password = true },
  field "name_input" { at = row(4), caption = "姓名", placeholder = "真实姓名", textName = "Label01" },
  field "idnumber_input" { at = row(5), caption = "身份证号", placeholder = "18位身份证号码", textName = "Label01", validation = "Unspaced" },
  field "verification_code_input" { at = offset(row(6), { -85, 0 }), width = 210, caption = "验证码", placeholder = "点击图片可更换", validation = "Unspaced" },
  well "code_frame" { at = offset(row(6), { 112, 0 }), size = { 156, 52 },
    label "missing" { style = "dim", text = "点此重试" },
    texture "verification_code" { size = { 150, 48 }, hit = true },
  },
  button "alert_cancel_btn" { at = { -120, -238 }, look = "blue", closes = true, text = "返 回" },
  button "alert_confirm_btn" { at = { 120, -238 }, submits = true, text = "注 册" },
}
