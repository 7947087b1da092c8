-- Where the hammer hits.
return node { layer = 5,
  component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream, bursts = { { 0, 16 } },
    speed = { 160, 420 }, life = { 0.2, 0.5 }, size = { 18, 48 }, alphaOverLife = { 1, 0 } },
}
