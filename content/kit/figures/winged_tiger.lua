-- The winged tigers of the paradise and of the forest, who lose their feathers when they die.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"

local function feathers(name, x, colour)
  return with(fx.waiting(name, { fx.particles("feathers", "feather", { blend = "Alpha", startColor = colour, bursts = { { 0, 26 } }, direction = x > 0 and 30 or 150, spread = 90, speed = { 90, 320 }, drag = 2,
    gravity = { 0, -60 }, life = { 1, 1.8 }, size = { 24, 52 }, rotation = { 0, 360 }, spin = { -160, 160 }, alphaOverLife = { 1, 1, 0 } }), fx.flash(colour, 260) }), { at = { x, 30, -0.1 } })
end

-- `spec` is that of `figure.fish`, with the colours of its `skin`, its `stripes` and its `wing`.
return function(spec)
  local skin, stripes, wing = spec.skin, spec.stripes, spec.wing
  spec.skin, spec.stripes, spec.wing = nil, nil, nil
  return figure.fish(merge({ turnsAround = true, clips = { "swim0", dead0 = { "dead0", seconds = 1.5 } },
    figure = creatures.beast { skin = skin, marks = "stripes", markColour = stripes, head = "cat", iris = "#6affd0", wings = { "feathers", wing, "#ffffff" } },
    beside = { feathers("eff_yumao_R_DEAD", 60, wing), feathers("eff_yumao_L_DEAD", -60, wing) } }, spec))
end
