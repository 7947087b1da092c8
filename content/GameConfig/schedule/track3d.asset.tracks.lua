-- The tracks of the usual rooms. They are flat, in spite of the name.
return { small = require("schedule_plan").tracks }
