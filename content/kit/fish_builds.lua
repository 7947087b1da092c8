-- The builds that many kinds of fish share. Each gives a fish's `picture`.

local draw = require "fish_art"
local both, body, fin, placed, line, eye = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.eye
local fan, blade, fork = draw.fan, draw.blade, draw.fork

local builds = {
  SLIM = { { 94, 0 }, { 78, 20 }, { 35, 32 }, { -20, 24 }, { -60, 7, true } },
  PLUMP = { { 92, 0 }, { 76, 28 }, { 28, 42 }, { -25, 30 }, { -58, 10, true } },
  SHARK = { { 102, 0 }, { 88, 12 }, { 42, 23 }, { -15, 17 }, { -55, 7 }, { -76, 3, true } },
}

-- The small fish of the reef. `skin` and `fins` are the colours of `draw.body` and `draw.fin`.
function builds.reefFish(side, skin, fins, tail, marks)
  return function(swing)
    local width = side[3][2]
    return placed(-54, 0, 180, fin(tail, fins, true))
      .. both(placed(40, width - 8, 122 + 20 * swing, fin(fan(44, 30), fins, true)) .. placed(-18, width - 16, 148 - 8 * swing, fin(fan(32, 20), fins, true)))
      .. body(side, skin, marks) .. line("M30 0H-38", fins[1], 4, 0.8) .. both(eye(66, width * 0.5, 9.5))
  end
end

-- Sharks, dolphins and whales. look: side, skin, marks, flipper, tail, eye = {x, y, iris}, and what else is `over` it.
function builds.bigSwimmer(look)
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

function builds.gills(colour)
  return both(draw.repeated(44, 56, 4, function(x) return line(("M%d 11q-3 5 -1 10"):format(x), colour, 1, 0.7) end))
end

return builds
