-- The short tunes that the room's music mediator plays.
local function run(pitches, step, wave)
  return { notes = each(pitches, function(pitch, i)
    return { (i - 1) * step, ("synth 0.4 %s %s fade l 0.003 0.4 0.39"):format(wave, pitch), 0.3 }
  end), length = #pitches * step + 0.5, effects = "reverb 25" }
end

-- Bubbles, deeper and more of them the greater the fish.
local function death(pitch, count)
  return { notes = each(count, function(i)
    local from = pitch * (1 + 0.22 * i)
    return { (i - 1) * 0.07, ("synth 0.11 sine %d/%d fade q 0.004 0.11 0.08"):format(from // 1, from * 1.9 // 1), 0.3 }
  end), length = count * 0.07 + 0.3, effects = "reverb 30" }
end

local sounds = {
  ["change_gun_M.ogg.sound"] = run({ "G4", "D5" }, 0.05, "triangle"),
  ["zq_propUse.ogg.sound"] = run({ "E5", "B5", "E6" }, 0.06, "sine"),
  ["game_use_mult_ST.ogg.sound"] = run({ "C5", "C5", "G5", "G5", "C6" }, 0.07, "triangle"),
  ["game_use_buff_ST.ogg.sound"] = run({ "A3", "E4", "A4", "C5", "E5", "A5" }, 0.05, "triangle"),
  ["gun_status_3.ogg.sound"] = run({ "D5", "F#5", "A5", "D6", "F#6" }, 0.035, "sine"),
}
for rank, fish in ipairs { 1, 4, 5, 6, 7, 9, 38, 39, 40, 41, 43, 44, 46, 47, 28, 49, 50, 51 } do
  sounds[("fishdead_%d.ogg.sound"):format(fish)] = death(520 - rank * 22, 2 + rank // 3)
end
return sounds
