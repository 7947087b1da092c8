-- Each room's backgrounds, in the order of the tollgates' ids.
local layers = require "layers"

local ROOM_TYPES = { 5 }
local FLOORS = {
  { picture = "bg_ruins_png", light = "#8fb4ff1c", motes = "#8ff0ff", music = "bgm_ruins" },
  { picture = "bg_reef_png", light = "#d9fff62e", motes = "#ffffff" },
  { picture = "bg_wreck_png", light = "#a8e0ff22", motes = "#cfeaff", music = "bgm_wreck" },
}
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

local assets = {}
for _, roomType in ipairs(ROOM_TYPES) do
  for i, floor in ipairs(FLOORS) do assets[("bg_%d_%d.prefab"):format(roomType, i - 1)] = background(floor) end
end
return assets
