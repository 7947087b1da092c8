local aircraft = require "aircraft"
local draw = require "fish_art"
local both, body, inked, limb, line, placed, repeated, spot, fin, fork = draw.both, draw.body, draw.inked, draw.limb, draw.line, draw.placed, draw.repeated, draw.spot, draw.fin, draw.fork

local SKIN, BRASS = { "#4aa0f0", "#2050b0", "#0c1c50", rim = 1.1 }, { "#ffe987", "#e8931c", "#6b3505", rim = 0.9 }

return {
  id = 413, name = "鲸鱼飞艇", score = 320, about = "云海里最大的一条鱼，背上能停一整个中队。",
  rooms = { 11 }, announced = "banner", length = 460, height = 130, wave = 0, beat = 0.5, hit = { 100, -80, 36 },
  picture = function(swing)
    local function pod(x, y) return limb(("M%d 20V%d"):format(x, y), "#ffd24a", SKIN[3], 2) .. placed(x, y, 0, body({ { 12, 0 }, { 6, 6 }, { -14, 4 }, { -16, 0 } }, BRASS)) .. aircraft.propeller(x - 19, y, 11, swing) end
    local ribs = repeated(-60, 80, 20, function(x) return line(("M%d -50q9 50 0 100"):format(x), SKIN[3], 0.7, 0.5) end)
    return placed(-74, 0, 180, fin(fork(33, 76, 0.55), BRASS)) .. both(pod(40, 50) .. pod(-20, 44))
      .. body({ { 104, 0 }, { 94, 26 }, { 50, 39 }, { -6, 33 }, { -54, 16 }, { -80, 5, true } }, SKIN, ribs .. both(line("M104 18Q40 40 -80 8", "#fff3dc", 7) .. repeated(0, 60, 12, function(x) return spot(x, 22 + x / 20, 2.4, 2.4, "#ffe14a") end)))
      .. inked("M62 -7L52 -12H-38V12H52L62 7Z", "#48506a", "#ffd24a", 1.5) .. line("M-30 0h10m8 0h10m8 0h10m8 0h10m8 0h10", "#fff", 1.4) .. both(draw.eye(82, 20, 4.5))
  end,
}
