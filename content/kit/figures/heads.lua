-- Heads seen from the front, about their middle, some 90 steps across. `heads.parts` puts one together from the tables here.

local gear = require "gear"
local ink = require "ink"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both
local GOLD, LINE, BONE = ink.GOLD, ink.LINE, ink.BONE

local heads = {}

-- The right eye, in the colour of its iris.

local function open(path, iris, x, radius)
  return fill(path, "#ffffff") .. ink.within(path, spot(x, 0, radius, radius + 1, iris) .. spot(x, 0, radius * 0.55, radius * 0.65, LINE)
    .. spot(x, -9, 16, 5, LINE, 0.25) .. spot(x - 1.8, -2, 1.7, 1.7, "#ffffff")) .. line(path, LINE, 1.5)
end

local function sparkling(iris)
  local white = blob "-10,5 -9,-6 0,-13 9,-9 12,2 8,12 0,14 -7,12"
  local ball = ink.wash(oval(0.5, 1.5, 8.8, 11.2), ink.dark(iris, 0.9), iris) .. spot(0.5, 1, 4, 5.6, LINE) .. spot(0.5, 9.5, 4.6, 2.4, ink.light(iris, 0.7), 0.7)
  return fill(white, "#ffffff") .. ink.within(white, ball .. spot(0, -13, 16, 6, LINE, 0.28) .. spot(-3, -4, 3.2, 3.8, "#ffffff") .. spot(4, 6, 1.7, 1.9, "#ffffff"))
    .. fill(blob "-12,3! -10,-8 0,-15.5 10,-11.5 18,-9! 13,-4 12.5,1! 8,-8 0,-11.5 -8,-5", LINE) .. line("M-6 13.5Q1 16 8 12.5", LINE, 1.2, 0.6)
end

local SLANTED = "M-10 3L13 -7Q14 6 3 7Q-6 8 -10 3Z"

heads.eyes = {
  calm = function(iris) return open("M-10 3Q-3 -8 12 -3Q7 8 -10 3Z", iris, 0, 5) .. line("M-10 3Q-3 -8 14 -4", LINE, 2.8) end,
  fierce = function(iris) return open(SLANTED, iris, 1, 4.6) .. line("M-11 3L14 -7.5", LINE, 3.2) end,
  round = function(iris) return open(oval(0, 0, 9, 10), iris, -1, 6) end,
  lovely = function(iris) return open("M-9 4Q-8 -9 3 -8Q11 -7 11 2Q4 11 -9 4Z", iris, 0, 6.4) .. line("M-9 2Q-6 -10 4 -8.5Q10 -7 15 -8M11 -3l5 -1", LINE, 2.8) end,
  glowing = function(iris) return ink.glow(1, 1, 20, iris) .. fill(SLANTED, ink.light(iris, 0.75)) .. line(SLANTED, iris, 1.8) end,
  laughing = function() return line("M-9 3Q0 -9 11 3", LINE, 3.4) end,
  sparkling = sparkling,
}

heads.brows = {
  fine = function(hair) return fill("M7 -9Q20 -19 35 -14Q21 -15 8 -6Z", hair) end,
  stern = function(hair) return solid(blob "4,-3! 8,-11 24,-17 40,-25! 31,-12 16,-7", hair) end,
  bushy = function(hair) return solid(blob "6,-10 18,-19 34,-15 46,2! 30,-8 16,-8", hair) end,
  none = function() return ink.nothing end,
}

local function gape(path, teeth) return fill(path, "#5c0f1e") .. ink.within(path, spot(0, 38, 9, 6, "#f0607a") .. teeth) .. line(path, LINE, 1.8) end

heads.mouths = {
  smile = line("M-8 27Q0 33 8 27", "#7a2a22", 2.2),
  stern = line("M-8 30Q0 26 8 30", "#7a2a22", 2.4),
  lips = fill("M-7 28Q-3 24 0 26Q3 24 7 28Q0 35 -7 28Z", "#e8304c"),
  grin = gape("M-15 23Q0 27 15 23Q11 38 0 38Q-11 38 -15 23Z", fill("M-16 20H16V28Q0 31 -16 28Z", "#ffffff")),
  fangs = gape("M-20 21Q0 28 20 21Q17 39 0 39Q-17 39 -20 21Z", fill("M-22 18H22V26Q0 32 -22 26Z", "#ffffff"))
    .. both(solid(blob "9,37! 12,27 19,15! 20,28 16,36!", BONE)),
  laugh = fill("M-9 28Q0 31 9 28Q8 39 0 39Q-8 39 -9 28Z", "#8a1c2c") .. spot(0, 37, 5, 2.6, "#ff7a88") .. fill("M-7.5 28.6Q0 31 7.5 28.6L6.6 31.4Q0 33.4 -6.6 31.4Z", "#ffffff")
    .. line("M-10 27.6Q0 31 10 27.6", LINE, 1.9),
  none = ink.nothing,
}

-- Faces, in the colour of the skin or fur. Each gives its drawing, and may say where its eyes are, what colour lies around
-- them, and which mouth and brows it has of itself.

local HUMAN, BROAD = even "0,-44 30,-36 42,-8 38,20 22,39 0,45", even "0,-42 30,-36 44,-8 47,20 30,41 0,46"
local BLUSH = both(spot(27, 19, 8, 4.5, "#ff6a6a", 0.28))

local function ear(skin) return solid(oval(43, 5, 7, 11), skin, spot(45, 5, 3, 6, ink.dark(skin), 0.7)) end
local function pointedEar(skin, inner) return solid(blob "14,-36! 28,-58 46,-72! 49,-44 40,-16!", skin, fill(blob "26,-34! 42,-58! 41,-28!", inner)) end
local function nose(skin) return line("M-3.5 17Q0 20 3.5 17", ink.dark(skin, 0.8), 1.8) end
local function snout(y) return solid(even(("0,%g 7,%g 0,%g"):format(y - 4, y - 2, y + 5)), ink.BLACK) .. line(("M-11 %gq6 6 11 -2q5 8 11 2M0 %gv5"):format(y + 11, y + 4), LINE, 1.8) end

heads.faces = {
  human = function(skin) return { both(ear(skin)) .. solid(HUMAN, skin, BLUSH) .. nose(skin) } end,
  plump = function(skin) return { both(at(3, 4, 0, ear(skin))) .. solid(BROAD, skin, BLUSH) .. nose(skin) } end,
  girl = function(skin)
    return { both(ink.flesh(oval(40, 8, 5, 8), skin)) .. ink.flesh(even "0,-44 29,-37 41,-12 39,13 25,33 9,43 0,44.5", skin, both(spot(25, 23, 8, 5, "#ff5a6a", 0.4)))
      .. line("M-1.5 20Q0.5 21.5 2.5 20", ink.dark(skin, 0.8), 1.8), eyes = { 17.5, 8 }, mouth = "laugh", brows = "none" }
  end,
  demon = function(skin)
    local furrows = both(line("M4 -14L7 -26M24 14q8 2 12 10M12 12q6 3 13 0", ink.dark(skin, 0.9), 1.8, 0.7))
    return { both(solid(blob "38,-8! 54,-14 70,-26! 60,4 42,18!", skin, line("M46 4L60 -12", ink.dark(skin), 3))) .. solid(BROAD, skin, furrows)
      .. solid(even "0,5 5,8 11,16 6,20 0,21", skin, both(spot(5, 18, 2.6, 2, LINE))), mouth = "fangs", brows = "stern" }
  end,
  monkey = function(fur)
    local mask = "#ffd9b0"
    return { both(solid(oval(48, 2, 14), fur, spot(49, 3, 8, 8, mask))) .. solid(even "0,-45 30,-38 44,-10 52,14! 41,17 46,31! 26,38 0,46", fur)
      .. solid(even "0,-12! 16,-24 33,-10 29,14 25,32 0,43", mask, both(spot(18, 1, 15, 14, "#f0503c", 0.55) .. spot(3, 17, 1.4, 1.8, LINE))), around = "#f5a07c", mouth = "grin" }
  end,
  ape = function(fur)
    local mask = ink.mix(fur, "#b9a8b0", 0.5)
    return { solid(even "0,-58 20,-46 42,-16 50,18 34,42 0,50", fur) .. solid(even "0,-10! 18,-20 35,-8 29,12 32,30 0,46", mask, both(spot(5, 15, 3.4, 2.6, LINE))),
      around = mask, mouth = "fangs", brows = "stern" }
  end,
  pig = function(skin)
    return { both(solid(blob "30,-32! 58,-34 78,-4 66,26! 52,6 40,-2!", skin, spot(60, -6, 8, 16, "#f0708a", 0.5))) .. solid(BROAD, skin, BLUSH) .. line("M-14 35Q0 43 14 35", LINE, 2)
      .. solid(oval(0, 20, 17, 12), ink.mix(skin, "#ff6a8a", 0.4), both(spot(6, 20, 3, 5, "#6a1a2a"))), eyes = { 20, -2 }, mouth = "none" }
  end,
  bull = function(fur)
    return { both(solid(blob "36,-14! 56,-16 72,-4! 54,6 38,4!", fur)) .. solid(even "0,-44 32,-36 41,-6 32,26 0,44", fur)
      .. solid(even "0,10 22,14 31,32 20,48 0,51", ink.light(fur, 0.5), both(spot(12, 27, 4.5, 5.5, LINE)) .. line("M-18 41Q0 37 18 41", LINE, 2))
      .. cord("M-9 31C-20 58 20 58 9 31", GOLD, 3.5), eyes = { 20, -3 }, mouth = "none", brows = "stern" }
  end,
  panda = function(fur)
    return { both(solid(oval(35, -35, 16), ink.BLACK)) .. solid(BROAD, fur, both(at(20, 5, -28, spot(0, 0, 14, 18, ink.BLACK)))) .. snout(20), around = ink.BLACK, mouth = "none", brows = "none" }
  end,
  fox = function(fur)
    return { both(pointedEar(fur, "#ffd0d8")) .. solid(even "0,-42 30,-34 42,-6 58,14! 44,18 48,28! 22,36 0,45", fur, fill(even "0,8! 22,14 60,8! 40,50 0,52", "#fffaf0")) .. snout(22), mouth = "none" }
  end,
  skull = function(bone)
    return { solid(even "0,22 22,22! 21,42 0,48", bone) .. solid(even "0,-45 32,-36 43,-6 37,18 25,22! 22,33! 0,35", bone,
      both(fill(blob "6,2 18,-8 32,-6 31,10 16,15", LINE) .. line("M5 26v9M14 25v9", LINE, 1.6)) .. fill("M0 12L6 23H-6Z", LINE) .. line("M12 -44l-4 12l7 7", LINE, 1.4)),
      around = LINE, mouth = "none", brows = "none" }
  end,
  machine = function(plate)
    return { both(metal(oval(44, 2, 9, 17), ink.STEEL)) .. metal(even "0,-46! 28,-42! 42,-18! 38,24! 16,46! 0,46!", plate, fill(even "0,-6! 36,-13! 32,13! 0,15!", LINE))
      .. metal(even "0,15! 20,21! 13,44! 0,47!", ink.SILVER, line("M-8 26v13M0 24v17M8 26v13", LINE, 1.8)), around = LINE, mouth = "none", brows = "none" }
  end,
}

-- Hair and hats give what lies in front of the face, and perhaps what lies behind the head and sways. Hair may also give
-- the right one of two locks, which hang from the temples.

local function strands(path, hair) return line(path, ink.light(hair, 0.4), 1.4, 0.6) end
local function parted(hair)
  return solid(even "0,-50 32,-42 46,-12 42,12! 35,-12 18,-24 0,-31!", hair, both(strands("M4 -38Q28 -34 39 -12M8 -45Q32 -40 41 -22", hair)))
end

heads.hairs = {
  short = parted,
  topknot = function(hair) return solid(oval(0, -58, 15), hair) .. parted(hair) .. cord("M-22 -52H22", GOLD, 3) end,
  long = function(hair)
    return both(solid(blob "38,-10 46,16 43,50 35,74! 35,40 33,12", hair)) .. parted(hair),
      solid(even "0,-46 40,-32 53,14 60,66 50,96! 40,78! 26,98! 0,84", hair, both(strands("M44 0Q52 40 50 80", hair)))
  end,
  buns = function(hair) return both(solid(oval(36, -44, 17), hair, strands("M26 -46a10 10 0 1 1 12 10", hair)) .. cord("M22 -42Q30 -26 46 -28", ink.RUBY, 3)) .. parted(hair) end,
  waves = function(hair)
    local fringe = solid(blob "14,-60 38,-49 50,-18 48,14 42,28! 38,6 33,-14! 31,-6 26,0! 23,-14 15,-28! 8,-14 -6,-6 -21,-3! -14,-12 -12,-20! -22,-10 -32,-2 -38,12 -42,28! -49,2 -48,-24 -33,-51 -8,-62", hair,
      strands("M12 -54Q36 -46 42 -10M10 -52Q-8 -34 -18 -10M6 -56Q-28 -44 -41 -2M16 -50Q28 -36 28 -10", hair) .. line("M12 -61Q10 -42 16 -30", ink.dark(hair, 0.7), 1.6, 0.8))
    local mane = solid(even "0,-50 42,-40 57,-2 54,30 66,54 84,60 96,48! 98,76 78,90 60,82! 66,96 60,110 44,112! 46,98 36,88! 34,104 20,114 0,108", ink.dark(hair, 0.28),
      both(line("M46 30Q52 62 80 74M32 44Q36 76 54 98M12 50Q14 86 18 104", ink.light(hair, 0.2), 2, 0.5)))
    return fringe, mane, solid(blob "-10,0 6,0 13,26 6,52 14,72 26,78! 10,88 -6,76 -9,54 -2,28", hair, strands("M0 8Q8 32 0 54Q0 70 10 80", hair))
  end,
  wild = function(hair)
    local function lock(length) return at(0, -26, 0, solid(ink.tongue(length, 34, 12), hair, fill(ink.tongue(length * 0.75, 13, 6), ink.light(hair), 0.6))) end
    return solid(even "0,-50 32,-42 46,-12 43,8! 34,-20! 22,-28! 12,-32! 0,-20!", hair), both(ink.fan(4, lock(58), 128, 42)) .. both(at(0, 0, 16, lock(66)))
  end,
}

heads.beards = {
  moustache = function(hair) return both(solid(blob "1,21! 12,20 22,27 27,42! 17,30 8,26", hair)) end,
  goatee = function(hair) return solid(even "0,36 7,38 8,54 0,80!", hair, strands("M0 42V68", hair)) .. both(fill("M1 21Q18 19 22 44Q15 26 1 25Z", hair)) end,
  long = function(hair) return solid(even "0,35 16,32 36,14! 33,46 18,82 0,108!", hair, both(strands("M6 44Q8 70 2 94M22 40Q20 62 12 80", hair))) .. heads.beards.moustache(hair) end,
  full = function(hair)
    return solid(even "0,40 20,35 34,16 43,2! 50,22 60,32! 46,38 50,56! 32,54 28,72! 14,64 0,82!", hair, both(strands("M8 48L5 66M24 44l2 16M38 30l6 16", hair)))
  end,
}

local function band(colour, gem) return metal(even "0,-34 26,-32 44,-22! 43,-32! 26,-42 0,-45", colour) .. ink.jewel(0, -39, 5.5, gem) end
local function dome(colour, trim)
  return metal(even "0,-62 32,-50 48,-16 50,24! 37,14! 34,-16 14,-20 0,-10!", colour, both(line("M0 -14L14 -24L37 -20L41 14", trim, 5) .. line("M0 -62V-20", trim, 5)))
end

-- Each takes its colour, and that of its gems and ribbons.
heads.hats = {
  scholar = function(cloth, accent)
    local ribs = both(line("M0 -40V-92M12 -40Q15 -70 13 -90M24 -38Q31 -64 26 -84", GOLD, 2, 0.9))
    return solid(even "0,-90 22,-87 38,-72 36,-48 39,-28! 0,-36", cloth, ribs) .. band(GOLD, accent),
      both(solid(blob "30,-52! 58,-34 66,6 84,44! 70,42! 56,8 48,-26 30,-40!", accent))
  end,
  crown = function(gold, gem)
    return metal(even "0,-88! 11,-58! 24,-78! 30,-54! 48,-68! 40,-28! 0,-36", gold) .. both(ink.gem(24, -79, 3.5, gem) .. ink.gem(48, -69, 3.5, gem)) .. band(gold, gem) .. ink.gem(0, -88, 4.5, gem)
  end,
  emperor = function(cloth, gem)
    local beads = ink.all(4, function(i)
      local x = 18 + i * 11
      return line(("M%g -72v%g"):format(x, 14 + i * 7), GOLD, 1.2) .. ink.all(i + 1, function(j) return ink.gem(x, -66 + j * 7.5, 2.5, j % 2 == 0 and gem or GOLD) end)
    end)
    return solid(even "0,-76 26,-76! 37,-30! 0,-36", cloth, metal(even "0,-72! 14,-58 9,-42 0,-40", GOLD) .. ink.text(0, -56, 15, "王", ink.dark(ink.RUBY))) .. band(GOLD, gem)
      .. both(beads) .. solid(even "0,-88! 54,-88! 68,-72! 0,-72!", cloth, line("M-68 -73H68", GOLD, 6))
  end,
  official = function(cloth, gem)
    return solid(even "0,-84 22,-78 28,-54 42,-42 44,-24! 0,-34", cloth, line("M-28 -54Q0 -62 28 -54", GOLD, 3)) .. band(GOLD, gem) .. ink.jewel(0, -70, 5, ink.JADE),
      both(cord("M30 -46H66", GOLD, 4) .. metal(oval(80, -47, 20, 13), GOLD, spot(80, -47, 13, 7, cloth)))
  end,
  helmet = function(steel, plume) return dome(steel, GOLD) .. ink.jewel(0, -32, 6, plume) .. metal(even "0,-88! 6,-68 9,-58! 0,-58", GOLD), at(0, -62, 0, ink.fan(5, solid(ink.tongue(44, 18, 8), plume), -60, 60)) end,
  winged = function(steel, gem) return both(at(42, -22, 0, ink.fan(4, metal(ink.tongue(52, 15, 6), ink.WHITE), 70, 10))) .. dome(steel, GOLD) .. ink.jewel(0, -32, 6, gem) end,
  plumes = function(gold, feather)
    local curve = "M8 -50C10 -130 70 -170 112 -120"
    return metal(even "0,-72! 9,-54! 22,-62! 26,-38! 0,-36", gold) .. band(gold, feather),
      both(cord(curve, feather, 6) .. ('<path d="%s" fill="none" stroke="%s" stroke-width="5" stroke-dasharray="3 9"/>'):format(curve, GOLD))
  end,
  circlet = function(gold) return both(cord("M43 -20Q28 -30 8 -27C-1 -27 0 -41 9 -39Q13 -37 10 -34", gold, 4.5)) end,
  pirate = function(cloth, sash)
    return solid(even "0,-34 30,-30 45,-14! 44,-32 0,-46", sash) .. solid(even "0,-90 30,-78 52,-54 82,-48! 56,-26 0,-34", cloth, line("M-82 -50Q-40 -56 -28 -78Q0 -98 28 -78Q40 -56 82 -50", GOLD, 7))
      .. line("M-13 -64L13 -44M13 -64L-13 -44", BONE, 3.5) .. solid(oval(0, -58, 9), BONE, both(spot(3.5, -58, 2.4, 2.8, LINE)))
  end,
  straw = function(straw, sash) return solid(even "0,-80! 40,-52 84,-26! 40,-20 0,-22", straw, both(line("M0 -80L22 -20M0 -80L52 -22", ink.dark(straw), 1.3)) .. line("M-32 -56Q0 -46 32 -56", sash, 5)) end,
}

local function horn(path, colour) return solid(blob(path), colour, line("M30 -56l16 14M40 -64l20 10M50 -78l22 4", ink.dark(colour), 1.5, 0.7)) end

heads.horns = {
  bull = function(colour) return both(horn("26,-38! 52,-46 64,-66 58,-98! 84,-68 72,-32 38,-20!", colour)) end,
  demon = function(colour) return both(horn("20,-38! 38,-54 46,-88! 60,-54 40,-22!", colour)) end,
  antlers = function(colour) return both(cord("M18 -40Q24 -66 42 -88M27 -64L14 -82M34 -76L56 -72", colour, 6)) end,
}

local function choice(kinds, given, ...)
  if type(given) == "table" and given.svg then return given end
  return assert(kinds[given], "there is no such thing as " .. tostring(given))(...)
end

-- The parts "head", "hair", "lockR", "lockL" and "lids", with the neck at `spec.at` on "body". docs/figures.md lists what `spec` may say.
function heads.parts(spec)
  local skin, hair = spec.skin or ink.SKIN, spec.hairColour or ink.BLACK
  local face = heads.faces[spec.face or "human"](skin)
  local eyeX, eyeY = table.unpack(face.eyes or { 18, 4 })
  local hairFront, hairBack, lock, hatFront, hatBack
  if spec.hair then hairFront, hairBack, lock = choice(heads.hairs, spec.hair, hair) end
  if spec.hat then hatFront, hatBack = choice(heads.hats, spec.hat, spec.hatColour or GOLD, spec.accent or ink.RUBY) end

  local front = face[1] .. spec.paint .. both(at(eyeX, eyeY, 0, choice(heads.eyes, spec.eyes or "calm", spec.iris or "#6a3a1a")))
    .. (spec.beard and choice(heads.beards, spec.beard, hair)) .. heads.mouths[spec.mouth or face.mouth or "smile"] .. hairFront
    .. both(at(0, eyeY - 4, 0, choice(heads.brows, spec.brows or face.brows or "fine", hair)))
    .. (spec.horns and choice(heads.horns, spec.horns, spec.hornColour or BONE)) .. hatFront .. ink.nothing
  local lids = both(at(eyeX, eyeY, 0, spot(1.5, 0, 14, spec.eyes == "sparkling" and 14.5 or 9.5, face.around or skin) .. line("M-10 1Q1 7 13 -1", LINE, 2.6)))
  local middle = { 0, -38 }
  return {
    { name = "head", on = "body", at = spec.at, scale = spec.headSize, z = 4, art = at(0, middle[2], 0, front), sway = { 2.5, phase = 0.15 } },
    (hairBack or hatBack) and { name = "hair", on = "head", at = middle, z = -2, art = hatBack .. hairBack .. ink.nothing, sway = { 0.04, channel = "stretch", phase = 0.3, pace = 2 } },
    lock and gear.pair("lock", { on = "head", at = { 42, middle[2] - 4 }, z = 3.5, art = lock, sway = { 4, phase = 0.3 } }) or false,
    spec.eyes ~= "glowing" and spec.eyes ~= "laughing" and { name = "lids", on = "head", at = middle, z = 4, art = lids, hidden = true, blinks = true },
  }
end

return heads
