-- Pictures of the fish for lists and wheels, in the atlases where the game looks for them.

local draw = require "fish_art"
local kinds = require "fish_kinds"

-- First id, last id and atlas, as in `ZQ_GameGlobalParam::GetFishAtlasType`. The first that fits holds, else atlas 0.
local RANGES = {
  { 201, 299, 3 }, { 400, 499, 11 }, { 500, 599, 12 }, { 664, 667, 0 }, { 692, 694, 0 }, { 600, 699, 13 }, { 700, 799, 14 },
  { 800, 899, 15 }, { 1000, 1099, 19 }, { 1200, 1299, 17 }, { 1505, 1507, 0 }, { 1501, 1510, 18 }, { 1521, 1527, 20 },
  { 1571, 1574, 25 }, { 1578, 1578, 25 }, { 3000, math.huge, 65 },
}

local function atlasNumber(id)
  for _, range in ipairs(RANGES) do
    if id >= range[1] and id <= range[2] then return range[3] end
  end
  return 0
end

local icons = {}

-- `spriteOf(fish)` gives a sprite's name and picture, or nothing. The result is a family.
function icons.atlases(atlasName, spriteOf)
  local atlases = {}
  for id, fish in pairs(kinds) do
    local name, picture
    if fish.picture then name, picture = spriteOf(fish) end
    if name then
      local file = ("Atlas_ZQ_A_%s_%d.atlas"):format(atlasName, atlasNumber(id))
      atlases[file] = atlases[file] or {}
      atlases[file][name] = picture
    end
  end
  return atlases
end

-- Stills by the names "taskFish_<id>". `boxOf(fish)` gives the width and height that one may take, and its least height.
function icons.stills(atlasName, boxOf)
  return icons.atlases(atlasName, function(fish) return "taskFish_" .. fish.id, (draw.still(fish, boxOf(fish))) end)
end

return icons
