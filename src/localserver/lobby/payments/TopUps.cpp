/*
 * Sells points for money, from opening an order to crediting it. OpenTopUp opens an order in the
 * account and keeps a TopUp beside it with the hash of its signature. The provider's page comes
 * back through SignedOrder and MarkPaid, which sets isPaid but credits nothing. The points arrive
 * when CheckOrder, Balance or the arrival hook next asks for them. An order counts here only while
 * both the account's orders and the TopUpBook hold it.
 */
#include "localserver/lobby/payments/TopUps.h"

#include <nlohmann/json.hpp>

#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "localserver/Calendar.h"
#include "localserver/Secrets.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/lobby/payments/PayPages.h"

namespace localserver {

namespace {

// From this price on, PriceOfItem answers "high".
constexpr int kLeastDearPoints = 100;
// The numbers go to the client as resultType, so they must stay as they are.
enum CheckResult { kError = -1, kNotYet = 0, kPaid = 1 };

struct TopUp {
  std::string orderId;
  // The signature itself goes out in the payment text and is not kept.
  std::string signatureHash;
  bool isPaid = false;
};

struct TopUpBook {
  std::vector<TopUp> topUps;  // the oldest first
  // Whole points, counted when an order is paid, not when it is credited.
  Daily<int> paidPoints;
};

// A template so that a const account gives a const entry and a changeable one an entry that
// MarkPaid can set. The pointer goes stale once topUps grows or shrinks.
template <class Owner>
auto* FindTopUp(Owner& account, const std::string& orderId) {
  auto& topUps = account.template Get<TopUpBook>().topUps;
  const auto found = std::ranges::find(topUps, orderId, &TopUp::orderId);
  return found == topUps.end() || !FindOrder(account, orderId) ? nullptr : &*found;
}

int PointsOf(const Order& order) { return order.goods.at(0).count / kOnePoint; }

// Asked both at opening and at paying, since open orders don't count. With 10 points left, two
// orders of 10 can be opened, but only one of them paid.
void CheckDailyLimit(const Account& account, int points) {
  if (*account.Get<TopUpBook>().paidPoints + points > kMostPointsADay) Refuse(kDailyLimitReached);
}

// Only packages of points are sold for money, and the amount that the client names counts for nothing. Gives
// "ok_", the order's id, "_" and the payment text, which is the address of the provider's page.
std::string OpenTopUp(LocalServer& server, const HttpRequest& request) {
  Account& account = AskerOf(server, request);
  // The item's id is the part before the first "|", so "12|3" means item 12. What can't be read
  // becomes 0.
  const int itemId = str::TryParse<int>(str::Split(request.Parameter("szCpParams"), '|').front()).value_or(0);
  const int price = Goods::ListPriceOf(itemId);
  if (price < kOnePoint) Refuse(kNotForSale);
  if (!ZQ_InfullProfiles::IsQuibPointItemId(itemId)) Refuse("该商品只能使用点券购买，请前往大厅购买");
  CheckDailyLimit(account, price / kOnePoint);
  // The price in hundredths is also the number of hundredths credited, so a point costs one yuan.
  const std::string orderId = OpenOrder(account, itemId, {{kPoints, price}});
  const std::string signature = secrets::NewToken();
  std::vector<TopUp>& topUps = account.Get<TopUpBook>().topUps;
  // Drops entries whose order the account no longer holds, which keeps the book from growing
  // without end.
  std::erase_if(topUps, [&](const TopUp& old) { return !FindOrder(account, old.orderId); });
  topUps.push_back({orderId, secrets::HashToken(signature)});
  // The order's id goes in twice, before the address and within it. The signature is escaped
  // because it stands in a query.
  return fmt::format("ok_{0}_{1}/pay?order={0}&sign={2}", orderId, server.Url(), WebRequest::Escape(signature));
}

// The newer form of the reply has one more part.
std::string OpenTopUpNew(LocalServer& server, const HttpRequest& request) { return OpenTopUp(server, request) + "_x"; }

// The channels' clients know no order id, and mean their last order.
std::string CheckOrder(LocalServer& server, const HttpRequest& request) {
  Account& account = AskerOf(server, request);
  const std::vector<TopUp>& topUps = account.Get<TopUpBook>().topUps;
  std::string orderId = request.Parameter("orderNo");
  // New orders are added at the back, so the last entry is the latest.
  if (orderId.empty() && !topUps.empty()) orderId = topUps.back().orderId;
  if (!FindTopUp(account, orderId)) Refuse(kNoSuchOrder);
  // Not yet paid is an answer of its own, not a refusal.
  if (!IsPaid(account, orderId)) return nlohmann::json{{"resultType", kNotYet}}.dump();
  CreditOrder(account, orderId);
  // Names the points of this order, not the new balance.
  return nlohmann::json{{"resultType", kPaid}, {"addQuibPoint", PointsOf(*FindOrder(account, orderId))}}.dump();
}

std::string Balance(LocalServer& server, const HttpRequest& request) {
  Account& account = AskerOf(server, request);
  DeliverPaidOrders(account);
  return fmt::format("ok_{}", account.points);
}

// These two are asked without a token, and so tell nothing but "1" or "0".
HttpAnswer PayStatus(LocalServer& server, const HttpRequest& request) {
  // An unknown user, an unknown order and an unpaid one all give "0".
  const Account* account = server.ledger.Find(NumberIn(request, "userId").value_or(0));
  return {account && IsPaid(*account, request.Parameter("orderNo")) ? "1" : "0"};
}

// No user is named here, so the owner is found from the order.
HttpAnswer PayStatusForHost(LocalServer& server, const HttpRequest& request) {
  const std::string orderId = request.Parameter("centerOrderNum");
  const Account* account = OwnerOfOrder(server.ledger, orderId);
  return {account && IsPaid(*account, orderId) ? "1" : "0"};
}

HttpAnswer PriceOfItem(LocalServer&, const HttpRequest& request) {
  // Parts of a point are cut off, so anything under one point counts as not for sale.
  const int points = Goods::ListPriceOf(NumberIn(request, "itemId").value_or(0)) / kOnePoint;
  if (points < 1) return {fmt::format("error_{}", kNotForSale)};
  return {fmt::format("ok_{}_{}", points, points >= kLeastDearPoints ? "high" : "low")};
}

std::string AsItIs(const char* text) { return text; }
std::string AsError(const char* text) { return fmt::format("error_{}", text); }
std::string AsCheckResult(const char* text) {
  return nlohmann::json{{"resultType", kError}, {"errorMsg", text}}.dump();
}

// What was paid while the game was closed.
void DeliverAtArrival(Caller& caller, AuthenticationReply& reply) {
  // Comes before the balance is read, so the client starts with the points included.
  DeliverPaidOrders(caller.account);
  reply.combined.quibPoint = caller.account.points;
}

const Pages kPages = {
    {"/data/appPay.do", Refusing<OpenTopUp, AsItIs>},
    {"/data/appPayNew.do", Refusing<OpenTopUpNew, AsItIs>},
    {"/data/checkOrder.do", Refusing<CheckOrder, AsCheckResult>},
    {"/data/getQuibPoint.do", Refusing<Balance, AsError>},
    {"/data/checkPayStatus.do", PayStatus},
    {"/data/infullOrderCheck.do", PayStatusForHost},
    {"/game/getItemJG.do", PriceOfItem},
};
const ArrivalHooks kHooks({.authenticating = DeliverAtArrival});

}  // namespace

void DeliverPaidOrders(Account& account) {
  for (const TopUp& topUp : std::as_const(account).Get<TopUpBook>().topUps) {
    // isPaid is never cleared, so CreditOrder meets the same paid orders again at each call and
    // must credit each of them once only.
    if (topUp.isPaid) CreditOrder(account, topUp.orderId);
  }
}

const Order* SignedOrder(Ledger& ledger, const std::string& orderId, const std::string& signature) {
  const Account* account = OwnerOfOrder(ledger, orderId);
  // An unknown order, a missing entry and a wrong signature all give null, so the caller can't
  // tell them apart.
  const TopUp* topUp = account ? FindTopUp(*account, orderId) : nullptr;
  return topUp && secrets::Equal(topUp->signatureHash, secrets::HashToken(signature)) ? FindOrder(*account, orderId)
                                                                                      : nullptr;
}

bool IsPaid(const Account& account, const std::string& orderId) {
  const TopUp* topUp = FindTopUp(account, orderId);
  return topUp && topUp->isPaid;
}

void MarkPaid(Account& account, const std::string& orderId) {
  // Keeps a second payment from counting towards the daily limit again.
  if (IsPaid(account, orderId)) return;
  // The order must exist: callers find it through SignedOrder first.
  const int points = PointsOf(*FindOrder(account, orderId));
  // Refuses before anything is changed, so the order stays unpaid and the day's sum as it was.
  CheckDailyLimit(account, points);
  *account.Get<TopUpBook>().paidPoints += points;
  FindTopUp(account, orderId)->isPaid = true;
}

}  // namespace localserver
