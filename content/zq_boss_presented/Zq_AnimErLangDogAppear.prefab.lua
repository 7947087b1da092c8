-- The heavenly dog's arrival, in the world's units. Its component throws the light.
local fx = require "fx"

local function scaled(effect) return with(effect, { scale = { 1 / 72, 1 / 72, 1 / 72 }, rotation = { 90, 0, 0 } }) end

return node { component "Zq_AnimErLangDogAppear" {},
  node "eff_prop" { active = false, scaled(fx.burst("#ffd24a", 520)) },
  node "eff_erlang_dog_appear" { active = false, scaled(fx.particles("light", "glow", { startColor = "#ffe9a0", loop = true, rate = 50, speed = { 10, 60 }, life = { 0.2, 0.4 }, size = { 60, 120 }, alphaOverLife = { 1, 0 } })) },
}
