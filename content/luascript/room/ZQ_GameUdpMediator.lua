-- Hears the fish socket after the native commands and the fish, gun and music mediators. It may also define
-- UpdateFiftyMs().
local Blessing = require "Blessing"
local OnlineGifts = require "OnlineGifts"
local OperaHunt = require "OperaHunt"
local QuickChat = require "QuickChat"
local RoomEvents = require "RoomEvents"
local RoomExtras = require "RoomExtras"

local Mediator = {}

-- The road of sweets has no native command.
local function toStrip(method)
  return function(message) ZQ_UIMediator.Instance()[method](ZQ_UIMediator.Instance(), message) end
end

local HANDLERS = {
  [ZQ_GameMsgType.UDP_ZQ_UNION_MSG] = Blessing.Heard,
  [ZQ_GameUdpMsgType.UDP_NEW_CHAT_REQ] = QuickChat.Heard,
  [ZQ_GameUdpMsgType.UDP_RELIEF_RES] = RoomExtras.ShowRelief,
  [ZQ_GameUdpMsgType.UDP_NEXT_UNLOCK_BET_NOTICE] = RoomExtras.PraiseHigherBets,
  [ZQ_GameUdpMsgType.UDP_KUN_OPERA_NOTICE] = OperaHunt.Heard,
  [ZQ_GameUdpMsgType.UDP_SHOT_NET_REQ_MSG] = RoomEvents.HearHit,
  [ZQ_GameUdpMsgType.UDP_LOTT_CHOOSE_REQ] = RoomEvents.TellNews,
  [OnlineGiftMsgType.UDP_ONLINE_GIFT] = OnlineGifts.Heard,
  [GuideTaskMsgType.UDP_GUIDE_TASK_BEGIN] = toStrip "HandleNewGuideTaskBeginNotice",
  [GuideTaskMsgType.UDP_GUIDE_TASK_PROGRESS] = toStrip "HandleNewGuideTaskProgressNotice",
  [GuideTaskMsgType.UDP_GUIDE_TASK_ADD] = toStrip "HandleNewGuideAddTaskNotice",
}

-- What the server tells with the login comes before the interface is made.
local early = {}

function Mediator:HandleNetMsg(type, message)
  local handle, hud = HANDLERS[type], ZQ_UIMediator.Instance()
  if not handle or not hud then return end
  if hud.bInit then return handle(message) end
  if early.hud ~= hud then early = { hud = hud } end
  early[#early + 1] = function() handle(message) end
end

function Mediator:HandleInsideMsg(name, content)
  if name ~= "addAircraft" or content ~= GDUtil.GamePlayerNode().m_iTableNumExtra then return end
  QuickChat.FillPanel()
  RoomExtras.OfferSmallGames()
  RoomExtras.WelcomeNewcomer()
  RoomEvents.Offer()
  local waiting = early
  early = {}
  for _, handle in ipairs(waiting) do handle() end
end

return Mediator
