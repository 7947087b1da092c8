-- Plays the gem game through its three levels and the treasure box, the last level on auto-play, and comes back later.
local pastimes = require "pastimes"
local steps = require "steps"

local NAME = "miner001"
local STONES, KILL_STONE = "gem_stones", 6 -- the stream, and its draw

local function me() return LHDB_GamePlayerNode.GetInstance() end
local function ledger() return server.ledger(NAME) end

local function expectAgreement()
  assert(me():getMoney() == ledger().gold, "the model's gold isn't the ledger's")
  assert(steps.number("money_num") == ledger().gold, "the screen's gold isn't the ledger's")
  assert(me().m_iCurLevel == ledger().gem_level, "the level isn't the ledger's")
  assert(drive.find("wdt_ore"):GetComponent("LHDB_WdtOre"):GetCurLvOreNum() == ledger().gem_ores, "the ores aren't the ledger's")
end

-- The replay must come to what the server has booked, and use up the stones.
local function awaitPlay()
  drive.await(function() return me().m_bPlaying end)
  drive.await(function() return not me().m_bPlaying end, 90)
  assert(me().m_iBetPoint * me().m_iAllWinTimes // 100 == me().m_iAllWinMoney, "the groups don't add up to the win")
  assert(#drive.find("LHDB_GameView_prefab"):GetComponent("LHDB_StoneLogic").m_vcStones == 0, "stones are left over")
  expectAgreement()
end

local function play()
  drive.wait(2)
  drive.press("btn_start")
  awaitPlay()
end

local function sendKillStones()
  local draws = {}
  for ore = 1, 15 do draws[ore] = KILL_STONE end
  server.force(STONES, table.unpack(draws))
end

server.seed(7)
steps.register(NAME, "secret12")
steps.enter_game("LHDB")
expectAgreement()
drive.press("btn_open")
drive.press("bet_1000")

for level = 1, 2 do
  for _ = 1, 3 do play() end
  drive.wait(0.45)
  steps.picture("gems_level_" .. level)
  sendKillStones()
  play()
  assert(me().m_iCurLevel == level + 1)
end

drive.press("btn_guaji")
for _ = 1, 3 do awaitPlay() end
drive.wait(0.45)
steps.picture("gems_level_3")
sendKillStones()
awaitPlay()
pastimes.drawFromTreasureBox()
awaitPlay()
assert(me().m_iCurLevel == 1 and me().m_iDiamond == ledger().gems)

-- A link that breaks in the middle of a play costs nothing.
drive.await(function() return me().m_bPlaying end)
drive.press("btn_cancel_guaji")
server.cut()
drive.await(function() return drive.shows("LHDB_MessageBox") end)
drive.press("btn_ok")
steps.awaitLobby()
steps.enter_game("LHDB")
expectAgreement()

server.announce("宝盒已经开启")
drive.await(function() return drive.shows("lb_txt") and drive.text("lb_txt") == "宝盒已经开启" end)
steps.leave_game()
