local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, VENOM = 1556, "#c84aff"
local LEGS = 3

local shin = ink.solid(ink.blob "-6,-5 7,-7 13,34 2,104! -6,40", "#3a1a4a", ink.line("M-8 30H14M-7 54H12", VENOM, 5))
local legs = each(LEGS, function(i)
  return { gear.pair("spike" .. i, { on = "body", at = { 20, i * 12 - 30 }, turn = i * 24 - 158, z = -4, art = ink.solid(ink.limb(84, 11, 8), "#3a1a4a"), sway = { 7, pace = 2, phase = i / 3 } }),
    each({ "R", "L" }, function(side) return { name = "tip" .. i .. side, on = "spike" .. i .. side, at = { 0, 82 }, turn = 96 - i * 12, z = -3.9, art = shin, sway = { 8, pace = 2, phase = i / 3 + 0.2 } } end) }
end)

local puppet = rig.figure {
  person { dress = "robe", lower = "wisp", cloth = "#6a1a8a", under = "#2a0c3a", sash = "#ff4a8a", trim = "#ffc533", skin = "#f0d0ff", accent = VENOM,
    head = { face = "human", eyes = "fierce", iris = "#ff3a7a", mouth = "lips", hair = "long", hairColour = "#2a1038", hat = "crown", hatColour = "#ff5aa8", horns = "demon", hornColour = "#8a2ab8" } },
  legs,
  motions = {
    descends = { seconds = 3, rig.poses { { 0, { whole = { y = -520 } } }, { 0.6, { whole = { y = 30 } } }, { 0.75, { whole = { y = -14 } } }, { 1, {} } } },
    climbs = { seconds = 2, rig.poses { { 0, {} }, { 0.25, { whole = { y = 24 } } }, { 1, { whole = { y = -620 } } } } },
  },
}

local web = ink.all(6, function(i) return ink.line(ink.oval(0, 0, i * 30), ink.WHITE, 3, 0.8) end) .. ink.fan(12, ink.line("M0 0V-190", ink.WHITE, 3, 0.9), 0, 330)

return figure.fish {
  id = ID, name = "蛛后", about = "垂着一根丝线从天而降。捕获后她的五张网里全是金币。", score = 130, maxScore = 680,
  row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 }, rooms = { 18 }, comes = "sent", announced = "class", turnsAround = true, figure = puppet, largest = 1.3,
  tracks = { { { tracks.bezier { -0.6, 0, 4, 3, 5, -3, 0, -1 }, speed = 0.5 }, { tracks.bezier { 0, -1, -5, 1, -5, 4, 0.5, 0 }, speed = 0.5 } } },
  clips = { "swim0", appear0 = "descends", leave0 = "climbs", standby0 = "cast", standby1 = "strike", "dead0" },
  standby = { fx.waiting("casting", { fx.seal(VENOM, 440) }) },
  beside = { fx.waiting("descending", { fx.glitter(VENOM, 320, 300, 20) }), with(fx.waiting("striking", { fx.seal("#ff4a8a", 440), fx.glitter("#ffc533", 320, 300, 24) }), fx.fading(1)),
    fx.waiting("climbing", { fx.gather(VENOM, 360), fx.ring("#ff4a8a", 420, 3) }), fx.waiting("dying", { fx.burst(VENOM, 480) }) },
  -- The list of a standby clip's effects begins with that of the second clip (`ZQ_SpecialAnimatedFish`).
  template = function(body)
    return with(body, { component "ZQ_FishEffControl" { lisAppearEff = { "descending" }, lisStandbyEff = { "striking", "casting" }, lisLeaveEff = { "climbing" }, lisDeadEff = { "dying" } } })
  end,
  files = function()
    local function sound(length, notes) return { length = length, effects = "reverb 30", notes = notes } end
    local function cast(x, y) return { x, y, fx.group("web", { node "net" { component "ClipPlayer" { playOnEnable = true, clips = { { name = "cast", wrap = "Hold", tracks = {
      { property = "scale", ease = "OutBack", keys = { { 0, 0.1, 0.1, 1 }, { 0.35, 1, 1, 1 } } }, { property = "rotation.z", keys = { { 0, -60 }, { 0.35, 0 } } } } } } },
      component "SpriteRenderer" { texture = "spider_web_png", size = { 360, 360 } } }, fx.ring(VENOM, 400) }) } end
    return { ["spider_queen_title.svg"] = lettering.word("千丝万金", 100, "violet"), ["spider_web.svg"] = ink.picture(web, 1),
      ["spider_appear.ogg.sound"] = sound(2.2, { { 0, "synth 2 triangle 1400/260 tremolo 18 60 fade q 0.1 2 0.8", 0.26 }, { 1.2, "synth 0.8 sawtooth 120/70 lowpass 700 fade q 0.02 0.8 0.6", 0.4 } }),
      ["spider_show1.ogg.sound"] = sound(1.6, { { 0, "synth 1.5 triangle 520/880 tremolo 26 70 fade q 0.1 1.5 0.9", 0.26 } }),
      ["spider_show2.ogg.sound"] = sound(1.4, { { 0, "synth 0.5 pinknoise bandpass 2400 900 fade q 0.01 0.5 0.4", 0.5 }, { 0.35, "synth 0.9 triangle 700/350 fade q 0.02 0.9 0.7", 0.24 } }),
      ["spider_leave.ogg.sound"] = sound(1.8, { { 0, "synth 1.7 triangle 260/1500 tremolo 18 60 fade q 0.05 1.7 0.9", 0.26 } }),
      ["1556_GamePlay.prefab"] = require "win_show" { id = ID, figure = puppet, colour = VENOM, veil = "#14041ee0", title = "spider_queen_title", strike = "strike", final = "cast",
        blows = { cast(-380, 130), cast(380, 130), cast(-330, -140), cast(330, -140), cast(0, 230) } } }
  end,
}
