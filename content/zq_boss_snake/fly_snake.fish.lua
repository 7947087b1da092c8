-- The fly snake rises out of the centre stone of the forest. Its class places it; only the length of its track counts.

local figure = require "figure"
local fx = require "fx"
local snake = require "fly_snake"

local VANISHED = 2.2 -- seconds after her death, which lasts twice her clip

local function hidden(name, x, y, effect) return with(effect, { name = name, at = { x, y, -0.5 }, active = false }) end

local function template(body)
  return with(body, { component "ZQ_FishEffControl" { lisAppearEff = { "root/appear" }, lisSwimEff = { "root/swim" }, lisStandbyEff = { "root/standby" }, lisDeadEff = { "root/dead" }, lisOtherEff = { "root/other" } } })
end

return figure.fish {
  id = 691, name = "羽翼飞蛇", about = "被四枚符文封印的羽蛇。击败四条小飞蛇后，它便会从祭坛中升起；击败它，掷骰寻宝。",
  score = 200, maxScore = 27000, row = { NeedChangeBgm = 0, LocalTrackFish = true },
  rooms = { 13 }, comes = "sent", tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 0.01 } } },
  figure = snake.figure, size = 0.92, template = template,
  clips = { "swim0", "standby0", "standby1", "appear0", "dead0", dead1 = "leave0" },
  effects = {
    hidden("appear", 0, -60, fx.group("rise", { fx.rays("#7af8ff", 900), fx.ring("#5fffc0", 900, 3), fx.glitter("#7af8ff", 520, 420, 50) })),
    hidden("swim", 0, 20, fx.glitter("#a0ffd8", 460, 320, 9)),
    hidden("standby", 0, 60, fx.group("hiss", { fx.ring("#ffb52e", 620, 2), fx.sparks("#ff5a7a", 260, 30) })),
    hidden("dead", 0, 30, fx.group("end", { fx.flash("#ffe27a", 700), fx.crackle("#7af8ff", 360, 300), fx.glitter("#ffb52e", 460, 380, 44), fx.after(VANISHED, fx.burst("#7af8ff", 760)), fx.after(VANISHED, fx.goldBurst(620)),
      fx.after(VANISHED, fx.particles("feathers", "feather", { blend = "Alpha", palette = { "#ff5a7a", "#ffb52e" }, bursts = { { 0, 40 } }, direction = 90, spread = 200, speed = { 120, 420 }, drag = 2, gravity = { 0, -70 },
        life = { 1.4, 2.4 }, size = { 26, 60 }, rotation = { 0, 360 }, spin = { -160, 160 }, alphaOverLife = { 1, 1, 0 } })) })),
    hidden("other", 0, 0, fx.glow("#7af8ff", 400)),
  },
}
