-- What the three players call out. The voices are made of their syllables: a buzz in the syllable's tone, heard through the
-- resonances of its vowels, after a hiss or a click for its consonant.

-- By index: the single cards from the ace on, the jokers, and then the kinds of hand.
local CARD_CALLS = {
  [0] = "jian1", "er4", "san1", "si4", "wu3", "liu4", "qi1", "ba1", "jiu3", "shi2", "gou1", "quan1", "kai3", "xiao3 wang2", "da4 wang2",
  "san1 zhang1", "san1 dai4 yi1", "san1 dai4 dui4", "shun4 zi1", "lian2 dui4", "zha4 dan4", "san1 shun4", "fei1 ji1", "dui4 zi1",
  "wang2 zha4", "si4 dai4 er4", "si4 dai4 liang3 dui4", "chao1 ji2 zha4 dan4",
}
local ACTION_CALLS = { [0] = "bu2 jiao4", "yi4 fen1", "liang3 fen1", "san1 fen1", "bu2 yao4" }

-- The man, the player and the woman: the pitch in hertz, and by how much the resonances lie higher.
local SPEAKERS = { [0] = { pitch = 112, size = 0.96 }, { pitch = 165, size = 1.06 }, { pitch = 255, size = 1.18 } }

-- The three lowest resonances. "z" is the hummed vowel of "si" and "shi"; a nasal is faint.
local VOWELS = {
  a = { 800, 1250, 2600 }, o = { 520, 880, 2500 }, e = { 520, 1350, 2500 }, i = { 290, 2250, 3000 }, u = { 330, 720, 2400 },
  r = { 470, 1350, 1750 }, z = { 370, 1450, 2600 }, l = { 340, 1150, 2700, gain = 0.6 }, n = { 260, 1500, 2500, gain = 0.4 },
}
-- The middle of the noise in hertz, and its length.
local CONSONANTS = {
  s = { 6500, 0.09 }, z = { 6000, 0.045 }, sh = { 3200, 0.09 }, zh = { 3000, 0.045 }, ch = { 3200, 0.08 }, x = { 4800, 0.09 },
  j = { 4500, 0.045 }, q = { 4600, 0.08 }, f = { 2400, 0.06 }, b = { 700, 0.015 }, d = { 3400, 0.018 }, g = { 1700, 0.022 }, k = { 1900, 0.06 },
}
-- The pitch at the start, in the middle and at the end.
local TONES = { { 1.28, 1.3, 1.28 }, { 0.96, 1.04, 1.36 }, { 0.92, 0.76, 1 }, { 1.45, 1.16, 0.8 } }

local function soundsOf(consonant, rest)
  if rest == "i" and consonant:find "^[szc]" then return "z" end
  return (rest:gsub("ng$", "n"):gsub("^y", "i"):gsub("^w", "u"):gsub("iu$", "iou"):gsub("ui$", "uei"):gsub("un$", "uen"):gsub("ian$", "ien"))
end

local function pitchAt(tone, share)
  local half = share < 0.5 and 1 or 2
  return tone[half] + (tone[half + 1] - tone[half]) * (2 * share - half + 1)
end

local function say(call, speaker)
  local notes, time = {}, 0
  local function add(gain, recipe, ...) notes[#notes + 1] = { time, recipe:format(...), gain } end
  local syllableSeconds = call:find " " and 0.22 or 0.34
  for consonant, rest, tone in call:gmatch "([bdfgjkqxszc]?h?)(%a+)(%d)" do
    if CONSONANTS[consonant] then
      local hertz, seconds = table.unpack(CONSONANTS[consonant])
      add(0.3, "synth %g whitenoise bandpass %d %d fade h %g %g %g", seconds, hertz, hertz // 2, seconds / 3, seconds, seconds / 3)
      time = time + seconds * 0.9
    end
    local sounds = soundsOf(consonant, rest)
    local step = syllableSeconds / #sounds
    for i = 1, #sounds do
      local vowel, seconds = VOWELS[sounds:sub(i, i)], step + 0.03
      local from, to = (pitchAt(TONES[tonumber(tone)], (i - 1) / #sounds)), (pitchAt(TONES[tonumber(tone)], i / #sounds))
      add(1.3 * (vowel.gain or 1), "synth %.3f sawtooth %.0f/%.0f vol 0.12 equalizer %.0f 4q 19 equalizer %.0f 6q 20 equalizer %.0f 7q 15 lowpass 3800 fade h 0.03 %.3f 0.03",
        seconds, from * speaker.pitch, to * speaker.pitch, vowel[1] * speaker.size, vowel[2] * speaker.size, vowel[3] * speaker.size, seconds)
      time = time + step
    end
    time = time + 0.02
  end
  return { notes = notes, length = time + 0.1 }
end

local assets = {}
for set, speaker in pairs(SPEAKERS) do
  for index, call in pairs(CARD_CALLS) do assets[("zvddz_card_%d_%d.ogg.sound"):format(set, index)] = say(call, speaker) end
  for index, call in pairs(ACTION_CALLS) do assets[("zvddz_act_%d_%d.ogg.sound"):format(set, index)] = say(call, speaker) end
end
return assets
