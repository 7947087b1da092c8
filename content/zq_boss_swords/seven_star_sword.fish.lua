-- The sword of the seven stars, with six lesser ones in its train. Each stroke of its show lights a star of the Dipper.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local weapon = require "weapon"
local cue = show.cue

local ID, STAR, NIGHT, GOLD = 1590, "#5fe0ff", "#3a6aff", "#ffd24a"
local STROKES = 7

-- The Dipper, from the bowl to the handle, about its middle.
local DIPPER = { { 150, 34 }, { 146, -34 }, { 56, -40 }, { 40, 14 }, { -40, 26 }, { -104, 44 }, { -180, 18 } }

-- The sword

local function dipperOn(blade)
  local points = each(DIPPER, function(star, i) return { (i % 2 * 2 - 1) * 5, i * 31 - 196 } end)
  local path = "M" .. table.concat(each(points, function(point) return ("%g %g"):format(point[1], point[2]) end), "L")
  return blade .. ink.line(path, "#ffffff", 2.4, 0.9) .. ink.all(points, function(point) return ink.glow(point[1], point[2], 17, STAR) .. ink.gem(point[1], point[2], 5.4, GOLD) end)
end

local function blade(edge, body)
  return ink.metal(ink.even "0,-238! 17,-196! 20,-120 15,-40 19,52! 0,58!", edge) .. ink.solid(ink.even "0,-214! 9,-188! 11,-118 8,-40 10,50! 0,50!", body)
end

local guard = ink.both(ink.metal(ink.blob "0,44! 26,40 50,24 78,26! 64,38 66,54! 46,56 26,74 0,76!", ink.GOLD, ink.line("M8 58Q36 56 62 36", "#a8641a", 2.4)) .. ink.gem(56, 40, 5, STAR)) .. ink.jewel(0, 60, 11, "#3a8cff")
local hilt = ink.cord("M0 74V146", "#1c2a6a", 15) .. ink.all(5, function(i) return ink.line(("M-7 %gL7 %g"):format(i * 13 + 70, i * 13 + 78), ink.GOLD, 2.6) end) .. ink.metal(ink.oval(0, 154, 14), ink.GOLD) .. ink.gem(0, 154, 6.5, STAR)
local lesser = ink.at(0, -96, 0, ink.glow(0, -70, 60, NIGHT, 0.6) .. ink.metal(ink.even "0,-150! 9,-128! 8,0! 0,3!", "#dff4ff", ink.line("M0 -142V0", STAR, 3)) .. ink.metal(ink.even "0,-2 20,-6 24,4! 0,10!", ink.GOLD) .. ink.cord("M0 10V34", "#1c2a6a", 7) .. ink.metal(ink.oval(0, 38, 6), ink.GOLD))

local train = each({ -66, -44, -22, 22, 44, 66 }, function(turn, i) return { name = "lesser" .. i, at = { 0, 40 }, turn = turn, z = -4 + math.abs(turn) * -0.01, art = lesser, sway = { 5, phase = i / 6 }, scale = 1.1 - math.abs(turn) / 260 } end)

-- Its class lets it appear far below the screen's edge, and then come in from the side. So it falls from the sky to the
-- middle, and is gone again in time.
local SIZE = 0.85
local TO_MIDDLE = 20.8 * figure.PIXELS_PER_UNIT / SIZE
local function above(height, pose) return merge(pose, { whole = { y = -TO_MIDDLE - height } }) end

local SPREAD = { lesser1 = -34, lesser2 = -22, lesser3 = -10, lesser4 = 10, lesser5 = 22, lesser6 = 34 }
local puppet = rig.figure { weapon.figure(dipperOn(blade("#cfeeff", "#2a56d8")) .. guard .. hilt, STAR, {
    { name = "disc", at = { 0, -20 }, z = -8, art = select(1, gear.halo("trigrams", STAR)).art, spin = 90 }, train,
    { name = "tassel", on = "blade", at = { 0, 166 }, z = -1, art = ink.fan(3, ink.solid(ink.tongue(74, 17, 5), "#3a6aff"), 152, 208) .. ink.metal(ink.oval(0, 4, 8, 6), ink.GOLD), sway = { 15 } } }),
  hit = { -80, -210, 80, 180 },
  motions = {
    swim0 = { seconds = 2, loops = true, rig.sway("whole", 12, { channel = "y" }), rig.sway("blade", 4) },
    standby0 = { seconds = 2.4, rig.poses { { 0, {} }, { 0.25, merge(SPREAD, { whole = { grow = 0.16 } }) }, { 0.75, merge(SPREAD, { blade = 720, whole = { grow = 0.16 } }) }, { 1, { blade = 720 } } } },
    appear0 = { seconds = 2.6, rig.poses { { 0, above(640, { whole = { grow = 0.6 } }) }, { 0.18, above(-18, { whole = { grow = 0.3 } }) }, { 0.26, above(0, { whole = { grow = 0.2 } }) }, { 0.6, above(0, merge(SPREAD, { blade = 360, whole = { grow = 0.3 } })) },
      { 0.82, above(0, { blade = 360, whole = { grow = 0.2 } }) }, { 1, above(420, { blade = 360, whole = { grow = 0.5, fade = 1 } }) } } },
    hover = { seconds = 2, loops = true, rig.sway("whole", 10, { channel = "y" }), rig.poses { { 0, SPREAD } } },
  },
}

-- The show

-- A stroke from one place to another, with the blade ahead.
local STROKES_OF_SHOW = {
  { { -620, 260 }, { 330, -130 } }, { { 620, 260 }, { -330, -130 } }, { { -700, -40 }, { 380, 40 } }, { { 700, -60 }, { -380, 60 } }, { { 0, 560 }, { 0, -70 } }, { { -560, -300 }, { 330, 170 } },
}

-- The stars that the strokes have lit so far.
local function stars(count, seconds, first)
  return each(count, function(i)
    local place = { DIPPER[i][1] * 1.5, 268 + DIPPER[i][2] * -0.9 }
    local isNew = i == count and first
    return { cue.effect(isNew and first or 0, fx.group("star", { fx.glow(STAR, isNew and 150 or 100), fx.glow("#ffffff", 44) }), { at = place, seconds = seconds }), isNew and cue.effect(first, fx.burst(STAR, 260), { at = place }) or {} }
  end)
end

local function headingOf(from, to) return math.deg(math.atan(to[2] - from[2], to[1] - from[1])) - 90 end

local function stroke(number)
  local from, to = table.unpack(STROKES_OF_SHOW[number])
  local heading, middle = headingOf(from, to), { (from[1] + to[1]) / 2, (from[2] + to[2]) / 2 }
  local far = { to[1] * 2.6 - from[1] * 0.4, to[2] * 2.6 - from[2] * 0.4 }
  return { "dead" .. number, 2.1, cue.play(0, "sword", "swim0"), cue.animate(0, "sword", "rotation.z", { { 0, heading }, { 0.1, heading } }), cue.animate(0, "sword", "scale", { { 0, 1, 1, 1 }, { 0.55, 1.5, 1.5, 1 }, { 1.5, 1.6, 1.6, 1 } }),
    cue.move(0, "sword", { { 0, from[1] * 1.5, from[2] * 1.5 }, { 0.4, from[1] * 0.8, from[2] * 0.8 }, { 0.6, to[1], to[2] }, { 1.3, to[1] * 1.08, to[2] * 1.08 }, { 1.7, far[1], far[2] } }),
    cue.sound(0.3, "sword_flight"), cue.effect(0.45, with(fx.beam(STAR, 1500, 26), { rotation = heading + 90 }), { at = { from[1] * 1.2, from[2] * 1.2 }, seconds = 0.35 }), cue.effect(0.5, with(fx.slash(STAR, 820), { rotation = heading }), { at = middle }),
    cue.custom(0.62, "score"), cue.sound(0.62, "show_boom"), cue.shake(0.62, 0.7, 2.6 + number * 0.3), cue.effect(0.62, fx.explosion(460 + number * 30), { at = to, behind = true }), cue.effect(0.7, fx.goldBurst(560 + number * 40), { at = to, behind = true }),
    cue.effect(0.85, fx.goldBurst(440), { at = { -to[1] * 0.9, -to[2] * 0.6 } }), stars(number, 2.1, 0.75) }
end

-- All the swords rain down, and then the great one.
local function seventh()
  local rain = each(6, function(i)
    local x = i * 190 - 665
    return { cue.effect(0.7 + i * 0.09, with(fx.beam(STAR, 900, 22), { rotation = -90 }), { at = { x, 420 }, seconds = 0.3 }), cue.effect(0.85 + i * 0.09, fx.explosion(330), { at = { x, -190 + i % 2 * 60 } }), cue.sound(0.85 + i * 0.09, "sword_flight") }
  end)
  return { "dead7", 6.2, cue.sound(0, "show_charge"), cue.play(0, "sword", "hover"), cue.animate(0, "sword", "rotation.z", { { 0, 0 }, { 0.9, 0 }, { 2.3, 180 }, { 2.4, 180 } }),
    cue.move(0, "sword", { { 0, 0, 700 }, { 0.6, 0, 110 }, { 2.2, 0, 190 }, { 2.45, 0, -40 }, { 4.9, 0, -30 }, { 5.7, 0, 900 } }), cue.animate(0, "sword", "scale", { { 0, 1, 1, 1 }, { 0.9, 1.3, 1.3, 1 }, { 2.2, 2.1, 2.1, 1 }, { 5, 2.1, 2.1, 1 } }),
    cue.effect(0.2, fx.sunburst(NIGHT, 1500), { behind = true, seconds = 5.4 }), cue.effect(0, fx.gather(STAR, 640), { at = { 0, 110 }, seconds = 2 }), rain, cue.custom(1.3, "score"), cue.shake(1.3, 0.7, 3.4), cue.effect(1.35, fx.goldBurst(760), { at = { -300, -120 } }), cue.effect(1.35, fx.goldBurst(760), { at = { 300, -120 } }),
    cue.custom(2.45, "score"), cue.sound(2.45, "show_boom"), cue.sound(2.45, "show_thunder"), cue.shake(2.45, 1.2, 5), each({ -420, 0, 420 }, function(x, i) return cue.effect(2.4 + i * 0.08, fx.lightning(STAR, 780), { at = { x, -190 } }) end),
    cue.effect(2.45, fx.explosion(1000), { at = { 0, -150 }, behind = true }), cue.effect(2.55, fx.goldBurst(1100), { at = { 0, -60 }, behind = true }), cue.effect(2.7, fx.coinRain(90), { seconds = 3.2 }), cue.sound(2.9, "show_coins"), cue.sound(3.8, "show_coins"), stars(7, 5.6, 2.5),
    cue.custom(2.9, "showUIEff"), cue.animate(5.5, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(6.1) }
end

-- After fewer strokes it leaves at once.
local function ending(number)
  return { ("dead%d_end"):format(number), 2.8, cue.custom(0.05, "showUIEff"), cue.play(0, "sword", "hover"), cue.animate(0, "sword", "rotation.z", { { 0, 0 }, { 0.1, 0 } }), cue.animate(0, "sword", "scale", { { 0, 1.4, 1.4, 1 }, { 0.1, 1.4, 1.4, 1 } }),
    cue.move(0, "sword", { { 0, 0, 620 }, { 0.5, 0, 10 }, { 1.8, 0, 20 }, { 2.4, 0, 800 } }), cue.effect(0.4, fx.sunburst(NIGHT, 1200), { behind = true, seconds = 1.9 }), cue.custom(0.5, "score"), cue.sound(0.5, "show_gong"),
    cue.effect(0.5, fx.goldBurst(800)), cue.effect(0.6, fx.coinRain(60), { seconds = 2 }), cue.sound(0.8, "show_coins"), stars(number - 1, 2.5), cue.animate(2.2, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(2.7) }
end

local function timeline()
  return show.timeline(merge({ veil = "#060a34", cast = { fx.glitter(STAR, 1280, 700, 26), figure.actor("sword", ID, puppet, { "swim0", "hover" }, { at = { 0, 900 } }) },
    { "dead_appear", 2, cue.custom(0.05, "closeEff"), cue.play(0, "sword", "hover"), cue.animate(0, "sword", "rotation.z", { { 0, 0 }, { 0.1, 0 } }), cue.animate(0, "sword", "scale", { { 0, 1.5, 1.5, 1 }, { 0.1, 1.5, 1.5, 1 } }), cue.move(0, "sword", { { 0, 0, 700 }, { 0.4, 0, 60 }, { 1.4, 0, 70 }, { 1.9, 0, 800 } }),
      cue.sound(0, "show_gong"), cue.effect(0.35, fx.burst(STAR, 900), { at = { 0, 40 }, behind = true }), cue.effect(0.4, fx.stamp("seven_stars_title", 520), { at = { 0, 232 }, seconds = 1.5 }), cue.sound(1.4, "sword_flight") },
  }, each(STROKES - 1, stroke), each(STROKES - 1, function(i) return ending(i + 1) end), { seventh() }))
end

-- The frame of the screen: the Dipper's outline in its upper corners, and in the end as many stars as there were strokes.
local function overlay()
  local function edge(side, colour) return sprite("edge" .. side) { picture = "glow", size = { 460, 1000 }, at = { side * 640, 0 }, color = colour, alpha = 0.8 } end
  local function tally(count)
    return area("k_" .. count) { size = { 10, 10 }, active = false, edge(-1, GOLD), edge(1, GOLD), texture "plate" { picture = "seven_stars_" .. count, size = { 560, 112 }, at = { 0, 190 }, pulsing(1.05, 0.5) } }
  end
  return panel { depth = 10, area "frame" { size = { 1280, 720 }, area "k" { size = { 10, 10 }, active = false, edge(-1, NIGHT), edge(1, NIGHT) }, each(STROKES, tally) } }
end

-- So many of seven stars in a row, lit.
local function tallyPicture(count)
  local star = ink.even "0,-26! 7,-9! 25,-8! 11,4! 16,22! 0,12!"
  local plate = ink.solid(ink.even "0,-50 230,-46! 262,0! 230,46! 0,50", "#12205e", ink.line(ink.even "0,-42 226,-38! 250,0! 226,38! 0,42", ink.GOLD, 3))
  return (ink.picture(plate .. ink.all(STROKES, function(i) return ink.at(i * 62 - 248, 2, 0, (i <= count and ink.glow(0, 0, 44, STAR) or ink.nothing) .. ink.solid(star, i <= count and GOLD or "#2c3f8c")) end), 1))
end

local function ringing(seconds, pitch) return { length = seconds + 0.3, effects = "reverb 40", notes = {
  { 0, ("synth %g triangle %d fade l 0.002 %g %g"):format(seconds, pitch, seconds, seconds * 0.96), 0.16 }, { 0, ("synth %g sine %d fade l 0.002 %g %g"):format(seconds, pitch * 276 // 100, seconds, seconds * 0.96), 0.12 },
  { 0, "synth 0.35 pinknoise bandpass 3200 1800 fade q 0.1 0.35 0.2", 0.35 } } } end

local tallies = {}
for count = 1, STROKES do tallies["seven_stars_" .. count .. ".svg"] = tallyPicture(count) end

return figure.fish {
  id = ID, name = "七星剑", title = "七星连斩", about = "剑身嵌着北斗七星，六柄飞剑随行。捕获后一剑点亮一星，七星连珠时天剑降世。",
  score = 200, maxScore = 1600, row = { IsUIFish = true, LocalTrackFish = true, NeedChangeBgm = 1, ConvertAnimTime = 110 },
  rooms = { 18 }, comes = "sent", announced = "banner", tracks = { { { tracks.line(0, 0, 0, 1), speed = 1 / 66 } } }, -- its appearance, and two ways of 30 seconds each
  figure = puppet, size = SIZE, largest = 2, clips = { "appear0", "swim0", "standby0", "leave0", "dead0" },
  effects = {
    with(fx.burst(STAR, 620), { name = "appear", at = { 0, TO_MIDDLE }, active = false }), with(fx.glitter(STAR, 240, 320, 14), { name = "swim", at = { 0, 0, -0.4 } }), with(fx.ring(STAR, 520, 3), { name = "standby0", active = false }),
  },
  template = function(body)
    return with(body, { component "ZQ_FishEffControl" { lisAppearEff = { "root/appear" }, lisSwimEff = { "root/swim" }, lisStandbyEff = { "root/standby0" } } })
  end,
  files = function()
    return merge({
      ["eff_dead_1590_timeline.prefab"] = timeline(), ["ZQ_ui_1590.prefab"] = overlay(), ["seven_stars_title.svg"] = lettering.word("七星连斩", 100, "blue"),
      ["1590_appear.ogg.sound"] = ringing(2.2, 880), ["1590_standby0.ogg.sound"] = ringing(1.2, 1175), ["sword_flight.ogg.sound"] = ringing(0.5, 1760),
    }, tallies)
  end,
}
