-- The assets of one file "X.room.lua": a background for each stage that has a `floor`.

local background = require "floor"

-- The game shows the background whose number is the tollgate's id modulo their count.
return function(room)
  assert(room.type and room.name and room.row, "a room needs type, name and row")
  assert(not room.stages or room.firstGate, "stages need a firstGate")
  local files = {}
  for i, stage in ipairs(room.stages or {}) do
    local file = ("bg_%d_%d.prefab"):format(room.type, (room.firstGate + i - 1) % #room.stages)
    files[file] = stage.floor and background(merge({ music = room.music }, stage.floor))
  end
  return files
end
