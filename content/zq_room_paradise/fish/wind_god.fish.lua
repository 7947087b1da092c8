local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"

local WIND = "#8ff0ff"

local function whirl(name, size) return fx.waiting(name, { fx.seal(WIND, size), fx.gather(WIND, size), fx.glitter("#ffffff", size, size * 0.7, 40) }) end

return figure.fish {
  id = 504, name = "风神", about = "背着一口袋风，出门从来不用撑伞。", score = 260, rooms = { 26 }, turnsAround = true, named = true, row = { ConvertAnimTime = 200 },
  figure = person { dress = "bare", lower = "wisp", skin = "#6ad0c8", cloth = "#2a7ad8", under = "#d8f8ff", sash = "#ffffff", accent = "#8ff0ff", right = gear.gourd "#4a9af0",
    head = { face = "demon", eyes = "fierce", iris = "#ffe04a", mouth = "grin", hair = "wild", hairColour = "#f4fbff", beard = "full" }, gear.ribbon "#f4fbff", gear.cloud "#e8f8ff" },
  clips = { "swim0", standby0 = "cast", dead0 = { "dead0", seconds = 4.4 } },
  standby = { whirl("eff_tornado_STANDBY", 420) },
  beside = { whirl("eff_tornado_DEAD", 560), fx.waiting("eff_tornado01_DEAD", { fx.burst(WIND, 560), fx.after(3.6, fx.goldBurst(600)) }) },
}
