-- The fire giant and the thunder hammer pay what they show.
local hunt = require "hunt"

hunt { { 27, { 1515, 1516 } } }
