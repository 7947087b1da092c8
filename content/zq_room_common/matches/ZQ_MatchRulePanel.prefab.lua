local parts = require "match_parts"

local TABS = { { "sign_rule_tab", "报名规则" }, { "match_rule_tab", "比赛规则" }, { "rank_rule_tab", "排名规则" }, { "award_rule_tab", "奖励规则" } }

return panel { depth = 108,
  backdrop {},
  dialog { size = { 820, 540 }, title = "比赛规则",
    each(TABS, function(tab, i)
      return parts.own(tab[1], "rule_tab_bg", { mode = "Sliced", size = { 170, 58 }, at = { 180 * i - 450, 176 }, hit = true, component "UIButton" {},
        parts.caption("Label", { text = tab[2], at = { 0, 2 } }) })
    end),
    well "page" { size = { 730, 356 }, at = { 0, -46 } },
    list "ShowView" { size = { 700, 330 }, at = { 0, -46 },
      label "rule_text" { text = "", fontSize = 26, wrap = 680, pivot = "TopLeft", spacingY = 16, at = { -340, 160 } } },
    closeButton "close_btn" { at = { 392, 252 } },
  },
}
