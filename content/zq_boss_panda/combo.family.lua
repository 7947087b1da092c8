-- The panda's product: a gold number on light, a multiplier on dark, and the panda between them, which makes them grow. For
-- the winner, light and a rain of coins grow with them.

local creatures = require "creatures"
local fx = require "fx"
local ink = require "ink"
local rig = require "rig"
local taiji = require "taiji_panda"
local at, line, spot, solid, metal = ink.at, ink.line, ink.spot, ink.solid, ink.metal

local PANEL, MIDDLE = "eff_UI_ZQ_PandaFishPanel_", { 0, 30 }
local SIDE_X, SIDE_Y = 372, 10 -- above the wheel of the own seat
local PRODUCT_AT = { 0, -186 } -- below the panda
local NUMBER_X = -18 -- makes room for the unit
local LIGHT, DARK = "#fff6d8", "#8a6bff"
local GROWS, MERGED = 2.8, 3.35 -- seconds into a step, and into the last one

local own = spritesOf "PandaCombo"

-- Clips: each shows the panda's own movement, and sets all that any of them changes.

local function always(...) return { { 0, ... } } end

local PLAIN = { track("coins", "active", always(0)), track("centre", "alpha", always(0)) } -- until the product is shown

-- An orb gathers before the panda, and flies to its side.
local function orb(name, side, flies)
  if not flies then return { track("root/" .. name, "alpha", always(0)) } end
  return {
    track("root/" .. name, "alpha", { { 0, 0 }, { 0.5, 1 }, { GROWS - 0.05, 1 }, { GROWS + 0.05, 0 } }),
    track("root/" .. name, "position", { { 0, side * 60, -20, 0 }, { 2.1, side * 70, -10, 0 }, { GROWS, side * SIDE_X, SIDE_Y, 0 } }, "InCubic"),
    track("root/" .. name, "scale", { { 0, 0.2 }, { 1.9, 1.2 }, { 2.1, 1 }, { GROWS, 0.7 } }),
  }
end

-- The medal swells as the orb arrives.
local function medal(name, side, swells)
  local path = "root/" .. name
  return {
    track(path, "position", { { 0, side * SIDE_X, SIDE_Y, 0 } }), track(path, "alpha", always(1)),
    track(path, "scale", swells and { { 0, 1 }, { GROWS, 1 }, { GROWS + 0.12, 1.3 }, { GROWS + 0.4, 1 } } or always(1)),
    track(path .. "/medal/" .. name .. "_lab/Eff_baodian", "active", { { 0, 0 }, { GROWS - 0.01, 0 }, { GROWS, swells and 1 or 0 } }),
  }
end

local function step(left, right)
  return { orb("orb_light", -1, left), orb("orb_dark", 1, right), medal("left", -1, left), medal("right", 1, right), track("root", "alpha", always(1)), track("root/flash", "alpha", always(0)), PLAIN }
end

local function entering(name, side)
  return { track("root/" .. name, "position", { { 0, side * 900, SIDE_Y, 0 }, { 0.35, side * 900, SIDE_Y, 0 }, { 0.85, side * SIDE_X, SIDE_Y, 0 } }, "OutBack"), track("root/" .. name, "alpha", always(1)), track("root/" .. name, "scale", always(1)) }
end

-- Both medals whirl into the middle.
local function merging(name, side)
  local places, sizes = {}, {}
  for time = 0, MERGED, 0.08 do
    local share = math.max(0, time - 0.5) / (MERGED - 0.5)
    local angle, reach = 2 * math.pi * 2.5 * share ^ 2, SIDE_X * (1 - share ^ 3)
    places[#places + 1] = { time, side * reach * math.cos(angle), SIDE_Y + side * reach * 0.4 * math.sin(angle), 0 }
    sizes[#sizes + 1] = { time, 1 - 0.45 * share ^ 3 }
  end
  return { track("root/" .. name, "position", places), track("root/" .. name, "scale", sizes), track("root/" .. name, "alpha", { { 0, 1 }, { MERGED - 0.1, 1 }, { MERGED, 0 } }) }
end

local QUIET = { track("root/orb_light", "alpha", always(0)), track("root/orb_dark", "alpha", always(0)) }
local CLIPS = {
  chuxian = { "swim0", track("root", "alpha", { { 0, 0 }, { 0.3, 1 } }), track("root/master", "scale", { { 0, 0.3 }, { 0.5, 1 } }, "OutBack"), entering("left", -1), entering("right", 1), track("root/flash", "alpha", always(0)), QUIET, PLAIN },
  shifang_bai = { "pushLeft", step(true, false) },
  shifang_hei = { "pushRight", step(false, true) },
  shifang_shuang = { "pushBoth", step(true, true) },
  shifang = { "merging", merging("left", -1), merging("right", 1), track("root/flash", "alpha", { { 0, 0 }, { MERGED - 0.3, 0 }, { MERGED, 1 }, { 3.5, 0.9 } }), QUIET, PLAIN },
  xiaoshi = { "bowing", track("root/flash", "alpha", { { 0, 0.9 }, { 0.6, 0 } }), track("centre", "alpha", { { 0, 0 }, { 0.1, 1 } }), track("centre", "scale", { { 0, 0.2 }, { 0.35, 1.35 }, { 0.6, 1.12 }, { 2, 1.12 }, { 2.4, 1 } }), track("centre/times", "alpha", { { 0, 1 }, { 2.2, 1 }, { 2.4, 0 } }),
    track("centre/center_lab", "position", { { 0, NUMBER_X, 2, 0 }, { 2.2, NUMBER_X, 2, 0 }, { 2.4, 0, 2, 0 } }, "InOutSine"), track("coins", "active", { { 0, 0 }, { 0.1, 1 }, { 2.3, 1 }, { 2.4, 0 } }),
    track("root", "alpha", { { 0, 1 }, { 1.7, 1 }, { 2.3, 0 } }), track("root/left", "alpha", always(0)), track("root/right", "alpha", always(0)), QUIET },
}

local function flattened(items, tracks)
  for _, item in ipairs(items) do
    if item.path then tracks[#tracks + 1] = item elseif type(item) == "table" then flattened(item, tracks) end
  end
  return tracks
end

local names = {}
for name, parts in pairs(CLIPS) do names[PANEL .. name] = parts[1] end
local clips = each(rig.clips(taiji.figure, names, "root/master/panda/whole"), function(clip)
  local parts = CLIPS[clip.name:sub(#PANEL + 1)]
  return merge(clip, { wrap = "Once", tracks = merge(clip.tracks, flattened({ table.unpack(parts, 2) }, {})) })
end)

-- Growth: whatever has risen goes on to the clip of the next grade, from "0" to "10". `tracksOf` gets the share of the way.

local function growing(tracksOf)
  return component "ClipPlayer" { playOnEnable = true, clips = each(11, function(i) return { name = tostring(i - 1), wrap = "Loop", tracks = tracksOf((i - 1) / 10) } end) }
end
local function breathing(low, high) return { { 0, low }, { 0.7, high }, { 1.4, low } } end

local function wholeGrows(share)
  return { track("scene/coins", "active", always(share < 0.7 and 0 or 1)),
    track("scene/rays", "alpha", breathing(0.6 * share, 0.9 * share), "InOutSine"), track("scene/rays", "scale", breathing(0.5 + 0.6 * share, 0.54 + 0.7 * share), "InOutSine"),
    track("long/dragon", "scale", always(0.5 + 1.5 * share)), track("master/light", "alpha", breathing(share * 0.5, share), "InOutSine") }
end
local function medalGrows(share) return { track("", "scale", always(0.86 + 0.28 * share)), track("corona", "scale", breathing(0.6 + 0.36 * share, 0.64 + 0.4 * share), "InOutSine") } end

-- Nodes

local function fading(seconds) return component "ClipPlayer" { playOnEnable = true, clips = { { name = "fade", tracks = { track("", "alpha", { { 0, 1 }, { seconds, 0 } }) } } } } end

local function burst(colour)
  return node "Eff_baodian" { active = false,
    sprite "light" { picture = "glow", size = { 420, 420 }, color = colour, depth = 13, component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", tracks = { track("", "alpha", { { 0, 1 }, { 0.6, 0 } }), track("", "scale", { { 0, 0.4 }, { 0.6, 1.3 } }) } } } } },
    texture "rays" { picture = "level_rays", size = { 640, 640 }, color = colour, depth = 9, spinning(5), fading(0.9) },
    node "coins" { component "UIWidget" { depth = 17 }, fx.coins(24, 250) },
    particles("sparks", 20, { bursts = { { 0, 30 } }, startColor = colour, speed = { 240, 640 }, drag = 2, life = { 0.4, 0.9 }, size = { 26, 60 }, sizeOverLife = { 1, 0 } }) }
end

-- Gold on a light ground needs darker letters.
local LETTERS = { left = { gradientTop = "#ffb52e", gradientBottom = "#d2521a", effectColor = "#5a1a04" } }

local function side(name, x, caption, style, colour)
  return area(name) { size = { 10, 10 }, at = { x, SIDE_Y },
    own("medal", "medal_" .. name, { 228, 228 }, { depth = 10, growing(medalGrows), own("corona", "corona_" .. name, { 340, 340 }, { depth = 8, spinning(16) }),
      label(name .. "_lab")(merge({ style = style, text = "0", fontSize = 66, size = { 168, 84 }, maxLines = 1, at = { 0, 6 }, depth = 12, burst(colour) }, LETTERS[name])),
      label "caption" { style = "caption", text = caption, fontSize = 24, at = { 0, -60 }, depth = 12 } }) }
end

local function glowing(name, picture) return own(name, picture, { 120, 120 }, { alpha = 0, depth = 16, spinning(1.2), sprite "halo" { picture = "glow", size = { 260, 260 }, color = name == "orb_dark" and DARK or LIGHT, depth = 15 } }) end

local dragon = creatures.dragon { skin = taiji.JADE, belly = "#f4ffe8", mane = taiji.GOLD, horn = "#fff0a0", iris = "#ff7a2a" }

-- It flies past behind everything else, nearer each time. The many parts of a figure count up from its depth.
local long = node "long" { active = false,
  playing { track("", "position", { { 0, -1180, -220, 0 }, { 1.6, -330, 60, 0 }, { 2.8, 190, 170, 0 }, { 4.2, 1300, 20, 0 } }, "InOutSine"), track("", "rotation.z", { { 0, 26 }, { 1.6, 16 }, { 2.8, 2 }, { 4.2, -16 } }, "InOutSine") },
  area "dragon" { size = { 10, 10 }, depth = -100, component "ClipPlayer" { playOnEnable = true, clips = rig.clips(dragon, { "swim0" }) }, (rig.nodes(dragon, { atlas = "PandaDragon", byDepth = true })) } }

local scene = node "scene" {
  texture "rays" { picture = "level_rays", size = { 1300, 1300 }, at = MIDDLE, color = taiji.GOLD, depth = -110, spinning(24) },
  node "coins" { component "UIWidget" { depth = -50 }, fx.coinRain(16) },
}

local combo = panel { depth = 3, component "ClearOfShows" {},
  component "ClipPlayer" { clips = clips },
  area "root" { size = { 1280, 720 }, growing(wholeGrows),
    scene, long,
    area "master" { size = { 10, 10 },
      sprite "light" { picture = "glow", size = { 860, 860 }, at = MIDDLE, color = taiji.GOLD, depth = -48 },
      own("wheel", "wheel", { 470, 470 }, { at = MIDDLE, depth = -46, alpha = 0.9, spinning(18) }),
      area "panda" { size = { 10, 10 }, at = { 0, 14 }, depth = -44, scale = 1.12, (rig.nodes(taiji.figure, { atlas = "figure_1577", byDepth = true })) } },
    side("left", -SIDE_X, "底分", "gold", LIGHT), side("right", SIDE_X, "倍数", "title", DARK),
    glowing("orb_light", "orb_light"), glowing("orb_dark", "orb_dark"),
    sprite "flash" { picture = "glow", size = { 1300, 1000 }, at = MIDDLE, color = palette.cream, alpha = 0, depth = 18 },
  },
  area "coins" { size = { 4, 4 }, depth = 22, active = false, fx.coinRain(60) },
  area "centre" { size = { 460, 130 }, at = PRODUCT_AT, alpha = 0,
    component "PositionTween" { duration = 1.5, method = "EaseInOut", enabled = false }, component "ClipPlayer" { clips = { { name = "eff_ui_js_xs", tracks = { track("", "alpha", { { 0, 1 }, { 0.3, 1 }, { 0.7, 0 } }) } } } },
    own("plaque", "plaque", { 460, 130 }, { depth = 24 }), label "center_lab" { style = "gold", text = "0", fontSize = 66, size = { 340, 90 }, maxLines = 1, at = { NUMBER_X, 2 }, depth = 26 },
    label "times" { style = "gold", text = "倍", fontSize = 42, at = { 104, -4 }, depth = 26 } },
}

-- Pictures

local framed = ink.framed

local function medalOf(colour, marks)
  return framed(metal(ink.oval(0, 0, 110), ink.GOLD) .. ink.all(24, function(i) return at(0, 0, i * 15, line("M0 -106v8", "#8a4a10", 3, 0.8)) end) .. solid(ink.oval(0, 0, 94), colour, marks) .. line(ink.oval(0, 0, 82), ink.GOLD, 2.5, 0.8), 228, 228)
end

local function corona(colour, length) return framed(ink.fan(16, at(0, -104, 0, ink.flame(length, 46, colour, 12))), 340, 340) end

local waves = ink.all(5, function(i) return line(("M-90 %dq15 -16 30 0t30 0t30 0t30 0t30 0t30 0"):format(i * 22 - 8), "#c8b88a", 2, 0.35) end)
local stars = ink.all(24, function(i) return spot(i * 0.618 % 1 * 170 - 85, i * 0.377 % 1 * 170 - 85, 1.6, 1.6, "#c8b8ff", 0.9) end)
local plank = ink.even "0,-50! 190,-50 214,-24 214,24 190,50 0,50!"

local beads = ink.all(24, function(i) return at(0, 0, i * 15, ink.gem(0, -214, i % 3 == 0 and 9 or 5, i % 3 == 0 and taiji.JADE or "#fff4c0")) end)

return {
  ["ZQ_PandaFishPanel.prefab"] = combo,
  ["PandaDragon.atlas"] = rig.atlas(dragon, 1.1),
  ["PandaCombo.atlas"] = {
    medal_left = medalOf("#fbf6e6", waves), medal_right = medalOf("#231c44", stars), corona_left = corona("#ff9a2a", 60), corona_right = corona("#7a4af0", 60),
    orb_light = framed(solid(ink.oval(0, 0, 46), "#fffdf0") .. line("M-20 -14Q0 -40 22 -12M20 14Q0 40 -22 12", "#ffe08a", 7), 120, 120),
    orb_dark = framed(solid(ink.oval(0, 0, 46), "#3a2470") .. line("M-20 -14Q0 -40 22 -12M20 14Q0 40 -22 12", "#a88aff", 7), 120, 120),
    wheel = framed(spot(0, 0, 226, 226, "#061424", 0.72) .. line(ink.oval(0, 0, 214), taiji.GOLD, 9) .. line(ink.oval(0, 0, 200), "#fff4c0", 2, 0.7) .. beads, 470, 470),
    plaque = framed(metal(ink.even "0,-60! 200,-60 226,-30 226,30 200,60 0,60!", ink.GOLD) .. solid(plank, "#7a1424") .. ink.both(at(186, 0, 0, taiji.sign(16))), 460, 130),
  },
}
