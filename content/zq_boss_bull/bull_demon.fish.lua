-- The bull demon in black armour, with a great axe. He walks to and fro, and fights from one side of the table.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, RAGE, SIZE = 164, "#b04aff", 1.05

local HIGH = { armR = -115, forearmR = 10, heldR = 125, armL = -60, body = 10, head = 8, whole = { y = -46 } }
local LOW = { armR = 48, forearmR = 96, heldR = -215, body = -16, whole = { y = 14, grow = 0.16 } }

local puppet = person { hit = { -105, -180, 105, 190 }, dress = "armour", skin = "#5a4a5c", cloth = "#2f2a4a", plate = "#55607c", trim = "#ffc533", accent = RAGE, bulk = 1.12, right = gear.axe(),
  head = { face = "bull", eyes = "glowing", iris = "#ff4a3a", horns = "bull" }, gear.flags "#6a2ab8",
  motions = {
    brace = { seconds = 1.2, loops = true, rig.sway("body", 0.03, { channel = "stretch", pace = 2 }), rig.poses { { 0, { armR = -30, heldR = 20, armL = -20, whole = { grow = 0.1 } } } } },
    cleave = { seconds = 2.4, rig.poses { { 0, {} }, { 0.45, HIGH }, { 0.6, LOW }, { 0.85, LOW }, { 1, {} } } },
    sweep = { seconds = 2.4, rig.poses { { 0, {} }, { 0.4, { armR = -80, heldR = -40, body = 14 } }, { 0.62, { armR = -80, heldR = 400, body = -14, whole = { grow = 0.14 } } }, { 1, { heldR = 360 } } } },
    quake = { seconds = 5.9, rig.tremble(2), rig.poses { { 0, {} }, { 0.24, merge(HIGH, { whole = { y = -40, grow = 0.2 } }) }, { 0.34, merge(LOW, { whole = { y = 26, grow = 0.34 } }) }, { 0.6, merge(LOW, { whole = { y = 20, grow = 0.34 } }) },
      { 0.7, { armR = -100, heldR = 60, armL = -60, whole = { y = 20, grow = 0.3 } } }, { 0.97, { armR = -100, heldR = 60, armL = -60, whole = { y = 20, grow = 0.3 } } }, { 1, { whole = { fade = 1, grow = 0.3 } } } } },
  },
}

local function moment(name, parts) return with(fx.group(name, parts), { name = name, active = false }) end
local function growl(low, seconds) return { length = seconds + 0.2, notes = { { 0, ("synth %g sawtooth %d/%d lowpass 600 tremolo 21 75 fade q 0.05 %g %g"):format(seconds, low * 2, low, seconds, seconds * 0.5), 0.36 } } } end

return figure.fish {
  id = ID, name = "牛魔王", title = "力撼山海", about = "肩扛巨斧的牛魔王。捕获后立在一侧，斧风横扫对面的鱼群。",
  score = 200, maxScore = 1100, row = { IsPerformFish = true, LocalTrackFish = true, NeedChangeBgm = 1, ConvertAnimTime = 140, PerformLayer = 1 },
  rooms = { 7 }, comes = "sent", announced = "banner",
  -- Two of his legs, of 24 seconds each. Only the length counts.
  tracks = { { { tracks.line(0, 0, 0, 1), speed = 1 / 49 } } },
  figure = puppet, size = SIZE, largest = 1.7, direct = true, named = true, squeeze = { 1, 1, 0.42 },
  clips = { "swim0", "standby0", "dead0", standy3 = "brace", dead2 = "cleave", dead3 = "sweep", dead4 = "quake" },
  inModel = { node "164_wuqi" {}, node "eff_swim" { component "ZQ_FishEffFollowManager" {}, with(fx.smoke("#4a3a6a", 110), { at = { 0, -110 } }) } },
  standby = { fx.waiting("eff_standy0", { fx.glow(RAGE, 420) }) },
  beside = {
    moment("eff_dead2", { with(fx.slash(RAGE, 620), { at = { 0, 40 } }), with(fx.explosion(420), { at = { 0, -110 } }) }),
    moment("eff_dead3", { node "blow" { scale = { SIZE / figure.PIXELS_PER_UNIT, SIZE / figure.PIXELS_PER_UNIT }, -- his class sets the scale of the node above
      with(fx.slash("#ffffff", 640), { rotation = 180 }), with(fx.goldBurst(520), { at = { -420, 0, -0.1 } }), fx.ring(RAGE, 700, 3) } }),
    moment("eff_dead4", { fx.sunburst(RAGE, 1400), fx.explosion(760), fx.goldBurst(860), node "eff_swim_end" { component "ZQ_FishEffFollowManager" {} } }),
  },
  files = function()
    return { ["ZQ_ui_164.prefab"] = figure.frame(RAGE), ["niumowang_1.ogg.sound"] = growl(46, 1.8), ["niumowang_OS.ogg.sound"] = growl(62, 1),
      ["niumowang_2.ogg.sound"] = { length = 1.2, notes = { { 0, "synth 1.1 brownnoise lowpass 900 fade t 0.004 1.1 1.05", 0.65 }, { 0, "synth 0.5 sine 140/50 fade t 0.004 0.5 0.48", 0.35 } } } }
  end,
}
