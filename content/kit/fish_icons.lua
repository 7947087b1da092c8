-- Still pictures of all fish for lists, by the names "taskFish_<id>", in the atlases where the game looks for them.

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

-- `boxOf(fish)` gives the width and height that a fish's picture may take. The result is a family.
return function(atlasName, boxOf)
  local atlases = {}
  for id, fish in pairs(kinds) do
    if fish.picture then
      local file = ("Atlas_ZQ_A_%s_%d.atlas"):format(atlasName, atlasNumber(id))
      atlases[file] = atlases[file] or {}
      atlases[file]["taskFish_" .. id] = draw.still(fish, boxOf(fish))
    end
  end
  return atlases
end
