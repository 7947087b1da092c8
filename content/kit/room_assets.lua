-- The assets of one file "X.room.lua": a background for each stage that has a `floor`.

local layers = require "layers"

-- One unit high. The room scales it to the screen, and the smaller it is, the less of it is cut off.
local SIZE = { 16 / 9, 1 }

local function background(floor)
  return node { layer = layers.GameScene,
    component "SpriteRenderer" { texture = floor.picture, size = SIZE, plane = "XZ" },
    floor.music and component "BackgroundMusic" { music = floor.music },
    node "light" {
      component "SpriteRenderer" { texture = "bg_caustics_png", size = SIZE, plane = "XZ", blend = "Additive", color = floor.light,
        sortingOrder = 1, tiling = { 1.5, 1.1 }, uvScroll = { 0.012, 0.007 }, ripple = 0.02, waveLength = 0.22, waveSpeed = 0.22 },
    },
    node "bubbles" {
      component "ParticleSystem" { texture = "bg_bubble_png", plane = "XZ", sortingOrder = 2, loop = true, prewarm = true, rate = 4,
        area = SIZE, direction = 70, spread = 50, speed = { 0.01, 0.03 }, life = { 4, 7 }, size = { 0.008, 0.022 },
        startColor = floor.motes, sizeOverLife = { 0.5, 1, 1.3 }, alphaOverLife = { 0, 0.6, 0.6, 0 } },
    },
  }
end

-- The game shows the background whose number is the tollgate's id modulo their count.
return function(room)
  assert(room.type and room.name and room.row, "a room needs type, name and row")
  assert(not room.stages or room.firstGate, "stages need a firstGate")
  local files = {}
  for i, stage in ipairs(room.stages or {}) do
    if stage.floor then files[("bg_%d_%d.prefab"):format(room.type, (room.firstGate + i - 1) % #room.stages)] = background(stage.floor) end
  end
  return files
end
