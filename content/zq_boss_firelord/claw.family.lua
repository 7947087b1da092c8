-- The fire lord's claw, its basin of stones, and the rain of stones that he comes with. All is filmed by the cave's camera
-- for effects, whose screen a `px` measures.

local claw = require "claw_art"
local depth = require "depth"
local fx = require "fx"
local ink = require "ink"
local layers = require "layers"
local seatResult = require "seat_result"

local view, SHARPNESS = depth.lava, 1.3
local FACING = { view.angles[1], 0, 0 }

-- The class places the claw and its stones. These are pixels of the screen there, in units of the world.
local CLAW_PX, STONE_PX = 1 / 38.2, 1 / 34.4
local STONE_SIZE, BASIN_SIZE = 0.72, 0.8
local STONES_AT = { 0, -101.3, 20 }
local PIVOT = 0.35    -- above the claw's place: where the chain leaves the housing, whose counter the jackpot doesn't hide
local GRAB_SCALE = 0.36 -- of the class's steps along the chain
local UP, DOWN = -1.17, -13.8
local CHAIN_LINKS = 26

local pictures, outlines = {}, {}
local function drawn(name, drawing)
  local left, top, width, height
  pictures[name], left, top, width, height = ink.picture(drawing, SHARPNESS)
  outlines[name] = { size = { width, height }, pivot = { -left / width, 1 + top / height } }
end

for kind, drawing in ipairs(claw.stones) do drawn("stone_" .. kind - 1, drawing) end
for number = 0, 9 do drawn("digit_" .. number, claw.digit(number)) end
for _, part in ipairs { "hub", "finger", "housing", "basin", "brim" } do drawn(part, claw[part]) end
drawn("chain", ink.at(0, -30 * CHAIN_LINKS, 0, claw.chain(CHAIN_LINKS)))

-- Of two pictures the one with the higher order is in front. Effects have order 0.
local function picture(name, order, spec)
  return component("SpriteRenderer", merge({ atlas = "ClawGame_atlas", sprite = name, sortingOrder = order }, outlines[name], spec))
end

-- Timelines

local MOVING, FINGERS = "zzl_zhuazi/zhuazi/Dummy002/Dummy001", { { "right", 1 }, { "left", -1 } }
local RELAXED, OPEN, SHUT = 10, 34, -4

local function moves(binding, property, keys, ease, stays)
  return { type = "MotionTrack", name = binding .. property, binding = binding, keepsPose = stays, markers = {}, clips = { { type = "MotionClip", start = 0, duration = keys[#keys][1],
    clip = { tracks = { { property = property, keys = keys, ease = ease or "InOutSine" } } } } } }
end
local function grips(keys, stays)
  return each(FINGERS, function(finger) return moves(MOVING .. "/" .. finger[1], "rotation.z", each(keys, function(key) return { key[1], key[2] * finger[2] } end), nil, stays) end)
end
local function timeline(duration, ...) return { duration = duration, tracks = merge(...) } end

local function hangs(from, to, seconds, ease) return { moves("zzl_zhuazi/zhuazi", "position.y", { { 0, from }, { seconds, to } }, ease) } end
local ABOVE = PIVOT + 12

local TIMELINES = {
  timeline(1.2, grips { { 0, RELAXED }, { 0.6, RELAXED + 7 }, { 1.2, RELAXED } }),
  timeline(0.96, grips({ { 0, RELAXED }, { 0.2, OPEN }, { 0.75, OPEN }, { 0.95, SHUT } }, true), { moves(MOVING, "position.y", { { 0, UP }, { 0.75, DOWN } }, "InCubic", true) }),
  timeline(2, hangs(PIVOT, ABOVE, 1.2, "InBack")),
  timeline(0.8, grips({ { 0, SHUT }, { 0.15, OPEN }, { 0.8, RELAXED } }, true)),
  timeline(1.3, hangs(ABOVE, PIVOT, 1.2, "OutBack")),
}

-- The claw

local function finger(name, side)
  return node(name) { at = { 22 * side, 6 }, rotation = RELAXED * side, scale = { side, 1 }, picture("finger", -2) }
end
local function catch(name, effects) return node(name) { active = false, fx.group("burst", effects) } end

-- Among the steps of the class.
local function inPixels(spec) return each(spec, function(part) return with(part, { scale = each(3, function(axis) return (part.scale or { 1, 1, 1 })[axis] * CLAW_PX / GRAB_SCALE end),
  at = each(3, function(axis) return (part.position or { 0, 0, 0 })[axis] * CLAW_PX / GRAB_SCALE end) }) end) end

local arm = node "Dummy002" { scale = GRAB_SCALE, node "Dummy001" { at = { 0, UP },
  inPixels { node "chain" { picture("chain", -5) }, node "hub" { picture("hub", -1) }, finger("right", 1), finger("left", -1) },
  node "eff_bd" { at = { 0, -8 }, inPixels {
    catch("gold", { fx.goldBurst(420) }), catch("diamond", { fx.burst("#5fe0ff", 560), fx.goldBurst(520), fx.glitter("#8ff0ff", 360, 300, 40) }) } },
} }

-- The class shifts the digits by half their width, which it knows.
local DIGIT_WIDTH, DIGIT_PX = 0.015, 48
local frame = node "zhuazi_kuang" { scale = DIGIT_PX * CLAW_PX / DIGIT_WIDTH,
  node "housing" { scale = DIGIT_WIDTH / DIGIT_PX, picture("housing", -1) },
  node "num" { each(5, function(i) return node("num" .. i - 1) { at = { (i - 3) * DIGIT_WIDTH, 88 * DIGIT_WIDTH / DIGIT_PX }, scale = DIGIT_WIDTH / DIGIT_PX,
    component "SpriteRenderer" { atlas = "ClawGame_atlas", sprite = "digit_", size = outlines.digit_0.size } } end) },
}

-- The stones

local RESTING = { 0, 2, 4 } -- what the kinds look like until they are grabbed

local function stone(kind, x, y, shown)
  shown = shown or RESTING[kind]
  return node("type_" .. kind) { at = { x, y or 0 }, scale = STONE_PX * STONE_SIZE,
    node "stone_contain" { each(#claw.stones, function(i) return node("stone_" .. i - 1) { active = i - 1 == shown, picture("stone_" .. i - 1, -3) } end) },
    with(fx.burst("#5fe0ff", 420), { name = "eff_bd", active = false }),
  }
end

local DIAMOND = 5
local FIELDS = {
  { { 1, -4.6 }, { 2, -3.3, 0.35 }, { 1, -2.1 }, { 3, -0.9, 0.4 }, { 1, 0.4 }, { 1, 1.4, 0.5, DIAMOND }, { 2, 2.4 }, { 1, 3.5, 0.35 }, { 3, 4.7 } },
  { { 3, -4.5, 0.1 }, { 1, -3.2 }, { 1, -2.2, 0.5, DIAMOND }, { 2, -1.1 }, { 1, 0.1, 0.4 }, { 3, 1.4 }, { 1, 2.6, 0.3 }, { 2, 3.6 }, { 1, 4.7, 0.2 } },
}

local function field(stones, number)
  local hidden = offset(STONES_AT, each(3, function(axis) return -9 * view.up[axis] end))
  local function bed(name, order) return picture(name, order, { size = each(outlines[name].size, function(side) return side * STONE_PX * BASIN_SIZE end) }) end
  return node("stone_contain_" .. number - 1) { active = false, at = STONES_AT, rotation = FACING,
    component "PositionTween" { from = hidden, to = STONES_AT, duration = 0.8, method = "EaseOut" },
    bed("basin", -6), bed("brim", -2), each(stones, function(place) return stone(table.unpack(place)) end),
  }
end

-- Eight blazing stones, one after another
local function rain()
  local function falls(i)
    local x, seconds = 260 + i * 331 % 1080, 0.9
    local from, to = { x + 420, -160 }, { x, 360 + i * 53 % 160 }
    local function place(point) return { (point[1] - 800), 450 - point[2] } end
    local start, stop = place(from), place(to)
    return node("stone_" .. i) {
      component "ClipPlayer" { playOnEnable = true, clips = { { name = "fall", wrap = "Hold", tracks = {
        { path = "body", property = "active", keys = { { 0, 0 }, { 0.3 * i, 1 }, { 0.3 * i + seconds, 0 } } },
        { path = "body", property = "position.x", keys = { { 0.3 * i, start[1] }, { 0.3 * i + seconds, stop[1] } }, ease = "InQuad" },
        { path = "body", property = "position.y", keys = { { 0.3 * i, start[2] }, { 0.3 * i + seconds, stop[2] } }, ease = "InQuad" },
        { path = "body", property = "scale", keys = { { 0.3 * i, 2.2, 2.2, 1 }, { 0.3 * i + seconds, 0.6, 0.6, 1 } }, ease = "Linear" },
        { path = "blast", property = "active", keys = { { 0, 0 }, { 0.3 * i + seconds, 1 } } },
      } } } },
      node "body" { active = false, with(fx.fire("#ff7a1a", 60, 240), { at = { 0, 0 }, rotation = -39 }), node "rock" { component "ClipPlayer" { playOnEnable = true, clips = { { name = "roll", wrap = "Loop",
        tracks = { { property = "rotation.z", keys = { { 0, 0 }, { 0.7, 360 } } } } } } }, picture("stone_0", 1) } },
      node "blast" { active = false, at = stop, fx.explosion(260) },
    }
  end
  return node(merge(view:stage(), { layer = layers.StoryBoard, view:put("sky", 800, 450, 1.5, { each(8, falls) }) }))
end

-- The panel

local function emblem() return sprite "claw" { atlas = "ClawGame", picture = "hub", size = { 78, 70 }, mode = "Simple" } end
local game = panel { depth = 22,
  panel "behindButtons" { depth = -5, sprite "collider_obj" { picture = "", hit = { 2000, 900 },
    panel "tip" { depth = 22, at = { 0, -236 }, sprite "plate" { picture = "tip", size = { 250, 50 }, label "words" { style = "caption", text = "点击屏幕抓取", pulsing(1.06, 0.5) } } } } },
  area "fishBanner" { size = { 236, 62 }, seatResult(emblem(), "抓取中…", "text", "score") },
}

return {
  ["GrabContain.prefab"] = node { layer = layers.StoryBoard,
    node "eff_zhuazi" { active = false, component "TimelinePlayer" { timeline = TIMELINES[1] }, component "PlayableAssetList" { mPlayableAsset = TIMELINES },
      node "zzl_zhuazi" { rotation = FACING, node "zhuazi" { at = { 0, PIVOT }, arm, frame } } },
    each(FIELDS, field),
  },
  ["eff_ry_sj_ruchang.prefab"] = rain(),
  ["ZQ_FireLordZhuaZhuaLePanel.prefab"] = game,
  ["ClawGame.atlas"] = pictures,
  ["type_1.prefab"] = stone(1, 0), ["type_2.prefab"] = stone(2, 0), ["type_3.prefab"] = stone(3, 0),
}
