-- A figure is a puppet: parts that hang on one another, and motions that move them. docs/figures.md explains both.

local ink = require "ink"

local rig = {}

local KEYS_A_SECOND = 20
local BEAT_SECONDS = 2 -- of what sways or spins by itself
local DEPTH_STEP = 0.004
local WHOLE = "whole" -- the part that all others hang on

-- Layers. A motion is the sum of its layers, each a function(t, add, beats): t runs from 0 to 1, and
-- add(part, channel, amount) moves a part from its rest.

-- To and fro. `how` may give the channel, a phase in turns, and so many times the pace.
function rig.sway(part, amount, how)
  how = how or {}
  return function(t, add, beats) add(part, how.channel or "turn", amount * math.sin(2 * math.pi * (t * beats * (how.pace or 1) - (how.phase or 0)))) end
end

local function addPose(pose, share, add)
  for part, move in pairs(pose) do
    for channel, amount in pairs(type(move) == "table" and move or { turn = move }) do add(part, channel, amount * share) end
  end
end

-- Glides through { {t, pose}, ... }. A pose is { part = turn, part = { x =, y =, turn =, grow =, stretch =, fade =, show = } }.
function rig.poses(keys)
  return function(t, add)
    local i = 1
    while keys[i + 1] and keys[i + 1][1] <= t do i = i + 1 end
    local from, to = keys[i], keys[i + 1] or keys[i]
    local share = to == from and 0 or math.max(t - from[1], 0) / (to[1] - from[1])
    share = share * share * (3 - 2 * share)
    addPose(from[2], 1 - share, add)
    addPose(to[2], share, add)
  end
end

-- Goes into a pose by `from`, keeps it until `to`, and is back at rest by the end.
function rig.hold(pose, from, to) return rig.poses { { 0, {} }, { from or 0.25, pose }, { to or 0.75, pose }, { 1, {} } } end

-- Keeps the pose in which another motion begins, for one that leads into it.
function rig.stance(motion)
  return function(_, add, beats)
    for _, layer in ipairs(motion) do layer(0, add, beats) end
  end
end

function rig.tremble(amount)
  return function(t, add, beats)
    add(WHOLE, "x", amount * math.sin(t * beats * 2 * math.pi * 11))
    add(WHOLE, "turn", amount * 0.5 * math.sin(t * beats * 2 * math.pi * 7))
  end
end

-- What every figure can do, unless it has better.
local MOTIONS = {
  swim0 = { seconds = 2, loops = true, rig.sway(WHOLE, 5, { channel = "y" }) },
  standby0 = { seconds = 2, rig.hold { whole = { grow = 0.12 } } },
  appear0 = { seconds = 1.5, rig.poses { { 0, { whole = { grow = -0.9, fade = 1, y = 60 } } }, { 0.45, { whole = { grow = 0.14, y = -16 } } }, { 0.7, { whole = { grow = -0.03 } } }, { 1, {} } } },
  leave0 = { seconds = 1.2, rig.poses { { 0, {} }, { 0.3, { whole = { stretch = -0.1, y = 14 } } }, { 1, { whole = { grow = -0.7, stretch = 0.4, y = -220, fade = 1 } } } } },
  dead0 = { seconds = 1.5, rig.tremble(6) },
}

-- Figures

-- `spec` lists the parts, lists of parts, and false; it may have `motions`, and `hit`, the left, top, right and bottom of
-- what bullets hit. A spec that begins with a figure extends that: a part of the same name replaces the old one.
function rig.figure(spec)
  local figure = { parts = {}, motions = {}, hit = spec.hit }
  local function take(items)
    for _, item in ipairs(itemsOf(items)) do
      if item and item.parts then
        take(item.parts)
        figure.hit, figure.motions = figure.hit or item.hit, copy(item.motions)
      elseif item and item.name then
        local place = #figure.parts + 1
        for old, part in ipairs(figure.parts) do place = part.name == item.name and old or place end
        figure.parts[place] = item
      elseif item then
        take(item)
      end
    end
  end
  take(spec)
  for _, motions in ipairs { MOTIONS, copy(figure.motions), spec.motions or {} } do
    for name, motion in pairs(motions) do figure.motions[name] = motion end
  end
  return figure
end

local function partsByName(figure)
  local parts = { [WHOLE] = { name = WHOLE } }
  for _, part in ipairs(figure.parts) do parts[part.name] = part end
  for _, part in ipairs(figure.parts) do assert(parts[part.on or WHOLE], ("%s hangs on %s, which isn't there"):format(part.name, part.on)) end
  return parts
end

local function parentOf(part, parts) return part.name ~= WHOLE and parts[part.on or WHOLE] or nil end

-- A `loose` part moves with the one that it is on, but its node lies beside the whole, where code may look for it.
local function pathOf(part, parts)
  local parent = not part.loose and parentOf(part, parts)
  return parent and pathOf(parent, parts) .. "/" .. part.name or part.name
end

-- From where the figure's clips are played to a part, for whoever wants to hang an effect on it or to find it.
function rig.path(figure, name)
  local parts = partsByName(figure)
  return pathOf(assert(parts[name], name), parts)
end

-- From the back to the front: by `z`, and then as they are listed.
local function inOrder(figure)
  local places, ordered = {}, {}
  for i, part in ipairs(figure.parts) do places[part], ordered[i] = i, part end
  table.sort(ordered, function(a, b)
    if (a.z or 0) ~= (b.z or 0) then return (a.z or 0) < (b.z or 0) end
    return places[a] < places[b]
  end)
  return ordered
end

-- How far each part is from its rest at a moment of a motion.
local function poseAt(figure, motion, t)
  local pose, beats = {}, math.max(math.floor(motion.seconds / BEAT_SECONDS + 0.5), 1)
  local function add(part, channel, amount)
    pose[part] = pose[part] or {}
    pose[part][channel] = (pose[part][channel] or 0) + amount
  end
  for _, layer in ipairs(motion) do layer(t, add, beats) end
  for _, part in ipairs(figure.parts) do
    if part.sway then rig.sway(part.name, part.sway[1], part.sway)(t, add, beats) end
    if part.spin then add(part.name, "turn", part.spin * beats * t) end
    if part.blinks then add(part.name, "show", math.abs(t * motion.seconds - motion.seconds + 0.4) < 0.06 and 1 or 0) end
  end
  return pose
end

-- A part's place on its parent. What is `mirrored` also moves as a mirror image.
local function placeOf(part, move)
  local at, side, size = part.at or { 0, 0 }, part.mirrored and -1 or 1, (part.scale or 1) * (1 + (move.grow or 0))
  local stretch = 1 + (move.stretch or 0)
  return { x = side * (at[1] + (move.x or 0)), y = at[2] + (move.y or 0), turn = side * ((part.turn or 0) + (move.turn or 0)),
           width = side * size / stretch, height = size * stretch, shown = (part.hidden and 0 or 1) + (move.show or 0) > 0.5 }
end

-- The same on the figure's own node, from which the clips are played.
local function placeOnNode(part, parts, pose)
  local place, carrier = placeOf(part, pose[part.name] or {}), parentOf(part, parts)
  while carrier do
    local base = placeOf(carrier, pose[carrier.name] or {})
    local cos, sin, x, y = math.cos(math.rad(base.turn)), math.sin(math.rad(base.turn)), place.x * base.width, place.y * base.height
    place.x, place.y = base.x + x * cos - y * sin, base.y + x * sin + y * cos
    place.turn = base.turn + place.turn * (base.width < 0 and -1 or 1)
    place.width, place.height, place.shown = place.width * base.width, place.height * base.height, place.shown and base.shown
    carrier = parentOf(carrier, parts)
  end
  return place
end

-- The figure as one drawing: at rest, or at the moment `t` of a motion. Its lights are left out.
function rig.still(figure, motion, t)
  local parts, pose = partsByName(figure), motion and poseAt(figure, figure.motions[motion], t) or {}
  return ink.all(inOrder(figure), function(part)
    local place = placeOnNode(part, parts, pose)
    return part.art and not part.light and place.shown and ink.at(place.x, place.y, place.turn, part.art, { place.width, place.height }) or nil
  end)
end

-- Clips

local function rounded(number) return math.floor(number * 512 + 0.5) / 512 end

local function opacityOf(part, parts, pose)
  local parent = parentOf(part, parts)
  return (1 - ((pose[part.name] or {}).fade or 0)) * (parent and opacityOf(parent, parts, pose) or 1)
end

-- The channels that drive each property, its values, and how far a left-out key may lie from the line.
local PROPERTIES = {
  { "position", { "x", "y" }, function(place) return { place.x, -place.y, 0 } end, 0.25 },
  { "rotation.z", { "turn" }, function(place) return { -place.turn } end, 0.25 },
  { "scale", { "grow", "stretch" }, function(place) return { place.width, place.height, 1 } end, 0.003 },
  { "active", { "show" }, function(place) return { place.shown and 1 or 0 } end, 0 },
  { "alpha", { "fade" }, function(_, opacity) return { opacity } end, 0.01 },
}

local function liesBetween(from, key, to, tolerance)
  local share = (key[1] - from[1]) / (to[1] - from[1])
  for i = 2, #key do
    if math.abs(from[i] + (to[i] - from[i]) * share - key[i]) > tolerance then return false end
  end
  return true
end

local function thinned(keys, tolerance)
  local kept, last = { keys[1] }, 1
  for i = 2, #keys - 1 do
    for between = last + 1, i do
      if not liesBetween(keys[last], keys[between], keys[i + 1], tolerance) then
        kept[#kept + 1], last = keys[i], i
        break
      end
    end
  end
  kept[#kept + 1] = keys[#keys]
  return kept
end

-- `names` lists motions. `lichang = "leave0"` gives one another name, and `dead0 = { "dead0", seconds = 3 }` another length.
local function chosenMotions(figure, names)
  local chosen = {}
  for name, given in pairs(names) do
    local change = type(given) == "table" and given or { given }
    local motion = assert(figure.motions[change[1]], "the figure has no motion " .. change[1])
    chosen[#chosen + 1] = merge(motion, { name = math.type(name) and change[1] or name, seconds = change.seconds, loops = change.loops })
  end
  table.sort(chosen, function(a, b) return a.name < b.name end)
  return chosen
end

-- Every clip drives all that any of them moves, so that none leaves a trace in the next. `name` is that of the nodes, if
-- they have one.
function rig.clips(figure, names, name)
  local parts, motions, moved = partsByName(figure), chosenMotions(figure, names), {}
  for _, motion in ipairs(motions) do
    local steps = math.ceil(motion.seconds * KEYS_A_SECOND)
    motion.poses = each(steps + 1, function(i) return poseAt(figure, motion, (i - 1) / steps) end)
    for _, pose in ipairs(motion.poses) do
      for name, move in pairs(pose) do
        for channel in pairs(move) do moved[name .. " " .. channel] = true end
      end
    end
  end
  -- A loose part goes wherever those go that it is on, and fades with them.
  local function isMoved(part, channels)
    for _, channel in ipairs(channels) do
      if moved[part.name .. " " .. channel] then return true end
    end
    return false
  end
  local function drives(part, channels)
    if not part.loose or channels[1] == "show" then return isMoved(part, channels) end
    local fades, carrier = isMoved(part, channels), parentOf(part, parts)
    while carrier do fades, carrier = fades or isMoved(carrier, channels), parentOf(carrier, parts) end
    return fades or channels[1] ~= "fade"
  end
  local function trackOf(motion, part, property, channels, valuesOf, tolerance)
    if not drives(part, channels) then return nil end
    return { path = pathOf(part, parts):gsub("^" .. WHOLE, name or WHOLE), property = property, keys = thinned(each(motion.poses, function(pose, i)
      local place = part.loose and placeOnNode(part, parts, pose) or placeOf(part, pose[part.name] or {})
      local values = valuesOf(place, opacityOf(part, parts, pose))
      return each({ motion.seconds * (i - 1) / (#motion.poses - 1), table.unpack(values) }, rounded)
    end), tolerance) }
  end
  return each(motions, function(motion)
    local tracks = {}
    for _, part in ipairs { parts[WHOLE], table.unpack(figure.parts) } do
      for _, property in ipairs(PROPERTIES) do tracks[#tracks + 1] = trackOf(motion, part, table.unpack(property)) end
    end
    return { name = motion.name, length = motion.seconds, wrap = motion.loops and "Loop" or "Once", tracks = tracks, events = motion.events }
  end)
end

-- Pictures and nodes

-- Parts that look alike share a sprite, which is named after the first.
local function spritesOf(figure, sharpness)
  local sprites, bySvg = {}, {}
  for _, part in ipairs(figure.parts) do
    if part.art then
      local svg, left, top, width, height = ink.picture(part.art, part.light and sharpness / 2 or sharpness)
      bySvg[svg] = bySvg[svg] or { name = part.name, svg = svg, size = { width, height }, pivot = { -left / width, 1 + top / height } }
      sprites[part.name] = bySvg[svg]
    end
  end
  return sprites
end

-- What a family gives as "<name>.atlas".
function rig.atlas(figure, sharpness)
  local atlas = {}
  for _, sprite in pairs(spritesOf(figure, sharpness)) do atlas[sprite.name] = sprite.svg end
  return atlas
end

-- The parts as nodes, a pixel to a step and y upward, for the node that plays the clips. `atlas` is the name under which
-- the atlas was given. A fish flashes, fades and casts its shadow with the pictures whose names begin with its id, which
-- is what `prefix` is for. Among widgets, the parts must be ordered `byDepth`. The node is named "whole", or by `name`. The
-- second result are the loose parts.
function rig.nodes(figure, how)
  local sprites, ranks, parts, loose = spritesOf(figure, 1), {}, partsByName(figure), {}
  for rank, part in ipairs(inOrder(figure)) do ranks[part.name] = rank end
  local function pictureOf(part)
    local sprite, rank = sprites[part.name], ranks[part.name]
    return node((part.light and "" or how.prefix or "") .. "picture") { at = { 0, 0, -rank * DEPTH_STEP },
      component "SpriteRenderer" { atlas = how.atlas .. "_atlas", sprite = sprite.name, size = sprite.size, pivot = sprite.pivot,
        blend = part.light and "Additive" or "Alpha", sortingOrder = how.byDepth and rank or 0, material = { floats = { _CLIP_HIDE = 0 } } } }
  end
  local function nodeOf(part)
    local place = part.loose and placeOnNode(part, parts, {}) or placeOf(part, {})
    return node(part.name) { at = { place.x, -place.y }, rotation = -place.turn, scale = { place.width, place.height }, active = place.shown,
      part.art and pictureOf(part) or false,
      part.carries and node "carried" { at = { 0, 0, -(ranks[part.name] + 0.5) * DEPTH_STEP }, part.carries } or false,
      each(figure.parts, function(child) return (child.on or WHOLE) == part.name and not child.loose and nodeOf(child) or nil end),
    }
  end
  for _, part in ipairs(figure.parts) do loose[#loose + 1] = part.loose and nodeOf(part) or nil end
  return with(nodeOf { name = WHOLE }, { name = how.name }), loose
end

return rig
