-- The illustrations of the welfare centre's pages.

local art = require "art"
local draw = require "fish_art"
local shared = require "welfare_art"
local tile = require "tile_art"

local function heap(x, y, rows)
  return tile.join(rows, function(row)
    return tile.join(row + 1, function(n)
      return shared.gem(art.coin, x + (n - row / 2 - 1) * 38, y - (rows - row) * 24, 50, (n * 41 + row * 23) % 50 - 25)
    end)
  end)
end

local function glowing(width, height, colour)
  return art.radial("back", { { colour, 0.75 }, { colour, 0.3 }, { colour, 0 } })
    .. ('<ellipse cx="%g" cy="%g" rx="%g" ry="%g" fill="url(#back)"/>'):format(width / 2, height / 2, width / 2, height / 2)
end

local function sparkles(width, height, count)
  return tile.scatter(count, width, height, function(x, y, i) return draw.shape(art.starPath(x, y, 6 + i % 3 * 4, 1.6, 4), "#fff", 'opacity="0.9"') end)
end

local relief = art.svg(560, 320, glowing(560, 320, "#ffb22b") .. heap(110, 280, 4) .. heap(450, 280, 4)
  .. tile.at(280, 176, 1.05, shared.whole(4)) .. heap(190, 293, 2) .. heap(372, 293, 2) .. sparkles(560, 250, 12))

local box = art.glosses.red
local gift = art.svg(420, 250, glowing(420, 250, "#7a5cff") .. art.goldGradient .. art.down("box", { box[1], box[2], box[3] })
  .. draw.shape("M330 30A46 46 0 1 0 372 104A54 54 0 0 1 330 30Z", "#ffe987") .. sparkles(420, 170, 14)
  .. tile.inked("M118 122H302V240H118Z", "url(#box)", box[4], 4) .. tile.inked("M104 88H316V130H104Z", "url(#box)", box[4], 4)
  .. tile.inked("M192 88H228V240H192Z", "url(#gold)", "#6b3505", 3)
  .. tile.inked("M210 88Q110 90 132 36Q172 8 210 88Q248 8 288 36Q310 90 210 88Z", "url(#gold)", "#6b3505", 3)
  .. shared.gem(art.gem, 92, 220, 50, -14) .. shared.gem(art.coin, 330, 222, 54, 12) .. shared.gem(art.coin, 66, 228, 40, 20))

local newcomer = art.svg(940, 92, art.across("sea", { "#1d66c6", "#2aa6ee", "#1d66c6" }) .. art.box(940, 92, 1, 18, 'fill="url(#sea)" stroke="$gold" stroke-width="2"')
  .. draw.line("M20 76Q120 56 220 76T420 76T620 76T820 76T940 70", "#d9f5ff", 4, 0.5) .. tile.at(96, 46, 0.62, shared.clownfish) .. tile.at(844, 46, 0.62, shared.turtle)
  .. art.text(470, 60, 40, "新船长成长之路", 'fill="#fff8d6" stroke="#082c75" stroke-width="7" paint-order="stroke" stroke-linejoin="round"'))

local loading = art.svg(96, 96, tile.join(8, function(i)
  local angle = math.rad(i * 45)
  return ('<circle cx="%.1f" cy="%.1f" r="%g" fill="#d9f5ff" opacity="%g"/>'):format(48 + 34 * math.cos(angle), 48 + 34 * math.sin(angle), 3 + i * 0.8, 0.2 + i * 0.1)
end))

return { welfare_relief = relief, welfare_gift = gift, welfare_newcomer = newcomer, welfare_loading = loading }
