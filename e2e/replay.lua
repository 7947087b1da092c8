-- A seed replays its run, so that a soak which has failed can be failed again: two short soaks of one seed, played side
-- by side, end at the same moment with the same ledgers, and a third of another seed doesn't.

local program = require("processes").program
local soak = debug.getinfo(1, "S").source:sub(2):gsub("replay%.lua$", "soak.lua")

local function start(seed)
  local command = [[data=$(mktemp -d); trap 'rm -r "$data"' EXIT
    SOAK_MINUTES=2 SOAK_SEED=%d '%s' --headless --data "$data" --drive '%s' >"$data/out" 2>&1 &&
      grep '^ledger at' "$data/out" || { tail -n 40 "$data/out"; exit 1; }]]
  return io.popen(command:format(seed, program, soak))
end

local function ledgersOf(run)
  local output = run:read("a")
  assert(run:close(), output)
  return output
end

local runs = { start(2), start(2), start(3) }
local first, again, other = ledgersOf(runs[1]), ledgersOf(runs[2]), ledgersOf(runs[3])
assert(first == again, "one seed gave two games:\n" .. first .. again)
assert(first ~= other, "two seeds gave one game")
