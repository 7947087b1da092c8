-- The ghost king's table: sixteen cards between the column of results and the multiples of the round, and the reward.

local king = require "ghost_king"
local outlines = require "ghost_outlines"
local rig = require "rig"

local TABLE = { 1256, 704 }
local CARD, PITCH, CENTRE = { 126, 134 }, { 138, 143 }, { -62, -39 }
local TOTAL = { 560, 84 }
local TOTAL_AT = { CENTRE[1], 301 }

-- The class moves the column down by a slot's height for each offer, and the light down the rows.
local SLOT, SLOT_HEIGHT, SLOTS, SLOTS_IN_VIEW = { 198, 146 }, 154, 6, 4
local COLUMN_AT, COLUMN_MIDDLE = { -488, -23 }, 23
local BUBBLE = { 360, 96 }
local ROW, ROW_HEIGHT, ROWS = { 330, 64 }, 70, 5
local BETS_AT = { 434, 283 }

local own = spritesOf "GhostTable"
local function emblem(name, size, spec) return own(name, "ghost_card_0", { size, size }, spec) end
local function glow(name, size, colour, spec) return sprite(name, merge({ picture = "glow", size = size, color = colour }, spec)) end
local function flash(size, colour, depth, seconds) return glow("flash", size, colour, { depth = depth, alpha = 0, playing { track("", "alpha", { { 0, 1 }, { seconds or 0.4, 0 } }), track("", "scale", { { 0, 0.6, 0.6, 1 }, { seconds or 0.4, 1.15, 1.15, 1 } }) } }) end
local function sparks(depth, colour, count, reach)
  return particles("sparks", depth, { bursts = { { 0, count } }, palette = { "#ffffff", colour, colour }, speed = { reach, reach * 2.8 }, drag = 2.4, life = { 0.4, 0.9 }, size = { 18, 46 }, sizeOverLife = { 1, 1, 0 } })
end
local function waiting(name, parts) return node(name) { active = false, parts } end

-- By index, from 0, in rows of four.
local function placeOf(card) return { (card % 4 - 1.5) * PITCH[1], (1.5 - card // 4) * PITCH[2] } end

-- The cards

-- The back shrinks to a line, and the face opens out of it.
local TURN = 0.1
local function opening(path) return track(path, "scale", { { 0, 0, 1, 1 }, { TURN, 0, 1.08, 1 }, { 0.2, 1.06, 1.06, 1 }, { 0.28, 1, 1, 1 } }) end
local flip = playing { track("iconBg", "scale", { { 0, 1, 1, 1 }, { TURN, 0, 1.08, 1 } }), opening "guiw_frame_tx", opening "guiw_frame_tx_xz", opening "icon",
  track("guiw_frame_tx_zz", "active", { { 0, 0 }, { TURN, 1 } }), track("guiw_frame_tx_zz", "alpha", { { 0, 0 }, { TURN, 0.9 }, { 0.35, 0 } }) }

-- Beams to all four sides, which meet those of the neighbours.
local function beams()
  local function beam(name, length, turn) return own(name, "beam", { length, 30 }, { rotation = turn, depth = 7 }) end
  return node "line" { active = false, beam("across", PITCH[1] + 4), beam("down", PITCH[2] + 4, 90) }
end

local function card(i)
  return node("node_card" .. i - 1) { at = placeOf(i - 1), flip,
    own("guiw_frame_tx", "card_plain", CARD, { depth = 5, active = false }),
    own("guiw_frame_tx_xz", "card_chosen", CARD, { depth = 5, active = false }),
    beams(),
    emblem("icon", 104, { depth = 9, active = false }),
    own("iconBg", "card_back", CARD, { depth = 11 }),
    glow("guiw_frame_tx_zz", { 200, 210 }, "#eafff6", { depth = 13, active = false }),
    waiting("baodain", { flash({ 260, 270 }, king.GHOSTLY, 14), sparks(15, king.GHOSTLY, 16, 130) }),
  }
end

local function light(i)
  return node("dianliang" .. i) { at = placeOf(i - 1), active = false,
    glow("halo", { 220, 230 }, king.GHOSTLY, { depth = 4, alpha = 0.8 }), own("rim", "card_rim", { CARD[1] + 16, CARD[2] + 16 }, { depth = 18, pulsing(1.04, 0.35) }) }
end

-- In a grand slam, three waves of light run over the table.
local WAVES, WAVE = 3, 1
local slamWaves = component "ClipPlayer" { playOnEnable = true, enabled = false, clips = { { name = "waves", tracks = each(16, function(i)
  local start, keys = 0.1 * ((i - 1) % 4 + (i - 1) // 4), { { 0, 0 } }
  for wave = 0, WAVES - 1 do
    local time = start + wave * WAVE
    for _, key in ipairs { { time + 0.01, 0 }, { time + 0.12, 0.95 }, { time + 0.4, 0 } } do keys[#keys + 1] = key end
  end
  return track("waves/wave" .. i, "alpha", keys)
end) } } }
local lights = node "eff_1604_dianliang" { at = CENTRE, slamWaves,
  node "04" { each(16, light) },
  node "waves" { each(16, function(i) return glow("wave" .. i, { 230, 240 }, palette.cream, { at = placeOf(i - 1), depth = 19, alpha = 0 }) end) },
}

-- The line's outline: a bar for each straight piece, and a stud where two of them meet.
local function outline(shape)
  local function bar(piece, i)
    return own("bar" .. i, "bar", { piece.length * PITCH[piece.upright and 2 or 1] + 12, 18 }, { mode = "Sliced", at = { piece.x * PITCH[1], piece.y * PITCH[2] }, rotation = piece.upright and 90 or 0, depth = 21 })
  end
  return node("ghostFrame" .. shape.name) { active = false, playing { track("", "scale", { { 0, 1.12, 1.12, 1 }, { 0.18, 1, 1, 1 } }) },
    each(shape.pieces, bar), each(shape.corners, function(corner, i) return own("stud" .. i, "stud", { 30, 30 }, { at = { corner[1] * PITCH[1], corner[2] * PITCH[2] }, depth = 22 }) end) }
end

local trail = panel "tuoWeiEffectRoot" { depth = 43, each(16, function(i)
  return node("tuowei_" .. i) { active = false, node "eff" {
    component "PositionTween" { worldSpace = true, method = "EaseIn", enabled = false },
    node "01" { component "PositionTween" { to = { 0, 110, 0 }, curve = { keys = { { 0, 0, 0, 4 }, { 0.5, 1 }, { 1, 0, -4, 0 } } }, enabled = false },
      glow("light", { 150, 150 }, king.GHOSTLY, { depth = 2 }), sprite "star" { picture = "sparkle", size = { 74, 74 }, depth = 3, spinning(0.5) },
      particles("tail", 1, { loop = true, rate = 90, worldSpace = true, palette = { "#ffffff", king.GHOSTLY, "#ffe98f" }, speed = { 0, 40 }, life = { 0.2, 0.45 }, size = { 22, 52 }, sizeOverLife = { 1, 0 } }) } } }
end) }

-- The results

local function padlock() return own("seal", "seal", { 74, 92 }, { depth = 4 }) end

local function slot(i)
  local inner = { SLOT[1] - 6, SLOT[2] - 6 }
  return node("item" .. i - 1) { at = { 0, COLUMN_MIDDLE + (i - 1 - (SLOTS_IN_VIEW - 1) / 2) * SLOT_HEIGHT },
    node "lockNode" { own("bg", "slot_locked", SLOT, { depth = 2 }), padlock() },
    area "cdNode" { size = inner, hit = true, active = false, component "UIButton" {}, component "UIUnasked" {},
      node "offer" { pulsing(1.03, 0.4), glow("light", { 300, 240 }, palette.gold, { depth = 1 }), own("bg", "slot_offer", SLOT, { depth = 3 }),
        label "words" { style = "title", text = "再来一局", fontSize = 34, at = { 0, 30 }, size = { 178, 46 }, maxLines = 1, depth = 5 } },
      label "labCd" { style = "gold", text = "10s", fontSize = 50, at = { 0, -26 }, size = { 160, 60 }, maxLines = 1, depth = 5, gradientTop = "#ffffff" } },
    waiting("eff_1604_jiesuo_baodian", { flash({ 420, 320 }, palette.gold, 20, 0.6), sparks(21, palette.gold, 34, 200) }),
    node "cardNode" { active = false,
      node "refreshNode" {
        own("bg", "slot_open", SLOT, { depth = 2 }),
        own("guiw_frame_jindu", "slot_rim", SLOT, { depth = 5, mode = "Filled", fillDirection = "Radial" }),
        emblem("icon", 88, { at = { -46, 22 }, depth = 6 }),
        label "labNum" { style = "title", text = "x8", fontSize = 42, at = { 44, 22 }, size = { 88, 52 }, maxLines = 1, depth = 7 },
        own("bet", "slot_bet", { 178, 42 }, { at = { 0, -46 }, depth = 6, playing { track("", "scale", { { 0, 1.8, 1.8, 1 }, { 0.2, 0.94, 0.94, 1 }, { 0.28, 1, 1, 1 } }) },
          label "labBet" { style = "gold", text = "60倍", fontSize = 32, at = { 0, 1 }, size = { 164, 42 }, maxLines = 1, depth = 8 } }) },
      waiting("eff_1604_huanrao", { own("rim", "slot_won", { SLOT[1] + 8, SLOT[2] + 8 }, { depth = 9, component "AlphaTween" { from = 1, to = 0.45, duration = 0.7, style = "PingPong", method = "EaseInOut" } }) }),
      waiting("eff_1604_fanpai_baodian", { flash({ 260, 200 }, king.GHOSTLY, 12, 0.25), sparks(13, king.GHOSTLY, 9, 120) }),
      waiting("eff_1604_fanpai_zuohou_baodian02", { flash({ 460, 340 }, palette.gold, 14, 0.6), sparks(15, palette.gold, 40, 210) }),
    },
  }
end

local column = node "leftNode" { at = COLUMN_AT,
  -- As large as the class says: a light beside the slots that are in play.
  node "EffectMask" { sprite "light" { picture = "glow", size = { 1, 1 }, color = king.GHOSTLY, alpha = 0.28, depth = -40 } },
  panel "panel" { depth = 41, clipping = true, clipRegion = { 0, COLUMN_MIDDLE, SLOT[1] + 12, SLOTS_IN_VIEW * SLOT_HEIGHT }, node "LeftPanelnode" {
    component "PositionTween" { method = "EaseOut", enabled = false }, each(SLOTS, slot),
    own("end", "slot_end", SLOT, { at = { 0, COLUMN_MIDDLE + (SLOTS - (SLOTS_IN_VIEW - 1) / 2) * SLOT_HEIGHT }, depth = 2 }) } },
  panel "tips" { depth = 42, active = false, at = { 290, COLUMN_MIDDLE + SLOT_HEIGHT }, playing { track("", "scale", { { 0, 0, 0, 1 }, { 0.25, 1, 1, 1 } }, "OutBack") },
    hitArea(BUBBLE), component "UIButton" {}, component "UIUnasked" {},
    own("bubble", "bubble", BUBBLE, { depth = 1 }),
    label "tf_1ci" { style = "caption", text = "点击消耗0倍再玩一次", fontSize = 27, at = { 14, 2 }, size = { 304, 60 }, maxLines = 1, depth = 2 } },
}

-- The multiples

local function row(i)
  return node("item" .. i - 1) { at = { 0, -i * ROW_HEIGHT },
    own("bg", "row", ROW, { depth = 2 }), emblem("icon", 58, { at = { -126, 0 }, depth = 4 }),
    label "num" { style = "caption", text = "x10", fontSize = 32, at = { -56, 0 }, size = { 72, 44 }, maxLines = 1, depth = 4 },
    label "bet" { style = "gold", text = "???倍", fontSize = 36, at = { 70, 0 }, size = { 168, 48 }, maxLines = 1, depth = 4 },
    own("guiw_jlbs_zz", "row_shade", ROW, { depth = 6, active = false, alpha = 0.62 }) }
end

local selected = node "selected" { active = false, component "ScaleTween" { from = { 0.8, 0.8, 1 }, to = { 0.85, 0.85, 1 }, duration = 0.25, method = "BounceOut", enabled = false },
  waiting("eff_1604_fanbei_guang", { glow("light", { 640, 260 }, palette.gold, { depth = 8, pulsing(1.1, 0.3) }) }),
  own("bg", "row_lit", { 412, 90 }, { depth = 10 }), emblem("selectedIcon", 78, { at = { -156, 0 }, depth = 12 }),
  label "selectedNum" { style = "title", text = "x8", fontSize = 42, at = { -66, 0 }, size = { 96, 58 }, maxLines = 1, depth = 12 },
  label "selectedBet" { style = "gold", text = "60倍", fontSize = 50, at = { 88, 0 }, size = { 214, 66 }, maxLines = 1, depth = 12, gradientTop = "#ffffff" },
  waiting("eff_1604_fanbei_baodian", { flash({ 620, 240 }, palette.cream, 13), sparks(14, palette.gold, 34, 220) }),
}

local bets = node "rightNode" { at = BETS_AT,
  own("header", "header", { 330, 60 }, { depth = 2, label "words" { style = "title", text = "本轮倍数", fontSize = 34, at = { 0, 1 }, depth = 3 } }),
  each(ROWS, row), selected }

-- His many parts count up from this depth.
local dealer = area "king" { size = { 10, 10 }, at = { BETS_AT[1], -222 }, depth = -85, scale = 0.7, component "ClipPlayer" { playOnEnable = true, clips = rig.clips(king.figure, { "deal" }) },
  (rig.nodes(king.figure, { atlas = "figure_1604", byDepth = true })) }

-- The total, and the grand slam

local total = {
  own("guiw_title_bs", "total", TOTAL, { at = TOTAL_AT, depth = 20, own("words", "words_table", { 196, 66 }, { at = { -158, 3 }, depth = 21 }),
    label "caption" { style = "caption", text = "总倍数", fontSize = 24, at = { -10, 0 }, depth = 21 },
    label "labTotalBet" { style = "gold", text = "", fontSize = 50, at = { 138, 1 }, size = { 200, 66 }, maxLines = 1, depth = 22, gradientTop = "#ffffff" } }),
  node "eff_1604_jiangli_baodian" { at = offset(TOTAL_AT, { 138, 0 }), active = false, flash({ 520, 220 }, palette.gold, 23, 0.5), sparks(24, palette.gold, 30, 200) },
  node "eff_1604_huangraokuang_daiji" { at = TOTAL_AT, active = false, own("rim", "total_rim", { TOTAL[1] + 10, TOTAL[2] + 10 }, { depth = 23, pulsing(1.015, 0.5) }),
    particles("glitter", 24, { loop = true, rate = 16, area = { TOTAL[1], TOTAL[2] }, palette = { "#ffffff", palette.gold }, speed = { 0, 20 }, life = { 0.5, 0.9 }, size = { 14, 36 }, sizeOverLife = { 0, 1, 0 } }) },
}

local slam = node "resultNode" { at = CENTRE, active = false,
  glow("shade", { 1500, 900 }, "#07021a", { depth = 48, alpha = 0.95 }),
  texture "beams" { picture = "level_rays", size = { 900, 900 }, depth = 49, alpha = 0.9, spinning(9) },
  node "resultNode_child" { playing { track("", "scale", { { 0, 0.2, 0.2, 1 }, { 0.3, 1.15, 1.15, 1 }, { 0.45, 1, 1, 1 } }) },
    own("words", "words_slam", { 540, 180 }, { keepAspect = true, at = { 0, 148 }, depth = 54, playing { track("", "scale", { { 0, 0, 0, 1 }, { 1.45, 0, 0, 1 }, { 1.5, 2.6, 2.6, 1 }, { 1.75, 1, 1, 1 } }) } }),
    node "resultNode01" { at = { 0, -58 }, glow("light", { 520, 520 }, palette.gold, { depth = 50, pulsing(1.12, 0.4) }), emblem("sprAward", 260, { depth = 52, pulsing(1.05, 0.5) }) } },
  particles("coins", 51, { sprite = "coin", blend = "Alpha", loop = true, rate = 60, direction = 90, spread = 120, speed = { 420, 900 }, gravity = { 0, -1300 }, spin = { -300, 300 }, life = { 0.9, 1.4 }, size = { 26, 50 }, alphaOverLife = { 1, 1, 1, 0 } }),
}

local game = panel { depth = 40,
  backdrop { depth = -100, alpha = 0.72 },
  area "root" { size = TABLE,
    component "ClipPlayer" { clips = { { name = "shake", tracks = { track("", "position", { { 0, 0, 0, 0 }, { 0.03, -5, 4, 0 }, { 0.07, 5, -4, 0 }, { 0.11, -3, -3, 0 }, { 0.15, 0, 0, 0 } }) } } } },
    texture "table" { picture = "ghost_table", size = TABLE, depth = -95 },
    particles("wisps", -46, { loop = true, prewarm = true, rate = 7, area = { 1180, 620 }, palette = { king.GHOSTLY, "#7ad8ff" }, direction = 90, spread = 40, speed = { 14, 50 }, life = { 1.6, 3 }, size = { 10, 34 }, alphaOverLife = { 0, 0.6, 0 } }),
    dealer,
    node "centerNode" { at = CENTRE, each(16, card) },
    lights,
    node "lineFrame" { at = CENTRE, each(outlines, outline) },
    bets, column, total, slam,
  },
  trail,
}

-- The reward

local reward = panel { depth = 72,
  sprite "shade" { picture = "white", color = "#05021a", alpha = 0.7, size = { 6000, 3000 }, depth = -6 },
  node "root" { texture "beams" { picture = "level_rays", size = { 980, 980 }, depth = -5, alpha = 0.9, spinning(10) },
    node "root" { playing { track("", "scale", { { 0, 0.2, 0.2, 1 }, { 0.25, 1.12, 1.12, 1 }, { 0.4, 1, 1, 1 } }) },
      glow("light", { 900, 520 }, king.GHOSTLY, { depth = -4, pulsing(1.1, 0.6) }),
      own("head", "reward_king", { 330, 300 }, { at = { 0, 152 }, depth = 0, playing({ track("", "rotation.z", { { 0, -3 }, { 0.5, 3 } }, "InOutSine") }, "PingPong") }),
      own("plaque", "reward", { 640, 210 }, { at = { 0, -60 }, depth = 2 }),
      own("words", "words_reward", { 252, 84 }, { at = { 0, 38 }, depth = 4 }),
      label "labBet" { style = "gold", text = "0倍", fontSize = 96, size = { 540, 124 }, maxLines = 1, at = { 0, -72 }, depth = 5, gradientTop = "#ffffff", effectDistance = { 4, 4 } } },
    particles("coins", -1, { sprite = "coin", blend = "Alpha", duration = 2.2, rate = 60, direction = 90, spread = 130, speed = { 460, 980 }, gravity = { 0, -1300 }, spin = { -300, 300 }, life = { 1, 1.5 }, size = { 26, 50 }, alphaOverLife = { 1, 1, 1, 0 } }),
    particles("glitter", 8, { loop = true, rate = 26, area = { 700, 300 }, speed = { 0, 30 }, life = { 0.5, 0.9 }, size = { 18, 50 }, sizeOverLife = { 0, 1, 0 } }) },
}

return merge({ ["ZQ_GhostKingPanel.prefab"] = game, ["ZQ_LbGhostRewardPanel.prefab"] = reward }, require "ghost_table" {
  size = TABLE, card = CARD, pitch = PITCH, centre = CENTRE, total = TOTAL, slot = SLOT, row = ROW,
  column = { at = offset(COLUMN_AT, { 0, COLUMN_MIDDLE }), size = { SLOT[1] + 12, SLOTS_IN_VIEW * SLOT_HEIGHT } },
})
