-- The goblin at his plunger, over the whole screen.

local fx = require "fx"
local goblin = require "goblin"
local lettering = require "lettering"
local rig = require "rig"

local PRESSED_AFTER = 0.9 -- seconds

local function from(seconds, path) return component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", tracks = { { path = path, property = "active", keys = { { 0, 0 }, { seconds, 0 }, { seconds + 0.01, 1 } } } } } } } end

local trigger = panel { depth = 46,
  sprite "mask" { picture = "white", color = "#1a0808", alpha = 0.6, size = { 1700, 1000 } },
  node "trigger_part" {
    texture "rays" { picture = "level_rays", size = { 1000, 1000 }, color = "#ff8a2a", alpha = 0.6, spinning(12) },
    area "goblin" { size = { 10, 10 }, at = { 0, 20 }, scale = 1.35, component "SkeletonPlayer" { clips = rig.clips(goblin.trigger, { animation = "press" }) },
      rig.nodes(goblin.trigger, { atlas = "GoblinTrigger", byDepth = true }),
      area "eff_yinbaoqi" { size = { 4, 4 }, depth = 40, at = { 0, -84 }, from(PRESSED_AFTER, "bang"),
        node "bang" { active = false, fx.burst("#ffb52e", 620), fx.sparks("#ffe27a", 500, 60) } },
    },
    area "word" { size = { 4, 4 }, at = { 0, 250 }, from(PRESSED_AFTER, "boom"), node "boom" { active = false, sprite "letters" { atlas = "GoblinWords", picture = "boom", mode = "Simple", size = { 330, 135 }, depth = 30, pulsing(1.1, 0.15) } } },
  },
}

return {
  ["ZQ_GlobinPanel.prefab"] = trigger,
  ["GoblinTrigger.atlas"] = rig.atlas(goblin.trigger, 1.35),
  ["GoblinWords.atlas"] = { boom = lettering.word("引 爆！", 90, "red") },
}
