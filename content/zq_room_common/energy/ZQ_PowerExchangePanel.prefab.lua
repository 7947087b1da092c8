local ENERGY = 2
local OPTIONS = { 605, 602, 603, 604 } -- in the order of the exchange's types
local WHIRL = { 0, -50 } -- where the cloak takes things in

local function prop(name, id, size, spec)
  return sprite(name, merge({ atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_" .. id, mode = "Simple", size = { size, size } }, spec))
end

local function stock(name, labelName, id, x)
  return well(name) { size = { 148, 62 }, at = { x, -116 }, prop("icon", id, 54, { at = { -40, 0 } }),
    label(labelName) { style = "gold", fontSize = 24, size = { 76, 36 }, maxLines = 1, at = { 28, 0 } } }
end

-- The list opens upward, over the stock. The game places the three parts of each row.
local function option(id, i)
  return card("trans" .. i - 1) { size = { 290, 62 }, at = { 0, (i - 1) * 62 }, hit = true,
    node "switch" {
      prop("bullet", id, 52),
      icon "equal_spri" { icon = "right", size = { 34, 34 } },
      node "power" { prop("stone", ENERGY, 40, { at = { -40, 0 } }), label "Label" { style = "gold", fontSize = 26, pivot = "Left", at = { -14, 0 } } },
    },
  }
end

local function sparks(fields)
  return component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", palette = { "#8ff0ff", "#e3b8ff", palette.cream },
    size = { 16, 36 }, alphaOverLife = { 0, 1, 1, 0 } }, fields))
end

local function gesture(name, keys) return { name = name, tracks = { { property = "scale", ease = "InOutSine", keys = keys } } } end

local cloak = node "cloak_panel" { at = { 0, 56 },
  node "eff_zh_0" {
    sprite "glow" { picture = "glow", size = { 460, 320 }, color = palette.violet, alpha = 0.7 },
    sprite "ring" { atlas = "Exchange", picture = "rune_ring", size = { 260, 260 }, color = "#8ff0ff", alpha = 0.5, spinning(24) },
    area "motes" { size = { 2, 2 }, sparks { loop = true, rate = 6, area = { 420, 200 }, speed = { 4, 16 }, life = { 0.8, 1.6 } } },
  },
  sprite "cloak_tran" { atlas = "Exchange", picture = "cloak", size = { 252, 243 },
    component "StateAnimator" {
      clips = {
        { name = "idle", wrap = "Loop", tracks = { { property = "position.y", ease = "InOutSine", keys = { { 0, -4 }, { 1.3, 6 }, { 2.6, -4 } } } } },
        gesture("magic_absorb", { { 0, 1 }, { 0.3, 1.22, 1.04 }, { 0.9, 1.2, 1.04 }, { 1.1, 0.82, 1.08 }, { 1.467, 1 } }),
        gesture("magic_release", { { 0, 1 }, { 0.5, 0.82, 1.08 }, { 0.7, 1.24, 1.04 }, { 1.4, 1 } }),
      },
      transitions = { { from = "magic_absorb", to = "idle" }, { from = "magic_release", to = "idle" } },
    },
  },
  area "eff_zh_1" { size = { 2, 2 }, at = WHIRL, active = false,
    node "stream" { sparks { duration = 0.7, rate = 110, radius = { 170, 200 }, speed = { -420, -380 }, life = { 0.42, 0.46 } } },
    node "flash" { sparks { startDelay = 1.1, duration = 0.1, bursts = { { 0, 40 } }, speed = { 120, 360 }, drag = 2, life = { 0.5, 0.9 } } },
  },
  area "eff_zh_2" { size = { 2, 2 }, at = WHIRL, active = false,
    node "baodian_2" { sparks { startDelay = 0.6, duration = 0.1, bursts = { { 0, 60 } }, speed = { 160, 420 }, drag = 2, life = { 0.5, 0.9 } } },
  },
}

return panel { depth = 44, component "UIUnasked" {},
  backdrop {},
  dialog { size = { 740, 560 }, title = "魔法石兑换", close = "close_btn" },
  cloak,
  sprite "balance" { picture = "pill", size = { 216, 42 }, at = { -222, 196 }, prop("stone", ENERGY, 50, { at = { -98, 0 } }),
    label "power_lab" { style = "gold", fontSize = 22, size = { 160, 38 }, maxLines = 1, at = { 14, 0 } } },
  button "cloak_forge_btn" { text = "法袍锻造", look = "violet", size = { 172, 52 }, fontSize = 23, at = { 236, 192 },
    component "LuaMonoBehaviour" { code = "OpenCloakForge_bytes" } },
  stock("warhead", "bullet_lab", 605, -244),
  stock("lucky_potion", "luckyPotion_lab", 602, -81),
  stock("purple_gourd", "purple_lab", 603, 81),
  stock("treasure_map", "treasure_lab", 604, 244),
  node "bottom" { at = { -172, -204 }, each(OPTIONS, option), iconButton "switch_trans_btn" { icon = "refresh", size = 56, at = { 250, 0 } } },
  iconButton "extend_btn" { size = 58, at = { 8, -204 }, component "UISingleClick" {},
    icon "up" { icon = "up", size = { 34, 34 } }, icon "down" { icon = "down", size = { 34, 34 } } },
  button "exchange_btn" { text = "兑 换", size = { 210, 70 }, at = { 212, -204 } },
}
