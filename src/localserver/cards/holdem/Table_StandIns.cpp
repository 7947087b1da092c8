#include "localserver/cards/CardGame.h"
#include "localserver/cards/holdem/Strategy.h"
#include "localserver/cards/holdem/Table.h"

using namespace dzpk;

namespace localserver::holdem {

namespace {

constexpr const char* kNames[] = {"海风", "小鲨鱼", "珊瑚姑娘", "老船长", "夜航星", "浪里白条", "珍珠贝", "顺风满帆"};
constexpr const char* kRemarks[] = {"这把有戏！", "庄家手气真好", "跟了！", "再看一张", "祝大家好运"};
constexpr int kLowestUserId = 9'000'000;  // far above those of the accounts
constexpr int kUserIdsOfASeat = 100'000;
constexpr int kGoldStep = 100;
constexpr int kLeastSteps = 150;
constexpr int kMostSteps = 3000;

// Between two hands.
constexpr double kChanceToLeave = 0.1;
constexpr double kChanceOfANewcomer = 0.25;
// At each turn.
constexpr double kChanceToWatch = 0.08;
constexpr double kChanceOfTheLesserRaise = 0.3;
constexpr double kChanceToSpeak = 0.08;
constexpr double kChanceToDrop = 0.02;
constexpr double kOfflineSeconds = 4;

// By the table's state, from `TB_ST_WAIT_START` on: about as long as the client takes to show what came before.
constexpr double kLeastThinkingSeconds[] = {0.3, 2.5, 5, 1.8, 1.5};
constexpr double kMoreThinkingSeconds = 2.5;

std::span<const int32_t> ChipsFor(int gold) {
  // Counts the chips that may be bet and takes as many from the front, which is right only while
  // `kChips` ascends. The result is empty when the gold allows none.
  return std::span(kChips).first(std::ranges::count_if(kChips, [&](int chip) { return MayBet(chip, gold); }));
}

}  // namespace

int Table::CountStandIns() const { return std::ranges::count_if(seats, &Seat::IsStandIn); }

void Table::SeatStandIn() {
  Seat& seat = AnyFreeSeat();
  seat.head = AnyFreeHead();
  seat.userId = kLowestUserId + seat.number * kUserIdsOfASeat + chance_.Range(0, kUserIdsOfASeat);
  seat.nickName = chance_.OneOf(kNames);
  seat.standInGold = kGoldStep * chance_.Range(kLeastSteps, kMostSteps);
  seat.standInChip = chance_.OneOf(ChipsFor(seat.standInGold));
  seat.dueAt = In(kSecondsToGetReady);
  Introduce(seat);
}

// At a full table the stand-in leaves that has the least on it.
void Table::MakeRoom() {
  if (std::ranges::any_of(seats, &Seat::IsFree)) return;
  Seat& leaving = *std::ranges::min_element(
      seats, {}, [](const Seat& seat) { return std::pair(!seat.IsStandIn(), seat.bets.Stake()); });
  if (leaving.IsStandIn()) Unseat(leaving);
}

// One seat stays free for a person.
void Table::ChangeCompany() {
  for (Seat& seat : seats) {
    if (seat.IsStandIn() && (seat.Gold() < kLeastGold || chance_.Happens(kChanceToLeave))) Unseat(seat);
  }
  MakeRoom();
  // More than one seat must be free, so that one remains after the newcomer has sat down.
  const bool hasRoom = std::ranges::count_if(seats, &Seat::IsFree) > 1;
  if (hasRoom && (CountStandIns() == 0 || chance_.Happens(kChanceOfANewcomer))) SeatStandIn();
}

double Table::ThinkingSeconds() {
  // In the second round, for instance, this is 5 s and up to 2.5 s more.
  return kLeastThinkingSeconds[state_ - TB_ST_WAIT_START] + kMoreThinkingSeconds * chance_.Fraction();
}

void Table::PlayStandIn(Seat& seat) {
  if (IsBetweenHands()) return MarkReady(seat);
  if (seat.isOffline || chance_.Happens(kChanceToDrop)) {
    seat.isOffline = !seat.isOffline;
    TellPresence(seat, seat.isOffline ? KXDZTableLeaveNoticeDef::kOffline : KXDZTableLeaveNoticeDef::kBack);
    seat.dueAt = In(kOfflineSeconds);
    if (seat.isOffline) return;
  }
  // `ChooseFor` must offer only what `OnBet` accepts, or the tick ends in this exception.
  if (!OnBet(seat, state_, ChooseFor(seat))) throw std::logic_error("a stand-in has broken the rules");
  if (!chance_.Happens(kChanceToSpeak)) return;
  const ByteView remark = AsBytes(chance_.OneOf(kRemarks));
  SendToAll(DZPK_Msg::KXDZ_CHAT_MSG_NOTICE,
            KXDZChatMsgNoticeDef{
                .iUserID = seat.userId, .szNickName = seat.nickName, .iMsgLong = static_cast<int>(remark.size())},
            remark);
}

// A stand-in sees its own cards and the open ones, like anybody.
int Table::ChooseFor(const Seat& seat) {
  if (state_ == TB_ST_BET_ONE) {
    const auto chips = ChipsFor(seat.Gold());
    // The usual chip is cut to the highest one allowed: with a chip of 500 and gold for no more
    // than 200, it bets 200.
    return chips.empty() || chance_.Happens(kChanceToWatch) ? 0 : std::min(seat.standInChip, chips.back());
  }
  const int times = SoundRaise(deal_.hands[seat.number], OpenCards());
  const bool holdsBack = state_ == TB_ST_BET_TWO && times > 0 && chance_.Happens(kChanceOfTheLesserRaise);
  // Before the flop `SoundRaise` gives 4 or 0, so holding back means raising 3 times.
  return holdsBack ? times - 1 : times;
}

}  // namespace localserver::holdem
