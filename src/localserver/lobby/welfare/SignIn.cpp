// The monthly sign-in: three cards a day, which pay by the best combination that they make, and a wheel that turns once
// their points have filled its bar.

#include "data/global/Features.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Newcomers.h"
#include "engine/reflect/Json.h"
#include "lobby/welfare/SignInRewards.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/welfare/Deeds.h"
#include "net/records/lobby/TaskRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;
using Cards = std::array<int, 3>;

constexpr int kHighestCard = 9;
constexpr int kLuckyCard = 8;
// Both the VIP table in `Describe` and the payout in `SignTheDay` take this figure, so every level
// from 1 to `kVipLevels` earns the same 100 percent on top.
constexpr int kVipPercent = 100;
constexpr int kVipLevels = 15;
constexpr int kNewcomerPercent = 100;
constexpr int kPointsOfFirstSpin = 20;
constexpr int kPointsOfASpin = 60;

// The tests below rely on ascending order. Here equal ends mean that the middle card is the same
// too.
bool AreAlike(const Cards& sorted) { return sorted[0] == sorted[2]; }
bool AreInARow(const Cards& sorted) { return sorted[0] + 1 == sorted[1] && sorted[1] + 1 == sorted[2]; }
// Sorting puts equal cards side by side, so two comparisons are enough. Three alike pass as well,
// which is why `AreAlike` must be asked first.
bool HoldAPair(const Cards& sorted) { return sorted[0] == sorted[1] || sorted[1] == sorted[2]; }
bool HoldTheLuckyCard(const Cards& sorted) { return std::ranges::count(sorted, kLuckyCard) > 0; }
bool AreAny(const Cards&) { return true; }

// The best first. Their place, from 1, is what the client knows them by.
struct Combination {
  const char* description;
  int gold;
  bool (*isMadeBy)(const Cards& sorted);
};
// The first match wins, so the order decides the pay: 7, 8, 9 holds the lucky card but pays 10000
// as a row. `AreAny` has to stay last, since it guarantees a match and `SignTheDay` uses the
// result without checking for the end.
constexpr Combination kCombinations[] = {
    {"三张点数相同", 20000, AreAlike},       {"三张点数相连", 10000, AreInARow}, {"两张点数相同", 4000, HoldAPair},
    {"有一张幸运8", 3000, HoldTheLuckyCard}, {"其他任意点数", 2000, AreAny},
};

struct Prize {
  Item item;
  // The chance relative to the other prizes. The weights of the wheel add up to 100, so each can
  // be read as a percentage.
  int weight;
};
// A prize is known to the client by its place here, from 0. `Describe` lists the prizes in this
// order and `Spin` answers with the place of the one won.
const Prize kWheel[] = {
    {{kGold, 2000}, 20},
    {{kGems, 5}, 15},
    {{Props::m_sc_iLockFishCardID, 3}, 15},
    {{kGold, 5000}, 14},
    {{Props::m_sc_iLockScreenCardID, 3}, 12},
    {{kGems, 10}, 8},
    {{kGold, 10000}, 7},
    {{Props::m_sc_iViolentCard, 1}, 5},
    {{Props::g_iHammerPart, 1}, 3},
    {{kGold, 50000}, 1},
};

struct SignIns {
  // Only this is kept by the day. Points and spins carry over from one day to the next.
  Daily<bool> isDone;
  int points = 0;
  int spins = 0;

  // Depends on the spins already made, so its value changes as soon as `spins` goes up from 0.
  int CostOfSpin() const { return spins == 0 ? kPointsOfFirstSpin : kPointsOfASpin; }
};

bool IsNewcomer(const Account& account) { return account.DaysRegistered() <= rules::kNewcomersDays; }

// Multiplies in 64 bits before dividing, so that the product cannot overflow an int. Fractions are
// dropped.
int PercentOf(int gold, int percent) { return int64_t{gold} * percent / 100; }

// Doubles gold for a newcomer, 2000 becoming 4000, and leaves other props as they are. The list in
// `Describe` and the payout in `Spin` both use it, so the wheel shows the amount that is handed to
// `Grant`.
int AmountOf(const Prize& prize, const Account& account) {
  const int amount = prize.item.count;
  const bool hasBonus = prize.item.id == kGold && IsNewcomer(account);
  return hasBonus ? amount + PercentOf(amount, kNewcomerPercent) : amount;
}

std::string Describe(Caller& caller) {
  const SignIns& signIns = caller.account.Get<SignIns>();
  NewSignInfoData state{.alreadySign = *signIns.isDone,
                        .awardPoint = signIns.points,
                        .expendPoint = signIns.CostOfSpin(),
                        .lottNum = signIns.spins,
                        .lottRule = "每次签到累积三张牌的点数，集满后可以转动幸运转盘",
                        .haveNewWelfare = IsNewcomer(caller.account)};
  for (int level = 1; level <= kVipLevels; ++level) state.vipConfig.push_back({kVipPercent, level});
  for (const Combination& combination : kCombinations) {
    // Taken before the entry is added, so the first gets 1, in step with `awardIndex` in
    // `SignTheDay`.
    const int index = state.awardConfig.size() + 1;
    state.awardConfig.push_back({index, combination.description, combination.gold});
  }
  for (const Prize& prize : kWheel) {
    state.lottAwardConfig.push_back({.propId = prize.item.id, .propNum = AmountOf(prize, caller.account)});
  }
  return ToJsonText(state);
}

// Marks the day as done before drawing, so a second request on the same day is refused and cannot
// draw again.
std::string SignTheDay(Caller& caller) {
  Account& account = caller.account;
  SignIns& signIns = account.Get<SignIns>();
  if (*signIns.isDone) throw Refusal("今日已经签到");
  *signIns.isDone = true;
  Cards cards;
  for (int& card : cards) card = caller.server.chance.Of("sign-in").Range(1, kHighestCard + 1);
  // The combinations are tested on a sorted copy, while the reply shows the cards in the order in
  // which they were drawn.
  Cards sorted = cards;
  std::ranges::sort(sorted);
  const auto* best = std::ranges::find_if(kCombinations, [&](const Combination& it) { return it.isMadeBy(sorted); });

  SignedInGotRewardData reward{.awardIndex = static_cast<int>(best - kCombinations) + 1,
                               .basisAward = best->gold,
                               .percent = VipLevel(account) > 0 ? kVipPercent : 0,
                               .newPercent = IsNewcomer(account) ? kNewcomerPercent : 0,
                               .cardA = std::to_string(cards[0]),
                               .cardB = std::to_string(cards[1]),
                               .cardC = std::to_string(cards[2]),
                               .addPoint = cards[0] + cards[1] + cards[2]};
  // Both extras are taken from the base and don't compound: a pair pays a newcomer with a VIP
  // level 4000 + 4000 + 4000 = 12000, before the gear bonus.
  const int gold = best->gold + PercentOf(best->gold, reward.percent) + PercentOf(best->gold, reward.newPercent);
  reward.awardNum = Grant(account, kGold, WithGearBonus(account, kBonusDailySign, gold));
  signIns.points += reward.addPoint;
  // This is also what moves the `SIGN` tasks of the day and the week forward.
  CountDeed(account, Deed::SignIn);
  return ToJsonText(reward);
}

std::string Spin(Caller& caller) {
  SignIns& signIns = caller.account.Get<SignIns>();
  if (signIns.points < signIns.CostOfSpin()) throw Refusal("未激活转盘");
  // The price has to be taken before `spins` goes up. With 25 points the first spin costs 20 and
  // leaves 5; the other way round it would take 60.
  signIns.points -= signIns.CostOfSpin();
  ++signIns.spins;
  // Must stay a reference into `kWheel`, because `awardId` is worked out from its address.
  const Prize& won = caller.server.chance.Of("sign-in wheel").OneOf(kWheel, &Prize::weight);
  const int amount = AmountOf(won, caller.account);
  // The spin is already counted, so this is the price of the next one.
  return ToJsonText(NewSignLottData{.expendPoint = signIns.CostOfSpin(),
                                    .awardId = static_cast<int>(&won - kWheel),
                                    .propId = won.item.id,
                                    .propNum = static_cast<int>(Grant(caller.account, won.item.id, amount))});
}

Bytes Answer(Caller& caller, const GetDailySignInfoReq& request) {
  // All three share one signature, so the choice is a plain function pointer, and a null one
  // stands for an unknown type.
  const auto answer = request.iType == SignInRequest::kState    ? Describe
                      : request.iType == SignInRequest::kSignIn ? SignTheDay
                      : request.iType == SignInRequest::kSpin   ? Spin
                                                                : nullptr;
  if (!answer) throw Refusal("没有这项签到功能");
  return XConvert::ToByte(GetDailySignInfoRes{.iResType = request.iType, .json = answer(caller)});
}

void OfferSignIn(Caller&, AuthenticationReply& reply) { reply.profile.iShowMonthDailySign = 1; }

Value IsSignedEntry(ControlCall& call) { return *call.Who().Get<SignIns>().isDone; }

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::GET_DAILY_SIGN_INFO, Answer}};
const ArrivalHooks kHooks({.authenticating = OfferSignIn});
const LedgerEntries kEntries = {{"signed_in", IsSignedEntry}};

}  // namespace

}  // namespace localserver
