-- The roots of Hold'em's two interfaces: the game, and its loading screen.

local cardTable = require "card_table"
local holdem = require "holdem"
local tile = require "tile_art"
local title = require "title"

-- The loading screen has a layer to itself, and a camera under the game's.
local LOADING_LAYER = 30

local royalFlush = each({ 9, 10, 11, 12, 0 }, function(rank, i)
  local degrees = (3 - i) * 14
  return node("card_" .. i) { at = { 0, -150 }, scale = 1.7, tile.looping { tile.swaying("rotation.z", degrees * 0.8, degrees, 2.4) },
    holdem.cardPart "paper" { picture = "dzpk_new_card_bg", at = { 0, 150 },
      holdem.cardPart "suit" { picture = "dzpk_new_card_type_s_0" },
      holdem.cardPart "rank" { picture = "dzpk_new_card_num_0_" .. rank, size = { 28, 32 }, at = { -19, 27 } } } }
end)

return {
  ["DZPK_GameUIRoot.prefab"] = cardTable.root { camera = { component "DZPK_AdjustCamera" {} } },
  ["DZPK_UILoadRoot.prefab"] = title.interface { depth = 5, layer = LOADING_LAYER, camera = "LoadingCamera",
    texture "hall" { picture = "dzpk_hall", size = { 1280, 720 }, stretch = "Cover" },
    royalFlush,
    label "name" { style = "title", text = "德州扑克", fontSize = 64, at = { 0, -70 } },
    progressBar "LoadingImg" { width = 620, at = { 0, -200 } },
    label "percent" { style = "gold", at = { 0, -162 } },
    label "LabTip" { at = { 0, -250 } },
  },
}
