-- The god of wealth's blessing, in his own room: for a while a seat catches more, and can't change its bet.
local Blessing = {}

local NOTICE_SIZE, SEATS, KINDS = 16, 4, 2

local running = {} -- the kind of each seat's, 1 or 2
local banner, gauge

local function isOwn(seat) return seat == GDUtil.GamePlayerNode().m_iTableNumExtra end

local function panelOf(panel, name, anchor)
  return IsAlive(panel) and panel or ZQ_UIMediator.Instance():LoadPanel(name .. "_prefab", name, anchor)
end

local function setOwnState(kind, power) ZQ_GlobalData.g_iHBRState, ZQ_GlobalData.g_iHBRPower = kind, power end

-- Either of the gauge's halves: "saved", or "blessed" while one runs.
local function showGauge(half)
  gauge = panelOf(gauge, "ZQ_BlessingGauge", ZQ_UIMediator.Instance().m_topLeftAnchor)
  for _, name in ipairs { "saved", "blessed" } do gauge:Find(name):SetActive(name == half) end
  return gauge:Find(half)
end

local function announce(kind, power, seconds)
  banner = panelOf(banner, "ZQ_BlessingBanner", ZQ_UIMediator.Instance().m_centerAnchor)
  local blessed = showGauge "blessed"
  for i = 1, 2 do
    banner:Find("kind" .. i):SetActive(false) -- a second one soon after must play from its start too
    banner:Find("kind" .. i):SetActive(i == kind)
    blessed:Find("name" .. i):SetActive(i == kind)
  end
  blessed:Find("power"):GetComponent("UILabel"):SetText(("捕鱼成功率 +%d%%"):format(power * 100))
  local left = blessed:Find("left"):GetComponent "UILabel"
  Tweens.Kill(gauge)
  Tweens.Integer(seconds, 0, seconds, function(now) left:SetText(("剩余 %d 秒"):format(now)) end):SetEase(Ease.Linear):SetTarget(gauge)
  SoundManager.GetInstance():PlayAudioItem "blessing_begins"
end

local function showSavings(percent) showGauge("saved"):Find("bar"):GetComponent("UIProgressBar"):SetValue(percent / 100) end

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
    showSavings(0)
  end
  ZQ_GunContain.m_Instance:OnHBREnd(event.iPos)
end

-- `message` is of the union; of its sub-types this is only for an HBRStatusNotice.
local function hear(message)
  if message:byte(2) ~= ZQ_GameMsgType.UDP_ZQ_HBR_STATUS_NOTCE or #message < NOTICE_SIZE then return end
  local seat, kind, power, seconds, percent, gold = string.unpack("<xxBBBBBxi8", message)
  if seat >= SEATS or kind > KINDS or not ZQ_GlobalData.IsCaiShenRoom() then return end
  if kind > 0 then
    begin(seat, kind, power, seconds)
  elseif not running[seat] then
    showSavings(percent)
  elseif gold > 0 then
    ZQ_UIMediator.Instance():ZhuanpanPanel():ShowHBREndZhuanPan(gold, running[seat], seat)
  end
end

Blessing.hears = { [ZQ_GameMsgType.UDP_ZQ_UNION_MSG] = hear }

function Blessing.EnterRoom() EventSystem.AddListener("OnHBRStatusEndEvent", finish) end

function Blessing.LeaveRoom()
  EventSystem.RemoveListener("OnHBRStatusEndEvent", finish)
  running = {}
  setOwnState(0, 0)
end

return Blessing
