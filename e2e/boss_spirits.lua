-- The thunder warrior and the fox spirit pay what they show.
local hunt = require "hunt"

hunt { { 11, { 1525, 1526 } } }
