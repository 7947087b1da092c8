-- A golden dragon as long as the screen is wide, which crosses it to and fro. Its class is `ZQ_GoldDragonPlus`.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local rig = require "rig"
local tracks = require "tracks"

local ID, GOLD, FLAME = 186, "#ffc533", "#ff5a2a"
local SIZE, HEAD_SIZE, PASS_SECONDS, BEYOND_SCREEN = 1.7, 2.4, 7, 640

local dragon = creatures.dragon { skin = "#ffbe1f", belly = "#fff0b0", iris = "#ff3a2a", mane = "#ff4a24", horn = "#fff6d8",
  { name = "pearl", on = "head", at = { 132, -6 }, z = 5, art = ink.glow(0, 0, 40, "#fff2a0") .. ink.jewel(0, 0, 17, "#ff8a2a"), sway = { 6, channel = "y", pace = 2 } },
}
local wave = dragon.motions.swim0[1]

local function cross(t, add) add("whole", "x", BEYOND_SCREEN * (2 * t - 1)) end

-- Its class doesn't count what an outline merely surrounds, but only what lies beside an edge that slants. So the corners go
-- in a zigzag from the head along the coils to the tail, and in another one back.
local corners = {}
local function corner(on, x, y)
  corners[#corners + 1] = { name = "corner" .. #corners, on = on, at = { x, #corners % 2 == 0 and y or -y } }
end
for x = 0, 140, 35 do corner("head", 140 - x, 28) end
for i = 2, 30, 4 do corner("coil" .. i, 0, 16) end
corner("tail", -30, 10)
for i = 28, 4, -4 do corner("coil" .. i, 0, 16) end

local puppet = rig.figure { dragon, corners, motions = {
  hover = { seconds = 2, loops = true, wave },
  swim0 = { seconds = PASS_SECONDS, wave, cross },
  triumph = { seconds = 2, wave, rig.hold({ head = -34, headJaw = 40, whole = { grow = 0.22 } }, 0.2, 0.8) },
} }

-- All that performs of a dead one. It ends above the sum, with which it rides to the seat.
local head = rig.figure { { name = "neck", at = { -40, 0 } }, motions = puppet.motions,
  each(dragon.parts, function(part) return (part.on == "neck" or part.on == "head") and part or nil end) }

-- Where gold bursts out of it.
local function goldAlong(body)
  body.children[1] = with(body.children[1], each({ 1, 3, 5, 7, 9 }, function(i)
    return node("Collision" .. i) { component "Z1_EffectFollow" { FollowTarget = "/root/" .. ID .. "/" .. rig.path(puppet, "coil" .. i * 3), bKeepPosSame = true } }
  end))
  return body
end

-- The overlay that all gold dragons share

local function layer(name, depth, items) return node(name) { component "UIWidget" { depth = depth }, items } end
local function moment(name, depth, items) return with(layer(name, depth, items), { active = false }) end

local PLACES = { { -430, 190 }, { 430, 190 }, { -430, -190 }, { 430, -190 } }
local function atPlaces(make) return each(PLACES, function(place, i) return with(make(i), { name = "spot" .. i, at = place }) end) end

local entrance = { name = "eff_longtou_cx", tracks = {
  { path = "longtou", property = "scale", ease = "OutBack", keys = { { 0, 0, 0, 1 }, { 0.7, 1, 1, 1 } } },
  { path = "longtou", property = "position.y", ease = "OutCubic", keys = { { 0, -260 }, { 0.7, 40 } } },
} }

local function performer()
  return layer("eff_longtou", 6, {
    component "ClipPlayer" { clips = { entrance } },
    node "longtou" { at = { 0, 40 }, node "longtou" { scale = { HEAD_SIZE, HEAD_SIZE },
      component "ClipPlayer" { clips = rig.clips(head, { idle = "hover", biaoyan = "strike", biaoyan2 = "triumph" }) },
      rig.nodes(head, { atlas = "figure_" .. ID, byDepth = true }),
    } },
  })
end

local blasts = node "ZQ_ui_jinlong_2" {
  moment("186_show_group1", 8, { fx.goldBurst(620), atPlaces(function() return fx.explosion(240) end) }),
  moment("186_show_group2", 9, { fx.explosion(620), atPlaces(function() return fx.goldBurst(420) end) }),
  moment("186_show_group3", 10, { fx.burst("#ffffff", 1300), fx.coins(70, 620), atPlaces(function() return fx.explosion(420) end) }),
}

local function overlay()
  return panel { depth = 11,
    node "eff_186_show" {
      layer("eff_fenwei", 1, { fx.glitter(GOLD, 1240, 680, 16) }),
      moment("eff_bd_1", 2, { fx.sunburst(GOLD, 1100) }),
      moment("eff_bd_2", 3, { fx.sunburst(FLAME, 1500), fx.coinRain(60) }),
      moment("eff_cx", 4, { fx.burst(GOLD, 900) }),
    },
    with(performer(), { active = false }),
    blasts,
  }
end

local function roar(seconds, low, high)
  return { length = seconds + 0.3, effects = "reverb 40", notes = {
    { 0, ("synth %g sawtooth %d/%d lowpass 900 tremolo 23 60 fade q 0.08 %g %g"):format(seconds, high, low, seconds, seconds * 0.6), 0.34 },
    { 0, ("synth %g brownnoise lowpass 1400 tremolo 17 50 fade q 0.05 %g %g"):format(seconds, seconds, seconds * 0.7), 0.5 },
  } }
end

return figure.fish {
  id = ID, name = "金龙王", title = "金龙献瑞", about = "身披金鳞的龙王，在海面往来穿梭。捕获后龙首献瑞，连环爆金，炸翻满屏的鱼。",
  score = 200, maxScore = 1200, row = { IsPerformFish = true, LocalTrackFish = true, NeedChangeBgm = 1, AnimSpeed = 0 }, -- half speed
  rooms = { 4 }, comes = "sent", announced = "banner",
  -- Three passes, and a moment that holds no other. The dragon swims by its clip, so only the length counts.
  tracks = { { { tracks.line(0, 0, 0, 1), speed = 1 / (6 * PASS_SECONDS + 0.5) } } },
  figure = puppet, outline = each(corners, function(part) return part.name end), size = SIZE, largest = HEAD_SIZE, crosses = true, clips = { "swim0", "dead0" }, template = goldAlong,
  files = function()
    return {
      ["ZQ_ui_jinlong.prefab"] = overlay(), ["ZQ_ui_jinlong_2.prefab"] = blasts,
      ["goldDragon_OS_11.ogg.sound"] = roar(1.2, 70, 130), ["goldDragon_OS_22.ogg.sound"] = roar(1.7, 55, 150), ["goldDragon_OS_33.ogg.sound"] = roar(2.4, 40, 170),
    }
  end,
}
