/*
 * Keeps the state of the hand being played, maps server seats to screen positions and splits
 * amounts into chips. The bets and results live in the one shared table, while the seated players,
 * card holders and clocks belong to the controller. `CleanTable` resets the data first, then
 * clears the screen seat by seat and lets waiting messages go.
 */
#include "cards/holdem/model/DZPK_GameTableItem.h"

#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/table/DZPK_AniFlyCard.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/core/Log.h"

using namespace dzpk;

namespace {

constexpr int kMostChips = 15;
constexpr int kLargestSmallAmount = 999;

}  // namespace

// Allocated once and never destroyed, so it stays valid even while other statics are torn down at
// exit.
DZPK_GameTableItem& DZPK_GameTableItem::Instance() {
  static DZPK_GameTableItem& table = *new DZPK_GameTableItem;
  return table;
}

void DZPK_GameTableItem::ResetTable() {
  // A field that isn't copied over here falls back to its initialiser, so one that must outlive a
  // hand needs its own line.
  DZPK_GameTableItem fresh;
  fresh.m_iShowChips = m_iShowChips;
  fresh.m_onlinePlayerCnt = m_onlinePlayerCnt;
  *this = fresh;
}

void DZPK_GameTableItem::CleanTable(bool bLoginAgain) {
  ResetTable();
  DZPK_GameController& game = Controller();
  if (game.m_pBaseCard) game.m_pBaseCard->RemoveAllCard();
  if (game.m_arrHandCard[kBanker] && !bLoginAgain) game.m_arrHandCard[kBanker]->RemoveAllCard();
  for (int pos = 0; pos < kSeats; ++pos) CleanSeat(pos);
  if (const Ref<DZPK_StickyPanel> marks = game.InitStickyPanel(); marks->m_betWgt) marks->CleanPlayerWinMoney();
  DZPK_AniFlyCard::GetInstance().CleanAllCard();
  Mediator().ReleaseMessages();  // a deal whose flying card is gone would hold them for good
}

void DZPK_GameTableItem::CleanSeat(int pos) {
  m_iBetOneValue.at(pos) = m_iBetCaiJinVale[pos] = m_iBetBackTime[pos] = 0;
  DZPK_GameController& game = Controller();
  if (game.m_arrHandCard[pos]) game.m_arrHandCard[pos]->RemoveAllCard();
  DZPK_AniTableChip::GetInstance().CleanTableChips(pos);
  game.StopClock(pos);
}

int DZPK_GameTableItem::GetTablePos(int iTableNumEtra) const {
  const DZPK_GameController& game = Controller();
  for (int pos = 0; pos < kSeats; ++pos) {
    // An empty seat's record can still hold a seat number, 0 by default, so occupancy has to be
    // checked as well.
    if (game.IsOccupied(pos) && game.m_arrPlayerInfo[pos].cTableNumExtra == iTableNumEtra) return pos;
  }
  Log::Info("GetTablePos iTableNumEtra[{0}] not find", iTableNumEtra);
  return kNoPos;
}

int DZPK_GameTableItem::GetAllBetValue(int iTablePos) const {
  // With a first bet of 100, a side bet of 100 and 3 times added later, this is 100 + 100 * 4 =
  // 500.
  return m_iBetCaiJinVale.at(iTablePos) + m_iBetOneValue[iTablePos] * (m_iBetBackTime[iTablePos] + 1);
}

bool DZPK_GameTableItem::IsChipValueEnable(int iChipValue) {
  // The binary search relies on `ALL_CHIP_VALUES` being in ascending order.
  return std::ranges::binary_search(ALL_CHIP_VALUES, iChipValue);
}

int DZPK_GameTableItem::SplitChipValue(int iTablePos, int iChipValue, std::vector<int>& lstChips) const {
  return SplitMath(iTablePos, iChipValue, {ALL_CHIP_VALUES.begin(), ALL_CHIP_VALUES.end()}, lstChips);
}

int DZPK_GameTableItem::SplitMath(int iTablePos, int iValue, std::vector<int> lstTargetValues,
                                  std::vector<int>& lstResultValues) const {
  const int firstBet = m_iBetOneValue.at(iTablePos);
  // A first bet of 100 turns 300 into three chips of 100, and 250 into two with 50 left out of the
  // sum. A first bet of 0 must not become a chip, as it would never raise the total.
  if (iValue <= kLargestSmallAmount && firstBet > 0) lstTargetValues = {firstBet};
  std::ranges::sort(lstTargetValues, std::greater());
  int total = 0;
  // Largest chips go first: 1700 becomes 1000, 500 and 200.
  for (const int chip : lstTargetValues) {
    while (iValue - total >= chip) {
      lstResultValues.push_back(chip);
      total += chip;
      if (std::ssize(lstResultValues) >= kMostChips) return total;
    }
  }
  return total;
}
