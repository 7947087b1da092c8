-- A blue warrior with wings, drums of thunder and a hammer.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, STORM = 1525, "#7ad0ff"
local LONGEST_SHOW = 40 -- seconds, with six skills

local RAISED = { armR = -110, forearmR = 10, heldR = 120, armL = -80, head = 6, whole = { y = -40 } }
local STRUCK = { armR = 46, forearmR = 96, heldR = -220, body = -12, whole = { y = 12, grow = 0.14 } }

local puppet = person { dress = "bare", skin = "#3a78e0", cloth = "#5a2ab8", trim = "#ffc533", right = gear.hammer(),
  head = { face = "demon", eyes = "fierce", iris = "#ffe04a", hair = "wild", hairColour = "#ff5a2a" },
  gear.wings("feathers", "#5a48c8", "#9ad8ff"), gear.halo "drums",
  motions = {
    appear = { seconds = 1.6, rig.poses { { 0, { whole = { y = -420, grow = -0.4 }, armR = -90 } }, { 0.45, { whole = { y = 16, grow = 0.2 }, armR = 40, heldR = -180 } }, { 0.7, { whole = { grow = 0.1 } } }, { 1, {} } } },
    type1 = { seconds = 3, rig.poses { { 0, {} }, { 0.35, RAISED }, { 0.5, RAISED }, { 0.62, STRUCK }, { 0.85, STRUCK }, { 1, {} } } },
    type2 = { seconds = 3.2, rig.poses { { 0, {} }, { 0.2, { armR = -60, armL = -60, whole = { grow = 0.1 } } }, { 0.8, { armR = -60, armL = -60, heldR = 1080, whole = { grow = 0.25, y = -20 } } }, { 1, { heldR = 1080 } } } },
    type3 = { seconds = 4, rig.tremble(3), rig.poses { { 0, {} }, { 0.3, merge(RAISED, { whole = { y = -30, grow = 0.2 } }) }, { 0.75, merge(RAISED, { whole = { y = -30, grow = 0.3 } }) }, { 0.85, merge(STRUCK, { whole = { grow = 0.6 } }) }, { 1, {} } } },
  },
}

local function bolts(places) return each(places, function(place) return with(fx.lightning(STORM, 420), { at = place }) end) end

local function template(body)
  local root = body.children[1]
  root = with(root, { node "eff_tx" {
    fx.moment("eff_1525_appear", fx.group("appear", { fx.lightning(STORM, 640), fx.burst(STORM, 700) }), { 0, -110 }),
    fx.moment("eff_1525_type1", fx.group("type1", bolts { { -300, -80 }, { 0, -150 }, { 300, -80 } })),
    fx.moment("eff_1525_type2", fx.group("type2", { fx.crackle(STORM, 620, 380), fx.ring(STORM, 900, 4), fx.gather(STORM, 460) })),
    fx.moment("eff_1525_type3", fx.group("type3", { fx.sunburst(STORM, 1300), table.unpack(bolts { { -440, 40 }, { -220, -140 }, { 0, 60 }, { 220, -140 }, { 440, 40 } }) })),
  } })
  body.children[1] = root
  return body
end

local function thunder(seconds, start) return { length = seconds + 0.2, notes = {
  { 0, ("synth 0.22 whitenoise highpass 1500 tremolo %d 90 fade l 0.001 0.22 0.2"):format(50 + start * 7), 0.3 },
  { 0.05, ("synth %g brownnoise lowpass %d tremolo 9 55 fade t 0.01 %g %g"):format(seconds, 360 + start * 60, seconds, seconds * 0.9), 0.62 } } } end

return figure.fish {
  id = ID, name = "雷震子", title = "风雷齐动", about = "背生双翅、手持雷锤的神将。捕获后召来九天神雷，一道比一道响。",
  score = 220, maxScore = 1500, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 1 },
  rooms = { 11 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 0, -4, 2, 4, -2, 11, 1 }, speed = 0.45 } }, { { tracks.bezier { 11, 1, 4, -3, -4, 2, -11, 0 }, speed = 0.45 } } },
  figure = puppet, size = 1, largest = 1.5, offset = { 0, 0, 0.95 }, -- its feet stand above its sum
  clips = { "swim0", "standby0", "dead0", "appear", "type1", "type2", "type3" },
  named = true, inModel = { figure.still("1525_rongjie", ID, puppet), node "outline" { active = false, at = { 0, 0, 1 }, fx.glow(STORM, 460), with(fx.veil(), { at = { 0, 0, 1 }, scale = { 1.3, 1.3 } }) },
    node "Bip001" { node "Bip001 Footsteps" { with(fx.smoke("#dff2ff", 130), { name = "eff_cloud", at = { 0, -110 } }) }, node "Bip001 Prop2" { with(fx.crackle(STORM, 200, 240), { name = "eff_loop" }) } } },
  template = template,
  files = function()
    return {
      ["ZQ_ui_1525.prefab"] = figure.frame(STORM),
      ["1525_background.ogg.sound"] = { length = LONGEST_SHOW, notes = { { 0, ("synth %d brownnoise lowpass 300 tremolo 0.7 60 fade q 0.5 %d 1"):format(LONGEST_SHOW, LONGEST_SHOW), 0.4 } } },
      ["1525_dead.ogg.sound"] = thunder(1.2, 1), ["1525_appear.ogg.sound"] = thunder(1.8, 2),
      ["1525_appear_word.ogg.sound"] = { length = 1.4, notes = each({ "G3", "D4", "G4" }, function(pitch) return { 0, ("synth 1.3 sawtooth %s lowpass 1400 fade q 0.05 1.3 0.6"):format(pitch), 0.13 } end) },
      ["1525_1.ogg.sound"] = thunder(1.6, 3), ["1525_2.ogg.sound"] = thunder(2.2, 5), ["1525_3.ogg.sound"] = thunder(3, 7),
    }
  end,
}
