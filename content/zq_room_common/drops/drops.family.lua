-- What comes out of a dead fish: coins, their bursts, the rising number, and items.

local UI_LAYER = 5
local BURST_SECONDS = 1
local TINTS = { gold = palette.gold, silver = palette.foam, match = palette.kelp, energy = palette.violet }

local files = {}

local function picture(name, width, fields)
  return component("SpriteRenderer", merge({ atlas = "Drops_atlas", sprite = name, size = { width, 0 } }, fields))
end
local function light(name, width, colour, fields) return picture(name, width, merge({ blend = "Additive", color = colour }, fields)) end
local function particles(name, fields) return component("ParticleSystem", merge({ atlas = "Drops_atlas", sprite = name }, fields)) end
local function glints(colour, fields)
  return particles("glint", merge({ blend = "Additive", palette = { "#ffffff", colour }, spin = { -200, 200 }, sizeOverLife = { 0.3, 1, 0.6, 0 } }, fields))
end

for number, metal in pairs { [2] = "silver", [3] = "gold", [4] = "match", [5] = "energy" } do
  files[("gold_%d.prefab"):format(number)] = node { layer = UI_LAYER,
    node "halo" { picture("glow", 92, { color = TINTS[metal] .. "b0", sortingOrder = 1 }) },
    node "coin" { rotation = -12, picture(metal .. "_", 46, { framesPerSecond = 22, sortingOrder = 2 }) },
  }
end

-- A flash, a ring and a fountain of coins; `size` is 1 for the smallest.
local function burst(metal, size)
  local tint, reach = TINTS[metal], 0.6 + 0.4 * size
  return node { layer = UI_LAYER,
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", wrap = "Hold", tracks = {
      { path = "flash", property = "alpha", keys = { { 0, 1 }, { 0.4, 0 } } },
      { path = "rays", property = "scale", ease = "OutCubic", keys = { { 0, 0.2 }, { 0.4, 1 }, { BURST_SECONDS, 1.1 } } },
      { path = "rays", property = "rotation.z", keys = { { 0, 0 }, { BURST_SECONDS, -50 } } },
      { path = "rays", property = "alpha", keys = { { 0, 1 }, { 0.35, 0.9 }, { 0.85, 0 } } },
      { path = "ring", property = "scale", ease = "OutCubic", keys = { { 0, 0.1 }, { 0.55, 1 } } },
      { path = "ring", property = "alpha", keys = { { 0, 1 }, { 0.2, 1 }, { 0.55, 0 } } },
    } } } },
    size >= 3 and node "zp" { component "Skarn_CameraShake" { Duration = 0.5, Magnitude = size * 0.1 } },
    node "rays" { picture("rays", 380 * reach, { color = tint }) },
    node "flash" { light("glow", 300 * reach, palette.amber) },
    node "ring" { picture("ring", 340 * reach, { color = tint }) },
    node "coins" { particles(metal .. "_", { sortingOrder = 2, duration = 0.2, bursts = { { 0, 12 * size }, { 0.12, 7 * size } }, life = { 0.6, 0.82 },
      speed = { 220 * reach, 620 * reach }, drag = 3, gravity = { 0, -420 }, size = { 26, 44 }, rotation = { -60, 60 }, framesPerSecond = 26,
      randomFrame = true, sizeOverLife = { 0.5, 1, 1, 1, 0.7 }, alphaOverLife = { 1, 1, 1, 1, 0 } }) },
    node "glints" { glints(tint, { sortingOrder = 3, duration = 0.45, rate = 45 * size, radius = { 20, 130 * reach }, speed = { 30, 140 },
      life = { 0.3, 0.5 }, size = { 24, 52 } }) },
  }
end

for size = 1, 3 do
  files[("eff_jinbi_baochu_0%d.prefab"):format(size)] = burst("gold", size)
  files[("eff_jinbi_baochu_%d_magic.prefab"):format(size)] = burst("energy", size)
  files[("eff_jinbi_burst_%d.prefab"):format(size)] = burst("gold", size + 1)
end
files["eff_jinbi_baochu_05.prefab"] = burst("gold", 5)
files["eff_jinbi_baochu_dead.prefab"] = burst("gold", 4)

local NUMBER_COLOURS = { -- top, bottom, rim
  { "#fffbe0", "#ffae1a", "#6b2a02" }, { "#ffffff", "#9db4d2", "#1d2b48" }, { "#fbefff", "#b06bff", "#2c0d5e" },
}
for kind, colours in ipairs(NUMBER_COLOURS) do
  files[("gold_num_%d.prefab"):format(kind)] = label { layer = UI_LAYER, style = "gold", fontSize = 38, effectDistance = { 2, 2 },
    gradientTop = colours[1], gradientBottom = colours[2], effectColor = colours[3],
    component "PositionTween" { duration = 2.4, method = "EaseOut", enabled = false }, -- outlasts the latest fade
    component "AlphaTween" { to = 0, duration = 0.4, enabled = false },
    component "ScaleTween" { duration = 0.35, enabled = false, curve = { keys = { { 0, 0 }, { 0.4, 1.35 }, { 0.75, 0.95 }, { 1, 1 } } } },
  }
end

local function item()
  return sprite { layer = UI_LAYER, atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_1", mode = "Simple", size = { 90, 90 }, depth = 5,
    label "skill_lab" { style = "caption", at = { 26, -28 }, depth = 6, active = false },
  }
end
files["prop.prefab"] = item()
files["prop_2.prefab"] = item()

-- Behind the picture that it is put under.
files["effect_zhiyuan_tixing.prefab"] = node { layer = UI_LAYER,
  node "rays" { picture("rays", 190, { color = palette.gold, sortingOrder = -1 }), spinning(4) },
  node "glints" { glints(palette.cream, { loop = true, rate = 6, radius = { 15, 50 }, speed = { 5, 20 }, life = { 0.4, 0.6 }, size = { 18, 32 } }) },
}

files["Illustrated.prefab"] = sprite { layer = UI_LAYER, atlas = "Drops", picture = "Illustration_yuban0", mode = "Simple", size = { 108, 140 }, depth = 5,
  sprite "fish_icn" { mode = "Simple", size = { 88, 72 }, at = { 0, 14 }, depth = 6 },
  label "card_name" { style = "caption", fontSize = 18, size = { 90, 24 }, at = { 0, -45 }, depth = 6 },
}

-- For rewards that fly over open dialogs.
files["ZQ_DropInUIPanel.prefab"] = panel { depth = 199 }

return files
