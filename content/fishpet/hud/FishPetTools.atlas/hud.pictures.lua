-- The icons and frames of what is always on the screen.
local art, drawPet = require "art", require "pet_art"
local fill, svg = art.fill, art.svg

local function sign(body) return svg(72, 72, '<g transform="scale(1.125)" stroke-linejoin="round" stroke-linecap="round">' .. body .. "</g>") end

local EYE = "M5 32Q32 2 59 32Q32 62 5 32ZM32 20a12 12 0 1 0 0.01 0ZM32 26a6 6 0 1 1 -0.01 0Z"

return {
  icon_book = art.icon "M6 13Q19 8 30 15V54Q19 47 6 52ZM58 13Q45 8 34 15V54Q45 47 58 52Z",
  icon_exchange = art.icon("M12 23H51M41 12L52 23L41 34M52 43H13M23 32L12 43L23 54", 6),
  icon_bond = art.icon("M23 19a13 13 0 1 0 0.01 0ZM41 19a13 13 0 1 0 0.01 0Z", 5),
  icon_wheel = art.icon("M32 9a23 23 0 1 0 0.01 0ZM32 10V54M13 21L51 43M13 43L51 21", 4.5),
  fp_aquarium_eye_open = art.icon(EYE),
  fp_aquarium_eye_closed = art.icon("M8 25Q32 52 56 25M14 34L8 43M26 39L23 50M38 39L41 50M50 34L56 43", 5),

  energy = sign(art.down("bolt", { "#fff8b0", "#ffc21f", "#ff8a1c" })
    .. '<path d="M38 4L12 36H29L24 60L53 25H35Z" fill="url(#bolt)" stroke="#7a3404" stroke-width="3"/>'),
  charm = sign(art.down("petal", { "#ffd6f4", "#e65fd0" }) .. table.concat(each(5, function(i)
    return ('<ellipse cx="32" cy="17" rx="11" ry="13" fill="url(#petal)" stroke="#6a1660" stroke-width="2.5" transform="rotate(%d 32 33)"/>'):format(i * 72)
  end)) .. fill '<circle cx="32" cy="33" r="8.5" fill="$gold" stroke="$bronze" stroke-width="2.5"/>'),
  clock = sign(fill [[<circle cx="32" cy="32" r="25" fill="$foam" stroke="$sea" stroke-width="6"/>
    <path d="M32 18V33L42 39" fill="none" stroke="$deep" stroke-width="5"/>]]),
  crowded = sign(art.down("cloud", { "#c9a8f0", "#6f3fb8" }) .. [[
    <path d="M16 40C2 38 4 20 17 21C18 6 42 4 45 19C61 16 63 39 48 40Z" fill="url(#cloud)" stroke="#2c1458" stroke-width="3"/>
    <path d="M26 28H38V44H47L32 60L17 44H26Z" fill="#ff5a4d" stroke="#620b14" stroke-width="3"/>]]),

  harvest = svg(120, 120, art.down("wicker", { "#f0b45c", "#a85f1c" }) .. '<path d="M24 62C20 4 100 4 96 62" fill="none" stroke="#5e3208" stroke-width="11"/><path d="M24 62C20 4 100 4 96 62" fill="none" stroke="#e0a04c" stroke-width="6"/>'
    .. ('<g transform="translate(20 36) scale(0.62)">%s</g><g transform="translate(62 36) scale(0.62)">%s</g><g transform="translate(39 26) scale(0.7)">%s</g>'):format(art.coin, art.gem, art.coin) .. [[
    <path d="M16 66H104L94 104Q60 114 26 104Z" fill="url(#wicker)" stroke="#5e3208" stroke-width="3" stroke-linejoin="round"/>
    <path d="M21 82Q60 90 99 82M24 95Q60 103 96 95M38 70L42 107M60 70V109M82 70L78 107" fill="none" stroke="#7a4410" stroke-width="2" opacity="0.6"/>
    <rect x="11" y="60" width="98" height="13" rx="6.5" fill="#f7c878" stroke="#5e3208" stroke-width="3"/>]]),

  -- The bowl in three layers: behind the water, the water, and the glass with a fish in it.
  bowl_back = svg(124, 124, art.goldGradient .. fill [[<circle cx="62" cy="64" r="59" fill="#000" opacity="0.3"/>
    <circle cx="62" cy="62" r="59" fill="url(#gold)" stroke="$bronze" stroke-width="2"/><circle cx="62" cy="62" r="54" fill="$deep" stroke="$bronze" stroke-width="1.5"/>]]),
  bowl_water = svg(108, 108, art.down("water", { "#7ff0f5", "#2aa6ee", "#1660cf" }) .. '<circle cx="54" cy="54" r="53.5" fill="url(#water)"/>'),
  bowl_surface = svg(108, 20, '<ellipse cx="54" cy="10" rx="53" ry="7" fill="#c9faff" stroke="#fff" stroke-width="1.5" opacity="0.85"/>'),
  bowl_glass = svg(108, 108, drawPet(150, 54, 50, 0.36) .. [[<path d="M12 44A44 44 0 0 1 42 11" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity="0.6"/>
    <circle cx="86" cy="28" r="4" fill="none" stroke="#fff" stroke-width="1.5" opacity="0.8"/><circle cx="79" cy="18" r="2.5" fill="none" stroke="#fff" stroke-width="1.2" opacity="0.8"/>]]),

  exp_fill = svg(170, 18, art.down("fill", { "#d6ff8f", "#52d24a", "#23901c" }) .. '<rect width="170" height="18" rx="9" fill="url(#fill)"/><rect x="6" y="2" width="158" height="6" rx="3" fill="#fff" opacity="0.4"/>'),

  -- Both point down at their pet.
  thought = svg(72, 80, art.down("air", { { "#ffffff", 0.95 }, { "#d9f5ff", 0.85 } }) .. fill [[
    <path d="M28 64A31 31 0 1 1 44 64L36 77Z" fill="url(#air)" stroke="$sea" stroke-width="2.5" stroke-linejoin="round"/>]]),
  speech = svg(248, 58, art.down("paper", { "#ffffff", "#fff3cf" }) .. fill [[
    <path d="M23 2H225a21 21 0 0 1 0 42H134L122 56L116 44H23a21 21 0 0 1 0 -42Z" fill="url(#paper)" stroke="$amber" stroke-width="2.5" stroke-linejoin="round"/>]]),
}
