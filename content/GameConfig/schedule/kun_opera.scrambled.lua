-- The multiple on each of the 18 cells of the whale opera's board.
local bets = { 50, 100, 20, 200, 80, 30, 500, 60, 150, 40, 300, 20, 120, 50, 800, 30, 100, 250 }

local folder = debug.getinfo(1, "S").source:match("^@(.*/)")
local settings <close> = assert(io.open(folder .. "../../../settings/keys.cfg"))

local items = {}
for index, bet in ipairs(bets) do items[index] = ("[%d,%d]"):format(index - 1, bet) end
return { text = table.concat(items), table = settings:read("a"):match("fish_xor_table%s*=%s*(%x+)") }
