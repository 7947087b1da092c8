local field = require("login_parts").field
local forms = require "account_forms"

return panel { depth = 60,
  backdrop {},
  dialog { size = { 700, 420 }, title = "绑定电脑版账号", close = "alert_cancel_btn" },
  label "reason" { text = "用手机号把两端的账号连在一起，领取好礼。", fontSize = 22, at = { 0, 120 } },
  field "phonenumber_input" { at = { 60, 58 }, caption = "手机号", placeholder = "11位手机号码", characterLimit = 11, validation = "Unspaced" },
  forms.codeField("verification_input", { 60, -6 }),
  forms.mailHint(-70),
  button "alert_confirm_btn" { text = "绑 定", submits = true, at = { 0, -140 } },
}
