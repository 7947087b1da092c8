-- The molten whale passes out of reach, and pays once it has been caught close by.
local hunt = require "hunt"

hunt({ { 19, { 1031 } } }, 1000)
