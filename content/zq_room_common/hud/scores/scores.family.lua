-- The seats' reward wheels, the score panel of a special fish, and the badge with which that ends.

local art = require "art"
local lettering = require "lettering"

local WHEELS, SCORES = 12, 15 -- depths; score panels stand up to ten further in front
local PRAISES = { "漂亮！", "好准头！", "厉害！", "真棒！", "手气旺！", "正中！", "好运来！", "精彩！", "大丰收！", "神射手！" }
local LIGHTS = { jinbi = palette.gold, fast = palette.foam, magic = "#d79bff" }

local function clip(name, ...) return { name = name, tracks = { ... } } end

local function amount(name, fontSize, width, spec)
  return label(name, merge({ style = "gold", text = "0", fontSize = fontSize, size = { width, fontSize * 3 // 2 }, maxLines = 1,
    gradientTop = "#ffffff", effectColor = palette.night, effectDistance = { 3, 3 } }, spec))
end

local function particles(name, fields) return node(name) { component "UIWidget" {}, component("ParticleSystem", fields) } end

local function spray(name, picture, count, fields)
  return particles(name, merge({ atlas = "Wins_atlas", sprite = picture, duration = 0.1, bursts = { { 0, count } }, spread = 150,
    speed = { 220, 460 }, gravity = { 0, -900 }, spin = { -300, 300 }, life = { 0.6, 0.95 }, size = { 20, 34 }, alphaOverLife = { 1, 1, 1, 0 } }, fields))
end

local function glitter(name, size, rate)
  return particles(name, { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", loop = true, rate = rate, area = size,
    speed = { 0, 20 }, life = { 0.5, 0.9 }, size = { 24, 56 }, sizeOverLife = { 0, 1, 0 } })
end

local function ribbon(name, spec) return texture(name, merge({ picture = "score_ribbon", size = { 200, 52 } }, spec)) end
local function picture(name, spec) return sprite(name, merge({ mode = "Simple", size = { 2, 2 } }, spec)) end

local function largeBurst(variant)
  return node(variant) {
    spray("coins", variant == "magic" and "piece_energy" or "piece_gold", 22),
    sprite "zp" { picture = "glow", size = { 360, 360 }, color = LIGHTS[variant],
      component "ClipPlayer" { playOnEnable = true, clips = { clip("flash", track("", "alpha", { { 0, 0.9 }, { 0.5, 0 } })) } } },
  }
end

local function wheel(number)
  local function money(name, bottom, ...)
    return amount(name, 44, 136, { gradientBottom = bottom, component "ScaleTween" { duration = 0.25 }, ... })
  end
  return node("zhuanpan_" .. number - 1) {
    component "ClipPlayer" { playOnEnable = true, clips = {
      clip("appear", track("root", "scale", { { 0, 0.2 }, { 0.3, 1 } }, "OutBack")),
      clip("ZQ_ZhuanpanPanel_xs", track("root", "scale", { { 0, 1 }, { 0.3, 0.01 } }, "InBack")),
    } },
    node "eff_zhuanpan_jinbi_01" { each({ "jinbi", "fast", "magic" }, largeBurst) },
    node "eff_zhuanpan_jinbi_02" { spray("stars", "sparkle", 10, { atlas = "Common_atlas", blend = "Additive", startColor = palette.gold, size = { 30, 50 } }) },
    panel "root" { depth = WHEELS + 1,
      picture("speFish", { at = { 0, 92 } }),
      picture("weaponFunc_spr", { at = { 0, 84 } }),
      node "gunBase" {
        picture("gunBase_spr", { at = { 0, 10 } }),
        node "gunBase_des" { at = { 0, -52 }, amount("gunBaseNum", 32, 120) },
      },
      ribbon("bg_spr", { at = { 0, -60 },
        node "jinbi" { each({ -82, 82 }, function(x, i) return icon("coin_" .. i) { icon = "coin", size = { 30, 30 }, at = { x, 0 } } end) },
        picture("lab_spr", { atlas = "Praises", picture = "lab_0", at = { 0, 3 } }),
        picture("fish_name_spr", { at = { 0, 3 } }),
        label "fish_name_lab" { style = "gold" },
      }),
      money("moneyNum", palette.mist),
      money("moneyNum_self", palette.gold, glitter("eff_ui_num_baodian", { 160, 40 }, 8)),
      money("moneyNum_self2", palette.violet),
    },
  }
end

local function badge(number)
  return node("zhuanpan_" .. number - 1) {
    component "ScaleTween" { from = { 0, 0, 1 }, duration = 0.45, method = "BounceIn" },
    component "ClipPlayer" { clips = { clip("close", track("", "scale", { { 0, 1 }, { 0.35, 0.01 } }, "InBack")) } },
    picture("fish_spr", { at = { 0, 92 }, depth = 6 }),
    ribbon("bg_spr", { at = { 0, -60 }, depth = 7, picture("name", { at = { 0, 3 }, depth = 8 }) }),
    amount("money_lab", 44, 150, { at = { 0, 15 }, depth = 8 }),
  }
end

local function halo(name, colour, size)
  return node(name) { sprite "rays" { atlas = "Wins", picture = "rays", size = { size, size }, color = colour, spinning(8) },
    glitter("glitter", { size, size / 3 }, size // 30) }
end

local function swell(name, scale, seconds)
  return clip(name, track("", "scale", { { 0, 1 }, { seconds / 3, scale }, { seconds, 1 } }, "OutQuad"))
end

local scorePanel = panel { depth = SCORES,
  component "PositionTween" { duration = 0.5, method = "EaseInOut", ignoreTimeScale = false },
  component "ClipPlayer" { clips = {
    clip("eff_ui_js_cx", track("", "scale", { { 0, 0.1 }, { 0.4, 1 } }, "OutBack")),
    merge(swell("eff_ui_js_leijia", 1.05, 0.16), { wrap = "Loop" }),
    swell("eff_ui_js_js", 1.18, 0.3),
    swell("eff_ui_js_js_final", 1.4, 0.6),
    clip("eff_ui_js_xs", track("", "scale", { { 0, 1 }, { 0.5, 0.01 } }, "InBack")),
  } },
  node "bg" {
    sprite "glow" { picture = "glow", size = { 620, 240 }, color = palette.gold, alpha = 0.6 },
    halo("eff_tx_1", palette.gold, 420),
    halo("eff_tx_2", "#ff7ad9", 560),
    sprite "ribbon" { atlas = "Wins", picture = "ribbon", size = { 520, 110 } },
  },
  amount("GoldNum", 58, 380, { at = { 0, 8 } }),
}

local payments = panel { depth = SCORES + 11,
  node "eff_win_num" { at = { 250, -130 }, -- out of the sum's end, clear of the hero and of the neighbour's gun
    node "win_num_1" {
      component "ClipPlayer" { playOnEnable = true, clips = { clip("rise",
        track("win_num", "position.y", { { 0, 0 }, { 0.6, 190 } }),
        track("win_num", "alpha", { { 0, 1 }, { 0.3, 1 }, { 0.6, 0 } })) } },
      area "win_num" { amount("Label", 30, 300) },
    },
  },
}

local labels = { lab_628 = lettering.word("风暴来袭", 26, "blue"), lab_caishen_1 = lettering.word("财神驾到", 26, "orange"),
  lab_caishen_2 = lettering.word("八方来财", 26, "orange") }
for i, praise in ipairs(PRAISES) do labels["lab_" .. i - 1] = lettering.word(praise, 26, "orange") end

return {
  ["ZQ_ZhuanpanPanel.prefab"] = panel { depth = WHEELS, node "zhuanpan_part" { each(4, wheel) } },
  ["ZQ_BombFishSmallPanel.prefab"] = panel { depth = WHEELS + 2, each(4, badge) },
  ["ZQ_BombFishPanel.prefab"] = payments,
  ["ZQ_FishScorePanelCommon.prefab"] = scorePanel,
  ["Energy_Number.prefab"] = amount("font", 30, 300, { gradientBottom = palette.violet }),
  ["eff_zhuanpan_1000.prefab"] = node { layer = 5,
    texture "rays" { picture = "wheel_rays", size = { 290, 290 }, spinning(9) },
    texture "disc" { picture = "tex_zhuanpan_0", size = { 190, 190 }, spinning(2.4) },
  },
  ["Praises.atlas"] = labels,
  ["score_ribbon.svg"] = art.svg(200, 52, art.goldGradient .. art.down("cloth", { "#f0483c", "#8e1226" }) .. art.fill [[
    <path d="M2 16H34V48H2L12 32ZM198 16H166V48H198L188 32Z" fill="#7a1030" stroke="$bronze" stroke-width="2" stroke-linejoin="round"/>
    <rect x="20" y="4" width="160" height="39" rx="9" fill="url(#cloth)" stroke="url(#gold)" stroke-width="3.5"/>]]),
}
