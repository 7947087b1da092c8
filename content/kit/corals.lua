-- Corals, rocks and a treasure chest, seen from the side. Everything here returns SVG text.
local art = require "art"
local fill = art.fill

-- The same reef at every build.
local seed = 7
local function between(least, most)
  seed = (seed * 1103515245 + 12345) % 2147483648
  return least + (most - least) * seed / 2147483648
end

local function many(over, make) return table.concat(each(over, make)) end
local function placed(x, y, scale, body) return ('<g transform="translate(%.1f %.1f) scale(%.2f)">%s</g>'):format(x, y, scale, body) end

-- Corals grow upward from the origin, about 100 high.
local function branches(x, y, angle, length, width, depth, forks, draw)
  local toX, toY = x + length * math.sin(angle), y - length * math.cos(angle)
  draw(("M%.1f %.1fQ%.1f %.1f %.1f %.1f"):format(x, y, toX, (y + toY) / 2 + length / 5, toX, toY), width, depth)
  if depth == 0 then return end
  for _, fork in ipairs(forks) do
    branches(toX, toY, angle + fork + between(-0.15, 0.15), length * between(0.66, 0.88), width * 0.76, depth - 1, forks, draw)
  end
end

local function staghorn(dark, light)
  local body, shine = "", ""
  branches(0, 0, 0, 34, 14, 3, { -0.55, 0.5 }, function(path, width)
    body = body .. ('<path d="%s" stroke-width="%.1f"/>'):format(path, width)
    shine = shine .. ('<path d="%s" stroke-width="%.1f"/>'):format(path, width * 0.45)
  end)
  return ('<g fill="none" stroke-linecap="round"><g stroke="%s">%s</g><g stroke="%s" transform="translate(-1 -1.5)">%s</g></g>'):format(dark, body, light, shine)
end

local function seaFan(dark, light)
  local veins = ""
  branches(0, 0, 0, 30, 5, 4, { -0.68, 0, 0.68 }, function(path, width, depth)
    veins = veins .. ('<path d="%s" stroke-width="%.1f" stroke="%s"/>'):format(path, width, depth < 2 and light or dark)
  end)
  return ('<g fill="none" stroke-linecap="round">%s</g>'):format(veins)
end

local function sponges(dark, light)
  return many({ { -20, 66, -16 }, { 20, 78, 13 }, { 0, 100, -3 }, { 4, 46, 6 } }, function(tube)
    return fill([[<g transform="translate($x 0) rotate($lean)"><path d="M-6 4Q-15 -$middle -12 -$top H12Q15 -$middle 6 4Z" fill="$dark"/>
      <path d="M-4 0Q-11 -$middle -9 -$top H1Q0 -$middle 0 0Z" fill="$light" opacity="0.55"/>
      <ellipse cy="-$top" rx="12" ry="5" fill="$night" fill-opacity="0.75" stroke="$light" stroke-width="3"/></g>]],
      { x = tube[1] / 2, top = tube[2], middle = tube[2] * 0.6, lean = tube[3], dark = dark, light = light })
  end)
end

local function brain(dark, light)
  return ('<path d="M-52 4C-58 -62 58 -62 52 4Q0 14 -52 4Z" fill="%s"/>'):format(dark) .. many(46, function()
    local angle, reach = between(0.1, 3.04), between(0.15, 0.9)
    return ('<circle cx="%.1f" cy="%.1f" r="%.1f" fill="%s" opacity="%.2f"/>'):format(
      50 * reach * math.cos(angle), 2 - 46 * reach * math.sin(angle), between(2, 4.5), light, 0.25 + 0.6 * reach * math.sin(angle))
  end)
end

local function anemone(dark, light)
  return many(26, function(i)
    local angle, length = (i * 11 % 26 - 13) / 10, between(38, 60)
    local x, y = length * math.sin(angle), -length * math.cos(angle) - 4
    return ('<path d="M%.1f 0Q%.1f %.1f %.1f %.1f" fill="none" stroke="%s" stroke-width="6" stroke-linecap="round"/><circle cx="%.1f" cy="%.1f" r="3.6" fill="%s"/>'):format(
      x / 4, x / 3, y * 0.8, x, y, dark, x, y, light)
  end)
end

local function starfish(colour)
  return ('<g transform="scale(1 0.6) rotate(14)"><path d="%s" fill="%s" stroke="%s" stroke-width="9" stroke-linejoin="round"/><path d="%s" fill="#fff" opacity="0.4"/></g>'):format(
    art.starPath(0, 0, 26, 9, 5), colour, colour, art.starPath(0, -2, 22, 4, 5))
end

local function rock(x, y, width, height)
  return fill([[<g transform="translate($x $y) scale($w $h)">
    <path d="M-100 60C-112 -10 -84 -78 -34 -92C0 -108 52 -96 74 -62C104 -34 110 20 100 60Z" fill="url(#rock)"/>
    <path d="M-86 -34C-66 -84 -10 -104 40 -86C0 -84 -50 -72 -86 -34Z" fill="#8fe9ff" opacity="0.35"/>
    <g fill="$night" opacity="0.2"><ellipse cx="30" cy="-34" rx="14" ry="9"/><ellipse cx="-38" cy="-12" rx="9" ry="7"/><ellipse cx="56" cy="-4" rx="7" ry="5"/></g></g>]],
    { x = x, y = y, w = width / 200, h = height / 100 })
end

local function chest()
  return art.radial("hoard", { { "#fff3a8", 0.95 }, { palette.gold, 0.3 }, { palette.gold, 0 } }) .. art.down("wood", { "#a85a22", "#54250c" }) .. fill([[
  <ellipse cy="2" rx="84" ry="12" fill="$night" opacity="0.35"/>
  <path d="M-58 -52L-64 -92Q0 -128 64 -92L58 -52Z" fill="#4a1f0a" stroke="$amber" stroke-width="6" stroke-linejoin="round"/>
  <circle cy="-62" r="96" fill="url(#hoard)"/>]]) .. many(26, function(i)
    local x = between(-52, 40)
    return placed(x - 4, -66 - (1 - i / 26) * (22 - math.abs(x + 6) * 0.4), 0.32, art.coin)
  end) .. placed(8, -92, 0.42, art.gem) .. fill([[
  <path d="M-60 -52H60L54 0H-54Z" fill="url(#wood)" stroke="#3a1806" stroke-width="2"/>
  <path d="M-58 -34H58M-56 -17H56" stroke="#3a1806" stroke-width="1.5" opacity="0.6"/>
  <path d="M-63 -56H63V-46H44L41 0H30L32 -46H-32L-30 0H-41L-44 -46H-63ZM-11 -47H11V-28L0 -20L-11 -28Z" fill="url(#gold)" stroke="$bronze" stroke-width="1.5"/>
  <circle cy="-36" r="3.5" fill="$bronze"/>]]) .. many({ { -84, -12 }, { -100, -6 }, { 58, -10 } }, function(at) return placed(at[1], at[2], 0.3, art.coin) end)
end

return {
  restart = function(from) seed = from end, between = between, many = many, placed = placed,
  staghorn = staghorn, seaFan = seaFan, sponges = sponges, brain = brain, anemone = anemone, starfish = starfish,
  rock = rock, chest = chest,
}
