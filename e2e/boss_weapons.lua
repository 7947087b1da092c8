-- The silver spear and the ring sword pay what they show.
local hunt = require "hunt"

hunt { { 18, { 1505, 1506 } } }
