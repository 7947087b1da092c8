-- An older relative of the electric eel, which twitches before it discharges.

local body = require "fish_body"
local eel = require "electric_eel"

local SPARK = "#ffe95a"

local function template(fish)
  return node { body.model(fish, { body.strokes(fish, "jitter", 0.8, 6, { { property = "SpriteRenderer.turn", keys = { { 0, 82 }, { 0.1, 98 }, { 0.2, 82 }, { 0.3, 98 }, { 0.4, 82 }, { 0.5, 98 }, { 0.8, 90 } } } }) }),
    body.effects(fish), body.outline(fish), with(eel.sparks("sparks", SPARK, 8, 2.4), { active = true }) }
end

return {
  id = 527, name = "雷鳗", score = 50, about = "瑶池里的雷鳗。捕获后抽搐一阵，再放出惊雷。",
  row = { IsSpecial = true }, rooms = { 26 }, comes = "sent", announced = "banner", listed = "special",
  length = 300, height = 110, beat = 1.2, wave = 0.08, hit = { 96, -96, 30 }, picture = eel.picture({ "#b8862a", "#fff0a8", "#4a3008" }, SPARK), template = template,
}
