-- The lantern octopus: a crowned showman that holds a lantern at the tip of each arm, one for each multiple of its marquee.

local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, at = ink.solid, ink.metal, ink.line, ink.spot, ink.at

local octopus = { SKIN = "#e6357c", LAMPS = { "#4fc8ff", "#38dca0", "#a4e636", "#ffd52e", "#ff9a2a", "#ff5340", "#ff62c8", "#a868ff" } }

local PALE = "#ffd3e2"
local SAMPLES = 30

-- An arm that leaves its joint in a direction, bends by so many degrees until its tip, and where that is.
local function arm(length, heading, bend, root)
  local near, far, suckers, x, y = {}, {}, ink.nothing, 0, 0
  for i = 0, SAMPLES do
    local t = i / SAMPLES
    local angle, half = math.rad(heading + bend * t ^ 1.5), root * (1 - 0.74 * t) / 2
    local acrossX, acrossY = -math.sin(angle) * half, math.cos(angle) * half
    near[i + 1] = ("%.1f %.1f"):format(x + acrossX, y + acrossY)
    table.insert(far, 1, ("%.1f %.1f"):format(x - acrossX, y - acrossY))
    if i % 3 == 2 then suckers = suckers .. spot(x + acrossX * 0.52, y + acrossY * 0.52, half * 0.34, half * 0.34, PALE) .. spot(x + acrossX * 0.52, y + acrossY * 0.52, half * 0.15, half * 0.15, "#c2245e", 0.7) end
    x, y = x + math.cos(angle) * length / SAMPLES, y + math.sin(angle) * length / SAMPLES
  end
  return solid("M" .. table.concat(near, "L") .. "L" .. table.concat(far, "L") .. "Z", octopus.SKIN, suckers), x, y
end

-- It hangs from its ring.
function octopus.lantern(colour)
  return line("M0 -4V8", ink.GOLD, 3) .. solid(ink.oval(0, 27, 20, 18), colour, ink.all(3, function(i) return line(ink.oval(0, 27, i * 7 - 5, 18), ink.dark(colour, 0.4), 1.4, 0.7) end) .. spot(0, 30, 9, 9, "#fffbe0", 0.75))
    .. metal("M-10 8H10L12 14H-12Z", ink.GOLD) .. metal("M-10 41H10L8 47H-8Z", ink.GOLD) .. line("M0 48V60M-4 48V56M4 48V56", "#ffce3a", 2)
end

-- From the highest to the lowest: length, heading, bend, and where it leaves the body.
local ARMS = { { 188, -4, -128, { 54, 6 } }, { 198, 24, -112, { 58, 24 } }, { 178, 48, -78, { 44, 38 } }, { 142, 74, -52, { 20, 44 } } }

local arms = each(ARMS, function(shape, i)
  local length, heading, bend, joint = table.unpack(shape)
  local art, tipX, tipY = arm(length, heading, bend, 40)
  local function side(name, colour, mirrored)
    local phase = i * 0.2 + (mirrored and 0.1 or 0)
    return {
      { name = "arm" .. name, on = "body", at = joint, z = i - 8, mirrored = mirrored, art = art, sway = { 7, phase = phase } },
      { name = "lamp" .. name, on = "arm" .. name, at = { tipX, tipY }, z = i - 7.5, art = octopus.lantern(colour), sway = { 10, phase = phase + 0.25 } },
      { name = "light" .. name, on = "lamp" .. name, at = { 0, 27 }, z = i - 7.4, light = true, art = ink.glow(0, 0, 50, colour, 0.75), sway = { 0.3, channel = "grow", phase = phase, pace = 2 } },
    }
  end
  return { side("R" .. i, octopus.LAMPS[2 * i]), side("L" .. i, octopus.LAMPS[2 * i - 1], true) }
end)

local freckles = ink.both(spot(54, -104, 13, 17, "#ff8fb8", 0.8) .. spot(76, -70, 8, 11, "#ff8fb8", 0.8) .. spot(32, -128, 7, 8, "#ff8fb8", 0.8))
local cheeks = ink.both(spot(60, 4, 15, 9, "#ff9ab0", 0.9))
local mantle = solid(ink.even "0,-154 54,-142 94,-98 98,-48 76,-8 82,24 58,52 22,58 0,60", octopus.SKIN, freckles .. cheeks .. spot(-34, -112, 20, 12, "#ffffff", 0.35))

local eye = solid(ink.oval(0, 0, 25, 29), "#fffdf4") .. spot(-3, 3, 15, 18, "#0f7f8f") .. spot(-3, 3, 9, 12, ink.LINE) .. spot(2, -5, 5.5, 6, ink.WHITE) .. spot(-8, 10, 2.6, 3, ink.WHITE)
local eyes = at(-35, -30, 0, eye) .. at(35, -30, 0, eye) .. ink.both(line("M14 -68Q34 -80 56 -66", "#8a1248", 6))
local smile = solid("M-32 12Q0 20 32 12Q26 42 0 43Q-26 42 -32 12Z", "#7a1030", spot(0, 40, 16, 10, "#ff7a8a") .. ink.fill("M-30 10H30L27 19Q0 25 -27 19Z", ink.WHITE))
local lids = ink.both(solid(ink.oval(35, -30, 26, 30), ink.dark(octopus.SKIN, 0.15)) .. line("M13 -22Q35 -6 57 -22", "#7a1040", 4))

-- A little marquee of its own.
local crown = metal(ink.even "0,-70! 16,-40! 40,-62! 46,-32! 66,-46! 58,8! 30,16 0,18", ink.GOLD) .. solid(ink.even "0,-12 52,-16! 50,-2! 28,6 0,8", "#5a1890")
  .. ink.all(7, function(i) return ink.gem(i * 14 - 56, -4 - math.abs(i - 4) ^ 1.6 * 1.1 + 3, 5, octopus.LAMPS[i]) end)
  .. ink.jewel(0, -72, 8, "#ff4a5a") .. ink.both(ink.jewel(40, -64, 6, "#4fc8ff") .. ink.jewel(66, -48, 5, "#ffe04a"))
local bow = ink.both(solid(ink.blob "0,-8! 38,-24! 44,0 38,24! 0,8!", "#5a1890", spot(24, -6, 4, 4, "#ffd24a") .. spot(30, 9, 3.4, 3.4, "#ffd24a"))) .. ink.jewel(0, 0, 9, "#ffd52e")

-- All arms rise, the higher ones farther.
local function raised(share)
  local pose = {}
  for i = 1, #ARMS do pose["armR" .. i], pose["armL" .. i] = { turn = -share * (26 - 3 * i) }, { turn = -share * (26 - 3 * i) } end
  return pose
end
-- The lanterns flare in turn, around the figure.
local function chase(rounds)
  return function(t, add)
    for i = 1, #ARMS do
      for place, side in pairs { [i] = "R", [9 - i] = "L" } do
        local near = 1 - math.min(1, math.abs((t * rounds - place / 8 + 0.5) % 1 - 0.5) * 6)
        add("light" .. side .. i, "grow", near * 1.3)
        add("lamp" .. side .. i, "grow", near * 0.35)
      end
    end
  end
end
local BOB = rig.sway("whole", 7, { channel = "y" })
local BREATH = rig.sway("body", 0.035, { channel = "stretch", phase = 0.2 })

octopus.figure = rig.figure {
  hit = { -120, -180, 120, 110 },
  { name = "body", art = mantle .. smile .. eyes },
  { name = "lids", on = "body", z = 0.5, art = lids, hidden = true, blinks = true },
  { name = "bow", on = "body", at = { 0, 64 }, z = 1, art = bow, sway = { 4 } },
  { name = "crown", on = "body", at = { 0, -140 }, z = 1, art = crown, sway = { 4, phase = 0.3 } },
  arms,
  motions = {
    swim0 = { seconds = 2, loops = true, BOB, BREATH },
    standby0 = { seconds = 3, BREATH, chase(3), rig.poses { { 0, {} }, { 0.2, merge(raised(1), { whole = { grow = 0.1, y = -10 } }) }, { 0.45, merge(raised(0.3), { body = 9 }) }, { 0.7, merge(raised(1), { body = -9, whole = { grow = 0.1 } }) }, { 1, {} } } },
    dance = { seconds = 4, loops = true, BOB, BREATH, chase(4), rig.sway("body", 7, { pace = 1 }), rig.sway("crown", 5, { pace = 2 }) },
  },
}

return octopus
