-- The combo and the gold of Master Taiyi's duel, and its sounds.

local lettering = require "lettering"

local PRAISES = { { "连击", "green" }, { "漂亮", "blue" }, { "厉害", "violet" }, { "神勇", "orange" }, { "无敌", "red" }, { "封神", "red" } } -- one for each hundred

local function style(praise, i)
  return node("style_" .. i) { active = i == 1,
    sprite "rays" { atlas = "Wins", picture = "rays", size = { 240 + i * 44, 240 + i * 44 }, color = require("art").glosses[praise[2]][2], alpha = 0.7, depth = 1, spinning(9 - i) },
    sprite "praise" { atlas = "TaiyiWords", picture = "praise_" .. i, mode = "Simple", size = { 152, 96 }, at = { 0, 62 }, depth = 3 },
  }
end

local duel = panel { depth = 28,
  node "comboNode" { at = { 0, 168 },
    area "root" { size = { 420, 200 },
      component "ScaleTween" { from = { 1.7, 1.7, 1 }, duration = 0.25, method = "EaseOut", enabled = false },
      component "AlphaTween" { from = 1, to = 0, duration = 0.4, enabled = false },
      label "labNum" { style = "gold", text = "0", fontSize = 74, size = { 400, 96 }, maxLines = 1, at = { 0, -14 }, depth = 4, effectDistance = { 4, 4 },
        component "ClipPlayer" { clips = { { name = "eff_ui_QL_leijia", wrap = "Loop", tracks = { track("", "scale", { { 0, 1, 1 }, { 0.06, 1.18, 1.18 }, { 0.16, 1, 1 } }, "OutQuad") } } } } },
      each(PRAISES, style),
    },
  },
  sprite "skillName" { atlas = "TaiyiWords", picture = "", mode = "Simple", size = { 460, 165 }, at = { 0, 20 }, depth = 6,
    component "ScaleTween" { from = { 3, 3, 1 }, duration = 0.35, method = "EaseIn", enabled = false },
    component "AlphaTween" { from = 1, to = 0, delay = 1.7, duration = 0.4, enabled = false } },
  node "goldShow" { at = { 0, -178 },
    component "ClipPlayer" { clips = {
      { name = "eff_ui_js_cx", tracks = { track("", "scale", { { 0, 0.1, 0.1 }, { 0.4, 1, 1 } }, "OutBack") } },
      { name = "eff_ui_js_leijia", wrap = "Loop", tracks = { track("", "scale", { { 0, 1, 1 }, { 0.05, 1.06, 1.06 }, { 0.16, 1, 1 } }, "OutQuad") } },
      { name = "eff_ui_js_xs", tracks = { track("", "scale", { { 0, 0.7, 0.7 }, { 0.5, 0.01, 0.01 } }, "InBack") } },
    } },
    component "PositionTween" { delay = 1.5, duration = 0.6, method = "EaseInOut", enabled = false },
    component "ScaleTween" { to = { 0.7, 0.7, 1 }, delay = 1.5, duration = 0.6, method = "EaseInOut", enabled = false },
    sprite "glow" { picture = "glow", size = { 640, 240 }, color = palette.gold, alpha = 0.6, depth = 7 },
    sprite "ribbon" { atlas = "Wins", picture = "ribbon", size = { 520, 110 }, depth = 8 },
    label "GoldNum" { style = "gold", text = "0", fontSize = 58, size = { 380, 84 }, maxLines = 1, at = { 0, 8 }, depth = 9, gradientTop = "#ffffff", effectColor = palette.night, effectDistance = { 3, 3 } },
  },
}

local words = { skill_tfzl = lettering.word("天罚之雷", 100, "orange") }
for i, praise in ipairs(PRAISES) do words["praise_" .. i] = lettering.word(praise[1], 60, praise[2]) end

local function melody(pitches, step, voice, seconds)
  return { length = #pitches * step + seconds, effects = "reverb 35", notes = each(pitches, function(pitch, i)
    return { (i - 1) * step, ("synth %g %s %s fade l 0.004 %g %g"):format(seconds, voice, pitch, seconds, seconds * 0.9), 0.2 } end) }
end

local function also(sound, ...) return merge(sound, { notes = merge(sound.notes, { ... }) }) end

return {
  ["ZQ_TaiyiPanel.prefab"] = duel,
  ["TaiyiWords.atlas"] = words,
  ["1527_appear.ogg.sound"] = melody({ "D5", "A5", "G5", "D6", "A6" }, 0.09, "pluck", 0.9),
  ["1527_leave.ogg.sound"] = melody({ "A6", "D6", "G6", "D7" }, 0.06, "triangle", 0.5),
  ["1527_show1.ogg.sound"] = also(melody({ "D5", "G5", "D6" }, 0.08, "pluck", 0.8), { 0.35, "synth 0.45 pinknoise bandpass 1500 900 fade q 0.1 0.45 0.3", 0.7 }, { 0.7, "synth 0.5 brownnoise lowpass 900 fade t 0.004 0.5 0.48", 0.5 }),
  ["1527_show2.ogg.sound"] = also(melody({ "G4", "A4", "D5", "G5" }, 0.2, "pluck", 0.9), { 0, "synth 1 sine 160/700 tremolo 16 50 fade q 0.2 1 0.1", 0.2 }, { 1, "synth 1 brownnoise lowpass 1200 tremolo 22 40 fade t 0.01 1 0.8", 0.55 }),
  ["1527_show3.ogg.sound"] = { length = 3.6, effects = "reverb 30", notes = merge(
    each({ 0.5, 0.9, 1.2, 1.6, 2, 2.2, 2.5 }, function(at) return { at, "synth 0.9 brownnoise lowpass 600 tremolo 9 50 fade t 0.004 0.9 0.85", 0.5 } end),
    each({ 0.5, 1.2, 2, 2.5 }, function(at) return { at, "synth 0.2 whitenoise highpass 1500 tremolo 60 90 fade l 0.001 0.2 0.18", 0.25 } end),
    each({ "D4", "G4", "A4", "D5", "G5", "A5", "D6" }, function(pitch, i) return { i * 0.3, ("synth 1 pluck %s fade q 0.002 1 0.9"):format(pitch), 0.22 } end)) },
}
