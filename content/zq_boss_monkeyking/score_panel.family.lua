-- The panel that counts up what the great monkey king's fight has won, and the banner before it.

local duel = require "duel"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local score = require "score"

local function picture(name, size, spec) return texture(name) (merge({ picture = name, size = size }, spec)) end
local function curve(keys) return { AnimationCurve = { keys = each(keys, function(key) return { time = key[1], value = key[2], inTangent = key[3], outTangent = key[3] } end) } } end

local function glints(name, fields, spec) return with(particles(name, 9, fields), spec or {}) end
local function sparkles(name, reach, count)
  return glints(name, { bursts = { { 0, count } }, speed = { reach, reach * 2.4 }, drag = 2.4, life = { 0.4, 0.8 }, size = { 24, 56 }, sizeOverLife = { 1, 1, 0 } })
end

-- A number that a class sets, and the word that says what it counts.
local function multiple(name, fontSize, right, y, spec)
  return { label(name)(merge({ style = "gold", text = "0", fontSize = fontSize, pivot = "Right", at = { right, y } }, spec)),
    label "times" (merge({ style = "gold", text = "倍", fontSize = fontSize * 0.58, pivot = "Left", at = { right + 5, y - fontSize * 0.1 } }, spec)) }
end

local function counter(name, word, wordSize, fontSize, light, more)
  return area(name) { size = { 420, 150 }, active = false,
    sprite "light" { picture = "glow", size = { 620, 240 }, at = { 0, -14 }, color = light, alpha = 0.85 },
    picture(word, wordSize, { at = { 0, 52 } }), multiple("qtds_nub_clj", fontSize, fontSize * 0.8, -30, { effectColor = "#5a1004", effectDistance = { 4, 4 } }), more or false }
end

-- Beats while a number rolls.
local function beat(item) return track(item, "scale", { { 0, 1 }, { 0.07, 1.14 }, { 0.16, 1 } }, "InOutSine") end

local function hit(name, length, words, glow)
  return { name = name, length = length, tracks = {
    track(words, "active", { { 0, 1 }, { length, 1 } }, "InOutSine"), track(words == "success" and "failure" or "success", "active", { { 0, 0 }, { length, 0 } }, "InOutSine"),
    track(words, "scale", { { 0, 3.4 }, { 0.3, 0.9 }, { 0.42, 1.12 }, { 0.55, 1 }, { length - 0.2, 1.04 }, { length, 1.5 } }, "InOutSine"), track(words, "alpha", { { 0, 0 }, { 0.15, 1 }, { length - 0.2, 1 }, { length, 0 } }, "InOutSine"),
    track("flash", "alpha", { { 0, 0 }, { 0.28, 0 }, { 0.32, glow }, { 0.9, glow * 0.4 }, { length, 0 } }, "InOutSine"), track("rays", "alpha", { { 0, 0 }, { 0.3, 0 }, { 0.36, glow }, { length - 0.2, glow }, { length, 0 } }, "InOutSine"),
  } }
end

local panelTemplate = panel { depth = 60,
  area "bg" { size = { 1280, 720 }, active = false,
    component "ClipPlayer" { clips = { { name = "190bg_cx", tracks = { track("", "alpha", { { 0, 0 }, { 0.35, 1 } }, "InOutSine") } }, { name = "190bg_xs", tracks = { track("", "alpha", { { 0, 1 }, { 0.35, 0 } }, "InOutSine") } } } },
    sprite "shade" { picture = "white", size = { 6000, 3000 }, color = "#1c0410", alpha = 0.55 }, texture "rays" { picture = "level_rays", size = { 1100, 1100 }, color = duel.FLAME, alpha = 0.75, spinning(16) } },
  area "lian_ji_part" { size = { 420, 150 }, at = { 0, -150 }, component "ClipPlayer" { clips = { { name = "count", wrap = "Loop", tracks = { beat "combo_part", beat "super_combo_part" } } } },
    counter("combo_part", "swk_combo", { 200, 100 }, 72, "#3a1408"),
    with(counter("super_combo_part", "swk_super_combo", { 330, 110 }, 92, "#5a0a14", node "eff_tx" { at = { 0, -20 }, sparkles("sparks", 260, 30) }), {
      component "ClipPlayer" { clips = { { name = "eff_190_score", tracks = { track("", "alpha", { { 0, 1 }, { 0.25, 0 } }, "InOutSine") } }, { name = "eff_190_score_r", tracks = { track("", "alpha", { { 0, 0.7 }, { 0.1, 1 } }, "InOutSine") } } } } }),
    area "jue_xing_part" { size = { 560, 240 }, at = { 0, -196 }, active = false, -- below the awakened king
      sprite "light" { picture = "glow", size = { 900, 330 }, color = "#5a1004", pulsing(1.08, 0.5) }, picture("swk_awakened", { 270, 101 }, { at = { 0, 58 }, pulsing(1.06, 0.6) }),
      glints("glory", { loop = true, rate = 30, area = { 620, 200 }, speed = { 10, 60 }, life = { 0.5, 0.9 }, size = { 22, 60 }, sizeOverLife = { 0, 1, 0 } }),
      node "jue_xing_part_1" { at = { 0, -32 }, multiple("qtds_nub_jx", 108, 96, 0, { gradientTop = "#ffffff", gradientBottom = "#ffc533", effectColor = "#7a1004", effectDistance = { 5, 5 } }) } } },
  node "baoji" { at = { 0, 40 }, active = false,
    node "baoji_part" { component "ClipPlayer" { clips = { hit("eff_Baoji_Part_cg", 1.5, "success", 1), hit("eff_Baoji_Part_sb", 1.3, "failure", 0.25) } },
      area "rays" { size = { 10, 10 }, alpha = 0, texture "beams" { picture = "level_rays", size = { 900, 900 }, color = duel.FLAME, spinning(10) } }, sprite "flash" { picture = "glow", size = { 1200, 800 }, color = palette.gold, alpha = 0 },
      area "success" { size = { 10, 10 }, active = false, picture("swk_critical", { 640, 240 }) }, area "failure" { size = { 10, 10 }, active = false, picture("swk_parried", { 520, 195 }) } } },
}

-- The banner: the two come in from the sides, each before a slanted field of his colour.

local LENGTH = 2
local function slides(path, side) return { track(path, "position.x", { { 0, side * 900 }, { 0.3, side * 300 }, { LENGTH - 0.25, side * 285 }, { LENGTH, side * 1100 } }, "OutCubic") } end

local function field(side, top, bottom, edge)
  local shape = "M-520 -180H380L260 180H-520Z"
  local stripes = ink.all(7, function(i) return ink.line(("M%d -180L%d 180"):format(i * 120 - 480, i * 120 - 600), edge, 14, 0.16) end)
  local content = ink.wash(shape, top, bottom) .. stripes .. ink.line("M380 -180L260 180", edge, 10) .. ink.line("M-520 -178H380M-520 178H260", ink.GOLD, 7)
  return (ink.picture(ink.at(0, 0, 0, content, { side, 1 }), 1))
end

local function portrait(name, x, width, height) return picture(name, { width, height }, { at = { x, 0 } }) end
local kingPicture, _, _, kingWidth, kingHeight = ink.picture(rig.still(duel.king(), "chop", 0.4), 1.3)
local rivalPicture, _, _, rivalWidth, rivalHeight = ink.picture(rig.still(duel.rival(), "guard", 0), 1.3)

local banner = panel { depth = 150,
  component "ClipPlayer" { playOnEnable = true, clips = { { name = "versus", length = LENGTH, wrap = "Hold", tracks = merge(slides("left", -1), slides("right", 1), {
    track("versus", "scale", { { 0, 4 }, { 0.28, 4 }, { 0.5, 0.9 }, { 0.62, 1.15 }, { 0.75, 1 }, { LENGTH - 0.25, 1.06 }, { LENGTH, 2.4 } }, "InOutSine"), track("versus", "alpha", { { 0, 0 }, { 0.28, 0 }, { 0.4, 1 }, { LENGTH - 0.25, 1 }, { LENGTH, 0 } }, "InOutSine") }) } } },
  node "left" { at = { -900, 30 }, picture("swk_field_left", { 940, 380 }, { at = { -60, 0 } }), portrait("swk_king", 10, kingWidth * 1.15, kingHeight * 1.15), picture("swk_king_name", { 270, 90 }, { at = { -40, -148 } }) },
  node "right" { at = { 900, 30 }, picture("swk_field_right", { 940, 380 }, { at = { 60, 0 } }), portrait("swk_rival", 0, rivalWidth * 1.15, rivalHeight * 1.15), picture("swk_rival_name", { 220, 95 }, { at = { 40, -148 } }) },
  area "versus" { size = { 10, 10 }, at = { 0, 30 }, alpha = 0, sprite "flash" { picture = "glow", size = { 560, 560 }, color = palette.gold }, picture("swk_versus", { 270, 225 }) },
}

local style = { voice = "horn", step = 0.13, reverb = 30, bass = { 0, 2, 4, 6 }, drum = { 0, 1, 3, 4, 6, 7 }, shaker = { 2, 6 }, strum = { 0, 4 } }

return {
  ["ZQ_190CriticalHitPanel.prefab"] = panelTemplate, ["ZQ_190VsPanel.prefab"] = banner,
  ["PunchDisappear.asset"] = curve { { 0, 0, 0 }, { 0.35, -0.22, 0 }, { 1, 1, 3 } },
  ["swk_combo.svg"] = lettering.word("连击", 100, "orange"), ["swk_super_combo.svg"] = lettering.word("超级连击", 100, "red"), ["swk_awakened.svg"] = lettering.word("大圣觉醒", 100, "orange"),
  ["swk_critical.svg"] = lettering.word("暴击成功", 100, "red"), ["swk_parried.svg"] = lettering.word("势均力敌", 100, "blue"), ["swk_versus.svg"] = lettering.word("VS", 120, "orange"),
  ["swk_king_name.svg"] = lettering.word("斗战圣王", 100, "orange"), ["swk_rival_name.svg"] = lettering.word("牛魔王", 100, "violet"),
  ["swk_field_left.svg"] = field(1, "#ff7a2a", "#8a0f1e", "#ffd24a"), ["swk_field_right.svg"] = field(-1, "#8a4af0", "#1c0e4a", "#e3b8ff"),
  ["swk_king.svg"] = kingPicture, ["swk_rival.svg"] = rivalPicture,
  ["swk_bgm_start.ogg.sound"] = score.loop(merge(style, { bars = {
    "Am A4 . E5 D5 E5 . G5 E5", "Am A5 . G5 E5 D5 . E5 .", "F C5 . D5 E5 F5 . A5 F5", "G G5 . D5 . B4 D5 G5 .",
    "Am A5 A5 . G5 A5 . C6 A5", "F A5 . G5 F5 E5 . C5 .", "Dm D5 F5 A5 . D6 . A5 F5", "E E5 . G#5 . B5 . E6 .",
  } })),
  ["swk_bgm_end.ogg.sound"] = score.loop(merge(style, { step = 0.16, bars = { "C C5 E5 G5 . C6 . G5 .", "F A5 . C6 . F6 . C6 A5", "G B5 . D6 . G6 . D6 .", "C C6 . E6 . G6 . . .", "C C6 . . . . . . ." } })),
}
