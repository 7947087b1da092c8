-- The god of wealth's blessing, in his own room: for a while a seat catches more, and can't change its bet.
local Blessing = {}

local running = {} -- the kind of each seat's, 1 or 2
local banner, timer

local function isOwn(seat) return seat == GDUtil.GamePlayerNode().m_iTableNumExtra end

local function panelOf(panel, name, anchor)
  return IsAlive(panel) and panel or ZQ_UIMediator.Instance():LoadPanel(name .. "_prefab", name, anchor)
end

local function setOwnState(kind, power) ZQ_GlobalData.g_iHBRState, ZQ_GlobalData.g_iHBRPower = kind, power end

local function announce(kind, power, seconds)
  local hud = ZQ_UIMediator.Instance()
  banner = panelOf(banner, "ZQ_BlessingBanner", hud.m_centerAnchor)
  timer = panelOf(timer, "ZQ_BlessingTimer", hud.m_topLeftAnchor)
  for i = 1, 2 do
    banner:Find("kind" .. i):SetActive(false) -- a second one soon after must play from its start too
    banner:Find("kind" .. i):SetActive(i == kind)
    timer:Find("name" .. i):SetActive(i == kind)
  end
  timer:SetActive(true)
  timer:Find("power"):GetComponent("UILabel"):SetText(("捕鱼成功率 +%d%%"):format(power * 100))
  local left = timer:Find("left"):GetComponent "UILabel"
  Tweens.Kill(timer)
  Tweens.Integer(seconds, 0, seconds, function(now) left:SetText(("剩余 %d 秒"):format(now)) end):SetEase(Ease.Linear):SetTarget(timer)
  SoundManager.GetInstance():PlayAudioItem "blessing_begins"
end

local function begin(seat, kind, power, seconds)
  running[seat] = kind
  if isOwn(seat) then
    setOwnState(kind, power)
    announce(kind, power, seconds)
  end
  ZQ_GunContain.m_Instance:OnHBRStart(seat)
end

-- Also when the seat is left.
local function finish(event)
  if not running[event.iPos] then return end
  running[event.iPos] = nil
  if isOwn(event.iPos) then
    setOwnState(0, 0)
    timer:SetActive(false)
  end
  ZQ_GunContain.m_Instance:OnHBREnd(event.iPos)
end

-- `message` is of the union; of its sub-types this is only for an HBRStatusNotice.
function Blessing.Heard(message)
  if message:byte(2) ~= ZQ_GameMsgType.UDP_ZQ_HBR_STATUS_NOTCE then return end
  local seat, kind, power, seconds, gold = string.unpack("<xxBBBBxxi8", message)
  if kind > 0 then
    begin(seat, kind, power, seconds)
  elseif running[seat] and gold > 0 then
    ZQ_UIMediator.Instance():ZhuanpanPanel():ShowHBREndZhuanPan(gold, running[seat], seat)
  end
end

function Blessing.EnterRoom() EventSystem.AddListener("OnHBRStatusEndEvent", finish) end

function Blessing.LeaveRoom()
  EventSystem.RemoveListener("OnHBRStatusEndEvent", finish)
  running = {}
  setOwnState(0, 0)
end

return Blessing
