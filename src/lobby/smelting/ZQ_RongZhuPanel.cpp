/*
 * Runs the smelter's main tab: it keeps counts and prices in `m_baseInfo`, asks the server for
 * them, and turns button presses into draws or into other panels. A draw goes from `OnClick`
 * through `AskToDraw`, unless it is free, to a Start method and `Await`, which keeps `Running` set
 * while the server is asked. Replies come in at `HandleRongZhuInfo`, which passes them on by
 * request type. `Update` watches for failed requests, a new day and the countdown to the free
 * draw. Changing `m_baseInfo` redraws nothing by itself: its numbers reach the labels in
 * `UpdateView`.
 */
#include "lobby/smelting/ZQ_RongZhuPanel.h"

#include <nlohmann/json.hpp>

#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/smelting/SmeltingChannel.h"
#include "lobby/smelting/SmeltingPanel.h"
#include "lobby/smelting/ZQ_RongZhu_AlertPanel.h"
#include "lobby/smelting/ZQ_RongZhu_JiangChiPanel.h"
#include "lobby/smelting/ZQ_RongZhu_RongLianPanel.h"
#include "lobby/smelting/ZQ_RongZhu_ShopPanel.h"
#include "lobby/smelting/ZQ_RongZhu_SuiPianPanel.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr const char* kName = "ZQ_RongZhuPanel";
constexpr const char* kTemplate = "ZQ_LbRongZhuPanel_prefab";
constexpr const char* kOnlyInLobby = "请返回大厅进行熔铸哦";

// Taken in local time, then converted to Unix milliseconds so that `CountDownToFreeDraw` can
// subtract `Clock::WallMs` from it.
int64_t NextMidnight() {
  const DateTime today = Clock::LocalNow();
  return DateTime{today.year, today.month, today.day + 1}.LocalToUnixMs();
}

// Without an answer only the server knows what has been drawn, melted or exchanged, and a late one may be counted
// twice.
void AskForStock(int type) {
  if (type == ZQ_LbMsgType::GET_RONGZHU_INFO && ZQ_RongZhuPanel::IsInit()) {
    ZQ_LbHttpMsgReq::AskQuietly(type, RongZhuInfoReqDef{.iReqType = kSmeltingInfo});
  }
}
// The comma expression registers the handler for both events while globals are initialised; the
// constant exists only to give it a place to run.
const bool kAsksForStock =
    (ZQ_LbHttpMsgReq::OnUnanswered.Add(AskForStock), ZQ_LbHttpMsgReq::OnLateReply.Add(AskForStock), true);

// The first member of the reply's object, whatever its name. Empty when there is none.
std::string ReasonIn(std::string_view text) {
  // `ordered_json` keeps the members in the order they were sent, where plain `json` would sort
  // them by name. With exceptions off, malformed text yields a value that is no object and so ends
  // as an empty reason. {"msg":"busy","code":3} gives busy, {"code":3} gives 3, and a leading null
  // gives nothing.
  const auto reply = nlohmann::ordered_json::parse(text, nullptr, false);
  if (!reply.is_object() || reply.empty() || reply.front().is_null()) return "";
  return reply.front().is_string() ? reply.front().get<std::string>() : reply.front().dump();
}

}  // namespace

Ref<ZQ_RongZhuPanel> ZQ_RongZhuPanel::GetInstance() {
  REPLACEABLE();
  // Created on the first call and shared afterwards. If creation leaves `m_instance` empty, the
  // next call tries again.
  if (!m_instance)
    PanelRecipe{.name = kName, .z = SmeltingPanel::kInFront, .key = kTemplate}.CreateInto(m_instance,
                                                                                          SmeltingPanel::Root());
  if (!m_instance) Log::Error("ZQ_LbRongZhuPanel Not Found");
  return m_instance;
}

bool ZQ_RongZhuPanel::IsInit() {
  REPLACEABLE();
  return static_cast<bool>(m_instance);
}

void ZQ_RongZhuPanel::Start() {
  REPLACEABLE(this);
  // The lookups and the registration below are meant to happen once, so a repeated call ends here.
  if (mBaseStarted) return;
  const Ref<GameObject> furnace = gameObject->Find("root/tex_dcq");
  eff_qh = furnace->Find("eff_tx_dcq/eff_qh");
  eff_bk = furnace->Find("eff_tx_dcq/eff_bk");
  eff_tx_xyz = furnace->Find("eff_tx_xyz");
  eff_zsd = furnace->Find<ClipPlayer>("eff_tx_dcq/eff_zsd");
  spr_RedDot = gameObject->Find("root/btn_Buy_0/spr_RedDot");
  lab_LeftBtn = gameObject->Find<UILabel>("root/btn_Buy_0/lab_BtnContent");
  lab_FreeTime = gameObject->Find<UILabel>("root/btn_Buy_0/lab_FreeTime");
  BasePanelNew::Start();
  if (!ZQ_RongZhu_RongLianPanel::IsOffered()) spr_Jia->SetVisible(false);
  // The panel exists long before its tab is opened, so it stays invisible until then.
  SetVisible(false);
  smelting::Listen({this, &ZQ_RongZhuPanel::HandleRongZhuInfo});
}

void ZQ_RongZhuPanel::OnEnable() {
  REPLACEABLE(this);
  smelting::Listen({this, &ZQ_RongZhuPanel::HandleRongZhuInfo});
  // Computed anew at each enabling, since the panel may have been inactive past the former
  // midnight.
  m_NextFreeTime = NextMidnight();
}

// A draw that is still being shown has been paid for.
void ZQ_RongZhuPanel::OnDisable() {
  REPLACEABLE(this);
  // `prizes_` is set only between the booking of a draw and its award. If the panel goes away in
  // between, the prizes are handed over now instead of at the end of `PlayDraw`.
  if (!prizes_) return;
  HideDrawEffects();
  AwardDraw();
}

void ZQ_RongZhuPanel::Show() {
  REPLACEABLE(this);
  m_status = ALREADY_ENTER_SCREEN;  // its buttons may have been switched off by `Hide`
  TakeBalances();
  // `m_isDirty` stays set until an information reply has been read, so a request that failed is
  // repeated at the next opening.
  if (m_isDirty) SendGetRongZhuInfoReq();
  eff_zsd->Play("eff_ui_zsd_ct");
  HideDrawEffects();
  eff_tx_xyz->SetActive(false);
  if (!smelting::IsOpen()) smelting::Tell(kOnlyInLobby);
}

void ZQ_RongZhuPanel::Hide() {
  REPLACEABLE(this);
  BasePanelNew::Hide();
  smelting::StopListening({this, &ZQ_RongZhuPanel::HandleRongZhuInfo});
}

void ZQ_RongZhuPanel::TakeBalances() {
  const int badge = smelting::CountOf(kCastingCoin);
  const int core = smelting::CountOf(kCrystalCore);
  // Unchanged balances need no redraw. Otherwise both are stored before `UpdateView`, which reads
  // them from `m_baseInfo`.
  if (badge == m_baseInfo.Badge && core == m_baseInfo.Core) return;
  m_baseInfo.Badge = badge;
  m_baseInfo.Core = core;
  UpdateView();
}

void ZQ_RongZhuPanel::Update() {
  // A draw whose request failed brings no reply to release the buttons, so they are released here.
  // This stands before the early return, so that it also works when the smelter is not open.
  if (awaited_.TakeFailure()) Running = false;
  if (!smelting::IsOpen() || prizes_) return;  // a draw's show ends first
  AskAgainOnANewDay();
  CountDownToFreeDraw();
}

void ZQ_RongZhuPanel::AskAgainOnANewDay() {
  // Without a time stamp nothing has been asked yet, and the first request is left to `Show`. A
  // successful send moves the stamp to today, which stops this from asking again in the next
  // frame.
  if (m_baseInfoTimeStamp && Clock::LocalNow().day != m_baseInfoTimeStamp->day) RefreshData();
}

void ZQ_RongZhuPanel::CountDownToFreeDraw() {
  // Negative once midnight has passed.
  const int64_t left = m_NextFreeTime - Clock::WallMs();
  if (m_baseInfo.Free != 0) {
    lab_FreeTime->SetText("");
  } else if (left < 0) {
    lab_FreeTime->SetText("");
    // The free draw is granted locally at once, and the server's reply later replaces the whole of
    // `m_baseInfo`. The deadline moves on to the next midnight, so the same one is not counted
    // twice.
    ++m_baseInfo.Free;
    m_NextFreeTime = NextMidnight();
    RefreshData();
  } else {
    // For example, 3725000 ms left are 3725 seconds: 3725 / 3600 is 1 hour, 3725 / 60 % 60 is 2
    // minutes and 3725 % 60 is 5 seconds, shown as 01:02:05.
    const int64_t seconds = left / 1000;
    lab_FreeTime->SetText(fmt::format("{:02}:{:02}:{:02}后免费", seconds / 3600 % 24, seconds / 60 % 60, seconds % 60));
  }
}

void ZQ_RongZhuPanel::RefreshData() {
  REPLACEABLE(this);
  m_isDirty = true;
  SendGetRongZhuInfoReq();
}

void ZQ_RongZhuPanel::SetBadge(int badge) {
  REPLACEABLE(this, badge);
  // The difference must be taken before `Badge` is overwritten. Going from 100 coins to 130 with
  // 20 counted today makes the day's count 50.
  m_baseInfo.TodayBadges += badge - m_baseInfo.Badge;
  m_baseInfo.Badge = badge;
  UpdateView();
}

void ZQ_RongZhuPanel::SetCore(int core) {
  REPLACEABLE(this, core);
  m_baseInfo.Core = core;
  UpdateView();
}

void ZQ_RongZhuPanel::SendGetRongZhuInfoReq() {
  REPLACEABLE(this);
  // Only a request that was really sent is stamped; otherwise the old day stays and
  // `AskAgainOnANewDay` can try again.
  if (smelting::Send(kSmeltingInfo)) m_baseInfoTimeStamp = Clock::LocalNow();
}

void ZQ_RongZhuPanel::SendRongLianDuoBaoReq(int dbType) {
  REPLACEABLE(this, dbType);
  Await(smelting::Send(kPaidDraw, dbType));
}

void ZQ_RongZhuPanel::SendFreeDuoBaoReq() {
  REPLACEABLE(this);
  Await(smelting::Send(kFreeDraw));
}

void ZQ_RongZhuPanel::StartRongLianDuoBao(int dbType) {
  REPLACEABLE(this, dbType);
  // Locks the buttons before anything is sent; `Await` then keeps the lock or lifts it, depending
  // on whether the sending worked.
  Running = true;
  SendRongLianDuoBaoReq(dbType);
}

void ZQ_RongZhuPanel::StartFreeDuoBao() {
  REPLACEABLE(this);
  Running = true;
  SendFreeDuoBaoReq();
}

void ZQ_RongZhuPanel::Await(bool sent) {
  // When nothing was sent no reply will come, so the buttons are freed at once and no wait begins.
  Running = sent;
  if (sent) awaited_.Begin(ZQ_LbMsgType::GET_RONGZHU_INFO);
}

void ZQ_RongZhuPanel::HandleRongZhuInfo(int msgType, const Bytes& data) {
  REPLACEABLE(this, msgType, data);
  // Information and draws share one message type, so `reqType` tells them apart below. An empty
  // result means there is nothing here to handle.
  const auto reply = smelting::ReplyOf(msgType, data);
  if (!reply) return;
  // A refusal of any request type ends here, before its text is read as data.
  if (reply->iResult != 0) return TakeFailure(*reply);
  if (reply->reqType == kSmeltingInfo) TakeInfo(*reply);
  if (reply->reqType == kPaidDraw || reply->reqType == kFreeDraw) TakeDraw(*reply);
}

// Also reached when a reply reports success but its text cannot be read. It ends the wait and
// frees the buttons, then shows the server's reason or, without one, the general message.
void ZQ_RongZhuPanel::TakeFailure(const RongZhuInfoRespDef& reply) {
  awaited_.Arrived();
  Running = false;
  const std::string reason = ReasonIn(reply.jsonStr);
  const std::string text = reason.empty() ? smelting::kFailed : reason;
  smelting::Tell(text);
  Log::Error("{}", text);
}

void ZQ_RongZhuPanel::TakeInfo(const RongZhuInfoRespDef& reply) {
  const auto info = smelting::TextOf<RongZhuBaseInfo>(reply);
  if (!info) return TakeFailure(reply);
  m_isDirty = false;
  m_baseInfo = *info;
  // The day's count is capped for display and for the melting panel: 520 with a daily maximum of
  // 500 becomes 500.
  m_baseInfo.TodayBadges = std::min(m_baseInfo.TodayBadges, m_baseInfo.Config.DailyMaxReforgeBadge);
  // The new numbers are already stored, but drawing them now would give the prizes away;
  // `ShowLuck` schedules the redraw.
  if (prizes_) return;  // the numbers follow when they have been seen
  UpdateView();
  RefreshMelting();
}

// The callback is set before `Show`, so that closing the other panel can release `Running`. The
// panel is returned so that the caller can fill it with data after it is shown.
template <class Panel>
Ref<Panel> ZQ_RongZhuPanel::Open(Ref<Panel> panel) {
  PlayButtonSound();
  Running = true;
  panel->CloseCallBack = {this, &ZQ_RongZhuPanel::StopRunning};
  panel->Show();
  return panel;
}

void ZQ_RongZhuPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Guards against a second draw or panel while a request, a show or another panel is under way.
  if (Running) return;
  if (!smelting::IsOpen()) return smelting::Tell(kOnlyInLobby);
  if (pressed.Is(btn_Buy_0)) {
    // A free draw costs nothing and so skips both the balance check and the question.
    m_baseInfo.Free > 0 ? StartFreeDuoBao() : AskToDraw(m_baseInfo.Config.OncePrice, kOneDraw, 1);
  } else if (pressed.Is(btn_Buy_1)) {
    AskToDraw(m_baseInfo.Config.FiveTimesPrice, kFiveDraws, 5);
  } else if (pressed.Is(spr_Jia)) {
    Open(ZQ_RongZhu_RongLianPanel::GetInstance());
    RefreshMelting();
  } else if (pressed.Is(btn_YuLan)) {
    Open(ZQ_RongZhu_JiangChiPanel::GetInstance())->RefreshData(m_baseInfo.TreasureConfig);
  } else if (pressed.Is(btn_JinHeShop)) {
    Open(ZQ_RongZhu_ShopPanel::GetInstance())->RefreshData(m_baseInfo.Core, m_baseInfo.ShopConfig);
  } else if (pressed.Is(btn_DuiHuan)) {
    Open(ZQ_RongZhu_SuiPianPanel::GetInstance())->RefreshData(m_baseInfo.ExchangeConfig);
  }
}

void ZQ_RongZhuPanel::RefreshMelting() {
  // Hands over the current numbers whether or not the melting panel is open, so it has to be
  // called again after they change.
  ZQ_RongZhu_RongLianPanel::GetInstance()->RefreshData(m_baseInfo.Badge, m_baseInfo.Config.DailyMaxReforgeBadge,
                                                       m_baseInfo.TodayBadges, m_baseInfo.PropConfig);
}

void ZQ_RongZhuPanel::AskToDraw(int price, int dbType, int count) {
  // A balance equal to the price is enough. With 8 coins and a price of 10, the message offers
  // melting instead of a draw.
  if (m_baseInfo.Badge < price) return smelting::Tell("当前铸币数量不足！", {this, &ZQ_RongZhuPanel::OfferMelting});
  // `dbType` doubles as the key of the remembered answer, so silencing the question for one draw
  // does not silence it for five. With a remembered answer the action runs inside this call.
  ZQ_RongZhu_AlertPanel::GetInstance()->ShowAlertPanel(
      fmt::format("是否消耗[ffe400]{}[-]铸币，进行[ffe400]{}[-]次熔炼？", price, count), dbType,
      {this,
       [this, dbType](GameObject&) {
         StartRongLianDuoBao(dbType);
         ZQ_RongZhu_AlertPanel::GetInstance()->CloseAlertPanel();
       }},
      {});
}

void ZQ_RongZhuPanel::OfferMelting() {
  ZQ_RongZhu_RongLianPanel::GetInstance()->Show();
  RefreshMelting();
}
