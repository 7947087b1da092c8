-- The pictures of the three sunken halls: the hall itself, the shrine that holds the board, its lintel, and the guardian.

local art = require "art"
local gems = require "gem_art"
local seabed = require "seabed"
local tile = require "tile_art"
local at, inked, join, shape, line, disc = tile.at, tile.inked, tile.join, seabed.shape, seabed.line, seabed.disc

local WIDTH, HEIGHT = table.unpack(gems.SCREEN)
local FLOOR = 215

local function block(x, y, width, height, paint, edge, radius)
  return ('<rect x="%g" y="%g" width="%g" height="%g" rx="%g" fill="%s" stroke="%s" stroke-width="2"/>'):format(
    x - width / 2, y, width, height, radius or 3, paint, edge)
end

local function faded(opacity, body, filter) return ('<g opacity="%g" %s>%s</g>'):format(opacity, filter and ('filter="url(#%s)"'):format(filter) or "", body) end

local function rockPaints(rock)
  return art.across("round", { rock[3], rock[1], rock[2], rock[3] }) .. art.down("slab", { rock[1], rock[2], rock[3] })
end

local function column(x, width, top, bottom, rock)
  return block(x, top, width, bottom - top, "url(#round)", rock[4])
    .. join({ -0.25, 0, 0.25 }, function(flute) return line(("M%g %gV%g"):format(x + flute * width, top + 30, bottom - 30), rock[4], 2, 0.3) end)
    .. block(x, top, width * 1.3, 18, "url(#slab)", rock[4]) .. block(x, bottom - 18, width * 1.3, 18, "url(#slab)", rock[4])
end

local function arcade(rock)
  return art.mirrored(join({ 95, 285, 475 }, function(x)
    return inked(("M%d -330H%dV-150H%dA75 85 0 0 0 %d -150H%dZ"):format(x - 190, x, x - 20, x - 170, x - 190), rock[3], rock[4])
      .. column(x, 40, -160, FLOOR + 10, rock)
  end) .. inked("M475 -330H665V-150H645A75 85 0 0 0 495 -150H475Z", rock[3], rock[4]))
end

local function stalactites(rock)
  return join(24, function(i)
    local x, length = i * 50 - 625, seabed.chance(50, 130) + math.abs(i - 12.5) * 9
    return shape(("M%g -330L%g %gL%g -330Z"):format(x - 40, x, length - 330, x + 40), rock[3])
      .. shape(("M%g -330L%g %gL%g -330Z"):format(x + 6, x, length - 330, x + 40), rock[4], 0.6)
  end) .. art.mirrored(join({ { 120, 190 }, { 300, 330 }, { 430, 240 }, { 540, 400 } }, function(spire)
    return shape(("M%d %dL%d %dL%d %dZ"):format(spire[1] - 70, FLOOR + 20, spire[1], FLOOR - spire[2], spire[1] + 70, FLOOR + 20), rock[3])
  end))
end

local function floor(rock)
  return art.down("floor", { rock[3], rock[4] }) .. shape(("M-600 %dH600V330H-600Z"):format(FLOOR), "url(#floor)")
    .. join(17, function(i) return line(("M%d %dL%d 330"):format((i - 9) * 70, FLOOR, (i - 9) * 130), rock[4], 2, 0.6) end)
    .. join({ 0, 20, 48, 84 }, function(y) return line(("M-600 %dH600"):format(FLOOR + y), y == 0 and rock[2] or rock[4], 2, 0.6) end)
end

local function hoard(x, y, width, height)
  return at(x, y, 1, shape(("M%g 0Q0 %g %g 0Z"):format(-width / 2 - 20, -height * 1.9, width / 2 + 20), "#b5690f") .. tile.coins(width // 3, width, height))
end

-- What lies about, by level.
local furnishings = {
  function() return art.mirrored(at(300, 240, 1.1, tile.weed "#1c9c6a") .. at(455, 236, 0.9, tile.coral("#ff7a8a", "#ffd0d6")) .. at(560, 150, 1.5, tile.weed "#14805c")) end,
  function(level) return art.mirrored(at(300, 232, 1, gems.cluster(90, gems.kinds[2].tones)) .. at(590, -40, 1, gems.cluster(130, level.crystal), -70)) end,
  function() return hoard(-400, 262, 330, 95) .. hoard(400, 262, 330, 95) end,
}

local function hall(level, number)
  seabed.seed(number)
  local rays = join(7, function(i)
    local x = (i - 4) * 90
    return shape(("M%g -340h%gL%g 260h%gZ"):format(x, 20 + i % 3 * 14, x * 2.3 + 70, -90), "url(#ray)")
  end)
  return gems.picture(WIDTH, HEIGHT, art.down("water", level.water) .. rockPaints(level.rock) .. art.blur("far", 2) .. art.blur("haze", 26)
    .. art.down("ray", { { "#fff", 0.3 }, { "#fff", 0 } }) .. art.radial("dusk", { { "#000", 0 }, { "#000", 0 }, { "#000", 0.1 }, { "#000", 0.6 } })
    .. shape("M-570 -321H570V321H-570Z", "url(#water)")
    .. faded(0.5, (number == 2 and stalactites or arcade)(level.rock), "far") .. floor(level.rock) .. faded(1, rays, "far")
    .. furnishings[number](level)
    .. art.mirrored(seabed.glow(540, 260, 110, level.crystal[2], 0.55) .. at(548, 326, 1, gems.cluster(190, level.crystal), -10))
    .. '<ellipse rx="800" ry="480" fill="url(#dusk)"/>', 1.4)
end

-- The board's cells span 420 by 420, with the waiting stones above and the bottom ores below.
local function shrine(level)
  local rock = level.rock
  local seal = join({ 56, 44 }, function(radius) return ('<circle r="%d" fill="none" stroke="%s" stroke-width="3"/>'):format(radius, rock[2]) end)
    .. line(art.starPath(0, 0, 42, 18, 8), rock[2], 3)
  return gems.picture(560, HEIGHT, rockPaints(rock) .. art.down("back", { { rock[4], 0.9 }, { rock[4], 0.96 } })
    .. art.down("shelf", { { level.crystal[2], 0.05 }, { level.crystal[2], 0.4 } })
    .. shape("M-214 -290H214V266H-214Z", "url(#back)") .. (level.group == 4 and faded(0.3, at(0, -121, 1, seal)) or "")
    .. shape("M-214 -270H214V-193H-214Z", "url(#shelf)") .. line("M-212 -193H212", level.crystal[1], 2.5, 0.8)
    .. art.mirrored(column(233, 34, -272, 264, rock) .. join({ -150, 0, 150 }, function(y)
      return block(233, y - 15, 40, 30, "url(#slab)", rock[4]) .. at(233, y, 1, inked("M0 -11L9 0L0 11L-9 0Z", level.crystal[2], rock[4]) .. shape("M0 -9L0 0H-7Z", "#fff", 0.8))
    end))
    .. block(0, 262, 524, 24, "url(#slab)", rock[4]) .. block(0, 284, 554, 40, "url(#slab)", rock[4])
    .. join(13, function(i) return line(("M%d 313v-19h24v13h-12v-6"):format(i * 40 - 292), rock[4], 2.5, 0.45) end), 1.5)
end

local function lintel(level)
  local rock = level.rock
  return gems.picture(560, 60, rockPaints(rock) .. art.goldGradient .. block(0, -32, 554, 42, "url(#slab)", rock[4]) .. block(0, 8, 524, 14, "url(#slab)", rock[4])
    .. art.mirrored(join(3, function(i) return line(("M%d 1v-19h24v13h-12v-6"):format(118 + i * 40), rock[4], 2.5, 0.45) end))
    .. inked("M-128 -26H128L146 -3L128 20H-128L-146 -3Z", rock[4], "url(#gold)", 4), 1.5)
end

-- A crowned octopus that holds up a stone.
local function guardian(level, number)
  local light, middle, dark, edge = table.unpack(level.guardian)
  local function arm(path, width) return line(path, edge, width + 6) .. line(path, dark, width) .. at(-1, -3, 1, line(path, middle, width * 0.62)) end
  local function suckers(places) return join(places, function(place) return disc(place[1], place[2], 3.6, light) end) end
  local eye = ('<ellipse cx="25" cy="2" rx="17" ry="20" fill="#fff" stroke="%s" stroke-width="2.5"/>'):format(edge)
    .. disc(22, 5, 10, palette.night) .. disc(46, 26, 8, "#ff9db0", 0.55)
  return gems.picture(280, 260, art.goldGradient .. art.down("skin", { light, middle, middle, dark })
    .. art.mirrored(arm("M40 40Q84 62 102 34Q116 10 104 -10", 19) .. arm("M34 52Q62 100 98 92Q124 84 112 66", 20) .. arm("M14 56Q16 108 44 114Q64 116 62 102", 21)
      .. suckers { { 78, 52 }, { 94, 46 }, { 107, 33 }, { 66, 91 }, { 82, 97 }, { 99, 96 }, { 17, 95 }, { 27, 110 } })
    .. inked("M0 -82C52 -82 76 -44 70 -2C66 26 58 40 56 52Q0 84 -56 52C-58 40 -66 26 -70 -2C-76 -44 -52 -82 0 -82Z", "url(#skin)", edge, 3.5)
    .. line("M-54 -28Q-50 -52 -32 -62", "#fff", 6, 0.6) .. disc(44, -42, 7, dark, 0.35) .. disc(54, -24, 4, dark, 0.35)
    .. art.mirrored(eye) .. disc(-25, 0, 3.6, "#fff") .. disc(19, 0, 3.6, "#fff") .. inked("M-15 33Q0 39 15 33Q11 52 0 52Q-11 52 -15 33Z", "#7a1230", edge, 2.5)
    .. at(0, -72, 1, inked("M-34 2L-42 -38L-20 -20L0 -48L20 -20L42 -38L34 2Q0 10 -34 2Z", "url(#gold)", palette.bronze, 3)
      .. disc(0, -12, 7, level.crystal[3]) .. disc(-2, -14, 3, "#fff", 0.8) .. join({ { -42, -38 }, { 0, -48 }, { 42, -38 } }, function(tip)
        return disc(tip[1], tip[2], 6, palette.bronze) .. disc(tip[1], tip[2], 4.2, palette.cream)
      end), 6)
    .. at(106, -36, 0.46, gems.stone(number, ({ 1, 5, 4 })[number]), 12) .. at(-130, -60, 0.76, art.coin), 1.5)
end

local pictures = {}
for number, level in ipairs(gems.levels) do
  for name, paint in pairs { hall = hall, shrine = shrine, lintel = lintel, guardian = guardian } do
    pictures[("lhdb_%s_%d.svg"):format(name, number)] = paint(level, number)
  end
end
return pictures
