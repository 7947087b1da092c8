-- The marker of a seat that is playing a special fish's show. The panel copies it for the other three.

local function dot(i)
  local lit = 0.15 + i * 0.25
  return { path = "dot_" .. i, property = "alpha", keys = { { 0, 0.2 }, { lit - 0.1, 0.2 }, { lit, 1 }, { 1.2, 1 }, { 1.4, 0.2 } } }
end

return panel { depth = 20,
  node "item_0" {
    sprite "glow" { picture = "glow", size = { 230, 190 }, color = palette.gold, alpha = 0.6, pulsing(1.15) },
    sprite "disc" { picture = "disc_blue", size = { 124, 124 }, at = { 0, 8 } },
    sprite "fish_spr" { mode = "Simple", size = { 100, 80 }, at = { 0, 12 } },
    sprite "wait_text" { picture = "pill", size = { 150, 38 }, at = { 0, -52 },
      component "ClipPlayer" { clips = { { name = "wait", wrap = "Loop", tracks = each(3, dot) } } },
      label "words" { style = "gold", fontSize = 22, text = "开奖中", at = { -18, 0 } },
      each(3, function(i) return label("dot_" .. i) { style = "gold", fontSize = 26, text = ".", at = { 14 + i * 12, 2 } } end),
    },
  },
}
