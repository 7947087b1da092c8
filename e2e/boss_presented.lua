-- The fish whose wins are shown by scripts pay them, the rising ones by what their score boards say.
local hunt = require "hunt"

hunt({ { 5, { 1601 } }, { 6, { 1603 } }, { 18, { 1556 } }, { 26, { 1583 } }, { 27, { 1579 } }, { 29, { 193 } } }, 1000)
