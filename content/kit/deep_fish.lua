-- Completes the files of fish that swim in rooms with depth, where a body must lean toward the camera.

local body = require "fish_body"
local groups = require "fish_groups"

local deep = {}

local LEAN = component "LeanToCamera" {}

local function template(fish, clips, effects)
  return node { node "root" { LEAN, body.model(fish, clips), body.effects(fish), body.outline(fish), effects } }
end

function deep.fish(fish) return merge(fish, { template = template }) end

local function showingOff(fish)
  return body.strokes(fish, "standby0", 1.2, 5, {
    { property = "SpriteRenderer.turn", ease = "InOutSine", keys = { { 0, 90 }, { 0.3, 108 }, { 0.6, 72 }, { 0.9, 108 }, { 1.2, 90 } } },
    { property = "scale", ease = "InOutSine", keys = { { 0, 1 }, { 0.6, 1.16 }, { 1.2, 1 } } },
  })
end

-- A `ZQ_StandbyFish`, which shows off now and then.
function deep.standby(fish) return merge(fish, { template = function(whole) return template(whole, { showingOff(whole) }) end }) end

-- A `ZQ_StandbyEffFish`: it trails specks of `colours`, shows off in a ring of them, and bursts into them when it dies.
function deep.sparkling(colours, fish)
  local radius = body.unit(fish) * 75
  local function specks(name, fields)
    return node(name) { at = { 0, 0.1, 0 }, active = false, component("ParticleSystem", merge({ plane = "XZ", blend = "Additive", palette = colours, loop = true,
      radius = { 0, radius }, life = { 0.6, 1.1 }, size = { 0.15, 0.4 }, alphaOverLife = { 0, 1, 1, 0 } }, fields)) }
  end
  local effects = {
    specks("swim", { rate = 9, direction = 270, spread = 80, speed = { 0.3, 0.9 } }),
    specks("standby", { rate = 44, radius = { radius * 0.7, radius }, speed = { 0.8, 1.8 } }),
    specks("dead", { loop = false, bursts = { { 0, 60 } }, speed = { 1, 4 }, drag = 2, size = { 0.3, 0.7 } }),
  }
  local control = component "ZQ_FishEffControl" { lisSwimEff = { "root/swim" }, lisStandbyEff = { "root/standby" }, lisDeadEff = { "root/dead" } }
  return merge(fish, { template = function(whole) return with(template(whole, { showingOff(whole) }, effects), { control }) end })
end

-- As `groups.of`. The places of the members must be children of the body, so each leans by itself.
function deep.group(members, colour, fish)
  local group = groups.of(members, colour, fish)
  local flat = group.template
  function group.template(whole)
    local made = flat(whole)
    made.children = each(made.children, function(child) return with(child, { LEAN }) end)
    return made
  end
  return group
end

return deep
