return panel { depth = 390,
  backdrop "mask" { alpha = 0.4 },
  sprite "wait_bg_spr" { picture = "tip", size = { 400, 84 } },
  label "wait_lab" { fontSize = 28, pivot = "Left" },
  label "wait_lab_dot" { fontSize = 28, pivot = "Left" },
  label "count_lab" { style = "gold" },
}
