-- The scripts with which features register themselves. One that fails, as it loads or later, costs only itself.
FeatureScripts = {}

local names = require "FeatureNames"

-- Nil after a failure, which is logged.
function FeatureScripts.Guard(run, ...)
  local succeeded, result = xpcall(run, debug.traceback, ...)
  if succeeded then return result end
  Log.Write("Error", result)
end

-- What the scripts "X.<kind>.lua" return.
function FeatureScripts.Load(kind)
  local results = {}
  for _, name in ipairs(names[kind]) do results[#results + 1] = FeatureScripts.Guard(require, name) end
  return results
end

return FeatureScripts
