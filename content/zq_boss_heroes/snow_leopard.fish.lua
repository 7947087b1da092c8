-- A white leopard with dark spots. Its death is filmed by a camera of its own: it pounces three times.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue

local ID, ICE = 1575, "#9fe4ff"

local puppet = creatures.beast { skin = "#eef3fb", belly = "#ffffff", marks = "spots", markColour = "#48506e", iris = "#ffb52e", head = "cat" }

local function pounce(time, from, to, size)
  return { cue.play(time, "leopard", "strike", 1.3), cue.move(time, "leopard", { { 0, table.unpack(from) }, { 0.6, table.unpack(to) } }, "OutCubic"), cue.sound(time, "leopard_roar"),
    cue.effect(time + 0.45, with(fx.slash(ICE, 700 * size), { rotation = 30 }), { at = to }), cue.effect(time + 0.55, fx.explosion(480 * size), { at = to }), cue.shake(time + 0.55, 0.5, 3),
    cue.effect(time + 0.6, fx.goldBurst(620 * size), { at = to }), cue.sound(time + 0.55, "show_boom") }
end

local stage = with(show.timeline { stage = "snow", veil = "#081c3ad0", playsAtOnce = true,
  cast = { figure.actor("leopard", ID, puppet, { "strike", "swim0", "standby0" }, { scale = { 2.1, 2.1 } }) },
  { "all", 9.6, cue.effect(0, fx.particles("snow", "star", { palette = { "#ffffff", ICE }, loop = true, rate = 60, area = { 1300, 20 }, direction = -90, spread = 30, speed = { 120, 260 }, life = { 3, 4 }, size = { 10, 26 } }), { at = { 0, 380 }, seconds = 9.4 }),
    pounce(0.6, { -760, 60 }, { 280, -40 }, 1), pounce(2.1, { 280, -40 }, { -300, 60 }, 1.1), cue.play(3.6, "leopard", "standby0"), cue.move(3.6, "leopard", { { 0, -300, 60 }, { 1.6, 0, 40 } }),
    cue.effect(4.4, fx.gather(ICE, 520), { seconds = 1.6 }), cue.sound(4.4, "show_charge"), pounce(6, { 0, 40 }, { 0, 0 }, 1.7), cue.effect(6.6, fx.coinRain(70), { seconds = 2.6 }), cue.play(7.6, "leopard", "swim0") },
}, { name = "Camera001", active = false })

return figure.fish {
  id = ID, name = "雪豹大郎", title = "雪影三扑", about = "来去如风的雪豹。捕获后连扑三次，一次比一次凶猛。",
  score = 160, maxScore = 900, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 1 },
  rooms = { 25 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11.5, 2, -4, -3, 4, 3, 11.5, -1 }, speed = 0.68 } }, { { tracks.bezier { 11.5, -2, 4, 3, -4, -2, -11.5, 2 }, speed = 0.68 } } },
  figure = puppet, size = 1.15, largest = 2.2, turnsAround = true, fitted = 1, clips = { "swim0", "standby0", "dead0", dead1 = "strike" }, inModel = stage,
  files = function()
    return {
      ["leopard_roar.ogg.sound"] = { length = 0.9, notes = { { 0, "synth 0.8 sawtooth 190/90 lowpass 1200 tremolo 34 70 fade q 0.03 0.8 0.5", 0.34 }, { 0, "synth 0.7 pinknoise bandpass 900 700 fade q 0.04 0.7 0.5", 0.34 } } },
      ["xuebaodalang_standby.ogg.sound"] = { length = 2, notes = { { 0, "synth 1.9 pinknoise bandpass 600 500 tremolo 0.8 70 fade q 0.3 1.9 0.7", 0.5 } } },
    }
  end,
}
