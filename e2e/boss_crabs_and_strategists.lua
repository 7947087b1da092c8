-- In their own rooms, the crabs and two of the strategists pay what they show.
local hunt = require "hunt"

hunt { { 10, { 1594, 1595, 1596 } }, { 28, { 1586, 1587 } } }
