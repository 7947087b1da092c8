local ROW = { 600, 108 }

local function points(scale, at)
  return node "points" { at = at,
    sprite "glow" { picture = "glow", size = { 260 * scale, 260 * scale }, color = palette.gold, alpha = 0.45, pulsing(1.12) },
    sprite "pearls" { atlas = "Payments", picture = "points", mode = "Simple", size = { 200 * scale, 150 * scale } },
  }
end

local function text(name, style, fontSize, y)
  return label(name) { style = style, fontSize = fontSize, size = { 340, 30 }, maxLines = 1, pivot = "Left", at = { -122, y } }
end

local coupon = card "cou_item" { size = ROW,
  sprite "stub" { atlas = "Payments", picture = "coupon_stub", mode = "Simple", size = { 146, 92 }, at = { -216, 0 } },
  label "cou_price" { style = "gold", fontSize = 32, size = { 112, 60 }, maxLines = 1, at = { -216, 0 } },
  text("cou_des1", "caption", 24, 30),
  text("cou_des2", "body", 19, 0),
  text("cou_timeleft", "dim", 18, -28),
  checkbox "cou_check" { at = { 254, 0 } },
  sprite "cou_mask" { picture = "round", size = ROW, color = palette.night, alpha = 0.6 },
  sprite "cou_bg" { picture = "tip", size = { 440, 50 }, label "cou_unuse" { fontSize = 22, color = palette.coral } },
}

return panel { depth = 170,
  backdrop "mask" {},
  dialog "buynode" { size = { 660, 420 }, title = "确认购买", close = "close_button",
    well "goods" { size = { 560, 170 }, at = { 0, 56 } },
    points(0.75, { -180, 56 }),
    label "describe_label" { fontSize = 28, spacingY = 8, size = { 370, 156 }, at = { 84, 56 } },
    label "quibPoint_label" { style = "dim", fontSize = 22, at = { 0, -60 } },
    button "confirm_button" { text = "购 买", look = "orange", size = { 230, 68 }, at = { 0, -132 } },
  },
  dialog "fillnode" { size = { 680, 490 }, title = "点券不足", close = "close_button2",
    label "fillQuibPoint_label" { size = { 590, 44 }, maxLines = 1, at = { 0, 164 } },
    label "goods_label" { fontSize = 22, size = { 590, 34 }, maxLines = 1, at = { 0, 126 } },
    card "package" { size = { 250, 200 }, at = { 0, -4 } },
    points(0.9, { 0, 18 }),
    label "point_label" { style = "gold", fontSize = 30, at = { 0, -74 } },
    button "otherAmount_button" { text = "其他金额", look = "blue", size = { 220, 68 }, at = { -140, -166 } },
    button "recommendAmount_button" { text = "0元", captionName = "recommendAmount_label", look = "orange", size = { 220, 68 }, at = { 140, -166 } },
  },
  dialog "couponsnode" { size = { 720, 570 }, title = "选择优惠券", close = "cou_close_button",
    well "tray" { size = { 636, 368 }, at = { 0, 36 } },
    coupon,
    list "useScrollView" { size = { 612, 348 }, at = { 0, 36 }, contentPivot = "Top",
      grid "grid" { cell = { ROW[1], ROW[2] + 8 }, at = { 0, 116 } } },
    button "cou_confirm_button" { text = "下一步", look = "orange", size = { 230, 68 }, at = { 0, -204 } },
  },
}
