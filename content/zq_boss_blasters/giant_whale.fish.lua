-- A whale as long as half the screen. When it is caught it opens a maelstrom, and swallows whatever swims.

local body = require "fish_body"
local builds = require "fish_builds"
local draw = require "fish_art"
local fx = require "fx"
local ink = require "ink"
local layers = require "layers"
local tracks = require "tracks"
local both, line, spot = draw.both, draw.line, draw.spot

local DEEP, EDGE = "#3a8cff", "#0c1648"
local SKIN, FINS = { "#2438a0", "#4a8ae8", EDGE, rim = 1.5 }, { "#2f52c0", "#8cc4ff", EDGE, rim = 1.3 }
local BACK = { { 100, 0 }, { 92, 11 }, { 70, 22 }, { 30, 36 }, { -14, 31 }, { -50, 14 }, { -80, 5, true } }

-- It has swallowed the sky, and carries the stars on its back.
local function constellation(stars)
  local path = "M" .. table.concat(each(stars, function(star) return star[1] .. " " .. star[2] end), "L")
  return line(path, "#9fe4ff", 0.9, 0.6) .. table.concat(each(stars, function(star, i) return draw.glow(star[1], star[2], 5 + i % 2 * 3, "#7ad8ff") .. spot(star[1], star[2], 1.5, 1.5, "#ffffff") end))
end

local sky = builds.speckles(60, 1, "#cfeaff", 0.7) .. constellation { { 74, -9 }, { 48, -22 }, { 26, -8 }, { 6, -20 }, { -22, -10 }, { -46, -6 } }
  .. constellation { { 60, 11 }, { 34, 25 }, { 12, 12 }, { -8, 21 }, { -34, 9 } } .. constellation { { 26, -8 }, { 12, 12 } }

-- The lower jaw is wider than the upper, and opens and closes as it swims.
local function maw(swing)
  local width = 40 + 4 * swing
  local jaw = draw.outline { { 107, 0 }, { 99, width * 0.55 }, { 74, width * 0.94 }, { 40, width }, { 16, width * 0.7 } }
  local throat = draw.outline { { 101, 0 }, { 94, width * 0.46 }, { 72, width * 0.8 }, { 44, width * 0.84 }, { 20, 24 } }
  local baleen = draw.repeated(52, 92, 3.3, function(x) return line(("M%g %gl2 %g"):format(x, 48 - x * 0.42, 8 + 1.5 * swing), "#ffe9b0", 1.1, 0.9) end)
  return draw.inked(jaw, "#d8ecff", EDGE, 1.3) .. both(line(("M102 %gQ84 %g 40 %g"):format(width * 0.32, width * 0.94, width * 0.93), "#7aa4e0", 1.2, 0.8))
    .. draw.inked(throat, "#3a0c50", EDGE, 1) .. draw.within(throat, draw.glow(88, 0, 52, "#b04aff")) .. both(baleen)
end

local function picture(swing)
  local function fluke(side) return { 27 + 2 * side * swing, side * 50, true } end
  local flukes = draw.fin({ { 0, -6, true }, { 12, -20 }, fluke(-1), { 22, -16 }, { 17, 0 }, { 22, 16 }, fluke(1), { 12, 20 }, { 0, 6, true } }, FINS)
  local flipper = draw.fin({ { 0, -9, true }, { 24, -10 }, { 44, -1 }, { 56, 14, true }, { 36, 12 }, { 18, 11 }, { 0, 10, true } }, FINS)
  return draw.placed(-78, 0, 180, flukes) .. both(draw.placed(22, 30, 134 + 9 * swing, flipper)) .. maw(swing) .. draw.body(BACK, SKIN, sky)
    .. both(spot(54, 3.4, 4, 1.6, EDGE, 0.85) .. draw.eye(60, 24, 3.2, "#ffd21f"))
end

-- Wide open, as those see it who are swallowed.
local function gape()
  local mouth = ink.even "0,-104 100,-92 172,-28 184,48 146,116 74,150 0,156"
  local stars = ink.all({ { -96, -158 }, { -44, -142 }, { 6, -166 }, { 62, -140 }, { 104, -160 }, { -160, -104 }, { 158, -98 } }, function(star)
    return ink.glow(star[1], star[2], 15, "#7ad8ff") .. ink.spot(star[1], star[2], 3, 3, "#ffffff")
  end)
  local baleen = ink.all(19, function(i)
    local x = i * 17 - 170
    local top = 118 * (x / 176) ^ 2 - 104
    return ink.solid(("M%g %gL%g %gL%g %gZ"):format(x - 8, top - 8, x + 8, top - 8, x * 0.94, top + 64 - math.abs(x) * 0.2), "#fff0c0")
  end)
  local pleats = ink.both(ink.all(6, function(i) return ink.line(("M%g %gQ%g %g %g %g"):format(i * 29 - 16, 158 - i * i * 1.9, i * 26 - 14, 186 - i * i * 2, i * 20 - 12, 206 - i * i * 2.4), "#7aa4e0", 4, 0.8) end))
  return ink.solid(ink.even "0,-202 124,-188 212,-112 240,0 212,116 124,192 0,212", SKIN[1], stars)
    .. ink.solid(ink.even "0,40! 216,26! 214,84 180,142 104,190 0,204", "#d8ecff", pleats)
    .. ink.solid(mouth, "#5a1470", ink.glow(0, 40, 150, "#c05aff", 0.7) .. ink.spot(0, 40, 92, 66, "#12031c", 0.9) .. ink.spot(0, 146, 92, 34, "#ff6aa8") .. ink.line("M0 116V150", "#b03070", 4))
    .. baleen .. ink.both(ink.spot(196, -44, 19, 17, EDGE) .. ink.spot(196, -44, 13, 12, "#ffd21f") .. ink.spot(192, -41, 5, 8, EDGE) .. ink.spot(197, -48, 3, 3, "#ffffff"))
end

local function whirl(size, items)
  return { component "ClipPlayer" { playOnEnable = true, clips = { { name = "turn", wrap = "Loop", length = 2, tracks = { { path = "wheel", property = "rotation.z", keys = { { 0, 0 }, { 2, -360 } } } } } } },
    node "wheel" { fx.picture("rays", "rays", { size, size }, DEEP), fx.picture("seal", "slash", { size * 0.8, size * 0.8 }, "#bfe6ff"), with(fx.picture("other", "slash", { size * 0.8, size * 0.8 }, DEEP), { rotation = 180 }) }, items }
end

-- It comes up from below, and goes down with its catch.
local EDDY_SECONDS = 8.4 -- until its class sends it away
local function surfacing(name, seconds, ...)
  return node(name) { playing({ { property = "scale", ease = "InOutSine", keys = merge({ { 0, 0.2 }, { seconds, 1 } }, each(5, function(i) return { seconds + i, i % 2 == 0 and 1 or 1.05 } end), { { EDDY_SECONDS - 1, 1 }, { EDDY_SECONDS, 0 } }) } }, "Hold"), ... }
end

return {
  id = 171, name = "吞天巨鲸", title = "鲸吞四海", about = "深海的霸主。捕获后张开巨口，把满屏的鱼吞得一干二净。",
  score = 180, maxScore = 1200, row = { ConvertAnimTime = 100, NeedChangeBgm = 1 }, rooms = { 5 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -13.5, -0.6, -4, 1, 4, -1, 13.5, 0.4 }, speed = 0.62 } }, { { tracks.bezier { 13.5, 0.5, 4, -1, -4, 0.8, -13.5, -0.6 }, speed = 0.62 } } },
  length = 620, height = 150, beat = 3, wave = 0.04, hit = { 104, -90, 38 }, picture = picture,
  template = function(fish)
    local dying = body.strokes(fish, "dead0", 3, 3, { { property = "scale", keys = { { 0, 1 }, { 1.5, 1.2 }, { 3, 1.2 } } } })
    return node { body.model(fish, { body.strokes(fish, "standby0", 2, 1, { { property = "scale", keys = { { 0, 1 }, { 1, 1.08 }, { 2, 1 } } } }), dying }), body.effects(fish), body.outline(fish) }
  end,
  files = function()
    return {
      ["171_1.prefab"] = node { layer = layers.GameFish, node "maw" { at = { 0, -98, 0 }, rotation = { 90, 0, 0 }, scale = { 1 / 72, 1 / 72 },
        surfacing("eddy", 0.5, node "whirl" { whirl(1000, fx.gather(DEEP, 620)) }),
        surfacing("whale", 0.9, node "gape" { at = { 0, 0, -0.2 }, component "SpriteRenderer" { texture = "whale_gape_png", size = { 470, 0 } } }),
      } },
      ["whale_gape.svg"] = ink.framed(gape(), 496, 432),
      ["ZQ_ui_171_1.prefab"] = panel { depth = 9, node "spray" { component "UIWidget" {}, fx.splash(DEEP, 900), fx.bubbles(1100, 560), fx.ring("#bfe6ff", 1300, 5) } },
      ["kun_dead.ogg.sound"] = { length = 5, effects = "reverb 60", notes = { { 0, "synth 2.4 sine 220/90 tremolo 4 40 fade q 0.3 2.4 1", 0.4 }, { 2.2, "synth 2.6 brownnoise lowpass 500 tremolo 3 50 fade q 0.6 2.6 0.8", 0.6 } } },
    }
  end,
}
