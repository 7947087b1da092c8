-- The board of the fly snake's game, the lights that call the snake, and the marks over the seats of others who play.

local creatures = require "creatures"
local fx = require "fx"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local seatResult = require "seat_result"
local snake = require "fly_snake"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local even, at, both = ink.even, ink.at, ink.both

local ATLAS = "SnakeBoard"
local JADE, STONE, EMBER, AQUA = "#1fb488", "#5a7a68", "#ff8a2a", "#7af8ff"

-- The board is laid out in its own steps, and shown larger.
local BOARD_AT, BOARD_SCALE = { -174, -62 }, 1.3
local COLUMNS, PITCH, ROW, FIRST = 10, 64, 74, { 288, -113 }
local BOXES = { [2] = 2, [10] = 2, [14] = 2, [19] = 1, [22] = 1, [26] = 2, [30] = 1, [33] = 1, [35] = 1, [39] = 3 }
local LADDERS, SNAKES = { { 5, 12 }, { 9, 27 }, { 18, 33 } }, { { 34, 20 }, { 24, 10 } }

local function placeOf(cell)
  local row, column = cell // COLUMNS, cell % COLUMNS
  return FIRST[1] - (row % 2 == 0 and column or COLUMNS - 1 - column) * PITCH, FIRST[2] + row * ROW
end

-- Pictures

local pictures = {}
local function drawn(name, drawing, scale) pictures[name] = ink.picture(drawing, scale or 1.4) end
local own = spritesOf(ATLAS)

-- A drawing that stands where it was drawn, with y downward.
local function laid(name, drawing, spec)
  local svg, left, top, width, height = ink.picture(drawing, 1.5)
  pictures[name] = svg
  return own(name, name, { width, height }, merge({ at = { left + width / 2, -top - height / 2 } }, spec))
end

local function framed(drawing) return fill("M-44 -46H44V42H-44Z", "#000000", 0) .. drawing end
local CHESTS = { { "#b0602a", ink.SILVER, "#35c8ff" }, { "#2a6ad0", ink.GOLD, "#ff5a7a" }, { ink.GOLD, "#fff0a0", "#b06bff" } }
for kind, colours in ipairs(CHESTS) do
  local wood, trim, gem = table.unpack(colours)
  local paint = kind == 3 and metal or solid
  local box = paint("M-34 0H34V30Q34 36 28 36H-28Q-34 36 -34 30Z", wood, line("M-34 12H34M-34 24H34", ink.dark(wood, 0.8), 2, 0.6)) .. both(metal("M20 -1H29V37H20Z", trim))
  local function lid(path) return paint(path, wood, both(line("M25 -40V10", trim, 9))) end
  drawn(("qp_snake_imgbox0%d_n"):format(kind), framed(box .. lid "M-36 2V-8Q-32 -30 0 -30Q32 -30 36 -8V2Z" .. metal("M-36 -3H36V4H-36Z", trim) .. ink.jewel(0, 4, 7, gem)))
  drawn(("qp_snake_imgbox0%d_open"):format(kind), framed(lid "M-34 -18Q-32 -44 0 -44Q32 -44 34 -18L30 0H-30Z" .. fill("M-30 -20H30V2H-30Z", "#3a1408")
    .. ink.all(7, function(i) return ink.gem(i * 8 - 32, -4 - i % 3 * 5, 8, i % 3 == 0 and gem or ink.GOLD) end) .. ink.glow(0, -12, 40, "#ffe98f", 0.6) .. box .. ink.jewel(0, 8, 7, gem)))
end

for i, colour in ipairs { "#3fa67c", "#2f8a92" } do
  drawn("cell_" .. i, solid("M-26 -30H26L30 -24V26L26 32H-26L-30 26V-24Z", colour, line("M-22 -24H22V24H-22Z", ink.light(colour), 1.8, 0.6) .. both(line("M10 -18q8 0 8 8", ink.light(colour), 2, 0.5))))
end
drawn("cell_jump", solid("M-26 -30H26L30 -24V26L26 32H-26L-30 26V-24Z", "#c85a8a", ink.glow(0, 0, 30, "#ffb0d0", 0.7)))
drawn("cell_box", solid("M-26 -30H26L30 -24V26L26 32H-26L-30 26V-24Z", "#e8a030", ink.glow(0, 0, 34, "#fff0a0", 0.8)))
drawn("piece", at(0, 0, 0, rig.still(creatures.beast { skin = "#ffa63a", belly = "#fff4dc", head = "cat", marks = "stripes", markColour = "#5a2a10", iris = "#35d49a" }), { -1, 1 }), 0.55)
drawn("emblem", snake.face, 0.8)
drawn("scroll", metal("M-26 -150H26V150H-26Z", STONE, ink.scales(-26, -150, 26, 150, 15, ink.light(JADE), 0.5)) .. metal("M-36 -166H36V-142H-36Z", ink.GOLD) .. metal("M-36 142H36V166H-36Z", ink.GOLD) .. ink.jewel(0, -100, 12, EMBER) .. ink.jewel(0, 100, 12, AQUA))
drawn("reel", metal("M-100 -96H100L112 -82V82L100 96H-100L-112 82V-82Z", ink.GOLD, line("M-92 -86H92M-92 86H92", "#fff4c0", 3)) .. fill("M-84 -76H84V76H-84Z", "#0c2a2c"))
drawn("pointer", metal("M-14 -16L16 0L-14 16Z", ink.RUBY))
drawn("pointer_right", metal("M14 -16L-16 0L14 16Z", ink.RUBY))

-- A ruin in the forest, behind everything.
local function leaves(x, y, turn, colour, length) return at(x, y, turn, ink.fan(7, solid(ink.tongue(length, length * 0.3, 8), colour, line(("M0 0V%g"):format(-length * 0.7), ink.dark(colour), 1.6)), -66, 66)) end
local STONES = ink.all(48, function(i)
  local row, column = (i - 1) // 8, (i - 1) % 8
  local left, top = column * 152 - 600 - row % 2 * 76, row * 104 - 312
  return fill(("M%g %gh144v96h-144Z"):format(left + 4, top + 4), i * 7 % 5 == 0 and "#2d7a62" or i % 3 == 0 and "#256a58" or "#2a7260", 0.55)
end)
local RUIN = "M-600 -312H600V312H-600Z"
drawn("ruin", ink.wash(RUIN, "#1d5a4c", "#0b2a30") .. ink.within(RUIN, STONES .. ink.glow(-180, -40, 520, "#5fffc0", 0.28) .. ink.glow(440, 0, 300, EMBER, 0.2)
  .. both(leaves(606, -320, 214, "#2f9a5a", 190) .. leaves(470, -326, 190, "#48b85a", 120) .. leaves(608, -150, 262, "#3aa860", 110))
  .. both(leaves(610, 322, -42, "#2a8a58", 150) .. leaves(480, 330, -14, "#3fae58", 90))), 0.8)
drawn("skull", snake.face, 1)
pictures.title = lettering.word("飞蛇秘宝", 58, "green")

-- Motions and effects

local function clip(name, tracks) return component "ClipPlayer" { clips = { { name = name, tracks = tracks } } } end
local function effect(name, what, spec) return area(name)(merge({ size = { 4, 4 }, depth = 30, active = false, what }, spec)) end

-- One flash, or with `loop` one after the other.
local function flashes(name, picture, colour, size)
  return fx.particles(name, picture, { startColor = colour, duration = 0.5, bursts = { { 0, 1 } }, speed = { 0, 0 }, size = { size, size }, life = { 0.5, 0.5 }, sizeOverLife = { 0.7, 1, 1.1 }, alphaOverLife = { 0, 1, 0 } })
end

-- Cells

local boxes = 0
local function cellNode(cell)
  local x, y = placeOf(cell - 1)
  local kind, name = BOXES[cell - 1], tostring(cell)
  if kind then
    boxes = boxes + 1
    name = "treasure" .. boxes
  end
  local jumps = false
  for _, jump in ipairs(merge(LADDERS, SNAKES)) do jumps = jumps or jump[1] == cell - 1 end
  local tile = kind and "cell_box" or jumps and "cell_jump" or "cell_" .. (cell % 2 + 1)
  return node(name) { at = { x, y }, area "cell" { size = { 60, 64 },
    clip("land", { track("", "position.y", { { 0, 0 }, { 0.08, -7 }, { 0.25, 3 }, { 0.35, 0 } }, "InOutSine"), track("", "scale", { { 0, 1, 1, 1 }, { 0.08, 1.06, 0.92, 1 }, { 0.25, 1, 1, 1 } }, "InOutSine") }),
    own("tile", tile, { 62, 66 }),
    kind and own("treasure_spr", ("qp_snake_imgbox0%d_n"):format(kind), { 58, 58 }, { at = { 0, 4 }, depth = 4 }) or label "number" { style = "caption", text = cell, fontSize = 24, size = { 50, 34 }, maxLines = 1 },
    effect("eff_num_lab_glow", { flashes("glow02", "glow", "#fff0a0", 110), flashes("glow03", "ring", AQUA, 84) }),
  } }
end

-- Ladders and snakes, drawn over the cells

local function between(from, to)
  local x, y = placeOf(from)
  local toX, toY = placeOf(to)
  return x, -y, toX, -toY
end

local function ladder(i)
  local x, y, toX, toY = between(table.unpack(LADDERS[i]))
  local length, turn = math.sqrt((toX - x) ^ 2 + (toY - y) ^ 2), math.deg(math.atan(toX - x, y - toY))
  local rungs = ink.all(math.floor(length / 17), function(rung) return cord(("M-10 %gH10"):format(-rung * 17), ink.GOLD, 4) end)
  return { laid("ladder_" .. i, at(x, y, turn, rungs .. both(cord(("M11 0V%g"):format(-length), "#e07a2a", 6)) .. both(spot(11, -length, 5, 5, ink.GOLD) .. spot(11, 0, 5, 5, ink.GOLD))), { depth = 2, alpha = 0.94 }),
    effect("eff_ladder_obj" .. i, fx.glitter("#ffe27a", math.abs(toX - x) + 40, math.abs(toY - y) + 30, 50), { at = { (x + toX) / 2, -(y + toY) / 2 } }) }
end

local function serpent(i)
  local x, y, toX, toY = between(table.unpack(SNAKES[i]))
  local colour = i == 1 and "#e8486a" or "#8a5af0"
  local length = math.sqrt((toX - x) ^ 2 + (toY - y) ^ 2)
  local acrossX, acrossY = (toY - y) / length, (x - toX) / length
  local path = each(41, function(step)
    local t = (step - 1) / 40
    local wave = 13 * math.sin(t * math.pi * math.floor(length / 62 + 0.5)) * math.min(1, 6 * t)
    return ("%s%.1f %.1f"):format(step == 1 and "M" or "L", x + (toX - x) * t + acrossX * wave, y + (toY - y) * t + acrossY * wave)
  end)
  path = table.concat(path)
  local eye = fill("M3 0L14 -7Q14 4 6 4Z", "#fff2a0") .. line("M10 -4V2", ink.LINE, 2) .. line("M2 -1L16 -9", ink.LINE, 2.4)
  local head = line("M0 22V34l-5 7m5 -7l5 7", "#ff3a5a", 2.6) .. solid(even "0,-22 13,-18 23,-3 15,8 7,23 0,25", colour, ink.scales(-24, -24, 24, -8, 8, ink.dark(colour), 0.7) .. fill("M0 -16L5 -8L0 0L-5 -8Z", ink.GOLD)) .. both(eye .. line("M3 19L5 16", ink.LINE, 1.8))
  local body = cord(path, colour, 13) .. line(path, ink.light(colour), 4, 0.7) .. spot(toX, toY, 4, 4, colour) .. at(x, y, math.deg(math.atan(toX - x, y - toY)) + 180, head)
  return node("snake_obj" .. i) { area "snake_spr1" { size = { 4, 4 }, laid("serpent_" .. i, body, { depth = 2, alpha = 0.96 }),
    effect("eff_snake_obj" .. i, fx.group("swallow", { fx.smoke("#c0ffd8", 70), fx.ring(colour, 170, 3), fx.sparks(colour, 90, 24) }), { at = { x, -y } }) } }
end

-- What a box holds, held up over the board. Its lid bursts open after a second.

local function resultBox(kind)
  local name = "qp_snake_imgbox0" .. kind
  local shake = each(16, function(i) return { i * 0.05, i % 2 == 0 and 7 or -7 } end)
  return area("eff_box00" .. kind) { size = { 4, 4 }, at = { 0, 16 }, component "SkeletonPlayer" { clips = { { name = "animation", length = 2.6, tracks = {
      track("box", "scale", { { 0, 0.2, 0.2, 1 }, { 0.25, 1.1, 1.1, 1 }, { 0.35, 1, 1, 1 }, { 0.95, 1, 1, 1 }, { 1.05, 1.3, 1.3, 1 }, { 1.25, 1.1, 1.1, 1 } }, "InOutSine"),
      track("box", "rotation.z", merge({ { 0, 0 }, { 0.35, 0 } }, each(shake, function(key) return { key[1] + 0.3, key[2] } end), { { 1.15, 0 } })),
      track("box/closed", "active", { { 0, 1 }, { 1, 1 }, { 1.01, 0 } }, "InOutSine"), track("box/open", "active", { { 0, 0 }, { 1, 0 }, { 1.01, 1 } }, "InOutSine"),
      track("burst", "active", { { 0, 0 }, { 1, 0 }, { 1.01, 1 } }, "InOutSine") } } } },
    area "box" { size = { 4, 4 }, own("closed", name .. "_n", { 190, 190 }, { depth = 12 }), own("open", name .. "_open", { 190, 190 }, { depth = 12, active = false }) },
    area "burst" { size = { 4, 4 }, depth = 31, active = false, kind == 3 and fx.goldBurst(620) or fx.goldBurst(360) },
  }
end

local result = area "resultObj" { size = { 4, 4 },
  effect("eff_halo", fx.sunburst("#ffe27a", 420), { depth = 10, at = { 0, 16 } }),
  area "anim_obj" { size = { 4, 4 }, each(3, resultBox) },
  label "result_num_lab" { style = "gold", text = "0", fontSize = 66, size = { 260, 84 }, maxLines = 1, depth = 34, at = { 0, 96 },
    component "ScaleTween" { from = { 0.2, 0.2, 1 }, to = { 1, 1, 1 }, duration = 0.25, method = "BounceIn" },
    component "PositionTween" { from = { 0, 20, 0 }, to = { 0, 96, 0 }, duration = 0.3, method = "EaseOut" } },
  area "scaleObj" { size = { 4, 4 }, at = { 0, 194 }, component "ScaleTween" { from = { 1.7, 1.7, 1 }, to = { 1, 1, 1 }, duration = 0.6, method = "BounceIn" },
    sprite "plate" { picture = "card", size = { 264, 58 }, depth = 5 },
    label "caption" { style = "caption", text = "得分", fontSize = 22, at = { -98, 0 }, depth = 6 },
    label "times_num_lab" { style = "gold", text = "00000", fontSize = 40, size = { 176, 52 }, maxLines = 1, at = { 26, 0 }, depth = 6 } },
}

local board = node "panel_obj" { at = BOARD_AT, scale = { BOARD_SCALE, BOARD_SCALE },
  sprite "ground" { picture = "well", size = { 672, 330 }, at = { 0, -2 }, color = "#a0ffd0" },
  node "cell_obj" { each(COLUMNS * 4, cellNode) },
  node "ladder_obj" { each(#LADDERS, ladder) },
  each(#SNAKES, serpent),
  area "chess" { size = { 4, 4 }, at = { 288, -100 }, area "chess_spr" { size = { 4, 4 },
    clip("hop", { track("", "scale", { { 0, 1, 1, 1 }, { 0.08, 1.12, 0.86, 1 }, { 0.2, 0.92, 1.12, 1 }, { 0.32, 1, 1, 1 } }, "InOutSine"), track("", "rotation.z", { { 0, 0 }, { 0.12, -12 }, { 0.3, 6 }, { 0.4, 0 } }, "InOutSine") }),
    sprite "shade" { picture = "glow", size = { 66, 24 }, at = { 0, -18 }, color = "#000000", alpha = 0.5, depth = 7 },
    own("figure", "piece", { 74, 56 }, { at = { 0, 6 }, depth = 8 }) } },
  node "decorate_obj" {
    effect("eff_qp_snake_bg", fx.group("score", { fx.burst("#ffe27a", 420), fx.sparks("#ffb52e", 240, 40) }), { at = { 0, 194 } }),
    effect("eff_qp_snake_bg01", fx.group("ribbon", { fx.goldBurst(900), fx.glitter("#ff5a7a", 760, 300, 60), fx.glitter(AQUA, 760, 300, 60) })),
  },
  result,
}

-- The reel, between two stone scrolls and under the snake's head

local REEL_HEIGHT = 50 -- as the reel's class has it

local function scroll(name, side, letter)
  local function sparks(more, colour) return effect(("mars_%s%s"):format(letter, more), fx.glitter(colour, 60, 280, 40)) end
  return own(name, "scroll", { 58, 262 }, { at = { side * 136, 24 },
    node("eff_decorate_spr_" .. letter) { effect("wenli_" .. letter, with(fx.fire(JADE, 50, 130), { at = { 0, -60 } })), sparks("", EMBER), sparks("00", "#ffe27a") },
    effect("eff_eye_" .. letter, { with(fx.flash(EMBER, 150), { at = { 0, 78 } }), with(fx.ring(EMBER, 120), { at = { 0, 78 } }) }),
  })
end

local reel = area "lott_panel" { size = { 4, 4 }, at = { 0, 8 },
  own("frame", "reel", { 216, 186 }),
  panel "window" { depth = 41, clipping = true, clipRegion = { 0, 0, 156, 142 },
    each(6, function(i) return label("Label_" .. i - 1) { style = "caption", text = i, fontSize = 40, size = { 100, REEL_HEIGHT }, maxLines = 1, at = { 0, (i - 1) * REEL_HEIGHT } } end) },
  panel "front" { depth = 42, label "result_step_lab" { style = "gold", text = "1", fontSize = 68, size = { 120, 84 }, maxLines = 1 } },
  area "selected_spr" { size = { 4, 4 }, own("left", "pointer", { 30, 32 }, { at = { -92, 0 }, depth = 8 }), own("right", "pointer_right", { 30, 32 }, { at = { 92, 0 }, depth = 8 }),
    effect("eff_selected_grow", fx.group("ready", { fx.glow(EMBER, 220), fx.glitter(EMBER, 150, 130, 26) })),
    effect("eff_selected_stop", fx.group("stop", { fx.flash("#ffe27a", 230), fx.ring("#ffe27a", 240, 2) })) },
}

local function headLight(name, x, y, size) return area("snake_head_" .. name) { size = { 4, 4 }, at = { x, y }, depth = 12, fx.glow(name:find "02" and AQUA or EMBER, size) } end

local lottery = node "lott_obj" { at = { 434, -36 },
  scroll("decorate_spr3", 1, "r"), scroll("decorate_spr4", -1, "l"),
  reel,
  node "eff_lott" { at = { 0, 184 },
    area "eff_snack_head" { size = { 4, 4 }, component "SkeletonPlayer" { clips = { { name = "animation", length = 1.6, tracks = {
        track("head", "scale", { { 0, 1, 1, 1 }, { 0.5, 0.92, 0.92, 1 }, { 0.8, 1.2, 1.2, 1 }, { 1.3, 1.14, 1.14, 1 }, { 1.6, 1, 1, 1 } }, "InOutSine"),
        track("head", "rotation.z", { { 0, 0 }, { 0.3, 6 }, { 0.5, -6 }, { 0.8, 0 } }, "InOutSine") } } } },
      own("head", "skull", { 206, 190 }, { depth = 9 }) },
    headLight("L01", -28, -6, 46), headLight("L02", -28, -6, 28), headLight("R01", 28, -6, 46), headLight("R02", 28, -6, 28),
    effect("snake_head_fire01", fx.group("breath", { with(fx.fire(EMBER, 110, 170), { at = { 0, -70 }, rotation = 180 }), fx.sparks("#ffe27a", 160, 40) })),
  },
  label "remain_times_lab" { style = "caption", text = "剩余次数:4", fontSize = 26, at = { 0, -132 } },
  button "start_btn" { text = "掷 骰", look = "orange", size = { 232, 84 }, at = { 0, -200 },
    node "eff_start" { effect("start_L", fx.glitter("#ffe27a", 40, 70, 16), { at = { -110, 0 } }), effect("start_r", fx.glitter("#ffe27a", 40, 70, 16), { at = { 110, 0 } }) } },
}

local game = panel { depth = 40,
  backdrop { alpha = 0.74 },
  texture "rays" { picture = "level_rays", size = { 1200, 1200 }, color = "#5fffc0", alpha = 0.3, spinning(30) },
  sprite "frame" { picture = "frame", size = { 1236, 664 }, at = { 0, -18 }, color = "#b0ffd8" },
  own("ruin", "ruin", { 1204, 632 }, { at = { 0, -18 } }),
  own("title", "title", { 290, 87 }, { at = { 0, 306 }, pulsing(1.04, 0.7) }),
  lottery, board,
}

-- The lights of the runes. Each is lit by a ball that flies there from its rune.

local RUNES = { { "#ffb52e", { -210, 20 } }, { AQUA, { 210, 20 } }, { "#ff5a7a", { -300, -170 } }, { "#b08aff", { 300, -170 } } }
local CALL_AT = { 0, 246 }

for i, rune in ipairs(RUNES) do
  local signs = { "M0 -16V16M-12 -6L0 -16L12 -6M-10 10H10", "M-12 -14L12 14M12 -14L-12 14M0 -18V-6", "M-12 12Q0 -34 12 12M-8 0H8", "M-12 -12H12L-12 12H12" }
  drawn("rune_" .. i, metal(even "0,-31! 25,-15 25,15 0,31!", rune[1]) .. line(signs[i], "#ffffff", 4.5) .. ink.glow(0, 0, 32, rune[1], 0.4))
end
drawn("socket", solid(even "0,-31! 25,-15 25,15 0,31!", "#34483e", line(even "0,-22! 17,-11 17,11 0,22!", "#5a7a68", 2)))

local function lightPlace(i) return { i * 78 - 195, 0 } end
local call = panel { depth = 12, node "row" {}, node "lights" {},
  sprite "plaque" { picture = "pill", size = { 372, 76 }, at = CALL_AT, color = "#a0ffd0" },
  each(#RUNES, function(i) return own("socket_" .. i, "socket", { 52, 62 }, { at = offset(CALL_AT, lightPlace(i)) }) end),
  each(#RUNES, function(i) return own("light_" .. i, "rune_" .. i, { 66, 66 }, { at = offset(CALL_AT, lightPlace(i)), pulsing(1.06, 0.6) }) end),
  each(#RUNES, function(i)
    local place = offset(CALL_AT, lightPlace(i))
    return area("lightBallEff_" .. i) { size = { 4, 4 }, at = place, depth = 30,
      component "PositionTween" { from = vec3(RUNES[i][2]), to = vec3(place), duration = 0.8, method = "EaseInOut" },
      fx.glow(RUNES[i][1], 80), fx.glitter(RUNES[i][1], 40, 40, 30) }
  end),
  area "successEff" { size = { 4, 4 }, at = CALL_AT, depth = 31, fx.burst("#5fffc0", 460), fx.glitter("#ffe27a", 340, 70, 40) },
}

local small = panel { depth = 22, each(4, function(i) return area("part_" .. i - 1) { size = { 236, 62 }, seatResult(own("snake", "emblem", { 92, 84 }), "寻宝中…", "Sprite", "result_lab", "倍") } end) }

return {
  ["ZQ_SpeFishSnakePanel.prefab"] = game,
  ["ZQ_CallSnakePanel.prefab"] = call,
  ["ZQ_SmallSnakePanel.prefab"] = small,
  [ATLAS .. ".atlas"] = pictures,
}
