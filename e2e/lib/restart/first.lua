local steps = require "steps"

local NAME = "diver01"
local COUNTER = "widge1/gold_plate/gold_num_lab"

local function gold() return server.ledger(NAME).gold end

local function fire(seconds)
  drive.pointer(640, 200, true)
  drive.wait(seconds)
  drive.pointer(640, 200, false)
  drive.wait(1)
end

steps.register(NAME, "coral123")
server.set_gold(NAME, 3)
server.seed(1)
steps.enter_room(5)

for _ = 1, 200 do
  if drive.shows("jiuJiBtn") then break end
  fire(0.5)
end
assert(gold() == 0 and drive.shows("jiuJiBtn"), "no relief is offered")
steps.decline_offers()
drive.await(function() return drive.text("jiuJiLab"):find("点我即可领取招财金") end, 120)
drive.press("jiuJiBtn")
drive.await(function() return gold() > 0 and steps.number(COUNTER) == gold() end)
assert(not drive.shows("jiuJiBtn"))
drive.await(function() return drive.shows("ZQ_GameGetAwardPanel/confirm_btn") end)
drive.press("ZQ_GameGetAwardPanel/confirm_btn")
drive.wait(0.6)

local relief = gold()
fire(5)
drive.await(function() return GDUtil.myPlay().m_iCurExistsShot == 0 and steps.number(COUNTER) == gold() end, 60)
assert(gold() ~= relief, "the relief can't be played with")
local counted = steps.number(COUNTER)
steps.leave_room()
assert(steps.number("money_num_lab") == counted, "the lobby shows other gold than the room did")
assert(io.open(os.getenv("GOLD"), "w")):write(counted):close()

local secrets = { "coral123", steps.ID_NUMBER, ZQ_GlobalData.g_szPwd, ZQ_GlobalData.m_szUserToken }
assert(io.open(os.getenv("SECRETS"), "w")):write(table.concat(secrets, "\n")):close()
