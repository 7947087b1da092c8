-- What the forms of the account's security have in common.

local field = require("login_parts").field

local forms = {}

local WIDTH, ROW_STEP = 700, 60

forms.PHONE = { "phone_number_input", "手机号", "11位手机号码", characterLimit = 11, validation = "Unspaced" }
forms.IDENTITY = { "id_number_input", "身份证号", "18位身份证号码", characterLimit = 18, validation = "Unspaced" }

-- The field for an SMS code, with the button that asks for one. Together they are as wide as the fields above them.
function forms.codeField(name, place, spec)
  spec = spec or {}
  local width, buttonWidth = spec.width or 380, 162
  local fieldWidth = width - buttonWidth - 8
  return {
    field(name) { at = offset(place, { (fieldWidth - width) / 2, 0 }), width = fieldWidth, caption = "验证码", placeholder = "4位数字",
      characterLimit = 4, validation = "Unspaced", textName = spec.textName },
    button(spec.button or "alert_code_btn") { at = offset(place, { (width - buttonWidth) / 2, 0 }), size = { buttonWidth, 52 },
      look = "blue", text = "获取验证码", captionName = spec.caption or "code_lab", fontSize = 20 },
  }
end

-- The operator's codes come as letters too, so the forms of the lobby lead there.
function forms.mailHint(y)
  return node "mail_hint" { at = { 0, y },
    label "text" { style = "dim", text = "游戏邮件里也有验证码", at = { -40, 0 } },
    button "mailbox_btn" { text = "查 看", icon = "mail", look = "violet", size = { 116, 42 }, fontSize = 19, at = { 146, 0 },
      component "LuaMonoBehaviour" { code = "OpenMailbox_bytes" } },
  }
end

-- title; rows: name, caption, placeholder and more of each field; the code's is added. hint: what stands in place of the
-- way to the mailbox.
function forms.safetyForm(spec)
  local rows = spec.rows
  local height = 290 + ROW_STEP * #rows
  local function place(row) return { 60, height / 2 - 42 - ROW_STEP * row } end
  return panel { depth = 60,
    backdrop {},
    dialog { size = { WIDTH, height }, title = spec.title, close = "alert_cancel_btn" },
    each(rows, function(row, i)
      local name, caption, placeholder = table.unpack(row)
      local more = copy(row)
      more[1], more[2], more[3] = nil, nil, nil
      return field(name) (merge({ at = place(i), caption = caption, placeholder = placeholder }, more))
    end),
    forms.codeField("verfication_code_input", place(#rows + 1)),
    spec.hint and label "hint" { style = "dim", fontSize = 18, text = spec.hint, at = { 0, 104 - height / 2 } } or forms.mailHint(104 - height / 2),
    button "confirm_btn" { text = spec.confirm or "确 认", submits = true, at = { 0, 50 - height / 2 } },
  }
end

-- An agreement behind whose tick the form opens. sections: a heading and a text each.
function forms.agreement(spec)
  local text = {}
  for i, section in ipairs(spec.sections) do
    text[i] = ("[ffd54a]%d. %s[-]\n%s"):format(i, section[1], section[2])
  end
  local box = spec.isToggle and { component "UIToggle" {} } or { component "UIButton" {} }
  return panel { depth = 60,
    backdrop {},
    dialog { size = { 760, 560 }, title = spec.title },
    closeButton "quit_btn" { at = { 362, 262 } },
    well "page" { size = { 680, 330 }, at = { 0, 36 } },
    list "content_scroll" { size = { 640, 306 }, at = { 0, 36 }, movement = "Vertical",
      node "text" { at = { 85, 72 }, hitArea { 530, 100 },
        label "infoLab" { text = table.concat(text, "\n\n"), fontSize = 21, wrap = 620, pivot = "TopLeft", at = { -395, 80 } },
      },
    },
    sprite "private_check" { picture = "field", size = { 38, 38 }, at = { -250, -168 }, box, wordsBeside("我已阅读并同意" .. spec.name) },
    sprite "checkSprite" { picture = "tick", size = { 42, 42 }, at = { -247, -165 } },
    button "change_bind_data_btn" { text = "下一步", at = { 0, -226 } },
  }
end

return forms
