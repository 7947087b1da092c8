-- Makes the room's two panels that no native class asks for.
local RoomExtras = {}

local GOLD, RELIEF_GRANTED, RELIEF_SIZE = 0, 2, 12
local ABOVE_THE_BAR, ABOVE_THE_UPRIGHT_BAR = { 0, 150, 0 }, { 0, 315, 0 }

local panels = {}

local function panelOf(name, anchor)
  if not IsAlive(panels[name]) then
    panels[name] = ZQ_UIMediator.Instance():LoadPanel(name .. "_prefab", name, anchor):AddComponent(name)
    panels[name]:Start()
  end
  return panels[name]
end

local function offerSmallGames()
  if not ZQ_GlobalData.ifShowSmallGameIconInZQGame then return end
  if ZQ_GlobalData.s_bNeedNewerGuide or ZQ_GlobalData.IsMatchRoom() or ZQ_GlobalData.IsFreeMatchRoom() then return end
  local hud, atTheLeft = ZQ_UIMediator.Instance(), ZQ_GlobalData.IsSuperRoom()
  local panel = panelOf("ZQ_SmallGamesIconPanel", atTheLeft and hud.m_topLeftAnchor or hud.m_topRightAnchor)
  if not atTheLeft then
    panel.gameObject:SetLocalPosition(ZQ_GlobalData.IsEnergyRoomNewUI() and ABOVE_THE_UPRIGHT_BAR or ABOVE_THE_BAR)
  end
  panel:Show()
end

-- Tells who sits down for the first time what to do.
local function welcomeNewcomer()
  local me = GDUtil.GamePlayerNode()
  if ZQ_GlobalData.s_bNeedNewerGuide or me.m_iCurExpLevel > 1 or me.m_iCurExpValue > 0 then return end
  ZQ_UIMediator.Instance():GameTipPanel():NewerGuide()
end

function RoomExtras.SitDown()
  offerSmallGames()
  welcomeNewcomer()
end

local function praiseHigherBets(message)
  if message:byte(3) == GDUtil.GamePlayerNode().m_iTableNumExtra then ZQ_UIMediator.Instance():GameTipPanel():showFourBetTip() end
end

-- `award` is a GameGetAwardStruct.
function RoomExtras.ShowAward(award, onClose)
  panelOf("ZQ_GameGetAwardPanel", ZQ_UIMediator.Instance().m_centerAnchor):Display(award, onClose)
end

-- `message` is a ReliefRes. The seat's own panel pays the gold, so nothing flies from here.
local function showRelief(message)
  if #message < RELIEF_SIZE or ZQ_GlobalData.IsEnergyRoom() then return end
  local seat, result, gold = string.unpack("<xBBxI4", message)
  if seat ~= GDUtil.GamePlayerNode().m_iTableNumExtra or result ~= RELIEF_GRANTED or gold == 0 then return end
  RoomExtras.ShowAward { type = GameGetAwardStruct.kNothingFlies, awardId = { GOLD }, awardNum = { gold } }
end

RoomExtras.hears = {
  [ZQ_GameUdpMsgType.UDP_RELIEF_RES] = showRelief,
  [ZQ_GameUdpMsgType.UDP_NEXT_UNLOCK_BET_NOTICE] = praiseHigherBets,
}

return RoomExtras
