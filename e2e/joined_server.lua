-- A server that runs alone, and two games that have joined it: they share a table, and it takes their shots. Nobody else
-- comes, so that each can only meet the other.
local processes = require "processes"

local script = debug.getinfo(1, "S").source:sub(2):gsub("joined_server%.lua$", "lib/joined/shooter.lua")
local log, succeeded = processes.shell(([[
  data=$(mktemp -d)
  mkdir -p "$data/server/settings"
  echo "local_company = 0" >"$data/server/settings/company.cfg"
  '%s' --server-only --data "$data/server" >"$data/address" & server=$!
  trap 'kill $server; wait $server; rm -r "$data"' EXIT
  until address=$(grep -o 'http.*' "$data/address"); do kill -0 $server && sleep 0.1 || exit; done
  join() { '%s' --headless --server "$address" --data "$data/$1" --drive '%s'; }
  join first & join second
  second=$?
  wait $! && exit $second]]):format(processes.program, processes.program, script))
assert(succeeded, log)
