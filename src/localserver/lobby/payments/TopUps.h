#pragma once

#include "localserver/economy/Orders.h"

// Points for money. An order is opened by the game and paid on the provider's page, but credited only when the game
// next asks for it: so the balance never changes behind the client's back, whose sums would go wrong.
namespace localserver {

// For a service that is about to tell the client its balance.
void DeliverPaidOrders(Account& account);

// For the provider's page: the order that a payment text names, or null unless its signature is right.
const Order* SignedOrder(Ledger& ledger, const std::string& orderId, const std::string& signature);
bool IsPaid(const Account& account, const std::string& orderId);
// Refuses what would pass the daily limit. Paying twice changes nothing.
void MarkPaid(Account& account, const std::string& orderId);

}  // namespace localserver
