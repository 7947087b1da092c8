-- The mermaid's shop: a grotto where she offers three shells.

local art = require "art"
local fx = require "fx"
local grotto = require "grotto"
local ink = require "ink"
local lettering = require "lettering"
local mermaid = require "mermaid"
local rig = require "rig"
local shells = require "shells"

local BOARD, MIDDLE, GAP = { 980, 590 }, { 96, -14 }, 286
local STAGE = { 220, 104 }
local STAGE_Y, SHELL_Y, BUTTON_Y = -98, 26, -184

-- The class moves shells and masks to 40, 50, 60 and 70.
local BEHIND_SHELLS, BEHIND_OPEN_SHELL, IN_FRONT = 36, 64, 84

local own = spritesOf "MermaidShop"
local function effect(name, depth, spec) return node(name)(merge({ component "UIWidget" { depth = depth } }, spec)) end
local function glitter(depth, width, height, colour) return effect("glitter", depth, { fx.glitter(colour, width, height, 5) }) end

-- A shell on its stage. One that opens flies to the middle, and its effect waits for it there. The sprite that the class
-- moves is a speck behind the shell's parts, which follow its depth.
local function item(kind, i)
  local away = (2 - i) * GAP
  local host = i == 1 and "sprShell" or "sprShell_" .. i - 1
  return node("shellItem" .. i - 1) { at = { -away, 0 },
    own("sprStage", "stage", STAGE, { at = { 0, STAGE_Y }, depth = BEHIND_SHELLS,
      own("yinyingSpr", "shadow", { 176, 44 }, { at = { 0, 34 }, depth = BEHIND_SHELLS + 1 }),
      label "name" { style = "caption", text = kind.name, fontSize = 24, at = { 0, -16 }, depth = BEHIND_SHELLS + 2 } }),
    pictureButton "btnBuy" { picture = "button_orange", size = { 214, 66 }, at = { 0, BUTTON_Y }, depth = BEHIND_SHELLS + 1,
      sprite "sprCostIcon" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0_small", mode = "Simple", size = { 42, 42 }, at = { -72, 3 }, depth = BEHIND_SHELLS + 2 },
      label "labCostNum" { style = "caption", text = "0", fontSize = 32, effectColor = art.glosses.orange[4], size = { 136, 46 }, maxLines = 1, at = { 20, 3 }, depth = BEHIND_SHELLS + 2 } },
    node "sprShell" { at = { 0, SHELL_Y },
      component "StateAnimator" { clips = shells.clips(kind, host, away), transitions = { { from = "idle", to = "open", trigger = "OpenShell" } } },
      sprite "mask" { picture = "white", color = "#020c24", alpha = 0.72, size = { 6000, 3000 }, depth = 40, active = false },
      sprite(host) { picture = "white", size = { 2, 2 }, depth = 50,
        rig.nodes(shells.figure(kind), { atlas = "mermaid_shell_" .. i, byDepth = true }), node "eff_zs" { glitter(59, 190, 130, kind.rim) } } },
    node "eff_kaibei" { at = { away, SHELL_Y + 10 }, active = false,
      effect("rays", BEHIND_OPEN_SHELL, { fx.after(0.7, fx.sunburst(kind.band, 760)), fx.after(kind.opening - 0.4, fx.ring(kind.rim, 900, 3)) }),
      effect("light", IN_FRONT, { fx.after(0.75, fx.gather(kind.rim, 330)), fx.after(0.9, fx.bubbles(330, 120)), fx.after(kind.opening - 0.4, fx.splash(mermaid.AQUA, 520)) }) },
  }
end

-- By the award: none, twice and three times the price.
local function explosion(name, ...) return effect(name, 92, { at = { 0, SHELL_Y + 20 }, active = false, ... }) end
local explosions = node "explosive" {
  explosion("eff_bomb_0", fx.splash("#bfe8ff", 900), fx.flash("#5a9ad8", 1100)),
  explosion("eff_bomb_1", fx.burst("#9a4af0", 1000), fx.splash("#d9c0ff", 900)),
  explosion("eff_bomb_2", fx.goldBurst(1100), fx.ring("#e8931c", 1500, 2)),
}

local host = area "host" { size = { 10, 10 }, at = { -498, -40 }, depth = 10, scale = 1.36,
  component "ClipPlayer" { playOnEnable = true, clips = rig.clips(mermaid.figure, { "swim0" }) }, (rig.nodes(mermaid.figure, { atlas = "figure_174", byDepth = true })) }

local function whole(name, shade, size, seconds, ease)
  return { name = name, tracks = { track("shade", "alpha", { { 0, shade[1] }, { seconds, shade[2] } }), track("root", "alpha", { { 0, shade[1] > 0 and 1 or 0 }, { seconds, shade[2] > 0 and 1 or 0 } }), track("root", "scale", { { 0, size[1], size[1], 1 }, { seconds, size[2], size[2], 1 } }, ease) } }
end

local shop = panel { depth = 41, component "UIUnasked" {},
  component "ClipPlayer" { playOnEnable = true, clips = { whole("eff_ZQ_MakoMermaidsPanel_cx_new", { 0, 0.7 }, { 0.5, 1 }, 0.45, "OutBack"), whole("eff_ZQ_MakoMermaidsPanel_xs_new", { 0.7, 0 }, { 1, 0.6 }, 0.4, "InBack") } },
  backdrop "shade" { color = "#010c26", alpha = 0.7 },
  area "root" { size = BOARD, depth = 1,
    sprite "sea" { picture = "glow", size = { 1500, 1000 }, at = MIDDLE, color = mermaid.AQUA, alpha = 0.35, depth = 1 },
    own("grotto", "grotto", BOARD, { at = MIDDLE, depth = 2 }),
    with(effect("bubbles", 4, { fx.bubbles(820, 380) }), { at = { MIDDLE[1], -60 } }),
    own("title", "title", { 416, 104 }, { at = { MIDDLE[1], 284 }, depth = 8, pulsing(1.03, 0.9) }),
    host,
    label "hint" { style = "caption", text = "挑一枚贝壳吧！六成只有泡沫，其余值贝壳价的两到三倍", fontSize = 26, at = { MIDDLE[1], 184 }, depth = 8 },
    sprite "clock" { picture = "pill", size = { 300, 44 }, at = { MIDDLE[1], -278 }, depth = 8, label "labCdTips" { style = "gold", text = "关店倒计时：59s", fontSize = 25, depth = 9 } },
    iconButton "btnRule" { icon = "help", size = 62, at = { 470, 236 }, depth = 9 },
    closeButton "btnClose" { at = { 548, 236 }, depth = 9 },
    node "centerNode" { at = MIDDLE, each(shells.KINDS, item), explosions },
  },
}

-- Pictures

local framed = ink.framed

local files = {
  ["ZQ_MakoMermaidsPanel.prefab"] = shop,
  ["MermaidShop.atlas"] = {
    grotto = framed(grotto.scene(), table.unpack(BOARD)),
    stage = framed(grotto.stage, table.unpack(STAGE)),
    shadow = framed(ink.spot(0, 0, 86, 20, "#04304a", 0.5), 176, 44),
    title = lettering.word("人鱼贝壳店", 68, "blue"),
  },
}
for i, kind in ipairs(shells.KINDS) do files["mermaid_shell_" .. i .. ".atlas"] = rig.atlas(shells.figure(kind), 2) end
return files
