local art = require "art"
local ordnance = require "ordnance"

local files = {}

local function popping() return playing({ { property = "scale", ease = "OutBack", keys = { { 0, 0.2 }, { 0.35, 1 } } } }, "Hold") end

local BRACKETS = "M20 44V20H44M84 20H108V44M108 84V108H84M44 108H20V84"
files["award_fish_mark.svg"] = art.svg(128, 128, art.fill([[<g fill="none" stroke-linecap="round" stroke-linejoin="round">
  <path d="$brackets" stroke="$bronze" stroke-width="11"/><path d="$brackets" stroke="$gold" stroke-width="6"/></g>]], { brackets = BRACKETS }))

local function closingIn()
  return {
    component "RotationTween" { from = { 0, 0, 180 }, duration = 0.4, method = "EaseOut" },
    component "ScaleTween" { from = { 2.4, 2.4, 1 }, duration = 0.4, method = "EaseOut" },
  }
end

-- The instruction begins where the room's open menu ends.
files["ZQ_BulletSelectPanel.prefab"] = panel { depth = 28,
  sprite "award_fish_aim" { atlas = "NukeAim", picture = "sight", size = { 150, 150 }, closingIn() },
  texture "award_fish_aim2" { picture = "award_fish_mark", size = { 120, 120 }, closingIn() },
  label "tip_lab" { fontSize = 30, bold = true, at = { 40, 236 }, depth = 2,
    sprite "plate" { picture = "tip", size = { 530, 84 }, at = { 44, 0 }, depth = 1 } },
  sprite "count_time_spr" { atlas = "NukeAim", picture = "lw_game_font_4", size = { 68, 68 }, at = { 284, 236 }, depth = 2,
    component "ClipPlayer" { clips = { { name = "beat", tracks = { { property = "scale", ease = "OutBack", keys = { { 0, 1.7 }, { 0.4, 1 } } } } } } } },
}

-- From the left gun of the bottom row, or of the top one: it climbs toward the player and out of sight.
local function launch(warhead, variant)
  local up = variant == 1 and 1 or -1
  local seconds = warhead.flight - 0.5
  return node(("eff_prop_%d_%d"):format(warhead.id, variant)) { active = false,
    playing({
      { path = "rocket", property = "position", ease = "InQuad", keys = { { 0, -335, -270 * up, 0 }, { seconds, -80, 620 * up, 0 } } },
      { path = "rocket", property = "scale", ease = "InQuad", keys = { { 0, 0.6 }, { seconds, 1.7 } } },
      { path = "rocket", property = "active", keys = { { 0, 1 }, { seconds, 1 }, { seconds + 0.01, 0 } } },
      { path = "flash", property = "scale", ease = "OutCubic", keys = { { 0, 0.3 }, { 0.5, 1.4 } } },
      { path = "flash", property = "alpha", keys = { { 0, 1 }, { 0.5, 0 } } },
    }, "Hold"),
    sprite "flash" { atlas = "Weapons", picture = "rays", size = { 380, 380 }, color = warhead.colour, at = { -335, -270 * up } },
    node "rocket" { rotation = variant == 1 and -16 or 196,
      sprite "glow" { picture = "glow", size = { 190, 330 }, at = { 0, -130 }, color = warhead.colour },
      sprite "flame" { atlas = "Weapons", picture = "fireball", size = { 52, 150 }, at = { 0, -130 }, pulsing(1.25, 0.06) },
      sprite "shell" { atlas = "Weapons", picture = "warhead_" .. warhead.id, size = { 135, 168 } },
    },
  }
end

files["ZQ_SupportBulletPanel.prefab"] = panel { depth = 2,
  node "eff_ui_prop_cx" { each(ordnance.warheads, function(warhead) return { launch(warhead, 1), launch(warhead, 2) } end) },
}

-- The panel gives the counts heights from -125 to 454, which are squeezed to lie between the two rows of guns.
local SQUEEZE = 0.72
files["ZQ_StormSkillSmallPanel.prefab"] = panel { depth = 12,
  node "zhuanpan_part" { at = { 0, -160 }, each(4, function(i)
    return node("zhuanpan_" .. i - 1) { at = { (i - 2.5) * 256, 0 },
      node "root" { popping(),
        sprite "plate" { picture = "tip", size = { 240, 64 } },
        label "money_lab" { style = "gold", fontSize = 34 } } }
  end) },
  node "part" { at = { 0, -165 * SQUEEZE }, scale = { 1, SQUEEZE, 1 }, each(4, function(i)
    return node("part" .. i - 1) { scale = { 1, 1 / SQUEEZE, 1 },
      playing({ { path = "Num", property = "scale", ease = "OutBack", keys = { { 0, 2.4 }, { 0.4, 1 } } } }, "Hold"),
      sprite "whirl" { atlas = "Weapons", picture = "whirl", size = { 116, 116 }, color = "#8fe4ff", spinning(1.5) },
      sprite "disc" { picture = "disc_blue", size = { 58, 58 } },
      label "Num" { style = "gold", fontSize = 36 } }
  end) },
}

return files
