local fx = require "fx"
local gear = require "gear"
local performer = require "performer"
local person = require "person"

return performer {
  id = 1512, name = "诡计之神", about = "他说自己是条鱼，你信了吗？", score = 160, rooms = { 27 }, light = "#5aff8a", size = 0.82,
  clips = { "swim0", standby0 = "cast", dead0 = { "dead0", seconds = 1.7 } },
  figure = person { dress = "armour", skin = "#f4dcc8", cloth = "#1f6a44", under = "#173a30", plate = "#2f9a5a", sash = "#10281f", trim = "#ffd24a", accent = "#5aff8a", right = gear.orb "#5aff8a", left = gear.cards "#1f8a4a",
    head = { eyes = "fierce", iris = "#2ad86a", mouth = "grin", brows = "stern", hair = "long", hairColour = "#1c1a26", hat = "circlet", horns = "bull", hornColour = "#ffd24a" }, gear.cape("#1a7a48", "#0e2a20") },
  trick = { fx.runes("#5aff8a", 460), fx.gather("#b0ffc8", 380) },
}
