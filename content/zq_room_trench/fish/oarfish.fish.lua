local builds = require "fish_builds"
local draw = require "fish_art"
local both, body, placed, line, spot, eye, repeated = draw.both, draw.body, draw.placed, draw.line, draw.spot, draw.eye, draw.repeated

local SKIN = { "#e9f4ff", "#9cb8e0", "#24305a" }

local function head(swing)
  return both(repeated(130, 170, 13, function(degrees) return placed(84, 2, degrees + 5 * swing, line("M0 0H34", "#ff3a4a", 1.4) .. spot(35, 0, 3.5, 1.8, "#ff3a4a")) end))
    .. body({ { 104, 0 }, { 98, 7 }, { 82, 9.5 }, { 68, 0 } }, merge(SKIN, { rim = 0.8 })) .. both(eye(94, 5.5, 2.2))
end

return {
  id = 328, name = "皇带鱼", score = 160, about = "龙宫的使者，捕获它可以累积奖金。",
  rooms = { 6 }, glitters = true, length = 440, height = 70, beat = 2, wave = 0, frames = 16, hit = { 102, -94, 16 },
  picture = builds.eel { skin = SKIN, girth = 7, fringe = "#ff3a4a", dots = "#3a8cff", head = head },
}
