-- The iron needle that calms the sea. When it is caught it vanishes, and comes down in the middle of the table.

local body = require "fish_body"
local draw = require "fish_art"
local fx = require "fx"
local layers = require "layers"

local GOLD, SKIN = "#ffc533", { "#d8262e", "#ff9a6a", "#4a0c10" }

local function picture(swing)
  local rings = draw.repeated(-70, 74, 24, function(x) return draw.line(("M%d -15V15"):format(x), GOLD, 4) end)
  local cap = { "#ffc533", "#fff4b8", "#8a4404" }
  return draw.glow(0, 0, 90, "#ff8a2a") .. draw.body({ { 88, 0, true }, { 88, 16 }, { -88, 16, true }, { -88, 0, true } }, SKIN, rings)
    .. draw.placed(96, 0, 0, draw.body({ { 14, 0 }, { 10, 22 }, { -12, 22, true }, { -12, 0, true } }, cap)) .. draw.placed(-96, 0, 180, draw.body({ { 14, 0 }, { 10, 22 }, { -12, 22, true }, { -12, 0, true } }, cap))
end

return {
  id = 169, name = "定海神针", title = "定海神针", about = "重一万三千五百斤。捕获后从天而降，震翻四周的鱼。",
  score = 120, maxScore = 700, row = { ConvertAnimTime = 100, NeedChangeBgm = 1 }, rooms = { 7 }, comes = "sent", announced = "banner",
  length = 330, height = 80, beat = 1.4, wave = 0, hit = { 108, -108, 24 }, picture = picture,
  template = function(fish)
    local dying = body.strokes(fish, "dead0", 2, 2, { { property = "SpriteRenderer.turn", keys = { { 0, 90 }, { 2, 90 + 1080 } } }, { property = "scale", keys = { { 0, 1 }, { 1.4, 1.3 }, { 2, 0.2 } } } })
    local spinning = body.strokes(fish, "standby0", 1.6, 1, { { property = "SpriteRenderer.turn", keys = { { 0, 90 }, { 1.6, 450 } } } })
    return node { body.model(fish, { spinning, dying }), body.effects(fish), body.outline(fish),
      node "eff_dead_boom" { active = false, component "FaceCamera" {}, rotation = { 90, 0, 0 }, scale = { 1 / 72, 1 / 72 }, fx.explosion(760), fx.goldBurst(900), fx.ring(GOLD, 1300, 4) } }
  end,
  files = function() return { ["Show_JGB.ogg.sound"] = { length = 2.8, notes = { { 0, "synth 2 pinknoise bandpass 900 700 tremolo 9 70 fade q 1 2 0.2", 0.5 }, { 2, "synth 0.7 brownnoise lowpass 700 fade t 0.004 0.7 0.66", 0.65 } } } } end,
}
