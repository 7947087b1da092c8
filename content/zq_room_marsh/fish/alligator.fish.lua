local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, shape, spot, repeated, inked = draw.both, draw.shape, draw.spot, draw.repeated, draw.inked

return {
  id = 354, name = "扬子鳄", score = 320, about = "八百里水泊的水军头领，人称混江龙。",
  rooms = { 18 }, announced = "banner", length = 440, height = 110, beat = 1.6, wave = 0.06, hit = { 102, -90, 26 },
  picture = creatures.lizard { skin = { "#4a7a2e", "#b8c860", "#14280a" }, head = { { 106, 0 }, { 102, 9 }, { 82, 9 }, { 60, 17 }, { 44, 13 }, { 42, 0 } }, eye = { 66, 9, 3.6, "#ffd21f" },
    marks = repeated(-96, 38, 8, function(x) return both(inked(("M%d 1h6v5h-6ZM%d 8h6v5h-6Z"):format(x, x), "#2f5a1c", "#c8d878", 0.6)) end),
    over = both(spot(100, 3.5, 1.4, 1.4, "#14280a") .. repeated(78, 98, 5, function(x) return shape(("M%d 9l2 4l2 -4Z"):format(x), "#fff") end)) .. draw.limb("M45 -14Q40 0 45 14", "#ffd24a", "#6b3505", 3) },
}
