-- The light on every sea floor, and the wave between two of them.
local art, s = require "art", require "seabed"
local chance, times = s.chance, s.times
s.seed(5)

-- A net of light that tiles: the gaps between the rounded cells of a crooked honeycomb. It is added, so black is clear.
local TILE, CELLS = 768, 6
local knots = each(2 * CELLS * CELLS, function() return { chance(-0.42, 0.42), chance(-0.24, 0.24) } end)

local function knot(column, row)
  local shift = knots[1 + column % (2 * CELLS) + row % CELLS * 2 * CELLS]
  local zigzag = (column + row) % 2 == 0 and 0.16 or -0.16
  return { (column + shift[1]) * TILE / CELLS / 2, (row + zigzag + shift[2]) * TILE / CELLS }
end

local function cell(column, row)
  local corners = each({ { 0, 0 }, { 1, 0 }, { 2, 0 }, { 2, 1 }, { 1, 1 }, { 0, 1 } }, function(by) return knot(column + by[1], row + by[2]) end)
  return s.rounded(corners)
end

local cells = times(CELLS + 2, function(row)
  return times(CELLS + 2, function(i) return cell(2 * i - 4 + row % 2, row - 2) end)
end)
-- Ever wider strokes soften it, since a blur would fade at the tile's edges.
local caustics = art.svg(TILE, TILE, art.box(TILE, TILE, 0, 0, 'fill="#000"')
  .. times(12, function(i) return s.line(cells, "#fff", 1.33 ^ i, 0.15 - i * 0.011) end))

local bubble = art.svg(48, 48, art.radial("skin", { { "#fff", 0.03 }, { "#fff", 0.08 }, { "#d9f5ff", 0.6 } })
  .. '<circle cx="24" cy="24" r="22" fill="url(#skin)"/><ellipse cx="16" cy="14" rx="6" ry="4" fill="#fff" transform="rotate(-35 16 14)"/>')

-- The other things that drift are white, and take their colour from the floor.
local mote = art.svg(32, 32, art.radial("light", { "#fff", { "#fff", 0.7 }, { "#fff", 0.15 }, { "#fff", 0 } }) .. s.disc(16, 16, 16, "url(#light)"))
local shaded = art.across("shade", { "#bbb", "#fff" })
local petal = art.svg(40, 32, shaded .. s.shape("M2 16Q16 -2 32 5L38 11L33 16L38 21L32 27Q16 34 2 16Z", "url(#shade)"))
local leaf = art.svg(64, 20, shaded .. s.shape("M1 10Q24 -8 63 10Q24 28 1 10Z", "url(#shade)") .. s.line("M3 10H56", "#999", 1))

local WIDTH, HEIGHT, EDGE = 2000, 760, 230

-- Where the water ends at the height `y`, on the side -1 or 1.
local function shore(y, side, inset)
  return WIDTH / 2 + side * (WIDTH / 2 - EDGE + 60 - inset) + 60 * math.sin(y / HEIGHT * math.pi) + 24 * math.sin(y / 47 + inset)
end

local function outline(inset)
  local steps = HEIGHT // 10 + 1
  return "M" .. times(steps, function(i) return ("%.0f %d "):format(shore(i * 10 - 10, 1, inset), i * 10 - 10) end)
    .. times(steps, function(i) return ("%.0f %d "):format(shore(HEIGHT + 10 - i * 10, -1, inset), HEIGHT + 10 - i * 10) end) .. "Z"
end

local function foam(side, inset, size, opacity)
  local function froth(count, scale)
    return times(count, function()
      local y = chance(-10, HEIGHT + 10)
      return s.disc(shore(y, side, inset) + chance(-size, size) * 0.8, y, size * scale * chance(0.4, 1), "url(#froth)")
    end)
  end
  local spray = times(170, function()
    local y = chance(0, HEIGHT)
    return s.disc(shore(y, side, inset) + chance(-1, 1) * chance(0, size * 3.4), y, chance(1, size / 5), "#fff", chance(0.4, 1))
  end)
  return ('<g opacity="%g">%s%s%s</g>'):format(opacity, froth(150, 1), froth(220, 0.45), spray)
end

local wave = art.svg(WIDTH, HEIGHT, art.across("sea", { "#7ee8f2", "#25b0e2", "#1784d2", "#1470c6", "#1784d2", "#25b0e2", "#7ee8f2" })
  .. art.down("froth", { "#fff", "#fff", "#b4ebfa" }) .. art.blur("soft", 16) .. [[
  <filter id="lace" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">
    <feTurbulence type="turbulence" baseFrequency="0.014 0.008" numOctaves="2" seed="3"/>
    <feColorMatrix values="0 0 0 0 0.9  0 0 0 0 1  0 0 0 0 1  -3 0 0 0 0.62"/><feComposite in2="SourceAlpha" operator="in"/></filter>]]
  .. '<g filter="url(#soft)">' .. s.shape(outline(-44), "#04305e", 0.4) .. "</g>"
  .. s.shape(outline(0), "url(#sea)") .. '<g filter="url(#lace)">' .. s.shape(outline(0), "#fff") .. "</g>"
  .. times(2, function(i) return foam(i * 2 - 3, 300, 9, 0.35) .. foam(i * 2 - 3, 130, 15, 0.65) .. foam(i * 2 - 3, 0, 30, 1) end))

return { bg_caustics = caustics, bg_bubble = bubble, bg_mote = mote, bg_petal = petal, bg_leaf = leaf, bg_wave = wave }
