-- The wheel, and to its right the pools and the progress. Its slots are told by their clockwise angle from the top.

local fx = require "fx"
local god = require "god_of_wealth"
local rig = require "rig"

local PRIZES = { 280, 320, 40, 80, 160, 200 }
local POOLS = { { "小奖", 240 }, { "大奖", 120 }, { "巨奖", 0 } }
local FIGURES = { { "grand_text", "财神巨奖", "red" }, { "major_text", "财神大奖", "violet" }, { "minor_text", "财神小奖", "blue" } }
local RADIUS = 168

local function slot(name, angle, items)
  local turn = math.rad(angle)
  return node(name) { at = { RADIUS * math.sin(turn), RADIUS * math.cos(turn) }, rotation = -angle, items }
end

local function own(name, picture, spec) return sprite(name)(merge({ atlas = "Jackpot", picture = picture, mode = "Simple" }, spec)) end
local function layer(name, depth, items) return node(name) { component "UIWidget" { depth = depth }, items } end
local function moment(name, depth, items) return with(layer(name, depth, items), { active = false }) end

local function zoom(name, ease, seconds, from, to)
  return { name = name, length = seconds, tracks = {
    { path = "content", property = "scale", ease = ease, keys = { { 0, from, from, 1 }, { seconds, to, to, 1 } } },
    { path = "content", property = "alpha", keys = { { 0, from < to and 0 or 1 }, { seconds * 0.6, from < to and 1 or 0 } } } } }
end

-- It comes to rest, in one of two ways: it crawls up to the slot, or passes it a little and rolls back.
local CRAWLING = { keys = { { 0, 0 }, { 0.08, 0.06 }, { 0.3, 0.52 }, { 0.6, 0.88 }, { 0.85, 0.988 }, { 1, 1 } } }
local ROLLING_BACK = { keys = { { 0, 0 }, { 0.08, 0.06 }, { 0.3, 0.54 }, { 0.6, 0.9 }, { 0.86, 1.005 }, { 1, 1 } } }

local turntable = node "turntable" {
  component "RotationTween" { duration = 10, ignoreTimeScale = false, enabled = false }, component "AnimationCurveList" { curves = { CRAWLING, ROLLING_BACK } },
  texture "face" { picture = "jackpot_wheel", size = { 500, 500 } },
  each(PRIZES, function(angle, i)
    return slot("award" .. i - 1, angle, {
      label "Label_num" { style = "caption", text = "0", fontSize = 27, size = { 108, 36 }, maxLines = 1, at = { 0, 20 } },
      icon "coin" { icon = "coin", size = { 44, 44 }, at = { 0, -20 } },
    })
  end),
  each(POOLS, function(pool, i)
    return slot("pool" .. i, pool[2], { label "name" { style = "title", text = pool[1], fontSize = 34, at = { 0, 12 } }, icon "crown" { icon = "crown", size = { 40, 40 }, at = { 0, -30 } } })
  end),
}

local function figureOfPool(figure, i)
  return card("pool_" .. i) { size = { 400, 78 }, at = { 0, 176 - 86 * (i - 1) },
    sprite "name" { picture = "button_" .. figure[3], size = { 130, 46 }, at = { -120, 0 }, label "Label" { style = "caption", text = figure[2], fontSize = 23, at = { 0, 2 } } },
    label(figure[1]) { style = "gold", text = "0", fontSize = i == 1 and 34 or 30, size = { 226, 46 }, maxLines = 1, at = { 72, 0 } },
  }
end

local celebration = panel "eff_cs" { depth = 104, active = false,
  backdrop { alpha = 0.72 },
  layer("light", 1, { fx.sunburst("#ffb52e", 1200) }),
  layer("rain", 2, { fx.coinRain(60) }),
  layer("figure", 3, { at = { 0, 30 }, node "god" { at = { 0, -4 }, scale = { 1.25, 1.25 },
    component "SkeletonPlayer" { clips = rig.clips(god, { animation = "bless" }) }, rig.nodes(god, { atlas = "god_of_wealth", byDepth = true }) } }),
  layer("front", 40, { fx.goldBurst(700) }),
  node "num" { at = { 0, -236 },
    sprite "ribbon" { picture = "ribbon", size = { 760, 96 }, depth = 41 },
    node "win_num" { icon "coin" { icon = "coin", size = { 64, 64 }, at = { -165, 0 }, depth = 42 },
      label "win_num" { style = "title", text = "0", fontSize = 58, depth = 42, at = { 20, 2 } } } },
}

return panel { depth = 102,
  component "ClipPlayer" { clips = { zoom("eff_JackpotTurntable_cx", "OutBack", 0.45, 0.4, 1), zoom("eff_JackpotTurntable_xs", "InBack", 0.35, 1, 0.4) } },
  backdrop {},
  area "content" { size = { 1100, 620 },
    dialog { size = { 1060, 590 }, title = "财神转盘" },
    closeButton "btn_close" { at = { 512, 277 } },
    node "zp" { at = { -244, -14 }, node "zp2" {
      texture "halo" { picture = "award_rays", size = { 660, 660 }, alpha = 0.35, spinning(40) },
      turntable,
      own("pointer", "jackpot_pointer", { size = { 56, 70 }, at = { 0, 226 } }),
      sprite "btn_lott" { picture = "disc_orange", size = { 134, 134 }, hit = true, component "UIButton" {}, label "Label" { style = "title", text = "抽奖", fontSize = 40, at = { 0, 2 } } },
      node "eff_zhuanpan" {
        moment("eff_zp_zj_1", 3, { own("slice", "jackpot_lit_slice", { size = { 480, 480 }, depth = 3, pulsing(1.02, 0.25) }), node "sparks" { at = { 0, 170 }, fx.sparks("#ffe987", 160) } }),
        moment("eff_zp_zj_2", 3, { own("slice", "jackpot_lit_slice", { size = { 480, 480 }, depth = 3, pulsing(1.03, 0.18) }), fx.goldBurst(560) }),
        moment("eff_zp_btn_dj", 3, { fx.ring("#ffe987", 220) }),
      },
    } },
    node "side" { at = { 286, 0 },
      each(FIGURES, figureOfPool),
      label "what" { style = "caption", text = "抽奖进度", fontSize = 22, pivot = "Left", at = { -196, -72 } },
      label "lott_progress_lab" { style = "gold", text = "0%", fontSize = 26, pivot = "Right", at = { 196, -72 } },
      sprite "back" { picture = "bar_back", size = { 400, 30 }, at = { 0, -104 } },
      sprite "lott_progress" { picture = "bar", size = { 392, 22 }, mode = "Filled", at = { 0, -104 } },
      label "hint" { style = "dim", text = "在本房间开炮即可积攒进度，满 100% 抽奖一次", fontSize = 18, size = { 400, 26 }, maxLines = 1, at = { 0, -136 } },
      node "buttons" { at = { 0, -208 },
        button "btn_record" { text = "中奖记录", look = "blue", size = { 240, 68 }, icon = "list", at = { -80, 0 } },
        button "btn_ask" { text = "规则", look = "violet", size = { 146, 68 }, at = { 126, 0 } },
      },
    },
  },
  celebration,
}
