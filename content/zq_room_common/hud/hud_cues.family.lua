local function note(start, pitch) return { start, ("synth 0.25 sine %s fade l 0.002 0.25 0.24"):format(pitch), 0.22 } end

return {
  -- A siren, as the nuke is armed.
  ["by_support_net.ogg.sound"] = { length = 1.3, effects = "reverb 30",
    notes = each(3, function(i) return { (i - 1) * 0.36, "synth 0.34 triangle 520/940 fade q 0.02 0.34 0.06", 0.3 } end) },
  ["CoinLightMove.ogg.sound"] = { length = 1.2, effects = "reverb 35",
    notes = each({ "C6", "E6", "G6", "C7", "G6", "C7", "E7", "C7", "E7", "G7" }, function(pitch, i) return note((i - 1) * 0.07, pitch) end) },
  ["Roller_bet_showing.ogg.sound"] = { length = 0.06, notes = { { 0, "synth 0.035 square 1400/700 fade l 0.001 0.035 0.03", 0.15 } } },
}
