-- The everyday fish of the usual rooms: one swatch for each tollgate.
local plan = require "schedule_plan"

local CALM_BEFORE_A_PARADE = 8 -- seconds

-- Each stream sends one of its fish, or a shoal, about every so many seconds.
local function streams(tollgate)
  local paradeEnd = plan.PARADE_SECOND + plan.parades[tollgate].seconds
  return {
    { every = 4.5, shoals = plan.shoals },
    { every = 1.9, fish = { 1, 4, 8, 5, 5, 6, 6, 7, 7, 10, 10 } },
    { every = 2.6, fish = { 9, 9, 38, 38, 39, 40, 14 } },
    { every = 7, fish = { 41, 43, 44, 41 } },
    { every = 15, fish = { 46, 47 } },
    { every = 26, fish = { 28, 28, 49 } },
    { every = 110, from = 35, fish = ({ { 50 }, { 51 }, { 50, 51 } })[tollgate] },
    -- The wave and the parade leave an empty sea, which these fill again at once.
    { every = 0.6, to = 2, shoals = plan.shoals },
    { every = 0.25, to = 2, fish = { 5, 6, 7, 9, 10, 38, 39, 40 } },
    { every = 1.5, from = paradeEnd + 0.5, to = paradeEnd + 4, shoals = plan.shoals },
  }
end

local function swatch(tollgate)
  local entries = {}
  for _, stream in ipairs(streams(tollgate)) do
    local second = stream.from or plan.random(0.1, stream.every / 3)
    while second < (stream.to or plan.TOLLGATE_SECONDS) do
      local entry = { frame = math.ceil(second * plan.FRAMES_A_SECOND), order = #entries }
      if stream.shoals then
        entry.script, entry.track = plan.oneOf(stream.shoals), 0
      else
        entry.fish = plan.oneOf(stream.fish)
        entry.track = plan.oneOf(plan.tracksFor(entry.fish))
      end
      if second > plan.PARADE_SECOND or second < plan.PARADE_SECOND - CALM_BEFORE_A_PARADE then entries[#entries + 1] = entry end
      second = second + stream.every * plan.random(0.6, 1.4)
    end
  end
  table.sort(entries, function(a, b) return a.frame < b.frame or a.frame == b.frame and a.order < b.order end)
  for main, entry in ipairs(entries) do entry.main, entry.order = main, nil end
  return { id = tollgate, entries = entries }
end

return each(#plan.parades, swatch)
