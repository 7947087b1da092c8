-- The ways of the mussel's pearls, for every launch, every shell that it may be thrown at, and whatever lies in the shells by
-- then. A shell holds two pearls. One that finds it full bounces off its lid, into the nearest that has room.

local LAUNCHES, SHELLS, ROOM = 5, 3, 2
local NEAREST = { { 2, 3 }, { 3, 1 }, { 2, 1 } }
local LANDS, BOUNCES, GOES_ON = 10, 20, 30 -- rows of `musselPointInfo`, to which the shell's number is added

local function wayTo(shell, counts)
  if counts[shell] < ROOM then return { LANDS + shell } end
  for _, other in ipairs(NEAREST[shell]) do
    if counts[other] < ROOM then return { BOUNCES + shell, GOES_ON + other } end
  end
end

local rows = { "id\tlaunchIndex\tshellIndex\tpearlBigNum\tpathIds\n" }
for launch = 1, LAUNCHES do
  for first = 0, ROOM do
    for second = 0, ROOM do
      local counts = { first, second, launch - 1 - first - second }
      for shell = 1, counts[3] >= 0 and counts[3] <= ROOM and SHELLS or 0 do
        rows[#rows + 1] = ("%d\t%d\t%d\t%s\t%s\n"):format(#rows, launch, shell, table.concat(counts, ";"), table.concat(wayTo(shell, counts), ";"))
      end
    end
  end
end
return table.concat(rows)
