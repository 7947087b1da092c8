-- The parades of the usual rooms.
local plan = require "schedule_plan"

local FIRST_MAIN_ID = 100001

return each(plan.parades, function(parade, id)
  local first = plan.PARADE_SECOND * plan.FRAMES_A_SECOND
  local groups = each(parade.groups, function(group, i) return { script = group[1], frame = group[2], main = FIRST_MAIN_ID + i - 1 } end)
  return { id = id, windows = { { first = first, last = first + parade.seconds * plan.FRAMES_A_SECOND, groups = groups } } }
end)
