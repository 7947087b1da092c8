-- The gifts for the time that is spent in rooms each day. The server counts it; the client foresees when the next is due.
local RoomEvents = require "RoomEvents"
local RoomExtras = require "RoomExtras"

local OnlineGifts = { gifts = {}, claimed = 0 }

local GIVEN, NO_ROOM = 1, 2 -- results of a claim
local NONE, COMES_SOON, IS_DUE = 0, 1, 2 -- what the leave dialogs go by
local SOON, COUNT = 60, 5 -- seconds; gifts a day
local NOTICE_SIZE = 68
local GOLD, GEMS = 0, 1

local dayBegan = 0 -- when nothing had been played yet, by `Clock.RealNow`
local nextLook
local isClaiming = false

function OnlineGifts.SecondsTo(gift) return math.max(math.ceil(gift.seconds - (Clock.RealNow() - dayBegan)), 0) end

-- Nil when the day's last has been claimed.
function OnlineGifts.Next() return OnlineGifts.gifts[OnlineGifts.claimed + 1] end

local function look()
  local gift = OnlineGifts.Next()
  local left = gift and OnlineGifts.SecondsTo(gift)
  local state = not gift and NONE or left == 0 and IS_DUE or left <= SOON and COMES_SOON or NONE
  GDUtil.GamePlayerNode().m_iOnlineGiftState = state
  RoomEvents.TellGift(state == IS_DUE)
  if nextLook then nextLook:Kill() end
  nextLook = nil
  if left and left > 0 then nextLook = Tweens.Delay(left > SOON and left - SOON or left, look) end
end

-- Props are the seat's when their drops are picked up.
local function present(gift)
  local me = GDUtil.GamePlayerNode()
  if gift.id == GOLD then me:AddRealGold(gift.count) elseif gift.id == GEMS then me:AddGem(gift.count) end
  RoomExtras.ShowAward { awardId = { gift.id }, awardNum = { gift.count } }
end

-- `message` is an OnlineGiftNotice.
local function hear(message)
  isClaiming = false
  if #message < NOTICE_SIZE or message:byte(3) > COUNT then return end
  local read = { string.unpack("<xBBxi4" .. ("i4"):rep(3 * COUNT), message) }
  local result, claimed, played = table.unpack(read)
  for i = 1, COUNT do OnlineGifts.gifts[i] = { seconds = read[3 + i], id = read[3 + COUNT + i], count = read[3 + 2 * COUNT + i] } end
  OnlineGifts.claimed, dayBegan = claimed, Clock.RealNow() - played
  if result == GIVEN and claimed > 0 then present(OnlineGifts.gifts[claimed]) end
  if result == NO_ROOM then ZQ_UIMediator.Instance():TipsPanel():DisplayMainTips "该道具已达携带上限，请先用掉一些" end
  look()
  local panel = WidgetManager.FindPanel "ZQ_OnlineGiftPanel"
  if panel and panel:IsShown() then panel:Refresh() end
end

OnlineGifts.hears = { [OnlineGiftMsgType.UDP_ONLINE_GIFT] = hear }

-- One at a time, since a second award would cover the first.
function OnlineGifts.Claim()
  if isClaiming then return end
  isClaiming = true
  DispatcherUtil.SendMsg(OnlineGiftMsgType.UDP_ONLINE_GIFT, "\0", GDUtil.GameGlobalParam().m_strFishChildKey)
end

return OnlineGifts
