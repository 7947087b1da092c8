-- The forest's birds, who go up in flames.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"

-- `spec` is that of `figure.fish`, with the `plumage` of `creatures.bird`, the name of its `flames` and their `colour`.
return function(spec)
  local plumage, flames, colour = spec.plumage, spec.flames, spec.colour
  spec.plumage, spec.flames, spec.colour = nil, nil, nil
  return figure.fish(merge({ rooms = { 13 }, turnsAround = true, figure = creatures.bird(plumage), clips = { "swim0", dead0 = { "dead0", seconds = 1.5 } },
    beside = { fx.waiting(flames, { with(fx.fire(colour, 200, 220), { at = { 0, -40, -0.1 } }), fx.burst(colour, 420) }) } }, spec))
end
