-- The pig as a bridegroom pays his least and his greatest prize after a bride has been picked, and then a stand-in's.
local hunt = require "hunt"

hunt { { 25, { 191 } } }
