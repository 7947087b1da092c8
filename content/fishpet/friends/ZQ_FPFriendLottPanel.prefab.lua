local pet = require "pet_widgets"

local WHEEL = { 0, 230 } -- on its stand; the code puts the effects there

local function slot(i)
  return node("award_" .. i - 1) { rotation = 36 * i - 18,
    pet.tool "award_spr" { picture = "prop_431", mode = "Simple", size = { 62, 62 }, at = { 0, 172 } },
    pet.ink "award_lab" { size = { 72, 28 }, maxLines = 1, at = { 0, 124 } },
  }
end

local function day(number)
  local size = { 104, 88 }
  return node(("card%d_btn"):format(number - 1)) { at = { 116 * (number - 4), -322 }, component "UIButton" {}, hitArea(size),
    sprite "light_spr" { picture = "tab_lit", size = { 116, 100 } },
    pet.part "card_spr" { picture = "fp_lott_card02", size = size },
    icon "gift" { icon = "gift", size = { 42, 42 }, at = { 0, 14 } },
    label "day" { style = "caption", fontSize = 20, text = ("第%d次"):format(number), at = { 0, -24 } },
    sprite "already_receive_spr" { picture = "tick", size = { 52, 52 }, at = { 22, 16 } },
  }
end

local function bulletinLine(i)
  return label("word_lab_" .. i - 1) { style = "caption", pivot = "Left",
    component "PositionTween" { from = { 500, 0, 0 }, to = { -1150, 0, 0 }, duration = 19 } }
end

return panel { depth = 50,
  component "ClipPlayer" { clips = { { name = "close", tracks = {
    { property = "scale", ease = "InQuad", keys = { { 0, 1 }, { 0.12, 1.05 }, { 0.45, 0.4 } } },
    { property = "alpha", keys = { { 0, 1 }, { 0.15, 1 }, { 0.45, 0 } } } } } } },
  backdrop "mask" { component "AlphaTween" { from = 0, to = 0.78, duration = 0.3 } },
  pet.tool "fish_pet_tools_spr" {},
  sprite "jolvi_tools_spr" { atlas = "Atlas_ZQ_A_PropIcons" },
  pet.rays(900, { 0, 26 }),

  node "stand" { at = { 0, -204 },
    texture "award_table_tex" { picture = "fp_wheel", size = { 440, 440 }, at = WHEEL, each(10, slot),
      component "RotationTween" { duration = 10, curve = { keys = { { 0, 0 }, { 0.08, 0.08 }, { 0.3, 0.58 }, { 0.6, 0.9 }, { 0.85, 0.99 }, { 1, 1 } } } } },
    texture "turn_table" { picture = "fp_wheel_frame", size = { 520, 520 }, at = WHEEL,
      texture "zhuanpan_mask" { picture = "fp_wheel_cover", size = { 440, 440 } },
      pet.part "needle" { picture = "pointer", size = { 66, 55 }, at = { 0, 236 }, rotation = -90 },
      each(7, day) },
    iconButton "lott_btn" { look = "red", size = 156, at = WHEEL,
      label "Label" { style = "title", fontSize = 36, text = "抽奖", effectColor = "#620b14", at = { 0, 18 } },
      pet.tool "love" { picture = "prop_291", size = { 30, 30 }, at = { -20, -26 } },
      label "cost_lab" { style = "caption", fontSize = 22, pivot = "Left", at = { 0, -25 } } },
  },
  pet.part "banner" { picture = "banner", size = { 320, 74 }, at = { -440, 170 },
    label "title" { style = "title", fontSize = 28, text = "爱心抽奖", effectColor = "#620b14", at = { 0, 8 } } },
  label "rules" { fontSize = 22, text = "帮好友喂食或收获，\n就能得到爱心值。\n\n集满后就能抽一次奖，\n奖励一次比一次丰厚！", at = { -440, 40 } },
  closeButton "close_btn" { at = { 330, 236 } },
  node "bull_part" { at = { 0, 326 }, panel "bull_panel" { clipping = true, clipRegion = { 0, 0, 1000, 44 }, each(3, bulletinLine) } },
}
