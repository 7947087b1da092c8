#pragma once

#include "localserver/economy/Grants.h"

// What is bought for money is ordered first, and credited when word of the payment comes, however often it does.
namespace localserver {

class Ledger;

struct Order {
  std::string id;  // digits that no other order has. It can be guessed, so it proves nothing.
  int goodsId = 0;
  Items goods;
  int64_t openedAt = 0;  // Unix seconds
  bool isCredited = false;
};

// Gives its id. An account remembers its last hundred orders.
std::string OpenOrder(Account& account, int goodsId, const Items& goods);
// Null unless it is one of that account's.
const Order* FindOrder(const Account& account, const std::string& orderId);
// Null when nobody has that order.
Account* OwnerOfOrder(Ledger& ledger, const std::string& orderId);
// Grants the order's goods. False, with nothing changed, when it isn't that account's or was credited before.
bool CreditOrder(Account& account, const std::string& orderId);

}  // namespace localserver
