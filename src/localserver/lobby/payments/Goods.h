#pragma once

#include "localserver/economy/Grants.h"

// What is sold for points.
namespace localserver {

// A feature lists the kinds of goods that it sells in a constant of its file:
//   const Goods kGoods({.sells = IsGift, .check = CheckLevel, .contents = GiftOf, .bought = MarkBought});
// All steps but `sells` run once for each unit, in the order below. Any of them refuses the whole purchase by throwing
// a `Refusal`, whose text the player reads; nothing is changed then.
class Goods {
 public:
  struct Kind {
    bool (*sells)(int itemId) = nullptr;
    // In hundredths of a point. Without it, the price is the one that the game's tables show.
    int (*price)(int itemId) = nullptr;
    void (*check)(const Account& account, int itemId) = nullptr;
    // What is granted, and guns and wings add to its gold. A purchase for which the account has no room is refused.
    Items (*contents)(const Account& account, int itemId) = nullptr;
    // Notes what else it brings, such as the days of a card. `TimesBought` doesn't count this unit yet.
    void (*bought)(Account& account, int itemId) = nullptr;
  };

  explicit Goods(Kind kind);
  // Null when nobody sells it.
  static const Kind* KindOf(int itemId);
  // Both in hundredths of a point, and 0 for what has none: what one unit costs, and what the game's tables show.
  static int PriceOf(int itemId);
  static int ListPriceOf(int itemId);
  // Checks and grants one unit of an item that is sold. The caller takes the price.
  static void Deliver(Account& account, int itemId);
};

int TimesBought(const Account& account, int itemId);
int PurchasesOf(const Account& account);  // of all items

}  // namespace localserver
