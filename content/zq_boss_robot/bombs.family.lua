-- The bombs that the robot leaves behind, and the marks over the seats of others who defuse theirs.

local fx = require "fx"
local ink = require "ink"
local lettering = require "lettering"
local robot = require "robot"
local seatResult = require "seat_result"
local vault = require "vault"
local solid, metal, line, fill, spot, cord, at, both, oval, even = ink.solid, ink.metal, ink.line, ink.fill, ink.spot, ink.cord, ink.at, ink.both, ink.oval, ink.even

local STEEL, DARK, RED, BLUE, BRASS = "#aab8cc", "#39435e", "#f0303c", "#2f9cff", "#ffb52e"
local ATLAS = "BombDisposal"
-- The code places the bombs, and shifts the ring by as much as `RING_AT`: in steps of `SCALE`, from `BOMBS_AT`.
local BOMB_PLACES = { { -255.5, 7.3 }, { 255.5, 7.3 }, { -255.5, -140 }, { 255.5, -140 } }
local GREAT_PLACE = { 0, -34 }
local RING_AT = { 255.5, 7.3 }
local BOMBS_AT, SCALE = { 0, 86 }, 1.5
local VAULT, GEAR, WRECK, GREAT_WRECK = { 1240, 724 }, { 480, 480 }, { 240, 140 }, { 350, 250 } -- sizes of pictures
local LAST_DEPTH = 40

local function onScreen(place) return { BOMBS_AT[1] + place[1] * SCALE, BOMBS_AT[2] + place[2] * SCALE } end
local GREAT_AT = onScreen(GREAT_PLACE)

-- Pictures

local pictures = {}
local function drawn(name, drawing, scale) pictures[name] = ink.picture(drawing, scale or 1.8) end
local own = spritesOf(ATLAS)

local function stick(y) return metal(("M-92 %gH92V%gH-92Z"):format(y - 17, y + 17), "#e0402e", line(("M-92 %gH92"):format(y + 8), ink.dark "#e0402e", 4)) .. both(metal(("M78 %gH92V%gH78Z"):format(y - 17, y + 17), BRASS)) end
drawn("bomb", stick(-30) .. stick(30) .. stick(0) .. both(metal("M50 -52H66V52H50Z", DARK)) .. metal("M-36 -56H36V56H-36Z", STEEL, line("M-28 -46H28V46H-28Z", ink.dark(STEEL), 3)))
drawn("dial", metal(oval(0, 0, 27), BRASS) .. fill(oval(0, 0, 21), "#fff6dc") .. ink.fan(8, line("M0 -19V-14", DARK, 3)) .. line("M0 4L9 -13", RED, 5) .. ink.gem(0, 0, 5, RED))
drawn("great_bomb", ink.glow(0, 0, 150, "#ff5a2a", 0.5) .. both(metal("M84 -26H118V26H84Z", BRASS)) .. solid(oval(0, 0, 102), "#3a3f66", both(line("M0 -98Q64 -60 64 0T0 98", "#262a48", 4))) .. metal("M-102 -12H102V12H-102Z", BRASS)
  .. metal("M-26 -126H26V-94H-26Z", STEEL) .. metal(oval(0, 0, 58), STEEL) .. fill(oval(0, 0, 47), "#181c34"))
drawn("great_dial", both(ink.glow(19, -8, 18, "#ff5a2a", 0.8) .. fill("M6 -14L32 -20L28 0L8 -2Z", "#ff5a2a")) .. metal("M-24 14H24L18 30H-18Z", STEEL, line("M-10 14V30M0 14V30M10 14V30", DARK, 3)))
local function wire(path, colour) return cord(path, colour, 9) end
drawn("wire_upper", wire("M0 0C-18 -42 -52 -46 -62 -8", RED))
drawn("wire_lower", wire("M0 0C-8 26 20 44 46 24", RED))
drawn("wire_upper_blue", wire("M0 0C18 -42 52 -46 62 -8", BLUE))
drawn("wire_lower_blue", wire("M0 0C8 26 -20 44 -46 24", BLUE))
drawn("blade", metal(ink.blob "-6,0! 8,-4 14,-78! 2,-92! -8,-40", STEEL) .. cord("M0 6C-10 20 -34 26 -30 50C-26 70 2 62 4 40Z", "#ff8a2a", 8) .. ink.gem(1, 0, 5, DARK))
drawn("ring", ink.glow(0, 0, 150, "#ffe27a", 0.5) .. line("M-108 -40V-66H-74M74 -66H108V-40M108 40V66H74M-74 66H-108V40", "#3a1a08", 15) .. line("M-108 -40V-66H-74M74 -66H108V-40M108 40V66H74M-74 66H-108V40", "#ffe27a", 9))
drawn("cell", metal("M-44 -13H44V13H-44Z", "#4aff8a", line("M-30 -13V13M-10 -13V13M10 -13V13M30 -13V13", "#0a8a4a", 3)))
drawn("cell_slot", metal("M-52 -20H52V20H-52Z", DARK) .. fill("M-45 -14H45V14H-45Z", "#141828"))
drawn("emblem", robot.face, 0.8)
local function cutter(colour) return metal(even "0,-46! 96,-46! 112,0 96,46! 0,46!", colour, both(line("M82 -34Q96 0 82 34", ink.light(colour), 4, 0.6))) .. at(0, 0, 90, cord("M-26 -46C-26 -10 26 10 26 46", ink.light(colour, 0.3), 10)) .. at(0, 6, 34, metal("M-5 0H5V-40H-5Z", STEEL)) .. at(0, 6, -34, metal("M-5 0H5V-40H-5Z", STEEL)) end
drawn("cut_red", cutter(RED))
drawn("cut_blue", cutter(BLUE))

-- What an explosion leaves.
local function scorch(size)
  local rx, ry = size[1] * 0.46, size[2] * 0.42
  return fill(ink.box(size[1], size[2], 0), "#000000", 0) .. ink.all(4, function(i) return spot(0, 4, rx - i * rx * 0.14, ry - i * ry * 0.14, "#120a0c", 0.3) end) .. ink.fan(9, spot(0, -ry * 0.8, 7, ry * 0.2, "#120a0c", 0.4))
end
local function shred(x, y, turn, size, colour) return at(x, y, turn, metal("M-22 8L-16 -10L4 -16L22 -6L12 2L18 12L-4 8Z", colour), size) end
drawn("wreck", scorch(WRECK) .. shred(-52, 20, -14, 1.3, "#7a3026") .. shred(54, 22, 24, 1.2, "#7a3026") .. shred(-14, 26, 8, 1.5, "#5a6478") .. shred(26, -8, -40, 0.9, "#5a6478") .. at(6, 4, 20, metal(oval(0, 0, 22), "#8a6a30") .. fill(oval(0, 0, 16), "#3a3030") .. line("M0 0L-6 -12M0 0L12 6", "#c8b890", 3))
  .. cord("M-30 10Q-60 -30 -74 -14", "#5a2024", 7) .. cord("M30 14Q56 -22 82 -2", "#24405e", 7))
drawn("great_wreck", scorch(GREAT_WRECK) .. solid(ink.blob "-102,0! -84,-34! -60,-10! -34,-44! -8,-8! 22,-38! 44,-6! 74,-32! 102,0! 88,54 40,94 0,102 -44,94 -90,54", "#2a2c44", ink.glow(0, 0, 90, "#ff5a2a", 0.9) .. line("M-78 22L-44 40L-16 26L22 52L50 34L80 44", "#1a1c30", 5))
  .. shred(-96, -46, -30, 1.7, "#3a3f66") .. shred(92, -52, 40, 1.6, "#3a3f66") .. shred(16, -76, 80, 1.3, "#8a6a30") .. shred(-128, 60, 12, 1.5, "#8a6a30") .. shred(126, 66, -20, 1.4, STEEL))

drawn("plate", metal(ink.box(436, 88, 16), STEEL, both(metal(oval(204, 0, 6), DARK))) .. fill(ink.box(388, 68, 10), "#0a1226") .. ink.wash(ink.box(388, 30, 10), "#20406a") .. line(ink.box(388, 68, 10), "#5ff5ff", 3, 0.8), 1)
pictures.vault, pictures.gear = ink.framed(vault.board, table.unpack(VAULT)), ink.framed(vault.gear, table.unpack(GEAR))
pictures.title = lettering.word("拆弹行动", 56, "orange")

-- Effects

-- An effect of the figures among the widgets.
local function effect(name, what, spec) return area(name)(merge({ size = { 4, 4 }, depth = LAST_DEPTH, active = false, what }, spec)) end

-- Scissors close in on the wire, and its two pieces part.
local function cutting(name, side, colour)
  local function piece(picture, turn) return own(picture, picture, { 66, 54 }, { at = { 66 * side, 0 }, rotation = turn, alpha = 0, depth = LAST_DEPTH }) end
  local suffix = colour == "blue" and "_blue" or ""
  local upper, lower = "wire_upper" .. suffix, "wire_lower" .. suffix
  return area(name) { size = { 4, 4 }, active = false, depth = LAST_DEPTH,
    playing({ track("scissors", "position", { { 0, 260 * side, 150, 0 }, { 0.4, 96 * side, 10, 0 }, { 0.9, 96 * side, 10, 0 }, { 1.2, 260 * side, 150, 0 } }, "OutCubic"), track("scissors", "alpha", { { 0, 0 }, { 0.2, 1 }, { 0.9, 1 }, { 1.2, 0 } }, "InOutSine"),
      track("scissors/left", "rotation.z", { { 0, 24 }, { 0.42, 34 }, { 0.56, 2 }, { 0.9, 10 } }, "InOutSine"), track("scissors/right", "rotation.z", { { 0, -24 }, { 0.42, -34 }, { 0.56, -2 }, { 0.9, -10 } }, "InOutSine"),
      track(upper, "alpha", { { 0, 0 }, { 0.79, 0 }, { 0.8, 1 }, { 1.4, 0 } }, "InOutSine"), track(lower, "alpha", { { 0, 0 }, { 0.79, 0 }, { 0.8, 1 }, { 1.4, 0 } }, "InOutSine"),
      track(upper, "position.y", { { 0.8, 24 }, { 1.4, 90 } }, "InOutSine"), track(lower, "position.y", { { 0.8, -24 }, { 1.4, -130 } }, "InOutSine"), track("snip", "active", { { 0, 0 }, { 0.56, 1 } }, "InOutSine") }, "Hold"),
    area "scissors" { size = { 4, 4 }, rotation = -70 * side, own("left", "blade", { 46, 168 }, { depth = LAST_DEPTH + 1 }), own("right", "blade", { 46, 168 }, { scale = { -1, 1 }, depth = LAST_DEPTH + 1 }) },
    piece(upper, 0), piece(lower, 0), effect("snip", fx.sparks("#ffe27a", 160, 26), { at = { 66 * side, 0 } }),
  }
end

local SMOKE = fx.particles("smoke", "smoke", { blend = "Alpha", startColor = "#4a4450c0", loop = true, rate = 7, area = { 60, 10 }, direction = 90, spread = 24, speed = { 50, 100 }, life = { 0.9, 1.5 }, size = { 40, 80 },
  rotation = { 0, 360 }, spin = { -60, 60 }, sizeOverLife = { 0.4, 1.3 }, alphaOverLife = { 0, 0.8, 0 } })
local won = fx.group("won", { fx.burst("#4aff8a", 300), fx.glitter("#8affb0", 200, 120, 10) })
-- `wreck` and its size are of the picture that smokes where the bomb was.
local function outcomes(size, wreck, wreckSize)
  local remains = area "remains" { size = { 4, 4 }, playing({ track("", "alpha", { { 0, 0 }, { 0.12, 0 }, { 0.2, 1 } }) }, "Hold"), own("wreck", wreck, wreckSize, { depth = LAST_DEPTH - 1 }),
    node "smoke" { component "UIWidget" { depth = LAST_DEPTH }, at = { 0, wreckSize[2] * 0.1 }, fx.fire("#ff7a2a", wreckSize[1] * 0.4, 44), SMOKE } }
  return { cutting("eff_jian_red", -1, "red"), cutting("eff_jian_blue", 1, "blue"), effect("eff_ying", won), effect("eff_shu", fx.explosion(size), { remains }) }
end

-- Bombs

local function wires(reach, dial, dialSize)
  local function piece(name, picture, side, y)
    return own(name, picture, { 66, 54 }, { at = { reach * side, y }, component "RotationTween" { from = { 0, 0, -10 * side }, to = { 0, 0, 10 * side }, duration = y > 0 and 0.7 or 0.55, style = "PingPong", method = "EaseInOut" } })
  end
  return area "changtai_xian" { size = { 4, 4 },
    piece("red1", "wire_upper", -1, 18), piece("red2", "wire_lower", -1, -24), piece("blue1", "wire_upper_blue", 1, 18), piece("blue2", "wire_lower_blue", 1, -24),
    own("zhuanpan", dial, dialSize, { pulsing(1.08, 0.4) }) }
end
local function result(fontSize) return label "lab_num" { style = "gold", text = "0", fontSize = fontSize, size = { 170, 70 }, maxLines = 1, depth = LAST_DEPTH + 2, active = false } end

local bomb = area "Bomb_1" { size = { 190, 116 }, at = BOMB_PLACES[1],
  area "changtai_bom" { size = { 4, 4 }, area "bomb" { size = { 4, 4 }, own("body", "bomb", { 190, 120 }), result(44) }, wires(58, "dial", { 58, 58 }) }, outcomes(240, "wreck", WRECK) }
local greatBomb = area "Bomb_zj" { size = { 230, 230 }, at = GREAT_PLACE, scale = 0.86,
  area "changtai_bom" { size = { 4, 4 }, own("body", "great_bomb", { 300, 300 }, { pulsing(1.025, 0.5) }), wires(86, "great_dial", { 84, 68 }), result(54) }, outcomes(460, "great_wreck", GREAT_WRECK) }
local ring = area "eff_xuan" { size = { 4, 4 }, active = false, own("corners", "ring", { 250, 250 }, { at = RING_AT, pulsing(1.07, 0.35) }) }

-- The charge of a defused bomb flies to the great one, and lights a cell below it.
local function charge(i)
  local place = onScreen(BOMB_PLACES[i])
  return effect("0" .. i, fx.group("charge", { fx.glow("#4aff8a", 90), fx.gather("#4aff8a", 60) }),
    { playing({ track("", "position", { { 0, place[1], place[2], 0 }, { 0.3, place[1], place[2] + 20, 0 }, { 1.2, GREAT_AT[1], GREAT_AT[2], 0 } }, "InOutSine"), track("", "scale", { { 0, 0.2 }, { 0.3, 1.2 }, { 1.2, 0.3 }, { 1.3, 0 } }, "InOutSine") }, "Hold") })
end
local function cellAt(i) return { i * 84 - 210, -150 } end
local function cell(i) return own("dl_" .. i, "cell", { 74, 25 }, { at = cellAt(i), active = false, playing({ track("", "scale", { { 0, 2.4 }, { 0.3, 1 } }, "OutBack") }, "Hold") }) end

-- Levels and endings

local TITLE_AT = { 0, 238 }
local function level(i, colour) return area("02_" .. i) { size = { 4, 4 }, at = TITLE_AT, active = false, depth = 4, fx.group("level", { fx.sunburst(colour, 260 + 60 * i), fx.fire(colour, 240, 60 + 30 * i) }) } end

local function whole(name, from, to, seconds)
  return { name = name, tracks = { track("", "alpha", { { 0, from }, { seconds, to } }, "InOutSine"), track("", "scale", { { 0, 0.5 + 0.5 * from }, { seconds, 0.5 + 0.5 * to } }, from < to and "OutBack" or "InBack") } }
end

local function choice(name, picture, x)
  return area(name) { size = { 200, 92 }, hit = true, at = { x, 0 }, component "UIButton" {}, own("picture", picture, { 200, 92 }) }
end

local disposal = panel { depth = 40, component "UIUnasked" {},
  component "ClipPlayer" { clips = { whole("ZQ_BombDisposalPanelNew_cx", 0, 1, 0.45), whole("ZQ_BombDisposalPanelNew_xs", 1, 0, 0.35) } },
  backdrop { depth = -4 },
  node "root" {
    own("vault", "vault", VAULT, { at = { 0, -4 }, depth = -3 }),
    each({ { -560, 302 }, { 560, 302 }, { 560, -310 }, { -560, -310 } }, function(place, i)
      return sprite("alarm_" .. i) { picture = "glow", size = { 170, 170 }, at = place, color = "#ff3a2a", playing({ track("", "alpha", { { 0, 0 }, { 0.5, 0.6 }, { 1, 0 } }, "InOutSine") }, "Loop") }
    end),
    own("gear", "gear", GEAR, { at = GREAT_AT, depth = -2, spinning(30) }),
    own("title", "title", { 252, 84 }, { at = { 0, 318 }, depth = 7, pulsing(1.04, 0.6) }),
    each(4, function(i) return own("slot_" .. i, "cell_slot", { 84, 33 }, { at = cellAt(i) }) end),
    own("plate", "plate", { 440, 92 }, { at = TITLE_AT }),
    label "lab_title_num" { style = "gold", text = "0", fontSize = 60, size = { 380, 76 }, maxLines = 1, at = TITLE_AT, depth = 6, component "ScaleTween" { from = { 1, 1, 1 }, to = { 1.25, 1.25, 1 }, duration = 0.25, style = "Once", enabled = false } },
    area "Bombs" { size = { 4, 4 }, at = BOMBS_AT, scale = SCALE, ring, greatBomb, bomb },
    area "Buttons" { size = { 4, 4 }, at = { 0, -258 },
      choice("btn_red", "cut_red", -172), choice("btn_blue", "cut_blue", 172),
      label "Label" { style = "caption", text = "选择剪断\n一根引线", fontSize = 23, at = { 0, -10 } },
      label "CountDown" { style = "title", text = "6", fontSize = 44, at = { 0, 40 } } },
  },
  area "eff_shengji" { size = { 4, 4 }, level(1, "#5fc8ff"), level(2, "#c06bff"), level(3, "#ffb52e") },
  area "eff_win" { size = { 4, 4 }, area "eff_dan_win" { size = { 4, 4 }, each(4, charge), area "dianliang" { size = { 4, 4 }, each(4, cell) } }, effect("eff_all_win", fx.group("power", { fx.sunburst("#4aff8a", 640), fx.gather("#4aff8a", 240) }), { at = GREAT_AT, depth = -1 }) },
  effect("eff_start", fx.burst("#ffb52e", 700)), effect("eff_all_shu", fx.explosion(620), { at = GREAT_AT }),
  effect("eff_dingjiang", fx.group("won", { fx.goldBurst(620), fx.glitter("#ffe27a", 700, 400, 30) }), { at = TITLE_AT }), effect("eff_dingjiang_ruo", fx.burst("#ffe27a", 340), { at = TITLE_AT }),
}

local function emblem() return own("robot", "emblem", { 92, 68 }) end

return {
  ["ZQ_BombDisposalPanelNew.prefab"] = disposal,
  ["ZQ_SmallRobotFishPanel.prefab"] = panel { depth = 22, area "part_0" { size = { 236, 62 }, seatResult(emblem(), "拆弹中…", "text", "score") } },
  [ATLAS .. ".atlas"] = pictures,
}
