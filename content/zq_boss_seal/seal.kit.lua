-- The circus seal: a clown that sits on its drum, and juggles a ball with its nose.

local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, fill = ink.solid, ink.metal, ink.line, ink.spot, ink.fill
local blob, oval, at = ink.blob, ink.oval, ink.at

local seal = {}

local SKIN, BELLY, RED, YELLOW, BLUE = "#6f86b8", "#dfe9ff", "#f0363c", "#ffcf33", "#2f8bf0"
local BALL_RADIUS = 34

local function star(x, y, radius, colour) return fill(require("art").starPath(x, y, radius, radius * 0.45, 5), colour) end

-- A beach ball of so many colours about the origin.
function seal.ball(radius, colours)
  local slices = ink.all(colours, function(colour, i)
    local turn = (i - 1) * 360 / #colours
    return at(0, 0, turn, fill(("M0 0Q%g %g 0 %gL%g %gQ%g %g 0 0Z"):format(radius * 0.35, -radius * 0.6, -radius * 1.1, radius * 1.3, -radius * 1.1, radius * 0.9, -radius * 0.1), colour))
  end)
  return solid(oval(0, 0, radius), colours[1], slices) .. spot(-radius * 0.36, -radius * 0.46, radius * 0.26, radius * 0.16, ink.WHITE, 0.85)
end

-- Frills about the neck, the farther ones behind it.
local function ruff(from, to)
  return ink.all(7, function(i)
    local angle = math.rad(from + (to - from) * (i - 1) / 6)
    return solid(oval(44 * math.cos(angle), 15 * math.sin(angle), 15, 13), i % 2 == 0 and YELLOW or RED, line(("M%.1f %.1fq6 5 12 0"):format(44 * math.cos(angle) - 6, 15 * math.sin(angle)), ink.WHITE, 1.6, 0.7))
  end)
end

local function pompom(x, y, colour) return ink.fan(9, solid(ink.tongue(12, 7), colour)) .. solid(oval(0, 0, 7), colour), x, y end
local function pom(x, y, colour) return at(x, y, 0, (pompom(0, 0, colour))) end

local head = solid(blob "-34,-4 -24,-36 8,-46 34,-32 52,-16 72,-10 76,6 62,20 28,24 -4,30 -28,20", SKIN,
    spot(54, 8, 30, 16, BELLY) .. spot(10, -16, 20, 20, ink.WHITE, 0.95) .. spot(2, 14, 9, 6, "#ff7a8a", 0.7))
  .. at(10, -16, 0, star(0, 0, 21, BLUE)) .. spot(11, -17, 8.5, 10, ink.LINE) .. spot(14, -21, 3.2, 3.6, ink.WHITE) .. spot(8, -12, 1.6, 1.6, ink.WHITE)
  .. line("M40 16Q54 22 66 12M34 8Q36 16 41 17", ink.LINE, 2.4) .. line("M52 2l34 12M52 4l28 20M54 0l36 3", ink.WHITE, 1.3, 0.9)
  .. ink.gem(75, -8, 11, RED)
local hat = at(-8, -38, -24, solid(blob "-24,4! 0,-70! 24,4! 0,10", BLUE, star(-2, -10, 9, YELLOW) .. star(3, -36, 6, YELLOW) .. line("M-26 0Q0 10 26 0", YELLOW, 8)) .. pom(0, -72, RED) .. pom(0, -24, YELLOW))

local trunk = solid(blob "-118,82 -84,58 -40,24 -14,-24 0,-70! 62,-70! 78,-20 76,34 62,84 20,98 -50,96", SKIN,
    solid(blob "44,-70! 80,-70! 84,90 50,100 40,60 46,10", BELLY) .. ink.all(5, function(i) return spot(i * 17 - 92, 62 - i * 9, 4, 3, ink.dark(SKIN), 0.6) end))
local flipper = solid(blob "-14,-10 12,-10 22,20 36,52 26,64! 10,62! -4,60! -12,30", SKIN, line("M8 30L20 56M0 28L6 54", ink.dark(SKIN), 1.6))
local fluke = solid(blob "0,-10! -20,-22 -52,-26! -44,-8 -56,8! -24,14 0,8!", SKIN, line("M-8 -4L-40 -16M-8 2L-42 4", ink.dark(SKIN), 1.6))

local drum = solid("M-106 0H106L92 62Q0 78 -92 62Z", RED, ink.all(6, function(i) return i % 2 == 0 and fill(("M%g -4h36l-6 84h-24Z"):format(i * 36 - 126), "#fff4e0") or nil end)
    .. star(-54, 34, 13, YELLOW) .. star(54, 34, 13, YELLOW) .. star(0, 38, 15, BLUE))
  .. metal(blob "-112,-8 0,-16 112,-8 112,6 0,14 -112,6", YELLOW) .. metal("M-96 58Q0 74 96 58V68Q0 86 -96 68Z", YELLOW)
  .. ink.all(7, function(i) return ink.gem(i * 30 - 120, i % 7 == 0 and 0 or 2, 4, i % 2 == 0 and RED or ink.WHITE) end)

local NOSE, RESTING_TURN = { 104, -166 }, -34

-- The ball flies up and lands again so many times in a motion, and the seal nods to each.
local function juggling(times, height)
  return function(t, add)
    local flight = t * times % 1
    local nod = math.max(0, 1 - math.min(flight, 1 - flight) * 6)
    add("ball", "y", -4 * height * flight * (1 - flight))
    add("ball", "turn", 360 * t * times)
    add("head", "turn", 10 * nod - 4)
    add("body", "stretch", 0.03 - 0.05 * nod)
  end
end

local CLAP = rig.sway("fore", 24, { pace = 4 })
local FAR_CLAP = rig.sway("farFore", -24, { pace = 4 })
local ARMS_UP = { fore = -96, farFore = -70 }

seal.figure = rig.figure {
  hit = { -110, -130, 110, 150 },
  { name = "podium", at = { 0, 104 }, z = -2, art = drum },
  { name = "tail", on = "body", at = { -108, 84 }, z = -1, art = at(0, 4, 24, fluke, 0.9) .. fluke, sway = { 14, pace = 2 } },
  { name = "farFore", on = "body", at = { 58, 26 }, turn = -30, z = -1, art = flipper, sway = { 4, phase = 0.4 } },
  { name = "farRuff", on = "body", at = { 31, -70 }, z = -0.5, art = ruff(180, 360) },
  { name = "body", art = trunk },
  { name = "fore", on = "body", at = { 12, 34 }, turn = 14, z = 1, art = flipper, sway = { 4, phase = 0.1 } },
  { name = "head", on = "body", at = { 34, -92 }, turn = RESTING_TURN, z = 2, art = hat .. head, sway = { 2, phase = 0.2 } },
  { name = "ruff", on = "body", at = { 31, -68 }, z = 3, art = ruff(0, 180) },
  { name = "ball", at = { NOSE[1], NOSE[2] - BALL_RADIUS }, z = 4, art = seal.ball(BALL_RADIUS, { RED, ink.WHITE, BLUE, ink.WHITE, YELLOW, ink.WHITE }) },
  motions = {
    swim0 = { seconds = 2, loops = true, juggling(2, 60) },
    -- The act in the room: small throws, applause for itself, one great throw with a hop, and small ones again
    move = { seconds = 6, loops = true, rig.poses { { 0, {} }, { 0.3, {} }, { 0.36, ARMS_UP }, { 0.55, ARMS_UP }, { 0.62, {} }, { 0.66, { whole = { y = 10, stretch = -0.06 } } },
      { 0.72, { whole = { y = -34 }, ball = { y = -96, turn = 540 }, fore = -60, farFore = -60 } }, { 0.8, { ball = { y = -90, turn = 720 } } }, { 0.88, { ball = { turn = 1080 } } }, { 1, { ball = { turn = 1080 } } } },
      juggling(6, 64) },
    appear = { seconds = 1.5, juggling(1, 40), rig.poses { { 0, { whole = { y = 300, fade = 1 } } }, { 0.4, { whole = { y = -26 } } }, { 0.6, { whole = { y = 6 } } }, { 1, {} } } },
    -- It watches the balls whirl, and heads the last one down to the coins.
    show = { seconds = 6.4, rig.poses { { 0, { ball = { show = -1 } } }, { 0.1, merge(ARMS_UP, { head = -14, ball = { show = -1 } }) }, { 0.62, merge(ARMS_UP, { head = -22, ball = { show = -1 } }) },
      { 0.86, { head = -30, body = { stretch = 0.05 }, ball = { show = -1 } } }, { 0.91, { head = 34, body = { stretch = -0.08 }, ball = { show = -1 } } }, { 1, { ball = { show = -1 } } } }, CLAP, FAR_CLAP },
    idle = { seconds = 1, loops = true, rig.poses { { 0, merge(ARMS_UP, { ball = { show = -1 } }) } }, CLAP, FAR_CLAP, rig.sway("whole", 9, { channel = "y", pace = 2 }), rig.sway("head", 8, { pace = 2 }) },
  },
}

return seal
