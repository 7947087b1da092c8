-- The ways that fish take. The screen reaches from x = -8.9 to 8.9 and z = -5 to 5, and a frame is 50 ms.
--
-- A track is a list of legs, and perhaps a fixed `id`. A leg is `{curve, speed = 1.2}`, in units a second, or
-- `{rest = 8}`, in seconds. A curve takes 0 to 1, and gives x, z, and in a room with depth y.

local series = require "series"

local tracks = { FRAMES_A_SECOND = 20 }

local HALF_WIDTH, HALF_HEIGHT, PIXELS_PER_UNIT = 8.9, 5, 72
local SAMPLES = 3000

function tracks.line(fromX, fromZ, toX, toZ)
  return function(t) return fromX + (toX - fromX) * t, fromZ + (toZ - fromZ) * t end
end

-- Takes x and z of four points.
function tracks.bezier(p)
  return function(t)
    local a, b, c, d = (1 - t) ^ 3, 3 * t * (1 - t) ^ 2, 3 * t * t * (1 - t), t ^ 3
    return a * p[1] + b * p[3] + c * p[5] + d * p[7], a * p[2] + b * p[4] + c * p[6] + d * p[8]
  end
end

local function walk(curve, speed, points)
  local due, walked = 0, 0
  local x, z, y = curve(0)
  for i = 1, SAMPLES do
    local nextX, nextZ, nextY = curve(i / SAMPLES)
    walked = walked + math.sqrt((nextX - x) ^ 2 + (nextZ - z) ^ 2 + ((nextY or 0) - (y or 0)) ^ 2)
    if walked >= due then
      points[#points + 1] = { x = x, y = y, z = z, angle = math.deg(math.atan(nextX - x, nextZ - z)) % 360 }
      due = due + speed / tracks.FRAMES_A_SECOND
    end
    x, z, y = nextX, nextZ, nextY
  end
end

-- One point for each frame. A track may also spell them out, as `points = {{x =, z =, angle =}, ...}`.
function tracks.pointsOf(track)
  local points = copy(track.points or {})
  for _, leg in ipairs(track) do
    if leg[1] then walk(leg[1], leg.speed, points) end
    for _ = 1, (leg.rest or 0) * tracks.FRAMES_A_SECOND do points[#points + 1] = assert(points[#points], "a track can't begin with a rest") end
  end
  return points
end

-- The ways through the screen. Each starts and ends `margin` beyond it; `sx` and `sz` mirror it.
local WAYS = {
  function(random, margin, sx) -- across, in a wide curve
    local edge = (HALF_WIDTH + margin) * sx
    return tracks.bezier { -edge, random(-3.6, 3.6), -4 * sx, random(-6, 6), 4 * sx, random(-6, 6), edge, random(-3.6, 3.6) }
  end,
  function(random, margin, sx) -- across, weaving
    local edge, middle, slope, swing, waves = (HALF_WIDTH + margin) * sx, random(-2.4, 2.4), random(-2, 2), random(0.5, 1.1), random(1.5, 2.5)
    return function(t) return edge * (2 * t - 1), middle + slope * (t - 0.5) + swing * math.sin(2 * math.pi * waves * t) end
  end,
  function(random, margin, sx, sz) -- from the top or the bottom to the far side
    return tracks.bezier { random(-7, -2) * sx, (HALF_HEIGHT + margin) * sz, -5 * sx, -sz, 2 * sx, random(-4, 1) * sz, (HALF_WIDTH + margin) * sx, random(-3, 3) }
  end,
  function(random, margin, sx, sz) -- in, and back the way it came
    local edge, reach = (HALF_WIDTH + margin) * sx, random(4, 10) * sx
    return tracks.bezier { -edge, random(3, 4) * sz, reach, 8.5 * sz, reach, -8.5 * sz, -edge, random(-4, -3) * sz }
  end,
  function(random, margin, sx, sz) -- in a large loop, from the top or the bottom and back
    local edge = (HALF_HEIGHT + margin) * sz
    return tracks.bezier { -3 * sx, -edge, 20 * sx, 8.5 * sz, -20 * sx, 8.5 * sz, 3 * sx, -edge }
  end,
}

-- The tracks that all flat rooms share, by the size of fish that can come and go on them unseen. Each set has its ids.
local SIZES = {
  { name = "small", longest = 1.3, first = 1, count = 40, margin = 2, speeds = { 1.1, 1.6 }, ways = 5 },
  { name = "middle", longest = 3, first = 41, count = 32, margin = 2, speeds = { 0.85, 1.2 }, ways = 4 },
  { name = "large", longest = 5, first = 73, count = 16, margin = 3, speeds = { 0.75, 0.95 }, ways = 2 },
  { name = "giant", longest = math.huge, first = 89, count = 6, margin = 4.4, speeds = { 0.6, 0.7 }, ways = 1 },
}
local TUTORIAL_TRACK = 23

tracks.common = {}
for _, size in ipairs(SIZES) do
  tracks.common[size.name] = each(size.count, function(i)
    local id = size.first + i - 1
    if id == TUTORIAL_TRACK then return nil end
    local chance = series("track", id)
    local curve = WAYS[i % size.ways + 1](chance.between, size.margin, i // size.ways % 2 * 2 - 1, chance.oneOf { 1, -1 })
    return { id = id, { curve, speed = chance.between(table.unpack(size.speeds)) } }
  end)
end

local TRACKS_OF_A_FISH, FIRST_FISH_TRACK, FISH_IDS = 4, 10000, 2200

-- The id of a fish's own track number `i`.
function tracks.idOf(fish, i)
  if fish.tracks[i].id then return fish.tracks[i].id end
  assert(i <= TRACKS_OF_A_FISH, ("fish %d needs fixed ids for so many tracks"):format(fish.id))
  return FIRST_FISH_TRACK + fish.id % FISH_IDS * TRACKS_OF_A_FISH + i - 1
end

-- "small", "middle", "large" or "giant".
function tracks.sizeOf(fish)
  for _, size in ipairs(SIZES) do
    if (fish.length or math.huge) / PIXELS_PER_UNIT <= size.longest then return size.name end
  end
end

return tracks
