-- What a win sounds like.

local sounds = require "coin_sounds"
local clink, shower, chime, ringing = sounds.clink, sounds.shower, sounds.chime, sounds.ringing

return {
  ["game_coin.ogg.sound"] = { notes = clink(clink({}, 0, 1976, 0.2, 0.09), 0.05, 2637, 0.24, 0.24) },
  ["gold_appear_B.ogg.sound"] = ringing(shower({}, 5, 0.3), 0.7),
  ["gold_appear_A.ogg.sound"] = ringing(shower({}, 16, 0.85), 1.3),
  ["getbox.ogg.sound"] = ringing(chime(shower({
    { 0, "synth 0.3 sine 170/50 fade l 0.003 0.3 0.28", 0.55 },
    { 0, "synth 0.35 pinknoise highpass 2500 fade l 0.004 0.35 0.34", 0.2 },
  }, 9, 0.6), { "C5", "E5", "G5", "C6", "E6" }, 0.06, 0.24), 1.2),
  ["game_item_diamond_M.ogg.sound"] = ringing(chime({}, { "E6", "G#6", "B6", "E7" }, 0.05, 0.24), 0.9),
  ["game_item_otheritem_M.ogg.sound"] = ringing(chime({ { 0, "synth 0.1 sine 380/900 fade l 0.003 0.1 0.09", 0.4 } }, { "G5", "D6", "G6" }, 0.07, 0.28), 0.9),
}
