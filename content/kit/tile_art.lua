-- What the lobby's illustrated tiles are painted with, and the widgets that bring them to life.

local art = require "art"
local draw = require "fish_art"
local ink = require "ink"
local shape, line, spot = draw.shape, draw.line, draw.spot

local tile = {}

function tile.join(over, make) return table.concat(each(over, make)) end
local join = tile.join

function tile.at(x, y, scale, content, degrees)
  return ('<g transform="translate(%g %g) rotate(%g) scale(%g)">%s</g>'):format(x, y, degrees or 0, scale, content)
end
local at = tile.at

function tile.inked(path, colour, ink, width)
  return shape(path, colour, ('stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(ink, width or 2))
end
local inked = tile.inked

-- Places that look scattered, and are the same in every build.
function tile.scatter(count, width, height, make)
  return join(count, function(i) return make(i * 0.7549 % 1 * width, i * 0.5698 % 1 * height, i) end)
end

-- Props stand on their origin.
function tile.coral(colour, light)
  local path = "M0 0V-34Q-2 -52 -18 -62V-82M0 -22Q22 -30 24 -54L36 -70M0 -34Q8 -60 4 -92M-2 -14Q-30 -22 -36 -48M24 -50L18 -72"
  return line(path, colour, 11) .. at(-2, -1, 1, line(path, light, 3.5, 0.8))
end

function tile.weed(colour)
  return shape("M-4 0Q-26 -40 -8 -70T-14 -140Q16 -100 6 -68T6 0Z", colour) .. shape("M8 0Q34 -30 20 -54T34 -104Q50 -74 36 -50T18 0Z", colour, 'opacity="0.75"')
end

function tile.starfish(colour) return inked(art.starPath(0, 0, 18, 8, 5), colour, colour, 5) .. spot(0, 0, 3, 3, "#fff", 0.7) end

-- A golden cup about its middle, 200 high.
function tile.trophy()
  local cup = ink.both(ink.cord("M50 -66H84Q84 -8 38 2", ink.GOLD, 12)) .. ink.metal("M-40 66H40L50 92H-50Z", "#b3402e") .. ink.metal("M-14 20H14L18 68H-18Z", ink.GOLD)
    .. ink.metal("M-62 -88H62Q62 20 0 36Q-62 20 -62 -88Z", ink.GOLD, ink.line("M-40 -74Q-38 -10 -14 14", "#fffbe0", 9, 0.7)) .. ink.metal(ink.oval(0, -88, 66, 11), ink.light(ink.GOLD))
  return (cup .. ink.solid(art.starPath(0, -36, 30, 13, 5), "#f0402e") .. ink.jewel(0, 80, 8, ink.JADE)).svg
end

function tile.coins(count, width, height)
  return tile.scatter(count, width, height, function(x, y, i)
    return at(x - width / 2, -y * (1 - math.abs(2 * x / width - 1)) - 14, 0.42 + i % 3 * 0.06, art.coin, i * 40 % 50 - 25)
  end)
end

function tile.ground(width, height, rise, colour)
  return shape(("M0 %gQ%g %g %g %gT%g %gV%gH0Z"):format(height - rise, width * 0.25, height - rise - 22, width * 0.55, height - rise + 2,
    width, height - rise - 8, height), colour)
end

-- The size of a classic room's tile, its ground, and stars in its upper part.
tile.WIDTH, tile.HEIGHT = 296, 410
function tile.floor(rise, colour) return tile.ground(tile.WIDTH, tile.HEIGHT, rise, colour) end

function tile.stars(count, colour)
  return tile.scatter(count, tile.WIDTH, 300, function(x, y, i) return shape(art.starPath(x, y, 3 + i % 4 * 2, 1.2, 4), colour, 'opacity="0.85"') end)
end

-- A fish that looks to the right, about the origin, 220 long.
function tile.fish(id) return require("fish_kinds")[id].picture(0, 0) end

-- A room's boss, as large as fits into a box about {x, y}, before rays of its own light.
function tile.boss(id, x, y, width, height, light)
  local fish = require("fish_kinds")[id]
  local ray = shape("M0 0L-24 -330H24Z", light, 'opacity="0.2"')
  return at(x, y, 1, join(12, function(i) return at(0, 0, 1, ray, i * 30 + 9) end) .. draw.glow(0, 0, 165, light)
    .. at(0, 0, math.min(width / draw.LENGTH, height / fish.height), fish.picture(0, 0)))
end

function tile.fishPicture(id, length) return (draw.still(require("fish_kinds")[id], length)) end

-- A scene under water in a gold frame. `water`: its colours from the top down.
function tile.card(width, height, water, scenery)
  local rays = join(5, function(i)
    local x = width * (i * 0.2 - 0.1)
    return shape(("M%g 0h%d L%g %g h-%d Z"):format(x, 14 + i % 2 * 14, x * 1.5 - width * 0.2, height * 0.8, 30 + i % 2 * 24), "url(#ray)")
  end)
  local bubbles = tile.scatter(9, width, height * 0.7, function(x, y, i)
    return ('<circle cx="%g" cy="%g" r="%d" fill="#fff" fill-opacity="0.12" stroke="#fff" stroke-opacity="0.45"/>'):format(x, y, 2 + i % 4 * 1.5 // 1)
  end)
  local function box(inset, attributes) return art.box(width, height, inset, 28, attributes) end
  return art.svg(width, height, art.goldGradient .. art.down("water", water) .. art.down("ray", { { "#fff", 0.3 }, { "#fff", 0 } })
    .. art.down("shade", { { "#021030", 0 }, { "#021030", 0 }, { "#021030", 0 }, { "#021030", 0.05 }, { "#021030", 0.65 } })
    .. box(0, 'fill="$bronze"') .. box(2, 'fill="url(#gold)"') .. box(7, 'fill="$bronze"')
    .. '<clipPath id="window">' .. box(8, "") .. '</clipPath><g clip-path="url(#window)">'
    .. box(8, 'fill="url(#water)"') .. rays .. draw.glow(width / 2, height * 0.42, math.min(width, height) * 0.55, water[1])
    .. scenery .. bubbles .. box(8, 'fill="url(#shade)"') .. "</g>" .. box(9.5, 'fill="none" stroke="#fff" stroke-opacity="0.45" stroke-width="2"'))
end

-- A room's tile as one still picture of that width.
function tile.postcard(room, width)
  local look, scale = room.tile, width / tile.WIDTH
  local place = look.place or { 0, 22 }
  local fish = look.fish and at(tile.WIDTH / 2 + place[1], tile.HEIGHT / 2 - place[2], look.length / draw.LENGTH, tile.fish(look.fish), -18) or ""
  return art.svg(width, math.ceil(tile.HEIGHT * scale), at(0, 0, scale, tile.card(tile.WIDTH, tile.HEIGHT, look.water, look.scenery() .. fish)))
end

function tile.swaying(property, from, to, seconds, path)
  return { path = path, property = property, ease = "InOutSine", keys = { { 0, from }, { seconds / 2, to }, { seconds, from } } }
end

function tile.looping(tracks)
  return component "ClipPlayer" { playOnEnable = true, clips = { { name = "idle", wrap = "Loop", tracks = tracks } } }
end

-- A fish picture that swims on the spot. The widget around it gives it its place in the order of drawing.
function tile.swimmer(name, picture, length, place, degrees)
  local seconds = 2.6 + length % 7 * 0.2
  return area(name) { size = { 2, 2 }, at = place, rotation = degrees,
    node "picture" { component "SpriteRenderer" { texture = picture .. "_png", size = { length, 0 }, wave = 0.06, waveSpeed = 0.7 } },
    tile.looping { tile.swaying("position.y", place[2] - 6, place[2] + 6, seconds), tile.swaying("rotation.z", degrees + 3, degrees - 3, seconds) },
  }
end

function tile.glitter(width, height, fields)
  return component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream, loop = true,
    rate = 5, area = { width, height }, speed = { 4, 16 }, life = { 0.7, 1.5 }, size = { 12, 28 }, alphaOverLife = { 0, 1, 0 } }, fields))
end

return tile
