-- The glitter of what a broken pig held.
return node { layer = 5,
  component "ParticleSystem" { atlas = "Common_atlas", sprite = "coin", loop = false, bursts = { { 0, 26 } }, direction = 90, spread = 120, speed = { 260, 620 },
    gravity = { 0, -900 }, life = { 0.9, 1.5 }, size = { 26, 46 }, spin = { -300, 300 }, alphaOverLife = { 1, 1, 0 } },
  node "sparks" { component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream, loop = true, rate = 12,
    area = { 320, 200 }, speed = { 4, 20 }, life = { 0.5, 1.1 }, size = { 12, 32 }, alphaOverLife = { 0, 1, 0 } } },
}
