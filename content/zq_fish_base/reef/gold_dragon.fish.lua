local draw = require "fish_art"
local both, body, fin, placed, line, spot, eye = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.spot, draw.eye
local blade, repeated = draw.blade, draw.repeated

local function picture(swing, turn)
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
  id = 51, name = "金龙", score = 500, about = "传说中守护宝藏的神龙，难得一见。",
  rooms = { 5 }, announced = "banner",
  length = 520, height = 100, beat = 2, wave = 0, frames = 16, hit = { 100, -90, 20 }, glitters = true, picture = picture,
}
