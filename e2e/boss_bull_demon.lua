-- The great bull demon pays his least, which he counts in the short cut, his greatest in the long one, and a stand-in's.
local hunt = require "hunt"

hunt { { 7, { 189 } } }
