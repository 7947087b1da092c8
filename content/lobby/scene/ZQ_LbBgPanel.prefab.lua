-- The sea behind the lobby. Its creatures swim on while the scenery changes between its two moods.

local tile = require "tile_art"
local looping, swaying = tile.looping, tile.swaying

-- From back to front.
local SCENERY, DISTANCE, LIGHT, SWIMMERS, KELP, REEF, BUBBLES, VEIL, MASK = 1, 2, 3, 4, 5, 6, 7, 8, 9

local function picture(name, order, fields)
  return component("SpriteRenderer", merge({ texture = "lobby_" .. name .. "_png", sortingOrder = order }, fields))
end

local function shafts(alpha)
  return each({ { -430, -20, 150 }, { -260, -11, 260 }, { -90, -2, 170 }, { 70, 9, 300 }, { 270, 19, 170 }, { 430, 28, 230 } }, function(shaft, i)
    local x, lean, width = table.unpack(shaft)
    local seconds, bright = 7 + i * 1.3, i % 2 == 0
    return node("shaft_" .. i) { at = { x, 410 }, rotation = lean,
      picture("shaft", LIGHT, { size = { width, 760 }, pivot = { 0.5, 1 }, blend = "Additive", color = "#a8ecff" }),
      looping { swaying("rotation.z", lean - 2, lean + 2, seconds),
                swaying("alpha", bright and alpha or alpha / 3, bright and alpha / 3 or alpha, seconds) },
    }
  end)
end

local function mood(name, scenery, light, veil)
  return node(name) {
    picture(scenery, SCENERY, { size = { 1280, 720 }, ripple = 0.0025, waveLength = 0.3, waveSpeed = 0.18 }),
    shafts(light),
    node "caustics" { at = { 0, -300 },
      picture("caustics", LIGHT, { size = { 1200, 150 }, blend = "Additive", color = ("#bff6ff%02x"):format(math.floor(light * 330)),
                                   ripple = 0.04, waveLength = 0.16, waveSpeed = 0.3 }) },
    veil and node "veil" { picture("vignette", VEIL, { size = { 1280, 720 } }) },
  }
end

-- Crosses the screen again and again, having come `share` of its way at the start. `heading` is 1 or -1.
local function crossing(name, y, heading, seconds, share, body)
  local reach = 950 * heading
  local x, left = reach * (2 * share - 1), seconds * (1 - share)
  return node(name) { at = { x, y }, scale = { heading, 1 },
    looping { { property = "position.x", keys = { { 0, x }, { left, reach }, { left + 0.001, -reach }, { seconds, x } } } },
    node "drift" { looping { swaying("position.y", -14, 14, seconds / 7) }, body },
  }
end

local function school(kind, count, width, order, color)
  return each(count, function(i)
    local angle, distance = i * 2.4, width * 0.62 * math.sqrt(i)
    return node("fish_" .. i) { at = { 1.7 * distance * math.cos(angle), 0.6 * distance * math.sin(angle) },
      picture(kind, order, { size = { width * (0.8 + i % 3 * 0.12), 0 }, color = color, wave = 0.12, waveSpeed = 1.5 + i % 4 * 0.2, wavePhase = i * 0.37 }) }
  end)
end

local function jellyfish(place, i)
  local x, y, length = table.unpack(place)
  return node("jellyfish_" .. i) { at = { x, y }, looping { swaying("position.y", y - 26, y + 26, 7 + 2 * i) },
    picture("jellyfish", SWIMMERS, { size = { length, 0 }, turn = 70 + 12 * i, color = "#ffffffc0", wave = 0.09, waveLength = 0.6, waveSpeed = 0.45 }) }
end

local function kelp(place, i)
  return node("kelp_" .. i) { at = { place[1], place[2] / 2 - 350 },
    picture("kelp", KELP, { size = { place[2], 0 }, turn = -90, flipY = i % 2 == 0, wave = 0.2, stiffness = 0.1, waveLength = 0.9,
                            waveSpeed = 0.2 + i * 0.015, wavePhase = i * 0.3 }) }
end

local function bubbles(name, x, width, rate, size)
  return node(name) { at = { x, -340 },
    component "ParticleSystem" { atlas = "Common_atlas", sprite = "bubble", sortingOrder = BUBBLES, loop = true, prewarm = true, duration = 10,
      rate = rate, area = { width, 10 }, spread = 12, speed = { 35, 75 }, gravity = { 0, 5 }, life = { 6, 9 }, size = size,
      sizeOverLife = { 0.6, 1.2 }, alphaOverLife = { 0, 0.8, 0.7, 0.6, 0 } } }
end

return panel { depth = -10,
  component "ClipPlayer" { clips = { { name = "eff_LbBg_cx", tracks = {
    { path = "sea", property = "scale", ease = "OutCubic", keys = { { 0, 1.05 }, { 0.6, 1 } } },
    { path = "mask", property = "alpha", ease = "OutQuad", keys = { { 0, 0.5 }, { 0.45, 0 } } },
  } } } },

  node "sea" {
    mood("vemo_bg0", "sea", 0.34),
    mood("vemo_bg1", "sea_dim", 0.2, true),

    crossing("whale", 170, -1, 110, 0.32, picture("whale", DISTANCE, { size = { 380, 0 }, color = "#0a3a8c58", wave = 0.07, waveLength = 1.6, waveSpeed = 0.22 })),
    crossing("far_school", 90, 1, 64, 0.3, school("fish_far", 22, 22, DISTANCE, "#0b3f9470")),
    crossing("silver_school", 10, -1, 48, 0.12, school("fish_far", 14, 26, DISTANCE, "#b5ecff70")),
    crossing("tangs", -90, 1, 38, 0.36, school("fish_tang", 5, 46, SWIMMERS, "#e0f0ff")),
    crossing("clownfish", -205, -1, 45, 0.42, school("fish_clown", 3, 54, SWIMMERS, "#f0f4ff")),
    each({ { -500, 150, 110 }, { -410, 70, 66 }, { 520, 120, 90 } }, jellyfish),

    each({ { -610, 470 }, { -490, 340 }, { -290, 200 }, { 250, 170 }, { 470, 330 }, { 620, 450 } }, kelp),
    node "reef_left" { at = { -400, -150 }, picture("reef_left", REEF, { size = { 480, 420 } }) },
    node "reef_right" { at = { 400, -150 }, picture("reef_right", REEF, { size = { 480, 420 } }) },
    node "glitter" { at = { 360, -250 },
      component "ParticleSystem" { sortingOrder = BUBBLES, blend = "Additive", startColor = palette.cream, loop = true, rate = 5, area = { 100, 30 },
        spread = 50, speed = { 6, 24 }, life = { 0.8, 1.8 }, size = { 8, 20 }, alphaOverLife = { 0, 1, 0 } } },

    bubbles("bubbles", 0, 1280, 2, { 6, 16 }),
    bubbles("spring_left", -450, 24, 1.5, { 8, 26 }),
    bubbles("spring_right", 500, 24, 1.2, { 8, 24 }),
    node "plankton" {
      component "ParticleSystem" { sortingOrder = BUBBLES, blend = "Additive", startColor = "#bff6ff", loop = true, prewarm = true, duration = 8, rate = 7,
        area = { 1280, 720 }, speed = { 3, 10 }, life = { 4, 8 }, size = { 4, 10 }, alphaOverLife = { 0, 0.6, 0 } } },
  },
  backdrop "mask" { color = palette.deep, hit = false, depth = MASK },
}
