-- The stones, their cells, the ores, and what flies out of them.

local art = require "art"
local gems = require "gem_art"
local seabed = require "seabed"
local tile = require "tile_art"
local at, inked, line, disc, shape = tile.at, tile.inked, seabed.line, seabed.disc, seabed.shape

local function pickaxe(metal)
  return art.down("rim", { metal[1], metal[2], metal[3] }) .. art.radial("fire", { "#ffe987", "#ff7a2b", "#a8102c" })
    .. art.down("steel", { "#fff", "#c9d6e6", "#71819c" })
    .. inked(art.starPath(0, 0, 61, 50, 12), "url(#rim)", metal[4], 3) .. disc(0, 0, 45, metal[4]) .. disc(0, 0, 42, "url(#fire)")
    .. at(0, 0, 1, inked("M-5 -36H5L7 48Q0 54 -7 48Z", "#a8642a", "#2e1505", 3) .. line("M-1 -12L-2 44", "#e5a868", 2.5)
      .. inked("M-50 -8Q-34 -42 0 -42Q34 -42 50 -8Q28 -25 0 -24Q-28 -25 -50 -8Z", "url(#steel)", "#1a2236", 3)
      .. inked("M-9 -46H9V-19H-9Z", "url(#rim)", metal[4], 2.5), 38)
    .. gems.sparkle(-20, -38, 11)
end

-- A block of rock with a vein of gold.
local function ore(width, nuggets)
  return art.svg(2 * width, 60, art.goldGradient .. art.down("rock", { "#b8a394", "#7d6a63", "#4d3f42" })
    .. art.box(2 * width, 60, 2, 11, 'fill="url(#rock)" stroke="#21181f" stroke-width="4"')
    .. line(("M11 9H%d"):format(2 * width - 11), "#e6d6c4", 3, 0.7)
    .. tile.join(nuggets, function(nugget)
      return at(nugget[1], nugget[2], nugget[3], inked("M-12 3L-7 -9L6 -11L13 -1L7 10L-5 10Z", "url(#gold)", palette.bronze, 2)
        .. shape("M-7 -9L6 -11L2 -2L-9 1Z", "#fff", 0.6), nugget[1] * 7 % 50)
    end))
end

local pictures = {
  cell = art.svg(140, 140, art.down("hollow", { { "#000", 0.5 }, { "#000", 0.2 } })
    .. art.box(140, 140, 4, 20, 'fill="url(#hollow)" stroke="#fff" stroke-opacity="0.2" stroke-width="3"')),
  cell_lit = art.svg(140, 140, art.radial("light", { { "#fff", 0.95 }, { palette.gold, 0.65 } })
    .. art.box(140, 140, 4, 20, 'fill="url(#light)" stroke="$cream" stroke-width="6"')),
  ore_side = ore(70, { { 30, 33, 1.15 }, { 54, 42, 0.6 }, { 84, 26, 0.75 }, { 112, 35, 1 } }),
  ore_bottom = ore(28, { { 28, 33, 1.15 } }),
  shard = gems.picture(32, 32, shape("M0 -15L12 -2L3 15L-11 5Z", "#b8b8b8") .. shape("M0 -15L12 -2L-2 2L-11 5Z", "#fff")),
  ring = gems.picture(128, 128, art.radial("ring", { { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0.15 }, { "#fff", 1 }, { "#fff", 0 } })
    .. disc(0, 0, 64, "url(#ring)")),
}
for level, metal in ipairs(gems.metals) do
  pictures["kill_" .. level] = gems.picture(128, 128, pickaxe(metal))
  for type in ipairs(gems.kinds) do
    pictures["lhdb_obj_" .. 10 * (level - 1) + type] = gems.picture(128, 128, gems.stone(level, type))
  end
end
return pictures
