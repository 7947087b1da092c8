-- How the numbers of several shows grow as they pop up: past their size, and back.
local KEYS = { { 0, 0, 4 }, { 0.55, 1.18, 0 }, { 0.78, 0.95, 0 }, { 1, 1, 0 } } -- time, value, slope

return { AnimationCurve = { keys = each(KEYS, function(key) return { time = key[1], value = key[2], inTangent = key[3], outTangent = key[3] } end) } }
