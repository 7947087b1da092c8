local parts = require "wheel_parts"
local shop = require "shop_kit"

local PRIZES = { "0", "1", "309", "727", "0", "1", "310", "501", "0", "608" }

-- The wheel in small, with its rim, hand and prizes.
local wheel = node "picture" { at = { 0, 28 }, scale = 0.28,
  texture "frame" { picture = "wheel_frame", size = { 680, 680 } },
  texture "disc" { picture = "share_wheel", size = { 560, 560 }, spinning(24),
    each(PRIZES, function(prize, i) return parts.prop("prize_" .. i, "prop_" .. prize, 104, function(radius)
      local degrees = 36 * i - 18
      return { -radius * math.sin(math.rad(degrees)), radius * math.cos(math.rad(degrees)) }, degrees
    end) end) },
  icon "middle" { icon = "coin", size = { 130, 130 } },
  parts.hand() }

local function offer(name, gloss, x, title, note, picture)
  return sprite(name .. "_card") { atlas = "Shop", picture = "card_" .. gloss, size = { 270, 380 }, at = { x, -24 },
    label "title" { style = "gold", text = title, fontSize = 30, at = { 0, 158 } },
    shop.rays(240, { at = { 0, 36 } }),
    picture,
    label "note" { text = note, fontSize = 20, size = { 230, 54 }, at = { 0, -88 } },
    button(name) { text = "查 看", look = "orange", size = { 180, 60 }, at = { 0, -148 } } }
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 980, 540 }, title = "更多优惠", close = "close_btn" },
  offer("invest_btn", "blue", -300, "金币投资", "投入一次，十天都有收获", shop.picture("picture", "gold_3", { size = { 190, 162 }, at = { 0, 40 } })),
  offer("share_btn", "violet", 0, "分享好礼转盘", "每天免费转一次", wheel),
  offer("complement_btn", "red", 300, "VIP金币补足", "每天登录补足金币", shop.picture("picture", "crown_gold", { size = { 180, 153 }, at = { 0, 40 } })),
}
