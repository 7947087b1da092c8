-- The people of the pig's wedding: the bridegroom, and the brides with and without their veils.

local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"
local solid, metal, line, even, blob, both, at = ink.solid, ink.metal, ink.line, ink.even, ink.blob, ink.both, ink.at

local wedding = { RED = "#e8283c", PINK = "#ff8fb8", GOLD = ink.GOLD }

-- A ball of knotted silk, with its ends.
function wedding.silkBall(radius, colour)
  local petal = solid(even "0,-30! 15,-22 16,-6 0,4!", colour, line("M0 -28V0", ink.GOLD, 2))
  return at(0, 0, 0, both(solid(blob "2,10! 22,40 20,86! 8,78 4,88! -2,40", colour, line("M16 80L6 40", ink.GOLD, 2.5))) .. ink.fan(9, petal) .. at(0, 0, 20, ink.fan(7, petal, 0, 308), 0.66) .. ink.jewel(0, 0, 6, "#ffe98f"), radius / 30)
end

local function double(size, colour) return ink.text(0, 0, size, "囍", colour) end

-- The bridegroom

local sashes = both(ink.cord("M-20 -60L10 4", wedding.RED, 8))
local wings = both(metal(ink.oval(72, -28, 27, 10), ink.GOLD, ink.spot(72, -28, 20, 5, "#5a1024")))
local hat = solid(even "0,-84 24,-78 30,-56 44,-44 46,-26! 0,-36", "#5a1024", line("M-30 -56Q0 -64 30 -56", ink.GOLD, 4)) .. metal(even "0,-34 26,-32 46,-22! 45,-32! 26,-42 0,-45", ink.GOLD)
  .. both(at(30, -74, 24, metal(ink.tongue(40, 13, 8), ink.GOLD) .. ink.gem(4, -34, 4, wedding.RED))) .. ink.jewel(0, -62, 8, wedding.RED)
local lantern = ink.cord("M0 14V-34", "#8a4a22", 6) .. ink.cord("M0 -34Q2 -66 34 -62V-50", "#8a4a22", 4) .. at(34, -26, 0, solid(ink.oval(0, 0, 24, 22), wedding.RED, line("M-12 -20Q-18 0 -12 20M12 -20Q18 0 12 20", ink.GOLD, 2)) .. metal("M-12 -24H12V-17H-12ZM-12 17H12V24H-12Z", ink.GOLD) .. double(24, "#ffe98f") .. line("M0 24V44M-5 24V38M5 24V38", ink.GOLD, 2.5))

local BLIND = { name = "blindfold", on = "head", at = { 0, -38 }, z = 5, hidden = true, art = solid(even "0,-18 30,-16 50,-14! 50,4! 30,8 0,8", "#fff0f4", line("M-48 -4H48", wedding.PINK, 2)) .. both(solid(blob "48,-10! 74,-22 92,-6! 70,0 50,0!", "#fff0f4")) }

local REACH, OPEN_ARMS = { armR = -74, forearmR = 46, armL = -74, forearmL = 46, body = 5 }, { armR = -96, forearmR = 20, heldR = 70, armL = -96, forearmL = 40 }

function wedding.groom()
  return person { dress = "robe", skin = "#ffb8b4", cloth = wedding.RED, under = "#ffd24a", sash = "#ffc533", trim = ink.GOLD, accent = wedding.RED, bulk = 1.2, right = lantern,
    badge = sashes .. at(0, -30, 0, wedding.silkBall(17, "#ff5a6e")),
    head = { face = "pig", eyes = "laughing", hat = hat .. wings, headSize = 1.08, paint = both(ink.spot(30, 18, 9, 6, "#ff4a6a", 0.55)) },
    gear.cloud "#ffd6e6", gear.ribbon "#ff6a8a", gear.aura "#ff5a8a", BLIND,
    motions = {
      woo = { seconds = 2.4, rig.hold(merge(OPEN_ARMS, { whole = { grow = 0.1, y = -14 }, head = 10 })) },
      -- With his eyes bound, to and fro.
      grope = { seconds = 1.2, loops = true, rig.poses { { 0, merge(REACH, { blindfold = { show = 1 } }) } }, rig.sway("body", 9, { pace = 2 }), rig.sway("armR", 14, { pace = 2 }), rig.sway("armL", 14, { pace = 2, phase = 0.3 }), rig.sway("whole", 7, { channel = "y", pace = 4 }) },
      catch = { seconds = 0.6, loops = true, rig.poses { { 0, OPEN_ARMS }, { 0.4, merge(OPEN_ARMS, { whole = { y = -30, stretch = 0.08 } }) }, { 1, OPEN_ARMS } } },
      -- He comes down on the screen, larger than life. His place there is high up.
      entrance = { seconds = 3.4, rig.poses { { 0, { whole = { y = -220 } } }, { 0.16, { whole = { y = 214, grow = 0.15, stretch = -0.12 } } }, { 0.24, { whole = { y = 190, grow = 0.18 } } }, { 0.36, merge(OPEN_ARMS, { whole = { y = 205, grow = 0.22 }, head = -8 }) },
        { 0.6, merge(OPEN_ARMS, { whole = { y = 200, grow = 0.27 }, head = 8 }) }, { 0.8, { whole = { y = 205, grow = 0.22 }, body = 12, head = 10 } }, { 0.9, { whole = { y = 205, grow = 0.22 } } }, { 1, { whole = { y = 205, grow = 1.2, fade = 1 } } } } },
    },
  }
end

-- The brides. Those who are unveiled differ; the veiled ones only by their colour.

local VEIL = even "0,-60 34,-52 54,-22 60,24 70,72! 44,62 24,76 0,66"
local THROW, WIND = { armR = -40, forearmR = 80, body = -8, whole = { x = 6 } }, { armR = -130, forearmR = 20, body = 8, whole = { y = -8 } }

local function bride(colour, head, more)
  return person(merge({ dress = "robe", cloth = colour, under = "#ffe0a0", sash = ink.GOLD, trim = ink.GOLD, accent = wedding.PINK, skin = "#ffe0d0", head = head, left = at(0, 6, 0, wedding.silkBall(17, wedding.RED)),
    gear.ribbon(ink.light(colour, 0.5)), motions = { toss = { seconds = 0.7, loops = true, rig.poses { { 0, WIND }, { 0.3, THROW }, { 0.5, THROW }, { 1, WIND } } } } }, more))
end

function wedding.veiled(colour)
  local veil = solid(VEIL, colour, line("M-34 -40Q-44 10 -48 60M34 -40Q44 10 48 60M-16 -50Q-20 10 -18 66M16 -50Q20 10 18 66", ink.dark(colour), 2, 0.5) .. at(0, 4, 0, double(46, "#ffe28a")) .. line(VEIL, ink.GOLD, 9))
    .. ink.all(7, function(i) return line(("M%d 70v14"):format(i * 18 - 72), ink.GOLD, 2.5) .. ink.gem(i * 18 - 72, 86, 3.4, "#ffe98f") end)
  return rig.still(bride(colour, { face = "human", hair = "buns" }, { { name = "veil", on = "head", at = { 0, -38 }, z = 6, art = veil } }))
end

local phoenixCrown = require("heads").hats.crown(ink.GOLD, wedding.RED) .. both(ink.cord("M44 -34Q62 -20 58 14", ink.GOLD, 3) .. ink.gem(58, 18, 5, wedding.RED))
local blossoms = both(at(32, -38, 0, wedding.silkBall(10, wedding.PINK)))

wedding.brides = {
  fairy = bride(wedding.RED, { face = "human", eyes = "lovely", iris = "#a0402a", hair = "long", hat = phoenixCrown, mouth = "lips" }, { gear.halo("rays", ink.GOLD), gear.aura "#ffc533" }),
  fox = bride("#ff6a3a", { face = "fox", eyes = "lovely", iris = "#ff9a1a", paint = blossoms }, { skin = "#ff9a4a", gear.tails(5, "#ff8a3a") }),
  sow = bride("#ff6aa0", { face = "pig", eyes = "lovely", iris = "#6a3a9a", hat = blossoms .. ink.nothing, mouth = "none" }, { skin = "#ffc0c4", bulk = 1.25 }),
}

return wedding
