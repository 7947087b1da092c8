-- The bosses whose death is a timeline pay what they show.
local hunt = require "hunt"

hunt({ { 10, { 192 } }, { 26, { 1581 } }, { 28, { 1588, 168 } }, { 6, { 161 } }, { 29, { 1580 } }, { 18, { 1589 } } }, 1000)
