-- An eel whose lightning leaps to the fish around it when it is caught.

local body = require "fish_body"
local eel = require "electric_eel"

local SPARK = "#7af0ff"

local function clip(name, length) return { name = name, length = length, tracks = { { path = "eff_tx", property = "scale", keys = { { 0, 1 }, { length / 2, 1.25 }, { length, 1 } } } } } end

local function template(fish)
  local dying = body.strokes(fish, "dead0", 4.5, 16, { { property = "SpriteRenderer.turn", keys = { { 0, 90 }, { 0.5, 70 }, { 1, 110 }, { 1.5, 75 }, { 4.5, 90 } } } })
  return node { component "ClipPlayer" { clips = { clip("eff_27_standby_fre_101", 1.2), clip("eff_27_dead0_fre_101", 2) } },
    with(body.model(fish, { body.strokes(fish, "standby0", 1.2, 4), dying }), { node "Bip001" { node "Bip001 Pelvis" {} } }), body.effects(fish), body.outline(fish),
    node "eff_tx" { eel.sparks("eff_swim", SPARK, 5, 2.4), eel.sparks("eff_standby", SPARK, 26, 2.8), eel.sparks("eff_dead", SPARK, 60, 3.4) } }
end

return {
  id = 27, name = "电鳗", score = 50, about = "浑身带电。捕获后放出闪电，电倒周围的鱼。",
  row = { ConvertAnimTime = 100, IsSpecial = true }, rooms = { 5, 11 }, comes = "sent", announced = "banner", listed = "special",
  length = 300, height = 110, beat = 1.2, wave = 0.08, hit = { 96, -96, 30 }, picture = eel.picture({ "#2a58c8", "#9ad8ff", "#101c50" }, SPARK), template = template,
}
