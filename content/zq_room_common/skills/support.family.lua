-- The blasts of the warheads and the nuke, the lamp that releases a fish, and the silo with its ordnance.

local ordnance = require "ordnance"
local parts = require "weapon_parts"
local picture, light, particles = parts.picture, parts.light, parts.particles

local FALL_SECONDS = 0.6

local files = {}

-- A part that appears at `from`, spreads and fades.
local function spreading(path, from, seconds, alpha)
  return { path = path, property = "scale", ease = "OutCubic", keys = { { 0, 0.1 }, { from, 0.1 }, { from + seconds, 1 } } },
    { path = path, property = "alpha", keys = { { 0, 0 }, { from, 0 }, { from + 0.01, alpha }, { from + seconds * 0.45, alpha }, { from + seconds, 0 } } }
end

-- It is shown from the throw on: a ring closes in on the target, the warhead dives into it, and the blast follows.
local function attack(weapon)
  local hit, reach, colour = weapon.flight, weapon.reach, weapon.colour
  local dive, burning = hit - FALL_SECONDS, 0.6 + 0.08 * reach
  local tracks = {
    { path = "target", property = "scale", ease = "OutQuad", keys = { { 0, 2.2 }, { hit, 0.7 } } },
    { path = "target", property = "alpha", keys = { { 0, 0 }, { 0.2, 1 }, { hit, 1 }, { hit + 0.01, 0 } } },
    { path = "shell", property = "position", ease = "InQuad", keys = { { 0, 0, 0, 4 }, { dive, 0, 0, 4 }, { hit, 0, 0, 0.3 } } },
    { path = "shell", property = "scale", ease = "InQuad", keys = { { 0, 2.4 }, { dive, 2.4 }, { hit, 0.7 } } },
    { path = "shell", property = "alpha", keys = { { 0, 0 }, { dive, 0 }, { dive + 0.15, 1 }, { hit, 1 }, { hit + 0.01, 0 } } },
  }
  for _, part in ipairs { { "flash", 0, 0.25, 0.6 }, { "rays", 0, 0.9, 0.7 }, { "fire", 0, burning, 1 }, { "wave", 0, 0.7, 0.6 }, { "echo", 0.25, 1, 0.35 } } do
    local scale, alpha = spreading(part[1], hit + part[2], part[3], part[4])
    table.move({ scale, alpha }, 1, 2, #tracks + 1, tracks)
  end
  local function burst(count, fields) return merge({ startDelay = hit, bursts = { { 0, count } }, drag = 2.5 }, fields) end
  return node { layer = parts.LAYER, active = false, playing(tracks, "Hold"),
    node "target" { picture("wave", 2.4, { color = "#ff3a2a" }) },
    node "shell" { picture("warhead_" .. weapon.id, weapon.id == ordnance.NUKE and 1.1 or 1.55, { turn = 180, sortingOrder = 2 }) },
    node "smoke" { particles("puff", { "#3a3450", "#5b4a58" }, burst(16, { blend = "Alpha", sortingOrder = -3, life = { 1.2, 2.2 }, spin = { -40, 40 },
      speed = { 0.3 * reach, 0.9 * reach }, size = { 0.18 * reach, 0.3 * reach }, sizeOverLife = { 0.5, 1, 1.3 }, alphaOverLife = { 0.7, 0.4, 0 } })) },
    node "fire" { picture("fireball", 0.9 * reach, { sortingOrder = 0 }) },
    node "flash" { light("glow", 2 * reach, "#fff3d0", { sortingOrder = -1 }) },
    node "rays" { light("rays", 1.6 * reach, colour, { sortingOrder = -1 }) },
    node "wave" { light("wave", 1.6 * reach, colour) },
    node "echo" { light("wave", 2 * reach, "#ffffff") },
    node "sparks" { particles("glint", { "#ffffff", colour, palette.gold }, burst(math.floor(10 * reach), { sortingOrder = -1, life = { 0.6, 1.6 },
      speed = { 0.6 * reach, 2.2 * reach }, size = { 0.3, 0.8 }, sizeOverLife = { 1, 0.8, 0 } })) },
  }
end

for _, weapon in ipairs(ordnance.all) do files[("eff_prop_%d_attack.prefab"):format(weapon.id)] = attack(weapon) end

local function lamp(propId, colour)
  return node { layer = parts.LAYER, active = false,
    node "halo" { light("glow", 2.4, colour) },
    node "lamp" { picture("prop_" .. propId, 1.3, { atlas = "Atlas_ZQ_A_PropIcons_atlas", sortingOrder = -1 }) },
    node "lizi1" { particles("glint", { "#ffffff", colour }, { loop = true, duration = 1, rate = 120, worldSpace = true, radius = { 0, 0.3 },
      life = { 0.3, 0.7 }, speed = { 0.2, 1.2 }, size = { 0.25, 0.6 } }) },
  }
end
files["shendeng_prop3D.prefab"] = lamp(364, palette.gold)
files["shendeng_prop3D_465.prefab"] = lamp(603, palette.violet)

files["eff_shendeng_prop.prefab"] = node { layer = parts.LAYER, active = false,
  node "whirl" { playing({ { property = "rotation.y", keys = { { 0, 0 }, { 1.8, -540 } } }, spreading("", 0, 1.8, 0.9) }, "Hold"), light("whirl", 4.4, palette.gold) },
  node "mist" { particles("puff", { "#b06bff", "#ff9fe0" }, { bursts = { { 0, 12 } }, life = { 0.8, 1.6 }, speed = { 1, 3.5 }, drag = 2, size = { 0.9, 1.5 },
    alphaOverLife = { 0.6, 0.3, 0 } }) },
  node "sparks" { particles("glint", { "#ffffff", palette.gold }, { bursts = { { 0, 30 } }, life = { 0.6, 1.5 }, speed = { 2, 7 }, drag = 3, size = { 0.25, 0.55 } }) },
}

local function opening(side) return { path = "hatch_" .. side, property = "position.x", ease = "InOutQuad", keys = { { 0, 0.4 * side }, { 0.5, 1.15 * side } } } end
files["gunBase2.prefab"] = node { layer = parts.LAYER, active = false,
  component "ClipPlayer" { clips = { { name = "open", tracks = { opening(-1), opening(1) } } } },
  node "shaft" { picture("silo", 2.4, { sortingOrder = -3 }) },
  each({ -1, 1 }, function(side) return node("hatch_" .. side) { at = { 0.4 * side, 0, 0 }, picture("hatch", 0.85, { flipX = side > 0, sortingOrder = -1 }) } end),
}
files["prop3D_368.prefab"] = node { layer = parts.LAYER, active = false,
  node "effect_zhangdouji" { at = { 0, 0, -0.5 }, light("glow", 0.9, "#ff9a3d") },
  node "shell" { picture("warhead_368", 0.5) },
}
files["prop3D_365.prefab"] = node { layer = parts.LAYER, active = false, node "mine" { parts.turning(4), picture("mine", 1.2, { sortingOrder = 0 }) } }

return files
