local field = require("login_parts").field
local forms = require "account_forms"

-- What a completion pays, and what else it is good for.
local REWARDS = {
  { "Atlas_ZQ_A_PropIcons", "prop_0", "金币" }, { "Atlas_ZQ_A_PropIcons", "prop_1", "钻石" },
  { "Account", "icon_key", "找回密码" }, { "Common", "icon_shield", "账号保障" },
}
local LEFT, RIGHT, TOP, STEP = -226, 306, 60, 66
local FIELD_WIDTH = 330

local function row(x, number) return { x, TOP - STEP * (number - 1) } end
local function entry(name, place, caption, placeholder, more)
  return field(name) (merge({ at = place, width = FIELD_WIDTH, caption = caption, placeholder = placeholder }, more))
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 1120, 620 }, title = "绑定账号", close = "alert_cancel_btn" },
  node "rewards" { at = { 0, 176 },
    label "promise" { style = "gold", text = "完善账号资料，领取好礼", fontSize = 26, at = { 0, 64 } },
    each(REWARDS, function(reward, i)
      return well("singleGoods" .. i - 1) { size = { 118, 108 }, at = { i * 130 - 325, -10 },
        sprite "glow" { picture = "glow", size = { 110, 110 }, color = palette.gold, alpha = 0.4 },
        sprite "picture" { atlas = reward[1], picture = reward[2], mode = "Simple", size = { 66, 66 }, at = { 0, 14 } },
        label "name" { style = "caption", fontSize = 19, text = reward[3], at = { 0, -36 } },
      }
    end),
  },
  entry("account_input", row(LEFT, 1), "账号", "6-14位字母加数字", { validation = "Unspaced" }),
  entry("password1_input", row(LEFT, 2), "密码", "6-16位字母加数字", { password = true }),
  entry("password2_input", row(LEFT, 3), "确认密码", "再输入一次密码", { password = true }),
  entry("nickname_input", row(LEFT, 4), "昵称", "以两个汉字开头", { textName = "Label02" }),
  entry("name_input", row(RIGHT, 1), "姓名", "真实姓名", { textName = "Label02" }),
  entry("idnumber_input", row(RIGHT, 2), "身份证号", "18位身份证号码", { validation = "Unspaced", textName = "Label02" }),
  entry("phonenumber_input", row(RIGHT, 3), "手机号", "11位手机号码", { validation = "Unspaced" }),
  forms.codeField("verification_input", row(RIGHT, 4), { width = FIELD_WIDTH, textName = "Label02" }),
  forms.mailHint(-196),
  -- Without the first, code puts the second into the middle.
  button "change_btn" { text = "更换身份", look = "violet", size = { 220, 66 }, at = { -130, -252 } },
  button "alert_confirm_btn" { text = "确 认", size = { 220, 66 }, submits = true, at = { 130, -252 } },
}
