-- The aquarium's music, the sounds of its pets and panels, and the voice of its guide.
local score = require "score"

-- A bubble that rises in pitch.
local function blub(start, from, to, gain) return { start, ("synth 0.09 sine %d/%d fade q 0.008 0.09 0.06"):format(from, to), gain or 0.45 } end

local function chime(pitches, step, seconds, gain)
  return each(pitches, function(pitch, i)
    return { (i - 1) * step, ("synth %g sine %s fade l 0.003 %g %g"):format(seconds, pitch, seconds, seconds - 0.01), gain or 0.3 }
  end)
end

local function swish(seconds, centre, gain)
  return { 0, ("synth %g pinknoise bandpass %d %d fade q %g %g %g"):format(seconds, centre, centre * 0.7 // 1, seconds * 0.4, seconds, seconds * 0.55), gain }
end

local sounds = {
  fish_eat = { 0.3, { blub(0, 520, 240), blub(0.1, 330, 700, 0.35) } },
  fish_speak_sound = { 0.4, { blub(0, 500, 900, 0.25), blub(0.08, 700, 1250, 0.22), blub(0.17, 600, 1050, 0.2) } },
  feed_fish = { 0.5, each(5, function(i) return { (i - 1) * 0.075, "synth 0.05 whitenoise bandpass 4200 2500 fade q 0.004 0.05 0.04", 0.5 - i % 2 * 0.2 } end) },
  FP_fish_buy = { 1, merge({ swish(0.35, 900, 0.7) }, each(5, function(i) return blub(0.15 + i * 0.08, 260 + i * 90, 600 + i * 170, 0.3) end)) },
  FP_fishappear = { 0.4, { blub(0, 300, 1100), blub(0.07, 450, 1500, 0.3) } },
  harven_fish = { 1, chime({ "C5", "E5", "G5", "C6", "E6" }, 0.06, 0.6, 0.22) },
  FP_gold = { 0.6, chime({ "B5", "E6" }, 0.07, 0.4) },
  FP_exp = { 0.6, chime({ "G5", "D6", "G6" }, 0.05, 0.35, 0.24) },
  FP_prop = { 0.6, merge({ blub(0, 400, 900, 0.3) }, chime({ "A5", "C6" }, 0.09, 0.4, 0.24)) },
  fish_info_show = { 0.4, { swish(0.22, 1500, 0.4), blub(0.14, 600, 1100, 0.25) } },
  fish_info_hide = { 0.4, { swish(0.22, 900, 0.35), blub(0.05, 800, 420, 0.2) } },

  add_cut_btn = { 0.2, { blub(0, 700, 1000, 0.35) } },
  not_enough_tip = { 0.6, { blub(0, 420, 300), blub(0.14, 300, 170) } },
  put_fish_to_pg_sound = { 0.6, { swish(0.25, 700, 0.5), blub(0.1, 900, 400, 0.3), blub(0.22, 600, 220, 0.4) } },
  sell_fish_sound = { 0.8, chime({ "E6", "B6", "E6", "B6" }, 0.06, 0.35, 0.18) },
  exchang_success = { 1.4, chime({ "F5", "A5", "C6", "F6", "C6", "F6", "A6" }, 0.08, 0.8, 0.2) },
  FP_expand = { 1.2, merge({ swish(0.4, 1800, 0.4) }, chime({ "D5", "A5", "D6", "A6" }, 0.05, 0.8, 0.2)) },
  continous_login_jump = { 0.4, { blub(0, 260, 780, 0.25), blub(0.12, 390, 1040, 0.2) } },
  rank_call_out = { 0.4, { swish(0.25, 1700, 0.55), blub(0.16, 500, 900, 0.2) } },
  rank_close = { 0.4, { swish(0.25, 1000, 0.5), blub(0.16, 700, 350, 0.2) } },
}

-- The dolphin chatters while its text is typed: a chirp for every other character, and a breath now and then.
local function chatter(line, characters)
  local notes = {}
  for i = 0, characters // 2 do
    local pitch = 620 + (i * 7 + line * 3) % 5 * 130
    if (i + line) % 6 ~= 5 then
      notes[#notes + 1] = { i * 0.2, ("synth 0.14 sine %d/%d tremolo 38 50 fade q 0.02 0.14 0.08"):format(pitch, pitch * (i % 3 == 2 and 8 or 14) // 10), 0.22 }
    end
  end
  return { length = characters * 0.1 + 0.5, notes = notes, effects = "reverb 20" }
end
local CHARACTERS_OF_A_LINE = { 29, 29, 28, 33, [6] = 25, [7] = 28, [8] = 18, [12] = 17 }

local assets = {
  -- A slow waltz on a music box.
  ["FP_bgm_1.ogg.sound"] = score.loop {
    voice = "bell", step = 0.36, reverb = 55, bass = { 0 }, harp = { 1, 2, 3, 4, 5 },
    chords = {
      F = { "F2", "C3", "F4", "A4", "C5" }, Dm = { "D2", "A2", "D4", "F4", "A4" }, Gm = { "G2", "D3", "D4", "G4", "A#4" },
      C = { "C2", "G2", "E4", "G4", "C5" }, Am = { "A2", "E3", "E4", "A4", "C5" }, Bb = { "A#2", "F3", "D4", "F4", "A#4" },
    },
    bars = {
      "F  A5 .  C6 .  A5 G5", "Am E5 .  .  .  C5 E5", "Bb F5 .  D5 .  F5 A5", "C  G5 .  .  .  .  . ",
      "F  A5 .  C6 .  F6 E6", "Dm D6 .  A5 .  F5 A5", "Gm G5 .  A#5 . A5 G5", "F  F5 .  .  .  .  C5",
      "Bb D5 .  F5 .  A#5 . ", "F  A5 .  .  G5 F5 . ", "Gm D5 .  G5 .  A#5 D6", "C  C6 .  .  .  G5 . ",
      "Dm A5 .  D6 .  C6 A5", "Bb A#5 . F5 .  D5 F5", "C  G5 .  E5 .  C5 E5", "F  F5 .  .  .  .  . ",
    },
  },
}
for name, sound in pairs(sounds) do assets[name .. ".ogg.sound"] = { length = sound[1], notes = sound[2], effects = "reverb 25" } end
for line, characters in pairs(CHARACTERS_OF_A_LINE) do assets[("FP_NPC_OS_%02d.mp3.sound"):format(line)] = chatter(line, characters) end
return assets
