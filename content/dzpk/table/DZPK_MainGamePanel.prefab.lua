local holdem = require "holdem"
local picture = holdem.sprite

local OVER_TABLE = 3

local function bubbles(x)
  return area("bubbles_" .. x) { size = { 2, 2 }, at = { x, 120 }, component "ParticleSystem" {
    atlas = "Common_atlas", sprite = "bubble", loop = true, prewarm = true, duration = 4, rate = 1.5, area = { 110, 0 }, spread = 10,
    speed = { 34, 48 }, life = { 2.4, 3.2 }, size = { 6, 16 }, alphaOverLife = { 0, 0.8, 0.7, 0 } } }
end

return panel { depth = holdem.depths.table,
  texture "Hall" { picture = "dzpk_hall", size = { 1280, 720 }, stretch = "Cover" },
  each({ -564, -302, 302, 564 }, bubbles),
  require "banker",
  texture "Table" { picture = "dzpk_table", size = { 1100, 480 }, at = { 0, -64 }, depth = 1 },

  -- The code puts the light into the middle of the pay table, at y = -16 for the best hand and 40 lower for each next.
  node "WgtCaijinFrame" { at = { -630, 313 }, scale = 0.8,
    picture "ImgCaijinFrane" { picture = "pay_table", size = { 220, 330 }, pivot = "TopRight", at = { -400, 46 }, depth = OVER_TABLE,
      component "PositionTween" { from = { -400, 46, 0 }, to = { 220, 46, 0 }, duration = 0.5, method = "EaseOut", enabled = false } },
    sprite "ImgCaijinLight" { picture = "round", size = { 208, 38 }, color = palette.amber, depth = OVER_TABLE, active = false,
      component "AlphaTween" { from = 0.8, to = 0, duration = 0.45, method = "EaseOut", enabled = false } },
  },

  sprite "WaitTips" { picture = "tip", size = { 308, 48 }, at = { 0, -96 }, depth = OVER_TABLE, active = false,
    label "Label" { text = "旁观中，请等待下一局", at = { -20, 0 }, depth = OVER_TABLE },
    each(3, function(i) return sprite("Point" .. i) { picture = "circle", size = { 6, 6 }, at = { 98 + 13 * i, -7 }, depth = OVER_TABLE, active = false } end),
  },
  picture "ArrowImg" { picture = "arrow", size = { 52, 52 }, depth = OVER_TABLE, active = false },

  area "WgtChipAnim" { size = { 2, 2 }, depth = 20 },
  area "WgtHandCard" { size = { 6000, 3000 }, depth = 40, hit = true },
  area "WgtFlyCardAnim" { size = { 2, 2 }, depth = 80 },
}
