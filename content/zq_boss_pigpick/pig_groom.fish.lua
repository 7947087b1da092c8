-- The pig as a bridegroom. With his eyes bound he is to catch one of four brides; whom he catches throws the win at him.

local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local layers = require "layers"
local lettering = require "lettering"
local rig = require "rig"
local score = require "score"
local show = require "show"
local tracks = require "tracks"
local wedding = require "wedding"
local endings = require "endings"
local cue, solid, metal, line, blob, even, both, at = show.cue, ink.solid, ink.metal, ink.line, ink.blob, ink.even, ink.both, ink.at

local ID, RED, PINK, GOLD = 191, wedding.RED, wedding.PINK, "#ffc533"
local groom = wedding.groom()

-- The hall, behind all

local function lantern(x, y, size)
  return at(x, y, 0, line("M0 -120V-30", GOLD, 3) .. ink.glow(0, 0, 90, "#ff8a3a", 0.7) .. solid(ink.oval(0, 0, 44, 36), RED, line("M-20 -34Q-32 0 -20 34M20 -34Q32 0 20 34M0 -36V36", GOLD, 2.5, 0.8))
    .. metal("M-22 -40H22V-30H-22ZM-22 30H22V40H-22Z", GOLD) .. ink.text(0, 0, 38, "囍", "#ffe98f") .. line("M-12 40v34M-4 40v42M4 40v42M12 40v34", GOLD, 3), size)
end

local curtain = solid(blob "400,-380! 700,-380! 700,380! 560,380! 600,180 548,60! 500,-60 420,-180", "#b8142c", line("M660 -380V380M610 -380Q600 0 620 380M560 -380Q540 -100 570 60M500 -380Q490 -220 520 -60M450 -380Q450 -280 470 -160", "#6a0a1e", 7, 0.55) .. line("M400 -380Q420 -180 500 -60Q548 60 600 180", GOLD, 14))
  .. at(548, 60, 0, wedding.silkBall(36, "#ff5a6e"))
local swag = ink.all(5, function(i) return at(i * 260 - 780, -360, 0, solid(even "0,90 70,60 130,-10! 130,-30! 0,-30!", "#d01c34", line("M-128 -8Q0 150 128 -8", GOLD, 8) .. line("M-90 -20Q0 80 90 -20M-50 -24Q0 30 50 -24", "#7a0c20", 4, 0.6))) end)
local floor = ink.wash("M-700 170H700V380H-700Z", "#8a1424", "#3a0614") .. ink.all(9, function(i) return line(("M%d 170L%d 380"):format(i * 110 - 550, i * 230 - 1150), GOLD, 2, 0.35) end) .. line("M-700 172H700", GOLD, 6)
local hall = ink.wash("M-700 -380H700V180H-700Z", "#6a0a20", "#c8283a") .. ink.glow(0, -40, 420, "#ff8a3a", 0.55) .. ink.text(0, -50, 360, "囍", "#e85a3a") .. line(ink.oval(0, -50, 240), GOLD, 7, 0.6) .. line(ink.oval(0, -50, 256), GOLD, 2.5, 0.6)
  .. floor .. swag .. both(curtain) .. lantern(-300, -190, 1) .. lantern(300, -190, 1) .. lantern(-120, -236, 0.7) .. lantern(120, -236, 0.7)

-- The pick. The class puts the light at its own four places, from 6 to -13.5, which lie here where the panel has the brides.

local PICK_SECONDS, STEP = 24, 40

local spotlight = node "places" { at = { -150, 44 }, scale = { -STEP, STEP, 1 },
  node "xuanzhong01" { active = false, scale = { 1 / STEP, 1 / STEP, 1 }, with(fx.sunburst(GOLD, 560), { at = { 0, 0, -0.1 } }), with(fx.ring(PINK, 460, 3), { at = { 0, 0, -0.2 } }), with(fx.glitter(GOLD, 220, 300, 24), { at = { 0, 0, -0.3 } }) } }

local flash = with(fx.picture("eff_baiping", "veil", { 1500, 900 }, "#ffffff", { blend = "Additive" }),
  { active = false, component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", wrap = "Hold", tracks = { { property = "alpha", keys = { { 0, 0 }, { 0.28, 1 }, { 0.5, 1 }, { 1, 0 } } } } } } } })

local function pick()
  local path = { { 0, -420, -204 }, { 3, 420, -204 }, { 6, -420, -204 }, { 9, 420, -204 }, { 12, -420, -204 }, { 15, 420, -204 }, { 18, -420, -204 }, { 21, 420, -204 }, { PICK_SECONDS - 0.1, -420, -204 } }
  return { "pick", PICK_SECONDS, cue.sound(0, "sound_zbj_select"), cue.play(0, "groom", "grope"), cue.move(0, "groom", path), cue.animate(0, "groom", "scale", { { 0, 0.56, 0.56, 1 }, { 0.1, 0.56, 0.56, 1 } }), cue.effect(0, fx.goldBurst(700)) }
end

-- The three endings: who is caught throws the win at him.

local function thrown(ending)
  return each(ending.parts, function(part, i)
    local kind, time, x, y = table.unpack(part)
    local great = kind == "big"
    return { cue.custom(time, ("%s_%d_%d%s"):format(kind, x, y, great and "_showEff" or "")), cue.sound(time, great and "show_boom" or "zbj_ball"), cue.shake(time, great and 0.9 or 0.2, great and 4.5 or 1.2),
      cue.effect(time, fx.goldBurst(great and 900 or kind == "middle" and 520 or 320), { at = { x, y } }), great and cue.effect(time, fx.explosion(560), { at = { x, y - 60 }, behind = true }) or cue.effect(time, fx.ring(i % 2 == 0 and PINK or GOLD, 300), { at = { x, y } }),
      -- The ball is on its way for half a second.
      cue.move(time - 0.5, "ball", { { 0, 210, 30 }, { 0.25, (210 + x) / 2, math.max(y, 30) + 110 }, { 0.5, x, y } }, "Linear"), cue.show(time - 0.5, "ball", 0.5) }
  end)
end

local function endingOf(ending)
  return { { "ending", ending.seconds, cue.show(0, ending.bride), cue.play(0, ending.bride, "appear0"), cue.play(1, ending.bride, "toss"), cue.play(0, "groom", "woo"), cue.play(1.1, "groom", "catch"), cue.sound(0.2, "show_gong"),
    cue.animate(0, "groom", "scale", { { 0, 1, 1, 1 }, { 0.1, 1, 1, 1 } }), cue.move(0, "groom", { { 0, -250, -70 }, { 0.1, -250, -70 } }), cue.effect(0.1, fx.sunburst(GOLD, 1300), { behind = true, seconds = ending.seconds - 0.6 }),
    cue.effect(0.1, fx.stamp(ending.title, 520), { at = { 0, 214 }, seconds = 1.5 }), cue.effect(0, fx.goldBurst(620), { at = { 230, -20 } }), thrown(ending),
    cue.effect(ending.last, fx.coinRain(100), { seconds = ending.seconds - ending.last - 0.3 }), cue.sound(ending.last + 0.3, "show_coins"), cue.sound(ending.last + 1.1, "show_coins"), cue.play(ending.last + 0.6, ending.bride, "cheer"), cue.play(ending.last + 0.6, "groom", "cheer"),
    cue.custom(ending.seconds - 0.5, "ShowHuaBan"), cue.animate(ending.seconds - 0.5, "hall", "alpha", { { 0, 1 }, { 0.4, 0 } }), cue.finish(ending.seconds - 0.05) } }
end

local function actor(name)
  return figure.actor(name, "bride_" .. name, wedding.brides[name], { "appear0", "toss", "cheer" }, { at = { 230, -66 }, scale = { 1.12, 1.12 }, active = false })
end

local function timeline()
  return show.timeline {
    cast = { node "hall" { component "SpriteRenderer" { texture = "wedding_hall_png", size = { 1400, 0 } } }, with(fx.glitter(GOLD, 1240, 640, 10), { at = { 0, 0 } }), actor "fairy", actor "fox", actor "sow",
      figure.actor("groom", ID, groom, { "grope", "woo", "catch", "cheer" }, { at = { 0, -204 } }), node "ball" { active = false, component "SpriteRenderer" { texture = "silk_ball_png", size = { 92, 0 } }, with(fx.glitter(GOLD, 80, 80, 16), { at = { 0, 0, -0.1 } }) } },
    foremost = { spotlight, flash }, pick(), others = each(endings, endingOf),
  }
end

-- Sounds

local function oink(times, low)
  return { length = #times * 0.4 + 0.9, effects = "reverb 20", notes = each(times, function(start) return { start, ("synth 0.3 sawtooth %d/%d lowpass 1100 tremolo 34 80 fade q 0.03 0.3 0.12"):format(low, low * 2), 0.34 } end) }
end
local function shawm(pitches, step, gain) return each(pitches, function(pitch, i) return { (i - 1) * step, ("synth %g square %s lowpass 2600 tremolo 7 20 fade h 0.03 %g 0.1"):format(step * 1.6, pitch, step * 1.6), gain or 0.12 } end) end
local function fanfare(pitches, step) return { length = #pitches * step + 1.4, effects = "reverb 30", notes = merge(shawm(pitches, step), { { 0, "synth 1.4 sine 293 tremolo 5 30 fade l 0.004 1.4 1.38", 0.2 }, { 0, "synth 0.9 sine 733 tremolo 7 30 fade l 0.004 0.9 0.88", 0.1 } }) } end

local TUNE = { "C G5 . E5 G5 A5 . G5 E5", "C D5 . E5 G5 E5 D5 C5 .", "Am E5 . G5 A5 C6 . A5 G5", "G A5 G5 E5 D5 G5 . . .", "C C6 . A5 C6 D6 . C6 A5", "F A5 . C6 A5 G5 E5 D5 .", "G D5 . E5 G5 A5 G5 E5 D5", "C C5 . E5 G5 C6 . . .",
  "C G5 . E5 G5 A5 . G5 E5", "Am C6 . A5 G5 A5 . C6 A5", "F A5 . G5 E5 D5 E5 G5 .", "G A5 G5 E5 D5 D5 . . .", "C C6 . A5 C6 D6 . E6 D6", "F C6 . A5 C6 A5 G5 E5 .", "G D5 . E5 G5 A5 . B5 D6", "C C6 . G5 . C6 . . ." }

return figure.fish {
  id = ID, name = "天蓬新郎", about = "提着喜灯的天蓬新郎。捕获后蒙眼撞天婚，四位新娘任你点选，绣球里装满金币。",
  score = 200, maxScore = 5000, row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 },
  rooms = { 25 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 1.5, -4, -3, 4, 3, 11, -1.5 }, speed = 0.66 } }, { { tracks.bezier { 11, 1, 4, 3.4, -4, -3.4, -11, 0.5 }, speed = 0.66 } } },
  figure = groom, size = 0.95, largest = 1.7, clips = { "swim0", "dead0", standby0 = "woo", standby1 = "cheer", dead_appear = "entrance" },
  effects = { with(fx.glitter(PINK, 240, 260, 10), { name = "swim", at = { 0, -10, -0.4 } }), with(fx.ring(PINK, 420, 2), { name = "standby0", active = false }), with(fx.ring(GOLD, 420, 2), { name = "standby1", active = false }),
    with(fx.sunburst(GOLD, 900), { name = "light", at = { 0, -200, 1 }, active = false }), with(fx.glitter(GOLD, 900, 600, 30), { name = "stars", at = { 0, -165, -0.5 }, active = false }) },
  template = function(body) return with(body, { component "ZQ_FishEffControl" { lisSwimEff = { "root/swim" }, lisStandbyEff = { "root/standby0", "root/standby1" }, lisOtherEff = { "root/light", "root/stars" } } }) end,
  files = function()
    local files = {
      ["eff_UI_zhubajiei_191.prefab"] = timeline(), ["wedding_hall.svg"] = (ink.picture(ink.within("M-640 -360H640V360H-640Z", hall), 1.1)), ["silk_ball.svg"] = (ink.picture(wedding.silkBall(40, RED), 1)),
      ["sound_zbj_appear.ogg.sound"] = oink({ 0, 0.3, 0.75 }, 130), ["zbj_ball.ogg.sound"] = { length = 0.5, notes = { { 0, "synth 0.3 pluck E6 fade q 0.002 0.3 0.2", 0.3 }, { 0, "synth 0.2 pinknoise bandpass 1400 900 fade q 0.01 0.2 0.15", 0.3 } } },
      ["sound_zbj_zhuanchang.ogg.sound"] = fanfare({ "G5", "A5", "C6", "D6", "E6", "G6" }, 0.1), ["sound_zbj_select.ogg.sound"] = score.loop { voice = "flute", step = 0.17, reverb = 30, bars = TUNE, bass = { 0, 4 }, strum = { 2, 6 }, drum = { 0, 3, 4 }, shaker = { 2, 6, 7 } },
      ["fishstandby_191_0.ogg.sound"] = oink({ 0, 0.35 }, 150), ["fishstandby_191_1.ogg.sound"] = oink({ 0, 0.2, 0.4, 0.6 }, 170),
    }
    for name, bride in pairs(wedding.brides) do files["figure_bride_" .. name .. ".atlas"] = rig.atlas(bride, 1.4) end
    for _, ending in ipairs(endings) do files[ending.title .. ".svg"] = lettering.word(ending.words, 100, ending.gloss) end
    return files
  end,
}
