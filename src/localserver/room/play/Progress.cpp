// Levels, the unlocking of bets, and relief for those who are broke.

#include "localserver/room/play/Progress.h"

#include "data/profiles/ZQ_GameLevelProfiles.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "data/rules/Newcomers.h"
#include "localserver/Calendar.h"
#include "localserver/cards/holdem/Seat.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/safe/SafeBox.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/SeatRecords.h"

namespace localserver {

namespace {

// Both the grant and the notice to the table use this amount, so they must change together.
constexpr int kReliefGold = 5000;

using enum NextUnlockBetRes::Result;

struct Reliefs {
  Daily<int> taken;
};

// Gold and gems that grow with the level, and a lock or a freeze card by turns. In a power room a gourd takes the
// gold's place, since its coins would fly onto the counter of energy.
void GivePresents(Player& player, CurrentPlayerLevel& report) {
  Account& account = player.account;
  using Props = ZQ_PropManage;
  constexpr int kGoldALevel = 100, kLeastGems = 2, kLevelsAGem = 5;
  // The level has already been raised here. Reaching level 10 brings 1000 gold, 4 gems (2 + 10 /
  // 5) and a lock card; an odd level brings a freeze card.
  const uint16_t card = account.level % 2 == 0 ? Props::m_sc_iLockFishCardID : Props::m_sc_iLockScreenCardID;
  const uint16_t first = PlaysForEnergy(player) ? Props::m_sc_iGourdID : kGold;
  // The report carries what Grant returns rather than what was asked for, so the clients show what
  // was really given.
  const uint16_t amount = Grant(account, first, first == kGold ? kGoldALevel * account.level : 1);
  const uint16_t gems = Grant(account, kGems, kLeastGems + account.level / kLevelsAGem);
  const uint16_t cards = Grant(account, card, 1);
  report.sPresentPropID = {first, kGems, card};
  report.sPresentPropNum = {amount, gems, cards};
}

// Clients ask with every heart beat. A new level waits for the end of a show, which its panel would cover.
void ReportLevel(Player& player) {
  Account& account = player.account;
  const int needed = ZQ_GameLevelProfiles::GetUpExperience(account.level);
  // A needed experience of 0 or less means that there is no further level to reach.
  const bool rises = needed > 0 && account.experience >= needed && !player.Get<Shows>().AreWatched();
  if (rises) {
    // One request raises one level, and the surplus stays. With 250 points and 100 needed, 150 are
    // left, and the next request measures them against the next level.
    account.experience -= needed;
    ++account.level;
  }
  CurrentPlayerLevel report{.cPlayerPos = player.seat,
                            .iPlayerLevel = static_cast<uint16_t>(account.level),
                            .iPlayerExp = account.experience};
  // Without a rise, the figures concern just the player who asked. A rise goes to the whole table,
  // with the presents filled in.
  if (!rises) return player.SendFish(FishMsg::UDP_PLAYER_EXP_VALE_REQ_RES, report);
  GivePresents(player, report);
  player.table->SendFish(FishMsg::UDP_PLAYER_EXP_VALE_REQ_RES, report);
}

NextUnlockBetRes::Result PayFor(Account& account, const BetUnlock& unlock) {
  // NextUnlock answers with the account's own bet when the ladder has nothing higher.
  if (unlock.bet == account.gunBet) return kNothingToUnlock;
  // The limit is tested before Take, so a bet that gems can't buy costs none.
  return unlock.bet <= rules::kHighestBetForGems && Take(account, kGems, unlock.gems) ? kUnlocked : kCannotUnlock;
}

void UnlockBet(Player& player) {
  Account& account = player.account;
  // This must be worked out before gunBet changes, since the price and the award depend on the bet
  // held until now.
  const BetUnlock unlock = NextUnlock(account);
  NextUnlockBetRes reply{.cResult = PayFor(account, unlock), .cPos = player.seat};
  if (reply.cResult != kUnlocked) return player.SendFish(FishMsg::UDP_NEXT_UNLOCK_BET_NOTICE, reply);
  Grant(account, RoomRules::Of(player.room.type).currency, unlock.awardGold);
  account.gunBet = unlock.bet;
  // Asked again after the raise, it gives the step that the clients offer next. At the top of the
  // ladder that is the same bet, with no price and no award.
  const BetUnlock next = NextUnlock(account);
  reply.usCurBetValue = unlock.bet;
  reply.usCurBetRedGemNum = unlock.gems;
  reply.uiCurBetAwardGold = unlock.awardGold;
  reply.usNextBetValue = next.bet;
  reply.uiNextBetRedGemNum = next.gems;
  reply.uiNextBetAwardGold = next.awardGold;
  player.table->SendFish(FishMsg::UDP_NEXT_UNLOCK_BET_NOTICE, reply);
}

// The answer sets the seat's gold, so it is given only when no shot can cross it on the way.
void ReportBroke(Player& player) {
  const int64_t gold = BalanceOf(player);
  const Gunner& gunner = player.Get<Gunner>();
  // A bullet in flight may still win something, so the player isn't reported as broke until every
  // shot has been taken or has expired.
  if (gold >= gunner.LeastBet() || gunner.HasShotsInFlight()) return;
  player.table->SendFish(FishMsg::UDP_BROKE_REQ, BrokeRes{.cPos = player.seat, .iMoney = static_cast<int32_t>(gold)});
}

void GrantRelief(Player& player) {
  Account& account = player.account;
  const bool isBroke = OwnedGold(account) <= player.Get<Gunner>().LeastBet();
  // TakeRelief must stay last: it uses up one of the day's reliefs and grants the gold as it
  // answers. Owning exactly the least bet still counts as broke.
  if (PlaysForEnergy(player) || !isBroke || !TakeRelief(account)) {
    return player.SendFish(FishMsg::UDP_RELIEF_RES,
                           ReliefRes{.cPos = player.seat, .cReliefType = ReliefRes::kNotEntitled});
  }
  // iNowMoney is the gold at hand after the grant. Gold in the safe box counts towards being
  // broke, but isn't part of this figure.
  player.table->SendFish(FishMsg::UDP_RELIEF_RES, ReliefRes{.cPos = player.seat,
                                                            .cReliefType = ReliefRes::kGranted,
                                                            .uiAddMoney = kReliefGold,
                                                            .iNowMoney = static_cast<int32_t>(account.gold)});
}

void EarnLevel(ControlCall& call) {
  Account& account = call.Who();
  // It fills up the experience and leaves the level alone. The next level request then makes the
  // rise, with its presents and its notice to the table.
  account.experience = ZQ_GameLevelProfiles::GetUpExperience(account.level);
}

const Controls kControls = {{"earn_level", EarnLevel}};
const FishHandlers kHandlers = {
    {FishMsg::UDP_PLAYER_EXP_VALE_REQ_RES, ReportLevel},
    {FishMsg::UDP_NEXT_UNLOCK_BET_REQ, UnlockBet},
    {FishMsg::UDP_BROKE_REQ, ReportBroke},
    {FishMsg::UDP_RELIEF_REQ, GrantRelief},
};

}  // namespace

// Takes the first bet on the ladder that is above the account's own and not deprecated; the two
// lists run in parallel by index. A bet of 500 costs 60 gems (10 + 500 / 10) and awards 10000 (500
// * 20), but the step up from the newcomers' bet has a fixed award.
BetUnlock NextUnlock(const Account& account) {
  constexpr int kBetPerGem = 10, kLeastGems = 10, kShotsAwarded = 20;
  const std::vector<int>& ladder = ZQ_GlobalInfoProfiles::m_listAllBets;
  for (size_t step = 0; step < ladder.size(); ++step) {
    const int bet = ladder[step];
    if (bet <= account.gunBet || ZQ_GlobalInfoProfiles::m_listDeprecatedBets.at(step)) continue;
    const int gold = account.gunBet == rules::kNewcomersBet ? rules::kGoldOfFirstUnlock : bet * kShotsAwarded;
    return {bet, kLeastGems + bet / kBetPerGem, gold};
  }
  return {.bet = account.gunBet};
}

int64_t OwnedGold(const Account& account) {
  return account.gold + GoldInSafe(account) + account.Get<holdem::HoldemCareer>().openStake;
}

int ReliefsLeftToday(const Account& account) {
  // The allowance goes by the VIP level. Should it be below what was already taken today, the
  // count stays at 0 rather than going negative, which TakeRelief's test for 0 relies on.
  return std::max(0, rules::ReliefsADay(VipLevel(account)) - *account.Get<Reliefs>().taken);
}

int TakeRelief(Account& account) {
  if (ReliefsLeftToday(account) == 0) return 0;
  ++*account.Get<Reliefs>().taken;
  return Grant(account, kGold, kReliefGold);
}

}  // namespace localserver
