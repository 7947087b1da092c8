local wheel = require "prize_wheel"

return { wheel_fish_shell = wheel.picture(208, '<g transform="scale(2)">' .. wheel.shell() .. "</g>") }
