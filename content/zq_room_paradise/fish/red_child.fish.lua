local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"

return figure.fish {
  id = 505, name = "红孩儿", about = "手持火尖枪，口吐三昧真火，作业却还没写完。", score = 160, rooms = { 26 }, turnsAround = true,
  figure = person { dress = "bare", cloth = "#e8262e", sash = "#ffc533", plate = "#ff8a2a", accent = "#ff5a1a", right = gear.spear "#ff6a2a",
    head = { face = "plump", eyes = "round", iris = "#ff5a2a", mouth = "grin", hair = "buns", hairColour = "#2a1620", headSize = 1.15 }, gear.ribbon "#ff4a3a", gear.halo("flames", "#ff7a1a") },
  clips = { "swim0", standby0 = "cast", dead0 = { "dead0", seconds = 1.6 } },
  standby = { fx.waiting("eff_standby", { with(fx.fire("#ff8a2a", 260, 260), { at = { 0, -60, 0.1 } }), fx.sparks("#ffc533", 300, 50) }) },
}
