-- What the board is made of, and the explosions on it.

local gems = require "gem_art"

local CELL, STONE = { 70, 70 }, { 68, 68 }
local UI_LAYER = 5
local EFFECT_DEPTH = 30
-- A group leaves the board half a second after its explosions start.
local BURST = 0.44

local function stone(picture)
  return gems.sprite { layer = UI_LAYER, picture = picture, size = STONE, depth = 20, component "LHDB_Stone" {} }
end

local function flash(colour, size, delay)
  return gems.particles("flash", { blend = "Additive", startColor = colour, startDelay = delay, duration = 0.1, bursts = { { 0, 1 } },
    speed = { 0, 0 }, life = { 0.35, 0.35 }, size = { size, size }, sizeOverLife = { 0.6, 1, 1 }, alphaOverLife = { 0.8, 1, 0 } })
end

local function wave(colour, size, delay)
  return gems.particles("wave", { atlas = "Gems_atlas", sprite = "ring", blend = "Additive", startColor = colour, startDelay = delay,
    duration = 0.1, bursts = { { 0, 1 } }, speed = { 0, 0 }, life = { 0.4, 0.4 }, size = { size, size },
    sizeOverLife = { 0.2, 0.8, 1 }, alphaOverLife = { 1, 0.8, 0 } })
end

local function shards(colours, count, delay)
  return gems.particles("shards", { atlas = "Gems_atlas", sprite = "shard", palette = colours, startDelay = delay, duration = 0.1,
    bursts = { { 0, count } }, radius = { 4, 22 }, speed = { 120, 340 }, gravity = { 0, -900 }, life = { 0.5, 0.9 }, size = { 10, 24 },
    rotation = { 0, 360 }, spin = { -500, 500 }, alphaOverLife = { 1, 1, 1, 0 } })
end

-- The logic keeps "chanrao" going alone while the stones of a big group are lit one by one.
local function stoneExplosion(colours, grand)
  return gems.effect(EFFECT_DEPTH, {
    gems.particles("chanrao", { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = colours[1], duration = BURST,
      rate = 34, radius = { 30, 36 }, speed = { -60, -20 }, life = { 0.25, 0.4 }, size = { 18, 34 }, spin = { -200, 200 }, alphaOverLife = { 0, 1, 0 } }),
    flash(colours[2], 150, BURST - 0.1),
    grand and wave(colours[1], 150, BURST),
    shards({ colours[1], colours[2], colours[2] }, grand and 11 or 8, BURST),
  })
end

local assets = {
  ["stone.prefab"] = stone "lhdb_obj_1",
  ["stone_bg.prefab"] = gems.sprite { layer = UI_LAYER, picture = "cell", size = CELL, depth = 5 },
  ["stone_bg_light.prefab"] = gems.sprite { layer = UI_LAYER, picture = "cell_lit", size = CELL, depth = 6 },
  ["eff_lizi_fly.prefab"] = gems.effect(40, {
    gems.particles("sparks", { blend = "Additive", loop = true, worldSpace = true, rate = 90, radius = { 0, 8 }, speed = { 5, 40 },
      life = { 0.25, 0.5 }, size = { 20, 44 }, sizeOverLife = { 1, 0.2 }, alphaOverLife = { 1, 0 } }),
  }),
}
for level, metal in ipairs(gems.metals) do
  assets[("stone_kill_0%d.prefab"):format(level)] = stone("kill_" .. level)
  assets[("eff_stonebaozha%d.prefab"):format(level)] = gems.effect(EFFECT_DEPTH, {
    flash("#ffb22b", 260, 0), wave(metal[1], 200 + 30 * level, 0), shards({ "#b8a394", "#7d6a63", palette.gold, metal[2] }, 20 + 4 * level, 0.05),
  })
end
for type, kind in ipairs(gems.kinds) do
  for set = 1, 2 do assets[("eff_baoshi%d_%d.prefab"):format(set, type)] = stoneExplosion(kind.tones, set == 2) end
end
return assets
