-- Kills the game at each step of an order for money, and in the middle of buying each kind of goods. The next start finds
-- what was paid for, once, and what wasn't paid has cost nothing. See lib/restart/purchase.lua for the steps.

local function shell(command)
  local pipe = io.popen(command .. " 2>&1")
  local output = pipe:read "a"
  pipe:close()
  return output
end

local program = shell("readlink /proc/$PPID/exe"):match "[^\n]+"
local script = debug.getinfo(1, "S").source:sub(2):gsub("shop_restarts%.lua$", "lib/restart/purchase.lua")
local folder = shell("mktemp -d"):match "[^\n]+"
local state = folder .. "/state.lua"

local step = 0
repeat
  step = step + 1
  local log = shell(("STATE='%s' '%s' --headless --data '%s/data' --drive '%s'"):format(state, program, folder, script))
  local written = loadfile(state)
  assert(written and written().step == step, log)
until written().isLast
shell(("rm -r '%s'"):format(folder))
