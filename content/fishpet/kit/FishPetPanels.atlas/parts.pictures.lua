-- The pictures of the aquarium's dialogs.
local art, drawPet = require "art", require "pet_art"
local svg, box, down, fill = art.svg, art.box, art.down, art.fill

-- A rounded plate that stretches.
local function plate(top, bottom, rim)
  return svg(64, 64, down("plate", { top, bottom }) .. box(64, 64, 1.5, 16, ('fill="url(#plate)" stroke="%s" stroke-width="3"'):format(rim)), 20)
end

local function plus(colour, rim)
  return svg(32, 32, ('<path d="M16 6V26M6 16H26" stroke="%s" stroke-width="10" stroke-linecap="round"/><path d="M16 6V26M6 16H26" stroke="%s" stroke-width="5.5" stroke-linecap="round"/>'):format(rim, colour))
end

local function bowl(content)
  return svg(240, 200, down("water", { "#8ff0f7", "#2aa6ee", "#1660cf" }) .. '<clipPath id="glass"><path d="M62 20H178C250 70 238 160 178 190H62C2 160 -10 70 62 20Z"/></clipPath>' .. [[
    <g clip-path="url(#glass)"><rect width="240" height="200" fill="#d9f5ff" opacity="0.25"/><path d="M0 46Q30 38 60 46T120 46T180 46T240 46V200H0Z" fill="url(#water)"/>
    <path d="M0 172Q60 156 120 170T240 166V200H0Z" fill="#f3dfa8"/>
    <g fill="none" stroke="#2fae4c" stroke-width="7" stroke-linecap="round"><path d="M52 174Q38 150 50 130T46 96M68 172Q78 154 68 136M190 174Q202 152 190 134T196 108"/></g>
    <ellipse cx="166" cy="178" rx="16" ry="9" fill="#8fa8d8"/><ellipse cx="92" cy="180" rx="9" ry="5" fill="#ff9aa8"/>]] .. (content or "") .. [[</g>
    <path d="M62 20H178C250 70 238 160 178 190H62C2 160 -10 70 62 20Z" fill="none" stroke="#e9fcff" stroke-width="4" opacity="0.85"/>
    <rect x="52" y="9" width="136" height="15" rx="7.5" fill="#c9f0ff" stroke="#fff" stroke-width="2"/>
    <path d="M30 96Q32 62 56 42" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity="0.6"/>]])
end

local function medal(light, dark, rim, digit)
  return svg(56, 56, down("medal", { light, dark }) .. fill([[<path d="M16 34L9 54L19 50L24 55L28 38L32 55L37 50L47 54L40 34Z" fill="$coral" stroke="#620b14" stroke-width="1.5"/>
    <circle cx="28" cy="24" r="21" fill="url(#medal)" stroke="$rim" stroke-width="2"/><circle cx="28" cy="24" r="16" fill="none" stroke="#fff" opacity="0.6"/>
    <path d="$digit" fill="none" stroke="$rim" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round"/>]], { rim = rim, digit = digit }))
end

-- Rows of coins, each shorter than the one under it.
local function heap(rows)
  local size, coins = 150 / (1 + (rows - 1) * 0.6), ""
  local top = 80 - size * (1 + (rows - 1) * 0.42) / 2
  for row = 0, rows - 1 do
    for i = 0, row do
      coins = coins .. ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(80 - size / 2 + (i - row / 2) * size * 0.6, top + row * size * 0.42, size / 64, art.coin)
    end
  end
  return svg(160, 160, coins)
end

local RAYS = table.concat(each(14, function(i) return ('<path d="M160 160L144 0H176Z" transform="rotate(%g 160 160)"/>'):format(i * 360 / 14) end))

return {
  pointer = svg(72, 60, art.goldGradient .. fill '<path d="M5 20H36V6L67 30L36 54V40H5Z" fill="url(#gold)" stroke="$bronze" stroke-width="3.5" stroke-linejoin="round"/>'),
  hand = svg(84, 96, down("glove", { "#ffffff", "#d9e8f7" }) .. fill [[<g stroke="$deep" stroke-width="3.5" stroke-linejoin="round" stroke-linecap="round">
    <path d="M24 52V12a8 8 0 0 1 16 0V36q12 -6 14 4q11 -4 13 5q12 -2 12 10Q78 72 68 82H32Q18 70 6 54q4 -12 18 2Z" fill="url(#glove)"/>
    <path d="M40 36V48M54 40V51M67 45V54" fill="none"/><rect x="28" y="80" width="44" height="13" rx="4" fill="$gold"/></g>]]),
  rays = svg(320, 320, fill [[<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="160" cy="160" r="160"><stop offset="0.1" stop-color="$cream" stop-opacity="0.9"/>
    <stop offset="1" stop-color="$gold" stop-opacity="0"/></radialGradient>]] .. '<g fill="url(#fade)"><circle cx="160" cy="160" r="160" opacity="0.35"/>' .. RAYS .. "</g>"),
  banner = svg(480, 110, down("cloth", { "#ff8a6b", "#e2352f", "#b01c28" }) .. fill [[<g stroke="#620b14" stroke-width="3" stroke-linejoin="round">
    <path d="M96 40H6L30 72L6 104H96ZM384 40H474L450 72L474 104H384Z" fill="#b01c28"/><path d="M62 88L96 104V82ZM418 88L384 104V82Z" fill="#620b14"/>
    <path d="M62 20Q240 -6 418 20V90Q240 68 62 90Z" fill="url(#cloth)"/></g>
    <path d="M68 27Q240 2 412 27M68 82Q240 61 412 82" fill="none" stroke="$gold" stroke-width="2.5"/>]]),
  question = art.icon("M20 22C20 6 45 6 45 21C45 31 32 30 32 41M32 53V53.5", 8),
  portrait_frame = svg(64, 64, art.goldGradient .. box(64, 64, 2, 11, 'fill="none" stroke="$bronze" stroke-width="4.5"') .. box(64, 64, 2, 11, 'fill="none" stroke="url(#gold)" stroke-width="3"'), 14),
  paper = plate("#fffaf0", "#fbe9bf", "#e8931c"),
  note = svg(32, 32, box(32, 32, 1, 8, 'fill="$night" stroke="$gold" stroke-width="1.5"'), 10),

  bowl = bowl(),
  bowl_small = bowl(drawPet(150, 120, 108, 0.5)),
  bowl_large = bowl(drawPet(154, 92, 84, 0.36) .. drawPet(150, 160, 106, 0.34) .. drawPet(152, 104, 138, 0.32)),
  padlock = svg(96, 112, art.goldGradient .. fill [[<path d="M26 54V34a22 24 0 0 1 44 0V54" fill="none" stroke="#333f56" stroke-width="15"/>
    <path d="M26 54V34a22 24 0 0 1 44 0V54" fill="none" stroke="#d3dde8" stroke-width="9"/>
    <rect x="9" y="48" width="78" height="60" rx="14" fill="url(#gold)" stroke="$bronze" stroke-width="3.5"/><path d="M44 78a8 8 0 1 1 8 0L55 95H41Z" fill="$bronze"/>]]),

  -- A bond's row while it is collected and once it is complete, and its members: all there, in the bowl, missing.
  bond_open = plate("#d9f1ff", "#9ccdf5", "#5fb0f0"),
  bond_complete = plate("#fff8d6", "#ffd98a", "#f0a828"),
  fp_fb_bg12_1 = plate("#ffc95c", "#f58f2a", "#fff3c9"),
  fp_fb_bg12 = plate("#6fe0f0", "#2a8fe6", "#e9fcff"),
  fp_fb_bg12_2 = plate("#5f7fb0", "#34507f", "#86a8d6"),
  ["fp_fb_pic01 "] = plus("#ffffff", "#2b6eb0"),
  ["fp_fb_pic01_1 "] = plus(palette.cream, "#a53a00"),

  qp_recharge_icon_gold2 = heap(2),
  qp_recharge_icon_gold3 = heap(3),
  qp_recharge_icon_gold5 = heap(4),
  qp_recharge_icon_gold6 = heap(6),

  fp_rl_icon01 = medal(palette.cream, "#ffb22b", palette.bronze, "M23 18L29 14V34"),
  fp_rl_icon02 = medal("#ffffff", "#a3b3cc", "#333f56", "M22 19C23 11 36 12 34 21L22 33H35"),
  fp_rl_icon03 = medal("#ffd2a1", "#c9772f", "#4a2408", "M22 16C32 10 39 21 27 23C40 24 33 39 22 31"),
  fp_rl_icon04 = svg(56, 56, fill '<circle cx="28" cy="27" r="18" fill="$deep" stroke="$lagoon" stroke-width="2"/>'),

  -- A day of the draw: done, and to come.
  fp_lott_card01 = plate("#8d9db3", "#56657f", "#c3cfde"),
  fp_lott_card02 = plate("#ff9ab8", "#d8356c", "#ffe0ea"),

  ship = svg(120, 120, down("hull", { "#d98a3c", "#8a4414" }) .. fill [[<g stroke-linejoin="round" stroke-linecap="round">
    <path d="M60 10V78" stroke="#5e3208" stroke-width="5"/><path d="M62 8L84 14L62 20Z" fill="$coral" stroke="#620b14" stroke-width="2"/>
    <path d="M64 24Q100 40 98 68H64ZM56 28Q28 44 24 68H56Z" fill="$cream" stroke="$bronze" stroke-width="2.5"/><path d="M65 46H90L95 56H65Z" fill="$coral"/>
    <path d="M10 74H112Q104 104 84 106H36Q16 102 10 74Z" fill="url(#hull)" stroke="#4a2408" stroke-width="3"/><path d="M15 83H107" stroke="$gold" stroke-width="3.5"/>
    <g fill="$foam" stroke="#4a2408" stroke-width="2"><circle cx="42" cy="93" r="4"/><circle cx="61" cy="93" r="4"/><circle cx="80" cy="93" r="4"/></g>
    <path d="M8 106q9 -8 18 0t18 0t18 0t18 0t18 0t14 -2" fill="none" stroke="#fff" stroke-width="6"/></g>]]),
}
