-- The pictures of the ghost king's table. It gets the places and sizes of what lies on it.

local cards = require "ghost_cards"
local gear = require "gear"
local ink = require "ink"
local king = require "ghost_king"
local lettering = require "lettering"
local solid, metal, line, spot, fill, wash, at, both = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.wash, ink.at, ink.both

local NIGHT, CRIMSON, GOLD = "#1a0f3a", "#8a1440", ink.GOLD

local function framed(drawing, size, border) return ink.framed(drawing, size[1], size[2], border) end
-- A rounded rectangle about the middle, smaller by `inset` on each side.
local function box(size, inset, radius)
  return ink.box(size[1] - 2 * inset, size[2] - 2 * inset, math.max(radius - inset, 2))
end
local function corners(size, inset, content)
  local x, y = size[1] / 2 - inset, size[2] / 2 - inset
  return at(-x, -y, 0, content) .. at(x, -y, 0, content, { -1, 1 }) .. at(-x, y, 0, content, { 1, -1 }) .. at(x, y, 0, content, { -1, -1 })
end
local function plate(size, radius, rim, colour, marks) return metal(box(size, 2, radius), rim) .. solid(box(size, 8, radius), colour, marks) end
local function rim(size, radius, colour, width)
  local path = box(size, 8, radius)
  return line(path, colour, width + 9, 0.3) .. line(path, colour, width) .. line(path, "#ffffff", width * 0.35)
end
local curl = line("M0 22V8Q0 0 8 0H22M7 20Q7 7 20 7", GOLD, 2.6, 0.9) .. spot(8, 8, 2.6, 2.6, GOLD)

-- Cards

local function cardPictures(size)
  local back = plate(size, 16, GOLD, "#3a1a6e", ink.fan(16, fill("M0 0L-5 -90H5Z", "#6a3ac0", 0.45))) .. line(box(size, 15, 16), "#c9a0ff", 1.8, 0.8) .. corners(size, 16, at(0, 0, 0, curl, 0.7))
    .. ink.glow(0, 0, 44, king.GHOSTLY, 0.55) .. at(0, -2, 0, ink.fan(8, at(0, -20, 0, ink.flame(22, 15, "#20c890")))) .. metal(ink.oval(0, -2, 23), GOLD) .. solid(ink.oval(0, -2, 18), NIGHT) .. at(0, -2, 0, king.skull, 1.5)
  return {
    card_back = framed(back, size),
    card_plain = framed(plate(size, 16, "#8f86b8", "#463a78", spot(0, -40, 60, 26, "#6f62a8", 0.5)) .. line(box(size, 14, 16), "#8f86b8", 1.5, 0.6), size),
    card_chosen = framed(plate(size, 16, GOLD, "#ffe9ae", ink.fan(14, fill("M0 0L-8 -100H8Z", "#ffc84a", 0.5))) .. line(box(size, 14, 16), "#d8861c", 2) .. ink.fan(8, at(0, -22, 0, fill(ink.tongue(24, 15, 4), "#e0a040", 0.5))) .. line(ink.oval(0, 0, 20), "#e0a040", 3, 0.6) .. corners(size, 15, at(0, 0, 0, curl, 0.6)), size),
    card_rim = framed(rim({ size[1] + 16, size[2] + 16 }, 22, king.GHOSTLY, 6), { size[1] + 16, size[2] + 16 }),
  }
end

-- Slots and rows

local function slotPictures(size)
  local glassy = spot(0, -size[2] * 0.3, size[1] * 0.4, size[2] * 0.16, "#ffffff", 0.16)
  local padlock = line("M-17 -12V-26Q-17 -42 0 -42T17 -26V-12", "#3a2a10", 13) .. line("M-17 -12V-26Q-17 -42 0 -42T17 -26V-12", "#d8dfee", 7) .. metal(box({ 62, 50 }, 0, 12), GOLD) .. at(0, 2, 0, king.skull, 1.9)
  local crown = { size[1] + 8, size[2] + 8 }
  return {
    slot_locked = framed(plate(size, 22, "#6a6488", "#221a44", glassy .. ink.text(-66, 0, 40, "?", "#4a4080") .. ink.text(66, 0, 40, "?", "#4a4080")), size),
    slot_open = framed(plate(size, 22, "#6a6488", "#2c3f74", glassy), size),
    slot_offer = framed(plate(size, 22, GOLD, "#c8302e", ink.fan(16, fill("M0 0L-12 -130H12Z", "#ff7a3a", 0.45)) .. glassy), size),
    slot_rim = framed(rim(size, 22, king.GHOSTLY, 6), size),
    slot_won = framed(rim(crown, 26, "#ffc533", 7), crown),
    slot_end = framed(plate(size, 22, GOLD, NIGHT, glassy) .. at(0, 8, 0, king.ownHead, 0.7), size),
    slot_bet = framed(plate({ 178, 42 }, 20, GOLD, CRIMSON), { 178, 42 }),
    seal = framed(at(0, 16, 0, padlock), { 74, 92 }),
  }
end

local function rowPictures(size)
  local lit = { 412, 90 }
  return {
    row = framed(plate(size, 20, "#8f7ac0", "#33236a", spot(0, -18, 140, 8, "#ffffff", 0.14)), size),
    row_shade = framed(fill(box(size, 1, 20), "#0a0420"), size),
    row_lit = framed(plate(lit, 28, GOLD, "#d8402e", spot(0, 30, 190, 30, "#ff9a2a", 0.7) .. spot(0, -30, 170, 9, "#ffffff", 0.3)) .. line(box(lit, 5, 28), "#fff4c0", 2), lit),
    header = framed(plate({ 330, 60 }, 28, GOLD, CRIMSON) .. both(at(128, 0, 0, king.skull, 1.25)), { 330, 60 }),
  }
end

local function otherPictures(total)
  local crown = { total[1] + 10, total[2] + 10 }
  local bubble = solid("M-150 -20L-178 0L-150 20Z", GOLD) .. plate({ 330, 92 }, 26, GOLD, "#2a1a5e")
  local spade = ink.fan(7, at(0, -40, 0, ink.flame(56, 32, "#20c890")), -80, 80)
  return {
    beam = framed(wash("M-70 -13H70V0H-70Z", "#0a5a48", king.GHOSTLY) .. fill("M-71 -6H71V6H-71Z", king.GHOSTLY, 0.95) .. fill("M-71 -2.5H71V2.5H-71Z", "#f0fff8"), { 142, 30 }),
    bar = framed(fill("M-32 -9H32V9H-32Z", king.GHOSTLY, 0.35) .. fill("M-32 -5.5H32V5.5H-32Z", "#7a4a08") .. fill("M-32 -4H32V4H-32Z", GOLD) .. fill("M-32 -2.5H32V0H-32Z", "#fff4c0"), { 64, 18 }, 4),
    stud = framed(metal(ink.oval(0, 0, 13), GOLD) .. ink.gem(0, 0, 7.5, king.GHOSTLY), { 30, 30 }),
    bubble = framed(at(12, 0, 0, bubble), { 360, 96 }),
    total = framed(plate(total, 40, GOLD, "#2a1260", spot(0, -30, 250, 14, "#ffffff", 0.16)) .. at(138, 0, 0, solid(box({ 218, 58 }, 0, 28), NIGHT)), total),
    total_rim = framed(rim(crown, 44, "#ffc533", 6), crown),
    reward = framed(plate({ 640, 210 }, 80, GOLD, CRIMSON, spot(0, -60, 260, 40, "#e0508a", 0.4)) .. both(at(292, 0, 0, king.skull, 2)), { 640, 210 }),
    reward_king = framed(at(0, 34, 0, at(0, -6, 0, spade, 1.5) .. at(0, 0, 0, king.ownHead, 1.42)), { 330, 300 }),
    words_table = lettering.word("幽冥牌局", 64, "violet"), words_slam = lettering.word("大满贯", 120, "orange"), words_reward = lettering.word("赢得倍数", 56, "orange"),
  }
end

-- The table itself: a hall of the underworld in a golden frame, with a bed for each card.
local function hall(given)
  local size, inner = given.size, box(given.size, 22, 54)
  local function put(place, content) return at(place[1], -place[2], 0, content) end
  local function well(bounds, radius) return fill(box(bounds, 0, radius), "#0a0424", 0.6) .. line(box(bounds, 1, radius), "#8a6ad8", 2, 0.6) end
  local cloud = line("M-60 0c-26 0 -26 -34 0 -34c6 -28 50 -28 56 0c30 -4 36 34 6 34zm18 -14q12 -12 24 0", "#6a4ac0", 3, 0.4)
  local clouds = ink.all(9, function(i) return at((i * 0.618 % 1 - 0.5) * 1150, (i * 0.381 % 1 - 0.5) * 600, 0, cloud, 1.5) end)
  local ring = line(ink.oval(0, 0, 300), king.GHOSTLY, 3, 0.25) .. line(ink.oval(0, 0, 250), king.GHOSTLY, 2, 0.25) .. ink.fan(24, line("M0 -256V-294", king.GHOSTLY, 3, 0.25))
  local beds = ink.all(16, function(i)
    return at(((i - 1) % 4 - 1.5) * given.pitch[1], ((i - 1) // 4 - 1.5) * given.pitch[2], 0, fill(box({ given.card[1] + 6, given.card[2] + 5 }, 0, 18), "#06021a", 0.75) .. line(box({ given.card[1] + 6, given.card[2] + 5 }, 0, 18), "#5a9a9a", 2, 0.5))
  end)
  local flames = ink.all(14, function(i) return at((i - 7.5) * 88, size[2] / 2 - 20, 0, ink.flame(46 + i * 17 % 30, 40, "#16786a", i % 2 * 12 - 6)) end)
  local floor = ink.within(inner, wash(inner, "#2c1a66", "#0a2a3a") .. clouds .. flames)
  local studs = ink.all(11, function(i) return at((i - 6) * 108, 0, 0, ink.nothing .. ink.gem(0, 11 - size[2] / 2, 5, i % 2 == 0 and ink.RUBY or king.GHOSTLY) .. ink.gem(0, size[2] / 2 - 11, 5, i % 2 == 0 and ink.RUBY or king.GHOSTLY)) end)
  local horned = metal(ink.oval(0, 0, 33), GOLD) .. solid(ink.oval(0, 0, 25), NIGHT) .. at(0, 0, 0, king.skull, 2.1)
  return framed(metal(box(size, 3, 66), GOLD) .. floor .. line(inner, ink.edge(GOLD), 3) .. line(box(size, 27, 50), king.GHOSTLY, 2, 0.5) .. put(given.centre, ring .. well({ 4 * given.pitch[1] + 16, 4 * given.pitch[2] + 10 }, 26) .. beds)
    .. put(given.column.at, well(offset(given.column.size, { 10, 10 }), 28)) .. studs .. corners(size, 40, horned), size)
end

return function(given)
  return { ["ghost_table.svg"] = hall(given), ["GhostTable.atlas"] = merge(cards.pictures(), cardPictures(given.card), slotPictures(given.slot), rowPictures(given.row), otherPictures(given.total)) }
end
