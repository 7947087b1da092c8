-- Opens boxes of each kind, one and many at a time, and finds model, screen and ledger agreeing.

local lobby = require "lobby"
local steps = require "steps"

local WHO, PASSWORD = "boxes001", "secret1"
local COIN_BOX, PROP_BOX = 727, 80001

local function use(id)
  lobby.select_prop(id)
  drive.press "BtnUse"
end

local function agree(what)
  local account, player = server.ledger(WHO), GDUtil.LobbyPlayerNode()
  local function same(kind, shown, owned) assert(shown == (owned or 0), ("after %s, %s: %s here, %s in the ledger"):format(what, kind, shown, owned)) end
  same("gold", player:getMoney(), account.gold)
  same("shown gold", steps.number "money_num_lab", account.gold)
  same("gems", player:m_iIntegral(), account.gems)
  for id = PROP_BOX, PROP_BOX + 2 do same("prop " .. id, player:GetPropNum(id), account.props[id]) end
  same("coin boxes", player:GetPropNum(COIN_BOX), account.props[COIN_BOX])
end

steps.register(WHO, PASSWORD)
server.grant(WHO, COIN_BOX, 21)
for id = PROP_BOX, PROP_BOX + 2 do server.grant(WHO, id, 1) end
steps.backToLogin()
steps.login(WHO, PASSWORD)

use(COIN_BOX)
drive.wait(0.3)
drive.press "btn_up"
drive.press "btn_down"
assert(drive.text "lab_openNum" == "20")
steps.picture "boxes_many"
drive.press "ZQ_LbCoinBoxPanel/multiplePanel/btn_confirm"
steps.takeAward "boxes_sum"
agree "opening twenty boxes"

use(COIN_BOX)
drive.await(function() return drive.shows "ZQ_LbCoinBoxPanel" end)
drive.wait(0.8)
steps.picture "box_shut"
drive.wait(1.3)
steps.picture "box_open"
drive.wait(5.2)
steps.picture "box_burst"
steps.takeAward()
agree "opening one box"

for _ = 1, 3 do
  use(PROP_BOX)
  steps.takeAward "boxes_props"
  agree "opening a box of props"
end

local closed = 0
ZQ_LbMainMediator.Instance():BaoXiangPanel():ShowBoxNotAddMoney(3, { 200, 400, 600, 800, 1000 }, function() closed = closed + 1 end, true)
drive.wait(3)
steps.picture "vip_box_daily"
drive.press "btn_skip"
drive.wait(1)
steps.picture "vip_box_end"
drive.wait(3)
assert(closed == 1 and not drive.shows "ZQ_LbBaoXiangPanel")
agree "a box whose gold was credited before"
