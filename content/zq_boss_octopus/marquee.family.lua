-- The octopus' marquee: a ring of lamps about the stage where it dances, and a row of lanterns that count the hits.

local art = require "art"
local ink = require "ink"
local lettering = require "lettering"
local octopus = require "octopus"
local rig = require "rig"

local MULTIPLES, HALF_RING, QUESTION = { 20, 40, 60, 100, 300, 500, 1000, 5000 }, 9, 5
local CELL, STEP = { 126, 78 }, { 134, 84 }
local CENTRE = { 0, 58 }
local SCORE_SIZE, SCORE_STEP, SCORE_Y = { 102, 100 }, 107, -219
local BOARD = { 920, 596 }
local FLIGHT = 0.6

local own = spritesOf "OctopusMarquee"
local function player(clips, spec) return component("ClipPlayer", merge({ clips = clips }, spec)) end

-- By ring index, from 0. The question marks are in the middle of the left and right sides.
local function placeOf(index)
  local place = (index + 2) % (2 * HALF_RING)
  local x, y
  if place <= 5 then x, y = place - 2.5, 2
  elseif place <= 8 then x, y = 2.5, 7 - place
  elseif place <= 14 then x, y = 11.5 - place, -2
  else x, y = -2.5, place - 16 end
  return { CENTRE[1] + x * STEP[1], CENTRE[2] + y * STEP[2] }
end

-- Which multiple a lamp has; none for a question mark.
local function scoreOf(index)
  local place = index % HALF_RING
  if place == QUESTION then return nil end
  return place < QUESTION and place + 1 or place
end

local function scorePlace(score) return { (score - 4.5) * SCORE_STEP, SCORE_Y } end

-- The ring

local function hitEffect(index, score)
  local here = placeOf(index)
  return node "eff_fly" { active = false,
    sprite "halo" { picture = "glow", size = { 270, 200 }, color = palette.gold, depth = 8, pulsing(1.15, 0.25) },
    own("rim", "cell_lit", { CELL[1] + 16, CELL[2] + 16 }, { depth = 15, pulsing(1.05, 0.2) }),
    particles("sparks", 24, { bursts = { { 0, 26 } }, speed = { 160, 420 }, drag = 2.4, life = { 0.4, 0.8 }, size = { 20, 46 }, palette = { "#ffffff", "#ffe98f", score and octopus.LAMPS[score] or "#ff8fd0" }, sizeOverLife = { 1, 1, 0 } }),
    score and area "ItemInfo" { size = { 100, 60 }, depth = 30,
      component "PositionTween" { to = vec3 { scorePlace(score)[1] - here[1], scorePlace(score)[2] - here[2] }, duration = FLIGHT, method = "EaseIn", enabled = false },
      sprite "light" { picture = "glow", size = { 190, 120 }, color = octopus.LAMPS[score], depth = 30 },
      label "num" { style = "gold", text = MULTIPLES[score], fontSize = 42, depth = 32 } } or false }
end

local function ringItem(i)
  local index = i - 1
  local score = scoreOf(index)
  local signs = { { "imgQuestionMark", "question" }, { "imgStar", "star" }, { "imgBomb", "bomb" } }
  return node("MarqueeItem" .. i) { at = placeOf(index),
    own("bg", "cell_" .. (score or "question"), CELL, { depth = 10 }),
    score and label "num" { style = "caption", text = MULTIPLES[score], fontSize = 38, at = { 0, 1 }, depth = 12 }
      or each(signs, function(sign, place) return own(sign[1], sign[2], { 74, 74 }, { depth = 12, active = place == 1, pulsing(1.1, 0.6) }) end),
    own("imgSelect", "cell_lit", { CELL[1] + 16, CELL[2] + 16 }, { depth = 14, alpha = 0, component "AlphaTween" { from = 1, to = 0, duration = 0.25, enabled = false },
      sprite "light" { picture = "glow", size = { 230, 160 }, color = palette.cream, alpha = 0.9, depth = 9 } }),
    node "eff_1" { active = false, sprite "flash" { picture = "glow", size = { 210, 150 }, color = "#ffffff", depth = 16, alpha = 0, playing { track("", "alpha", { { 0, 0.5 }, { 0.28, 0 } }) } } },
    hitEffect(index, score) }
end

-- Of a slam, a star for each lamp.
local function slamFly(i)
  local score = scoreOf(i - 1)
  return area("ItemInfo" .. i) { size = { 60, 60 }, depth = 30, active = false, component "PositionTween" { to = vec3(placeOf(i - 1)), duration = 0.5, method = "EaseInOut", enabled = false },
    sprite "light" { picture = "glow", size = { 170, 170 }, color = score and octopus.LAMPS[score] or palette.gold, depth = 30 }, own("star", "star", { 60, 60 }, { depth = 31, spinning(0.7) }) }
end

local function landedGlow(i)
  return node("eff_" .. i) { at = placeOf(i - 1), active = false, own("rim", "cell_lit", { CELL[1] + 16, CELL[2] + 16 }, { depth = 17, pulsing(1.05, 0.35) }),
    sprite "light" { picture = "glow", size = { 250, 180 }, color = palette.gold, alpha = 0.8, depth = 9 },
    particles("sparks", 24, { bursts = { { 0, 16 } }, speed = { 120, 320 }, drag = 2.4, life = { 0.4, 0.7 }, size = { 18, 40 }, sizeOverLife = { 1, 0 } }) }
end

local slam = node "eff_tx" {
  node "eff_da_maguang_shanguang" { active = false,
    texture "beams" { picture = "level_rays", size = { 900, 900 }, at = CENTRE, alpha = 0.55, depth = -94, spinning(9) },
    sprite "flash" { picture = "glow", size = { 1500, 1100 }, at = CENTRE, color = palette.cream, alpha = 0, depth = 28, playing { track("", "alpha", { { 0, 0.95 }, { 0.7, 0 } }) } },
    each(2 * HALF_RING, slamFly) },
  node "eff_da_maguang_bk" { active = false,
    own("frame", "slam_frame", { 840, 450 }, { at = CENTRE, depth = 19, pulsing(1.025, 0.3) }),
    with(particles("gold", 26, { sprite = "coin", blend = "Alpha", loop = true, rate = 46, area = { 820, 430 }, direction = 90, spread = 50, speed = { 160, 420 }, gravity = { 0, -700 }, life = { 0.8, 1.2 }, size = { 22, 40 }, spin = { -300, 300 }, alphaOverLife = { 0, 1, 1, 0 } }), { at = CENTRE }) },
  node "eff_tx_da_fiy_glow" { active = false, node "imgSelect" { each(2 * HALF_RING, landedGlow) } },
}

-- The hits and their sum

local function scoreItem(i)
  return node("ScoreItem" .. i) { at = scorePlace(i),
    own("bg", "score", SCORE_SIZE, { depth = 10 }),
    own("imgBgActive", "score_lit", SCORE_SIZE, { depth = 11, active = false, sprite "light" { picture = "glow", size = { 170, 170 }, color = octopus.LAMPS[i], alpha = 0.7, depth = 9 } }),
    own("imgIcon", "lantern_" .. i, { 46, 66 }, { at = { 0, 13 }, depth = 12 }),
    label "txtScore" { style = "gold", text = MULTIPLES[i], fontSize = 26, at = { 0, -34 }, size = { 92, 34 }, maxLines = 1, depth = 13 },
    own("imgMask", "score_mask", SCORE_SIZE, { depth = 14, alpha = 0.5 }),
    label "txtCount" { style = "title", text = "x1", fontSize = 30, at = { 30, 34 }, depth = 16, active = false },
    node "eff_touxiang" { active = false, sprite "flash" { picture = "glow", size = { 240, 240 }, color = octopus.LAMPS[i], depth = 17, alpha = 0, playing { track("", "alpha", { { 0, 1 }, { 0.5, 0 } }) } },
      particles("sparks", 24, { bursts = { { 0, 22 } }, speed = { 140, 380 }, drag = 2.2, life = { 0.4, 0.8 }, size = { 20, 46 }, sizeOverLife = { 1, 0 } }) } }
end

local total = own("score_bg_txt", "plaque", { 330, 76 }, { at = { 0, CENTRE[2] - 88 }, depth = 18,
  player { { name = "grow", tracks = { track("", "scale", { { 0, 1 }, { 0.1, 1.22 }, { 0.35, 1 } }) } } },
  node "txtScore" { label "txtScore1" { style = "gold", text = "0", fontSize = 48, size = { 250, 62 }, maxLines = 1, at = { 0, 1 }, depth = 20 } },
  node "eff_baodian_1" { active = false, sprite "flash" { picture = "glow", size = { 520, 200 }, color = palette.gold, depth = 17, alpha = 0, playing { track("", "alpha", { { 0, 1 }, { 0.7, 0 } }) } },
    particles("sparks", 17, { bursts = { { 0, 24 } }, area = { 220, 30 }, speed = { 120, 380 }, drag = 2, life = { 0.4, 0.8 }, size = { 20, 44 }, sizeOverLife = { 1, 0 } }) } })

-- Each clip shows its own words.
local function winClip(name, shown, hidden)
  return { name = name, tracks = { track(shown, "active", { { 0, 1 } }), track(hidden, "active", { { 0, 0 } }), track(shown, "scale", { { 0, 3, 3, 1 }, { 0.3, 0.92, 0.92, 1 }, { 0.45, 1, 1, 1 } }), track("shade", "alpha", { { 0, 0 }, { 0.2, 0.7 } }), track("beams", "alpha", { { 0, 0 }, { 0.3, 0.8 } }) } }
end
local win = node "WinPart" { at = CENTRE, active = false,
  player { winClip("eff_WinPart_mg", "slam", "run"), winClip("eff_WinPart_smg", "run", "slam") },
  sprite "shade" { picture = "glow", size = { 1300, 640 }, color = "#14042a", alpha = 0.7, depth = 34 },
  texture "beams" { picture = "level_rays", size = { 720, 720 }, alpha = 0.8, depth = 35, spinning(8) },
  own("slam", "words_slam", { 540, 180 }, { depth = 37 }), own("run", "words_run", { 540, 180 }, { depth = 37, active = false }),
  particles("confetti", 38, { loop = true, rate = 40, area = { 700, 260 }, speed = { 20, 120 }, life = { 0.5, 1 }, size = { 18, 50 }, palette = octopus.LAMPS, sizeOverLife = { 0, 1, 0 } }) }

local BOMB_FALLS = 0.35
local bomb = node "eff_zhadan (1)" { at = CENTRE,
  player { { name = "fall", tracks = { track("bomb", "position", { { 0, 0, 330, 0 }, { BOMB_FALLS, 0, 20, 0 } }, "InQuad"), track("bomb", "alpha", { { 0, 0 }, { 0.05, 1 }, { BOMB_FALLS, 1 }, { BOMB_FALLS + 0.03, 0 } }), track("bomb", "rotation.z", { { 0, -50 }, { BOMB_FALLS, 12 } }) } } },
  own("bomb", "bomb", { 170, 170 }, { depth = 36, alpha = 0 }),
  node "lizi" { active = false,
    sprite "flash" { picture = "glow", size = { 1200, 900 }, color = "#ffb04a", depth = 33, alpha = 0, playing { track("", "alpha", { { 0, 1 }, { 0.6, 0 } }) } },
    particles("smoke", 35, { atlas = "Effects_atlas", sprite = "smoke", blend = "Alpha", bursts = { { 0, 26 } }, speed = { 90, 620 }, drag = 3.4, life = { 0.6, 1.1 }, size = { 110, 210 }, rotation = { 0, 360 }, colorOverLife = { "#fffbd0", "#ffc533", "#ff6a1a", "#5a2438" }, sizeOverLife = { 0.5, 1, 1.2 }, alphaOverLife = { 1, 1, 0.7, 0 } }),
    particles("sparks", 36, { bursts = { { 0, 60 } }, speed = { 300, 900 }, drag = 2.4, life = { 0.5, 1 }, size = { 26, 60 }, palette = { "#ffffff", "#ffc533" }, sizeOverLife = { 1, 0 } }) } }

local function bulbs(name, from, to) return own(name, name, BOARD, { depth = -92, component "AlphaTween" { from = from, to = to, duration = 0.45, style = "PingPong", method = "EaseInOut" } }) end

-- Its many parts count up from its depth.
local dancer = area "octopus" { size = { 10, 10 }, at = { 0, CENTRE[2] }, depth = -80, scale = 0.58, player(rig.clips(octopus.figure, { "dance" }), { playOnEnable = true }), (rig.nodes(octopus.figure, { atlas = "figure_1602", byDepth = true })) }

local marquee = panel { depth = 40,
  player({
    { name = "eff_ZQRPG_UIOctopusPanel_cx", tracks = { track("shade", "alpha", { { 0, 0 }, { 0.4, 0.62 } }), track("root", "alpha", { { 0, 0 }, { 0.2, 1 } }), track("root", "scale", { { 0, 0.3, 0.3, 1 }, { 0.35, 1.05, 1.05, 1 }, { 0.5, 1, 1, 1 } }) } },
    { name = "eff_ZQRPG_UIOctopusPanel_xs_1", tracks = { track("shade", "alpha", { { 0, 0.62 }, { 0.6, 0 } }), track("root", "alpha", { { 0, 1 }, { 0.35, 1 }, { 0.6, 0 } }), track("root", "scale", { { 0, 1, 1, 1 }, { 0.15, 1.05, 1.05, 1 }, { 0.6, 0.3, 0.3, 1 } }) } },
  }, { playOnEnable = true }),
  backdrop "shade" { color = "#0a0420", alpha = 0.62, depth = -110 },
  area "root" { size = BOARD, depth = -105,
    own("board", "board", BOARD, { depth = -100 }), bulbs("bulbs_a", 1, 0.15), bulbs("bulbs_b", 0.15, 1),
    dancer,
    with(particles("motes", -96, { loop = true, rate = 9, area = { 480, 220 }, speed = { 4, 24 }, life = { 0.7, 1.4 }, size = { 12, 34 }, palette = { "#ffe98f", "#ff9fd8", "#9fe6ff" }, sizeOverLife = { 0, 1, 0 } }), { at = CENTRE }),
    own("title", "title", { 350, 96 }, { at = { 0, BOARD[2] / 2 + 4 }, depth = 22, pulsing(1.04, 0.7) }),
    node "Mb" {
      node "MarqueePart" { each(2 * HALF_RING, ringItem), slam },
      node "ResultPart" { node "ScorePart" { node "Grid" { each(#MULTIPLES, scoreItem) }, total }, win } },
    bomb },
}

-- What is shown before the payment

local award = panel { depth = 70,
  sprite "shade" { picture = "glow", size = { 1700, 1000 }, color = "#14042a", alpha = 0.85, depth = -4 },
  texture "beams" { picture = "level_rays", size = { 860, 860 }, alpha = 0.9, depth = -3, spinning(10) },
  node "medal" { playing { track("", "scale", { { 0, 0.2, 0.2, 1 }, { 0.25, 1.12, 1.12, 1 }, { 0.4, 1, 1, 1 } }) },
    own("plaque", "award", { 600, 220 }),
    own("words", "words_award", { 300, 84 }, { keepAspect = true, at = { 0, 96 } }),
    label "bet_lab" { style = "gold", text = "0", fontSize = 92, size = { 400, 116 }, maxLines = 1, at = { -24, -8 } },
    label "unit" { style = "gold", text = "倍", fontSize = 48, at = { 214, -16 } } },
  particles("coins", -2, { sprite = "coin", blend = "Alpha", duration = 1.6, rate = 60, direction = 90, spread = 130, speed = { 420, 900 }, gravity = { 0, -1300 }, spin = { -300, 300 }, life = { 1, 1.5 }, size = { 26, 48 }, alphaOverLife = { 1, 1, 1, 0 } }),
  particles("glitter", 6, { loop = true, rate = 26, area = { 640, 260 }, speed = { 0, 30 }, life = { 0.5, 0.9 }, size = { 18, 50 }, sizeOverLife = { 0, 1, 0 } }),
}

-- Pictures

local function framed(drawing, size) return ink.framed(drawing, size[1], size[2]) end
local box = ink.box

local function cell(colour)
  return framed(ink.metal(box(CELL[1] - 4, CELL[2] - 4, 20), ink.GOLD) .. ink.solid(box(CELL[1] - 16, CELL[2] - 16, 15), ink.dark(colour, 0.25), ink.spot(0, 4, 54, 26, ink.light(colour, 0.2), 0.55) .. ink.spot(0, -24, 46, 9, "#ffffff", 0.3)), CELL)
end

local function boardPicture()
  local inner, stage = box(BOARD[1] - 44, BOARD[2] - 44, 40), box(4 * STEP[1] - 8, 3 * STEP[2] - 6, 24)
  local curtains = ink.both(ink.all(4, function(i)
    local x = 4 * STEP[1] / 2 - i * 26
    return ink.solid(("M%d -130H%dQ%d 20 %d 130H%dQ%d 20 %d -130Z"):format(x, x + 34, x + 44, x + 46, x + 20 + i, x + 12, x), i % 2 == 0 and "#c01f5a" or "#e2417a")
  end))
  local valance = ink.all(9, function(i) local x = i * 60 - 300 return ink.solid(("M%d -130h60v20q0 26 -30 26t-30 -26Z"):format(x - 30), i % 2 == 0 and "#ffd24a" or "#c01f5a") end)
  local beams = ink.all(5, function(i) return ink.fill(("M%d -130L%d 130H%dZ"):format(i * 90 - 270, i * 130 - 470, i * 130 - 370), "#ff9fe0", 0.13) end)
  local floor = ink.solid(ink.oval(0, 118, 250, 44), "#7a3ad0", ink.spot(0, 108, 190, 22, "#c89aff", 0.5))
  local scene = ink.within(stage, ink.wash(stage, "#3c1a86", "#1a0a48") .. beams .. floor .. curtains .. valance) .. ink.line(stage, ink.edge(ink.GOLD), 9) .. ink.line(stage, ink.GOLD, 5)
  local well = ink.at(0, -SCORE_Y, 0, ink.fill(box(#MULTIPLES * SCORE_STEP + 4, SCORE_SIZE[2] + 10, 22), "#0c0428", 0.6))
  return framed(ink.metal(box(BOARD[1] - 6, BOARD[2] - 6, 56), ink.GOLD) .. ink.solid(inner, "#5a1c9a", ink.spot(0, -60, 430, 250, "#8a3ae0", 0.5)) .. ink.at(0, -CENTRE[2], 0, scene) .. well, BOARD)
end

-- Every other lamp of the frame.
local function bulbPicture(first)
  local width, height, lamps = BOARD[1] - 26, BOARD[2] - 26, ink.nothing
  local function lamp(x, y, i) if i % 2 == first then lamps = lamps .. ink.glow(x, y, 17, "#ffe27a", 0.9) .. ink.spot(x, y, 6, 6, "#fffbe0") end end
  for i = 0, 20 do
    local x = (i / 20 - 0.5) * (width - 90)
    lamp(x, -height / 2, i)
    lamp(x, height / 2, i + 1)
  end
  for i = 0, 12 do
    local y = (i / 12 - 0.5) * (height - 90)
    lamp(-width / 2, y, i)
    lamp(width / 2, y, i + 1)
  end
  return framed(lamps, BOARD)
end

local function rimOf(size, radius, width) return ink.line(box(size[1] - 16, size[2] - 16, radius), "#ff9a1a", width + 7, 0.55) .. ink.line(box(size[1] - 16, size[2] - 16, radius), "#ffe04a", width) .. ink.line(box(size[1] - 16, size[2] - 16, radius), "#ffffff", width * 0.4) end

local bombPicture = ink.solid(ink.oval(-4, 8, 27, 27), "#3a3458", ink.spot(-13, -4, 9, 6, ink.WHITE, 0.6)) .. ink.at(14, -14, 42, ink.metal("M-8 -6H8V6H-8Z", ink.SILVER)) .. ink.line("M18 -18Q26 -32 30 -22", "#e8c890", 4) .. ink.fill(art.starPath(30, -25, 11, 4.5, 7), "#ffb52e") .. ink.spot(30, -25, 3.4, 3.4, ink.WHITE)
  .. ink.spot(-12, 8, 4, 5, "#ff5a4d") .. ink.spot(6, 8, 4, 5, "#ff5a4d") .. ink.line("M-12 20Q-3 14 6 20", "#ff5a4d", 3)
local function scaled(drawing, size, scale) return framed(ink.at(0, 0, 0, drawing, scale), size) end

local pictures = {
  board = boardPicture(), bulbs_a = bulbPicture(0), bulbs_b = bulbPicture(1),
  title = lettering.word("章鱼跑马灯", 64, "orange"),
  cell_question = cell "#7a3af0", cell_lit = framed(rimOf({ CELL[1] + 16, CELL[2] + 16 }, 22, 6), { CELL[1] + 16, CELL[2] + 16 }), slam_frame = framed(rimOf({ 840, 450 }, 34, 12), { 840, 450 }),
  question = lettering.word("?", 60, "orange"), star = scaled(ink.metal(art.starPath(0, 2, 34, 16, 5), "#ffd52e"), { 120, 120 }, 1.6), bomb = scaled(bombPicture, { 170, 170 }, 2.3),
  score = framed(ink.metal(box(SCORE_SIZE[1] - 4, SCORE_SIZE[2] - 4, 18), "#a884e0") .. ink.solid(box(SCORE_SIZE[1] - 14, SCORE_SIZE[2] - 14, 14), "#3c1a78"), SCORE_SIZE),
  score_lit = framed(ink.metal(box(SCORE_SIZE[1] - 4, SCORE_SIZE[2] - 4, 18), ink.GOLD) .. ink.solid(box(SCORE_SIZE[1] - 14, SCORE_SIZE[2] - 14, 14), "#b0306a", ink.spot(0, -14, 40, 36, "#ff8fb8", 0.6)), SCORE_SIZE),
  score_mask = framed(ink.fill(box(SCORE_SIZE[1] - 4, SCORE_SIZE[2] - 4, 18), "#0c0428"), SCORE_SIZE),
  plaque = framed(ink.metal(box(326, 72, 34), ink.GOLD) .. ink.solid(box(306, 54, 26), "#4a0f4a") .. ink.both(ink.jewel(142, 0, 8, "#4fc8ff")), { 330, 76 }),
  award = framed(ink.metal(box(590, 200, 70), ink.GOLD) .. ink.solid(box(560, 172, 58), "#8a1a5a", ink.spot(0, -30, 250, 60, "#e0508a", 0.5)) .. ink.all(8, function(i) return ink.at(i * 62 - 279, 92, 0, ink.gem(0, 0, 9, octopus.LAMPS[i])) end), { 600, 220 }),
  words_slam = lettering.word("满贯大奖", 116, "orange"), words_run = lettering.word("四连大奖", 116, "violet"), words_award = lettering.word("总倍数", 56, "orange"),
}
for i, colour in ipairs(octopus.LAMPS) do
  pictures["cell_" .. i] = cell(colour)
  pictures["lantern_" .. i] = art.svg(46, 66, ("<g transform='translate(23 5)'>%s</g>"):format(octopus.lantern(colour).svg))
end

return { ["ZQ_OctopusPanel.prefab"] = marquee, ["ZQ_FishBetAwardPanel.prefab"] = award, ["OctopusMarquee.atlas"] = pictures }
