/*
 * Turns spent points into a lasting total, and that total into a VIP level with its guns.
 * `CountRecharge` raises the total first and then tells the registered hooks, while
 * `RaiseRechargeTotal` alone leaves them out. The other two functions work out an amount and end
 * in `CountRecharge`.
 */
#include "localserver/economy/Recharge.h"

#include "data/profiles/ZQ_VipProfiles.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"

namespace localserver {

namespace {

std::vector<RechargeHooks::Row>& AllHooks() {
  static std::vector<RechargeHooks::Row> all;
  return all;
}

}  // namespace

int VipLevel(const Account& account) {
  if (account.rechargeTotal == 0) return 0;
  NeedGameData();
  // Started points don't count: 199 hundredths are 1 point.
  return ZQ_VipProfiles::GetVipLevel(account.rechargeTotal / kOnePoint);
}

void RaiseRechargeTotal(Account& account, int hundredths) {
  const int levelBefore = VipLevel(account);
  // A negative amount adds nothing, and the total stops at `INT32_MAX`.
  account.rechargeTotal += std::clamp(hundredths, 0, INT32_MAX - account.rechargeTotal);
  // One payment can pass several levels, and each of them brings its gun.
  for (int level = levelBefore + 1; level <= VipLevel(account); ++level) {
    // Ids up to `kEnergy` are currencies, of which `kForEver` would be paid out as an amount.
    if (const int gun = ZQ_VipProfiles::GetVipGunID(level); gun > kEnergy) Grant(account, gun, kForEver);
  }
}

void CountRecharge(Account& account, int hundredths) {
  RaiseRechargeTotal(account, hundredths);
  for (const RechargeHooks::Row& row : AllHooks()) {
    if (row.recharged) row.recharged(account, hundredths);
  }
}

void Recharge(Account& account, int points) {
  // Multiplied in 64 bits, as the hundredths may not fit an int.
  if (points > 0) CountRecharge(account, std::min<int64_t>(int64_t{points} * kOnePoint, INT32_MAX));
}

void RechargeToVip(Account& account, int level) {
  NeedGameData();
  const int needed = ZQ_VipProfiles::GetCrgeNum(level);
  if (needed < 0) throw std::invalid_argument(fmt::format("there is no VIP level {}", level));
  // With 50 points needed and a total of 1999, 19 whole points count and 31 are bought, which
  // makes 5099. If the level is already reached, the difference isn't positive and nothing
  // happens.
  Recharge(account, needed - account.rechargeTotal / kOnePoint);
}

RechargeHooks::RechargeHooks(Row row) { AllHooks().push_back(row); }

}  // namespace localserver
