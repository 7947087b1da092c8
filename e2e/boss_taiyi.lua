-- Master Taiyi's duel adds up to what he pays.
local hunt = require "hunt"

hunt { { 11, { 1527 } } }
