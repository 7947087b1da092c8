-- All fish and all rooms in a fixed order, and which fish belong to which room.

local entries = require "fish_entries"
local kinds = require "fish_kinds"

local catalogue = { fish = {}, rooms = gather "room" }

for _, fish in pairs(kinds) do catalogue.fish[#catalogue.fish + 1] = fish end
table.sort(catalogue.fish, function(a, b)
  if entries.mostPay(a) ~= entries.mostPay(b) then return entries.mostPay(a) < entries.mostPay(b) end
  return a.id < b.id
end)
table.sort(catalogue.rooms, function(a, b) return a.type < b.type end)

local isRoom = {}
for _, room in ipairs(catalogue.rooms) do isRoom[room.type] = true end
for _, fish in ipairs(catalogue.fish) do
  for _, type in ipairs(fish.rooms or {}) do assert(isRoom[type], ("fish %d: there is no room %d"):format(fish.id, type)) end
end

local function holds(list, wanted)
  for _, item in ipairs(list or {}) do
    if item == wanted then return true end
  end
  return false
end

-- The items of a list that `fit`.
function catalogue.select(list, fit)
  return each(list, function(item) return fit(item) and item or nil end)
end

-- From the cheapest to the dearest.
function catalogue.fishOf(room)
  for _, id in ipairs(room.guests or {}) do assert(kinds[id], ("room %d: there is no fish %d"):format(room.type, id)) end
  return catalogue.select(catalogue.fish, function(fish) return holds(fish.rooms, room.type) or holds(room.guests, fish.id) end)
end

function catalogue.idsOf(fishes) return each(fishes, function(fish) return fish.id end) end

-- A room that has no stages yet is closed.
catalogue.openRooms = catalogue.select(catalogue.rooms, function(room) return room.stages end)

return catalogue
