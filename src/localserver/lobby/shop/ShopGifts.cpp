// The shop's gifts: the first-charge pack, the two starter packages, and the warm-heart gift of each day.
#include <nlohmann/json.hpp>

#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/lobby/payments/PayPages.h"
#include "net/records/lobby/TaskRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

constexpr int kCoupon = 488;
// Granted whole by ClaimWelfare, once a day.
const Items kWarmHeartGift = {{kGold, 2000}, {Props::m_sc_iLockFishCardID, 2}};

struct FirstChargeGift {
  int itemId;
  int discount;  // its price, in tenths of what it is worth
  Items contents;
};

// An account buys one of them. Newcomers buy them, so they hold nothing that only a VIP can use. As JSON, all must fit
// into the 512 bytes of their reply.
const std::vector<FirstChargeGift> kFirstChargeGifts = {
    {10004, 4, {{kGold, 60'000}, {kGems, 20}, {kCoupon, 1}}},
    {10005, 4, {{kGold, 120'000}, {kGems, 50}, {Props::m_sc_i2GoldAristocraticCardID, 1}}},
    {10006, 4, {{kGold, 300'000}, {kGems, 120}, {Props::m_sc_iLockFishCardID, 30}}},
    {10007, 3, {{kGold, 800'000}, {kGems, 300}, {Props::m_sc_iGourdID, 20}}},
    {10008, 3, {{kGold, 1'200'000}, {kGems, 500}, {Props::m_sc_iGourdID, 30}}},
};

// Daily, so that a claim holds for its day only.
struct WarmHeart {
  Daily<bool> isClaimed;
};

// True after the purchase of any pack in the table. It both bars further purchases and puts out
// the switches in TellGifts.
bool HasBoughtFirstCharge(const Account& account) {
  return std::ranges::any_of(kFirstChargeGifts,
                             [&](const FirstChargeGift& gift) { return TimesBought(account, gift.itemId) > 0; });
}

bool IsFirstCharge(int itemId) { return std::ranges::count(kFirstChargeGifts, itemId, &FirstChargeGift::itemId) > 0; }

// The item isn't looked at: whoever has bought 10004 is refused 10008 as well, not just a second
// 10004.
void CheckFirstCharge(const Account& account, int) {
  if (HasBoughtFirstCharge(account)) Refuse("首充礼包只能购买一次");
}

// The search result is used without a test for the end, so the item must be one that IsFirstCharge
// accepts.
Items FirstChargeOf(const Account&, int itemId) {
  return std::ranges::find(kFirstChargeGifts, itemId, &FirstChargeGift::itemId)->contents;
}

// Builds the record that both the lobby message and the web page send, so the two can't differ.
Bytes FirstChargeList() {
  nlohmann::json list;
  for (const FirstChargeGift& gift : kFirstChargeGifts) {
    nlohmann::json entry{
        {"ItemID", gift.itemId}, {"Price", Goods::PriceOf(gift.itemId) / kOnePoint}, {"Discount", gift.discount}};
    for (const Item& item : gift.contents) {
      // The two arrays begin as null, and the first push_back makes them arrays. They run in
      // parallel: for 10004 the numbers are 60000, 20 and 1, in the order of gold, gems and
      // coupon.
      entry["PropIDArr"].push_back(item.id);
      entry["PropNumArr"].push_back(item.count);
    }
    list.push_back(entry);
  }
  return XConvert::ToByte(FirstPayPanelInfoRes{.json = list.dump()});
}

Bytes TellFirstCharge(Caller&) { return FirstChargeList(); }

// The list is the same for everybody, so the page needn't know who asks.
HttpAnswer FirstChargePage(LocalServer&, const HttpRequest&) {
  // Each byte of the record becomes two hex digits in capitals with nothing between them, so a
  // byte of 10 is written 0A. The page puts ok_ before them.
  return {fmt::format("ok_{:02X}", fmt::join(FirstChargeList(), ""))};
}

bool IsStarterPackage(int itemId) { return itemId == Props::g_iOneYuanPackage || itemId == Props::g_iTenYuanPackage; }

// Unlike the first-charge packs, the starter packages are counted apart: buying one leaves the
// other on offer.
void CheckStarterPackage(const Account& account, int itemId) {
  if (TimesBought(account, itemId) > 0) Refuse("该礼包只能购买一次");
}

// A starter package holds gold alone, and its amount comes from the item's row in the profile
// table, not from a constant here.
Items StarterPackageOf(const Account&, int itemId) {
  return {{kGold, FieldOr(FindRecord(ZQ_InfullProfiles::m_lisInfullSpeAttribute, &InfullAttribute::iItemId, itemId),
                          &InfullAttribute::iMoneyNum)}};
}

Bytes ClaimWelfare(Caller& caller, const WelfareCenterReqDef& request) {
  if (request.iWelfareType != WelfareCenterReqDef::kWarmHeartGift) Refuse("该福利暂未开放");
  // The exchange marks the gift as claimed and yields the earlier mark, so a second request on the
  // same day meets true and is refused.
  if (std::exchange(*caller.account.Get<WarmHeart>().isClaimed, true)) Refuse("今日已领取，请明天再来");
  // The reply is built from what Grant returns rather than from the gift's table, so it tells what
  // was paid.
  const auto items = RecordsOf<WelfareAwardItem>(Grant(caller.account, kWarmHeartGift));
  return XConvert::ToByte(WelfareCenterResDef{WelfareCenterReqDef::kWarmHeartGift, static_cast<int32_t>(items.size())},
                          items);
}

void TellGifts(Caller& caller, AuthenticationReply& reply) {
  using namespace login_switches;
  constexpr int kWarmHeartIsDue = 28, kWarmHeartIsShown = 29;
  constexpr int kPackBeforeGold = 1, kPackBeforeGems = 14;
  const Account& account = caller.account;
  reply.parameters.SetSwitch(kFirstWord, kWarmHeartIsShown);
  // Due only until it is claimed, while the switch before it stays on for the whole day.
  reply.parameters.SetSwitch(kFirstWord, kWarmHeartIsDue, !*account.Get<WarmHeart>().isClaimed);
  // Both switches follow the same test, so the purchase of one pack puts out both at the next
  // authentication.
  for (const int bit : {kPackBeforeGold, kPackBeforeGems})
    reply.parameters.SetSwitch(kFourthWord, bit, !HasBoughtFirstCharge(account));
}

// The check and the contents of a Goods entry rely on its sells having accepted the item.
const Goods kFirstCharge({.sells = IsFirstCharge, .check = CheckFirstCharge, .contents = FirstChargeOf});
const Goods kStarterPackages({.sells = IsStarterPackage, .check = CheckStarterPackage, .contents = StarterPackageOf});
const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::HANDLE_FIRST_PAY_INFO, TellFirstCharge},
    {ZQ_LbMsgType::GET_WELFARE_CENTER, ClaimWelfare},
};
const Pages kPages = {{"/game/getPackageInfo.do", FirstChargePage}};
const ArrivalHooks kHooks({.authenticating = TellGifts});

}  // namespace

}  // namespace localserver
