-- The special fish whose prize is drawn when they die, between `score` and `maxScore`.

local figure = require "figure"
local fx = require "fx"
local tracks = require "tracks"

-- `spec` is that of `figure.fish`, with the `colour` of its light.
return function(spec)
  local colour = spec.colour
  spec.colour = nil
  local function light(name, effect) return with(effect, { name = name, active = false }) end
  return figure.fish(merge({ comes = "sent", announced = "banner", size = 0.9, turnsAround = true,
    row = { ConvertAnimTime = 100, NeedChangeBgm = 1 },
    beside = { light("eff_standby", fx.glitter(colour, 260, 200, 20)), light("eff_dead", fx.group("burst", { fx.burst(colour, 520), fx.goldBurst(480) })) },
    tracks = { { { tracks.bezier { -11, 2.5, -4, -2, 4, 3, 11, -1.5 }, speed = 0.75 } }, { { tracks.bezier { 11, -2, 4, 3, -4, -3, -11, 2 }, speed = 0.75 } } },
  }, spec))
end
