-- The own board hangs below the missions.
local parts = require "match_parts"
local caption = parts.caption

return parts.boards(sprite "match_board" { picture = "tip", size = { 372, 58 }, at = { 0, 192 },
  parts.ownPoints(-96),
  sprite "split" { picture = "white", size = { 2, 36 }, color = palette.gold, alpha = 0.5, at = { -8, 0 } },
  node "shot_part" { at = { 88, 0 },
    caption("what", { text = "剩余炮弹", fontSize = 18, at = { -42, 0 } }),
    label "shot_num_lab" { style = "gold", text = "0", fontSize = 28, size = { 84, 40 }, maxLines = 1, at = { 46, 1 } } },
  sprite "warning_spr" { picture = "button_red", size = { 190, 44 }, at = { 86, 0 }, caption("Label", { text = "炮倍不足，不计积分", fontSize = 18, at = { 0, 2 } }) },
  sprite "min_bet_spr" { picture = "button_red", size = { 190, 44 }, at = { 86, 0 }, caption("Label", { text = "至少", fontSize = 18, at = { -62, 2 } }),
    caption("unit", { text = "倍炮", fontSize = 18, at = { 62, 2 } }) },
  caption("min_bet_lab", { text = "", fontSize = 22, at = { 86, 2 } }),
})
