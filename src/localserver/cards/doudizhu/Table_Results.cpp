// The end of a game, and the state of one that is still running.

#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "localserver/cards/CardGame.h"
#include "localserver/cards/doudizhu/Table.h"
#include "localserver/economy/Grants.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

// The client adds a task's rubies only when it is done with the last play, but takes the purse at once.
constexpr double kSecondsBeforeThePurse = 1;
// In ShowPurse, a win multiplied by 12 or more is announced; at 11 it stays between the player and
// the table.
constexpr int kMultipleWorthABulletin = 12;
constexpr int kFacesOfASuit = 15;  // the two jokers count among the first suit's

// A card's number within its suit is also its place in the snapshot. The wildcard counts for no face.
std::array<uint8_t, 16> UnplayedCounts(const Round& round) {
  // A remainder of 15 never exceeds 14, so the last of the 16 places stays at 0.
  std::array<uint8_t, 16> counts{};
  for (const Cards& hand : round.hands) {
    // The suits fold onto each other here: cards 17 and 32 both leave 2, and are counted together
    // in place 2.
    for (const int card : Without(hand, {kWildcard})) ++counts.at(card % kFacesOfASuit);
  }
  // The sum covers the hands of all seats, the player's own included, and falls as cards are
  // played.
  return counts;
}

}  // namespace

// The player neither wins nor loses more than it had when the cards were dealt.
void Table::Settle() {
  // The stake is read and lifted in one step, before any gold moves. It is also the limit for the
  // next line, which needs it to be no less than 0.
  const int64_t stake = std::exchange(account_.goldAtStake, 0);
  // With a base of 100 and a win of 24, 2400 is due; a stake of 1500 cuts that to 1500, and a loss
  // of the same size to -1500. The base is widened first, so the product can't overflow an int.
  const int64_t due = std::clamp(int64_t{basePoint} * round.WinOf(kPlayerSeat), -stake, stake);
  if (due > 0) {
    // The amount that Grant reports is kept, not the amount due, since ShowResult tells the client
    // this figure. If Take refuses instead, goldWon_ stays at 0.
    goldWon_ = Grant(account_, kGold, due);
  } else if (Take(account_, kGold, -due)) {
    goldWon_ = due;
  }
  // A win as a farmer, or one of which nothing was credited, doesn't count as a landlord's.
  if (goldWon_ > 0 && round.landlord == kPlayerSeat) AddLandlordWin(account_, goldWon_);
  // The awards are booked at once but kept in awards_, because ShowResult and ShowPurse tell of
  // them in two later messages.
  awards_ = BookAwards(account_, round, kPlayerSeat, basePoint, chance_);
}

// Only reports what Settle has booked, so it has to run after it. The cap flag compares the booked
// gold with the full win: 1500 booked of 2400 sets it, and so does anything else that made the two
// differ.
void Table::ShowResult() {
  if (awards_.taskRubies > 0) {
    Send(KXDDZ_Msg::KXDDZ_TASKRESULT_MSG,
         KXDDZTaskResult{
             .iResult = KXDDZTaskResult::kFinished, .iAwardId = KXDDZ_PROP_RUBY, .iAwardNum = awards_.taskRubies});
  }
  if (awards_.surpriseRubies > 0) {
    Send(KXDDZ_Msg::KXDDZ_GET_BEST_AWARD_MSG, GetBestAward{.iGetSecondMoney = awards_.surpriseRubies});
  }
  KXDDZGameResultMsg result{.iRocket = round.CountOf(Judge::TYPE_ROCKET_CARD),
                            .iBoom = round.CountOf(Judge::TYPE_BOMB_CARD),
                            .iSuperBoom = round.CountOf(Judge::TYPE_SUPER_BOMB_CARD),
                            .iSpring = round.IsSpring(),
                            .iAntiSpring = round.IsAntiSpring(),
                            .iLandlord = round.landlord,
                            .iTotal = round.Multiple(),
                            .iMoneyResult = goldWon_,
                            .iIfCap = goldWon_ != int64_t{basePoint} * round.WinOf(kPlayerSeat)};
  for (int seat = 0; seat < kSeats; ++seat) {
    // All hands share one array of the record, in which each seat's cards begin at an offset of
    // their own.
    WriteCards(round.hands[seat], std::span(result.bLeftCard1).subspan(kLeftCardsStart[seat]));
  }
  Send(KXDDZ_Msg::KXDDZ_GAME_RESULT_MSG, result);
  After(kSecondsBeforeThePurse, &Table::ShowPurse);
}

// A second has passed since the result, in which the player may have left. Send would cope with
// that, but the calls below dereference player_.
void Table::ShowPurse() {
  if (!player_) return;
  if (awards_.newLevel > 0) {
    Send(KXDDZ_Msg::KXDDZ_GET_LEVELUP_AWARD_MSG,
         KXDDZGetlevelUpAward{.iNowLv = awards_.newLevel, .iNextLv = awards_.newLevel + 1});
  }
  SendDrawProgress(*player_);
  SendTerms(*player_);
  SendTask(*player_);
  // A loss is never announced, however high its multiple. The text quotes the gold that was really
  // booked, which the cap may have kept below the multiple's worth.
  if (goldWon_ > 0 && round.Multiple() >= kMultipleWorthABulletin) {
    game_.Announce(fmt::format("恭喜{}打出{}倍，赢得{}金币！", account_.nickName, round.Multiple(), goldWon_), 0);
  }
}

// Filled in two stages: what holds in both phases comes first, and what only exists once the
// bidding is over follows after the early return.
GameAgainLoginSever Table::Snapshot() const {
  // The client's field for gold has 32 bits, so 3,000,000,000 is shown as 2,147,483,647 rather
  // than wrapping to a negative number.
  GameAgainLoginSever snapshot{.cState = PS_WAIT_DEMAND,
                               .cTableCardPos = static_cast<uint8_t>(round.turn),
                               .iSendCardPos = round.turn,
                               .iBetPoint = basePoint,
                               .iDemandPoint = round.highestBid,
                               .iTimes = round.Multiple(),
                               .iMoney = static_cast<int32_t>(std::min<int64_t>(account_.gold, INT32_MAX)),
                               .iDiamond = account_.gems,
                               .cTableNumExtra = kPlayerSeat,
                               .cOpenRecord = usedProps_.contains(KXDDZ_PROP_CARDREADER)};
  WriteCards(round.hands[kPlayerSeat], snapshot.cLeftCard);
  for (int seat = 0; seat < kSeats; ++seat) snapshot.cLeftCardCnt[seat] = round.hands[seat].size();
  // Only the seat whose turn it is can be marked as offline.
  snapshot.cOffLine[round.turn] = turnIsOffline_;
  if (round.phase == Round::Phase::Bidding) return snapshot;

  snapshot.cState = PS_WAIT_SEND;
  snapshot.cLandPos = round.landlord;
  snapshot.cLastCardNum = UnplayedCounts(round);
  WriteCards(round.baseCards, snapshot.cBaseCard);
  // With cards to beat, the position names the seat that laid them. Without any it keeps the seat
  // on turn, which is then free to lead.
  if (const Play* toBeat = round.ToBeat()) {
    snapshot.cTableCardPos = toBeat->seat;
    WriteCards(toBeat->cards, snapshot.cTableCard);
  }
  return snapshot;
}

}  // namespace localserver::doudizhu
