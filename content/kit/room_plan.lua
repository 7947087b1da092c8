-- Plans a room out of its file and those of its fish: its tollgates, swatches, lineups, formations and tracks.
-- docs/fish.md lists the ids that each room and each fish owns.

local catalogue = require "catalogue"
local entries = require "fish_entries"
local kinds = require "fish_kinds"
local series = require "series"
local tracks = require "tracks"

local FRAMES_A_SECOND = tracks.FRAMES_A_SECOND
local STAGE_SECONDS, PARADE_SECOND, CALM_BEFORE_A_PARADE = 240, 120, 6
local FIRST_MAIN_ID = 201 -- the tutorial sends fish of its own with lower ones
local FIRST_PARADE_MAIN_ID = 100001
local IDS_OF_A_ROOM, FIRST_ROOM_ID = 200, 20000
local MOST_MEMBERS = 31

-- Each stream sends a fish that pays up to `most`, about `every` so many seconds.
local STREAMS = {
  { name = "small", most = 7, every = 1.7 },
  { name = "middle", most = 19, every = 2.6 },
  { name = "large", most = 34, every = 7 },
  { name = "hunters", most = 49, every = 15 },
  { name = "award", most = 299, every = 26 },
  { name = "giants", most = math.huge, every = 110, from = 35 },
}
local SHOALS_EVERY = 4.2

-- Shoals keep their tracks in their members, since a player who joins late is told only the formation.
local SHOAL_SHAPES = {
  function(fish) return each(7, function(i) return { frame = 1 + (i - 1) * fish.length // 5 } end) end,
  function(fish, random)
    return each(9, function(i)
      return { frame = 1 + (i - 1) * fish.length // 12, x = random(-0.4, 0.4), z = (i % 3 - 1) * fish.length / 90 + random(-0.15, 0.15) }
    end)
  end,
  function(fish) return each(5, function(i) return { frame = 1 + i // 2 * fish.length // 6, z = i // 2 * (i % 2 * 2 - 1) * 0.55 } end) end,
}

local Plan = {}
Plan.__index = Plan

-- The next of the room's own ids, for a `list` of the plan.
function Plan:newId(list)
  self.taken[list] = (self.taken[list] or 0) + 1
  assert(self.taken[list] < IDS_OF_A_ROOM, ("room %d has too many %s"):format(self.room.type, list))
  return FIRST_ROOM_ID + self.room.type * IDS_OF_A_ROOM + self.taken[list]
end

-- Returns the track's id: its fixed one, the one `offered`, or a new one.
function Plan:addTrack(track, offered)
  if not self.trackIds[track] then
    self.trackIds[track] = track.id or offered or self:newId("tracks")
    self.tracks[#self.tracks + 1] = { id = self.trackIds[track], track = track }
  end
  return self.trackIds[track]
end

function Plan:addFormation(members)
  assert(#members <= MOST_MEMBERS, "a formation has too many members")
  self.scripts[#self.scripts + 1] = { id = self:newId("scripts"), members = members }
  return self.scripts[#self.scripts].id
end

-- The ids of the tracks that a fish takes here: its own, else the room's for its size.
function Plan:tracksOf(fish)
  return each(fish.tracks or self.ways[tracks.sizeOf(fish)], function(track, i)
    return self:addTrack(track, fish.tracks and tracks.idOf(fish, i))
  end)
end

-- The scheduled fish that `fit`, each as many times as it comes `often`.
function Plan:swimmers(fit)
  local found = {}
  for _, fish in ipairs(self.fish) do
    for _ = 1, not fish.comes and fit(fish) and (fish.often or 1) or 0 do found[#found + 1] = fish end
  end
  return found
end

function Plan:addShoals()
  local fishes = catalogue.select(self.fish, function(fish) return fish.shoals and not fish.comes end)
  local chance = series("shoals", self.room.type)
  return #fishes == 0 and {} or each(self.ways.small, function(track, i)
    local fish = fishes[i % #fishes + 1]
    local members = SHOAL_SHAPES[(i + i // #fishes) % #SHOAL_SHAPES + 1](fish, chance.between)
    return self:addFormation(each(members, function(member) return merge(member, { fish = fish.id, track = self:addTrack(track) }) end))
  end)
end

function Plan:streams(stage)
  local function paying(least, most)
    return self:swimmers(function(fish) return entries.mostPay(fish) > least and entries.mostPay(fish) <= most end)
  end
  local paradeEnd = PARADE_SECOND + stage.parade.seconds
  local streams = each(STREAMS, function(stream, i)
    return { name = stream.name, every = stream.every, from = stream.from, items = paying(i > 1 and STREAMS[i - 1].most or 0, stream.most) }
  end)
  return table.move({
    { name = "shoals", every = SHOALS_EVERY, items = self.shoals },
    -- The wave and the parade leave an empty sea, which these fill again at once.
    { name = "first shoals", every = 0.6, to = 2, items = self.shoals },
    { name = "first fish", every = 0.25, to = 2, items = paying(3, 15) },
    { name = "next shoals", every = 1, from = paradeEnd + 0.5, to = paradeEnd + 4, items = self.shoals },
    { name = "visitors", every = 4, from = 11, to = 45, items = stage.visitors or {} },
  }, 1, 5, #streams + 1, streams)
end

function Plan:runStream(stream, gate, swatch)
  local chance = series("swatch", self.room.type, gate, stream.name)
  local deal, second = chance.dealer(stream.items), stream.from or chance.between(0.1, stream.every / 3)
  while second < (stream.to or STAGE_SECONDS) do
    if second > PARADE_SECOND or second < PARADE_SECOND - CALM_BEFORE_A_PARADE then
      local item, entry = deal(), { frame = math.ceil(second * FRAMES_A_SECOND), order = #swatch }
      if type(item) == "table" then
        entry.fish, entry.track = item.id, chance.oneOf(self:tracksOf(item))
      else
        entry.script, entry.track = item, 0
      end
      swatch[#swatch + 1] = entry
    end
    second = second + stream.every * chance.between(0.6, 1.4)
  end
end

-- Each shoal has a way of its own, but several streams send them. All shoals take turns, so that none swims on top of itself.
function Plan:takeTurns(swatch, gate)
  local order, sent = each(#self.shoals, series("turns", self.room.type, gate).dealer(self.shoals)), 0
  for _, entry in ipairs(swatch) do
    if entry.script then entry.script, sent = order[sent % #order + 1], sent + 1 end
  end
end

function Plan:swatch(stage, gate)
  local swatch = {}
  for _, stream in ipairs(self:streams(stage)) do
    if #stream.items > 0 then self:runStream(stream, gate, swatch) end
  end
  table.sort(swatch, function(a, b) return a.frame < b.frame or a.frame == b.frame and a.order < b.order end)
  for i, entry in ipairs(swatch) do entry.main, entry.order = FIRST_MAIN_ID + i - 1, nil end
  self:takeTurns(swatch, gate)
  return { id = gate, entries = swatch }
end

function Plan:lineup(stage, gate)
  local groups = each(stage.parade, function(group, i)
    local members = each(group, function(member)
      assert(self.isHere[kinds[member.fish] or false], ("room %d: the parade's fish %d doesn't belong to it"):format(self.room.type, member.fish))
      return { frame = member.frame, fish = member.fish, track = self:addTrack(member.track), x = member.x, y = member.y, z = member.z }
    end)
    return { script = self:addFormation(members), frame = group.start, main = FIRST_PARADE_MAIN_ID + i - 1 }
  end)
  local first = PARADE_SECOND * FRAMES_A_SECOND
  return { id = gate, windows = { { first = first, last = first + stage.parade.seconds * FRAMES_A_SECOND, groups = groups } } }
end

-- What the local server needs to know: the ring of tollgates, the fish that it is to send, and the tracks by size.
function Plan:forServer()
  local ways = {}
  for size, set in pairs(self.ways) do ways[size] = each(set, function(track) return self:addTrack(track) end) end
  return {
    gates = each(self.room.stages, function(_, i) return self.room.firstGate + i - 1 end),
    bosses = catalogue.idsOf(catalogue.select(self.fish, function(fish) return fish.comes == "sent" end)),
    tracks = ways,
  }
end

return function(room)
  local plan = setmetatable({ room = room, fish = catalogue.fishOf(room), ways = room.ways or tracks.common, isHere = {},
    tracks = {}, trackIds = {}, scripts = {}, taken = {} }, Plan)
  for _, fish in ipairs(plan.fish) do plan.isHere[fish] = true end
  for _, size in ipairs { "small", "middle", "large", "giant" } do
    for _, track in ipairs(plan.ways[size]) do plan:addTrack(track) end
  end
  for _, track in ipairs(room.tracks or {}) do plan:addTrack(track) end
  for _, fish in ipairs(plan.fish) do plan:tracksOf(fish) end
  plan.shoals = plan:addShoals()

  local function perStage(make) return each(room.stages, function(stage, i) return make(plan, stage, room.firstGate + i - 1, i) end) end
  return {
    tollgates = perStage(function(_, _, gate, i)
      return { id = gate, back = i - 1, seconds = STAGE_SECONDS, next = room.firstGate + i % #room.stages, swatch = gate, lineup = gate }
    end),
    swatches = perStage(plan.swatch),
    lineups = perStage(plan.lineup),
    server = plan:forServer(),
    scripts = plan.scripts,
    tracks = plan.tracks,
  }
end
