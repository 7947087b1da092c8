-- The temple's backgrounds by day and by night, and the cameras' flight to its boss.
local depth, layers = require "depth", require "layers"
local view, picture = depth.temple, depth.picture

local PAINTING_FAR = 20 -- so far that the flight only turns it
local DUSK_SECONDS = 0.9 -- until the boss's banner covers the sea
local BOSS_EYE, BOSS_PITCH, BOSS_FIELD_OF_VIEW, FLIGHT_SECONDS = { 0, -82.8, 1.6 }, 5, 25, 2

-- Level in the world, so that the braziers at its far side are mirrored in it.
local function pool(time)
  return view:put("pool", 800, 590, 2, { rotation = { -view.angles[1], 0, 0 },
    node "basin" { picture("temple_basin_" .. time, 800, { plane = "XZ", segments = 6 }) },
    node "water" { layer = layers.BottomFish,
      picture("bg_caustics", 740, { size = { 740, 512 }, plane = "XZ", blend = "Additive", color = "#60e8e030", uvScroll = { 0.015, 0.01 }, ripple = 0.02, waveLength = 0.25,
        waveSpeed = 0.25, material = { textures = { _ReflectionTex = "bg_mote_png" } } }),
      component "PlanarReflection2" { _reflectionMask = layers.mask "GameFishWithLight", _downsample = 2 },
    },
    each({ -300, -130, 130, 300 }, function(x, i)
      return node("brazier_" .. i) { at = { x, 0, 268 }, scale = 0.8, layer = layers.GameFishWithLight, picture("temple_brazier_" .. time, 104, { pivot = { 0.5, 0 } }),
        node "fire" { at = { 0, 150, -4 }, depth.flames({ "#ff7a1a", "#ffc040" }, 50) } }
    end),
  })
end

local function scenery(time, painting)
  return { painting, pool(time),
    each({ 1, -1 }, function(side, i)
      return view:put("idol_" .. i, 800 - side * 610, 450, 1.3, { layer = layers.BottomFish, picture("temple_idol_" .. time, 380, { flipX = side < 0 }) })
    end),
  }
end
local DAY = scenery("day", view:put("painting", 800, 450, PAINTING_FAR, { picture("temple_day", 1600) }))
-- Its painting goes on into the sky, which the boss's view shows.
local NIGHT = scenery("night", view:put("painting", 800, 80, PAINTING_FAR, { picture("temple_night", 2240, { segments = 10 }) }))

-- `before` is what it takes the place of. That stands a little nearer, and fades away when the room's manager switches it on.
local function background(now, before, fog, motes)
  return node(merge(view:stage(), {
    depth.light("painting", fog), now, view:put("dust", 800, 450, 1.75, { depth.motes(motes) }),
    node "before" { active = false, at = { 0, 0, -0.02 }, component "GroupRenderer" {}, before,
      playing { track("", "alpha", { { 0, 1 }, { DUSK_SECONDS, 0 } }), track("", "active", { { 0, 1 }, { DUSK_SECONDS, 0 } }) } },
  }))
end

local function flight(property, from, to) return { property = property, ease = "InOutSine", keys = { merge({ 0 }, from), merge({ FLIGHT_SECONDS }, to) } } end

return {
  ["bg_14_0.prefab"] = background(DAY, NIGHT, "#f8b880", "#ffd890a0"),
  ["bg_14_1.prefab"] = background(NIGHT, DAY, "#5070b8", "#80ffe0"),
  ["cameraAni_14.prefab"] = depth.cameraClips { { name = "FishThreeCamera_yj", tracks = {
    flight("position", view.eye, BOSS_EYE), flight("rotation", view.angles, { BOSS_PITCH, 0, 0 }), flight("Camera.fieldOfView", { view.fieldOfView }, { BOSS_FIELD_OF_VIEW }),
  } } },
  ["YJ_0_VolumeProfile.asset"] = { bloom = { intensity = 0.5, threshold = 0.9 } },
  ["YJ_1_VolumeProfile.asset"] = { bloom = { intensity = 0.9, threshold = 0.7 } },
}
