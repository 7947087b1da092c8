-- The voices hum their words: each syllable is written as its vowel and its tone.

local FORMANTS = { a = { 820, 1250 }, e = { 520, 1500 }, i = { 320, 2300 }, o = { 520, 880 }, u = { 350, 760 } }
local TONES = { { 1.25, 1.25 }, { 0.95, 1.3 }, { 0.85, 0.75 }, { 1.35, 0.85 } } -- the pitch at a syllable's start and end
local SPEAKERS = { man = { pitch = 125, formants = 1 }, women = { pitch = 245, formants = 1.17 } }
local SYLLABLE = 0.17

local function speech(speaker, words)
  local notes = {}
  for vowel, tone in words:gmatch "(%a)(%d)" do
    local from, to = table.unpack(TONES[tonumber(tone)])
    for i, formant in ipairs(FORMANTS[vowel]) do
      notes[#notes + 1] = { #notes // 2 * SYLLABLE, ("synth %g sawtooth %.0f:%.0f bandpass %.0f 3q fade h 0.025 %g 0.06"):format(
        SYLLABLE, speaker.pitch * from, speaker.pitch * to, formant * speaker.formants, SYLLABLE), 0.7 / i }
    end
  end
  return { length = #notes // 2 * SYLLABLE + 0.1, notes = notes, effects = "reverb 15" }
end

local LINES = {
  -- 高牌 一对 两对 三条 顺子 同花 葫芦 四条 同花顺 皇家同花顺
  card_type = { "a1 a2", "i2 e4", "a3 e4", "a1 a2", "u4 i3", "o2 a1", "u2 u3", "i4 a2", "o2 a1 u4", "a2 a1 o2 a1 u4" },
  -- 加四倍 加三倍 加两倍 加一倍 过 不要了
  demand_type = { "a1 i4 e4", "a1 a1 e4", "a1 a3 e4", "a1 i2 e4", "o4", "u2 a4 e3" },
}
-- 请下注 停止下注 庄家通吃 庄家通赔
local BANKER = { "i3 a4 u4", "i2 i3 a4 u4", "a1 a1 o1 i1", "a1 a1 o1 e2" }

local assets = {}
local function add(name, speaker, words) assets["kxdz_" .. name .. ".ogg.sound"] = speech(speaker, words) end

for sex, speaker in pairs(SPEAKERS) do
  for kind, lines in pairs(LINES) do
    for i, words in ipairs(lines) do add(("%s_%s_%d"):format(sex, kind, i), speaker, words) end
  end
  add(sex .. "_ready", speaker, "u3 e4") -- 准备
end
for i, words in ipairs(BANKER) do add("yinher_" .. i, SPEAKERS.women, words) end
return assets
