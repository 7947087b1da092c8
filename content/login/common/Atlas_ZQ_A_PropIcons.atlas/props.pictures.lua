-- The props' icons, drawn on a grid of 64: "prop_<id>", and "prop_<id>_small" for counters and lists.
local art = require "art"
local creatures = require "creatures"
local ink = require "ink"
local rig = require "rig"
local warheads = require "warheads"
local placed = require("tile_art").at

local glosses = setmetatable({
  bronze = { "#ffd2a1", "#d0843f", "#96501e", "#4a2408" },
  silver = { "#ffffff", "#c9d6e6", "#8494ad", "#333f56" },
  gold = { "#fff8d6", "#ffd24a", "#e8931c", "#6b3505" },
  ice = { "#ffffff", "#a8f0f5", "#4fb4d9", "#14506e" },
  pink = { "#ffe0f0", "#ff8fc4", "#e0458f", "#6e1545" },
}, { __index = art.glosses })

-- A shape whose outline, `url(#body)`, $light, $dark and $edge are those of a gloss.
local function glossy(gloss, shape, values)
  local light, middle, dark, edge = table.unpack(glosses[gloss])
  values = values or {}
  values.light, values.dark, values.edge = light, dark, edge
  local group = '<g fill="url(#body)" stroke="$edge" stroke-width="2" stroke-linejoin="round" stroke-linecap="round">'
  return art.goldGradient .. art.down(gloss .. "Body", { light, middle, dark })
    .. art.fill(group .. shape .. "</g>", values):gsub("#body", "#" .. gloss .. "Body")
end

local function card(gloss, sign)
  return glossy(gloss, [[<rect x="4" y="4" width="56" height="56" rx="13" fill="url(#gold)" stroke="$bronze"/>
    <rect x="8" y="8" width="48" height="48" rx="10" stroke-width="1.5"/>
    <path d="M11 26V19Q11 11 19 11H45Q53 11 53 19V21Q32 30 11 26Z" fill="#fff" opacity="0.25" stroke="none"/>]] .. sign)
end
local function line(path)
  return ('<g fill="none"><path d="%s" stroke-width="6.5"/><path d="%s" stroke="#fff" stroke-width="3.2"/></g>'):format(path, path)
end
local snowflake = line "M32 14V50M16.4 23L47.6 41M16.4 41L47.6 23M27 16L32 21L37 16M27 48L32 43L37 48M15.5 28.500L22.5 26.500L20.5 19.500M48.5 28.500L41.5 26.500L43.5 19.500M15.5 35.500L22.5 37.500L20.5 44.500M48.5 35.500L41.5 37.500L43.5 44.5"
local sight = line "M19 32A13 13 0 1 0 45 32A13 13 0 1 0 19 32M32 13V23M32 41V51M13 32H23M41 32H51" .. '<circle cx="32" cy="32" r="4" fill="$coral"/>'
local flame = [[<path d="M33 11Q35 21 43 28Q44 25 43 22Q52 33 47 44Q43 53 32 53Q18 53 16 40Q15 32 22 24Q22 30 25 31Q24 19 33 11Z" fill="#ffc62b"/>
  <path d="M32 30Q41 39 39 45Q37 51 32 51Q24 50 25 43Q26 37 32 30Z" fill="$cream" stroke="none"/>]]
local twins = [[<path d="M16 47V27Q16 18 22.5 13Q29 18 29 27V47ZM35 47V27Q35 18 41.5 13Q48 18 48 27V47Z" fill="#fff"/>
  <path d="M14.5 42H30.500V50H14.500ZM33.5 42H49.500V50H33.500ZM16 27H29V31H16ZM35 27H48V31H35Z" fill="$gold"/>]]
local function gifted(body) return body .. glossy("green", '<circle cx="51" cy="51" r="11"/>' .. line "M46 51L50 55L56 47") end

local function gourd(gloss)
  return glossy(gloss, [[<g transform="rotate(18 32 32)"><path d="M28 3H36V12H28Z" fill="#96501e"/>
    <path d="M24 28A11.5 11.5 0 1 1 40 28A17 17 0 1 1 24 28Z"/>
    <path d="M23 27H41V32H23ZM38 31L50 38L45 43ZM38 30L52 28L51 34Z" fill="$coral" stroke-width="1.5"/>
    <path d="M20 42Q21 37 25 35M25 19Q26 15 29 14" fill="none" stroke="#fff" stroke-width="3" opacity="0.8"/></g>]])
end
local nuke = glossy("grey", [[<circle cx="32" cy="32" r="29"/><circle cx="32" cy="32" r="23" fill="#ffd92b"/>
  <path d="M32 32L22 14.700A20 20 0 0 1 42 14.700ZM32 32H52A20 20 0 0 1 42 49.300ZM32 32L22 49.300A20 20 0 0 1 12 32Z" fill="#1d2433" stroke="none"/>
  <circle cx="32" cy="32" r="5" fill="#1d2433" stroke="#ffd92b"/>]])
local function shell(gloss)
  return glossy(gloss, [[<g transform="translate(2.5 -3.5) rotate(40 32 32)"><path d="M24 42L15 54V62L32 55L49 62V54L40 42Z" fill="$dark"/>
    <path d="M32 -2Q47 10 46 28Q45 44 39 56H25Q19 44 18 28Q17 10 32 -2Z"/><path d="M19.5 17H44.500L46 24H18Z" fill="$coral"/>
    <path d="$star" fill="#fff" stroke-width="1"/><path d="M25 12Q27 8 30 5" stroke="#fff" stroke-width="2.5"/></g>]],
    { star = art.starPath(32, 36, 8, 3.5, 5) })
end
local function crystal(gloss)
  return glossy(gloss, [[<path d="M22 58L6 38L6 25L18 30L30 52ZM42 58L58 41L59 29L47 32L35 52Z"/>
    <path d="M32 3L44 17L40 58L32 61L24 58L20 17Z"/><path d="M32 5L22 17L25 56L32 59Z" fill="#fff" opacity="0.35" stroke="none"/>
    <path d="M20 17L32 22L44 17M32 22V60" fill="none" stroke-width="1"/>]]) .. art.sparkle(48, 13, 7)
end
local function potion(gloss)
  return glossy(gloss, [[<path d="M26 10H38V23A19.5 19.5 0 1 1 26 23Z" fill="$foam"/>
    <path d="M16 38Q24 34 32 38T48 38A16.4 16.4 0 1 1 16 38Z" stroke="none"/><rect x="24" y="3" width="16" height="9" rx="3" fill="#c98443"/>]])
    .. art.sparkle(34, 47, 7) .. art.sparkle(54, 16, 6)
end
local function ticket(gloss, sign)
  return glossy(gloss, [[<g transform="rotate(-15 32 32)"><path d="M4 16H60V27A5 5 0 0 0 60 37V48H4V37A5 5 0 0 0 4 27Z"/>
    <rect x="12" y="20" width="40" height="24" rx="3" fill="none" stroke="$light" stroke-width="1.5"/>]] .. sign .. "</g>")
end
local function emblem(path) return ('<path d="%s" fill="$cream" stroke-width="1.2"/>'):format(path) end
local function present(gloss)
  return glossy(gloss, [[<rect x="10" y="28" width="44" height="31" rx="3"/><rect x="6" y="19" width="52" height="12" rx="3"/>
    <path d="M27 19H37V59H27ZM32 19Q12 19 16 8Q25 1 32 19Q39 1 48 8Q52 19 32 19Z" fill="url(#gold)" stroke="$bronze"/>]])
end
local function cannon(gloss)
  return glossy(gloss, [[<path d="M10 60Q10 40 28 40Q46 40 46 60Z" fill="url(#gold)" stroke="$bronze"/>
    <g transform="rotate(35 28 42)"><path d="M20 6H36L41 40A13 13 0 0 1 15 40Z"/>
    <path d="M17 0H39V8H17ZM17 24H39L40 29H16Z" fill="url(#gold)" stroke="$bronze"/><path d="M24 12L23 20" stroke="#fff" stroke-width="2.5"/></g>
    <circle cx="28" cy="43" r="5" fill="$cream"/>]])
end
local function wings(gloss)
  local wing = '<path d="M30 40Q26 18 2 9Q1 21 8 26H4Q6 35 14 38L9 40Q14 47 21 46L18 51Q28 53 30 40Z"/><path d="M8 26L21 33M14 38L24 40" stroke-width="1"/>'
  return glossy(gloss, wing .. '<g transform="matrix(-1 0 0 1 64 0)">' .. wing .. '</g><circle cx="32" cy="42" r="7" fill="url(#gold)" stroke="$bronze"/>')
end
local function food(gloss)
  return glossy(gloss, '<path d="M14 6H50L47 16Q58 44 52 59H12Q6 44 17 16Z"/><path d="M17 16H47"/>' .. emblem "M17 39Q28 26 39 37L46 32V46L39 41Q28 52 17 39Z")
end

local function flask(gloss, sign)
  return glossy(gloss, [[<path d="M25 9H39V24L53 50Q57 61 46 61H18Q7 61 11 50L25 24Z" fill="$foam"/>
    <path d="M20 36Q26 32 32 36T45 36L53 50Q57 61 46 61H18Q7 61 11 50Z" stroke="none"/><rect x="22" y="3" width="20" height="8" rx="3" fill="#c98443"/>]])
    .. sign .. art.sparkle(52, 16, 6)
end
-- A card of a mythical animal, which steps out of its frame.
local function beast(gloss, drawing)
  local width, height = drawing.right - drawing.left, drawing.bottom - drawing.top
  local scale = math.min(62 / width, 50 / height)
  return glossy(gloss, [[<rect x="9" y="2" width="46" height="60" rx="7" fill="url(#gold)" stroke="$bronze"/><rect x="13" y="6" width="38" height="52" rx="4"/>
    <path d="M32 34L13 12V6H24ZM32 34V6H44ZM32 34L51 20V34ZM32 34L13 32V46ZM32 34L24 58H13V56ZM32 34L51 46V58H42Z" fill="#fff" opacity="0.22" stroke="none"/>]])
    .. ink.at(32 - (drawing.left + width / 2) * scale, 35 - (drawing.top + height / 2) * scale, 0, drawing, scale).svg .. art.sparkle(49, 10, 6)
end

-- The black tortoise, around whose shell a snake winds.
local function tortoise()
  local snake = { skin = "#35c48a", belly = "#e8ffc0", iris = "#ffd24a" }
  local head, jaw = creatures.heads.snake(snake)
  local function foot(x) return ink.solid(("M%g 40L%g 84H%gL%g 40Z"):format(x - 16, x - 20, x + 20, x + 14), "#6a7aa8") end
  return ink.cord("M-92 54Q-134 40 -118 4Q-100 -30 -60 -34", snake.skin, 20) .. foot(-58) .. foot(46)
    .. ink.solid(ink.blob "76,34 96,0 124,-22 152,-18 162,2 146,18 120,26 100,56", "#7f90c0") .. ink.gem(134, -2, 9, "#ffd24a") .. ink.line("M158 6Q146 14 132 12", ink.LINE, 3)
    .. ink.metal(ink.blob "-104,50! -92,-8 -40,-58 10,-62 62,-38 96,14 102,50!", "#4a4f9a", ink.line("M-96 22L-52 -2L-24 20L22 20L52 -2L92 24M-52 -2L-40 -56M52 -2L40 -52M-24 20L-30 52M22 20L28 52", ink.GOLD, 6))
    .. ink.cord("M-60 -34Q0 -50 26 10T84 50M-60 -34Q-96 -66 -52 -92Q-10 -104 10 -88", snake.skin, 20) .. ink.at(16, -86, 8, jaw .. head, 0.95)
end

local icons = {
  [0] = art.coin,
  [1] = art.gem,
  [2] = art.magicStone,
  [10] = ticket("violet", emblem "M35 22A10 10 0 1 0 41 37A9 9 0 0 1 35 22Z"),
  [309] = card("blue", snowflake),
  [310] = card("green", sight),
  [311] = ticket("gold", line "M24 23L32 41L40 23"),
  [312] = ticket("orange", emblem "M17 32Q28 19 39 30L46 25V39L39 34Q28 45 17 32Z"),
  ["312_2"] = ticket("green", line "M26 23L32 31L38 23M32 31V41M26 32H38M26 37H38"),
  [313] = glossy("red", '<path d="M14 3H50L38 28H26Z"/>') .. placed(10, 19, 0.69, art.coin),
  [318] = card("red", flame),
  [319] = card("violet", twins),
  [325] = gifted(card("red", flame)),
  [326] = gifted(card("violet", twins)),
  [328] = gifted(card("orange", flame)),
  [329] = gifted(card("orange", twins)),
  [350] = crystal "blue", [351] = crystal "gold", [352] = crystal "red", [353] = crystal "violet",
  [354] = potion "ice",
  [355] = glossy("violet", '<path d="M20 46H44L50 60H14Z" fill="url(#gold)" stroke="$bronze"/><circle cx="32" cy="28" r="24"/>') .. art.sparkle(25, 20, 10) .. art.sparkle(41, 34, 5),
  [364] = gourd "orange",
  [368] = nuke,
  [386] = food "bronze", [387] = food "pink",
  [400] = flask("gold", placed(21, 37, 0.34, art.coin)),
  [401] = flask("blue", placed(21, 37, 0.34, art.gem)),
  [402] = flask("red", art.sparkle(32, 48, 8)),
  [431] = glossy("pink", '<path d="M4 38Q32 30 60 38Q54 59 32 59Q10 59 4 38Z"/>') .. glossy("silver", '<circle cx="32" cy="29" r="17"/>') .. art.sparkle(48, 12, 8),
  [488] = ticket("red", line "M38 24L26 40M25 26H26M38 38H39"),
  [501] = present "green", [508] = present "red",
  [510] = ticket("blue", emblem(art.starPath(32, 33, 11, 5, 5))),
  [602] = potion "green",
  [603] = gourd "violet",
  [604] = glossy("gold", [[<path d="M5 12L23 7L41 13L59 8V52L41 57L23 51L5 56Z" fill="#f6dfa4"/><path d="M23 7L41 13V57L23 51Z" fill="#e5c37c" stroke="none"/>
    <path d="M12 47Q16 28 27 37T41 29" fill="none" stroke-dasharray="2 5"/><path d="M42 17L53 28M53 17L42 28" stroke="#d9252f" stroke-width="4"/>]]),
  [616] = wings "ice", [617] = wings "pink",
  [726] = ticket("gold", line "M38 24L26 40M25 26H26M38 38H39"),
  [1000] = cannon "grey",
  [1101] = cannon "green", [1102] = cannon "blue", [1103] = cannon "silver", [1104] = cannon "orange",
  [1105] = cannon "pink", [1201] = cannon "violet", [1202] = cannon "red", [1203] = cannon "ice",
  [1204] = cannon "gold" .. art.sparkle(12, 16, 10), [1205] = cannon "grey" .. art.sparkle(12, 16, 10), [1206] = cannon "bronze" .. art.sparkle(12, 16, 10),
  [1207] = cannon "red" .. art.sparkle(12, 16, 10), [1208] = cannon "violet" .. art.sparkle(12, 16, 10),
  [1209] = cannon "silver" .. art.sparkle(12, 16, 10), [1210] = cannon "orange" .. art.sparkle(12, 16, 10),
  [1301] = cannon "blue" .. glossy("gold", '<path d="M16 2L4 19H11L8 32L22 13H14Z"/>'),
  [1302] = cannon "silver" .. glossy("green", '<path d="$star" stroke-width="1"/>', { star = art.starPath(13, 15, 12, 4, 4) }),
  [17777] = cannon "green" .. glossy("gold", '<path d="M46 4L61 20H52V36H40V20H31Z"/>'),
  [1420] = cannon "red" .. glossy("gold", '<path d="$star" stroke-width="1.5"/>', { star = art.starPath(15, 17, 14, 6, 5) }),
}

for id = 605, 608 do icons[id] = placed(32, 32, 1, warheads.icon(id)) end
icons[12020] = glossy("pink", [[<path d="M16 4H48V60H16Z" fill="#ffe9a8" stroke="$bronze"/><path d="M21 10H43V54H21Z" fill="none" stroke-width="1.4"/>]])
  .. art.text(32, 29, 18, "敕", 'fill="#d9252f"') .. art.text(32, 48, 18, "令", 'fill="#d9252f"') .. art.sparkle(50, 12, 6)
icons[12021] = beast("green", rig.still(creatures.beast { skin = "#e0402a", belly = "#ffe0a0", mane = "#ffb02e", horn = ink.GOLD, iris = "#fff04a", head = "dragon", hooves = true }))
icons[12022] = beast("blue", rig.still(creatures.bird { skin = "#ff4a3a", belly = "#ffd24a", iris = "#35c86a", mane = "#ffb52e" }))
icons[12023] = beast("violet", tortoise())

local pictures = {}
local function draw(name, size, body) pictures[name] = art.svg(size, size, placed(0, 0, size / 64, body)) end

for id, body in pairs(icons) do
  draw("prop_" .. id, 96, body)
  draw("prop_" .. id .. "_small", 48, body)
end

-- Any coupon, on the award pop-up.
draw("coupon", 96, icons[488])

-- What a seat counts in a match.
draw("qp_icon_bullet", 48, shell "silver")
draw("qp_icon_integral", 48, glossy("violet", '<path d="$star"/>', { star = art.starPath(32, 34, 30, 14, 5) }))

-- In the bag, precious things stand in a halo.
local halo = art.radial("halo", { { "#fff3b0", 1 }, { "#ffd24a", 0.6 }, { "#ffd24a", 0 } })
  .. ('<circle cx="32" cy="32" r="32" fill="url(#halo)"/><path d="%s" fill="url(#halo)"/>'):format(art.starPath(32, 32, 32, 14, 12))
local function precious(id) return halo .. placed(6.4, 6.4, 0.8, icons[id]) end
for _, id in ipairs { 354, 368, 602, 603, 604, 605, 606, 607, 608 } do draw("prop_" .. id .. "_2", 96, precious(id)) end
for _, id in ipairs { 368, 602, 603, 604 } do draw("prop_" .. id .. "_3", 96, precious(id)) end
for id = 605, 608 do draw("prop_" .. id .. "_big", 230, precious(id)) end

-- The storm that some wings call up, on a seat's wheel.
draw("prop_628_2", 96, halo .. placed(6.4, 6.4, 0.8, glossy("blue", [[<path d="M6 12Q32 2 58 12Q60 20 48 22Q54 26 50 31Q46 34 40 34Q46 39 40 44Q36 46 33 46Q38 52 30 61
  Q28 54 22 50Q16 46 20 41Q12 38 13 31Q4 28 8 21Q2 17 6 12Z"/><path d="M10 14Q32 22 54 13M14 26Q32 32 46 25M19 38Q30 42 38 37M25 49Q30 51 33 48" fill="none" stroke="#fff" stroke-width="3"/>]])))

-- Heaps of one to four rows, for amounts.
for name, piece in pairs { gold_ = art.coin, Diamond_ = art.gem } do
  for level = 0, 3 do
    local size = 64 / (1.3 + level * 0.5)
    local heap, top = "", 32 - size * (1 + level * 0.45) / 2
    for row = 0, level do
      for i = 0, row do heap = heap .. placed(32 - size / 2 + (i - row / 2) * size * 0.6, top + row * size * 0.45, size / 64, piece) end
    end
    draw(name .. level, 96, heap)
  end
end

return pictures
