/*
 * Fetches the gifts of the first-charge pack, has a script show them and presents the purchase of
 * one. `GetGiftInfo` passes the web page's answer to `HandleServerData`, which fills `gifts`.
 * `OfferGift` listens for the result of the points dialog, and `QuibPointCallBack` hands an item
 * found in `gifts` to `BuyFirstGift`, so the gifts must be loaded before one is sold.
 * `BuyFirstGift` records the sale, shows the awards and leads on to `OnVipLevUp` if the level
 * rose.
 */
#include "trade/shop/ZQ_FirstChargePanel.h"

#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/host/WebRequest.h"
#include "engine/lua/LuaState.h"
#include "engine/reflect/Json.h"
#include "net/RecordReader.h"
#include "net/http/HttpStages.h"
#include "net/http/InvokeHelper.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/AwaitedPage.h"
#include "requests/WaitCover.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaManager.h"
#include "trade/TradeScene.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/framework/PanelRecipe.h"

using namespace shop;

namespace {

constexpr int kFirstChargeGifts = 14;  // among the web server's kinds of gift
// Marks a good answer: of "ok_abc" only "abc" is unpacked, and a body without the prefix is
// treated as a failure.
constexpr std::string_view kAccepted = "ok_";

// Reports whether the host holds gifts, not whether this request worked: a failed request leaves
// earlier gifts in place, and `done` then still gets true. If the host is gone after the wait,
// `done` isn't called.
Routine AwaitGifts(Ref<ZQ_FirstChargePanel> host, Callback<void(bool)> done) {
  co_await InvokeHelper::inst()->StartRoutine(host->GetGiftInfo());
  if (host) done(!host->gifts.empty());
}

}  // namespace

Ref<ZQ_FirstChargePanel> ZQ_FirstChargePanel::GetInstance() {
  if (m_instance) return m_instance;
  const PanelRecipe recipe{"ZQ_FirstPayPanel", -80};
  const Ref<GameObject> object = GameObject::Create(recipe.name);
  recipe.Attach(*object, recipe.FindAnchor());
  m_instance = object->Add<ZQ_FirstChargePanel>();
  m_instance->Start();
  return m_instance;
}

bool ZQ_FirstChargePanel::CheckIsActive() {
  REPLACEABLE();
  return m_instance && m_instance->gameObject->ActiveInHierarchy();
}

void ZQ_FirstChargePanel::Start() {
  REPLACEABLE(this);
  // `GetInstance` calls `Start` directly so that the panel is ready when it is returned; the flag
  // makes a later call do nothing.
  if (!std::exchange(m_bStart, true)) BasePanel::Start();
}

void ZQ_FirstChargePanel::OnDestroy() {
  // `QuibPointFunc` is static and would outlive the panel, along with whatever its callback holds,
  // so it has to be emptied by hand.
  Succeeded.Clear();
  QuibPointFunc = nullptr;
  onCloseFunc = nullptr;
}

// Works in two steps: the script first requests its data, and the pack is opened only when that
// reports true. Each failure handled here ends in `afterCloseFunc`, so the player isn't left
// without the shop.
void ZQ_FirstChargePanel::Display(Action afterCloseFunc, Action afterPanelOpenFunc, bool isPop) {
  REPLACEABLE(this, afterCloseFunc, afterPanelOpenFunc, isPop);
  const LuaState& lua = *LuaManager::GetInstance().LuaEnv();
  Guarded("[ZQ_LuaFirstCharge]", [&] { lua.DoString("require('ZQ_LuaFirstChargeCtrl')"); });
  const LuaTable control = lua.Globals().GetTable("ZQ_LuaFirstChargeCtrl");
  const LuaFunction open = control.GetFunction(isPop ? "PopPanel" : "OpenPanel");
  const LuaFunction request = control.GetFunction("RequestMainData");
  if (!open || !request) {
    Log::Error("[ZQ_LuaFirstCharge] {} is null", !control ? "ZQ_LuaFirstChargeCtrl"
                                                 : !open  ? "LuaOpenPanelFunc"
                                                          : "LuaRequestMainDataFunc");
    // Both callbacks run although nothing opened, in the same order as after a refused request.
    afterPanelOpenFunc();
    return afterCloseFunc();
  }

  const LuaFunction afterClose = lua.NewFunction([afterCloseFunc](const Value::List&) {
    afterCloseFunc();
    return Value();
  });
  // The answer may come after this method has returned, so the lambda captures copies of the
  // functions and callbacks.
  request(control, lua.NewFunction([=](const Value::List& answer) {
    afterPanelOpenFunc();
    // An empty answer counts as a refusal, like any first value other than true. On success
    // `afterClose` goes to the script, which decides when the pack is closed.
    if (!answer.empty() && answer.front() == Value(true)) {
      Log::Info("[ZQ_LuaFirstCharge] LuaOpenPanelFunc reture {}",
                open(control, HighestBet(), afterClose) == Value(true));
    } else {
      Log::Error("[ZQ_LuaFirstCharge] LuaRequestMainDataFunc return false");
      afterCloseFunc();
    }
    return Value();
  }));
}

void ZQ_FirstChargePanel::SendHttpRequest(Action afterCloseFunc) {
  REPLACEABLE(this, afterCloseFunc);
  Display(afterCloseFunc, {}, false);
}

void ZQ_FirstChargePanel::ClosePanel() {
  REPLACEABLE(this);
  // The callback is taken out before it is called. It therefore runs once even if it closes the
  // panel again, and a new callback that it installs isn't wiped.
  std::exchange(onCloseFunc, {})();
  isOpen = false;
  SetVisible(false);
}

// Only the lobby sends the request, and only its reply or a close would clear the flag.
void ZQ_FirstChargePanel::Display() {
  REPLACEABLE(this);
  if (Global::IsInLobby() && !std::exchange(isOpen, true)) ZQ_LbHttpMsgReq::SendFirstPayPanelInfoReq();
}

Routine ZQ_FirstChargePanel::GetGiftInfo() {
  // The panel may be destroyed during the wait, so a reference is held to test before any member
  // is touched.
  const Ref<ZQ_FirstChargePanel> host = this;
  PayAddress address = PayAddress::Web("/game/getPackageInfo.do").With("userId", Global::m_iUserId);
  address.With("agentId", CenterServerManage::m_iAgentID).With("version", CenterServerManage::m_fClientVersion);
  // Lives as long as this routine, so every `co_return` below takes the cover away.
  const WaitCover cover;
  const auto request = AskPage(address.With("giftType", kFirstChargeGifts).Text());
  co_await request->Done();
  if (!host) co_return;
  if (request->Succeeded() && request->Body().starts_with(kAccepted)) {
    co_return HandleServerData(Global::httpTran->unPack(request->Body().substr(kAccepted.size())));
  }
  Log::Error("GetGiftInfo: {}", request->Succeeded() ? request->Body() : request->Error());
  // A failed fetch runs the pending close callback as a close would, but leaves `isOpen` and the
  // visibility alone.
  std::exchange(onCloseFunc, {})();
}

void ZQ_FirstChargePanel::HandleServerData(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).Read<FirstPayPanelInfoRes>();
  if (reply.Result != 0) {
    // Lets `Display()` send the request again; after a good reply the flag stays set until a
    // close.
    isOpen = false;
    return Log::Error("Server return error when HandleServerData：{}", reply.Result);
  }
  Guarded("the first-charge gifts", [&] {
    // Parsed into a local list first, so that malformed JSON leaves the earlier gifts and their
    // ids untouched.
    std::vector<GiftData> received;
    for (const nlohmann::json& gift : nlohmann::json::parse(reply.json.Get()))
      FromJson(gift, Instance::Of(received.emplace_back()));
    gifts = received;
    // Rebuilt from `gifts` to keep both lists in the same order; an empty array from the server
    // empties both, including the default ids.
    GiftItemIDList.clear();
    for (const GiftData& gift : gifts) GiftItemIDList.push_back(gift.ItemID);
  });
}

// The host itself is hidden once the pack has been closed, and can't run a routine then.
void ZQ_FirstChargePanel::FetchGifts(Callback<void(bool)> done) {
  InvokeHelper::inst()->StartRoutine(AwaitGifts(this, done));
}

void ZQ_FirstChargePanel::OfferGift(int itemID, MessageCallBack confirm) {
  // Registered before the dialog opens, so that its result can't be missed. `QuibPointCallBack`
  // removes the registration after a result, whichever item it was for.
  ZQ_QuibPointManager::GetInstance().QuibPointCallBack.AddOnce({this, &ZQ_FirstChargePanel::QuibPointCallBack});
  ZQ_QuibPointPanel::GetInstance()->DisplayWithCallBack(itemID, confirm, {});
}

void ZQ_FirstChargePanel::QuibPointCallBack(int itemID, int beforeTotalInfull, int afterTotalInfull, int64_t addMoney) {
  REPLACEABLE(this, itemID, beforeTotalInfull, afterTotalInfull, addMoney);
  // An item outside the pack is only reported, without gift awards. A list that names the item
  // twice still leads to one purchase.
  if (std::ranges::count(gifts, itemID, &GiftData::ItemID) > 0)
    BuyFirstGift(itemID, beforeTotalInfull, afterTotalInfull, addMoney);
  PlatformAPI::ReportGameData();
  ZQ_QuibPointManager::GetInstance().QuibPointCallBack.Remove({this, &ZQ_FirstChargePanel::QuibPointCallBack});
}

void ZQ_FirstChargePanel::BuyFirstGift(int itemID, int beforeTotalInfull, int afterTotalInfull, int64_t addMoney) {
  REPLACEABLE(this, itemID, beforeTotalInfull, afterTotalInfull, addMoney);
  Global::IsShowFirstPayPanel = false;
  ZQ_InfullProfiles::InfullMoneySuccess(itemID);
  Global::BuyItem(itemID);
  // Kept for `OnVipLevUp`, which takes no arguments and runs later, so both must be set before the
  // awards are displayed.
  m_iBeforeTotalInfull = beforeTotalInfull;
  m_iAfterTotalInfull = afterTotalInfull;
  Succeeded();

  const auto gift = std::ranges::find(gifts, itemID, &GiftData::ItemID);
  // The sale has been recorded by now; an item without a gift entry merely gets no award window.
  if (gift == gifts.end()) return;
  GetAwardStruct award = payments::MoneyAward(0, 0);
  award.type = GetAwardStruct::kGift;
  // Ids and counts are paired by index up to the shorter list: three ids with two counts give two
  // awards.
  for (size_t i = 0; i < std::min(gift->PropIDArr.size(), gift->PropNumArr.size()); ++i) {
    const int id = gift->PropIDArr[i];
    // For this id the count follows from the money actually added, not from the gift's own figure.
    const int count = id == ZQ_PropManage::g_iVoskPoint ? payments::AwardCount(addMoney) : gift->PropNumArr[i];
    // `AppendAward` stands on the left so that it runs for every entry; the id test only decides
    // whether the entry is also a prop to add to the player's bag.
    const bool isProp = payments::AppendAward(award, id, count) && id > ZQ_PropManage::g_iRedGemID;
    // In a room a prop is added when its drop is picked up.
    if (isProp && Global::IsInLobby()) GDUtil::myPlay()->AddProp(id, count, 0, 0);
  }
  // Levels are compared, not totals. If a level began at 100, going from 90 to 120 would count as
  // a rise, but from 20 to 80 would not.
  const bool vipRose = payments::VipLevelOf(afterTotalInfull) > payments::VipLevelOf(beforeTotalInfull);
  ZQ_GetAwardPanel::OfScene()->Display(award, vipRose ? Action(this, &ZQ_FirstChargePanel::OnVipLevUp) : Action());
  PlatformAPI::ReportGameData();
}

void ZQ_FirstChargePanel::OnVipLevUp() {
  REPLACEABLE(this);
  Log::Info("m_iBeforeTotalInfull:{} m_iAfterTotalInfull:{}", m_iBeforeTotalInfull, m_iAfterTotalInfull);
  ZQ_VipPanel::GetInstance()->OnVipLevUp(m_iBeforeTotalInfull, m_iAfterTotalInfull, {});
  TradeScene::Current().ShowVipLevel();
}
