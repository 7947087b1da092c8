local gear = require "gear"
local person = require "person"
local spirit = require "temple_spirit"

return spirit { colour = "#9a6aff", clips = { "swim0", standby0 = "strike", dead0 = { "dead0", seconds = 1 } },
  id = 704, name = "鸦妖", about = "披着黑羽的守门者，爱收藏闪光的东西。", score = 130,
  figure = person { dress = "bare", lower = "legs", skin = "#4a4478", cloth = "#2c2850", sash = "#8a3ad8", plate = "#c9a040", accent = "#ff4a6a", right = gear.spear(),
    head = { face = "fox", eyes = "glowing", iris = "#ff5a3a", hat = "plumes", hatColour = "#ffc533" }, gear.wings("feathers", "#3a3470", "#6a4ad0") },
}
