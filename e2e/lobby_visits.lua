-- From the login to the lobby and back, again and again: every visit is like the one before it, and leaves nothing.

local steps = require "steps"
local lobby = require "lobby"

local VISITS = 6

local function countObjects(objects)
  local count = #objects
  for _, object in ipairs(objects) do count = count + countObjects(object:Children()) end
  return count
end

local function survey()
  assert(drive.shows("ZQ_LbBgPanel"), "the lobby has no background")
  assert(SoundManager.GetInstance():GetPlayingMusicName() == "zq_bg", "the lobby has no music")
  return {
    user = ZQ_GlobalData.m_iUserId,
    gold = GDUtil.LobbyPlayerNode().m_iMoney.gold,
    objects = countObjects(Scene.Roots()),
    assets = #AssetsUtil.AssetRecordList,
    timers = #TimerManager.GetInstance():GetAllEventID(),
  }
end

steps.guest()
lobby.leaveAndReturn()
local second = survey()
assert(second.gold > 0, "a new account has no gold")

for visit = 3, VISITS do
  lobby.leaveAndReturn()
  for what, now in pairs(survey()) do
    assert(now == second[what], ("visit %d: %s went from %d to %d"):format(visit, what, second[what], now))
  end
end
