local parts = require "chooser_parts"
local tile = require "tile_art"

local CELL = 300

local function limit(name, iconName, picture, y)
  return label(name) { style = "caption", fontSize = 20, text = "敬请期待", at = { 0, y }, icon(iconName) { icon = picture, size = { 28, 28 }, at = { -60, 0 } } }
end

local function room(type, i)
  return parts.slidingTile(type, (i - 1) * CELL, {
    node "part_static" {
      parts.scene(type, { at = { 0, 20 }, node "glitter" { tile.glitter(250, 300) } }),
      parts.title(type, 226),
      sprite "jp_bg" { picture = "pill", size = { 236, 38 }, at = { 0, 176 },
        icon "icon" { icon = "coin", size = { 42, 42 }, at = { -106, 0 } },
        label "Label" { style = "gold", fontSize = 22, size = { 190, 34 }, maxLines = 1, at = { 12, 0 } },
      },
      node "RoomLimit" { at = { 0, -128 },
        sprite "bg" { picture = "tip", size = { 220, 76 } },
        limit("gold_lab", "gold_spr", "coin", 15),
        limit("bet_lab", "bet_spr", "aim", -15),
      },
      parts.tables("sdxz2_btn", "decrote_spr", { 76, -60 }, parts.LOCKED),
      label "unlock_lb" { style = "caption", text = "尚未解锁", fontSize = 28, at = { 0, 0 },
        icon "lock" { icon = "lock", size = { 72, 72 }, at = { 0, 56 } } },
    },
    parts.fishStrip(-222, { 60, 56 }),
    parts.download { 104, 122 },
  })
end

return panel { depth = 4,
  list "ShowView" { size = { 4 * CELL, 560 }, at = { 0, -22 }, movement = "Horizontal", contentPivot = "Left",
    node "Grid" { at = { -1.5 * CELL, 0 }, each(parts.SUPER_ROOMS, room) },
  },
  iconButton "return_btn" { icon = "back", look = "orange", size = 68, closes = true, at = { -590, -320 } },
  button "start_btn" { text = "快速开始", look = "orange", size = { 240, 68 }, at = { 0, -316 } },
}
