local creatures = require "creatures"
local spirit = require "temple_spirit"

return spirit { colour = "#ffd24a", clips = { "swim0", "standby0", dead0 = { "dead0", seconds = 0.8 } },
  id = 730, name = "黄金雷鸟", about = "翅膀一扇，神殿里就下起金粉。", score = 170, size = 1,
  figure = creatures.bird { skin = "#ffc533", belly = "#fff0b0", iris = "#ff3a3a", mane = "#ff8a1a" },
}
