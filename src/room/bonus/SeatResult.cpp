/*
 * Takes one seat's banner from idle to its waiting sign, on to the rolling amount, and then to the
 * payment in coins. `Roll` reads the seat that `Wait` stored, so `Wait` goes first. The delayed
 * payment carries its own copies of seat, player and bets, because `Reset` or a new `Wait` may
 * change the fields before it fires.
 */
#include "room/bonus/SeatResult.h"

#include "app/TimerManager.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "ui/widgets/UILabelNumberAni.h"

namespace {

constexpr float kRollSeconds = 2;
// The roll is over after 2 seconds, so the full amount stands for another 1.5.
constexpr float kSecondsUntilPaid = 3.5f;

}  // namespace

bool SeatResult::Wait(int seat) {
  Reset();
  if (!GDUtil::GameTableItem()->PlayerAt(seat)) return false;
  m_iPos = seat;
  state = SHOWTEXT;
  amount->SetVisible(false);
  ShowEffect(waitingSign, true);
  m_obj->SetActive(true);
  return true;
}

void SeatResult::Roll(int64_t shotBet, int64_t goldBet, int64_t shown) {
  state = SHOWSCORE;
  m_iShotBet = shotBet;
  m_iGoldBet = goldBet;
  ShowEffect(waitingSign, false);
  m_obj->SetActive(true);
  amount->SetVisible(true);
  amount->SetText("0");
  Common::UITool::UILabelNumberAni::Add(*amount, shown, kRollSeconds);
  const Ref<ZQ_GamePlayerNode> winner = GDUtil::GameTableItem()->PlayerAt(m_iPos);
  // The player may have left since the sign went up; then no payment is scheduled and `over` isn't
  // called.
  if (!winner) return Reset();
  const Action pay{this, [=, this, seat = m_iPos, guid = winner->Guid()] { Pay(seat, guid, shotBet, goldBet); }};
  TimerManager::GetInstance().AddEvent(pay, kSecondsUntilPaid);
}

void SeatResult::Pay(int seat, const std::string& playerGuid, int64_t shotBet, int64_t goldBet) {
  bonus_endings::DropCoins(seat, goldBet, shotBet, playerGuid);
  // By now the banner may wait for a newer game, and then it stays up.
  if (state == SHOWSCORE) Reset();
  over();
}

void SeatResult::Reset() {
  state = IDLE;
  m_iShotBet = m_iGoldBet = 0;
  m_obj->SetActive(false);
  ShowEffect(waitingSign, false);
  amount->SetText("0");
}
