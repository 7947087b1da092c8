local function priceButton(name, x, look, iconName)
  return button(name .. "_btn") { at = { x, -114 }, look = look, icon = iconName, text = "0", captionName = name .. "_lab" }
end

return panel { depth = 400,
  backdrop {},
  dialog { size = { 660, 380 }, at = { 0, 10 }, title = "提 示", close = "alert_cance_top_btn" },
  well "paper" { size = { 590, 216 }, at = { 0, 40 } },
  label "messageContent" { at = { 0, 42 }, size = { 550, 150 }, fontSize = 28, spacingY = 2, hit = true },
  label "timeDelay" { style = "dim", at = { 0, -46 } },
  sprite "noTipAgain_box_spr" { picture = "field", size = { 32, 32 }, at = { -64, -44 },
    wordsBeside("不再提示", { style = "dim" }),
    sprite "noTipAgain_click_spr" { picture = "tick", size = { 36, 36 }, at = { 3, 3 }, hit = true },
  },
  button "alert_cancel_btn" { at = { -120, -114 }, submits = true, look = "blue", text = "取 消", captionName = "cancel_lab", backgroundName = "cancel_bg" },
  button "alert_confirm_btn" { at = { 120, -114 }, submits = true, text = "确 认", captionName = "confirm_lab", backgroundName = "confirm_bg" },
  priceButton("vcoin", -120, "violet", "pearl"),
  priceButton("money", 120, "orange", "coin"),
}
