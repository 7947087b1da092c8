local art = require "art"
local shop = require "shop_kit"
local ui = require "smelting_ui"

-- It burns quietly until a draw whirls the treasures into the fire.
local SUSPENSE = 3
local beats = {}
for i = 0, 9 do
  local start = SUSPENSE * (1 - 0.86 ^ i) / (1 - 0.86 ^ 10)
  beats[#beats + 1] = { start, 1 + i * 0.02 }
  beats[#beats + 1] = { start + 0.08, 1.16 + i * 0.05 }
end
local shakes = {}
for i = 0, 60 do shakes[#shakes + 1] = { i * SUSPENSE / 60, (i % 2 * 2 - 1) * i * 0.075 } end
shakes[#shakes + 1] = { SUSPENSE, 0 }

local clips = {
  { name = "eff_ui_zsd_ct", wrap = "Loop", length = 6, tracks = {
    track("fire", "rotation.z", { { 0, 0 }, { 6, -360 } }),
    track("core", "position.y", { { 0, -6 }, { 1.5, 8 }, { 3, -6 }, { 4.5, 8 }, { 6, -6 } }, "InOutSine"),
    track("core", "scale", { { 0, 1 }, { 1.5, 1.05 }, { 3, 1 }, { 4.5, 1.05 }, { 6, 1 } }, "InOutSine"),
    track("treasures", "alpha", { { 0, 0 } }),
    track("heat", "alpha", { { 0, 0.25 }, { 3, 0.45 }, { 6, 0.25 } }, "InOutSine"),
    track("bell", "position.x", { { 0, 0 } }),
  } },
  { name = "eff_ui_zsd_qh", length = SUSPENSE, tracks = {
    track("fire", "rotation.z", { { 0, 0 }, { SUSPENSE, -2520 } }, "InQuad"),
    track("treasures", "alpha", { { 0, 0 }, { 0.35, 1 }, { 2.6, 1 }, { SUSPENSE, 0 } }),
    track("treasures", "rotation.z", { { 0, 0 }, { SUSPENSE, -1440 } }, "InQuad"),
    track("treasures", "scale", { { 0, 1.25 }, { SUSPENSE, 0.15 } }, "InCubic"),
    track("core", "scale", beats),
    track("heat", "alpha", { { 0, 0.3 }, { SUSPENSE, 1 } }, "InQuad"),
    track("bell", "position.x", shakes),
  } },
}

local TREASURES = { 0, 11301, 1, 11302, 355, 11210, 486, 11203 }
local WINDOW = { 0, 12 } -- the middle of the bell's window

local function flame(name, at, size)
  return node(name) { at = at, component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "glow", loop = true,
    rate = 60, life = { 0.35, 0.8 }, speed = { 120, 300 }, direction = 90, spread = 34, area = { 46, 8 }, size = { size * 0.6, size }, sizeOverLife = { 0.5, 1, 0.1 },
    colorOverLife = { "#fffbe0", "#ffd24a", "#ff8a1f", "#e02a12" }, alphaOverLife = { 0.95, 0.85, 0.5, 0 } } }
end

local burst = { { name = "burst", tracks = {
  track("rays", "scale", { { 0, 0.1 }, { 0.5, 1.15 }, { 2, 1.25 } }, "OutCubic"), track("rays", "alpha", { { 0, 1 }, { 1.4, 0.8 }, { 2, 0 } }),
  track("flash", "scale", { { 0, 0.2 }, { 0.35, 1.6 }, { 0.9, 1.8 } }, "OutCubic"), track("flash", "alpha", { { 0, 1 }, { 0.25, 1 }, { 0.9, 0 } }),
} } }

local furnace = node "tex_dcq" { at = { 0, 24 }, scale = 0.84,
  texture "coals" { picture = "smelter_coals", size = { 640, 130 }, at = { 0, -240 } },
  node "eff_tx_dcq" {
    node "eff_zsd" { component "ClipPlayer" { clips = clips },
      texture "fire" { picture = "smelter_fire", size = { 246, 246 }, at = WINDOW },
      sprite "heat" { picture = "glow", size = { 300, 300 }, color = palette.gold, alpha = 0.3, at = WINDOW },
      area "treasures" { size = { 200, 200 }, at = WINDOW,
        each(TREASURES, function(id, i)
          local angle = i * 2 * math.pi / #TREASURES
          return ui.prop("treasure_" .. i, id, { size = { 58, 58 }, at = { 78 * math.sin(angle), 78 * math.cos(angle) } })
        end) },
      node "core" { ui.prop("stone", 487, { size = { 124, 124 }, at = WINDOW }) },
      texture "glass" { picture = "smelter_glass", size = { 250, 250 }, at = WINDOW },
      texture "bell" { picture = "smelter_bell", size = { 600, 540 }, at = { 0, 4 } },
    },
    node "eff_qh" { active = false,
      flame("chimney", { 0, 262 }, 120), flame("left", { -248, 196 }, 84), flame("right", { 248, 196 }, 84),
      sprite "glow" { picture = "glow", size = { 900, 900 }, color = "#ff8a2e", alpha = 0.35, at = WINDOW, pulsing(1.12, 0.18) },
    },
    node "eff_bk" { active = false, at = WINDOW, component "ClipPlayer" { clips = burst, playOnEnable = true },
      texture "rays" { picture = "award_rays", size = { 900, 900 } },
      sprite "flash" { picture = "glow", size = { 900, 900 }, color = palette.cream },
      node "sparks" { component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", bursts = { { 0, 70 } },
        life = { 0.6, 1.4 }, speed = { 250, 800 }, drag = 1.6, size = { 24, 70 }, palette = { "#fff8d6", "#ffd24a", "#9ff7ff" }, sizeOverLife = { 1, 0.7, 0 } } },
    },
  },
  -- Around the luck, which stands to the left.
  node "eff_tx_xyz" { active = false, at = { -566, -72 }, shop.glitter("sparkles", { 230, 120 }, palette.cream, 40),
    sprite "glow" { picture = "glow", size = { 360, 220 }, color = palette.gold, alpha = 0.6, pulsing(1.2, 0.25) } },
}

local function entrance(name, id, title, note, y)
  return pictureButton(name) { picture = "card", size = { 250, 118 }, at = { 470, y },
    sprite "glow" { picture = "glow", size = { 130, 110 }, color = palette.gold, alpha = 0.5, at = { -76, 2 } },
    ui.prop("icon", id, { size = { 84, 84 }, at = { -76, 2 } }),
    label "title" { style = "gold", text = title, fontSize = 27, at = { 44, 18 } },
    label "note" { style = "dim", text = note, fontSize = 18, at = { 44, -20 } } }
end

local function drawButton(name, look, x, caption, captionName, priceName, more)
  return button(name) { look = look, size = { 270, 84 }, at = { x, -262 },
    label(captionName) { style = "caption", text = caption, fontSize = 30, effectColor = art.glosses[look][4], size = { 150, 60 }, maxLines = 1, at = { -52, 3 } },
    label(priceName) { style = "caption", text = "x0", fontSize = 25, effectColor = art.glosses[look][4], at = { 92, 3 }, ui.prop("coin", 486, { size = { 40, 40 }, at = { -42, 0 } }) },
    more }
end

return panel {
  node "root" {
    furnace,
    ui.balance("lab_ZhuBi_Num", 486, { at = { -476, 196 } }),
    button "spr_Jia" { text = "熔炼道具", icon = "plus", size = { 208, 58 }, at = { -470, 138 } },
    ui.balance("lab_JinHe_Num", 487, { at = { -476, 70 } }),
    well "luck" { size = { 240, 116 }, at = { -470, -38 },
      label "caption" { style = "gold", text = "幸运值", fontSize = 24, at = { 0, 34 } },
      label "lab_XyzNum" { style = "gold", text = "0", fontSize = 44, at = { 0, -14 } } },
    label "luckNote" { style = "dim", text = "幸运值越高，大奖越近", fontSize = 18, at = { -470, -112 } },
    checkbox "toggle_SkipAnim" { text = "跳过动画", at = { -530, -262 } },
    entrance("btn_YuLan", 355, "奖品预览", "看看能熔出什么", 160),
    entrance("btn_JinHeShop", 487, "晶核商店", "晶核兑换翅膀", 28),
    entrance("btn_DuiHuan", 11302, "碎片兑换", "碎片兑换炮台", -104),
    drawButton("btn_Buy_0", "green", -150, "熔铸 1 次", "lab_BtnContent", "lab_Buy_0_CoinNum", {
      badge "spr_RedDot" { size = { 26, 26 }, at = { 124, 34 }, active = false },
      label "lab_FreeTime" { text = "", fontSize = 19, at = { 0, -56 } } }),
    drawButton("btn_Buy_1", "orange", 150, "熔铸 5 次", "lab_BtnContent", "lab_Buy_1_CoinNum"),
  },
}
