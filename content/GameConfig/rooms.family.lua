-- The rooms' rows, and the content modules that each room needs.

local catalogue = require "catalogue"
local entries = require "fish_entries"
local ini = require "ini"

local BASE_MODULES = { "GameConfig", "login", "luascript", "zq_gun", "zq_room_common", "zq_fish_base" }
local LOBBY = -1
local MOST_FEATURED = 4 -- of the fish in the upper list of a room's preview

local USUAL_ROW = { is_recommend = 1, expected_shot_num = 500, no_fire_limit_infull = 0, no_fire_limit_time = 600 }

-- The jackpot is played for gold, and neither by newcomers nor during a match. The lobby shows figures in this range, from
-- whose foot the server's largest pool grows.
local WITHOUT_JACKPOT = { [3] = true, [4] = true, [8] = true, [9] = true, [15] = true, [17] = true }
local JACKPOT = { show_jackpot = 1, jackpot_gold_min = 1000000, jackpot_gold_max = 1010000 }

-- Their pay tables have no tab for the bosses, which stand among the special fish there.
local POWER_ROOMS = { [15] = true, [17] = true }

local function dearestFirst(fishes) return each(#fishes, function(i) return fishes[#fishes + 1 - i] end) end

local function fishLists(room)
  local fishes = catalogue.fishOf(room)
  local function listed(list) return catalogue.select(fishes, function(fish) return entries.isListed(fish, list) end) end
  local normal, award, special, bosses = listed "normal", listed "award", listed "special", listed "boss"
  local others = catalogue.idsOf(dearestFirst(merge(normal, award, special)))
  return {
    normal_fish_id = catalogue.idsOf(normal),
    award_fish_id = catalogue.idsOf(award),
    special_fish_id = catalogue.idsOf(dearestFirst(POWER_ROOMS[room.type] and merge(special, bosses) or special)),
    float_fish_id = catalogue.idsOf(bosses),
    float_min_bet = each(bosses, function(fish) return fish.score end),
    float_max_bet = each(bosses, entries.mostPay),
    -- A variant's id is 2000 above that of the fish whose picture it shares.
    lobby_boss_id = #bosses == 0 and { others[1] } or each(dearestFirst(bosses), function(fish) return fish.picture and fish.id or fish.id - 2000 end),
    lobby_entrance_id = room.tile and room.tile.fish and { room.tile.fish } or { others[2], others[3] },
    lobby_room_preview_top_id = table.move(others, 1, MOST_FEATURED, 1, {}),
    lobby_room_preview_bottom_id = table.move(others, MOST_FEATURED + 1, #others, 1, {}),
  }
end

local function section(room, number)
  local row = merge(USUAL_ROW, not WITHOUT_JACKPOT[room.type] and JACKPOT or nil, { room_id = room.type, room_name = room.name, is_open = room.stages and 1 or 0 }, fishLists(room), room.row)
  for key, value in pairs(row) do
    if type(value) == "table" and #value == 0 then row[key] = nil end
  end
  return ini.section("room_3d_" .. number, row)
end

local function modulesOf(room)
  local modules, seen = {}, {}
  for _, module in ipairs(merge(BASE_MODULES, { room.module }, each(catalogue.fishOf(room), function(fish) return fish.module end), room.modules)) do
    if not seen[module] then modules[#modules + 1], seen[module] = module, true end
  end
  return modules
end

local modules = { [tostring(LOBBY)] = { RoomType = LOBBY, DependenceModule = { "lobby", "zq_gun" } } }
for _, room in ipairs(catalogue.openRooms) do modules[tostring(room.type)] = { RoomType = room.type, DependenceModule = modulesOf(room) } end

return {
  ["roomInfo.xml"] = table.concat(each(catalogue.rooms, section)),
  ["moduleConfig.json"] = { AllRoomModule = modules },
}
