-- Draws the eye to a button.
return node { layer = 5,
  sprite "di" { picture = "glow", size = { 150, 150 }, color = palette.gold, depth = -1, pulsing(1.2) },
  node "Particle System" { require("tile_art").glitter(70, 70) },
}
