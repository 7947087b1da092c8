local show = require "box_show"

local OPENS_AT = 0.5

-- Waits for the trigger "BEGIN"; the number "BOXTYPE" chooses the chest.
local function animator(placeOf, types)
  local transitions = {}
  for kind = 0, types do
    transitions[#transitions + 1] = { to = "open_" .. placeOf(kind), trigger = "BEGIN", integers = { BOXTYPE = kind } }
  end
  return component "StateAnimator" {
    clips = { { name = "waiting", length = 1 }, show.clip("open_1", 1, OPENS_AT), show.clip("open_2", 2, OPENS_AT), show.clip("open_3", 3, OPENS_AT) },
    transitions = transitions }
end

local function box(name, title, player)
  return node(name) { active = false,
    show.chest(player),
    label "title" { style = "title", text = title, fontSize = 44, at = { 0, 290 } },
    node "top" { show.burst(1, 34, 900), show.burst(4, 90, 1200) },
    node "win_num" { at = { 0, -248 }, component "ScaleTween" { from = { 1.35, 1.35, 1 }, to = { 1, 1, 1 }, duration = 0.3, method = "EaseOut", enabled = false },
      show.sum "win_num" } }
end

return panel { depth = 150,
  backdrop { alpha = 0.78 },
  box("vip_daily_bx_all", "VIP每日宝箱", animator(function(kind) return math.max(1, math.min(kind - 1, 3)) end, 4)),
  box("vip_level_bx_all", "VIP等级宝箱", animator(function(kind) return math.min(kind // 3 + 1, 3) end, 8)),
  label "btn_skip" { style = "dim", text = "点击跳过", fontSize = 26, at = { 0, -322 }, hit = { 6000, 3000 }, size = { 200, 40 }, depth = 1, -- anywhere
    component "UICloseButton" {},
    sprite "plate" { picture = "ribbon", size = { 420, 44 } } },
}
