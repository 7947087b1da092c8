-- The lava cave, and the rig that carries its cameras.
local depth, layers = require "depth", require "layers"
local view, picture = depth.lava, depth.picture

local FIRE = { "#ff5a1a", "#ffa82a" }
local ARRIVAL_SECONDS = 2
local OVER_THE_HEAT = layers.BottomFish -- whose picture has nothing but the painting

local function sparks(fields)
  return depth.motes("#ffb04a", merge({ direction = 100, spread = 40, speed = { 50, 140 }, life = { 2, 4 }, size = { 8, 20 } }, fields))
end

local function crater()
  local function swell(name, from, to) return { name = name, tracks = { { path = "fire", property = "scale", keys = { { 0, from }, { 1, to } } } } } end
  return view:put("eff_ry_dpm", 800, 510, 2.2, { picture("lava_crater", 600),
    component "ClipPlayer" { clips = { swell("eff_dpm_boss_appear", 1, 3), swell("eff_dpm_boss_leave", 3, 1) } },
    node "fire" { layer = OVER_THE_HEAT, at = { 0, 0, -2 }, depth.flames(FIRE, 70, { rate = 12, area = { 200, 30 }, speed = { 30, 80 } }) },
  })
end

local cave = node(merge(view:stage(), {
  depth.light("static/painting", "#a02c14"),
  component "ClipPlayer" { clips = { { name = "eff_ryf_cj_qh_1", tracks = { { path = "glare", property = "alpha", keys = { { 0, 0 }, { ARRIVAL_SECONDS, 0.3 } } } } } } },
  node "static" {
    view:put("painting", 800, 450, 2.4, { picture("lava_cave", 1600) }),
    crater(),
    node "wujian" { view:put("RY_tielian_03", 800, 440, 2.1, { layer = OVER_THE_HEAT, picture("lava_chains", 1600, { color = "#b8a0a0" }), playing { track("", "alpha", { { 0, 0 }, { 0.8, 1 } }) } }) },
    each({ 1, -1 }, function(side, i)
      return view:put("crag_" .. i, 800 - side * 670, 450, 1.3, { layer = layers.BottomFish, picture("lava_crag", 260, { flipX = side < 0 }) })
    end),
  },
  view:put("heat", 800, 265, 2.4, {
    component "GrabScreenSprite" { texture = "lava_haze_png", size = { 1600, 0 }, color = "#ffffffa0", ripple = 0.018, waveLength = 0.12, waveSpeed = 0.5 } }),
  view:put("glare", 800, 450, 2, { layer = OVER_THE_HEAT, depth.glow(2200, "#ff501400") }),
  view:put("embers", 800, 520, 1.8, { layer = layers.BottomFish, sparks { rate = 18 } }),
}))

-- From the rig's rest, so far ahead and to the right.
local function key(time, ahead, right) return merge({ time }, offset(view.eye, view:step(right or 0, 0, ahead))) end

local rig = node(merge(view:stage(), {
  -- The arrival carries the rig ahead, where it stays until the fire lord goes.
  component "ClipPlayer" { clips = {
    { name = "eff_ryf_cam", tracks = { { property = "position", ease = "InOutSine", keys = { key(0, 0), key(ARRIVAL_SECONDS, 4) } } } },
    { name = "eff_ryf_cam_zhuaji", tracks = { { property = "position", ease = "InOutSine", keys = { key(0, 4), key(0.5, 7, 0.4), key(0.7, 7, -0.4), key(0.9, 7, 0.3), key(1.5, 4) } } } },
  } },
  view:put("eff_qh", 800, 700, 1, { active = false, sparks { loop = false, prewarm = false, rate = 0, bursts = { { 0, 120 } }, speed = { 200, 600 }, life = { 1, 2 } } }),
  view:put("yc", 800, 900, 1, { active = false, depth.flames(FIRE, 220, { loop = false, prewarm = false, duration = ARRIVAL_SECONDS, area = { 1600, 10 }, rate = 40 }) }),
}))

return {
  ["RY_02.prefab"] = cave,
  ["cameraAni_19.prefab"] = rig,
  ["RY_VolumeProfile.asset"] = { bloom = { intensity = 1.2, threshold = 0.6 } },
}
