local parts = require "wheel_parts"
local shop = require "shop_kit"

return panel { depth = 90, parts.closing("closing", 0.4),
  parts.mask(),
  node "turn_table" { at = { -210, -4 }, scale = 0.98,
    texture "frame" { picture = "wheel_frame", size = { 680, 680 } },
    parts.disc("share_wheel", 18, function(i, place) return { parts.prop("award_spr_" .. i, "prop_0", 80, place), parts.count(i, place) } end),
    parts.lights(function(i, spec) return texture(("light%02d"):format(i))(merge(spec, { active = false })) end),
    texture "tex01" { picture = "wheel_gloss", size = { 540, 540 }, at = { 0, 20 } },
    node "zhuanpan_mask" { active = false, texture "shade" { picture = "wheel_gloss", size = { 540, 540 }, rotation = 180 } },
    parts.hand(),
    iconButton "lott_btn" { look = "orange", size = 150,
      sprite "lab_spr" { picture = "glow", size = { 130, 110 }, alpha = 0.3 }, label "word" { style = "title", text = "抽奖", fontSize = 42, at = { 0, 2 } } },
  },
  node "info" { at = { 400, 0 },
    shop.rays(560, { at = { 0, 90 } }),
    shop.picture("gift", "present", { size = { 210, 178 }, at = { 0, 190 } }),
    label "title" { style = "title", text = "分享好礼转盘", fontSize = 44, at = { 0, 78 } },
    well "paper" { size = { 330, 110 }, at = { 0, -20 },
      label "note" { text = "每天分享游戏\n即可免费转一次", fontSize = 26 } },
  },
  closeButton "close_spr" { at = { 590, 310 } },
}
