local parts = require "login_parts"
local field = parts.field
local forms = require "account_forms"

return panel { depth = 60,
  backdrop {},
  dialog { size = { 700, 500 }, title = "绑定手机", close = "btn_close" },
  well "gift" { size = { 600, 110 }, at = { 0, 140 },
    icon "box" { icon = "gift", size = { 74, 74 }, at = { -232, 0 }, pulsing(1.08) },
    label "promise" { style = "gold", fontSize = 26, text = "首次绑定，领取金币、钻石和VIP经验值", pivot = "Left", at = { -176, 20 } },
    label "reason" { style = "dim", text = "绑定后还可以用短信找回密码", pivot = "Left", at = { -176, -20 } },
  },
  field "bd_tel" { at = { 60, 44 }, caption = "手机号", placeholder = "11位手机号码", characterLimit = 11, validation = "Unspaced" },
  forms.codeField("bd_code", { 60, -20 }, { button = "btn_yzm", caption = "codeTip_lab" }),
  forms.mailHint(-84),
  button "btn_queren" { text = "绑 定", size = { 220, 68 }, submits = true, at = { 0, -158 } },
  parts.link "desktop_btn" { text = "已有电脑版账号？", fontSize = 19, at = { 250, -212 },
    component "LuaMonoBehaviour" { code = "DesktopBinding_bytes" } },
}
