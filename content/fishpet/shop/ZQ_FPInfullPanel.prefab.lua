return panel { depth = 150,
  backdrop "collision" {},
  dialog { size = { 520, 260 }, close = "close_btn" },
  texture "spinner" { picture = "fp_loading", size = { 140, 140 }, at = { 0, 34 }, spinning(1.4) },
  label "count_lab" { style = "gold", fontSize = 32, at = { 0, 34 } },
  label "wait_lab" { at = { 0, -60 } },
}
