-- A whale of molten rock. Its class flies a distant model through the cave, and then stands a near one before the
-- player, whose "swim0" lasts as long as its stay.

local depth = require "depth"
local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local rig = require "rig"
local solid, line, fill = ink.solid, ink.line, ink.fill
local blob, oval, at = ink.blob, ink.oval, ink.at

local ID, ROCK, LAVA = 1031, "#4a2c3c", "#ff8a1a"
local STAY, SIZE = 28, 1.5
local COMES_FROM, GOES_TO = -900, 1000
local FAR = 117 / depth.lava.distance -- in the middle of its arc
local UP = depth.lava:step(0, 6.2, 0) -- from where its class stands the near one into view
local MIDDLE = -5.3 -- of "root", by which the class finds where it dies

local function crack(path) return line(path, LAVA, 9, 0.45) .. line(path, "#ffe9a0", 3) end

local body = solid(blob "-176,8 -120,-34 -20,-70 90,-66 158,-30 170,6! 150,40 70,64 -40,52 -120,30", ROCK,
    fill(blob "168,10! 100,26 0,34 -90,26 -40,60 70,72 150,46", "#ffb070")
    .. crack "M-120 -10L-80 -30L-50 -8L-10 -44L30 -14L70 -50" .. crack "M-10 -44L-24 -66M30 -14L46 14L90 4M-50 -8L-60 18" .. ink.all(5, function(i) return line(("M%g 66Q%g 40 150 %g"):format(i * 24 - 40, i * 20 + 40, 22 + i * 5), "#c8542a", 3) end))
  .. ink.glow(116, -8, 26, LAVA) .. solid(oval(116, -8, 13, 12), "#fff0b0", ink.gem(118, -8, 7, "#ff3a1a")) .. line("M98 -26L134 -18", ink.LINE, 6) .. line("M168 10Q130 24 96 16", ink.LINE, 4)
local fin = solid(blob "-14,-8! 20,-10! 10,40 -36,92! -44,50", ROCK, crack "M0 4L-14 36L-30 66")
local fluke = solid(blob "4,-8! 4,10! -30,30 -86,74! -78,24 -50,0! -78,-26 -86,-78! -30,-32", ROCK, crack "M-4 0L-40 -26L-70 -54M-40 26L-70 52")

local swimming = { rig.sway("tail", 10, { pace = 1 }), rig.sway("fin", 16), rig.sway("farFin", 12, { phase = 0.2 }), rig.sway("whole", 9, { channel = "y" }) }
local ROAR = { whole = { turn = -10, grow = 0.08 }, fin = -30 }

local puppet = rig.figure { hit = { -170, -72, 172, 70 },
  motions = {
    drifts = { seconds = 4, loops = true, table.unpack(swimming) },
    swim0 = { seconds = STAY, rig.poses { { 0, { whole = { x = COMES_FROM, y = 160, grow = -0.3 } } }, { 0.12, {} }, { 0.3, ROAR }, { 0.36, {} }, { 0.6, ROAR }, { 0.66, {} }, { 0.9, {} }, { 1, { whole = { x = GOES_TO, y = -120 } } } }, table.unpack(swimming) },
    dead0 = { seconds = 3, rig.tremble(7), rig.poses { { 0, {} }, { 0.15, ROAR }, { 0.55, { whole = { turn = 14, y = 30 } } }, { 1, { whole = { turn = 24, y = 420 } } } } },
  },
  { name = "farFin", on = "body", at = { 46, 34 }, z = -2, scale = 0.8, turn = -24, art = fin },
  { name = "tail", on = "body", at = { -166, 4 }, z = -1, art = fluke },
  { name = "body", art = body }, { name = "fin", on = "body", at = { 30, 40 }, z = 1, art = fin },
  { name = "smoke", on = "body", at = { 70, -70 }, z = 2, carries = fx.particles("smoke", "smoke", { blend = "Alpha", startColor = "#3a2a30c0", loop = true, rate = 7, direction = 100, spread = 40, speed = { 60, 140 },
    life = { 0.8, 1.4 }, size = { 40, 90 }, rotation = { 0, 360 }, sizeOverLife = { 0.4, 1.3 }, alphaOverLife = { 0, 0.8, 0 } }) },
}

local UNIT = 1 / figure.PIXELS_PER_UNIT

-- "root" goes along by a fifth, so that it dies where it is caught while it comes and goes.
local function near()
  local clips = rig.clips(puppet, { "swim0", "dead0" })
  local function caught(x) return MIDDLE - x * SIZE * UNIT / 5 end
  for _, clip in ipairs(clips) do
    if clip.name == "swim0" then table.insert(clip.tracks, track("root", "position.z", { { 0, caught(COMES_FROM) }, { 0.12 * STAY, MIDDLE }, { 0.9 * STAY, MIDDLE }, { STAY, caught(GOES_TO) } }, "InOutSine")) end
  end
  return clips
end

local function standing(size, more) return merge({ scale = { UNIT * size, UNIT * size }, component "FaceCamera" { worldOffset = more and more.offset, turnsAround = more and more.turnsAround } }, {}) end

local function model()
  return with(rig.nodes(puppet, { atlas = "figure_1031", prefix = "1031_" }), each(8, function(i)
    local turn = i * math.pi / 4
    return node("corner" .. i - 1) { at = { math.cos(turn) * 166, math.sin(turn) * 68 } }
  end))
end

-- The class looks for both outlines beside the models, but each goes along with its own.
local function outline(prefix, name)
  return each(8, function(i) return node(prefix .. i - 1) { component "Z1_EffectFollow" { FollowTarget = ("/%s/whole/corner%d"):format(name, i - 1), bKeepPosSame = true } } end)
end

local function template()
  return node {
    component "FishPrefabInfo" { _fishInfos = { { type = "DefaultFishAutoFireInfo", autoFirePoints = { ID .. "/whole" } } } },
    with(node(ID) { component "ClipPlayer" { clips = near() }, model(), node "root" { at = { 0, 0, MIDDLE } } }, standing(SIZE, { offset = UP })),
    with(node "1031_1" { component "ClipPlayer" { playOnEnable = true, clips = rig.clips(puppet, { "drifts" }) }, model() }, standing(FAR * 0.9, { turnsAround = true })),
    with(node "Eff_swim0" { active = false, with(fx.glitter(LAVA, 900, 420, 40), { at = { 0, 0, 0.2 } }), fx.burst(LAVA, 800) }, standing(1, { offset = UP })),
    node "autofire" { component "FaceCamera" { worldOffset = UP } },
    outline("Collsion", ID), outline("HCollsion", "1031_1"),
  }
end

return figure.fish {
  id = ID, name = "熔岩鲲", about = "先在远处绕场一周，再冲到眼前。身价时高时低。", score = 200, maxScore = 1500,
  row = { LocalTrackFish = true, NeedChangeBgm = 1 }, rooms = { 19 }, comes = "sent", announced = "banner", size = SIZE,
  tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 81 } } }, figure = puppet, template = template,
  files = function()
    return { ["fishappear_1031.ogg.sound"] = { length = 3, effects = "reverb 50", notes = { { 0, "synth 2.6 sawtooth 70/46 lowpass 500 fade q 0.3 2.6 1.2", 0.5 }, { 0.3, "synth 2.2 triangle 190/120 tremolo 5 50 fade q 0.4 2.2 1", 0.4 } } } }
  end,
}
