-- A mermaid in pearls who swims figures of her own. When she is caught she sings before a camera, and then dances.

local figure = require "figure"
local fx = require "fx"
local layers = require "layers"
local mermaid = require "mermaid"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue, AQUA, PINK = show.cue, mermaid.AQUA, mermaid.PINK

local ID = 174
local SWIM_SECONDS = 40
local SHOWN = 15.5 -- the song's stage stays a while after she has gone from it

local glide = mermaid.figure.motions.swim0[1]

-- Through the whole screen, once in from the right and out to the left.
local function way()
  return each(SWIM_SECONDS * tracks.FRAMES_A_SECOND, function(frame)
    local t = frame / (SWIM_SECONDS * tracks.FRAMES_A_SECOND)
    return { x = 10.6 * math.cos(math.pi * t * 3) * (0.75 + 0.5 * math.abs(t - 0.5)), z = 2.6 * math.sin(math.pi * t * 6), angle = 0 }
  end)
end

local function event(time, name) return { time = time, method = "DisplayEvent", text = name } end
local puppet = rig.figure { mermaid.figure, motions = { hover = mermaid.figure.motions.swim0,
  swim0 = { seconds = SWIM_SECONDS, glide, events = { event(4, "playSwimEff"), event(12, "playFireworkLeft"), event(20, "playFireworkRight") } } } }

local function off(thing, name) return with(thing, { name = name, active = false }) end
local UPRIGHT = { rotation = { 90, 0, 0 }, scale = { 1 / figure.PIXELS_PER_UNIT, 1 / figure.PIXELS_PER_UNIT }, component "FaceCamera" {} }
local function upright(thing) return with(thing, UPRIGHT) end

local HEART = { { 0, 90 }, { 70, 140 }, { 130, 100 }, { 120, 30 }, { 60, -40 }, { 0, -100 }, { -60, -40 }, { -120, 30 }, { -130, 100 }, { -70, 140 } }

local function dancer()
  return node { layer = layers.TopFish,
    component "ClipPlayer" { clips = { { name = "60_show_camera_rongjie", tracks = { { path = "60_rongjie", property = "alpha", keys = { { 0, 1 }, { 1.5, 0 } } } } } } },
    upright(node "60" { node "60" { at = { 0, 44 }, scale = { 1.22, 1.22 }, component "ClipPlayer" { clips = rig.clips(puppet, { swim0 = "hover", standy0 = "dance1", standy1 = "dance2", standy2 = "dance3", standy3 = "finale" }) }, rig.nodes(puppet, { atlas = "figure_" .. ID }) } }),
    upright(with(figure.still("60_rongjie", ID, puppet), {})),
    upright(off(fx.group("one", { fx.splash(AQUA, 620), fx.goldBurst(520) }), "eff_60_show_1")), upright(off(fx.group("two", { fx.runes(PINK, 700), fx.sparks(PINK, 420, 60) }), "eff_60_show_2")),
    upright(off(fx.group("three", { fx.ring(AQUA, 900, 4), fx.goldBurst(640) }), "eff_60_show_3")), upright(off(fx.group("four", { fx.sunburst(PINK, 1300), fx.goldBurst(900), fx.coins(60, 560) }), "eff_60_show_4")),
    upright(node "dead_aixin" { node "eff_aixin" { component "ClipPlayer" { clips = {} }, each(HEART, function(place, i) return with(fx.glitter(PINK, 30, 30, 5), { name = "spark" .. i, at = { place[1] * 2.2, place[2] * 2.2 } }) end) } }),
  }
end

local function song()
  return show.timeline { veil = "#06283cd8", playsAtOnce = true, cast = { with(fx.glow(AQUA, 900), { at = { 0, 40 } }), figure.actor("singer", ID, puppet, { "hover", "dance1", "finale" }, { scale = { 1.34, 1.34 } }) },
    { "all", SHOWN, cue.play(0, "singer", "hover"), cue.move(0, "singer", { { 0, -900, -200 }, { 2.2, 0, 16 } }, "OutCubic"), cue.effect(1.2, fx.bubbles(900, 500), { seconds = 7 }), cue.sound(0.4, "mermaid_song"),
      cue.play(2.4, "singer", "dance1"), cue.effect(3, fx.splash(AQUA, 900), { behind = true, seconds = 2 }), cue.effect(3.2, fx.stamp("mermaid_title", 440), { at = { 0, -206 }, seconds = 4.6 }),
      cue.play(4.8, "singer", "finale"), cue.effect(5.2, fx.sunburst(PINK, 1300), { behind = true, seconds = 3 }), each({ "singer", "glow", "veil" }, function(name) return cue.animate(8, name, "alpha", { { 0, 1 }, { 0.7, 0 } }) end) } }
end

local function tune(pitches, step, seconds) return { length = #pitches * step + seconds, effects = "reverb 50", notes = each(pitches, function(pitch, i) return { (i - 1) * step, ("synth %g sine %s tremolo 5 30 fade q 0.06 %g %g"):format(seconds, pitch, seconds, seconds * 0.6), 0.22 } end) } end

return figure.fish {
  id = ID, name = "美人鱼", title = "海之歌者", about = "戴珍珠冠的美人鱼。捕获后先唱一曲，再舞上几段，段段生金。",
  score = 200, maxScore = 1200, row = { IsPerformFish = true, NeedChangeBgm = 1, PerformLayer = 1 },
  rooms = { 6, 15 }, comes = "sent", announced = "banner",
  tracks = { { points = way() } },
  figure = puppet, size = 1, largest = 2, clips = { "swim0", "dead0" },
  template = function(body)
    local function firework(name) return off(fx.group("firework", { fx.burst(PINK, 420), fx.sparks(AQUA, 320, 50) }), name) end
    body.children[1] = with(body.children[1], { upright(node "eff_174_tx" { off(fx.splash(AQUA, 520), "174_eff_show"), with(firework "174_eff_firework_left", { at = { -420, 200 } }), with(firework "174_eff_firework_right", { at = { 420, 200 } }) }) })
    for i, child in ipairs(body.children[1].children) do
      if child.name == tostring(ID) then body.children[1].children[i] = with(child, { component "AnimationEvent" {} }) end
    end
    return body
  end,
  files = function()
    return {
      ["174_dead.prefab"] = dancer(), ["174_show_camera.prefab"] = song(), ["ZQ_ui_174.prefab"] = figure.frame(AQUA), ["mermaid_title.svg"] = require("lettering").word("海之歌者", 100, "blue"),
      ["mry_enter.ogg.sound"] = tune({ "A4", "C5", "E5", "A5" }, 0.18, 1.4), ["mermaid_song.ogg.sound"] = tune({ "E5", "D5", "C5", "E5", "A5", "G5", "E5", "C5", "D5", "E5" }, 0.55, 1.1),
      ["mry_1.ogg.sound"] = tune({ "A4", "E5", "A5" }, 0.14, 1), ["mry_2.ogg.sound"] = tune({ "C5", "E5", "G5", "C6" }, 0.12, 1), ["mry_3.ogg.sound"] = tune({ "G5", "E5", "C5", "G5" }, 0.12, 1),
      ["mry_4.ogg.sound"] = tune({ "A4", "C5", "E5", "G5", "A5", "C6", "E6" }, 0.12, 1.4),
    }
  end,
}
