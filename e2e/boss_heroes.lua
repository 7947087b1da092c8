-- The panda with two swords, the snow leopard and the peacock pay what they show.
local hunt = require "hunt"

hunt { { 25, { 172, 1575, 1576 } } }
