local welfare = require "welfare"

local BAR = 530
local BOXES = { { 132, "木" }, { 260, "铜" }, { 395, "银" }, { 530, "金" } } -- where each stands on the bar
local TIPS = { "金币", "金币和道具", "金币和钻石", "豪华大礼" }
local ROW, STEP = { 930, 84 }, 90

local function swinging() return component "RotationTween" { from = { 0, 0, -7 }, to = { 0, 0, 7 }, duration = 0.16, style = "PingPong" } end

local function opening()
  return component "ClipPlayer" { clips = { { name = "open", tracks = {
    { path = "box", property = "alpha", keys = { { 0, 1 }, { 0.6, 1 }, { 0.75, 0 } } },
    { path = "box_open", property = "alpha", keys = { { 0, 0 }, { 0.6, 0 }, { 0.75, 1 } } },
    { property = "scale", keys = { { 0, 1, 1 }, { 0.5, 1.25, 0.8 }, { 0.7, 0.9, 1.3 }, { 1, 1, 1 } } },
  } } } }
end

local function box(i)
  local x = BOXES[i][1] - BAR / 2
  return node("place_" .. i) { at = { x, 212 },
    sprite("eff_fangshe_" .. i) { atlas = "Welfare", picture = "welfare_rays", mode = "Simple", size = { 150, 150 }, spinning(6) },
    sprite("eff_hy_bx_glow_" .. i) { picture = "glow", size = { 130, 130 }, color = palette.gold, alpha = 0.8, pulsing(1.15) },
    node("box" .. i) { swinging(), opening(),
      sprite "box" { atlas = "Welfare", picture = "task_box_" .. i, mode = "Simple", size = { 78, 68 }, hit = { 92, 84 } },
      sprite "box_open" { atlas = "Welfare", picture = "task_box_" .. i .. "_open", mode = "Simple", size = { 78, 68 }, hit = true },
      node "eff_baodian" { component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive",
        startColor = palette.cream, loop = false, bursts = { { 0, 26 } }, speed = { 90, 230 }, life = { 0.4, 0.8 }, size = { 14, 34 }, alphaOverLife = { 1, 1, 0 } } },
    },
    sprite("boxAward" .. i) { picture = "tick", size = { 40, 40 }, at = { 30, -18 } },
    label("boxPoint" .. i) { style = "gold", text = "0", fontSize = 20, at = { 0, -46 } },
  }
end

local function boxTip(i)
  return area("tip_lab_" .. i) { size = { 230, 84 }, at = { BOXES[i][1] - BAR / 2, 108 },
    sprite "paper" { picture = "tip", size = { 230, 80 } },
    label "text" { text = TIPS[i] .. "\n周宝箱另有锻造材料", fontSize = 21 },
  }
end

local row = sprite "task_render" { atlas = "Welfare", picture = "lw_task_bg01", size = ROW,
  sprite "tag_spr" { atlas = "Welfare", picture = "lw_daily_task1", mode = "Simple", size = { 66, 66 }, at = { -418, 0 } },
  sprite "tag_spr_load" { atlas = "Welfare", picture = "lw_daily_task1", mode = "Simple", size = { 66, 66 }, at = { -418, 0 } },
  sprite "content_spr" { atlas = "Welfare", picture = "welfare_tab_star", mode = "Simple", size = { 66, 66 }, at = { -418, 0 } },
  label "content_lab" { text = "", fontSize = 21, pivot = "Left", at = { -372, 16 } },
  welfare.bar("progress_spr", "progress_lab", "progress_back", 182, -281, -18),
  welfare.award("award_spr", "award_num_lab", "arrow_up_spr", -78, {
    sprite "award_spr_load" { atlas = "Atlas_ZQ_A_TaskIcons", picture = "award_0", mode = "Simple", size = { 50, 50 }, at = { -78, 8 } },
    sprite "lott_spr" { atlas = "Welfare", picture = "lw_daily_task5", mode = "Simple", size = { 50, 50 }, at = { -78, 8 } },
  }),
  sprite "point_des_spr" { atlas = "Welfare", picture = "lw_task_activeday", mode = "Simple", size = { 70, 30 }, at = { 76, 14 } },
  label "point_award_lab" { style = "gold", text = "+0", fontSize = 24, at = { 76, -18 } },
  welfare.claim(354),
}

local function viewTab(name, picture, x)
  return sprite(name .. "_bg_spr") { atlas = "Welfare", picture = picture, mode = "Simple", size = { 150, 46 }, at = { x, 256 },
    sprite(name .. "_lab_spr") { atlas = "Welfare", picture = "welfare_fish", mode = "Simple", size = { 2, 2 } } }
end

return welfare.page(61) {
  sprite "paper" { picture = "well", size = { 972, 560 } },
  sprite "strip" { picture = "card", size = { 940, 150 }, at = { 0, 194 } },
  label "point_des_spr_total_lab" { text = "本日活跃", fontSize = 22, at = { -388, 226 } },
  label "myActPt" { style = "title", text = "", fontSize = 44, at = { -388, 182 } },
  label "boxes_end_lab" { text = "宝箱仅当期有效", fontSize = 18, at = { -388, 142 } },
  node "boxes" { at = { 60, -14 },
    sprite "bar_back" { picture = "bar_back", size = { BAR + 8, 26 }, at = { 0, 212 } },
    sprite "boxProgressBar" { picture = "bar", size = { BAR, 18 }, pivot = "Left", at = { -BAR / 2, 212 } },
    each(4, box),
  },
  node "rows" { at = { 0, -82 },
    list "taskShowPanel" { size = { 940, 376 },
      grid "taskgrid" { cell = { ROW[1], STEP }, at = { 0, 188 - STEP / 2 }, row },
    },
  },
  node "tips" { at = { 60, -14 }, panel "over" { depth = 62, each(4, boxTip) } },
  texture "loading_tex" { picture = "welfare_loading", size = { 96, 96 }, spinning(1.2) },
  node "views" { active = false, viewTab("daily_task", "lw_welfare_tap_mrrw_p", -320), viewTab("week_task", "lw_welfare_tap_mzrw_n", -160) },
}
