// What a VIP finds at the day's first login: props, and gold up to the limit of the level. Wings make up gold too, for
// everybody.
#include "data/profiles/ZQ_OperationProfiles.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/room/play/Progress.h"

namespace localserver {

namespace {

constexpr int kRounding = 100;  // the lobby counts the gold up in percents
constexpr int kLeastGoldWithWings = 20'000;

// The gold that the day's first login has made up.
struct VipDay {
  int64_t byWings = 0;
  int64_t complement = 0;
};

bool HasWings(const Account& account) {
  return std::ranges::any_of(account.weapons, [](const Weapon& weapon) {
    return weapon.kind == Weapon::kWing && !HasExpired(weapon.expiresAt);
  });
}

int64_t MakeUp(Account& account, int64_t limit, int64_t most) {
  return Grant(account, kGold, std::clamp<int64_t>(limit - OwnedGold(account), 0, most) / kRounding * kRounding);
}

void PayTheDay(Caller& caller) {
  NeedGameData();
  Account& account = caller.account;
  VipDay day;
  if (HasWings(account)) day.byWings = MakeUp(account, kLeastGoldWithWings, kLeastGoldWithWings);
  if (const auto row = FindRecord(ZQ_OperationProfiles::m_dicVipDailyAttri, VipLevel(account))) {
    for (const auto& gift : row->listPackageAttri) Grant(account, gift->iPropID, gift->iPropNum);
    day.complement = MakeUp(account, row->iGoldLimit, row->iDailyAwardMax);
  }
  account.Get<VipDay>() = day;
}

void TellDay(Caller& caller, AuthenticationReply& reply) {
  constexpr int kMadeUpByWings = 45;
  if (!reply.isFirstOfTheDay) return;
  const VipDay& day = caller.account.Get<VipDay>();
  reply.combined.lComplementGold = day.complement;
  reply.parameters.Set(kMadeUpByWings, static_cast<int>(day.byWings));
}

const ArrivalHooks kHooks({.fillingUp = PayTheDay, .authenticating = TellDay});

}  // namespace

}  // namespace localserver
