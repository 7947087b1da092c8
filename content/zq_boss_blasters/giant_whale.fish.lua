-- A whale as long as half the screen. When it is caught it opens a maelstrom, and swallows whatever swims.

local body = require "fish_body"
local builds = require "fish_builds"
local draw = require "fish_art"
local fx = require "fx"
local layers = require "layers"
local both, line, spot = draw.both, draw.line, draw.spot

local DEEP = "#3a8cff"

local grooves = both(line("M84 14Q40 34 -20 26M80 20Q40 42 -10 32M74 26Q40 48 0 38", "#1c3a7a", 1.6, 0.7)) .. builds.speckles(26, 3, "#bfe6ff", 0.6)

local function whirl(size, items)
  return { component "ClipPlayer" { playOnEnable = true, clips = { { name = "turn", wrap = "Loop", length = 2, tracks = { { path = "wheel", property = "rotation.z", keys = { { 0, 0 }, { 2, -360 } } } } } } },
    node "wheel" { fx.picture("rays", "rays", { size, size }, DEEP), fx.picture("seal", "slash", { size * 0.8, size * 0.8 }, "#bfe6ff"), with(fx.picture("other", "slash", { size * 0.8, size * 0.8 }, DEEP), { rotation = 180 }) }, items }
end

return {
  id = 171, name = "吞天巨鲸", title = "鲸吞四海", about = "深海的霸主。捕获后张开巨口，把满屏的鱼吞得一干二净。",
  score = 180, maxScore = 1200, row = { ConvertAnimTime = 100, NeedChangeBgm = 1 }, rooms = { 5 }, comes = "sent", announced = "banner",
  length = 620, height = 150, beat = 3, wave = 0.04, hit = { 96, -90, 44 },
  picture = builds.bigSwimmer { side = { { 104, 0 }, { 98, 30 }, { 56, 48 }, { 6, 42 }, { -40, 20 }, { -76, 5, true } }, skin = { "#2c5ec8", "#cfe8ff", "#0e2050" }, eye = { 82, 34, "#ffd21f" }, marks = grooves,
    flipper = draw.blade(60, 30), tail = draw.fork(44, 74, 0.5), smooth = true, over = spot(70, 0, 6, 4, "#0e2050", 0.8) },
  template = function(fish)
    local dying = body.strokes(fish, "dead0", 3, 3, { { property = "scale", keys = { { 0, 1 }, { 1.5, 1.2 }, { 3, 1.2 } } } })
    return node { body.model(fish, { body.strokes(fish, "standby0", 2, 1, { { property = "scale", keys = { { 0, 1 }, { 1, 1.08 }, { 2, 1 } } } }), dying }), body.effects(fish), body.outline(fish) }
  end,
  files = function()
    return {
      ["171_1.prefab"] = node { layer = layers.GameFish, node "maw" { at = { 0, -98, 0 }, rotation = { 90, 0, 0 }, scale = { 1 / 72, 1 / 72 }, whirl(1000, fx.gather(DEEP, 620)) } },
      ["ZQ_ui_171_1.prefab"] = panel { depth = 9, node "spray" { component "UIWidget" {}, fx.splash(DEEP, 900), fx.bubbles(1100, 560), fx.ring("#bfe6ff", 1300, 5) } },
      ["kun_dead.ogg.sound"] = { length = 5, effects = "reverb 60", notes = { { 0, "synth 2.4 sine 220/90 tremolo 4 40 fade q 0.3 2.4 1", 0.4 }, { 2.2, "synth 2.6 brownnoise lowpass 500 tremolo 3 50 fade q 0.6 2.6 0.8", 0.6 } } },
    }
  end,
}
