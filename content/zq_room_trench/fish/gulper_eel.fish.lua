local builds = require "fish_builds"
local draw = require "fish_art"
local both, body, shape, eye, repeated = draw.both, draw.body, draw.shape, draw.eye, draw.repeated

local SKIN = { "#4a2a9c", "#6a48d0", "#140838" }

local function head(swing)
  local jaw = 24 + 3 * swing
  return body({ { 106, 0 }, { 96, jaw }, { 68, jaw - 2 }, { 48, 8 }, { 46, 0 } }, { "#ff5a9c", "#a02a70", SKIN[3], rim = 1.2 })
    .. both(repeated(72, 96, 6, function(x) return shape(("M%d %gl3 -6l3 6Z"):format(x, jaw - 1), "#fff") end))
    .. body({ { 98, 0 }, { 88, 12 }, { 62, 15 }, { 44, 0 } }, merge(SKIN, { rim = 1.2 })) .. both(eye(88, 8, 2.6, "#c8ff6b"))
end

return {
  id = 323, name = "吞噬鳗", score = 40, about = "一张嘴比身子还大。",
  rooms = { 6 }, length = 280, height = 80, beat = 1.4, wave = 0, frames = 12, hit = { 102, -90, 20 },
  picture = builds.eel { skin = SKIN, girth = 9, fringe = "#a06bff", dots = "#ff7ad0", head = head },
}
