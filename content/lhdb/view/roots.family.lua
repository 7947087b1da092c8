-- The roots of the gem game's two interfaces, and the panels that it has in common with the card games.

local cardTable = require "card_table"
local gems = require "gem_art"
local tile = require "tile_art"
local title = require "title"

-- The loading screen has a layer to itself and a camera under the game's, so that a message box lies above it.
local LOADING_LAYER = 30

local hopping = each(gems.kinds, function(_, type)
  local start = type * 0.12
  return gems.sprite("stone_" .. type) { picture = "lhdb_obj_" .. 10 + type, size = { 84, 84 }, at = { (type - 3.5) * 96, 0 },
    tile.looping { { property = "position.y", ease = "InOutSine", keys = { { start, -130 }, { start + 0.25, -96 }, { start + 0.5, -130 }, { 1.5, -130 } } } } }
end)

return {
  ["LHDB_GameUI.prefab"] = cardTable.root { component "LHDB_Tools" {} },
  ["LHDB_UILoadRoot.prefab"] = with(title.interface { depth = 5, layer = LOADING_LAYER, camera = "LoadingCamera",
    texture "hall" { picture = "lhdb_hall_1", size = { 1280, 720 } },
    texture "guardian" { picture = "lhdb_guardian_1", size = { 336, 312 }, at = { 0, 110 } },
    hopping,
    label "lb_progress" { style = "gold", fontSize = 36, at = { 0, -230 } },
  }, { component "LHDB_UILoadRoot" {} }),
  ["LHDB_GameMsgWaitPanel.prefab"] = cardTable.waitPanel(),
  ["LHDB_BullTip.prefab"] = cardTable.bulletinTip { at = { 0, -294 }, width = 540, depth = 10 },
}
