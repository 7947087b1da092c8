-- The four warheads by their ids. Players know them as the weapons of legends, and so they look: each points up from its
-- middle, and is some 200 long.

local ink = require "ink"
local metal, solid, line, cord, both, even, blob = ink.metal, ink.solid, ink.line, ink.cord, ink.both, ink.even, ink.blob

local BRONZE, SILVER, GOLD, ICE = "#e89a4a", "#d3deee", "#ffc533", "#8fe0ff"

local function tassel(y, colour) return ink.at(0, y, 180, ink.fan(3, solid(ink.tongue(40, 15, 4), colour), -26, 26)) .. metal(ink.oval(0, y, 12, 7), ink.GOLD) end
local function pole(top, colour) return cord(("M0 %gV88"):format(top), colour, 13) .. metal(ink.oval(0, 90, 11, 9), ink.GOLD) end
local function grip(gem) return cord("M0 44V82", ink.BLACK, 14) .. metal(ink.oval(0, 90, 12, 10), ink.GOLD) .. metal(even "0,22 26,26 46,12! 42,40 14,48 0,50", ink.GOLD) .. ink.gem(0, 36, 8, gem) end

local axe = pole(-84, ink.WOOD) .. both(metal(blob "4,-72! 30,-76 54,-104! 86,-56 60,-4! 32,-32 4,-34!", BRONZE, line("M62 -88Q80 -54 62 -20", "#fff4d8", 5, 0.8))) .. ink.jewel(0, -53, 13, ink.RUBY)

local halberd = pole(-60, ink.RUBY) .. both(metal(blob "6,-58! 26,-54 36,-88! 66,-44 38,4! 28,-26 6,-26!", SILVER, line("M42 -72Q58 -44 42 -14", "#ffffff", 4, 0.8)))
  .. metal(even "0,-110! 18,-74 8,-46! 0,-46", SILVER, line("M0 -100V-52", "#ffffff", 3)) .. tassel(-18, ink.RUBY)

local sword = metal(even "0,-110! 24,-80! 20,30! 0,30", GOLD, line("M0 -98V26", "#fffbe0", 5) .. line("M12 -76V26M-12 -76V26", "#b8700f", 1.8, 0.7)) .. grip(ink.RUBY)

local sabre = metal(blob "-14,30! -16,-34 -26,-86! -6,-80! 4,-110! 42,-66 40,-10 16,30!", ICE, line("M12 -94Q40 -40 18 24", "#ffffff", 5, 0.9) .. line("M-4 20Q-8 -30 0 -62", "#2a7ab0", 3.5, 0.7)) .. grip(ink.JADE)

local warheads = { [606] = axe, [607] = halberd, [608] = sword, [605] = sabre }

-- Tilted, as an icon of 64 pixels about the origin.
function warheads.icon(id)
  local scale = id == 606 and 0.3 or 0.35
  return ink.at(-12 * scale, 10 * scale, 40, warheads[id], scale).svg
end

return warheads
