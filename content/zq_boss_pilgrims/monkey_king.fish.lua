-- The monkey king with his iron staff. Copies of him strike all over the table when he is caught.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, GOLD, FIRE = 166, "#ffc533", "#ff6a1a"

-- A strike with the staff: wound up by `from`, and down from `to` on.
local function blow(seconds, from, to, wound, struck)
  return { seconds = seconds, rig.poses { { 0, {} }, { from, wound }, { to, struck }, { 0.8, struck }, { 1, {} } } }
end

local OVERHEAD = { armR = -110, forearmR = 10, heldR = 130, body = 8, whole = { y = -60 } }
local DOWN = { armR = 50, forearmR = 90, heldR = -210, body = -14, whole = { y = 10, grow = 0.12 } }

local puppet = person { dress = "armour", skin = "#d98a2e", cloth = "#e02a2a", right = gear.staff(),
  head = { face = "monkey", eyes = "fierce", iris = "#ffb000", hat = "plumes" },
  gear.cape "#e02a2a", gear.cloud "#fff4e0",
  { name = "tail", on = "body", at = { 20, 20 }, z = -3, sway = { 12 }, art = require("ink").cord("M0 0C60 20 40 -60 90 -50", "#d98a2e", 9) },
  motions = {
    leap = { seconds = 0.6, rig.poses { { 0, { whole = { y = -520, turn = -200 }, armR = -90, heldR = 60 } }, { 0.85, { whole = { y = 14, stretch = -0.1 } } }, { 1, {} } } },
    smash = blow(1.5, 0.35, 0.5, OVERHEAD, DOWN),
    whirl = { seconds = 1.5, rig.poses { { 0, {} }, { 0.2, { armR = -60 } }, { 0.9, { armR = -60, heldR = 1440, whole = { grow = 0.1 } } }, { 1, { heldR = 1440 } } } },
    thrust = blow(1.5, 0.3, 0.45, { armR = -20, heldR = -60, whole = { x = -50, turn = -8 } }, { armR = -78, heldR = -90, whole = { x = 70, turn = 12, grow = 0.08 } }),
    finale = { seconds = 3, rig.poses { { 0, {} }, { 0.15, merge(OVERHEAD, { whole = { y = -20, grow = 0.2 } }) }, { 0.3, merge(DOWN, { whole = { y = 80, grow = 0.48 } }) },
      { 0.75, merge(DOWN, { whole = { y = 80, grow = 0.48 } }) }, { 1, { armR = -60, heldR = 40, whole = { y = 74, grow = 0.44 } } } } },
  },
}

local function trail(number, place) return with(fx.glitter(GOLD, 90, 60, 5), { name = "eff_166_swim0_" .. number, at = place }) end

local function copies()
  return figure.double(ID, puppet, { size = 0.95, offset = { 0, 0, -1.4 }, squeeze = { 1, 1, 0.24 },
    clips = { dead0_1 = "leap", dead1 = "smash", dead2 = "whirl", dead3 = "thrust", dead4 = "finale" },
    beside = { node "eff_tx" {
      fx.moment("eff_dead0", fx.smoke("#fff4e0", 150)),
      fx.moment("eff_dead0_1", fx.group("land", { fx.smoke("#ffe9c0", 160), fx.ring(GOLD, 260) }), { 0, -100 }),
      fx.moment("eff_dead0_1_boss", fx.burst(FIRE, 900)),
      fx.moment("eff_dead1", fx.group("smash", { with(fx.slash(GOLD, 380), { at = { 30, 40 } }), with(fx.explosion(300), { at = { 60, -90 } }) })),
      fx.moment("eff_dead2", fx.group("whirl", { fx.slash(FIRE, 420), with(fx.slash(GOLD, 420), { rotation = 180 }), fx.sparks(GOLD, 260) })),
      fx.moment("eff_dead3", fx.group("thrust", { fx.after(0, with(fx.beam(GOLD, 520, 44), { at = { 60, 30 } }), 0.6), with(fx.explosion(240), { at = { 420, 30 } }) })),
      fx.moment("eff_dead4", fx.group("finale", { fx.sunburst(GOLD, 1500), fx.explosion(700), fx.goldBurst(900), fx.coins(60, 600) })),
      fx.moment("eff_xs", fx.smoke("#fff4e0", 170)),
    } },
  })
end

local function strike(seconds, pitch)
  return { length = seconds, notes = {
    { 0, ("synth %g pinknoise bandpass 1400 900 fade q 0.1 %g %g"):format(seconds * 0.5, seconds * 0.5, seconds * 0.3), 0.45 },
    { 0.05, ("synth %g triangle %d/%d fade l 0.01 %g %g"):format(seconds * 0.7, pitch, pitch * 2, seconds * 0.7, seconds * 0.5), 0.2 },
  } }
end

return figure.fish {
  id = ID, name = "齐天大圣", title = "大闹龙宫", about = "手持金箍棒的美猴王。捕获后化出分身，棒扫四方，连环爆金。",
  score = 180, maxScore = 1000, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 1 },
  rooms = { 7 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 2, -4, -3, 4, 3, 11, -1.5 }, speed = 0.75 } }, { { tracks.bezier { 11, -2, 4, 3, -4, -3, -11, 1.5 }, speed = 0.75 } } },
  figure = puppet, size = 0.95, largest = 1.6, direct = true,
  inModel = {
    node "Bip001" { node "eff_swim0" { node "eff_ct" {
      trail(101, { 0, -120 }), trail(102, { -90, -60 }), trail(103, { 90, -60 }), trail(104, { 0, 100 }) } } },
    node "Bone023" { with(fx.glow(GOLD, 150), { name = "eff_swim0_wuqi", at = { 76, 60, 1 } }) },
  },
  beside = { node "eff_tx" { fx.moment("eff_dead0", fx.burst(GOLD, 420)) } },
  files = function()
    return {
      ["166_fake.prefab"] = copies(), ["ZQ_ui_166.prefab"] = figure.frame(FIRE),
      ["DS_Skill1_A.ogg.sound"] = strike(0.9, 330), ["DS_Skill2_A.ogg.sound"] = strike(1.1, 392), ["DS_Skill3_A.ogg.sound"] = strike(1.3, 440), ["DS_Skill4.ogg.sound"] = strike(1.8, 262),
      ["DS_HIT.ogg.sound"] = { length = 0.5, notes = { { 0, "synth 0.4 brownnoise lowpass 1600 fade t 0.003 0.4 0.38", 0.6 }, { 0, "synth 0.3 sine 420/120 fade t 0.003 0.3 0.28", 0.3 } } },
    }
  end,
}
