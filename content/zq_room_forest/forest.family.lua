-- The two backgrounds of the forest, and the effects of the fly snake's coming.
local depth, layers = require "depth", require "layers"
local view, picture = depth.forest, depth.picture

local CENTRE, STONES_FAR = { 800, 545 }, 2
local RUNE_PLACES = { { 590, 455 }, { 1010, 455 }, { 500, 660 }, { 1100, 660 } }
local SNAKE_FIRE = { "#30e0a0", "#40b0ff", "#a0ff70" }

local function runeSize(i) return i > 2 and 126 or 98 end
local function runePicture(name, i, fields) return picture(name .. i, runeSize(i), merge({ pivot = { 0.5, 0.12 } }, fields)) end

-- It goes from "rest" to the `moved` clip and back as its `parameter` says.
local function stone(parameter, moved, shown)
  return {
    component "StateAnimator" {
      clips = { { name = "rest", wrap = "Loop", length = 1, tracks = { { path = "stone", property = "position.y", keys = { { 0, 0 } } },
        { path = "stone", property = "alpha", keys = { { 0, 1 } } } } }, merge(moved, { name = "moved" }) },
      transitions = { { from = "rest", to = "moved", integers = { [parameter] = 1 }, fade = 0.3 }, { from = "moved", to = "rest", integers = { [parameter] = 0 }, fade = 0.3 } },
    },
    node "stone" { shown },
  }
end

local HOVER = { wrap = "PingPong", tracks = { { path = "stone", property = "position.y", ease = "InOutSine", keys = { { 0, 16 }, { 1.2, 34 } } } } }
local SINK = { wrap = "Hold", tracks = { { path = "stone", property = "position.y", ease = "InQuad", keys = { { 0, 0 }, { 1.6, -30 } } },
  { path = "stone", property = "alpha", ease = "InQuad", keys = { { 0, 1 }, { 1.6, 0.2 } } } } }

local function stones()
  return view:put("dongtai", CENTRE[1], CENTRE[2], STONES_FAR, {
    node "yuanpanshitou" { at = { 0, 12 }, stone("bDown", SINK, picture("rune_disc", 340)) },
    node "fuwen" { each(RUNE_PLACES, function(place, i)
      return node("fuwen0" .. i) { at = { place[1] - CENTRE[1], CENTRE[2] - place[2] }, stone("bFly", HOVER, runePicture("rune_stone_", i)) }
    end) },
  })
end

local function glows()
  local ADDED = { blend = "Additive" }
  return node "FX_bg13" {
    node "eff_rune_glow" {
      view:put("Plane00", CENTRE[1], CENTRE[2] - 12, STONES_FAR - 0.02, { picture("rune_glow_0", 340, ADDED), depth.swaying("alpha", 0.5, 1, 0.4) }),
      each(RUNE_PLACES, function(place, i)
        return view:put("Plane0" .. i, place[1], place[2], STONES_FAR - 0.02, { runePicture("rune_glow_", i, ADDED), depth.swaying("alpha", 0.7, 1, 0.9) })
      end),
    },
    node "eff_snake_fire" { each(RUNE_PLACES, function(place, i) return view:put("fire_" .. i, place[1], place[2], STONES_FAR, { depth.flames(SNAKE_FIRE, 80) }) end) },
  }
end

-- The trees are among the fish, which swim behind them and before them.
local function trees(time)
  return each({ 1, -1 }, function(side, i)
    return view:put("tree_" .. i, 800 - side * 550, 450, 1.3, { layer = layers.BottomFish, picture("forest_tree_" .. time, 500, { flipX = side < 0 }) })
  end)
end

local function background(time, fog, fireflies)
  return node(merge(view:stage(), {
    depth.light("painting", fog),
    view:put("painting", 800, 450, 2.4, { picture("forest_" .. time, 1600) }),
    stones(), glows(), trees(time),
    view:put("fireflies", 800, 450, 1.8, { depth.motes(fireflies, { rate = 10 }) }),
    view:put("leaves", 800, 380, 1.7, { depth.motes(fog, { texture = "bg_leaf_png", blend = "Alpha", rate = 1.5, direction = 300, spread = 40, speed = { 40, 70 },
      size = { 26, 44 }, rotation = { 0, 360 }, spin = { -80, 80 }, alphaOverLife = { 0, 1, 1, 0 } }) }),
  }))
end

return {
  ["bg_13_1.prefab"] = background("day", "#b8e060", "#f8ffb0"),
  ["bg_13_0.prefab"] = background("night", "#7088e0", "#70f8ff"),
  -- The fly snake's spirit, which circles under the glade while its small ones are out.
  ["691_swim.prefab"] = node(merge(view:stage(), { view:put("circle", CENTRE[1], CENTRE[2], 2.2, {
    node "flat" { scale = { 1, 0.4 }, node "turn" {
      component "ClipPlayer" { playOnEnable = true, clips = { { name = "swim", wrap = "Loop", tracks = { { property = "rotation.z", keys = { { 0, 0 }, { 12, 360 } } } } } } },
      node "snake" { at = { 0, -400 }, picture("snake_shade", 520, { blend = "Additive", color = "#ffffff80", wave = 0.2, waveSpeed = 0.6 }) },
    } },
  }) })),
  ["eff_flySnakeCamera.prefab"] = node(merge(view:stage(), { active = false,
    view:put("flash", CENTRE[1], CENTRE[2], 1.9, { depth.glow(2600, "#60ffd0"),
      component "ClipPlayer" { playOnEnable = true, clips = { { name = "flash", tracks = { { property = "alpha", keys = { { 0, 0 }, { 0.3, 0.45 }, { 3.4, 0 } } } } } } } }),
    view:put("fountain", CENTRE[1], CENTRE[2], 1.88, { depth.flames(SNAKE_FIRE, 190, { prewarm = false, loop = false, duration = 2.6, rate = 24 }) }),
  })),
}
