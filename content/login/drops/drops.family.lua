-- Rewards on their way, as the rooms, the lobby and the card tables show them.

local sounds = require "coin_sounds"

local function glints(fields)
  return component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", palette = { "#ffffff", palette.gold }, loop = true,
    rate = 6, radius = { 15, 50 }, speed = { 5, 20 }, life = { 0.4, 0.6 }, size = { 14, 28 }, spin = { -200, 200 }, sizeOverLife = { 0.3, 1, 0.6, 0 } }, fields))
end

return {
  -- Behind the picture that it is put under.
  ["eff_zhiyuan_tixing.prefab"] = node { layer = 5,
    texture "rays" { picture = "award_rays", size = { 190, 190 }, alpha = 0.8, depth = -1, spinning(4) },
    node "glints" { glints() },
  },
  ["achievementDropItem.prefab"] = area { layer = 5, size = { 90, 90 },
    node "End" {},
    node "eff_trail" { active = false, component "PositionTween" { duration = 0.95, method = "EaseIn", ignoreTimeScale = false },
      node "trail" {
        component "TrailRenderer" { time = 0.25, startWidth = 36, endWidth = 2, blend = "Additive", startColor = palette.gold, endColor = palette.amber .. "00" },
        sprite "glow" { picture = "glow", size = { 120, 120 }, color = palette.gold },
        sprite "star2" { picture = "sparkle", size = { 70, 70 }, spinning(0.8) },
      },
    },
  },
  ["zq_ruby.ogg.sound"] = sounds.ringing(sounds.chime({}, { "B6", "E7" }, 0.06, 0.22), 0.8),
  ["zq_gold.ogg.sound"] = sounds.ringing(sounds.shower({}, 7, 0.4), 0.8),
}
