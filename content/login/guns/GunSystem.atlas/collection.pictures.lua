-- The collection's tiles, markers and switches.

local art = require "art"
local fill, svg, box = art.fill, art.svg, art.box

-- The frame of the skills' pop-up, as high as its text needs.
local function scroll(height)
  return svg(340, height, art.goldGradient .. art.down("water", { "#143f86", "#0a2558", "#061838" })
    .. box(340, height, 1, 18, 'fill="$bronze"') .. box(340, height, 2.5, 18, 'fill="url(#gold)"') .. box(340, height, 6, 18, 'fill="url(#water)"')
    .. box(340, height, 10, 18, 'fill="none" stroke="$lagoon" stroke-opacity="0.5" stroke-width="1.5"')
    .. fill('<path d="M120 6H220L206 14H134Z" fill="url(#gold)" stroke="$bronze" stroke-width="1"/>'), 26)
end

local function tile(top, bottom, rim, width)
  return svg(136, 136, art.down("body", { top, bottom }) .. art.radial("light", { { "#7fd4ff", 0.55 }, { "#7fd4ff", 0 } })
    .. box(136, 136, 2, 20, ('fill="url(#body)" stroke="%s" stroke-width="%g"'):format(rim, width)) .. '<circle cx="68" cy="62" r="56" fill="url(#light)"/>')
end

local function star(inner, outer, edge)
  return svg(64, 64, art.down("body", inner) .. fill([[<path d="$star" fill="url(#body)" stroke="$edge" stroke-width="3" stroke-linejoin="round"/>]],
    { star = art.starPath(32, 34, 27, 12.5, 5), edge = edge }) .. outer)
end

return {
  frame_xq = scroll(300),
  frame_xq2 = scroll(130),
  gear_tile = tile("#1b58ae", "#0b2a64", "#4f9fe6", 2),
  gear_chosen = svg(136, 136, art.goldGradient .. art.blur("soft", 3)
    .. box(136, 136, 5, 22, 'fill="none" stroke="$gold" stroke-width="9" opacity="0.6" filter="url(#soft)"')
    .. box(136, 136, 4, 20, 'fill="none" stroke="url(#gold)" stroke-width="5"')
    .. fill('<path d="M50 134L68 120L86 134Z" fill="url(#gold)" stroke="$bronze" stroke-width="1.5"/>')),
  gear_equipped = svg(88, 34, art.down("body", { "#b9f76b", "#4fc62e", "#23901c" })
    .. '<path d="M2 4H84L74 17L84 30H2Q8 17 2 4Z" fill="url(#body)" stroke="#0c4d12" stroke-width="2" stroke-linejoin="round"/>'
    .. art.text(39, 24, 18, "已装备", 'fill="#fff" stroke="#0c4d12" stroke-width="3" paint-order="stroke"')),
  gear_lock = svg(136, 136, art.goldGradient .. box(136, 136, 3, 20, 'fill="$night" fill-opacity="0.62"') .. fill([[
    <g transform="translate(84 82)" stroke="$bronze" stroke-width="2"><path d="M8 18V11A12 12 0 0 1 32 11V18H26V11A6 6 0 0 0 14 11V18Z" fill="#c9d6e6" stroke="#333f56"/>
    <rect x="3" y="17" width="34" height="26" rx="6" fill="url(#gold)"/><path d="M20 25V34" stroke-width="5" stroke-linecap="round"/></g>]])),
  star_lit = star({ "#fff8d6", "#ffd24a", "#e8931c" }, '<path d="M20 26L30 13" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity="0.8"/>', "#6b3505"),
  star_dark = star({ "#0b2350", "#143c7d" }, "", "#2c66b0"),
  switch_track = svg(112, 44, box(112, 44, 2, 22, 'fill="$night" fill-opacity="0.85" stroke="#4f9fe6" stroke-width="2"'), "22 0 22 0"),
  switch_knob = svg(58, 38, art.down("body", { "#ffe987", "#ffb22b", "#ee7412" }) .. box(58, 38, 1, 19, 'fill="url(#body)" stroke="$cream" stroke-width="2"')),
  menu_arrow = svg(32, 24, fill('<path d="M4 5H28L16 20Z" fill="$cream" stroke="$deep" stroke-width="3" stroke-linejoin="round"/>')),
}
