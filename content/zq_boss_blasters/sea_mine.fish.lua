-- A mine that has torn itself loose beside a wreck, with a piece of its chain.

local bomb = require "screen_bomb"
local ink = require "ink"

local LAMP = "#ff3a2a"

local horn = ink.metal("M-10 -82L-8 -116H8L10 -82Z", bomb.IRON) .. ink.metal("M-13 -114H13V-122Q0 -134 -13 -122Z", LAMP)
local warning = ink.within("M-110 26H110V56H-110Z", ink.fill("M-110 26H110V56H-110Z", "#ffd21f") .. ink.all(9, function(i) return ink.fill(("M%g 56L%g 26h18l-18 30Z"):format(i * 36 - 198, i * 36 - 180), "#1c1a2c") end))
local shell = ink.oval(0, 0, 90)
local ball = ink.both(ink.fan(3, horn, 45, 135)) .. ink.metal(shell, bomb.IRON, warning .. ink.line("M-110 25H110M-110 57H110", ink.LINE, 3) .. ink.spot(-36, -58, 24, 12, "#ffffff", 0.6))
  .. ink.both(ink.metal(ink.oval(66, -26, 6), ink.GOLD)) .. ink.at(0, -6, 0, bomb.eyes "#ffd84a")
local lamp = ink.glow(0, -12, 46, LAMP) .. ink.solid("M-20 6V-10Q-18 -32 0 -32Q18 -32 20 -10V6Z", LAMP, ink.spot(-6, -18, 5, 8, "#ffffff", 0.9)) .. ink.metal("M-27 2H27V14H-27Z", ink.GOLD)
local chain = ink.all(4, function(i) return ink.line(ink.oval(0, i * 21 - 10, i % 2 == 0 and 4 or 9, 13), ink.LINE, 8) .. ink.line(ink.oval(0, i * 21 - 10, i % 2 == 0 and 4 or 9, 13), "#9aa4c8", 4) end)

return bomb.fish {
  id = 29, name = "深海水雷", about = "从沉船上漂来的老水雷，红灯一闪就要出事。击中后引爆，炸翻整片海域的鱼。", rooms = { 6 },
  figure = bomb.puppet({ -95, -95, 95, 95 }, shell, "lamp", {
    { name = "chain", at = { 0, 84 }, z = -1, art = chain, sway = { 12 } },
    { name = "lamp", at = { 0, -92 }, z = 1, art = lamp, sway = { 0.12, channel = "grow", pace = 4 } },
    { name = "ball", z = 2, art = ball },
  }),
}
