-- Starts the game three times on one data folder. In the first a player goes broke, claims relief and plays on. The
-- second downloads nothing and offers the saved account with the same gold, the third mends a damaged cache, and no
-- secret stands in any log or file.

local processes = require "processes"

local shell = processes.shell
local scripts = debug.getinfo(1, "S").source:sub(2):gsub("restart%.lua$", "lib/restart/")
local folder = shell("mktemp -d"):match("[^\n]+")

-- The runs note their secrets in "secrets" and the gold in "gold", outside the data folder.
local function run(script)
  local command = "SECRETS='%s/secrets' GOLD='%s/gold' '%s' --headless --data '%s/data' --drive '%s'"
  local log, succeeded = shell(command:format(folder, folder, processes.program, folder, scripts .. script .. ".lua"))
  assert(succeeded, log)
  assert(io.open(folder .. "/data/" .. script .. ".log", "a")):write(log):close()
end

local function bundles() return (shell(("find '%s/data/cache' -name '*.bundle' -printf '%%i %%T@ %%p\n' | sort"):format(folder))) end

run("first")
local downloaded = bundles()
assert(downloaded:find(".bundle", 1, true))

run("again")
assert(bundles() == downloaded, "the second start downloaded something")

shell(("find '%s/data/cache' -name '*.bundle' -exec truncate -s 99 {} +"):format(folder))
run("again")

local leaks = shell(("grep -rlaF -f '%s/secrets' '%s/data'"):format(folder, folder))
assert(leaks == "", "a secret stands in " .. leaks)
shell(("rm -r '%s'"):format(folder))
