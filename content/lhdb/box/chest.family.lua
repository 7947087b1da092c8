-- The treasure box, shut and open, and the rays behind it and behind every win.

local art = require "art"
local gems = require "gem_art"
local rays = require "rays"
local seabed = require "seabed"
local tile = require "tile_art"
local at, inked, join, line, shape = tile.at, tile.inked, tile.join, seabed.line, seabed.shape

local paints = art.goldGradient .. art.down("wood", { "#e8574a", "#a81c2c", "#620b1c" }) .. art.blur("haze", 12)
local function wood(path) return inked(path, "url(#wood)", "#38060f", 3) end
local function gold(path) return inked(path, "url(#gold)", palette.bronze, 2.5) end

local shadow = '<ellipse cy="104" rx="128" ry="14" fill="#000" opacity="0.4"/>'
local body = wood "M-112 4H112L102 100H-102Z" .. line("M-106 40H106M-104 68H104", "#38060f", 2, 0.5)
  .. gold "M-84 4H-60L-56 100H-78ZM84 4H60L56 100H78Z" .. gold "M-118 -4H118V16H-118Z" .. gold "M-110 88H110V106H-110Z"
  .. join({ -70, 70 }, function(x) return seabed.disc(x, 36, 3.5, palette.bronze) .. seabed.disc(x * 0.97, 68, 3.5, palette.bronze) end)
local lock = gold "M-27 -10H27V32L0 56L-27 32Z" .. at(0, 18, 0.33, gems.stone(2, 2))

local shutLid = wood "M-114 -4Q-116 -84 -62 -84H62Q116 -84 114 -4Z" .. line("M-108 -36H108M-94 -62H94", "#38060f", 2, 0.4)
  .. gold "M-86 -4Q-88 -66 -66 -86H-44Q-62 -62 -61 -4ZM86 -4Q88 -66 66 -86H44Q62 -62 61 -4Z" .. line("M-32 -72H28", "#fff", 5, 0.45)
  .. gold "M-118 -20H118V-2H-118Z"
local openLid = gold "M-108 -4L-122 -92Q-118 -124 -80 -124H80Q118 -124 122 -92L108 -4Z"
  .. inked("M-96 -4L-107 -88Q-104 -110 -76 -110H76Q104 -110 107 -88L96 -4Z", "#4a0818", palette.bronze, 2)
  .. '<ellipse cy="-26" rx="92" ry="50" fill="#ffe987" filter="url(#haze)"/>' .. shape("M-104 0Q0 -76 104 0Z", palette.amber) .. at(-12, -8, 1, tile.coins(46, 190, 46))

return {
  ["lhdb_chest_shut.svg"] = gems.picture(300, 270, paints .. shadow .. body .. shutLid .. lock, 1.5),
  ["lhdb_chest_open.svg"] = gems.picture(300, 270, paints .. shadow .. openLid .. body .. lock, 1.5),
  ["lhdb_rays.svg"] = gems.picture(384, 384, rays.draw(0, 0, 190, 16, 34, rays.golden)
    .. art.radial("core", { palette.cream, { palette.gold, 0.6 }, { palette.gold, 0 } }) .. seabed.disc(0, 0, 60, "url(#core)")),
}
