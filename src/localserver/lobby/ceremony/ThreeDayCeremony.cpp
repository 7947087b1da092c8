// The three-day ceremony, for whoever stays beyond the newcomer's first week. On each of its days, who fires enough
// gold gets that day's gifts by mail.

#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/mail/Mailbox.h"
#include "localserver/room/session/Player.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/lobby/TaskRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

constexpr int kFirstDay = 10;  // of the account
constexpr int kDays = 3;

// The higher the player's bet, the more is asked and given.
struct Kind {
  int leastBet;
  int stake;  // of gold, each day
  Items gifts[kDays];
};
const Kind kKinds[] = {
    {0,
     20'000,
     {{{kGold, 3000}, {Props::m_sc_iLockFishCardID, 3}},
      {{kGold, 5000}, {Props::m_sc_iLockScreenCardID, 3}},
      {{kGold, 10'000}, {kGems, 10}, {Props::m_sc_iViolentCard, 1}}}},
    {100,
     200'000,
     {{{kGold, 20'000}, {Props::m_sc_iLockFishCardID, 5}},
      {{kGold, 30'000}, {Props::m_sc_iLockScreenCardID, 5}},
      {{kGold, 60'000}, {kGems, 30}, {Props::m_sc_iViolentCard, 3}}}},
    {1000,
     1'000'000,
     {{{kGold, 100'000}, {Props::m_sc_iLockFishCardID, 10}},
      {{kGold, 150'000}, {Props::m_sc_iLockScreenCardID, 10}},
      {{kGold, 300'000}, {kGems, 80}, {Props::m_sc_iViolentCard, 5}}}},
};

struct Ceremony {
  int kind = 0;  // its place in `kKinds`, from 1, which the first day fixes
  Daily<int64_t> staked;
};

// From 0, and outside `kDays` before and after the ceremony.
int DayOf(const Account& account) { return account.DaysRegistered() - kFirstDay; }
bool IsUnderWay(const Account& account) { return DayOf(account) >= 0 && DayOf(account) < kDays; }

const Kind& KindOf(Account& account) {
  int& kind = account.Get<Ceremony>().kind;
  if (kind == 0)
    kind = std::ranges::count_if(kKinds, [&](const Kind& each) { return each.leastBet <= account.gunBet; });
  return kKinds[kind - 1];
}

Bytes Describe(Caller& caller) {
  Account& account = caller.account;
  if (!IsUnderWay(account)) return Zeros(2);
  const Kind& kind = KindOf(account);
  const Ceremony& ceremony = account.Get<Ceremony>();
  std::vector<ThreeDayCeremonyRewardOneDayDef> days;
  std::vector<ThreeDayCeremonyRewardPropDef> gifts;
  for (const Items& day : kind.gifts) {
    days.push_back({static_cast<int>(day.size())});
    std::ranges::copy(RecordsOf<ThreeDayCeremonyRewardPropDef>(day), std::back_inserter(gifts));
  }
  const auto staked = static_cast<int>(std::min<int64_t>(*ceremony.staked, kind.stake));
  return XConvert::ToByte(int32_t{DayOf(account)}, int32_t{ceremony.kind},
                          ThreeDayCeremonyRewardDef{.iBetToday = staked, .iTotalBet = kind.stake}, days, gifts);
}

void CountStake(Player& player, const Shot& shot) {
  Account& account = player.account;
  if (!IsUnderWay(account) || !FiresGold(player)) return;
  const Kind& kind = KindOf(account);
  int64_t& staked = *account.Get<Ceremony>().staked;
  const bool wasShort = staked < kind.stake;
  staked += int64_t{shot.bet} * shot.level;
  if (!wasShort || staked < kind.stake) return;
  const int day = DayOf(account);
  SendLetter(account, fmt::format("三日庆典第{}天的目标已达成，这是您的庆典礼物，请查收！", day + 1), kind.gifts[day]);
}

Value StakeEntry(ControlCall& call) { return *call.Who().Get<Ceremony>().staked; }

const Blocks kBlocks = {{Block::kThreeDayCeremony, Describe}};
const RoomHooks kHooks({.shotFired = CountStake});
const LedgerEntries kEntries = {{"ceremony_stake", StakeEntry}};

}  // namespace

}  // namespace localserver
