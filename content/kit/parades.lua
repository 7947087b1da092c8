-- The parades: fixed figures of fish that have the sea to themselves, once in a stage. Each function takes fish ids and
-- gives `{seconds, group...}`. A group is a formation, `{start = frame, {frame, fish, track, x, z}...}`, of at most 31.

local tracks = require "tracks"

local parades = {}

local FIRST_FRAME = 10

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
  return { seconds = 19,
    procession(many(guard, 23), 16, wavy(3)), procession(many(guard, 23), 16, wavy(-3)), procession(lords, 90, across(12, 0, 1.2), 40),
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

-- A picture that glides across. Its `rows` are texts, whose letters stand for the fish of `legend`.
function parades.figure(rows, legend)
  local COLUMN, ROW, MOST_MEMBERS = 0.82, 0.76, 31
  local width = #rows[1] * COLUMN
  local track, parade = across(-12.5 - width / 2, 0, 1.15), { seconds = 17 }
  for row, text in ipairs(rows) do
    for column, letter in text:gmatch("()(%a)") do
      if #parade == 0 or #parade[#parade] == MOST_MEMBERS then parade[#parade + 1] = { start = 1 } end
      table.insert(parade[#parade],
        { frame = 1, fish = assert(legend[letter], letter), track = track, x = (column - 0.5) * COLUMN - width / 2, z = ((#rows + 1) / 2 - row) * ROW })
    end
  end
  return parade
end

-- Two kinds of small fish weave two plaits, one each way.
function parades.plaits(first, second)
  local parade = each(4, function(i)
    local way, side = i > 2 and -1 or 1, i % 2 * 2 - 1
    local function strand(t) return way * (22 * t - 11), way * 2.1 + side * 1.3 * math.sin(5 * math.pi * t) end
    return procession(many(i % 2 == 1 and first or second, 22), 14, { { strand, speed = 1.7 } }, 30)
  end)
  parade.seconds = 19
  return parade
end

-- Wedges that fly one after another, each `{leader, follower}`.
function parades.wedges(wedges)
  local track = across(12.5, 0, 1.35)
  local parade = each(wedges, function(fishes, i)
    local group = each(16, function(place) return { frame = 18 + (place + 1) // 2 * 8, fish = fishes[2], track = track, z = (place + 2) // 2 * (place % 2 * 2 - 1) * 0.44 } end)
    table.insert(group, { frame = 1, fish = fishes[1], track = track })
    group.start = 20 + (i - 1) * 95
    return group
  end)
  parade.seconds = 19
  return parade
end

-- A `lord` holds court in the middle, while two kinds of fish circle it.
function parades.court(lord, inner, outer)
  local function orbit(radius, way)
    local function round(t) return way * radius * 1.35 * math.sin(2 * math.pi * t), -way * radius * math.cos(2 * math.pi * t) end
    local z, speed = -way * radius, 2.1
    return { { tracks.line(-11 * way, z, 0, z), speed = speed }, { round, speed = speed }, { tracks.line(0, z, 11 * way, z), speed = speed } }
  end
  local stately = { { tracks.line(-13, 0, 0, 0), speed = 1.6 }, { rest = 9 }, { tracks.line(0, 0, 13, 0), speed = 1.2 } }
  return { seconds = 17,
    procession({ lord }, 0, stately, 1), procession(many(inner, 20), 10, orbit(2.6, 1), 20), procession(many(outer, 28), 10, orbit(3.7, -1), 20),
  }
end

return parades
