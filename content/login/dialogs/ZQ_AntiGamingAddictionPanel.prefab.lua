local field = require("login_parts").field

local REASON = "根据防沉迷规定，请完成实名认证后进入游戏。"

local function copyable(caption, labelName, buttonName, y)
  return {
    label(labelName .. "_caption") { style = "caption", text = caption, pivot = "Left", at = { -280, y } },
    label(labelName) { style = "gold", fontSize = 22, size = { 360, 36 }, maxLines = 1, pivot = "Left", at = { -210, y } },
    button(buttonName) { text = "复 制", look = "blue", size = { 110, 46 }, at = { 228, y } },
  }
end

local function form(nameField, idField, commit)
  return {
    field(nameField) { at = { 60, -30 }, caption = "姓名", placeholder = "真实姓名", characterLimit = 14 },
    field(idField) { at = { 60, -96 }, caption = "身份证号", placeholder = "18位身份证号码", characterLimit = 18, validation = "Unspaced" },
    button(commit) { at = { 0, -180 }, submits = true, text = "提 交" },
  }
end

return panel { depth = 100,
  backdrop {},
  node "root" {
    dialog { size = { 700, 500 }, title = "实名认证", close = "btn_close" },
    node "obj_nogift" {
      well "bg_1" { size = { 620, 166 }, at = { 0, 104 },
        label "advice" { style = "dim", text = "请保存好您的账号和密码", at = { 0, 58 } },
        copyable("账号", "label_account", "btn_copyAccount", 10),
        copyable("密码", "label_password", "btn_copyPassword", -44),
      },
      well "bg_2" { size = { 620, 100 }, at = { 0, 76 }, active = false, label "reason" { text = REASON } },
      form("name_input", "id_input", "btn_commit"),
    },
    node "obj_withgift" { active = false,
      well "gift" { size = { 620, 166 }, at = { 0, 104 },
        icon "box" { icon = "gift", size = { 96, 96 }, at = { -230, 0 }, pulsing(1.08) },
        label "promise" { style = "gold", text = "完成认证，领取好礼", pivot = "Left", at = { -160, 30 } },
        label "reason" { text = REASON, fontSize = 21, pivot = "Left", at = { -160, -22 } },
      },
      form("input_name_gift", "input_id_gift", "btn_commit_gift"),
    },
  },
}
