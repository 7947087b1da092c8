-- A weapon that hovers by itself, and the strokes that it makes at its death.

local figure = require "figure"
local fx = require "fx"
local layers = require "layers"
local rig = require "rig"

local weapon = {}

local EFFECT_SECONDS, FADE = 1.2, 0.4

-- `art` stands upright, its middle at the origin.
function weapon.figure(art, colour, more)
  return rig.figure { hit = { -60, -200, 60, 170 },
    motions = {
      swim0 = { seconds = 2, loops = true, rig.sway("whole", 10, { channel = "y" }), rig.sway("blade", 6) },
      standby0 = { seconds = 2, rig.poses { { 0, {} }, { 0.7, { blade = 720, whole = { grow = 0.12 } } }, { 1, { blade = 720 } } } },
      dead0 = { seconds = 1.5, rig.tremble(7), rig.poses { { 0, {} }, { 0.6, { whole = { grow = 0.2 } } }, { 1, {} } } },
    },
    { name = "glow", z = -3, light = true, art = require("ink").glow(0, -10, 150, colour, 0.7), sway = { 0.08, channel = "grow" } },
    { name = "blade", art = art }, more or {},
  }
end

-- A stroke as a pooled effect: the weapon moves through `keys` of { seconds, x, y, turn, size }, with `effects` at their moments,
-- each { seconds, x, y, effect }. `how` may say for how many seconds the sea is `dark`, and that its class can have the stroke
-- done from the other side (`mirrors`).
function weapon.stroke(id, puppet, keys, effects, how)
  how = how or {}
  local function track(property, pick) return { path = "weapon", property = property, ease = "InOutQuad", keys = each(keys, pick) } end
  local length = math.max(keys[#keys][1], effects[#effects][1] + EFFECT_SECONDS, (how.dark or 0) + FADE)
  local clip = { name = "play", length = length, tracks = {
    track("position.x", function(key) return { key[1], key[2] } end), track("position.y", function(key) return { key[1], key[3] } end),
    track("rotation.z", function(key) return { key[1], key[4] } end), track("scale", function(key) return { key[1], key[5], key[5], 1 } end) } }
  for i, effect in ipairs(effects) do
    clip.tracks[#clip.tracks + 1] = { path = "moment" .. i, property = "active", keys = { { 0, 0 }, { effect[1], 1 }, { effect[1] + EFFECT_SECONDS, 0 } } }
  end
  if how.dark then clip.tracks[#clip.tracks + 1] = { path = "veil", property = "alpha", keys = { { 0, 0 }, { FADE, 1 }, { how.dark, 1 }, { how.dark + FADE, 0 } } } end
  return node { layer = layers.TopFish, node "stage" { rotation = { 90, 0, 0 }, scale = { 1 / figure.PIXELS_PER_UNIT, 1 / figure.PIXELS_PER_UNIT },
    component "FaceCamera" { worldScale = { 0, 1, 0 }, worldOffset = { 0, -50, 0 }, turnsWithParent = how.mirrors },
    component "ClipPlayer" { playOnEnable = true, clips = { clip } },
    how.dark and with(fx.veil(), { at = { 0, 0, 1 } }) or false,
    node "weapon" { rig.nodes(puppet, { atlas = "figure_" .. id }) },
    each(effects, function(effect, i) return node("moment" .. i) { at = { effect[2], effect[3], -1 - i }, active = false, effect[4] } end) } }
end

return weapon
