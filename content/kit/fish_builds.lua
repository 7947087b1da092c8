-- The builds that many kinds of fish share. Each gives a fish's `picture`.

local draw = require "fish_art"
local both, body, fin, placed, line, spot, eye = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.spot, draw.eye
local fan, blade, fork, repeated = draw.fan, draw.blade, draw.fork, draw.repeated

local builds = {
  SLIM = { { 94, 0 }, { 78, 20 }, { 35, 32 }, { -20, 24 }, { -60, 7, true } },
  PLUMP = { { 92, 0 }, { 76, 28 }, { 28, 42 }, { -25, 30 }, { -58, 10, true } },
  NEEDLE = { { 100, 0 }, { 80, 12 }, { 35, 19 }, { -20, 15 }, { -60, 5, true } },
  ROUND = { { 88, 0 }, { 70, 36 }, { 18, 54 }, { -34, 38 }, { -58, 10, true } },
  WHALE = { { 102, 0 }, { 94, 22 }, { 52, 34 }, { -6, 27 }, { -52, 11 }, { -76, 4, true } },
  SHARK = { { 102, 0 }, { 88, 12 }, { 42, 23 }, { -15, 17 }, { -55, 7 }, { -76, 3, true } },
}

-- The small fish of the reef. `skin` and `fins` are the colours of `draw.body` and `draw.fin`. `more` may have what is
-- drawn `under` and `over` it, the colour of its `iris`, and the size of its `eye`.
function builds.reefFish(side, skin, fins, tail, marks, more)
  more = more or {}
  return function(swing)
    local width = side[3][2]
    return (more.under or "") .. placed(-54, 0, 180, fin(tail, fins, true))
      .. both(placed(40, width - 8, 122 + 20 * swing, fin(fan(44, 30), fins, true)) .. placed(-18, width - 16, 148 - 8 * swing, fin(fan(32, 20), fins, true)))
      .. body(side, skin, marks) .. line("M30 0H-38", fins[1], 4, 0.8) .. (more.over or "") .. both(eye(66, width * 0.5, more.eye or 9.5, more.iris))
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
  return both(repeated(44, 56, 4, function(x) return line(("M%d 11q-3 5 -1 10"):format(x), colour, 1, 0.7) end))
end

-- `count` dots strewn over a body's back.
function builds.speckles(count, size, colour, opacity)
  return repeated(1, count, 1, function(i)
    local radius = size * (0.6 + i * 0.37 % 0.6)
    return spot(i * 0.7549 % 1 * 150 - 75, i * 0.5698 % 1 * 110 - 55, radius, radius, colour, opacity)
  end)
end

-- Goldfish and fighting fish, which trail a veil. look: skin, fins, marks, over, eye (its size), iris.
function builds.veiled(look)
  local side = { { 100, 0 }, { 88, 22 }, { 52, 33 }, { 12, 24 }, { -14, 7, true } }
  return function(swing)
    local function veil(degrees, length)
      return placed(-8, 0, degrees, fin({ { 0, -5, true }, { length * 0.5, -24 }, { length * 0.92, -26 + 4 * swing }, { length * 0.86, -4 }, { length, 16 + 4 * swing },
        { length * 0.55, 22 }, { 0, 5, true } }, look.fins, true))
    end
    return both(veil(146 + 7 * swing, 92) .. placed(62, 24, 118 + 18 * swing, fin(fan(50, 30), look.fins, true))) .. veil(180, 96)
      .. body(side, look.skin, look.marks) .. placed(56, 0, 180, fin(blade(62, 12), look.fins)) .. (look.over or "")
      .. both(eye(80, 19, look.eye or 8, look.iris))
  end
end

-- look: skin, shell, plates = {face, seam, boss}, over. Without plates the shell is smooth, and has `marks`.
function builds.turtle(look)
  local skin = merge(look.skin, { rim = 1.6 })
  local function plate(x, y, r)
    local corners = each(6, function(i) return { x + r * math.cos(i * math.pi / 3 + math.pi / 6), y + r * math.sin(i * math.pi / 3 + math.pi / 6), true } end)
    return draw.inked(draw.loop(corners), look.plates[1], look.plates[2], 2.4) .. spot(x, y, r * 0.5, r * 0.5, look.plates[3], 0.8)
  end
  return function(swing)
    local marks = look.marks or repeated(-38, 22, 30, function(x) return plate(x, 0, 17) end) .. both(repeated(-53, 37, 30, function(x) return plate(x, 26, 17) end))
    return placed(-62, 0, 180, fin(blade(26, 12), skin))
      .. both(placed(30, 30, 88 + 28 * swing, fin(blade(66, 32), skin) .. spot(22, 0, 5, 4, skin[3], 0.4) .. spot(36, 3, 4, 3, skin[3], 0.4))
        .. placed(-46, 26, 138 - 14 * swing, fin(fan(38, 26), skin)))
      .. body({ { 96, 0 }, { 86, 14 }, { 66, 17 }, { 44, 12, true } }, skin) .. both(eye(81, 11, 4.5))
      .. body({ { 54, 0 }, { 38, 36 }, { -6, 49 }, { -50, 32 }, { -70, 0 } }, look.shell, marks) .. (look.over or "")
  end
end

-- look: skin, the colours of its shoulders' `patch` and of its `dots`, marks.
function builds.ray(look)
  local back, flank, edge = table.unpack(look.skin)
  return function(swing)
    local tip = 88 + 14 * swing
    local marks = (look.marks or "") .. both(draw.shape(draw.loop { { 56, 12, true }, { 44, 42 }, { 22, 50, true }, { 32, 24 } }, look.patch, 'opacity="0.85"')
      .. repeated(0, 7, 1, function(i) return spot(14 - i % 3 * 11, 14 + i * tip / 13, 2.4, 2.4, look.dots) end))
    return line(("M-30 0Q-70 %g -104 %g"):format(8 * swing, -5 * swing), back, 3.5)
      .. both(placed(66, 15, 4, fin(fan(26, 12), { back, flank, edge })) .. placed(-24, 8, 160, fin(fan(26, 16), { back, back, edge })))
      .. body({ { 70, 0 }, { 68, 20 }, { 48, tip * 0.58 }, { -4 - 6 * swing, tip, true }, { -2, tip * 0.52 }, { -22, 18 }, { -36, 0 } }, { back, flank, edge, rim = 1.5 }, marks)
      .. line("M52 0H-28", edge, 3, 0.35) .. both(eye(62, 20, 3.6))
  end
end

-- look: the colours of its `bell`, `arms` and `light`; over.
function builds.jelly(look)
  return function(swing, turn)
    local function strand(y, reach)
      local path = ("M34 %g"):format(y)
      for x = 28, -reach, -6 do path = path .. ("L%g %.1f"):format(x, y * (0.8 + (34 - x) / 500) + math.sin(turn + x / 16 + y) * (34 - x) / 16) end
      return path
    end
    local width = 54 + 6 * swing
    local bell = draw.outline { { 94 - 3 * swing, 0 }, { 80, width * 0.62 }, { 42, width }, { 20, width * 0.9, true }, { 14, width * 0.6 }, { 21, width * 0.35, true }, { 12, 0 } }
    return draw.glow(52, 0, 58, look.bell)
      .. repeated(-45, 45, 15, function(y) return line(strand(y, 100), look.light, 1.8, 0.85) end)
      .. repeated(-18, 18, 12, function(y) return line(strand(y, 66), look.arms, 8, 0.75) .. line(strand(y, 66), look.light, 2.5, 0.9) end)
      .. draw.shape(bell, look.bell, 'opacity="0.78"')
      .. draw.within(bell, draw.glow(62, 0, 46, look.light) .. both(line("M92 0Q60 18 18 20M92 0Q72 40 22 46", "#fff", 1.5, 0.5)))
      .. line(bell, look.light, 2.2) .. (look.over or "") .. both(eye(44, 15, 5))
  end
end

-- Puts things on a spine that winds with the beat, and is still at the head.
local function winding(turn, reach)
  local function spine(x) return math.sin(turn + x / 17) * math.min(reach, (74 - x) / 4) end
  return function(x, content) return placed(x, spine(x), math.deg(math.atan(spine(x + 0.5) - spine(x - 0.5))), content) end, spine
end

-- look: the colours of its `scales` and of its `flame`.
function builds.dragon(look)
  local scales, flame = merge(look.scales, { rim = 0.7 }), merge(look.flame, { rim = 0.5 })
  local light, middle, dark = table.unpack(scales)
  local function girth(x) return math.min(9.5, 3 + (x + 88) / 11) end
  local claw = line("M0 6l-5 9l6 6", dark, 5) .. line("M0 6l-5 9l6 6", middle, 3.8) .. line("M1 21l5 -1M1 21l4 4M1 21l-1 5", "#fff8d6", 1.4)
  return function(swing, turn)
    local on = winding(turn, 15)
    return on(-86, repeated(150, 210, 20, function(degrees) return placed(0, 0, degrees, fin(blade(21, 8), flame)) end)) .. on(40, both(claw)) .. on(-34, both(claw))
      .. repeated(-80, 60, 7, function(x) return on(x, both(placed(0, girth(x) - 3, 140, fin(blade(11, 5), flame)))) end)
      .. repeated(-88, 68, 3, function(x)
        local r = girth(x)
        return on(x, spot(0, 0, r * 0.8 + 0.6, r + 0.6, dark) .. spot(0.4, 0, r * 0.8, r, middle) .. spot(0.4, 0, r * 0.8, r * 0.62, light) .. line("M-4 0h4", flame[1], 1.8))
      end)
      .. both(repeated(115, 175, 20, function(degrees) return placed(74, 5, degrees + 4 * swing, fin(blade(22, 9), flame)) end)
        .. line(("M98 4Q108 %g 88 %g T66 %g"):format(20, 22 + 2 * swing, 32 - 4 * swing), "#fff3b0", 0.9))
      .. body({ { 103, 0 }, { 100, 6.5 }, { 91, 6.5 }, { 80, 12.5 }, { 69, 8 }, { 66, 0 } }, scales)
      .. both(line("M77 5L56 12M66 8.5l-4 8", dark, 3.2) .. line("M77 5L56 12M66 8.5l-4 8", "#fff8d6", 2) .. spot(99, 3, 1, 1, dark) .. eye(84, 6.5, 2, "#ff4a2e"))
  end
end

-- Eels and ribbon fish. look: skin, girth, the colours of its `fringe` and `dots`, and its `head(swing)`.
function builds.eel(look)
  return function(swing, turn)
    local on, spine = winding(turn, 11)
    local function ribbon(width)
      local function edge(x, side) return { x, spine(x) + side * width * math.min(1, 0.1 + (x + 104) / 90) } end
      local points = each(19, function(i) return edge(86 - i * 10, 1) end)
      return draw.loop(merge(points, each(19, function(i) return edge(i * 10 - 114, -1) end)))
    end
    return draw.shape(ribbon(look.girth + 6), look.fringe, 'opacity="0.8"') .. draw.inked(ribbon(look.girth), look.skin[2], look.skin[3], 1.2)
      .. draw.shape(ribbon(look.girth * 0.55), look.skin[1])
      .. repeated(-90, 60, 12, function(x) return on(x, draw.glow(0, 0, look.girth * 0.45, look.dots)) end) .. look.head(swing)
  end
end

return builds
