-- The schedules of all rooms, dealt into the files where the game looks for them, and the local server's view of them.

local catalogue = require "catalogue"
local planOf = require "room_plan"
local tracks = require "tracks"

local PARTY, MACHINE = 15, 17

-- The flat rooms share their files, whose names end in "3d" all the same.
local FLAT = { tracks = "track3d.asset.tracks", scripts = "script3d.asset.scripts", swatches = "rand_swatch3d.asset.swatches",
  lineups = "lineup3d.asset.lineups", tollgates = "toll_gate3d.asset.tollgates" }
local POWER_TOLLGATES = "toll_gate.asset.tollgates"

local function filesOf(room)
  local roomType = room.type
  if roomType == PARTY then
    return { tracks = "track.asset.tracks", scripts = "script.asset.scripts", swatches = "rand_swatch.asset.swatches",
      lineups = "lineup.asset.lineups", tollgates = POWER_TOLLGATES }
  end
  if not room.view then return FLAT end
  local function own(name) return name:format(roomType) end
  return { tracks = own "3DTrack_%d.asset.tracks3d", scripts = own "3DScript_%d.asset.scripts3d", swatches = own "3DRand_%d.asset.swatches",
    lineups = own "3DLine_%d.asset.lineups", tollgates = roomType == MACHINE and POWER_TOLLGATES or FLAT.tollgates }
end

local files, written = {}, {}

local function add(file, item)
  files[file] = files[file] or {}
  table.insert(files[file], item)
end

-- Rooms share tracks, and each is written once.
local function addTrack(file, id, track, view)
  local key = file .. id
  assert((written[key] or track) == track, ("%s: the id %d is that of two tracks"):format(file, id))
  if written[key] then return end
  local points = tracks.pointsOf(track)
  add(file, { id = id, points = view and view:track(points) or points })
  written[key] = track
end

local server = { rooms = {}, fish = {} }
for _, room in ipairs(catalogue.openRooms) do
  local plan, names = planOf(room), filesOf(room)
  if room.view then plan.scripts = each(plan.scripts, function(script) return room.view:formation(script) end) end
  for _, list in ipairs { "scripts", "swatches", "lineups", "tollgates" } do
    for _, item in ipairs(plan[list]) do add(names[list], item) end
  end
  for _, entry in ipairs(plan.tracks) do addTrack(names.tracks, entry.id, entry.track, room.view) end
  server.rooms[tostring(room.type)] = merge(plan.server, { view = room.view and room.view:forServer() })
end

-- Every flat room has the own tracks of every fish, so that any fish can be tried out in it.
for _, fish in ipairs(catalogue.fish) do
  local own = each(fish.tracks or {}, function(track, i)
    addTrack(FLAT.tracks, tracks.idOf(fish, i), track)
    return tracks.idOf(fish, i)
  end)
  server.fish[tostring(fish.id)] = { size = tracks.sizeOf(fish), tracks = own }
end

for file, list in pairs(files) do
  if file:match("%.tracks$") then files[file] = { small = list } end
end
files["seaPlan.json"] = server
return files
