-- The whale, the needle and the electric eels pay for what their blasts catch.
local hunt = require "hunt"

hunt { { 5, { 27, 171 } }, { 7, { 169 } }, { 26, { 527 } } }
