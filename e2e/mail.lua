-- The mailbox: each award is paid once, model, screen and ledger agree, and the red dot tells the truth at each login.

local steps = require "steps"

local WHO, PASSWORD = "mail01", "secret1"
local GOLD, GEMS, LOCK_CARD = 0, 1, 310
local FREE_MATCH, WORLD_BOSS = 1, 3
local DOT = "letter_btn/hong_spr"

local function press(name)
  drive.press(name)
  drive.wait(0.7)
end

local function claim(row)
  press(("letter_%d/receive_spr"):format(row))
  steps.takeAward()
  local ledger, player = server.ledger(WHO), GDUtil.LobbyPlayerNode()
  drive.await(function() return steps.number "gem_num_lab" == ledger.gems and steps.number "money_num_lab" == ledger.gold end)
  assert(player:GetPropNum(LOCK_CARD) == ledger.props[LOCK_CARD], "the cards differ from the ledger")
end

local function returnTomorrow()
  steps.backToLogin()
  server.next_day()
  steps.login(WHO, PASSWORD)
end

steps.register(WHO, PASSWORD)
local start = server.ledger(WHO)
assert(drive.shows(DOT), "the welcome letter lights no dot")
press "letter_btn"
claim(1)
press "award_tab"
steps.picture "mail_empty"
press "close_spr"

-- A newcomer's second day brings a gift.
returnTomorrow()
assert(drive.shows(DOT), "the gift of the second day lights no dot")
press "letter_btn"
claim(1)
press "close_spr"

returnTomorrow()
assert(not drive.shows(DOT), "the dot shows without a reason")
server.send_letter(WHO, "今晚 2:00 至 4:00 渔场维护，届时将无法出海。[b]给您带来不便，敬请谅解！")
server.send_letter(WHO, "维护已经结束，这是给您的补偿。", GOLD, 5000, LOCK_CARD, 2)
server.send_ranking_award(WHO, "2025-01-01", 3, FREE_MATCH, GEMS, 20)
server.send_ranking_award(WHO, "2025-01-02", 1, WORLD_BOSS, GOLD, 8000)

returnTomorrow()
assert(drive.shows(DOT), "new letters light no dot")
press "letter_btn"
steps.picture "mail_system"
claim(1)
press "award_tab"
claim(2)
steps.picture "mail_awards"
claim(1)
press "letter_1/receive_spr"
press "alert_confirm_btn"
press "close_spr"

returnTomorrow()
assert(not drive.shows(DOT), "the dot outlasts the last claim")
local ledger = server.ledger(WHO)
assert(ledger.gold == start.gold + 28000 and ledger.gems == start.gems + 35, "an award was not paid exactly once")
