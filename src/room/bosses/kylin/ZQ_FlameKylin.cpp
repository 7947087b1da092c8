/*
 * Handles the flame kylin's death, during which ZQ_KirinUIPanel lets fire rain and counts up the
 * prize. HandleDead sets the times and schedules the panel, DeadUpdate counts steps until the fish
 * may go, and a tide shortens both through HandleOutBoard.
 */
#include "room/bosses/kylin/ZQ_FlameKylin.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bosses/kylin/ZQ_KirinUIPanel.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_FlameKylin>(), {173});

constexpr int kBodyHides = 115;  // steps
constexpr int kDestroyed = 270;
constexpr int kStepsAfterLeaving = 2;
constexpr float kSecondsUntilPanel = 2;
constexpr float kSecondsOfFire = 12;

}  // namespace

bool ZQ_FlameKylin::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Init();
  return true;
}

// Death hides the body, so it is switched on again for an object that is set up anew.
void ZQ_FlameKylin::Init() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  m_pFishBodyInfo->SetActive(true);
}

void ZQ_FlameKylin::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  ZQ_SpecialAnimatedFish::Dead(bMan, iExtraMoney, iDeadDelay);
  PlayShakeGoldBurstEff();
}

void ZQ_FlameKylin::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_SpecialAnimatedFish::HandleDead(bMan, iExtraMoney);
  // The panel falls back on this record while it has no gold to show for the explosions.
  SpecialFishScoreRecorder::CreateRecord(m_iMainID);
  m_destroyFrame = kDestroyed;
  playDuration = kSecondsOfFire;
  rains_ = false;
  life.AfterUnscaled(kSecondsUntilPanel, {this, &ZQ_FlameKylin::OpenPanel});
  CameraEvent(true, false);
  // Takes back the camera event above once the panel has shown its result, or when another
  // callback takes this one's place.
  ZQ_UIMediator::Instance()->KirinUIPanel()->AddCallBack({this, [this] { CameraEvent(false, false); }});
}

void ZQ_FlameKylin::OpenPanel() {
  // Both the timer and a tide come here, and one death must open the panel only once.
  if (std::exchange(rains_, true)) return;
  ZQ_KirinUIPanel& panel = *ZQ_UIMediator::Instance()->KirinUIPanel();
  panel.OpenPanel(m_iDeadPos, m_iMainID, playDuration, m_iLastPos);
  const bool killerSits = ZQ_FishContain::m_instance->KillerOf(m_iMainID, m_iDeadPos);
  // Told after opening, because opening clears the panel's mark of a departed player.
  if (!killerSits) panel.OnRemovePlayer(m_iDeadPos);  // he left before there was a panel to hear of it
}

void ZQ_FlameKylin::DeadUpdate() {
  REPLACEABLE(this);
  ++m_iCurDeadTime;
  // Not a test for equality, since a tide moves the count. Undisturbed, the body goes at step 115
  // and the fish at 270.
  if (m_destroyFrame <= m_iCurDeadTime) return FinishDeath();
  if (m_iCurDeadTime == kBodyHides) m_pFishBodyInfo->SetActive(false);
}

// A tide ends the rain of a dead one.
void ZQ_FlameKylin::Status(FishStatus status) {
  // The dead one keeps its status, so its death can still run to its end.
  const bool swept = status == FISH_OUT_BOARD_STATUS && m_fishStatus == DEAD_FISH_STATUS;
  swept ? HandleOutBoard() : ZQ_SpecialAnimatedFish::Status(status);
}

void ZQ_FlameKylin::HandleOutBoard() {
  REPLACEABLE(this);
  if (m_fishStatus != DEAD_FISH_STATUS) return ZQ_SpecialAnimatedFish::HandleOutBoard();
  OpenPanel();  // the prize is paid by it
  // From 270 - 2 = 268, two more steps finish the death.
  m_iCurDeadTime = m_destroyFrame - kStepsAfterLeaving;
  // Settling does nothing on a hidden panel, hence OpenPanel above.
  ZQ_UIMediator::Instance()->KirinUIPanel()->HandleFishTide();
}
