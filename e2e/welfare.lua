-- Lives through eight days: the sign-in, the tasks, the piggy bank, the noble cards, the mail and the newcomers' ladders
-- pay once a period each, the red dots are true, and model, screen and ledger agree after every step.

local centre = require "centre"
local room = require "room"
local steps = require "steps"

local WHO, PASSWORD = "welfare1", "secret1"
local POINTS, HAMMER_PART, CLOWNFISH, CLASSIC_ROOM, FREE_MATCH = -1, 292, 8, 5, 1
local DAYS, DAYS_OF_WEEK_CARD = 8, 7
local MONTH_CARD_GOLD, WEEK_CARD_GOLD = 5000, 15000

local function ledger() return server.ledger(WHO) end
local function lobby() return ZQ_LbMainMediator.Instance() end
local function dot() return drive.shows "hongdian_fuli" end

local function press(name, seconds)
  drive.press(name)
  drive.wait(seconds or 0.6)
end

local function agree(what)
  local account, player = ledger(), GDUtil.LobbyPlayerNode()
  drive.await(function() return steps.number "money_num_lab" == account.gold and steps.number "gem_num_lab" == account.gems end)
  local function same(kind, modelled, owned) assert(modelled == owned, ("after %s, %s: %s in the model, %s in the ledger"):format(what, kind, modelled, owned)) end
  same("gold", player:getMoney(), account.gold)
  same("gems", player:m_iIntegral(), account.gems)
  same("piggy bank", player.m_iPigGold, account.piggy_bank)
  for id, count in pairs(account.props) do same("prop " .. id, player:GetPropNum(id), count) end
end

local function signIn(day)
  centre.signIn("welfare_cards_" .. day)
  assert(ledger().signed_in)
  agree "the sign-in"
  steps.picture("welfare_signed_" .. day)
  centre.spin()
  agree "the wheel"
end

local function claimAll(view)
  local claimed = centre.claimTasks(view, WHO)
  agree("the tasks of " .. view)
  return claimed
end

local function breakPigs()
  centre.breakPigs()
  agree "the piggy bank"
  press "pig_layer/broken_btn"
  press "alert_confirm_btn"
end

local function claimRankingAward()
  press "letter_btn"
  press "award_tab"
  press "letter_1/receive_spr"
  steps.takeAward()
  press "letter_1/receive_spr"
  press "alert_confirm_btn"
  press "close_spr"
  agree "the mail"
end

local function buyNobleCards()
  for _, button in ipairs { "silver_newer/btn_crg", "gold/btn_crg" } do
    press("month_card_btn", 1)
    if button:find "gold" then press "btn_select_gold" end
    press(button, 1)
    press "confirm_button"
    steps.takeAward()
    drive.wait(6) -- the VIP level rises
    if drive.shows "ZQ_VipPanel" then press "ZQ_VipPanel/root/dialog/close_btn" end
  end
  agree "the noble cards"
end

local function claimLadders()
  centre.claimGoals(WHO)
  assert(lobby():NewPlayerActivityPanel().curGetAward == 0 and not drive.shows "hongdian_spr_newer")
  agree "the ladders"
end

-- To the home screen, past the gifts of the day.
local function logIn()
  steps.backToLogin()
  steps.login(WHO, PASSWORD)
  for _ = 1, 2 do
    if drive.shows "ZQ_LbVIPAwardPanel" then press("ZQ_LbVIPAwardPanel/confirm_btn", 3) end
    if drive.shows "get_award_btn" then
      press "get_award_btn"
      steps.takeAward()
      drive.wait(2) -- until it has landed
    end
  end
  if drive.shows "alert_cance_top_btn" then press "alert_cance_top_btn" end -- a reminder to bind a phone
  if drive.shows "ZQ_LbChooseScenePanel" then press("ZQ_LbChooseScenePanel/return_btn", 1) end
end

local function fish()
  centre.close()
  steps.enter_room(CLASSIC_ROOM)
  drive.wait(2)
  local before = ledger()
  room.catch(CLOWNFISH)
  room.settle(WHO)
  local after = ledger()
  assert(after.daily_tasks[4] > (before.daily_tasks[4] or 0) and after.daily_tasks[3] >= after.daily_tasks[4], "the kills don't count")
  assert(after.daily_tasks[2] > (before.daily_tasks[2] or 0), "the gold doesn't count")
  steps.leave_room()
end

steps.register(WHO, PASSWORD)
server.set_gun_bet(WHO, 30)
server.grant(WHO, POINTS, 60000)
server.force_always("piggy bank", 0)
logIn()

buyNobleCards()

for day = 1, DAYS do
  assert(dot(), "a day begins with nothing to do")
  local hammerParts = ledger().props[HAMMER_PART]
  signIn(day)
  if day == 1 then fish() else centre.close() end
  for deed, times in pairs { kill_fish = 60, win_gold = 6000, join_free_match = 1 } do server.count_deed(WHO, deed, CLOWNFISH, times) end
  server.fill_piggy_bank(WHO, 9000000)
  server.send_ranking_award(WHO, "day " .. day, day, FREE_MATCH, 0, 100 * day)
  logIn()
  claimRankingAward()

  assert(claimAll "daily" >= 5 and ledger().daily_boxes >= 2)
  claimAll "weekly"
  assert(ledger().props[HAMMER_PART] == hammerParts + 2 and hammerParts >= 1, "a day doesn't bring a whole hammer")
  server.force("piggy bank", day % 2)
  breakPigs()
  claimLadders()
  steps.picture("welfare_newcomer_" .. day)
  centre.close()
  assert(not dot(), "the dot outlasts the last award")

  local gold = ledger().gold
  logIn()
  assert(ledger().gold == gold, "a second login pays")
  if day < DAYS then
    server.next_day()
    logIn()
    local nobleGold = MONTH_CARD_GOLD + (day < DAYS_OF_WEEK_CARD and WEEK_CARD_GOLD or 0)
    assert(ledger().gold == gold + nobleGold, "the noble cards don't pay once a day")
    agree "a new day"
  end
end

-- A full piggy bank is lost after the last day that the texts name, and not before.
server.fill_piggy_bank(WHO, 150000000)
for _, day in ipairs { "3天后", "2天后", "1天后" } do
  steps.backToLogin()
  steps.login(WHO, PASSWORD)
  assert(drive.text("pig_tip"):find(day, 1, true) and ledger().piggy_bank == 150000000, "the piggy bank doesn't last until " .. day)
  server.next_day()
end
assert(ledger().piggy_bank == 0)
