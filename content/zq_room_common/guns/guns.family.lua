-- The barrels and the base of the guns, the effects of their statuses, and the lock marker.

local art = require "art"
local guns = require "gun_art"

local GUN_LAYER, UI_LAYER = 13, 5
local PIXELS_PER_UNIT = 72
local SHARPNESS = 1.5 -- pixels of a picture for one of the screen
local WIDTH, AHEAD, BEHIND = 176, 132, 44 -- of a gun's pictures, about its pivot
local BASE = 176
local MUZZLE = guns.MUZZLE / PIXELS_PER_UNIT
local RECOIL_SECONDS = 0.19 -- over before the next shot can come

local files = {}

local function canvas(width, height, pivotY, drawing)
  return art.svg(math.floor(width * SHARPNESS), math.floor(height * SHARPNESS),
    ('<g transform="scale(%g) translate(%g %g)">%s</g>'):format(SHARPNESS, width / 2, pivotY, drawing))
end

local function flat(key, fields) return component("SpriteRenderer", merge({ texture = key .. "_png", plane = "XZ" }, fields)) end
local function glowing(key, size, colour, fields) return flat(key, merge({ size = { size, 0 }, blend = "Additive", color = colour }, fields)) end
local function gunPart(key, fields)
  return flat(key, merge({ size = { WIDTH / PIXELS_PER_UNIT, 0 }, pivot = { 0.5, BEHIND / (AHEAD + BEHIND) } }, fields))
end
local function playing(clip) return component "ClipPlayer" { playOnEnable = true, clips = { merge({ name = "play" }, clip) } } end

files["gun_glow.svg"] = art.svg(128, 128, art.radial("glow", { "#fff", { "#fff", 0.45 }, { "#fff", 0 } }) .. '<circle cx="64" cy="64" r="64" fill="url(#glow)"/>')
files["gun_flame.svg"] = art.svg(128, 128, art.blur("soft", 1.6) .. art.down("flame", { { "#fff", 0.55 }, "#fff", "#fff" }) .. [[
  <path d="M64 122Q40 118 10 84L42 96L22 42L52 74L64 4L76 74L106 42L86 96L118 84Q88 118 64 122Z" fill="url(#flame)" filter="url(#soft)"/>]])
files["gun_ring.svg"] = art.svg(256, 256, art.blur("soft", 5) .. [[
  <circle cx="128" cy="128" r="108" fill="#fff" fill-opacity="0.12" stroke="#fff" stroke-width="12" opacity="0.7" filter="url(#soft)"/>
  <circle cx="128" cy="128" r="110" fill="none" stroke="#fff" stroke-width="4" stroke-dasharray="62 24.4" stroke-linecap="round"/>]])

local function flash(colour, size, name)
  return node(name or "gunfire") {
    playing { wrap = "Hold", tracks = {
      { path = "flame", property = "scale", ease = "OutQuad", keys = { { 0, 0.6 }, { 0.04, 1.1 }, { 0.13, 0.8 } } },
      { path = "flame", property = "alpha", keys = { { 0, 1 }, { 0.05, 1 }, { 0.13, 0 } } },
      { path = "flame/core", property = "alpha", keys = { { 0, 1 }, { 0.04, 1 }, { 0.1, 0 } } },
      { path = "glow", property = "alpha", keys = { { 0, 0.9 }, { 0.14, 0 } } },
    } },
    node "glow" { at = { 0, 0, 0.15 }, glowing("gun_glow", 1.7 * size, colour) },
    node "flame" { at = { 0, 0.01, 0 }, glowing("gun_flame", size, colour, { blend = "Alpha", pivot = { 0.5, 0.1 } }),
      node "core" { at = { 0, 0.01, 0 }, glowing("gun_flame", 0.55 * size, "#ffffff", { pivot = { 0.5, 0.1 } }) } },
    node "sparks" { component "ParticleSystem" { plane = "XZ", blend = "Additive", startColor = colour, duration = 0.1, bursts = { { 0, 8 } },
      spread = 80, speed = { 4, 9 }, life = { 0.08, 0.15 }, size = { 0.07, 0.14 }, alphaOverLife = { 1, 1, 0 }, maxParticles = 8 } },
  }
end

-- The gun of the power rooms doesn't recoil shot by shot: it throbs for as long as it fires, and faster in fury.
local function channelling()
  local function clip(name, wrap, keys)
    return { name = name, wrap = wrap, tracks = { { path = "gunInfo_plane", property = "scale", ease = "InOutSine", keys = keys } } }
  end
  local function throb(name, seconds) return clip(name, "Loop", { { 0, 1 }, { seconds / 4, 1.08, 1, 0.92 }, { seconds, 1 } }) end
  local function rest(name) return clip(name, "Hold", { { 0, 1.03 }, { 0.2, 1 } }) end
  return component "StateAnimator" { clips = { rest "ack_end", rest "ack2_end", throb("ack_start", 0.21), throb("ack2_start", 0.14) } }
end

local function barrelOf(gun)
  local barrel, carriage = "gun_tube_" .. gun.id, "gun_carriage_" .. gun.id
  files[barrel .. ".svg"] = canvas(WIDTH, AHEAD + BEHIND, AHEAD, guns.barrel(gun))
  files[carriage .. ".svg"] = canvas(WIDTH, AHEAD + BEHIND, AHEAD, guns.carriage(gun))

  local looks = { {}, { color = { 0.75, 0.95, 1, 0.9 } }, { color = { 1, 0.8, 1, 0.9 } } } -- itself, and its two phantoms
  local recoil = { name = "eff_pao_1", length = RECOIL_SECONDS, tracks = each(#looks, function(i)
    return { path = ("gunInfo_%d/barrel"):format(i), property = "position.z", ease = "OutQuad", keys = { { 0, 0 }, { 0.04, -0.2 }, { RECOIL_SECONDS, 0 } } }
  end) }
  table.insert(recoil.tracks, { property = "scale", ease = "OutQuad", keys = { { 0, 1 }, { 0.04, 1.08, 1, 0.94 }, { RECOIL_SECONDS, 1 } } })

  return node { layer = GUN_LAYER, node "gun_scale" { gun.channels and { channelling(), component "LevelBarrel" {} },
    node "gunInfo_plane" { component "ClipPlayer" { clips = { recoil } },
      each(looks, function(look, i)
        return node("gunInfo_" .. i) { active = i == 1,
          look.color and node "halo" { at = { 0, 0.05, 0.45 }, glowing("gun_glow", 2.6, look.color) },
          node "carriage" { at = { 0, 0.1, 0 }, gunPart(carriage, look) },
          node "barrel" { at = { 0, 0.2, 0 }, gunPart(barrel, look),
            look.color and node "shine" { at = { 0, 0.01, 0 }, gunPart(barrel, { blend = "Additive", color = { 0.3, 0.4, 0.5, 1 } }) } } }
      end),
      node "gunInfo_jn" { active = false, at = { 0, 0.3, 0.5 }, glowing("gun_glow", 1.3, gun.flame) } },
    node "fire" { at = { 0, 0, MUZZLE } },
    node "m_fireEff" { active = false, at = { 0, 0.4, MUZZLE - 0.15 },
      gun.channels and { flash(gun.flame, 0.95, "gunfire_1"), flash("#ff8ae0", 0.95, "gunfire_2") } or flash(gun.flame, 0.95) },
    node "m_fireEffKB" { active = false, at = { 0, 0.4, MUZZLE - 0.15 }, flash("#ff5a2e", 1.35) },
  } }
end

-- Everybody is lent this one in the power rooms.
local POWER_GUN = { id = 501, body = "violet", trim = "brass", wing = "teal", gem = "pink", ornament = "crystals", tubes = { { 0, 17, 0 } },
  flame = "#c9a0ff", channels = true }

for _, gun in ipairs(merge(guns.all, { POWER_GUN })) do files[("gun_barrel_%d.prefab"):format(gun.id)] = barrelOf(gun) end

-- The gun lays its base flat and shrinks it to a hundredth.
files["gun_base.svg"] = canvas(BASE, BASE, BASE / 2, guns.base())
local function base(fields) return component("SpriteRenderer", merge({ texture = "gun_base_png", size = { BASE * 100 / PIXELS_PER_UNIT, 0 } }, fields)) end
files["gunBase_0.prefab"] = node { layer = GUN_LAYER,
  node "gunBase_1" { base() },
  node "gunBase_2" { active = false, base { color = { 0.5, 0.9, 1, 0.75 } } },
}

-- Wings beat, and a whirl rises round the gun, before each whirlwind of a storm.
local WINGS = 300
local function beating()
  return component "StateAnimator" {
    clips = {
      { name = "rest", wrap = "Loop", tracks = { { path = "wings", property = "scale", ease = "InOutSine", keys = { { 0, 1 }, { 1.2, 1.05, 1, 1 }, { 2.4, 1 } } } } },
      { name = "beat", tracks = { { path = "wings", property = "scale", ease = "InOutSine",
        keys = { { 0, 1 }, { 0.2, 0.6, 1.1, 1 }, { 0.4, 1.35, 1.1, 1 }, { 0.6, 0.7, 1.1, 1 }, { 0.8, 1.35, 1.1, 1 }, { 1.1, 1 } } } } },
    },
    transitions = { { to = "beat", trigger = "appear_1" }, { from = "beat", to = "rest", atEnd = true } },
  }
end
for _, wings in ipairs(guns.wings) do
  local key = "gun_wings_" .. wings.id
  files[key .. ".svg"] = guns.wingPortrait(wings, WINGS)
  files[("gunBase_%d_game.prefab"):format(wings.id)] = node { layer = GUN_LAYER,
    node "gunBase_1" { base(), beating(),
      node "wings" { at = { 0, 75, 10 }, component "SpriteRenderer" { texture = key .. "_png", size = { WINGS * 100 / PIXELS_PER_UNIT, 0 }, sortingOrder = -1 } } },
    node "gunBase_2" { active = false, base { color = { 0.5, 0.9, 1, 0.75 } } },
    node "whirl" { active = false, playing { wrap = "Hold", tracks = {
        { property = "rotation.z", keys = { { 0, 0 }, { 0.9, 720 } } },
        { property = "scale", ease = "OutQuad", keys = { { 0, 1.5 }, { 0.9, 0.5 } } },
        { property = "alpha", keys = { { 0, 0 }, { 0.25, 1 }, { 0.9, 0 } } } } },
      component "SpriteRenderer" { atlas = "Weapons_atlas", sprite = "whirl", size = { 420, 0 }, blend = "Additive", color = "#a8ecff" } },
  }
end

local function aura(colour, embers)
  return node { layer = GUN_LAYER, node "aura" { at = { 0, 0, 0.4 },
    playing { wrap = "Loop", tracks = { { property = "scale", ease = "InOutSine", keys = { { 0, 1 }, { 0.4, 1.12 }, { 0.8, 1 } } } } },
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
  node "qiu_hudun" { at = { 0, 0, 0.4 }, playing(spinning(6)), glowing("gun_ring", 4.6, HASTE) },
  node "eff_hudun_baokai" { active = false, at = { 0, 0, 0.4 }, component "ParticleSystem" { plane = "XZ", blend = "Additive", startColor = HASTE,
    bursts = { { 0, 60 } }, radius = { 1.8, 2 }, speed = { 1, 4 }, drag = 3, life = { 0.4, 0.9 }, size = { 0.1, 0.3 }, alphaOverLife = { 1, 1, 0 } } },
}

files["eff_HBR_arround.prefab"] = node { layer = GUN_LAYER, node "ring" { playing(spinning(2)), glowing("gun_ring", 3.6, art.palette.gold) } }

local SIGHT = "M64 6V34M64 94V122M6 64H34M94 64H122M64 22A42 42 0 1 1 63.9 22"
files["gun_sight.svg"] = art.svg(128, 128, art.fill([[<g fill="none" stroke-linecap="round">
  <path d="$sight" stroke="#620b14" stroke-width="9"/><path d="$sight" stroke="$coral" stroke-width="5"/></g>
  <circle cx="64" cy="64" r="5" fill="$cream" stroke="#620b14" stroke-width="2"/>]], { sight = SIGHT }))
files["baiozhi_suoding.prefab"] = node { layer = UI_LAYER,
  component "SpriteRenderer" { texture = "gun_sight_png", size = { 110, 0 } },
  playing { wrap = "Loop", tracks = { { property = "scale", ease = "InOutSine", keys = { { 0, 1 }, { 0.35, 0.85 }, { 0.7, 1 } } } } },
}

return files
