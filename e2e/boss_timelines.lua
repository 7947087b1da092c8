-- The bosses whose death is a timeline pay what they show.
local hunt = require "hunt"

hunt { { 10, { 192 } }, { 26, { 1581 } } }
