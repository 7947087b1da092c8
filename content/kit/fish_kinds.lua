-- How each kind of fish looks, by fish id.
--   length: in pixels on the screen     height: of its picture, where the length is 220
--   hit: the front, the back and the half width of what bullets can hit     wave, beat: how far and how fast it swims
--   spins: it is of a class that dies by spinning away, not by a clip
--   picture(swing, turn): one frame; `turn` goes once around in a beat, and `swing` is its sine

local draw = require "fish_art"
local both, body, fin, placed, line, spot, eye, band = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.spot, draw.eye, draw.band
local fan, blade, fork = draw.fan, draw.blade, draw.fork

local SLIM = { { 94, 0 }, { 78, 20 }, { 35, 32 }, { -20, 24 }, { -60, 7, true } }
local PLUMP = { { 92, 0 }, { 76, 28 }, { 28, 42 }, { -25, 30 }, { -58, 10, true } }

local function repeated(from, to, step, make)
  local text = ""
  for i = from, to, step do text = text .. make(i) end
  return text
end

-- The small fish of the reef share one build.
local function reefFish(side, skin, fins, tail, marks)
  return function(swing)
    local width = side[3][2]
    return placed(-54, 0, 180, fin(tail, fins, true))
      .. both(placed(40, width - 8, 122 + 20 * swing, fin(fan(44, 30), fins, true)) .. placed(-18, width - 16, 148 - 8 * swing, fin(fan(32, 20), fins, true)))
      .. body(side, skin, marks) .. line("M30 0H-38", fins[1], 4, 0.8) .. both(eye(66, width * 0.5, 9.5))
  end
end

-- So do sharks, dolphins and whales. look: side, skin, marks, flipper, tail, eye = {x, y, iris}, and what else is `over` it.
local function bigSwimmer(look)
  local fins = { look.skin[1], look.finTip or look.skin[1], look.skin[3], rim = 1.1 }
  look.skin.rim = 1.2
  return function(swing)
    return placed(-72, 0, 180, fin(look.tail or fork(32, 56, 0.5), fins))
      .. both(placed(30, 14, 112 + 9 * swing, fin(look.flipper or blade(46, 22), fins)) .. (look.smooth and "" or placed(-34, 8, 135, fin(blade(18, 10), fins))))
      .. body(look.side, look.skin, look.marks)
      .. placed(24, 0, 180, fin({ { 0, 0, true }, { 16, -4 }, { 46, 6, true }, { 26, 4.5 }, { 12, 4 } }, { look.skin[3], look.skin[1], look.skin[3], rim = 0.8 }))
      .. (look.over or "") .. both(eye(look.eye[1], look.eye[2], 2.6, look.eye[3]))
  end
end

local SHARK = { { 102, 0 }, { 88, 12 }, { 42, 23 }, { -15, 17 }, { -55, 7 }, { -76, 3, true } }
local function gills(colour) return both(repeated(44, 56, 4, function(x) return line(("M%d 11q-3 5 -1 10"):format(x), colour, 1, 0.7) end)) end

local function puffer(swing)
  local fins = { "#ffd257", "#fff3bd", "#8a5a12" }
  local puff = 1 + 0.04 * swing
  local spines = repeated(15, 345, 22, function(degrees) return placed(0, 0, degrees, draw.shape("M56 -7L76 0L56 7Z", "#fff3d0", 'stroke="#8a5a12" stroke-width="2"')) end)
  local dots = both(spot(-30, 14, 7, 7, "#6b7a1e") .. spot(-6, 32, 6, 6, "#6b7a1e") .. spot(-2, 8, 5, 5, "#6b7a1e") .. spot(-34, 38, 5, 5, "#6b7a1e"))
  return placed(-44, 0, 180, fin(fan(52, 50), fins, true)) .. both(placed(26, 52, 110 + 28 * swing, fin(fan(36, 30), fins, true)))
    .. ('<g transform="translate(16 0) scale(%g)">'):format(puff) .. spines .. spot(66, 0, 9, 13, "#f0705a")
    .. body({ { 64, 0 }, { 45, 44 }, { 0, 61 }, { -45, 43 }, { -64, 0 } }, { "#b9c93a", "#fff0b0", "#6a5410" }, dots) .. both(eye(36, 25, 13)) .. "</g>"
end

local function butterflyFish(swing)
  local fins = { "#ffd21f", "#fff07a", "#5a3c00" }
  local wing = { { 46, 20, true }, { 16, 58 }, { -30, 70 + 3 * swing }, { -52, 44 }, { -46, 10, true } }
  return placed(-50, 0, 180, fin(fan(46, 52), fins, true)) .. both(fin(wing, { "#ffb300", "#ffe84d", "#3a2a00", rim = 3.5 }) .. spot(-26, 50, 10, 10, "#fff") .. spot(-26, 50, 7.5, 7.5, "#1a1a30"))
    .. body({ { 100, 0, true }, { 80, 9 }, { 56, 32 }, { 5, 44 }, { -36, 28 }, { -54, 9, true } }, { "#ffffff", "#ffe98a", "#4a3400" },
      repeated(-34, 30, 13, function(x) return line(("M%d -44L%d 0L%d 44"):format(x - 20, x, x - 20), "#555c78", 2, 0.7) end) .. band(58, 15, "#1a1a30"))
    .. both(eye(58, 17, 8))
end

local function angelFish(swing)
  local fins = { "#b06bff", "#ffc4f5", "#4a1a86" }
  local veil = { { 44, 18, true }, { 6, 58 }, { -70, 82 + 5 * swing, true }, { -36, 46 }, { -34, 10, true } }
  return both(line(("M46 20Q10 %g -60 %g"):format(100, 92 - 6 * swing), "#ffe3fb", 2, 0.8) .. fin(veil, { "#ffc4f5", "#9a4ff0", "#4a1a86" }))
    .. placed(-42, 0, 180, fin(fork(62, 62, 0.62), fins, true))
    .. body({ { 94, 0, true }, { 66, 24 }, { 16, 38 }, { -26, 24 }, { -46, 8, true } }, { "#f9ecff", "#d09bff", "#4a1a86" }, band(40, 9, "#5b23a8") .. band(8, 11, "#5b23a8") .. band(-24, 8, "#5b23a8"))
    .. both(eye(66, 14, 7.5, "#ffe14a"))
end

local function lionFish(swing)
  local quill = fin(fan(70, 15), { "#e23a2a", "#ffe2cf", "#7a1410", rim = 1.2 }) .. repeated(22, 58, 12, function(x) return line(("M%d -5v10"):format(x), "#b31f18", 3.5) end) .. line("M66 0h14", "#fff", 1.5)
  local mane = repeated(0, 6, 1, function(i) return placed(34 - 7 * i, 12, 62 + i * (15 + 1.5 * swing), quill) end)
  return placed(-56, 0, 180, fin(fan(46, 46), { "#e8503a", "#ffe2cf", "#7a1410" }, true)) .. both(mane)
    .. body({ { 92, 0 }, { 78, 18 }, { 40, 26 }, { -20, 18 }, { -60, 6, true } }, { "#d8301f", "#f0704a", "#6a100c" }, repeated(-44, 56, 17, function(x) return band(x, 6, "#fff1e0") end))
    .. both(line("M80 8q14 2 18 14", "#ffb09a", 2.5) .. eye(70, 14, 7, "#ffe14a"))
end

local function jellyfish(swing, turn)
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

local function anglerFish(swing)
  local fins = { "#4a3aa8", "#5fe0e6", "#150f45" }
  local teeth = repeated(-60, 60, 15, function(degrees) return placed(12, 0, degrees, draw.shape("M55 -5L41 0L55 5Z", "#fff")) end)
  return placed(-58, 0, 180, fin(fan(44, 52), fins, true)) .. both(placed(-8, 40, 118 + 20 * swing, fin(fan(40, 36), fins, true)))
    .. spot(22, 0, 50, 53, "#2b2170") .. spot(22, 0, 45, 47, "#8a1236") .. teeth
    .. body({ { 50, 0 }, { 38, 38 }, { 0, 50 }, { -40, 28 }, { -62, 8, true } }, { "#5a48c8", "#33278a", "#120c3c" },
      both(repeated(0, 4, 1, function(i) return draw.glow(-2 - 11 * i, 34 - 6.5 * i, 7, "#5ff5ff") end)))
    .. both(eye(26, 22, 10, "#ffe14a")) .. line(("M14 0Q60 %g 86 %g"):format(-10 * swing, 5 * swing), "#b7a8ff", 3) .. draw.glow(87, 5 * swing, 22, "#ffee6b") .. spot(87, 5 * swing, 6, 6, "#fffbd0")
end

local function turtle(swing)
  local skin = { "#9bd46a", "#5fa84a", "#1f4a1c", rim = 1.6 }
  local function plate(x, y, r)
    local corners = {}
    for i = 1, 6 do corners[i] = { x + r * math.cos(i * math.pi / 3 + math.pi / 6), y + r * math.sin(i * math.pi / 3 + math.pi / 6), true } end
    return draw.shape(draw.loop(corners), "#8a5a1e", 'stroke="#f0d078" stroke-width="2.4"') .. spot(x, y, r * 0.5, r * 0.5, "#b98232", 0.8)
  end
  local plates = repeated(-38, 22, 30, function(x) return plate(x, 0, 17) end) .. both(repeated(-53, 37, 30, function(x) return plate(x, 26, 17) end))
  return placed(-62, 0, 180, fin(blade(26, 12), skin))
    .. both(placed(30, 30, 88 + 28 * swing, fin(blade(66, 32), skin) .. spot(22, 0, 5, 4, "#3f8436") .. spot(36, 3, 4, 3, "#3f8436")) .. placed(-46, 26, 138 - 14 * swing, fin(fan(38, 26), skin)))
    .. body({ { 96, 0 }, { 86, 14 }, { 66, 17 }, { 44, 12, true } }, skin) .. both(eye(81, 11, 4.5))
    .. body({ { 54, 0 }, { 38, 36 }, { -6, 49 }, { -50, 32 }, { -70, 0 } }, { "#6f8a2e", "#55701f", "#2b2a0c" }, plates)
end

local function manta(swing)
  local tip, back = 88 + 14 * swing, "#2f4f86"
  local marks = both(draw.shape(draw.loop { { 56, 12, true }, { 44, 42 }, { 22, 50, true }, { 32, 24 } }, "#e4f4ff", 'opacity="0.85"')
    .. repeated(0, 7, 1, function(i) return spot(14 - i % 3 * 11, 14 + i * tip / 13, 2.4, 2.4, "#8fe4ff") end))
  return line(("M-30 0Q-70 %g -104 %g"):format(8 * swing, -5 * swing), "#1b2f58", 3.5) .. both(placed(66, 15, 4, fin(fan(26, 12), { back, "#9cc3ee", "#0d1a38" })) .. placed(-24, 8, 160, fin(fan(26, 16), { back, back, "#0d1a38" })))
    .. body({ { 70, 0 }, { 68, 20 }, { 48, tip * 0.58 }, { -4 - 6 * swing, tip, true }, { -2, tip * 0.52 }, { -22, 18 }, { -36, 0 } }, { back, "#4d86cc", "#0d1a38", rim = 1.5 }, marks)
    .. line("M52 0H-28", "#1b2f58", 3, 0.5) .. both(eye(62, 20, 3.6))
end

local function dragon(swing, turn)
  local gold, flame = { "#ffe25a", "#f59b16", "#7a3404", rim = 0.7 }, { "#e8301c", "#ffb02e", "#7a1408", rim = 0.5 }
  local function spine(x) return math.sin(turn + x / 17) * math.min(15, (74 - x) / 4) end
  local function on(x, content) return placed(x, spine(x), math.deg(math.atan(spine(x + 0.5) - spine(x - 0.5))), content) end
  local function girth(x) return math.min(9.5, 3 + (x + 88) / 11) end
  local claw = line("M0 6l-5 9l6 6", gold[3], 5) .. line("M0 6l-5 9l6 6", "#ffc533", 3.8) .. line("M1 21l5 -1M1 21l4 4M1 21l-1 5", "#fff8d6", 1.4)
  local text = on(-86, repeated(150, 210, 20, function(degrees) return placed(0, 0, degrees, fin(blade(21, 8), flame)) end)) .. on(40, both(claw)) .. on(-34, both(claw))
  text = text .. repeated(-80, 60, 7, function(x) return on(x, both(placed(0, girth(x) - 3, 140, fin(blade(11, 5), flame)))) end)
  text = text .. repeated(-88, 68, 3, function(x)
    local r = girth(x)
    return on(x, spot(0, 0, r * 0.8 + 0.6, r + 0.6, "#a85408") .. spot(0.4, 0, r * 0.8, r, "#f8ab1c") .. spot(0.4, 0, r * 0.8, r * 0.62, "#ffe25a") .. line("M-4 0h4", "#e8301c", 1.8))
  end)
  return text .. both(repeated(115, 175, 20, function(degrees) return placed(74, 5, degrees + 4 * swing, fin(blade(22, 9), flame)) end)
      .. line(("M98 4Q108 %g 88 %g T66 %g"):format(20, 22 + 2 * swing, 32 - 4 * swing), "#fff3b0", 0.9))
    .. body({ { 103, 0 }, { 100, 6.5 }, { 91, 6.5 }, { 80, 12.5 }, { 69, 8 }, { 66, 0 } }, gold)
    .. both(line("M77 5L56 12M66 8.5l-4 8", gold[3], 3.2) .. line("M77 5L56 12M66 8.5l-4 8", "#fff8d6", 2) .. spot(99, 3, 1, 1, gold[3]) .. eye(84, 6.5, 2, "#ff4a2e"))
end

return {
  [1] = { length = 58, height = 140, beat = 0.5,
    picture = reefFish(SLIM, { "#ffe23a", "#fff7b8", "#8a5a00", rim = 3.5 }, { "#ffb400", "#fff07a", "#8a5a00", rim = 3 }, fork(50, 70), draw.scales(-40, 44, 16, "#c98600")) },
  [4] = { length = 66, height = 140, beat = 0.55,
    picture = reefFish(SLIM, { "#1f6bff", "#6fe6ff", "#06206b", rim = 3.5 }, { "#ffd21f", "#fff59a", "#7a5400", rim = 3 }, fork(50, 66, 0.7), both(line("M52 14Q0 24 -52 4", "#08155a", 7))) },
  [5] = { length = 76, height = 160, beat = 0.6,
    picture = reefFish(PLUMP, { "#ff6a14", "#ffa63a", "#5a1c00", rim = 3 }, { "#ff6a14", "#ffb257", "#20120c", rim = 4 }, fan(48, 60),
      band(44, 13, "#fff", "#20120c") .. band(-2, 16, "#fff", "#20120c") .. band(-46, 9, "#fff", "#20120c")) },
  [6] = { length = 84, height = 170, beat = 0.7, hit = { 90, -80, 55 }, picture = butterflyFish },
  [7] = { length = 92, height = 190, beat = 0.6, wave = 0.04, hit = { 88, -70, 66 }, picture = puffer },
  [8] = { length = 62, height = 140, beat = 0.55, spins = true,
    picture = reefFish(SLIM, { "#2fd96b", "#d6ffb0", "#06501f", rim = 3.5 }, { "#12b5a0", "#b5ffe8", "#06501f", rim = 3 }, fork(54, 60, 0.35),
      repeated(-34, 38, 24, function(x) return band(x, 7, "#0b7a3a") end)) },
  [10] = { length = 88, height = 170, beat = 0.7, spins = true,
    picture = reefFish(PLUMP, { "#ff4f9a", "#ffd0e6", "#6b0a3a", rim = 3 }, { "#c23cff", "#ffc2f0", "#4a0a6b", rim = 3 }, fan(54, 84),
      both(spot(30, 20, 7, 7, "#fff") .. spot(2, 10, 8, 8, "#fff") .. spot(-10, 28, 5, 5, "#fff") .. spot(-32, 10, 6, 6, "#fff"))) },
  [14] = { length = 140, height = 160, beat = 0.9, spins = true,
    picture = reefFish(SLIM, { "#fffaf0", "#ffffff", "#6b2a1a", rim = 2 }, { "#ffd9c2", "#ffffff", "#a8502f", rim = 1.6 }, fork(54, 92, 0.6),
      spot(66, 0, 17, 14, "#f0321e") .. spot(22, 14, 24, 20, "#f0321e") .. spot(-24, -10, 22, 17, "#ff6a14") .. spot(4, -20, 9, 7, "#20202c")
      .. spot(-42, 9, 7, 6, "#20202c") .. draw.scales(-50, 44, 11, "#a8502f", 0.25)) },
  [9] = { length = 104, height = 210, beat = 0.9, wave = 0.05, hit = { 88, -80, 55 }, picture = angelFish },
  [38] = { length = 122, height = 200, beat = 1, wave = 0.04, hit = { 88, -84, 62 }, picture = lionFish },
  [39] = { length = 126, height = 140, beat = 1.3, wave = 0, hit = { 94, -50, 50 }, picture = jellyfish },
  [40] = { length = 134, height = 170, beat = 0.9, wave = 0.06, hit = { 90, -80, 52 }, picture = anglerFish },
  [41] = { length = 156, height = 210, beat = 1.6, wave = 0, hit = { 92, -70, 56 }, picture = turtle },
  [43] = { length = 230, height = 100, beat = 0.7, hit = { 80, -90, 20 }, picture = bigSwimmer {
    side = { { 108, 0, true }, { 66, 2.5 }, { 46, 11 }, { 14, 15 }, { -40, 8 }, { -76, 2.5, true } }, skin = { "#1746b8", "#a8ecff", "#081c58" }, finTip = "#46c8ff",
    marks = repeated(-52, 28, 8, function(x) return line(("M%d -14v28"):format(x), "#6fe6ff", 1.2, 0.7) end), flipper = blade(32, 8), tail = fork(28, 62, 0.3), eye = { 48, 7 },
    over = placed(34, 0, 196, fin({ { 0, 0, true }, { 10, 17 }, { 40, 16 }, { 76, -20, true } }, { "#5a3ae0", "#46c8ff", "#081c58", rim = 1 }, true)) } },
  [44] = { length = 200, height = 220, beat = 1.6, wave = 0.02, hit = { 76, -34, 76 }, picture = manta },
  [46] = { length = 220, height = 110, beat = 1, hit = { 96, -88, 24 }, picture = bigSwimmer {
    side = { { 104, 0 }, { 100, 4.5 }, { 86, 6.5, true }, { 72, 17 }, { 26, 24 }, { -30, 15 }, { -76, 3.5, true } }, skin = { "#3fa5ee", "#e9fbff", "#0e3f80" }, smooth = true,
    marks = spot(58, 0, 2.4, 3, "#0e3f80"), flipper = blade(36, 19), tail = fork(28, 60, 0.62), eye = { 73, 13 } } },
  [47] = { length = 250, height = 120, beat = 1.1, hit = { 98, -88, 27 }, picture = bigSwimmer {
    side = { { 101, 0 }, { 98, 18 }, { 94, 32 }, { 84, 31 }, { 82, 14 }, { 68, 13 }, { 36, 20 }, { -18, 14 }, { -76, 3, true } }, skin = { "#6d8f86", "#d6e8d8", "#1e3533" },
    marks = gills "#1e3533", eye = { 90, 31, "#ffe14a" } } },
  [28] = { length = 300, height = 120, beat = 1.3, hit = { 98, -88, 26 }, picture = bigSwimmer {
    side = SHARK, skin = { "#6480a6", "#f2f7ff", "#1a2744" }, marks = gills "#1a2744" .. line("M-8 -11l12 6M-12 -7l11 6", "#e8f0ff", 0.9, 0.7), eye = { 80, 11.5 } } },
  [49] = { length = 330, height = 120, beat = 1.3, hit = { 98, -88, 26 }, glitters = true, picture = bigSwimmer {
    side = SHARK, skin = { "#ffc21f", "#fff6b8", "#8a4404" }, finTip = "#fff08a", marks = draw.scales(-60, 38, 7, "#b86206", 0.55) .. gills "#8a4404", eye = { 80, 11.5, "#ff4a2e" } } },
  [50] = { length = 410, height = 130, beat = 1.8, wave = 0.07, hit = { 98, -90, 32 }, picture = bigSwimmer {
    side = { { 102, 0 }, { 90, 16 }, { 46, 29 }, { -10, 24 }, { -52, 10 }, { -76, 4, true } }, skin = { "#1a2238", "#2c3a5c", "#05080f" }, smooth = true,
    marks = both(placed(62, 17, -14, spot(0, 0, 12, 5, "#fff")) .. placed(-26, 19, 16, spot(0, 0, 22, 6, "#fff")) .. spot(97, 14, 12, 5, "#fff") .. spot(-8, 6, 13, 5, "#9fb0cc", 0.8)),
    flipper = fan(42, 25), tail = fork(30, 70, 0.66), eye = { 81, 16 } } },
  [51] = { length = 520, height = 100, beat = 2, wave = 0, frames = 16, hit = { 100, -90, 20 }, glitters = true, picture = dragon },
}
