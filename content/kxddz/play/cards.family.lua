-- A card with both its faces and its back, a back alone, and the cards that fly while the hand is dealt.

local ddz = require "ddz"
local deck = require "deck"

local function part(name, picture, place, spec)
  return sprite(name, merge({ atlas = "Deck", picture = picture, mode = "Simple", size = place.size, at = place.at }, spec))
end

local places, whole = deck.places, { size = deck.SIZE }

return {
  ["Card.prefab"] = ddz.root {
    node "bCard" {
      part("bBack", "zvddz_card_bg", whole, { hit = true }),
      part("bbColor", "new_card_type_0", places.largeSuit, { depth = 1 }),
      part("bOverTen", "new_card_type_10", places.court, { depth = 1 }),
      part("bJoker", "new_card_type_13", places.joker, { depth = 1 }),
      part("bJokerColor", "new_card_num_0_13", places.jokerWord, { depth = 1 }),
      part("bNum", "new_card_num_0_0", places.rank, { depth = 1 }),
      part("bsColor", "new_card_type_s_0", places.smallSuit, { depth = 1 }),
      part("landflag", "landlord_mark", places.landlord, { depth = 2 }),
      part("bShadow", "kxdz_cardshaw", whole, { depth = 3, alpha = 0 }),
      part("bHide", "kxdz_cardback", whole, { depth = 4 }),
    },
    -- Only its left 20 units show in a row.
    node "sCard" { active = false,
      part("sBack", "show_card_bg", { size = deck.SMALL_SIZE }),
      node "sNormal" {
        part("sNum", "new_card_num_0_0", { size = { 19, 24 }, at = { -15, 19 } }),
        part("sColor", "new_card_type_0", { size = { 15, 15 }, at = { -15, -1 } }),
      },
      part("sJoker", "show_card_wild", { size = deck.SMALL_SIZE }), -- which a joker replaces
    },
  },

  ["CardBack.prefab"] = ddz.root { part("back", "kxdz_cardback", whole) },

  ["eff_flycard.prefab"] = ddz.root {
    each({ { 176, 1 }, { 4, 1 }, { 270, 0.5 } }, function(way, i)
      return ddz.particles("to_seat_" .. i, { sprite = "card_back", loop = true, rate = 10, direction = way[1], spread = 5, speed = { 1100, 1100 },
        life = { 0.38 * way[2], 0.38 * way[2] }, size = { 64, 64 }, spin = { 500, 800 }, sizeOverLife = { 1, 0.7 } })
    end),
  },
}
