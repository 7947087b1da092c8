-- The tank around the pets. It all stands on one far plane, in pixels of the screen; sorting orders put some of it in
-- front of the pets, which have order 0.
local DISTANCE, SCALE = 80, 10
local PIXEL = DISTANCE * 2 / 3 / 720 / SCALE
local SCENERY, LIGHT, FAR_PLANTS, FAR_BUBBLES, NEAR_PLANTS, BANKS, NEAR_BUBBLES, GLASS = -9, -8, -7, -6, 2, 3, 4, 5

local function picture(name, order, fields)
  return component("SpriteRenderer", merge({ texture = name .. "_png", sortingOrder = order }, fields))
end

local function shaft(place, i)
  local x, lean, width = table.unpack(place)
  local seconds = 6 + i * 1.4
  local function swing(property, from, to)
    return { property = property, ease = "InOutSine", keys = { { 0, from }, { seconds / 2, to }, { seconds, from } } }
  end
  return node("shaft_" .. i) { at = { x, 400 },
    picture("lobby_shaft", LIGHT, { size = { width, 720 }, pivot = { 0.5, 1 }, blend = "Additive", color = "#c8f8ff" }),
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "sway", wrap = "Loop", tracks = {
      swing("rotation.z", lean - 2.5, lean + 2.5), swing("alpha", 0.05 + i % 2 * 0.13, 0.18 - i % 2 * 0.13) } } } },
  }
end

-- kind, x and y of the root, height.
local function plants(order, colour, places)
  return each(places, function(place, i)
    local kind, x, y, height = table.unpack(place)
    return node(("plant_%d_%d"):format(order, i)) { at = { x, y + height / 2 },
      picture("fp_plant_" .. kind, order, { size = { height, 0 }, turn = -90, flipY = i % 2 == 0, color = colour, wave = 0.17, stiffness = 0.05,
                                            waveLength = 1.1, waveSpeed = 0.17 + i % 5 * 0.02, wavePhase = i * 0.37 }) }
  end)
end

local function bubbles(name, order, place, width, rate, size)
  return node(name) { at = place,
    component "ParticleSystem" { atlas = "Common_atlas", sprite = "bubble", sortingOrder = order, loop = true, prewarm = true, duration = 9,
      rate = rate, area = { width, 6 }, spread = 9, speed = { 55, 90 }, gravity = { 0, 7 }, life = { 5, 7 }, size = size,
      sizeOverLife = { 0.5, 1.2 }, alphaOverLife = { 0, 0.9, 0.8, 0.7, 0 } } }
end

-- A screen wider than the scenery sees its mirror images on both sides.
local function withMirrorImages(name, order, at, fields)
  return each({ -1280 - at[1], at[1], 1280 - at[1] }, function(x, i)
    return node(("%s_%d"):format(name, i)) { at = { x, at[2] }, picture(name, order, merge({ flipX = i ~= 2 }, fields)) }
  end)
end

return node { at = { 0, 0, DISTANCE }, scale = SCALE,
  node "pixels" { scale = PIXEL,
    withMirrorImages("fp_tank", SCENERY, { 0, 0 }, { size = { 1280, 720 }, ripple = 0.0016, waveLength = 0.3, waveSpeed = 0.2 }),
    node "surface" { at = { 0, 328 }, picture("fp_surface", LIGHT, { size = { 2560, 66 }, tiling = { 4, 1 }, uvScroll = { 0.025, 0 } }) },
    node "surface_back" { at = { 0, 338 }, picture("fp_surface", LIGHT, { size = { 2560, 46 }, tiling = { 6, 1 }, uvScroll = { -0.03, 0 }, color = "#ffffff90" }) },
    each({ { -380, -19, 190 }, { -170, -10, 280 }, { 40, -1, 180 }, { 220, 8, 300 }, { 430, 18, 200 } }, shaft),
    node "caustics" { at = { 0, -276 },
      picture("lobby_caustics", LIGHT, { size = { 1500, 190 }, blend = "Additive", color = "#d8fcff34", ripple = 0.04, waveLength = 0.16, waveSpeed = 0.3 }) },
    plants(FAR_PLANTS, "#c4ecf4", {
      { "ribbons", -590, -215, 380 }, { "green", -520, -215, 290 }, { "red", -150, -200, 170 }, { "ribbons", -190, -196, 220 },
      { "green", 50, -192, 150 }, { "ribbons", 450, -205, 300 }, { "red", 515, -215, 260 }, { "green", 590, -220, 350 } }),
    bubbles("from_the_clam", FAR_BUBBLES, { -80, -225 }, 10, 1.6, { 8, 20 }),
    bubbles("air_stone", FAR_BUBBLES, { 400, -205 }, 16, 7, { 5, 15 }),
    plants(NEAR_PLANTS, "#ffffff", { { "ribbons", -625, -370, 400 }, { "red", -420, -375, 170 }, { "ribbons", 635, -370, 300 }, { "green", 350, -380, 140 } }),
    withMirrorImages("fp_bank_left", BANKS, { -475, -250 }, { size = { 330, 220 } }),
    withMirrorImages("fp_bank_right", BANKS, { 475, -250 }, { size = { 330, 220 } }),
    bubbles("stray", NEAR_BUBBLES, { 0, -330 }, 1240, 0.9, { 8, 22 }),
    node "motes" {
      component "ParticleSystem" { sortingOrder = FAR_BUBBLES, blend = "Additive", startColor = "#d8fcff", loop = true, prewarm = true, duration = 8, rate = 6,
        area = { 1280, 640 }, speed = { 3, 9 }, life = { 4, 8 }, size = { 4, 9 }, alphaOverLife = { 0, 0.6, 0 } } },
    withMirrorImages("fp_glass", GLASS, { 0, 0 }, { size = { 1280, 720 } }),
  },
}
