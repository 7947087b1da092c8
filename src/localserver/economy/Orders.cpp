/*
 * Keeps a short list of orders with each account and grants the goods of an order once.
 * `OpenOrder` builds the user's id into the order's id, so `OwnerOfOrder` can find the account
 * without a search through all of them. `CreditOrder` then marks the order and pays through
 * `Grant`.
 */
#include "localserver/economy/Orders.h"

#include "engine/core/Strings.h"
#include "localserver/Calendar.h"
#include "localserver/Ledger.h"

namespace localserver {

namespace {

constexpr size_t kMostRemembered = 100;
// The third order of user 12 is 1200000003, and dividing by this number gives 12 back.
constexpr int64_t kOrdersAnAccount = 100'000'000;  // an order's id is the user's, followed by eight digits

struct OrderBook {
  // Goes on counting when old orders are dropped, so their ids aren't used again.
  int opened = 0;
  std::vector<Order> orders;  // the oldest first
};

// A template, so that a const book gives a const order and another one an order that can be
// marked.
template <class Book>
auto* FindIn(Book& book, const std::string& orderId) {
  const auto found = std::ranges::find(book.orders, orderId, &Order::id);
  return found == book.orders.end() ? nullptr : &*found;
}

}  // namespace

std::string OpenOrder(Account& account, int goodsId, const Items& goods) {
  OrderBook& book = account.Get<OrderBook>();
  if (book.orders.size() >= kMostRemembered) book.orders.erase(book.orders.begin());
  const std::string id = std::to_string(account.id * kOrdersAnAccount + ++book.opened);
  book.orders.push_back({.id = id, .goodsId = goodsId, .goods = goods, .openedAt = calendar::Now()});
  return id;
}

const Order* FindOrder(const Account& account, const std::string& orderId) {
  return FindIn(account.Get<OrderBook>(), orderId);
}

Account* OwnerOfOrder(Ledger& ledger, const std::string& orderId) {
  Account* account = ledger.Find(str::TryParse<int64_t>(orderId).value_or(0) / kOrdersAnAccount);
  // Division alone isn't proof: 1200000009 also leads to user 12, who may have no such order. A
  // text that is no number is looked up as user 0.
  return account && FindOrder(*account, orderId) ? account : nullptr;
}

bool CreditOrder(Account& account, const std::string& orderId) {
  Order* order = FindIn(account.Get<OrderBook>(), orderId);
  // Marks the order before anything is granted, so a second word of the same payment ends here.
  if (!order || std::exchange(order->isCredited, true)) return false;
  Grant(account, order->goods);
  return true;
}

}  // namespace localserver
