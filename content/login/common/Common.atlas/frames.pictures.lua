-- The frames, buttons and bars that every panel is made of.

local art = require "art"
local svg, box, down, fill, palette = art.svg, art.box, art.down, art.fill, art.palette

local pictures = {
  white = svg(8, 8, '<rect width="8" height="8" fill="#fff"/>', 2),
  round = svg(48, 48, box(48, 48, 0, 14, 'fill="#fff"'), 16),
  circle = svg(128, 128, '<circle cx="64" cy="64" r="63" fill="#fff"/>'),
  glow = svg(128, 128, art.radial("g", { "#fff", { "#fff", 0.35 }, { "#fff", 0 } }) .. '<circle cx="64" cy="64" r="64" fill="url(#g)"/>'),
  sparkle = svg(64, 64, art.radial("g", { { "#fff", 0.7 }, { "#fff", 0 } })
    .. '<circle cx="32" cy="32" r="18" fill="url(#g)"/><path d="' .. art.starPath(32, 32, 31, 5, 4) .. '" fill="#fff"/>'),
  bubble = svg(64, 64, art.radial("g", { { "#fff", 0 }, { "#fff", 0.05 }, { palette.foam, 0.45 } })
    .. '<circle cx="32" cy="32" r="30" fill="url(#g)" stroke="#fff" stroke-opacity="0.6" stroke-width="1.5"/>'
    .. '<path d="M14 26A19 19 0 0 1 27 13" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity="0.8"/>'),
  rule = svg(128, 4, art.across("g", { { palette.lagoon, 0 }, palette.lagoon, { palette.lagoon, 0 } }) .. '<rect y="1" width="128" height="2" fill="url(#g)"/>'),
  ribbon = svg(256, 32, art.across("g", { { palette.night, 0 }, { palette.night, 0.85 }, { palette.night, 0.85 }, { palette.night, 0.85 }, { palette.night, 0 } })
    .. '<rect width="256" height="32" fill="url(#g)"/>'),

  frame = svg(192, 192, art.goldGradient .. down("water", { "#1d66c6", palette.sea, palette.deep }) .. art.blur("soft", 5)
    .. box(192, 192, 1, 34, 'fill="$bronze"') .. box(192, 192, 3, 34, 'fill="url(#gold)"')
    .. box(192, 192, 9, 34, 'fill="$bronze"') .. box(192, 192, 10, 34, 'fill="url(#water)"')
    .. box(192, 192, 17, 38, 'fill="none" stroke="$lagoon" stroke-width="6" opacity="0.55" filter="url(#soft)"')
    .. box(192, 192, 12, 34, 'fill="none" stroke="$foam" stroke-opacity="0.45" stroke-width="1.5"'), 48),
  title = svg(320, 80, art.goldGradient .. down("water", { "#3fbcff", "#1763d2", "#0d3a96" }) .. fill([[
    <path d="M4 22Q26 26 44 16H276Q294 26 316 22Q304 36 310 54Q290 50 276 60H44Q30 50 10 54Q16 36 4 22Z" fill="url(#gold)" stroke="$bronze" stroke-width="2" stroke-linejoin="round"/>
    <rect x="34" y="4" width="252" height="70" rx="35" fill="url(#gold)" stroke="$bronze" stroke-width="2"/>
    <rect x="40" y="10" width="240" height="58" rx="29" fill="url(#water)" stroke="$bronze" stroke-width="1.5"/>
    <rect x="56" y="13" width="208" height="22" rx="11" fill="#fff" opacity="0.2"/>]]), "80 0 80 0"),
  well = svg(64, 64, box(64, 64, 1, 18, 'fill="$night" fill-opacity="0.55" stroke="$lagoon" stroke-opacity="0.45" stroke-width="1.5"'), 20),
  card = svg(64, 64, down("g", { "#3289e6", "#1853ad" }) .. box(64, 64, 1, 16, 'fill="url(#g)" stroke="#7fd4ff" stroke-width="2"'), 18),
  card_lit = svg(64, 64, down("g", { "#4aa6f7", "#2068cc" }) .. box(64, 64, 2, 17, 'fill="url(#g)" stroke="$gold" stroke-width="4"'), 18),
  tip = svg(64, 64, box(64, 64, 1, 20, 'fill="$night" fill-opacity="0.9" stroke="$gold" stroke-opacity="0.8" stroke-width="2"'), 22),
  pill = svg(96, 40, box(96, 40, 1, 20, 'fill="$night" fill-opacity="0.75" stroke="$lagoon" stroke-opacity="0.8" stroke-width="2"'), "20 10 20 10"),
  field = svg(64, 56, box(64, 56, 1, 14, 'fill="$night" fill-opacity="0.8" stroke="#4f9fe6" stroke-width="2"'), 16),
  bar_back = svg(64, 24, box(64, 24, 1, 12, 'fill="$night" stroke="#4f9fe6" stroke-width="2"'), "12 0 12 0"),
  bar = svg(64, 18, down("g", { palette.cream, palette.gold, palette.amber }) .. box(64, 18, 0, 9, 'fill="url(#g)"'), "9 0 9 0"),
  tab = svg(96, 60, down("g", { "#1d5cb4", palette.deep }) .. box(96, 60, 1, 16, 'fill="url(#g)" stroke="#4f9fe6" stroke-width="2"'), 18),
  tab_lit = svg(96, 60, down("g", { "#ffe987", "#ffb22b", "#ee7412" }) .. box(96, 60, 1, 16, 'fill="url(#g)" stroke="$cream" stroke-width="2"'), 18),
  badge = svg(32, 32, down("g", { "#ff8c75", "#d81e2c" }) .. box(32, 32, 1.5, 16, 'fill="url(#g)" stroke="#fff" stroke-width="2"')),
  tick = svg(48, 48, [[<g fill="none" stroke-linecap="round" stroke-linejoin="round">
    <path d="M9 25L20 36L41 10" stroke="#0c4d12" stroke-width="11"/><path d="M9 25L20 36L41 10" stroke="#9cf04f" stroke-width="7"/></g>]]),
  coin = svg(96, 96, '<g transform="scale(1.5)">' .. art.coin .. "</g>"),
  gem = svg(96, 96, '<g transform="scale(1.5)">' .. art.gem .. "</g>"),
}

for gloss in pairs(art.glosses) do
  pictures["button_" .. gloss] = art.button(gloss)
  pictures["disc_" .. gloss] = art.disc(gloss)
end

-- The names under which code asks for them.
pictures.zq_btn_com_03 = pictures.button_blue
pictures.lw_login_btn_01 = pictures.button_orange
pictures.lw_login_btn_02 = pictures.button_green

return pictures
