-- The tiles of the classic rooms, as their files describe them: a painted scene each, and a fish that swims before it.

local catalogue = require "catalogue"
local tile = require "tile_art"

local SEASON = 29 -- has a small tile of its own, beside the row

local function jackpot(place)
  return sprite "jp_bg" { picture = "pill", size = { 236, 38 }, at = place, active = false,
    icon "icon" { icon = "coin", size = { 42, 42 }, at = { -106, 0 } },
    label "Label" { style = "gold", fontSize = 22, size = { 190, 34 }, maxLines = 1, at = { 12, 0 } },
  }
end

local function template(room, picture)
  return node {
    node "part_active" {
      texture "scene" { picture = picture, size = { tile.WIDTH, tile.HEIGHT } },
      tile.swimmer("fish", picture .. "_fish", room.tile.length, room.tile.place or { 0, 22 }, 18),
      sprite "plate" { picture = "title", size = { 280, 66 }, at = { 0, 172 }, label "name" { style = "title", text = room.name, fontSize = 30, at = { 0, 2 } } },
      jackpot { 0, -84 },
      iconButton "preview_btn" { icon = "fish", size = 54, at = { -108, 110 }, component "RoomPreviewButton" { roomType = room.type } },
      room.tile.offersSeats and button "shenhai_btn" { text = "选 座", look = "violet", size = { 104, 46 }, at = { 2, 110 } },
    },
  }
end

local files = {}
for _, room in ipairs(catalogue.select(catalogue.rooms, function(room) return room.tile and room.tile.fish and room.type ~= SEASON end)) do
  local picture = "room_tile_" .. room.type
  files[picture .. ".svg"] = tile.card(tile.WIDTH, tile.HEIGHT, room.tile.water, room.tile.scenery())
  files[picture .. "_fish.svg"] = tile.fishPicture(room.tile.fish, room.tile.length)
  files[("room_%d.prefab"):format(room.type)] = template(room, picture)
end

files[("room_tile_%d.svg"):format(SEASON)] = tile.card(330, 84, { "#ffcf6a", "#e8402a", "#8f1220" }, tile.at(70, 86, 0.9, tile.coins(12, 150, 30)))
files[("room_tile_%d_fish.svg"):format(SEASON)] = tile.fishPicture(51, 190)
return files
