-- The sounds of the home screen: runs of chimes, some over a rush of water.

local function chimes(pitches, step, rush)
  local notes = each(pitches, function(pitch, i)
    return { (i - 1) * step, "synth 0.4 sine " .. pitch .. " fade l 0.004 0.4 0.39", 0.32 }
  end)
  if rush then notes[#notes + 1] = { 0, ("synth %g pinknoise bandpass 1100 900 fade q %g %g %g"):format(rush, rush * 0.4, rush, rush * 0.6), 0.3 } end
  return { notes = notes, length = #pitches * step + 0.55, effects = "reverb 25" }
end

return {
  ["lobby_start_game.ogg.sound"] = chimes({ "C5", "E5", "G5", "C6", "G5", "C6", "E6" }, 0.06, 0.5),
  ["choose_scence_show.ogg.sound"] = chimes({ "D5", "A5", "D6" }, 0.09, 0.45),
  ["setup_show.ogg.sound"] = chimes({ "A5", "E6" }, 0.05),
  ["setup_close.ogg.sound"] = chimes({ "E6", "A5" }, 0.05),
  ["main_tag.ogg.sound"] = chimes({ "C5", "G5" }, 0.04, 0.2),
  ["arena_tag.ogg.sound"] = chimes({ "D5", "A5" }, 0.04, 0.2),
  ["small_game_tag.ogg.sound"] = chimes({ "E5", "B5" }, 0.04, 0.2),
  ["fish_pet_tag.ogg.sound"] = chimes({ "G5", "D6" }, 0.04, 0.2),
}
