-- The union of small buttons at the left of a room where gold is played for: the lottery of the award fish, and who has won the jackpot.
local RoomEvents = {}

local UNION, LOTTERY, GIFTS = 1, 1, 2
local BUTTONS = { [LOTTERY] = "lottery_btn", [GIFTS] = "gifts_btn" }
local PLACE = { 46, -396, 0 } -- below the award pool
local PLACE_IN_A_ROW_ROOM = { 46, -335, 0 }
local AWARD_FISH_ADDED = 4 -- the byte of a hit's result

local function unions() return ZQ_SmallBtnContainer.Instance() end

local function hasLottery() return not ZQ_GlobalData.IsCaiShenRoom() end

local function hasJackpot()
  local room = ZQ_RoomProfiles.GetRoomAttri(GDUtil.GameGlobalParam().m_iRoomType)
  return ZQ_GlobalData.ifShowJackpot and room and room.m_bShowJackpot
end

-- Escape folds the row, too.
local function fold(union, folded)
  union.m_unionContainer:SetActive(not folded)
  union.m_btnObj:GetComponent("UICloseButton"):SetEnabled(not folded)
end

-- The room's main script forgets the unions as it ends.
local function register(panel)
  local union = ZQ_SmallBtnContainer.BtnUnionInfo()
  union.m_btnObj = panel:Find "union/union_btn"
  union.m_unionContainer = panel:Find "union/row"
  union.m_unionBtnContainer = panel:Find "union/row/buttons"
  union.m_unionBtnBg = panel:Find("union/row/back"):GetComponent "UISprite"
  union.m_redDot = panel:Find("union/union_btn/news"):GetComponent "UISprite"
  local all = unions().m_dicUnionBtn
  all[UNION] = union
  unions().m_dicUnionBtn = all
  union.m_btnObj:GetComponent("UIButton").onClick:Add(function()
    fold(union, union.m_unionContainer:ActiveSelf())
  end)
  return union
end

function RoomEvents.SitDown()
  if ZQ_GlobalData.s_bNeedNewerGuide or ZQ_GlobalData.IsMatchRoom() or ZQ_GlobalData.IsFreeMatchRoom() or ZQ_GlobalData.IsEnergyRoom() then return end
  if GDUtil.GamePlayerNode():IfShowNewerTask() then return end -- whose card needs the place
  local hud = ZQ_UIMediator.Instance()
  local panel = hud:LoadPanel("ZQ_RoomEventsPanel_prefab", "ZQ_RoomEventsPanel", hud.m_topLeftAnchor)
  panel:SetLocalPosition(ZQ_GlobalData.IsDoubleSideRoom() and PLACE or PLACE_IN_A_ROW_ROOM)
  local union = register(panel)
  local function add(name, offered, open)
    if not offered then return end
    local button = unions():AddSmallBtn(panel:Find("spare/" .. name), UNION)
    button:GetComponent("UIButton").onClick:Add(function()
      fold(union, true)
      open()
    end)
  end
  add("lottery_btn", hasLottery(), function() hud:LottPanel():ShowPanel() end)
  add("gifts_btn", true, function() WidgetManager.GetPanel("ZQ_OnlineGiftPanel"):Show() end)
  add("records_btn", hasJackpot(), function() hud:JackpotRecordPanel():ShowRecord() end)
  unions():RefreshBtnSort(UNION)
  RoomEvents.TellNews()
end

-- A red dot on the union, and on the button that has the news.
local function mark(id, hasNews)
  unions():UpdateBtnRedDot(UNION, id, hasNews)
  local union = unions().m_dicUnionBtn[UNION]
  local dot = union and union.m_unionBtnContainer:Find(BUTTONS[id] .. "/news")
  if dot then dot:SetActive(hasNews) end
end

-- The lottery has news when enough award fish have been caught for a draw.
function RoomEvents.TellNews()
  local me = GDUtil.GamePlayerNode()
  mark(LOTTERY, hasLottery() and me.m_iCurAwardFishNum >= me.m_iNeedAwardFishNum)
end

function RoomEvents.TellGift(isDue) mark(GIFTS, isDue) end

local function hearHit(message)
  if (message:byte(AWARD_FISH_ADDED) or 0) > 0 then RoomEvents.TellNews() end
end

RoomEvents.hears = {
  [ZQ_GameUdpMsgType.UDP_SHOT_NET_REQ_MSG] = hearHit,
  [ZQ_GameUdpMsgType.UDP_LOTT_CHOOSE_REQ] = RoomEvents.TellNews,
}

return RoomEvents
