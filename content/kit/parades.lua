-- The parades: fixed figures of fish that have the sea to themselves, once in a stage. Each function takes fish ids and
-- gives `{seconds, group...}`. A group is a formation, `{start = frame, {frame, fish, track, x, z}...}`, of at most 31.

local tracks = require "tracks"

local parades = {}

local FIRST_FRAME = 60

local function across(fromX, z, speed) return { { tracks.line(fromX, z, -fromX, z), speed = speed } } end

local function ring(fish, count, radius, track, start)
  local group = each(count, function(i)
    local angle = 2 * math.pi * i / count
    return { frame = 1, fish = fish, track = track, x = radius * math.cos(angle), z = radius * math.sin(angle) }
  end)
  group.start = start
  return group
end

local function procession(fishes, gap, track, start)
  local group = each(fishes, function(fish, i) return { frame = 1 + (i - 1) * gap, fish = fish, track = track } end)
  group.start = start or FIRST_FRAME
  return group
end

local function many(fish, count) return each(count, function() return fish end) end

-- Wheels that roll across, each `{hub, inner ring, outer ring}`.
function parades.wheels(wheels)
  local track, parade = across(-13.5, 0, 1.25), { seconds = 20 }
  for i, fishes in ipairs(wheels) do
    local start = FIRST_FRAME + (i - 1) * 140
    for _, group in ipairs { ring(fishes[1], 1, 0, track, start), ring(fishes[2], 12, 2.2, track, start), ring(fishes[3], 22, 3.4, track, start) } do
      parade[#parade + 1] = group
    end
  end
  return parade
end

-- Four big `lords` between two lines of a small `guard`.
function parades.escort(guard, lords)
  local function wavy(z) return { { function(t) return 11 - 22 * t, z + 0.5 * math.sin(5 * math.pi * t) end, speed = 1.4 } } end
  return { seconds = 23,
    procession(many(guard, 24), 16, wavy(3)), procession(many(guard, 24), 16, wavy(-3)), procession(lords, 90, across(12, 0, 1.2), 90),
  }
end

-- Four kinds of small fish, which spiral in and out again.
function parades.whirl(fishes)
  local parade = each(fishes, function(fish, i)
    local function arm(t)
      local radius, angle = 1.3 + 9.5 * math.abs(2 * t - 1) ^ 1.6, i * math.pi / 2 + 2 * math.pi * t
      return radius * math.cos(angle), radius * math.sin(angle) * 0.62
    end
    return procession(many(fish, 16), 14, { { arm, speed = 1.7 } })
  end)
  parade.seconds = 21
  return parade
end

return parades
