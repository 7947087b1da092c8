local function wayTab(name, hint)
  return area(name) { size = { 300, 300 }, hit = true, at = { -200, 16 },
    sprite "corners" { atlas = "Payments", picture = "scan_corners", mode = "Simple", size = { 300, 300 } },
    texture "qrCode_Tex" { size = { 256, 256 } },
    label "hint" { text = hint, fontSize = 22, at = { 0, -176 } },
  }
end

local function line(name, caption, y, style)
  return label(name) { style = "dim", text = caption, fontSize = 24, pivot = "Left", at = { -150, y },
    label "content_Label" { style = style, fontSize = 30, size = { 220, 44 }, maxLines = 1, pivot = "Right", at = { 300, 0 } } }
end

return panel { depth = 180,
  backdrop {},
  dialog { size = { 820, 500 }, title = "扫码支付" },
  closeButton "close_btn" { at = { 392, 232 } },
  wayTab("qxTab", "请使用 Pelago 扫码"),
  wayTab("vqTab", "请使用卢米扫码"),
  button "qxBtn_Sprite" { text = "改用 Pelago", look = "blue", size = { 210, 46 }, at = { -200, -204 } },
  node "item_Container" { at = { 180, 0 },
    well "bill" { size = { 350, 130 }, at = { 0, 100 } },
    line("itemName_Label", "商品", 128, "caption"),
    line("itemPrice_Label", "金额", 72, "gold"),
    label "notice" { style = "dim", text = "模拟支付，不会扣除真实货币", at = { 0, 8 } },
    button "openPage_btn" { text = "打开支付页面", look = "orange", size = { 300, 68 }, at = { 0, -62 } },
    button "confirm_Sprite" { text = "我已完成支付", size = { 300, 68 }, at = { 0, -146 } },
  },
}
