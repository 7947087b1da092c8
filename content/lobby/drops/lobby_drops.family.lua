-- What flies across the lobby to a counter.

local sounds = require "coin_sounds"

return {
  ["DropItem.prefab"] = node { layer = 5,
    sprite "Sprite_Prop" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_1", mode = "Simple", size = { 90, 90 }, depth = 5,
      label "Label_Skill" { style = "caption", at = { 26, -28 }, depth = 6, active = false } },
  },
  ["eff_lb_jinbi_baochu.prefab"] = node { layer = 5,
    node "flash" { component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", palette = { "#ffffff", palette.gold },
      bursts = { { 0, 26 } }, life = { 0.4, 0.8 }, speed = { 150, 380 }, drag = 3, size = { 20, 44 }, sizeOverLife = { 0.3, 1, 0.6, 0 } } },
    require "coin_fountain" (function(name) return sprite(name) { picture = "coin", size = { 52, 52 } } end),
  },
  ["com_getItem_ST.ogg.sound"] = sounds.ringing(sounds.chime({}, { "E5", "B5", "E6" }, 0.06, 0.26), 0.7),
  ["com_getItem_collect_ST.ogg.sound"] = sounds.ringing(sounds.chime(sounds.shower({}, 14, 0.7), { "C5", "G5", "C6" }, 0.07, 0.22), 1.2),
}
