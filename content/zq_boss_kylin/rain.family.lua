-- The counters above the rain of fire, and its sounds. "ql_fall4" is the missions', which every room has.

local lettering = require "lettering"

local STATES = { { "烈火", "orange" }, { "燎原", "orange" }, { "焚天", "red" }, { "麒麟降世", "red" } } -- one for each explosion

local function stamp(name, size, turn)
  return { name = name, tracks = { track("root", "scale", { { 0, size, size }, { 0.35, 1, 1 } }, "OutBack"), track("root", "rotation.z", { { 0, turn }, { 0.35, 0 } }, "OutQuad") } }
end

local function state(it, i)
  return node("eff_" .. i) { active = false,
    sprite "rays" { atlas = "Wins", picture = "rays", size = { 320 + i * 60, 320 + i * 60 }, color = i > 2 and "#ff4a2a" or "#ff9a1f", alpha = 0.75, depth = 1, spinning(10 - i * 2) },
    sprite "word" { atlas = "KylinWords", picture = "state_" .. i, mode = "Simple", size = { 72 * utf8.len(it[1]) + 36, 108 }, at = { 0, 84 }, depth = 3 } }
end

local function number(name, size, place, spec)
  return label(name, merge({ style = "gold", text = "0", fontSize = size, size = { 400, size * 3 // 2 }, maxLines = 1, at = place, gradientTop = "#ffffff", effectColor = "#5a0a08", effectDistance = { 4, 4 } }, spec))
end

local counters = panel { depth = 28,
  component "ClipPlayer" { clips = { { name = "eff_ui_js_xs", tracks = { track("", "scale", { { 0, 0.6, 0.6 }, { 0.6, 0.01, 0.01 } }, "InBack") } } } },
  component "ScaleTween" { to = { 0.6, 0.6, 1 }, duration = 0.6, method = "EaseInOut", enabled = false },
  component "PositionTween" { duration = 0.6, method = "EaseInOut", enabled = false },
  node "titleNode" { at = { 0, 112 },
    component "ClipPlayer" { clips = { stamp("eff_ui_QL_qh", 2, 10), stamp("eff_ui_QL_qh_1", 2.4, -14), stamp("eff_ui_QL_qh_2", 3, 18) } },
    node "root" {
      node "effctNode" { each(STATES, state) },
      number("labNum", 84, { 0, 0 }, { depth = 4, component "ScaleTween" { from = { 1.22, 1.22, 1 }, duration = 0.14, method = "EaseOut", enabled = false } }),
      sprite "hits" { atlas = "KylinWords", picture = "hits", mode = "Simple", size = { 110, 60 }, at = { 0, -66 }, depth = 4 },
    },
  },
  node "goldShowingPanel" { at = { 0, -150 },
    sprite "glow" { picture = "glow", size = { 660, 250 }, color = "#ff8a2a", alpha = 0.7, depth = 5 },
    sprite "ribbon" { atlas = "Wins", picture = "ribbon", size = { 540, 114 }, depth = 6 },
    number("GoldNum", 58, { 0, 8 }, { depth = 7 }),
  },
}

local words = { hits = lettering.word("连击", 44, "orange") }
for i, it in ipairs(STATES) do words["state_" .. i] = lettering.word(it[1], 72, it[2]) end

local function fall(i)
  return { length = 0.7, notes = { { 0, ("synth 0.4 sine %d/%d fade q 0.05 0.4 0.2"):format(1500 - i * 130, 320 - i * 20), 0.1 }, { 0.36, ("synth 0.3 brownnoise lowpass %d fade t 0.003 0.3 0.28"):format(500 + i * 90), 0.4 } } }
end

return {
  ["ZQ_KirinUIPanel.prefab"] = counters,
  ["KylinWords.atlas"] = words,
  ["ql_start.ogg.sound"] = { length = 2.4, effects = "reverb 30", notes = merge({ { 0, "synth 2.2 brownnoise lowpass 700 tremolo 7 40 fade q 0.4 2.2 1", 0.5 } },
    each({ "D3", "A3", "D4", "F4", "A4" }, function(pitch, i) return { i * 0.12, ("synth 1.6 sawtooth %s lowpass 1500 fade q 0.03 1.6 1"):format(pitch), 0.09 } end)) },
  ["ql_hit.ogg.sound"] = { length = 0.2, notes = { { 0, "synth 0.16 brownnoise lowpass 900 fade t 0.002 0.16 0.15", 0.12 } } },
  ["ql_roar.ogg.sound"] = { length = 1.9, effects = "reverb 25", notes = { { 0, "synth 1.3 sawtooth 130/62 tremolo 27 70 lowpass 1100 fade q 0.06 1.3 0.7", 0.34 }, { 0, "synth 1.2 pinknoise bandpass 700 500 tremolo 31 60 fade q 0.05 1.2 0.7", 0.5 }, { 0.2, "synth 1.5 brownnoise lowpass 500 fade t 0.004 1.5 1.4", 0.55 } } },
  ["ql_fall1.ogg.sound"] = fall(1), ["ql_fall2.ogg.sound"] = fall(2), ["ql_fall3.ogg.sound"] = fall(3),
}
