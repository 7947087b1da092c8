return panel { depth = 40,
  component "ClipPlayer" { clips = { { name = "appear", length = 2.5, tracks = {
    { path = "banner", property = "scale", ease = "OutBack", keys = { { 0, 0.2 }, { 0.35, 1 }, { 2.2, 1 }, { 2.5, 0.1 } } },
    { path = "banner/start_sg", property = "position.x", keys = { { 0.4, -300 }, { 1.2, 300 } } },
  } } } },
  node "banner" { at = { 0, 60 },
    sprite "line_di" { picture = "ribbon", size = { 1280, 150 } },
    sprite "start" { atlas = "Matches", picture = "match_start", mode = "Simple", size = { 460, 150 } },
    node "start_sg" { component "SpriteRenderer" { atlas = "Common_atlas", sprite = "glow", size = { 90, 160 }, blend = "Additive", color = "#ffffff60" } },
  },
}
