-- The `ways` of a room with depth: those of the flat rooms on the screen, while the fish comes nearer and goes away.

local depth = require "depth"
local series = require "series"
local tracks = require "tracks"

-- How far a fish is along its way. None is nearer than 1 at an end, where it must be out of sight.
local PROFILES = {
  function(t) return 1.6 - 0.8 * math.sin(math.pi * t) end, -- out of the distance, close by, and back
  function(t) return 1.7 - 1.75 * t + 1.05 * t ^ 3 end,     -- toward the player
  function(t) return 1.7 - 1.75 * (1 - t) + 1.05 * (1 - t) ^ 3 end, -- away
  function(t) return 1 + 0.5 * math.sin(math.pi * t) ^ 2 end, -- round the back
  function(t) return 1.15 + 0.3 * math.sin(2 * math.pi * t) end,
}

return function(roomType)
  local ways = {}
  for size, flat in pairs(tracks.common) do
    local chance = series("ways", roomType, size)
    local deal = chance.dealer(flat)
    ways[size] = each(#flat * 3 // 4, function(i)
      local leg, profile, mirror = deal()[1], PROFILES[i % #PROFILES + 1], chance.oneOf { 1, -1 }
      local function curve(t)
        local x, z = leg[1](t)
        local far = profile(t)
        return x * far * mirror, (z + 0.3) * far, (1 - far) * depth.EYE_HEIGHT -- a little higher, since all guns are at the bottom
      end
      return { { curve, speed = leg.speed * 1.45 } }
    end)
  end
  return ways
end
