#pragma once

#include <optional>

#include "localserver/cards/holdem/Seat.h"

namespace localserver::holdem {

// Five seats that play hand after hand against the banker. A round ends when every seat that is asked has answered;
// between hands, the question is whether they are ready. Who comes after the first round watches the hand.
class Table {
 public:
  const int id;
  dzpk::PerSeat<Seat> seats;

  // With some stand-ins.
  Table(CardGame& game, int id);

  // Null when the user has no seat here.
  Seat* SeatOf(int userId);
  bool IsBetweenHands() const { return state_ == dzpk::TB_ST_WAIT_START; }
  // A stand-in makes way for a person.
  bool TakesPlayers() const;
  // The persons whom one would meet here.
  int CountPresent() const;
  // No account has a seat any more.
  bool IsDeserted() const;

  // From a client. A player who sits here already is told the table again.
  void SitDown(CardPlayer& player);
  void OnReady(Seat& seat);
  // The first bet, or the multiple of a later round. False, with nothing changed, when it isn't allowed now.
  [[nodiscard]] bool OnBet(Seat& seat, dzpk::TableState round, int amount);
  // The next deal, in which the second hand is to be that seat's, as its player sees it.
  void Arrange(const Seat& seat, const Deal& deal);

  // The seat is kept for a while, and its player may resume it, during a hand or when the link was lost.
  void OnLeft(Seat& seat, bool hasClosedLink);
  // The snapshot of a hand follows; between hands the player is to sit down again.
  void Resume(Seat& seat, CardPlayer& player);
  // Ends the hand at once, as if all players had left.
  void PlayOut();

  void Tick();

 private:
  static constexpr double kSecondsAfterAnAnswer = 1;  // to see it, before the hand goes on
  static constexpr double kSecondsToComeBack = 6;     // in each round; a lost link is made anew within four
  static constexpr double kSecondsToGetReady = 60;    // the longest showdown and the result's countdown take 37

  template <class... Parts>
  void SendToAllBut(const Seat* spared, int type, const Parts&... parts) const {
    for (const Seat& seat : seats) {
      if (&seat != spared) seat.Send(type, parts...);
    }
  }
  template <class... Parts>
  void SendToAll(int type, const Parts&... parts) const {
    SendToAllBut(nullptr, type, parts...);
  }
  static int64_t In(double seconds);

  Seat& AnyFreeSeat();
  int AnyFreeHead();
  void TakeSeat(CardPlayer& player);
  void Introduce(const Seat& seat) const;
  void Unseat(Seat& seat);
  void TellPresence(const Seat& seat, int8_t change);
  void MarkReady(Seat& seat);
  bool IsAsked(const Seat& seat) const;
  void StopWaitingFor(Seat& seat);

  void Advance();
  void Ask(dzpk::TableState round);
  void Ask(Seat& seat);
  void OpenFirstRound();
  KXDZBetOneSeverDef FirstRoundNotice() const;
  void DealHoleCards();
  void EndHand();
  void AnnounceGreatHands(const KXDZGameResultSeverDef& result);
  void AwaitNextHand();
  void ShowHand(const Seat& viewer) const;
  void SendSnapshot(const Seat& viewer) const;
  std::span<const int8_t> OpenCards() const;

  int CountStandIns() const;
  void SeatStandIn();
  void MakeRoom();
  void ChangeCompany();
  double ThinkingSeconds();
  void PlayStandIn(Seat& seat);
  int ChooseFor(const Seat& seat);

  CardGame& game_;
  Chance& chance_;  // of all but the cards
  dzpk::TableState state_ = dzpk::TB_ST_WAIT_START;
  int64_t mayAdvanceAt_ = 0;
  bool companyHasChanged_ = true;  // since the last hand
  Deal deal_;
  std::optional<Deal> arranged_;
};

}  // namespace localserver::holdem
