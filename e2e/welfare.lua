-- Lives through eight days: the sign-in, the tasks, the piggy bank, the noble cards, the mail and the newcomers' ladders
-- pay once a period each, the red dots are true, and model, screen and ledger agree after every step.

local room = require "room"
local steps = require "steps"

local WHO, PASSWORD = "welfare1", "secret1"
local POINTS, HAMMER_PART, CLOWNFISH, CLASSIC_ROOM, FREE_MATCH = -1, 292, 8, 5, 1
local DAYS, NOBLE_GOLD = 8, 20000
local TABS = { newcomer = "newer_activity_btn", sign = "qiandao_btn", daily = "task_btn", weekly = "weektask_btn", relief = "get_btn", pig = "pig_btn" }
local AWARD, CENTRE = "ZQ_NewGetAwardPanel", "lb_fuliCenterPanel"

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

local function takeAward()
  drive.await(function() return drive.shows(AWARD) end, 20)
  drive.wait(0.8)
  press(AWARD .. "/confirm_btn", 1)
end

local function openCentre(tab)
  if not drive.shows(CENTRE) then press("fuli_btn", 1) end
  press(CENTRE .. "/column/" .. TABS[tab], 0.8)
end
local function closeCentre() press(CENTRE .. "/dialog/close_btn") end

local function spin()
  press "goto/btn_go"
  steps.picture "welfare_wheel"
  press "lott_btn"
  press "skip_btn"
  takeAward()
  press "back/btn_back"
end

local function signIn(day)
  openCentre "sign"
  drive.await(function() return drive.shows "bg_table/hand" end, 20)
  assert(ledger().signed_in)
  steps.picture("welfare_cards_" .. day)
  press "card3Click"
  takeAward()
  agree "the sign-in"
  steps.picture("welfare_signed_" .. day)
  local sign = lobby():MonthDailyNewSignPanel()
  if sign.m_newSignInfoData.awardPoint >= sign.m_newSignInfoData.expendPoint then spin() end
  agree "the wheel"
end

-- Presses every row and box that has an award, and gives how many there were.
local function claimAll(view)
  openCentre(view)
  steps.picture("welfare_" .. view)
  local claimed, page = 0, lobby():TaskPanel()
  local function waiting() return view == "daily" and page.curCanGetDailyAward or page.curCanGetWeekAward end
  while waiting() > 0 do
    local before = ledger()
    local box = TaskList(view == "weekly"):BoxToOpen()
    press(box >= 0 and ("box%d/box"):format(box + 1) or "task_1/receive_btn", 1.5)
    local after = ledger()
    local paid = after[view .. "_points"] > before[view .. "_points"] or after[view .. "_boxes"] > before[view .. "_boxes"]
    assert(paid, "an award that was claimable wasn't paid")
    if drive.shows(AWARD) then takeAward() end
    claimed = claimed + 1
  end
  agree("the tasks of " .. view)
  return claimed
end

local function breakPigs(day)
  openCentre "pig"
  steps.picture("welfare_pig_" .. day)
  press "pig_layer/broken_btn"
  repeat
    drive.await(function() return drive.shows "hammer_tex" end)
    for _ = 1, 4 do press("ZQ_LbPiggyYinhPanel/mask", 1.2) end
    drive.await(function() return drive.shows "ZQ_LbPiggyYinhPanel/confirm_btn" end)
    steps.picture "welfare_pig_broken"
    press "ZQ_LbPiggyYinhPanel/confirm_btn"
    drive.wait(3)
  until not drive.shows "hammer_tex"
  if drive.shows "confirm_btn_award" then
    steps.picture "welfare_pig_summary"
    press "confirm_btn_award"
  end
  agree "the piggy bank"
  press "pig_layer/broken_btn"
  press "alert_confirm_btn"
end

local function claimRankingAward()
  press "letter_btn"
  press "award_tab"
  press "letter_1/receive_spr"
  takeAward()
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
    takeAward()
    drive.wait(6) -- the VIP level rises
    if drive.shows "ZQ_VipPanel" then press "ZQ_VipPanel/root/dialog/close_btn" end
  end
  agree "the noble cards"
end

-- Each ladder shows the goal that is next.
local function claimLadders()
  openCentre "newcomer"
  for ladder, name in ipairs { "denglu", "kelvo", "beilv", "jingji" } do
    while Ladder.Step(ladder) < Ladder.GoalCount(ladder) and Ladder.Reached(ladder, Ladder.Step(ladder)) >= Ladder.Goal(ladder, Ladder.Step(ladder)) do
      press(("%s_%d/receive_btn"):format(name, Ladder.Step(ladder) + 1))
      takeAward()
      assert(ledger().newcomer_steps[ladder] == Ladder.Step(ladder), "the ladders differ")
    end
  end
  assert(lobby():NewPlayerActivityPanel().curGetAward == 0 and not drive.shows "hongdian_spr_newer")
  agree "the ladders"
end

-- To the home screen, past the gifts of the day.
local function logIn()
  steps.backToLogin()
  steps.login(WHO, PASSWORD)
  for _ = 1, 2 do
    if drive.shows "ZQ_LbVIPAwardPanel" then press("ZQ_LbVIPAwardPanel/confirm_btn", 1.5) end
    if drive.shows "get_award_btn" then
      press "get_award_btn"
      takeAward()
    end
  end
  if drive.shows "alert_cance_top_btn" then press "alert_cance_top_btn" end -- a reminder to bind a phone
  if drive.shows "ZQ_LbChooseScenePanel" then press("ZQ_LbChooseScenePanel/return_btn", 1) end
end

local function fish()
  closeCentre()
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
  if day == 1 then fish() else closeCentre() end
  for deed, times in pairs { kill_fish = 60, win_gold = 6000, join_free_match = 1 } do server.count_deed(WHO, deed, CLOWNFISH, times) end
  server.fill_piggy_bank(WHO, 9000000)
  server.send_ranking_award(WHO, "day " .. day, day, FREE_MATCH, 0, 100 * day)
  logIn()
  claimRankingAward()

  assert(claimAll "daily" >= 5 and ledger().daily_boxes >= 2)
  claimAll "weekly"
  assert(ledger().props[HAMMER_PART] == hammerParts + 2 and hammerParts >= 1, "a day doesn't bring a whole hammer")
  server.force("piggy bank", day % 2)
  breakPigs(day)
  claimLadders()
  steps.picture("welfare_newcomer_" .. day)
  closeCentre()
  assert(not dot(), "the dot outlasts the last award")

  local gold = ledger().gold
  logIn()
  assert(ledger().gold == gold, "a second login pays")
  if day < DAYS then
    server.next_day()
    logIn()
    assert(ledger().gold == gold + NOBLE_GOLD, "the noble cards don't pay once a day")
    agree "a new day"
  end
end
