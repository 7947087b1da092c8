-- Above the wait panel, since a reconnection that fails ends in one.
return panel { depth = 350,
  component "LHDB_MessageBox" { m_lbTxt = "text", m_lbTime = "seconds", m_btnOk = "btn_ok", m_btnCancle = "btn_cancel" },
  backdrop {},
  dialog { size = { 580, 340 }, title = "提 示" },
  well "paper" { size = { 516, 180 }, at = { 0, 26 } },
  label "text" { fontSize = 26, size = { 480, 120 }, at = { 0, 34 } },
  label "seconds" { style = "gold", fontSize = 24, at = { 0, -42 } },
  button "btn_cancel" { text = "取 消", look = "blue", closes = true, size = { 176, 60 }, at = { -110, -110 } },
  button "btn_ok" { text = "确 定", submits = true, size = { 176, 60 }, at = { 110, -110 } },
}
