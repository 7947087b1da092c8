local WINDOW, WINDOW_AT = { 704, 400 }, { 100, 22 }
local SMALL, MIDDLE, LARGE = 134, 166, 250 -- widths of a card
local TAB = { 176, 62 }

local rooms = {}
for _, room in ipairs(gather "room") do rooms[room.type] = room end

local function sizeOf(width) return { width, width * 410 // 296 } end

-- The panel writes the bets of the classic and the super rooms.
local function entry(name, roomType, width, terms)
  local size = sizeOf(width)
  return pictureButton(name) { atlas = "RoomCards", picture = "room_" .. roomType, mode = "Simple", size = size,
    node "name_spr" { at = { 0, 33 - size[2] / 2 },
      sprite "shade" { picture = "round", size = { width - 12, 54 }, color = palette.night, alpha = 0.7 },
      label "name" { style = "caption", text = rooms[roomType].name, fontSize = 22, at = { 0, 12 } },
      label "bet_lab" { style = "gold", text = terms or "", fontSize = 17, at = { 0, -13 } },
    },
    node "tj_spr" { at = { width / 2 - 34, size[2] / 2 - 18 }, active = false, pulsing(1.08),
      sprite "tag" { picture = "button_red", size = { 128, 64 }, scale = 0.5 },
      label "text" { style = "caption", text = "推荐", fontSize = 18, at = { 0, 2 } } },
  }
end

local function page(name, columns, cell, entries)
  local rows = math.ceil(#entries / columns)
  return list(name) { size = WINDOW, grid "grid" { cell = cell, columns = columns, at = { -cell[1] * (columns - 1) / 2, cell[2] * (rows - 1) / 2 }, entries } }
end

local function roomPage(name, types, width)
  local size = sizeOf(width)
  return page(name, math.min(#types, 5), { width + (width == LARGE and 60 or 6), size[2] + 10 }, each(types, function(roomType)
    return entry("room_" .. roomType, roomType, width, rooms[roomType].row.gun_min_bet .. "倍炮解锁")
  end))
end

local function modeTab(mode, i)
  return pictureButton(mode[1]) { picture = "tab", size = TAB, at = { 0, 160 - i * 76 }, depth = 0,
    label "name_spr" { style = "caption", text = mode[2], depth = 2 },
    label "selected_spr" { style = "title", text = mode[2], fontSize = 26, depth = 2 },
  }
end

local MODES = {
  { "button_jingdian", "经典捕鱼" }, { "button_chaoji", "超级场" }, { "button_mofa", "能量场" }, { "button_jingji", "大奖赛" }, { "button_xiuxian", "休闲游戏" },
}

return panel { depth = 60, component "UIGivesWay" {},
  backdrop {},
  dialog { size = { 990, 600 }, at = { 0, -10 }, title = "切换房间", close = "close_btn" },
  node "mode_select" { each(MODES, modeTab), sprite "selected_bg" { picture = "tab_lit", size = TAB, depth = 1 } },
  well "window" { size = { WINDOW[1] + 12, WINDOW[2] + 8 }, at = WINDOW_AT,
    roomPage("room_jingdian", { 4, 5, 7, 18, 25, 6, 26, 27, 28, 29 }, SMALL),
    roomPage("room_chaoji", { 11, 19, 13, 14 }, MIDDLE),
    roomPage("room_mofa", { 15, 17 }, LARGE),
    page("room_xiuxian", 2, { 260, 90 }, { button "KXDDZ" { text = "开心斗地主" }, button "LHDB" { text = "宝石迷城" } }),
  },
  sprite "room_jingji" { at = { 0, WINDOW_AT[2] },
    entry("free_match_spr", 8, LARGE, "免费参赛"), entry("match_spr", 9, LARGE, "赢取大奖"),
  },
  button "random_switch_room" { text = "快速换房", look = "orange", size = { 230, 64 }, at = { WINDOW_AT[1], -234 } },
}
