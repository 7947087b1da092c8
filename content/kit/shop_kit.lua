-- What the shop, the VIP panel and the gifts are drawn and laid out with.

local art = require "art"
local fill = art.fill

local shop = {}

-- A coin or the like about that place.
function shop.placed(x, y, size, turn, picture)
  return ('<g transform="translate(%g %g) rotate(%g) scale(%g) translate(-32 -32)">%s</g>'):format(x, y, turn, size / 64, picture)
end
local placed = shop.placed

-- Like `art.coin` and `art.gem`, on a grid of 64.
shop.pearl = [[<radialGradient id="pearl" cx="0.38" cy="0.32" r="0.75"><stop stop-color="#fff"/><stop offset="0.55" stop-color="#ffe0f0"/>
  <stop offset="1" stop-color="#d98ac0"/></radialGradient><circle cx="32" cy="32" r="27" fill="url(#pearl)" stroke="#8a3a78" stroke-width="2.5"/>
  <ellipse cx="23" cy="20" rx="8" ry="5" fill="#fff" transform="rotate(-30 23 20)"/>]]

-- The sign for points.
shop.shell = art.radial("lustre", { "#fff", "#ffd6f0", "#c77af0" }) .. art.down("shell", { "#d09aff", "#a65cf2", "#7a34c8" }) .. [[<g stroke="#351268" stroke-width="2" stroke-linejoin="round">
  <path d="M32 58L4 34Q1 22 10 16Q13 7 22 8Q27 2 32 5Q37 2 42 8Q51 7 54 16Q63 22 60 34Z" fill="url(#shell)"/>
  <path d="M32 56L11 17M32 56L22 9M32 56L42 9M32 56L53 17" fill="none" stroke="#f0dcff" opacity="0.8"/>
  <circle cx="32" cy="38" r="16" fill="url(#lustre)"/></g><ellipse cx="26" cy="31" rx="5" ry="3.5" fill="#fff" transform="rotate(-30 26 31)"/>]]

local function pile(piece, rows, size, bottom)
  local text = ""
  for row = 1, rows do
    for i = 1, row do
      text = text .. placed(100 + (i - (row + 1) / 2) * size * 0.68, bottom - (rows - row) * size * 0.5, size, (i * 37 + row * 23) % 40 - 20, piece)
    end
  end
  return text
end

local function painted(gloss, shape)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss] or gloss)
  return art.goldGradient .. art.down("paint", { light, middle, dark })
    .. fill('<g fill="url(#paint)" stroke="$edge" stroke-width="3" stroke-linejoin="round">' .. shape .. "</g>", { edge = edge, light = light, dark = dark })
end

local CHEST = [[<path d="M30 98H170L164 156H36Z"/><path d="M40 122H160M42 140H158" stroke="$dark" stroke-width="2"/>
  <path d="M26 92H174V106H26ZM48 106H64L66 156H52ZM136 106H152L148 156H134ZM88 98H112V122L100 130L88 122Z" fill="url(#gold)" stroke="$bronze" stroke-width="2"/>
  <path d="M100 108V118" stroke="$bronze" stroke-width="5" stroke-linecap="round"/>]]
local OPEN_LID = [[<path d="M32 96L22 40Q100 8 178 40L168 96Z" fill="$dark"/><path d="M22 40Q100 8 178 40" fill="none" stroke="$gold" stroke-width="7"/>]]
local SHUT_LID = [[<path d="M28 94Q26 42 66 42H134Q174 42 172 94Z"/><path d="M74 52H126" stroke="$light" stroke-width="4" stroke-linecap="round"/>
  <path d="M47 94Q44 48 66 42H76Q60 54 64 94ZM153 94Q156 48 134 42H124Q140 54 136 94Z" fill="url(#gold)" stroke="$bronze" stroke-width="2"/>]]
local SHADOW = '<ellipse cx="100" cy="156" rx="82" ry="11" fill="#000" opacity="0.28"/>'

-- More of a piece with each level from 0 to 5: three heaps, then three chests. 200 by 170.
function shop.treasure(piece, level)
  if level < 3 then return art.svg(200, 170, SHADOW .. pile(piece, level + 2, 70 - level * 7, 124 + level * 3) .. art.sparkle(152, 56, 11)) end
  local gloss = ({ "blue", "violet", "red" })[level - 2]
  local spilt = table.concat(each(level - 2, function(i)
    return placed(6 + 17 * i, 148 - i % 2 * 6, 32, -15 * i, piece) .. placed(194 - 17 * i, 148 - i % 2 * 6, 32, 15 * i, piece)
  end))
  return art.svg(200, 170, SHADOW .. painted(gloss, OPEN_LID) .. pile(piece, level + 1, ({ 44, 35, 29 })[level - 2], 88) .. painted(gloss, CHEST) .. spilt
    .. art.sparkle(160, 26, 13) .. art.sparkle(36, 62, 9))
end

-- A closed chest with so many gems on its lid. `gloss` is a name, or four colours.
function shop.box(gloss, gems, scale)
  local studs = table.concat(each(gems, function(i) return placed(100 + (i - (gems + 1) / 2) * 23, 74, 22, 0, art.gem) end))
  return art.svg(200 * scale, 170 * scale, ('<g transform="scale(%g)">%s</g>'):format(scale, SHADOW .. painted(gloss, SHUT_LID .. CHEST) .. studs .. art.sparkle(170, 40, 14)))
end

function shop.present(gloss)
  return art.svg(200, 170, SHADOW .. painted(gloss, [[<rect x="44" y="76" width="112" height="80" rx="6"/><rect x="34" y="54" width="132" height="30" rx="6"/>
    <path d="M88 54H112V156H88ZM100 54Q50 56 58 24Q80 6 100 54Q120 6 142 24Q150 56 100 54Z" fill="url(#gold)" stroke="$bronze"/>
    <path d="M100 138Q72 118 82 104Q92 96 100 108Q108 96 118 104Q128 118 100 138Z" fill="#fff" stroke="$coral"/>]]) .. art.sparkle(172, 38, 12) .. art.sparkle(24, 104, 8))
end

function shop.crown(gloss)
  return art.svg(200, 170, SHADOW .. painted(gloss, [[<path d="M34 132L18 50L64 86L100 26L136 86L182 50L166 132Z"/>
    <circle cx="18" cy="48" r="10"/><circle cx="100" cy="22" r="12"/><circle cx="182" cy="48" r="10"/><rect x="30" y="126" width="140" height="26" rx="9"/>
    <path d="M42 118L32 74" stroke="#fff" stroke-width="4" opacity="0.6" stroke-linecap="round"/>]]) .. placed(100, 98, 46, 0, art.gem)
    .. table.concat(each(5, function(i) return placed(22 + 26 * i, 139, 16, 0, shop.pearl) end)) .. art.sparkle(146, 34, 12))
end

-- The back of a card, which stretches: a band for its title above a lit field.
function shop.card(gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  return art.svg(120, 200, art.goldGradient .. art.down("body", { middle, dark, edge }) .. art.box(120, 200, 2, 20, 'fill="url(#body)" stroke="url(#gold)" stroke-width="4"')
    .. ('<path d="M4 60V20Q4 4 20 4H100Q116 4 116 20V60Z" fill="%s" opacity="0.75"/><path d="M4 60H116" stroke="%s" stroke-width="2"/>'):format(edge, light), "24 64 24 24")
end

function shop.picture(name, picture, spec) return sprite(name)(merge({ atlas = "Shop", picture = picture, mode = "Simple", size = { 200, 170 } }, spec)) end
function shop.point(name, spec) return shop.picture(name, "point", merge({ size = { 36, 36 } }, spec)) end
function shop.rays(size, spec) return texture "rays" (merge({ picture = "award_rays", size = { size, size }, alpha = 0.55, spinning(24) }, spec)) end

-- A button with a price in points, whose label has that name.
function shop.priceButton(name, labelName, spec)
  return button(name)(merge({ look = "orange", size = { 196, 62 },
    shop.point("point", { at = { -48, 2 } }),
    label(labelName) { style = "caption", text = "0", fontSize = 30, effectColor = art.glosses.orange[4], at = { 16, 3 } } }, spec))
end

function shop.glitter(name, area, colour, rate)
  return node(name) { component "ParticleChange" {}, component "ParticleSystem" {
    atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = colour, loop = true, prewarm = true, rate = rate or 8,
    area = area, speed = { 6, 24 }, life = { 0.7, 1.3 }, size = { 20, 44 }, sizeOverLife = { 0, 1, 0 } } }
end

-- Bell notes, one after the other.
function shop.chimes(pitches, gap)
  return { length = #pitches * gap + 0.8, effects = "reverb 35", notes = each(pitches, function(pitch, i)
    return { (i - 1) * gap, ("synth 0.5 triangle %s fade l 0.004 0.5 0.49"):format(pitch), 0.28 }
  end) }
end

return shop
