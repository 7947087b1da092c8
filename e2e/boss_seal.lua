-- The circus seal pays its least and its greatest prize, and then a stand-in's. Its ball game needs no press.
require "hunt" { { 5, { 175 } } }
