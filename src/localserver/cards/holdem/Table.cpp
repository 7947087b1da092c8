#include "localserver/cards/holdem/Table.h"

#include "engine/core/Clock.h"
#include "localserver/cards/CardGame.h"
#include "localserver/lobby/account/Portrait.h"

using namespace dzpk;

namespace localserver::holdem {

namespace {

// The head of each portrait. A head's number chooses the voice too: 2, 3 and 5 are women's.
constexpr std::array kHeads = {0, 1, 4, 3, 2, 5};
constexpr int kHeadsOfStandIns = 5;  // the last has no voice for bets

constexpr int kMostStandIns = kSeats - 2;  // beside the person who opens the table, and a seat for another

int HeadOf(const Account& account) { return kHeads.at(account.Get<Portrait>().type); }

}  // namespace

Table::Table(CardGame& game, int id) : id(id), game_(game), chance_(game.server.chance.Of("holdem_company")) {
  for (int number = 0; number < kSeats; ++number) seats[number].number = number;
  for (int standIns = chance_.Range(1, kMostStandIns + 1); standIns > 0; --standIns) SeatStandIn();
}

int64_t Table::In(double seconds) { return Clock::SteadyMs() + static_cast<int64_t>(seconds * 1000); }

Seat* Table::SeatOf(int userId) {
  const auto found =
      std::ranges::find_if(seats, [&](const Seat& seat) { return seat.account && seat.userId == userId; });
  return found == seats.end() ? nullptr : &*found;
}

bool Table::TakesPlayers() const { return !IsDeserted() && !std::ranges::all_of(seats, &Seat::account); }

int Table::CountPresent() const {
  return std::ranges::count_if(seats, [](const Seat& seat) { return seat.player != nullptr; });
}

bool Table::IsDeserted() const { return std::ranges::none_of(seats, &Seat::account); }

Seat& Table::AnyFreeSeat() {
  std::vector<Seat*> free;
  for (Seat& seat : seats) {
    if (seat.IsFree()) free.push_back(&seat);
  }
  return *chance_.OneOf(free);
}

// One that nobody at the table has.
int Table::AnyFreeHead() {
  // Five heads are enough as long as one seat is free, because the other four can use up four at
  // most.
  std::vector<int> free;
  for (int head = 0; head < kHeadsOfStandIns; ++head) {
    if (std::ranges::none_of(seats, [&](const Seat& seat) { return !seat.IsFree() && seat.head == head; }))
      free.push_back(head);
  }
  return chance_.OneOf(free);
}

void Table::SitDown(CardPlayer& player) {
  // Sitting down twice keeps the first seat, so a repeated request only sends the table again.
  if (!SeatOf(player.account.id)) TakeSeat(player);
  if (!IsBetweenHands()) return ShowHand(*SeatOf(player.account.id));
  std::vector<KXDZPlayerInfoDef> records;
  for (const Seat& seat : seats) {
    if (!seat.IsFree()) records.push_back(seat.Record());
  }
  player.Send(DZPK_Msg::KXDZ_SIT_DOWN_RES, KXDZSitDownResDef{.iPlayerCnt = static_cast<int>(records.size())}, records);
}

void Table::TakeSeat(CardPlayer& player) {
  MakeRoom();
  Account& account = player.account;
  const int head = HeadOf(account);
  for (Seat& other : seats) {
    if (!other.IsStandIn() || other.head != head) continue;
    other.head = AnyFreeHead();
    Introduce(other);
  }
  Seat& seat = AnyFreeSeat();
  seat = {.number = seat.number,
          .userId = account.id,
          .account = &account,
          .hold = game_.server.ledger.HoldOn(account),
          .player = &player,
          .nickName = account.nickName,
          .head = head,
          .state = IsBetweenHands() ? PS_WAIT_READY : PS_LOOK,
          .dueAt = In(kSecondsToGetReady)};
  // Whoever arrives during the first round may still bet, so the state goes from watching to
  // asked. This has to precede `Introduce`, whose record carries the state, and the snapshot that
  // `SitDown` sends afterwards.
  if (state_ == TB_ST_BET_ONE) Ask(seat);
  Introduce(seat);
}

// Who knows the seat already is told what has changed of it.
void Table::Introduce(const Seat& seat) const {
  SendToAllBut(&seat, DZPK_Msg::KXDZ_USER_SIT_NOTICE, KXDZUserSitNoticeDef{.playerInfo = seat.Record()});
}

void Table::TellPresence(const Seat& seat, int8_t change) {
  SendToAllBut(&seat, DZPK_Msg::KXDZ_TABLE_LEAVE_NOTICE,
               KXDZTableLeaveNoticeDef{.iUserID = seat.userId, .cTableNumExtra = seat.number, .cLeaveType = change});
}

void Table::Unseat(Seat& seat) {
  // The notice reads the user id, which `Clear` wipes.
  TellPresence(seat, KXDZTableLeaveNoticeDef::kLeft);
  seat.Clear();
}

void Table::OnLeft(Seat& seat, bool hasClosedLink) {
  // In all other cases the seat stays taken and `backBy` limits the wait. If the seat is still
  // asked when that passes, `Tick` bets 0 for it, or frees it between hands.
  if (IsBetweenHands() && hasClosedLink) return Unseat(seat);
  seat.player = nullptr;
  seat.isOffline = true;
  seat.backBy = In(kSecondsToComeBack);
  TellPresence(seat, KXDZTableLeaveNoticeDef::kOffline);
}

void Table::Resume(Seat& seat, CardPlayer& player) {
  seat.player = &player;
  seat.isOffline = false;
  TellPresence(seat, KXDZTableLeaveNoticeDef::kBack);
  if (!IsBetweenHands()) ShowHand(seat);
}

void Table::PlayOut() {
  // Ignores `mayAdvanceAt_`. Each `Advance` moves one round on, so from the first round the loop
  // ends after four passes at most.
  while (!IsBetweenHands()) {
    for (Seat& seat : seats) {
      if (IsAsked(seat)) StopWaitingFor(seat);
    }
    Advance();
  }
}

// A snapshot of the first round opens no controls, so who has yet to bet is asked again.
void Table::ShowHand(const Seat& viewer) const {
  SendSnapshot(viewer);
  if (viewer.state == PS_WAIT_BET_ONE) viewer.Send(DZPK_Msg::KXDZ_BET_ONE_SERVER, FirstRoundNotice());
}

void Table::SendSnapshot(const Seat& viewer) const {
  std::vector<KXDZPlayerInfoDef> records;
  KXDZAgainLoginDataDef hand{.iSelfPlayerCnt = viewer.account->Get<HoldemCareer>().hands};
  for (const Seat& seat : seats) {
    records.push_back(seat.Record());
    hand.iBetOneValue[seat.number] = seat.bets.first;
    hand.iBetBackTimes[seat.number] = seat.bets.times;
  }
  // Before the second round the new cards aren't dealt and `deal_` still holds an earlier hand.
  // Who has no bet gets no cards either.
  if (state_ > TB_ST_BET_ONE && viewer.bets.first > 0) hand.cPlayerCard[viewer.number] = deal_.hands[viewer.number];
  std::ranges::copy(OpenCards(), hand.cBaseCard.begin());
  viewer.Send(DZPK_Msg::KXDZ_AGAIN_LOGIN_RES, KXDZAgainLoginResDef{.iGameStatus = state_}, records, hand);
}

// The stand-ins stir only once a player has closed the result, or all that they do would wait behind the showdown.
void Table::OnReady(Seat& seat) {
  if (!IsBetweenHands()) return;
  seat.Send(DZPK_Msg::KXDZ_READY_RES, KXDZReadyResDef{.iSelfPlayerCnt = seat.account->Get<HoldemCareer>().hands});
  if (!IsAsked(seat)) return;
  MarkReady(seat);
  // The flag lets only the first player who gets ready after a hand change the company; the others
  // find it already set.
  if (!std::exchange(companyHasChanged_, true)) ChangeCompany();
  for (Seat& other : seats) {
    // Taking the lesser time only brings an answer forward, from up to a minute to a few seconds.
    if (other.IsStandIn()) other.dueAt = std::min(other.dueAt, In(ThinkingSeconds()));
  }
}

void Table::MarkReady(Seat& seat) {
  seat.state = PS_WAIT_START;
  mayAdvanceAt_ = In(kSecondsAfterAnAnswer);
  SendToAllBut(&seat, DZPK_Msg::KXDZ_READY_NOTICE, KXDZReadyNoticeDef{.cTableNumExtra = seat.number});
}

void Table::Tick() {
  const int64_t now = Clock::SteadyMs();
  for (Seat& seat : seats) {
    if (!IsAsked(seat) || !seat.IsDue(now)) continue;
    seat.IsStandIn() ? PlayStandIn(seat) : StopWaitingFor(seat);
  }
  const bool allHaveAnswered = std::ranges::none_of(seats, [&](const Seat& seat) { return IsAsked(seat); });
  if (allHaveAnswered && now >= mayAdvanceAt_ && !IsDeserted()) Advance();
}

// A client ignores notices about itself, so only a new link and its snapshot can tell it what was done for it.
void Table::StopWaitingFor(Seat& seat) {
  // `Unseat` and `OnLeft` drop the seat's own reference, so a copy is held for the calls below.
  const Ref<CardPlayer> player = seat.player;
  if (IsBetweenHands()) {
    if (player) player->KickOut("长时间没有准备，!@已离开牌桌");
    return Unseat(seat);
  }
  // A bet of 0 means watching in the first round and not raising in a later one.
  if (OnBet(seat, state_, 0) && player) player->Cut();
}

}  // namespace localserver::holdem
