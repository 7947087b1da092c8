-- The robot stands on the deck of its own hall, where its class places it.

local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local layers = require "layers"
local robot = require "robot"

local SIZE = 1.1
local STAND = { 0, robot.FEET * robot.UNIT, 0 }

local function after(seconds, x, y, effect) return fx.after(seconds, with(effect, { at = { x, y } })) end

local effects = node "eff_tx" { component "FaceCamera" { worldOffset = STAND }, scale = { robot.UNIT, robot.UNIT },
  node "eff_standby0" { active = false, at = { 0, 0, -0.1 }, after(0.6, 262, 60, fx.group("drilling", { fx.sparks("#ffd24a", 200, 60), fx.flash("#ffffff", 160) })), after(1.2, 262, 60, fx.sparks("#ffd24a", 240, 70)) },
  node "eff_standby1" { active = false, at = { 0, 0, -0.1 }, after(1.1, -130, -210, fx.explosion(260)) },
  node "eff_standby3" { active = false, at = { 0, 0, -0.1 }, each({ -96, 96 }, function(x, i) return after(0.6 + i * 0.15, x, 236, fx.group("rocket", { fx.explosion(170), fx.fire("#ff8a2a", 50, 180) })) end) },
  node "eff_dead0" { active = false, at = { 0, 0, -0.1 }, after(0.1, -70, 60, fx.explosion(220)), after(0.5, 90, -10, fx.explosion(260)), after(0.9, -20, 120, fx.explosion(260)),
    after(1.4, 0, -40, fx.group("end", { fx.explosion(560), fx.goldBurst(620) })), after(2, 60, -60, fx.crackle("#5ff5ff", 260, 160)) },
  node "eff_ct" { at = { 0, -206, 0.1 }, fx.fire("#5ff5ff", 240, 50) },
  node "eff_dc" { at = { 0, -robot.CHEST[2], -0.1 }, fx.glow("#60ff70", 190) },
}

local function aim(number, x, y) return node("autofire_" .. number) { at = { x * robot.UNIT, (robot.FEET + y) * robot.UNIT } } end

local function template(body)
  body.children[1] = robot.charged(body.children[1])
  return with(robot.inFront(with(body, { effects })), { layer = layers.Fish3, aim(0, 0, 100), aim(1, 60, 20), aim(2, -60, 20) })
end

return figure.fish {
  id = 1290, name = "机械暴君", about = "机械工厂的终极兵器，胸前的电池耗尽便会离开。击败它，拆除它留下的炸弹。",
  score = 200, maxScore = 12000, row = { NeedChangeBgm = 0, LocalTrackFish = true, ConvertAnimTime = 160 },
  rooms = { 17 }, comes = "sent", tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 120 } } },
  figure = robot.figure, size = SIZE, far = robot.UNIT * figure.PIXELS_PER_UNIT / SIZE, direct = true, offset = STAND, template = template,
  clips = { "swim0", "standby0", "standby1", "standby2", "standby3", "dead0" },
  files = function() return { ["RobotCells.atlas"] = { full = ink.picture(robot.cell "#4aff5a", 1.4), low = ink.picture(robot.cell "#ff4a2a", 1.4) } } end,
}
