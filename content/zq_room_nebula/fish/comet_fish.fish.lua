local draw = require "fish_art"
local both, body, placed, shape, glow, eye, scaled = draw.both, draw.body, draw.placed, draw.shape, draw.glow, draw.eye, draw.scaled

local function picture(swing)
  local function streak(y, length, colour) return shape(("M56 %gQ-10 %g %g %gQ-10 %g 56 %gZ"):format(y - 20, y - 20 + 8 * swing, -length, y * 1.6 - 8 * swing, y + 20 + 8 * swing, y + 20), colour, 'opacity="0.8"') end
  return glow(58, 0, 52, "#5fe0ff") .. both(streak(16, 76, "#3a7cff")) .. streak(0, 106, "#5fe0ff") .. scaled(0.6, streak(0, 90, "#fff"))
    .. placed(60, 0, 0, body({ { 38, 0 }, { 26, 27 }, { -4, 35 }, { -30, 20 }, { -36, 0 } }, { "#e0fcff", "#7fdcff", "#14489a", rim = 3 })) .. both(eye(74, 16, 9))
end

return {
  id = 370, name = "彗星鱼", score = 5, about = "拖着长长的光尾，见到它记得许愿。",
  rooms = { 27 }, shoals = true, length = 88, height = 110, beat = 0.4, picture = picture,
}
