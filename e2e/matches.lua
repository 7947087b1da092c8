-- Both matches, from the arena's poster to the prize in the next day's mail, with a mission on the way. Shots, points and
-- gems agree on the board, in the model and in the ledger, also after the player has left in the middle.
local steps = require "steps"
local room = require "room"

local WHO, PASSWORD = "match01", "secret1"

local COST = 20 -- of the second attempt

local MATCHES = {
  { name = "free", room = 8, standing = "free_match", points = "m_iFreeMatchCurPoint", shots = "m_iFreeMatchLeftShotNum", panel = "ZQ_FreeMatch",
    allowance = 1500, almost = 1599, gems = 20 },
  { name = "prize", room = 9, standing = "prize_match", points = "m_iMatchCurPoint", shots = "m_iMatchLeftShotNum", panel = "ZQ_Match",
    allowance = 2000, almost = 2399, gems = 100 },
}

local function standing(match) return server.ledger(WHO)[match.standing] end

local function fire(seconds)
  drive.pointer(640, 360, true)
  drive.wait(seconds)
  drive.pointer(640, 360, false)
end

local function expectAgreement(match)
  drive.await(room.shotsHaveEnded, 20)
  drive.wait(0.5)
  local me, there = GDUtil.GamePlayerNode(), standing(match)
  local board = steps.number "match_board/point_lab"
  assert(me[match.points] == there.points and board == there.points, ("points: %d, %d, and %d on the board"):format(there.points, me[match.points], board))
  assert(me[match.shots] == there.shots, ("shots: %d, but the client has %d"):format(there.shots, me[match.shots]))
end

-- Its points reach the board later than the others.
local function accomplishMission(match)
  local card = ZQ_UIMediator.Instance():TaskPanel()
  local mission = drive.await(function() return card.m_CurTask end, 20)
  for i, fishType in ipairs(mission.sKillType) do
    for _ = 1, mission.cKillNum:byte(i) do room.shoot(fishType) end
  end
  drive.wait(1)
  steps.picture(match.name .. "_mission")
  drive.await(function() return steps.number "match_board/point_lab" == standing(match).points end)
  assert(standing(match).points > mission.iRewardPointNum, "the mission has brought no points")
end

local function signUp(match)
  drive.press(match.panel .. "Panel/dialog/sign_up_btn")
  drive.await(function() return standing(match).runs == 1 end)
  drive.wait(3.5)
end

-- Fires the last shots of an attempt that is worth the day's gems. Of so many, one always hits.
local function finish(match)
  local gems = server.ledger(WHO).gems
  server.set_match(WHO, match.name, 100, match.almost)
  steps.enter_room(match.room)
  while not drive.shows(match.panel .. "ResultPanel") do fire(1) end
  drive.await(function() return drive.shows "final_match_point_lab" and steps.number "final_match_point_lab" == standing(match).best end, 20)
  steps.picture(match.name .. "_result")
  local ledger = server.ledger(WHO)
  assert(ledger[match.standing].best > match.almost and ledger.gems >= gems + match.gems, "the first good result has not brought its gems")
  drive.await(function() return GDUtil.GamePlayerNode():m_iIntegral() == ledger.gems end)
  drive.press "BG_all/sign_up_btn"
  drive.await(function() return standing(match).sign_ups == 2 end)
  drive.wait(3.5)
  assert(server.ledger(WHO).gems == ledger.gems - COST and GDUtil.GamePlayerNode():m_iIntegral() == ledger.gems - COST, "the second attempt has another price")
end

server.seed(11)
Settings.Set("start_gold", "1000000")
steps.register(WHO, PASSWORD)
for _, match in ipairs(MATCHES) do
  steps.enter_room(match.room)
  drive.wait(1)
  steps.picture(match.name .. "_sign_up")
  signUp(match)
  assert(standing(match).shots == match.allowance)
  fire(6)
  expectAgreement(match)
  accomplishMission(match)
  expectAgreement(match)
  steps.picture(match.name .. "_match")
  steps.leave_room()
  finish(match)
  steps.leave_room()
end

steps.backToLogin()
server.next_day()
steps.login(WHO, PASSWORD)
drive.press "letter_btn"
drive.wait(0.7)
drive.press "award_tab"
drive.wait(0.7)
steps.picture "match_letters"
assert(drive.shows "letter_2/receive_spr", "the rankings have sent no awards")
