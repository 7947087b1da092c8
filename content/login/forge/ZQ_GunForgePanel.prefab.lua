local art = require "art"
local forge = require "forge_parts"

local CRYSTALS = { "蓝水晶", "黄水晶", "红水晶", "紫水晶" }

-- The game binds the labels below "mat1/m_1" and so on.
local function crystal(name, i)
  return node("mat" .. i) { at = { (i - 1) % 2 * 132 - 66, 136 - (i - 1) // 2 * 150 },
    card "tile" { size = { 124, 142 } }, sprite "glow" { picture = "glow", size = { 110, 110 }, at = { 0, 22 }, color = palette.foam, alpha = 0.5 },
    forge.prop("crystal", 349 + i, 74, { at = { 0, 26 } }), label "name" { text = name, fontSize = 18, at = { 0, -24 } },
    node("m_" .. i) { label "labHave" { style = "caption", text = "-", fontSize = 22, pivot = "Right", gradient = false, at = { -2, -50 } },
      label "labNumNeed" { style = "caption", text = "/-", fontSize = 20, pivot = "Left", at = { 0, -50 } } } }
end

local function option(name, tickName, y, words)
  return sprite(name) { picture = "field", size = { 38, 38 }, at = { -112, y }, sprite(tickName) { picture = "tick", size = { 42, 42 }, at = { 3, 3 } }, words }
end

-- The two results are shown and moved by the clips below.
local function appears(path) return
  { path = path, property = "active", keys = { { 0, 1 } } },
  { path = path, property = "alpha", keys = { { 0, 0 }, { 0.25, 1 } } },
  { path = path .. "/plate", property = "scale", ease = "OutBack", keys = { { 0, 0.3 }, { 0.4, 1 } } }
end
local function result(name, hidden, length)
  return { name = name, wrap = "Hold", length = length, tracks = { { path = hidden, property = "active", keys = { { 0, 0 } } }, appears(hidden == "failure" and "success" or "failure") } }
end

return panel { depth = 44,
  node "root" {
    forge.column(forge.LEFT, "锻造材料", node "matNodeFrame" {}),
    node "matNode" { at = { forge.LEFT, -46 }, each(CRYSTALS, crystal) },
    well "tip" { size = { 268, 88 }, at = { forge.LEFT, -282 }, alpha = 0.7 },
    label "tips_lab" { text = "", fontSize = 19, color = palette.cream, size = { 250, 76 }, alignment = "Center", at = { forge.LEFT, -282 } },

    forge.column(forge.RIGHT, "提升炮倍"),
    label "level_lab" { style = "caption", text = "", fontSize = 23, size = { 270, 34 }, maxLines = 1, alignment = "Center", at = { forge.RIGHT, 148 } },
    node "lab" { at = { forge.RIGHT, 0 },
      sprite "glow" { picture = "glow", size = { 300, 150 }, at = { 0, 76 }, color = palette.gold, alpha = 0.45 },
      icon "arrow" { icon = "down", size = { 32, 32 }, at = { 0, 112 }, component "PositionTween" { from = { 0, 116, 0 }, to = { 0, 108, 0 }, duration = 0.6, style = "PingPong" } },
      label "next_level_lab" { style = "gold", text = "", fontSize = 56, size = { 260, 66 }, maxLines = 1, alignment = "Center", at = { 0, 64 } },
      label "unit" { text = "下一级炮倍", fontSize = 19, at = { 0, 24 } },
      label "score" { text = "大奖赛积分", fontSize = 19, at = { 0, -4 } } },
    label "max_gun_lab" { active = false, style = "gold", text = "已达最高炮倍", fontSize = 34, at = { forge.RIGHT, 70 } },
    label "match_score_lab" { style = "caption", text = "", fontSize = 21, size = { 268, 30 }, maxLines = 1, alignment = "Center", at = { forge.RIGHT, -28 } },
    sprite "rule" { picture = "rule", size = { 250, 3 }, at = { forge.RIGHT, -50 } },

    node "essence" { at = { forge.RIGHT, -96 },
      forge.prop("potion", 354, 64, { at = { -98, 6 } }),
      label "owned" { text = "拥有", fontSize = 19, at = { -22, 6 } },
      label "have_essence_lab" { style = "caption", text = "-", fontSize = 28, pivot = "Left", gradient = false, at = { 8, 6 } } },
    node "options" { at = { forge.RIGHT, -212 },
      option("tick_btn", "tick_spr", 44, hitBetween(-30, -30, 238, 30)),
      label "need_essence_lab2" { text = "", fontSize = 18, size = { 206, 60 }, pivot = "Left", alignment = "Left", at = { -80, 44 } },
      option("auto_btn", "auto_spr", -24, wordsBeside("失败后自动继续锻造", { fontSize = 21 })) },
    label "why" { style = "caption", text = "锻造可能失败，\n用掉的水晶不退还", fontSize = 21, at = { forge.RIGHT, -292 } },
    label "auto_tip_lab" { style = "gold", text = "自动锻造中…", fontSize = 22, at = { 0, -246 }, pulsing(1.06) },
    button "forge_btn" { look = "orange", size = { 230, 76 }, at = { 0, -304 }, component "UISingleClick" {},
      label "labForge" { style = "caption", text = "锻造", fontSize = 34, effectColor = art.glosses.orange[4], at = { 0, 3 } } },

    -- A ring of runes closes round the gun while the hammer falls.
    panel "eff_tx" { depth = forge.EFFECTS, at = { 0, -56 },
      component "ClipPlayer" { playOnEnable = true, clips = { { name = "forge", wrap = "Hold", tracks = {
        { path = "ring", property = "scale", ease = "InOutSine", keys = { { 0, 1.5 }, { 3, 0.75 }, { 3.5, 1.1 } } },
        { path = "ring", property = "alpha", keys = { { 0, 0 }, { 0.4, 0.9 }, { 3, 1 }, { 3.5, 0 } } },
        { path = "heat", property = "alpha", keys = { { 0, 0 }, { 0.5, 0.3 }, { 1, 0.7 }, { 1.5, 0.3 }, { 2, 0.8 }, { 2.5, 0.4 }, { 3.3, 1 }, { 3.5, 0 } } } } } } },
      sprite "heat" { picture = "glow", size = { 520, 520 }, color = "#ffb347" },
      sprite "ring" { atlas = "Exchange", picture = "rune_ring", size = { 430, 430 }, color = palette.gold, spinning(6) },
      area "sparks" { size = { 2, 2 }, forge.sparks { loop = true, duration = 1, bursts = { { 0.05, 26 }, { 0.55, 26 } }, speed = { 140, 460 }, drag = 2, life = { 0.4, 0.9 } } } },
  },
  -- The gun stands in the light between what was done, above it, and what came of it.
  panel "forgeResultPanel" { depth = forge.EFFECTS + 1,
    component "ClipPlayer" { clips = { result("eff_UI_ZQ_GunSystemPanel_sjcg", "failure", 3.5), result("eff_UI_ZQ_GunSystemPanel_sjsb", "success", 2.5) } },
    panel "shade" { depth = forge.BEHIND_GUN, backdrop "result_shade" { alpha = 0.6 } },
    area "success" { size = { 2, 2 },
      panel "light" { depth = forge.BEHIND_GUN, texture "rays" { picture = "award_rays", size = { 900, 900 }, at = { 0, -30 }, spinning(16) } },
      sprite "plate" { picture = "title", size = { 420, 96 }, at = { 0, 212 }, label "caption" { style = "title", text = "锻造成功", fontSize = 44, at = { 0, 2 } } },
      sprite "ribbon" { picture = "ribbon", size = { 700, 72 }, at = { 0, -230 } },
      label "labUpgradeBefore" { style = "caption", text = "", fontSize = 34, pivot = "Right", at = { -44, -230 } },
      icon "arrow" { icon = "right", size = { 56, 56 }, at = { 0, -230 } },
      label "labUpgradeAfter" { style = "gold", text = "", fontSize = 50, pivot = "Left", at = { 44, -228 } },
      area "confetti" { size = { 2, 2 }, forge.sparks { duration = 0.3, bursts = { { 0, 60 } }, speed = { 200, 620 }, drag = 2, life = { 0.8, 1.8 } } } },
    area "failure" { size = { 2, 2 },
      panel "light" { depth = forge.BEHIND_GUN, sprite "glow" { picture = "glow", size = { 640, 560 }, at = { 0, -30 }, color = palette.lagoon, alpha = 0.6 } },
      sprite "plate" { picture = "title", size = { 420, 96 }, at = { 0, 212 }, label "caption" { style = "title", text = "锻造失败", fontSize = 44, at = { 0, 2 } } },
      sprite "ribbon" { picture = "ribbon", size = { 700, 72 }, at = { 0, -230 } },
      label "comfort" { text = "返还水晶精华", fontSize = 28, pivot = "Right", at = { 10, -230 } },
      forge.prop("essence", 354, 76, { at = { 56, -228 } }),
      label "fail_prop_lab" { style = "gold", text = "x0", fontSize = 40, pivot = "Left", at = { 98, -230 } } },
  },
}
