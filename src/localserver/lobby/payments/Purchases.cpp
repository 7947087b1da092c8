// Goods for points: the order, its confirmation, and the replies from which lobby and room learn what it brought.
#include <nlohmann/json.hpp>

#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/lobby/payments/PayPages.h"
#include "localserver/lobby/payments/TopUps.h"

namespace localserver {

namespace {

// Bounds both the price times count and the loop in CarryOut that delivers unit by unit.
constexpr int kMostUnits = 99;
// Past this number the oldest purchase is dropped, and confirming it then finds no such order.
constexpr size_t kMostRemembered = 20;

// The cost isn't kept: CarryOut works it out anew at confirmation. A couponId of 0 means no
// coupon.
struct Purchase {
  std::string orderNo;
  int itemId = 0;
  int count = 0;
  int couponId = 0;
  bool isDone = false;
};

struct PurchaseBook {
  // Counts on even when old purchases are dropped, so an order number is not given out twice.
  int opened = 0;
  std::vector<Purchase> purchases;  // the oldest first
  Daily<int> spent;                 // hundredths
};

// Gives its discount. A coupon never makes a purchase free, since the client knows of one by the points that it cost.
int TakeCoupon(Account& account, int couponId, int price) {
  if (couponId == 0) return 0;
  const auto coupon = ZQ_PropManage::GetPropDes(couponId);
  // Take stands last in the condition, so nothing is removed unless the id is that of a coupon.
  if (!coupon || coupon->bIsCoupons != 1 || !Take(account, couponId, 1)) Refuse("优惠券不存在、已使用或已过期");
  // Limit and discount are in whole points, the price in hundredths. With a limit of 100 and a
  // discount of 10, a price of 10000 passes and costs 9000. A price equal to the discount is
  // refused.
  if (price < coupon->iLimit * kOnePoint || price <= coupon->iDiscount * kOnePoint) Refuse("该优惠券不适用于此商品");
  return coupon->iDiscount * kOnePoint;
}

// Gives what it has cost. The points are taken last, so that a purchase can't qualify by the VIP level that it brings.
int CarryOut(Account& account, const Purchase& purchase) {
  if (Goods::PriceOf(purchase.itemId) < 1) Refuse(kNotForSale);
  if (purchase.count < 1 || purchase.count > kMostUnits) Refuse("购买数量不正确");
  const int price = Goods::PriceOf(purchase.itemId) * purchase.count;
  const int cost = price - TakeCoupon(account, purchase.couponId, price);
  // Reaching the limit exactly is allowed. The sum is only read here; CountSpending raises it.
  if (*account.Get<PurchaseBook>().spent + cost > kMostPointsADay * kOnePoint) Refuse(kDailyLimitReached);
  for (int unit = 0; unit < purchase.count; ++unit) Goods::Deliver(account, purchase.itemId);
  if (!Take(account, kPoints, cost)) Refuse("点券不足");
  return cost;
}

// The client gives its coupon up when the order is accepted; so the purchase is tried out here, and taken back.
std::string PlaceOrder(LocalServer& server, const HttpRequest& request) {
  Account& account = AskerOf(server, request);
  // A missing or empty count means one unit, but a count that can't be read becomes 0, which
  // CarryOut refuses.
  const bool namesCount = !request.Parameter("productNum").empty();
  Purchase purchase{.itemId = NumberIn(request, "productId").value_or(0),
                    .count = namesCount ? NumberIn(request, "productNum").value_or(0) : 1,
                    .couponId = NumberIn(request, "couponId").value_or(0)};
  const int cost = CarryOut(account, purchase);
  // Must come before the book is changed, or the new order would be undone with the trial. It also
  // makes the balance in the reply the one from before the purchase.
  server.ledger.Undo();

  PurchaseBook& book = account.Get<PurchaseBook>();
  if (book.purchases.size() >= kMostRemembered) book.purchases.erase(book.purchases.begin());
  // The third order of account 7 is "7-3".
  purchase.orderNo = fmt::format("{}-{}", account.id, ++book.opened);
  book.purchases.push_back(purchase);
  return nlohmann::json{{"ret", "0"},
                        {"orderNo", purchase.orderNo},
                        {"productId", std::to_string(purchase.itemId)},
                        {"productName", ZQ_InfullProfiles::GetProductInfoByItemID(purchase.itemId).m_szName},
                        {"productAmount", std::to_string(cost)},
                        {"quibPoint", std::to_string(account.points)},
                        {"couponId", purchase.couponId == 0 ? "" : std::to_string(purchase.couponId)}}
      .dump();
}

// Confirming it again changes nothing, and is answered the same.
std::string ConfirmOrder(LocalServer& server, const HttpRequest& request) {
  Account& account = AskerOf(server, request);
  std::vector<Purchase>& purchases = account.Get<PurchaseBook>().purchases;
  // Searches the asker's own purchases, so another player's order number is not found.
  const auto purchase = std::ranges::find(purchases, request.Parameter("orderNo"), &Purchase::orderNo);
  if (purchase == purchases.end()) Refuse(kNoSuchOrder);
  // The exchange gives the old value, so goods are delivered on the first confirmation and skipped
  // on later ones. CarryOut checks everything again, since balance, coupon or daily sum may have
  // changed since the order.
  if (!std::exchange(purchase->isDone, true)) CarryOut(account, *purchase);
  return nlohmann::json{{"ret", "0"}, {"quibPoint", std::to_string(account.points)}}.dump();
}

std::string AsFailure(const char* text) { return nlohmann::json{{"ret", "1"}, {"errorMsg", text}}.dump(); }

// The list's count stands in the reply's head.
struct Weapons {
  explicit Weapons(Caller& caller) {
    const Bytes block = Blocks::Write(caller, {Block::kWeapons});
    // The block opens with a CheckHaveNext whose size is the number of weapons. The records behind
    // it are passed on unchanged.
    count = XConvert::ToObject<CheckHaveNext>(block).size;
    records.assign(block.begin() + sizeof(CheckHaveNext), block.end());
  }

  int32_t count = 0;
  Bytes records;
};

// Delivers nothing itself: ConfirmOrder has already changed the account, and this reports the
// result.
Bytes TellPurchase(Caller& caller) {
  const Account& account = caller.account;
  const Weapons weapons(caller);
  return XConvert::ToByte(CheckQuibPointInfullResDef{.iMoneyNum = account.gold,
                                                     .iRedGemNum = account.gems,
                                                     .iQuibPointNum = account.points,
                                                     .iTotalInfullNum = account.rechargeTotal,
                                                     .iEquipmentNum = weapons.count},
                          weapons.records);
}

Bytes TellTopUp(Caller& caller) {
  Account& account = caller.account;
  // Has to come before the head is filled, or the reply would show the balances without the orders
  // just paid.
  DeliverPaidOrders(account);
  const CheckInfullResDef head{
      .iMoneyNum = account.gold, .iRedGemNum = account.gems, .iTotalInfullNum = account.rechargeTotal};
  return XConvert::ToByte(head, Zeros(2), CheckHaveNext{account.points});
}

void CountSpending(Account& account, int hundredths) {
  int& spent = *account.Get<PurchaseBook>().spent;
  // Caps the sum at half the range of an int, leaving room for the cost that CarryOut adds to it.
  // At 1073741800, spending 100 more adds just 23.
  spent += std::min(hundredths, INT32_MAX / 2 - spent);
}

void TellSpending(Caller& caller, AuthenticationReply& reply) {
  const Account& account = caller.account;
  reply.profile.iInfullCount = PurchasesOf(account);
  reply.profile.iDayInfullNum = *account.Get<PurchaseBook>().spent;
  reply.profile.iMaxInfullNumOneDay = kMostPointsADay;
}

const Pages kPages = {
    {"/data/quibOrderXd.do", Refusing<PlaceOrder, AsFailure>},
    {"/data/quibOrderQrzf.do", Refusing<ConfirmOrder, AsFailure>},
};
const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::CHECK_QUIB_POINT_INFULL, TellPurchase},
    {ZQ_LbMsgType::CHECK_INFULL, TellTopUp},
};
// Spending is counted through the recharge hook, not in CarryOut, which therefore must not add to
// the sum as well.
const RechargeHooks kRechargeHooks({.recharged = CountSpending});
const ArrivalHooks kArrivalHooks({.authenticating = TellSpending});

}  // namespace

}  // namespace localserver
