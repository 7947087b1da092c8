-- The rooms with depth. Their content is written as the player sees it, and a room's view puts it into the world.
--
-- Tracks are those of a flat room, whose y rises toward the eye; at y = 0 a fish has the size that its file gives.
-- Scenery stands at a pixel of a painting of 1600 x 900, and is `far` times as far away as such a fish.

local layers = require "layers"

local depth = { EYE_HEIGHT = 14 } -- the y of the eye, in a track

local HALF_HEIGHT = 5
local PIXELS_PER_UNIT = 86 -- a painting is a little larger than the screen, so that a shake shows no edge

local View = {}
View.__index = View

-- `origin` is where the room's fish container stands.
function depth.view(eye, angles, fieldOfView, origin)
  local pitch, yaw = math.rad(angles[1]), math.rad(angles[2])
  return setmetatable({ eye = eye, angles = angles, fieldOfView = fieldOfView, origin = origin or { 0, 0, 0 },
    distance = HALF_HEIGHT / math.tan(math.rad(fieldOfView / 2)),
    right = { math.cos(yaw), 0, -math.sin(yaw) },
    up = { math.sin(pitch) * math.sin(yaw), math.cos(pitch), math.sin(pitch) * math.cos(yaw) },
    ahead = { math.cos(pitch) * math.sin(yaw), -math.sin(pitch), math.cos(pitch) * math.cos(yaw) },
  }, View)
end

-- As the background managers aim the cameras, and `ZQ_FishContain::AdjustPosition` places the fish.
depth.forest = depth.view({ 0, -75.7, -12.7 }, { 32, 0, 0 }, 39, { 0, -84, 0 })
depth.temple = depth.view({ 0, -76.64, -29.66 }, { 17.5, 0, 0 }, 20, { 0, -84.3, -17 })
depth.lava = depth.view({ 0, -72.9, -17.9 }, { 32, 0, 0 }, 25, { 0, -84.3, -17 })
depth.machine = depth.view({ 0, -75, -4 }, { 50, 2.5, 0 }, 35)

-- A step to the right, up the screen and away from the eye, in the world.
function View:step(right, up, ahead)
  return each(3, function(axis) return self.right[axis] * right + self.up[axis] * up + self.ahead[axis] * ahead end)
end

local function farOf(point) return 1 - (point.y or 0) / depth.EYE_HEIGHT end

-- The points of a track within the fish container. Each heads where the track leads on the screen.
function View:track(points)
  local angle = points[1].angle
  return each(points, function(point, i)
    local following = points[i + 1] or point
    local across, up = following.x / farOf(following) - point.x / farOf(point), following.z / farOf(following) - point.z / farOf(point)
    if across ~= 0 or up ~= 0 then angle = math.deg(math.atan(across, up)) % 360 end
    local place = offset(self.eye, self:step(point.x, point.z, self.distance * farOf(point)))
    return { x = place[1] - self.origin[1], y = place[2] - self.origin[2], z = place[3] - self.origin[3], angle = angle }
  end)
end

-- A formation, with its members' offsets in the world.
function View:formation(script)
  return { id = script.id, members = each(script.members, function(member)
    local x, y, z = table.unpack(self:step(member.x or 0, member.z or 0, -(member.y or 0) / depth.EYE_HEIGHT * self.distance))
    return merge(member, { x = x, y = y, z = z })
  end) }
end

-- For the local server, which reckons where a fish is on the screen: all as seen from within the fish container.
function View:forServer()
  return { eye = each(3, function(axis) return self.eye[axis] - self.origin[axis] end), right = self.right, up = self.up, ahead = self.ahead,
    distance = self.distance }
end

-- The members of a node that stands at the eye. Scenery is `put` below such a node.
function View:stage() return { at = self.eye, rotation = self.angles, layer = layers.GameScene } end

-- A node that faces the eye. Within it, one unit is one pixel of the painting, and y points up.
function View:put(name, x, y, far, spec)
  local unit = far / PIXELS_PER_UNIT
  return node(name, merge({ at = { (x - 800) * unit, (450 - y) * unit, self.distance * far }, scale = unit }, spec))
end

-- A picture `width` pixels wide.
function depth.picture(name, width, fields)
  return component("SpriteRenderer", merge({ texture = name .. "_png", size = { width, 0 } }, fields))
end

-- A soft light.
function depth.glow(width, colour, fields)
  return component("SpriteRenderer", merge({ texture = "bg_mote_png", size = { width, 0 }, blend = "Additive", color = colour }, fields))
end

-- Specks that shine and drift.
function depth.motes(colour, fields)
  return component("ParticleSystem", merge({ texture = "bg_mote_png", blend = "Additive", startColor = colour, loop = true, prewarm = true, rate = 8,
    area = { 1600, 900 }, speed = { 8, 30 }, life = { 3, 6 }, size = { 10, 26 }, alphaOverLife = { 0, 1, 0.3, 1, 0 } }, fields))
end

function depth.flames(colours, width, fields)
  return component("ParticleSystem", merge({ blend = "Additive", palette = colours, loop = true, prewarm = true, rate = 26, area = { width * 0.5, 4 }, spread = 24,
    speed = { width, width * 1.8 }, life = { 0.5, 0.9 }, size = { width * 0.7, width * 1.2 }, sizeOverLife = { 1, 0.8, 0.2 }, alphaOverLife = { 0.4, 1, 0 } }, fields))
end

-- Swings a property to and fro for ever.
function depth.swaying(property, from, to, seconds)
  return component "ClipPlayer" { playOnEnable = true, clips = { { name = "sway", wrap = "PingPong",
    tracks = { { property = property, ease = "InOutSine", keys = { { 0, from }, { seconds, to } } } } } } }
end

-- A template that only holds the clips of cameras. It has a camera too, or they would find no field of view to change.
function depth.cameraClips(clips) return node { component "Camera" { enabled = false }, component "ClipPlayer" { clips = clips } } end

-- The component that the manager of a room expects on a background's root. `painting` is the path of its picture.
function depth.light(painting, fogColour)
  return component "PrefabLightmapData" { bgRender = painting, m_RendererInfo = { { renderer = painting } }, m_Lightmaps = { "bg_mote_png" },
    fogData = { useFog = true, fogColor = fogColour, fogStartDistance = 20, fogEndDistance = 80 } }
end

return depth
