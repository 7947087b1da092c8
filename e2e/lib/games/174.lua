-- The mermaid's shell shop, which opens a few seconds after her win. `visit` is what the player does there: unless a
-- script sets it, he buys any of the shells.
local game = { panel = "ZQ_MakoMermaidsPanel" }

-- The first time, the shop asks.
function game.buy(shell)
  drive.press(("shellItem%d/btnBuy"):format(shell - 1))
  drive.wait(0.3)
  if drive.shows "ZQ_AlertPanel" then drive.press "ZQ_AlertPanel/alert_confirm_btn" end
  drive.wait(0.3)
end

function game.visit() game.buy(math.random(3)) end

function game.play()
  if ZQ_UIMediator.Instance():MakoMermaidsPanel().openIndex >= 0 then return end
  drive.wait(1) -- it takes no press before
  game.visit()
end

function game.isDue(who) return server.shells(who) end

return game
