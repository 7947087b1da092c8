-- What stands around the guns.

local art = require "art"
local draw = require "fish_art"
local lettering = require "lettering"
local warheads = require "warheads"
local svg, box, down, fill, word = art.svg, art.box, art.down, art.fill, lettering.word
local shape, line, spot = draw.shape, draw.line, draw.spot

local function plate(width, height, colours, rim)
  return svg(width, height, art.goldGradient .. down("body", colours) .. box(width, height, 0.5, height / 2, 'fill="$bronze"')
    .. box(width, height, 3, height / 2, ('fill="url(#body)" stroke="%s" stroke-width="3"'):format(rim)))
end

local function row(colours, rim)
  return svg(160, 52, down("body", colours) .. box(160, 52, 2, 16, ('fill="url(#body)" stroke="%s" stroke-width="2.5"'):format(rim)))
end

-- A picture drawn anew at another size.
local function resized(picture, size)
  local width, body = picture:match '^<svg[^>]- width="(%d+)"[^>]*>(.*)</svg>$'
  return svg(size, size, ('<g transform="scale(%g)">%s</g>'):format(size / width, body))
end

local function skill(gloss, sign)
  local colours = art.glosses[gloss]
  return svg(42, 42, art.goldGradient .. down("body", { colours[1], colours[2], colours[3] })
    .. box(42, 42, 1.5, 10, 'fill="url(#body)" stroke="url(#gold)" stroke-width="3"') .. shape(sign, "#fff", ('stroke="%s" stroke-width="1.5"'):format(colours[4])))
end

local function small(picture) return svg(28, 28, '<g transform="scale(0.4375)">' .. picture .. "</g>") end

local BOLT = "M36 6L14 36H29L25 58L50 26H34Z"
local function sign(path, weight, size) return resized(art.icon(path, weight), size) end

local pictures = merge(lettering.vipBadges(), {
  bet_own = plate(108, 38, { "#0a2558", "#1d66c6" }, "url(#gold)"),
  bet_other = plate(100, 32, { "#04122e", "#0a2558" }, "#4f9fe6"),
  bet_coin = small(art.coin), game_pt_jbd02 = small(art.magicStone),
  lw_score_bg = svg(36, 36, art.radial("g", { { "#e3b8ff", 0.6 }, { "#e3b8ff", 0 } }) .. spot(18, 18, 18, 18, "url(#g)")),
  seat_ring = svg(150, 150, art.radial("g", { { "#04122e", 0.6 }, { "#04122e", 0.5 }, { "#2aa6ee", 0.35 } }) .. fill [[
    <circle cx="75" cy="75" r="70" fill="url(#g)"/>
    <circle cx="75" cy="75" r="70" fill="none" stroke="$foam" stroke-width="3" stroke-dasharray="13 9" stroke-linecap="round" opacity="0.8"/>]]),
  seat_free = word("等待加入", 26, "blue"),
  broke = svg(170, 76, down("body", { "#f4503f", "#a3141f" }) .. box(170, 76, 2, 16, 'fill="url(#body)" stroke="#620b14" stroke-width="3"')
    .. box(170, 76, 8, 17, 'fill="none" stroke="$cream" stroke-width="2" stroke-dasharray="7 5"')),
  speech = svg(64, 52, box(64, 52, 1.5, 20, 'fill="#fff" stroke="$lagoon" stroke-width="3"'), "22 0 22 0"),
  ptxz_btn_xz = row({ "#fff8d6", "#ffd24a" }, "#e8931c"),
  ptxz_btn_wxz = row({ "#ffffff", "#b5e4ff" }, "#4f9fe6"),
  pointer = svg(56, 60, art.goldGradient .. fill '<path d="M18 3H38V28H52L28 56L4 28H18Z" fill="url(#gold)" stroke="$bronze" stroke-width="3" stroke-linejoin="round"/>'),
  sign_auto = sign("M16 32A16 16 0 1 0 48 32A16 16 0 1 0 16 32M32 8V22M32 42V56M8 32H22M42 32H56", 5, 34),
  sign_bet = sign("M32 6L50 27H14ZM32 58L14 37H50Z", nil, 34),
  sign_gun = sign("M24 6H40V14H38L42 38Q52 44 52 56H12Q12 44 22 38L26 14H24Z", nil, 40),
  lw_icon_zdzh = sign(BOLT, nil, 40),
  skill_fury = skill("red", "M22 6Q24 13 29 18Q34 26 29 32Q21 39 13 32Q8 25 15 16Q15 20 18 21Q16 12 22 6Z"),
  skill_split = skill("violet", "M9 33V17Q9 11 14 8Q19 11 19 17V33ZM23 33V17Q23 11 28 8Q33 11 33 17V33Z"),
  skill_high = svg(20, 20, art.goldGradient .. shape(art.starPath(10, 10.5, 9, 4.4, 5), "url(#gold)", 'stroke="#6b3505"')),

  lw_game_speedup = word("急速射击", 38, "green"),
  qp_effect_skillkb1 = word("狂暴×2", 44, "orange"),
  qp_effect_skillkb2 = word("狂暴×3", 44, "red"),
  qp_effect_skillkb3 = word("狂暴×4", 44, "violet"),
  qp_effect_skillbd = word("冰冻", 38, "blue"),
})
pictures.db_btn01, pictures.db_btn02 = pictures.sign_bet, pictures.sign_auto

for id, warhead in ipairs { { "开山铜斧", "green", 606 }, { "方天画戟", "violet", 607 }, { "倚天神剑", "red", 608 }, { "屠龙宝刀", "orange", 605 } } do
  local light, middle, dark, edge = table.unpack(art.glosses[warhead[2]])
  pictures["bg_0" .. id] = art.disc(warhead[2])
  pictures["icon_0" .. id] = art.centred(64, 64, warheads.icon(warhead[3]))
  pictures["txtBg_0" .. id] = svg(200, 40, art.across("g", { { edge, 0 }, dark, middle, dark, { edge, 0 } }) .. '<rect width="200" height="40" fill="url(#g)"/>'
    .. line("M40 1H160M40 39H160", light, 2))
  pictures["txt_0" .. id] = word(warhead[1], 26, warhead[2])
end

local INK = "#5a2c06"
local function both(part) return part .. '<g transform="translate(80 0) scale(-1 1)">' .. part .. "</g>" end
local eyes = {
  open = both(spot(28, 34, 4, 6, INK)),
  glad = both(line("M21 36Q28 26 35 36", INK, 4)),
  shut = both(line("M21 28L33 34L21 40", INK, 4)),
  stars = both(shape(art.starPath(27, 33, 11, 5, 5), "#f4503f")),
  coins = both(spot(27, 33, 9, 9, "#c27410") .. spot(27, 33, 7, 7, "#fff8d6") .. shape("M24 30H30V36H24Z", "#c27410")),
  shades = shape("M12 27H68V33Q64 45 52 44Q44 42 42 33H38Q36 42 28 44Q16 45 12 33Z", "#1a1a2a"),
  tears = both(line("M21 33H34", INK, 4) .. line("M24 38V62", "#5cc8ff", 7)),
}
local mouths = {
  smile = line("M27 52Q40 64 53 52", INK, 4),
  laugh = shape("M23 48H57Q54 68 40 68T23 48Z", INK) .. spot(40, 63, 8, 4, "#ff7a7a"),
  round = spot(40, 57, 7, 9, INK),
  sad = line("M30 61Q40 50 50 61", INK, 4),
  wavy = line("M27 57Q32 51 37 57T47 57T55 55", INK, 3.5),
}
for name, face in pairs {
  bbb = { "glad", "laugh" }, bf = { "coins", "laugh" }, pf = { "stars", "round" }, dno = { "shut", "round" }, gxfc = { "glad", "smile" },
  hd = { "open", "smile" }, mbdl = { "shades", "smile" }, pc = { "tears", "sad" }, rjbzd = { "open", "wavy" },
} do
  pictures["face_" .. name] = svg(80, 80, down("skin", { "#fff3a0", "#ffd24a", "#f5a623" })
    .. '<circle cx="40" cy="40" r="37" fill="url(#skin)" stroke="#a85f0a" stroke-width="2.5"/>' .. eyes[face[1]] .. mouths[face[2]])
end

return pictures
