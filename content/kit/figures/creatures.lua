-- Figures seen from the side, which look to the right: four-legged beasts, dragons and serpents, and birds.

local gear = require "gear"
local heads = require "heads"
local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, oval, at, limb, tongue = ink.blob, ink.oval, ink.at, ink.limb, ink.tongue
local sway, poses, hold = rig.sway, rig.poses, rig.hold
local BONE, LINE = ink.BONE, ink.LINE

local creatures = {}

local function eye(x, y, iris) return at(x, y, 0, heads.eyes.fierce(iris), { -0.95, 0.95 }) end
local function teeth(from, to, y, length) return ink.all((to - from) // 9 + 1, function(i) return at(from + (i - 1) * 9, y, length > 0 and 180 or 0, solid(tongue(math.abs(length), 6), ink.WHITE)) end) end
local function jawOf(length, c) return teeth(length - 26, length - 6, 2, -9) .. solid(blob(("-8,-6 %g,0! %g,11 10,18"):format(length, length - 8)), c.belly) end
local function tuft(count, length, colour, from, to) return ink.fan(count, solid(tongue(length, length * 0.42, -length * 0.2), colour, fill(tongue(length * 0.7, length * 0.16), ink.light(colour), 0.7)), from, to) end

-- Each gives the skull, with the neck at the origin, and the lower jaw.
creatures.heads = {
  cat = function(c)
    return solid(blob "-14,-30! -12,-58 8,-54 14,-36!", c.skin, spot(-1, -45, 5, 8, "#ffb0b8")) .. teeth(44, 54, 8, 13)
      .. solid(blob "-26,-8 -8,-38 28,-38 48,-20 66,-10 62,8 30,12 4,26 -24,24! -16,14!", c.skin, spot(48, 4, 24, 11, c.belly) .. spot(-4, 22, 24, 12, c.belly) .. c.marks)
      .. solid(blob "56,-15! 68,-11 63,-2!", ink.BLACK) .. eye(30, -17, c.iris) .. line("M46 0l-22 -2M46 3l-20 6", ink.WHITE, 1), jawOf(42, c)
  end,
  dog = function(c)
    return solid(blob "-18,-24! -20,-70! 10,-36!", c.skin, fill("M-12 -32L-15 -56L2 -36Z", "#ffb0b8")) .. teeth(48, 68, 6, 10)
      .. solid(blob "-26,-8 -6,-36 26,-34 44,-18 80,-12 76,6 30,12 2,26 -32,26! -20,12!", c.skin, spot(44, 10, 44, 11, c.belly)) .. solid(oval(78, -9, 7, 6), ink.BLACK) .. eye(26, -16, c.iris), jawOf(56, c)
  end,
  bull = function(c)
    local horn = solid(blob "0,-26! 2,-52 24,-72 54,-72! 26,-56 20,-28!", c.horn)
    return at(14, -2, 8, horn) .. solid(blob "-24,-10 -2,-38 32,-32 62,-4 68,18 44,26 0,24", c.skin, spot(62, 12, 20, 22, c.belly)) .. at(-8, 0, 0, horn)
      .. solid(blob "-8,-18! -32,-30 -44,-18! -26,-8", c.skin) .. spot(58, 6, 3.5, 5, LINE) .. cord("M60 10C78 22 62 40 54 22", ink.GOLD, 3) .. eye(28, -10, c.iris), jawOf(40, c)
  end,
  dragon = function(c)
    local antler = cord("M6 -30Q-10 -56 -44 -68M-12 -51L-8 -74M-28 -62L-46 -50", c.horn, 6)
    return at(-6, -2, 0, tuft(6, 62, c.mane, -160, -40)) .. at(14, -2, 12, antler) .. teeth(40, 76, 7, 11)
      .. solid(blob "-22,-6 -4,-34 28,-38 44,-22 64,-22 78,-32 90,-16 82,7 34,11 2,24", c.skin, spot(54, 10, 44, 9, c.belly) .. line("M48 -20q4 6 0 12M57 -20q4 6 0 12", ink.dark(c.skin), 1.5))
      .. antler .. spot(79, -18, 3.5, 3, LINE) .. eye(28, -17, c.iris) .. at(38, -24, -68, solid(tongue(40, 12, 8), c.mane)) .. cord("M78 -4C104 6 84 44 52 40S20 56 24 66", c.horn, 2),
      at(30, 12, 0, tuft(3, 28, c.mane, 180, 240)) .. jawOf(62, c)
  end,
  snake = function(c)
    return teeth(52, 52, 5, 16) .. solid(blob "-22,-4 0,-28 36,-26 68,-8 66,6 28,10 -4,22", c.skin, spot(36, 12, 44, 9, c.belly) .. ink.scales(-20, -26, 20, 0, 9, ink.edge(c.skin)))
      .. spot(60, -7, 2, 1.6, LINE) .. eye(30, -11, c.iris), line("M30 0Q60 4 74 0l10 -6m-10 6l10 6", ink.RUBY, 2.5) .. solid(blob "-8,-6 48,0! 40,9 10,15", c.belly)
  end,
  crocodile = function(c)
    return teeth(36, 108, 6, 10) .. solid(blob "-22,-4 -2,-26 24,-36 42,-18 96,-14 110,-22 120,-8 112,7 30,11 0,22", c.skin, ink.scales(-20, -14, 110, -4, 10, ink.edge(c.skin)))
      .. spot(110, -13, 3, 2.4, LINE) .. eye(24, -20, c.iris), teeth(30, 66, 2, -9) .. jawOf(98, c)
  end,
}

local MARKS = {
  stripes = function(colour) return ink.all(9, function(i) return at(i * 21 - 106, -52, 172, fill(tongue(44 + i % 2 * 16, 12, 7), colour)) end) end,
  spots = function(colour) return ink.all(26, function(i) return line(("M%g %ga5 5 0 1 1 6 3"):format(i * 0.7549 % 1 * 184 - 94, i * 0.5698 % 1 * 66 - 42), colour, 3) end) end,
  scales = function(colour) return ink.scales(-100, -50, 100, 20, 13, colour, 0.8) end,
  plates = function(colour) return line("M-50 -60V50M-6 -60V50M38 -60V50M-100 -6H100", colour, 2.5) .. ink.all(8, function(i) return ink.gem(i * 22 - 104, -16, 2.5, ink.SILVER) end) end,
}

local function coloursOf(spec)
  local c = { skin = spec.skin, belly = spec.belly or ink.light(spec.skin, 0.7), mane = spec.mane or ink.RUBY, horn = spec.horn or BONE, iris = spec.iris or ink.GOLD }
  c.marks = spec.marks and MARKS[spec.marks](spec.markColour or ink.edge(spec.skin)) or ink.nothing
  return c
end

local function headParts(kind, c, part)
  local skull, jaw = creatures.heads[kind](c)
  local name = part.name or "head"
  return { merge(part, { name = name, z = 4, art = skull }), { name = name .. "Jaw", on = name, at = { 14, 10 }, turn = 6, z = 3.5, art = jaw, sway = { 4 } } }
end

local function finished(spec, figure) return rig.figure { rig.figure(figure), itemsOf(spec), motions = spec.motions, hit = spec.hit } end

local ROAR = { head = -22, headJaw = 32 }

local function wingParts(spec, place)
  local art = spec.wings and gear.wing(table.unpack(spec.wings))
  return art and {
    { name = "farWing", on = "body", at = { -place[1] - 14, place[2] }, turn = -36, mirrored = true, z = -3, scale = 0.85, art = art, sway = { 20, pace = 2, phase = 0.05 } },
    { name = "wing", on = "body", at = { -place[1], place[2] }, turn = -8, mirrored = true, z = 3, art = art, sway = { 24, pace = 2 } },
  } or false
end

local function legParts(name, x, z, c, spec, hind)
  local skin = z < 0 and ink.dark(c.skin, 0.4) or c.skin
  local foot = spec.hooves and metal(blob "-10,36! 10,36! 15,52! -11,52!", ink.GOLD)
    or solid(blob "-10,38 6,34 21,42 20,52! -10,52!", skin, line("M8 45v7M14 44v8", ink.edge(skin), 1.4))
  return {
    { name = name, on = "body", at = { x, 6 }, turn = hind and -14 or 4, z = z, art = solid(limb(44, hind and 26 or 19, 11, 2), skin, at(0, 20, 0, c.marks, 0.8)) },
    { name = name .. "Shin", on = name, at = { 0, 42 }, turn = hind and 20 or -4, z = z - 0.1,
      art = (spec.mane and at(-4, 30, 0, tuft(2, 26, c.mane, -80, -40))) .. solid(limb(40, 11, 8.5), skin) .. foot },
  }
end

local WALK = { seconds = 2, loops = true, sway("body", 2.5, { channel = "y", pace = 4 }) }
for _, leg in ipairs { { "fore", 0 }, { "farFore", 0.5 }, { "hind", 0.6 }, { "farHind", 0.1 } } do -- when each steps
  local name, phase = table.unpack(leg)
  WALK[#WALK + 1] = sway(name, 22, { pace = 2, phase = phase })
  WALK[#WALK + 1] = sway(name .. "Shin", 16, { pace = 2, phase = phase + 0.2 })
end

-- For whatever a beast does before it walks on, so that its legs don't jump then.
creatures.stance = rig.stance(WALK)

-- Further heads on long necks, each { x, y, turn }: where the neck's end is, and how it leans.
local function neckParts(i, place, kind, c)
  local name, x, y = "neck" .. i, place[1], place[2]
  return { { name = name, on = "body", at = { 62, -18 }, z = -1 - i / 10, sway = { 5, pace = 2, phase = i / 3 }, art = cord(("M0 0Q%g %g %g %g"):format(x * 0.2, y * 0.8, x, y), c.skin, 30) },
    headParts(kind, c, { name = "head" .. i, on = name, at = { x, y }, turn = place[3], scale = 1.05, sway = { 7, pace = 2, phase = i / 4 } }) }
end

-- skin, belly, iris, horn; head, of `creatures.heads`; marks, markColour; mane, a colour; hooves; wings, as for `gear.wing`; necks.
function creatures.beast(spec)
  local c = coloursOf(spec)
  local reared = merge(ROAR, { body = { turn = -24, y = -22 }, fore = -50, foreShin = 70, farFore = -30, farForeShin = 70, hind = 24, farHind = 24 })
  local leaping = merge(ROAR, { whole = { x = 70, y = -36 }, fore = -70, farFore = -56, hind = 66, farHind = 54 })
  return finished(spec, {
    hit = { -95, -70, 135, 80 },
    motions = { swim0 = WALK, standby0 = { seconds = 2, creatures.stance, hold(reared) }, dead0 = { seconds = 1.5, rig.tremble(5), poses { { 0, {} }, { 0.2, reared } } },
      strike = { seconds = 1, creatures.stance, poses { { 0, {} }, { 0.3, { whole = { x = -20, stretch = -0.12 } } }, { 0.55, leaping }, { 1, {} } } } },
    { name = "tail", on = "body", at = { -82, -18 }, z = -1, sway = { 14, pace = 2 },
      art = cord("M0 0C-36 6 -34 -40 -58 -52", c.skin, 10) .. (spec.mane and at(-54, -50, 0, tuft(3, 44, c.mane, -80, -10))) },
    legParts("farFore", 62, -2, c, spec), legParts("farHind", -46, -2, c, spec, true),
    { name = "body", art = (spec.mane and ink.all(5, function(i) return at(i * 22 - 60, -30 - i, -40, solid(tongue(30, 16, -6), c.mane)) end))
      .. solid(blob "-90,-8 -64,-38 -6,-32 48,-46 84,-34 88,8 50,38 -10,26 -66,28", c.skin, spot(14, 40, 84, 20, c.belly) .. c.marks) },
    legParts("fore", 48, 1, c, spec), legParts("hind", -60, 1, c, spec, true),
    wingParts(spec, { 24, -30 }),
    spec.mane and spec.head ~= "dragon" and { name = "mane", on = "head", z = 3, art = tuft(8, 62, c.mane, -210, -10), sway = { 4, pace = 2 } } or false,
    each(spec.necks or {}, function(place, i) return neckParts(i, place, spec.head or "cat", c) end),
    headParts(spec.head or "cat", c, { on = "body", at = { 80, -36 }, scale = 1.2, sway = { 4, pace = 2, phase = 0.2 } }),
  })
end

local SEGMENTS, SPACING = 30, 13

-- Where a segment lies while the wave has gone on by `turn`.
local function spine(i, turn)
  local function height(place) return math.sin(place / 2.9 - turn) * math.min(12 + place * 4, 46) end
  return 170 - i * SPACING, height(i), math.deg(math.atan(height(i - 0.5) - height(i + 0.5), SPACING))
end

-- The same colours. With head = "snake" it has neither legs nor a crest.
function creatures.dragon(spec)
  local c, plain = coloursOf(spec), spec.head == "snake"
  local hide = solid(oval(0, 0, 19, 23), c.skin, fill("M-24 10Q0 6 24 10V30H-24Z", c.belly) .. ink.scales(-22, -22, 22, 0, 10, ink.dark(c.skin, 0.8)))
  local crested = plain and hide or at(0, -17, -34, solid(tongue(26, 15, -5), c.mane)) .. hide
  local claw = at(14, 46, 0, ink.fan(3, solid(tongue(19, 7, 4), c.horn), 70, 170)) .. at(-12, 26, 0, tuft(2, 22, c.mane, -120, -70)) .. cord("M0 0L-12 26L14 46", c.skin, 12)
  local function wave(t, add, beats)
    for i = 0, SEGMENTS do
      local name, _, restY, restTurn = i == 0 and "neck" or "coil" .. i, spine(i, 0)
      local _, y, turn = spine(i, 2 * math.pi * t * beats)
      add(name, "y", y - restY)
      add(name, "turn", (turn - restTurn) * (i == 0 and 0.3 or 1))
    end
  end
  local coils = each(SEGMENTS, function(j)
    local i = SEGMENTS + 1 - j
    local x, y, turn = spine(i, 0)
    return { name = "coil" .. i, at = { x, y }, turn = turn, scale = math.min(1, 0.55 + (SEGMENTS - i) / 30), art = i % 2 == 0 and crested or hide }
  end)
  return finished(spec, {
    hit = { -190, -60, 250, 60 },
    motions = { swim0 = { seconds = 2, loops = true, wave }, standby0 = { seconds = 2, wave, hold(ROAR) }, dead0 = { seconds = 1.5, wave, rig.tremble(6), hold(ROAR, 0.1, 0.9) },
      strike = { seconds = 1, wave, poses { { 0, {} }, { 0.3, merge(ROAR, { whole = { x = -30 } }) }, { 0.5, { headJaw = 36, whole = { x = 60 } } }, { 1, {} } } } },
    not plain and { name = "tail", on = "coil" .. SEGMENTS, scale = 1.8, art = tuft(5, 58, c.mane, -140, -40), sway = { 12, pace = 2 } },
    coils,
    not plain and each({ 6, 18 }, function(i) return { name = "leg" .. i, on = "coil" .. i, at = { 0, 8 }, z = 1, art = claw, sway = { 24, phase = i / 10 } } end),
    { name = "body", on = "coil7" }, wingParts(spec, { 0, -12 }),
    { name = "neck", at = { 170, 0 } }, headParts(spec.head or "dragon", c, { on = "neck", at = { -4, -4 } }),
  })
end

-- skin, belly, iris; mane, the colour of its crest and of the tips of its wings and plumes.
function creatures.bird(spec)
  local c = coloursOf(spec)
  local flight = { seconds = 2, loops = true, sway("whole", 8, { channel = "y", pace = 2, phase = 0.25 }) }
  local plume = cord("M0 0Q-60 10 -110 -4", c.skin, 5) .. at(-96, -1, -84, solid(tongue(66, 30, 6), c.mane, ink.gem(0, -22, 7, c.iris)))
  return finished(spec, {
    hit = { -190, -130, 80, 50 },
    motions = { swim0 = flight, standby0 = { seconds = 2, rig.stance(flight), hold { body = -22, head = -10, wing = { grow = 0.2 } } } },
    each(3, function(i) return { name = "plume" .. i, on = "body", at = { -44, 6 }, turn = i * 18 - 40, z = -1, art = plume, sway = { 8, phase = i / 6 } } end),
    { name = "body", art = cord("M0 24L-14 46l-12 4m12 -4l-6 12", ink.GOLD, 3)
      .. solid(blob "-60,6! -20,-22 24,-22 44,-50 62,-42 54,2 16,30 -24,26", c.skin, spot(30, 18, 40, 22, c.belly) .. ink.scales(-40, -16, 50, 24, 11, ink.dark(c.skin), 0.4)) },
    wingParts({ wings = { "feathers", c.skin, c.mane } }, { 10, -10 }),
    { name = "head", on = "body", at = { 54, -48 }, z = 4, sway = { 5, pace = 2 },
      art = at(-2, -12, 0, tuft(3, 40, c.mane, -80, -10)) .. metal(blob "16,-10! 34,-6 44,8! 16,6!", ink.GOLD) .. solid(oval(2, -4, 20, 17), c.skin) .. at(8, -6, 0, eye(0, 0, c.iris), 0.7) },
  })
end

return creatures
