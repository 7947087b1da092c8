-- A fox spirit in silk, with nine tails. Her death is danced by a copy of her.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, ROSE, DUSK = 1526, "#ff6ad0", "#b04aff"

local OPEN = { armR = -80, forearmR = 30, armL = -80, forearmL = 30, whole = { y = -30, grow = 0.08 } }

local puppet = person { dress = "robe", skin = "#ffe6da", cloth = "#ff5fb4", trim = "#ffe08a", accent = DUSK, under = "#ffd9f0",
  head = { face = "fox", eyes = "lovely", iris = "#c03af0", hair = "long", hairColour = "#3a1850", hat = "crown" },
  gear.tails(9, "#ffb8e6", "#ffffff"), gear.ribbon "#c07aff",
  motions = {
    appear = { seconds = 1.4, rig.poses { { 0, { whole = { grow = -0.95, fade = 1, turn = 180 } } }, { 0.6, merge(OPEN, { whole = { grow = 0.25 } }) }, { 1, {} } } },
    type1 = { seconds = 3.4, rig.sway("whole", 10, { pace = 2 }), rig.hold(merge(OPEN, { whole = { grow = 0.14, y = 0 } }), 0.2, 0.8) },
    type2 = { seconds = 3, rig.poses { { 0, {} }, { 0.25, { armR = -120, armL = -120, whole = { y = -20 } } }, { 0.6, { armR = 30, armL = 30, whole = { turn = 720, grow = 0.14 } } }, { 1, { whole = { turn = 720 } } } } },
    type3 = { seconds = 2.4, rig.poses { { 0, {} }, { 0.3, { armR = -70, forearmR = -20, body = 8 } }, { 0.5, { armR = -95, forearmR = 20, body = -10, whole = { grow = 0.12 } } }, { 0.8, { armR = -95 } }, { 1, {} } } },
  },
}

local function performer()
  return figure.double(ID, puppet, { size = 1.25, offset = { 0, -99.6, 0.75 }, clips = { appear = "appear", idle2 = "swim0", type1 = "type1", type2 = "type2", type3 = "type3" },
    inModel = { figure.still("1526_Rongjie", ID, puppet), node "daji_meimao" { with(fx.veil(), { at = { 0, 0, 2 } }) }, with(fx.glitter(ROSE, 300, 300, 12), { name = "daji_eff" }) },
    beside = { node "eff_tx" {
      fx.moment("eff_1526_appear", fx.group("appear", { fx.burst(ROSE, 700), fx.smoke("#ffd9f6", 220) })),
      fx.moment("eff_1526_type1", fx.group("type1", { fx.seal(ROSE, 620), fx.gather(ROSE, 420), fx.goldBurst(560) })),
      fx.moment("eff_1526_type2", fx.group("type2", { fx.sunburst(DUSK, 1200), fx.explosion(560), fx.ring(ROSE, 900, 3) })),
      fx.moment("eff_1526_type3", fx.group("type3", { fx.slash(ROSE, 620), with(fx.slash(DUSK, 620), { rotation = 160 }), fx.sparks(ROSE, 420, 50) })),
    } } })
end

local function chime(pitches, step, seconds) return { length = #pitches * step + seconds, effects = "reverb 40", notes = each(pitches, function(pitch, i)
  return { (i - 1) * step, ("synth %g triangle %s fade l 0.006 %g %g"):format(seconds, pitch, seconds, seconds * 0.85), 0.2 } end) } end

return figure.fish {
  id = ID, name = "妲己", title = "九尾魅影", about = "九尾狐化身的美人。捕获后在海中起舞，每一式都引爆满屏金光。",
  score = 200, maxScore = 1400, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 1 },
  rooms = { 11 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { 11, -1, 4, -3, -4, 2, -11, 0 }, speed = 0.45 } }, { { tracks.bezier { -11, 2, -4, -2, 4, 3, 11, -1 }, speed = 0.45 } } },
  figure = puppet, size = 1, largest = 2,
  files = function()
    return {
      ["eff_1526_dead.prefab"] = performer(), ["ZQ_ui_1526.prefab"] = figure.frame(ROSE),
      ["1526_dead.ogg.sound"] = chime({ "E5", "D5", "B4", "A4" }, 0.12, 0.9), ["1526_appear.ogg.sound"] = chime({ "A4", "C5", "E5", "A5", "C6" }, 0.07, 1.1),
      ["1526_type1.ogg.sound"] = chime({ "E5", "G5", "A5", "C6", "A5", "E6" }, 0.1, 0.9), ["1526_type2.ogg.sound"] = chime({ "C5", "E5", "G5", "C6", "E6" }, 0.06, 1.3),
      ["1526_type3.ogg.sound"] = chime({ "A5", "E6" }, 0.08, 0.7),
    }
  end,
}
