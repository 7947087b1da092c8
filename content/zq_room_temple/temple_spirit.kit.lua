-- The spirits of the temple, who show off in their colour and leave a fading copy of themselves when they die.

local figure = require "figure"
local fx = require "fx"

-- `spec` is that of `figure.fish`, with its `colour`. Without an `echo` it leaves no copy.
return function(spec)
  local id, colour, echoes = spec.id, spec.colour, spec.echo ~= false
  spec.colour, spec.echo = nil, nil
  return figure.fish(merge({
    rooms = { 14 }, turnsAround = true, size = 0.8, named = true, direct = true, row = { ConvertAnimTime = 200 },
    inModel = echoes and figure.still(id .. "_1", id, spec.figure) or nil,
    standby = { fx.waiting("eff_standby", { fx.seal(colour, 420), fx.glitter(colour, 280, 260, 30) }) },
    beside = {
      fx.waiting("eff_swim", { with(fx.glitter(colour, 200, 200, 6), { at = { 0, 0, 0.1 } }) }),
      fx.waiting("eff_dead", { fx.burst(colour, 520), fx.goldBurst(460), fx.gather(colour, 380) }),
    },
  }, spec))
end
