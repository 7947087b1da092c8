#pragma once

#include "data/rules/Money.h"
#include "localserver/Account.h"

// Points, and the VIP level that follows from spending them.
namespace localserver {

// Points and the recharge total are counted in hundredths. A point costs one yuan.
inline constexpr int kOnePoint = 100;
// In which the prices of the game's tables are counted.
inline constexpr int kTenthOfAPoint = kOnePoint / rules::kTenthsPerYuan;

int VipLevel(const Account& account);

// Grants the guns of the levels that are reached. By itself it is for the VIP points that are given as a reward.
void RaiseRechargeTotal(Account& account, int hundredths);
// What `Take` does for the points that it took: raises the total, and tells the hooks.
void CountRecharge(Account& account, int hundredths);

// Buys so many whole points and spends them on nothing, for tests and drive scripts.
void Recharge(Account& account, int points);
// The same, with as many as that level still takes. Throws when there is no such level.
void RechargeToVip(Account& account, int level);

// A feature that counts what is spent says so in a constant of its file:
//   const RechargeHooks kHooks({.recharged = CountForTasks});
class RechargeHooks {
 public:
  struct Row {
    void (*recharged)(Account& account, int hundredths) = nullptr;  // total and level have risen already
  };

  explicit RechargeHooks(Row row);
};

}  // namespace localserver
