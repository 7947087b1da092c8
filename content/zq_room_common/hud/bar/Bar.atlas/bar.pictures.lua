local art = require "art"

local function lettered(width, height, text, size)
  return art.text(width / 2, height / 2 + size * 0.36, size, text, 'fill="#fff" stroke="#fff" stroke-width="0.6"')
end

local function tag(gloss, width, text)
  local light, middle, dark = table.unpack(art.glosses[gloss])
  return art.svg(width, 28, art.down("g", { light, middle, dark, dark }) .. art.box(width, 28, 1, 12, 'fill="url(#g)" stroke="$cream" stroke-width="2"')
    .. lettered(width, 28, text, 18))
end

return {
  -- They cover a prop's card, and a round button.
  shade_card = art.svg(96, 96, art.box(96, 96, 6, 25, 'fill="$night" fill-opacity="0.72"')),
  shade_disc = art.svg(96, 96, art.fill '<circle cx="48" cy="47" r="43" fill="$night" fill-opacity="0.72"/>'),
  auto_frame = art.svg(120, 120, art.blur("soft", 4) .. art.box(120, 120, 14, 38, 'fill="none" stroke="$gold" stroke-width="11" filter="url(#soft)"')
    .. art.box(120, 120, 15, 38, 'fill="none" stroke="#fff" stroke-width="4"')),
  energy_ring = art.svg(112, 112, art.down("g", { "#f2ffb0", "#52f0c8", "#2aa6ee" }) .. '<circle cx="56" cy="56" r="49" fill="none" stroke="url(#g)" stroke-width="9"/>'),
  shelf = art.svg(128, 64, art.down("g", { { "#12479a", 0.8 }, { "#04122e", 0.85 } }) .. art.goldGradient
    .. art.fill '<path d="M2 66V30Q2 2 30 2H98Q126 2 126 30V66" fill="url(#g)" stroke="$gold" stroke-opacity="0.85" stroke-width="2.5"/>', "32 32 32 2"),
  price = art.svg(76, 28, art.box(76, 28, 1, 14, 'fill="$night" fill-opacity="0.92" stroke="$lagoon" stroke-width="2"')),
  lw_game_word_ty = tag("green", 50, "体验"),
  free = tag("green", 50, "免费"),
  auto = tag("orange", 50, "自动"),
  level_1 = tag("blue", 28, "1"),
  level_2 = tag("violet", 28, "2"),
  level_3 = tag("red", 28, "3"),
  lightning = art.icon "M38 4L13 36H29L24 60L51 25H35Z",
  laser = art.icon(art.starPath(44, 20, 18, 6, 8) .. "M5 52L31 27L37 33L12 59Z"),
  storm = art.icon("M9 14Q32 22 55 12M14 26Q32 33 50 25M21 38Q33 43 45 37M28 49Q34 52 40 48M33 58H34", 6),
  lamp = art.icon "M3 22Q14 30 22 28Q30 20 40 26Q48 18 57 22Q64 34 46 41Q42 45 37 46L43 53H21L27 46Q12 42 3 22ZM47 29V35Q56 31 53 27Q50 25 47 29ZM28 14H36V20H28Z",
}
