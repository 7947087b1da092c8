-- The panel on which a bride is picked, and which counts up what she throws. Its timelines run beside those of the show.

local endings = require "endings"
local ink = require "ink"
local wedding = require "wedding"

local PICK_SECONDS, CLOSING = 24, 3
local VEILS = { "#e8283c", "#ff5a96", "#a04ae0", "#f0931a" }
local PLACES = { -390, -150, 90, 390 } -- under the lights of the show
local Y, HEIGHT = 44, 300

local own = spritesOf "PigPick"
local function particles(name, fields, spec) return node(name) { active = false, component "UIWidget" { depth = 30 }, component("ParticleSystem", fields), spec } end

local pictures, sizes = {}, {}
for i, colour in ipairs(VEILS) do
  local picture, _, _, width, height = ink.picture(wedding.veiled(colour), 1.2)
  pictures["bride_" .. i], sizes[i] = picture, { HEIGHT * width / height, HEIGHT }
end
pictures.petal = (ink.picture(ink.solid(ink.even "0,-16! 10,-6 9,8 0,14", "#ff9ac0"), 2))
pictures.finger = (ink.picture(ink.metal(ink.oval(0, 0, 46), ink.GOLD) .. ink.solid(ink.oval(0, 0, 36), wedding.RED) .. ink.text(0, 0, 44, "选", "#ffe98f"), 1.4))

local function shown(path, from, to) return { type = "SwitchTrack", name = path, binding = path, clips = { { start = from, duration = to - from } }, markers = {} } end

local timelines = merge({ { duration = PICK_SECONDS, tracks = { shown("root/choices", 0, PICK_SECONDS), shown("root/count", 0, PICK_SECONDS) } } }, each(endings, function(ending)
  return { duration = ending.seconds + CLOSING, tracks = { shown("root/gold", 1.2, ending.seconds + CLOSING) } }
end))

local function choice(i)
  local grand = i == #VEILS and 1.12 or 1
  return pictureButton("zbj_btn_xt_" .. i) { atlas = "PigPick", picture = "bride_" .. i, mode = "Simple", size = { sizes[i][1] * grand, sizes[i][2] * grand }, hit = { 210, HEIGHT }, at = { PLACES[i], Y }, depth = 4,
    component "PositionTween" { from = { PLACES[i], Y - 5, 0 }, to = { PLACES[i], Y + 9, 0 }, duration = 0.7 + i * 0.08, style = "PingPong", method = "EaseInOut" } }
end

-- Its class puts the cover that keeps presses from the room right below it. An open window stays above both.
local pick = panel { depth = 42,
  component "TimelinePlayer" { timeline = timelines[1] }, component "PlayableAssetList" { mPlayableAsset = timelines },
  area "root" { size = { 1280, 720 },
    panel "choices" { depth = 43, active = false, component "UIUnasked" {}, each(#VEILS, choice) },
    node "count" { at = { 0, 232 }, active = false,
      sprite "ribbon" { atlas = "Wins", picture = "ribbon", size = { 560, 96 }, depth = 2 },
      label "hint" { style = "caption", text = "点选一位新娘", fontSize = 34, at = { -52, 8 }, size = { 280, 50 }, maxLines = 1, depth = 3 },
      label "labCd" { style = "gold", text = "18s", fontSize = 44, at = { 150, 8 }, size = { 110, 56 }, maxLines = 1, depth = 3, gradientTop = "#ffffff" } },
    node "gold" { at = { 0, -214 }, scale = { 0.7, 0.7 }, active = false,
      component "ClipPlayer" { clips = {
        { name = "zhubajie_small_combo", wrap = "Loop", tracks = { track("", "scale", { { 0, 0.7, 0.7, 1 }, { 0.07, 0.82, 0.82, 1 }, { 0.22, 0.7, 0.7, 1 } }, "OutQuad") } },
        { name = "zhubajie_xs", tracks = { track("", "scale", { { 0, 0.7, 0.7, 1 }, { 0.15, 0.85, 0.85, 1 }, { 0.6, 0, 0, 1 } }, "InQuad") } },
      } },
      component "ScaleTween" { enabled = false }, component "PositionTween" { enabled = false },
      sprite "glow" { picture = "glow", size = { 900, 300 }, color = palette.gold, alpha = 0.7, depth = 8 },
      sprite "ribbon" { atlas = "Wins", picture = "ribbon", size = { 700, 150 }, depth = 9 },
      label "labGold" { style = "gold", text = "0", fontSize = 84, size = { 480, 116 }, maxLines = 1, at = { 0, 10 }, depth = 10, gradientTop = "#ffffff", effectColor = palette.night, effectDistance = { 4, 4 },
        component "ClipPlayer" { clips = { { name = "zhubajie_js", tracks = { track("", "scale", { { 0, 1.25, 1.25, 1 }, { 0.3, 1, 1, 1 } }, "OutBack") } } } } },
    },
    particles("eff_huaban", { atlas = "PigPick_atlas", sprite = "petal", blend = "Alpha", loop = true, rate = 11, bursts = { { 0, 70 } }, area = { 1400, 760 }, direction = -110, spread = 30, speed = { 60, 190 }, life = { 2.4, 4 }, size = { 18, 40 }, rotation = { 0, 360 }, spin = { -120, 120 }, alphaOverLife = { 0, 1, 1, 0 } }),
    particles("eff_gold", { atlas = "Drops_atlas", sprite = "gold_", blend = "Alpha", bursts = { { 0, 22 } }, direction = 90, spread = 160, speed = { 180, 560 }, gravity = { 0, -900 }, life = { 0.7, 1.1 }, size = { 28, 50 }, framesPerSecond = 22, randomFrame = true, alphaOverLife = { 1, 1, 0 } }),
    -- It is stamped on the bride, and gone when she is unveiled.
    panel "eff_dianji" { depth = 44, active = false, own("mark", "finger", { 110, 110 }, { at = { 0, -30 }, depth = 2,
      component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", wrap = "Hold", tracks = { track("", "scale", { { 0, 2.4, 2.4, 1 }, { 0.25, 1, 1, 1 } }, "OutBack"), track("", "alpha", { { 0, 0 }, { 0.1, 1 }, { 1.2, 1 }, { 1.45, 0 } }) } } } } }) },
  },
}

return { ["ZQ_ZhuBaJiePanel.prefab"] = pick, ["PigPick.atlas"] = pictures }
