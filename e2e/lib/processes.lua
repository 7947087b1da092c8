-- For scripts that run the game once more, beside themselves.
local processes = {}

-- Gives what the command prints, and whether it has succeeded.
function processes.shell(command)
  local pipe = io.popen("exec 2>&1\n" .. command)
  local output = pipe:read "a"
  return output, pipe:close()
end

processes.program = processes.shell("readlink /proc/$PPID/exe"):match "[^\n]+"

return processes
