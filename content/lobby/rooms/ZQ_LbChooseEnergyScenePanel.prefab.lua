local parts = require "chooser_parts"
local tile = require "tile_art"

local TABLE_BUTTONS = { [15] = "patry", [17] = "energy_17" }

local function room(type, i)
  return parts.slidingTile(type, i * 360 - 540, { scale = 0.91,
    node "part_active" {
      parts.scene(type, { at = { 0, 24 }, node "glitter" { tile.glitter(250, 300) } }),
      parts.title(type, 222),
      sprite "terms" { picture = "tip", size = { 240, 50 }, at = { 0, -134 },
        sprite "stone" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_2", mode = "Simple", size = { 34, 34 }, at = { -90, 0 } },
        label "Label" { style = "caption", text = "消耗魔法石开炮", fontSize = 22, at = { 18, 0 } },
      },
    },
    parts.tables(TABLE_BUTTONS[type] .. "_btn", TABLE_BUTTONS[type] .. "_decrote_spr", { 76, -78 }),
    parts.fishStrip(-218, { 120, 84 }),
    parts.download { 104, 150 },
  })
end

return panel { depth = 4,
  each(parts.ENERGY_ROOMS, room),
  iconButton "return_btn" { icon = "back", look = "orange", size = 76, closes = true, at = { -578, 206 } },
}
