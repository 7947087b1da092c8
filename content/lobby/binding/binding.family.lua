-- The sounds of a round that is full.

local shop = require "shop_kit"

return {
  ["bind_chime.ogg.sound"] = shop.chimes({ "E5", "B5", "E6" }, 0.07),
  ["bind_fanfare.ogg.sound"] = shop.chimes({ "C5", "E5", "G5", "C6", "G5", "C6", "E6" }, 0.09),
}
