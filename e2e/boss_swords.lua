-- The sword of the seven stars pays what its strokes show.
local hunt = require "hunt"

hunt({ { 18, { 1590 } } }, 1000)
