-- The two matches' posters, the chest, and their sounds.

local art = require "art"
local catalogue = require "catalogue"
local shop = require "shop_kit"
local tile = require "tile_art"

local FREE, PRIZE = 8, 9
local SCALE = 1.1

local function poster(roomType)
  local room = catalogue.select(catalogue.rooms, function(room) return room.type == roomType end)[1].tile
  return art.svg(math.ceil(tile.WIDTH * SCALE), math.ceil(tile.HEIGHT * SCALE), tile.at(0, 0, SCALE, tile.card(tile.WIDTH, tile.HEIGHT, room.water, room.scenery())))
end

local function enlarged(picture) return (picture:gsub('width="200" height="170"', 'width="440" height="374" viewBox="0 0 200 170"', 1)) end

local function horn(start, pitch, seconds)
  return { start, ("synth %g sawtooth %s lowpass 1700 fade q 0.02 %g %g"):format(seconds, pitch, seconds, seconds * 0.6), 0.2 }
end
local function sound(length, notes) return { length = length, effects = "reverb 30", notes = notes } end

return {
  ["arena_prize.svg"] = poster(PRIZE),
  ["arena_free.svg"] = poster(FREE),
  ["arena_chest_shut.svg"] = enlarged(shop.box("red", 3, 1)),
  ["arena_chest_open.svg"] = enlarged(shop.treasure(art.coin, 5)),
  ["arena_show.ogg.sound"] = sound(1.6, { horn(0, "G4", 0.16), horn(0.16, "G4", 0.1), horn(0.28, "C5", 0.3), horn(0.28, "E4", 0.3), horn(0.6, "G5", 0.7), horn(0.6, "C5", 0.7) }),
  ["arena_close.ogg.sound"] = sound(0.9, { horn(0, "C5", 0.16), horn(0.14, "G4", 0.4) }),
}
