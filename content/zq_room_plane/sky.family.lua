-- The two skies of the plane room, with the land far below: islands by day, and a harbour town at dusk. One template
-- serves both, and the game gives its second copy the second picture.
local art, layers, s, scenery = require "art", require "layers", require "seabed", require "scenery"
local at, box, chance, disc, line, pick, shape, times = s.at, s.box, s.chance, s.disc, s.line, s.pick, s.shape, s.times
s.seed(11)

local SIZE = { 12.4, 6.98 } -- the room scales it by 5/3, and the camera looks at it a little above its middle

-- `tones` are its sunlit top, its middle and its shade.
local function cloud(width, height, tones)
  local puffs = each(math.ceil(width * height / 420) + 6, function()
    local x, y = s.polar(chance(0, 7), math.sqrt(chance(0, 1)))
    return { x * width, y * height, chance(22, 46) * (1.25 - 0.5 * math.abs(x)) }
  end)
  local function layer(colour, shift, share) return times(puffs, function(puff) return disc(puff[1] - shift, puff[2] - shift * 1.5, puff[3] * share, colour) end) end
  return layer(tones[3], 0, 1) .. layer(tones[2], 4, 0.86) .. s.faint(0.85, layer(tones[1], 9, 0.56))
end

local function cloudBanks(tones)
  return s.raised(scenery.rim(0.72, function(area) return at(area[1], area[2], cloud(area[3], area[4], tones)) end))
end

local function waves(colour)
  return s.scatter(scenery.WHOLE, 260, function() return line("M0 0q5 -4 10 0t10 0", colour, 1.5, chance(0.1, 0.3)) end)
end

local function island(area, sand, green, surf)
  local inland = { area[1], area[2], area[3] * 0.62, area[4] * 0.58 }
  return scenery.land(area, sand, surf) .. at(area[1], area[2], shape(s.blob(area[4] * 0.7, 11, 0.2), green[2]))
    .. s.scatter(inland, area[3] * area[4] // 70, function()
      local radius = chance(6, 13)
      return disc(2, 3, radius, green[3]) .. disc(0, 0, radius, green[2]) .. disc(-2, -2, radius * 0.55, green[1], 0.8)
    end)
end

local function runway(lamp)
  return shape(box(250, 30), "#48506a") .. line(times(7, function(i) return ("M%d 0h14"):format(i * 30 - 127) end), "#fff", 2.5, 0.8)
    .. times(11, function(i) return scenery.light(i * 24 - 144, -16, 7, lamp, 1) .. scenery.light(i * 24 - 144, 16, 7, lamp, 1) end)
end

local function ship(deck)
  return line("M-26 -5L-110 -20M-26 5L-110 20", "#fff", 3, 0.25) .. shape("M34 0L16 -9H-30V9H16Z", deck) .. at(-6, 0, shape(box(22, 10), "#f0f4ff")) .. disc(-6, 0, 3, "#e0302a")
end

local function town(area)
  return scenery.land(area, { "#5a4a8a", "#3c3470", "#282458" }, "#b898e0") .. s.scatter({ area[1], area[2], area[3] * 0.84, area[4] * 0.84 }, area[3] * area[4] // 170, function()
    return at(0, 0, shape(box(chance(12, 24), chance(10, 18)), pick { "#2a2458", "#6a589c", "#4c4084" }), 20) .. scenery.light(chance(-8, 8), 10, chance(6, 13), pick { "#ffd070", "#ffa050" }, 0.9)
  end)
end

local SAND, GREEN = { "#f0e4b0", "#d8c488", "#6cc8d0" }, { "#8cc868", "#4c9a50", "#28603c" }

local day = s.picture { smooth = true,
  sand = { "#2c84cc", "#2470c0", "#1c58a8", "#184490" }, water = "#a8d8ff", deep = "#4c88d0", light = "#ffffff",
  waves "#ffffff",
  s.faint(0.62, island({ 400, 560, 190, 120 }, SAND, GREEN, "#ffffff") .. at(400, 570, runway "#fff3b0", -18) .. island({ 1180, 300, 130, 84 }, SAND, GREEN, "#ffffff")
    .. island({ 1010, 640, 56, 50 }, SAND, GREEN, "#ffffff") .. at(760, 300, ship "#8090a8", 20) .. at(1290, 560, ship "#c86a4a", -140, 0.8)),
  cloudBanks { "#ffffff", "#e4f0ff", "#a4c0e8" },
}

local dusk = s.picture { smooth = true,
  sand = { "#6a4898", "#503c8c", "#382c74", "#241c58" }, water = "#c878a8", deep = "#301860", light = "#ffb070",
  scenery.light(620, 330, 520, "#ff9050", 0.4), waves "#ffc890",
  s.faint(0.8, town { 1300, 640, 380, 230 } .. at(1180, 600, runway "#70e0ff", 20) .. town { 260, 230, 210, 130 } .. at(720, 560, ship "#30285c", -30) .. at(860, 250, ship "#30285c", 160, 0.8)),
  cloudBanks { "#ffe0b8", "#f8a8a0", "#9868b0" },
}

local function passing(name, fields)
  return node(name) { component("ParticleSystem", merge({ plane = "XY", sortingOrder = 1, loop = true, prewarm = true, area = SIZE, direction = 200, spread = 0 }, fields)) }
end

return {
  ["tex_bg_11.svg"] = day,
  ["tex_bg_11_1.jpg.svg"] = dusk,
  ["bg_11_cloud.svg"] = art.svg(420, 240, art.blur("mist", 9) .. '<g filter="url(#mist)">' .. at(210, 120, cloud(130, 44, { "#fff", "#fff", "#d8e4ff" })) .. "</g>"),
  ["bg_11.prefab"] = node { layer = layers.GameScene, rotation = { 60, 0, 0 },
    component "SpriteRenderer" { texture = "tex_bg_11_png", size = SIZE, pivot = { 0.5, 0.46 } },
    passing("clouds", { texture = "bg_11_cloud_png", rate = 0.7, speed = { 0.35, 0.7 }, life = { 7, 10 }, size = { 2, 3.6 }, alphaOverLife = { 0, 0.3, 0.3, 0 } }),
    -- Gusts, for a script to show.
    node "eff" { each(2, function(i)
      return passing("bg_11_bw_" .. i, { rate = 5, speed = { 4 * i, 6 * i }, life = { 0.4, 0.8 }, size = { 0.03, 0.05 }, stretch = 30, alignToMotion = true, alphaOverLife = { 0, 0.5, 0 } })
    end) },
  },
}
