-- The bull demon and, for energy, the mermaid pay what they show.
local hunt = require "hunt"

hunt({ { 7, { 164 } }, { 15, { 174 } } }, 1000)
