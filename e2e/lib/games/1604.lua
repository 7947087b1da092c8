-- The ghost king's table. It buys as many further rounds as `purchases` says; the next offer runs out by itself.
local game = { panel = "ZQ_GhostKingPanel", purchases = 0 }

function game.play()
  for slot = 1, 5 do
    local offer = ("item%d/cdNode"):format(slot)
    if game.purchases > 0 and drive.shows(offer) then
      drive.wait(1) -- it takes no press before
      drive.press(offer)
      game.purchases = game.purchases - 1
    end
  end
end

return game
