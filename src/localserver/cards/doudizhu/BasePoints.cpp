// The base points that a player may choose, and the higher ones that rubies unlock.

#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "localserver/cards/doudizhu/DouDizhu.h"
#include "localserver/economy/Grants.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

struct Upgrade {
  int point;
  int rubies;
  int goldGift;
};

constexpr int kTimesNeededForHighPoints = 32;
constexpr int kFreePoints[] = {kLowestPoint, 200};
constexpr Upgrade kUpgrades[] = {{500, 10, 5'000}, {1000, 30, 15'000}, {2000, 60, 40'000}};
// Recognised by its address, not by its values. Its -1 goes to the client as the next point when
// nothing is left to unlock.
constexpr Upgrade kNoUpgrade{-1, 0, 0};

// The second limit is that of the higher points, and of all when there is a wildcard.
RoomInfo TermsOf(int mode) {
  // In wildcard mode both limits are 20; in the others they are 20 and 32.
  return {.bMode = static_cast<uint8_t>(mode),
          .bBetTimesLimit = kTimesNeeded,
          .iBetTimesLimit2 = mode == kWildcardMode ? kTimesNeeded : kTimesNeededForHighPoints,
          .iSubLimit = 1000};
}

// Upgrades can only be unlocked in order, so a count is enough to know them. The minimum keeps a
// count larger than the table from reaching past its end.
std::span<const Upgrade> Unlocked(const Account& account) {
  return std::span(kUpgrades).first(
      std::min<size_t>(account.Get<DouDizhuCareer>().unlockedPoints, std::size(kUpgrades)));
}

// Must return a reference into the tables and no copy, since `UnlockNextPoint` compares addresses.
const Upgrade& NextUpgrade(const Account& account) {
  const size_t next = Unlocked(account).size();
  return next < std::size(kUpgrades) ? kUpgrades[next] : kNoUpgrade;
}

// Reads the career when it is called, so after a purchase the count has to be raised first, or the
// client would be offered the same step again.
void SendWithNextStep(CardPlayer& player, KXDDZUpBetPointMsgRes answer) {
  const Upgrade& next = NextUpgrade(player.account);
  answer.iNextBetPoint = next.point;
  answer.iNextGetMoney = next.goldGift;
  answer.iNextNeedRuby = next.rubies;
  player.Send(KXDDZ_Msg::KXDDZ_UP_BASEPOINT_MSG, answer);
}

// During a game the new point waits for the terms that follow its result.
void UnlockNextPoint(CardPlayer& player) {
  Account& account = player.account;
  // Refers to the table's entry and so still means the step being bought after the count has gone
  // up. The first purchase takes 10 rubies, unlocks 500 and grants 5000 gold, and the answer then
  // names 1000 for 30 rubies as the next.
  const Upgrade& next = NextUpgrade(account);
  if (&next == &kNoUpgrade) return SendNextPoint(player);
  // When the rubies don't suffice, it returns before the count or the gold changes.
  if (!Take(account, kGems, next.rubies)) {
    return SendWithNextStep(player, {.iUsedRuby = KXDDZUpBetPointMsgRes::kTooFewRubies});
  }
  ++account.Get<DouDizhuCareer>().unlockedPoints;
  const int32_t gold = Grant(account, kGold, next.goldGift);
  SendWithNextStep(player, {.iUsedRuby = next.rubies, .iGetMoney = gold, .iUnlockBetPoint = next.point});
  if (!TableOf(player)) SendTerms(player);
}

const DouDizhuHandlers kHandlers = {{KXDDZ_Msg::KXDDZ_UP_BASEPOINT_MSG, UnlockNextPoint}};

}  // namespace

std::vector<int> PointsOnOffer(const Account& account) {
  // The free points come first and the unlocked ones follow in rising order. The task's rubies are
  // looked up by this position, so a change of order changes the awards.
  std::vector<int> points(std::begin(kFreePoints), std::end(kFreePoints));
  for (const Upgrade& upgrade : Unlocked(account)) points.push_back(upgrade.point);
  return points;
}

int64_t GoldNeededFor(int point, int mode) { return TermsOf(mode).MoneyNeededFor(point); }

void SendTerms(CardPlayer& player) {
  const RoomInfo terms = TermsOf(player.Get<Visit>().mode);
  KXDDZBetInfoNotice notice{.bMode = terms.bMode,
                            .bBetTimesLimit = terms.bBetTimesLimit,
                            .iMoney = player.account.gold,
                            .iRuby = player.account.gems,
                            .iRoomType = terms.bMode == kWildcardMode ? ROOM_TYPE_LAIZI : ROOM_TYPE_EXP,
                            .iBetTimesLimit2 = terms.iBetTimesLimit2,
                            .iLimitBetPoint = terms.iSubLimit};
  // Keeps the copy below within the record even when everything is unlocked; a longer table fails
  // to compile.
  static_assert(std::size(kFreePoints) + std::size(kUpgrades) <= std::tuple_size_v<decltype(notice.iBetLevel)>);
  std::ranges::copy(PointsOnOffer(player.account), notice.iBetLevel.begin());
  player.Send(KXDDZ_Msg::KXDDZ_BETINFO_MSG, notice);
}

void SendNextPoint(CardPlayer& player) {
  // Buys nothing: the special value in place of the rubies used tells the client that only the
  // next step is meant.
  SendWithNextStep(player, {.iUsedRuby = KXDDZUpBetPointMsgRes::kOnlyTheNextStep});
}

}  // namespace localserver::doudizhu
