-- The peach tree pays by what its score board says, and its panel adds up to that.
local hunt = require "hunt"

hunt({ { 26, { 182 } } }, 1000)
