-- The effects of the big hands, and the panel that plays them.

local ddz = require "ddz"
local tile = require "tile_art"
local track = ddz.track

-- The police car comes at the same time as the show of a big hand.
local BEHIND_THE_OTHERS = -1

local function smoke(name, fields, spec)
  return ddz.particles(name, merge({ sprite = "smoke", life = { 0.5, 0.9 }, size = { 40, 70 }, rotation = { 0, 360 }, sizeOverLife = { 0.5, 1.5 },
    alphaOverLife = { 0.8, 0 } }, fields), spec)
end

local function trail(name, place, direction)
  return smoke(name, { loop = true, rate = 40, direction = direction, spread = 24, speed = { 260, 420 } }, { at = place })
end

local function siren(name, x, colour, from, to)
  return sprite(name) { picture = "glow", size = { 240, 240 }, color = colour, at = { x, 80 }, depth = BEHIND_THE_OTHERS,
    component "AlphaTween" { from = from, to = to, duration = 0.14, style = "PingPong" } }
end

local rocket = node "huojian" {
  component "SkeletonPlayer" { clips = { { name = "huojian", length = 2, tracks = {
    track("ship", "position.y", { { 0, -520 }, { 0.4, -70 }, { 1, -50 }, { 1.7, 800 } }),
    track("ship", "position.x", each(15, function(i) return { 0.35 + i * 0.045, i < 15 and i % 2 * 8 - 4 or 0 } end)),
    track("ship/flame", "scale", { { 0, 0.6 }, { 0.8, 0.8 }, { 1.1, 1.7 } }),
    track("light", "alpha", { { 0, 0 }, { 0.6, 0.9 }, { 1.3, 0.9 }, { 1.9, 0 } }),
  } } } },
  ddz.rays("light", 820),
  smoke("cloud", { startDelay = 0.35, duration = 0.9, rate = 60, direction = 90, spread = 200, speed = { 120, 380 }, drag = 1.2, size = { 70, 130 } },
    { at = { 0, -250 }, component "UIWidget" {} }),
  node "ship" {
    ddz.sprite "flame" { picture = "flame", pivot = "Top", at = { 0, -124 } },
    ddz.sprite "hull" { picture = "rocket" },
  },
}

return {
  ["eff_jingche.prefab"] = ddz.root {
    trail("exhaust", { -220, -60 }, 180),
    siren("red", -30, "#ff3020", 0.1, 1), siren("blue", 30, "#40b0ff", 1, 0.1),
    ddz.sprite "car" { picture = "police_car", depth = BEHIND_THE_OTHERS, tile.looping { tile.swaying("position.y", 0, 6, 0.2) } },
  },
  ["eff_zhadan.prefab"] = ddz.root { ddz.sprite "bomb" { picture = "bomb" } },
  ["eff_cjzhadan.prefab"] = ddz.root {
    trail("trail", { 0, 90 }, 90),
    sprite "heat" { picture = "glow", size = { 460, 460 }, color = "#ff7a2a" },
    ddz.sprite "bomb" { picture = "super_bomb", times = 1.6, pulsing(1.12, 0.12) },
  },
  -- It ends invisible, since nothing hides it after a super bomb.
  ["eff_zhadan_boom.prefab"] = ddz.root {
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "boom", tracks = {
      track("blast", "scale", { { 0, 0.3 }, { 0.14, 1 }, { 0.5, 1.2 } }, "OutQuad"),
      track("blast", "alpha", { { 0, 1 }, { 0.28, 1 }, { 0.5, 0 } }),
      track("flash", "alpha", { { 0, 0.9 }, { 0.45, 0 } }),
    } } } },
    sprite "flash" { picture = "glow", size = { 1500, 1100 }, color = "#ffd890", at = { 0, -100 } },
    smoke("cloud", { bursts = { { count = 18 } }, speed = { 380, 620 }, drag = 3, life = { 0.4, 0.5 }, size = { 90, 140 }, startColor = "#ffb070" },
      { at = { 0, -100 }, component "UIWidget" {} }),
    ddz.sprite "blast" { picture = "blast", times = 1.7, at = { 0, -100 },
      ddz.sparkles("sparks", { loop = false, bursts = { { count = 36 } }, speed = { 400, 900 }, life = { 0.3, 0.5 }, size = { 30, 60 } }) },
  },

  ["KXDDZ_GameEffPanel.prefab"] = panel { depth = 30, component "AudioSource" {},
    ddz.side("left", "Left"), ddz.side("right", "Right"), ddz.side("top", "Top"), ddz.side("bottom", "Bottom"), ddz.side("middle", "Center"),
    texture "Texture" { picture = "ddz_dim", size = { 2, 2 }, alpha = 0 },
    texture "huoche" { picture = "ddz_train_1", size = { 1024, 240 } },
    texture "doublehuoche" { picture = "ddz_train_2", size = { 1024, 240 } },
    ddz.sprite "feiji" { picture = "plane", trail("trail", { 200, 0 }, 0) },
    ddz.sprite "bomp" { picture = "bomb", spinning(0.5) },
    rocket,
    ddz.sprite "x2Spr" { picture = "times_2", at = { 0, 60 }, depth = 1, ddz.popping(3, true) },
    ddz.sprite "x4Spr" { picture = "times_4", at = { 0, 60 }, depth = 1, component "TweenGroup" {},
      ddz.tween("ScaleTween", { from = { 3, 3, 1 }, duration = 0.5, method = "BounceOut" }),
      ddz.tween("AlphaTween", { to = 0, delay = 1.15, duration = 0.3 }) },
  },
}
