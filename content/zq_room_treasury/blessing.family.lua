-- The god of wealth's blessing: the banner that announces it, and the gauge of what has been saved for it, or of the time that is left. There are two kinds.

local fx = require "fx"
local god = require "god_of_wealth"
local lettering = require "lettering"
local rig = require "rig"

local NAMES = { "财神驾到", "八方来财" }
local BANNER_SECONDS = 3.4

local function layer(name, depth, items) return node(name) { component "UIWidget" { depth = depth }, items } end

local PASSING = {
  track("", "alpha", { { 0, 0 }, { 0.2, 1 }, { BANNER_SECONDS - 0.5, 1 }, { BANNER_SECONDS, 0 } }),
  track("band", "scale.y", { { 0, 0.1 }, { 0.3, 1 } }, "OutBack"),
  track("words", "position.x", { { 0, 760 }, { 0.5, 130 } }, "OutCubic"),
}

local function banner(name, i)
  return area("kind" .. i) { at = { 50, 90 }, active = false, playing(PASSING, "Hold"),
    sprite "band" { atlas = "BossBanners", picture = "band", size = { 1280, 170 }, mode = "Simple", color = "#3c040a" },
    with(layer("light", 1, { fx.sunburst("#ffb52e", 620) }), { at = { -250, 10 } }),
    with(layer("god", 2, { component "SkeletonPlayer" { clips = rig.clips(god, { animation = "bless" }) }, rig.nodes(god, { atlas = "god_of_wealth", byDepth = true }) }),
      { at = { -250, 6 }, scale = { 0.8, 0.8 } }),
    sprite "words" { atlas = "Blessing", picture = "blessing_" .. i, size = { 414, 138 }, mode = "Simple", depth = 40, pulsing(1.05, 0.45) },
    layer("coins", 41, { fx.coinRain(26) }),
  }
end

local gauge = panel { depth = 13, at = { 118, -236 },
  node "saved" {
    card "back" { size = { 216, 72 } },
    label "name" { style = "gold", fontSize = 21, text = "财神福气", at = { 0, 14 } },
    progressBar "bar" { width = 190, at = { 0, -15 } },
  },
  node "blessed" { active = false, at = { 0, -16 },
    card "back" { size = { 216, 104 } },
    each(NAMES, function(_, i) return sprite("name" .. i) { atlas = "Blessing", picture = "blessing_" .. i, size = { 150, 50 }, mode = "Simple", at = { 0, 36 }, pulsing(1.04, 0.6) } end),
    label "power" { style = "caption", fontSize = 20, size = { 200, 28 }, maxLines = 1, at = { 0, -2 } },
    label "left" { style = "gold", fontSize = 22, size = { 200, 30 }, maxLines = 1, at = { 0, -32 } },
  },
}

local function note(pitch, i) return { 0.12 * i, ("synth 0.7 triangle %s fade l 0.003 0.7 0.64"):format(pitch), 0.22 } end

return {
  ["ZQ_BlessingBanner.prefab"] = panel { depth = 28, each(NAMES, banner) },
  ["ZQ_BlessingGauge.prefab"] = gauge,
  ["Blessing.atlas"] = { blessing_1 = lettering.word(NAMES[1], 88, "orange"), blessing_2 = lettering.word(NAMES[2], 88, "red") },
  ["blessing_begins.ogg.sound"] = { length = 2.6, effects = "reverb 40",
    notes = merge({ { 0, "synth 1.8 sine 131 tremolo 6 30 fade l 0.004 1.8 1.6", 0.35 } }, each({ "G5", "C6", "E6", "G6", "E6", "G6", "C7" }, note)) },
}
