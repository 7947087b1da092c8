-- The two celebrations of a great win, each in gold and, for energy rooms, in violet.

local WHOLE_SCREEN = { 6000, 3000 }
local lights = { gold = palette.gold, energy = "#d79bff" }

local function own(name, picture, size, spec) return sprite(name, merge({ atlas = "Wins", picture = picture, size = size }, spec)) end

local function halo(currency, size)
  return {
    sprite "glow" { picture = "glow", size = { size * 1.2, size * 0.8 }, color = lights[currency], alpha = 0.75 },
    own("rays", "rays", { size, size }, { color = lights[currency], spinning(14) }),
    particles("glitter", 0, { loop = true, rate = 16, area = { size, size / 2 }, speed = { 0, 20 }, life = { 0.5, 0.9 }, size = { 30, 70 }, sizeOverLife = { 0, 1, 0 } }),
  }
end

local function pieces(name, currency, fields)
  return node(name) { component "UIWidget" {}, component("ParticleSystem", merge({ atlas = "Wins_atlas", sprite = "piece_" .. currency,
    gravity = { 0, -900 }, spin = { -300, 300 }, alphaOverLife = { 1, 1, 1, 1, 0 } }, fields)) }
end

local function amount(name, width, fontSize, y)
  return own("ribbon", "ribbon", { width, 110 }, { at = { 0, y },
    label(name) { style = "gold", text = "0", fontSize = fontSize, size = { width - 140, 84 }, maxLines = 1, at = { 0, 8 } } })
end

local function heap(name, currency)
  local function move(clip, ease, from, to) return { name = clip, tracks = { track("heap", "position.y", { { 0, from }, { 0.9, to } }, ease) } } end
  return node(name) {
    node "jinbi_di" { at = { 0, -360 },
      component "StateAnimator" { clips = { move("rise", "OutCubic", -230, 0), move("sink", "InCubic", 0, -230) },
        transitions = { { to = "sink", trigger = "begin", integers = { jb_type = 2 } } } },
      node "heap" { at = { 0, -230 }, each({ { -470, 55 }, { 470, 55 }, { 0, 96 } }, function(place, i)
        return own("mound_" .. i, "heap_" .. currency, { 800, 200 }, { at = place })
      end) },
    },
  }
end

local function fountain(name, currency)
  return pieces(name, currency, { loop = true, rate = 34, area = { 700, 0 }, spread = 44, speed = { 750, 1150 }, life = { 2, 2.4 }, size = { 36, 64 } })
end

local bigWin = panel { depth = 80,
  component "ClipPlayer" { clips = {
    { name = "eff_UI_bigwin_cx", tracks = {
      track("", "alpha", { { 0, 0 }, { 0.2, 1 } }),
      track("root/words", "scale", { { 0, 0.1 }, { 0.5, 1 } }, "OutBack"),
    } },
    { name = "eff_UI_bigwin_xs", tracks = {
      track("", "alpha", { { 0, 1 }, { 0.8, 1 }, { 1.45, 0 } }),
      track("root/words", "scale", { { 0, 1 }, { 0.7, 1 }, { 1.3, 0.01 } }, "InBack"),
    } },
  } },
  sprite "mask_spr" { picture = "white", color = "#0c0214", size = WHOLE_SCREEN },
  node "root" { at = { 0, 70 }, component "AudioSource" { clip = "coin_shower_ogg", volume = 0, loop = true, playOnEnable = true },
    node "bigwin_effect_jb" { halo("gold", 860) },
    node "bigwin_effect_power" { halo("energy", 860) },
    node "ef_jinbi_up" { at = { 0, -470 }, fountain("jinbi", "gold"), fountain("nlb", "energy") },
    node "words" {
      amount("money_lab", 680, 68, -84),
      own("word", "word_bigwin", { 560, 170 }, { at = { 0, 50 }, pulsing(1.06, 0.45) }),
      label "hint" { style = "caption", fontSize = 22, text = "点击屏幕收下", at = { 0, -166 } },
    },
  },
  node "eff_bigwin" { heap("eff_jinbi", "gold"), heap("eff_nengliangbi", "energy") },
  sprite "btn_spr" { size = WHOLE_SCREEN, hit = true, component "UIBackdrop" {}, component "UICloseButton" {} }, -- without a picture
}

local function burst(name, currency)
  return node(name) { halo(currency, 460),
    pieces("pieces", currency, { duration = 2.7, rate = 16, bursts = { { 0, 26 } }, area = { 240, 20 }, spread = 130, speed = { 300, 560 }, life = { 0.9, 1.3 }, size = { 26, 44 } }) }
end

local bigGold = panel { depth = 29,
  area "eff_baofu_cx" { at = { 0, 90 },
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "show", tracks = {
      track("", "scale", { { 0, 0.2 }, { 0.4, 1 } }, "OutBack"),
      track("", "alpha", { { 0, 0 }, { 0.15, 1 }, { 4.5, 1 }, { 5, 0 } }),
    } } } },
    node "eff_jinbi" { burst("jinbi", "gold"), burst("nlb", "energy") },
    amount("money_num_lab", 500, 56, -56),
    own("word", "word_baofu", { 340, 130 }, { at = { 0, 42 }, pulsing(1.05, 0.45) }),
  },
}

local function note(start, wave, pitch, seconds, gain)
  return { start, ("synth %g %s %s fade l 0.004 %g %g"):format(seconds, wave, pitch, seconds, seconds * 0.8), gain }
end

-- Runs up the pitches, and ends on a chord.
local function fanfare(pitches, step, chord)
  local notes = each(pitches, function(pitch, i) return note((i - 1) * step, "triangle", pitch, 0.3, 0.28) end)
  for _, pitch in ipairs(chord) do notes[#notes + 1] = note(#pitches * step, "triangle", pitch, 1.4, 0.16) end
  return { notes = notes, length = #pitches * step + 1.8, effects = "reverb 40" }
end

return {
  ["ZQ_BigWinPanel.prefab"] = bigWin,
  ["ZQ_BaoFuPanel.prefab"] = bigGold,
  ["game_big_win_M.ogg.sound"] = fanfare({ "G4", "C5", "E5", "G5", "E5", "G5", "A4", "C5", "F5", "A5", "B4", "D5", "G5", "B5" }, 0.11, { "C4", "G4", "E5", "C6" }),
  ["zq_manygold.ogg.sound"] = fanfare({ "C5", "E5", "G5", "C6", "G5" }, 0.09, { "E5", "G5", "C6" }),
  ["coin_shower.ogg.sound"] = { length = 2, loop = true,
    notes = each(26, function(i) return note((i - 1) / 13 + i * 7 % 5 * 0.008, "sine", 1900 + i * 577 % 1500, 0.14, 0.08) end) },
}
