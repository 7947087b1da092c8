-- What the rooms' sea floors are painted with, all seen from above and lit from the top left. Everything returns SVG
-- text; a picture is the same in every build.
local art = require "art"

local seabed = { WIDTH = 1600, HEIGHT = 900 }
local TURN = 2 * math.pi

local state = 1
function seabed.seed(seed) state = seed end
local function chance(low, high)
  state = (state * 1103515245 + 12345) % 2147483648
  return low + (high - low) * (state // 256) / 8388608
end
local function pick(list) return list[math.floor(chance(1, #list + 1))] end
seabed.chance, seabed.pick = chance, pick

local function times(count, make) return table.concat(each(count, make)) end
local function polar(angle, radius) return radius * math.cos(angle), radius * math.sin(angle) end
seabed.times, seabed.polar = times, polar

local function disc(x, y, radius, colour, opacity)
  return ('<circle cx="%.1f" cy="%.1f" r="%.1f" fill="%s" opacity="%g"/>'):format(x, y, radius, colour, opacity or 1)
end
local function line(path, colour, width, opacity)
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%.1f" stroke-linecap="round" stroke-linejoin="round" opacity="%g"/>'):format(
    path, colour, width, opacity or 1)
end
local function shape(path, colour, opacity) return ('<path d="%s" fill="%s" opacity="%g"/>'):format(path, colour, opacity or 1) end
seabed.disc, seabed.line, seabed.shape = disc, line, shape

function seabed.at(x, y, body, angle, scale)
  return ('<g transform="translate(%.1f %.1f) rotate(%.1f) scale(%.2f)">%s</g>'):format(x, y, angle or 0, scale or 1, body)
end
local at = seabed.at

-- Lifts things off the floor by their shadow.
function seabed.raised(body) return '<g filter="url(#raised)">' .. body .. "</g>" end
function seabed.rough(body) return '<g filter="url(#rough)">' .. body .. "</g>" end
function seabed.faint(opacity, body) return ('<g opacity="%g">%s</g>'):format(opacity, body) end
function seabed.glow(x, y, radius, colour, opacity)
  return '<g filter="url(#haze)">' .. disc(x, y, radius, colour, opacity) .. "</g>"
end

function seabed.circle(radius) return ("M%g 0a%g %g 0 1 1 0 0.01"):format(-radius, radius, radius) end
function seabed.box(width, height) return ("M%g %gh%gv%gh%gZ"):format(-width / 2, -height / 2, width, height, -width) end

-- `make(i)` so many times, turned evenly about the origin.
function seabed.around(count, make) return times(count, function(i) return at(0, 0, make(i), i * 360 / count) end) end

-- The outline of a polygon whose corners are rounded away.
function seabed.rounded(corners)
  local function between(i)
    local a, b = corners[i], corners[i % #corners + 1]
    return (a[1] + b[1]) / 2, (a[2] + b[2]) / 2
  end
  return ("M%.1f %.1f"):format(between(#corners)) .. times(corners, function(corner, i)
    return ("Q%.1f %.1f %.1f %.1f"):format(corner[1], corner[2], between(i))
  end) .. "Z"
end

-- An uneven outline about the origin.
function seabed.blob(radius, corners, unevenness)
  return seabed.rounded(each(corners, function(i) return { polar(i * TURN / corners, radius * chance(1 - unevenness, 1 + unevenness)) } end))
end
local blob = seabed.blob

-- `tones` are light, middle and dark throughout.
function seabed.boulder(radius, tones)
  local outline = blob(radius, 8, 0.22)
  return shape(outline, tones[3]) .. at(-radius * 0.06, -radius * 0.1, shape(outline, tones[2]), 0, 0.86)
    .. at(-radius * 0.17, -radius * 0.24, shape(blob(radius * 0.52, 6, 0.25), tones[1], 0.55)) .. shape(outline, "url(#round)")
end

function seabed.brainCoral(radius, tones)
  return disc(0, 0, radius, tones[2]) .. times(4, function(ring)
    local folds, phase = 4 + ring * 3, chance(0, TURN)
    return line("M" .. times(folds * 6 + 1, function(i)
      local angle = i * TURN / (folds * 6)
      return ("%.1f %.1f "):format(polar(angle, radius * (ring * 0.215 + 0.06 * math.sin(angle * folds + phase))))
    end), tones[3], radius * 0.07, 0.8)
  end) .. disc(0, 0, radius, "url(#round)")
end

function seabed.staghorn(radius, tones)
  local limbs, tips = { "", "", "" }, ""
  local function grow(x, y, angle, level)
    local dx, dy = polar(angle, radius * chance(0.3, 0.46) * (1.15 - level * 0.15))
    limbs[level] = limbs[level] .. ("M%.1f %.1fl%.1f %.1f"):format(x, y, dx, dy)
    if level == 3 then
      tips = tips .. disc(x + dx, y + dy, radius * 0.045, tones[1])
      return
    end
    for _, side in ipairs { -1, 1 } do grow(x + dx, y + dy, angle + side * chance(0.25, 0.6), level + 1) end
  end
  for i = 1, 7 do grow(0, 0, i * TURN / 7 + chance(-0.2, 0.2), 1) end
  return line(table.concat(limbs), tones[3], radius * 0.14) .. line(limbs[2] .. limbs[3], tones[2], radius * 0.085) .. tips
end

function seabed.anemone(radius, tones)
  return disc(0, 0, radius * 0.6, tones[3]) .. times(3, function(ring)
    local count = 34 - ring * 7
    return times(count, function(i)
      local angle, length = i * TURN / count + chance(-0.1, 0.1), radius * (1.22 - ring * 0.25) * chance(0.85, 1.1)
      local x, y = polar(angle + 0.35, length)
      local bendX, bendY = polar(angle, length * 0.7)
      local path = ("M0 0Q%.1f %.1f %.1f %.1f"):format(bendX, bendY, x, y)
      return line(path, tones[3], radius * 0.13) .. line(path, tones[2], radius * 0.085) .. disc(x, y, radius * 0.055, tones[1])
    end)
  end) .. disc(0, 0, radius * 0.13, tones[3])
end

function seabed.sponges(radius, tones)
  return times(7, function(i)
    local x, y = polar(i * TURN / 6 + chance(-0.3, 0.3), i < 7 and radius * chance(0.45, 0.62) or 0)
    local size = radius * chance(0.24, 0.36)
    return disc(x + 2, y + 4, size, tones[3]) .. disc(x, y, size, tones[2]) .. disc(x - 1, y - 1, size * 0.76, tones[1], 0.8)
      .. disc(x, y, size * 0.55, tones[3]) .. disc(x - 1, y - 1, size * 0.4, "#001", 0.55)
  end)
end

function seabed.plateCoral(radius, tones)
  return times(3, function(tier)
    local size = radius * (1.25 - tier * 0.29)
    local outline = blob(size, 18, 0.11)
    return at(-tier * 2, -tier * 3, at(2, 4, shape(outline, tones[3], 0.9)) .. shape(outline, tones[2])
      .. line(times(22, function(i) return ("M0 0L%.1f %.1f"):format(polar(i * TURN / 22, size * 0.84)) end), tones[3], 1.3, 0.45)
      .. line(outline, tones[1], 2.2, 0.85))
  end)
end

-- Blades that lean with the current.
function seabed.weed(radius, tones)
  return times(13, function()
    local length, bend = radius * chance(0.9, 1.7), radius * chance(-0.4, 0.4)
    local width = radius * 0.15
    return at(0, 0, shape(("M0 0C%.1f %.1f %.1f %.1f %.1f 0C%.1f %.1f %.1f %.1f 0 0"):format(length * 0.35, bend - width,
      length * 0.7, -bend - width, length, length * 0.7, -bend + width, length * 0.35, bend + width), pick(tones)), chance(-150, 110))
  end)
end

function seabed.crystals(radius, tones)
  return seabed.glow(0, 0, radius, tones[2], 0.75) .. times(9, function(i)
    local length = radius * (i < 7 and chance(0.8, 1.2) or 0.6)
    local half = ("M0 0L%.1f %%.1fL%.1f 0Z"):format(length * 0.72, length)
    return at(0, 0, shape(half:format(-length * 0.2), tones[1]) .. shape(half:format(length * 0.2), tones[2]), i * 61 + chance(-14, 14))
  end)
end

function seabed.starfish(radius, tones)
  local star = art.starPath(0, 0, radius, radius * 0.36, 5)
  return line(star, tones[3], radius * 0.3) .. line(star, tones[2], radius * 0.18) .. shape(star, tones[2])
    .. times(15, function(i)
      local x, y = polar(i * TURN / 5 - TURN / 4, radius * (0.22 + 0.26 * (i % 3)))
      return disc(x, y, radius * 0.06, tones[1])
    end)
end

function seabed.scallop(radius, tones)
  return times(7, function(i)
    local rib = ("M0 0L%.1f %.1f"):format(polar((i - 4) * 0.26, radius * 1.3))
    return line(rib, tones[3], radius * 0.42) .. line(rib, tones[1], radius * 0.28)
  end)
end

-- Scatters `count` of `make()` over the ellipse {x, y, half width, half height}.
function seabed.scatter(area, count, make)
  return times(count, function()
    local dx, dy = polar(chance(0, TURN), math.sqrt(chance(0, 1)))
    return at(area[1] + dx * area[3], area[2] + dy * area[4], make())
  end)
end

-- Rocks on the ellipse, overgrown. `look` has the tones of the `rock`, the `growths`, and the `colours` of those.
function seabed.reef(area, look)
  local size = area[3] * area[4] / 1000
  local function rocks(spread, count, least, most)
    local ground = { area[1], area[2], area[3] * spread, area[4] * spread }
    return seabed.raised('<g filter="url(#rough)">' .. seabed.scatter(ground, math.ceil(count), function()
      return seabed.boulder(chance(least, most), look.rock)
    end) .. "</g>")
  end
  local function life(count, least, most)
    return seabed.raised(seabed.scatter(area, math.ceil(count), function()
      return pick(look.growths)(chance(least, most), pick(look.colours))
    end))
  end
  return rocks(1.3, size * 1.3, 6, 18) .. rocks(0.95, size * 0.9, 36, 70)
    .. seabed.raised(seabed.scatter(area, math.ceil(size / 5), function() return seabed.weed(chance(36, 60), look.weed) end))
    .. rocks(0.6, size * 0.2, 40, 62) .. life(size * 0.36 * (look.lushness or 1), 16, 30) .. life(size * 0.2 * (look.lushness or 1), 34, 56)
end

local DEFINITIONS = [[
  <radialGradient id="round" cx="0.36" cy="0.3" r="0.75"><stop stop-color="#fff" stop-opacity="0.28"/>
    <stop offset="0.5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#001030" stop-opacity="0.5"/></radialGradient>
  <filter id="haze" x="-150%" y="-150%" width="400%" height="400%"><feGaussianBlur stdDeviation="22"/></filter>
  <filter id="raised" x="-30%" y="-30%" width="160%" height="170%" color-interpolation-filters="sRGB">
    <feGaussianBlur in="SourceAlpha" stdDeviation="6"/><feOffset dx="7" dy="11"/>
    <feColorMatrix values="0 0 0 0 0  0 0 0 0 0.03  0 0 0 0 0.12  0 0 0 0.6 0"/>
    <feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>
  <filter id="rough" color-interpolation-filters="sRGB">
    <feTurbulence type="fractalNoise" baseFrequency="0.045" numOctaves="3"/>
    <feDiffuseLighting surfaceScale="2.4" diffuseConstant="1.25"><feDistantLight azimuth="235" elevation="50"/></feDiffuseLighting>
    <feComposite in2="SourceGraphic" operator="arithmetic" k1="1"/></filter>
  <filter id="dunes" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">
    <feTurbulence type="fractalNoise" baseFrequency="0.004 0.007" numOctaves="4" seed="4"/>
    <feDiffuseLighting surfaceScale="11" diffuseConstant="1.2"><feDistantLight azimuth="235" elevation="55"/></feDiffuseLighting>
    <feGaussianBlur stdDeviation="2"/><feComposite in2="SourceGraphic" operator="arithmetic" k1="1"/></filter>]]

local function ripples()
  return times(150, function()
    local x, y, step = chance(-100, seabed.WIDTH), chance(0, seabed.HEIGHT), chance(26, 44)
    return times(3, function(row)
      local path = ("M%.0f %.0fq%.0f -13 %.0f -8t%.0f -7t%.0f -8"):format(x + row * 9, y + row * 15, step / 2, step, step, step)
      return line(path, "#001838", 4, 0.07) .. at(-1, -3, line(path, "#fff", 2.5, 0.05))
    end)
  end)
end

-- A whole picture: `sand` runs from the middle outward, and the `water` tints what lies on it. A `smooth` floor has
-- neither dunes nor ripples.
function seabed.picture(spec)
  local function sheet(attributes) return ('<rect width="%d" height="%d" %s/>'):format(seabed.WIDTH, seabed.HEIGHT, attributes) end
  local sand = art.radial("sand", spec.sand):gsub("<radialGradient", '%0 cx="0.46" cy="0.44" r="0.72"')
  local depth = art.radial("depth", { { spec.water, 0.1 }, { spec.water, 0.12 }, { spec.water, 0.16 }, { spec.deep, 0.5 } })
    :gsub("<radialGradient", '%0 r="0.74"')
  local rays = times(6, function(i)
    local x = -260 + i * 210 + chance(-50, 50)
    return shape(("M%.0f -60h%.0fl560 900h%.0fZ"):format(x, chance(30, 80), -chance(90, 170)), "url(#ray)", chance(0.5, 1))
  end)
  return art.svg(seabed.WIDTH, seabed.HEIGHT, DEFINITIONS .. sand .. depth .. art.down("ray", { { spec.light, 0.24 }, { spec.light, 0 } })
    .. sheet 'fill="url(#sand)"' .. (spec.smooth and "" or sheet 'fill="url(#sand)" filter="url(#dunes)"' .. ripples()) .. table.concat(spec)
    .. sheet 'fill="url(#depth)"' .. art.blur("soft", 14) .. '<g filter="url(#soft)">' .. rays .. "</g>")
end

return seabed
