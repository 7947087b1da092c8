-- The bases of the guns, the effects of their statuses, and the lock marker.

local art = require "art"
local guns = require "gun_art"
local parts = require "gun_parts"
local glowing, moving = parts.glowing, parts.moving

local GUN_LAYER, UI_LAYER = parts.LAYER, 5
local BASE = 176

local files = {}

files["gun_ring.svg"] = art.svg(256, 256, art.blur("soft", 5) .. [[
  <circle cx="128" cy="128" r="108" fill="#fff" fill-opacity="0.12" stroke="#fff" stroke-width="12" opacity="0.7" filter="url(#soft)"/>
  <circle cx="128" cy="128" r="110" fill="none" stroke="#fff" stroke-width="4" stroke-dasharray="62 24.4" stroke-linecap="round"/>]])

-- The gun lays its base flat and shrinks it to a hundredth.
files["gun_base.svg"] = parts.canvas(BASE, BASE, BASE / 2, guns.base())
local function base(fields) return component("SpriteRenderer", merge({ texture = "gun_base_png", size = { BASE * 100 / parts.PIXELS_PER_UNIT, 0 } }, fields)) end
local splitBase = base { color = { 0.5, 0.9, 1, 0.75 } }
files["gunBase_0.prefab"] = node { layer = GUN_LAYER,
  node "gunBase_1" { base() },
  node "gunBase_2" { active = false, splitBase },
}

-- Wings beat, and a whirl rises round the gun, before each whirlwind of a storm. The gun finds the two by their places.
local WINGS = 300
local function beating()
  return component "StateAnimator" {
    clips = {
      { name = "rest", wrap = "Loop", tracks = { { property = "scale", ease = "InOutSine", keys = { { 0, 1 }, { 1.2, 1.05, 1, 1 }, { 2.4, 1 } } } } },
      { name = "beat", tracks = { { property = "scale", ease = "InOutSine",
        keys = { { 0, 1 }, { 0.2, 0.6, 1.1, 1 }, { 0.4, 1.35, 1.1, 1 }, { 0.6, 0.7, 1.1, 1 }, { 0.8, 1.35, 1.1, 1 }, { 1.1, 1 } } } } },
    },
    transitions = { { to = "beat", trigger = "appear_1" }, { from = "beat", to = "rest", atEnd = true } },
  }
end
for _, wings in ipairs(guns.wings) do
  local key = "gun_wings_" .. wings.id
  files[key .. ".svg"] = guns.wingPortrait(wings, WINGS)
  files[("gunBase_%d_game.prefab"):format(wings.id)] = node { layer = GUN_LAYER,
    node "wings" { at = { 0, 75, 10 }, beating(),
      component "SpriteRenderer" { texture = key .. "_png", size = { WINGS * 100 / parts.PIXELS_PER_UNIT, 0 }, sortingOrder = -1 } },
    node "gunBase_1" { base() },
    node "whirl" { active = false, moving { wrap = "Hold", tracks = {
        { property = "rotation.z", keys = { { 0, 0 }, { 0.9, 720 } } },
        { property = "scale", ease = "OutQuad", keys = { { 0, 1.5 }, { 0.9, 0.5 } } },
        { property = "alpha", keys = { { 0, 0 }, { 0.25, 1 }, { 0.9, 0 } } } } },
      component "SpriteRenderer" { atlas = "Weapons_atlas", sprite = "whirl", size = { 420, 0 }, blend = "Additive", color = "#a8ecff" } },
    node "gunBase_2" { active = false, splitBase },
  }
end

local function aura(colour, embers)
  return node { layer = GUN_LAYER, node "aura" { at = { 0, 0, 0.4 },
    moving { wrap = "Loop", tracks = { { property = "scale", ease = "InOutSine", keys = { { 0, 1 }, { 0.4, 1.12 }, { 0.8, 1 } } } } },
    glowing("gun_glow", 3.8, colour, { blend = "Alpha" }),
    node "embers" { component "ParticleSystem" { plane = "XZ", blend = "Additive", startColor = colour, loop = true, rate = embers,
      radius = { 0.9, 1.1 }, speed = { 0.8, 2 }, life = { 0.4, 0.8 }, size = { 0.15, 0.4 }, alphaOverLife = { 0, 1, 0 } } },
  } }
end

local FURY, HASTE, LOCK, STUN = "#ff5a24", "#59e0ff", "#7dff8a", "#c58bff"
for status, look in pairs { [1] = { HASTE, 30 }, [3] = { HASTE, 60 }, [6] = { LOCK, 12 }, [8] = { LOCK, 24 }, [9] = { FURY, 60 },
  [10] = { FURY, 110 }, [20] = { STUN, 40 }, [21] = { STUN, 40 } } do
  files[("gun_status_%d.prefab"):format(status)] = aura(table.unpack(look))
end

local function spinning(seconds) return { wrap = "Loop", tracks = { { property = "rotation.y", keys = { { 0, 0 }, { seconds, 360 } } } } } end

files["gun_status_12.prefab"] = node { layer = GUN_LAYER,
  component "ClipPlayer" { clips = { { name = "burst", wrap = "Hold", tracks = {
    { path = "qiu_hudun", property = "scale", ease = "OutQuad", keys = { { 0, 1 }, { 0.4, 1.4 } } },
    { path = "qiu_hudun", property = "alpha", keys = { { 0, 1 }, { 0.4, 0 } } } } } } },
  node "qiu_hudun" { at = { 0, 0, 0.4 }, moving(spinning(6)), glowing("gun_ring", 4.6, HASTE) },
  node "eff_hudun_baokai" { active = false, at = { 0, 0, 0.4 }, component "ParticleSystem" { plane = "XZ", blend = "Additive", startColor = HASTE,
    bursts = { { 0, 60 } }, radius = { 1.8, 2 }, speed = { 1, 4 }, drag = 3, life = { 0.4, 0.9 }, size = { 0.1, 0.3 }, alphaOverLife = { 1, 1, 0 } } },
}

files["eff_HBR_arround.prefab"] = node { layer = GUN_LAYER, node "ring" { moving(spinning(2)), glowing("gun_ring", 3.6, art.palette.gold) } }

local SIGHT = "M64 6V34M64 94V122M6 64H34M94 64H122M64 22A42 42 0 1 1 63.9 22"
files["gun_sight.svg"] = art.svg(128, 128, art.fill([[<g fill="none" stroke-linecap="round">
  <path d="$sight" stroke="#620b14" stroke-width="9"/><path d="$sight" stroke="$coral" stroke-width="5"/></g>
  <circle cx="64" cy="64" r="5" fill="$cream" stroke="#620b14" stroke-width="2"/>]], { sight = SIGHT }))
files["baiozhi_suoding.prefab"] = node { layer = UI_LAYER,
  component "SpriteRenderer" { texture = "gun_sight_png", size = { 110, 0 } },
  moving { wrap = "Loop", tracks = { { property = "scale", ease = "InOutSine", keys = { { 0, 1 }, { 0.35, 0.85 }, { 0.7, 1 } } } } },
}

return files
