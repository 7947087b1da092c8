local draw = require "fish_art"
local both, body, fin, placed, line, eye, band = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.eye, draw.band
local fan, repeated = draw.fan, draw.repeated

local function picture(swing)
  local quill = fin(fan(70, 15), { "#e23a2a", "#ffe2cf", "#7a1410", rim = 1.2 }) .. repeated(22, 58, 12, function(x) return line(("M%d -5v10"):format(x), "#b31f18", 3.5) end) .. line("M66 0h14", "#fff", 1.5)
  local mane = repeated(0, 6, 1, function(i) return placed(34 - 7 * i, 12, 62 + i * (15 + 1.5 * swing), quill) end)
  return placed(-56, 0, 180, fin(fan(46, 46), { "#e8503a", "#ffe2cf", "#7a1410" }, true)) .. both(mane)
    .. body({ { 92, 0 }, { 78, 18 }, { 40, 26 }, { -20, 18 }, { -60, 6, true } }, { "#d8301f", "#f0704a", "#6a100c" }, repeated(-44, 56, 17, function(x) return band(x, 6, "#fff1e0") end))
    .. both(line("M80 8q14 2 18 14", "#ffb09a", 2.5) .. eye(70, 14, 7, "#ffe14a"))
end

return {
  id = 38, name = "狮子鱼", score = 10, about = "张开的鳍像狮子的鬃毛。",
  rooms = { 5 }, often = 2,
  length = 122, height = 200, beat = 1, wave = 0.04, hit = { 88, -84, 62 }, picture = picture,
}
