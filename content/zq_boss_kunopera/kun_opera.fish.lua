-- The whale of the opera, the boss of the party. It enters in the middle of the stage, swims its rounds and comes back
-- there to take its leave. `ZQ_KunOpera` looks for its effects under the names of a skeleton.

local figure = require "figure"
local fx = require "fx"
local opera = require "kun_opera"

local GOLD, RUBY, SILK = "#ffc533", "#ff5a4a", "#ff8ad0"
local ENTRANCE, EXIT, ROUNDS = 6.6, 3, 2 -- seconds at the start and the end of its track, and what it swims between
local LEVEL = -0.6
local motions = opera.figure.motions
local CLIP_STARTS = 1.3 -- after its class has begun the entrance
local FIGURE_APPEARS = CLIP_STARTS + 1.55
local FIRST_POSE_ENDS = CLIP_STARTS + motions.appear0.seconds + motions.standby0.seconds

local function rounds(t)
  local turn = 2 * math.pi * ROUNDS * t
  return 5.4 * math.sin(turn), 1.2 * math.sin(2 * turn) + LEVEL
end
local function standing() return 0, LEVEL end

local function behind(effect) return with(effect, { at = { 0, 0, 1.5 } }) end
local function sounding(clip) return node "sound" { component "PlaySoundItem" { AudioItemKey = clip } } end
local function until_(seconds, effect)
  return node "until" { effect, component "ClipPlayer" { playOnEnable = true, clips = { { name = "end", wrap = "Hold", tracks = { { path = effect.name, property = "active", keys = { { 0, 1 }, { seconds, 0 } } } } } } } }
end

local entrance = node "eff_appear" { active = false, sounding "kun_entrance",
  until_(FIGURE_APPEARS, fx.group("summons", { behind(fx.seal(GOLD, 520)), fx.gather("#ffe08a", 420), fx.glitter(RUBY, 460, 360, 24) })),
  fx.after(FIGURE_APPEARS, fx.group("arrival", { behind(fx.sunburst(GOLD, 900)), fx.burst(RUBY, 760), fx.ring(SILK, 620) }, fx.fading(FIRST_POSE_ENDS - FIGURE_APPEARS))),
}

local ripples = fx.particles("ripples", "ring", { startColor = "#8fe8ff60", loop = true, rate = 1.1, speed = { 0, 0 }, size = { 480, 560 }, life = { 1.7, 1.7 }, sizeOverLife = { 0.25, 1 }, alphaOverLife = { 0, 0.6, 0 } })

return figure.fish {
  id = 890, name = "梨园神鲲", about = "派对的压轴名角，锣鼓一响便登台亮相。捕获它，戏台上的灯框为你转动，停在哪格就赢哪格，最多连中五格。",
  score = 60, maxScore = 5000, rooms = { 15 }, comes = "sent", announced = "banner",
  tracks = { { { standing, speed = 1 }, { rest = ENTRANCE }, { rounds, speed = 0.95 }, { rest = EXIT } } },
  figure = opera.figure, size = 0.98, largest = 1.5, turnsAround = true, direct = true, clips = { "swim0", "standby0", "appear0", "dead0" },
  inModel = {
    node "eff_890_wenli_swim" { behind(ripples) },
    node "Bone002" { node "eff_stand" { active = false, fx.fading(motions.standby0.seconds), sounding "kun_pose", behind(fx.sunburst(GOLD, 620)), fx.glitter("#ffe08a", 440, 340, 20) } },
    node "Dummy001" { node "Bone037" { node "eff_dead" { active = false, fx.burst(RUBY, 640), fx.after(0.8, fx.goldBurst(720)), fx.glitter(SILK, 460, 360, 26) } } },
  },
  beside = { entrance, node "eff_swim" { active = false, fx.bubbles(320, 200), fx.glitter(GOLD, 380, 280, 5) } },
}
