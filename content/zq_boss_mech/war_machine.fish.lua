-- The war machine comes down into the middle of the sky, and flies off from there.

local figure = require "figure"
local fx = require "fx"
local tracks = require "tracks"
local machine = require "war_machine"

local TOUCHDOWN = 0.95
local LANDS_AT = { 0, -0.92 } -- as its class says, which also knows the track
local TRACK = { id = 7601,
  { tracks.bezier { LANDS_AT[1], LANDS_AT[2], 6, 3, 8, -4, 2, -2.4 }, speed = 0.7 },
  { tracks.bezier { 2, -2.4, -4, -0.8, -8, -4, -5, 0.6 }, speed = 0.7 },
  { tracks.bezier { -5, 0.6, -2, 5, 4, 1, 14, 2.4 }, speed = 0.9 },
}

local landing = node "eff_490_appear" { active = false, at = { 0, -150, -0.5 },
  component "ClipPlayer" { playOnEnable = true, clips = { { name = "eff_490_appear", tracks = { { path = "wave", property = "scale", keys = { { 0, 0.7, 0.7, 1 }, { 0.5, 1.3, 1.3, 1 } } } } } } },
  node "wave" { fx.smoke("#e4f0ff", 220), fx.ring("#5fc8ff", 560, 2) }, node "Bip001" { active = false, fx.sparks("#ffd24a", 220) },
}

-- The clip of its landing switches the effect of that on.
local function template(body)
  local root = body.children[1]
  local model = with(root.children[1], { landing })
  for _, clip in ipairs(model.components[1].clips) do
    if clip.name == "appear0" then table.insert(clip.tracks, { path = landing.name, property = "active", keys = { { 0, 0 }, { TOUCHDOWN, 0 }, { TOUCHDOWN + 0.01, 1 } } }) end
  end
  root.children[1] = model
  return body
end

local function jet(name, x, y) return node(name) { at = { x, y, 0.1 }, rotation = 180, fx.fire("#5fc8ff", 26, 90) } end

return figure.fish {
  id = 490, name = "机甲战神", about = "从天而降的战争机甲，舱内藏满宝物与能量。击败它，打开它的货舱。",
  score = 200, maxScore = 6200, row = { ConvertAnimTime = 160 },
  rooms = { 11 }, comes = "sent", tracks = { TRACK },
  figure = machine.figure, size = 0.92, template = template, clips = { "swim0", "standby0", "standby1", "appear0", "dead0" },
  effects = {
    jet("foot_eff_0", -40, -178), jet("foot_eff_1", 40, -178),
  },
}
