/*
 * Shows the gold won at a seat and credits it to that seat's counter when the display ends. The
 * amount is held per seat until then.
 */
#include "room/bonus/thor/ZQ_SmallThorPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

constexpr float kHeight = 160;

}  // namespace

void ZQ_SmallThorPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  const Places places = ZQ_GlobalData::GetPanelPos(kHeight);
  FindBoxes("part_", places, places);
}

void ZQ_SmallThorPanel::GetGold(int totalBet, int shotBet, int iPos, int fishType) {
  REPLACEABLE(this, totalBet, shotBet, iPos, fishType);
  if (!IsSeat(iPos)) return;
  m_iTotalBet = totalBet;
  m_iShotBet = shotBet;
  m_iFishType = fishType;
  playerWaitContant[iPos]->SetActive(false);
  // Widened before multiplying, since 50000 times 100000 already exceeds 32 bits.
  const int64_t gold = int64_t{totalBet} * shotBet;
  if (gold <= 0) return;

  // Must come before the new amount is stored, or the earlier gold would be overwritten unpaid.
  if (bIsPlaying[iPos]) Credit(iPos);  // the last one's, which this replaces
  gold_[iPos] = gold;
  const auto end = [this, iPos] {
    Credit(iPos);
    playerGoldContant[iPos]->SetActive(false);
    bIsPlaying[iPos] = false;
  };
  DisplayGold(iPos, gold, {this, end});
}

void ZQ_SmallThorPanel::Credit(int seat) {
  // Emptying the slot while reading it keeps an amount from being credited twice.
  ZQ_UIMediator::Instance()->AddMoneyOfSeat(seat, std::exchange(gold_[seat], 0));
}
