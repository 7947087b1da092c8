-- The menu mirrors itself, and these two children turn back. So their places count to the left of the screen's corner.
local function upright(x, y) return { at = { -x, y }, scale = { -1, 1 } } end

local Y, STEP, LENGTH = -140, 72, 460 -- below the upper seat's counters, or 60 higher below the own gems
local UNFOLDED = 505 -- the slide ends so far to the left

local function entry(name, place, text, look, iconName, spec)
  return iconButton(name, merge({ look = look, icon = iconName, size = 52, at = { UNFOLDED + place * STEP, 7 }, hit = { 68, 76 },
    label "name" { style = "caption", fontSize = 17, text = text, at = { 0, -29 } } }, spec))
end

return panel { depth = 26,
  panel("mask", merge(upright(46, Y), { clipping = true, clipRegion = { LENGTH / 2 - 42, 0, LENGTH, 100 },
    node "move_part" {
      sprite "strip" { picture = "tip", size = { LENGTH - 12, 78 }, pivot = "Left", at = { UNFOLDED - 40, 0 }, hit = true },
      entry("leave_btn", 1, "离开", "red", "exit"),
      entry("fish_table_btn", 2, "鱼种", "blue", "fish"),
      entry("music_btn", 3, "设置", "blue", "gear"),
      entry("switch_btn", 4, "换房", "blue", "refresh"),
      entry("rechare_btn", 5, nil, "orange", nil, {
        icon "rechare_spr" { icon = "coin", size = { 34, 34 }, label "name" { style = "caption", fontSize = 17, text = "充值", at = { 0, -29 } } },
        icon "zhuanhuan_spr" { icon = "gem", size = { 34, 34 }, label "name" { style = "caption", fontSize = 17, text = "兑换", at = { 0, -29 } } },
      }),
    },
  })),
  iconButton("arrowControl", merge(upright(46, Y), { icon = "menu", size = 68, component "UIPanel" { depth = 27 }, component "UISingleClick" {} })),
}
