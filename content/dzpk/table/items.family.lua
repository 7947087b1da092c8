-- What the table makes copies of: a card, a chip, a player, and a group of cards for the arrangement panel.

local holdem = require "holdem"
local part, picture = holdem.cardPart, holdem.sprite

-- Within the main panel: over the table and the banker, under the hands.
local SEAT_DEPTH, CHIP_DEPTH = 10, 20
local WIDTH, HEIGHT = table.unpack(holdem.SEAT)

local function burst(fields)
  return component("ParticleSystem", merge({ atlas = "Common_atlas", duration = 1.2, life = { 0.8, 1.3 }, alphaOverLife = { 1, 1, 0 } }, fields))
end

return {
  ["CardSpriteItem.prefab"] = area { layer = 5, size = holdem.CARD,
    part "CardBg" { picture = "kxdz_cardback",
      part "Suit" { picture = "dzpk_new_card_type_s_0" },
      part "Weight" { picture = "dzpk_new_card_num_0_0", size = { 28, 32 }, at = { -19, 27 } },
    },
    part "ImgShadow" { picture = "kxdz_cardshaw", active = false },
    part "ImgSelected" { picture = "kxdz_reportcard", active = false },
  },

  ["ChipItem.prefab"] = area { layer = 5, size = { 32, 29 }, component "AlphaTween" { enabled = false },
    picture "ImgChip" { picture = "kxdz_point_chip_100", size = { 32, 29 }, depth = CHIP_DEPTH },
  },

  ["AvatarItem.prefab"] = node { layer = 5,
    node "AvatarFrame" { component "DZPK_AniClock" { m_fillImg = "Clock" },
      sprite "HandLight" { picture = "glow", size = { 300, 340 }, color = palette.gold, depth = SEAT_DEPTH, active = false, pulsing(1.08, 1.2) },
      picture "BgFrame" { picture = "seat", size = holdem.SEAT, depth = SEAT_DEPTH },
      picture "HandTray" { picture = "hand_tray", size = { 112, 104 }, depth = SEAT_DEPTH, active = false },
      sprite "Bg" { picture = "well", size = { 100, 100 }, depth = SEAT_DEPTH,
        picture "FrameBg" { picture = "kxdz_icon_manbg", size = { 100, 100 }, depth = SEAT_DEPTH },
        picture "Icon" { picture = "kxdz_icon_1", size = { 100, 100 }, depth = SEAT_DEPTH },
      },
      label "LabNick" { fontSize = 19, size = { WIDTH - 12, 30 }, maxLines = 1, at = { 0, 67 }, depth = SEAT_DEPTH },
      icon "GoldIcon" { icon = "coin", size = { 24, 24 }, at = { -40, -67 }, depth = SEAT_DEPTH },
      label "LabGold" { style = "gold", fontSize = 19, size = { 80, 30 }, maxLines = 1, at = { 13, -67 }, depth = SEAT_DEPTH },
      picture "Clock" { picture = "clock", size = { WIDTH + 12, HEIGHT + 12 }, mode = "Filled", fillDirection = "Radial", depth = SEAT_DEPTH, active = false },
      area "eff_win" { size = { 2, 2 }, depth = CHIP_DEPTH + 1, active = false,
        burst { sprite = "coin", rate = 16, spread = 70, speed = { 200, 300 }, gravity = { 0, -520 }, size = { 20, 30 }, spin = { -200, 200 } },
        node "sparks" { burst { sprite = "sparkle", blend = "Additive", startColor = palette.gold, duration = 2, rate = 26, area = holdem.SEAT, speed = { 5, 30 }, size = { 20, 46 } } },
      },
    },
  },

  ["PeipaiItem.prefab"] = node { layer = 5,
    well "Slot" { size = { 140, 118 }, at = { -7, 20 }, component "BoxCollider" {} },
    sprite "PeiPaiSelected" { picture = "card_lit", size = { 140, 118 }, at = { -7, 20 }, active = false },
  },
}
