-- The whale, the needle, the electric eels and the screen bombs pay for what their blasts catch.
local hunt = require "hunt"

hunt { { 5, { 27, 171 } }, { 6, { 29 } }, { 7, { 169 } }, { 26, { 527 } }, { 28, { 529 } } }
