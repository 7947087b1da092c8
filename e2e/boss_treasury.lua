-- The god of wealth and the pot of gold pay what they show.
local hunt = require "hunt"

hunt({ { 29, { 162, 176 } } }, 1000)
