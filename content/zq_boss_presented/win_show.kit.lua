-- The show of a special fish that strikes gold from the table, blow by blow, and then rains it.

local figure = require "figure"
local fx = require "fx"
local show = require "show"
local cue = show.cue

local FIRST_BLOW = 2.2

-- id, figure, colour, veil; `title`, the name of a picture; `strike`, the motion of a blow, which lands after `lands` seconds;
-- `blows`, each { x, y, effect }; `every`, the seconds from one to the next; `final`, the motion at the end; `sound`, of a
-- blow; `size`; `circle`, the one of `fx` that it stands in, if not `fx.seal`.
return function(spec)
  local size, every, lands, last = spec.size or 1.25, spec.every or 1.1, spec.lands or 0.5, FIRST_BLOW + #spec.blows * (spec.every or 1.1)
  local shown, gone = { 0.5, size, size, 1 }, last + 2.4
  return show.scripted { colour = spec.colour, veil = spec.veil,
    cast = { with((spec.circle or fx.seal)(spec.colour, 760), { at = { 0, 10 } }), figure.actor("star", spec.id, spec.figure, { "swim0", spec.strike, spec.final }) },
    { "all", gone + 0.7, cue.animate(0, "star", "scale", { { 0, 0, 0, 1 }, shown }, "OutBack"), cue.play(0, "star", "swim0"), cue.sound(0, "show_gong"),
      cue.effect(0, fx.burst(spec.colour, 720), { behind = true }), cue.effect(0.4, fx.stamp(spec.title, 480), { at = { 0, -190 } }),
      each(spec.blows, function(blow, i)
        local time, at = FIRST_BLOW + (i - 1) * every, { blow[1], blow[2] }
        return { cue.play(time, "star", spec.strike), cue.sound(time + lands * 0.5, spec.sound or "show_whoosh"), cue.effect(time + lands, blow[3], { at = at, seconds = 1.5 }),
          cue.effect(time + lands, fx.goldBurst(360 + i * 40), { at = at }), cue.sound(time + lands, "perform_bomb_A"), cue.shake(time + lands, 0.4, 2.5), cue.custom(time + lands, "score") }
      end),
      cue.play(last, "star", spec.final), cue.sound(last, "show_boom"), cue.effect(last, fx.sunburst(spec.colour, 1050), { behind = true, seconds = 2.4 }), cue.effect(last, fx.coinRain(), { seconds = 2.4 }),
      cue.custom(last + 0.3, "score"), cue.animate(gone, "star", "scale", { { 0, size, size, 1 }, { 0.35, 0, 0, 1 } }, "InBack"), cue.animate(gone, "seal", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(gone + 0.6) },
  }
end
