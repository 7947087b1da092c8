-- What the three crabs share: a crab that faces the player and scuttles sideways, and its place among the fish.

local figure = require "figure"
local gear = require "gear"
local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.cord
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both
local sway, poses, pair = rig.sway, rig.poses, gear.pair

local crab = { CLIPS = { "swim0", "swimLeft", "standby0" } }

local LEGS = 3
local RAISED = { armR = -26, armL = -26, fingerR = -34, fingerL = -34 }

local function scuttle(direction)
  local motion = { seconds = 2, loops = true, sway("body", 3, { channel = "y", pace = 6 }), poses { { 0, { body = 4 * direction } } },
    sway("fingerR", 9, { pace = 2 }), sway("fingerL", 9, { pace = 2, phase = 0.5 }) }
  for i = 1, LEGS do
    for side, phase in pairs { R = 0, L = 0.5 } do
      table.insert(motion, sway("leg" .. i .. side, 13, { pace = 3, phase = phase + direction * i / LEGS }))
      table.insert(motion, sway("shin" .. i .. side, 15, { pace = 3, phase = phase + direction * (i / LEGS + 0.25) }))
    end
  end
  return motion
end

local function legs(c)
  return each(LEGS, function(i)
    local shin = solid(blob "-8,-5 9,-7 16,24 4,62! -5,28", c.shell, spot(4, 58, 14, 18, c.tip)) .. metal(oval(0, 0, 8), c.trim)
    return { pair("leg" .. i, { on = "body", at = { 76 - i * 9, 2 + i * 11 }, turn = i * 22 - 128, z = -2, art = solid(ink.limb(52 - i * 5, 11, 8.5, 2), c.shell) }),
      each({ "R", "L" }, function(side) return { name = "shin" .. i .. side, on = "leg" .. i .. side, at = { 0, 52 - i * 5 }, turn = 92 - i * 13, z = -1.5, art = shin } end) }
  end)
end

-- A crab's own claw, which points up, and the finger that moves.
function crab.pincer(c)
  local teeth = ink.all(3, function(i) return at(3, -40 - i * 12, -80, solid(ink.tongue(13, 10), ink.BONE)) end)
  return teeth .. solid(blob "-4,8 -26,-12 -20,-40! -2,-44! 4,-72 -6,-104! 30,-78 38,-30 22,0", c.shell, spot(0, -104, 30, 24, c.tip) .. spot(20, -42, 5, 9, ink.WHITE, 0.45)
      .. ink.all(4, function(i) return spot(i * 9 - 18, -14 - i % 2 * 9, 2.4, 2.4, ink.light(c.shell), 0.9) end)),
    solid(blob "8,6 -12,0 -20,-28 0,-60! -2,-28", c.shell, spot(0, -58, 18, 20, c.tip))
end

local function arms(c, claw, finger)
  return { pair("arm", { on = "body", at = { 66, -12 }, turn = -112, z = -1, sway = { 5 }, art = solid(ink.limb(44, 14, 12, 3), c.shell) }),
    each({ "R", "L" }, function(side)
      return { { name = "claw" .. side, on = "arm" .. side, at = { 0, 46 }, turn = 122, z = 2, sway = { 5, phase = 0.2 }, art = claw .. metal(even "0,-3 15,-1! 14,13! 0,16", c.trim) },
        finger and { name = "finger" .. side, on = "claw" .. side, at = { -14, -36 }, turn = -8, z = 1.5, art = finger } or false }
    end) }
end

-- shell, belly, tip and trim are its colours; `claw` and `finger` stand in for its pincers; `marks` are drawn on its shell.
function crab.figure(spec)
  local c = { shell = spec.shell, tip = spec.tip or ink.dark(spec.shell, 0.9), trim = spec.trim or ink.GOLD }
  local claw, finger = crab.pincer(c)
  if spec.claw then claw, finger = spec.claw, spec.finger end
  local spikes = both(ink.all(3, function(i) return at(58 + i * 8, -48 + i * 15, 20 + i * 22, solid(ink.tongue(25, 17), spec.belly)) end))
  local grin = ink.fill("M-26 10Q0 18 26 10Q20 32 0 32Q-20 32 -26 10Z", "#4a0c1a") .. line("M-26 10Q0 18 26 10Q20 32 0 32Q-20 32 -26 10Z", ink.edge(c.shell), 2)
    .. both(at(7, 14, 180, solid(ink.tongue(9, 9), ink.WHITE)) .. at(17, 12, 180, solid(ink.tongue(12, 8), ink.WHITE)))
  local shell = solid(even "0,10 62,14 48,48 0,60", spec.belly, both(line("M0 44H50M18 34L14 58", ink.dark(spec.belly), 1.6))) .. spikes
    .. solid(even "0,-52 46,-46 80,-18 84,6! 56,28 0,40", c.shell, spec.marks .. both(spot(52, -26, 13, 6, ink.WHITE, 0.3))) .. grin
  local eye = cord("M0 0V-16", c.shell, 9) .. solid(oval(0, -28, 17, 18), ink.WHITE, ink.gem(-3, -25, 9, spec.iris) .. spot(-3, -25, 4.6, 5.4, ink.LINE) .. spot(-6, -29, 2.4, 2.4, ink.WHITE))
    .. solid(blob "-19,-30! -10,-45 8,-48 20,-41!", c.shell)
  return rig.figure {
    hit = { -135, -115, 135, 75 },
    motions = merge({
      swim0 = scuttle(1), swimLeft = scuttle(-1),
      standby0 = { seconds = 1.6, rig.hold(merge(RAISED, { body = { y = -14 } }), 0.2, 0.8), sway("fingerR", 20, { pace = 4 }), sway("fingerL", 20, { pace = 4 }) },
      cheer = { seconds = 1, loops = true, poses { { 0, RAISED } }, sway("body", 9, { channel = "y", pace = 2 }), sway("armR", 14, { pace = 2 }), sway("armL", -14, { pace = 2 }), sway("fingerR", 18, { pace = 3 }) },
      panic = { seconds = 1, loops = true, poses { { 0, merge(RAISED, { eyeR = { grow = 0.3 }, eyeL = { grow = 0.3 } }) } }, rig.tremble(3), sway("armR", 16, { pace = 5 }), sway("armL", 16, { pace = 5 }) },
    }, spec.motions),
    legs(c), { name = "body", art = shell }, arms(c, claw, finger),
    pair("eye", { on = "body", at = { 24, -12 }, turn = 6, z = 1, art = eye, sway = { 6, phase = 0.3 } }),
    itemsOf(spec),
  }
end

-- It calls out and stands still while it shows off.
local function eventsOf(sound)
  local function pause(time, paused) return { type = "SetFishTrackUpdaterPauseEvent", StateName = "standby0", TriggerTime = time, Pause = paused, OnlyPauseMono = true } end
  return { pause(0, true), pause(1.4, false),
    { type = "PlayAudioItemAnimatorEvent", StateName = "standby0", TriggerTime = 0.2, _audioItemAssetKey = { AssetKey = sound .. "_ogg" } },
    { type = "GenerateGameObjectAnimatorEvent", StateName = "standby0", TriggerTime = 0.2, Parent = "", PrefabAssetKey = { AssetKey = "eff_crab_foam_prefab" } } }
end

local function turning(from, to, left) return { from = from, to = to, integers = { SwimLeft = left }, fade = 0.2 } end

-- Its class has a way of its own, and only the length of its track counts.
function crab.fish(spec)
  local fish = { rooms = { 10 }, comes = "sent", announced = "banner", size = 0.8, largest = 1.4, clips = crab.CLIPS,
    tracks = { { { require("tracks").line(-10, 0, 10, 0), speed = 0.36 } } },
    animator = { events = eventsOf "crab_snap", transitions = { turning("swim0", "swimLeft", 1), turning("swimLeft", "swim0", 0) } } }
  for member, value in pairs(spec) do fish[member] = value end
  fish.row = merge({ ConvertAnimTime = 140, NeedChangeBgm = 1, KeepRotationAngle = true }, spec.row)
  return figure.fish(fish)
end

return crab
