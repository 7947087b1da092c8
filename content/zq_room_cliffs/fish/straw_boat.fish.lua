local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, placed, shape, line, spot, repeated = draw.both, draw.placed, draw.shape, draw.line, draw.spot, draw.repeated

local function strawMan(x)
  return spot(x, 0, 13, 15, "#7a5410") .. spot(x, 0, 11.5, 13.5, "#f0cc5a") .. repeated(0, 315, 45, function(degrees) return placed(x, 0, degrees, line("M3 0H11", "#a8781c", 1)) end)
    .. both(placed(x, 6, 70 + x, line("M0 0H26", "#3a2008", 1.4) .. shape("M17 0L21 -3.5H30L27 0L30 3.5H21Z", "#f4f0e4")))
end

return {
  id = 385, name = "草船", score = 42, about = "船上的草人插满了箭，多谢丞相。",
  rooms = { 28 }, length = 230, height = 130, beat = 1.3, wave = 0, hit = { 100, -94, 34 },
  picture = creatures.boat { skin = { "#7a4a24", "#a8703a", "#2c1a0c" }, oars = 3, deck = repeated(-58, 50, 27, strawMan) },
}
