local creatures = require "creatures"
local ink = require "ink"
local rig = require "rig"
local spirit = require "temple_spirit"

local flower = ink.fan(6, ink.solid(ink.tongue(26, 18), "#ff7ab8"), 0, 300) .. ink.gem(0, 0, 8, "#ffe04a")

return spirit { colour = "#ff8ac8", clips = { "swim0", "standby0", dead0 = { "dead0", seconds = 1.6 } },
  id = 705, name = "花冠圣牛", about = "走过的石阶都会开花。", score = 150,
  figure = rig.figure { creatures.beast { skin = "#fff0e0", belly = "#ffd0c0", head = "bull", hooves = true, marks = "spots", markColour = "#e88a6a", iris = "#6a4ad0", mane = "#3ac47a" },
    each(4, function(i) return { name = "flower" .. i, on = "body", at = { i * 34 - 106, -42 - i % 2 * 8 }, z = 0.5, scale = 0.8 + i % 2 * 0.3, art = flower, sway = { 12, phase = i / 4 } } end),
    { name = "crown", on = "head", at = { 2, -36 }, z = 5, scale = 0.9, art = ink.at(-18, 0, 0, flower, 0.8) .. ink.at(20, 2, 0, flower, 0.8) .. flower } },
}
