-- Each kind's picture and body. A body's z axis is its heading; `SideView` shows it from the side whatever that is.
local art, drawPet = require "art", require "pet_art"

local POSES = { { flap = -1 }, { flap = 0 }, { flap = 1 }, { flap = 0, eats = true }, { flap = 1, happy = true } }
local LAST_FLAP, EATING, BEAMING = 2.99, 3, 4 -- frames

-- Those that don't swim like fish.
local SEAHORSE, JELLYFISH, TURTLE = 171, 181, 164
local manners = {
  [SEAHORSE] = { wave = 0, steepest = 10, bob = 0.05, larger = 1.3 },
  [JELLYFISH] = { wave = 0, steepest = 0, bob = 0.1, turns = false },
  [TURTLE] = { wave = 0.012, steepest = 22, bob = 0.03 },
}

local function widthOf(kind) return (0.95 + 0.29 * kind.size) * ((manners[kind.id] or {}).larger or 1) end

local function sheet(kind)
  local scale = kind.size > 2 and 1.5 or 1.1
  local width, height = math.floor(208 * scale), math.floor(166 * scale)
  return art.svg(width * #POSES, height, table.concat(each(POSES, function(pose, i)
    return drawPet(kind.id, (i - 0.5) * width, height / 2, scale, pose)
  end)))
end

-- Every clip sets all that any clip changes, since one may be cut short by the next.
local function clip(name, picture, length, changes)
  local keys = merge({
    ["SpriteRenderer.wavePhase"] = { { 0, 0 }, { length, math.floor(length / 0.4) } },
    ["SpriteRenderer.frame"] = { { 0, BEAMING } },
    ["SideView.roll"] = { { 0, 0 } },
    ["position.y"] = { { 0, 0 } },
    scale = { { 0, 1 } },
  }, changes)
  return { name = name, length = length, wrap = name == "swim0" and "Loop" or "Once",
    tracks = each({ "SpriteRenderer.wavePhase", "SpriteRenderer.frame", "SideView.roll", "position.y", "scale" }, function(property)
      return { path = picture, property = property, keys = keys[property], ease = property:find "^SpriteRenderer" and "Linear" or "InOutSine" }
    end) }
end

local function clips(picture, manner)
  local stroke = manner.bob and 0.9 or 0.45
  return {
    clip("swim0", picture, stroke, {
      ["SpriteRenderer.wavePhase"] = { { 0, 0 }, { stroke, 1 } },
      ["SpriteRenderer.frame"] = { { 0, 0 }, { stroke / 2, LAST_FLAP }, { stroke, 0 } },
      ["position.y"] = { { 0, 0 }, { stroke / 2, manner.bob or 0 }, { stroke, 0 } } }),
    clip("eat0", picture, 0.5, {
      ["SpriteRenderer.frame"] = { { 0, EATING }, { 0.38, EATING }, { 0.39, BEAMING } },
      ["SideView.roll"] = { { 0, 0 }, { 0.2, 14 }, { 0.5, 0 } },
      scale = { { 0, 1 }, { 0.25, 1.14 }, { 0.38, 0.94 }, { 0.5, 1 } } }),
    -- A wiggle of joy, and a somersault.
    clip("standby0", picture, 1, {
      ["SideView.roll"] = { { 0, 0 }, { 0.15, 16 }, { 0.38, -14 }, { 0.62, 14 }, { 0.85, -10 }, { 1, 0 } },
      scale = { { 0, 1 }, { 0.25, 1.08 }, { 0.5, 1 }, { 0.75, 1.08 }, { 1, 1 } } }),
    clip("standby1", picture, 0.8, {
      ["SideView.roll"] = { { 0, 0 }, { 0.1, -15 }, { 0.79, 360 }, { 0.8, 360 } },
      ["position.y"] = { { 0, 0 }, { 0.1, -0.05 }, { 0.45, 0.5 }, { 0.8, 0 } } }),
  }
end

local function body(kind)
  local id, width, manner = tostring(kind.id), widthOf(kind), manners[kind.id] or {}
  return node {
    node "center_point" { component "BoxCollider" { size = { width * 0.7, width * 0.65, width * 0.8 } } },
    node(id) {
      component "ClipPlayer" { playOnEnable = true, clips = clips(id, manner) },
      node(id) {
        component "SpriteRenderer" { texture = "fp_pet_" .. id .. "_png", columns = #POSES, plane = "FacingCamera", size = { width, 0 },
                                     wave = manner.wave or 0.055, waveSpeed = 0, waveLength = 1.3, stiffness = 0.35 },
        component "SideView" { steepest = manner.steepest, turns = manner.turns },
      },
      node(id .. "_1") { active = false,
        component "SpriteRenderer" { atlas = "Common_atlas", sprite = "glow", plane = "FacingCamera", size = { width * 1.9, width * 1.7 },
                                     color = "#ffe98f", blend = "Additive", sortingOrder = -1 } },
    },
  }
end

-- Holds a body in a panel: heading right, and about 130 units wide.
local function placement(kind) return node { rotation = { 0, 90, 0 }, scale = 130 / widthOf(kind) } end

local assets = {}
for _, kind in ipairs(require "pet_kinds") do
  assets["fp_pet_" .. kind.id .. ".svg"] = sheet(kind)
  assets["pet_" .. kind.id .. ".prefab"] = body(kind)
  assets["fishTrans_" .. kind.id .. ".prefab"] = placement(kind)
end

-- The faces that the local server gives to the players of aquariums.
local portraits = { { 150, "blue" }, { 158, "violet" }, { 162, "orange" }, { 156, "green" }, { 181, "blue" }, { 164, "orange" }, { 154, "green" }, { 165, "red" } }
for i, portrait in ipairs(portraits) do
  local gloss = art.glosses[portrait[2]]
  assets["fp_portrait_" .. i - 1 .. ".svg"] = art.svg(100, 100, art.down("back", { gloss[1], gloss[2] })
    .. '<rect width="100" height="100" fill="url(#back)"/>' .. drawPet(portrait[1], portrait[1] == 181 and 50 or 34, 54, 0.64))
end
return assets
