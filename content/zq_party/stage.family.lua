-- The party's two backgrounds: the dance floor under its crystal, and a lagoon with floats and lanterns.
local art, floor, layers, s, scenery = require "art", require "floor", require "layers", require "seabed", require "scenery"
local around, at, box, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.box, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
s.seed(15)

local NEON = { "#ff5a9a", "#ffd24a", "#4fe0c8", "#6a9cff", "#c07bff" }
local PANES = { "#ff3ab0", "#20c8f0", "#5a78ff", "#b050ff" }
local LIT_SECONDS = 1.3 -- when the whale of the opera enters
local WINGS = 200 -- the crystal stands so far to the side of the room, where only the stage's camera sees it

local function balloons(area, count)
  return s.scatter(area, count, function()
    local radius = chance(20, 32)
    return disc(0, 0, radius, pick(NEON)) .. disc(0, 0, radius, "url(#round)") .. disc(-radius * 0.35, -radius * 0.4, radius * 0.18, "#fff", 0.7)
  end)
end

local function danceFloor()
  local function ring(number)
    local inner, outer, count = 20 + number * 56, 71 + number * 56, 6 + number * 6
    local half = math.pi / count - 2.5 / outer
    local x1, y1 = s.polar(half, inner)
    local x2, y2 = s.polar(half, outer)
    local pane = ("M%.1f %.1fL%.1f %.1fA%d %d 0 0 1 %.1f %.1fL%.1f %.1fA%d %d 0 0 0 %.1f %.1fZ"):format(x1, -y1, x2, -y2, outer, outer, x2, y2, x1, y1, inner, inner, x1, -y1)
    return around(count, function() return shape(pane, pick(PANES), chance(0.2, 0.46)) end)
  end
  return disc(0, 0, 362, "#140a3c", 0.8) .. times(5, ring) .. line(circle(364), "#ff5ad0", 22, 0.18) .. line(circle(364), "#ff9ae8", 5, 0.8)
    .. around(36, function(i) return scenery.light(388, 0, 17, NEON[i % #NEON + 1], 0.9) end)
end

local function speaker()
  local function cone(y, radius) return at(0, y, disc(0, 0, radius + 5, "#4fe0c8") .. disc(0, 0, radius, "#0c0820") .. line(circle(radius * 0.66), "#4a4478", 4) .. disc(0, 0, radius * 0.3, "#8a84c0") .. disc(0, 0, radius, "url(#round)")) end
  return line(box(104, 190), "#8a6ae0", 10) .. shape(box(104, 190), "#241a50") .. cone(-52, 24) .. cone(34, 40)
end

local function keyboard()
  return line(box(280, 76), "#ff5a9a", 14) .. shape(box(280, 76), "#f0ecff") .. times(14, function(i)
    local hasSharp = i % 7 ~= 3 and i % 7 ~= 0
    return line(("M%d -38v76"):format(i * 20 - 140), "#40386c", 1.5) .. (hasSharp and at(i * 20 - 140, -15, shape(box(12, 46), "#1c1440")) or "")
  end)
end

local function bunting(length)
  return line(("M0 0H%d"):format(length), "#fff", 2, 0.7) .. times(length // 44, function(i) return at(i * 44 - 40, 0, shape("M0 0H36L18 40Z", NEON[i % #NEON + 1], 0.9)) end)
end

local function swimRing(colour)
  return line(circle(40), colour, 28) .. around(4, function() return line("M39 -8A40 40 0 0 1 39 8", "#fff", 27) end) .. line(circle(44), "#fff", 4, 0.35)
end

local function parasol(colour)
  return around(8, function(i) return shape("M0 0L84 -35Q76 0 84 35Z", i % 2 == 0 and colour or "#fff8e8") end) .. disc(0, 0, 80, "url(#round)", 0.6) .. disc(0, 0, 7, "#ffd24a")
end

local function palm()
  return around(9, function(i) return at(0, 0, scenery.leaf(chance(100, 136), i % 2 == 0 and "#2c9a68" or "#187050") .. line("M0 0H96", "#8ad890", 2, 0.6), chance(-8, 8)) end)
    .. around(3, function() return disc(11, 0, 12, "#7a4a20") end)
end

local BEACH = { "#e8c8a0", "#c09880", "#6a70a0" }

local stagePicture = s.picture { smooth = true,
  sand = { "#34207c", "#2c186c", "#24105c", "#180840" }, water = "#6a38c8", deep = "#100430", light = "#ff9ae8",
  scenery.paving(100, { "#2c1a6c", "#26145e", "#321e78" }, "#140a3c", 0), at(800, 450, danceFloor()),
  s.scatter(scenery.WHOLE, 260, function() return at(0, 0, shape(box(9, 5), pick(NEON), 0.5), chance(0, 180)) end),
  s.raised(at(190, 450, speaker(), -8) .. at(1410, 450, speaker(), 8) .. at(800, 78, keyboard(), 180)),
  s.raised(scenery.rim(0.9, function(area, isCorner) return isCorner and balloons(area, 34) or "" end)),
}

local lagoonPicture = s.picture {
  sand = { "#1478a0", "#146494", "#184884", "#1c3070" }, water = "#38b8d8", deep = "#201458", light = "#ffb0e8",
  scenery.light(520, 520, 380, "#ff5ad0", 0.22), scenery.light(1120, 360, 380, "#4fe0c8", 0.22),
  scenery.rim(1, function(area, isCorner) return isCorner and scenery.land(area, BEACH, "#b0fff0") or "" end),
  s.raised(at(150, 470, swimRing "#ff5a7a") .. at(1440, 380, swimRing "#ffb22b", 20, 0.9) .. at(880, 830, swimRing "#a65cf2", 50, 0.8)),
  s.raised(at(190, 130, parasol "#ff5a7a") .. at(1400, 790, parasol "#20b8d8", 14) .. at(1480, 110, palm()) .. at(120, 780, palm(), 30) .. balloons({ 1330, 50, 60, 30 }, 7) .. balloons({ 290, 860, 60, 30 }, 7)),
  s.raised(at(300, 50, bunting(1010), 1) .. at(40, 220, bunting(480), 88) .. at(1560, 690, bunting(480), -92)),
  times(12, function(i) return scenery.light(300 + i * 78, 52 + i * 1.4, 24, "#fff0a0", 0.9) end),
}

local function crystalPicture()
  local FACETS = { "#ffffff", "#a8f4ff", "#c8a8ff", "#ffb0e8", "#78c8ff" }
  return art.svg(200, 200, at(100, 100, around(8, function(i)
    return shape("M88 -36V36L44 18V-18Z", FACETS[i * 2 % 5 + 1]) .. shape("M88 -36L44 -18L88 36Z", "#fff", 0.25) .. shape("M0 0L44 -18V18Z", FACETS[i % 5 + 1]) .. line("M88 -36V36L0 0M44 -18V18", "#5a38b0", 2, 0.7)
  end)))
end

local function flat(picture, size, fields) return component("SpriteRenderer", merge({ texture = picture .. "_png", plane = "XZ", size = { size, 0 } }, fields)) end
local function shining(picture, size, colour, fields) return flat(picture, size, merge({ blend = "Additive", color = colour }, fields)) end

local function turning(seconds, degrees)
  return component "ClipPlayer" { playOnEnable = true, clips = {
    { name = "turn", wrap = "Loop", tracks = { { property = "rotation.y", keys = { { 0, 0 }, { seconds, degrees } } } } } } }
end

local function beams(name, count, seconds, degrees, opacity)
  return node(name) { turning(seconds, degrees), each(count, function(i)
    return node("beam_" .. i) { rotation = { 0, 360 * i / count, 0 }, shining("party_beam", 11, NEON[i % #NEON + 1] .. opacity, { pivot = { 0, 0.5 } }) }
  end) }
end

local stage = node { layer = layers.GameScene,
  with(floor { picture = "party_stage_png", light = "#c8a0ff12", motes = "#ffffff", drift = "confetti", music = "bgm_party_stage" },
    { name = "floor", at = { 0, -10, 0 }, scale = 1.375 }), -- eleven units high; the camera sees ten
  node "Main Camera " { at = { WINGS, 0, 0 }, rotation = { 90, 0, 0 },
    component "Camera" { orthographic = true, orthographicSize = 5, cullingMask = layers.mask "GameScene" },
    component "AdditionalCameraData" { renderType = "Overlay" },
  },
  node "dongzuo" { at = { WINGS, -10, 0 },
    beams("beams", 5, 26, 360, "70"),
    node "shuijing" { turning(14, -360), flat("party_crystal", 1.5, { color = "#ffffffd0", sortingOrder = 1 }),
      node "eff_shui_liang" { component "GroupRenderer" {}, playing { track("", "alpha", { { 0, 0 }, { 0.4, 1 }, { LIT_SECONDS - 0.4, 1 }, { LIT_SECONDS, 0 } }) }, beams("rays", 10, 4, 360, "a0"), shining("bg_mote", 6, "#c8f4ff", { sortingOrder = 2 }) },
    },
  },
}

return {
  ["bg_confetti.svg"] = art.svg(16, 24, '<rect x="2" y="2" width="12" height="20" rx="2" fill="#fff"/>'),
  ["party_stage.svg"] = stagePicture,
  ["party_lagoon.svg"] = lagoonPicture,
  ["party_crystal.svg"] = crystalPicture(),
  ["party_beam.svg"] = art.svg(400, 120, art.blur("soft", 6) .. art.across("beam", { "#fff", { "#fff", 0.6 }, { "#fff", 0 } }) .. '<path d="M10 60L400 16V104Z" fill="url(#beam)" filter="url(#soft)"/>'),
  ["party.prefab"] = stage,
  ["bg_party_0.prefab"] = floor { picture = "party_lagoon_png", light = "#c0fff020", motes = "#fff0a0", drift = "glimmers", music = "bgm_party_lagoon" },
}
