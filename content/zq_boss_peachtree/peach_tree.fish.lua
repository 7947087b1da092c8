-- The tree of the peaches of immortality, which walks on a cloud. Its peaches are worth the more the longer it swims, and
-- `ZQ_PanTaoTreePanel` shakes them down.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local heads = require "heads"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue
local solid, line, spot, even, blob, oval, at, both = ink.solid, ink.line, ink.spot, ink.even, ink.blob, ink.oval, ink.at, ink.both

local ID, PINK, LEAF, BARK = 182, "#ff8fb8", "#4fc25a", "#b0703e"

local leaf = solid(blob "0,0! 12,-8 30,-8 44,2! 28,10 12,8", LEAF, line("M2 0Q22 -2 40 2", ink.light(LEAF), 1.5))
local blossom = ink.fan(5, solid(even "0,-15 7,-12 7,-4 0,0!", "#ffd3e4")) .. ink.gem(0, 0, 3.5, ink.GOLD)

local peach = at(0, 6, 0, solid(even "0,31! 10,23 28,5 24,-17 10,-24 0,-21", "#ff7d9c", spot(0, -14, 28, 15, "#ffe27a", 0.75) .. line("M0 -21Q-10 6 0 31", "#d8345f", 2.2, 0.7) .. spot(13, -5, 5, 8, "#ffffff", 0.55))
  .. at(0, -20, 14, leaf, 0.72) .. at(0, -20, 150, leaf, 0.72))

local function puff(x, y, radius, colour)
  return solid(oval(x, y, radius * 1.14, radius), colour, line(("M%g %gq8 -9 17 -1m-40 12q8 -9 17 -1"):format(x + radius * 0.1, y - radius * 0.1), ink.light(colour), 2.4, 0.8))
end
local function blossoms(places) return ink.all(places, function(place) return at(place[1], place[2], place[1] * 7, blossom, place[3] or 1) end) end

local crownBack = both(puff(104, 4, 42, "#2f9a58") .. puff(70, -56, 46, "#2f9a58")) .. puff(0, -84, 50, "#2f9a58")
local crown = both(puff(92, 14, 36, LEAF) .. puff(62, -34, 44, "#62cf62")) .. puff(0, -56, 48, "#7fdc6a") .. both(puff(34, 6, 34, LEAF))
  .. blossoms { { -108, -2 }, { 112, -6 }, { -74, -58, 1.2 }, { 70, -64, 1.1 }, { 4, -88, 1.3 }, { -30, -26 }, { 38, -22, 0.9 }, { -128, 26, 0.8 }, { 126, 28, 0.8 }, { 0, -34, 0.8 } }

local face = both(at(15, -4, 0, heads.eyes.lovely "#5a9a2a") .. spot(27, 12, 8, 5, "#ff6a6a", 0.4)) .. both(solid(blob "6,-20! 16,-28 30,-24! 20,-17", "#3d9a48")) .. heads.mouths.grin
  .. solid(oval(0, 9, 6, 5), ink.light(BARK, 0.3))
local trunk = solid(even "0,-46 34,-40! 37,0 40,36 58,66 84,82! 50,80 34,94! 18,78 0,92", BARK, both(line("M30 -30Q26 -10 32 30M40 44Q48 62 62 72M12 50Q10 66 14 76", ink.dark(BARK, 0.9), 2.2, 0.7))) .. at(0, 4, 0, face)

local branch = ink.cord("M0 0Q22 8 38 -6T66 -34", BARK, 13) .. at(34, -8, -70, leaf, 0.8) .. at(60, -26, 20, leaf, 0.9) .. at(66, -36, -50, leaf)
local PEACHES = { { -92, 34 }, { -46, 36, 0.9 }, { 50, 36, 0.9 }, { 96, 32 }, { -62, -16, 0.85 }, { 64, -14, 0.85 }, { 2, -30, 1 } }
local function eachPeach(move) return each(#PEACHES, function(i) return { "peach" .. i, move(i) } end) end
local function pose(base, move)
  local result = copy(base)
  for _, pair in ipairs(eachPeach(move)) do result[pair[1]] = pair[2] end
  return result
end

local RAISED = { armR = -46, armL = -46, whole = { y = -18 } }
local FALLEN = pose({ armR = 24, armL = 24, crown = { stretch = -0.12 }, whole = { y = 10 } }, function(i) return { y = 60 + i % 3 * 16, fade = 1 } end)

local tree = rig.figure { hit = { -120, -110, 120, 110 },
  motions = {
    swim0 = { seconds = 2, loops = true, rig.sway("whole", 3, { pace = 1 }), rig.sway("whole", 6, { channel = "y", pace = 2 }) },
    standby0 = { seconds = 2, rig.poses { { 0, {} }, { 0.2, RAISED }, { 0.4, { crown = 5, whole = { turn = -5 } } }, { 0.6, RAISED }, { 0.8, { crown = -5, whole = { turn = 5 } } }, { 1, {} } } },
    shake = { seconds = 2.6, rig.poses { { 0, {} }, { 0.12, RAISED }, { 0.2, { crown = 9, whole = { turn = -6 } } }, { 0.28, { crown = -9, whole = { turn = 6 } } }, { 0.36, { crown = 9, whole = { turn = -6 } } }, { 0.44, FALLEN }, { 0.7, FALLEN }, { 1, {} } } },
    cheer = { seconds = 1, loops = true, rig.poses { { 0, RAISED } }, rig.sway("whole", 14, { channel = "y", pace = 2 }), rig.sway("crown", 5, { pace = 2 }) },
  },
  gear.aura("#ff9ad0", 230),
  gear.cloud("#fff0f6", 106),
  { name = "crownBack", on = "crown", z = -3, art = crownBack, sway = { 2.5, phase = 0.3 } },
  gear.pair("arm", { on = "body", at = { 34, 0 }, z = -0.5, art = branch, sway = { 7, phase = 0.2 } }),
  { name = "body", at = { 0, 14 }, art = trunk },
  { name = "crown", on = "body", at = { 0, -62 }, z = 1, art = crown, sway = { 1.8, phase = 0.15 } },
  each(PEACHES, function(place, i) return { name = "peach" .. i, on = "crown", at = place, scale = place[3], z = 2, art = peach, sway = { 9, phase = i * 0.23, pace = 2 } } end),
}

-- The panel's timeline stands among the interface's widgets, and has no camera of its own.
local PETALS = fx.particles("petals", "drop", { blend = "Alpha", palette = { "#ffd3e4", "#ff9ac4", "#ffffff" }, loop = true, rate = 16, area = { 1280, 20 }, direction = -100, spread = 40,
  speed = { 90, 190 }, life = { 3, 4.4 }, size = { 12, 26 }, rotation = { 0, 360 }, spin = { -160, 160 }, alphaOverLife = { 0, 1, 1, 0 } })

local function harvest(seconds, places, more)
  return { cue.play(0, "tree", "shake"), cue.sound(0, "show_whoosh"), cue.sound(1.15, "show_coins"), cue.sound(1.15, "peach_drop"), cue.custom(1.15, "rise_" .. seconds),
    each(places, function(place, i) return cue.effect(1.1 + i * 0.12, fx.group("peach", { fx.burst(PINK, 300), fx.goldBurst(340) }), { at = place }) end), more }
end

local function panelOfTree()
  local shade = fx.picture("shade", "veil", { 1700, 1000 }, "#3a0a34", { blend = "Alpha" })
  local staged = show.timeline { stage = "root", world = "Mx", veil = shade,
    cast = { with(fx.sunburst("#ffb0d8", 1150), { at = { 0, 70 } }), figure.actor("tree", ID, tree, { "appear0", "shake", "cheer", "leave0" }, { at = { 0, 62 }, scale = { 1.45, 1.45 } }), with(PETALS, { at = { 0, 380 } }) },
    { "appear", 2, cue.animate(0, "shade", "alpha", { { 0, 0 }, { 0.4, 0.6 } }), cue.play(0, "tree", "appear0"), cue.sound(0, "show_gong"), cue.effect(0.4, fx.burst(PINK, 900), { at = { 0, 60 } }),
      cue.effect(0.7, fx.stamp("peach_tree_title", 480), { at = { 0, 285 }, seconds = 1.3 }) },
    { "first", 3, harvest(1.5, { { -170, 60 }, { 170, 60 } }, cue.custom(1.2, "riseScale_1.12")) },
    { "second", 3, harvest(1.5, { { -200, 70 }, { 0, 130 }, { 200, 70 } }, cue.custom(1.2, "riseScale_1.25")) },
    { "third", 4, harvest(2.2, { { -230, 60 }, { -110, 150 }, { 110, 150 }, { 230, 60 }, { 0, 40 } },
      { cue.custom(1.2, "riseScale_1.4"), cue.sound(1.6, "show_boom"), cue.effect(1.7, fx.goldBurst(1000), { at = { 0, 60 } }), cue.effect(1.7, fx.coinRain(70), { seconds = 2.2 }), cue.play(2.7, "tree", "cheer") }) },
    -- It outlasts the panel, since a timeline that ends shows all things again as they were.
    { "leave", 3, cue.custom(0.2, "riseScale_1"), cue.play(0, "tree", "cheer"), cue.custom(0.9, "end"), cue.play(0.9, "tree", "leave0"), cue.effect(1, fx.burst(PINK, 700), { at = { 0, 60 } }),
      cue.animate(1, "sunburst", "alpha", { { 0, 1 }, { 0.4, 0 } }), cue.animate(1.2, "shade", "alpha", { { 0, 0.6 }, { 0.6, 0 } }), cue.animate(1.2, "petals", "active", { { 0, 1 }, { 0.5, 0 } }) },
  }
  local function number(name, size, place, spec)
    return label(name, merge({ style = "gold", text = "0", fontSize = size, size = { 400, size * 3 // 2 }, maxLines = 1, at = place, gradientTop = "#ffffff", effectColor = palette.night, effectDistance = { 3, 3 } }, spec))
  end
  return panel { depth = 3, staged.components,
    node "root" {
      with(staged.children[1].children[2], { scale = { 1, 1 } }),
      node "eff_tx_x" { at = { 0, -196 },
        component "PositionTween" { duration = 0.6, method = "EaseInOut", enabled = false },
        component "ClipPlayer" { clips = { { name = "zhubajie_xs", tracks = { { property = "scale", ease = "InBack", keys = { { 0, 1, 1 }, { 0.6, 0.01, 0.01 } } } } } } },
        sprite "glow" { picture = "glow", size = { 660, 260 }, color = PINK, alpha = 0.7, depth = 1 },
        sprite "ribbon" { atlas = "Wins", picture = "ribbon", size = { 540, 114 }, depth = 2 },
        number("GoldLabel", 58, { 0, 8 }, { depth = 4, component "ScaleTween" { duration = 0.3, method = "EaseOut", enabled = false } }),
        sprite "plate" { picture = "field", size = { 210, 62 }, at = { 0, 84 }, depth = 3 },
        number("BetLabel", 42, { 0, 85 }, { depth = 4, size = { 190, 60 }, gradientBottom = PINK }),
      },
    },
  }
end

return figure.fish {
  id = ID, name = "蟠桃仙树", about = "驾云而来的仙桃树，桃子越熟越值钱。捕获后摇三摇，仙桃落地化金雨。", score = 90, maxScore = 990,
  row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 }, rooms = { 26 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 2, -4, -2, 4, 3, 11, 0 }, speed = 0.5 } }, { { tracks.bezier { 11, 0, 4, 3, -4, -2, -11, 2 }, speed = 0.5 } } },
  figure = tree, size = 0.95, largest = 1.45, clips = { "swim0", "standby0", "dead0" },
  effects = { require "score_board" ({ "ItemCanvas", "Item" }, { 0, -138 }), with(fx.glitter(PINK, 300, 240, 8), { name = "eff_swim" }) },
  files = function()
    return { ["ZQ_PanTaoTreePanel.prefab"] = panelOfTree(), ["peach_tree_title.svg"] = lettering.word("蟠桃献瑞", 100, "red"),
      ["peach_drop.ogg.sound"] = { length = 1.6, effects = "reverb 30", notes = each({ "G5", "E5", "D5", "B5", "A5", "G6" }, function(pitch, i) return { (i - 1) * 0.09, ("synth 0.9 pluck %s fade q 0.002 0.9 0.8"):format(pitch), 0.24 } end) } }
  end,
}
