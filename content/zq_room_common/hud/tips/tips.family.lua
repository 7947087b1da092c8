-- The room's tips, and the announcements of a fish tide and of a match.

local word = require("lettering").word

local UI_LAYER = 5

local own = named(function(name, spec) return sprite(name, merge({ atlas = "Tips", mode = "Simple" }, spec)) end)

local files = {}

files["ZQ_TipsPanel.prefab"] = panel { depth = 210,
  backdrop "mask_spr" {},
  panel "drops" { depth = 29, component "ClearOfShows" {}, -- behind the dialogs, as the drops themselves
    label "tipsContent2" { style = "gold", fontSize = 24, depth = 2, sprite "bg" { picture = "ribbon", size = { 226, 38 }, depth = 1 } } },
  node "tipsContent3" { component "UIWidget" {},
    own "jvzq_main_zi" { picture = "jvzq_main_fh5", at = { -20, 0 } }, own "jvzq_main_max" { picture = "jvzq_main_fh2", at = { 40, 6 } } },
  label "tipsContent" { style = "caption", fontSize = 32, at = { 0, 190 }, depth = 4, -- above the banner of a fish that has just come
    component "AlphaTween" { from = 1, to = 0, delay = 2, duration = 0.6 },
    sprite "bg" { picture = "tip", size = { 226, 62 }, depth = 3 } },
}

local function tideWords(name)
  return own(name) { picture = "tide", size = { 378, 126 }, playing { { property = "scale", ease = "OutBack", keys = { { 0, 2.4 }, { 0.35, 1 } } } } }
end

files["ZQ_CentTipsPanel.prefab"] = panel { depth = 20,
  area "ycll" { at = { 0, -40 }, -- below the banner of a fish that has just come
    playing {
      { property = "alpha", keys = { { 0, 0 }, { 0.2, 1 }, { 1.8, 1 }, { 2.2, 0 } } },
      { path = "far", property = "position.x", keys = { { 0, 90 }, { 2.2, -90 } } },
      { path = "near", property = "position.x", keys = { { 0, -120 }, { 2.2, 120 } } },
    },
    sprite "band" { picture = "ribbon", size = { 1280, 160 } },
    own "far" { picture = "swell", size = { 1000, 120 }, at = { 0, -42 }, alpha = 0.4 },
    own "near" { picture = "swell", size = { 1100, 100 }, at = { 0, -58 }, alpha = 0.7 },
    tideWords "words",
  },
}

files["ZQ_PlaneResetFishPanel.prefab"] = panel { depth = 20,
  node "plane" {
    component "ClipPlayer" { clips = { { name = "ZQ_JQLX", tracks = { { property = "position.x", keys = { { 0, -1000 }, { 2.2, 1300 } } } } } } },
    each({ { 0, 0 }, { -260, 210 }, { -260, -210 } }, function(at, i) return own("jet_" .. i) { picture = "plane", size = { 260, 240 }, at = at } end),
  },
}

-- The fish go, and the forest changes, from one frame to the next. Meanwhile the thicket is closed.
local CLOSED_FROM, CLOSED_TO = 2.45, 2.95

-- Fronds close in from both sides, and part again.
local function thicket(roomType, colour, shade)
  local AWAY, BESIDE, CLOSED = 1500, 540, 60
  local function sweep(name, keys)
    return { name = name, tracks = each({ "left", "right" }, function(path, i)
      local side = i == 1 and -1 or 1
      return track(path, "position.x", each(keys, function(key) return { key[1], side * key[2] } end), "InOutSine")
    end) }
  end
  local function fronds(name, side)
    return node(name) { at = { side * AWAY, 0 }, each({ 560, 280, 0 }, function(behind) return each(5, function(i)
      return own(("frond_%d_%d"):format(behind, i)) { picture = "frond_" .. roomType, size = { 360, 465 }, at = { side * (behind + 50 * (i % 2)), 150 * i - 450 }, rotation = side * (60 + 10 * i) }
    end) end) }
  end
  local function veil(name, colour, keys) return sprite(name) { picture = "white", color = colour, size = { 6000, 3000 }, playing { track("", "alpha", keys) } } end
  return node(("eff_camera_bg_%d_ui"):format(roomType)) {
    node "layer_0" {
      node "greenscreen_rc" { veil("tint", colour, { { 0, 0 }, { 1, 0.3 } }), veil("shade", shade, { { CLOSED_FROM - 0.4, 0 }, { CLOSED_FROM, 1 }, { CLOSED_TO, 1 }, { CLOSED_TO + 0.5, 0 } }) },
      veil("greenscreen_tc", colour, { { 0, 0.3 }, { 1, 0 } }) },
    node "layer_1" { node "leaf_pass" { fronds("left", -1), fronds("right", 1),
      component "SkeletonPlayer" { clips = {
        sweep("jungle_game_zc_rc", { { 0, AWAY }, { 1, BESIDE }, { CLOSED_FROM - 0.5, BESIDE }, { CLOSED_FROM, CLOSED }, { CLOSED_TO, CLOSED }, { CLOSED_TO + 0.7, BESIDE } }),
        sweep("jungle_game_zc_tc", { { 0, BESIDE }, { 1, AWAY } }) } } } },
    sprite "layer_2" { picture = "glow", size = { 900, 360 }, color = colour, alpha = 0.7 },
    tideWords "layer_3",
  }
end

files["scene_tip_begin.svg"] = word("挑战开始", 84, "orange")
files["scene_tip_end.svg"] = word("挑战结束", 84, "blue")
files["ZQ_ScreenEffPanel.prefab"] = panel { depth = 20,
  backdrop "mask" { alpha = 0.35, hit = false },
  thicket(13, palette.kelp, "#0c3a18"), thicket(14, palette.amber, "#4a2408"),
  node "sceneTip_part" {
    sprite "band" { picture = "ribbon", size = { 1280, 150 } },
    texture "begin_tex" { picture = "scene_tip_begin", size = { 378, 126 } },
    texture "end_tex" { picture = "scene_tip_end", size = { 378, 126 } },
  },
}

files["ZQ_ReadygoPanel.prefab"] = panel { depth = 25 }
files["eff_readygo.prefab"] = node { layer = UI_LAYER, each({ "3", "2", "1", "go" }, function(count, i)
  local start = i - 0.7
  return own("count_" .. count) { picture = "count_" .. count, size = { count == "go" and 398 or 186, 240 }, alpha = 0, playing {
    { property = "alpha", keys = { { start - 0.05, 0 }, { start, 1 }, { start + 0.7, 1 }, { start + 0.95, 0 } } },
    { property = "scale", ease = "OutBack", keys = { { start, 2.2 }, { start + 0.3, 1 } } },
  } }
end) }

local function tone(start, seconds, wave, pitch, gain)
  return { start, ("synth %g %s %s fade q 0.005 %g %g"):format(seconds, wave, pitch, seconds, seconds / 2), gain }
end
files["change_bet_M.ogg.sound"] = { length = 0.2, notes = { tone(0, 0.06, "triangle", "E5", 0.25), tone(0.06, 0.1, "triangle", "A5", 0.25) } }
files["by_com_error.ogg.sound"] = { length = 0.35, notes = { tone(0, 0.12, "square", "A3", 0.12), tone(0.15, 0.18, "square", "F3", 0.12) } }
files["game_bosscoming_a_ST.ogg.sound"] = { length = 2.2, effects = "reverb 45", notes = {
  tone(0, 0.45, "sawtooth", "D3", 0.15), tone(0.5, 0.45, "sawtooth", "D3", 0.15), tone(1, 0.9, "sawtooth", "A3", 0.15), tone(1, 0.9, "sine", "A2", 0.3) } }
files["readygo_321.ogg.sound"] = { length = 2.4, notes = each(3, function(i) return tone(i - 1, 0.3, "triangle", "A4", 0.35) end) }
files["readygo_go.ogg.sound"] = { length = 0.9, notes = { tone(0, 0.8, "triangle", "A5", 0.35) } }

return files
