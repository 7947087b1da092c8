-- The opera's board: painted faces with multiples round a stage, on which the whale performs and the total burns; below
-- them the legend. And the sign over the other seats.

local cells = require "opera_cells"
local ink = require "ink"
local lettering = require "lettering"
local masks = require "opera_masks"
local opera = require "kun_opera"
local rig = require "rig"
local seatResult = require "seat_result"

local COLUMNS, ROWS, CELL, STEP = 7, 4, { 118, 100 }, { 124, 106 }
local RING = { 0, 40 } -- its middle
local BOARD = { 946, 602 }
local STAGE = { (COLUMNS - 2) * STEP[1] - 10, (ROWS - 2) * STEP[2] - 10 }
local LEGEND = { 30, 50, 80, 100, 200, 300, 500, 1000 }
local LEGEND_CELL, LEGEND_Y = { 108, 66 }, -238
local TOTAL = { 142, 22 }
local LACQUER, CURTAIN, SILK = "#7a1220", "#d8243a", "#ff8ad0"
local FLAMES = { "#ff9a2a", "#ff4a3a", "#ff5ad0", "#5ac8ff" }

local own = spritesOf "KunOperaBoard"
local function player(clips, spec) return component("ClipPlayer", merge({ clips = clips }, spec)) end
local function light(name, size, colour, depth, fields) return sprite(name, merge({ picture = "glow", size = size, color = colour, depth = depth }, fields)) end

-- Clockwise from the top left corner, as its columns and rows from there.
local function placeOf(index)
  local right, down = COLUMNS - 1, ROWS - 1
  local column, row
  if index <= right then column, row = index, 0
  elseif index <= right + down then column, row = right, index - right
  elseif index <= 2 * right + down then column, row = 2 * right + down - index, down
  else column, row = 0, 2 * (right + down) - index end
  return { (column - right / 2) * STEP[1], (down / 2 - row) * STEP[2] }
end

-- The ring

local function plate(multiple, i) return own("plate_" .. i, multiple == 0 and "plate_end" or "plate", CELL, { at = placeOf(i - 1), depth = 10 }) end

local function frame(_, i)
  return own(tostring(i - 1), "frame_lit", { CELL[1] + 12, CELL[2] + 12 }, { at = placeOf(i - 1), depth = 13, active = false,
    player { { name = "eff_KunOpera_Alpha", tracks = { track("", "alpha", { { 0, 1 }, { 0.45, 0 } }) } }, { name = "eff_KunOpera_Alpha_Reset", tracks = { track("", "alpha", { { 0, 0.3 }, { 0.1, 1 }, { 0.2, 0.4 }, { 0.3, 1 } }), track("", "scale", { { 0, 1.3, 1.3, 1 }, { 0.2, 1, 1, 1 } }) } } },
    light("light", { 210, 190 }, palette.gold, 9) })
end

local movingFrame = own("move", "frame_moving", { CELL[1] + 22, CELL[2] + 22 }, { at = placeOf(#cells - 1), depth = 18, pulsing(1.04, 0.25), light("light", { 230, 210 }, "#ffffff", 11, { alpha = 0.7 }) })

local function bet(multiple, i)
  return area("bet_" .. i - 1) { size = CELL, at = placeOf(i - 1), depth = 14, component "ScaleTween" { enabled = false },
    light("Sprite", { 130, 100 }, "#1a0408", 12, { alpha = 0.2, at = { 0, -8 } }),
    multiple == 0 and own("curtain_call", "curtain_call", { 84, 66 }, { keepAspect = true, depth = 15 })
      or { own("mask", "mask_" .. multiple, { 60, 68 }, { at = { 0, 13 }, depth = 15 }), label "number" { style = "gold", text = multiple, fontSize = 31, size = { CELL[1] - 14, 38 }, maxLines = 1, at = { 0, -31 }, depth = 16 } } }
end

-- The legend

local function legendItem(multiple, i)
  return label(tostring(i - 1)) { style = "gold", text = multiple, fontSize = 24, size = { LEGEND_CELL[1] - 10, 36 }, maxLines = 1, pivot = "Left", alignment = "Right", at = { (i - 1) * LEGEND_CELL[1], 0 }, depth = 16,
    own("mask", "mask_" .. multiple, { 36, 41 }, { at = { 23, 1 }, depth = 17 }) }
end

local bomb = node "eff_jiesuna_small" { active = false,
  own("rim", "legend_lit", { LEGEND_CELL[1] + 8, LEGEND_CELL[2] + 8 }, { depth = 15, pulsing(1.05, 0.25) }), light("glow", { 200, 150 }, palette.gold, 12),
  light("flash", { 300, 240 }, "#ffffff", 19, { alpha = 0, playing { track("", "alpha", { { 0, 1 }, { 0.4, 0 } }) } }),
  particles("sparks", 20, { bursts = { { 0, 30 } }, speed = { 160, 460 }, drag = 2.4, life = { 0.4, 0.9 }, size = { 20, 48 }, palette = { "#ffffff", "#ffe98f", SILK }, sizeOverLife = { 1, 0 } }) }

-- The total, and the fires that it lights

local function fire(colour, i)
  return node("eff_fire00" .. i) { active = false, each({ -1, 1 }, function(side)
    return with(particles("flame" .. side, 7 - i, { atlas = "Effects_atlas", sprite = "flame", startColor = colour, loop = true, rate = 18, area = { 70, 8 }, direction = 90, spread = 16, speed = { 50 + i * 16, 90 + i * 30 }, life = { 0.5, 0.9 }, size = { 46 + i * 6, 70 + i * 16 }, sizeOverLife = { 0.5, 1, 0.6, 0.2 }, alphaOverLife = { 0, 0.9, 0.7, 0 } }),
      { at = { side * (150 - i * 34), 18 } }) end),
    particles("embers", 8, { loop = true, rate = 5 * i, area = { 300, 20 }, direction = 90, spread = 30, speed = { 60, 190 }, startColor = colour, life = { 0.6, 1.2 }, size = { 10, 24 }, sizeOverLife = { 1, 0 } }) }
end

local total = {
  node "bg" { node "betBg" { at = TOTAL, own("plaque", "plaque", { 356, 104 }, { depth = 8 }), own("words", "words_total", { 143, 40 }, { keepAspect = true, at = { 0, 81 }, depth = 9 }), each(FLAMES, fire) } },
  label "totalBet" { style = "gold", text = "0", fontSize = 66, size = { 300, 84 }, maxLines = 1, at = { TOTAL[1], TOTAL[2] + 1 }, depth = 12 },
  node "eff_jiesuna_center" { at = TOTAL,
    node "eff_beishubiankuang01" { active = false, own("rim", "plaque_lit", { 372, 120 }, { depth = 11, pulsing(1.03, 0.15) }), light("glow", { 520, 260 }, palette.gold, 7) },
    node "eff_beishubiankuang02" { active = false, light("flash", { 620, 340 }, "#ffffff", 13, { alpha = 0, playing { track("", "alpha", { { 0, 1 }, { 0.5, 0 } }) } }),
      particles("sparks", 20, { bursts = { { 0, 44 } }, area = { 240, 40 }, speed = { 160, 520 }, drag = 2.2, life = { 0.5, 1 }, size = { 20, 50 }, palette = { "#ffffff", "#ffe98f" }, sizeOverLife = { 1, 0 } }),
      particles("coins", 19, { sprite = "coin", blend = "Alpha", bursts = { { 0, 14 } }, area = { 200, 30 }, direction = 90, spread = 80, speed = { 220, 460 }, gravity = { 0, -900 }, life = { 0.7, 1 }, size = { 22, 38 }, spin = { -300, 300 }, alphaOverLife = { 1, 1, 1, 0 } }) },
    node "eff_beishubiankuang03" { active = false, particles("glitter", 13, { loop = true, rate = 7, area = { 340, 90 }, speed = { 0, 12 }, life = { 0.5, 0.9 }, size = { 14, 34 }, sizeOverLife = { 0, 1, 0 } }) } },
}

-- The stage. Its curtains draw back while the board opens; the whale's many parts count up from its depth.

local OPENING = { track("shade", "alpha", { { 0, 0 }, { 0.3, 0.66 } }), track("panel", "scale", { { 0, 0.4, 0.4, 1 }, { 0.3, 1.05, 1.05, 1 }, { 0.42, 1, 1, 1 } }), track("panel", "alpha", { { 0, 0 }, { 0.2, 1 } }) }
for _, name in ipairs { "left", "right" } do OPENING[#OPENING + 1] = track("panel/curtains/" .. name, "scale.x", { { 0, 1 }, { 0.6, 1 }, { 1.5, 0.2 } }, "InOutSine") end

local function curtain(name, side) return own(name, "curtain_" .. name, { STAGE[1] / 2 + 6, STAGE[2] }, { pivot = side < 0 and "Left" or "Right", at = { side * STAGE[1] / 2, 0 }, depth = 1 }) end

local actor = area "actor" { size = { 10, 10 }, at = { -150, 18 }, depth = -80, scale = 0.45, player(rig.clips(opera.figure, { "perform" }), { playOnEnable = true }), (rig.nodes(opera.figure, { atlas = "figure_890", byDepth = true })) }

local game = panel { depth = 40,
  player({ { name = "open", tracks = OPENING } }, { playOnEnable = true }),
  backdrop "shade" { color = "#14040a", alpha = 0.66, depth = -110 },
  area "panel" { size = BOARD, at = { 0, -10 }, depth = -105,
    own("board", "board", BOARD, { depth = -100 }),
    own("title", "title", { 300, 92 }, { at = { 0, BOARD[2] / 2 + 2 }, depth = 22, pulsing(1.04, 0.7) }),
    each({ -1, 1 }, function(side) return own("lantern" .. side, "lantern", { 74, 132 }, { pivot = "Top", at = { side * (BOARD[1] / 2 - 6), BOARD[2] / 2 - 20 }, depth = 21,
      component "RotationTween" { from = { 0, 0, -5 * side }, to = { 0, 0, 5 * side }, duration = 1.3, style = "PingPong", method = "EaseInOut" }, light("light", { 190, 190 }, "#ff9a3a", 20, { at = { 0, -66 }, alpha = 0.6 }) }) end),
    actor,
    node "curtains" { at = RING, curtain("left", -1), curtain("right", 1) },
    with(node "bets2" { each(cells, plate) }, { at = RING }),
    with(node "kuang" { each(cells, frame), movingFrame }, { at = RING }),
    with(node "bets" { each(cells, bet) }, { at = RING }),
    node "sbets" { at = { -#LEGEND / 2 * LEGEND_CELL[1], LEGEND_Y }, component "UIGrid" { cellWidth = LEGEND_CELL[1], cellHeight = LEGEND_CELL[2] }, each(LEGEND, legendItem) },
    total, bomb },
}

local small = panel { depth = 22, area "part" { size = { 236, 62 }, area "bg" { size = { 236, 62 }, seatResult(own("emblem", "mask_500", { 72, 82 }), nil, nil, "bet", "倍") } } }

-- Pictures

local function framed(drawing, size) return ink.framed(drawing, size[1], size[2]) end
local box = ink.box
-- Corners cut inward, as on lacquered boards.
local function panelled(width, height, cut)
  local x, y, c = width / 2, height / 2, cut
  return ("M%g %gH%gQ%g %g %g %gV%gQ%g %g %g %gH%gQ%g %g %g %gV%gQ%g %g %g %gZ"):format(c - x, -y, x - c, x - c, c - y, x, c - y, y - c, x - c, y - c, x - c, y, c - x, c - x, y - c, -x, y - c, c - y, c - x, c - y, c - x, -y)
end
local function plateOf(colour)
  return framed(ink.metal(panelled(CELL[1] - 2, CELL[2] - 2, 12), ink.GOLD) .. ink.solid(panelled(CELL[1] - 12, CELL[2] - 12, 10), colour, ink.spot(0, -14, 48, 34, ink.light(colour, 0.3), 0.55)) .. ink.line(panelled(CELL[1] - 20, CELL[2] - 20, 8), ink.GOLD, 1.4, 0.6), CELL)
end
local function rimOf(size, colour, width) return ink.line(panelled(size[1] - 18, size[2] - 18, 13), colour, width + 9, 0.45) .. ink.line(panelled(size[1] - 18, size[2] - 18, 13), colour, width + 2) .. ink.line(panelled(size[1] - 18, size[2] - 18, 13), "#fffbe0", width * 0.55) end

local function cloud(x, y, size) return ink.at(x, y, 0, ink.line("M-30 8q-16 0 -14 -13q2 -11 14 -10q4 -16 20 -14q14 2 16 15q13 -2 16 9q1 13 -14 13zM-14 2q-2 -12 9 -11q8 2 5 9", "#e8a83a", 3, 0.5), size) end

local function boardPicture()
  local inner = panelled(BOARD[1] - 40, BOARD[2] - 40, 34)
  local floor, stage = ink.solid(ink.oval(0, STAGE[2] / 2 + 6, STAGE[1] * 0.6, 54), "#c8782a", ink.spot(0, STAGE[2] / 2 - 22, STAGE[1] * 0.4, 18, "#ffd890", 0.6)), box(STAGE[1], STAGE[2], 10)
  local sun = ink.glow(-140, -8, 150, "#ff7a4a", 0.8)
  local backdrop = ink.wash(stage, "#3a0c3c", "#a82a4a") .. sun .. cloud(-40, -64, 0.9) .. cloud(-270, -50, 0.8) .. cloud(230, -70, 0.8) .. cloud(90, 56, 0.7) .. floor
  local scene = ink.within(stage, backdrop) .. ink.line(stage, ink.edge(ink.GOLD), 9) .. ink.line(stage, ink.GOLD, 5)
  local legend = ink.all(#LEGEND, function(i) return ink.at((i - 0.5 - #LEGEND / 2) * LEGEND_CELL[1], -LEGEND_Y, 0, ink.metal(panelled(LEGEND_CELL[1] - 6, LEGEND_CELL[2] - 6, 9), "#c98a4a") .. ink.solid(panelled(LEGEND_CELL[1] - 14, LEGEND_CELL[2] - 14, 7), "#3c0a18")) end)
  local corners = ink.both(ink.jewel(BOARD[1] / 2 - 24, 24 - BOARD[2] / 2, 9, "#35d0e0") .. ink.jewel(BOARD[1] / 2 - 24, BOARD[2] / 2 - 24, 9, "#35d0e0"))
  return framed(ink.metal(panelled(BOARD[1] - 6, BOARD[2] - 6, 30), ink.GOLD) .. ink.solid(inner, LACQUER, ink.glow(0, -40, 470, "#e8404a", 0.5)) .. ink.line(panelled(BOARD[1] - 54, BOARD[2] - 54, 30), ink.GOLD, 2, 0.7) .. ink.at(RING[1], -RING[2], 0, scene) .. legend .. corners, BOARD)
end

local function curtainPicture(side)
  local width, height = STAGE[1] / 2 + 6, STAGE[2]
  local folds = ink.all(8, function(i)
    local x = (i - 1) * width / 8 - width / 2
    return ink.solid(("M%g %gh%gq8 %g 0 %gh-%gq-6 -%g 0 -%gZ"):format(x, -height / 2, width / 8 + 3, height / 2, height, width / 8 + 3, height / 2, height), i % 2 == 0 and CURTAIN or "#b0182c")
  end)
  return framed(ink.at(0, 0, 0, folds .. ink.line(("M%g %gH%g"):format(-width / 2, height / 2 - 12, width / 2), ink.GOLD, 12) .. ink.line(("M%g %gV%g"):format(side * width / 2, -height / 2, height / 2), ink.GOLD, 9)), { width, height })
end

local lantern = ink.cord("M0 -66V-40", ink.GOLD, 3) .. ink.solid(ink.oval(0, -6, 32, 29), "#f0302c", ink.all(3, function(i) return ink.line(ink.oval(0, -6, i * 11 - 9, 29), "#8a0a14", 2, 0.6) end) .. ink.spot(0, 0, 15, 14, "#fff0a0", 0.7)) .. ink.metal("M-15 -38H15L18 -29H-18Z", ink.GOLD) .. ink.metal("M-18 18H18L14 27H-14Z", ink.GOLD)
  .. ink.text(0, -6, 24, "戏", "#ffe08a") .. ink.line("M0 28V64M-6 28V56M6 28V56", ink.GOLD, 2.6)

local pictures = {
  board = boardPicture(), title = lettering.word("梨园灯会", 62, "orange"), plate = plateOf "#8a1a2c", plate_end = plateOf "#2a2456",
  frame_lit = framed(rimOf({ CELL[1] + 12, CELL[2] + 12 }, "#ffc533", 5), { CELL[1] + 12, CELL[2] + 12 }), frame_moving = framed(rimOf({ CELL[1] + 22, CELL[2] + 22 }, "#5af0ff", 7), { CELL[1] + 22, CELL[2] + 22 }),
  legend_lit = framed(rimOf({ LEGEND_CELL[1] + 8, LEGEND_CELL[2] + 8 }, "#ffc533", 4), { LEGEND_CELL[1] + 8, LEGEND_CELL[2] + 8 }),
  curtain_call = lettering.word("谢幕", 44, "blue"), words_total = lettering.word("总倍数", 38, "orange"),
  plaque = framed(ink.metal(panelled(350, 98, 20), ink.GOLD) .. ink.solid(panelled(330, 78, 16), "#2c0614", ink.spot(0, -20, 130, 26, "#a02a4a", 0.5)) .. ink.both(ink.jewel(158, 0, 7, "#ff4a5a")), { 356, 104 }),
  plaque_lit = framed(rimOf({ 372, 120 }, "#ffc533", 6), { 372, 120 }), curtain_left = curtainPicture(1), curtain_right = curtainPicture(-1), lantern = framed(lantern, { 74, 132 }),
}
for multiple, mask in pairs(masks) do pictures["mask_" .. multiple] = framed(ink.at(0, 6, 0, mask, 0.98), { 100, 113 }) end

return { ["ZQ_KunOperaPanel.prefab"] = game, ["ZQ_SmallKunOperaPanel.prefab"] = small, ["KunOperaBoard.atlas"] = pictures }
