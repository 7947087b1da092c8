-- A golden crab in a miner's helmet, with drills for claws, that bores from wall to wall.

local crab = require "crab"
local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local show = require "show"
local cue = show.cue

local ID, LIGHT = 1596, "#ffc533"
local WALLS = { { 0, 0 }, { 540, 210 }, { -180, 290 }, { -550, -60 }, { 520, -150 }, { 150, 290 }, { -520, 170 }, { 0, 20 } }
local FIRST_DASH, DASH = 1.8, 0.55

local CONE = ink.even "0,-124! 27,-30! 0,-26"
local function thread(shift) return ink.all(7, function(i) return ink.line(("M-30 %gq30 2 60 -18"):format(shift - i * 16), ink.edge(ink.STEEL), 3.5) end) end
local function cone(shift) return ink.metal(CONE, ink.SILVER, thread(shift) .. ink.line("M-2 -116L-12 -34", ink.WHITE, 3.5, 0.7)) end
local motor = ink.metal(ink.even "0,-34! 30,-34! 32,-12! 18,4! 0,4!", LIGHT, ink.all(6, function(i) return ink.line(("M%g -8l14 -22"):format(i * 15 - 58), ink.BLACK, 6) end))

local helmet = ink.metal(ink.even "0,-60 36,-48 52,-8! 0,-2", "#ff7a1a", ink.line("M0 -62V0", ink.WHITE, 12, 0.8)) .. ink.cord("M-60 -6Q0 6 60 -6", "#ff7a1a", 8)
  .. ink.glow(0, -34, 40, "#fff2a0") .. ink.jewel(0, -34, 11, "#fff6c0")

-- The thread seems to turn, because a second picture of it shows every other moment.
local function thrum(side)
  return { name = "thread" .. side, on = "claw" .. side, z = 2, art = cone(8) .. motor, hidden = true, sway = { 9, channel = "show", pace = 10, phase = 0.25 } }
end

local puppet = crab.figure { shell = "#f5a820", belly = "#fff4cf", tip = "#7a3a10", trim = ink.STEEL, iris = "#30c060", claw = cone(0) .. motor,
  marks = ink.both(ink.all(4, function(i) return ink.gem(36 + i * 9, 22 - i * 8, 2.6, ink.SILVER) end)),
  motions = { bore = { seconds = 1, loops = true, rig.tremble(2), rig.poses { { 0, { armR = -48, armL = -48, clawR = 22, clawL = 22 } } } } },
  { name = "helmet", on = "body", at = { 0, -48 }, z = 0.5, art = helmet, sway = { 3, pace = 2 } }, thrum "R", thrum "L",
}

local function dash(i)
  local from, to, time = WALLS[i], WALLS[i + 1], FIRST_DASH + (i - 1) * DASH
  local heading = math.deg(math.atan(from[1] - to[1], to[2] - from[2]))
  return { cue.move(time, "miner", { { 0, from[1], from[2] }, { DASH, to[1], to[2] } }, "InQuad"), cue.animate(time, "miner", "rotation.z", { { 0, heading }, { DASH, heading } }),
    i % 2 == 1 and cue.sound(time, "crab_drill"), cue.custom(time + DASH, "score"), cue.sound(time + DASH, "perform_bomb_A"), cue.shake(time + DASH, 0.4, 2.5),
    cue.effect(time + DASH, fx.group("crash", { fx.smoke("#c9a070", 150), fx.goldBurst(400) }), { at = to }) }
end

local function gameplay()
  local landed = FIRST_DASH + (#WALLS - 1) * DASH
  local wake = fx.particles("wake", "star", { palette = { "#ffffff", LIGHT }, loop = true, rate = 70, area = { 200, 20 }, direction = -90, spread = 30, speed = { 500, 900 },
    life = { 0.25, 0.45 }, size = { 30, 70 }, sizeOverLife = { 1, 0 } })
  return show.scripted { colour = LIGHT, veil = "#241404",
    cast = { node "miner" { with(wake, { at = { 0, 0, 0.3 }, active = false }), figure.actor("crab", ID, puppet, { "cheer", "bore" }) } },
    { "all", 8, cue.play(0, "miner/crab", "cheer"), cue.animate(0, "miner", "scale", { { 0, 0, 0, 1 }, { 0.5, 1.25, 1.25, 1 }, { 1.4, 1.25, 1.25, 1 }, { 1.8, 0.8, 0.8, 1 } }, "OutBack"),
      cue.sound(0, "show_gong"), cue.effect(0, fx.burst(LIGHT, 700), { behind = true }), cue.effect(0.3, fx.stamp("drill_crab_title", 460), { at = { 0, -190 } }),
      cue.play(1.4, "miner/crab", "bore"), cue.show(FIRST_DASH, "miner/wake", landed - FIRST_DASH), each(#WALLS - 1, dash),
      cue.animate(landed, "miner", "rotation.z", { { 0, -100 }, { 0.4, 0 } }, "OutBack"), cue.animate(landed, "miner", "scale", { { 0, 0.8, 0.8, 1 }, { 0.4, 1.25, 1.25, 1 } }, "OutBack"),
      cue.play(landed, "miner/crab", "cheer"), cue.sound(landed, "show_boom"), cue.effect(landed, fx.sunburst(LIGHT, 1000), { behind = true, seconds = 1.8 }),
      cue.effect(landed, fx.coinRain(), { seconds = 2.1 }), cue.animate(7.4, "miner", "scale", { { 0, 1.25, 1.25, 1 }, { 0.35, 0, 0, 1 } }, "InBack"), cue.finish(7.9) },
  }
end

return crab.fish {
  id = ID, name = "钻头蟹", about = "双钳是一对钻头的淘金好手。捕获后四处冲撞，每撞一次都钻出金币。",
  score = 120, maxScore = 500, row = { IsUIFish = true }, figure = puppet,
  files = function() return { ["1596_GamePlay.prefab"] = gameplay(), ["drill_crab_title.svg"] = lettering.word("狂钻金矿", 100, "orange") } end,
}
