-- The fish whose prize is drawn when they die pay it.
local hunt = require "hunt"

hunt({ { 7, { 1550, 1551, 1553, 1554, 1585 } }, { 10, { 55 } }, { 28, { 1591, 1592, 1593 } }, { 29, { 78, 2078 } } }, 1000)
