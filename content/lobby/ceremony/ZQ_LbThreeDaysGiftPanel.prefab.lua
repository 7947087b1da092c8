-- The three days of the ceremony, whose gifts the script of the same name fills in.

local NAMES = { "第一天", "第二天", "第三天" }

local function day(i)
  return card("day_" .. i) { size = { 272, 236 }, at = { (i - 2) * 288, -12 },
    node "today" { active = false,
      sprite "light" { picture = "glow", size = { 340, 300 }, color = palette.gold, alpha = 0.8, pulsing(1.05, 0.8) },
      label "name" { style = "gold", text = "今 日", fontSize = 24, at = { 0, -94 } } },
    label "title" { style = "gold", text = NAMES[i], fontSize = 30, at = { 0, 86 } },
    grid "gifts" { cell = { 86, 100 }, columns = 0, pivot = "Center", at = { 0, -20 },
      each(3, function(slot) return propSlot("gift_" .. slot) { size = 78 } end) },
    label "past" { style = "caption", text = "已结束", fontSize = 20, at = { 0, -94 }, active = false },
  }
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 940, 520 }, title = "三日庆典", close = "close_btn",
    texture "garland" { picture = "ceremony_garland", size = { 860, 96 }, at = { 0, 168 } },
    each(3, day),
    label "goal_lab" { style = "gold", text = "", fontSize = 26, size = { 860, 34 }, maxLines = 1, at = { 0, -158 } },
    button "play_btn" { text = "知道了", look = "orange", size = { 220, 68 }, at = { 0, -212 } },
  },
}
