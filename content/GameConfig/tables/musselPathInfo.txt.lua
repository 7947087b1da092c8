-- The ways of the mussel's pearls, for every launch, every shell that it may be thrown at, and whatever lies in the shells by
-- then. A pearl that finds its shell full bounces off the lid, into the nearest that has room.

local pearls = require "pearl_counts"

local NEAREST = { { 2, 3 }, { 3, 1 }, { 2, 1 } }
local STRAIGHT, TO_LID, FROM_LID = 10, 20, 30 -- rows of `musselPointInfo`, to which the shell's number is added

local function wayTo(shell, counts)
  if counts[shell] < pearls.ROOM then return { STRAIGHT + shell } end
  for _, other in ipairs(NEAREST[shell]) do
    if counts[other] < pearls.ROOM then return { TO_LID + shell, FROM_LID + other } end
  end
end

local rows = { "id\tlaunchIndex\tshellIndex\tpearlBigNum\tpathIds\n" }
for launch = 1, pearls.THROWN do
  for first = 0, pearls.ROOM do
    for second = 0, pearls.ROOM do
      local counts = { first, second, launch - 1 - first - second }
      for shell = 1, counts[3] >= 0 and counts[3] <= pearls.ROOM and pearls.SHELLS or 0 do
        rows[#rows + 1] = ("%d\t%d\t%d\t%s\t%s\n"):format(#rows, launch, shell, table.concat(counts, ";"), table.concat(wayTo(shell, counts), ";"))
      end
    end
  end
end
return table.concat(rows)
