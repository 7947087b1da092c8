-- What a win sounds like.

local sounds = require "coin_sounds"
local clink, shower, chime, ringing = sounds.clink, sounds.shower, sounds.chime, sounds.ringing

return {
  -- Of any fish that dies: a bubble bursts, and two coins ring.
  ["game_com_fishdead_M.ogg.sound"] = { length = 0.5, notes = {
    { 0, "synth 0.09 sine 320/980 fade q 0.004 0.09 0.05", 0.22 },
    { 0.06, "synth 0.2 sine B6 fade l 0.002 0.2 0.19", 0.14 },
    { 0.13, "synth 0.35 sine E7 fade l 0.002 0.35 0.33", 0.14 },
  } },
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
