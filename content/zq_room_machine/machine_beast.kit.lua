-- The great machines of the factory. Each sparks while it shows off, and explodes as its body vanishes.

local figure = require "figure"
local fx = require "fx"

local STEPS_A_SECOND = 20

-- `spec` is that of `figure.fish`, with the `colour` of its sparks, the `seconds` of its death, and how many steps before
-- the end its class hides the body.
return function(spec)
  local id, colour, seconds, vanishes = spec.id, spec.colour, spec.seconds, spec.seconds - spec.hidden / STEPS_A_SECOND
  spec.colour, spec.seconds, spec.hidden = nil, nil, nil
  local function phase(name, effects) return fx.waiting(("eff_%d_%s"):format(id, name), effects) end
  local function bang(share, x, y, size) return fx.after(vanishes * share, with(fx.explosion(size), { at = { x, y, -0.1 } })) end
  return figure.fish(merge({
    rooms = { 17 }, turnsAround = true, named = true,
    clips = { "swim0", "standby0", appear0 = spec.figure.motions.rises and "rises" or "appear0", dead0 = { "dead0", seconds = seconds } },
    standby = { phase("standby", { fx.crackle(colour, 260, 200), fx.sparks("#ffd24a", 260, 40) }) },
    beside = {
      phase("appear", { fx.burst(colour, 480), fx.sparks(colour, 420, 70) }), phase("swim", { with(fx.glitter(colour, 220, 160, 7), { at = { 0, 0, 0.1 } }) }),
      phase("dead", { fx.crackle(colour, 260, 200), bang(0.2, -70, 40, 170), bang(0.5, 80, -20, 210), bang(0.8, -10, 60, 230), bang(0.97, 0, 0, 460), fx.after(vanishes, fx.goldBurst(520)) }),
    },
  }, spec))
end
