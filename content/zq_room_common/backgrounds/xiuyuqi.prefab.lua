-- The wave between two tollgates. It must cover the screen 0.35 s after it appears, when the background changes, and then
-- takes its time: the sea behind it stays empty until 8 s after that.
local function spray(name, x)
  return node(name) { at = { x, 0 },
    component "ParticleSystem" { texture = "bg_bubble_png", worldSpace = true, duration = 5, rate = 60, area = { 120, 720 },
      speed = { 10, 70 }, life = { 0.8, 2 }, size = { 8, 34 }, alphaOverLife = { 1, 0.8, 0 }, sortingOrder = 1 },
  }
end

return node { layer = require("layers").UI,
  component "ClipPlayer" { playOnEnable = true, clips = {
    { name = "roll", length = 5.4, tracks = {
      { path = "water", property = "position.x", keys = {
        { 0, -1650 }, { 0.12, -820 }, { 0.22, -340 }, { 0.3, -140 }, { 0.5, -60 }, { 1.6, 120 }, { 3.4, 760 }, { 5.4, 1750 } } },
    } },
  } },
  texture "water" { picture = "bg_wave", size = { 2000, 760 }, at = { -1650, 0 }, spray("wake", -800) },
}
