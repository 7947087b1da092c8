#include "localserver/cards/holdem/Seat.h"

#include "localserver/economy/Grants.h"

namespace localserver::holdem {

int32_t GoldBeforeBets(const Account& account) {
  constexpr int64_t kMost = std::numeric_limits<int32_t>::max();
  return std::min(std::min(account.gold, kMost) + account.Get<HoldemCareer>().openStake, kMost);
}

KXDZPlayerInfoDef Seat::Record() const {
  return {.iUserID = userId,
          .szNickName = nickName,
          .iMoney = Gold(),
          .iSecondMoney = account ? account->gems : 0,
          .iHeadID = head,
          .cTableNumExtra = number,
          .cDisconnectType = isOffline,
          .cStatus = state};
}

bool Seat::Place(const Bets& raised) {
  if (account) {
    // Only the increase is taken: a stake going from 200 to 600 costs 400 more.
    if (!Take(*account, kGold, raised.Stake() - bets.Stake())) return false;
    account->Get<HoldemCareer>().openStake = raised.Stake();
  }
  bets = raised;
  return true;
}

void Seat::Book(const Verdict& verdict) {
  const Bets settled = std::exchange(bets, {});
  if (!account) {
    standInGold += verdict.Net();
  } else if (settled.first > 0) {
    HoldemCareer& career = account->Get<HoldemCareer>();
    // The stake was taken in advance, so it returns with the net result: 600 staked and 600 lost
    // grants 0.
    Grant(*account, kGold, std::exchange(career.openStake, 0) + verdict.Net());
    ++career.hands;
  }
}

}  // namespace localserver::holdem
