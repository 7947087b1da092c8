-- The reef behind the logo, which the loading screen and the login share.

local title = {}

local SCREEN = { 1280, 720 }
local UI_LAYER = 5

-- A whole interface: its root, and a camera with the items below it. depth; layer; camera: its name.
function title.interface(spec)
  local items, fields = splitSpec(spec)
  local layer = items.layer or UI_LAYER
  return node { layer = layer, component "UIRoot" {},
    node(fields.camera or "UICamera", merge({ component "Camera" {
      orthographic = true, orthographicSize = 1, nearClipPlane = -10, farClipPlane = 10, depth = fields.depth, cullingMask = 1 << layer,
    } }, items)),
  }
end

local function swaying(from, to, seconds)
  return component "RotationTween" { from = { 0, 0, from }, to = { 0, 0, to }, duration = seconds, style = "PingPong", method = "EaseInOut" }
end

local function drifting(from, to, seconds, style)
  return component "PositionTween" {
    from = vec3(from), to = vec3(to), duration = seconds, style = style or "PingPong", method = style and "Linear" or "EaseInOut" }
end

local function picture(key, fields) return component("SpriteRenderer", merge({ texture = key .. "_png" }, fields)) end

local function sunlight()
  return each({ { -20, -6, 7, 0.3 }, { 12, -2, 9.5, 0.24 } }, function(fan, i)
    return node("light_" .. i) { at = { 0, 470 }, swaying(fan[1], fan[2], fan[3]),
      picture("title_rays", { size = { 1700, 950 }, pivot = { 0.5, 1 }, blend = "Additive", flipX = i == 2, color = { 0.7, 0.95, 1, fan[4] } }) }
  end)
end

local function bubbles(name, at, width, rate, sizes)
  return node(name) { at = at, component "ParticleSystem" {
    atlas = "Common_atlas", sprite = "bubble", loop = true, prewarm = true, ignoreTimeScale = true, duration = 10, rate = rate,
    area = { width, 0 }, spread = 16, speed = { 50, 110 }, life = { 6, 9 }, size = sizes, alphaOverLife = { 0, 0.8, 0.7, 0.5, 0 } } }
end

local function motes()
  return node "motes" { component "ParticleSystem" {
    loop = true, prewarm = true, ignoreTimeScale = true, duration = 6, rate = 9, area = SCREEN, speed = { 3, 12 }, life = { 4, 6 },
    size = { 5, 14 }, blend = "Additive", startColor = "#aef0ff", alphaOverLife = { 0, 0.7, 0 } } }
end

-- Crosses the screen again and again, from `start` on; to the left when `start` is at the right.
local function swimmer(name, key, length, start, seconds, fields)
  local leftward = start[1] > 0
  return node(name) { drifting(start, { leftward and -1000 or 1000, start[2] + 30 }, seconds, "Loop"),
    node "body" { scale = { leftward and -1 or 1, 1 }, drifting({ 0, -8 }, { 0, 8 }, 1 + length / 100),
      picture(key, merge({ size = { length, 0 }, wave = 0.05, waveSpeed = 120 / length, stiffness = 0.5 }, fields)) } }
end

local function shoal(name, key, length, start, seconds)
  return each({ { 0, 0 }, { 1.1, 0.55 }, { 1.4, -0.5 }, { 2.5, 0.1 } }, function(place, i)
    local behind = start[1] > 0 and length or -length
    return node(name .. "_" .. i) { at = { place[1] * behind, place[2] * length },
      swimmer("fish", key, length * (1.08 - 0.07 * i), start, seconds, { wavePhase = i / 3 }) }
  end)
end

local function logo()
  return node "logo" { at = { 0, 160 },
    texture "picture" { picture = "title_logo", size = { 720, 330 }, drifting({ 0, -5 }, { 0, 5 }, 2.6) },
    particles("glitter", 0, { loop = true, rate = 3, area = { 520, 130 }, speed = { 0, 0 }, life = { 0.7, 1.2 }, size = { 30, 60 }, spin = { -90, 90 }, sizeOverLife = { 0, 1, 0 } }),
  }
end

-- fish: whether they swim in it.
title.view = named(function(name, spec)
  local ofNode, fields = splitSpec(spec)
  return texture(name, merge({ picture = "title_sea", size = SCREEN,
    fields.fish and swimmer("whale", "title_whale", 420, { 860, 20 }, 70, { wave = 0.04, waveSpeed = 0.25 }),
    area "sun" { sunlight() },
    fields.fish and area "fish" {
      shoal("tang", "title_tang", 78, { -700, -30 }, 26),
      shoal("butterfly", "title_butterfly", 60, { 700, 250 }, 34),
      swimmer("clown", "title_clown", 120, { 720, -130 }, 19),
    },
    area "weeds" { each({ { -560, 400, 5 }, { -470, 290, 3.7 }, { 470, 260, 4.2 }, { 590, 430, 5.6 } }, function(weed, i)
      return node("kelp_" .. i) { at = { weed[1], -370 }, swaying(-4, 4, weed[3] / 2),
        picture("title_kelp", { size = { 0, weed[2] }, pivot = { 0.5, 0 }, flipX = i % 2 == 0 }) }
    end) },
    texture "reef" { picture = "title_reef", size = { 1280, 300 }, at = { 0, -210 },
      motes(), bubbles("bubbles", { 0, -160 }, 1280, 3, { 8, 26 }), bubbles("vent", { -420, -90 }, 30, 2.5, { 10, 36 }) },
    logo(),
  }, ofNode))
end)

-- The small print at the foot of the screen; its label has the given name.
function title.smallPrint(name)
  return {
    sprite "foot" { picture = "white", color = palette.night, alpha = 0.72, size = { SCREEN[1], 48 }, at = { 0, -336 } },
    label(name) { style = "dim", fontSize = 15, at = { 0, -336 }, size = { 1200, 46 } },
  }
end

return title
