/*
 * Chooses the payment back-end once, passes purchases to it and keeps the shop's windows and the
 * rest of the game informed. `Init` must run before a purchase can reach a back-end. A purchase
 * goes through `Pppy`, which archives the amount, reports the order and then hands over to the
 * back-end. The archive in the preferences lets a later lobby entry notice a balance that has
 * risen since. Events and timers drive the rest: opening the shop, giving up on a silent payment
 * page and telling the game when the payment windows have closed.
 */
#include "trade/payments/ZQ_InfullManager.h"

#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "app/TimerManager.h"
#include "data/global/GameIds.h"
#include "engine/core/Strings.h"
#include "engine/host/CheckedSetting.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTables.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/http/InvokeHelper.h"
#include "net/session/GDUtil.h"
#include "platform/InfullRequestManager.h"
#include "platform/PlatformAPI.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/TradeScene.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/backends/ZQ_CommSdkInfull.h"
#include "trade/payments/backends/ZQ_ConvellSdkInfull.h"
#include "trade/payments/backends/ZQ_PCInfull.h"
#include "trade/payments/backends/ZQ_PppyPanel.h"
#include "trade/payments/backends/ZQ_SelfRunInfull.h"
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"
#include "trade/shop/ZQ_FirstChargePanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace payments;

namespace {

using Run = CenterServerManage;
using Events = InfullRequestManager;

const SwitchSetting kPayByQrCode("pay_by_qr_code");

constexpr int kAgentWithoutArchive = 234;
constexpr float kSecondsForPageResult = 5;
constexpr float kSecondsUntilCloseCheck = 0.5f;

// Both ranges include their ends, so 501 to 503 lie between them and aren't channel agents.
bool IsChannelAgent(int agent) { return (agent >= 229 && agent <= 500) || (agent >= 504 && agent <= 799); }

// The report counts in hundredths of a yuan: 6 yuan are sent as infullAmount=600.
void ReportOrder(int yuan, int itemId) {
  PlatformAPI::ReportOrderData(fmt::format("infullAmount={}&itemId={}", yuan * kHundredths, itemId));
}

struct Archive {
  int amount = 0;  // yuan
  int bp = 0;      // the balance

  // The user's id is part of the key, so players who share a device keep separate archives.
  static std::string Key() { return fmt::format("order_{}", Global::m_iUserId); }

  // Nothing when there is none, or it is damaged.
  static std::optional<Archive> Read() {
    // With these arguments a parse error gives a discarded value instead of an exception.
    // `contains` is false for it, so damaged or empty text ends as no archive.
    const auto json = nlohmann::json::parse(Preferences::GetString(Key()), nullptr, false);
    // The const `operator[]` needs an existing member, so `contains` has to be asked first.
    const auto holds = [&](const char* member) { return json.contains(member) && json[member].is_number_integer(); };
    if (!holds("amount") || !holds("bp")) return std::nullopt;
    return Archive{json["amount"], json["bp"]};
  }

  // Doubled braces are how fmt writes a single one: 6 and 10 give {"amount":6,"bp":10}, which
  // `Read` accepts again.
  std::string Text() const { return fmt::format(R"({{"amount":{},"bp":{}}})", amount, bp); }

  void Write() const {
    Preferences::SetString(Key(), Text());
    Preferences::Save();
  }
};

// Outside the lobby there is no lobby node, so the days and the total come from the global data
// and the player in the room. The panel opens again only for a player with no days left.
void ReopenNobleGifts(const ZQ_LbPlayerNode* inLobby) {
  const int daysLeft = inLobby ? inLobby->m_iMonthCardRemainDays : Global::g_iMonthCardRemainDays;
  const int totalYuan = inLobby ? inLobby->m_iTotalInfullNumYuan : GDUtil::myPlay()->m_iInfullCount;
  if (daysLeft < 1) ZQ_AristocraticGiftPanel::GetInstance()->Display(daysLeft, totalYuan, {}, false);
}

}  // namespace

ZQ_InfullManager::ZQ_InfullManager() : loginAction(&ZQ_AlertPanel::BackToLogin) {}

void ZQ_InfullManager::Init() {
  REPLACEABLE(this);
  // A second call keeps the existing back-end, so a change of the run configuration has no effect
  // until the manager itself is made anew.
  if (infullBase) return;
  infullBase = AddBackEnd();
  const std::string mac = PlatformAPI::GetMacAddress();
  infullBase->Init("", PlatformAPI::GetPhoneNum(), Settings::Get("product_title"), std::to_string(kFishingGameId),
                   Run::m_fClientVersion, std::to_string(static_cast<int>(Run::m_runTime)),
                   std::to_string(Run::m_iAgentID), PlatformAPI::GetIMSI(), mac, mac, Run::m_urlInfullUrl);
  infullBase->clearLocalNotice();
  // The host layer addresses its messages to an object by name, so this object must bear the name
  // that it sends to.
  gameObject->name = ZQ_InfullBase::kReceiver;
}

// The order is the priority: payment by QR code beats the publisher's kit, which beats the choice
// by agent. The login-only flag matters just for channel agents.
Ref<ZQ_InfullBase> ZQ_InfullManager::AddBackEnd() {
  if (kPayByQrCode.IsOn()) return gameObject->Add<ZQ_PCInfull>();
  if (Run::m_iIsUsingConvellSdk == 1) return gameObject->Add<ZQ_ConvellSdkInfull>();
  if (!IsChannelAgent(Run::m_iAgentID)) return gameObject->Add<ZQ_SelfRunInfull>();
  if (Run::m_iIfSdkOnlyLogin == 1) return gameObject->Add<ZQ_CommSdkInfull2>();
  return gameObject->Add<ZQ_CommSdkInfull>();
}

// The back-end gets the caller's amount, while the known server price is used for the report. If
// the caller says 6 and the server 30, the first purchase reports 600 at once and 3000 when the
// price arrives, and the next one reports 3000 alone. The payment doesn't wait for that price.
void ZQ_InfullManager::Pppy(int amount, int itemId, Callback<void(bool)> requestFun) {
  REPLACEABLE(this, amount, itemId, requestFun);
  Global::m_bIfWaitBindAccount = false;
  UpdateOrderArchive(amount);
  const auto price = m_itemAmountDic.find(itemId);
  const bool isKnown = price != m_itemAmountDic.end();
  ReportOrder(isKnown ? price->second : amount, itemId);
  if (!isKnown) InvokeHelper::inst()->StartRoutine(FetchPrice(itemId));
  if (infullBase) infullBase->Pppy(amount, itemId, requestFun);
}

// The reply is "ok_", the price, "_" and its class.
Routine ZQ_InfullManager::FetchPrice(int itemId) {
  const auto request = WebRequest::Get(PayAddress::Web("/game/getItemJG.do").With("itemId", itemId).Text());
  co_await request->Done();
  Log::Info("{}", request->Body());
  // "ok_30_low" gives three parts, of which the price is the second.
  const std::vector<std::string> parts = str::Split(request->Body(), '_');
  if (!request->Succeeded() || parts.size() < 3 || parts[0] != "ok") co_return;
  const int price = str::TryParse<int>(parts[1]).value_or(0);
  // A price that is no number has become 0 and is dropped here. `emplace` fails when an earlier
  // request has already stored the price, so two quick purchases don't both report it.
  if (price > 0 && m_itemAmountDic.emplace(itemId, price).second) ReportOrder(price, itemId);
}

// This changes an existing archive but never creates one; that is left to `CheckOrderArchive`. An
// amount of 0 keeps the stored amount and refreshes just the balance.
void ZQ_InfullManager::UpdateOrderArchive(int amount) {
  REPLACEABLE(this, amount);
  if (Run::m_iAgentID == kAgentWithoutArchive) return;
  std::optional<Archive> archive = Archive::Read();
  if (!archive || !PointsHolder()) return;
  if (amount != 0) archive->amount = amount;
  archive->bp = PointsHolder()->m_iQuibPoint();
  archive->Write();
  Log::Info("UpdateOrderArchive -> {}", archive->Text());
}

// The first entry stores the present balance with amount 0 as a starting point. Later, an archive
// of amount 6 and balance 10 against a balance of 16 now brings the notice about 6 points, and
// then amount 0 and balance 16 are stored.
void ZQ_InfullManager::CheckOrderArchive() {
  REPLACEABLE(this);
  if (Run::m_iAgentID == kAgentWithoutArchive || !GDUtil::LobbyPlayerNode()) return;
  const Archive settled{.bp = GDUtil::LobbyPlayerNode()->m_iQuibPoint()};
  if (!Preferences::HasKey(Archive::Key())) {
    settled.Write();
    return Log::Info("init order archive...");
  }
  const std::optional<Archive> archive = Archive::Read();
  if (!archive) return;
  Log::Info("CheckOrderArchive -> {}", archive->Text());
  // Without a higher balance the archive stays as it is, so the purchase can still be noticed at a
  // later entry.
  if (archive->bp >= settled.bp || archive->amount == 0) return Log::Info("no need update...");
  ShowAlert(fmt::format("检测到您之前充值的礼包未到账，已为您补发{}点券，现在可使用点券直接购买哦!", archive->amount),
            {.closable = true});
  // The amount goes back to 0 here, which keeps the same purchase from being announced again.
  settled.Write();
  Log::Info("updateOrderArchive -> {}", settled.Text());
}

bool ZQ_InfullManager::CheckIsNeedSupplyLocalOrderItem() {
  REPLACEABLE(this);
  return false;
}

void ZQ_InfullManager::SupplyLocalOrderItem() { REPLACEABLE(this); }

// Needs a player in the lobby or in a room. Panel types without a case of their own, such as
// `SHOP_ITEM_PANEL`, open nothing.
void ZQ_InfullManager::ReOpenInfullPanel() {
  REPLACEABLE();
  const Ref<ZQ_LbPlayerNode> inLobby = GDUtil::LobbyPlayerNode();
  if (!inLobby && !GDUtil::GamePlayerNode()) return;
  switch (const ZQ_InfullPanleType type = GetInstance().lastInfullPanelType) {
    case TENYUAN_PANEL:
      ZQ_FirstChargePanel::GetInstance()->Display();
      return;
    case MONTHCARD_PANEL:
      return ReopenNobleGifts(inLobby.Get());
    case CRGE_PANEL:
    case CRGE_GEM_PANEL:
      return TradeScene::Current().OpenShopAgain(type == CRGE_GEM_PANEL);
    case SHOP_GUN_PANEL:
    case SHOP_GUNBASE_PANEL:
      ZQ_ShopPanel::GetInstance()->DisplayChooseGun(0);
      return;
    default:
      return;
  }
}

// A page outside the game may never report back, so the return to the game counts as its end.
void ZQ_InfullManager::OnApplicationPause(bool paused) {
  REPLACEABLE(this, paused);
  const bool isWaiting = ZQ_InfullCommonPanel::CheckIsActive();
  Log::Info("ZQ_InfullManager: paused {}, waiting for a payment {}", paused, isWaiting);
  if (!paused && isWaiting)
    TimerManager::GetInstance().AddEvent({this, &ZQ_InfullManager::GiveUpOnPage}, kSecondsForPageResult);
}

// The result may have arrived and closed the window during the wait, so the window is checked
// again before it is told to quit.
void ZQ_InfullManager::GiveUpOnPage() {
  if (ZQ_InfullCommonPanel::CheckIsActive()) ZQ_InfullCommonPanel::GetInstance()->HandleWebClose("quit");
}

// Registering and unregistering both read this list, so an event added here is also removed again.
std::vector<std::pair<const char*, LooseCallback>> ZQ_InfullManager::Subscriptions() {
  return {{Events::EVENT_SMALLGAME_INIT, {this, &ZQ_InfullManager::OnSmallGameInit}},
          {Events::EVENT_SHOW_CRGEPANEL, {this, &ZQ_InfullManager::OnShowCrgePanel}},
          {Events::EVENT_SHOW_CRGEGEMPANEL, {this, &ZQ_InfullManager::OnShowCrgeGemPanel}},
          {Events::EVENT_INFULL_SUCCESS, {this, &ZQ_InfullManager::TakeTotal}},
          {Events::EVENT_INFULL_CLOSE_UPDATE, {this, &ZQ_InfullManager::OnInfullCloseUpdate}},
          {Events::EVENT_INFULL_ARCHIVE_DONE, {this, &ZQ_InfullManager::OnInfullArchiveDone}}};
}

void ZQ_InfullManager::RegisterEvent() {
  REPLACEABLE(this);
  for (const auto& [event, listener] : Subscriptions()) CommonEvents().AddEventListener(event, listener);
}

void ZQ_InfullManager::UnRegisterEvent() {
  REPLACEABLE(this);
  for (const auto& [event, listener] : Subscriptions()) CommonEvents().RemoveEventListener(event, listener);
}

// The panels get their purchase functions from here. The lambdas look up the waiting window when
// they are called, so they hold no reference to it.
void ZQ_InfullManager::OnSmallGameInit() {
  ZQ_ShopPanel::InfullFun = [](int itemId) { ZQ_InfullCommonPanel::GetInstance()->OnInfull(itemId); };
  ZQ_ShopPanel::repppyFunc = [] { ZQ_InfullCommonPanel::GetInstance()->SupplyLocalOrderItem(); };
  ZQ_ShopPanel::MoneyRenewGunFun = nullptr;
  ZQ_AristocraticGiftPanel::InfullFun = [](int itemId, Action confirm, Action cancel) {
    ZQ_InfullCommonPanel::GetInstance()->DisplayWithCallBack(itemId, confirm, cancel);
  };
  ZQ_VipPanel::OnInfullFunc = {this, &ZQ_InfullManager::OnShowCrgePanel};
  ZQ_LbLuaMainMediator::GetInstance()->InitLuaMainMediator();  // its script sells the daily gifts
}

void ZQ_InfullManager::OnShowCrgePanel() {
  ZQ_ShopPanel::GetInstance()->Display(Global::g_iTotalInfullNum, ZQ_ShopPanel::ShopPanelItem::GoldCoin);
}

void ZQ_InfullManager::OnShowCrgeGemPanel() {
  ZQ_ShopPanel::GetInstance()->Display(Global::g_iTotalInfullNum, ZQ_ShopPanel::ShopPanelItem::Diamond);
}

void ZQ_InfullManager::TakeTotal(const InfullResData& recharge) {
  Global::g_iTotalInfullNum = recharge.iInfullNum * kHundredths;
}

void ZQ_InfullManager::OnInfullArchiveDone() { REPLACEABLE(this); }

void ZQ_InfullManager::AnnounceWindowClosed() { CommonEvents().TriggerEvent(Events::EVENT_INFULL_CLOSE_UPDATE); }

// One window often closes as the next opens, so the game is told only once all have stayed closed for a moment.
void ZQ_InfullManager::OnInfullCloseUpdate() {
  TimerManager& timers = TimerManager::GetInstance();
  // Each closing window restarts the half second, so a row of closings leads to a single check.
  timers.CancelEvent(m_timerEvent);
  m_timerEvent = timers.AddEvent({this, &ZQ_InfullManager::CheckAllClosed}, kSecondsUntilCloseCheck);
}

// A window that is still open ends the check without a new timer; its own closing will announce
// itself and start the next one.
void ZQ_InfullManager::CheckAllClosed() {
  if (ZQ_InfullCommonPanel::CheckIsActive() || ZQ_PppyPanel::CheckIsActive()) return;
  if (ZQ_ShopPanel::CheckIsActive() || ZQ_AristocraticGiftPanel::CheckIsActive() || ZQ_VipPanel::CheckIsActive())
    return;
  CommonEvents().TriggerEvent(Events::EVENT_INFULL_CLOSE);
}
