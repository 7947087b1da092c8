-- The barrels of the guns, for the rooms and for the collection's stage.

local art = require "art"
local guns = require "gun_art"
local parts = require "gun_parts"
local glowing, moving = parts.glowing, parts.moving

local WIDTH, AHEAD, BEHIND = 176, 132, 44 -- of a gun's pictures, about its pivot
local MUZZLE = guns.MUZZLE / parts.PIXELS_PER_UNIT
local RECOIL_SECONDS = 0.19 -- over before the next shot can come

local files = {}

local function gunPart(key, fields)
  return parts.flat(key, merge({ size = { WIDTH / parts.PIXELS_PER_UNIT, 0 }, pivot = { 0.5, BEHIND / (AHEAD + BEHIND) } }, fields))
end

files["gun_glow.svg"] = art.svg(128, 128, art.radial("glow", { "#fff", { "#fff", 0.45 }, { "#fff", 0 } }) .. '<circle cx="64" cy="64" r="64" fill="url(#glow)"/>')
files["gun_flame.svg"] = art.svg(128, 128, art.blur("soft", 1.6) .. art.down("flame", { { "#fff", 0.55 }, "#fff", "#fff" }) .. [[
  <path d="M64 122Q40 118 10 84L42 96L22 42L52 74L64 4L76 74L106 42L86 96L118 84Q88 118 64 122Z" fill="url(#flame)" filter="url(#soft)"/>]])

local function flash(colour, size, name)
  return node(name or "gunfire") {
    moving { wrap = "Hold", tracks = {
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
  files[barrel .. ".svg"] = parts.canvas(WIDTH, AHEAD + BEHIND, AHEAD, guns.barrel(gun))
  files[carriage .. ".svg"] = parts.canvas(WIDTH, AHEAD + BEHIND, AHEAD, guns.carriage(gun))

  local looks = { {}, { color = { 0.75, 0.95, 1, 0.9 } }, { color = { 1, 0.8, 1, 0.9 } } } -- itself, and its two phantoms
  local function recoiling()
    return gun.channels and {} or component "ClipPlayer" { clips = { { name = "eff_gunfire_001", length = RECOIL_SECONDS, tracks = {
      { path = "barrel", property = "position.z", ease = "OutQuad", keys = { { 0, 0 }, { 0.04, -0.2 }, { RECOIL_SECONDS, 0 } } },
      { path = "flare", property = "alpha", keys = { { 0, 0 }, { 0.02, 0.8 }, { 0.13, 0 } } },
      { property = "scale", ease = "OutQuad", keys = { { 0, 1 }, { 0.04, 1.08, 1, 0.94 }, { RECOIL_SECONDS, 1 } } },
    } } } }
  end

  return node { layer = parts.LAYER, node "gun_scale" { gun.channels and { channelling(), component "LevelBarrel" {} },
    node(gun.channels and "gunInfo_plane" or "gunInfo") { gun.channels and component "ClipPlayer" {},
      each(looks, function(look, i)
        return node("gunInfo_" .. i) { active = i == 1, recoiling(),
          look.color and node "halo" { at = { 0, 0.05, 0.45 }, glowing("gun_glow", 2.6, look.color) },
          node "carriage" { at = { 0, 0.1, 0 }, gunPart(carriage, look) },
          node "barrel" { at = { 0, 0.2, 0 }, gunPart(barrel, look),
            look.color and node "shine" { at = { 0, 0.01, 0 }, gunPart(barrel, { blend = "Additive", color = { 0.3, 0.4, 0.5, 1 } }) } },
          node "flare" { at = { 0, 0.3, MUZZLE }, glowing("gun_glow", 1.5, gun.flame .. "00") } }
      end),
      node "gunInfo_jn" { active = false, at = { 0, 0.3, 0.5 }, glowing("gun_glow", 1.3, gun.flame) } },
    node "fire" { at = { 0, 0, MUZZLE } },
    node "m_fireEff" { active = false, at = { 0, 0.4, MUZZLE - 0.15 },
      gun.channels and { flash(gun.flame, 0.95, "gunfire_1"), flash("#ff8ae0", 0.95, "gunfire_2") } or flash(gun.flame, 0.95) },
    node "m_fireEffKB" { active = false, at = { 0, 0.4, MUZZLE - 0.15 }, flash("#ff5a2e", 1.35) },
  } }
end

for _, gun in ipairs(merge(guns.all, { guns.lent })) do files[("gun_barrel_%d.prefab"):format(gun.id)] = barrelOf(gun) end

return files
