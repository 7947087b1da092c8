-- The own board hangs below the missions. The shots stand where other rooms have the gold.
local parts = require "match_parts"

return parts.boards(sprite "match_board" { picture = "tip", size = { 250, 58 }, at = { 0, 192 },
  parts.caption("what", { text = "积分", fontSize = 20, at = { -88, 0 } }), parts.ownPoints(30) })
