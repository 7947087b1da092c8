-- The factory's halls, and the show with which its robot comes and goes. `ZQ_MachineRoomBGManager` gives the cues.
local depth, figure, layers, robot = require "depth", require "figure", require "layers", require "robot"
local view, picture = depth.machine, depth.picture

local bossView = depth.view({ 0.33, -86.85, -7.05 }, { 0, 0, 0 }, 40)
local DECK = { 0, -90.3, 7.6 }           -- where the robot stands, in both halls
local FAKE_ROBOT = { 4.79, -80.8, -0.87 } -- where the manager puts that template
local SPARKS = { "#ffd24a", "#5ff5ff" }

local function from(origin, place) return offset(place, { -origin[1], -origin[2], -origin[3] }) end
local function key(time, place) return merge({ time }, place) end
local function clips(list, fields) return component("ClipPlayer", merge({ clips = list }, fields)) end

-- Nested nodes, as in "a/b/c"; the last has the `spec`.
local function nested(path, spec)
  local name, rest = path:match "([^/]+)/(.+)"
  return name and node(name) { nested(rest, spec) } or node(path, spec)
end

local function spinning(seconds)
  return clips({ { name = "spin", wrap = "Loop", tracks = { { property = "SpriteRenderer.turn", keys = { { 0, 0 }, { math.abs(seconds), seconds > 0 and 360 or -360 } } } } } }, { playOnEnable = true })
end

local function lying(name, width, order) return picture(name, width, { plane = "XZ", segments = 4, sortingOrder = order }) end

local function sparks(fields)
  return component("ParticleSystem", merge({ plane = "FacingCamera", blend = "Additive", palette = SPARKS, sortingOrder = 6, loop = true, rate = 40, radius = { 1, 2.5 },
    speed = { 2, 6 }, gravity = { 0, -6 }, life = { 0.4, 0.9 }, size = { 0.1, 0.3 }, alphaOverLife = { 1, 1, 0 } }, fields))
end

local function steam(fields)
  return sparks(merge({ palette = { "#7898b060" }, rate = 6, radius = { 0, 0.3 }, spread = 40, speed = { 0.8, 1.6 }, gravity = { 0, 0 }, life = { 1.5, 2.5 }, size = { 1, 1.8 },
    sizeOverLife = { 0.4, 1.5 }, alphaOverLife = { 0, 1, 0 } }, fields))
end

local function hall(name, hallView, painting, fog, statics, dynamic)
  return node { layer = layers.GameScene, depth.light(name .. "/static/painting", fog),
    node(name) {
      node("static", merge(hallView:stage(), { hallView:put("painting", 800, 450, 3, { picture(painting, 1600) }), statics })),
      dynamic,
      node("effect", merge(hallView:stage(), { node "Optional_Effect" {
        hallView:put("dust", 800, 450, 1.9, { depth.motes(fog, { direction = 90, spread = 60 }) }),
        each({ 120, 1480 }, function(x, i) return hallView:put("steam_" .. i, x, 530, 2, { node "puffs" { scale = 60, steam { plane = "XY" } } }) end),
      } })),
    },
  }
end

local hallA = hall("bg_17_0", view, "machine_hall_a", "#70d8ff", {
  each({ { 400, 96, 150, "brass", 9 }, { 520, 60, 120, "steel", -7 }, { 1200, 96, 150, "brass", -9 }, { 1080, 60, 120, "steel", 7 } }, function(gear, i)
    return view:put("gear_" .. i, gear[1], gear[2], 2.8, { picture("machine_gear_" .. gear[4], gear[3]), spinning(gear[5]) })
  end),
  nested("JX_H201_02/JX_H201_02", { view:put("zz", 800, 158, 2.7, { depth.glow(1900, "#ff201000", { size = { 1900, 110 } }),
    clips { { name = "eff_h201_zz", tracks = { track("", "alpha", each(17, function(i) return { (i - 1) * 0.5, (i - 1) % 2 } end), "InOutSine") } } } }) }),
}, node "dynamic" { node "H201_chilun" { at = DECK,
  clips {
    { name = "eff_cl_101", tracks = { track("gear", "SpriteRenderer.turn", { { 0, 0 }, { 5, 720 } }, "InOutSine"), track("deck", "scale", { { 0, 1 }, { 1, 0.1 }, { 4, 1 } }, "InOutSine") } },
    { name = "eff_cl_101_cx", tracks = { track("gear", "SpriteRenderer.turn", { { 0, 180 }, { 2, 0 } }, "InOutSine"), track("deck", "scale", { { 0, 0.1 }, { 1, 1 } }, "InOutSine") } },
  },
  node "gear" { lying("machine_gear_steel", 6.2, 1) },
  node "deck" { lying("machine_deck", 4.6, 2) },
  node "JX_H201_plane_01_fire" { active = false, depth.glow(8, "#ff6a2a", { plane = "XZ", sortingOrder = 3 }) },
} })

local ELEVATOR_B = { -0.32, -1.35, 1.4 }
local hallB = hall("bg_17_1", bossView, "machine_hall_b", "#ff9a6a", {
  -- The robot's shadow.
  node "shadow" { component "Projector" { material = { floats = { _Intensity = 0.4 }, textures = { _ShadowTex = "bg_mote_png" } } }, component "PJShadow" { shadowSize = 0.25 } },
}, node "dynamic" { at = from({ -0.7, 0.43, 1.4 }, DECK), node "H201_chilun" { at = ELEVATOR_B,
  clips { { name = "eff_cl_boss_lc", tracks = { track("", "position", { key(0, ELEVATOR_B), key(0.35, ELEVATOR_B), key(2.35, offset(ELEVATOR_B, { 0, -10, 0 })) }, "InOutSine") } } },
  node "H201_chilun_01" { at = { -0.35, 1.73, 0 }, lying("machine_gear_steel", 9, 1) },
  node "H201_chilun_dh_01" { at = { -0.34, 1.69, 0 }, lying("machine_gear_brass", 7.6, 2), spinning(12) },
  node "H201_chilun_dh_02" { at = { -5.36, 2.06, 3.79 }, lying("machine_gear_brass", 4, 1), spinning(-6) },
  node "H201_chilun_dh_03" { at = { 5, 2.04, -3.34 }, lying("machine_gear_brass", 3, 1), spinning(-5) },
  node "H201_chilun_dh_04" { at = { 5.92, 1.96, 0.97 }, lying("machine_gear_steel", 3.4, 1), spinning(5) },
  node "H201_chilun_dh_05" { at = { -0.36, 1.86, 0 }, depth.glow(9, "#ff6a2a80", { plane = "XZ", sortingOrder = 4 }) },
  node "JX_H201_plane_01" { at = { -0.376, 1.78, 0 }, lying("machine_deck", 5.6, 3) },
} })

local ON_DECK = from(FAKE_ROBOT, DECK)

local puppet = robot.inFront(robot.charged(figure.actor("1290", 1290, robot.figure, { "appear0", lichang = "leave0" },
  { layer = layers.Fish3, at = { 0, robot.FEET * robot.UNIT }, scale = robot.UNIT })))
local fakeRobot = node { layer = layers.GameScene,
  clips {
    { name = "eff_cl_101", tracks = { track("boss", "position", { key(0, ON_DECK) }, "InOutSine"), track("boss", "scale", { { 0, 0 }, { 1, 0 }, { 4, 1 } }, "InOutSine") } },
    { name = "eff_cl_boss_lc", tracks = { track("boss", "position", { key(0, ON_DECK), key(2, offset(ON_DECK, { 0, -10, 0 })) }, "InOutSine") } },
  },
  node "boss" { at = ON_DECK, node "1290" { component "FaceCamera" {},
    puppet,
    node "eff_tx" { node "eff_ct" { at = { 0, 3.76 }, active = false,
      node "eff_lg" { active = false, depth.glow(7, "#5ff5ff", { sortingOrder = 6 }), depth.swaying("alpha", 0.4, 1, 0.3) },
      node "eff_y" { active = false, steam { radius = { 1.5, 2 }, spread = 160, rate = 12 } },
    } },
  } },
}

local function vent(name, x) return node(name) { at = { x, 0, 0 }, node "Optional_Effect" { steam { rate = 14 } } } end
local entry = node { layer = layers.GameScene, at = DECK,
  node "eff_ks" { vent("ks", -3.2), vent("ks_1", 3.2), node "guzhang" { sparks { rate = 14 } } },
  node "eff_tx" { at = { 0, 3, 0 },
    node "eff_bd" { depth.glow(60, "#ffffff", { plane = "FacingCamera", sortingOrder = 7 }),
      clips({ { name = "flash", tracks = { track("", "alpha", { { 0, 1 }, { 0.8, 0 } }, "InOutSine") } } }, { playOnEnable = true }) },
    node "guzhang" { sparks { rate = 70, loop = false, duration = 1.5 } },
    node "rc" { sparks { palette = { "#5ff5ff" }, loop = false, duration = 1.5, rate = 90, radius = { 5, 6 }, speed = { -8, -6 }, gravity = { 0, 0 }, size = { 0.2, 0.5 } } },
  },
}

-- The camera closes in on the elevator, and cuts to the boss's hall at the moment when that is shown.
local CUT = 4.7
local function pose(...)
  local shots = { ... }
  local function of(member) return each(shots, function(shot) return key(shot[1], member(shot[2], shot[3])) end) end
  return { track("", "position", of(function(seen, ahead) return offset(seen.eye, seen:step(0, 0, ahead)) end), "InOutSine"),
    track("", "rotation", of(function(seen) return seen.angles end), "InOutSine"), track("", "Camera.fieldOfView", of(function(seen) return { seen.fieldOfView } end), "InOutSine") }
end
local cameraMoves = depth.cameraClips {
  { name = "camera_sy_1290", tracks = pose({ 0, view, 0 }, { CUT - 0.01, view, 3 }, { CUT, bossView, 4 }, { 5.4, bossView, 4 }) },
  { name = "camera_sy_1290_boss", tracks = pose({ 0, bossView, 4 }, { 2, bossView, 0 }) },
}

return {
  ["bg_17_0.prefab"] = hallA, ["bg_17_1.prefab"] = hallB, ["boss_rc.prefab"] = fakeRobot, ["rc.prefab"] = entry, ["cameraAni_17.prefab"] = cameraMoves,
  ["redScreen.prefab"] = node { layer = layers.UI, texture "alarm" { picture = "machine_alarm", size = { 1400, 790 }, depth.swaying("alpha", 0.25, 1, 0.5) } },
}
