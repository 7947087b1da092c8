-- What the two forges share. Both lie in the collection's panel: two columns beside its stage.

local forge = { COLUMN = 296, LEFT = -484, RIGHT = 484,
  BEHIND_GUN = 44, EFFECTS = 54 } -- depths: of the hall, over which the gun stands, and in front of the stage

function forge.prop(name, id, size, spec)
  return sprite(name)(merge({ atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_" .. id, mode = "Simple", size = { size, size } }, spec))
end

function forge.column(x, title, ...)
  return well "column" { size = { forge.COLUMN, 560 }, at = { x, -52 },
    sprite "ribbon" { picture = "ribbon", size = { 250, 36 }, at = { 0, 246 } },
    label "title" { style = "gold", text = title, fontSize = 25, at = { 0, 246 } }, ... }
end

function forge.sparks(fields)
  return component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", palette = { "#ffe987", "#ff9a2e", palette.cream },
    size = { 14, 34 }, alphaOverLife = { 0, 1, 1, 0 } }, fields))
end

return forge
