/*
 * Follows the state of one game and translates between the server's seats and places on the
 * screen. The translation turns the table so that the own seat, `iTableNumExtra`, lands in the
 * middle; it must be set before positions are asked for. Two resets are nested: the one for a new
 * game includes the one for a new round.
 */
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"

#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/rules/KXDDZ_CardManage.h"
#include "engine/reflect/Replaceable.h"
#include "net/session/GDUtil.h"

using namespace KXDDZ;

namespace {

bool IsServerSeat(int seat) { return seat >= 0 && seat < kSeats; }

// Adding `kSeats` keeps the sum from going negative: seat 0 seen from seat 2 gives (0 - 2 + 1 + 3)
// % 3 = 2, the right.
int PositionOf(int seat, int ownSeat) { return (seat - ownSeat + kOwnPos + kSeats) % kSeats; }

}  // namespace

KXDDZ_GameTableItem& KXDDZ::Table() { return *GDUtil::tableItem().As<KXDDZ_GameTableItem>(); }

// It keeps no model of the other two players, so its base has one seat.
KXDDZ_GameTableItem::KXDDZ_GameTableItem() : FactoryTableItem(1) {
  InitCardReader();
  REPLACEABLE(this);
}

int KXDDZ_GameTableItem::GetTablePosPVP(uint8_t cTableNumExtra) const {
  REPLACEABLE(this, cTableNumExtra);
  if (!IsServerSeat(iTableNumExtra)) return kNoPos;
  return IsServerSeat(cTableNumExtra) ? PositionOf(cTableNumExtra, iTableNumExtra) : kOwnPos;
}

int KXDDZ_GameTableItem::GetTablePos(uint8_t cTableNumExtra) const {
  REPLACEABLE(this, cTableNumExtra);
  return IsServerSeat(cTableNumExtra) ? PositionOf(cTableNumExtra, 0) : kNoPos;
}

int KXDDZ_GameTableItem::GetNumExtraByPos(uint8_t cPos) const {
  REPLACEABLE(this, cPos);
  if (!IsServerSeat(iTableNumExtra) || (cPos != kLeftPos && cPos != kRightPos)) return -1;
  // The reverse of `PositionOf`: from own seat 2, the right place gives (2 + 2 - 1 + 3) % 3 = 0.
  return (iTableNumExtra + cPos - kOwnPos + kSeats) % kSeats;
}

int KXDDZ_GameTableItem::GetMusicPos(int pos) const {
  REPLACEABLE(this, pos);
  // Swaps left and right, 0 with 2; whatever else comes in gets the middle.
  return pos == kLeftPos || pos == kRightPos ? kRightPos - pos : kOwnPos;
}

// `bRedealCards` and `iTableNumExtra` are left alone, since a redeal and the own seat outlast the
// game that is cleared.
void KXDDZ_GameTableItem::ResetGameTableInfo(bool bClearBet) {
  REPLACEABLE(this, bClearBet);
  bNeedWarning = {};
  iCurSendCardPos = iCurRobLandPos = iLandlordPos = iBiggestPos = kNoPos;
  iBetScore = iFinalPointRob = iBaseScore = 0;
  iTimes = 1;
  iListBiggestCards.clear();
  bFirstSend = true;
  bShowBaseCards = bPlayerWin = false;
  iListBaseCards.clear();
  m_lisBaseCards.clear();
  izeroRobPointCount = iSpringCount = iAniSpringCount = 0;
  InitCardReader();
  ResetRoundInfo();
  iGameState = KXDDZ_WAIT_START;
  CardSpriteManage::RemoveAllCard();
}

void KXDDZ_GameTableItem::ResetRoundInfo() {
  REPLACEABLE(this);
  iPassTime = iTableType = iTableLength = 0;
  iTableValue = -1;
}

void KXDDZ_GameTableItem::InitCardReader() {
  REPLACEABLE(this);
  // Zeroes the counts instead of clearing the map, so that each value from three to wild keeps an
  // entry.
  for (int value = kThree; value <= kWild; ++value) m_dicCardReader[value] = 0;
}

void KXDDZ_GameTableItem::AddBaseCards(const std::vector<int>& cards) {
  for (const int card : cards) {
    // Keeps the order of arrival, so a card shown early stays in its place when the full set
    // comes.
    if (std::ranges::count(iListBaseCards, card) == 0) iListBaseCards.push_back(card);
  }
}
