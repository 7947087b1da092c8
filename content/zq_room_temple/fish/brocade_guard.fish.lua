local gear = require "gear"
local person = require "person"
local spirit = require "temple_spirit"

return spirit { colour = "#ff6a3a", echo = false, clips = { "swim0", standby0 = "strike", dead0 = { "dead0", seconds = 1.5 } },
  id = 770, name = "锦衣卫", about = "奉命追查失踪的贡品，一路追到了水底。", score = 140,
  figure = person { dress = "robe", lower = "legs", cloth = "#d8262e", under = "#2a2438", sash = "#2a2438", trim = "#ffc533", accent = "#ff8a2a", right = gear.sabre(),
    head = { face = "human", eyes = "fierce", brows = "stern", mouth = "stern", hat = "official", hatColour = "#26202e", beard = "moustache" }, gear.cape("#3a2a4a", "#d8262e") },
}
