-- The banner of a fish that has none of its own; ZQ_CommonComingPanel fills it in. It passes behind the others, which
-- may show at the same time. Its first label takes the highest multiple.
local entering = { name = "EnterPanel", wrap = "Hold", tracks = {
  { property = "alpha", keys = { { 0, 0 }, { 0.2, 1 } } },
  { property = "position.x", ease = "OutCubic", keys = { { 0, -420 }, { 0.4, 0 } } },
} }
local leaving = { name = "ExitPanel", wrap = "Hold", tracks = {
  { property = "alpha", keys = { { 0, 1 }, { 0.3, 0 } } },
  { property = "position.x", ease = "InCubic", keys = { { 0, 0 }, { 0.3, 420 } } },
} }

return panel { depth = 23, component "ClearOfShows" {},
  area "banner" { size = { 700, 92 }, at = { 0, 95 },
    component "StateAnimator" { clips = { entering, leaving } },
    sprite "band" { atlas = "FishComing", picture = "band", size = { 700, 92 } },
    sprite "light" { picture = "glow", size = { 300, 140 }, at = { -140, 0 }, color = palette.gold, alpha = 0.5 },
    sprite "fish_spr" { picture = "glow", mode = "Simple", size = { 200, 80 }, at = { -140, 0 } },
    label "bet_lab" { style = "gold", text = "", fontSize = 34, at = { 126, -20 } },
    label "top" { style = "caption", text = "最高", fontSize = 22, at = { 56, -21 } },
    label "times" { style = "caption", text = "倍", fontSize = 22, at = { 184, -21 } },
    label "name_lab" { style = "title", text = "", fontSize = 30, at = { 112, 19 } },
  },
}
