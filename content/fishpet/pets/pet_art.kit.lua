-- The pets, each seen from its right side, within x from -100 to 100 and y from -80 to 80. A drawing takes a pose:
-- `flap` from -1 to 1 moves its fins, `eats` opens its mouth, and `happy` makes it beam.
local art = require "art"
local draw = require "fish_art"
local loop, line, spot, shape, placed, within = draw.loop, draw.line, draw.spot, draw.shape, draw.placed, draw.within

local INK = "#1b1430"

local lastId = 0
local function newId()
  lastId = lastId + 1
  return "pet" .. lastId
end

local function many(over, make) return table.concat(each(over, make)) end

local function dots(places, colour, opacity)
  return many(places, function(at) return spot(at[1], at[2], at[3], at[3], colour, opacity) end)
end

-- colours: its back, its belly, its edge.
local function body(points, colours, marks)
  local path, skin, light = loop(points), newId(), newId()
  local back, belly, edge = table.unpack(colours)
  return art.down(skin, { back, back, belly })
    .. art.down(light, { { "#fff", 0.15 }, { "#fff", 0.38 }, { "#fff", 0 }, { edge, 0 }, { edge, 0.08 }, { edge, 0.35 } })
    .. shape(path, "url(#" .. skin .. ")") .. within(path, marks or "") .. shape(path, "url(#" .. light .. ")") .. line(path, edge, 2.8)
end

-- It spreads from `root`, a point and a reach. colours: at the root, at the tip, its edge, and any between those two.
local function fin(root, points, colours, marks)
  local path, id = loop(points), newId()
  local x, y, reach = table.unpack(root)
  local middle = colours[4] and ('<stop offset="0.6" stop-color="%s"/>'):format(colours[4]) or ""
  local paint = ('<radialGradient id="%s" gradientUnits="userSpaceOnUse" cx="%g" cy="%g" r="%g"><stop offset="0.25" stop-color="%s"/>%s<stop offset="1" stop-color="%s"/></radialGradient>'):format(
    id, x, y, reach, colours[1], middle, colours[2])
  local rays = colours.smooth and "" or many(30, function(i) return placed(x, y, i * 12, line("M0 0H160", colours[3], 1.1, 0.3)) end)
  return paint .. shape(path, "url(#" .. id .. ")") .. within(path, rays .. (marks or "")) .. line(path, colours[3], 2.2)
end

local function flipper(x, y, length, width, colours, pose, angle)
  local leaf = { { 0, 0, true }, { length * 0.6, -width / 2 }, { length, 0 }, { length * 0.6, width / 2 } }
  return placed(x, y, (angle or 152) + 22 * pose.flap, fin({ 0, 0, length }, leaf, colours))
end

local function eye(x, y, size, pose, iris)
  if pose.happy then
    local arc = ("M%g %gq%g %g %g 0"):format(x - size * 0.8, y + size * 0.3, size * 0.8, -size * 1.5, size * 1.6)
    return line(arc, "#fff", size * 0.62, 0.6) .. line(arc, INK, size * 0.34)
  end
  return spot(x, y, size + 1.6, size * 1.08 + 1.6, INK) .. spot(x, y, size, size * 1.08, "#fff")
    .. spot(x + size * 0.2, y + size * 0.05, size * 0.72, size * 0.8, iris or "#3a2a6e")
    .. spot(x + size * 0.25, y + size * 0.05, size * 0.48, size * 0.55, INK)
    .. spot(x + size * 0.45, y - size * 0.35, size * 0.27, size * 0.27, "#fff") .. spot(x - size * 0.05, y + size * 0.4, size * 0.13, size * 0.13, "#fff", 0.8)
end

-- `x` and `y` are its front corner.
local function mouth(x, y, size, pose)
  if pose.eats then
    return spot(x - size * 0.3, y, size * 0.62, size * 0.78, INK) .. spot(x - size * 0.3, y, size * 0.48, size * 0.64, "#8e1f3c")
      .. spot(x - size * 0.35, y + size * 0.3, size * 0.32, size * 0.26, "#ff8fa3")
  end
  local smile = ("M%g %gq%g %g %g %g"):format(x, y, -size * 0.7, size * (pose.happy and 1.1 or 0.6), -size * 1.4, -size * 0.15)
  return pose.happy and shape(smile .. "Z", "#8e1f3c") .. line(smile .. "Z", INK, 2) or line(smile, INK, 2.2)
end

local function face(eyeAt, mouthAt, pose, iris)
  local x, y, size = table.unpack(eyeAt)
  return spot(x - size * 0.5, y + size * 1.65, size * 0.72, size * 0.42, "#ff5f87", pose.happy and 0.7 or 0.4)
    .. eye(x, y, size, pose, iris) .. mouth(mouthAt[1], mouthAt[2], mouthAt[3] or 10, pose)
end

local pets = {}

-- Clownfish
pets[150] = function(pose)
  local fins = { "#ff7d1f", "#2b1608", "#2b1608", "#ffa23f" }
  return fin({ -48, 0, 58 }, { { -50, -8, true }, { -78, -32 }, { -95, 0 }, { -78, 32 }, { -50, 10, true } }, fins)
    .. fin({ 0, -14, 72 }, { { 42, -36, true }, { 20, -62 }, { -4, -50, true }, { -30, -58 }, { -48, -20, true } }, fins)
    .. fin({ -14, 16, 56 }, { { -2, 36, true }, { -28, 56 }, { -46, 22, true } }, fins)
    .. fin({ 30, 26, 50 }, { { 40, 38, true }, { 20, 62 }, { 14, 38, true } }, fins)
    .. body({ { 90, 6 }, { 72, -27 }, { 26, -45 }, { -25, -37 }, { -60, -11 }, { -60, 13 }, { -22, 37 }, { 30, 44 }, { 72, 31 } },
      { "#ff7316", "#ffb347", "#4a1c04" }, draw.band(36, 14, "#fff", "#2b1608") .. draw.band(-10, 17, "#fff", "#2b1608") .. draw.band(-54, 8, "#fff", "#2b1608"))
    .. flipper(24, 12, 34, 26, fins, pose) .. face({ 63, -8, 11 }, { 86, 14 }, pose, "#a8480e")
end

-- Guppy
pets[151] = function(pose)
  local veil = { "#37d6c4", "#ff4f8b", "#6a1660", "#ffd23f" }
  local freckles = dots({ { -50, -26, 4 }, { -70, -38, 5 }, { -62, -8, 5 }, { -80, -16, 4 }, { -48, 14, 4 }, { -76, 12, 5 }, { -64, 34, 5 }, { -80, 42, 3 }, { -36, -6, 3 } }, "#3a1d8a", 0.8)
  return fin({ 0, 0, 100 }, { { -6, -8, true }, { -40, -44 }, { -84, -64 }, { -88, -30 }, { -96, 0 }, { -88, 30 }, { -82, 62 }, { -40, 42 }, { -6, 9, true } }, veil, freckles)
    .. fin({ 36, -14, 56 }, { { 44, -22, true }, { 22, -48 }, { -12, -50, true }, { 10, -16, true } }, veil)
    .. fin({ 36, 14, 40 }, { { 42, 22, true }, { 14, 40, true }, { 20, 18, true } }, veil)
    .. body({ { 95, 2 }, { 78, -19 }, { 42, -26 }, { 4, -14 }, { -14, -6 }, { -14, 8 }, { 8, 15 }, { 46, 27 }, { 80, 20 } },
      { "#2fb5c9", "#eafff4", "#0d4257" }, spot(22, 0, 16, 9, "#ff8a2b", 0.9) .. spot(-2, 0, 11, 8, "#5b3fd8", 0.9) .. spot(40, -8, 9, 5, "#b6ff5e", 0.8))
    .. flipper(54, 10, 24, 15, { "#d6fff7", "#7fe6ff", "#0d4257" }, pose) .. face({ 73, -4, 9.5 }, { 91, 9, 8 }, pose, "#14808f")
end

-- Yellow tang
pets[152] = function(pose)
  local fins = { "#ffc800", "#fff59a", "#8a5a00" }
  return fin({ -50, 0, 50 }, { { -54, -7, true }, { -92, -30, true }, { -84, 0 }, { -92, 30, true }, { -54, 9, true } }, fins)
    .. fin({ 0, 0, 84 }, { { 44, -36, true }, { 14, -70 }, { -38, -66 }, { -56, -12, true } }, fins)
    .. fin({ 0, 0, 80 }, { { 24, 42, true }, { -8, 68 }, { -42, 58 }, { -56, 12, true } }, fins)
    .. body({ { 94, 12 }, { 72, -6 }, { 48, -38 }, { 2, -50 }, { -40, -32 }, { -62, -7 }, { -62, 9 }, { -36, 34 }, { 10, 48 }, { 54, 34 }, { 80, 23 } },
      { "#ffd400", "#ffee70", "#8a5a00" }, shape("M-54 1l16 -4v8Z", "#fff") .. line("M30 -18q-10 20 0 38", "#d99a00", 2, 0.7))
    .. flipper(20, 10, 34, 22, fins, pose) .. face({ 50, -10, 11 }, { 89, 15, 8 }, pose, "#9a5b00")
end

-- Neon tetra
pets[153] = function(pose)
  local fins = { "#c9ecff", "#f2fbff", "#27497d" }
  local stripe = "M52 -8Q0 -14 -58 -3"
  return fin({ -56, 0, 44 }, { { -58, -6, true }, { -95, -28, true }, { -80, 0, true }, { -95, 28, true }, { -58, 7, true } }, fins)
    .. fin({ 8, -20, 36 }, { { 20, -27, true }, { -6, -52, true }, { -14, -24, true } }, fins)
    .. fin({ -14, 16, 36 }, { { 0, 26, true }, { -24, 44, true }, { -42, 14, true } }, fins)
    .. body({ { 94, 3 }, { 72, -20 }, { 20, -31 }, { -34, -20 }, { -66, -6 }, { -66, 7 }, { -30, 21 }, { 24, 31 }, { 72, 22 } },
      { "#2a3f8f", "#eef6ff", "#101c4d" }, shape("M22 2Q28 20 16 40H-80V0Z", "#ff2945") .. line(stripe, "#18d7ff", 17, 0.55) .. line(stripe, "#35f0ff", 10) .. line(stripe, "#fff", 3, 0.9))
    .. flipper(42, 14, 24, 14, fins, pose) .. face({ 68, -4, 10.5 }, { 90, 10, 8 }, pose, "#119fd8")
end

-- Blue tang
pets[154] = function(pose)
  local fins, yellow = { "#2a62ff", "#0d1550", "#0a1040", "#3f8bff" }, { "#ffd21f", "#fff06a", "#0a1040" }
  local mark = "M58 -26C20 -44 -34 -34 -66 -4L-66 6C-40 8 -16 18 4 12C-8 4 -6 -2 6 -4C26 -6 30 -16 58 -18Z"
  return fin({ -50, 0, 50 }, { { -56, -8, true }, { -95, -32, true }, { -87, 0 }, { -95, 32, true }, { -56, 9, true } }, yellow)
    .. fin({ 0, 0, 72 }, { { 48, -36, true }, { 10, -59 }, { -36, -50 }, { -54, -14, true } }, fins)
    .. fin({ 0, 0, 70 }, { { 22, 42, true }, { -12, 56 }, { -42, 44 }, { -54, 14, true } }, fins)
    .. body({ { 91, 8 }, { 74, -24 }, { 26, -46 }, { -26, -38 }, { -62, -9 }, { -62, 10 }, { -24, 37 }, { 28, 44 }, { 72, 31 } },
      { "#1f5cff", "#5cb4ff", "#0a1040" }, shape(mark, "#101654") .. spot(-10, -19, 20, 7, "#2f74ff") .. shape("M-66 -7L-38 1L-66 8Z", "#ffd21f"))
    .. flipper(30, 14, 34, 20, { "#2a62ff", "#ffe23d", "#0a1040" }, pose) .. face({ 61, -8, 12 }, { 86, 16 }, pose, "#b02a8f")
end

-- Butterflyfish
pets[155] = function(pose)
  local fins = { "#ffb000", "#ffe76a", "#6b3d05" }
  local chevrons = many(6, function(i) return line(("M%d -50l26 44l-26 50"):format(i * 13 - 78), "#7b6a55", 1.8, 0.5) end)
  return fin({ -52, 0, 46 }, { { -56, -7, true }, { -90, -22, true }, { -93, 0 }, { -90, 22, true }, { -56, 9, true } }, { "#ffc928", "#e9f9ff", "#6b3d05" })
    .. fin({ 0, 0, 84 }, { { 38, -40, true }, { 0, -66 }, { -52, -62 }, { -62, -10, true } }, fins, spot(-40, -48, 11, 11, "#fff") .. spot(-40, -48, 8, 8, INK))
    .. fin({ 0, 0, 80 }, { { 16, 44, true }, { -20, 64 }, { -56, 52 }, { -62, 12, true } }, fins)
    .. body({ { 96, 10 }, { 72, -3 }, { 48, -36 }, { 4, -51 }, { -38, -34 }, { -62, -8 }, { -62, 10 }, { -34, 36 }, { 10, 50 }, { 50, 34 }, { 74, 19 } },
      { "#ffffff", "#fff3cf", "#6b3d05" }, spot(-58, 0, 42, 70, "#ffc21f") .. chevrons .. draw.band(50, 15, "#241a30") .. spot(92, 10, 16, 14, "#ffb23a"))
    .. flipper(22, 14, 30, 18, { "#fff", "#ffe9a0", "#6b3d05" }, pose) .. face({ 50, -8, 10 }, { 91, 12, 7 }, pose, "#b8761a")
end

-- Goldfish
pets[156] = function(pose)
  local veil = { "#ff5a2a", "#fff4ec", "#a3260e", "#ffa877" }
  local cap = many({ { 40, -42, 12 }, { 56, -38, 12 }, { 70, -28, 10 }, { 48, -48, 9 } }, function(at)
    return spot(at[1], at[2], at[3] + 2, at[3] + 2, "#8c1208") .. spot(at[1], at[2], at[3], at[3], "#f02c22") .. spot(at[1] - 2, at[2] - 4, 4, 2.5, "#fff", 0.5)
  end)
  return fin({ -14, 0, 92 }, { { -18, -6, true }, { -44, -46 }, { -90, -58, true }, { -82, -30 }, { -94, -6 }, { -56, 4 } }, veil)
    .. fin({ -14, 0, 96 }, { { -18, -2, true }, { -62, -6 }, { -95, 22 }, { -82, 42 }, { -84, 72, true }, { -44, 52 }, { -18, 14, true } }, veil)
    .. fin({ 20, -24, 56 }, { { 34, -40, true }, { 8, -70 }, { -22, -62, true }, { -12, -24, true } }, veil)
    .. fin({ 24, 30, 46 }, { { 30, 44, true }, { 4, 70, true }, { 2, 38, true } }, veil)
    .. body({ { 92, 6 }, { 76, -26 }, { 34, -44 }, { -8, -30 }, { -28, 0 }, { -8, 36 }, { 36, 50 }, { 78, 34 } },
      { "#ff6a1c", "#fff0c4", "#8c2a08" }, draw.scales(-24, 30, 13, "#fff2b0", 0.7)) .. cap
    .. flipper(42, 24, 34, 22, veil, pose, 135) .. face({ 65, -4, 12 }, { 88, 17, 9 }, pose, "#7d3a10")
end

-- Angelfish
pets[157] = function(pose)
  local fins = { "#dfe9ff", "#a98bff", "#2c2a63" }
  local bars = many({ { 52, 8 }, { 14, 13 }, { -24, 9 } }, function(bar) return draw.band(bar[1], bar[2], "#2c2a55") end)
  local feelers = ("M40 30Q%d 62 %d 76"):format(34 + 3 * pose.flap, 8 + 6 * pose.flap)
  return fin({ -34, 0, 60 }, { { -38, -7, true }, { -92, -36, true }, { -76, 0 }, { -92, 36, true }, { -38, 8, true } }, fins)
    .. fin({ 6, 0, 88 }, { { 40, -28, true }, { 6, -60 }, { -50, -77, true }, { -30, -44 }, { -36, -10, true } }, fins, bars)
    .. fin({ 6, 0, 88 }, { { 26, 32, true }, { -4, 60 }, { -56, 77, true }, { -32, 42 }, { -36, 10, true } }, fins, bars)
    .. line(feelers, "#2c2a63", 4.5) .. line(feelers, "#f1ecff", 2)
    .. body({ { 86, 5, true }, { 56, -24 }, { 14, -42 }, { -24, -26 }, { -44, 0 }, { -22, 27 }, { 16, 41 }, { 58, 27 } },
      { "#e8eeff", "#ffffff", "#2c2a63" }, spot(48, -30, 34, 20, "#ffc63f", 0.85) .. bars)
    .. flipper(32, 10, 28, 15, fins, pose) .. face({ 55, -4, 9.5 }, { 80, 9, 7 }, pose, "#d8342c")
end

-- Pufferfish
pets[158] = function(pose)
  local fins = { "#ffb63d", "#fff1b0", "#5e4410" }
  local spikes = many(18, function(i)
    return placed(18, 2, i * 20, '<path d="M56 -7L75 0L56 7Z" fill="#fff3cf" stroke="#5e4410" stroke-width="2" stroke-linejoin="round"/>')
  end)
  local freckles = dots({ { -20, -22, 5 }, { 0, -40, 6 }, { 26, -46, 4 }, { 14, -22, 5 }, { -30, -2, 4 }, { -6, -8, 3.5 }, { 48, -42, 3 } }, "#6b5a14", 0.65)
  return fin({ -40, 2, 54 }, { { -42, -6, true }, { -76, -26 }, { -92, 2 }, { -76, 28 }, { -42, 10, true } }, fins) .. spikes
    .. body({ { 84, 4 }, { 64, -42 }, { 18, -60 }, { -28, -42 }, { -48, 2 }, { -28, 46 }, { 18, 63 }, { 64, 46 } },
      { "#c9c23a", "#f3e37a", "#5e4410" }, spot(24, 58, 76, 46, "#fffbe6") .. freckles
        .. many(5, function(i) return line(("M%d %dl3 6l3 -6"):format(i * 17 - 28, 30 + i % 2 * 12), "#c9b36a", 2) end))
    .. flipper(10, 8, 28, 24, fins, pose, 175) .. face({ 52, -14, 14 }, { 80, 14, 10 }, pose, "#1f8f6a")
end

-- Betta
pets[159] = function(pose)
  local robe = { "#3b3fe0", "#ff3d6e", "#3a0c52", "#b02fd8" }
  return fin({ -6, 0, 94 }, { { -10, -6, true }, { -34, -50 }, { -70, -62 }, { -78, -40, true }, { -95, -22 }, { -88, 0, true }, { -96, 24 }, { -78, 40, true }, { -70, 64 }, { -34, 48 }, { -10, 8, true } }, robe)
    .. fin({ 26, -8, 76 }, { { 42, -22, true }, { 24, -58 }, { -8, -74 }, { -14, -58, true }, { -32, -50 }, { -6, -12, true } }, robe)
    .. fin({ 28, 8, 78 }, { { 50, 22, true }, { 34, 58 }, { 8, 64, true }, { -10, 75 }, { -30, 54 }, { -8, 10, true } }, robe)
    .. body({ { 95, 0 }, { 78, -19 }, { 40, -26 }, { 0, -17 }, { -22, -5 }, { -22, 7 }, { 2, 18 }, { 44, 27 }, { 80, 19 } },
      { "#2634c4", "#4fd0ff", "#140f52" }, draw.scales(-16, 48, 9, "#9ff3ff", 0.6))
    .. flipper(52, 12, 34, 20, robe, pose, 125) .. face({ 73, -4, 9 }, { 91, 7, 8 }, pose, "#e02c5a") .. line("M62 -18L82 -12", INK, 3)
end

-- Lionfish
pets[160] = function(pose)
  local fins = { "#ffd9c4", "#fff3ea", "#7a1c12" }
  local function spine(x, y, angle, length)
    local blade = ("M0 -4Q%g -9 %g 0Q%g 7 0 4Z"):format(length * 0.5, length, length * 0.5)
    return placed(x, y, angle, shape(blade, "#fff0e2") .. within(blade, many(4, function(i) return line(("M%g -10V10"):format(i * length / 4.6), "#d23a24", 6) end)) .. line(blade, "#7a1c12", 1.6))
  end
  local stripes = many(8, function(i) return draw.band(i * 17 - 70, i % 2 == 0 and 8 or 5, "#fff3e6") end)
  return fin({ -50, 0, 48 }, { { -54, -7, true }, { -80, -27 }, { -95, 0 }, { -80, 27 }, { -54, 9, true } }, fins, dots({ { -74, -12, 2.5 }, { -84, 2, 2.5 }, { -72, 14, 2.5 }, { -68, 0, 2 } }, "#7a1c12"))
    .. many(8, function(i) return spine(54 - i * 12, -24 + math.abs(i - 3) * 1.5, -68 - i * 10, 56 - math.abs(i - 3) * 2) end)
    .. body({ { 92, 8 }, { 74, -20 }, { 30, -35 }, { -24, -27 }, { -60, -8 }, { -60, 9 }, { -22, 27 }, { 32, 36 }, { 74, 28 } }, { "#cf3320", "#ff9a6b", "#66140c" }, stripes)
    .. many(6, function(i) return spine(34, 14, 72 + i * 17 + 7 * pose.flap, 56 + i * 3) end)
    .. line("M68 -20q2 -12 10 -16", "#7a1c12", 3.5) .. face({ 66, -5, 10 }, { 88, 15 }, pose, "#d98a14")
end

-- Koi
pets[161] = function(pose)
  local fins = { "#ffe9dc", "#ffffff", "#8a5a4a" }
  local patches = shape(loop { { 76, -30 }, { 70, -14 }, { 52, -12 }, { 44, -34 } }, "#f0321e") .. shape(loop { { 34, -36 }, { 30, 0 }, { 8, 8 }, { -10, -6 }, { -8, -36 } }, "#f0321e")
    .. shape(loop { { -24, -26 }, { -24, 4 }, { -46, 8 }, { -52, -20 } }, "#ff8a1c") .. spot(-14, 12, 8, 6, "#2a2230") .. spot(38, -18, 6, 8, "#2a2230")
  return fin({ -54, 0, 50 }, { { -58, -6, true }, { -76, -26 }, { -97, -38, true }, { -84, 0, true }, { -97, 38, true }, { -76, 26 }, { -58, 7, true } }, { "#ff8a5c", "#ffffff", "#8a5a4a" })
    .. fin({ 6, -14, 50 }, { { 30, -27, true }, { 12, -47 }, { -18, -38 }, { -34, -18, true } }, fins)
    .. fin({ -14, 14, 36 }, { { -4, 25, true }, { -30, 42, true }, { -30, 18, true } }, fins)
    .. body({ { 94, 5 }, { 74, -18 }, { 26, -30 }, { -28, -21 }, { -66, -6 }, { -66, 7 }, { -26, 22 }, { 28, 30 }, { 74, 23 } },
      { "#ffffff", "#fff1dc", "#7a4636" }, patches .. draw.scales(-50, 40, 10, "#d9a03a", 0.5))
    .. flipper(46, 18, 36, 22, fins, pose, 135) .. face({ 70, -3, 8.5 }, { 91, 11, 8 }, pose, "#b8861a") .. line("M86 16q2 14 -10 18", "#c9793a", 2.2)
end

-- Dolphin
pets[162] = function(pose)
  local skin = { "#3f97e6", "#6cc0f7", "#123a73", smooth = true }
  return fin({ -66, 8, 40 }, { { -62, 4, true }, { -78, -12 }, { -97, -16, true }, { -85, 10, true }, { -95, 36, true }, { -76, 28 }, { -62, 14, true } }, skin)
    .. fin({ 0, -30, 40 }, { { 22, -36, true }, { 4, -56 }, { -20, -62, true }, { -14, -46 }, { -20, -28, true } }, skin)
    .. body({ { 97, 10 }, { 90, 2 }, { 76, -2, true }, { 64, -26 }, { 24, -40 }, { -26, -28 }, { -60, -2 }, { -72, 10 }, { -56, 16 }, { -16, 26 }, { 34, 32 }, { 72, 23 }, { 90, 17 } },
      { "#3f97e6", "#7cc8fa", "#123a73" }, shape("M100 11Q70 14 50 10Q0 4 -70 18V50H100Z", "#eefaff"))
    .. flipper(30, 16, 40, 17, skin, pose, 132) .. face({ 55, -7, 9 }, { 88, 11, 14 }, pose, "#1b5fae") .. spot(34, -33, 4, 1.8, "#123a73")
end

-- Anglerfish
pets[163] = function(pose)
  local fins = { "#5a3aa8", "#4fe0d0", "#1c1047" }
  local rod, lampY = "M26 -40Q44 -84 76 -58", -50 + 2 * pose.flap
  local jaw = pose.eats and "M82 8Q50 6 34 22Q52 54 78 32Z" or "M83 12Q58 24 34 20Q56 38 81 22Z"
  return fin({ -50, 6, 48 }, { { -52, -2, true }, { -80, -22 }, { -94, 6 }, { -80, 32 }, { -52, 14, true } }, fins)
    .. fin({ -14, -14, 56 }, { { 4, -42, true }, { -10, -62, true }, { -18, -48, true }, { -34, -56, true }, { -34, -38, true }, { -52, -38, true }, { -42, -16, true } }, fins)
    .. line(rod, "#1c1047", 6) .. line(rod, "#8f6fe0", 3) .. draw.glow(76, lampY, 23, "#ffe95c") .. spot(76, lampY, 8, 9, "#fffbd0")
    .. body({ { 84, 14 }, { 66, -26 }, { 20, -46 }, { -30, -28 }, { -58, 0 }, { -56, 16 }, { -22, 44 }, { 28, 56 }, { 70, 42 } },
      { "#4a2f9a", "#9a78e6", "#1c1047" }, dots({ { -34, 4, 3 }, { -20, 12, 3.5 }, { -4, 26, 3 }, { -22, -16, 2.5 }, { -4, -26, 3 }, { 14, 40, 3 } }, "#7dfff0", 0.9))
    .. shape(jaw, "#3a0c2c") .. within(jaw, many(5, function(i) return shape(("M%d %dl4 -20l5 20Z"):format(28 + i * 9, pose.eats and 50 or 39), "#fff") end)) .. line(jaw, "#1c1047", 2.4)
    .. flipper(6, 14, 30, 24, fins, pose) .. eye(46, -12, 13, pose, "#e0a010")
end

-- Turtle
pets[164] = function(pose)
  local skin, far = { "#63c466", "#a9e68a", "#1d4d24", smooth = true }, { "#3f9a52", "#63b86a", "#1d4d24", smooth = true }
  local plates = many({ { -48, -10 }, { -16, -30 }, { 18, -14 }, { -16, 2 }, { -50, -44 }, { 20, -48 }, { 46, 2 }, { -76, 6 } }, function(at)
    return placed(at[1], at[2], 0, '<path d="M-19 0L-10 -14H10L19 0L10 14H-10Z" fill="#c98a36" stroke="#5a3210" stroke-width="2.4" stroke-linejoin="round"/><ellipse cy="-2" rx="8" ry="6" fill="#efbd62"/>')
  end)
  return flipper(34, 18, 46, 18, far, { flap = -pose.flap }, 100) .. flipper(-56, 18, 38, 20, skin, pose, 155)
    .. body({ { 96, -6 }, { 84, -28 }, { 58, -28 }, { 42, -6 }, { 24, 6 }, { 34, 24 }, { 62, 16 }, { 86, 12 } }, { "#6fcf6a", "#d5f5a0", "#1d4d24" }, dots({ { 56, -18, 3 }, { 48, -4, 2.5 }, { 64, -25, 2.5 } }, "#3f9a52"))
    .. body({ { 44, 14, true }, { 14, 34 }, { -38, 33 }, { -68, 14, true } }, { "#f7e3a0", "#fff3c9", "#5a3210" })
    .. body({ { 48, 14, true }, { 30, -28 }, { -14, -47 }, { -56, -28 }, { -76, 14, true }, { -14, 20 } }, { "#8a5420", "#a86a28", "#452408" }, plates .. line("M-78 13Q-14 26 50 13", "#e8b95a", 9))
    .. flipper(26, 22, 54, 22, skin, pose, 130) .. face({ 75, -12, 8.5 }, { 93, 1, 9 }, pose, "#5a3a14")
end

-- Whale
pets[165] = function(pose)
  local skin = { "#4464d8", "#6f93f5", "#16215f", smooth = true }
  local spout = many({ -1, 0, 1 }, function(side)
    return placed(38, -46, side * (38 + 5 * pose.flap), '<path d="M0 0Q-9 -22 0 -29Q9 -22 0 0Z" fill="#c9f6ff" stroke="#4fb6e6" stroke-width="1.6"/>')
  end)
  local belly = "M100 16Q40 30 -10 24Q-50 16 -70 -4V70H100Z"
  return spout .. fin({ -72, -18, 40 }, { { -68, -12, true }, { -90, -20 }, { -98, -42, true }, { -76, -36, true }, { -58, -54, true }, { -56, -30 } }, skin)
    .. body({ { 95, 8 }, { 80, -30 }, { 34, -44 }, { -14, -26 }, { -46, -8 }, { -62, -26 }, { -76, -20 }, { -64, 22 }, { -14, 52 }, { 44, 56 }, { 84, 40 } },
      { "#4464d8", "#6f93f5", "#16215f" }, shape(belly, "#eef4ff") .. within(belly, many(4, function(i) return line(("M100 %dQ30 %d -70 %d"):format(16 + i * 8, 34 + i * 10, 6 + i * 9), "#9fb4e6", 1.8) end))
        .. shape(art.starPath(6, -12, 7, 3, 5) .. art.starPath(-12, 2, 5, 2, 5) .. art.starPath(22, -26, 4.5, 2, 5), "#ffe98f"))
    .. flipper(24, 26, 40, 20, skin, pose, 138) .. face({ 56, -2, 9.5 }, { 91, 17, 15 }, pose, "#2a44a8")
end

-- Seahorse
pets[171] = function(pose)
  local fins = { "#ff9a5c", "#fff0a0", "#8a2f2a" }
  local tail = "M-6 26C-14 46 -12 68 6 70C22 70 24 52 12 50C5 50 5 58 10 59"
  local rings = many(6, function(i) return line(("M-30 %dq26 8 56 -2"):format(i * 9 - 24), "#c24a4a", 1.6, 0.55) end)
  return flipper(-16, 6, 28, 30, fins, pose, 185)
    .. fin({ 0, -48, 36 }, { { 14, -64, true }, { 8, -78, true }, { -1, -68, true }, { -14, -76, true }, { -16, -62, true }, { -31, -60, true }, { -22, -48, true }, { -32, -36, true }, { -14, -32, true } }, fins)
    .. line(tail, "#8a2f2a", 14) .. line(tail, "#ff8f7a", 9) .. line(tail, "#ffd0a0", 2.5, 0.7)
    .. body({ { 6, -34 }, { 10, -20 }, { 24, 0 }, { 18, 24 }, { -2, 40 }, { -16, 30 }, { -20, 0 }, { -18, -30 } }, { "#ff7f7a", "#ff9f7a", "#8a2f2a" }, spot(20, 4, 15, 30, "#ffe9a8") .. rings)
    .. body({ { 54, -42 }, { 48, -48 }, { 28, -50, true }, { 14, -66 }, { -10, -64 }, { -20, -44 }, { -6, -26 }, { 18, -29 }, { 30, -35, true }, { 50, -32 } }, { "#ff7f7a", "#ffc08f", "#8a2f2a" })
    .. face({ 8, -49, 9 }, { 52, -39, 6 }, pose, "#8a3fc9")
end

-- Jellyfish, from the front.
pets[181] = function(pose)
  local glow, squeeze = newId(), 3 * pose.flap
  local arms = many(7, function(i)
    local x, sway, thick = i * 12 - 48, (i % 2 == 0 and 1 or -1) * (9 + squeeze), i % 2 == 0
    local path = ("M%d 4q%g 12 0 23t0 23t0 %d"):format(x, sway, thick and 23 or 12)
    return line(path, "#7a3fc9", thick and 9 or 5, 0.55) .. line(path, thick and "#ffb8f0" or "#b8f0ff", thick and 6 or 2.6)
  end)
  local wide = 56 + squeeze
  local bell = { { 0, -68 + squeeze }, { wide * 0.75, -50 }, { wide, -4 }, { wide * 0.72, 12 }, { wide * 0.48, 5, true }, { wide * 0.24, 14 }, { 0, 6, true },
                 { -wide * 0.24, 14 }, { -wide * 0.48, 5, true }, { -wide * 0.72, 12 }, { -wide, -4 }, { -wide * 0.75, -50 } }
  return art.radial(glow, { { "#ffd0ff", 0.6 }, { "#d8a0ff", 0.25 }, { "#d8a0ff", 0 } }) .. spot(0, -14, 84, 64, "url(#" .. glow .. ")") .. arms
    .. body(bell, { "#d98cff", "#ffd0ee", "#6a2fb0" }, dots({ { -28, -48, 6 }, { 4, -56, 4.5 }, { 30, -46, 7 }, { -44, -26, 3.5 } }, "#fff", 0.6))
    .. spot(-34, -8, 8, 4.5, "#ff5f87", 0.5) .. spot(34, -8, 8, 4.5, "#ff5f87", 0.5)
    .. eye(-19, -22, 9, pose, "#7a3fc9") .. eye(19, -22, 9, pose, "#7a3fc9") .. mouth(pose.eats and 3 or 6, -8, 9, pose)
end

local AT_REST = { flap = 0 }

-- That kind with its middle at a place of a picture.
return function(id, x, y, scale, pose)
  return ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(x, y, scale, assert(pets[id], id)(pose or AT_REST))
end
