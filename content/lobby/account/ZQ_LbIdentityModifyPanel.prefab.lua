local field = require("login_parts").field

local function row(number) return { 70, 164 - 66 * number } end

return panel { depth = 188,
  backdrop {},
  dialog { size = { 700, 480 }, title = "更换身份信息", close = "alert_cancel_btn" },
  label "why" { style = "dim", text = "原来的身份信息未通过验证时，可以在这里更正为本人的真实信息。", at = { 0, 154 } },
  field "old_name_input" { at = row(1), caption = "原姓名", placeholder = "认证时填写的姓名" },
  field "old_idnumber_input" { at = row(2), caption = "原身份证", placeholder = "认证时填写的号码", validation = "Unspaced" },
  field "new_name_input" { at = row(3), caption = "新姓名", placeholder = "真实姓名" },
  field "new_idnumber_input" { at = row(4), caption = "新身份证", placeholder = "18位身份证号码", validation = "Unspaced" },
  button "confirm_btn" { text = "确 认", submits = true, at = { 0, -176 } },
}
