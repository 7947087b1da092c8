-- The tree that a `ZhuanPan` drives: `require "seat_wheel"("zhuanpan")`.

local function rocking(degrees)
  return component "RotationTween" { from = { 0, 0, -degrees }, to = { 0, 0, degrees }, duration = 0.3, style = "PingPong", method = "EaseInOut" }
end

local function amount(name, spec)
  return label(name, merge({ style = "gold", fontSize = 42, gradientTop = "#ffffff", effectColor = palette.night, effectDistance = { 3, 3 }, size = { 150, 60 }, maxLines = 1, text = "0", depth = 6, rocking(12) }, spec))
end

return function(name, spec)
  return node(merge({ name = name,
    node "zhuanpan" {
      component "ScaleTween" { from = { 0, 0, 1 }, duration = 0.45, method = "BounceIn" },
      texture "zp" { picture = "tex_zhuanpan_0", size = { 512, 512 }, scale = 0.325, depth = 5, spinning(2.4) },
      amount("moneyNum", { gradientBottom = palette.mist }),
      amount("moneyNum_self", { active = false }),
      amount("moneyNum_self2", { gradientBottom = palette.violet, active = false }),
      node "gunBase" { rocking(10),
        sprite "gunBase_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_602_2", size = { 96, 96 }, depth = 6 },
        label "gunBaseNum" { style = "gold", at = { 0, -46 }, depth = 7 },
      },
      node "speFish" {},
    },
  }, spec))
end
