-- The small pictures of the table: marks, icons, the cards of the draw, and what flies in the effects.

local art = require "art"
local deck = require "deck"
local pen = require "ddz_pen"
local at, join, shape, line, spot = pen.at, pen.join, pen.shape, pen.line, pen.spot
local inked, disc, box, paints = pen.inked, pen.disc, pen.box, pen.paints

local things = {}

things.clock = { 84, 88, paints .. pen.mirrored(42, line("M24 74L17 84", pen.INK, 6) .. inked("M6 26Q2 4 28 5Z", "url(#red)"))
  .. disc(42, 46, 35, "url(#gold)") .. disc(42, 46, 27, "#fffdf2", 1.5)
  .. join(12, function(i) return at(42, 46, 1, line("M0 -25V-22", palette.amber, 2), i * 30) end) }

things.hat = { 76, 72, paints .. disc(38, 9, 6, "url(#red)", 2)
  .. inked("M8 46Q8 13 38 13Q68 13 68 46Z", "url(#gold)", 2) .. line("M38 14V40M24 19Q19 30 20 42M52 19Q57 30 56 42", palette.amber, 1.5)
  .. box(3, 40, 70, 28, 11, "url(#red)", pen.INK, 2) .. pen.text("地主", 38, 53, 21, palette.cream, "#620b14", 3) }

things.alarm = { 64, 64, paints .. pen.glow(32, 30, 32, "#ff3020") .. inked("M16 46V32Q16 14 32 14Q48 14 48 32V46Z", "url(#red)", 2)
  .. box(11, 44, 42, 10, 4, "url(#grey)", pen.INK, 2) .. line("M23 32Q23 22 31 21", "#fff", 3, 0.85) }

things.offline = { 150, 184, box(3, 3, 144, 178, 22, "#04122eb0") .. line("M45 72Q75 44 105 72M56 85Q75 67 94 85", palette.foam, 7)
  .. spot(75, 99, 7, 7, palette.foam) .. line("M50 106L100 52", palette.coral, 7) .. pen.text("掉线中", 75, 140, 26, "#fff", palette.night) }

things.robot = { 64, 64, paints .. line("M32 16V8", pen.INK, 3) .. disc(32, 7, 4.5, palette.coral, 2)
  .. pen.mirrored(32, box(3, 29, 9, 16, 4, palette.gold, pen.INK, 2)) .. box(9, 16, 46, 41, 13, "#eef6ff", pen.INK)
  .. box(15, 24, 34, 17, 8, palette.deep) .. pen.mirrored(32, spot(24, 32, 4, 4, "#6ff0ff")) .. line("M25 48Q32 52 39 48", pen.INK, 2.5) }

things.card_back = { 64, 86, at(0, 0, 0.5, deck.back()) }
things.count_card = { 50, 64, paints .. box(2, 2, 46, 60, 8, "#fff", palette.deep, 1.5) .. box(6, 6, 38, 52, 5, "#12479a", palette.gold, 1.5) }

-- Named after their number: the wildcard game deals a fourth.
for count = 3, 4 do
  things["base_cards_" .. count] = { 50 * count - 10, 50, join(count, function(i) return at(50 * i - 48, 1, 0.28, deck.back()) end) }
end

-- Prizes and props.
things.zvddz_iconS_1 = { 100, 86, at(-1, -11, 1.6, art.gem) }
things.zvddz_iconS_2 = { 110, 112, at(0, 44, 0.95, art.coin) .. at(50, 48, 0.95, art.coin) .. at(15, 4, 1.25, art.coin) }

local function prop(gloss, drawing)
  return { 72, 72, paints .. box(2, 2, 68, 68, 17, "url(#gold)", palette.bronze, 2) .. box(6, 6, 60, 60, 13, "url(#" .. gloss .. ")") .. drawing }
end
things.zvddz_choujiang_iconL_6 = prop("violet", at(14, 12, 0.25, deck.back(), -8) .. line("M50 48L60 59", pen.INK, 8)
  .. disc(41, 38, 15, "#e8fbff", 3) .. at(32, 29, 0.28, deck.suit(1)))
things.zvddz_choujiang_iconL_7 = prop("green", at(23, 18, 0.21, deck.face(14, 0))
  .. join(2, function(i) return at(36, 36, 1, line("M-25 2A25 25 0 0 1 8 -24", "#fff", 4.5) .. shape("M6 -31L19 -20L3 -16Z", "#fff"), i * 180) end))
things.zvddz_choujiang_iconL_8 = prop("blue", box(13, 14, 46, 44, 6, "#fff", palette.deep, 2) .. line("M13 36H59M36 14V58", palette.mist, 1.5)
  .. pen.text("A", 25, 25, 17, pen.INK) .. pen.text("K", 47, 25, 17, pen.INK) .. pen.text("4", 25, 46, 17, "#d81f34") .. pen.text("2", 47, 46, 17, "#d81f34"))

-- The cards of the draw, from the back and from the front.
local function drawCard(inner) return { 132, 190, paints .. box(2, 2, 128, 186, 16, "url(#gold)", palette.bronze, 2) .. inner } end
things.zvddz_choujiang_pai_bg_0 = drawCard(box(9, 9, 114, 172, 11, "#c21f2a") .. box(15, 15, 102, 160, 7, "none", palette.gold, 1.5)
  .. join({ { 30, 32 }, { 102, 32 }, { 30, 158 }, { 102, 158 } }, function(place) return pen.blossom(place[1], place[2], 10, palette.gold) end)
  .. shape("M66 46L112 95L66 144L20 95Z", "url(#gold)") .. pen.text("福", 66, 94, 46, "#c21f2a"))
things.zvddz_choujiang_pai_bg_1 = drawCard(art.down("sheet", { "#3f8ef0", palette.deep }) .. box(9, 9, 114, 172, 11, "url(#sheet)")
  .. pen.rays(66, 88, 56, 12, "#fff"))
things.halo = { 176, 234, art.blur("soft", 7) .. '<g filter="url(#soft)">' .. box(20, 20, 136, 194, 18, "none", "#ffe987", 12) .. "</g>" }
things.tab_mark = { 166, 62, box(3, 3, 160, 56, 18, "#ffd24a30", palette.gold, 5) }
things.rays = { 256, 256, pen.rays(128, 128, 128, 14, "#ffe987") }

-- What flies.
local function bomb(body, mark)
  return { 150, 160, art.radial("iron", body) .. paints .. line("M96 40Q104 12 126 22", "#c9a36a", 6)
    .. at(92, 46, 1, box(-15, -12, 30, 24, 5, "url(#gold)", pen.INK), 28) .. disc(68, 98, 56, "url(#iron)", 4)
    .. line("M30 86Q36 62 58 56", "#fff", 7, 0.6) .. mark .. pen.glow(128, 22, 22, palette.amber)
    .. shape(art.starPath(128, 22, 18, 6, 7), palette.cream) }
end
things.bomb = bomb({ "#5a6488", "#2a3050", "#12162c" }, pen.text("炸", 70, 102, 52, palette.gold))
things.super_bomb = bomb({ "#ff8a6a", "#e0233a", "#7a0c1c" }, inked(art.starPath(70, 102, 34, 15, 5), "url(#gold)"))
things.blast = { 256, 256, shape(art.starPath(128, 128, 126, 70, 11), "#e8381c") .. shape(art.starPath(128, 128, 100, 58, 9), "#ffa21f")
  .. shape(art.starPath(128, 128, 70, 42, 8), "#ffe987") .. pen.glow(128, 128, 70, "#fff") }
things.smoke = { 64, 64, join({ { 22, 36, 18 }, { 40, 38, 19 }, { 32, 23, 17 } }, function(puff) return spot(puff[1], puff[2], puff[3], puff[3], "#fff") end) }
things.blossom = { 48, 48, pen.blossom(24, 24, 22, "#ffc2dc") }

things.rocket = { 160, 300, paints .. pen.mirrored(80, inked("M44 180Q6 214 8 286L52 252Z", "url(#red)", 4))
  .. inked("M56 252H104L112 280H48Z", "url(#grey)", 4) .. art.across("hull", { "#c4d2e8", "#fff", "#fff", "#9fb2d0" })
  .. inked("M80 4Q140 84 116 256H44Q20 84 80 4Z", "url(#hull)", 4) .. inked("M80 4Q106 38 115 80H45Q54 38 80 4Z", "url(#red)", 4)
  .. disc(80, 126, 25, "url(#gold)", 3) .. disc(80, 126, 17, "url(#blue)", 2) .. pen.text("王", 80, 202, 50, "#d81f34") }
things.flame = { 90, 170, shape("M16 6Q-8 70 45 168Q98 70 74 6Z", "#ff6a1f") .. shape("M26 6Q12 56 45 124Q78 56 64 6Z", palette.gold)
  .. shape("M35 6Q28 40 45 76Q62 40 55 6Z", "#fff") }

things.plane = { 380, 200, paints .. inked("M170 84L232 20H268L240 88Z", "#b01c2c", 4) .. inked("M300 92L338 26H368L356 104Z", "url(#gold)", 4)
  .. inked("M112 84Q124 42 166 46Q196 50 206 84Z", "#bdf0ff", 4) .. disc(156, 70, 15, "#ffdcb4") .. box(138, 60, 30, 10, 5, palette.gold, pen.INK, 2)
  .. inked("M40 112Q44 76 110 78L366 92Q372 110 350 116L130 150Q44 152 40 112Z", "url(#red)", 4) .. line("M70 94Q100 86 200 92", "#fff", 5, 0.6)
  .. inked("M140 122L230 192H276L226 116Z", "url(#gold)", 4) .. inked("M310 106L352 142H372L348 102Z", "url(#gold)", 4)
  .. inked(art.starPath(100, 120, 18, 8, 5), "#fff", 2) .. inked("M44 94Q14 112 44 132Z", "url(#gold)", 4) .. spot(24, 112, 9, 76, "#fff", 0.55) }

things.police_car = { 440, 230, paints .. box(184, 26, 34, 26, 8, "url(#red)", pen.INK, 4) .. box(218, 26, 34, 26, 8, "url(#blue)", pen.INK, 4)
  .. inked("M12 176V134Q14 112 70 108L112 58Q120 50 136 50H280Q296 50 304 60L342 108Q424 114 428 150V176Z", "#f4f8ff", 5)
  .. inked("M96 108L128 66H204V108Z", "#8fe4ff", 4) .. inked("M218 66H286L318 108H218Z", "#8fe4ff", 4)
  .. shape("M15 140H425V172H15Z", palette.sea) .. inked(art.starPath(212, 148, 22, 10, 5), "url(#gold)") .. spot(412, 134, 11, 9, palette.gold)
  .. box(4, 166, 432, 18, 9, "url(#grey)", pen.INK, 4)
  .. join({ 100, 340 }, function(x) return disc(x, 186, 38, "#232842", 4) .. disc(x, 186, 18, "url(#grey)", 3) end) }

return things
