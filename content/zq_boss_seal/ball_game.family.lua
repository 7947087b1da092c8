-- The seal's ball game: five numbered balls whirl above it, one comes out of the whirl, and the seal heads it to the coins.

local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local seal = require "seal"

local BALLS, BALL_SIZE = 5, 104
local CENTRE, RADIUS_X, RADIUS_Y = { 0, 128 }, 300, 88
local SEAL_AT, SEAL_SIZE = { 0, -72 }, 0.86
local COINS_AT, FACTOR_AT = { 40, -258 }, { -196, -252 }
local NOSE = { 92, 100 }

-- Seconds
local WHIRL, SHRINK, OUT, HEADED, THERE, LENGTH = 2.6, 5.1, 5.9, 7.25, 7.7, 10.9
local TURNS, STEP = 3, 0.06

local own = spritesOf "CircusSeal"

-- Where a ball is, and how large, since the farther ones look smaller.
local function placeOf(ball, time)
  local share = math.max(0, (time - WHIRL) / (OUT - WHIRL))
  local spread = (3 - ball) * 36 * math.min(1, share * 4)
  local angle = math.rad(198 - 36 * ball + spread - 360 * TURNS * share ^ 1.6)
  local reach = math.min(1, (OUT - time) / (OUT - SHRINK))
  return { CENTRE[1] + RADIUS_X * reach * math.cos(angle), CENTRE[2] + RADIUS_Y * reach * math.sin(angle), 0 }, 1 - 0.18 * math.sin(angle) * math.min(1, share * 4)
end

local function whirl(ball)
  local path, start, rest = "root/bool/bool_" .. ball, 0.6 + 0.2 * ball, placeOf(ball, 0)
  local places = { { 0, rest[1], 480, 0 }, { start, rest[1], 480, 0 }, { start + 0.3, table.unpack(rest) }, { start + 0.42, rest[1], rest[2] + 46, 0 }, { start + 0.54, table.unpack(rest) } }
  local sizes = { { 0, 1 } }
  for time = WHIRL, OUT, STEP do
    local place, size = placeOf(ball, time)
    places[#places + 1], sizes[#sizes + 1] = { time, table.unpack(place) }, { time, size }
  end
  return { track(path, "position", places), track(path, "scale", sizes), track(path, "alpha", { { 0, 1 }, { OUT - 0.15, 1 }, { OUT, 0 } }) }
end

local final = "root/bool/bool_6"
local show = {
  track("shade", "alpha", { { 0, 0 }, { 0.4, 0.6 }, { LENGTH - 0.5, 0.6 }, { LENGTH, 0 } }),
  track("root", "alpha", { { 0, 0 }, { 0.25, 1 }, { LENGTH, 1 } }),
  track("root", "scale", { { 0, 0.4 }, { 0.5, 1 } }, "OutBack"),
  each(BALLS, whirl),
  track(final, "alpha", { { 0, 0 }, { OUT - 0.05, 0 }, { OUT, 1 } }),
  track(final, "position", { { 0, CENTRE[1], CENTRE[2], 0 }, { OUT + 0.95, CENTRE[1], CENTRE[2], 0 }, { HEADED, NOSE[1], NOSE[2] + 40, 0 }, { THERE, FACTOR_AT[1], FACTOR_AT[2], 0 } }, "InOutSine"),
  track(final, "scale", { { 0, 0.2 }, { OUT, 0.2 }, { OUT + 0.3, 2.1 }, { OUT + 0.95, 1.9 }, { HEADED, 1 }, { THERE, 0.9 }, { THERE + 0.12, 1.3 }, { THERE + 0.3, 1 } }, "OutSine"),
  track("root/eff_tx/flash", "alpha", { { 0, 0 }, { OUT - 0.2, 0 }, { OUT, 1 }, { OUT + 0.7, 0 } }),
  track("root/eff_tx/rays", "alpha", { { 0, 0 }, { OUT, 0 }, { OUT + 0.2, 0.9 }, { OUT + 1, 0.9 }, { HEADED, 0 } }),
  track("root/eff_tx/burst", "active", { { 0, 0 }, { THERE, 0 }, { THERE + 0.01, 1 } }),
  track("root/eff_tx/glory", "active", { { 0, 0 }, { THERE + 2.3, 0 }, { THERE + 2.31, 1 } }),
  track("root/num", "scale", { { 0, 1 }, { THERE, 1 }, { THERE + 0.12, 1.25 }, { THERE + 0.3, 1 }, { THERE + 2.4, 1 }, { THERE + 2.5, 1.3 }, { THERE + 2.8, 1.1 } }),
}
local tracks = {}
local function gatherTracks(items)
  for _, item in ipairs(items) do
    if item.path then tracks[#tracks + 1] = item else gatherTracks(item) end
  end
end
gatherTracks(show)

local function glints(name, spec, fields) return with(particles(name, 9, fields), spec) end

local function ball(i)
  return own("bool_" .. i, "ball_" .. i, { BALL_SIZE, BALL_SIZE }, { depth = 12,
    label "num" { style = "title", text = i, fontSize = 50, at = { 0, 2 }, depth = 13 },
    i == BALLS + 1 and label "unit" { style = "caption", text = "倍", fontSize = 18, at = { 0, -32 }, depth = 13 } or false })
end

-- The seal's parts are ordered by depth among themselves.
local performer = node "eff_175_show" { at = SEAL_AT, node "root" { area "175" { size = { 10, 10 }, depth = 5, scale = SEAL_SIZE,
  component "ClipPlayer" { clips = rig.clips(seal.figure, { "appear", "show", "idle" }) }, (rig.nodes(seal.figure, { atlas = "figure_175", byDepth = true })) } } }

local game = panel { depth = 40, scale = 0.83,
  component "ClipPlayer" { clips = { { name = "eff_ClownSealsPanel_cx", length = LENGTH, tracks = tracks }, { name = "eff_ClownSealsPanel_xs", tracks = { track("root", "alpha", { { 0, 1 }, { 0.5, 0 } }) } } } },
  backdrop "shade" { alpha = 0 },
  area "root" { size = { 960, 660 }, depth = 1,
    component "PositionTween" { duration = 0.6, method = "EaseInOut", enabled = false }, component "ScaleTween" { to = { 0.26, 0.26, 1 }, duration = 0.6, method = "EaseInOut", enabled = false },
    own("tent", "tent", { 960, 660 }, { depth = 1 }),
    own("title", "title", { 288, 96 }, { at = { 0, 306 }, depth = 14, pulsing(1.04, 0.7) }),
    node "eff_tx" {
      sprite "rays" { picture = "glow", size = { 620, 460 }, at = CENTRE, color = palette.gold, alpha = 0, depth = 3 },
      texture "beams" { picture = "level_rays", size = { 700, 700 }, at = { 0, 40 }, alpha = 0.35, depth = 2, spinning(24) },
      glints("glitter", { at = { 0, 60 } }, { loop = true, rate = 12, area = { 760, 420 }, speed = { 0, 20 }, life = { 0.5, 0.9 }, size = { 18, 44 }, sizeOverLife = { 0, 1, 0 } }),
      sprite "flash" { picture = "glow", size = { 1000, 760 }, at = CENTRE, color = palette.cream, alpha = 0, depth = 11 },
      glints("burst", { at = COINS_AT, active = false }, { bursts = { { 0, 40 } }, speed = { 260, 720 }, drag = 2, life = { 0.5, 1 }, size = { 28, 60 }, sizeOverLife = { 1, 1, 0 } }),
      glints("glory", { at = COINS_AT, active = false }, { atlas = "Common_atlas", sprite = "coin", blend = "Alpha", duration = 0.5, rate = 90, direction = 90, spread = 120, speed = { 380, 760 }, gravity = { 0, -1300 },
        spin = { -300, 300 }, life = { 0.9, 1.3 }, size = { 28, 46 }, alphaOverLife = { 1, 1, 1, 0 } }),
    },
    performer,
    own("sp_mxhb_kuang", "plaque", { 560, 112 }, { at = { 0, COINS_AT[2] }, depth = 10 }),
    node "bool" { each(BALLS + 1, ball) },
    label "num" { style = "gold", text = "0", fontSize = 52, size = { 330, 74 }, maxLines = 1, at = COINS_AT, depth = 13 },
  },
}

-- The big top: curtains, a valance, and a ring with a kerb of lamps.
local function tent()
  local inside = "M-452 -306Q0 -336 452 -306V300Q0 326 -452 300Z"
  local function curtain(i)
    local x = 452 - i * 30
    return ink.fill(("M%d -320h34Q%d 60 %d 320h-30Q%d 60 %d -320Z"):format(x, x + 52 + i * 4, x + 34 + (4 - i) * 8, x + 18 + i * 4, x), i % 2 == 0 and "#fff1dc" or "#d8283a")
  end
  local drapes = ink.all(4, curtain) .. ink.line("M332 -320Q384 60 372 320", "#7a0f1e", 5, 0.6)
  local valance = ink.all(12, function(i)
    local x = i * 80 - 520
    return ink.solid(("M%d -322h80v46q0 40 -40 40t-40 -40Z"):format(x), i % 2 == 0 and "#fff1dc" or "#e6303f") .. ink.gem(x + 40, -240, 6, ink.GOLD)
  end)
  local ring = ink.fill(ink.oval(0, 262, 470, 120), "#e8b25a") .. ink.fill(ink.oval(0, 268, 400, 92), "#f6d08a") .. ink.line(ink.oval(0, 262, 430, 106), "#c8242e", 16)
    .. ink.all(24, function(i) return ink.gem(430 * math.cos(i * math.pi / 12), 262 + 106 * math.sin(i * math.pi / 12), 6, i % 2 == 0 and "#ffe98f" or "#5fc8ff") end)
  local stars = ink.all(26, function(i) return ink.spot(i * 0.618 % 1 * 640 - 320, i * 0.377 % 1 * 360 - 230, 1.6 + i % 3, 1.6 + i % 3, "#cfe0ff", 0.8) end)
  local content = ink.wash(inside, "#3a2c9a", "#180f4a") .. stars .. ring .. ink.both(drapes) .. valance
  return ink.within(inside, content) .. ink.line(inside, ink.edge(ink.GOLD), 18) .. ink.line(inside, ink.GOLD, 11) .. ink.line(inside, "#fff4c0", 3)
end

local framed = ink.framed

local function numbered(colour, rim)
  local radius = BALL_SIZE / 2 - 3
  return framed(seal.ball(radius, { colour, ink.WHITE, colour, ink.WHITE, colour, ink.WHITE }) .. ink.metal(ink.oval(0, 0, radius * 0.64), rim or ink.GOLD) .. ink.solid(ink.oval(0, 0, radius * 0.54), colour)
    .. ink.spot(-8, -17, 12, 5, ink.WHITE, 0.5), BALL_SIZE, BALL_SIZE)
end

local pictures = {
  tent = framed(tent(), 960, 660),
  title = lettering.word("海狮顶球", 64, "orange"),
  plaque = framed(ink.metal(ink.even "0,-50! 250,-50 274,-20 274,20 250,50 0,50!", ink.GOLD) .. ink.solid(ink.even "0,-38! 240,-38 260,-14 260,14 240,38 0,38!", "#5a1030"), 560, 112),
}
for i, colour in ipairs { "#f0363c", "#2f8bf0", "#2fb84a", "#a65cf2", "#ff8a1f", "#f6b40e" } do pictures["ball_" .. i] = numbered(colour, i > BALLS and "#ff5a4d" or nil) end

return { ["ZQ_CircusSealPanel.prefab"] = game, ["CircusSeal.atlas"] = pictures }
