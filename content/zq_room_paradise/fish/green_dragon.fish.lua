local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"

-- The class plays the clip of its last effect at half speed, and takes its length for that of the effect.
local vanishing = with(fx.waiting("eff_dead", { fx.group("light", { fx.burst("#6aff9a", 560), fx.gather("#b0ffcc", 420), fx.goldBurst(480) }) }),
  { component "ClipPlayer" { playOnEnable = true, clips = { { name = "vanish", length = 0.6, wrap = "Hold", tracks = { { path = "light1", property = "scale", keys = { { 0, 0.8, 0.8, 1 }, { 0.6, 1.2, 1.2, 1 } } } } } } } })

return figure.fish {
  id = 520, name = "小青龙", about = "刚学会腾云，转弯的时候还会打结。", score = 120, rooms = { 26 }, turnsAround = true, size = 0.8,
  figure = creatures.dragon { skin = "#2ab86a", belly = "#f0ffd0", iris = "#ffb52e", mane = "#ffd24a", horn = "#fff0c0" },
  clips = { "swim0", "standby0", dead0 = { "dead0", seconds = 1.2 } }, beside = { vanishing },
}
