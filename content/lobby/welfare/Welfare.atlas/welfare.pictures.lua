-- The tabs, rows and signs of the welfare centre.

local art = require "art"
local draw = require "fish_art"
local rays = require "rays"
local shared = require "welfare_art"
local tile = require "tile_art"
local word = require("lettering").word
local shape, line, spot, at, box = draw.shape, draw.line, draw.spot, tile.at, art.box

local GOLD, INK = "url(#gold)", "#40200a"
local function part(path, colour) return tile.inked(path, colour, INK, 1.8) end
local function star(x, y, size, colour) return shape(art.starPath(x, y, size, size * 0.45, 5), colour) end
local function sign(body) return art.svg(96, 96, art.goldGradient .. at(0, 0, 1.5, body)) end

-- The first and the last tab of the column round it off. Both stand a little lower than the others, which the ends of the plates even out.
local function plate(top, bottom, head, foot)
  local path = ("M2 %gQ2 %g %g %gH%gQ188 %g 188 %gV%gQ188 %g %g %gH%gQ2 %g 2 %gZ"):format(
    head + top, head, 2 + top, head, 188 - top, head, head + top, foot - bottom, foot, 188 - bottom, foot, 2 + bottom, foot, foot - bottom)
  return art.svg(190, 80, art.down("g", { "#2f7fdc", "#174f9f", "#0d3576" }) .. shape(path, "url(#g)", 'stroke="#7fd4ff" stroke-width="2"')
    .. line(("M18 %gH172"):format(head + 7), "#fff", 3, 0.25))
end

-- It covers the plate, and points at the page.
local chosen = art.svg(210, 84, art.down("g", { "#fff3b0", "#ffb22b", "#ee7412" }) .. art.goldGradient
  .. shape("M4 15Q4 3 16 3H182Q194 3 194 15V28L207 42L194 56V69Q194 81 182 81H16Q4 81 4 69Z", "url(#g)", 'stroke="#fff8d6" stroke-width="3" stroke-linejoin="round"')
  .. line("M20 11H178", "#fff", 5, 0.5))

local function paper(colours, rim, width)
  return art.svg(96, 96, art.down("g", colours) .. box(96, 96, 1.5, 18, ('fill="url(#g)" stroke="%s" stroke-width="%g"'):format(rim, width)) .. line("M18 8H78", "#fff", 3, 0.25), 22)
end

local function page(picture) return part("M10 8H54V58H10Z", "#fff8e8") .. line("M10 19H54", "#e0552b", 5) .. picture end
local CUP = part("M15 6H49Q50 36 36 41V49H28V41Q14 36 15 6Z", GOLD) .. part("M19 49H45L48 60H16Z", "#b3402e") .. star(32, 21, 9, "#e0552b")
local CARDS = at(24, 36, 1, part("M-15 -22H15V22H-15Z", "#8fe4ff"), -14) .. at(40, 34, 1, part("M-15 -22H15V22H-15Z", "#fff8e8"), 12)
  .. art.text(40, 44, 28, 8, 'fill="#e0352b" transform="rotate(12 40 34)"')
local PRESENT = part("M10 30H54V59H10Z", "#e0352b") .. part("M6 20H58V32H6Z", "#ff6a55") .. part("M27 20H37V59H27Z", GOLD)
  .. part("M32 20Q10 20 16 7Q26 2 32 20Q38 2 48 7Q54 20 32 20Z", GOLD)
local FISH = at(32, 32, 0.3, shared.clownfish)
local TICKET = part("M4 18H60V28Q54 32 60 38V48H4V38Q10 32 4 28Z", "#ffb22b") .. star(32, 33, 11, "#fff8e8")
local WHEEL = part("M4 33A28 28 0 1 0 4 32.9Z", GOLD) .. tile.join(8, function(i) return at(32, 33, 1, shape("M0 0V-23A23 23 0 0 1 16.3 -16.3Z", i % 2 == 0 and "#f4503f" or "#fff8e8"), i * 45) end) .. spot(32, 33, 7, 7, "#ffd24a")
local CANNON = at(30, 36, 1, part("M-11 14Q0 24 11 14L8 -24H-8Z", "#2d9cf2") .. part("M-11 -22H11V-31H-11ZM-11 -2H11V-8H-11Z", GOLD), 42) .. part("M6 60Q8 42 26 42T46 60Z", GOLD)
local FRIENDS = part("M4 58Q4 36 20 36T38 58Z", "#2d9cf2") .. spot(20, 24, 10, 10, "#ffd9a8") .. part("M28 60Q28 40 44 40T60 60Z", "#e0552b") .. spot(44, 28, 10, 10, "#ffd9a8")
local ARROW = part("M36 10L60 30L36 50V38Q16 36 6 56Q6 22 36 22Z", "#52d24a")

local pictures = {
  hd_anniu1 = plate(30, 10, 4, 70), hd_anniu2 = plate(10, 10, 4, 76), hd_anniu3 = plate(10, 30, 1, 76), hd_anniu_p = chosen,
  welfare_tab_star = sign(part(art.starPath(32, 34, 29, 13, 5), GOLD) .. spot(24, 32, 3, 4, INK) .. spot(40, 32, 3, 4, INK) .. line("M26 41Q32 47 38 41", INK, 3)),
  welfare_tab_cards = sign(CARDS), welfare_tab_list = sign(page(line("M17 31L22 36L30 26M17 46L22 51L30 41", "#2fae2a", 4) .. line("M36 32H48M36 47H48", "#8a6a3a", 4))),
  welfare_tab_book = sign(part("M8 12Q22 6 32 14Q42 6 56 12V52Q42 46 32 54Q22 46 8 52Z", "#fff8e8") .. line("M32 15V52", INK, 3) .. line("M14 21L26 20M14 30L26 29M38 20L50 21M38 29L50 30", "#2d9cf2", 3)),
  welfare_tab_trophy = sign(CUP), welfare_tab_gift = sign(PRESENT),
  welfare_tab_cat = sign(at(32, 32, 0.24, shared.whole(4))), welfare_tab_pig = sign(at(31, 32, 0.21, shared.whole(3))),

  lw_task_bg01 = paper({ "#3f97ee", "#1d5fbd" }, "#9fe0ff", 2), lw_task_bg02 = paper({ "#1f4f92", "#153a72" }, "#4f7fb8", 1.5),
  lw_task_activeday = word("日活跃", 20, "orange"), lw_task_activeweek = word("周活跃", 20, "violet"),
  lw_welfare_txt = word("解锁30倍炮，就能敲碎储蓄罐", 28, "orange"),
  lw_welfare_tap_mrrw_p = art.button "orange", lw_welfare_tap_mrrw_n = art.button "blue",
  lw_welfare_tap_mzrw_p = art.button "orange", lw_welfare_tap_mzrw_n = art.button "blue",
  lw_welfare_tap_p = art.button "orange", lw_welfare_tap_n = art.button "blue",
  welfare_done = art.svg(140, 96, '<g transform="translate(70 48) rotate(-14)" fill="none" stroke="#ff7a5c"><rect x="-60" y="-28" width="120" height="56" rx="10" stroke-width="5"/>'
    .. '<rect x="-53" y="-21" width="106" height="42" rx="6" stroke-width="2"/>' .. art.text(0, 12, 32, "已领取", 'fill="#ff7a5c" stroke="none"') .. "</g>"),
  welfare_up = art.svg(44, 48, art.down("g", { "#e2ffb0", "#52d24a" }) .. shape("M22 3L41 24H30V45H14V24H3Z", "url(#g)", 'stroke="#0c4d12" stroke-width="3" stroke-linejoin="round"')),
  welfare_rays = art.svg(320, 320, rays.draw(160, 160, 158, 12, 40, rays.golden)),
  welfare_fish = sign(FISH), welfare_cannon = sign(CANNON),

  -- Tasks and ladders, by their kinds.
  lw_NPA_pic01 = sign(page(line("M18 38L29 49L47 29", "#2fae2a", 7))),
  lw_daily_task1 = sign(shared.gem(art.coin, 22, 26, 34) .. shared.gem(art.coin, 42, 40, 38)), lw_daily_task2 = sign(FISH),
  lw_daily_task3 = sign(CUP), lw_daily_task5 = sign(WHEEL), lw_daily_task6 = sign(FRIENDS), lw_daily_task7 = sign(TICKET), lw_daily_task8 = sign(ARROW),
}

-- The four boxes, closed and open: wood, bronze, silver and gold.
for i, coat in ipairs { { "#e8b878", "#b9793a", "#7a4a1c", "#40200a" }, shared.coats[1], shared.coats[2], shared.coats[3] } do
  local base = art.goldGradient .. art.down("coat", { coat[1], coat[2], coat[3] }) .. '<ellipse cx="78" cy="126" rx="66" ry="8" fill="#000" opacity="0.3"/>'
  local function panelled(path) return tile.inked(path, "url(#coat)", coat[4], 4) end
  local chest = panelled "M18 66H138L132 124H24Z" .. tile.inked("M36 66H52V124H38ZM104 66H120L118 124H104Z", "url(#gold)", "#6b3505", 2.5)
  local lock = tile.inked("M66 58H90V82L78 90L66 82Z", "url(#gold)", "#6b3505", 2.5) .. spot(78, 70, 4, 6, "#6b3505")
  pictures["task_box_" .. i] = art.svg(156, 136, base .. chest .. panelled "M16 68Q16 20 52 20H104Q140 20 140 68Z" .. line("M44 32Q78 26 112 32", "#fff", 5, 0.6)
    .. tile.inked("M36 67Q36 28 50 21H62Q50 34 52 67ZM120 67Q120 28 106 21H94Q106 34 104 67Z", "url(#gold)", "#6b3505", 2.5) .. lock)
  pictures["task_box_" .. i .. "_open"] = art.svg(156, 136, base .. panelled "M24 60L14 22Q78 -6 142 22L132 60Z" .. shared.gem(art.coin, 50, 54, 38, -12)
    .. shared.gem(art.coin, 106, 54, 38, 14) .. shared.gem(art.gem, 78, 46, 42) .. shared.gem(art.coin, 78, 62, 36) .. chest)
end

return pictures
