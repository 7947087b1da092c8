-- The digit reels: their whirr, the clunk of each as it stops, and the fanfare for the result.
local whirr, fanfare = {}, {}
for click = 0, 59 do
  whirr[#whirr + 1] = { click * 0.06, "synth 0.03 square 900/500 fade l 0.001 0.03 0.025", 0.12 * (1 - click / 80) }
end
for i, pitch in ipairs { "C5", "E5", "G5", "C6", "E6" } do
  fanfare[i] = { (i - 1) * 0.08, ("synth 0.7 triangle %s fade q 0.004 0.7 0.6"):format(pitch), 0.2 }
end

return {
  ["lapa_bg.ogg.sound"] = { length = 3.7, notes = whirr },
  ["lapa_rolling.ogg.sound"] = { length = 0.2, notes = { { 0, "synth 0.16 sine 320/90 fade q 0.002 0.16 0.14", 0.45 } } },
  ["lapa_results.ogg.sound"] = { length = 1.1, notes = fanfare },
}
