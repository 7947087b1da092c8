-- The lightning of the electric eels. A chain lies along +z and is four units long.

local layers = require "layers"

local BLUE = "#7af0ff"

return {
  ["shandianlian.prefab"] = node { layer = layers.GameFish,
    node "bolt" { at = { 0, 0.3, 2 }, component "SpriteRenderer" { atlas = "Effects_atlas", sprite = "bolt_", size = { 1.5, 4.2 }, plane = "XZ", blend = "Additive", framesPerSecond = 18, color = BLUE } },
    node "core" { at = { 0, 0.31, 2 }, component "SpriteRenderer" { atlas = "Effects_atlas", sprite = "bolt_", size = { 1, 4.2 }, plane = "XZ", blend = "Additive", framesPerSecond = 18 } } },
  ["targetPoint.prefab"] = node { layer = layers.GameFish, component "ParticleSystem" { atlas = "Effects_atlas", sprite = "glow", plane = "XZ", blend = "Additive", startColor = BLUE, loop = true, rate = 12, speed = { 0, 0 },
    life = { 0.2, 0.3 }, size = { 1, 1.7 }, alphaOverLife = { 0.4, 1, 0 } } },
}
