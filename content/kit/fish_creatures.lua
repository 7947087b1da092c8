-- The builds of what swims and is no fish. Each gives a `picture`. A `skin` is the colours of `draw.body`, `marks` are
-- drawn on the body, and what is `over` it comes last.

local draw = require "fish_art"
local both, body, fin, placed, line, spot, eye = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.spot, draw.eye
local fan, repeated, limb, inked = draw.fan, draw.repeated, draw.limb, draw.inked

local creatures = {}

local function pincer(size, skin, open)
  return draw.scaled(size, placed(14, 2, 12 + open, inked("M0 -5Q20 -4 30 4Q16 12 0 7Z", skin[2], skin[3], 1.6))
    .. inked("M-10 0Q-6 -17 16 -16Q38 -14 46 -1Q30 -6 20 -1Q20 12 4 12Q-8 11 -10 0Z", skin[1], skin[3], 1.8) .. spot(8, -8, 10, 3, "#fff", 0.35))
end

-- look: skin, marks, over; the `shell`'s size, the `reach` of its legs, the size of its `claws`, and their `cuffs`.
function creatures.crab(look)
  local skin, shell, reach = look.skin, look.shell or 1, look.reach or 42
  return function(swing)
    local legs = repeated(0, 3, 1, function(i)
      local step = (i % 2 * 2 - 1) * 9 * swing
      return placed(4 - 13 * i * shell, 34 * shell - i * 3, 82 + i * 22 + step,
        limb(("M0 0L%g -8L%g 6"):format(reach * 0.75, reach * 1.4), skin[2], skin[3], 6 * shell) .. spot(reach * 0.75, -8, 4 * shell, 4 * shell, skin[1]))
    end)
    local arm = limb(("M%g %gL40 54L58 48"):format(16 * shell, 28 * shell), skin[2], skin[3], 9 * shell)
      .. placed(58, 48, -32 + 6 * swing, pincer(look.claws or 1, skin, 10 * swing) .. (look.cuffs and spot(2, -2, 13, 14, look.cuffs) or ""))
    return both(legs .. arm) .. draw.scaled(shell, both(limb("M30 12L48 15", skin[2], skin[3], 4))
      .. body({ { 38, 0 }, { 30, 34 }, { 2, 52, true }, { -30, 36 }, { -46, 0 } }, skin, look.marks) .. (look.over or "") .. both(eye(50, 16, 7.5)))
  end
end

-- A round shield and a long spike. look: skin, marks, over.
function creatures.horseshoe(look)
  return function(swing)
    local spikes = both(repeated(0, 3, 1, function(i) return placed(-14 - i * 9, 32 - i * 6, 140, inked("M0 -4L16 0L0 4Z", look.skin[2], look.skin[3], 1.2)) end))
    return placed(-42, 0, 8 * swing, inked("M0 -6L-64 0L0 6Z", look.skin[2], look.skin[3], 1.6)) .. spikes
      .. body({ { 20, 0 }, { 8, 36, true }, { -30, 24 }, { -48, 8, true } }, look.skin, line("M0 0H-48M-4 14L-40 8M-4 -14L-40 -8", look.skin[3], 1.4, 0.5))
      .. body({ { 98, 0 }, { 80, 42 }, { 34, 62 }, { -18, 56, true }, { 10, 30 }, { 6, 0 } }, look.skin,
        line("M88 0H8", look.skin[3], 2, 0.4) .. both(line("M76 22Q44 34 14 26M90 10Q70 54 4 52", look.skin[3], 1.6, 0.4)) .. (look.marks or ""))
      .. (look.over or "") .. both(eye(62, 27, 7))
  end
end

-- look: skin, marks, and the size of its `claws`, if it has any.
function creatures.shrimp(look)
  local skin = look.skin
  return function(swing)
    local function bend(i) return 2.2 * swing * i end
    local tail = placed(-72, bend(5), 180, repeated(-36, 36, 24, function(degrees) return placed(0, 0, degrees, fin(fan(32, 16), { skin[1], skin[2], skin[3] })) end))
    local rings = repeated(5, 1, -1, function(i) return placed(2 - i * 14, bend(i), 0, body({ { 12, 0 }, { 8, 21 - i * 1.8 }, { -8, 19 - i * 1.8 }, { -11, 0 } }, skin)) end)
    local legs = repeated(0, 3, 1, function(i) return placed(30 - i * 11, 16, 88 + i * 14 + (i % 2 * 2 - 1) * 12 * swing, limb("M0 0L16 -4L30 4", skin[2], skin[3], 2.4)) end)
    local claw = look.claws and limb("M36 14L46 38L60 38", skin[2], skin[3], 7) .. placed(62, 38, -18 + 6 * swing, pincer(look.claws, skin, 8 * swing)) or ""
    return tail .. both(legs .. claw .. line(("M68 4Q%g 30 60 %gT-40 %g"):format(120, 54 + 3 * swing, 62 - 5 * swing), skin[2], 1.6)) .. rings
      .. body({ { 80, 0, true }, { 58, 14 }, { 24, 24 }, { -6, 20 }, { -10, 0 } }, skin, look.marks) .. both(eye(56, 14, 6))
  end
end

-- An arm from the origin along -x, which thins out and curls.
local function arm(length, width, turn, skin, suckers)
  local function on(t) return -length * t, math.sin(turn + t * 5) * 13 * t end
  local function side(i, sign)
    local x, y = on(i / 8)
    return { x, y + sign * width * (1.03 - i / 8), i == 8 }
  end
  local outline = draw.loop(merge(each(9, function(i) return side(i - 1, 1) end), each(8, function(i) return side(8 - i, -1) end)))
  return inked(outline, skin[1], skin[3], 1.4) .. repeated(2, 7, 1, function(i)
    local x, y = on(i / 8)
    return spot(x, y, width * (0.6 - i * 0.055), width * (0.6 - i * 0.055), suckers)
  end)
end

-- look: skin, marks, over, the colour of its `suckers`, and of a `web` between its arms; `ears`.
function creatures.octopus(look)
  return function(swing, turn)
    local spread = 19 + 4 * swing
    local arms = both(repeated(3.5, 0.5, -1, function(i) return placed(14, 4, -i * spread, arm(112 - i * 8, 11, turn + i, look.skin, look.suckers)) end))
    local web = look.web and draw.shape(draw.outline { { 30, 0 }, { -6, 66 + 4 * swing, true }, { -22, 44 }, { -50, 46, true }, { -46, 20 }, { -66, 12, true }, { -54, 0 } }, look.web) or ""
    local ears = look.ears and both(placed(68, 30, 70 + 25 * swing, fin(fan(36, 28), look.skin))) or ""
    return web .. arms .. ears .. body({ { 100, 0 }, { 86, 32 }, { 48, 42 }, { 14, 32 }, { 0, 0 } }, look.skin, look.marks) .. (look.over or "")
      .. both(eye(28, 19, 10, look.iris))
  end
end

-- look: skin, marks, the colour of its `suckers`.
function creatures.squid(look)
  local skin = merge(look.skin, { rim = 1.2 })
  return function(swing, turn)
    return both(placed(-6, 4, -16 - 3 * swing, arm(102, 3.5, turn + 2, skin, look.suckers))
        .. repeated(3.5, 0.5, -1, function(i) return placed(-4, i * 2, -i * (8 + 2 * swing), arm(78 - i * 3, 5, turn + i, skin, look.suckers)) end))
      .. body({ { 106, 0, true }, { 82, 24 }, { 62, 36 + 4 * swing, true }, { 50, 10 }, { 48, 0 } }, { skin[2], skin[1], skin[3], rim = 1.2 })
      .. body({ { 18, 0 }, { 10, 15 }, { -8, 13 }, { -14, 0 } }, skin)
      .. body({ { 98, 0, true }, { 66, 13 }, { 32, 19 }, { 10, 17, true }, { 12, 0 } }, skin, look.marks) .. both(eye(0, 12, 5.5, look.iris))
  end
end

-- A furry animal that paddles. look: skin, marks, over; the colours of its `paws`, `ears` and `muzzle`; its `girth`; its
-- `tail`, along +x; the length of `longEars`; what is on its `face`.
function creatures.beast(look)
  local skin, girth = look.skin, look.girth or 32
  local paws, ears = look.paws or skin[2], look.ears or skin[2]
  local function leg(x, degrees) return placed(x, girth - 12, degrees, limb("M0 0H30", paws, skin[3], 17) .. line("M35 -4h4M36 0h4M35 4h4", skin[3], 1.2)) end
  return function(swing)
    local ear = look.longEars and placed(56, 14, 152 + 6 * swing, fin(fan(look.longEars, 22), { skin[1], skin[2], skin[3] }) .. spot(look.longEars * 0.6, 0, 17, 4.5, ears))
      or spot(52, 28, 13, 13, skin[3]) .. spot(52, 28, 11.5, 11.5, ears)
    return placed(-56, 0, 180 + 12 * swing, look.tail or "") .. both(leg(22, 62 + 30 * swing) .. leg(-40, 128 - 22 * swing))
      .. body({ { 50, 0 }, { 32, girth - 5 }, { -14, girth }, { -52, girth - 8 }, { -66, 0 } }, skin, look.marks)
      .. (look.longEars and "" or both(ear)) .. body({ { 100, 0 }, { 90, 21 }, { 64, 31 }, { 42, 22 }, { 36, 0 } }, skin, look.face) .. (look.longEars and both(ear) or "")
      .. spot(91, 0, 10, 12, look.muzzle or "#fff8ec") .. spot(97, 0, 4, 5.5, "#2a1a1a") .. (look.over or "") .. both(eye(76, 14, 5))
  end
end

-- Alligators and salamanders. look: skin, marks, over, the outline of the `head`, and its `eye` = {x, y, size, iris}.
function creatures.lizard(look)
  local skin = merge(look.skin, { rim = 1.3 })
  local function leg(x, degrees)
    return placed(x, 12, degrees, limb("M0 0L17 0L25 -10", skin[2], skin[3], 8) .. limb("M25 -10l8 -4M25 -10l3 -9M25 -10l-4 -8", skin[2], skin[3], 2))
  end
  return function(swing)
    return both(leg(30, 88 + 24 * swing) .. leg(-18, 118 - 24 * swing))
      .. body({ { 60, 0 }, { 44, 16 }, { 6, 22 }, { -30, 14 }, { -70, 8 }, { -106, 0, true } }, skin, look.marks)
      .. body(look.head, skin) .. (look.over or "") .. both(eye(table.unpack(look.eye)))
  end
end

-- A bird in flight. look: skin, marks, over; the colours of its `wings`, of their `tips` and of its `beak`; its `head`'s
-- skin and the length of its `neck`; its `tail(swing)`.
function creatures.bird(look)
  local skin, head, neck = look.skin, look.head or look.skin, look.neck or 0
  return function(swing)
    local span = 74 + 14 * swing
    local function feathers(length, colours)
      return repeated(6, 0, -1, function(i)
        return placed(26 - i * 3, 12 + (6 - i) * span / 15, 96 + i * 11, fin(fan(span * length * (1 - i * 0.04), 17), merge(colours, { rim = 1 })))
      end)
    end
    return look.tail(swing) .. both(feathers(0.68, { look.wings, look.tips, skin[3] }) .. feathers(0.36, { skin[1], look.wings, skin[3] }))
      .. limb(("M30 0H%g"):format(52 + neck), head[1], head[3], 11) .. body({ { 46, 0 }, { 30, 18 }, { -4, 21 }, { -34, 10 }, { -44, 0 } }, skin, look.marks)
      .. placed(58 + neck, 0, 0, inked("M8 -5.5L28 0L8 5.5Z", look.beak, skin[3], 1.2) .. body({ { 15, 0 }, { 8, 11 }, { -8, 11 }, { -14, 0 } }, head)
        .. (look.over or "") .. both(eye(5, 8, 3)))
  end
end

-- A butterfly or a dragonfly. look: skin, the `length` of its body, and a `front` and a `hind` wing, each drawn along +x.
function creatures.insect(look)
  return function(swing)
    local wings = placed(22, 4, 112, look.hind) .. placed(36, 4, 76, look.front)
    return ('<g transform="scale(1 %g)">%s</g>'):format(0.84 + 0.16 * swing, both(wings))
      .. body({ { 58, 0 }, { 40, 11 }, { 10, 7 }, { 14 - look.length, 4 }, { 8 - look.length, 0 } }, look.skin,
        repeated(20 - look.length, 6, 12, function(x) return line(("M%d -9v18"):format(x), look.skin[3], 2) end))
      .. both(line("M64 3Q82 4 92 18", look.skin[3], 2) .. eye(60, 8, 7))
  end
end

-- A boat under oars. look: skin, the number of `oars` on a side, and what is on its `deck`.
function creatures.boat(look)
  local skin = merge(look.skin, { rim = 1.4 })
  return function(swing)
    local oars = repeated(1, look.oars, 1, function(i)
      return placed(60 - 120 * i / (look.oars + 1), 22, 100 + 22 * swing, limb("M0 0H30", "#d9a860", skin[3], 1.6) .. limb("M28 0H40", "#d9a860", skin[3], 4.5))
    end)
    local hull = { { 104, 0, true }, { 70, 20 }, { 0, 29 }, { -70, 25 }, { -96, 16, true } }
    return both(oars .. line("M100 6Q70 34 20 40", "#fff", 2.5, 0.35 + 0.15 * swing)) .. body(hull, skin)
      .. draw.scaled(0.84, inked(draw.outline(hull), "#c89456", skin[3], 1.4)
        .. draw.within(draw.outline(hull), repeated(-24, 24, 8, function(y) return line(("M-100 %dH104"):format(y), "#7a4a20", 0.8, 0.6) end)))
      .. look.deck
  end
end

return creatures
