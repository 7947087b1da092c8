-- The small effects of the counters and buttons, and the coins of an award.
local pet = require "pet_widgets"
local tool, sparks = pet.tool, pet.sparks

local function halo(size, colour)
  return node {
    sprite "glow" { picture = "glow", size = { size, size }, color = colour, depth = -1, pulsing(1.15, 0.6) },
    node "sparks" { sparks(colour, 0, { loop = true, rate = 7, radius = { size * 0.2, size * 0.3 }, speed = { 10, 30 } }) },
  }
end

return {
  ["eff_FP_EXP.prefab"] = node { sparks("#b9f76b", 12) },
  ["eff_FP_yubi.prefab"] = node { sparks(palette.gold, 12) },
  ["eff_FP_beibao.prefab"] = node { active = false, sparks(palette.foam, 16, { radius = { 24, 34 } }) },
  ["eff_FP_aquarium_glow.prefab"] = halo(230, palette.foam),
  ["eff_lott_btn_glow.prefab"] = halo(140, palette.gold),

  ["eff_FP_capacity.prefab"] = node {
    node "banqiu" {
      component "ClipPlayer" { playOnEnable = true, clips = { { name = "ripple", wrap = "Loop", tracks = {
        { property = "rotation.z", ease = "InOutSine", keys = { { 0, -3 }, { 0.6, 3 }, { 1.2, -3 } } } } } } },
      component "SpriteRenderer" { atlas = "FishPetTools_atlas", sprite = "bowl_surface", size = { 108, 20 } },
      component "SZUIRenderQueueToWidget" { rendererQOffset = -1 },
    },
  },

  ["eff_FP_paopao_fly.prefab"] = node {
    node "trail" { rotation = { 0, -90, 0 },
      component "ParticleSystem" { atlas = "Common_atlas", sprite = "bubble", loop = true, worldSpace = true, rate = 34, radius = { 0, 14 },
        speed = { 8, 30 }, gravity = { 0, 70 }, life = { 0.3, 0.6 }, size = { 8, 20 }, alphaOverLife = { 0.9, 0.7, 0 } } },
  },

  ["eff_FP_jinbi_baochu.prefab"] = node {
    node "flash" { sparks(palette.gold, 26, { speed = { 150, 380 }, size = { 20, 44 } }) },
    require "coin_fountain" (function(name) return tool(name) { picture = "prop_431", size = { 48, 48 } } end),
  },
}
