-- Bullets, drawn with their heads at the right; nets; ice and lightning.

local art = require "art"
local fill = art.fill

local pictures = {}

local function polar(radius, turns) return radius * math.sin(2 * math.pi * turns), -radius * math.cos(2 * math.pi * turns) end
local function point(radius, turns) return ("%.1f %.1f"):format(polar(radius, turns)) end
local function around(count, make) return table.concat(each(count, function(i) return make((i - 1) / count) end)) end
local function centred(size, body) return art.centred(size, size, body) end

-- On a grid of 112 by 64, each a body and the white heat within it.
local BULLETS = {
  shell = { "M38 20H70Q88 22 98 32Q88 42 70 44H38L44 32Z", "M52 25H70Q80 26 86 30H54Z" },
  comet = { "M78 15A17 17 0 0 1 78 49Q56 49 30 44L48 38L10 32L48 26L30 20Q56 15 78 15Z", "M80 22A10 10 0 0 1 80 42Q66 41 48 32Q66 23 80 22Z" },
  arrow = { "M102 32L64 13L70 26L24 22L38 32L24 42L70 38L64 51Z", "M93 32L73 23L76 30L46 32L76 34L73 41Z" },
  star = { art.starPath(74, 33, 25, 12, 5) .. "M54 25L14 32L54 40Z", art.starPath(74, 33, 14, 6.5, 5) },
  crescent = { "M52 7Q100 14 100 32Q100 50 52 57Q72 46 70 38L22 32L70 26Q72 18 52 7Z", "M72 17Q93 23 93 32Q93 41 72 47Q85 32 72 17Z" },
  bolt = { "M104 32L62 12L66 27L36 17L40 29L10 32L52 47L48 36L78 49L74 38Z", "M92 31L70 21L73 34L45 26L66 39L63 29Z" },
}

local function bullet(look)
  local shape = BULLETS[look.bullet]
  local light, middle, dark = table.unpack(look.colours)
  return art.svg(112, 64, art.blur("soft", 3.5) .. art.across("body", { { dark, 0.3 }, middle, middle, light }) .. fill([[
    <path d="$body" fill="$middle" stroke="$middle" stroke-width="5" opacity="0.85" filter="url(#soft)"/>
    <path d="$body" fill="url(#body)" stroke="$dark" stroke-width="2.2" stroke-linejoin="round"/>
    <path d="$heat" fill="#fff" opacity="0.92"/>]], { body = shape[1], heat = shape[2], middle = middle, dark = dark }))
end

-- `sag` is where a mesh's middle lies, as a share of the radius of its ends; `twist` crosses the spokes.
local NETS = {
  web = { spokes = 12, rings = 4, sag = 0.9 },
  flower = { spokes = 10, rings = 4, sag = 1.22, reach = 0.92 },
  sun = { spokes = 14, rings = 2, sag = 0.86, twist = true },
  crystal = { spokes = 6, rings = 5, sag = 0.866 },
}
local NET_RADIUS = 82

local function ringPath(shape, radius)
  local step = 1 / shape.spokes
  return "M" .. point(radius, 0) .. around(shape.spokes, function(turn)
    return "Q" .. point(radius * shape.sag, turn + step / 2) .. " " .. point(radius, turn + step)
  end) .. "Z"
end

local function net(look)
  local shape = NETS[look.net]
  local radius, step = NET_RADIUS * (shape.reach or 1), 1 / shape.spokes
  local mesh = around(shape.spokes, function(turn)
    if not shape.twist then return "M0 0L" .. point(radius, turn) end
    return "M" .. point(radius, turn) .. "Q" .. point(radius * 0.6, turn + 2 * step) .. " 0 0Q" .. point(radius * 0.6, turn - 2 * step) .. " " .. point(radius, turn)
  end) .. table.concat(each(shape.rings - 1, function(ring) return ringPath(shape, radius * ring / shape.rings) end))
  local light, middle, dark = table.unpack(look.colours)
  local weights = around(shape.spokes, function(turn) return ('<circle cx="%.1f" cy="%.1f" r="4.5"/>'):format(polar(radius, turn)) end)
  return centred(192, art.blur("soft", 3) .. art.radial("film", { { middle, 0 }, { middle, 0.08 }, { middle, 0.38 } }) .. fill([[
    <path d="$rim" fill="url(#film)" stroke="$middle" stroke-width="8" filter="url(#soft)"/>
    <g fill="none" stroke-linejoin="round"><path d="$mesh" stroke="$dark" stroke-width="3.4" opacity="0.55"/>
    <path d="$mesh" stroke="$light" stroke-width="1.6"/><path d="$rim" stroke="#fff" stroke-width="2.8"/></g>
    <g fill="#fff" stroke="$middle" stroke-width="2">$weights</g>]],
    { rim = ringPath(shape, radius), mesh = mesh, weights = weights, light = light, middle = middle, dark = dark }))
end

for _, look in ipairs(require "shot_looks") do
  pictures["bullet_" .. look.id] = bullet(look)
  pictures["mesh_" .. look.id] = net(look)
end

pictures.glow = centred(96, art.radial("glow", { "#fff", { "#fff", 0.35 }, { "#fff", 0 } }) .. '<circle r="48" fill="url(#glow)"/>')
pictures.wave = centred(192, art.radial("wave", { { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0.05 }, { "#fff", 0.2 }, { "#fff", 0.9 }, { "#fff", 0 } })
  .. '<circle r="96" fill="url(#wave)"/>')
pictures.glint = centred(40, ('<path d="%s" fill="#fff"/>'):format(art.starPath(0, 0, 20, 4.5, 4)))
pictures.flames = centred(192, art.blur("soft", 2) .. art.radial("fire", { { "#fff", 0 }, { "#fff", 0 }, { "#ffd24a", 0 }, { "#ff8a1e", 0.85 }, "#ff3a1a" })
  .. ('<path d="%s" fill="url(#fire)" filter="url(#soft)"/>'):format(art.starPath(0, 0, 94, 68, 16)))

local function shard(turn, length, width)
  return fill([[<g transform="rotate($angle)"><path d="M0 -8L-$width -$shoulder L0 -$length Z" fill="#f2fdff" opacity="0.9"/>
    <path d="M0 -8L$width -$shoulder L0 -$length Z" fill="#6fcdf7" opacity="0.8"/></g>]],
    { angle = turn * 360, length = length, width = width, shoulder = length * 0.68 })
end
pictures.ice = centred(288, art.radial("frost", { { "#fff", 0.75 }, { "#a8ecff", 0.5 }, { "#5fc4ff", 0.3 }, { "#5fc4ff", 0 } })
  .. '<circle r="144" fill="url(#frost)"/>'
  .. around(12, function(turn) return shard(turn + 1 / 24, 84, 7) end) .. around(6, function(turn) return shard(turn + 1 / 12, 104, 11) end)
  .. around(6, function(turn)
    return shard(turn, 136, 14) .. ('<path d="M-26 -112L0 -88L26 -112M-22 -80L0 -60L22 -80" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round" transform="rotate(%g)"/>'):format(turn * 360)
  end) .. ('<path d="%s" fill="#fff"/>'):format(art.starPath(0, 0, 30, 15, 6)))

for frame = 1, 4 do
  local path = "M0 24" .. table.concat(each(15, function(i) return ("L%d %.1f"):format(i * 16, 24 + 14 * math.sin(i * i * 1.7 + frame * 2.3)) end)) .. "L256 24"
  pictures["arc_" .. frame] = art.svg(256, 48, art.blur("soft", 3) .. fill([[<g fill="none" stroke-linejoin="round">
    <path d="$path" stroke="#fff" stroke-width="9" opacity="0.6" filter="url(#soft)"/><path d="$path" stroke="#fff" stroke-width="3"/></g>]], { path = path }))
end

return pictures
