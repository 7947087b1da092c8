local gear = require "gear"
local person = require "person"
local spirit = require "temple_spirit"

return spirit { colour = "#ffb52e", clips = { "swim0", standby0 = "cheer", dead0 = { "dead0", seconds = 1 } },
  id = 783, name = "迦楼罗", about = "金翅一展，半座神殿都在影子里。", score = 320, announced = "banner", row = { IsSpecial = true }, size = 0.95,
  figure = person { dress = "armour", lower = "legs", skin = "#ff8a4a", cloth = "#c8323a", plate = "#ffc533", sash = "#1f9a8a", accent = "#38e0b0", right = gear.trident(),
    head = { face = "demon", eyes = "fierce", iris = "#ffe04a", mouth = "fangs", hat = "crown", hatColour = "#ffc533", hair = "wild", hairColour = "#ff5a2a" }, gear.wings("feathers", "#ffc533", "#ff6a2a"), gear.halo("flames", "#ff8a2a") },
}
