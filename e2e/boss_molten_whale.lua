-- The molten whale can be hit while it is far away, and pays once it has been caught close by.
local hunt = require "hunt"

hunt({ { 19, { 1031 } } }, 1000)
