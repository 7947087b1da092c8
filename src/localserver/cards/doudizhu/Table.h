#pragma once

#include <set>

#include "localserver/cards/CardPlayer.h"
#include "localserver/cards/doudizhu/Career.h"

namespace localserver::doudizhu {

// One game of a player against two computers: it asks for moves, tells of them at the pace at which the client shows
// them, moves for a player who is silent or gone, and settles once.
class Table {
 public:
  static constexpr int kPlayerSeat = 0;  // the client takes that for granted once it has asked for computers

  const int basePoint;
  const int mode;
  Round round;

  // The computers sit down, and the cards are dealt.
  Table(CardPlayer& player, int basePoint, int mode);
  // Even a game that has failed leaves nothing at stake.
  ~Table() { account_.goldAtStake = 0; }

  // Both are ignored unless the player has been asked for such a move.
  void OnBid(int points);
  void OnPlay(const Cards& cards);

  bool MayUse(int prop) const;
  // Once it has been paid for.
  void Use(int prop);

  bool HasPlayer() const { return player_ != nullptr; }
  void OnPlayerLeft();
  // Shows the running game to a player who is back. An open request isn't repeated, but its time starts again.
  void Resume(CardPlayer& player);
  // To its settlement, at once. A hand on which nobody has bid isn't played.
  void PlayOut();

  void Tick();
  bool IsSettled() const { return round.phase == Round::Phase::Over; }
  bool HasEnded() const { return !nextStep_; }

 private:
  using Step = void (Table::*)();

  template <class Record>
  void Send(int type, const Record& record) {
    if (player_) player_->Send(type, record);
  }
  void After(double seconds, Step step);
  void TakeStep();
  bool AwaitsPlayer(Round::Phase phase) const;

  void Redeal();
  void DealGoodCards();
  void ShowDeal();
  void Ask();
  void AwaitMove();
  void MoveForSeat();
  void SetOffline(bool offline);
  void Bid(int points);
  void ShowLandlord();
  void PlayCards(const Cards& cards);

  // Table_Results.cpp
  void Settle();
  void ShowResult();
  void ShowPurse();
  KXDDZ::GameAgainLoginSever Snapshot() const;

  CardGame& game_;
  Account& account_;
  const Ledger::Hold hold_;
  Chance& chance_;
  Ref<CardPlayer> player_;
  int64_t leftAt_ = 0;
  Step nextStep_ = nullptr;
  int64_t dueAt_ = 0;
  bool turnIsOffline_ = false;  // the computer whose turn it is pretends to have lost its link
  std::set<int> usedProps_;
  int64_t goldWon_ = 0;
  Awards awards_;
};

}  // namespace localserver::doudizhu
