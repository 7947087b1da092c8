local pet = require "pet_widgets"
local tool = pet.tool

local status = node "pet_status_btn" { component "UIButton" { disabledColor = "#ffffff" }, component "BoxCollider" { size = { 52, 52, 0 }, center = { 0, 24, 0 } },
  node "bobbing" { at = { 0, 18 }, scale = pet.UNSTRETCHED,
    component "PositionTween" { from = { 0, 18, 0 }, to = { 0, 26, 0 }, duration = 0.7, style = "PingPong", method = "EaseInOut" },
    tool "back" { picture = "thought", size = { 50, 56 } },
    tool "status_spr" { picture = "prop_386", size = { 34, 34 }, at = { 0, 4 } },
    tool "buff_spr" { picture = "crowded", size = { 34, 34 }, at = { 0, 4 } },
  },
}

local speech = node "speak_obj" {
  component "ClipPlayer" { clips = { { name = "pop", tracks = {
    { path = "upright/bubble", property = "scale", ease = "OutQuad", keys = { { 0, 0.05 }, { 0.11, 1.08 }, { 1 / 6, 1 } } } } } } },
  node "upright" { scale = pet.UNSTRETCHED,
    tool "bubble" { picture = "speech", size = { 236, 55 }, pivot = "Bottom", at = { 0, -6 }, hit = true, component "UIButton" { disabledColor = "#ffffff" },
      label "speak_lab" { fontSize = 20, bold = true, color = palette.bronze, effect = "None", size = { 214, 34 }, maxLines = 1, at = { 0, 33 } } },
  },
}

-- The code moves "obj_1" along z for left and right, so "obj_0" is turned by a quarter, and what shows is turned back.
local BACK = { 0, -90, 0 }
local item = node "harvest_obj" {
  node "obj_0" { rotation = { 0, 90, 0 },
    node "obj_1" {
      component "PositionTween" { duration = 0.8, method = "EaseIn" },
      component "ScaleTween" { to = { 0.65, 0.65, 0.65 }, duration = 0.8, method = "EaseIn" },
      node "obj_2" { rotation = BACK, scale = pet.UNSTRETCHED,
        sprite "glow" { picture = "glow", size = { 104, 104 }, color = palette.cream, alpha = 0.7, pulsing(1.2, 0.5) },
        tool "harvest_spr" { picture = "prop_431", size = { 54, 54 }, hit = { 76, 76 },
          component "ClipPlayer" { clips = { { name = "bob", wrap = "Loop", tracks = {
            { property = "position.y", ease = "InOutSine", keys = { { 0, 0 }, { 0.45, 10 }, { 0.9, 0 } } } } } } } },
      },
    },
    label "harvest_lab" { style = "gold", text = "+0", rotation = BACK,
      component "PositionTween" { duration = 0.8, method = "EaseOut" },
      component "AlphaTween" { from = 1, to = 0, delay = 0.45, duration = 0.35 } },
  },
}

local function yield(slot)
  local x = 112 * slot - 234
  return {
    tool("harvest_spr_" .. slot - 1) { picture = "prop_431", size = { 36, 36 }, at = { x, -38 } },
    label("harvest_num_lab_" .. slot - 1) { style = "caption", fontSize = 20, text = "x0", pivot = "Left", at = { x + 21, -38 } },
  }
end

-- It waits a moment before it slides, so that a press on its button still ends there.
local CARD_X = -20
local petCard = panel "pet_info" { depth = 15,
  component "PositionTween" { from = { CARD_X, -460, 0 }, to = { CARD_X, -268, 0 }, delay = 0.1, duration = 0.3, method = "EaseInOut" },
  sprite "frame" { picture = "frame", size = { 650, 166 }, hit = true },
  well "window" { size = { 144, 122 }, at = { -228, 0 } },
  sprite "light" { picture = "glow", size = { 140, 120 }, at = { -228, 0 }, color = palette.lagoon },
  sprite "pet_info_spr" { atlas = "FishPets", picture = "taskFish_150", size = { 132, 106 }, at = { -228, 0 } },
  label "fish_name" { style = "gold", fontSize = 28, pivot = "Left", at = { -140, 42 } },
  label "grow_level_lab" { fontSize = 20, pivot = "Left", at = { -18, 40 } },
  label "buff_name_lab" { fontSize = 20, color = "#e3b8ff", pivot = "Left", at = { 52, 40 } },
  tool "clock" { picture = "clock", size = { 28, 28 }, at = { -122, 2 } },
  label "mature_time_lab" { fontSize = 22, pivot = "Left", at = { -101, 2 } },
  tool "charm_spr" { picture = "charm", size = { 30, 30 }, at = { 46, 2 } },
  label "charm_lab" { fontSize = 22, pivot = "Left", at = { 67, 2 } },
  each(3, yield),
  pet.roundButton "fetters_btn" { icon = "bond", look = "violet", size = 72, text = "羁绊", at = { 252, 12 } },
}

-- A pet may swim up to the counters and buttons. What hangs over it lies behind them, and what it drops in front.
return panel { depth = 1,
  panel "pet_status_contain" { depth = 9, scale = pet.STRETCHED, status },
  panel "pet_speak_contain" { depth = 9, scale = pet.STRETCHED, speech },
  panel "harvest_contain" { depth = 12, scale = pet.STRETCHED, item },
  petCard,
  pet.tip { at = { 0, 90 } },
}
