local passing = { name = "pass", wrap = "Hold", tracks = {
  { property = "alpha", keys = { { 0, 0 }, { 0.3, 1 }, { 3.8, 1 }, { 4.2, 0 } } },
  { path = "2", property = "position.x", ease = "OutCubic", keys = { { 0, 160 }, { 0.5, 0 } } },
} }

return panel { depth = 23, component "ClearOfShows" {},
  area "boss" { size = { 460, 64 }, at = { 0, 258 },
    component "ClipPlayer" { playOnEnable = true, clips = { passing } },
    sprite "band" { atlas = "FishComing", picture = "band", size = { 460, 64 } },
    node "2" {
      sprite "light" { picture = "glow", size = { 150, 90 }, at = { -100, 0 }, color = palette.lagoon },
      sprite "tsy_fishSpr" { picture = "glow", mode = "Simple", size = { 88, 88 }, at = { -100, 0 } },
      sprite "tsy_name" { atlas = "FishComing", picture = "spefish_50_name", mode = "Simple", size = { 110, 44 }, at = { 4, 0 } },
      label "words" { style = "caption", text = "出现了！", pivot = "Left", at = { 60, 0 } },
    },
  },
}
