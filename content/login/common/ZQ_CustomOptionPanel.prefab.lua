return panel { depth = 390,
  backdrop {},
  dialog { size = { 660, 380 }, at = { 0, 10 }, title = "请选择", close = "quit_btn" },
  well "paper" { size = { 590, 216 }, at = { 0, 40 } },
  label "content" { at = { 0, 42 }, size = { 550, 180 }, fontSize = 28 },
  button "customBtnA" { at = { -130, -114 }, size = { 220, 64 }, look = "blue", text = "", captionName = "labA" },
  button "customBtnB" { at = { 130, -114 }, size = { 220, 64 }, text = "", captionName = "labB" },
}
