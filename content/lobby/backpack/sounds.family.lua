-- The backpack opens; one of its things is used, learnt or given away; and a second password is wrong.

local shop = require "shop_kit"

return {
  ["package_show.ogg.sound"] = { length = 0.8, effects = "reverb 20", notes = {
    { 0, "synth 0.2 whitenoise bandpass 1100 900 fade q 0.04 0.2 0.14", 0.2 }, { 0.08, "synth 0.4 sine C5 fade l 0.004 0.4 0.38", 0.3 }, { 0.16, "synth 0.5 sine E5 fade l 0.004 0.5 0.48", 0.3 } } },
  ["use_item_sound.ogg.sound"] = shop.chimes({ "G5", "C6" }, 0.06),
  ["learn_success.ogg.sound"] = shop.chimes({ "D5", "G5", "B5", "D6" }, 0.07),
  ["present_success.ogg.sound"] = shop.chimes({ "C5", "G5", "E5", "C6" }, 0.08),
  ["zq_com_error.ogg.sound"] = shop.chimes({ "A3", "F3" }, 0.14),
}
