local gems = require "gem_art"
local tile = require "tile_art"

return panel { depth = 60, component "LHDB_PassAll" { openButton = "show/btn_pass_all" },
  backdrop { alpha = 0.78 },
  node "show" { gems.popping(),
    texture "rays" { picture = "lhdb_rays", size = { 720, 720 }, spinning(20) },
    texture "chest" { picture = "lhdb_chest_shut", size = { 330, 297 }, at = { 0, 10 }, pulsing(1.05), tile.glitter(300, 220, { rate = 12 }) },
    label "title" { style = "title", text = "恭喜通关", fontSize = 68, effectColor = palette.bronze, effectDistance = { 3, 3 }, at = { 0, 205 } },
    label "hint" { style = "caption", text = "三关的宝藏都在这只宝盒里", at = { 0, -145 } },
    button "btn_pass_all" { text = "开启宝盒", look = "orange", size = { 240, 70 }, at = { 0, -215 } },
  },
}
