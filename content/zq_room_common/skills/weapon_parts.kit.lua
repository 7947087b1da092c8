-- What the weapons' effects in the sea are made of. Sizes are in the world's units.

local parts = { LAYER = require("layers").GameGun }

local SHARED = { glow = true, wave = true, glint = true } -- with the bullets and nets
local function atlasOf(name) return SHARED[name] and "Shots_atlas" or "Weapons_atlas" end

function parts.picture(name, width, fields)
  return component("SpriteRenderer", merge({ atlas = atlasOf(name), sprite = name, plane = "XZ", size = { width, 0 }, sortingOrder = -2 }, fields))
end

function parts.light(name, width, colour, fields) return parts.picture(name, width, merge({ blend = "Additive", color = colour }, fields)) end

function parts.particles(name, colours, fields)
  return component("ParticleSystem", merge({ atlas = atlasOf(name), sprite = name, plane = "XZ", blend = "Additive", sortingOrder = -2,
    palette = colours, duration = 0.1, spin = { -200, 200 }, alphaOverLife = { 1, 0.8, 0 } }, fields))
end

function parts.turning(seconds) return playing({ { property = "rotation.y", keys = { { 0, 0 }, { seconds, -360 } } } }, "Loop") end

function parts.throbbing(scale, seconds)
  return component "ScaleTween" { to = { scale, scale, scale }, duration = seconds, style = "PingPong" }
end

return parts
