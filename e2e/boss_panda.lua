-- The panda pays its least and its greatest prize, and then a stand-in's. Its product needs no press.
require "hunt" { { 25, { 1577 } } }
