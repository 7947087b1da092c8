-- The monkey king and the pig pay what they show.
local hunt = require "hunt"

hunt { { 7, { 166, 167 } } }
