-- The stages of the usual rooms, in a ring.
local plan = require "schedule_plan"

return each(#plan.parades, function(id)
  return { id = id, back = id - 1, seconds = plan.TOLLGATE_SECONDS, next = id % #plan.parades + 1, swatch = id, lineup = id }
end)
