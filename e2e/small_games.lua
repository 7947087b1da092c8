-- Through the door of the small games and back, before and after a fishing room: the lobby always shows the ledger.

local steps = require "steps"

local CLASSIC_ROOM = 5

local function visitGemGame()
  steps.enter_game("LHDB")
  server.grant(ZQ_GlobalData.m_iUserId, 0, 700) -- as a win would
  steps.leave_game()
  local player, ledger = GDUtil.LobbyPlayerNode(), server.ledger(ZQ_GlobalData.m_iUserId)
  assert(player.m_iMoney.gold == ledger.gold, "the lobby's gold isn't the ledger's")
  assert(player.m_iGunBetValue == ledger.gun_bet and player.m_iKelvoLevel == ledger.level, "the lobby has lost the player's progress")
end

steps.guest()
steps.open_small_games()
steps.picture("small_games")
visitGemGame()
steps.enter_room(CLASSIC_ROOM)
steps.leave_room()
visitGemGame()
