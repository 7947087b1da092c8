-- The bosses that have a room and a bonus game of their own: the mech warrior, the king kong, the robot and the fire lord.
require "hunt" ({ { 11, { 490 } }, { 14, { 790 } }, { 17, { 1290 } }, { 19, { 1090 } } }, 2000)
