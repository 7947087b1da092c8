local art = require "art"
local fill, svg = art.fill, art.svg

-- A ticket about the origin, with a notch in each end.
local function ticket(w, h, notch, attributes)
  local x, y, r = w / 2, h / 2, h * 0.14
  return fill([[<path d="M$left,-$y H$right q$r,0 $r,$r V-$n a$n,$n 0 0 0 0,$d V$low q0,$r -$r,$r H$left q-$r,0 -$r,-$r
    V$n a$n,$n 0 0 0 0,-$d V-$low q0,-$r $r,-$r Z" $attributes/>]],
    { left = r - x, right = x - r, y = y, r = r, n = notch, d = 2 * notch, low = y - r, attributes = attributes })
end

-- Points are pearls in a shell, as on the home bar.
local function pearl(x, y, r)
  return fill([[<circle cx="$x" cy="$y" r="$r" fill="url(#pearl)" stroke="#351268" stroke-width="3"/>
    <circle cx="$lightX" cy="$lightY" r="$light" fill="#fff"/>]], { x = x, y = y, r = r, lightX = x - r * 0.35, lightY = y - r * 0.4, light = r * 0.2 })
end

local function shell()
  local lobes = {}
  for _, degrees in ipairs { -66, 66, -44, 44, -22, 22, 0 } do
    lobes[#lobes + 1] = fill([[<path transform="translate(100,116) rotate($degrees) scale($scale)" d="M0,0 L-20,-88 A20,20 0 0 1 20,-88 Z"
      fill="url(#paper)" stroke="#351268" stroke-width="3" stroke-linejoin="round"/>]], { degrees = degrees, scale = 1 - math.abs(degrees) / 600 })
  end
  return table.concat(lobes) .. '<path d="M24,112 Q100,96 176,112 Q164,146 100,146 Q36,146 24,112 Z" fill="url(#paper)" stroke="#351268" stroke-width="3"/>'
end

local function paints(gloss)
  return art.down("paper", { gloss[1], gloss[2], gloss[3] }) .. art.radial("pearl", { "#ffffff", "#ffd6f0", "#c77af0" })
end

local bubbles = {}
for i = 1, 10 do
  local angle = i / 10 * 2 * math.pi
  bubbles[i] = fill('<circle cx="$x" cy="$y" r="$r" fill="$foam" opacity="$opacity"/>',
    { x = 70 + 56 * math.sin(angle), y = 70 - 56 * math.cos(angle), r = 3 + i * 0.8, opacity = 0.1 + i * 0.09 })
end

return {
  points = svg(200, 150, paints(art.glosses.violet) .. shell() .. pearl(58, 108, 17) .. pearl(142, 108, 17) .. pearl(100, 94, 33)),
  coupon_stub = svg(160, 104, paints(art.glosses.red) .. '<g transform="translate(80,52)">'
    .. ticket(152, 96, 11, 'fill="url(#paper)" stroke="#620b14" stroke-width="3"')
    .. fill [[<rect x="-58" y="-38" width="116" height="76" rx="8" fill="none" stroke="$cream" stroke-width="2" stroke-dasharray="6 5" opacity="0.8"/></g>]]),
  waiting_ring = svg(140, 140, table.concat(bubbles)),
  scan_corners = svg(300, 300, fill [[<path d="M5,56 V20 Q5,5 20,5 H56 M244,5 H280 Q295,5 295,20 V56 M295,244 V280 Q295,295 280,295 H244
    M56,295 H20 Q5,295 5,280 V244" fill="none" stroke="$gold" stroke-width="7" stroke-linecap="round"/>]]),
}
