-- The strategist on his eight trigrams. His win is told in up to four scenes: the east wind, the maze of stones, the fire,
-- and the lamps of the seven stars, which have a timeline of their own.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local person = require "person"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue

local ID, WIND, STONE, FIRE, STARS = 168, "#7fffd8", "#ffd24a", "#ff7a2a", "#9fd0ff"

-- The disc that he stands on, seen at a slant
local marks = ink.all(8, function(i)
  return ink.at(0, 0, i * 45, ink.all(3, function(bar) return ink.line((i >> bar - 1) % 2 == 1 and ("M-13 %gH13"):format(-70 - bar * 8) or ("M-13 %gh9m8 0h9"):format(-70 - bar * 8), "#fff2b0", 4) end))
end)
local yinYang = ink.spot(0, 0, 58, 58, ink.WHITE) .. ink.fill("M0 -58A58 58 0 0 1 0 58A29 29 0 0 1 0 0A29 29 0 0 0 0 -58Z", ink.BLACK) .. ink.spot(0, -29, 8, 8, ink.BLACK) .. ink.spot(0, 29, 8, 8, ink.WHITE)
local disc = ink.at(0, 10, 0, ink.solid(ink.oval(0, 0, 112), "#1f6a5c"), { 1, 0.26 }) .. ink.at(0, 0, 0, ink.metal(ink.oval(0, 0, 112), ink.GOLD) .. ink.solid(ink.oval(0, 0, 104), "#2a9c86", marks .. yinYang), { 1, 0.26 })

local sage = person { cloth = "#e8fbf4", trim = "#2a9c86", sash = "#1f7a6a", under = "#ffffff", accent = "#35d49a", right = gear.fan "#dff6ff",
  head = { hair = "long", hat = "scholar", hatColour = "#1f7a6a", beard = "long", brows = "fine", iris = "#2a6a5a" },
  gear.halo("trigrams", WIND), gear.ribbon "#8ff0d4", gear.aura "#2fc9a0", { name = "mount", at = { 0, 108 }, z = -1, art = disc, sway = { 3, channel = "y" } },
  motions = { command = { seconds = 1.6, rig.poses { { 0, {} }, { 0.3, { armR = -96, forearmR = 10, heldR = 100, body = 7, head = 5 } }, { 0.48, { armR = -44, forearmR = 40, heldR = -66, body = -9, whole = { grow = 0.1 } } },
    { 0.75, { armR = -44, forearmR = 40, heldR = -66, body = -9, whole = { grow = 0.1 } } }, { 1, {} } } } },
}

-- His class shows the formation of the present scene, and lets its two lights take turns.
local function formation(i, colour) return with(fx.seal(colour, 640 + i * 60), { name = "formation" .. i, at = { 0, 40 }, active = false }) end
local function lights(i, first, second)
  return { node("light" .. i .. "a") { active = false, fx.glow(first, 900), fx.glitter(first, 1240, 680, 26) }, node("light" .. i .. "b") { active = false, fx.glow(second, 900), fx.glitter(second, 1240, 680, 26) } }
end

local function blast(time, size, places)
  return { cue.blast(time), cue.sound(time, "show_boom"), cue.shake(time, 0.9, size / 190), cue.effect(time, fx.explosion(size)), each(places, function(place, i) return cue.effect(time + 0.08 * i, fx.goldBurst(size * 0.62 // 1), { at = place }) end) }
end
local CORNERS = { { -430, 160 }, { 430, 150 }, { -420, -170 }, { 430, -180 } }

local arrows = fx.particles("arrows", "streak", { palette = { "#ffffff", WIND, "#ffe9a0" }, loop = true, rate = 70, area = { 20, 640 }, direction = -4, spread = 6, speed = { 1100, 1700 }, life = { 0.9, 1.2 }, size = { 60, 130 }, alignToMotion = true })

local function sign(time, word) return cue.effect(time, fx.stamp("strategist_" .. word, 360), { at = { -350, 200 }, seconds = 1.7 }) end
local function command(time) return { cue.play(time, "sage", "command"), cue.sound(time + 0.5, "show_whoosh") } end

local function timeline()
  return show.timeline { stage = "eff_tx_zhuge", veil = "#04201c",
    onStage = { component "ReferenceCollector" { gameObjectsCollect = each({ "formation1", "formation2", "formation3", "light1a", "light1b", "light2a", "light2b", "light3a", "light3b" }, function(name) return "world/" .. name end) } },
    cast = merge(lights(1, WIND, "#b0ffe8"), lights(2, STONE, "#b08aff"), lights(3, FIRE, STONE), { formation(1, WIND), formation(2, STONE), formation(3, FIRE) },
      { figure.actor("sage", ID, sage, { "appear0", "command", "cast", "leave0" }, { at = { 0, 40 }, scale = { 1.1, 1.1 } }) }),
    { "zgl_start", 2.4, cue.play(0, "sage", "appear0"), cue.sound(0, "show_gong"), cue.effect(0.1, fx.burst(WIND, 900), { behind = true }) },
    { "zgl_1", 4.6, cue.custom(0, "change_1"), sign(0, "wind"), command(0.3), cue.sound(0.8, "strategist_wind"), cue.effect(0.9, arrows, { at = { -760, 0 }, seconds = 2.6 }), cue.custom(1.6, "fakeGold"), cue.effect(1.6, fx.goldBurst(420), { at = { 420, 120 } }),
      command(2.2), blast(3.2, 720, CORNERS) },
    { "zgl_2", 7.6, cue.custom(0, "change_2"), sign(0, "maze"), command(0.2), cue.play(1.8, "sage", "cast"), cue.play(3.8, "sage", "cast"),
      each(8, function(i)
        local angle = math.rad(i * 45)
        return { cue.sound(0.8 + i * 0.5, "show_thunder"), cue.effect(0.8 + i * 0.5, fx.lightning(i % 2 == 0 and STONE or "#b08aff", 520), { at = { 460 * math.sin(angle), 210 * math.cos(angle) - 110 } }) }
      end), cue.custom(2.6, "fakeGold"), cue.custom(4, "fakeGold"), cue.effect(4.9, fx.gather(STONE, 620), { seconds = 1 }), cue.sound(4.9, "show_charge"), command(5.2), blast(6.1, 840, CORNERS) },
    { "zgl_3", 5.2, cue.custom(0, "change_3"), sign(0, "fire"), command(0.3), cue.sound(0.8, "strategist_fire"), each(5, function(i) return cue.effect(0.8 + i * 0.12, fx.fire(FIRE, 260, 260), { at = { i * 250 - 750, -330 }, seconds = 3.2 }) end),
      each(3, function(i) return cue.effect(1.2 + i * 0.5, fx.explosion(360), { at = { (i - 2) * 400, i % 2 * 260 - 120 } }) end), cue.custom(2, "fakeGold"), command(2.8), blast(3.8, 800, CORNERS) },
    { "zgl_end", 2.4, cue.play(0, "sage", "leave0"), cue.sound(0, "show_whoosh"), cue.effect(0.1, fx.coinRain(60), { seconds = 2.2 }), cue.sound(0.4, "show_coins"), cue.last(1.5), cue.animate(1.5, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }) },
  }
end

local DIPPER = { { -480, 130 }, { -330, 210 }, { -190, 180 }, { -40, 130 }, { 40, -10 }, { 260, -10 }, { 330, 150 } }

local function lamps()
  local function star(place, i)
    local lamp = node("lamp" .. i) { active = false, at = place, fx.glow(STARS, 190), fx.rays("#ffffff", 120), fx.glitter(STONE, 80, 80, 12), component "SpriteRenderer" { atlas = "Effects_atlas", sprite = "star", size = { 90, 90 }, color = "#fff6c0", blend = "Additive" } }
    return lamp
  end
  return show.timeline { veil = "#020620",
    cast = merge({ fx.glitter("#ffffff", 1280, 700, 50) }, each(DIPPER, star), { figure.actor("sage", ID, sage, { "appear0", "cast", "leave0" }, { at = { 0, -30 }, scale = { 0.95, 0.95 } }) }),
    { "all", 7.4, cue.play(0, "sage", "appear0"), cue.sound(0, "show_gong"), cue.effect(0.1, fx.stamp("strategist_stars", 460), { at = { 0, 225 }, seconds = 2 }),
      each(#DIPPER, function(i) return { cue.show(0.6 + i * 0.3, "lamp" .. i, 6), cue.sound(0.6 + i * 0.3, "strategist_lamp"), i > 1 and cue.effect(0.6 + i * 0.3, fx.sparks(STARS, 160, 20), { at = DIPPER[i] }) } end),
      cue.play(2.6, "sage", "cast"), cue.effect(2.9, fx.gather(STARS, 680), { seconds = 1.3 }), cue.sound(2.9, "show_charge"), cue.effect(4.1, fx.sunburst(STARS, 1500), { behind = true, seconds = 3 }),
      each(#DIPPER, function(i) return cue.effect(4 + i * 0.05, fx.lightning(STARS, 560), { at = { DIPPER[i][1], -220 } }) end), blast(4.3, 1000, CORNERS), cue.effect(4.5, fx.coinRain(90), { seconds = 2.7 }), cue.sound(4.8, "show_coins"), cue.sound(5.6, "show_coins"),
      cue.play(6, "sage", "leave0"), cue.animate(6.8, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(7.3) },
  }
end

local function hum(pitch) return { length = 0.9, notes = { { 0, ("synth 0.7 triangle %d-%d lowpass 1200 fade q 0.05 0.7 0.4"):format(pitch, pitch * 4 // 5), 0.3 } } } end
local function words(text, gloss) return lettering.word(text, 100, gloss) end

return figure.fish {
  id = ID, name = "卧龙诸葛", title = "神机妙算", about = "羽扇纶巾的卧龙先生。捕获后借东风、布八阵、纵火攻，奖励最丰时更点亮七星神灯。",
  score = 220, maxScore = 1600, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 },
  rooms = { 28 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 1.5, -4, -2, 4, 2.5, 11, -1 }, speed = 0.62 } }, { { tracks.bezier { 11, -1.5, 4, 2, -4, -2.5, -11, 1 }, speed = 0.62 } } },
  -- His class turns the node "168/168".
  figure = sage, size = 1.05, largest = 1.7, direct = true, inModel = node "168" {},
  files = function()
    return {
      ["eff_tx_zhuge_dead.prefab"] = timeline(), ["eff_tx_zhuge_4.prefab"] = lamps(),
      ["strategist_wind.svg"] = words("借东风", "green"), ["strategist_maze.svg"] = words("八阵图", "violet"), ["strategist_fire.svg"] = words("火攻计", "orange"), ["strategist_stars.svg"] = words("七星神灯", "blue"),
      ["168_hit_0.ogg.sound"] = hum(240), ["168_hit_1.ogg.sound"] = hum(190),
      ["strategist_wind.ogg.sound"] = { length = 3.2, notes = { { 0, "synth 3 pinknoise bandpass 700 500 tremolo 0.9 50 fade q 0.4 3 1.2", 0.6 } } },
      ["strategist_fire.ogg.sound"] = { length = 3.4, notes = { { 0, "synth 3.2 brownnoise lowpass 700 tremolo 12 50 fade t 0.3 3.2 1", 0.55 } } },
      ["strategist_lamp.ogg.sound"] = { length = 1.4, effects = "reverb 40", notes = { { 0, "synth 1.2 sine B5 fade l 0.002 1.2 1.18", 0.14 }, { 0, "synth 0.8 sine F#6 fade l 0.002 0.8 0.78", 0.1 } } },
    }
  end,
}
