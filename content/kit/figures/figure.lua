-- Makes a fish of a figure, and an actor for its show.

local fx = require "fx"
local ink = require "ink"
local layers = require "layers"
local rig = require "rig"

local figure = { PIXELS_PER_UNIT = 72 }

local GRID_LENGTH = require("fish_art").LENGTH
local SHARPNESS = 1.35 -- pixels of a picture for one of the screen
local USUAL_CLIPS = { "swim0", "standby0", "appear0", "leave0", "dead0" }
local FADE = 0.15
local UI_STEPS = 5 -- of the interface for one of a figure

local SKIN = { component "GroupRenderer" {} } -- by which a class hides, colours or dissolves the whole figure

local function atlasOf(id) return "figure_" .. id end

-- The figure of the fish `id` as a node that plays those clips, a pixel to a step. `spec` is that of any node.
function figure.actor(name, id, puppet, clips, spec)
  return with(node(name) { component "ClipPlayer" { clips = rig.clips(puppet, clips) }, { rig.nodes(puppet, { atlas = atlasOf(id) }) } }, spec or {})
end

-- The graph that a component fish steers. Each group of clips is told by how their names begin.
local function animatorOf(clips, given)
  local groups, states, transitions, entries = { appear = {}, swim = {}, standby = {}, leave = {} }, {}, {}, {}
  local tags = { appear = "Appear", swim = "Swim", standby = "StandBy", leave = "Leave" }
  for _, clip in ipairs(clips) do
    local group = clip.name:match "^%l+"
    if groups[group] then
      table.insert(groups[group], clip.name)
      table.insert(states, { name = clip.name, tag = tags[group] })
    end
  end
  local function toEach(group, list, way)
    for i, name in ipairs(groups[group]) do list[#list + 1] = merge(way, { to = name, fade = FADE, integers = { [tags[group] .. "Index"] = i - 1 } }) end
  end
  toEach("appear", entries, {})
  toEach("swim", entries, {})
  toEach("leave", transitions, { trigger = "PlayLeave" })
  toEach("swim", transitions, { from = "Appear", trigger = "SkipAppear" })
  toEach("swim", transitions, { from = "Appear", atEnd = true })
  toEach("swim", transitions, { from = "StandBy", atEnd = true })
  toEach("standby", transitions, { from = "Swim", trigger = "PlayStandBy" })
  return component("StateAnimator", merge({ clips = clips, states = states, entries = entries, transitions = merge(transitions, given.transitions) }))
end

local function outlineOf(hit)
  local left, top, right, bottom = table.unpack(hit)
  local function place(x, y) return { left + (right - left) * x, -top - (bottom - top) * y } end
  local corners = { { 0.3, 0 }, { 0.7, 0 }, { 1, 0.3 }, { 1, 0.7 }, { 0.7, 1 }, { 0.3, 1 }, { 0, 0.7 }, { 0, 0.3 } }
  return {
    node "autofire" { at = place(0.5, 0.5) },
    each(corners, function(corner, i) return node("Collsion" .. i - 1) { at = place(table.unpack(corner)) } end),
    node "ice_body" { at = offset(place(0.5, 0.5), { 0, 0, -0.5 }), active = false,
      component "SpriteRenderer" { texture = "fish_ice_png", size = { (right - left) * 1.5, (bottom - top) * 1.3 } } },
    node "eff_jiansu" { at = offset(place(0.5, 0.5), { 0, 0, -0.5 }), active = false,
      component "ParticleSystem" { texture = "fish_snowflake_png", blend = "Additive", startColor = "#8fdcff", loop = true, rate = 6,
        area = { right - left, bottom - top }, life = { 0.6, 1 }, speed = { 8, 20 }, size = { 12, 24 }, alphaOverLife = { 0, 1, 0 } } },
  }, #corners
end

local function upright(given)
  local scale = (given.size or 1) * (given.far or 1) / figure.PIXELS_PER_UNIT
  return { at = given.offset, rotation = { 90, 0, 0 }, scale = { scale, scale }, component "FaceCamera" { worldOffset = given.offset, worldScale = given.squeeze,
    turnsAround = given.turnsAround, turnsWithParent = given.crosses } }
end

local function scalesItself(thing)
  for _, part in ipairs(thing.components) do
    for _, clip in ipairs(part.type == "ClipPlayer" and part.clips or {}) do
      for _, track in ipairs(clip.tracks) do
        if not track.path and track.property:find "^scale" then return true end
      end
    end
  end
end

local function secondsOf(name, clips)
  for _, clip in ipairs(clips) do
    if clip.name == name then return clip.length end
  end
end

-- Nodes beside the figure, each upright for itself, since classes look for them directly under the body.
local function besideOf(given, clips)
  local standby = each(given.standby or {}, function(group) return with(group, fx.fading(secondsOf("standby0", clips))) end)
  return each(merge(standby, given.beside), function(thing)
    assert(not scalesItself(thing), thing.name .. ": its clip would undo the scale that it gets here, so that it filled the screen; put it into a group")
    return with(thing, upright(given))
  end)
end

-- Of one that its clip takes across the screen (`crosses`), the class turns "root" around, and the outline goes along.
-- `inModel` comes last, since a class may look for its nodes by their place.
local function templateOf(id, puppet, given)
  local clips = merge(rig.clips(puppet, given.clips or USUAL_CLIPS, given.named and id or given.fitted and "fit/whole"), given.moreClips)
  local outline, corners = outlineOf(puppet.hit)
  local model = (given.direct or given.fitted) and tostring(id) or "root/" .. id
  local whole, loose = rig.nodes(puppet, { atlas = atlasOf(id), prefix = id .. "_", name = given.named and tostring(id) })
  if given.named then whole = with(whole, SKIN) end
  local outlined = given.crosses and model .. "/whole/" or given.fitted and model .. "/fit/" or given.direct and model .. "/" or "root/"
  local ofOutline = given.outline and each(given.outline, function(part) return model .. "/" .. rig.path(puppet, part) end)
    or each(corners, function(i) return outlined .. "Collsion" .. i - 1 end)
  local player = {
    given.animator and animatorOf(clips, given.animator) or component "ClipPlayer" { clips = clips },
    given.animator and given.animator.events and component "AnimatorEventBus" { _eventList = given.animator.events } or false,
  }
  local function modelNode()
    local more, beside = { loose, given.inModel or false }, { outline, given.effects or false }
    if given.fitted then return node(id) { player, with(node "fit" { whole, outline }, upright(merge(given, { size = (given.size or 1) / given.fitted }))), more } end
    if given.direct then return with(node(id) { player, whole, beside, more }, upright(given)) end
    if given.crosses then return node "root" { with(node(id) { player, with(whole, outline), more }, upright(given)) } end
    return with(node "root" { node(id) { player, whole, more }, beside }, upright(given))
  end
  local body = node { layer = layers.GameFish,
    component "FishPrefabInfo" { _fishInfos = {
      { type = "DefaultFishAutoFireInfo", autoFirePoints = { outlined .. "autofire" } },
      { type = "DefaultFishCollisionInfo", collisionPoints = ofOutline },
      given.animator and { type = "DefaultFishAnimatorInfo", fishAnimator = model } or nil,
    } },
    modelNode(), besideOf(given, clips),
  }
  return given.template and given.template(body) or body
end

-- A still copy for `inModel`, which its class dissolves.
function figure.still(name, id, puppet) return with(rig.nodes(puppet, { atlas = atlasOf(id), name = name }), { active = false, SKIN }) end

-- A copy of the figure, which a show sets down on the table: the template "<id>_fake.prefab". It takes `size`, `offset`,
-- `clips`, `inModel` and `beside` as a fish does, and `squeeze`, which brings the places of its class into view.
function figure.double(id, puppet, given)
  return node { layer = layers.TopFish,
    with(node(id) { component "ClipPlayer" { clips = rig.clips(puppet, given.clips, id) }, rig.nodes(puppet, { atlas = atlasOf(id), name = tostring(id) }), given.inModel or false }, upright(given)), besideOf(given) }
end

local BOTTOM = -29000 -- of the fish's world

-- Dims all that swims while the figure performs on the layer "TopFish", wherever the node that it is put into moves. It covers
-- the screen at the scale of a figure in its usual size.
local function stage(scale)
  return with(fx.veil(), { name = "stage", layer = layers.TopFish, scale = { scale, scale }, component "FaceCamera" { worldScale = { 0, 0, 0 }, worldOffset = { 0, BOTTOM, 0 } } })
end
figure.stage = node "dark" { stage(1) }

-- "ZQ_ui_<id>.prefab", which frames the screen while the figure performs.
function figure.frame(colour)
  local function edge(side) return with(fx.picture("glow" .. side, "glow", { 520, 1100 }, colour), { at = { side * 640, 0 } }) end
  return panel { depth = 10, stage(UI_STEPS), node "frame" { component "UIWidget" {}, edge(-1), edge(1), fx.glitter(colour, 1240, 680, 14) } }
end

local OWN = { "figure", "size", "largest", "far", "outline", "direct", "fitted", "offset", "turnsAround", "crosses", "named", "inModel", "moreClips", "standby", "beside", "squeeze", "clips", "animator", "effects", "template", "files" }

-- What a file "X.fish.lua" returns, from the usual members and those of `OWN`, which docs/figures.md explains.
function figure.fish(spec)
  local fish, given, puppet = {}, {}, spec.figure
  for member, value in pairs(spec) do fish[member] = value end
  for _, member in ipairs(OWN) do given[member], fish[member] = spec[member], nil end

  local still = rig.still(puppet)
  local width, height = still.right - still.left, still.bottom - still.top
  local fit = GRID_LENGTH / width
  fish.length, fish.height, fish.sheet = width * (given.size or 1), height * fit, false
  fish.row = merge({ AnimSpeed = 1 }, spec.row)
  function fish.picture() return ink.at(-(still.left + width / 2) * fit, -(still.top + height / 2) * fit, 0, still, fit).svg end
  function fish.template() return templateOf(spec.id, puppet, given) end
  function fish.files()
    return merge({ [atlasOf(spec.id) .. ".atlas"] = rig.atlas(puppet, math.max(SHARPNESS * (given.size or 1), given.largest or 0)) }, given.files and given.files())
  end
  return fish
end

return figure
