local welfare = require "welfare"

local WIDTH, HEIGHT = 936, 112

local ABOVE_BAR, ALONE = 30, 16 -- where a row's title stands

-- One row of each ladder is up at a time, so a grid holds them all in its single place.
local function ladder(name, title, picture, y, titleY, content)
  return node("ladder_" .. name) { at = { 0, y },
    grid(name) { cell = { WIDTH, HEIGHT },
      sprite(name .. "_render") { atlas = "Welfare", picture = "lw_task_bg01", size = { WIDTH, HEIGHT - 8 },
        sprite "tag_spr" { atlas = "Welfare", picture = picture, mode = "Simple", size = { 82, 82 }, at = { -408, 0 } },
        label "title" { style = "gold", text = title, fontSize = 24, pivot = "Left", at = { -352, titleY } },
        label "content_lab" { text = "", fontSize = 22, pivot = "Left", at = { -352, titleY - 30 } },
        welfare.award("award_spr1", "award_num_lab1", "arrow_up_spr_1", 20),
        welfare.award("award_spr2", "award_num_lab2", "arrow_up_spr_2", 112),
        welfare.claim(352),
        content,
      },
    },
  }
end

local function progress() return welfare.bar("progress_bar", "progress_lab", "bar_base", 250, -225, -31) end

local function pageTab(i)
  return sprite("btn0" .. i) { atlas = "Welfare", picture = "lw_welfare_tap_n", mode = "Simple", size = { 150, 46 }, at = { (i - 2.5) * 160, 254 },
    sprite("lab0" .. i) { picture = "tick", size = { 30, 30 } },
    sprite("lab0" .. i .. "_1") { picture = "round", size = { 30, 30 } },
  }
end

return welfare.page(61) {
  sprite "paper" { picture = "well", size = { 972, 560 } },
  texture "banner" { picture = "welfare_newcomer", size = { 940, 84 }, at = { 0, 230 } },
  node "ladders" { at = { 0, -48 }, list "taskShowPanel" { size = { 950, 460 },
    ladder("denglu", "天天见面", "lw_NPA_pic01", 168, ALONE, label "right_lab" { text = "", fontSize = 22, color = palette.gold, at = { 352, 0 } }),
    ladder("kelvo", "捕鱼能手", "lw_daily_task2", 56, ABOVE_BAR, progress()),
    ladder("beilv", "炮火升级", "welfare_cannon", -56, ALONE),
    ladder("jingji", "竞技高手", "lw_daily_task3", -168, ABOVE_BAR, progress()),
  } },
  texture "loading_tex" { picture = "welfare_loading", size = { 96, 96 }, spinning(1.2) },
  node "pages" { active = false, each(4, pageTab) },
}
