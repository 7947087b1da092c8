-- The panel places the two ways by its mode.
return panel { depth = 180,
  backdrop {},
  dialog { size = { 620, 290 }, title = "支付方式", close = "alert_cancel_btn" },
  label "hint" { text = "请选择支付方式", at = { 0, 76 } },
  button "alert_vq_btn" { text = "卢米支付", size = { 240, 80 } },
  button "alert_qx_btn" { text = "Pelago 支付", look = "blue", size = { 240, 80 }, fontSize = 30 },
  button "more_btn" { text = "更多方式", look = "grey", size = { 180, 50 }, at = { 0, -72 } },
}
