-- The thunder god's board: ten coins, eight levels, three lamps, and his mark over the other seats.

local heads = require "heads"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local seatGold = require "seat_gold"
local thor = require "thor"
local solid, metal, line, spot, fill, at, both = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.at, ink.both

local LEVELS, COINS, LIVES, COLUMNS = { 20, 30, 50, 80, 100, 200, 500, 1000 }, 10, 3, 5
local COIN, COIN_GAP, MIDDLE = 122, { 136, 146 }, -36
local FIRST_LEVEL, LEVEL_STEP = -558, 65 -- where the class puts the mark of the level

local own = spritesOf "ThorBoard"

-- A coin turns half around, and shows another face.
local FACES = { "cover", "hammer", "sword", "skull" }
local HALF = 0.12
local function turnTo(name, face)
  local tracks = { track("", "scale", { { 0, 1, 1, 1 }, { HALF, 0.05, 1.12, 1 }, { 0.26, 1.1, 1.1, 1 }, { 0.36, 1, 1, 1 } }), track("", "position.y", { { 0, 0 }, { 0.14, 22 }, { 0.3, 0 } }) }
  for _, other in ipairs(FACES) do
    local before, after = other == "cover" and 1 or 0, other == face and 1 or 0
    tracks[#tracks + 1] = track(other, "active", { { 0, before }, { HALF, before }, { HALF + 0.01, after } })
  end
  return { name = name, tracks = tracks }
end

local function flash(name, colour, size)
  return node(name) { active = false, sprite "light" { picture = "glow", size = { size, size }, color = colour, depth = 9, playing { track("", "alpha", { { 0, 0 }, { 0.14, 1 }, { 0.5, 0 } }), track("", "scale", { { 0, 0.5 }, { 0.5, 1.2 } }) } } }
end

local function trail(name, colour)
  return node(name) { active = false, sprite "light" { picture = "glow", size = { 92, 92 }, color = colour, depth = 30 }, sprite "star" { picture = "sparkle", size = { 62, 62 }, depth = 31, spinning(0.6) },
    particles("tail", 20, { loop = true, rate = 60, worldSpace = true, startColor = colour, speed = { 0, 40 }, life = { 0.25, 0.45 }, size = { 22, 44 }, sizeOverLife = { 1, 0 } }) }
end

local function coin(i)
  local column, row = (i - 1) % COLUMNS, (i - 1) // COLUMNS
  return node("chess" .. i - 1) { at = { (column - (COLUMNS - 1) / 2) * COIN_GAP[1], (0.5 - row) * COIN_GAP[2] },
    node "eff_ZQ_thorPanel_fanzhuan_ani" { node "jinbi_jin" {
      component "ClipPlayer" { playOnEnable = true, clips = { turnTo("jinbi_chui_b", "cover"), turnTo("jinbi_chui_z", "hammer"), turnTo("jinbi_jian_z", "sword"), turnTo("jinbi_kulou_z", "skull") } },
      each(FACES, function(face) return own(face, "coin_" .. face, { COIN, COIN }, { depth = 8, active = face == "cover" }) end) } },
    node "eff_ZQ_thorPanel_fanzhuan_tx" { flash("eff_jinbi_jian_b", palette.lagoon, 170), flash("eff_jinbi_jian_z", palette.gold, 230), flash("eff_jinbi_kulou_z", "#5cff6a", 230) },
    label "chessBetLab" { style = "gold", text = "x20", fontSize = 36, size = { 122, 46 }, maxLines = 1, at = { 0, -40 }, active = false, depth = 12, playing { track("", "scale", { { 0, 1.6 }, { 0.2, 1 } }, "OutBack") } },
    trail("eff_ZQ_thorPanel_tuowei_green", "#5cff6a"), trail("eff_ZQ_thorPanel_tuowei_jinse", palette.gold),
  }
end

local function lamp(i)
  return node("liftLight" .. i - 1) { at = { (i - 2) * 74, 0 },
    own("out", "lamp_out", { 70, 92 }, { depth = 6 }),
    own("lightBurnOut", "lamp_lit", { 70, 92 }, { depth = 7, sprite "glow" { picture = "glow", size = { 110, 110 }, color = thor.STORM, alpha = 0.6, depth = 6, pulsing(1.15, 0.5) } }),
    node "eff_ZQ_thorPanel_icon_dian" { active = false, flash("flash", "#5cff6a", 200),
      particles("smoke", 20, { sprite = "bubble", blend = "Alpha", loop = true, rate = 4, direction = 90, spread = 30, speed = { 20, 46 }, startColor = "#5a6478", life = { 0.6, 1 }, size = { 10, 22 }, alphaOverLife = { 0, 0.8, 0 } }) },
  }
end

local function level(value, i)
  return label("betLab" .. i - 1) { style = i > 5 and "gold" or "caption", text = "x" .. value, fontSize = 24 + i, at = { 0, FIRST_LEVEL + LEVEL_STEP * (i - 1) }, depth = 8 }
end

local function glory(name, colour, rate)
  return node(name) { active = false, sprite "light" { picture = "glow", size = { 620, 260 }, at = { MIDDLE, 222 }, color = colour, depth = 3, pulsing(1.12, 0.3) },
    with(particles("sparks", 20, { loop = true, rate = rate, area = { 360, 60 }, startColor = colour, speed = { 40, 160 }, life = { 0.5, 0.9 }, size = { 24, 56 }, sizeOverLife = { 0, 1, 0 } }), { at = { MIDDLE, 222 } }) }
end

local function side(name, look, text, picture, x)
  return button(name) { look = look, text = text, size = { 232, 84 }, fontSize = 34, at = { x, -256 }, depth = 6, own("emblem", picture, { 84, 84 }, { at = { -112, 6 }, depth = 8 }) }
end

-- He is mirrored, so that his hammer stays clear of the board.
local host = area "host" { size = { 10, 10 }, at = { -486, -84 }, depth = 4, scale = { -0.84, 0.84 },
  component "ClipPlayer" { playOnEnable = true, clips = rig.clips(thor.figure, { "swim0" }) }, (rig.nodes(thor.figure, { atlas = "figure_1517", byDepth = true })) }

local function whole(name, from, to, seconds)
  return { name = name, tracks = { track("", "alpha", { { 0, from }, { seconds, to } }), track("", "scale", { { 0, 0.6 + 0.4 * from }, { seconds, 0.6 + 0.4 * to } }, from < to and "OutBack" or "InBack") } }
end

local board = panel { depth = 41, component "UIUnasked" {},
  component "ClipPlayer" { clips = { whole("eff_ZQ_ThorPanel_cx", 0, 1, 0.5), whole("eff_ZQ_ThorPanel_xs", 1, 0, 0.4) } },
  backdrop {},
  sprite "storm" { picture = "glow", size = { 1500, 900 }, color = "#2a5ad8", alpha = 0.5 },
  own("hall", "hall", { 760, 420 }, { at = { MIDDLE, 0 }, depth = 2 }),
  own("title", "title", { 300, 96 }, { at = { MIDDLE, 314 }, depth = 6, pulsing(1.04, 0.7) }),
  host,
  node "liftContent" { at = { -510, 256 }, own("beam", "beam", { 270, 40 }, { at = { 0, 44 }, depth = 5 }), each(LIVES, lamp) },
  node "gameContent" {
    glory("eff_ZQ_thorPanel_glow_lv2", palette.violet, 20), glory("eff_ZQ_thorPanel_glow_lv3", palette.gold, 46),
    own("total", "plaque", { 380, 84 }, { at = { MIDDLE, 228 }, depth = 5 }),
    label "totalCaption" { style = "caption", text = "总倍数", fontSize = 24, at = { MIDDLE - 124, 228 }, depth = 7 },
    label "betLab" { style = "gold", text = "0", fontSize = 50, size = { 210, 70 }, maxLines = 1, at = { MIDDLE + 46, 229 }, depth = 7,
      node "eff_ZQ_thorPanel_beishu" { active = false, flash("flash", thor.STORM, 360), particles("sparks", 20, { bursts = { { 0, 26 } }, startColor = thor.STORM, speed = { 200, 560 }, drag = 2, life = { 0.3, 0.7 }, size = { 24, 52 }, sizeOverLife = { 1, 0 } }) } },
    node "chessContent" { at = { MIDDLE, 0 }, each(COINS, coin) },
  },
  node "betContent" { at = { 524, 330 },
    own("column", "column", { 190, 600 }, { at = { 0, -330 }, depth = 3 }),
    own("betSelect", "choice", { 184, 66 }, { at = { -4, FIRST_LEVEL }, depth = 5, component "PositionTween" { duration = 0.6, method = "EaseInOut", enabled = false },
      node "eff_ZQ_thorPlanel_select" { active = false, flash("flash", palette.gold, 260) } }),
    node "betContent" { each(LEVELS, level) },
  },
  node "BtnContent" { side("blueBtn", "blue", "神锤", "coin_hammer", MIDDLE - 214), side("redBtn", "red", "圣剑", "coin_sword", MIDDLE + 262) },
  sprite "clock" { picture = "disc_violet", size = { 96, 96 }, at = { MIDDLE, -256 }, depth = 6, label "secondLab" { style = "title", text = "10s", fontSize = 36, depth = 7 } },
  sprite "rule" { picture = "tip", size = { 400, 40 }, at = { MIDDLE, -328 }, depth = 5, label "hint" { style = "dim", text = "选择一方，翻开金币；骷髅会熄灭神灯", depth = 6 } },
}

-- Pictures

local framed = ink.framed

local function face(colour, emblem)
  local runes = ink.all(12, function(i) return at(0, 0, i * 30, line("M-4 -50v9m0 -6l6 -3m-6 6l6 -3", ink.light(colour, 0.5), 2, 0.8)) end)
  return framed(metal(ink.oval(0, 0, 59), ink.GOLD) .. solid(ink.oval(0, 0, 51), colour, runes) .. line(ink.oval(0, 0, 38), ink.light(colour), 2, 0.7) .. emblem, COIN, COIN)
end

local sword = metal(ink.even "0,-76! 9,-58! 8,20! 0,20!", "#dfe8f6", line("M0 -66V18", "#ffffff", 2)) .. metal(ink.even "0,20! 28,16! 28,27! 0,30!", ink.GOLD) .. ink.cord("M0 32V52", "#7a1f2a", 7) .. ink.gem(0, 58, 7, ink.RUBY)
local bolt = fill("M8 -36L-20 6H-3L-10 38L20 -8H3Z", thor.STORM) .. line("M8 -36L-20 6H-3L-10 38L20 -8H3Z", "#eaffff", 3)
local skull = heads.faces.skull("#e6ffe0")[1] .. both(spot(18, 4, 7, 7, "#5cff6a"))

local function lantern(lit)
  local sign = lit and at(0, 6, 0, fill("M4 -18L-10 4H-1L-5 18L10 -4H1Z", "#ffffff")) or line("M-8 -8L2 4L-4 10L8 22", "#151a2c", 2.5)
  return framed(line("M0 -44V-30", ink.GOLD, 4) .. metal(ink.even "0,-34! 16,-26 24,-16! 0,-14!", "#a9bbd8") .. solid(ink.even "0,-15! 22,-15! 26,8 20,28! 0,28!", lit and thor.STORM or "#39415a", sign)
    .. metal(ink.even "0,27! 26,27! 20,40! 0,42!", "#a9bbd8"), 70, 92)
end

local function stone(width, height, colour)
  local x, y, cut = width / 2 - 8, height / 2 - 8, math.min(22, height / 4)
  local outline = ("M%g %gH%gL%g %gV%gL%g %gH%gL%g %gV%gZ"):format(-x + cut, -y, x - cut, x, -y + cut, y - cut, x - cut, y, -x + cut, -x, y - cut, -y + cut)
  return ink.wash(outline, ink.light(colour, 0.15), ink.dark(colour, 0.7)) .. line(outline, ink.edge(ink.GOLD), 15) .. line(outline, ink.GOLD, 9) .. line(outline, "#fff4c0", 2)
end

local knots = ink.all(10, function(i) return both(line(("M%d -186q18 12 36 0m-36 10q18 -12 36 0M%d 176q18 12 36 0m-36 10q18 -12 36 0"):format(i * 34 - 26, i * 34 - 26), thor.STORM, 2.4, 0.5)) end)
local sockets = ink.all(COINS, function(i)
  local x, y = ((i - 1) % COLUMNS - 2) * COIN_GAP[1], ((i - 1) // COLUMNS - 0.5) * COIN_GAP[2]
  return spot(x, y, 65, 65, "#0a1230", 0.75) .. line(ink.oval(x, y, 65), "#6f8ad8", 2.5, 0.7)
end)
local tag = ink.even "0,-24! 72,-24 82,0 72,24 0,24!"

return {
  ["ZQ_ThorPanel.prefab"] = board,
  ["ZQ_SmallThorPanel.prefab"] = seatGold(own("hammer", "coin_hammer", { 84, 84 }), "翻棋中…", "part_"),
  ["ThorBoard.atlas"] = {
    hall = framed(stone(760, 420, "#34508f") .. knots .. sockets, 760, 420),
    column = framed(stone(190, 600, "#34508f") .. ink.all(7, function(i) return line(("M-66 %dH66"):format(i * LEVEL_STEP - 260), "#6f8ad8", 2, 0.5) end), 190, 600),
    plaque = framed(stone(380, 84, "#24306a"), 380, 84),
    beam = framed(metal(ink.even "0,-10! 118,-10! 128,0! 118,10! 0,10!", ink.GOLD), 270, 40),
    choice = framed(line(tag, palette.gold, 14, 0.35) .. ink.wash(tag, "#ffd24a", "#c8502a") .. line(tag, "#fff4c0", 3.5), 184, 66),
    title = lettering.word("雷神翻棋", 64, "blue"),
    coin_cover = face("#4a5a88", bolt),
    coin_hammer = face("#2470e0", at(0, 20, 18, thor.hammer(), 0.52)),
    coin_sword = face("#d8283a", at(0, 4, 18, sword, 0.66)),
    coin_skull = face("#2a4a34", at(0, 0, 0, skull, 0.72)),
    lamp_lit = lantern(true),
    lamp_out = lantern(false),
  },
}
