-- The second tollgate: a treasure ship, broken on dark rocks.
local art, s = require "art", require "seabed"
local at, chance, disc, line, shape, times = s.at, s.chance, s.disc, s.line, s.shape, s.times
s.seed(23)

local look = {
  rock = { "#5f93b8", "#2c5885", "#142f58" },
  weed = { "#5ab87a", "#2a8a68", "#17605a" },
  growths = { s.staghorn, s.sponges, s.plateCoral, s.anemone, s.weed },
  colours = { { "#ffd9a8", "#d9803c", "#7a3a22" }, { "#c8fff0", "#35b0a8", "#125a6e" }, { "#e0ffb0", "#78b456", "#2c6040" } },
  lushness = 0.6,
}
local LIGHT, WOOD, DARK, HOLD = "#b08d5e", "#75593c", "#35291f", "#0b1426"

local function spar(path, width) return line(path, DARK, width + 5) .. line(path, WOOD, width) .. at(-1, -2, line(path, LIGHT, width / 3)) end

local function planks()
  return times(13, function(row)
    return times(7, function(i)
      return ('<rect x="%.0f" y="%d" width="150" height="20" fill="%s" stroke="%s" stroke-width="2"/>'):format(
        -560 + i * 130 + row % 3 * 43, row * 20 - 150, s.pick { WOOD, "#836545", "#684f37", "#6a6244" }, DARK)
    end)
  end)
end

local function grating(x, y)
  return at(x, y, shape("M-42-36h84v72h-84Z", HOLD) .. line("M-21-36v72M0-36v72M21-36v72M-42-18h84M-42 0h84M-42 18h84", WOOD, 6)
    .. spar("M-42-36h84v72h-84Z", 6))
end

local CANNON = shape("M-17-8h34v38h-34Z", DARK) .. line("M0 22V-36", "#18222f", 20) .. line("M-3 20V-36", "#62798f", 5)
  .. line("M-10-38h20M-11 0h22", "#34465a", 6)

-- The bow points right, and the stern is torn away.
local function ship()
  local rail = "M-330-118C-100-140 190-135 380 0C190 135-100 140-300 120"
  local hull = rail .. "L-350 84-292 60-372 34-310 4-384-26-318-52-366-86Z"
  local ribs = times(4, function(i) return spar(("M%d %dq-26 110 0 %d"):format(-320 - i * 42, -112 + i * 6, 224 - i * 14), 9) end)
  local deck = ('<clipPath id="hull"><path d="%s"/></clipPath><g clip-path="url(#hull)" filter="url(#rough)">%s%s</g>'):format(hull, planks(),
    shape("M-250-40l50-30 20 22 62-12-20 36 44 20-58 16 8 34-60-18-44 14 14-42Z", HOLD) .. shape(hull, "url(#round)"))
  local guns = times(4, function(i) return at(i * 105 - 340, -106, CANNON, chance(-14, 14)) .. at(i * 105 - 320, 106, CANNON, 180 + chance(-14, 14)) end)
  local sail = shape("M-62-110L110-232Q150-170 196-140L160-132 168-100 120-108 104-66 70-84 30-40Q-10-90-62-110Z", "#b9c4b8", 0.9)
    .. line("M-10-146Q20-100 60-84M40-182Q74-130 118-110M84-212Q110-166 158-134", "#6f8590", 3, 0.7)
  return s.raised(ribs .. spar("M-520 0H-300", 14)) .. s.raised(at(6, 16, shape(hull, DARK)) .. deck .. grating(150, 0) .. spar("M235-80Q215 0 235 80", 8))
    .. s.raised(spar(rail, 15) .. guns .. spar("M330 0H500", 12))
    .. s.raised(sail .. spar("M-50 6L46-226", 20) .. spar("M-70-106L118-238", 10) .. disc(-52, 10, 24, DARK) .. disc(-54, 7, 17, LIGHT)
      .. line("M46-226Q260-150 496 0M-70-106Q-120-90-160-124", "#b5a27a", 2.5, 0.7))
end

local function coin() return disc(1, 2, 7, "#8a5410") .. disc(0, 0, 7, s.pick { "#ffd24a", "#f0b232", "#ffe98f" }) .. disc(0, 0, 4, "#c98418", 0.5) end

local function chest()
  local box = "M-58-34h116v72h-116Z"
  return s.glow(0, 20, 80, "#ffd24a", 0.5) .. s.scatter({ 0, 62, 110, 56 }, 70, coin)
    .. s.raised(shape("M-58-34l-6-52q64-18 128 0l-6 52Z", "#6b3322") .. line("M-58-34l-6-52q64-18 128 0l-6 52M-26-36l-3-56M26-36l3-56", "#d9a03a", 7)
      .. shape(box, "#b87816") .. s.scatter({ 0, 2, 52, 30 }, 90, coin) .. line(box, DARK, 12) .. line(box, "#d9a03a", 6)
      .. at(-34, -16, art.gem, -20, 0.45) .. disc(24, 8, 9, "#f0455a") .. disc(21, 5, 3, "#fff", 0.8))
end

local function anchor()
  local iron = "M0-86V78M-74 26Q-56 82 0 80Q56 82 74 26M-40-56H40M-88 44l14-22 18 18M88 44l-14-22-18 18M0-86a13 13 0 1 1 1 0"
  return times(12, function(i) return at(i * 15, -112 - 40 * math.sin(i / 3), line("M-8-5h16v10h-16Z", "#33506e", 4), -38 * math.cos(i / 3)) end)
    .. line(iron, "#152740", 17) .. at(-2, -2, line(iron, "#5a7f9e", 8))
end

local function barrel()
  return shape("M-26-17Q0-27 26-17V17Q0 27-26 17Z", WOOD) .. line("M-26-6H26M-26 6H26", DARK, 1.5) .. line("M-15-20V20M15-20V20", "#22344a", 4)
    .. shape("M-26-17Q0-27 26-17V17Q0 27-26 17Z", "url(#round)")
end

local function flotsam() return at(0, 0, s.pick { barrel(), spar("M-36 0H36", 9), spar("M-24 0H24", 8) }, chance(0, 360)) end

return { bg_wreck = s.picture {
  sand = { "#2f86bd", "#2169a8", "#154a8a", "#0b2c62" }, water = "#1668c0", deep = "#041a48", light = "#c8ecff",
  s.scatter({ 800, 450, 760, 420 }, 150, function() return s.boulder(chance(2, 7), { "#7ab6dc", "#3a7cb4", "#1f528e" }) end),
  s.reef({ 760, -30, 240, 55 }, look), s.reef({ 1610, 430, 70, 200 }, look), s.reef({ 60, 40, 250, 150 }, look),
  s.reef({ 1500, 20, 260, 130 }, look), s.reef({ 1540, 880, 240, 130 }, look), s.reef({ 60, 860, 260, 130 }, look),
  s.raised(s.scatter({ 640, 820, 260, 70 }, 8, flotsam)),
  at(250, 690, ship(), 24, 0.95),
  s.raised(s.scatter({ 90, 640, 110, 110 }, 7, function() return s.pick(look.growths)(chance(16, 30), s.pick(look.colours)) end)),
  s.raised(at(1380, 230, anchor(), 32, 0.9)),
  at(1420, 650, chest(), 28, 0.95),
} }
