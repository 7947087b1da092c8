local art = require "art"
local fill, svg = art.fill, art.svg

-- A ticket about the origin, with a notch in each end.
local function ticket(w, h, notch, attributes)
  local x, y, r = w / 2, h / 2, h * 0.14
  return fill([[<path d="M$left,-$y H$right q$r,0 $r,$r V-$n a$n,$n 0 0 0 0,$d V$low q0,$r -$r,$r H$left q-$r,0 -$r,-$r
    V$n a$n,$n 0 0 0 0,-$d V-$low q0,-$r $r,-$r Z" $attributes/>]],
    { left = r - x, right = x - r, y = y, r = r, n = notch, d = 2 * notch, low = y - r, attributes = attributes })
end

local function point(x, y, degrees)
  return ('<g transform="translate(%d,%d) rotate(%d)">'):format(x, y, degrees)
    .. ticket(124, 76, 10, 'fill="url(#paper)" stroke="#351268" stroke-width="4"')
    .. fill [[<rect x="-44" y="-27" width="88" height="54" rx="7" fill="none" stroke="$cream" stroke-width="2" stroke-dasharray="5 4"/>]]
    .. fill('<path d="$star" fill="url(#gold)" stroke="$bronze" stroke-width="2.5" stroke-linejoin="round"/></g>', { star = art.starPath(0, 2, 23, 11, 5) })
end

local function paints(gloss)
  return art.down("paper", { gloss[1], gloss[2], gloss[3] }) .. art.down("gold", { art.palette.cream, art.palette.gold, art.palette.amber })
end

local bubbles = {}
for i = 1, 10 do
  local angle = i / 10 * 2 * math.pi
  bubbles[i] = fill('<circle cx="$x" cy="$y" r="$r" fill="$foam" opacity="$opacity"/>',
    { x = 70 + 56 * math.sin(angle), y = 70 - 56 * math.cos(angle), r = 3 + i * 0.8, opacity = 0.1 + i * 0.09 })
end

return {
  points = svg(200, 150, paints(art.glosses.violet) .. point(86, 62, -20) .. point(112, 72, 12) .. point(98, 96, -4)),
  coupon_stub = svg(160, 104, paints(art.glosses.red) .. '<g transform="translate(80,52)">'
    .. ticket(152, 96, 11, 'fill="url(#paper)" stroke="#620b14" stroke-width="3"')
    .. fill [[<rect x="-58" y="-38" width="116" height="76" rx="8" fill="none" stroke="$cream" stroke-width="2" stroke-dasharray="6 5" opacity="0.8"/></g>]]),
  waiting_ring = svg(140, 140, table.concat(bubbles)),
  scan_corners = svg(300, 300, fill [[<path d="M5,56 V20 Q5,5 20,5 H56 M244,5 H280 Q295,5 295,20 V56 M295,244 V280 Q295,295 280,295 H244
    M56,295 H20 Q5,295 5,280 V244" fill="none" stroke="$gold" stroke-width="7" stroke-linecap="round"/>]]),
}
