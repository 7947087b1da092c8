local draw = require "fish_art"
local both, line, eye, repeated = draw.both, draw.line, draw.eye, draw.repeated

local function picture(swing, turn)
  local function strand(y, reach, shift)
    local path = ("M34 %g"):format(y)
    for x = 28, -reach, -6 do path = path .. ("L%g %.1f"):format(x, y * (0.8 + (34 - x) / 500) + math.sin(turn + x / 16 + shift) * (34 - x) / 16) end
    return path
  end
  local width = 54 + 6 * swing
  local bell = draw.outline { { 94 - 3 * swing, 0 }, { 80, width * 0.62 }, { 42, width }, { 20, width * 0.9, true }, { 14, width * 0.6 }, { 21, width * 0.35, true }, { 12, 0 } }
  return draw.glow(52, 0, 58, "#ff8be0")
    .. repeated(-45, 45, 15, function(y) return line(strand(y, 100, y), "#ffd0f6", 1.8, 0.85) end)
    .. repeated(-18, 18, 12, function(y) return line(strand(y, 66, y), "#e85cd0", 8, 0.75) .. line(strand(y, 66, y), "#ffe6fb", 2.5, 0.9) end)
    .. draw.shape(bell, "#f07ae0", 'opacity="0.75"') .. draw.within(bell, draw.glow(62, 0, 46, "#ffd6fa") .. both(line("M92 0Q60 18 18 20M92 0Q72 40 22 46", "#fff", 1.5, 0.5)))
    .. line(bell, "#ffeafd", 2.2) .. both(eye(44, 15, 5))
end

return {
  id = 39, name = "水母", score = 12, about = "撑着透明的小伞随波漂荡。",
  rooms = { 5 },
  length = 126, height = 140, beat = 1.3, wave = 0, hit = { 94, -50, 50 }, picture = picture,
}
