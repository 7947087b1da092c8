local welfare = require "welfare"

local HINTS = {
  { "lw_daily_task2", "小鱼好捕，大鱼值钱", "金币不多时先打小鱼，攒够本钱再挑战首领。" },
  { "welfare_cannon", "炮倍越高，奖励和花费越多", "炮倍翻一倍，同一条鱼的金币翻一倍，每炮的花费也翻一倍。" },
  { "lw_daily_task1", "量力而行", "手里留足一百发炮弹的金币，才不怕大鱼跑掉。" },
  { "lw_daily_task5", "别忘了抽奖", "捕获奖金鱼会累积奖池，攒满了就能抽一次。" },
  { "lw_NPA_pic01", "天天签到", "三张点数相同的牌，能带来最多的金币。" },
}

return sprite { layer = 5, picture = "well", size = { welfare.PAGE.width, welfare.PAGE.height }, at = { welfare.PAGE.x, welfare.PAGE.y },
  each(HINTS, function(hint, i)
    return sprite("hint_" .. i) { atlas = "Welfare", picture = "lw_task_bg01", size = { 920, 96 }, at = { 0, 214 - (i - 1) * 107 },
      sprite "picture" { atlas = "Welfare", picture = hint[1], mode = "Simple", size = { 74, 74 }, at = { -404, 0 } },
      label "title" { style = "gold", text = hint[2], fontSize = 26, pivot = "Left", at = { -346, 18 } },
      label "text" { text = hint[3], fontSize = 22, pivot = "Left", at = { -346, -20 } },
    }
  end),
}
