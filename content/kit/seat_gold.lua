-- The panel of a `SeatGoldPanel`: what stands over the other seats while their players are at a bonus game, and the gold
-- that they win. `emblem` is a node of some 84 pixels, and `text` says what the player is doing.

local seatResult = require "seat_result"

local APPEARS, GOES = "ZQ_ZhuanpanPanel_zp", "ZQ_ZhuanpanPanel_xs"

local function clip(name, from, to, ease)
  return { name = name, tracks = { { path = "root", property = "scale", ease = ease, keys = { { 0, from, from, 1 }, { 0.3, to, to, 1 } } },
    { path = "root", property = "alpha", keys = { { 0, from > to and 1 or 0 }, { 0.3, from > to and 0 or 1 } } } } }
end

local function sign(emblem, text, late)
  local parts = seatResult(emblem, text, "sign", "amount")
  parts[#parts] = late and component "ClipPlayer" { playOnEnable = true, clips = { { name = "late", wrap = "Hold", -- the amount has a box of its own
    tracks = { track("", "scale", { { 0, 0 }, { late, 0 }, { late + 0.3, 1 } }) } } } } or nil
  return parts
end

local function gold(emblem)
  return { component "ClipPlayer" { clips = { clip(APPEARS, 0.4, 1, "OutBack"), clip(GOES, 1, 0.4, "InBack") } },
    area "root" { size = { 250, 66 }, sprite "plaque" { picture = "tip", size = { 250, 66 } }, sprite "light" { picture = "glow", size = { 300, 150 }, color = palette.gold, alpha = 0.7, pulsing(1.15, 0.4) },
      with(emblem, { at = { -108, 6 } }), label "money_lab" { style = "gold", text = "0", fontSize = 32, size = { 168, 50 }, maxLines = 1, at = { 26, 1 }, pulsing(1.08, 0.3) } } }
end

-- `signName` begins the names of the signs. `groups` may place the signs and the gold: { signs = { at = … }, gold = { … } }, and
-- have the signs come so many seconds `late`.
return function(emblem, text, signName, groups)
  groups = groups or {}
  local function seats(name, parts) return each(4, function(i) return node(name .. i - 1) { active = false, parts } end) end
  return panel { depth = 22, node "part" (merge({ seats(signName, sign(emblem, text, groups.late)) }, groups.signs)), node "zhuanpan_part" (merge({ seats("zhuanpan_", gold(emblem)) }, groups.gold)) }
end
