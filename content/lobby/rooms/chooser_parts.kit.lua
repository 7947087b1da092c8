-- What the tiles of the three choosers are put together from.

local tile = require "tile_art"

local parts = { SUPER_ROOMS = { 11, 19, 13, 14 }, ENERGY_ROOMS = { 15, 17 } }

function parts.room(type)
  for _, room in ipairs(gather "room") do
    if room.type == type then return room end
  end
end

function parts.download(badgePlace)
  return node "dl_icon" {
    iconButton "spr_topright_icon" { icon = "download", look = "green", size = 42, at = badgePlace, active = false },
    sprite "spr_center_icon" { picture = "tip", size = { 190, 76 }, active = false,
      progressBar "spr_progress" { width = 156, at = { 0, -16 } },
      label "lab_size" { pivot = "Right", at = { 0, 15 } },
      label "lab_text" { pivot = "Left", at = { 4, 15 } },
    },
  }
end

-- A tile that slides in from the right. The game makes all its sprites white once the room is within reach.
function parts.slidingTile(type, x, spec)
  return area("room_" .. type, merge(spec, { size = { tile.WIDTH, tile.HEIGHT }, at = { x, 0 }, hit = true,
    component "PositionTween" { enabled = false, from = { 1500, 0, 1 }, duration = 0.35, method = "EaseOut" } }))
end

parts.LOCKED = "#7884a4"

function parts.scene(type, spec)
  return sprite "scene" (merge({ atlas = "RoomTiles", picture = "scene_" .. type, size = { tile.WIDTH - 6, tile.HEIGHT - 8 }, color = parts.LOCKED }, spec))
end

function parts.title(type, y)
  return sprite "zi" { atlas = "RoomTiles", picture = "title_" .. type, size = { 270, 66 }, at = { 0, y }, color = parts.LOCKED }
end

-- The button to a room's tables, and the ornament that takes its place while tables can't be chosen.
function parts.tables(buttonName, ornamentName, place, tint)
  return {
    button(buttonName) { text = "选 座", look = "violet", size = { 104, 46 }, at = place, color = tint },
    icon(ornamentName) { icon = "crown", size = { 44, 44 }, at = place },
  }
end

-- The game copies "Sprite" for each further fish.
function parts.fishStrip(y, iconSize)
  local function own(name, picture, spec) return sprite(name, merge({ atlas = "RoomChoice", picture = picture }, spec)) end
  return node "fishInfo" { at = { 8, y },
    grid "fishGrid" { cell = { 73.5, 78 }, columns = 0, pivot = "Center", component "UIButton" {}, hitArea { 294, 78 },
      own("Sprite", "lw_scene_icondi_lan", { size = { 72, 72 },
        node "fishmask" {
          own("fishbgSpr", "LbRoomFishType_kuang1", { size = { 64, 64 } }),
          sprite "fishSpr" { atlas = "Atlas_ZQ_A_TaskFish_0", picture = "taskFish_1", mode = "Simple", keepAspect = true, size = iconSize },
        },
        own("bossLabel", "boss", { size = { 44, 26 }, at = { 0, -27 }, mode = "Simple" }),
      }),
      iconButton "jiantou" { icon = "right", size = 46 },
    },
  }
end

return parts
