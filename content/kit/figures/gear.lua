-- What figures hold, wear on their backs and stand on.

local ink = require "ink"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both
local GOLD, SILVER, RUBY, WOOD = ink.GOLD, ink.SILVER, ink.RUBY, ink.WOOD

local gear = {}

-- Things to hold are drawings that point up, with the grip at the origin. Each may be given a colour.

local function pole(top, bottom, colour) return cord(("M0 %gV%g"):format(top, bottom), colour, 6.5) .. metal(oval(0, bottom, 6), GOLD) end
local function tassel(y, colour) return at(0, y, 180, ink.fan(3, solid(ink.tongue(30, 11, 4), colour), -24, 24)) .. metal(oval(0, y, 8, 5), GOLD) end
local function hilt(gem) return cord("M0 -12V18", ink.BLACK, 7) .. metal(even "0,-22 12,-20 24,-28! 20,-12 0,-9", GOLD) .. ink.gem(0, -16, 4, gem) .. metal(oval(0, 21, 6), GOLD) end

function gear.staff(colour)
  local cap = metal(even "0,-18 8,-16! 8,16! 0,18", GOLD, line("M-9 -9H9M-9 9H9", ink.dark(GOLD, 0.9), 1.5))
  return cord("M0 -130V100", colour or RUBY, 9) .. at(0, -126, 0, cap) .. at(0, 96, 0, cap)
end

function gear.spear(colour) return pole(-120, 100, colour or SILVER) .. tassel(-118, RUBY) .. metal(even "0,-182! 12,-142 4,-122! 0,-122", SILVER, line("M0 -176V-124", "#ffffff", 1.5)) end

function gear.trident(colour)
  colour = colour or GOLD
  return pole(-110, 100, colour) .. metal(even "0,-186! 10,-160! 4,-160! 5,-126! 20,-132 22,-152! 16,-152! 28,-176! 33,-140 24,-118 0,-108", colour) .. ink.gem(0, -117, 5, "#35c8ff")
end

function gear.rake(colour)
  return pole(-120, 100, WOOD) .. ink.all(9, function(i) return at(i * 9 - 45, -128, 0, metal(ink.tongue(32, 8), colour or SILVER)) end)
    .. metal(even "0,-134! 42,-134! 42,-120! 0,-118", GOLD)
end

function gear.sword(colour)
  return metal(even "0,-150! 10,-128! 9,-20! 0,-20!", colour or SILVER, line("M0 -140V-22", "#ffffff", 1.6, 0.8)) .. hilt(RUBY)
end

function gear.sabre(colour)
  return metal(blob "-7,-20! -8,-80 -16,-128! -2,-124! 2,-152! 24,-112 20,-60 9,-20!", colour or SILVER, line("M4 -142Q24 -100 7 -24", "#ffffff", 3, 0.7)) .. hilt(ink.JADE)
end

function gear.axe(colour) return pole(-124, 60, WOOD) .. both(metal(blob "4,-110! 22,-114 38,-134! 52,-98 38,-62! 22,-82 4,-86!", colour or SILVER)) .. ink.jewel(0, -98, 6, RUBY) end

function gear.hammer(colour)
  return pole(-60, 26, WOOD) .. metal(even "0,-106! 34,-106! 42,-98! 42,-62! 34,-54! 0,-54!", colour or ink.STEEL, both(line("M29 -106V-54", GOLD, 5))) .. ink.jewel(0, -80, 8, "#35c8ff")
end

-- Of feathers.
function gear.fan(colour)
  colour = colour or ink.WHITE
  local function feather(length)
    return solid(even(("0,%g 10,%g 9,%g 0,0"):format(-length, 14 - length, -length * 0.45)), ink.WHITE, spot(0, -length, 14, 17, colour, 0.85) .. line(("M0 0V%g"):format(8 - length), "#9aa4c0", 1))
  end
  return cord("M0 14V-20", WOOD, 5) .. at(0, -16, 0, both(at(0, 0, 42, feather(56)) .. at(0, 0, 28, feather(66)) .. at(0, 0, 14, feather(74))) .. feather(79))
    .. metal(even "0,-40 14,-34 12,-20 0,-12", GOLD) .. ink.gem(0, -27, 5, colour) .. tassel(16, RUBY)
end

function gear.ingot(colour)
  colour = colour or GOLD
  return metal(oval(0, -32, 17, 15), colour) .. metal(even "0,-24 20,-28 38,-42! 30,-14 16,-3 0,-2", colour)
end

function gear.gourd(colour) return solid(even "0,-74 6,-72! 6,-64! 16,-52 10,-38! 26,-20 18,2 0,7", colour or "#f09a2a") .. cord("M-11 -38H11q10 6 8 22", RUBY, 3) end

function gear.pagoda(colour)
  return ink.all(4, function(i)
    local storey = solid("M-18 0V-18H18V0Z", RUBY, fill("M-5 0V-9Q0 -15 5 -9V0Z", "#ffe98f")) .. metal(even "0,-28! 16,-24 32,-24! 24,-15! 0,-15!", colour or GOLD)
    return at(0, -4 - (i - 1) * (25 - i * 1.4), 0, storey, 1.12 - i * 0.13)
  end) .. ink.gem(0, -83, 4, ink.JADE)
end

function gear.orb(colour) return ink.glow(0, -30, 42, colour or "#35c8ff") .. ink.gem(0, -30, 17, colour or "#35c8ff") end

function gear.cards(colour)
  local card = solid("M-13 0V-58H13V0Z", ink.BONE, fill("M-9 -4V-54H9V-4Z", colour or RUBY) .. fill("M0 -52L7 -42L0 -32L-7 -42Z", GOLD))
  return ink.fan(4, card, -36, 36)
end

function gear.shield(colour) return metal(even "0,-44! 20,-36 36,-38! 33,10 0,46!", GOLD, solid(even "0,-35! 17,-29 28,-30! 26,7 0,36!", colour or RUBY)) .. ink.jewel(0, -4, 7, ink.JADE) end

-- Ornaments are parts, or lists of them, that hang on "body".

local function pair(name, part) return { merge(part, { name = name .. "R" }), merge(part, { name = name .. "L", mirrored = true }) } end
gear.pair = pair

function gear.cape(colour, lining)
  return { name = "cape", on = "body", at = { 0, -56 }, z = -4, sway = { 0.035, channel = "stretch", phase = 0.2 },
    art = solid(even "0,0 40,2 68,60 96,146! 62,140 40,160! 0,148", colour, fill(even "0,20 34,20 56,70 78,170 0,170", lining or ink.dark(colour, 0.7))) }
end

-- The scarf that floats about an immortal.
function gear.ribbon(colour)
  return pair("ribbon", { on = "body", at = { 0, -40 }, z = -3, sway = { 3, phase = 0.25 },
    art = solid(blob "0,-128! 56,-112 86,-56 74,6 84,52 120,74 118,118! 106,86 72,66 60,8 72,-54 50,-100 0,-116!", colour) })
end

-- A general's four pennants.
function gear.flags(colour)
  local flag = cord("M0 0V-150", GOLD, 3) .. solid(blob "2,-146! 28,-128 58,-118! 30,-100 2,-84!", colour, line("M2 -146Q28 -126 58 -118Q30 -102 2 -84", GOLD, 5) .. spot(18, -116, 7, 7, GOLD))
  return { pair("flag", { on = "body", at = { 10, -16 }, turn = 24, z = -5, art = flag, sway = { 3 } }),
           pair("lowFlag", { on = "body", at = { 14, -10 }, turn = 52, z = -5, art = flag, sway = { 3, phase = 0.2 } }) }
end

-- A right wing with its root at the origin: of "feathers", of "skin" or of a "butterfly".
function gear.wing(kind, colour, tips)
  tips = tips or ink.light(colour)
  if kind == "skin" then
    return solid(blob "0,0! 30,-62 70,-96! 120,-70 156,-16! 126,-24 112,10! 86,-6 64,26! 36,8", tips, line("M70 -96L112 10M70 -96L64 26", colour, 4)) .. cord("M0 0Q24 -60 70 -96Q128 -72 156 -16", colour, 6)
  elseif kind == "butterfly" then
    local function lobe(path, x, y) return solid(blob(path), colour, line(blob(path), ink.edge(colour), 14) .. ink.glow(x, y, 34, tips) .. ink.gem(x, y, 9, tips)) end
    return lobe("0,4! 60,8 92,48 66,84 24,56", 56, 48) .. lobe("0,0! 36,-72 112,-106 128,-56 84,-4", 84, -58)
  end
  local function row(length, tint)
    return ink.all(7, function(i) return at(76 - i * 9, -78 + i * 10.5, 42 + i * 15, solid(ink.tongue(length * (1.08 - i * 0.07), 24, -6), tint, line(("M0 0V%g"):format(-length * 0.5), ink.dark(tint), 1))) end)
  end
  return row(104, tips) .. row(62, colour) .. solid(blob "-4,4 16,-44 54,-82 84,-88! 62,-56 22,4", colour)
end

function gear.wings(kind, colour, tips) return pair("wing", { on = "body", at = { 18, -36 }, z = -5, art = gear.wing(kind, colour, tips), sway = { 13, pace = 2 } }) end

-- A fan of bushy tails.
function gear.tails(count, colour, tips)
  return each(count, function(i)
    return { name = "tail" .. i, on = "body", at = { 0, 36 }, turn = count == 1 and 70 or 200 * (i - 1) / (count - 1) - 100, z = -5, sway = { 7, phase = i / count },
      art = solid(blob "0,0! 22,-60 34,-120 16,-176! -18,-132 -18,-64", colour, fill(blob "-30,-124! -6,-136! 4,-120! 16,-138! 44,-120! 20,-190", tips or ink.WHITE)) }
  end)
end

local function ring(radius, colour, width) return line(oval(0, 0, radius), colour, width * 3, 0.22) .. line(oval(0, 0, radius), ink.light(colour, 0.5), width) end

local HALOES = {
  rays = function(colour) return ink.fan(12, fill("M-8 -84L0 -128L8 -84Z", colour, 0.85) .. at(0, 0, 15, fill("M-5 -84L0 -108L5 -84Z", ink.light(colour), 0.85))) .. ring(82, colour, 4), 30 end,
  flames = function(colour) return ink.fan(12, at(0, -84, 0, ink.flame(52, 34, colour))) .. ring(84, colour, 5), 30 end,
  trigrams = function(colour)
    return ring(124, colour, 3) .. ring(88, colour, 2) .. ink.all(8, function(i)
      return at(0, 0, 45 * i, ink.all(3, function(bar)
        return line((i % 4 >> bar - 1 & 1 == 1 and "M-15 %gH15" or "M-15 %gh11m8 0h11"):format(-89 - bar * 8.5), ink.light(colour, 0.6), 4.2)
      end))
    end), 180
  end,
  drums = function(colour)
    local drum = solid(oval(0, 0, 19), RUBY) .. solid(oval(0, 0, 14), ink.BONE, fill("M3 -11L-7 2H-1L-3 11L7 -3H1Z", colour))
    return cord(oval(0, 0, 112), GOLD, 5) .. ink.fan(8, at(0, -112, 0, drum)), 45
  end,
}

-- A wheel that turns behind the head: "rays", "flames", "trigrams" or "drums".
function gear.halo(kind, colour)
  local art, period = HALOES[kind](colour)
  return { name = "halo", on = "body", at = { 0, -78 }, z = -8, art = art, spin = period }
end

-- A light behind the whole figure.
function gear.aura(colour, radius)
  return { name = "aura", at = { 0, -24 }, z = -9, light = true, art = ink.glow(0, 0, radius or 190, colour, 0.6), sway = { 0.07, channel = "grow" } }
end

-- What a figure stands on, with its top at `y`.

function gear.cloud(colour, y)
  local function puff(x, top, radius)
    return solid(oval(x, top, radius * 1.25, radius), colour, line(("M%g %gc-2 -%g %g -%g %g -2q-2 8 -9 4"):format(x - radius * 0.5, top + 5, radius * 0.7, radius, radius * 0.7, radius * 0.9), ink.dark(colour, 0.6), 2, 0.7))
  end
  return { name = "mount", at = { 0, y or 104 }, z = 1, sway = { 5, channel = "x" },
    art = both(solid(blob "60,8 104,4 134,-10! 116,22 70,30", colour) .. puff(72, 12, 21) .. puff(38, 16, 26)) .. puff(0, 22, 28) }
end

function gear.waves(colour, y)
  local foam = line("M-30 -2Q-18 -44 14 -42Q38 -38 34 -18", "#ffffff", 9, 0.95) .. line("M-20 12Q-12 -22 8 -26", ink.light(colour), 2.5)
  local crest = solid(blob "-40,26! -28,-12 -4,-40 26,-38 35,-18! 18,-22 10,-4 30,16 48,26! 0,34", colour, foam) .. ink.gem(44, -34, 3.5, ink.light(colour))
  return { name = "mount", at = { 0, y or 104 }, z = 1, sway = { 0.07, channel = "stretch", pace = 2 },
    art = both(at(92, 6, 8, crest, 0.85) .. at(52, 14, 0, crest)) .. solid(even "0,2 30,8 50,34 0,48", colour, line("M-34 12Q0 -4 34 12", "#ffffff", 9) .. line("M-24 28q12 -8 24 0t24 0", ink.light(colour), 2.5)) }
end

function gear.lotus(colour, y)
  local petal = solid(even "0,-44! 18,-20 14,2 0,8", colour, spot(0, -44, 16, 22, ink.dark(colour, 0.4), 0.7))
  return { name = "mount", at = { 0, (y or 104) + 26 }, z = 1,
    art = solid(oval(0, 6, 96, 16), ink.JADE) .. both(at(62, 0, 62, petal) .. at(44, 2, 36, petal) .. at(22, 4, 16, petal)) .. at(0, 6, 0, petal) }
end

-- Small flames that hover at those places.
function gear.wisps(colour, places)
  return each(places, function(place, i)
    return { name = "wisp" .. i, at = place, z = 6, art = ink.glow(0, -12, 34, colour, 0.7) .. ink.flame(50, 26, colour), sway = { 10, channel = "y", phase = i * 0.37 } }
  end)
end

return gear
