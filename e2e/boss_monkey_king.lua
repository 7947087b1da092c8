-- The great monkey king pays what his fight shows: a single round for the least prize, all four for the greatest.
local hunt = require "hunt"

hunt({ { 26, { 190 } } }, 1000)
