local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"

return figure.fish {
  id = 554, name = "烈焰麒麟", about = "踏过的云都成了晚霞。", score = 240, rooms = { 26 }, turnsAround = true, size = 1.15,
  figure = creatures.beast { head = "dragon", skin = "#f0502a", belly = "#ffe0a0", marks = "scales", markColour = "#ffb52e", mane = "#ffc533", iris = "#7affff", horn = "#fff0c0", hooves = true },
  clips = { "swim0", "standby0", dead0 = { "dead0", seconds = 2 } },
  standby = { fx.waiting("eff_standby", { fx.sunburst("#ffb52e", 460) }), fx.waiting("eff_standby_fire", { with(fx.fire("#ff7a1a", 300, 240), { at = { 0, -40, -0.1 } }) }) },
  beside = { fx.waiting("eff_dead", { fx.goldBurst(560) }), fx.waiting("eff_dead_fire", { fx.explosion(420), with(fx.fire("#ff7a1a", 340, 300), { at = { 0, -60, -0.1 } }) }) },
}
