-- Places count from the top left corner of the screen. Harvested props fly to the icons of experience, money and love,
-- and the guide's spotlight falls on the bowl, so those four must stay where they are. The ship's button goes below it.
local pet = require "pet_widgets"
local tool, roundButton = pet.tool, pet.roundButton

local BOWL, EXPERIENCE, MONEY, LOVE = { 83, -63 }, { 196, -56 }, { 204, -100 }, { 208, -140 }

local function number(name, spec) return label(name, merge({ style = "caption", fontSize = 18, text = "0" }, spec)) end

-- What explains a counter lies in front of what hangs over the pets.
local function inFront(explanation) return panel(explanation.name .. "_panel") { depth = 13, explanation } end

local function hint(name, text, place)
  return inFront(sprite(name) { picture = "tip", size = { 18 * utf8.len(text) + 36, 40 }, at = place, pivot = "Left",
    label "text" { text = text, fontSize = 18, pivot = "Left", at = { 18, 0 }, depth = 1 } })
end

-- An icon with a short bar behind it. Both keep presses from the pets.
local function gauge(name, picture, place, text)
  return {
    progressBar(name .. "_slider") { class = "UISlider", width = 104, at = offset(place, { 58, 0 }) },
    number(name .. "_lab", { fontSize = 16, at = offset(place, { 62, 0 }), hit = { 112, 36 } }),
    tool(name .. "_spr") { picture = picture, size = { 36, 36 }, at = place, hit = true },
    hint(name .. "_tips_spr", text, offset(place, { -14, -40 })),
  }
end

local own = node "self_info_part" {
  tool "aquarium_spr" { picture = "bowl_back", size = { 124, 124 }, at = BOWL, hit = true },
  tool "capacity_spr" { picture = "bowl_water", size = { 108, 108 }, at = BOWL, mode = "Filled", fillDirection = "Vertical" },
  tool "bar01_glass_spr" { picture = "bowl_glass", size = { 108, 108 }, at = BOWL, depth = 1 },
  number("capacity_lab", { fontSize = 22, at = offset(BOWL, { 0, -34 }), depth = 1 }),

  sprite "charm_back" { picture = "pill", size = { 104, 30 }, at = { 90, -136 } },
  tool "charm_spr" { picture = "charm", size = { 34, 34 }, at = { 44, -136 } },
  number("charm_lab", { at = { 98, -136 } }),

  number("player_name_lab", { fontSize = 22, pivot = "Left", at = { 176, -21 } }),
  number("level_caption", { style = "gold", fontSize = 18, text = "Lv.", pivot = "Right", at = { 358, -22 } }),
  number("level_lab", { style = "gold", fontSize = 24, pivot = "Left", at = { 360, -20 } }),
  sprite "exp_back" { picture = "bar_back", size = { 176, 24 }, at = offset(EXPERIENCE, { 102, 0 }) },
  tool "exp_progress_spr" { picture = "exp_fill", size = { 170, 18 }, at = offset(EXPERIENCE, { 102, 0 }), mode = "Filled" },
  number("exp_lab", { fontSize = 16, at = offset(EXPERIENCE, { 104, 0 }) }),
  tool "exp_spr" { picture = "prop_432", size = { 46, 46 }, at = EXPERIENCE, hit = true, pet.throb(1.35) },

  sprite "money_back" { picture = "pill", size = { 184, 36 }, at = offset(MONEY, { 90, 0 }) },
  label "fish_money_lab" { style = "gold", fontSize = 24, text = "0", size = { 130, 34 }, maxLines = 1, at = offset(MONEY, { 96, 0 }) },
  tool "coin_spr" { picture = "prop_431", size = { 42, 42 }, at = MONEY, pet.throb(1.35) },
  -- What it sells is points, so it keeps away from the fish money.
  iconButton "fish_money_add_btn" { icon = "plus", look = "green", size = 60, text = "充值", at = { 656, -38 },
    component "LuaMonoBehaviour" { code = "FP_TopUp_bytes" } },

  iconButton "notice_btn" { icon = "horn", size = 60, text = "公告", at = { 584, -38 }, badge "notice_reddot_spr" { at = { 21, 21 } } },
  roundButton "buff_btn" { icon = "bond", look = "violet", size = 60, text = "羁绊", at = { 728, -38 } },
  inFront(sprite "buff_bg_spr" { picture = "tip", size = { 236, 66 }, pivot = "Top", scale = 1.4, at = { 728, -90 },
    label "buff_tips_lab" { fontSize = 13, spacingY = 2, pivot = "TopLeft", at = { -102, -17 }, depth = 1 } }),
}

return panel { depth = 10,
  node "aquarium_main_part" {
    component "PositionTween" { enabled = false, from = { 0, 220, 0 }, to = { 0, 0, 0 }, duration = 0.5, method = "EaseInOut" },
    own,
    -- These stay on a visit, since that is where they change.
    gauge("friendly_degree", "prop_291", LOVE, "爱心值：帮助好友获得，集满可以抽奖"),
    gauge("energy", "energy", offset(LOVE, { 140, 0 }), "体力：帮助好友时消耗，每天恢复"),
    roundButton "lott_btn" { icon = "wheel", look = "red", size = 60, text = "抽奖", at = { 512, -38 } },
    node "friend_part" {},
  },
  iconButton "eye_btn" { size = 60, at = { 440, -38 }, tool "eye_spr" { picture = "fp_aquarium_eye_open", size = { 38, 38 }, at = { 0, 1 } } },
}
