local gear = require "gear"
local person = require "person"
local spirit = require "temple_spirit"

return spirit { colour = "#ff9ae0", clips = { "swim0", standby0 = "cast", dead0 = { "dead0", seconds = 3.2 } },
  id = 731, name = "九尾夫人", about = "在神殿里借住了九百年，房租从没付过。", score = 220,
  figure = person { dress = "robe", cloth = "#8a3ad8", under = "#ffe0f4", sash = "#ff5a9a", trim = "#ffd24a", skin = "#fff0e4", left = gear.fan "#ff9ae0",
    head = { face = "girl", eyes = "sparkling", iris = "#b04aff", mouth = "lips", hair = "waves", hairColour = "#f4f0ff", hat = "crown", hatColour = "#ffc533" }, gear.tails(9, "#fff0dc", "#ff9ac8") },
}
