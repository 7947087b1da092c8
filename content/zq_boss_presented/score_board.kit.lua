-- What a rising fish carries: the base multiple that its class keeps up to date. It stands in the figure's own pixels, so such
-- a fish has no `turnsAround`, which would mirror the number.

local fx = require "fx"

-- `path` names the nodes above the board.
return function(path, at)
  local board = node "score_board" { at = { at[1], at[2], -0.4 }, fx.picture("plaque", "plaque", { 190, 0 }, "#ffffff", { blend = "Alpha" }),
    label "text_score" { style = "gold", text = "0", fontSize = 34, depth = 5, at = { 0, 0, -0.1 } } }
  for i = #path, 1, -1 do board = node(path[i]) { i == 1 and component "UIPanel" {} or false, board } end
  return board
end
