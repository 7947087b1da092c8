-- The tutorial, by the presses that it asks for.
local steps = require "steps"

local lessons = {}

local SEA = { 700, 300 }

local function fire(isHeld) drive.pointer(SEA[1], SEA[2], isHeld) end
local function await(what, seconds) drive.await(function() return drive.shows(what) end, seconds or 60) end
local function awaitEnd(what, seconds) drive.await(function() return not drive.shows(what) end, seconds or 60) end
local function depth(panel) return drive.find(panel):GetComponent("UIPanel").depth end

-- Presses what the guide points at.
local function follow(picture)
  await "ClickBtn_Tex"
  drive.wait(1)
  steps.picture(picture)
  drive.press "ClickBtn_Tex"
  awaitEnd "ClickBtn_Tex"
end

-- From the login screen's last press to the newcomers' room.
function lessons.take()
  await "NextBtn_Spr"
  drive.wait(1)
  steps.picture "tutorial_1_welcome"
  drive.press "NextBtn_Spr"

  await "root/Content_Label"
  drive.wait(0.6)
  steps.picture "tutorial_2_fire"
  fire(true)
  awaitEnd "root/Content_Label"
  steps.picture "tutorial_2_first_fish"
  await "ClickBtn_Tex"
  fire(false)

  follow "tutorial_3_lock"
  fire(true)
  await "total_num"
  assert(depth "ZQ_FairyDragonTurntablePanel" > depth "ZQ_ZhuanpanPanel", "small wins lie over the dragon's wheel")
  fire(false)
  drive.wait(1)
  steps.picture "tutorial_3_wheel"

  follow "tutorial_4_bet"
  drive.wait(0.6)
  steps.picture "tutorial_4_unlocked"

  follow "tutorial_5_frenzy"
  fire(true)
  drive.wait(16)
  steps.picture "tutorial_5_blast"
  await("guide_btn_lqjl", 90)
  fire(false)
  drive.wait(1)
  steps.picture "tutorial_6_award"
  drive.wait(5)
  assert(not drive.shows "tip_lab_6", "a bet is offered that can't be bought here any more")
  drive.press "guide_btn_lqjl"
  await "ZQ_NewGetAwardPanel"
  drive.wait(1)
  drive.press "ZQ_NewGetAwardPanel/confirm_btn"
  steps.awaitSeat(4, drive.find "ZQ_PlayMainPanel")
  drive.wait(2)
  steps.picture "tutorial_7_room"
end

return lessons
