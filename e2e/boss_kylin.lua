-- The flame kylin's four explosions pay what its panel takes to the seat.
local hunt = require "hunt"

hunt { { 10, { 173 } } }
