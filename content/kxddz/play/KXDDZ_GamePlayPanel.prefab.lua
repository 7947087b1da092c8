local character = require "ddz_character"
local ddz = require "ddz"

local OVER_THE_CARDS = 2000
local HAND_Y, BUTTONS_Y = -208, -66

-- A grey one is no hit area itself, so what lies under its face takes the press, which would lower the raised cards.
local function turnButton(name, faceName, face, x)
  return node(name) { at = { x, BUTTONS_Y }, component "UIButton" { disabledColor = "#e0e0e0" }, hitArea { 148, 64 },
    node "under_the_face" { hitArea { 148, 64 } },
    ddz.sprite(faceName) { picture = "zvddz_gamebet_" .. face, depth = 1 } }
end

-- The mark must be the anchor's only child: the played cards are counted from it.
local function seat(pos, place, markPlace)
  return node("pos" .. pos .. "Tf") { at = place,
    ddz.sprite("point" .. pos .. "Spr") { picture = "zvddz_tips_1", at = markPlace, ddz.popping(1.6) } }
end

-- `side` is -1 at the left, and 1 at the right.
local function player(who, pos, side, name)
  local x = side * 524
  return {
    character(who, { x, 150 }),
    ddz.sprite("offlineSpr" .. pos) { picture = "offline", at = { x, 150 } },
    label(name .. "RemainLab") { style = "caption", text = "0", fontSize = 26, at = { side * 604, 212 }, depth = 1,
      ddz.sprite "card" { picture = "count_card" } },
    ddz.sprite(name .. "flag") { picture = "alarm", at = { side * 456, 236 }, pulsing(1.25, 0.25) },
    ddz.sprite("readySpr" .. pos) { picture = "ready", at = { side * 370, 105 }, ddz.popping(0.4) },
  }
end

local function prop(index, x)
  return node("prop" .. index) { at = { x, BUTTONS_Y + 4 },
    ddz.sprite "prop_spr" { picture = "zvddz_choujiang_iconL_6", hit = true },
    sprite "prop_shadow" { picture = "round", size = { 70, 70 }, color = palette.night, alpha = 0.65, active = false },
    sprite "price" { picture = "pill", size = { 72, 26 }, at = { 0, -36 } },
    icon "ruby_icon" { icon = "gem", size = { 24, 24 }, at = { -22, -36 } },
    label "prop_num_lab" { style = "caption", text = "x0", fontSize = 19, at = { 6, -36 } },
    label "prop_tips_lab" { style = "caption", fontSize = 18, at = { 0, 50 } },
  }
end

local VALUES = { "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K", "A", "2", "小王", "大王" }
local function cellX(i) return (i - 8) * 38 - 44 end

local cardReader = sprite "cardReader" { picture = "round", size = { 680, 54 }, color = palette.cream, at = { 290, -330 },
  node "cells" { each(VALUES, function(_, i)
    return label("cell_" .. i) { text = "0", fontSize = 21, bold = true, color = "#d0401c", effect = "None", at = { cellX(i), -13 } }
  end) },
  each(VALUES, function(value, i)
    return {
      label("value_" .. i) { text = value, fontSize = i > 13 and 16 or 20, bold = true, color = palette.deep, effect = "None", at = { cellX(i), 13 } },
      sprite("rule_" .. i) { picture = "white", size = { 1, 46 }, color = palette.amber, alpha = 0.5, at = { cellX(i) + 19, 0 } },
    }
  end),
  button "weichu_btn" { text = "未出", look = "blue", size = { 88, 46 }, fontSize = 20, at = { 290, -1 } },
  button "yichu_btn" { text = "已出", look = "orange", size = { 88, 46 }, fontSize = 20, at = { 290, -1 } },
}

local function overTheHand(name, text, y, picture)
  return sprite(name) { picture = "pill", size = { 460, 60 }, at = { 0, y }, depth = OVER_THE_CARDS,
    picture and ddz.sprite "icon" { picture = picture, at = { -184, 6 }, depth = OVER_THE_CARDS, pulsing(1.1) },
    label "text" { style = "caption", text = text, fontSize = 26, at = { picture and 26 or 0, 0 }, depth = OVER_THE_CARDS } }
end

return panel { depth = 10,
  ddz.side("left_center", "Left"), ddz.side("left_bottom", "BottomLeft"), ddz.side("right_center", "Right"),
  player("woman", 0, -1, "left"),
  player("man", 2, 1, "right"),
  ddz.sprite "readySpr1" { picture = "ready", at = { 0, -190 }, ddz.popping(0.4) },

  seat(0, { -364, -30 }, { 0, 135 }),
  seat(1, { 0, -42 }, { 0, -20 }),
  seat(2, { 364, -30 }, { 0, 135 }),
  node "DeskHand" { at = { -260, 90 } },
  node "baseCardTf" { at = { 44, 0 } },
  node "PlayerHand" { at = { 0, HAND_Y, -10 } }, -- nearer than the table, so that a ray finds even the first card
  ddz.sprite "Clock" { picture = "clock", label "numLab" { text = "24", fontSize = 30, bold = true, color = "#c21f2a", effect = "None", at = { 0, -2 } } },

  turnButton("zeroBtn", "zeroSpr", "zero", -252),
  turnButton("onePointBtn", "onePointSpr", "one", -84),
  turnButton("twoPointBtn", "twoPointSpr", "two", 84),
  turnButton("threePointBtn", "threePointSpr", "three", 252),
  turnButton("passBtn", "passSpr", "pass", -176),
  turnButton("tipsBtn", "tipsSpr", "ts", 0),
  turnButton("dealBtn", "dealSpr", "cp", 176),
  node "proplist" { prop(0, 484), prop(1, 572), prop(2, 572) },
  cardReader,
  overTheHand("noBiggerSpr", "没有牌能大过上家", -256),
  overTheHand("hostSpr", "托管中，再按托管可取消", -256, "robot"),

  ddz.sprite "dizhuSpr" { picture = "hat", depth = OVER_THE_CARDS, component "TweenGroup" {},
    ddz.tween("PositionTween", { duration = 0.6, delay = 0.3, method = "EaseInOut" }),
    ddz.tween("ScaleTween", { from = { 2.2, 2.2, 1 }, duration = 0.9, method = "EaseIn" }) },
  ddz.sprite "againdizhuSpr" { picture = "hat", depth = OVER_THE_CARDS },
}
