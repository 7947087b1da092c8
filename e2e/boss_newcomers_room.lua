-- In the newcomers' room, the gold dragon and the puffer king pay what they show.
local hunt = require "hunt"

hunt({ { 4, { 186, 2005 } } }, 50)
