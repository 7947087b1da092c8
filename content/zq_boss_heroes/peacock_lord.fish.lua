-- A peacock lord with a fan of eyed feathers. His death is filmed by a camera of its own: he opens the fan three times.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue

local ID, JADE, VIOLET = 1576, "#38e0b0", "#b07aff"

local plume = ink.solid(ink.tongue(190, 26, 4), "#1f9a6a") .. ink.at(0, -160, 0, ink.solid(ink.oval(0, 0, 21, 26), "#3ac47a") .. ink.gem(0, 2, 14, "#ffc533") .. ink.gem(0, 4, 9, "#2a5af0"))
local OPEN = { fan = { grow = 0.35 }, whole = { grow = 0.12, y = -20 } }

local puppet = rig.figure { creatures.bird { skin = "#2a6af0", belly = "#6ad0ff", iris = "#ffc533", mane = "#38e0b0" },
  { name = "fan", on = "body", at = { -34, 4 }, z = -4, art = ink.fan(9, plume, -92, 36), sway = { 4 } },
  motions = {
    open = { seconds = 1.4, rig.poses { { 0, { fan = { grow = -0.3 } } }, { 0.4, OPEN }, { 0.8, OPEN }, { 1, {} } } },
  },
}

local function flourish(time, at, colour, size)
  return { cue.play(time, "lord", "open"), cue.sound(time, "peacock_call"), cue.effect(time + 0.1, fx.gather(colour, 460 * size), { seconds = 0.7 }),
    cue.effect(time + 0.7, fx.group("feathers", { fx.sunburst(colour, 900 * size), fx.sparks(colour, 700 * size, 60) }), { behind = true, seconds = 1.6 }),
    cue.effect(time + 0.75, fx.explosion(500 * size), { at = at }), cue.effect(time + 0.85, fx.goldBurst(620 * size), { at = at }), cue.shake(time + 0.75, 0.5, 3), cue.sound(time + 0.75, "show_boom") }
end

local stage = with(show.timeline { stage = "court", veil = "#12062ad0", playsAtOnce = true,
  cast = { with(fx.seal(VIOLET, 820), { at = { 0, 20 } }), figure.actor("lord", ID, puppet, { "swim0", "open" }, { at = { 0, -10 }, scale = { 1.6, 1.6 } }) },
  { "all", 10.8, cue.animate(0, "lord", "scale", { { 0, 0, 0, 1 }, { 0.6, 1.6, 1.6, 1 } }, "OutBack"), flourish(1.4, { 420, 40 }, JADE, 1), flourish(4.1, { -420, 40 }, VIOLET, 1.1),
    flourish(7.1, { 0, 40 }, "#ffc533", 1.6), cue.effect(8, fx.coinRain(70), { seconds = 2.5 }) },
}, { name = "Camera001", active = false })
stage = with(stage, { scale = { 1 / 1.8, 1 / 1.8, 1 / 1.8 } }) -- his class shows the model at 1.8 times its size

return figure.fish {
  id = ID, name = "孔少爷", title = "孔雀开屏", about = "傲慢的孔雀少爷。捕获后三度开屏，羽光所至皆成金。",
  score = 170, maxScore = 950, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 1 },
  rooms = { 25 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { 11.5, 2, 4, -2, -4, 3, -11.5, 0 }, speed = 0.65 } }, { { tracks.bezier { -11.5, -2, -4, 3, 4, -2, 11.5, 2 }, speed = 0.65 } } },
  figure = puppet, size = 1.15, largest = 2.2, turnsAround = true, fitted = 2.8, inModel = stage,
  beside = { node "eff_swim" { node "1576" { component "ClipPlayer" { playOnEnable = true, clips = { { name = "shine", length = 2, wrap = "PingPong", tracks = { { property = "scale", keys = { { 0, 0.9, 0.9, 1 }, { 2, 1.1, 1.1, 1 } } } } } } },
      with(fx.glow(JADE, 420), { at = { 0, 0, 2 } }) } },
    with(fx.glitter(VIOLET, 300, 300, 10), { name = "eff_dead_standby", active = false }) },
  files = function()
    return {
      ["peacock_call.ogg.sound"] = { length = 1, effects = "reverb 30", notes = { { 0, "synth 0.5 triangle 700/1300 fade q 0.03 0.5 0.2", 0.24 }, { 0.4, "synth 0.5 triangle 1300/800 fade q 0.03 0.5 0.3", 0.22 } } },
      ["kongshaoye_standby.ogg.sound"] = { length = 2.4, notes = each({ "E4", "B4", "E5", "G#5" }, function(pitch, i) return { (i - 1) * 0.12, ("synth 1.9 triangle %s fade q 0.1 1.9 1"):format(pitch), 0.14 } end) },
    }
  end,
}
