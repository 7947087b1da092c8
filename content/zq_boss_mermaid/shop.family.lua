-- The mermaid's shop: a grotto where she offers three shells.

local art = require "art"
local fx = require "fx"
local ink = require "ink"
local lettering = require "lettering"
local mermaid = require "mermaid"
local rig = require "rig"
local shell = require "shell"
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
  sprite "shade" { picture = "white", color = "#010c26", alpha = 0.7, size = { 6000, 3000 }, hit = true },
  area "root" { size = BOARD, depth = 1,
    sprite "sea" { picture = "glow", size = { 1500, 1000 }, at = MIDDLE, color = mermaid.AQUA, alpha = 0.35, depth = 1 },
    own("grotto", "grotto", BOARD, { at = MIDDLE, depth = 2 }),
    with(effect("bubbles", 4, { fx.bubbles(820, 380) }), { at = { MIDDLE[1], -60 } }),
    own("title", "title", { 416, 104 }, { at = { MIDDLE[1], 284 }, depth = 8, pulsing(1.03, 0.9) }),
    host,
    label "hint" { style = "caption", text = "挑一枚贝壳吧！六成只有泡沫，其余珍珠值两到三倍价钱", fontSize = 26, at = { MIDDLE[1], 184 }, depth = 8 },
    sprite "clock" { picture = "pill", size = { 300, 44 }, at = { MIDDLE[1], -278 }, depth = 8, label "labCdTips" { style = "gold", text = "关店倒计时：59s", fontSize = 25, depth = 9 } },
    iconButton "btnRule" { icon = "help", size = 62, at = { 470, 236 }, depth = 9 },
    closeButton "btnClose" { at = { 548, 236 }, depth = 9 },
    node "centerNode" { at = MIDDLE, each(shells.KINDS, item), explosions },
  },
}

-- Pictures

local framed = ink.framed

local function coral(x, y, size, colour)
  local branch = ink.cord("M0 0Q-6 -40 -34 -66M-12 -40Q8 -60 6 -104M0 -20Q26 -50 44 -84M-22 -58Q-30 -84 -20 -106M28 -56Q50 -60 66 -52", colour, 11)
  return ink.at(x, y, 0, branch, size)
end

-- Wavy blades that spread from one root.
local function weed(x, y, length, colour)
  return ink.all({ -22, 18, -6, 8 }, function(turn, i)
    local l = length * (0.7 + 0.1 * i)
    return ink.at(x, y, turn, ink.solid(ink.blob(("-9,0 -14,%g 2,%g -8,%g 0,%g! 9,%g 18,%g 4,%g 11,0"):format(-l * 0.3, -l * 0.58, -l * 0.8, -l, -l * 0.78, -l * 0.52, -l * 0.28)), colour, ink.line(("M0 0Q-4 %g 6 %g"):format(-l * 0.4, -l * 0.8), ink.light(colour), 2, 0.6)))
  end)
end

local function grotto()
  local inside = ink.even "0,-280 250,-272 420,-226 470,-90 474,110 466,228 410,274 0,278"
  local beams = ink.all(6, function(i) return ink.fill(("M%d -290L%d 300H%dZ"):format(i * 120 - 420, i * 190 - 760, i * 190 - 600), "#d9fffb", 0.1) end)
  local rocks = ink.all(7, function(i) return ink.solid(ink.oval(i * 136 - 544, -268 + i % 2 * 16, 92, 54 + i % 3 * 14), i % 2 == 0 and "#1d6f8f" or "#2a86a0") end)
  local sand = ink.fill(ink.oval(0, 292, 560, 150), "#d8b878") .. ink.fill(ink.oval(0, 306, 520, 140), "#f3dca4") .. ink.all(5, function(i) return ink.line(("M%d %dq40 -12 80 0t80 0"):format(i * 170 - 590, 222 + i % 2 * 26), "#cfae70", 3, 0.7) end)
  local garden = ink.both(weed(430, 256, 230, "#2fb47a") .. coral(380, 252, 0.9, "#ff7a8a") .. coral(430, 262, 1.1, "#c86bff"))
  local scene = ink.wash(inside, "#35d0d0", "#12408f") .. beams .. rocks .. sand .. garden
  local pearls = ink.both(ink.all({ { 60, -279 }, { 160, -277 }, { 254, -271 }, { 344, -254 }, { 420, -220 }, { 452, -150 }, { 468, -70 }, { 472, 20 }, { 472, 110 }, { 460, 200 } }, function(place) return ink.at(place[1], place[2], 0, shell.pearl(11, "#fff2fb")) end))
  return ink.within(inside, scene) .. ink.line(inside, ink.edge(ink.GOLD), 22) .. ink.line(inside, ink.GOLD, 15) .. ink.line(inside, "#fff4c0", 4) .. pearls
end

local stage = ink.solid(ink.even "0,-22! 92,-22! 104,44! 0,50!", "#2a8fb4", ink.all(5, function(i) return ink.line(("M%d -20L%d 48"):format(i * 34 - 102, i * 39 - 117), "#1a6a92", 3, 0.7) end) .. ink.line("M-110 40Q0 52 110 40", ink.GOLD, 8))
  .. ink.solid(ink.oval(0, -22, 100, 27), "#8ff0e4", ink.spot(0, -22, 74, 17, "#e6fffb", 0.7)) .. ink.line(ink.oval(0, -22, 100, 27), ink.GOLD, 5)

local files = {
  ["ZQ_MakoMermaidsPanel.prefab"] = shop,
  ["MermaidShop.atlas"] = {
    grotto = framed(grotto(), table.unpack(BOARD)),
    stage = framed(stage, table.unpack(STAGE)),
    shadow = framed(ink.spot(0, 0, 86, 20, "#04304a", 0.5), 176, 44),
    title = lettering.word("人鱼贝壳店", 68, "blue"),
  },
}
for i, kind in ipairs(shells.KINDS) do files["mermaid_shell_" .. i .. ".atlas"] = rig.atlas(shells.figure(kind), 2) end
return files
