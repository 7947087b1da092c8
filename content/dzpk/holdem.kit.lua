-- What the pictures, templates and texts of Hold'em have in common.

local art = require "art"

local holdem = {}

-- By hand type. `pays` is what the side bet wins, as on the server; `cards` is an example for the chart.
holdem.hands = {
  { name = "高牌", cards = "As Jh 8c 5d 2s" },
  { name = "一对", cards = "Qs Qh 9c 6d 3s" },
  { name = "两对", cards = "Ks Kd 7h 7c 2d" },
  { name = "三条", cards = "8s 8h 8d Kc 4s", pays = 1 },
  { name = "顺子", cards = "9c 8h 7s 6d 5c", pays = 1 },
  { name = "同花", cards = "Ad Jd 8d 6d 3d", pays = 2 },
  { name = "葫芦", cards = "Js Jh Jc 4d 4s", pays = 3 },
  { name = "四条", cards = "As Ah Ac Ad 7s", pays = 10 },
  { name = "同花顺", cards = "9h 8h 7h 6h 5h", pays = 30 },
  { name = "皇家同花顺", cards = "As Ks Qs Js Ts", pays = 100 },
}

-- Of the panels. All that may be open below the shop, whose panels begin at 30.
holdem.depths = { table = 1, marks = 10, bulletin = 15, top = 20, result = 22, window = 24, overlay = 28, dialog = 390 }

holdem.CARD = { 78, 103 }
holdem.SEAT = { 116, 172 }
holdem.HEADS = { { -272, -258 }, { 0, -257 }, { 310, -258 }, { 490, -55 }, { -495, -55 } } -- as in DZPK_ComDef

-- Pictures

-- Drawn about its middle, with twice the pixels that it takes on the screen.
function holdem.picture(width, height, body)
  return art.svg(2 * width, 2 * height, ('<g transform="scale(2) translate(%g %g)">%s</g>'):format(width / 2, height / 2, body))
end

function holdem.box(x, y, width, height, radius, attributes)
  return ('<rect x="%g" y="%g" width="%g" height="%g" rx="%g" %s/>'):format(x - width / 2, y - height / 2, width, height, radius, art.fill(attributes))
end

function holdem.ring(x, y, radius, attributes) return ('<circle cx="%g" cy="%g" r="%g" %s/>'):format(x, y, radius, art.fill(attributes)) end

-- `y` is the middle of the line. style: anchor, and the colour of a rim.
function holdem.text(words, x, y, size, colour, style)
  style = style or {}
  local function layer(paint)
    return ('<text x="%g" y="%g" text-anchor="%s" font-family="Noto Sans CJK SC, sans-serif" font-weight="bold" font-size="%g" %s>%s</text>'):format(
      x, y + size * 0.37, style.anchor or "middle", size, paint, words)
  end
  local rim = style.rim and layer(('fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(style.rim, style.rim, size / 5))
  return (rim or "") .. layer(('fill="%s"'):format(colour))
end

-- Widgets

holdem.sprite = named(function(name, spec) return sprite(name, merge({ atlas = "Holdem", mode = "Simple" }, spec)) end)

-- A part of a card.
holdem.cardPart = named(function(name, spec) return sprite(name, merge({ atlas = "Deck", mode = "Simple", size = holdem.CARD }, spec)) end)

-- Fades its object in, and out again at the end.
function holdem.fleeting(seconds)
  return component "AlphaTween" { from = 0, to = 1, duration = seconds, curve = { keys = { { 0, 0 }, { 0.12, 1 }, { 0.85, 1 }, { 1, 0 } } } }
end

holdem.OVERSHOOT = { keys = { { 0, 0, 3, 3 }, { 0.6, 1.12 }, { 1, 1 } } }

return holdem
