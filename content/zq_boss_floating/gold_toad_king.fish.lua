-- It looks like the golden toad, whose name it also has, and is worth more.

local toad = require "gold_toad.fish"

return {
  id = 2078, name = toad.name, about = "同样衔着金钱，捕到才知道身价。", score = 200, maxScore = 900, row = { LocalTrackFish = true, NeedChangeBgm = 1 },
  rooms = { 29 }, comes = "sent", announced = "banner", tracks = toad.tracks, length = toad.length, height = toad.height, picture = toad.picture, template = false,
}
