-- The short tunes that the room's music mediator plays.
local function run(pitches, step, wave)
  return { notes = each(pitches, function(pitch, i)
    return { (i - 1) * step, ("synth 0.4 %s %s fade l 0.003 0.4 0.39"):format(wave, pitch), 0.3 }
  end), length = #pitches * step + 0.5, effects = "reverb 25" }
end

return {
  ["change_gun_M.ogg.sound"] = run({ "G4", "D5" }, 0.05, "triangle"),
  ["zq_propUse.ogg.sound"] = run({ "E5", "B5", "E6" }, 0.06, "sine"),
  ["game_use_mult_ST.ogg.sound"] = run({ "C5", "C5", "G5", "G5", "C6" }, 0.07, "triangle"),
  ["game_use_buff_ST.ogg.sound"] = run({ "A3", "E4", "A4", "C5", "E5", "A5" }, 0.05, "triangle"),
  ["gun_status_3.ogg.sound"] = run({ "D5", "F#5", "A5", "D6", "F#6" }, 0.035, "sine"),
}
