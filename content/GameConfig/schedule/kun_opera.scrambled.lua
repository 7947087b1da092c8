-- The cells of the whale opera's board.
local bets = require "opera_cells"

local folder = debug.getinfo(1, "S").source:match("^@(.*/)")
local settings <close> = assert(io.open(folder .. "../../../settings/keys.cfg"))

local items = {}
for index, bet in ipairs(bets) do items[index] = ("[%d,%d]"):format(index - 1, bet) end
return { text = table.concat(items), table = settings:read("a"):match("fish_xor_table%s*=%s*(%x+)") }
