-- The counter of the bull demon's blows, with the gold that they come to above it.

local LAVA = "#ff6a1a"

local LEVEL = track("", "rotation.z", { { 0, 0 } }, "OutQuad")

-- What shines behind the number.
local function shining(keys) return track("shine", "alpha", keys) end

local function punch(name, size, seconds, wrap, tilt)
  return { name = name, wrap = wrap, tracks = { track("", "scale", { { 0, size, size, 1 }, { seconds, 1, 1, 1 } }, "OutBack"), tilt and track("", "rotation.z", { { 0, tilt }, { seconds, 0 } }, "OutBack") or LEVEL, shining { { 0, 1 }, { seconds, 0.55 } } } }
end

local VANISH = { name = "magic_cattle_xs", tracks = { track("", "scale", { { 0, 1, 1, 1 }, { 0.12, 1.15, 1.15, 1 }, { 0.45, 0, 0, 1 } }, "InQuad") } }

local CLIPS = {
  punch("magic_cattle_small_combo", 1.35, 0.2), punch("magic_cattle_big_combo", 1.65, 0.32, nil, 7), punch("magic_cattle_big_small_combo", 1.45, 0.26, nil, -6),
  -- The code sets the size meanwhile.
  { name = "magic_cattle_big_combo_loop", wrap = "Loop", tracks = { track("", "rotation.z", { { 0, 0 }, { 0.05, 1.4 }, { 0.15, -1.4 }, { 0.2, 0 } }), shining { { 0, 1 }, { 0.1, 0.7 }, { 0.2, 1 } } } },
  { name = "magic_cattle_lianji_xs", tracks = { track("", "scale", { { 0, 2, 2, 1 }, { 0.12, 2.35, 2.35, 1 }, { 0.4, 2, 2, 1 } }, "OutQuad"), LEVEL, shining { { 0, 1 }, { 2.4, 1 }, { 2.9, 0 } } } },
  VANISH,
}

return {
  ["ZQ_MagicCattlePanel.prefab"] = panel { depth = 28,
    node "root" {
      node "node_jinbi" { at = { 0, 222 }, component "ClipPlayer" { clips = { VANISH } },
        sprite "glow" { picture = "glow", size = { 640, 220 }, color = LAVA, alpha = 0.6, depth = 1 },
        sprite "plate" { picture = "tip", size = { 440, 88 }, depth = 2 }, -- dark, to stand out from the award pool above it
        label "zi_niumo" { style = "gold", text = "0", fontSize = 60, size = { 400, 84 }, maxLines = 1, at = { 0, 2 }, depth = 3, gradientTop = "#ffffff", effectColor = palette.night, effectDistance = { 3, 3 } },
      },
    },
    label "lianji_lab" { style = "gold", text = "连击x0", fontSize = 64, size = { 400, 90 }, maxLines = 1, at = { 372, 96 }, depth = 8, gradientTop = "#fffbe0", gradientBottom = "#ff9a1a", effectColor = "#6a0f08", effectDistance = { 4, 4 },
      component "ClipPlayer" { clips = CLIPS },
      component "ScaleTween" { from = { 2, 2, 1 }, to = { 1, 1, 1 }, duration = 0.6, method = "EaseInOut", enabled = false },
      component "PositionTween" { duration = 0.6, method = "EaseInOut", enabled = false },
      area "shine" { size = { 10, 10 }, sprite "rays" { atlas = "Wins", picture = "rays", size = { 420, 420 }, color = LAVA, alpha = 0.6, depth = 5, spinning(9) }, sprite "halo" { picture = "glow", size = { 460, 200 }, color = "#ffb52e", alpha = 0.7, depth = 6 } },
    },
  },
}
