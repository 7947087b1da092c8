-- The bullet and the net of every gun, plain and in fury; the ice of the freeze shot; the arcs between fish that die
-- together.

local GUN_LAYER = require("layers").GameGun
-- Sorting orders: the lights of all nets lie over all meshes, and a bullet comes out from under its barrel.
local ICE, NET, LIGHT, TRAIL, BULLET = -5, -4, -3, -2, -1
local NET_SECONDS = 0.5
local FURY = { scale = 1.3, colour = "#ff5a2a" }

local files = {}

local function picture(name, width, fields)
  return component("SpriteRenderer", merge({ atlas = "Shots_atlas", sprite = name, plane = "XZ", size = { width, 0 }, sortingOrder = NET }, fields))
end
local function light(name, width, colour, fields) return picture(name, width, merge({ blend = "Additive", color = colour, sortingOrder = LIGHT }, fields)) end
local function moving(clip) return component "ClipPlayer" { playOnEnable = true, clips = { merge({ name = "play", wrap = "Hold" }, clip) } } end
local function sparks(colours, fields)
  return component("ParticleSystem", merge({ atlas = "Shots_atlas", sprite = "glint", plane = "XZ", blend = "Additive", sortingOrder = LIGHT,
    palette = colours, duration = 0.1, drag = 5, spin = { -300, 300 }, sizeOverLife = { 1, 0.8, 0 } }, fields))
end

-- Nose first, since that is what bounces; and as long as the way of one logic step, so that no fish slips through.
local OUTLINE = { { 0, 0.3 }, { 0.16, 0.05 }, { 0.12, -0.7 }, { -0.12, -0.7 }, { -0.16, 0.05 } }

local function bullet(look, fury)
  local scale, tint = fury and FURY.scale or 1, fury and FURY.colour or look.colours[2]
  return node { layer = GUN_LAYER,
    node "shot" { scale = scale,
      node "halo" { picture("glow", 1.2, { color = tint .. "c0", sortingOrder = TRAIL }) },
      node "body" { picture("bullet_" .. look.id, 1.15, { turn = 90, pivot = { 0.66, 0.5 }, sortingOrder = BULLET }) },
    },
    node "trail" { component "TrailRenderer" { time = fury and 0.16 or 0.11, startWidth = 0.36 * scale, endWidth = 0.04, minVertexDistance = 0.1,
      startColor = tint .. "e0", endColor = look.colours[3] .. "00", sortingOrder = TRAIL } },
    node "shotHead" { at = { 0, 0, 0.35 } },
    each(OUTLINE, function(corner, i) return node("Collsion" .. i - 1) { at = { corner[1], 0, corner[2] } } end),
  }
end

-- It snaps open, draws tight around its catch, and fades.
local function net(look, fury)
  local pale, tint = table.unpack(look.colours)
  local fading = { { 0, 1 }, { 0.3, 1 }, { NET_SECONDS - 0.03, 0 } }
  return node { layer = GUN_LAYER, scale = fury and 1.2 or 1,
    moving { tracks = {
      { path = "net", property = "scale", ease = "OutQuad", keys = { { 0, 0.3 }, { 0.1, 1.12 }, { 0.2, 0.9 }, { 0.3, 1 }, { NET_SECONDS, 0.9 } } },
      { path = "net", property = "rotation.y", ease = "OutCubic", keys = { { 0, -25 }, { NET_SECONDS, 12 } } },
      { path = "net", property = "alpha", keys = fading },
      { path = "wave", property = "scale", ease = "OutCubic", keys = { { 0, 0.2 }, { 0.35, 1 } } },
      { path = "wave", property = "alpha", keys = { { 0, 0.9 }, { 0.35, 0 } } },
      { path = "flash", property = "alpha", keys = { { 0, 0.8 }, { 0.14, 0 } } },
    } },
    node "wave" { light("wave", 2.5, tint) },
    node "net" {
      fury and node "flames" { picture("flames", 2.6) },
      node "mesh" { picture("mesh_" .. look.id, 2.1) },
    },
    node "flash" { light("glow", 1.6, pale) },
    node "sparks" { sparks({ "#ffffff", pale, tint }, { bursts = { { 0, 9 } }, life = { 0.25, 0.45 }, speed = { 4, 8 }, size = { 0.2, 0.42 } }) },
  }
end

for _, look in ipairs(require "shot_looks") do
  for suffix, fury in pairs { [""] = false, _kb = true } do
    files[("shot_%d%s.prefab"):format(look.id, suffix)] = bullet(look, fury)
    files[("net_%d%s.prefab"):format(look.id, suffix)] = net(look, fury)
  end
end
files["net_1000_1.prefab"] = files["net_1000.prefab"]

-- Also shown on each fish that a gun freezes, where the flakes go on drifting.
files["skill_eff_dingping.prefab"] = node { layer = GUN_LAYER, active = false,
  moving { tracks = {
    { path = "ice", property = "scale", ease = "OutBack", keys = { { 0, 0.1 }, { 0.3, 1 }, { 2, 1.06 } } },
    { path = "ice", property = "alpha", keys = { { 0, 1 }, { 0.4, 0.85 }, { 1.3, 0.7 }, { 1.95, 0 } } },
    { path = "wave", property = "scale", ease = "OutCubic", keys = { { 0, 0.1 }, { 0.6, 1 } } },
    { path = "wave", property = "alpha", keys = { { 0, 1 }, { 0.6, 0 } } },
  } },
  node "ice" { picture("ice", 2.8, { sortingOrder = ICE }) },
  node "wave" { light("wave", 4.2, "#bff3ff") },
  node "snow" { sparks({ "#ffffff", "#a8ecff" }, { bursts = { { 0, 16 } }, life = { 0.7, 1.6 }, speed = { 2, 6 }, drag = 3, size = { 0.2, 0.5 } }) },
  node "flakes" { sparks({ "#d8f6ff" }, { loop = true, duration = 1, rate = 3, radius = { 0.1, 0.5 }, life = { 0.9, 1.4 }, speed = { 0.1, 0.3 }, drag = 0,
    size = { 0.22, 0.42 } }) },
}

local function knot(width, colour)
  return node { layer = GUN_LAYER,
    node "glow" { light("glow", width, colour), component "ScaleTween" { to = { 1.35, 1.35, 1.35 }, duration = 0.09, style = "PingPong" } },
    node "sparks" { sparks({ "#ffffff", colour }, { loop = true, duration = 1, rate = 30, life = { 0.2, 0.4 }, speed = { 3, 6 }, size = { 0.2, 0.4 } }) },
  }
end
local function arc(name, colour)
  return node(name) { component "LineRenderer" { atlas = "Shots_atlas", sprite = "arc_", framesPerSecond = 18, blend = "Additive", color = colour,
    startWidth = 0.7, endWidth = 0.7, sortingOrder = LIGHT } }
end

local ELECTRIC, RELATED = "#8fe4ff", palette.gold
files["net_tou.prefab"] = knot(2.4, ELECTRIC)
files["net_wei.prefab"] = knot(1.4, ELECTRIC)
files["shandianlian_elec.prefab"] = node { layer = GUN_LAYER, node "shandian_scale" { arc("shandian", ELECTRIC) }, node "net_wei_gd" {} }
files["eff_relate_point.prefab"] = knot(1.8, RELATED)
files["eff_relate_line.prefab"] = node { layer = GUN_LAYER, arc("relate_line", RELATED) }

return files
