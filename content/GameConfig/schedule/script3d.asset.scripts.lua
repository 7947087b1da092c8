-- The formations of the usual rooms.
return require("schedule_plan").scripts
