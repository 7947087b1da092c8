-- What the pages of the welfare centre share: the piggy banks, each about its own middle, 300 by 250, and their company.

local art = require "art"
local tile = require "tile_art"
local draw = require "fish_art"
local spot, line, at = draw.spot, draw.line, tile.at

local shared = {}

-- The two fish that keep the player company, 220 long.
shared.clownfish = require("clownfish.fish").picture(0, 0)
shared.turtle = require("turtle.fish").picture(0, 0)

-- Light, middle, dark and edge, from bronze to diamond.
shared.coats = {
  { "#ffd9a8", "#dd9450", "#9c5722", "#4a2408" },
  { "#ffffff", "#cfdcec", "#8597b2", "#333f56" },
  { "#fffbd0", "#ffd24a", "#e8931c", "#6b3505" },
  { "#ffffff", "#ffe9e0", "#e8a898", "#8a2b24" },
  { "#f2fdff", "#8fe6ff", "#3f9be8", "#14407a" },
}

-- A coin or a gem about that place.
function shared.gem(picture, x, y, size, degrees)
  return at(x, y, size / 64, '<g transform="translate(-32 -32)">' .. picture .. "</g>", degrees)
end

local function coat(i)
  local light, middle, dark = table.unpack(shared.coats[i])
  return art.down("coat" .. i, { light, middle, dark })
end

local function part(i, path, fill) return tile.inked(path, fill or ("url(#coat%d)"):format(i), shared.coats[i][4], 4) end

local SHADOW = '<ellipse cx="0" cy="118" rx="118" ry="15" fill="#000" opacity="0.3"/>'
local EYES = spot(48, -26, 8, 11, "#2a1208") .. spot(51, -30, 3, 4, "#fff") .. spot(100, -30, 6.5, 9.5, "#2a1208") .. spot(102, -34, 2.6, 3.4, "#fff")

local function pig(i)
  return part(i, "M-74 78H-34V116Q-54 124 -74 116ZM30 78H70V116Q50 124 30 116Z") .. line("M-128 -4Q-156 -22 -138 -38Q-122 -46 -128 -28", shared.coats[i][3], 8)
    .. part(i, "M28 -74L44 -118L84 -82ZM92 -74L124 -104L126 -58Z") .. part(i, "M-132 8C-132 -62 -62 -92 6 -90C80 -90 134 -58 134 10C134 72 78 100 2 100C-78 100 -132 72 -132 8Z")
    .. part(i, "M56 8Q56 -12 80 -12T104 8T80 30T56 8Z", shared.coats[i][2]) .. spot(71, 9, 4.5, 7.5, shared.coats[i][4]) .. spot(89, 9, 4.5, 7.5, shared.coats[i][4])
    .. EYES .. spot(34, 12, 13, 8, "#ff6a70", 0.45)
    .. line("M-52 -72Q-22 -86 14 -84", shared.coats[i][4], 9) .. line("M-98 -24Q-84 -54 -56 -62", "#fff", 9, 0.75) .. spot(-106, 0, 5, 8, "#fff", 0.7)
end

-- The fourth is the cat that beckons luck.
local function cat(i)
  return part(i, "M-104 110Q-124 20 -70 -10H70Q124 20 104 110Q0 128 -104 110Z") .. part(i, "M-86 -46L-82 -118L-34 -88ZM86 -46L82 -118L34 -88Z")
    .. part(i, "M-96 -36Q-96 -98 0 -98T96 -36Q96 26 0 26T-96 -36Z") .. part(i, "M94 24Q138 -4 126 -62Q112 -84 92 -66Q96 -20 72 14Z")
    .. spot(-36, -40, 9, 12, "#2a1208") .. spot(36, -40, 9, 12, "#2a1208") .. spot(-33, -45, 3.4, 4.4, "#fff") .. spot(39, -45, 3.4, 4.4, "#fff")
    .. line("M-14 -14Q-7 -6 0 -14Q7 -6 14 -14", "#8a2b24", 4) .. spot(0, -22, 6, 4, "#ff7a7a") .. line("M-88 -18L-56 -16M-86 -2L-56 -6M88 -18L56 -16M86 -2L56 -6", "#8a2b24", 3)
    .. part(i, "M-66 20Q0 42 66 20L64 38Q0 60 -64 38Z", "#e0352b") .. shared.gem(art.coin, 0, 58, 42) .. line("M-24 -86H24", "#8a2b24", 8)
    .. part(i, "M-42 76Q0 60 42 76V106Q0 116 -42 106Z", "#ffd24a") .. line("M-20 92H20M0 80V104", "#b3402e", 6)
end

local function jewelled(i)
  return pig(i) .. shared.gem(art.gem, -16, 30, 52, -8) .. shared.gem(art.gem, -76, 42, 34, 12) .. shared.gem(art.gem, 24, 66, 36, 6)
    .. '<path d="M6 -86L-2 -124L22 -108L38 -134L52 -106L78 -116L66 -80Q36 -92 6 -86Z" fill="url(#gold)" stroke="#6b3505" stroke-width="3" stroke-linejoin="round"/>'
end

function shared.whole(i)
  return art.goldGradient .. coat(i) .. SHADOW .. (i == 4 and cat or i == 5 and jewelled or pig)(i)
end

-- Shards around a heap of coins.
function shared.broken(i)
  local shards = { { -104, 58, -24 }, { 96, 62, 30 }, { -66, 92, 10 }, { 62, 96, -16 }, { -122, 96, 60 }, { 122, 98, -50 } }
  local text = art.goldGradient .. coat(i) .. SHADOW
  for n, shard in ipairs(shards) do
    if n <= 2 then text = text .. at(shard[1], shard[2], 1.5, part(i, "M-30 22L-26 -14L-4 -30L10 -8L32 -12L26 24Z"), shard[3]) end
  end
  text = text .. tile.join(5, function(row)
    return tile.join(row + 2, function(n) return shared.gem(art.coin, (n - (row + 3) / 2) * 36, -42 + row * 27, 48, (n * 37 + row * 19) % 40 - 20) end)
  end)
  for n, shard in ipairs(shards) do
    if n > 2 then text = text .. at(shard[1], shard[2], 0.85, part(i, "M-24 14L-14 -18L12 -14L26 12Z"), shard[3]) end
  end
  return text
end

return shared
