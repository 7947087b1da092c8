-- The template of a flat room's background: a picture, light that plays on it, and something that drifts over it.

local layers = require "layers"

-- All is laid out one unit high, and enlarged. The room scales the picture to the screen and adds a tenth to that scale;
-- so the larger it is, the more of it lies beyond the edges, where it shows when the cameras shake.
local SIZE = { 16 / 9, 1 }
local ENLARGED = 8

-- What drifts over a floor: the fields in which its particles differ from bubbles.
local TUMBLING = { rate = 3, direction = 325, speed = { 0.03, 0.06 }, size = { 0.018, 0.032 }, rotation = { 0, 360 }, spin = { -70, 70 },
  sizeOverLife = { 1 }, alphaOverLife = { 0, 0.9, 0.9, 0 } }
local SHINING = { texture = "bg_mote_png", blend = "Additive", sizeOverLife = { 1 }, alphaOverLife = { 0, 1, 0.3, 1, 0 } }
local DRIFTS = {
  bubbles = {},
  petals = merge(TUMBLING, { texture = "bg_petal_png" }),
  leaves = merge(TUMBLING, { texture = "bg_leaf_png", rate = 2, size = { 0.035, 0.06 } }),
  snow = merge(TUMBLING, { texture = "bg_mote_png", rate = 22, direction = 300, size = { 0.01, 0.028 } }),
  glimmers = merge(SHINING, { rate = 7, spread = 360, size = { 0.012, 0.034 } }),
  confetti = merge(TUMBLING, { texture = "bg_confetti_png", rate = 14, direction = 280, size = { 0.008, 0.014 }, spin = { -260, 260 },
    palette = { "#ff5a9a", "#ffd24a", "#4fe0c8", "#8fb0ff", "#ffffff" } }),
  embers = merge(SHINING, { rate = 16, direction = 130, spread = 30, speed = { 0.06, 0.16 }, life = { 2, 4 }, size = { 0.008, 0.022 } }),
}

-- floor: its `picture`, the colours of the `light` that plays on it and of its `motes`, which of the drifts those are,
-- and its `music`.
return function(floor)
  return node { layer = layers.GameScene,
    component "SpriteRenderer" { texture = floor.picture, size = { SIZE[1] * ENLARGED, SIZE[2] * ENLARGED }, plane = "XZ" },
    floor.music and component "BackgroundMusic" { music = floor.music },
    node "light" { scale = { ENLARGED, ENLARGED, ENLARGED },
      component "SpriteRenderer" { texture = "bg_caustics_png", size = SIZE, plane = "XZ", blend = "Additive", color = floor.light,
        sortingOrder = 1, tiling = { 1.5, 1.1 }, uvScroll = { 0.012, 0.007 }, ripple = 0.02, waveLength = 0.22, waveSpeed = 0.22 },
    },
    node "bubbles" { scale = { ENLARGED, ENLARGED, ENLARGED },
      component "ParticleSystem" (merge({ texture = "bg_bubble_png", plane = "XZ", sortingOrder = 2, loop = true, prewarm = true, rate = 4,
        area = SIZE, direction = 70, spread = 50, speed = { 0.01, 0.03 }, life = { 4, 7 }, size = { 0.008, 0.022 },
        startColor = floor.motes, sizeOverLife = { 0.5, 1, 1.3 }, alphaOverLife = { 0, 0.6, 0.6, 0 } }, DRIFTS[floor.drift or "bubbles"])),
    },
  }
end
