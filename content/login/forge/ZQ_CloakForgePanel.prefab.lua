-- The cloak hangs over the stage, between its materials and the exchange of energy for props.

local art = require "art"
local forge = require "forge_parts"

local MATERIALS = { { 350, "蓝水晶" }, { 351, "黄水晶" }, { 352, "红水晶" }, { 353, "紫水晶" }, { 355, "水晶球" } }

local function material(row, i)
  return well("material_" .. i) { size = { 268, 74 }, at = { forge.LEFT, 130 - (i - 1) * 80 },
    forge.prop("icon", row[1], 58, { at = { -98, 0 } }), label "name" { text = row[2], fontSize = 20, pivot = "Left", at = { -60, 14 } },
    label("curcount_lab_" .. i) { style = "caption", text = "0", fontSize = 24, pivot = "Right", gradient = false, at = { 56, -14 } },
    label "slash" { text = "/", fontSize = 22, at = { 66, -14 } },
    label("needcount_lab_" .. i) { style = "caption", text = "0", fontSize = 22, pivot = "Left", at = { 76, -14 } } }
end

-- Three to the list; the option below shows only the first.
local function choice(i)
  return node("xiala" .. i) { at = { 0, -29 - (i - 1) * 48 },
    forge.prop(("xiala%d_spr"):format(i), "605_2", 46, { at = { -76, 0 } }),
    label(("xiala%d_lab"):format(i)) { text = "", fontSize = 22, at = { 26, 0 }, hit = { 210, 46 } } }
end

local function gesture(name, keys) return { name = name, tracks = { { property = "scale", ease = "InOutSine", keys = keys } } } end

return panel { depth = 44,
  node "root" {
    forge.column(forge.LEFT, "法袍锻造"), each(MATERIALS, material),
    node "diamonds" { at = { forge.LEFT, -282 }, icon "gem" { icon = "gem", size = { 48, 48 }, at = { -60, 0 } },
      label "needDiamod_lab" { style = "gold", text = "0", fontSize = 30, pivot = "Left", at = { -20, 0 } } },

    label "why" { style = "caption", text = "能量场中以炮台和法袍较高的炮倍开炮，进场只看炮台\n锻造可能失败，用掉的材料和钻石不退还", fontSize = 22, at = { 0, 222 } },
    node "cloak_panel" { at = { 0, 10 },
      sprite "glow" { picture = "glow", size = { 560, 460 }, color = palette.violet, alpha = 0.75 },
      sprite "ring" { atlas = "Exchange", picture = "rune_ring", size = { 380, 380 }, color = "#c9a0ff", alpha = 0.55, spinning(30) },
      sprite "cloak_tran" { atlas = "Exchange", picture = "cloak", size = { 300, 289 },
        component "StateAnimator" {
          clips = {
            { name = "idle", wrap = "Loop", tracks = { { property = "position.y", ease = "InOutSine", keys = { { 0, -5 }, { 1.4, 8 }, { 2.8, -5 } } } } },
            gesture("forge_success", { { 0, 1 }, { 0.6, 1.12, 1.04 }, { 2.2, 0.86, 0.9 }, { 2.7, 1.3 }, { 3.4, 1 } }),
            gesture("forge_fail", { { 0, 1 }, { 0.6, 1.12, 1.04 }, { 1.9, 0.9 }, { 2.1, 1.15, 0.7 }, { 2.6, 0.92, 1.05 }, { 3.2, 1 } }),
          },
          transitions = { { from = "forge_success", to = "idle" }, { from = "forge_fail", to = "idle" } } } },
      area "eff_qh_xishou" { size = { 2, 2 }, at = { 0, -10 },
        forge.sparks { duration = 1.8, rate = 90, radius = { 200, 260 }, speed = { -480, -420 }, life = { 0.45, 0.55 }, palette = { "#4fb6ff", "#ffe26b", "#ff7a6a", "#c28bff" } } },
      area "eff_qh_cg" { size = { 2, 2 },
        sprite "baodian" { picture = "glow", size = { 620, 620 }, color = palette.cream, alpha = 0.8,
          component "ScaleTween" { from = { 0.4, 0.4, 1 }, to = { 1.1, 1.1, 1 }, duration = 0.5 },
          area "confetti" { size = { 2, 2 }, forge.sparks { duration = 0.2, bursts = { { 0, 70 } }, speed = { 180, 560 }, drag = 2, life = { 0.6, 1.2 } } } } },
      area "eff_qh_sb" { size = { 2, 2 }, at = { 0, -10 },
        forge.sparks { startDelay = 2, duration = 0.2, bursts = { { 0, 40 } }, speed = { 60, 200 }, drag = 1, life = { 0.8, 1.4 }, palette = { "#8d9db3", "#62728c" } } } },
    sprite "ribbon" { picture = "ribbon", size = { 420, 44 }, at = { 0, -188 } },
    label "cloak_level_lab" { style = "gold", text = "", fontSize = 28, at = { 0, -188 } },
    sprite "spr_forge" { picture = "white", size = { 2, 2 }, alpha = 0, at = { 0, -236 } },
    node "nextBetNode" { at = { 0, -232 }, sprite "ribbon" { picture = "ribbon", size = { 280, 36 } },
      label "caption" { text = "下一级", fontSize = 21, pivot = "Right", at = { -8, 0 } } },
    label "labNextCloakBet" { style = "caption", text = "", fontSize = 28, pivot = "Left", at = { 0, -232 } },
    sprite "max_forge_spr" { picture = "ribbon", size = { 420, 40 }, at = { 0, -232 }, label "caption" { style = "gold", text = "能量场炮倍已达最高", fontSize = 25 } },
    button "Petforge_btn" { text = "锻 造", look = "violet", size = { 230, 76 }, at = { 0, -304 } },

    forge.column(forge.RIGHT, "魔法石换道具"),
    sprite "balance" { picture = "pill", size = { 250, 44 }, at = { forge.RIGHT, 140 }, forge.prop("stone", 2, 50, { at = { -114, 0 } }),
      label "energy_lab" { style = "gold", text = "0", fontSize = 23, size = { 190, 38 }, maxLines = 1, alignment = "Center", at = { 14, 0 } } },
    sprite "halo" { picture = "glow", size = { 230, 230 }, at = { forge.RIGHT, 30 }, color = palette.gold, alpha = 0.5 },
    forge.prop("prop_spr", "605_2", 132, { at = { forge.RIGHT, 36 } }),
    node "owned" { at = { forge.RIGHT, -50 }, label "caption" { text = "拥有", fontSize = 20, pivot = "Right", at = { -6, 0 } },
      label "prop_lab" { style = "gold", text = "0", fontSize = 26, pivot = "Left", at = { 2, 0 } } },
    card "offer" { size = { 262, 66 }, at = { forge.RIGHT, -116 },
      forge.prop("bottom_prop_spr", "605_2", 50, { at = { -100, 0 } }), label "equals" { text = "=", fontSize = 24, at = { -64, 0 } },
      forge.prop("stone", 2, 34, { at = { -38, 0 } }),
      label "bottom_energy_lab" { style = "gold", text = "0", fontSize = 20, size = { 104, 30 }, maxLines = 1, pivot = "Left", alignment = "Left", at = { -18, 0 } },
      iconButton "extend_btn" { icon = "down", size = 46, at = { 106, 0 }, component "UISingleClick" {} } },
    button "exchange_btn" { text = "兑 换", look = "orange", size = { 210, 68 }, at = { forge.RIGHT, -268 }, component "UISingleClick" {} },
    panel "choices" { depth = forge.EFFECTS,
      sprite "xiala" { picture = "tab", size = { 240, 155 }, pivot = "Top", at = { forge.RIGHT, -150 }, hit = true,
        each(3, choice),
        sprite "fp_line1" { picture = "rule", size = { 200, 3 }, at = { 0, -54 } }, sprite "fp_line2" { picture = "rule", size = { 200, 3 }, at = { 0, -102 } } } },
  },
}
