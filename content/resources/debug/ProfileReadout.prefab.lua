return panel { depth = 20,
  label "text" { at = { 0, 290 }, tags = false, effect = "Outline", effectColor = palette.night },
}
