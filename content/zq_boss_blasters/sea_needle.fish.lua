-- The iron needle that calms the sea. When it is caught it vanishes, and comes down in the middle of the table.

local art = require "art"
local body = require "fish_body"
local fx = require "fx"
local ink = require "ink"
local layers = require "layers"

local GOLD, IRON = "#ffc533", "#4a3f78"

-- A dragon winds along the iron between two golden sleeves, and in the middle stands the needle's name.
local function picture()
  local way = "M-72 0" .. ("q9 -17 18 0q9 17 18 0"):rep(4)
  local dragon = ink.line(way, "#8a4404", 8) .. ink.line(way, GOLD, 5.4) .. ink.line(way, "#fff4b8", 1.6, 0.9)
  local sleeve = ink.metal("M70 -17H76V-14H92V-17H98V-14Q106 0 98 14V17H92V14H76V17H70Z", GOLD) .. ink.gem(84, 0, 6, ink.RUBY)
  local name = ink.metal("M-32 -13H32L38 0L32 13H-32L-38 0Z", ink.RUBY) .. ink.line("M-30.5 -10.5H30.5L35.5 0L30.5 10.5H-30.5L-35.5 0Z", GOLD, 1.4) .. ink.text(0, 0, 15, "定海神针", "#fff0a0")
  return (ink.at(0, 0, 0, ink.glow(0, 0, 40, "#ffb52e", 0.8), { 2.6, 1 }) .. ink.metal("M-74 -11H74V11H-74Z", IRON, dragon) .. ink.both(sleeve) .. name).svg
end

-- Larger than life, it drives into the table.
local LANDS = 0.22
local function falling()
  return node "falling" { component "SpriteRenderer" { texture = "sea_needle_falls_png", size = { 460, 0 }, sortingOrder = 1 }, playing({
    { property = "position", ease = "InQuad", keys = { { 0, 0, 920, 0 }, { LANDS, 0, 250, 0 } } }, { property = "alpha", keys = { { 0, 1 }, { 0.75, 1 }, { 0.95, 0 } } } }, "Hold") }
end

return {
  id = 169, name = "定海神针", title = "定海神针", about = "重一万三千五百斤。捕获后从天而降，震翻四周的鱼。",
  score = 120, maxScore = 700, row = { ConvertAnimTime = 100, NeedChangeBgm = 1 }, rooms = { 7 }, comes = "sent", announced = "banner",
  length = 330, height = 80, beat = 1.4, wave = 0, hit = { 108, -108, 24 }, picture = picture,
  template = function(fish)
    local dying = body.strokes(fish, "dead0", 2, 2, { { property = "SpriteRenderer.turn", keys = { { 0, 90 }, { 2, 90 + 1080 } } }, { property = "scale", keys = { { 0, 1 }, { 1.4, 1.3 }, { 2, 0.2 } } } })
    local spinning = body.strokes(fish, "standby0", 1.6, 1, { { property = "SpriteRenderer.turn", keys = { { 0, 90 }, { 1.6, 450 } } } })
    return node { body.model(fish, { spinning, dying }), body.effects(fish), body.outline(fish),
      node "eff_dead_boom" { active = false, component "FaceCamera" {}, rotation = { 90, 0, 0 }, scale = { 1 / 72, 1 / 72 }, falling(), fx.after(LANDS, fx.group("landing", { fx.explosion(760), fx.goldBurst(900), fx.ring(GOLD, 1300, 4) })) } }
  end,
  files = function() return { ["sea_needle_falls.svg"] = art.svg(460, 560, '<g transform="translate(230 280) rotate(90) scale(2.5)">' .. picture() .. "</g>"), ["Show_JGB.ogg.sound"] = { length = 2.8, notes = { { 0, "synth 2 pinknoise bandpass 900 700 tremolo 9 70 fade q 1 2 0.2", 0.5 }, { 2, "synth 0.7 brownnoise lowpass 700 fade t 0.004 0.7 0.66", 0.65 } } } } end,
}
