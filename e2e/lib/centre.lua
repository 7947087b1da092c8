-- What the welfare centre pays, claimed by the presses that a player makes.
local steps = require "steps"

local centre = {}

local TABS = { newcomer = "newer_activity_btn", sign = "qiandao_btn", daily = "task_btn", weekly = "weektask_btn", relief = "get_btn", pig = "pig_btn" }
local AWARD, CENTRE = "ZQ_NewGetAwardPanel", "lb_fuliCenterPanel"

local function press(name, seconds)
  drive.press(name)
  drive.wait(seconds or 0.6)
end

local function lobby() return ZQ_LbMainMediator.Instance() end

function centre.open(tab)
  if not drive.shows(CENTRE) then press("fuli_btn", 1) end
  local button = CENTRE .. "/column/" .. TABS[tab]
  if not drive.shows(button .. "/touch_spr") then press(button, 0.8) end -- it may have opened there
end

function centre.close() press(CENTRE .. "/dialog/close_btn") end

-- Takes a picture of the cards under that name, if it is given one.
function centre.signIn(picture)
  centre.open "sign"
  drive.await(function() return drive.shows "bg_table/hand" end, 20)
  steps.picture(picture)
  press "card3Click"
  steps.takeAward()
end

-- Turns the sign-in's wheel, if its bar is full.
function centre.spin()
  local state = lobby():MonthDailyNewSignPanel().m_newSignInfoData
  if state.awardPoint < state.expendPoint then return end
  press "goto/btn_go"
  steps.picture "welfare_wheel"
  press "lott_btn"
  press "skip_btn"
  steps.takeAward()
  press "back/btn_back"
end

-- Presses every row and box that has an award, "daily" or "weekly", and gives how many there were.
function centre.claimTasks(view, who)
  centre.open(view)
  steps.picture("welfare_" .. view)
  local claimed, page = 0, lobby():TaskPanel()
  local function waiting() return view == "daily" and page.curCanGetDailyAward or page.curCanGetWeekAward end
  while waiting() > 0 do
    local before = server.ledger(who)
    local box = TaskList(view == "weekly"):BoxToOpen()
    press(box >= 0 and ("box%d/box"):format(box + 1) or "task_1/receive_btn", 1.5)
    local after = server.ledger(who)
    local paid = after[view .. "_points"] > before[view .. "_points"] or after[view .. "_boxes"] > before[view .. "_boxes"]
    assert(paid, "an award that was claimable wasn't paid")
    if drive.shows(AWARD) then
      drive.wait(0.4)
      steps.picture(("welfare_%s_award_%d"):format(view, claimed))
      steps.takeAward()
    end
    claimed = claimed + 1
  end
  return claimed
end

-- Claims the newcomers' goals that are reached. Each ladder shows the one that is next.
function centre.claimGoals(who)
  if ZQ_GlobalData.showNewPlayerActivity == 0 then return end -- all have been
  centre.open "newcomer"
  for ladder, name in ipairs { "denglu", "kelvo", "beilv", "jingji" } do
    while Ladder.Step(ladder) < Ladder.GoalCount(ladder) and Ladder.Reached(ladder, Ladder.Step(ladder)) >= Ladder.Goal(ladder, Ladder.Step(ladder)) do
      press(("%s_%d/receive_btn"):format(name, Ladder.Step(ladder) + 1))
      steps.takeAward()
      assert(server.ledger(who).newcomer_steps[ladder] == Ladder.Step(ladder), "the ladders differ")
    end
  end
end

-- And whatever pigs follow the first.
function centre.breakPigs()
  centre.open "pig"
  steps.picture "welfare_pig"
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
end

return centre
