-- A pagoda that floats on a lotus. It opens its storeys at its death, and shines gold out of every window.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue

local ID, LIGHT, TILES, WALL = 192, "#ffd24a", "#1fae8a", "#d8343c"
local STOREYS, HEIGHT, BOTTOM = 5, 40, 92

local function storey(i)
  local half = 66 - i * 8
  local window = ink.fill("M-7 -3V-17Q0 -27 7 -17V-3Z", "#fff2a0") .. ink.line("M-7 -3V-17Q0 -27 7 -17V-3ZM0 -3V-23", "#8a3a10", 1.8)
  local wall = ink.solid(("M%g 2V-30H%gV2Z"):format(-half * 0.74, half * 0.74), WALL, ink.both(ink.line(("M%g 2V-30"):format(half * 0.68), ink.GOLD, 5)) .. ink.line(("M%g 0H%g"):format(-half, half), ink.GOLD, 5))
    .. ink.glow(0, -14, half * 0.7, LIGHT, 0.7) .. window .. ink.both(ink.at(half * 0.42, 0, 0, window, 0.86))
  local ridges = ink.both(ink.all(4, function(ridge) return ink.line(("M%g -50Q%g -40 %g -26"):format(ridge * half * 0.13, ridge * half * 0.2, ridge * half * 0.3), ink.dark(TILES), 1.8) end))
  local eaves = ink.solid(ink.even(("0,-52! %g,-50! %g,-38 %g,-46! %g,-24 %g,-22 0,-21"):format(half * 0.55, half * 0.92, half + 18, half + 4, half * 0.6)), TILES,
    ridges .. ink.line(("M%g -25Q0 -20 %g -25"):format(-half - 4, half + 4), ink.GOLD, 5))
  local bell = ink.cord("M0 0V7", ink.GOLD, 2) .. ink.metal(ink.even "0,5 5,8 7,18! 0,20", ink.GOLD)
  return ink.both(ink.at(half + 13, -41, 0, bell)) .. wall .. eaves
end

local spire = ink.cord("M0 -46V-74", ink.GOLD, 5) .. ink.all(3, function(i) return ink.metal(ink.oval(0, -50 - i * 7, 13 - i * 3, 4), ink.GOLD) end) .. ink.glow(0, -86, 34, "#7fffe0") .. ink.gem(0, -86, 10, "#35e0b0")

local function eachStorey(amount) -- above the lowest
  local pose = {}
  for i = 2, STOREYS do pose["storey" .. i] = amount end
  return pose
end

local leaning = each(STOREYS - 1, function(i) return rig.sway("storey" .. i + 1, 1.1, { phase = i * 0.12 }) end)
local opened = merge(eachStorey { y = -13 }, { light = { grow = 0.6 }, whole = { grow = 0.08 } })

local puppet = rig.figure {
  hit = { -80, -150, 80, 100 },
  motions = {
    swim0 = merge({ seconds = 2, loops = true, rig.sway("whole", 6, { channel = "y" }) }, leaning),
    standby0 = { seconds = 2.4, rig.hold(opened, 0.3, 0.7) },
    open = { seconds = 2.4, rig.poses { { 0, {} }, { 0.35, merge(eachStorey { y = 5 }, { whole = { stretch = -0.1 } }) }, { 0.43, merge(opened, { whole = { grow = 0.2 } }) }, { 0.8, opened }, { 1, {} } } },
    slam = { seconds = 2, rig.poses { { 0, {} }, { 0.35, merge(opened, { whole = { y = -190, grow = 0.35 } }) }, { 0.5, merge(eachStorey { y = 4 }, { whole = { y = 26, grow = 0.6, stretch = -0.12 } }) },
      { 0.62, merge(opened, { whole = { grow = 0.6 } }) }, { 1, { whole = { grow = 0.45 } } } } },
  },
  gear.halo("rays", LIGHT), gear.lotus("#ff8fc0", 94),
  { name = "body" }, -- on which the halo hangs
  { name = "light", at = { 0, -20 }, z = -7, light = true, art = ink.glow(0, 0, 170, LIGHT, 0.6), sway = { 0.08, channel = "grow" } },
  each(STOREYS, function(i) return { name = "storey" .. i, on = i > 1 and "storey" .. i - 1 or nil, at = i > 1 and { 0, -HEIGHT } or { 0, BOTTOM }, z = i, art = storey(i) } end),
  { name = "spire", on = "storey" .. STOREYS, z = STOREYS + 1, art = spire },
}

local function ray(angle) return with(fx.beam(LIGHT, 760, 30), { rotation = angle }) end
local rays = fx.group("windows", each({ 12, -12, 168, 192 }, ray))

local function blast(time, size, places)
  return { cue.blast(time), cue.sound(time, "pagoda_bells"), cue.sound(time, "show_boom"), cue.shake(time, 0.7, size / 200), cue.effect(time, fx.burst(LIGHT, size), { behind = true }),
    each(places, function(place, i) return cue.effect(time + 0.08 * i, fx.goldBurst(size * 0.6 // 1), { at = place }) end) }
end

-- All of it slides along with the pagoda, from where that has died.
local function timeline()
  return show.timeline { stage = "192_dead", world = "root", veil = with(fx.veil "#05231f", { scale = { 2.2, 2.2 } }),
    cast = { with(fx.seal("#5fffd0", 640), { at = { 0, 40 } }), figure.actor("pagoda", ID, puppet, { "appear0", "standby0", "open", "slam", "leave0" }, { at = { 0, 42 }, scale = { 1.2, 1.2 } }) },
    { "Appear", 2.3, cue.start(0), cue.play(0, "pagoda", "appear0"), cue.sound(0, "pagoda_bells"), cue.sound(0.1, "show_gong"), cue.effect(0, fx.glitter(LIGHT, 300, 400, 40), { seconds = 2.2 }),
      cue.effect(0.1, fx.stamp("pagoda_title", 480), { at = { 0, -195 } }) },
    { "Loop", 2.3, cue.play(0, "pagoda", "open"), cue.sound(0, "show_charge"), cue.effect(0, fx.gather(LIGHT, 420), { seconds = 0.9 }), cue.effect(1, rays, { at = { 0, 40 }, seconds = 0.9 }),
      blast(1, 640, { { -440, 150 }, { 440, -130 }, { -400, -170 }, { 430, 170 } }) },
    { "end", 4.6, cue.play(0, "pagoda", "slam"), cue.sound(0, "show_charge"), cue.effect(0, fx.gather(LIGHT, 560), { seconds = 0.9 }), cue.last(0.9), blast(1, 1000, { { -470, 190 }, { 470, 180 }, { -430, -190 }, { 440, -190 } }),
      cue.effect(1, fx.sunburst(LIGHT, 1300), { behind = true, seconds = 3 }), cue.effect(1.1, fx.coinRain(80), { seconds = 2.6 }), cue.sound(1.3, "show_coins"), cue.sound(2.1, "show_coins"),
      cue.play(3.3, "pagoda", "leave0"), cue.animate(3.5, "seal", "alpha", { { 0, 1 }, { 0.6, 0 } }), cue.animate(4, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(4.55) },
  }
end

return figure.fish {
  id = ID, name = "玲珑宝塔", about = "浮在莲台上的七彩宝塔。捕获后层层开启，万道金光震落满海金币。",
  score = 200, maxScore = 1200, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 110 },
  rooms = { 10 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 2, -4, -3, 4, 3, 11, -1.5 }, speed = 0.6 } }, { { tracks.bezier { 11, -2, 4, 3, -4, -3, -11, 1.5 }, speed = 0.6 } } },
  figure = puppet, size = 0.95, largest = 2.2,
  effects = with(fx.glitter(LIGHT, 170, 240, 8), { name = "eff_fish", at = { 0, 0, -0.5 } }),
  files = function()
    return {
      ["eff_dead_192_timeline.prefab"] = timeline(), ["pagoda_title.svg"] = lettering.word("宝塔镇海", 100, "green"),
      ["pagoda_bells.ogg.sound"] = { length = 2, effects = "reverb 40", notes = each({ "E5", "B5", "G#5", "E6", "B6" }, function(pitch, i)
        return { (i - 1) * 0.09, ("synth 1.5 sine %s tremolo %d 20 fade l 0.002 1.5 1.45"):format(pitch, 4 + i), 0.14 }
      end) },
    }
  end,
}
