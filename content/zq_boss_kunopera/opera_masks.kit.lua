-- Painted faces of the opera, one for each multiple of the board. They are some 84 steps across.

local ink = require "ink"
local solid, metal, line, spot, fill = ink.solid, ink.metal, ink.line, ink.spot, ink.fill
local even, blob, both = ink.even, ink.blob, ink.both
local GOLD, WHITE, BLACK, RUBY = ink.GOLD, ink.WHITE, ink.BLACK, ink.RUBY

local FACE = even "0,-40 30,-36 41,-8 36,20 18,42 0,47"

-- Each gives what is painted on the ground colour, in a second and a third one.
local PAINTS = {
  clown = function(a, b) return spot(0, 2, 25, 17, a) .. both(line("M17 10q8 4 14 1", b, 3) .. spot(28, 20, 7, 5, b, 0.6)) end,
  flames = function(a, b)
    return both(fill(blob "3,-12! 10,-30 22,-46 36,-30! 28,-26 26,-12 12,-10", a) .. fill(blob "8,14! 22,10 40,18! 26,26 20,40! 14,28", a)) .. fill(even "0,-46! 5,-30 0,-18!", b) .. fill(even "0,6 5,14 0,22", b)
  end,
  moon = function(a, b) return both(fill(blob "4,-10! 18,-26 40,-24! 34,-12 16,-4", a) .. line("M10 18Q22 24 34 12", a, 4)) .. ink.line("M-8 -34A11 11 0 1 0 8 -34A10 8 0 0 1 -8 -34Z", b, 4) end,
  wings = function(a, b)
    return both(fill(blob "2,-4! 12,-36 42,-34! 34,-16 44,4! 30,4 22,18! 10,10", a) .. line("M12 24Q24 32 26 42", b, 4)) .. fill(even "0,-42 7,-34 0,-24 ", b) .. fill(even "0,-4 4,8 6,18 0,22", b)
  end,
}

local SOCKET = both(fill(blob "5,0! 16,-11 33,-9! 27,5 14,9", WHITE)) .. both(line("M5 0Q18 -14 34 -9", ink.LINE, 3.4) .. spot(18, -1, 5.4, 5.8, ink.LINE) .. spot(16.5, -3, 1.7, 1.7, WHITE))
local MOUTH = solid(blob "-13,29! -5,27 0,29 5,27 13,29! 6,37 -6,37", RUBY)

local function crown(colour)
  local balls = ink.all(5, function(i) local x = i * 15 - 45 return solid(ink.oval(x, -44 - (3 - math.abs(i - 3)) * 3.6, 7.4), i % 2 == 1 and colour or WHITE) end)
  return balls .. metal(even "0,-50 26,-46 42,-30! 40,-20! 24,-34 0,-38", GOLD, ink.gem(0, -44, 4, colour)) .. both(line("M41 -22V14", GOLD, 2.4) .. solid(ink.oval(41, 18, 5), colour))
end

local function face(ground, paint, a, b) return solid(FACE, ground, PAINTS[paint](a, b)) .. SOCKET .. MOUTH .. crown(b) end

return {
  [30] = face("#f6dcc0", "clown", WHITE, "#e0503c"), [50] = face("#2fb070", "flames", BLACK, "#ffd24a"), [80] = face("#2f8af0", "moon", WHITE, "#ffd24a"), [100] = face("#ffb52e", "flames", "#b8321a", WHITE),
  [200] = face("#9a50e8", "wings", WHITE, "#ffd24a"), [300] = face("#34304a", "moon", WHITE, "#ffd24a"), [500] = face("#e8303c", "wings", BLACK, "#ffd24a"), [1000] = face(GOLD, "wings", "#e8303c", "#2fc4e0"),
}
