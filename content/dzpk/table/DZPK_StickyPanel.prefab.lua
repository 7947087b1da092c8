local holdem = require "holdem"
local tile = require "tile_art"
local picture, fleeting = holdem.sprite, holdem.fleeting

local HEADING = { 340, 100 }

local function tween(kind, from, to, seconds, fields)
  return component(kind .. "Tween", merge({ from = from, to = to, duration = seconds, method = "EaseOut" }, fields))
end
local function popping() return tween("Scale", { 0, 0, 1 }, { 1, 1, 1 }, 0.35, { method = "Linear", curve = holdem.OVERSHOOT }) end

-- The code puts each mark in its place.
local function marks(head, n)
  local function amount(name, fields) return label(name .. n, merge({ style = "gold", fontSize = 38, active = false }, fields)) end
  return {
    picture("ImgReady" .. n) { picture = "ready", size = { 110, 44 }, active = false },
    picture("ImgLook" .. n) { picture = "watching", size = { 96, 28 }, active = false },
    picture("ImgOfflineTips" .. n) { picture = "offline", size = { 40, 40 }, active = false },
    label("LabDemandType" .. n) { bold = true, active = false },
    -- Beside the head, since the raise lies above it.
    node("CardTypeObj" .. n) { active = false,
      sprite "ImgTypeBg" { picture = "tip", size = { 140, 46 }, at = { 136, -100 } },
      label "LabType" { bold = true, size = { 136, 40 }, at = { 136, -100 } },
    },
    node("CaijinObj" .. n) { active = false,
      sprite "ImgCaijinBg" { picture = "glow", size = { 300, 340 }, at = { 0, -109 }, color = palette.gold },
      icon "Star" { icon = "star", size = { 20, 20 }, at = { -44, -40 } },
      picture "ImgCardType" { picture = "kxdz_head_caijin_4", size = { 96, 30 } },
    },
    amount "LabWinMoney",
    amount("LabLoseMoney", { gradientTop = "#ffffff", gradientBottom = palette.mist, effectColor = palette.night }),
    picture("Speak" .. n) { picture = "speech", size = { 64, 52 }, at = offset(head, { 86, 74 }), active = false,
      fleeting(2.5), component "TweenGroup" { resetOnPlay = true, hideWhenFinished = true } },
  }
end

local function chip(i)
  return area("Btn" .. i) { size = { 88, 88 }, at = { (i - 3) * 98, 0 }, hit = true, active = false, component "UIButton" { hoverScale = 1.1 },
    picture "Foreground" { picture = "kxdz_chip_100", size = { 88, 88 } },
    sprite "DisableMask" { picture = "circle", size = { 82, 82 }, color = palette.night, alpha = 0.35 },
  }
end

-- The chips are offered above the piles of the lower seats. The buttons stand in the corner, counted from the bottom.
local CONTROLS_Y = 56
local function choice(name, text, look, row)
  return button(name) { text = text, look = look, size = { 196, 62 }, at = { 528, -386 - CONTROLS_Y + 66 * row }, active = false }
end

local betControls = node "WgtBet" { at = { 0, CONTROLS_Y }, active = false,
  sprite "BgBet" { picture = "glow", size = { 520, 460 }, at = { 540, -280 - CONTROLS_Y }, color = palette.lagoon, alpha = 0.5 },
  sprite "BgDesc" { picture = "tip", size = { 516, 156 }, at = { 0, -28 },
    picture "Desc" { picture = "choose_chip", size = { 420, 36 }, at = { 0, 48 } } },
  label "NotEnoughMoneyTip" { bold = true, active = false },
  node "WgtPointBet" { at = { 0, -50 }, each(5, chip) },
  node "WgtFirstBet" { choice("FourBtn", "加注 4 倍", "red", 3), choice("ThreeBtn", "加注 3 倍", "orange", 2), choice("PassBtn", "过 牌", "blue", 1) },
  node "WgtSecondBet" { choice("TwoBtn", "加注 2 倍", "orange", 2), choice("PassBtn", "过 牌", "blue", 1) },
  node "WgtThirdBet" { choice("OneBtn", "加注 1 倍", "orange", 2), choice("GiveupBtn", "弃 牌", "blue", 1) },
}

-- Rushes in from the left, lingers in the middle, and rushes off to the right.
local function passing(name, words)
  return picture(name) { picture = words, size = HEADING, active = false, fleeting(1.95),
    tween("Position", { -560, 0, 0 }, { 560, 0, 0 }, 1.95, { method = "Linear", curve = { keys = { { 0, 0, 4, 4 }, { 0.2, 0.485 }, { 0.8, 0.515 }, { 1, 1, 4, 4 } } } }) }
end

local banner = node "WgtMoveAnim" { active = false, tween("Position", { 0, 30, 0 }, { 0, 0, 0 }, 0.3),
  component "DZPK_AniStartEndDemand" { m_moveAniWgt = "", m_imgFrame = "ImgFrame", m_imgStartMove = "ImgStart", m_imgStopMove = "ImgStop", m_effectLayer = "Effect" },
  picture "ImgFrame" { picture = "banner", size = { 1000, 124 }, fleeting(1.95), tween("Position", { 240, 0, 0 }, { 0, 0, 0 }, 0.4) },
  passing("ImgStart", "start_betting"), passing("ImgStop", "stop_betting"),
  area "Effect" { size = { 2, 2 }, tile.glitter(560, 110, { rate = 26, size = { 18, 44 } }) },
}

local function frond(n, colour, side, motion)
  return picture("Flower" .. n) { picture = colour .. "_frond", size = { 180, 56 }, pivot = "Left", scale = { side, 1 }, at = { 60 * side, 0 }, active = false,
    motion, tween("Alpha", 0, 1, 0.5, { method = "EaseIn" }) }
end

local handType = node "CardTypeEffect" { at = { 0, 166 },
  sprite "Shade" { picture = "ribbon", size = { 560, 72 } },
  area "Star" { size = { 2, 2 }, tile.glitter(400, 90, { rate = 22, size = { 18, 44 } }) },
  each({ { -1, 13 }, { 1, 13 }, { -1, -9 }, { 1, -9 } }, function(place, n)
    return frond(n, "gold", place[1], tween("Rotation", { 0, 0, 70 * place[1] }, { 0, 0, place[2] * place[1] }, 0.4))
  end),
  each({ -1, 1 }, function(side, i) return frond(4 + i, "blue", side, tween("Position", { 0, 0, 0 }, { 40 * side, 0, 0 }, 0.4)) end),
  picture "ImgCardType" { picture = "kxdz_card_type_1", popping(), tween("Alpha", 0, 1, 0.3) },
  picture "ImgCaijinTitle" { picture = "jackpot", size = { 130, 32 }, at = { 0, 44 }, popping(), tween("Alpha", 0, 1, 0.3) },
}

local function rocket(place, i)
  return area("Rocket" .. i) { size = { 2, 2 }, at = place, component "ParticleSystem" {
    atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startDelay = 0.3 * i - 0.2, bursts = { { time = 0, count = 46 } }, speed = { 120, 300 },
    drag = 1.8, gravity = { 0, -70 }, life = { 0.8, 1.2 }, size = { 20, 38 }, palette = { palette.gold, palette.coral, palette.foam }, alphaOverLife = { 1, 1, 0 } } }
end

local function halo(colour)
  return { picture "Rays" { picture = "rays", size = { 520, 520 }, color = colour, alpha = 0.55, spinning(9) }, picture "Cloth" { picture = "banner", size = { 760, 100 } } }
end

-- Nothing hides the banker's two effects, so they end invisible.
local SUMMARY_SECONDS, SUMMARY_Y = 3.6, 174
local fireworks = node "FireworkEffect" { active = false,
  each({ { -260, 210 }, { 270, 230 }, { -120, 280 }, { 140, 150 } }, rocket),
  area "YinhWin" { active = false, fleeting(SUMMARY_SECONDS), tween("Position", { 0, 380, 0 }, { 0, SUMMARY_Y, 0 }, 0.6, { method = "BounceOut" }),
    halo(palette.coral), picture "Words" { picture = "banker_takes_all", size = HEADING } },
  node "YinhDefeat" { at = { 0, SUMMARY_Y }, active = false,
    area "YinhDefeat_1" { fleeting(SUMMARY_SECONDS), halo(palette.gold),
      node "Coins" { at = { 0, 390 - SUMMARY_Y }, component "ParticleSystem" { atlas = "Common_atlas", sprite = "coin", duration = 2, rate = 30, area = { 900, 0 },
        direction = -90, spread = 20, speed = { 100, 220 }, gravity = { 0, -420 }, life = { 1.4, 1.5 }, size = { 26, 44 }, spin = { -200, 200 } } } },
    picture "YinhDefeat_2" { picture = "banker_pays_all", size = HEADING, fleeting(SUMMARY_SECONDS), pulsing(1.08, 0.4) },
  },
}

local show = { m_cardTypeEffectLayer = "CardTypeEffect", m_fireworkEffectLayer = "FireworkEffect", m_starEffect = "CardTypeEffect/Star",
               m_pSpriteCardType = "CardTypeEffect/ImgCardType", m_pSpriCaijinTitle = "CardTypeEffect/ImgCaijinTitle" }
for n = 1, 6 do show["m_pSpriteFlowers" .. n] = "CardTypeEffect/Flower" .. n end

return panel { depth = holdem.depths.marks,
  each(holdem.HEADS, marks),
  betControls,
  node "Container" { at = { 0, CONTROLS_Y }, choice("BtnLook", "旁 观", "blue", 1) },
  banner,
  node "EffectAnimArea" { active = false, component("DZPK_AniCardType", show), handType, fireworks },
}
