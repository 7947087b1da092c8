-- The lightning of gun 1301, the laser of gun 1302, and the storm, which flies as gun 628.

local parts = require "weapon_parts"
local picture, light, particles = parts.picture, parts.light, parts.particles

local ELECTRIC, AURORA, WIND = "#7fb8ff", "#3fe8a8", "#8fe4ff"
local BEAM_LENGTH, BEAM_HALF_WIDTH = 20, 0.28

local files = {}

local function outline(corners)
  return each(corners, function(corner, i) return node("Collsion" .. i - 1) { at = { corner[1], 0, corner[2] } } end)
end

local function sparkling(colour, rate, fields)
  return particles("glint", { "#ffffff", colour },
    merge({ loop = true, duration = 1, rate = rate, life = { 0.15, 0.35 }, speed = { 2, 5 }, size = { 0.2, 0.45 } }, fields))
end

local function knot(width, colour)
  return {
    node "glow" { light("glow", width, colour), parts.throbbing(1.35, 0.09) },
    node "star" { light("rays", width, "#ffffff"), parts.turning(0.8) },
  }
end

files["skill_shot_1301.prefab"] = node { layer = parts.LAYER,
  node "shot" { knot(1.3, ELECTRIC), node "bolt" { picture("bullet_1301", 1.3, { atlas = "Shots_atlas", turn = 90, sortingOrder = -1 }) } },
  node "trail" { component "TrailRenderer" { atlas = "Shots_atlas", sprite = "arc_", framesPerSecond = 24, blend = "Additive", time = 0.16,
    startWidth = 0.8, endWidth = 0.3, minVertexDistance = 0.2, startColor = "#ffffff", endColor = ELECTRIC .. "00", sortingOrder = -2 } },
  node "shotHead" { at = { 0, 0, 0.35 } },
  outline { { 0, 0.3 }, { 0.2, 0.05 }, { 0.14, -0.7 }, { -0.14, -0.7 }, { -0.2, 0.05 } },
}

files["skill_net_1301.prefab"] = node { layer = parts.LAYER,
  each(5, function(i) return node("point_" .. i - 1) { knot(i == 1 and 1.2 or 0.75, "#4a6cff"), node "sparks" { sparkling(ELECTRIC, 10) } } end),
  each(4, function(i)
    return node("line_" .. i - 1) { component "LineRenderer" { atlas = "Shots_atlas", sprite = "arc_", framesPerSecond = 18, blend = "Additive",
      color = "#bfe0ff", startWidth = 0.9, endWidth = 0.9, sortingOrder = -2 } }
  end),
}

local function beam(name, sprite, colour, blend)
  return node(name) { component "LineRenderer" { atlas = "Weapons_atlas", sprite = sprite, blend = blend, color = colour, sortingOrder = -2,
    positions = { { 0, 0, -0.15 }, { 0, 0, BEAM_LENGTH } } } }
end

files["skill_shot_1302.prefab"] = node { layer = parts.LAYER,
  node "shot" { beam("line_1", "aura", AURORA, "Additive"), beam("line_2", "beam", "#ffffff", "Additive"),
    node "muzzle" { knot(2.2, AURORA) },
    node "motes" { sparkling(AURORA, 40, { area = { 0.7, 0 }, spread = 0, speed = { 14, 24 }, life = { 0.4, 0.8 } }) } },
  node "net" { knot(1.1, AURORA) },
  outline { { -BEAM_HALF_WIDTH, BEAM_LENGTH }, { BEAM_HALF_WIDTH, BEAM_LENGTH }, { BEAM_HALF_WIDTH, 0 }, { -BEAM_HALF_WIDTH, 0 } },
}

-- The beam shows its own hits.
files["skill_net_1302.prefab"] = node { layer = parts.LAYER }

files["skill_shot_628.prefab"] = node { layer = parts.LAYER,
  node "shot" { playing({ { property = "scale", ease = "OutBack", keys = { { 0, 0.1 }, { 0.8, 0.8 }, { 2, 1.2 } } } }, "Hold"),
    node "depth" { picture("glow", 5.5, { color = "#0a2558c0", sortingOrder = -3 }) },
    node "outer" { light("whirl", 4.6, "#2d9cf2"), parts.turning(0.9) },
    node "middle" { picture("whirl", 3.3, { color = WIND }), parts.turning(0.55) },
    node "inner" { light("whirl", 1.9, "#ffffff"), parts.turning(0.3) },
  },
  node "spray" { sparkling(WIND, 70, { worldSpace = true, radius = { 0.8, 2 }, life = { 0.4, 0.9 }, speed = { 1, 3 } }) },
  outline { { 0, 0 } },
}

files["skill_net_628.prefab"] = node { layer = parts.LAYER, light("whirl", 2.2, WIND), parts.turning(0.5) }

return files
