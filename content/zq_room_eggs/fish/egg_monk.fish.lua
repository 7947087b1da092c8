local eggs = require "eggs"
local draw = require "fish_art"
local both, placed, spot, repeated = draw.both, draw.placed, draw.spot, draw.repeated

return eggs.of({ shell = "#ffe0b0", cape = "#f5901c", right = "staff", over = repeated(-60, 60, 15, function(degrees) return placed(36, 0, 180 + degrees, spot(56, 0, 7, 7, "#8a2a14")) end)
    .. both(spot(2, 6, 2.5, 2.5, "#b5763a") .. spot(12, 6, 2.5, 2.5, "#b5763a")) },
  { id = 216, name = "法海蛋", score = 25, about = "头顶光光，禅杖叮当。", length = 146 })
