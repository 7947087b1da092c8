-- The gold dragon pays what it shows.
local hunt = require "hunt"

hunt({ { 4, { 186 } } }, 50)
