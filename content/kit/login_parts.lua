-- What the templates of the login have in common.

local parts = {}

-- The two buttons of a message box, which its class places and labels.
function parts.answers(width)
  return {
    button "alert_cancel_btn" { size = { width, 60 }, closes = true, submits = true, look = "blue", text = "取 消", captionName = "cancel_lab", backgroundName = "cancel_bg" },
    button "alert_confirm_btn" { size = { width, 60 }, submits = true, text = "确 认", captionName = "confirm_lab", backgroundName = "confirm_bg" },
  }
end

-- A text field with its caption at the left. caption; width; textName, for code that reaches the field's label.
parts.field = named(function(name, spec)
  local ofInput = copy(spec)
  local width = spec.width or 380
  ofInput.caption, ofInput.width, ofInput.textName = nil, nil, nil
  local field = input(name, merge({ size = { width, 52 }, label = spec.textName }, ofInput))
  field.children[1].name = spec.textName or field.children[1].name
  return with(field, { label "caption" { style = "caption", text = spec.caption, pivot = "Right", at = { -width / 2 - 14, 0 } } })
end)

parts.link = named(function(name, spec)
  return label(name, merge({ fontSize = 22, color = "#7dffb0", component "UIButton" {}, hit = { 22 * utf8.len(spec.text), 34 } }, spec))
end)

-- The four legal texts, in two rows about the origin.
function parts.terms()
  return {
    parts.link "yhxy_lab" { text = "《用户协议》", at = { -130, 19 } },
    parts.link "yszc_lab" { text = "《隐私政策》", at = { 130, 19 } },
    parts.link "thirdParty_lab" { text = "《第三方信息共享清单》", at = { -130, -19 } },
    parts.link "info_collect_lab" { text = "《个人信息收集清单》", at = { 130, -19 } },
  }
end

-- Bubbles that go round while the player has to wait.
function parts.waitingRing(place, radius)
  local BUBBLES = 8
  return node "ring" { at = place, spinning(1.4),
    each(BUBBLES, function(i)
      local angle, size = 2 * math.pi * i / BUBBLES, 8 + 2 * i
      return sprite("bubble_" .. i) { picture = "bubble", size = { size, size }, at = { radius * math.sin(angle), radius * math.cos(angle) } }
    end),
  }
end

return parts
