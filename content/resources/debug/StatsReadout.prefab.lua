return panel { depth = 20,
  anchor "corner" { side = "TopLeft", container = "/",
    sprite "back" { picture = "white", color = palette.night, alpha = 0.7, size = { 230, 210 }, pivot = "TopLeft", at = { 8, -270 } },
    label "figures" { pivot = "TopLeft", at = { 20, -282 } },
  },
}
