// The month card and the week card. Each pays at its purchase, and then at the first login of each of its days.
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/NobleGifts.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/drive/Controls.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/lobby/payments/PayPages.h"
#include "net/records/lobby/NobleRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

constexpr int kWeekCardDays = 7;
constexpr int kDiscountCard = Props::m_sc_i2GoldAristocraticCardID;
constexpr Item kGemsOfMonthCard{kGems, 10};
constexpr Item kGemsOfWeekCard{kGems, 5};

struct NobleCards {
  // The last days on which they pay.
  int monthCardEnd = 0;
  int weekCardEnd = 0;
  // The days of their purchase, or of the first after a pause.
  int monthCardBegin = 0;
  int weekCardBegin = 0;
  // What the authentication that is being answered has paid.
  bool paidMonthCard = false;
  bool paidWeekCard = false;
};

// A purchase pays for its own day. A week card's days begin with that one, and a month card's a day later.
constexpr int kDelayOfWeekCard = 0, kDelayOfMonthCard = 1;
int DayBeforeFirst(int delay) { return calendar::Today() + delay - 1; }
int DaysLeft(int end, int delay) { return std::max(end - DayBeforeFirst(delay), 0); }
int MonthDaysOf(const Account& account) { return DaysLeft(account.Get<NobleCards>().monthCardEnd, kDelayOfMonthCard); }
int WeekDaysOf(const Account& account) { return DaysLeft(account.Get<NobleCards>().weekCardEnd, kDelayOfWeekCard); }

void Extend(int& begin, int& end, int delay, int days) {
  if (end < calendar::Today()) begin = calendar::Today();
  end = std::max(end, DayBeforeFirst(delay)) + days;
}

// Tells whether the day's first login pays. If the card has begun today, it was bought in a room since midnight. Then a
// week card has paid, while a month card pays again, since the lobby presents its payment at each day's first login;
// today counts as the first of its 30.
bool TakeLogin(int begin, int& end, int delay) {
  if (begin != calendar::Today()) return calendar::Today() <= end;
  end -= delay;
  return delay > 0;
}

// An account's first week card is the newcomers' edition.
int WeekCardsOf(const Account& account) { return TimesBought(account, rules::kWeekCardItem); }
bool HoldsNewcomerCard(const Account& account) { return WeekCardsOf(account) == 1 && WeekDaysOf(account) > 0; }
const rules::NobleGold& GoldOfEdition(bool isNewcomer) {
  return isNewcomer ? rules::kGoldOfNewcomerCard : rules::kGoldOfWeekCard;
}

Items DayOfWeekCard(bool isNewcomer) {
  return {{kGold, GoldOfEdition(isNewcomer).daily},
          kGemsOfWeekCard,
          {Props::m_sc_iLockFishCardID, 3},
          {Props::m_sc_iLockScreenCardID, 2},
          {Props::m_sc_iGourdID, 2}};
}

bool IsMonthCard(int itemId) {
  return itemId == Props::g_iMonthCardPackage || itemId == Props::g_iDiscountMonthCardPackage;
}

Items MonthCardOf(const Account&, int) { return {{kGold, rules::kGoldOfMonthCard.atPurchase}, kGemsOfMonthCard}; }

void NoteMonthCard(Account& account, int itemId) {
  if (itemId == Props::g_iDiscountMonthCardPackage && !Take(account, kDiscountCard, 1))
    Refuse("贵族折扣卡不存在或已过期");
  Grant(account, kGold, rules::kGoldOfMonthCard.daily);
  NobleCards& cards = account.Get<NobleCards>();
  Extend(cards.monthCardBegin, cards.monthCardEnd, kDelayOfMonthCard, rules::kMonthCardDays);
}

bool IsWeekCard(int itemId) { return itemId == rules::kWeekCardItem; }

void CheckWeekCard(const Account& account, int) {
  if (HoldsNewcomerCard(account)) Refuse("新手贵族到期后才能续费");
}

// A renewal brings no props, since the card has brought today's.
Items WeekCardOf(const Account& account, int) {
  const bool isNewcomer = WeekCardsOf(account) == 0;
  Items items = WeekDaysOf(account) > 0 ? Items{{kGold}, kGemsOfWeekCard} : DayOfWeekCard(isNewcomer);
  items.front().count = GoldOfEdition(isNewcomer).atPurchase;
  return items;
}

void NoteWeekCard(Account& account, int) {
  Grant(account, kGold, GoldOfEdition(WeekCardsOf(account) == 0).daily);
  NobleCards& cards = account.Get<NobleCards>();
  Extend(cards.weekCardBegin, cards.weekCardEnd, kDelayOfWeekCard, kWeekCardDays);
}

// Replies list a day of the week card as five ids, and then their counts.
void List(const Items& day, std::array<int32_t, 5>& ids, std::array<int32_t, 5>& counts) {
  std::ranges::transform(day, ids.begin(), &Item::id);
  std::ranges::transform(day, counts.begin(), &Item::count);
}

Bytes TellWeekCard(Caller& caller) {
  using enum WeekCardInfoResDef::ShowType;
  const Account& account = caller.account;
  WeekCardInfoResDef reply{.iShowType = WeekCardsOf(account) == 0    ? kNewcomerOnSale
                                        : HoldsNewcomerCard(account) ? kNewcomerHeld
                                                                     : kRegular,
                           .iLeftDays = WeekDaysOf(account)};
  List(DayOfWeekCard(reply.iShowType != kRegular), reply.iPropIds, reply.iPropNums);
  return XConvert::ToByte(reply);
}

void PayTheDay(Caller& caller) {
  NeedGameData();
  Account& account = caller.account;
  NobleCards& cards = account.Get<NobleCards>();
  cards.paidMonthCard = TakeLogin(cards.monthCardBegin, cards.monthCardEnd, kDelayOfMonthCard);
  cards.paidWeekCard = TakeLogin(cards.weekCardBegin, cards.weekCardEnd, kDelayOfWeekCard);
  if (cards.paidWeekCard) Grant(account, DayOfWeekCard(WeekCardsOf(account) == 1));
  if (!cards.paidMonthCard) return;
  for (const auto& row : ZQ_OperationProfiles::m_lisMonthCardAttri) Grant(account, row->iPropID, row->iPropNum);
}

// The dialog that shows the day's parts takes today off the month card's days.
void TellCards(Caller& caller, AuthenticationReply& reply) {
  NobleCards& cards = caller.account.Get<NobleCards>();
  if (!reply.isFirstOfTheDay) cards.paidMonthCard = cards.paidWeekCard = false;
  reply.profile.iMonthCardRemainDays = MonthDaysOf(caller.account) + cards.paidMonthCard;
}

Bytes WeekRewardBlock(Caller& caller) {
  const Account& account = caller.account;
  if (!account.Get<NobleCards>().paidWeekCard) {
    const int32_t reason = WeekCardsOf(account) == 0 ? kNoNewcomerNoble
                           : WeekDaysOf(account) > 0 ? kWeekRewardCollected
                                                     : kNoSilverNoble;
    return XConvert::ToByte(reason);
  }
  const bool isNewcomer = WeekCardsOf(account) == 1;
  WeekCardInfoResDef day;
  List(DayOfWeekCard(isNewcomer), day.iPropIds, day.iPropNums);
  return XConvert::ToByte(int32_t{isNewcomer ? kNewcomerReward : kSilverReward},
                          std::vector(day.iPropIds.begin(), day.iPropIds.end()),
                          std::vector(day.iPropNums.begin(), day.iPropNums.end()));
}

void TellDaysAfterGame(Caller& caller, SmallGameReturnReply& reply) {
  reply.monthCardDays = MonthDaysOf(caller.account);
}

Value MonthDaysEntry(ControlCall& call) { return MonthDaysOf(call.Who()); }
Value WeekDaysEntry(ControlCall& call) { return WeekDaysOf(call.Who()); }

const Goods kMonthCards({.sells = IsMonthCard, .contents = MonthCardOf, .bought = NoteMonthCard});
const Goods kWeekCards({.sells = IsWeekCard, .check = CheckWeekCard, .contents = WeekCardOf, .bought = NoteWeekCard});
const Blocks kBlocks = {{Block::kWeekReward, WeekRewardBlock}};
const LobbyHandlers kHandlers = {{ZQ_LbMsgType::HANDLE_INFULL_WEEK_PACKAGE, TellWeekCard}};
const ArrivalHooks kHooks({.dayBegins = PayTheDay,
                           .authenticating = TellCards,
                           .backFromSmallGame = TellDaysAfterGame});
const LedgerEntries kEntries = {{"month_card_days", MonthDaysEntry}, {"week_card_days", WeekDaysEntry}};

}  // namespace

}  // namespace localserver
