-- Two stone doors that shut within a second, and open again by the end of the third.

local art = require "art"
local gems = require "gem_art"
local seabed = require "seabed"
local tile = require "tile_art"

local WIDTH, HEIGHT = 580, 660
local EDGE = WIDTH / 2

local function ring(radius, paint, rim, width)
  return ('<circle cx="%d" r="%d" fill="%s" stroke="%s" stroke-width="%d"/>'):format(EDGE, radius, paint, rim, width)
end

local blocks = tile.join(8 * 5, function(i)
  local row, column = (i - 1) // 5, (i - 1) % 5
  return ('<rect x="%d" y="%d" width="141" height="78" rx="7" fill="url(#block)" stroke="%s" stroke-width="3" opacity="%g"/>'):format(
    column * 145 - EDGE - row % 2 * 72, row * 83 - 330, palette.night, seabed.chance(0.6, 1))
end)

-- The left one, with half of the seal.
local door = art.goldGradient .. art.down("block", { "#2f6fc4", palette.sea, palette.deep }) .. art.radial("seal", { palette.lagoon, palette.deep })
  .. seabed.shape("M-290 -330H290V330H-290Z", palette.night) .. blocks
  .. tile.inked("M-300 -262H290V-238H-300ZM-300 238H290V262H-300ZM268 -340H290V340H268Z", "url(#gold)", palette.bronze, 3)
  .. ring(212, "url(#gold)", palette.bronze, 4) .. ring(194, palette.deep, palette.bronze, 3) .. ring(112, "url(#seal)", "url(#gold)", 10)
  .. tile.join(5, function(type)
    local x, y = seabed.polar(math.rad(72 + 36 * type), 154)
    return tile.at(EDGE + x, y, 0.52, gems.stone(2, type))
  end)
  .. tile.at(EDGE, 4, 1.35, gems.stone(2, 6))

local function leaf(name, side)
  return texture(name) { picture = "lhdb_door", size = { WIDTH, HEIGHT }, at = { side * 3 * EDGE, 0 }, scale = { -side, 1 } }
end

local function slide(name, side)
  local open, shut = side * 3 * EDGE, side * EDGE
  return { path = name, property = "position.x", ease = "InOutCubic", keys = { { 0, open }, { 0.9, shut }, { 1.6, shut }, { 2.95, open } } }
end

return {
  ["lhdb_door.svg"] = gems.picture(WIDTH, HEIGHT, door, 1.3),
  ["LHDB_AnimChangeLV.prefab"] = panel { depth = 100, component "LHDB_AnimChangeLV" {},
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "change", tracks = { slide("left", -1), slide("right", 1) } } } },
    area "blocker" { size = { 6000, 3000 }, hit = true },
    leaf("left", -1), leaf("right", 1),
  },
}
