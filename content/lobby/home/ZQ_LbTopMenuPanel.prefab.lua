local function entry(spec)
  local name, iconName, text, more = table.unpack(spec)
  return node(name .. "_go") { at = { -34, -6 },
    area(name .. "_btn") { size = { 65, 65 }, hit = true, component "UIButton" {},
      component "ScaleTween" { from = { 0.3, 0.3, 1 }, duration = 0.18, method = "EaseOut" },
      icon(spec.iconName or "icon") { icon = iconName, size = { 34, 34 }, at = { 0, 9 } },
      label "caption" { text = text, fontSize = 15, bold = true, at = { 0, -18 } },
      more,
    },
  }
end

local strip = sprite "setup_bg_spr" { size = { 2, 2 },
  sprite "setup_bg_sprChild" { picture = "bar", size = { 40, 10 }, at = { 20, -8 } },
  sprite "setup_bg_spr2" { picture = "card_lit", size = { 485, 65 }, pivot = "Right", at = { 14, -6 },
    component "HeightTween" { from = 40, to = 65, duration = 0.15 } },
  each({
    { "exit", "exit", "退出" },
    { "changePassword", "lock", "安全" },
    { "custom_service", "chat", "客服", iconName = "custom_service_spr" },
    { "feedback", "mail", "反馈" },
    { "music", "music", "声音", iconName = "musicOpen" },
    { "exchange", "gift", "兑换", iconName = "exchange_spr" },
    { "yszc", "shield", "隐私" },
    { "upload", "list", "日志" },
  }, entry),
}

-- It hangs from the top of the screen, and its places count from the middle.
return panel { depth = 14, at = { 0, -360 },
  -- Behind everything, so that a press on bare water closes the strip too.
  panel "water" { depth = -5, area "anywhere" { size = { 6000, 3000 }, hit = true } },
  node "top_part" {
    -- In the chooser view it rises by as much as the notice bar is lowered.
    component "PositionTween" { from = { 0, 65, 0 }, to = { 0, 0, 0 }, duration = 0.3, method = "EaseOut" },
    node "extra_gift_group" {},
    node "extra_activity_group" {},
    sprite "notice_bg_spr" { picture = "pill", size = { 430, 36 } },
    panel "noticeScrollPanel" { clipping = true, clipRegion = { 0, 0, 372, 36 },
      label "notice_lab" { fontSize = 20, color = palette.cream, pivot = "Left", maxLines = 1, at = { 186, 0 },
        component "PositionTween" { from = { 186, 0, 0 }, to = { 186, 0, 0 }, style = "Loop" } },
    },
    iconButton "BtnNotice" { icon = "horn", look = "violet", size = 54, badge "notice_mark_spr" { at = { 19, 19 } } },
    panel "setupAnchor" { depth = 15,
      strip,
      iconButton "setup_btn" { icon = "gear", size = 70, at = { 552, 314 }, component "UISingleClick" {} },
    },
  },
}
