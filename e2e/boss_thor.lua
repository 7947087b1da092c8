-- The thunder god pays his least and his greatest prize, played on his board, and then a stand-in's.
require "hunt" { { 11, { 1517 } } }
