-- Kills the game at each step of an order for money, and in the middle of buying each kind of goods. The next start finds
-- what was paid for, once, and what wasn't paid has cost nothing. The steps are in lib/restart/purchase.lua.

local processes = require "processes"

local shell = processes.shell
local script = debug.getinfo(1, "S").source:sub(2):gsub("shop_restarts%.lua$", "lib/restart/purchase.lua")
local folder = shell("mktemp -d"):match "[^\n]+"
local state = folder .. "/state.lua"

local done = { step = 0 }
repeat
  local log = shell(("STATE='%s' '%s' --headless --data '%s/data' --drive '%s'"):format(state, processes.program, folder, script))
  local step = done.step + 1
  done = io.open(state) and dofile(state) or done
  assert(done.step == step, log)
until done.isLast
shell(("rm -r '%s'"):format(folder))
