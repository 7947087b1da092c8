-- The sounds of dying fish, and the calls of those that stand by.

local function chime(notes, gap, voice, ring)
  return { length = gap * #notes + ring, notes = each(notes, function(note, i)
    return { (i - 1) * gap, ("synth %g %s %s fade q 0.005 %g %g"):format(ring, voice, note, ring, ring * 0.9), 0.35 }
  end) }
end

local function roar(pitch)
  return { length = 1.3, notes = {
    { 0, ("synth 1.2 sawtooth %d-%d tremolo 28 60 lowpass 700 fade q 0.15 1.2 0.6"):format(pitch, pitch // 2), 0.45 },
    { 0.1, "synth 1.1 pinknoise lowpass 1400 fade q 0.3 1.1 0.6", 0.35 },
  } }
end

return {
  ["fishdead_29.ogg.sound"] = { length = 2, notes = {
    { 0, "synth 1.9 brownnoise lowpass 500 fade t 0.005 1.9 1.8", 0.5 },
    { 0, "synth 0.9 sine 110/32 fade t 0.005 0.9 0.8", 0.35 },
    { 0, "synth 0.25 whitenoise lowpass 3000 fade l 0.002 0.25 0.24", 0.15 },
  } },
  ["zhugeliang_eff.ogg.sound"] = chime({ "D4", "E4", "G4", "A4", "D5" }, 0.09, "pluck", 0.9),
  ["guanyu_play.ogg.sound"] = chime({ "A2", "E3", "A3" }, 0.16, "pluck", 1),
  ["caishen_play.ogg.sound"] = chime({ "G5", "A5", "C6", "D6", "G6" }, 0.08, "triangle", 0.4),
  ["tower_play.ogg.sound"] = chime({ "E5", "B5" }, 0.35, "sine", 1.3),
  ["red_dragen_fire_01.ogg.sound"] = roar(110),
  ["red_dragen_fire_02.ogg.sound"] = roar(130),
  ["red_dragen_fire_03.ogg.sound"] = roar(96),
}
