/*
 * Carries a purchase through two web requests, the order and then its confirmation. Both go
 * through Ask, which holds isBuying_ while it waits, and HandleAnswer passes the reply to the
 * handler of that step. The dialog's way and the scripts' way share TakeOrder, Confirm and
 * TakeConfirmation, and differ in who hears of the outcome. The order's address is built from
 * productCount and couponId, and the confirmation's from orderNo, so these fields have to be set
 * before the step that reads them.
 */
#include "trade/payments/points/ZQ_QuibPointManager.h"

#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/content/Content.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/http/RequestFailure.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/WaitCover.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaExtensions.h"
#include "trade/TradeScene.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"
#include "trade/shop/ZQ_FirstChargePanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace payments;

namespace {

constexpr double kSecondsOfPause = 1;
constexpr double kLongestSilence = 20;
constexpr const char* kStillBuying = "上一笔购买正在处理，请稍候";
constexpr const char* kMayBeSold = "没有收到购买结果，购买可能已经成功。\n如未到账，请重新登录核对后再购买。";
// The division drops the rest: 1234 coins are shown as 123.
constexpr int kCoinsAShownCoin = 10;

void TellPlayer(const std::string& text) { ShowAlert(text); }

// Lets a record of strings take a reply whose numbers come bare: {"ret":0} and {"ret":"0"} both
// give "0". Only the top level is converted. Text that isn't JSON makes the parser throw, and the
// answers to purchases are therefore read inside the Guarded call in Ask.
template <class Record>
Record ReadAsTexts(const std::string& text) {
  nlohmann::json json = nlohmann::json::parse(text);
  for (nlohmann::json& member : json) {
    if (member.is_number() || member.is_boolean()) member = member.dump();
  }
  Record record;
  FromJson(json, Instance::Of(record));
  return record;
}

// Logs the refusal, and gives its text for the player.
std::string TakeRefusal(std::string_view step, const std::string& content) {
  const auto refusal = ReadAsTexts<QuibPointExceptionInfo>(content);
  Log::Error("QUIBPOINT_EXCEPTION -> {} : {}  {}", step, refusal.ret, refusal.errorMsg);
  return refusal.errorMsg;
}

// When this returns false the player has already been told, so callers just stop.
bool MayHaveMore(int64_t gold, int itemId) {
  if (!IsGoldBeyondCap(gold, itemId)) return true;
  ShowAlert(kGoldAtItsCap, {.closable = true});
  return false;
}

// That panel is an operator's, and the content need not have it.
template <class... Args>
void TellScriptedPanel(const std::string& function, const Args&... arguments) {
  constexpr const char* kModule = "ZQ_LbLuaQuibPointInfullPanel";
  if (!Content::Has(fmt::format("{}_bytes", kModule))) return;
  const Value panel = LuaExtensions::FindLuaMethod(kModule, "GetInstance")();
  // The instance goes first because the function is fetched by name and called plainly, so its
  // self has to be passed by hand.
  LuaExtensions::FindLuaMethod(kModule, function)(panel, arguments...);
}

}  // namespace

std::string ZQ_QuibPointManager::userId() const { return std::to_string(Global::m_iUserId); }
std::string ZQ_QuibPointManager::userToken() const { return Global::m_szUserToken; }
std::string ZQ_QuibPointManager::agentId() const { return std::to_string(CenterServerManage::m_iAgentID); }
std::string ZQ_QuibPointManager::clientVersion() const { return CenterServerManage::m_fClientVersion; }
std::string ZQ_QuibPointManager::clientMac() const { return PlatformAPI::GetMacAddress(); }
std::string ZQ_QuibPointManager::requestUrl() const { return CenterServerManage::m_urlInfullUrl; }

// The order and the confirmation both start from this address, so they name the same player, agent
// and client.
PayAddress ZQ_QuibPointManager::AddressOf(std::string_view page) const {
  PayAddress address = PayAddress::Beside(requestUrl(), page).With("userId", userId()).With("userToken", userToken());
  return address.With("agentId", agentId()).With("clientVersion", clientVersion()).With("clientMac", clientMac());
}

std::string ZQ_QuibPointManager::GetOrderReqStr(int productId) {
  REPLACEABLE(this, productId);
  PayAddress address = AddressOf("quibOrderXd.do").With("productId", productId);
  // A count of 1 or less is left out of the address. The coupon is sent in any case, as 0 when the
  // dialog has none chosen.
  if (productCount > 1) address.With("productNum", productCount);
  return address.With("couponId", couponId).Text();
}

std::string ZQ_QuibPointManager::GetOrderReqRpgStr(int productId) {
  REPLACEABLE(this, productId);
  // Can be appended as it stands, because the address already has its parameters by then.
  return GetOrderReqStr(productId) + "&rpgOrderFlag=1";
}

std::string ZQ_QuibPointManager::GetConfirmReqStr() {
  REPLACEABLE(this);
  // Reads orderNo when it is called, so TakeOrder must have stored the new number first.
  return AddressOf("quibOrderQrzf.do").With("orderNo", orderNo).Text();
}

bool ZQ_QuibPointManager::CheckIfReqSuccess(const std::string& json) {
  REPLACEABLE(this, json);
  // Just a `ret` that reads "0" is a success; an empty one, or a boolean, counts as a refusal.
  return ReadAsTexts<QuibPointFlag>(json).ret == "0";
}

Routine ZQ_QuibPointManager::OpenUrl(std::string url, QuibPointHandlerDelegate handler) {
  REPLACEABLE(this, url, handler);
  return Ask(url, {this, [=, this](const WebRequest& request) { HandleAnswer(request, handler, &TellPlayer); }});
}

Routine ZQ_QuibPointManager::OpenUrlMsg(std::string url, ScriptedHandler handler, TextCallback messageCallBack) {
  REPLACEABLE(this, url, handler, messageCallBack);
  // Binds the third argument, so that HandleAnswer can serve handlers of both kinds.
  const QuibPointHandlerDelegate handle = [=](bool isSuccess, const std::string& content) {
    handler(isSuccess, content, messageCallBack);
  };
  return Ask(url, {this, [=, this](const WebRequest& request) { HandleAnswer(request, handle, messageCallBack); }});
}

// An order's handler sends its confirmation, and that one's may begin another purchase.
Routine ZQ_QuibPointManager::Ask(std::string url, Callback<void(const WebRequest&)> handle) {
  const auto request = WebRequest::Create(url);
  request->silenceLimit = kLongestSilence;
  request->Send();
  // Whoever went on into a room meanwhile would keep the points that he had before.
  const WaitCover cover("正在购买，请稍候");
  // Set before the wait, so that a second press meanwhile is turned away by BuyItemWithQuibPoint
  // or BuyItemWithQuibPointForce.
  isBuying_ = true;
  // The routine is suspended here after its caller has gone on, which is why the address and the
  // handler are taken by value.
  co_await request->Done();
  // Has to come before the handler. The order's handler starts the confirmation, which sets the
  // flag again, and clearing it afterwards would open the way for another purchase while that one
  // is under way.
  isBuying_ = false;
  Guarded("a purchase for points", [&] { handle(*request); });
}

void ZQ_QuibPointManager::HandleAnswer(const WebRequest& request, const QuibPointHandlerDelegate& handler,
                                       const TextCallback& tell) {
  // Without an answer the handler isn't called, and `tell` gets the explanation instead. An empty
  // body calls neither of them.
  if (!IsAnswered(request)) return tell(ExplainFailure(request));
  const std::string& body = request.Body();
  if (!body.empty()) handler(CheckIfReqSuccess(body), body);
}

void ZQ_QuibPointManager::Confirm(QuibPointHandlerDelegate handler, TextCallback tell) {
  // TakeOrder leaves the number empty when the reply has none, and then there is nothing to
  // confirm.
  if (orderNo.empty()) return;
  const auto handle = [=, this](const WebRequest& request) {
    // An unanswered confirmation is not treated like an unanswered order: the server may have
    // received it and sold the goods. So the player is warned against simply buying again, and the
    // goods are looked for.
    if (IsAnswered(request)) return HandleAnswer(request, handler, tell);
    Log::Warning("order {} is not confirmed: {}", orderNo, request.Error());
    tell(kMayBeSold);
    LookForGoods();
  };
  StartRoutine(Ask(GetConfirmReqStr(), {this, handle}));
}

// The order may have been carried out. Then points, gold and goods come with the answer, as after any purchase.
void ZQ_QuibPointManager::LookForGoods() {
  // A room takes the purchase through its own scene, and the lobby asks the server. Anywhere else
  // only the balance is refreshed.
  if (Global::IsInZQGame()) return InGameRoomCheckInfull();
  if (!Global::IsInLobby()) return ZQ_InfullCommonPanel::RefreshBalance();
  ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::CHECK_QUIB_POINT_INFULL,
                              CheckQuibPointInfullReqDef{.iQuibPointNum = GDUtil::myPlay()->m_iQuibPoint()});
}

void ZQ_QuibPointManager::BuyItemWithQuibPoint(int itemId, MessageCallBack luaCallback) {
  REPLACEABLE(this, itemId, luaCallback);
  // Comes before anything is changed, so the purchase under way keeps its callback.
  if (isBuying_) return ShowAlert(kStillBuying);
  if (!Global::IsInLobby()) {
    // Outside the lobby, fire rests during the purchase. RestartFire is scheduled before the order
    // is checked, so fire also comes back when the check refuses and no request is sent.
    TradeScene::Current().PauseFire(true);
    Later(&ZQ_QuibPointManager::RestartFire, kSecondsOfPause);
  }
  m_OnLuaInfullSuccess = luaCallback;
  GetOrder(itemId);
}

void ZQ_QuibPointManager::RestartFire() {
  REPLACEABLE(this);
  // Looks again each second until no request is under way. If the answers take 2.5 seconds in all,
  // it finds the purchase running at 1 and 2, and lets fire go on at 3.
  if (isBuying_) return Later(&ZQ_QuibPointManager::RestartFire, kSecondsOfPause);
  TradeScene::Current().PauseFire(false);
}

void ZQ_QuibPointManager::GetOrder(int itemId) {
  REPLACEABLE(this, itemId);
  // A refusal needs no message here, as the check has shown its own.
  if (CheckBeforeGetOrder(itemId))
    StartRoutine(OpenUrl(GetOrderReqStr(itemId), {this, &ZQ_QuibPointManager::HandleGetOrder}));
}

bool ZQ_QuibPointManager::CheckBeforeGetOrder(int itemId) {
  REPLACEABLE(this, itemId);
  // More than a question: the checks also withdraw offers that are waiting. The dialog calls this
  // too, before it lets the player top up.
  return Global::IsInLobby() ? LobbyOrderCheck(itemId) : InGameOrderCheck(itemId);
}

bool ZQ_QuibPointManager::LobbyOrderCheck(int itemId) {
  REPLACEABLE(this, itemId);
  TradeScene::Current().CancelOffers();
  Log::Info(" CheckBeforeGetOrder -> itemId: {}", itemId);
  return MayHaveMore(GDUtil::myPlay()->m_iMoney.gold, itemId);
}

bool ZQ_QuibPointManager::InGameOrderCheck(int itemId) {
  REPLACEABLE(this, itemId);
  const Ref<ZQ_GamePlayerNode> seat = GDUtil::GamePlayerNode();
  if (!seat) return true;  // a card game, where only the server checks
  ZQ_GameLuaBrige::GetInstance()->cancelPop();
  // Uses the seat's gold, where the lobby check uses the lobby model's.
  return MayHaveMore(seat->GetRealGold(), itemId);
}

QuibPointOrderSuccessInfo ZQ_QuibPointManager::TakeOrder(const std::string& content) {
  // Emptied before the reply is read. If reading throws, or the reply has no number, the number of
  // an earlier order can't be confirmed a second time.
  orderNo.clear();
  const auto order = ReadAsTexts<QuibPointOrderSuccessInfo>(content);
  orderNo = order.orderNo;
  Log::Info("HandleGetOrder -> SUCCESS -> OrderNo: {}", orderNo);
  // Lets the questions about item 0 find this item after the purchase.
  lastItemId = str::Parse<int>(order.productId);
  goldBonusAtOrder = Global::GetBuyCoinsAddPercent();
  return order;
}

void ZQ_QuibPointManager::HandleGetOrder(bool IsSuccess, const std::string& content) {
  REPLACEABLE(this, IsSuccess, content);
  if (!IsSuccess) {
    const std::string reason = TakeRefusal("GETORDER", content);
    // An expired login is recognised by the wording of the refusal. With any other wording, or in
    // a room, the player gets the plain alert.
    const bool isLoggedOut = Global::IsInLobby() && str::Contains(reason, "用户登录已失效");
    return isLoggedOut ? ShowExitAlert(reason) : ShowAlert(reason);
  }
  const QuibPointOrderSuccessInfo order = TakeOrder(content);
  ConfirmBuyItemByQuibPoint();
  if (!order.couponId.empty()) SubCouponsProp(str::Parse<int>(order.couponId));
}

// Coupons are always read from the lobby's model, in a room too.
void ZQ_QuibPointManager::SubCouponsProp(int couponsId) {
  REPLACEABLE(this, couponsId);
  if (!GDUtil::KeptLobbyPlayer()) return;
  FactoryPlayerNode& player = *GDUtil::KeptLobbyPlayer();
  for (const auto& [id, held] : player.m_dicUserProp) {
    if (ZQ_PropManage::IsCouponsProp(id) && held.iPropNum >= 1) return player.UseProp(couponsId, 1);
  }
}

void ZQ_QuibPointManager::ConfirmBuyItemByQuibPoint() {
  REPLACEABLE(this);
  Confirm({this, &ZQ_QuibPointManager::HandleConfirmOrder}, &TellPlayer);
}

QuibPointConfirmSuccessInfo ZQ_QuibPointManager::TakeConfirmation(const std::string& content) {
  // The points in the reply are logged and handed back, but not written to the model here.
  const auto confirmation = ReadAsTexts<QuibPointConfirmSuccessInfo>(content);
  Log::Info("HandleConfirmOrder -> SUCCESS -> OrderNo: {}   QuibPoint: {}", orderNo, confirmation.quibPoint);
  return confirmation;
}

void ZQ_QuibPointManager::HandleConfirmOrder(bool IsSuccess, const std::string& content) {
  REPLACEABLE(this, IsSuccess, content);
  if (!IsSuccess) return ShowAlert(TakeRefusal("CONFIRM", content));
  const QuibPointConfirmSuccessInfo confirmation = TakeConfirmation(content);
  if (Global::IsInLobby()) {
    // The callback is taken out of the field before it runs, so one that begins another purchase
    // can store its own without losing it. The dialog passes an empty callback, and so takes the
    // way of the check request.
    m_OnLuaInfullSuccess ? std::exchange(m_OnLuaInfullSuccess, {})() : SendCheckInfullReq();
  } else {
    // An empty text means that the reply names no coins, and then the scripted panel isn't
    // refreshed.
    if (!confirmation.quibCoin.empty()) {
      TellScriptedPanel("RefreshQuibPointAndQuibCoinNum", str::Parse<int>(confirmation.quibPoint),
                        str::Parse<int>(confirmation.quibCoin) / kCoinsAShownCoin);
    }
    InGameRoomCheckInfull();
  }
  LuaHandle(content);
}

void ZQ_QuibPointManager::SendCheckInfullReq() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendCheckQuibPointInfullReq(GDUtil::myPlay()->m_iQuibPoint());
}

void ZQ_QuibPointManager::InGameRoomCheckInfull() {
  REPLACEABLE(this);
  // Ends the polling that BuyItemWithQuibPoint began, so that timer no longer lifts the pause on
  // fire once the purchase goes to TakePurchase.
  CancelLater(&ZQ_QuibPointManager::RestartFire);
  TradeScene::Current().TakePurchase();
}

void ZQ_QuibPointManager::LuaHandle(const std::string& json) {
  REPLACEABLE(this, json);
  TellScriptedPanel("HandleQuibPointJsonResp", json);
}

void ZQ_QuibPointManager::BuyItemWithQuibPointForce(int itemId, MessageCallBack infullSuccess,
                                                    TextCallback messageCallBack, bool bRpgFlag, int productNum) {
  REPLACEABLE(this, itemId, infullSuccess, messageCallBack, bRpgFlag, productNum);
  // The scripts hear of this through their callback, where the dialog's way shows an alert.
  // Neither the gold cap nor fire is looked at here.
  if (isBuying_) return messageCallBack(kStillBuying);
  // Must precede the building of the address, which reads this field.
  productCount = productNum;
  m_OnLuaInfullSuccess = infullSuccess;
  const std::string url = bRpgFlag ? GetOrderReqRpgStr(itemId) : GetOrderReqStr(itemId);
  StartRoutine(OpenUrlMsg(url, {this, &ZQ_QuibPointManager::HandleGetOrderMsg}, messageCallBack));
}

void ZQ_QuibPointManager::HandleGetOrderMsg(bool IsSuccess, const std::string& content, TextCallback messageCallBack) {
  REPLACEABLE(this, IsSuccess, content, messageCallBack);
  if (!IsSuccess) return messageCallBack(TakeRefusal("GETORDER", content));
  // Called for what it stores, since Confirm works from orderNo; the record itself isn't needed.
  TakeOrder(content);
  ConfirmBuyItemByQuibPointMsg(messageCallBack);
}

void ZQ_QuibPointManager::ConfirmBuyItemByQuibPointMsg(TextCallback messageCallBack) {
  REPLACEABLE(this, messageCallBack);
  // Takes a copy of the callback, because it runs after this method has returned.
  const auto handle = [=, this](bool isSuccess, const std::string& content) {
    HandleConfirmOrderMsg(isSuccess, content, messageCallBack);
  };
  Confirm({this, handle}, messageCallBack);
}

void ZQ_QuibPointManager::HandleConfirmOrderMsg(bool IsSuccess, const std::string& content,
                                                TextCallback messageCallBack) {
  REPLACEABLE(this, IsSuccess, content, messageCallBack);
  if (!IsSuccess) return messageCallBack(TakeRefusal("CONFIRM", content));
  TakeConfirmation(content);
  // The scripts' callback is all that follows here: no check request goes out and no scripted
  // panel is told, as HandleConfirmOrder would do.
  std::exchange(m_OnLuaInfullSuccess, {})();
}

int ZQ_QuibPointManager::GetPrivilegeGiftVipLevel(int itemId) {
  REPLACEABLE(this, itemId);
  // Before the first order lastItemId is 0 as well, so item 0 then stays 0.
  return GiftLevelOf(ItemOrLast(itemId));
}

bool ZQ_QuibPointManager::CheckFirstPayId(int itemId) {
  REPLACEABLE(this, itemId);
  return std::ranges::count(ZQ_FirstChargePanel::GetInstance()->GiftItemIDList, ItemOrLast(itemId)) > 0;
}

bool ZQ_QuibPointManager::CheckAristocraticId(int itemId) {
  REPLACEABLE(this, itemId);
  return ItemOrLast(itemId) == ZQ_PropManage::g_iDiscountMonthCardPackage;
}
