local WHOLE_SCREEN = { 6000, 3000 }

local function cover(name, alpha, hit)
  return sprite(name) { picture = "white", color = "#12020a", alpha = alpha, size = WHOLE_SCREEN, hit = hit }
end

local beat = { name = "beat", length = 0.4, tracks = {
  { property = "scale", ease = "OutBack", keys = { { 0, 1.7 }, { 0.4, 1 } } },
  { property = "alpha", keys = { { 0, 0.2 }, { 0.2, 1 } } },
} }

return panel { depth = 28,
  cover("mask", 0.35),
  cover("collisionAllArea", 0.02, true),
  cover("collisionBombArea", 0.02, true),
  node "aimBomb" { at = { 0, 236 },
    sprite "plate" { picture = "tip", size = { 560, 92 } },
    sprite "glow" { picture = "glow", size = { 260, 170 }, at = { -236, 0 }, color = palette.coral, alpha = 0.7, pulsing(1.2, 0.5) },
    sprite "nuke" { atlas = "NukeAim", picture = "nuke", size = { 150, 82 }, at = { -236, 4 }, rotation = -24 },
  },
  label "throw_lbl" { style = "gold", fontSize = 32, text = "点击屏幕，投放核弹", at = { 10, 236 } },
  sprite "time_spr" { atlas = "NukeAim", picture = "lw_game_font_9", size = { 72, 72 }, at = { 220, 236 }, component "ClipPlayer" { clips = { beat } } },
  node "Aim" { sprite "aim_spr" { atlas = "NukeAim", picture = "sight", size = { 72, 72 } } },
  area "Aim_NBomb" { size = { 256, 256 },
    component "ScaleTween" { from = { 2.2, 2.2, 1 }, duration = 0.35, method = "EaseOut" },
    component "AlphaTween" { from = 0, duration = 0.35 },
    sprite "sight" { atlas = "NukeAim", picture = "sight", size = { 256, 256 }, spinning(12) },
  },
}
