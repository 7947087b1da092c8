/*
 * Keeps the list of the kinds of goods and sells single units through it. Features register kinds
 * by constructing Goods, and KindOf finds the one for an item. Deliver runs that kind's steps and
 * counts the unit in the account's GoodsBought, which TimesBought and PurchasesOf read.
 */
#include "localserver/lobby/payments/Goods.h"

#include "data/global/Features.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "localserver/GameData.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/payments/PayPages.h"

namespace localserver {

namespace {

struct GoodsBought {
  std::map<int, int> times;  // by item
};

std::vector<Goods::Kind>& AllKinds() {
  static std::vector<Goods::Kind> all;
  return all;
}

}  // namespace

Goods::Goods(Kind kind) { AllKinds().push_back(kind); }

const Goods::Kind* Goods::KindOf(int itemId) {
  NeedGameData();
  // The first registered kind that sells the item wins. The pointer leads into the list, so it
  // holds only until another kind is added.
  const auto found = std::ranges::find_if(AllKinds(), [=](const Kind& kind) { return kind.sells(itemId); });
  return found == AllKinds().end() ? nullptr : &*found;
}

int Goods::PriceOf(int itemId) {
  const Kind* kind = KindOf(itemId);
  if (!kind) return 0;
  return kind->price ? kind->price(itemId) : ListPriceOf(itemId);
}

int Goods::ListPriceOf(int itemId) {
  NeedGameData();
  return ZQ_InfullProfiles::GetInfullNum(itemId) * kTenthOfAPoint;
}

// The item must have a kind, since the result of KindOf is used without a test for null.
void Goods::Deliver(Account& account, int itemId) {
  const Kind& kind = *KindOf(itemId);
  if (kind.check) kind.check(account, itemId);
  Items contents = kind.contents ? kind.contents(account, itemId) : Items();
  // The bonus goes on before the room is checked, so the check sees the gold that is really
  // granted.
  for (Item& item : contents) {
    if (item.id == kGold) item.count = WithGearBonus(account, kBonusCoinPurchase, item.count);
  }
  if (!HasRoomFor(account, contents)) Refuse("您已拥有该商品，或已达携带上限");
  Grant(account, contents);
  if (kind.bought) kind.bought(account, itemId);
  // Counted last, so that `bought` still sees 0 at a first purchase.
  ++account.Get<GoodsBought>().times[itemId];
}

int TimesBought(const Account& account, int itemId) {
  const std::map<int, int>& times = account.Get<GoodsBought>().times;
  const auto found = times.find(itemId);
  return found == times.end() ? 0 : found->second;
}

int PurchasesOf(const Account& account) {
  int purchases = 0;
  for (const auto& [item, times] : account.Get<GoodsBought>().times) purchases += times;
  return purchases;
}

}  // namespace localserver
