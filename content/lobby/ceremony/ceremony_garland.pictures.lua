-- Little flags on a line that hangs between two ends.
local art = require "art"

local WIDTH, HEIGHT, FLAGS, SAG = 860, 96, 15, 44
local COLOURS = { "coral", "gold", "kelp", "lagoon", "violet" }

local function lineAt(x)
  local t = 2 * x / WIDTH - 1
  return 8 + SAG * (1 - t * t)
end

local flags = {}
for i = 1, FLAGS do
  local left, right = (i - 0.95) * WIDTH / FLAGS, (i - 0.05) * WIDTH / FLAGS
  local middle = (left + right) / 2
  flags[i] = art.fill(('<path d="M%g %gL%g %gL%g %gZ" fill="$%s" stroke="$night" stroke-width="2.5" stroke-linejoin="round"/>'):format(
    left, lineAt(left), right, lineAt(right), middle, lineAt(middle) + 40, COLOURS[(i - 1) % #COLOURS + 1]))
end
local line = art.fill(('<path d="M0 8Q%g %g %d 8" fill="none" stroke="$cream" stroke-width="4"/>'):format(WIDTH / 2, 8 + 2 * SAG, WIDTH))

return { ceremony_garland = art.svg(WIDTH, HEIGHT, table.concat(flags) .. line) }
