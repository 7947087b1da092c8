-- What swims in the mode tiles.

local tile = require "tile_art"

return {
  ["mode_shark.svg"] = tile.fishPicture(49, 270),
  ["mode_dragon.svg"] = tile.fishPicture(51, 240),
  ["mode_jellyfish.svg"] = tile.fishPicture(39, 130),
  ["mode_puffer.svg"] = tile.fishPicture(7, 130),
  ["LobbyChaoJiSkeleton.prefab"] = node { layer = 5, tile.swimmer("dragon", "mode_dragon", 240, { 0, 24 }, 14) },
  ["LobbyXiuXianSkeleton.prefab"] = node { layer = 5, tile.swimmer("puffer", "mode_puffer", 130, { 0, 24 }, 10) },
}
