-- The assets of one file "X.room.lua": a background for each stage that has a `floor`.

local layers = require "layers"

-- One unit high. The room scales it to the screen, and the smaller it is, the less of it is cut off.
local SIZE = { 16 / 9, 1 }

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
  embers = merge(SHINING, { rate = 16, direction = 130, spread = 30, speed = { 0.06, 0.16 }, life = { 2, 4 }, size = { 0.008, 0.022 } }),
}

-- floor: its `picture`, the colours of the `light` that plays on it and of its `motes`, which of the drifts those are,
-- and its `music`.
local function background(floor)
  return node { layer = layers.GameScene,
    component "SpriteRenderer" { texture = floor.picture, size = SIZE, plane = "XZ" },
    floor.music and component "BackgroundMusic" { music = floor.music },
    node "light" {
      component "SpriteRenderer" { texture = "bg_caustics_png", size = SIZE, plane = "XZ", blend = "Additive", color = floor.light,
        sortingOrder = 1, tiling = { 1.5, 1.1 }, uvScroll = { 0.012, 0.007 }, ripple = 0.02, waveLength = 0.22, waveSpeed = 0.22 },
    },
    node "bubbles" {
      component "ParticleSystem" (merge({ texture = "bg_bubble_png", plane = "XZ", sortingOrder = 2, loop = true, prewarm = true, rate = 4,
        area = SIZE, direction = 70, spread = 50, speed = { 0.01, 0.03 }, life = { 4, 7 }, size = { 0.008, 0.022 },
        startColor = floor.motes, sizeOverLife = { 0.5, 1, 1.3 }, alphaOverLife = { 0, 0.6, 0.6, 0 } }, DRIFTS[floor.drift or "bubbles"])),
    },
  }
end

-- The game shows the background whose number is the tollgate's id modulo their count.
return function(room)
  assert(room.type and room.name and room.row, "a room needs type, name and row")
  assert(not room.stages or room.firstGate, "stages need a firstGate")
  local files = {}
  for i, stage in ipairs(room.stages or {}) do
    local file = ("bg_%d_%d.prefab"):format(room.type, (room.firstGate + i - 1) % #room.stages)
    files[file] = stage.floor and background(merge({ music = room.music }, stage.floor))
  end
  return files
end
