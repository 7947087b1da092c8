-- For the pay table, where small fish are smaller, and the giants have a row to themselves.
local GIANT = 400

return require "fish_icons" (function(kind)
  if kind.length >= GIANT then return 360, 168 end
  return math.min(60 + kind.length * 0.75, 210), 120
end)
