-- The parts of the cards, under the names by which Dou Dizhu and Hold'em pick them.

local art = require "art"
local deck = require "deck"
local at = require("tile_art").at

local function picture(size, drawing) return art.svg(size[1], size[2], drawing) end
local function card(drawing) return picture(deck.SIZE, drawing) end
local function suit(number, size) return art.svg(size, size, at(0, 0, size / 64, deck.suit(number))) end

local pictures = {
  zvddz_card_bg = card(deck.blank()),
  zvddz_card28 = card(deck.wildcard()),
  show_card_bg = picture(deck.SMALL_SIZE, deck.smallBlank()),
  show_card_wild = picture(deck.SMALL_SIZE, at(0, 0, deck.SMALL_SIZE[1] / deck.SIZE[1], deck.wildcard())),
  landlord_mark = picture(deck.places.landlord.size, deck.landlordMark()),
  dzpk_new_card_bg = card(deck.blank()),
  kxdz_cardback = card(deck.back()),
  kxdz_cardshaw = card(deck.cover 'fill="$night" opacity="0.5"'),
  kxdz_reportcard = card(deck.cover 'fill="$gold" fill-opacity="0.12" stroke="$amber" stroke-width="4"'),
}

for number = 0, 3 do
  pictures["new_card_type_" .. number] = suit(number, deck.places.largeSuit.size[1])
  pictures["new_card_type_s_" .. number] = suit(number, deck.places.smallSuit.size[1])
  -- Hold'em has one sprite for the suit, so both marks are on a sheet of the card's size.
  pictures["dzpk_new_card_type_s_" .. number] = card(at(13, 72, 0.56, deck.suit(number)) .. at(50, 92, 1.06, deck.suit(number)))
end

for rank = 0, 12 do
  for colour = 0, 1 do
    local name = ("new_card_num_%d_%d"):format(colour, rank)
    pictures[name] = picture(deck.RANK_SIZE, deck.rank(rank, deck.colours[colour]))
    pictures["dzpk_" .. name] = pictures[name]
  end
  if rank >= 10 then pictures["new_card_type_" .. rank] = picture(deck.COURT_SIZE, deck.court(rank)) end
end

for rank = 13, 14 do
  local word = deck.jokerWord(deck.colours[rank - 13])
  pictures["new_card_type_" .. rank] = picture(deck.JOKER_SIZE, deck.joker(rank == 14))
  pictures["new_card_num_0_" .. rank] = picture(deck.JOKER_WORD_SIZE, word)
  pictures["show_cards_" .. rank] = picture(deck.SMALL_SIZE, at(4, 4, 0.5, word) .. at(17, 21, 0.35, deck.joker(rank == 14)))
end

return pictures
