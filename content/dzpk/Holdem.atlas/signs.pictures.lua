-- The words and ornaments that announce something, and the pay table.

local art = require "art"
local draw = require "fish_art"
local holdem = require "holdem"
local lettering = require "lettering"
local rays = require "rays"
local tile = require "tile_art"
local picture, box, text = holdem.picture, holdem.box, holdem.text

-- All of one size, so that a sprite can change between them.
local function heading(words, gloss)
  local light, middle, _, edge = table.unpack(art.glosses[gloss])
  return picture(340, 100, art.down("face", { "#fff", light, middle })
    .. text(words, 0, 3, 70, edge, { rim = edge }) .. text(words, 0, -1, 70, "url(#face)", { rim = edge }))
end

-- A frond that grows to the right.
local function frond(gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  local leaves = tile.join(7, function(i)
    local x, size = 84 - 20 * i, 0.62 + 0.06 * i
    local leaf = tile.inked("M0 0Q12 -12 32 0Q12 9 0 0Z", "url(#leaf)", edge, 1)
    return tile.at(x, 0, size, leaf, -38) .. tile.at(x, 0, size, leaf, 38) .. (i == 1 and tile.at(x, 0, size, leaf) or "")
  end)
  return picture(180, 56, art.down("leaf", { light, middle, dark }) .. draw.line("M-88 0H66", dark, 3) .. leaves)
end

-- Under a head of 42, a row of 40 for each hand, the best first.
local function payTable()
  local rows = tile.join(holdem.hands, function(hand, type)
    if not hand.pays then return "" end
    local y = (10 - type) * 40 - 103
    return box(0, y, 204, 36, 8, type % 2 == 0 and 'fill="$lagoon" opacity="0.2"' or 'fill="none"')
      .. text(hand.name, -94, y, 22, palette.foam, { anchor = "start" }) .. text("1:" .. hand.pays, 96, y, 23, palette.gold, { anchor = "end" })
  end)
  return picture(220, 330, art.goldGradient .. box(0, 0, 217, 327, 16, 'fill="$night" fill-opacity="0.85" stroke="url(#gold)" stroke-width="3"')
    .. text("彩金赔率", 0, -143, 25, "url(#gold)", { rim = palette.bronze }) .. rows)
end

local function banner(middle)
  local function fading(id, colour, opacity) return art.across(id, { { colour, 0 }, { colour, opacity }, { colour, opacity }, { colour, opacity }, { colour, 0 } }) end
  return art.svg(256, 64, fading("cloth", middle, 0.94) .. fading("hem", palette.gold, 1)
    .. '<rect width="256" height="64" fill="url(#cloth)"/><rect y="1" width="256" height="2" fill="url(#hem)"/><rect y="61" width="256" height="2" fill="url(#hem)"/>')
end

local pictures = {
  start_betting = heading("开始下注", "orange"),
  stop_betting = heading("停止下注", "blue"),
  banker_takes_all = heading("庄家通吃", "red"),
  banker_pays_all = heading("庄家通赔", "orange"),
  kxdz_result_win = heading("胜 利", "orange"),
  kxdz_result_lose = heading("失 败", "grey"),
  kxdz_result_ping = heading("平 局", "green"),
  kxdz_result_giveup = heading("弃 牌", "blue"),
  jackpot = picture(130, 32, art.goldGradient .. box(0, 0, 126, 28, 14, 'fill="#b01028" stroke="url(#gold)" stroke-width="2.5"') .. text("彩金牌型", 0, 0, 19, palette.cream)),
  choose_chip = picture(420, 36, text("请选择筹码，底注和彩金注各下一份", 0, 0, 24, palette.cream, { rim = palette.night })),
  gold_frond = frond "orange",
  blue_frond = frond "blue",
  banner = banner(palette.deep),
  pay_table = payTable(),
  rays = art.svg(256, 256, rays.draw(128, 128, 128, 14, 28, { "#fff", { "#fff", 0 } })),
}

for type, hand in ipairs(holdem.hands) do
  pictures["kxdz_card_type_" .. type] = lettering.word(hand.name, 52, hand.pays and "orange" or "blue")
end
return pictures
