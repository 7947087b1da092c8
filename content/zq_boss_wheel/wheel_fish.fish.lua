-- A round violet fish with veils for fins, which carries a wheel of prizes on its back and spins it now and then.

local body = require "fish_body"
local draw = require "fish_art"
local wheel = require "prize_wheel"
local both, fin, placed, spot = draw.both, draw.fin, draw.placed, draw.spot

local SKIN, VEIL = { "#7a3fe0", "#c58bff", "#2a0f5c" }, { "#a65cf2", "#ffc4ee", "#4a1a86", rim = 1.4 }
local WHEEL_X, WHEEL_SIZE = 2, 104

local function picture(swing)
  local tail = table.concat(each({ -34, 34, 0 }, function(degrees)
    return placed(-50, 0, 180 + degrees + 13 * swing, fin(draw.fan(degrees == 0 and 56 or 50, 40), VEIL, true))
  end))
  local fins = placed(22, 46, 104 + 16 * swing, fin(draw.blade(50, 40), VEIL, true)) .. placed(-26, 44, 128 - 12 * swing, fin(draw.fan(38, 30), VEIL, true))
  local feeler = draw.line(("M88 9Q104 14 101 %g"):format(32 + 3 * swing), "#ffd24a", 2.4) .. draw.glow(101, 33 + 3 * swing, 8, "#ffd24a")
  local freckles = both(spot(58, 36, 3, 3, "#ffe6ff", 0.8) .. spot(49, 45, 2.2, 2.2, "#ffe6ff", 0.8) .. spot(82, 16, 6, 3.5, "#ff8fc7", 0.6))
  return tail .. both(fins .. feeler) .. spot(94, 0, 7, 10, "#ff6fae")
    .. draw.body({ { 95, 0 }, { 80, 27 }, { 40, 54 }, { -6, 59 }, { -44, 38 }, { -62, 0 } }, SKIN, draw.scales(-60, 44, 12, "#f0dcff") .. freckles)
    .. both(draw.eye(68, 23, 8.5, "#fff3c0")) .. placed(WHEEL_X, 0, 0, wheel.shell())
end

local function sparks(name, fields)
  return node(name) { at = { 0, 0.2, 0 }, active = false, component "LeanToCamera" {}, component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", plane = "XZ",
    blend = "Additive", palette = { "#ffe98f", "#ffb3e6", "#9fe6ff" }, loop = true, life = { 0.5, 0.9 }, alphaOverLife = { 0, 1, 1, 0 } }, fields)) }
end

-- The wheel is a picture of its own over the painted one, so that it can turn.
local function template(fish)
  local unit = body.unit(fish)
  local spin = body.strokes(fish, "standby0", 1.2, 4, { { path = "wheel", property = "SpriteRenderer.turn", ease = "OutCubic", keys = { { 0, 0 }, { 1.2, 1080 } } } })
  local shell = node "wheel" { at = { 0, 0.02, WHEEL_X * unit * 0.97 },
    component "SpriteRenderer" { texture = "wheel_fish_shell_png", size = { WHEEL_SIZE * unit, 0 }, plane = "XZ" } }
  return node {
    node "root" { component "LeanToCamera" {}, with(body.model(fish, { spin }), { shell }), body.outline(fish) },
    body.effects(fish),
    sparks("eff_swim", { rate = 5, radius = { 0.8, 1.3 }, speed = { 0.1, 0.3 }, size = { 0.2, 0.4 } }),
    sparks("eff_standby", { rate = 36, radius = { 0.7, 0.8 }, speed = { 1.2, 2.2 }, size = { 0.25, 0.5 } }),
  }
end

return {
  id = 178, name = "转盘鱼", about = "背着幸运转盘四处游荡。捕获它，转出底分，再乘上点亮的倍数。",
  score = 40, maxScore = 20000, row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100 },
  rooms = { 5, 14 }, comes = "sent", announced = "banner",
  length = 280, height = 200, beat = 1.4, wave = 0, hit = { 95, -70, 60 }, picture = picture, template = template,
}
