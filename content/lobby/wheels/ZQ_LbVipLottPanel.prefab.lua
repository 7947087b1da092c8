local art = require "art"
local parts = require "wheel_parts"
local shop = require "shop_kit"

local PROPS = { "1", "0", nil, "310", "608", "1", "368", "364", "309", "608" }

local function sector(i, place)
  local picture = PROPS[i + 1]
  return { parts.prop(picture and "prop_" .. i or "random_prop_spr", "prop_" .. (picture or 350), 80, place), parts.count(i, place) }
end

return panel { depth = 90, parts.closing("eff_LbVipLott_xs", 0.5),
  parts.mask(),
  node "turn_table" { at = { -210, -4 }, scale = 0.98,
    texture "frame" { picture = "wheel_frame", size = { 680, 680 } },
    node "zhuanpan_all" {
      parts.disc("vip_wheel", 36, sector),
      texture "gloss" { picture = "wheel_gloss", size = { 540, 540 } },
      node "eff_zhuanpan_light" { parts.lights(function(i, spec)
        return texture("light" .. i)(merge(spec, { component "AlphaTween" { from = i % 2, to = 1 - i % 2, duration = 0.5, style = "PingPong" } }))
      end) },
      node "eff_zhuanpan" {
        node "eff_zp_btn_ct" { parts.waiting() }, node "eff_zp_zj" { active = false, parts.chosen() }, node "eff_zp_btn_dj" { active = false, parts.turning() } },
    },
    parts.hand(),
    iconButton "lott_btn" { look = "orange", size = 150, label "word" { style = "title", text = "抽奖", fontSize = 42, at = { 0, 2 } } },
  },
  node "info" { at = { 400, 0 },
    shop.rays(560, { at = { 0, 90 } }),
    shop.picture("crown", "crown_gold", { size = { 190, 162 }, at = { 0, 190 } }),
    label "title" { style = "title", text = "VIP幸运抽奖", fontSize = 44, at = { 0, 92 } },
    well "paper" { size = { 330, 170 }, at = { 0, -40 },
      label "vip_tips_lab" { text = "", fontSize = 28, spacingX = 4, at = { 0, 42 } }, -- its gap holds two digits
      label "remain_times_lab" { style = "gold", text = "0", fontSize = 26, size = { 36, 34 }, maxLines = 1, at = { 48, 43 } },
      label "caption" { text = "每次", fontSize = 24, at = { -104, -34 } },
      icon "coin" { icon = "coin", size = { 46, 46 }, at = { -50, -34 } },
      label "cost_lab" { style = "gold", text = "0", fontSize = 30, pivot = "Left", at = { -20, -34 } } },
    button "skip_btn" { text = "跳过", look = "blue", at = { 0, -180 } },
  },
  closeButton "close_btn" { at = { 590, 310 } },
}
