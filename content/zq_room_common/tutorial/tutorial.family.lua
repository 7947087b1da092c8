-- The newcomer's tutorial. The ship's mate leads through it; what she says stands in a bubble beside her.

local art = require "art"
local mate = require "ships_mate"
local rig = require "rig"

local DEPTHS = { mask = 150, dialog = 160, finger = 170, question = 180 }

local function guide(motion, at, scale)
  return node "mate" { at = at, scale = { scale, scale }, component "UIWidget" { depth = 4 },
    component "ClipPlayer" { playOnEnable = true, clips = rig.clips(mate, { motion }) },
    rig.nodes(mate, { atlas = "figure_guide", byDepth = true }) }
end

-- The first clip opens a panel and the second closes it.
local function opening(path)
  return component "ClipPlayer" { clips = {
    { name = "show", length = 0.35, tracks = { track("", "alpha", { { 0, 0 }, { 0.2, 1 } }), path and track(path, "scale", { { 0, 0.6, 0.6 }, { 0.35, 1, 1 } }, "OutBack") or nil } },
    { name = "hide", length = 0.2, tracks = { track("", "alpha", { { 0, 1 }, { 0.2, 0 } }) } },
  } }
end

local function choice(name, look, at)
  return sprite(name) { picture = "button_" .. look, size = { 280, 88 }, hit = true, at = at,
    label "Des_Label" { style = "caption", fontSize = 36, size = { 250, 60 }, maxLines = 1, effectColor = art.glosses[look][4], at = { 0, 4 } } }
end

local welcome = panel { depth = DEPTHS.question, opening "dialog",
  backdrop { alpha = 0.45 },
  node "dialog" {
    dialog "window" { size = { 860, 400 }, at = { 70, 10 }, title = "欢迎，船长！" },
    guide("greet", { -372, -10 }, 1.6),
  },
  node "Tips_1" { at = { 148, 0 },
    label "SecondTitle_Label" { style = "gold", fontSize = 40, size = { 560, 60 }, maxLines = 1, at = { 0, 96 } },
    label "Content_Label" { fontSize = 24, size = { 560, 70 }, at = { 0, 34 } },
  },
  choice("NextBtn_Spr", "orange", { -20, -90 }),
  choice("CancelBtn_Spr", "blue", { 290, -90 }),
}

-- The bubble stands clear of the finger that shows how to fire.
local speech = panel { depth = DEPTHS.dialog, opening "root",
  node "root" { at = { 136, 150 },
    sprite "bubble" { picture = "guide_bubble", atlas = "Tutorial", size = { 760, 132 }, at = { 60, 72 } },
    guide("explain", { -404, 6 }, 0.95),
    label "Content_Label" { fontSize = 29, bold = true, color = "#15386b", effect = "None", size = { 660, 100 }, at = { 76, 74 }, depth = 2 },
  },
}

-- The frame takes the size of the control, and carries the dark along.
local mask = panel { depth = DEPTHS.mask, opening(),
  area "cover" { size = { 6000, 3000 }, hit = true },
  texture "ClickRect_Tex" { picture = "guide_frame", mode = "Sliced", border = { 30, 30, 30, 30 }, size = { 92, 92 }, depth = 2,
    texture "dark" { picture = "guide_dark", size = { 3000, 1700 }, depth = 1 },
    texture "ClickBtn_Tex" { size = { 256, 104 }, hit = true, depth = 3 },
  },
}

local function award(name, x)
  return node(name) { at = { x, -10 }, sprite "award_spr" { picture = "well", size = { 150, 160 },
    sprite "glow" { picture = "glow", size = { 160, 150 }, color = palette.gold, alpha = 0.6 },
    sprite "award_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_310", mode = "Simple", size = { 96, 96 }, at = { 0, 16 } },
    label "award_num_lab" { style = "gold", fontSize = 32, text = "10", at = { 0, -56 } },
  } }
end

local finish = panel { depth = DEPTHS.question, opening "window",
  backdrop {},
  texture "rays" { picture = "level_rays", size = { 1500, 1500 }, color = palette.gold, alpha = 0.35, spinning(40) },
  dialog "window" { size = { 820, 460 }, at = { 50, 0 }, title = "新手毕业礼" },
  guide("cheer", { -330, -20 }, 1.75),
  label "mry_Speak_Box_Label" { style = "caption", fontSize = 24, size = { 580, 84 }, at = { 130, 128 } },
  award("award_0", 40), award("award_1", 220),
  sprite "guide_btn_lqjl" { picture = "button_orange", size = { 270, 86 }, hit = true, at = { 130, -158 }, pulsing(1.05, 0.5),
    component "UISubmitButton" {},
    label "Label" { style = "caption", fontSize = 36, text = "领取奖励", effectColor = art.glosses.orange[4], at = { 0, 4 } } },
}

-- Its tip is at the panel's origin. It points down, since most controls are at the bottom.
local finger = panel { depth = DEPTHS.finger,
  sprite "ripple" { picture = "circle", size = { 60, 60 }, color = palette.gold, alpha = 0.6,
    component "ScaleTween" { from = { 0.3, 0.3, 1 }, to = { 1.8, 1.8, 1 }, duration = 0.9, style = "Loop" },
    component "AlphaTween" { from = 0.7, to = 0, duration = 0.9, style = "Loop" } },
  sprite "hand" { atlas = "Tutorial", picture = "finger", mode = "Simple", flip = "Vertically", size = { 108, 124 }, pivot = "BottomLeft", at = { -30, -4 }, depth = 1,
    component "PositionTween" { from = { -20, 16, 0 }, to = { -30, -4, 0 }, duration = 0.45, style = "PingPong", method = "EaseInOut" } },
}

local hand = art.svg(108, 124, art.down("skin", { "#ffe9d2", "#ffc79a" }) .. art.down("cuff", art.glosses.blue) .. art.fill [[
  <g transform="rotate(-18 40 60)" stroke="$bronze" stroke-width="3.5" stroke-linejoin="round">
    <path d="M34 14Q34 4 42 4T50 14V48Q52 42 60 44T67 54Q70 49 77 52T83 62Q88 60 91 65T92 78Q92 100 76 106H48Q38 104 30 88L18 66Q16 58 23 57T34 66Z" fill="url(#skin)"/>
    <path d="M44 104H82L84 120H42Z" fill="url(#cuff)"/><path d="M50 48V62M67 54V66M83 62V72" fill="none" stroke-width="2.5"/></g>]])

-- The sea shines through an oval, which is wide enough for the widest control.
local dark = art.svg(750, 425, ([[<defs><radialGradient id="hole" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="60" gradientTransform="translate(375 212.5) scale(1 0.62)">
  <stop offset="0" stop-color="%s" stop-opacity="0"/><stop offset="0.62" stop-color="%s" stop-opacity="0"/><stop offset="1" stop-color="%s" stop-opacity="0.68"/></radialGradient></defs>
  <rect width="750" height="425" fill="url(#hole)"/>]]):format(palette.night, palette.night, palette.night))

-- She speaks in bubbles: a run of short notes that rise and fall.
local function voice(seed, count)
  return { length = count * 0.085 + 0.4, effects = "reverb 30", notes = each(count, function(i)
    local pitch = 620 + (i * seed * 97 % 7) * 62 + (i == count and 160 or 0)
    return { (i - 1) * 0.085, ("synth 0.09 sine %d/%d fade q 0.01 0.09 0.05"):format(pitch, pitch + (i * seed % 3 - 1) * 130), i % 5 == 4 and 0.04 or 0.2 }
  end) }
end

local files = {
  ["NewUserGuide_WelcomePanel.prefab"] = welcome,
  ["NewUserGuide_DialogPanel.prefab"] = speech,
  ["NewUserGuide_GuideClickPanel.prefab"] = mask,
  ["NewUserGuide_FinishPanel.prefab"] = finish,
  ["NewUserGuide_FingerPanel.prefab"] = finger,
  ["figure_guide.atlas"] = rig.atlas(mate, 2.2),
  ["Tutorial.atlas"] = { finger = hand,
    guide_bubble = art.svg(160, 120, art.fill [[<path d="M50 6H140Q154 6 154 24V92Q154 112 136 112H50Q32 112 32 92V74L6 62L32 50V24Q32 6 50 6Z" fill="#fff" stroke="$lagoon" stroke-width="5" stroke-linejoin="round"/>]], "50 30 24 40") },
  ["guide_frame.svg"] = art.svg(96, 96, art.blur("soft", 4) .. art.fill [[<rect x="9" y="9" width="78" height="78" rx="20" fill="none" stroke="$gold" stroke-width="9" filter="url(#soft)"/>
    <rect x="9" y="9" width="78" height="78" rx="20" fill="none" stroke="$cream" stroke-width="4"/>]]),
  ["guide_dark.svg"] = dark,
}
for i, length in ipairs { 16, 14, 18, 20, 22, 16 } do files[("NewerGuide_%d.ogg.sound"):format(i - 1)] = voice(i + 2, length) end
return files
