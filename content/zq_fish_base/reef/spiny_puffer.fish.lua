local body = require "fish_body"
local draw = require "fish_art"
local fx = require "fx"
local both, fin, placed, spot, repeated = draw.both, draw.fin, draw.placed, draw.spot, draw.repeated

local SKIN, FINS = { "#ffd24a", "#fff6c8", "#7a4a08", rim = 2 }, { "#ff9a3a", "#ffd9a0", "#7a4a08", rim = 2 }

local function picture(swing)
  local spikes = repeated(0, 330, 30, function(degrees) return placed(4 + 62 * math.cos(math.rad(degrees)), 50 * math.sin(math.rad(degrees)), degrees, draw.shape("M-8 -8L26 0L-8 8Z", "#fff6c8", 'stroke="#7a4a08" stroke-width="2"')) end)
  return placed(-58, 0, 180 + 8 * swing, fin(draw.fan(44, 44), FINS, true)) .. both(placed(10, 50, 110 + 24 * swing, fin(draw.fan(34, 26), FINS, true))) .. spikes
    .. draw.body({ { 74, 0 }, { 62, 34 }, { 18, 54 }, { -36, 44 }, { -62, 0 } }, SKIN, spot(-10, 22, 14, 9, "#e08a1a", 0.7) .. spot(-26, -18, 12, 8, "#e08a1a", 0.7) .. spot(22, -26, 9, 6, "#e08a1a", 0.7))
    .. both(draw.eye(52, 26, 9, "#2a9ae8"))
end

-- The clips move the picture, so that a class can hide that and leave the effects.
local function onPicture(fish, clip)
  for _, track in ipairs(clip.tracks) do track.path = track.path or tostring(fish.id) end
  return clip
end

local function burst(name, colour, size) return node(name) { active = false, component "FaceCamera" {}, rotation = { 90, 0, 0 }, scale = { 1 / 72, 1 / 72 }, fx.burst(colour, size) } end

local function template(fish)
  local puffing = body.strokes(fish, "standby0", 1.6, 3, { { property = "scale", ease = "InOutSine", keys = { { 0, 1 }, { 0.4, 1.5 }, { 1.2, 1.5 }, { 1.6, 1 } } } })
  return node {
    node(fish.id) { component "ClipPlayer" { clips = each({ body.swimming(fish), body.dying(fish), puffing }, function(clip) return onPicture(fish, clip) end) },
      node(fish.id) { body.picture(fish) },
      node "Bone001" { burst("eff_5_Bone001_dead", "#ffc533", 420), node "eff_5_Bone001_ct" {} }, node "Bone024" { node "Bone005" { burst("eff_Bone005_dead", "#ff8a2a", 300) } } },
    body.effects(fish), body.outline(fish), node "eff_tx" { node "eff_swim" {}, burst("eff_standby", "#ffe98f", 260) }, burst("eff_4_Bone001_dead", "#ffffff", 360),
  }
end

return {
  id = 5, name = "刺豚", score = 8, about = "浑身是刺，想抱抱它的鱼都后悔了。",
  rooms = { 5 }, length = 120, height = 170, beat = 0.8, wave = 0.02, hit = { 74, -60, 52 }, picture = picture, template = template,
}
