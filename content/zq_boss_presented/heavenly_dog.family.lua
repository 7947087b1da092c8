-- The heavenly dog's arrival, in the world's units. Its component switches the dog on and throws the light.

local creatures = require "creatures"
local fx = require "fx"
local rig = require "rig"

local SHOWN = 2.2 -- seconds; the component removes it soon after

local dog = creatures.beast { skin = "#6a5a8a", belly = "#f0e8ff", mane = "#ffc533", head = "dog", iris = "#ffd24a" }

local function scaled(effect) return with(effect, { scale = { 1 / 72, 1 / 72, 1 / 72 }, rotation = { 90, 0, 0 } }) end

local leaping = node "leaping" {
  component "ClipPlayer" { playOnEnable = true, clips = { { name = "show", wrap = "Hold", tracks = { { path = "dog", property = "scale", ease = "InOutSine", keys = { { 0, 0, 0, 1 }, { 0.25, 1.4, 1.4, 1 }, { SHOWN - 0.3, 1.4, 1.4, 1 }, { SHOWN, 0, 0, 1 } } } } } } },
  node "dog" { component "ClipPlayer" { playOnEnable = true, clips = rig.clips(dog, { "strike" }) }, rig.nodes(dog, { atlas = "figure_heavenly_dog" }) },
}

return {
  ["figure_heavenly_dog.atlas"] = rig.atlas(dog, 1.9),
  ["Zq_AnimErLangDogAppear.prefab"] = node { component "Zq_AnimErLangDogAppear" {},
    node "eff_prop" { active = false, scaled(fx.group("arrival", { fx.burst("#ffd24a", 520), leaping })) },
    node "eff_erlang_dog_appear" { active = false, scaled(fx.group("light", { fx.glow("#ffb52e", 130),
      fx.particles("sparks", "glow", { startColor = "#ffe9a0", loop = true, rate = 50, speed = { 10, 60 }, life = { 0.2, 0.4 }, size = { 30, 70 }, alphaOverLife = { 1, 0 } }) })) },
  },
}
