-- The sounds of the wheel game.

local function note(start, wave, pitch, seconds, gain)
  return { start, ("synth %g %s %s fade l 0.004 %g %g"):format(seconds, wave, pitch, seconds, seconds * 0.85), gain }
end

local function run(pitches, step, seconds, gain)
  return { notes = each(pitches, function(pitch, i) return note((i - 1) * step, "triangle", pitch, seconds, gain) end),
    length = #pitches * step + seconds + 0.2, effects = "reverb 30" }
end

local LAMPS = { "D5", "E5", "G5", "A5", "B5", "D6" }

return {
  -- Not as deep as a real hum: the ear is nearly deaf to that, so it would be made louder than the music.
  ["zhuanpanfish_eff_electric_loop.ogg.sound"] = { length = 2, loop = true, notes = {
    { 0, "synth 2 sine 330 tremolo 8 50", 0.05 }, { 0, "synth 2 triangle 495 tremolo 6 60", 0.035 } } },
  ["zhuanpanfish_base_bet_appear.ogg.sound"] = run({ "D5", "G5", "B5" }, 0.06, 0.5, 0.24),
  ["zhuanpanfish_wheel_2.ogg.sound"] = run(each(3 * #LAMPS, function(i) return LAMPS[(i - 1) % #LAMPS + 1] end), 0.09, 0.1, 0.16),
  ["zhuanpanfish_mult_confirm.ogg.sound"] = run({ "B5", "B5", "E6" }, 0.08, 0.25, 0.22),
  ["zhuanpanfish_mult_add.ogg.sound"] = run({ "G5", "D6" }, 0.04, 0.4, 0.26),
  ["zhuanpanfish_mult_fly.ogg.sound"] = { length = 0.8, notes = { note(0, "sine", "300/1500", 0.7, 0.22) } },
  ["zhuanpanfish_final_result.ogg.sound"] = run({ "G4", "B4", "D5", "E5", "D5", "G5", "B5", "D6" }, 0.085, 0.9, 0.17),
}
