-- The smaller panels of Hold'em. Their code finds each widget by its path, so the frames hold none of them.

local cardTable = require "card_table"
local holdem = require "holdem"
local depths = holdem.depths

-- Large enough to cover the screen while its panel grows from a tenth of its size.
local function mask(name, fields) return backdrop(name, merge({ size = { 30000, 12000 } }, fields)) end

local function answer(name, text, look, x, closes)
  return button(name) { text = text, look = look, closes = closes, submits = name == "BtnConfirm", size = { 146, 58 }, at = { x, -70 } }
end

-- Each group of buttons has its own blocker, so that a tip blocks nothing.
local messageBox = panel { depth = depths.dialog,
  component "ScaleTween" { from = { 0.6, 0.6, 1 }, to = { 1, 1, 1 }, duration = 0.25, curve = holdem.OVERSHOOT },
  sprite "Bg" { picture = "frame", size = { 384, 248 } },
  label "Content" { size = { 320, 130 } },
  node "AskObj" { mask("Blocker", { depth = -1 }), answer("BtnCancel", "取 消", "blue", -82, true), answer("BtnConfirm", "确 定", "green", 82) },
  node "WarningObj" { mask("Blocker", { depth = -1 }), answer("BtnConfirm", "确 定", "green", 0, true) },
  label "LabCountDown" { style = "gold", at = { 106, -68 }, active = false },
}

-- No backdrop, since Escape leads out of a wait.
local overlay = panel { depth = depths.overlay,
  sprite "Mask" { picture = "white", color = "#010816", alpha = 0.45, size = { 6000, 3000 }, hit = true },
  area "Signs" { playing({ track("", "alpha", { { 0, 0 }, { 0.3, 0 }, { 0.35, 1 } }) }), -- most answers come sooner
    cardTable.spinner "Spinner" { at = { 0, 20 } },
    label "Label" { style = "caption", text = "请稍候…", at = { 0, -60 } },
  },
}

-- The code scrolls the text between x = 50 and 292. The window is magnified to show more than that, and the text
-- shrunk to match.
local WINDOW, WINDOW_MIDDLE, ZOOM = 242, 171, 1.6
local bulletin = panel { depth = depths.bulletin,
  sprite "Bg" { picture = "pill", size = { WINDOW * ZOOM + 66, 34 } },
  sprite "Horn" { atlas = "CardTable", picture = "horn", size = { 34, 34 }, at = { -WINDOW * ZOOM / 2 - 10, 0 } },
  panel "ClipPanel" { depth = depths.bulletin + 1, clipping = true, clipRegion = { WINDOW_MIDDLE, 0, WINDOW, 30 },
    at = { 16 - WINDOW_MIDDLE * ZOOM, 0 }, scale = ZOOM,
    label "LabContent" { fontSize = 20, scale = 1 / ZOOM } },
}

local rules = panel { depth = depths.window,
  mask "Mask",
  dialog { size = { 900, 520 }, title = "游戏规则", at = { 0, -6 } },
  well "Page" { size = { 840, 424 }, at = { 0, -24 } },
  list "ScrollView" { size = { 830, 408 }, depth = depths.window + 1 },
  closeButton "BtnClose" { at = { 432, 236 } },
}

local function volume(name, text, iconName, y)
  return {
    icon(name .. "Icon") { icon = iconName, size = { 44, 44 }, at = { -236, y } },
    label(name .. "Label") { style = "caption", text = text, at = { -176, y } },
    slider(name) { width = 360, at = { 70, y } },
  }
end

local volumes = panel { depth = depths.window,
  mask "Mask",
  dialog { size = { 620, 300 }, title = "设 置" },
  volume("MusicSlider", "音乐", "music", 30), volume("MusicEffectSlider", "音效", "sound", -60),
  closeButton "BtnClose" { at = { 292, 132 } },
}

-- The server deals the second hand to the player who has sent it.
local HANDS = { { "座位一", -300 }, { "自己", -180 }, { "座位三", -60 }, { "座位四", 60 }, { "座位五", 180 }, { "庄家", 350 } }
local arrangement = panel { depth = depths.window,
  mask "Mask",
  sprite "Bg" { picture = "frame", size = { 920, 700 }, hit = true },
  list "ScrollView" { size = { 860, 570 }, at = { 0, 38 }, depth = depths.window + 1, contentPivot = "Center",
    area "Extent" { size = { 860, 570 } },
    node "Captions" { at = { 0, -34 },
      each(HANDS, function(hand, i) return label("Hand" .. i) { text = hand[1], fontSize = 20, at = { hand[2] - 5, 205 } } end),
      label "Community" { text = "公共牌", fontSize = 20, at = { -140, 135 } },
    },
    area "Container" { size = { 2, 2 }, at = { 0, -34 } },
  },
  node "AskObj" { at = { 0, -220 }, answer("BtnCancel", "取 消", "blue", -110, true), answer("BtnConfirm", "发 送", "green", 110) },
  closeButton "BtnClose" { at = { 456, 322 } },
}

return {
  ["DZPK_CommonDlgPanel.prefab"] = messageBox,
  ["DZPK_PendingPanel.prefab"] = overlay,
  ["DZPK_BulletinPanel.prefab"] = bulletin,
  ["DZPK_GameRulePanel.prefab"] = rules,
  ["RuleTextItem.prefab"] = node { layer = 5, label "Label" { wrap = 780, pivot = "TopLeft", at = { -390, 30 } } },
  ["DZPK_MusicSetPanel.prefab"] = volumes,
  ["DZPK_PeipaiPanel.prefab"] = arrangement,
}
