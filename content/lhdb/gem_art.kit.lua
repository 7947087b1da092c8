-- What the gem game is drawn with: its stones, the colours of its three levels, and its widgets.

local art = require "art"
local seabed = require "seabed"
local tile = require "tile_art"
local join, at, inked = tile.join, tile.at, tile.inked
local shape, line, disc = seabed.shape, seabed.line, seabed.disc

local gems = { SCREEN = { 1138, 640 } }

-- Light, middle, dark and edge.
local function tones(...) return { ... } end
gems.metals = {
  tones("#ffd9ae", "#d0843f", "#96501e", "#4a2408"),
  tones("#ffffff", "#c9d6e6", "#8494ad", "#333f56"),
  tones(palette.cream, palette.gold, palette.amber, palette.bronze),
}

gems.levels = {
  { number = "第一关", name = "翡翠神殿", group = 4, water = { "#1fb5b0", "#0b6b83", "#062c4a" },
    rock = tones("#a5dcc6", "#55a092", "#2b666b", "#0d2c38"), crystal = tones("#d4ffd9", "#4fe08a", "#15945c", "#07432e"),
    guardian = tones("#ffc0a0", "#ff7a5c", "#d83f45", "#5e1220") },
  { number = "第二关", name = "紫晶洞窟", group = 5, water = { "#6a55e0", "#33238f", "#120c3c" },
    rock = tones("#c3bdf2", "#7a72c4", "#463e8c", "#181340"), crystal = tones("#fbdcff", "#d477ff", "#8a35d6", "#3a1068"),
    guardian = tones("#b5fff0", "#3fd6c8", "#1890a8", "#08384e") },
  { number = "第三关", name = "黄金宝库", group = 6, water = { "#e08a2e", "#8a2f2a", "#2c0c22" },
    rock = tones("#ffe2a3", "#d39a4c", "#8f5626", "#3a1a0c"), crystal = tones("#fff8d6", "#ffc933", "#e0761c", "#5e2a05"),
    guardian = tones("#e9c4ff", "#ab62f2", "#6f2fc9", "#2c0e58") },
}

local function polygon(corners, radius, turn, wide)
  return each(corners, function(i)
    local x, y = seabed.polar(math.rad(turn + 360 * (i - 1) / corners), radius)
    return { x * (wide or 1), y }
  end)
end

local function lowered(corners, by) return each(corners, function(corner) return { corner[1], corner[2] + by } end) end

-- By stone type. Each differs from the others in shape as well as in colour; corners run clockwise.
gems.kinds = {
  { tones = tones("#d2ff9e", "#58c832", "#1d7f22", "#0a3d10"),
    corners = { { -26, -50 }, { 26, -50 }, { 43, -33 }, { 43, 33 }, { 26, 50 }, { -26, 50 }, { -43, 33 }, { -43, -33 } } },
  { tones = tones("#b4ecff", "#2690f5", "#1146bd", "#071f5e"), corners = polygon(10, 52, -90) },
  { tones = tones("#fff6ad", "#ffb41f", "#dc6c0a", "#6b3003"),
    corners = { { -9, -50 }, { 9, -50 }, { 56, 32 }, { 47, 47 }, { -47, 47 }, { -56, 32 } } },
  { tones = tones("#ffb9ad", "#f23d43", "#a8102c", "#520716"), corners = polygon(6, 56, 0) },
  { tones = tones("#f2ccff", "#b648f7", "#6c1cbf", "#300b5e"), corners = lowered(polygon(5, 57, -90), 5) },
  { tones = tones("#ffffff", "#d6f3ff", "#7fb0dc", "#25426e"),
    corners = { { -32, -42 }, { 32, -42 }, { 57, -12 }, { 0, 54 }, { -57, -12 } } },
}

local function scaled(corners, by) return each(corners, function(corner) return { corner[1] * by, corner[2] * by } end) end

local function outline(corners)
  return "M" .. table.concat(each(corners, function(corner) return ("%.1f %.1f"):format(corner[1], corner[2]) end), "L") .. "Z"
end

local function mixed(from, to, share)
  return "#" .. join({ 2, 4, 6 }, function(place)
    local a, b = tonumber(from:sub(place, place + 1), 16), tonumber(to:sub(place, place + 1), 16)
    return ("%02x"):format(math.floor(a + (b - a) * share + 0.5))
  end)
end

-- The colour of a facet, which is lit from the top left.
local function facet(corners, colours, lift)
  local x, y = 0, 0
  for _, corner in ipairs(corners) do x, y = x + corner[1], y + corner[2] end
  local light = math.max(-1, math.min(1, (-0.55 * x - 0.83 * y) / math.sqrt(x * x + y * y) + lift))
  local colour = mixed(colours[2], colours[light > 0 and 1 or 3], math.abs(light))
  return inked(outline(corners), colour, colour, 0.5)
end

function gems.sparkle(x, y, size) return shape(art.starPath(x, y, size, size / 5, 4), "#fff") end

local function cut(kind)
  local colours, outer = kind.tones, kind.corners
  local inner = scaled(outer, 0.56)
  local facets = join(#outer, function(i)
    local j = i % #outer + 1
    local middle = { (outer[i][1] + outer[j][1]) / 2, (outer[i][2] + outer[j][2]) / 2 }
    return facet({ outer[i], middle, inner[i] }, colours, -0.15) .. facet({ middle, outer[j], inner[j] }, colours, -0.05)
      .. facet({ inner[i], middle, inner[j] }, colours, 0.25)
  end)
  return art.down("table", { colours[1], colours[2], colours[2] }) .. inked(outline(outer), colours[4], colours[4], 6) .. facets
    .. inked(outline(inner), "url(#table)", colours[1], 1.2)
    .. ('<clipPath id="top"><path d="%s"/></clipPath>'):format(outline(inner))
    .. '<path d="M-50 22L22 -50H36L-50 36ZM-44 42L42 -44H47L-44 47Z" fill="#fff" opacity="0.35" clip-path="url(#top)"/>'
    .. gems.sparkle(inner[1][1] - 4, inner[1][2] + 1, 13)
end

local function polished(kind)
  local colours, doubled = kind.tones, {}
  for i, corner in ipairs(kind.corners) do
    local next = kind.corners[i % #kind.corners + 1]
    doubled[#doubled + 1] = corner
    doubled[#doubled + 1] = { (corner[1] + next[1]) / 2, (corner[2] + next[2]) / 2 }
  end
  local function body(size) return seabed.rounded(scaled(doubled, size)) end
  return art.down("body", { colours[2], colours[2], colours[3] }) .. art.radial("depth", { { colours[1], 0.95 }, { colours[1], 0 } })
    .. art.down("shine", { { "#fff", 0.85 }, { "#fff", 0.05 }, { "#fff", 0 } })
    .. inked(body(1.04), "url(#body)", colours[4], 4) .. line(body(0.93), colours[1], 2, 0.5)
    .. '<ellipse cx="4" cy="17" rx="32" ry="26" fill="url(#depth)"/>' .. at(-1, -7, 1, shape(body(0.7), "url(#shine)"))
    .. gems.sparkle(-15, -22, 11)
end

local function setInGold(kind)
  local claws = join(scaled(kind.corners, 0.84), function(corner)
    return disc(corner[1], corner[2], 5.5, palette.bronze) .. disc(corner[1], corner[2], 4, palette.gold) .. disc(corner[1] - 1, corner[2] - 1, 2, "#fff")
  end)
  return art.goldGradient .. inked(outline(scaled(kind.corners, 1.05)), "url(#gold)", palette.bronze, 3) .. at(0, 0, 0.8, cut(kind)) .. claws
end

-- About the origin and some 120 across: polished on the first level, cut on the second, set in gold on the third.
function gems.stone(level, type)
  local kind = gems.kinds[type]
  local body = ({ polished, cut, setInGold })[level](kind)
  -- Its paints get names of their own, so that stones of several kinds can share a picture.
  body = body:gsub('id="%a+', "%0" .. type):gsub("url%(#%a+", "%0" .. type)
  return body
end

-- A crystal that stands on the origin.
function gems.crystal(height, colours)
  local half, shoulder = height * 0.16, -height * 0.76
  return inked(outline { { -half * 0.7, 0 }, { -half, shoulder }, { 0, -height }, { half, shoulder }, { half * 0.7, 0 } }, colours[2], colours[4], 2)
    .. shape(outline { { -half * 0.7, 0 }, { -half, shoulder }, { 0, -height }, { -half * 0.3, shoulder + 5 }, { -half * 0.2, 0 } }, colours[1], 0.85)
    .. shape(outline { { half * 0.7, 0 }, { half, shoulder }, { 0, -height }, { half * 0.4, shoulder + 5 }, { half * 0.3, 0 } }, colours[3])
end

function gems.cluster(height, colours)
  return join({ { -52, 0.55 }, { 48, 0.6 }, { -24, 0.82 }, { 22, 0.75 }, { -2, 1 }, { -36, 0.4 }, { 14, 0.45 } }, function(spike)
    return at(spike[1] * height / 220, 0, 1, gems.crystal(height * spike[2], colours), spike[1])
  end)
end

-- A picture whose origin is in its middle, at `sharpness` pixels for each unit.
function gems.picture(width, height, body, sharpness)
  sharpness = sharpness or 1
  return art.svg(math.floor(width * sharpness), math.floor(height * sharpness),
    at(width * sharpness / 2, height * sharpness / 2, sharpness, body))
end

-- A sprite of the game's own atlas.
gems.sprite = named(function(name, spec) return sprite(name, merge({ atlas = "Gems" }, spec)) end)

-- Something that isn't a panel and is made under one: the widget gives it, and its particles, a place among the others.
function gems.effect(depth, spec) return area(merge({ layer = 5, size = { 2, 2 }, depth = depth }, spec)) end

function gems.particles(name, fields) return node(name) { component("ParticleSystem", fields) } end

-- Lets its object spring up whenever that is shown.
function gems.popping()
  return component "ClipPlayer" { playOnEnable = true, clips = { { name = "pop", tracks = {
    { property = "scale", ease = "OutBack", keys = { { 0, 0.3 }, { 0.35, 1 } } } } } } }
end

return gems
