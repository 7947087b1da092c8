local download = require("chooser_parts").download
local tile = require "tile_art"

local TILE, CELL = { 296, 410 }, 320
local WIDENED = 40 -- by so much the code moves the window's left edge on our screen

-- The room's own template goes in behind these.
local function holder(i)
  return area("item_" .. i - 1) { size = { CELL, TILE[2] }, hit = TILE, active = false, component "UIButton" { hoverScale = 1.03, pressedScale = 0.98 },
    area "open_mark" { node "glitter" { tile.glitter(250, 300) },
      sprite "go" { picture = "button_orange", size = { 190, 60 }, at = { 0, -162 }, pulsing(1.06),
        label "caption" { style = "caption", text = "进入渔场", fontSize = 26, effectColor = palette.bronze, at = { 0, 3 } } },
      sprite "ribbon" { picture = "ribbon", size = { 250, 28 }, at = { 0, -117 } },
    },
    node "shut_mark" {
      sprite "veil" { picture = "round", size = { TILE[1] - 18, 96 }, at = { 0, -148 }, color = palette.night, alpha = 0.6 },
      icon "lock" { icon = "lock", size = { 52, 52 }, at = { 0, -163 } },
    },
    label "terms_lab" { style = "caption", fontSize = 20, at = { 0, -118 } },
    download { 116, 112 },
  }
end

local season = area "curSeasonNewRoom" { size = { 330, 84 }, at = { 420, 236 }, scale = 0.86, hit = true, component "UIButton" {},
  node "room_new" {
    node "part_active" {
      texture "scene" { picture = "room_tile_29", size = { 330, 84 } },
      tile.swimmer("fish", "room_tile_29_fish", 190, { -78, 4 }, 4),
      label "name" { style = "gold", text = "财神宝殿", at = { 62, 13 } },
      sprite "jp_bg" { picture = "pill", size = { 160, 26 }, at = { -72, -28 }, active = false,
        label "Label" { style = "gold", fontSize = 18, size = { 146, 26 }, maxLines = 1 } },
    },
  },
  area "open_mark" { node "glitter" { tile.glitter(300, 60) } },
  icon "shut_mark" { icon = "lock", size = { 24, 24 }, at = { 14, -19 } },
  label "terms_lab" { style = "caption", fontSize = 18, size = { 104, 26 }, maxLines = 1, at = { 78, -19 } },
  download { 156, 30 },
  iconButton "preview_btn" { icon = "fish", size = 58, at = { -200, 0 }, component "RoomPreviewButton" { roomType = 29 } },
}

return panel { depth = 4,
  node "Quad" {},
  list "ShowView" { size = { 3 * CELL - WIDENED, 440 }, at = { WIDENED / 2 - 22, -22 }, peek = 182, movement = "Horizontal", contentPivot = "Left", wheelStep = CELL,
    grid "Grid" { cell = { CELL, TILE[2] }, columns = 0, each(9, holder) },
  },
  season,
  iconButton "return_btn" { icon = "back", look = "orange", size = 76, at = { -578, 206 } },
}
