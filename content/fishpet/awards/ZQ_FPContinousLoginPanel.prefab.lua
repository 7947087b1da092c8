-- It stands above the guide, which a newcomer gets at the same moment.
local pet = require "pet_widgets"

local function day(number)
  local size = 56 + 5 * number
  return card("awardInfo" .. number) { size = { 122, 200 }, at = { 134 * (number - 4), 10 }, hit = true,
    pulsing(1.12, 0.75),
    label "day" { style = "caption", text = ("第%d天"):format(number), fontSize = 22, at = { 0, 72 } },
    sprite "glow" { picture = "glow", size = { 130, 130 }, color = palette.gold, alpha = 0.1 * number },
    pet.tool "award_spr" { picture = "prop_431", size = { size, size } },
    label "award_lab" { style = "gold", at = { 0, -70 } },
    sprite "already_receive_spr" { picture = "tick", size = { 72, 72 }, depth = 1,
      sprite "shade" { picture = "round", size = { 122, 200 }, color = palette.night, alpha = 0.55 } },
  }
end

return panel { depth = 120,
  backdrop {},
  dialog { size = { 1030, 460 }, at = { 0, -10 }, title = "连续登录" },
  label "hint" { text = "每天都来看看鱼儿，奖励一天比一天多！", at = { 0, 146 } },
  node "continousLogin" { each(7, day) },
  button "receive_btn" { text = "领 取", look = "orange", size = { 220, 68 }, closes = true, submits = true, at = { 0, -166 } },
}
