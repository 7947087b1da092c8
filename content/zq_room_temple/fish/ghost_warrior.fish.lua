local gear = require "gear"
local person = require "person"
local spirit = require "temple_spirit"

return spirit { colour = "#5affc8", echo = false, clips = { "swim0", standby0 = "strike", dead0 = { "dead0", seconds = 2.2 } },
  id = 769, name = "幽灵武士", about = "誓言还没有兑现，所以他还没有走。", score = 190,
  figure = person { dress = "armour", lower = "wisp", skin = "#a8f0dc", cloth = "#1c5a5a", plate = "#3a8a8a", sash = "#0f3a44", accent = "#4affc0", trim = "#c8ffe8", right = gear.sabre(), left = gear.shield "#1c6a6a",
    head = { face = "skull", eyes = "glowing", iris = "#4affc0", hat = "helmet", hatColour = "#3a8a8a" }, gear.wisps("#5affc8", { { -70, 40 }, { 76, 10 }, { -50, -90 } }) },
}
