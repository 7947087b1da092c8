-- The plan of the usual rooms, from which their tracks, formations, swatches and lineups are made. The screen reaches
-- from x = -8.9 to 8.9 and z = -5 to 5, and a frame is 50 ms.

local kinds = require "fish_kinds"

local plan = { tracks = {}, scripts = {} }

local FRAMES_A_SECOND = 20
local HALF_WIDTH, HALF_HEIGHT, PIXELS_PER_UNIT = 8.9, 5, 72

-- The same numbers in every build.
local state = 2024
function plan.random(least, most)
  state = (state * 1103515245 + 12345) % 2147483648
  return least + (most - least) * (state // 256) / 8388608
end
local random = plan.random
function plan.oneOf(list) return list[1 + math.floor(random(0, #list))] end

-- Adds the track that follows `curve` from 0 to 1 at an even speed, in units a second, and returns its id.
local function track(curve, speed)
  local SAMPLES = 3000
  local points, due, walked = {}, 0, 0
  local x, z = curve(0)
  for i = 1, SAMPLES do
    local nextX, nextZ = curve(i / SAMPLES)
    walked = walked + math.sqrt((nextX - x) ^ 2 + (nextZ - z) ^ 2)
    if walked >= due then
      points[#points + 1] = { x = x, z = z, angle = math.deg(math.atan(nextX - x, nextZ - z)) % 360 }
      due = due + speed / FRAMES_A_SECOND
    end
    x, z = nextX, nextZ
  end
  plan.tracks[#plan.tracks + 1] = { id = #plan.tracks + 1, points = points }
  return #plan.tracks
end

local function bezier(p)
  return function(t)
    local a, b, c, d = (1 - t) ^ 3, 3 * t * (1 - t) ^ 2, 3 * t * t * (1 - t), t ^ 3
    return a * p[1] + b * p[3] + c * p[5] + d * p[7], a * p[2] + b * p[4] + c * p[6] + d * p[8]
  end
end

-- The ways through the screen. Each starts and ends `margin` beyond it; `sx` and `sz` mirror it.
local ways = {
  function(margin, sx) -- across, in a wide curve
    local edge = (HALF_WIDTH + margin) * sx
    return bezier { -edge, random(-3.6, 3.6), -4 * sx, random(-6, 6), 4 * sx, random(-6, 6), edge, random(-3.6, 3.6) }
  end,
  function(margin, sx) -- across, weaving
    local edge, middle, slope, swing, waves = (HALF_WIDTH + margin) * sx, random(-2.4, 2.4), random(-2, 2), random(0.5, 1.1), random(1.5, 2.5)
    return function(t) return edge * (2 * t - 1), middle + slope * (t - 0.5) + swing * math.sin(2 * math.pi * waves * t) end
  end,
  function(margin, sx, sz) -- from the top or the bottom to the far side
    return bezier { random(-7, -2) * sx, (HALF_HEIGHT + margin) * sz, -5 * sx, -sz, 2 * sx, random(-4, 1) * sz, (HALF_WIDTH + margin) * sx, random(-3, 3) }
  end,
  function(margin, sx, sz) -- in, and back the way it came
    local edge, reach = (HALF_WIDTH + margin) * sx, random(4, 11) * sx
    return bezier { -edge, random(2, 4) * sz, reach, 4.5 * sz, reach, -4.5 * sz, -edge, random(-4, -2) * sz }
  end,
  function(margin, sx, sz) -- across, with a loop
    local edge = (HALF_WIDTH + margin) * sx
    return bezier { -edge, -3 * sz, edge * 2, 5.5 * sz, -edge * 2, 5.5 * sz, edge, -3 * sz }
  end,
}

local function tracksOf(count, margin, slowest, fastest, wayCount)
  return each(count, function(i)
    return track(ways[i % wayCount + 1](margin, i // wayCount % 2 * 2 - 1, random(0, 1) < 0.5 and 1 or -1), random(slowest, fastest))
  end)
end

local small = tracksOf(40, 2, 1.1, 1.6, 5)
local middle = tracksOf(32, 2, 0.85, 1.2, 4)
local large = tracksOf(16, 3, 0.75, 0.95, 2)
local giant = tracksOf(6, 4.4, 0.6, 0.7, 1)

-- The tracks that are long enough for a kind to come and go unseen.
function plan.tracksFor(fish)
  local length = kinds[fish].length / PIXELS_PER_UNIT
  return length < 1.3 and small or length < 3 and middle or length < 5 and large or giant
end

local function script(members)
  assert(#members <= 31, "a formation has 31 members at the most")
  plan.scripts[#plan.scripts + 1] = { id = #plan.scripts + 1, members = members }
  return #plan.scripts
end

-- Shoals keep their tracks in their members, since a player who joins late is told only the script.
local shoalShapes = {
  function(fish, way) return each(7, function(i) return { frame = 1 + (i - 1) * kinds[fish].length // 5, fish = fish, track = way } end) end,
  function(fish, way)
    return each(9, function(i) return { frame = 1 + (i - 1) * 4, fish = fish, track = way, x = random(-0.6, 0.6), z = (i % 3 - 1) * 0.65 + random(-0.15, 0.15) } end)
  end,
  function(fish, way)
    return each(5, function(i) return { frame = 1 + i // 2 * 11, fish = fish, track = way, z = i // 2 * (i % 2 * 2 - 1) * 0.55 } end)
  end,
}
plan.shoals = {}
for i, way in ipairs(small) do
  plan.shoals[i] = script(shoalShapes[i % 3 + 1](({ 1, 4, 1, 5, 8, 6, 5 })[i % 7 + 1], way))
end

-- Parades: {seconds, groups}, where a group is {script, frame}.
local function line(fromX, toX, z, speed) return track(function(t) return fromX + (toX - fromX) * t, z end, speed) end
local function ring(fish, count, radius, way)
  return script(each(count, function(i)
    local angle = 2 * math.pi * i / count
    return { frame = 1, fish = fish, track = way, x = radius * math.cos(angle), z = radius * math.sin(angle) }
  end))
end
local function procession(fishes, gap, way)
  return script(each(fishes, function(fish, i) return { frame = 1 + (i - 1) * gap, fish = fish, track = way } end))
end
local function many(fish, count) return each(count, function() return fish end) end

local function wheels()
  local way, groups = line(-13.5, 13.5, 0, 1.25), {}
  for i, fishes in ipairs { { 41, 5, 1 }, { 44, 6, 4 } } do
    for _, id in ipairs { ring(fishes[1], 1, 0, way), ring(fishes[2], 12, 2.2, way), ring(fishes[3], 22, 3.4, way) } do
      groups[#groups + 1] = { id, 60 + (i - 1) * 140 }
    end
  end
  return { seconds = 20, groups = groups }
end

local function escort()
  local function wavy(z) return track(function(t) return 11 - 22 * t, z + 0.5 * math.sin(5 * math.pi * t) end, 1.4) end
  return { seconds = 23, groups = {
    { procession(many(4, 24), 16, wavy(3)), 60 }, { procession(many(4, 24), 16, wavy(-3)), 60 },
    { procession({ 46, 47, 28, 49 }, 90, line(12, -12, 0, 1.2)), 90 },
  } }
end

local function whirl()
  local function arm(start)
    return track(function(t)
      local radius, angle = 1.3 + 9.5 * math.abs(2 * t - 1) ^ 1.6, start + 2 * math.pi * t
      return radius * math.cos(angle), radius * math.sin(angle) * 0.62
    end, 1.7)
  end
  return { seconds = 21, groups = each({ 1, 5, 4, 6 }, function(fish, i) return { procession(many(fish, 16), 14, arm(i * math.pi / 2)), 60 } end) }
end

plan.parades = { wheels(), escort(), whirl() }

-- The tollgates, in a ring. Each has one parade, which starts that many seconds in.
plan.TOLLGATE_SECONDS = 240
plan.PARADE_SECOND = 120
plan.FRAMES_A_SECOND = FRAMES_A_SECOND

return plan
