-- The screen is 640 high. The board and the ores stand at the origin, where the logic puts its effects too; they and the
-- background order themselves by depth, from -20 to 30, and the controls lie on a panel of their own.

local cardTable = require "card_table"
local gems = require "gem_art"

local LEFT, RIGHT = -418, 418
local STRIP_DEPTH = 35 -- under the records that fly to it

local ores = area "wdt_ore" { component "LHDB_WdtOre" { org1_temp = "side", org2_temp = "bottom" },
  gems.sprite "side" { picture = "ore_side", size = { 68, 30 }, depth = 10 },
  gems.sprite "bottom" { picture = "ore_bottom", size = { 28, 30 }, depth = 10 },
}

local function inStrip(widget, name, spec) return widget(name, merge({ depth = STRIP_DEPTH }, spec)) end

local strip = area "wdt_win_record" { at = { LEFT, 50 },
  component "LHDB_WdtWinRecord" { m_objRecordIterm = "record", m_objCaromNum = "wdt_carom_num" },
  inStrip(sprite, "frame", { picture = "frame", size = { 226, 330 } }),
  inStrip(label, "title", { style = "caption", text = "本局消除", fontSize = 22, at = { 0, 128 } }),
  inStrip(well, "rows", { size = { 184, 212 }, at = { 0, 2 } }),
  each(4, function(row) return inStrip(sprite, "line_" .. row, { picture = "white", alpha = 0.1, size = { 164, 1 }, at = { 0, 102 - 40 * row } }) end),
  inStrip(area, "record", { size = { 170, 40 }, at = { 0, 82 }, component "LHDB_RecordIterm" { m_spriStone = "stone", m_lbNumLine = "count" },
    inStrip(gems.sprite, "stone", { picture = "lhdb_obj_1", size = { 38, 38 }, at = { -36, 0 } }),
    inStrip(label, "count", { style = "caption", pivot = "Left", at = { 4, 0 } }),
  }),
  inStrip(area, "wdt_carom_num", { at = { 0, -126 },
    inStrip(label, "num", { style = "gold", fontSize = 32, pivot = "Right", at = { -14, 0 } }),
    inStrip(label, "unit", { style = "gold", text = "连消", fontSize = 22, pivot = "Left", at = { -8, -2 } }),
  }),
}

local function listButton(name, arrow, closes)
  return area(name) { size = { 230, 50 }, hit = true, component "UIButton" {}, closes and component "UICloseButton" {},
    sprite "disc" { picture = "disc_orange", size = { 50, 50 }, at = { 96, 0 }, icon "icon" { icon = arrow, size = { 28, 28 } } } }
end

local bets = node "LHDB_BetMoneyList" { at = { RIGHT, -88 },
  component "LHDB_BetMoneyList" { btn_open = "btn_open", btn_close = "btn_close", btn_back = "btn_back", lb_money_num = "lb_money_num", objChoseIterm = "item" },
  area "btn_back" { size = { 6000, 3000 }, hit = true, component "UIButton" {} },
  sprite "field" { picture = "pill", size = { 230, 44 } },
  label "caption" { style = "dim", text = "押注", fontSize = 19, at = { -80, 0 } },
  label "lb_money_num" { style = "gold", fontSize = 26, size = { 126, 40 }, maxLines = 1, at = { 6, 0 } },
  listButton("btn_open", "up"),
  listButton("btn_close", "down", true),
  button "item" { text = "x0", captionName = "lb_money_num", look = "blue", size = { 214, 40 }, fontSize = 22, at = { 0, 46 },
    sprite "backing" { picture = "round", color = palette.night, size = { 232, 54 }, depth = -1 } },
}

local function wideButton(name, y, height, spec) return button(name, merge({ size = { 230, height }, at = { RIGHT, y } }, spec)) end

local controls = panel "controls" { depth = 5,
  node "wdt_top_left" { at = { LEFT, 268 },
    iconButton "btn_quit" { icon = "exit", look = "red", size = 64, at = { -78, 0 } },
    iconButton "btn_music_0" { icon = "sound", size = 64 },
    iconButton "btn_music_1" { icon = "sound", look = "grey", size = 64,
      sprite "stroke" { picture = "white", color = palette.coral, size = { 48, 5 }, rotation = -45 } },
    iconButton "btn_help" { icon = "help", size = 64, at = { 78, 0 } },
  },
  button "btn_big_win" { text = "大奖记录", icon = "trophy", look = "violet", size = { 226, 56 }, at = { LEFT, -160 } },
  counter "wdt_money" { width = 220, labelName = "money_num", at = { LEFT, -245 },
    sprite "backing" { picture = "round", color = palette.night, size = { 204, 36 }, depth = -1 },
    iconButton "btn_buy_money" { icon = "plus", look = "green", size = 48, at = { 108, 0 } } },
  wideButton("btn_guaji", -160, 56, { text = "自动游戏", icon = "refresh", look = "blue" }),
  wideButton("btn_cancel_guaji", -160, 56, { text = "取消自动", icon = "close", look = "red" }),
  wideButton("btn_start", -245, 88, { text = "开 始", look = "green" }),
  wideButton("btn_guaji_z", -245, 88, { text = "自动中…", look = "grey" }),
  bets,
}

local moved = { wdt_win_record = "wdt_win_record", wdt_ore = "wdt_ore", wdt_stone = "wdt_stone", lhdb_BetMoneyList = "controls/LHDB_BetMoneyList" }
for _, name in ipairs { "wdt_top_left", "btn_start", "btn_cancel_guaji", "btn_guaji", "btn_guaji_z", "wdt_money", "btn_big_win" } do
  moved[name] = "controls/" .. name
end

return panel { depth = 1, component("LHDB_AnimUIHideShow", moved),
  area "wdt_stone" { component "LHDB_WdtStone" {} }, ores, strip, controls,
  cardTable.spinner "waiting_spr" { depth = STRIP_DEPTH },
}
