-- The game's palette, and what its pictures are drawn with. Everything here returns SVG text.

local art = {}

art.palette = {
  night = "#04122e", deep = "#0a2558", sea = "#12479a", lagoon = "#2aa6ee", foam = "#d9f5ff", mist = "#8fbbe6",
  cream = "#fff8d6", gold = "#ffd24a", amber = "#e8931c", bronze = "#6b3505",
  coral = "#ff5a4d", kelp = "#52d24a", violet = "#b06bff",
}
local palette = art.palette

-- Light, middle, dark and edge of everything that is glossy.
art.glosses = {
  green = { "#b9f76b", "#4fc62e", "#23901c", "#0c4d12" },
  blue = { "#8fe4ff", "#2d9cf2", "#1660cf", "#082c75" },
  orange = { "#ffe987", "#ffb22b", "#ee7412", "#7a3404" },
  red = { "#ffab94", "#f4503f", "#c21f2a", "#620b14" },
  violet = { "#e3b8ff", "#a65cf2", "#6f2fc9", "#351268" },
  grey = { "#d3dde8", "#8d9db3", "#62728c", "#2b3548" },
}

-- Replaces each $name in `text` by that member of `values`, else by that colour of the palette.
function art.fill(text, values)
  return (text:gsub("%$(%a%w*)", function(name)
    return assert(values and values[name] or palette[name], "nothing is called $" .. name)
  end))
end
local fill = art.fill

-- `border` is the nine-slice border: one number, or "left top right bottom".
function art.svg(width, height, body, border)
  if type(border) == "number" then border = (border .. " "):rep(3) .. border end
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d"%s>%s</svg>'):format(
    width, height, border and (' data-border="%s"'):format(border) or "", body)
end

-- A picture whose origin is its middle.
function art.centred(width, height, body, border)
  return art.svg(width, height, ('<g transform="translate(%g %g)">%s</g>'):format(width / 2, height / 2, body), border)
end

-- A part to the side of the upright axis, and its like on the other side.
function art.mirrored(part) return part .. '<g transform="scale(-1 1)">' .. part .. "</g>" end

function art.circlePath(x, y, radius)
  return ("M%g %ga%g %g 0 1 0 %g 0a%g %g 0 1 0 %g 0Z"):format(x - radius, y, radius, radius, 2 * radius, radius, radius, -2 * radius)
end

-- Colours are spread evenly; one may be {colour, opacity}.
local function stops(colours)
  local text = ""
  for i, stop in ipairs(colours) do
    if type(stop) == "string" then stop = { stop, 1 } end
    text = text .. ('<stop offset="%g" stop-color="%s" stop-opacity="%g"/>'):format((i - 1) / (#colours - 1), stop[1], stop[2])
  end
  return text
end

-- From top to bottom, from left to right, and from the middle outward; use one as fill="url(#id)".
function art.down(id, colours) return ('<linearGradient id="%s" x2="0" y2="1">%s</linearGradient>'):format(id, stops(colours)) end
function art.across(id, colours) return ('<linearGradient id="%s">%s</linearGradient>'):format(id, stops(colours)) end
function art.radial(id, colours) return ('<radialGradient id="%s">%s</radialGradient>'):format(id, stops(colours)) end
function art.blur(id, amount)
  return ('<filter id="%s" x="-50%%" y="-50%%" width="200%%" height="200%%"><feGaussianBlur stdDeviation="%g"/></filter>'):format(id, amount)
end

art.goldGradient = art.down("gold", { palette.cream, palette.gold, palette.amber })

-- A rounded rectangle, `inset` within a picture of that size.
function art.box(width, height, inset, radius, attributes)
  return ('<rect x="%g" y="%g" width="%g" height="%g" rx="%g" %s/>'):format(
    inset, inset, width - 2 * inset, height - 2 * inset, math.max(radius - inset, 0), fill(attributes))
end

-- Bold letters around `x`, with their foot at `y`.
function art.text(x, y, size, text, attributes)
  return ('<text x="%g" y="%g" text-anchor="middle" font-family="Noto Sans CJK SC, WenQuanYi Micro Hei, sans-serif" font-weight="bold" font-size="%g" %s>%s</text>'):format(
    x, y, size, fill(attributes), text)
end

-- About how wide they come out.
function art.textWidth(size, text)
  local width = 0
  for _, letter in utf8.codes(text) do width = width + (letter < 0x2000 and size * 2 // 3 or size) end
  return width
end

-- A button that stretches to any size.
function art.button(gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  return art.svg(120, 64, art.down("body", { light, middle, dark }) .. art.down("shine", { { "#fff", 0.6 }, { "#fff", 0.05 } }) .. fill([[
    <rect x="1" y="5" width="118" height="59" rx="22" fill="#000" opacity="0.3"/>
    <rect x="1" y="1" width="118" height="59" rx="22" fill="$edge"/>
    <rect x="3" y="3" width="114" height="53" rx="20" fill="url(#body)"/>
    <rect x="4" y="4" width="112" height="51" rx="19" fill="none" stroke="$light" stroke-width="1.5" opacity="0.7"/>
    <rect x="11" y="6" width="98" height="21" rx="11" fill="url(#shine)"/>]], { edge = edge, light = light }), "26 24 26 27")
end

-- A glossy disc in a gold ring, 96 across.
function art.disc(gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  return art.svg(96, 96, art.goldGradient .. art.down("body", { light, middle, dark, dark }) .. fill([[
    <circle cx="48" cy="51" r="44" fill="#000" opacity="0.3"/>
    <circle cx="48" cy="47" r="44" fill="url(#gold)" stroke="$bronze" stroke-width="2"/>
    <circle cx="48" cy="47" r="38" fill="url(#body)" stroke="$edge" stroke-width="2"/>
    <ellipse cx="48" cy="27" rx="25" ry="14" fill="#fff" opacity="0.25"/>]], { edge = edge }))
end

-- A cream sign with a dark rim, out of a path on a grid of 64. A `weight` draws the path as a line that thick.
function art.icon(path, weight)
  local function layer(paint, width, shift)
    return ('<path d="%s" fill="%s" fill-rule="evenodd" stroke="%s" stroke-width="%g" stroke-linecap="round" stroke-linejoin="round" transform="translate(0 %g)"/>'):format(
      path, weight and "none" or paint, paint, width, shift)
  end
  local face = '<linearGradient id="face" gradientUnits="userSpaceOnUse" x2="0" y1="14" y2="58">' .. stops { "#fff", palette.cream, palette.gold } .. "</linearGradient>"
  local width = weight or 1
  return art.svg(96, 96, face .. '<g transform="scale(1.5)">' .. layer(palette.night, width + 4, 1) .. layer("url(#face)", width, 0) .. "</g>")
end

-- The corners of a star about a centre, as a path.
function art.starPath(x, y, outer, inner, points)
  local path = {}
  for i = 0, 2 * points - 1 do
    local radius, angle = i % 2 == 0 and outer or inner, i * math.pi / points
    path[#path + 1] = ("%.2f %.2f"):format(x + radius * math.sin(angle), y - radius * math.cos(angle))
  end
  return "M" .. table.concat(path, "L") .. "Z"
end

function art.sparkle(x, y, size) return ('<path d="%s" fill="#fff"/>'):format(art.starPath(x, y, size, size / 4, 4)) end

-- A coin, a gem and a magic stone on a grid of 64, to be placed in other pictures too.
art.coin = art.goldGradient .. art.down("coinFace", { palette.amber, palette.gold, "#ffe98f" }) .. fill([[
  <circle cx="32" cy="34" r="28" fill="#9a5408"/>
  <circle cx="32" cy="31" r="28" fill="url(#gold)" stroke="#a85f0a" stroke-width="1.5"/>
  <circle cx="32" cy="31" r="21" fill="url(#coinFace)" stroke="#c27410" stroke-width="1.5"/>
  <path d="$star" fill="$cream" stroke="#c27410" stroke-width="1.5" stroke-linejoin="round"/>
  <path d="M10 24A23 23 0 0 1 27 8" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity="0.8"/>]],
  { star = art.starPath(32, 32, 15, 7, 5) })

art.gem = [[
  <path d="M16 10H48L61 26L32 59L3 26Z" fill="#1c8ff0" stroke="#082c75" stroke-width="3" stroke-linejoin="round"/>
  <path d="M16 10L21 26H3ZM32 10L43 26H21Z" fill="#b8f3ff"/><path d="M16 10H32L21 26ZM48 10L61 26H43Z" fill="#6fd8ff"/>
  <path d="M32 10H48L43 26Z" fill="#e9fcff"/><path d="M21 26H43L32 59Z" fill="#4cc4ff"/><path d="M43 26H61L32 59Z" fill="#1568d4"/>]]

art.magicStone = art.down("stoneFace", { table.unpack(art.glosses.violet, 1, 3) }) .. fill([[
  <g stroke="$edge" stroke-width="2" stroke-linejoin="round"><circle cx="32" cy="32" r="28" fill="url(#stoneFace)"/><path d="M37 9L17 36H30L26 55L47 27H34Z" fill="#ffe94a"/></g>]],
  { edge = art.glosses.violet[4] })

return art
