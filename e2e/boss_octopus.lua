-- The lantern octopus pays its least and its greatest prize, and then a stand-in's. Its marquee needs no press.
require "hunt" { { 10, { 1602 } } }
