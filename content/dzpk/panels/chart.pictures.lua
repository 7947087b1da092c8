-- The ten types of hand, the best first, each with an example.

local art = require "art"
local deck = require "deck"
local holdem = require "holdem"
local tile = require "tile_art"
local at, box, text = tile.at, holdem.box, holdem.text

local function example(cards)
  local drawn = {}
  for rank, suit in cards:gmatch "(%w)(%w)" do
    rank, suit = ("A23456789TJQK"):find(rank) - 1, ("shcd"):find(suit) - 1
    drawn[#drawn + 1] = at(#drawn * 43, 0, 1, box(0, 0, 40, 58, 5, 'fill="#fff" stroke="#8b93a8"')
      .. at(-12, -27, 0.55, deck.rank(rank, deck.colours[suit % 2])) .. at(-11.5, 2, 0.36, deck.suit(suit)))
  end
  return table.concat(drawn)
end

local rows = tile.join(holdem.hands, function(hand, type)
  local place = #holdem.hands - type
  return at(place // 5 * 380 - 190, place % 5 * 74 - 138, 1, box(0, 0, 370, 68, 12, 'fill="$night" opacity="0.45"')
    .. text(hand.name, -173, 0, 24, hand.pays and palette.gold or palette.foam, { anchor = "start" }) .. at(-18, 0, 1, example(hand.cards)))
end)

return {
  dzpk_chart = holdem.picture(800, 490, art.goldGradient .. art.down("water", { "#1d66c6", palette.sea, palette.deep })
    .. box(0, 0, 797, 487, 30, 'fill="url(#gold)" stroke="$bronze" stroke-width="2"') .. box(0, 0, 783, 473, 24, 'fill="url(#water)" stroke="$bronze"')
    .. text("牌型大小", 0, -204, 32, "url(#gold)", { rim = palette.deep }) .. rows
    .. text("先左列后右列，从上到下依次变小，金色的牌型可赢得彩金　·　点击关闭", 0, 214, 18, palette.mist)),
}
