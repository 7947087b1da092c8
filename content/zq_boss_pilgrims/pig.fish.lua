-- The pig in monk's clothes, with a rake of nine teeth. He strikes three times when he is caught, and runs in between.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, PINK, EARTH = 167, "#ff8fb0", "#d9a05a"

local HIGH = { armR = -110, forearmR = 10, heldR = 120, armL = -60, body = 8, whole = { y = -40 } }
local LOW = { armR = 46, forearmR = 96, heldR = -210, body = -14, whole = { y = 10, grow = 0.1 } }

local puppet = person { dress = "belly", skin = "#ffc2b0", cloth = "#3a3560", trim = "#ffc533", bulk = 1.12, right = gear.rake(),
  head = { face = "pig", eyes = "round", iris = "#5a3a20" },
  motions = {
    rake = { seconds = 2, rig.poses { { 0, {} }, { 0.2, HIGH }, { 0.32, LOW }, { 0.7, LOW }, { 1, {} } } },
    spin = { seconds = 2, rig.poses { { 0, HIGH }, { 0.15, { armR = -70, heldR = 40 } }, { 0.8, { armR = -70, heldR = 40, whole = { turn = 1080, grow = 0.14 } } }, { 1, { whole = { turn = 1080 } } } } },
    slam = { seconds = 4, rig.poses { { 0, {} }, { 0.15, merge(HIGH, { whole = { y = -60, grow = 0.2 } }) }, { 0.25, merge(LOW, { whole = { y = 50, grow = 0.42 } }) }, { 0.8, merge(LOW, { whole = { y = 44, grow = 0.42 } }) }, { 1, { whole = { y = 40, grow = 0.3 } } } } },
    charge = { seconds = 1, loops = true, rig.tremble(4), rig.poses { { 0, { armR = -30, heldR = -30, body = 10, whole = { stretch = -0.06 } } } } },
    bow = { seconds = 2.8, rig.poses { { 0, { whole = { y = 40, grow = 0.3 } } }, { 0.25, { body = 24, head = 10, whole = { y = 40, grow = 0.3 } } }, { 0.5, { armR = -60, armL = -60, whole = { y = 30, grow = 0.3 } } },
      { 0.8, { armR = -60, armL = -60, whole = { y = 30, grow = 0.3 } } }, { 1, { whole = { grow = -0.6, fade = 1, y = 40 } } } } },
  },
}

-- The clips of the body itself, by which he comes and goes.
local function fading(name, from, to) return { name = name, tracks = { { path = tostring(ID), property = "alpha", keys = { { 0, from }, { 0.5, to } } } } } end

local function copy()
  return with(figure.double(ID, puppet, { size = 1.1, offset = { 0, 0, 1.2 }, squeeze = { 1, 1, 0.25 }, clips = { dead1 = "rake", dead3 = "spin", dead4 = "slam", dead5 = "bow", standy1 = "charge" },
    beside = { node "eff_tx" {
      fx.moment("eff_dead1", fx.group("rake", { fx.slash(PINK, 460), with(fx.explosion(340), { at = { 70, -100 } }), fx.smoke(EARTH, 180) })),
      fx.moment("eff_dead3", fx.group("spin", { fx.slash(PINK, 520), with(fx.slash("#ffffff", 460), { rotation = 180 }), fx.goldBurst(480) })),
      fx.moment("eff_dead4", fx.group("slam", { fx.sunburst("#ffc533", 1300), fx.explosion(680), fx.goldBurst(860), fx.smoke(EARTH, 320) })),
      fx.moment("eff_standby1", fx.gather(PINK, 300)),
    }, figure.stage } }), { component "ClipPlayer" { clips = {
      { name = "eff_167_standby1_xl", tracks = { { path = "eff_tx", property = "scale", keys = { { 0, 0.014, 0.014, 1 }, { 2.4, 0.02, 0.02, 1 } } } } },
      { name = "eff_167_dead4_xscx", tracks = { { path = "eff_tx", property = "scale", keys = { { 0, 0.015, 0.015, 1 }, { 0.3, 0.018, 0.018, 1 } } } } },
    } } })
end

local function grunt(low, seconds) return { length = seconds + 0.2, notes = {
  { 0, ("synth %g sawtooth %d/%d lowpass 800 tremolo 30 70 fade q 0.04 %g %g"):format(seconds, low * 2, low, seconds, seconds * 0.5), 0.32 },
  { seconds * 0.4, "synth 0.5 brownnoise lowpass 900 fade t 0.004 0.5 0.45", 0.6 } } } end

return figure.fish {
  id = ID, name = "天蓬元帅", title = "九齿翻江", about = "扛着九齿钉耙的馋嘴元帅。捕获后三耙翻江，耙出满海金币。",
  score = 160, maxScore = 900, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 1 },
  rooms = { 7 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { 11, 2.5, 4, -2, -4, 3, -11, -1 }, speed = 0.7 } }, { { tracks.bezier { -11, -2, -4, 3, 4, -2, 11, 2 }, speed = 0.7 } } },
  figure = puppet, size = 0.95, largest = 1.6, direct = true,
  inModel = node "root" { node "Bone_cloth01" { with(fx.bubbles(120, 90), { name = "eff_swim0", at = { 0, 60 } }) } },
  beside = { node "eff_tx" { fx.moment("eff_dead0", fx.burst(PINK, 420)) } },
  template = function(body) return with(body, { component "ClipPlayer" { clips = { fading("eff_167_dead1_cx", 0, 1), fading("eff_167_dead0_xs", 1, 1) } } }) end,
  files = function()
    return {
      ["167_fake.prefab"] = copy(),
      ["zbj_Hit_A.ogg.sound"] = grunt(90, 0.9), ["zbj_Hit_B.ogg.sound"] = grunt(110, 1.1), ["zbj_Ending_Hit.ogg.sound"] = grunt(70, 1.6),
      ["zbj_Spin.ogg.sound"] = { length = 1.2, notes = { { 0, "synth 1.1 pinknoise bandpass 900 700 tremolo 9 80 fade q 0.2 1.1 0.4", 0.5 } } },
    }
  end,
}
