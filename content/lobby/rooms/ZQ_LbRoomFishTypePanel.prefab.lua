local ENTRY, ICON = { 476, 118 }, { 102, 88 }
local UPPER, LOWER = { 2 * ENTRY[1] + 8, 290 }, { 960, ICON[2] }

local function own(name, picture, spec) return sprite(name, merge({ atlas = "RoomChoice", picture = picture }, spec)) end

-- The panel shrinks every icon to 0.6, which its holder makes up for.
local function icon(place, scale) return node "holder" { at = place, scale = scale / 0.6, sprite "spr" { mode = "Simple" } } end

local entry = area "previewUpItem" { size = ENTRY,
  own("bg", "LbRoomFishType_kuang1", { size = ENTRY }),
  own("qk", "LbRoomFishType_kuang1_1", { size = { 136, 100 }, at = { -160, 0 } }),
  icon({ -160, 0 }, 1),
  label "name" { style = "caption", fontSize = 26, pivot = "Left", at = { -80, 32 } },
  label "betValue" { style = "gold", fontSize = 26, pivot = "Left" },
  label "description" { fontSize = 19, pivot = "TopLeft", size = { 304, 58 }, at = { -80, 8 } },
  own("bossLabel", "boss", { size = { 55, 33 }, at = { -202, 38 }, rotation = 14 }),
}

return panel { depth = 40,
  backdrop "mask" { component "UICloseButton" {} },
  dialog { size = { 1040, 560 }, at = { 0, 6 }, title = "鱼种预览" },
  node "upper" { at = { 0, 76 },
    list "upperView" { size = UPPER,
      grid "previewUpGrid" { cell = { ENTRY[1] + 8, ENTRY[2] + 8 }, columns = 2, at = { -ENTRY[1] / 2 - 4, (UPPER[2] - ENTRY[2]) / 2 }, entry },
    },
  },
  label "others" { style = "dim", text = "其他鱼种（倍数从高到低）", pivot = "Left", at = { -LOWER[1] / 2, -104 } },
  well "lower" { size = { LOWER[1] + 12, LOWER[2] + 16 }, at = { 0, -178 },
    list "lowerView" { size = LOWER, movement = "Horizontal", contentPivot = "Left",
      grid "previewDownGrid" { cell = ICON, columns = 0, at = { (ICON[1] - LOWER[1]) / 2, 0 }, area "previewDownItem" { size = ICON, icon({ 0, 0 }, 0.8) } },
    },
  },
  label "hint" { text = "点击空白处关闭", fontSize = 22, at = { 0, -308 }, depth = 1, sprite "plate" { picture = "ribbon", size = { 480, 42 } } },
}
