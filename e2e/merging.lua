-- Merges crystals, once with success and once without, and finds model, screen and ledger agreeing.

local lobby = require "lobby"
local steps = require "steps"

local WHO, PASSWORD = "merge001", "secret1"
local BLUE, YELLOW, RED, BALL = 350, 351, 352, 355

local function agree(what)
  local account, player = server.ledger(WHO), GDUtil.LobbyPlayerNode()
  assert(player:getMoney() == account.gold and player:m_iIntegral() == account.gems, what .. ": the means differ")
  assert(steps.number "money_num_lab" == account.gold and steps.number "gem_num_lab" == account.gems, what .. ": the counters differ")
  for _, id in ipairs { BLUE, YELLOW, RED, BALL } do
    assert(player:GetPropNum(id) == (account.props[id] or 0), ("%s: prop %d differs"):format(what, id))
  end
end

steps.register(WHO, PASSWORD)
for _, id in ipairs { BLUE, YELLOW, RED } do server.grant(WHO, id, 2) end
steps.backToLogin()
steps.login(WHO, PASSWORD)

lobby.select_prop(BLUE)
drive.press "BtnMerge"
drive.wait(0.6)
steps.picture "merge"
server.force("merge", 0, 1, 1)
drive.press "merge_btn"
drive.wait(0.9)
steps.picture "merge_show"
drive.wait(3)
agree "a failure"
assert(server.ledger(WHO).props[BLUE] == 2 and not server.ledger(WHO).props[BALL])
drive.press "merge_btn"
drive.wait(1.7)
steps.picture "merge_success"
drive.wait(2)
agree "a success"
assert(server.ledger(WHO).props[BALL] == 1)
drive.press "merge_btn"
drive.wait(4)
agree "the last crystals"
assert(not drive.shows "ZQ_LbMergePanel", "the panel stays open without crystals")
