/*
 * Advances a fish by one logic step and carries it from entering to its end. LogicUpdate deals
 * with a pause first, then with the face-out countdown, and then HandleUpdate runs the step of the
 * current m_fishStatus; that step may set the status which the next one will see. Leaving and
 * dying both end in FISH_DESTROY_STATUS, set before Destory is called. UpdateTransform is called
 * separately by the driver and just reads the frame count which NormalUpdate advances, so the
 * logic steps own the progress along the track.
 */
#include <cmath>

#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/fish/tracks/OldTrackUpdater.h"
#include "room/schedule/ZQ_FishTrack.h"

namespace {

constexpr int kFadingOutLead = 40;  // steps before the end of the track
constexpr int kFaceOutSteps = 40;
constexpr int kFadeSteps = 10;
constexpr float kShrinkPerStep = 0.01f;
constexpr float kSmallestScale = 0.5f;
constexpr float kNoWidth = 1e-6f;

}  // namespace

void ZQ_FishBase::LogicUpdate() {
  REPLACEABLE(this);
  if (tableItem->m_fishSpeStatusData->GetPause(m_iMainID, m_iSubID) && m_fishStatus != FISH_DESTROY_STATUS) {
    HandlePauseUpdate();
    mIsFishPause = true;
    if (FishRenderer && !ShowsState(FishRendererStates::Freeze)) HandleAddFreezeStatus();
    // A fish that is stopped from its first step, as a late joiner's may be, must get an outline too.
    if (m_fishStatus == NORMAL_FISH_STATUS) ComputeCollisionPoint();
    return;
  }
  mIsFishPause = false;
  // Runs before the dispatch, so the fish starts to leave in the very step that ends the
  // countdown.
  if (m_bFaceOut && m_fishStatus != FISH_DESTROY_STATUS) FaceOutUpdate();
  HandleUpdate();
}

void ZQ_FishBase::HandleUpdate() {
  REPLACEABLE(this);
  switch (m_fishStatus) {
    case NORMAL_FISH_STATUS:
      NormalUpdate();
      break;
    case DEAD_FISH_STATUS:
      DeadUpdate();
      break;
    case FISH_OUT_BOARD_STATUS:
      FishOutBoardUpdate();
      break;
    case ENTER_SCREEN_STATUS:
      EnterScreenUpdate();
      break;
    case SPASTICITY_FISH_STATUS:
      SpasticityUpdate();
      break;
    case IDLE_STATUS:
      IdleUpdate();
      break;
    case HIT_FISH_STATUS:
      NormalUpdate();
      // The end of the flash must not bring back a fish that has just swum off and been destroyed.
      if (m_fishStatus != FISH_DESTROY_STATUS) HitUpdate();
      break;
    default:
      return;
  }
  // The status is read again after the step: a fish that has just left, or is still in its hit,
  // keeps the outline it had.
  if (m_fishStatus == NORMAL_FISH_STATUS) ComputeCollisionPoint();
}

void ZQ_FishBase::EnterScreenUpdate() {
  REPLACEABLE(this);
  if (!mHaveEnterAnim) {
    if (++m_iCurAppearTime >= m_iAppearTimes) m_fishStatus = NORMAL_FISH_STATUS;
    return;
  }
  // The clip starts at count 0 and the count is compared before it grows, so a clip of 25 steps
  // brings the normal status in step 26. Without a clip, 95 steps take exactly 95.
  if (m_iCurAppearTime == 0) {
    Animations().Play(*this, "appear0");
  } else if (m_iCurAppearTime >= m_iAppearTimes) {
    m_fishStatus = NORMAL_FISH_STATUS;
    m_bSwim = false;
  }
  ++m_iCurAppearTime;
}

void ZQ_FishBase::NormalUpdate() {
  REPLACEABLE(this);
  m_fNormalUpdateCountNum += GetSpeed();
  // Wrapping comes before the check for the end, so a cycling fish does not leave through its
  // upper limit: with 20 frames, step 20 gives 0 again.
  if (m_bCycle && m_fNormalUpdateCountNum >= m_iExistFrames) m_fNormalUpdateCountNum = 0;
  if (std::trunc(m_fNormalUpdateCountNum) == m_iExistFrames - kFadingOutLead) FadingOut();
  if (m_fNormalUpdateCountNum < 0 || m_fNormalUpdateCountNum >= m_iExistFrames) return HandleOutBoard();

  if (m_bCycle && tableItem->m_screenStatus == ZQ_GameTableItem::ALL_FISH_LEAVE) m_fishStatus = FISH_OUT_BOARD_STATUS;
  if (m_iLastHitTime < m_iHitEffTime) ++m_iLastHitTime;
}

void ZQ_FishBase::HitUpdate() {
  REPLACEABLE(this);
  if (++m_iCurHitTime < m_iTotalHitTimes[m_iFishType]) return;
  ChangeFishStatus(NORMAL_FISH_STATUS);
  // A frozen fish also gets here, through HandlePauseUpdate, and must keep its Freeze look.
  if (ShowsState(FishRendererStates::Hit)) ShowState(FishRendererStates::Normal);
}

void ZQ_FishBase::SpasticityUpdate() {
  REPLACEABLE(this);
  // A delay of 3 counts 3, 2, 1 and dies in the third step; delays of 1 or 0 die in the first.
  if (m_iDeadDelay-- > 1 || !ChangeFishStatus(DEAD_FISH_STATUS)) return;
  m_iDeadDelay = 0;
  HandleDead(m_bMan && !ZQ_FishContain::m_instance->IsKilledForNobody(m_deadInfo, m_iLastPos), m_iExtraMoney);
}

void ZQ_FishBase::DeadUpdate() {
  REPLACEABLE(this);
  if (++m_iCurDeadTime >= DeathSteps()) return FinishDeath();
  if (GetIfNeedDeadScaleEff()) ShrinkWhileDying();
}

void ZQ_FishBase::ShrinkWhileDying() {
  if (!m_pFishBodyInfo || m_pFishBodyInfo->LocalScale().x <= kSmallestScale) return;
  m_pFishBodyInfo->SetLocalScale(m_pFishBodyInfo->LocalScale() - kShrinkPerStep);
}

int ZQ_FishBase::DeathSteps() const {
  const auto known = m_iTotalDeadTimes.find(m_iFishType);
  // A type without an entry takes no steps, so DeadUpdate finishes it at once.
  return known == m_iTotalDeadTimes.end() ? 0 : known->second;
}

void ZQ_FishBase::FinishDeath() {
  m_fishStatus = FISH_DESTROY_STATUS;
  HandleRealDead();
  Destory();
}

bool ZQ_FishBase::GetIfNeedDeadScaleEff() {
  REPLACEABLE(this);
  return true;
}

void ZQ_FishBase::FishOutBoardUpdate() {
  REPLACEABLE(this);
  mHaveOutBoardAnim ? PlayLeaveClip() : FadeAway();
}

void ZQ_FishBase::FadeAway() {
  // Ten steps fade and the eleventh destroys; a 3D room has no fade and goes straight to the end.
  if (!ZQ_GlobalData::Is3DRoom() && mOutBoardFrameCounter < kFadeSteps) {
    if (mOutBoardFrameCounter++ == 0) ShowState(FishRendererStates::FadeOut);
    return;
  }
  mOutBoardFrameCounter = 0;
  tableItem->m_fishSpeStatusData->RemoveFishAllSpeStatus(m_iMainID, m_iSubID);
  m_fishStatus = FISH_DESTROY_STATUS;
  Destory();
}

void ZQ_FishBase::PlayLeaveClip() {
  if (mOutBoardFrameCounter == 0) {
    Animations().Play(*this, "leave0");
    m_eventFishStartLeave();
  }
  if (mOutBoardFrameCounter >= mOutBoardDalay) {
    m_fishStatus = FISH_DESTROY_STATUS;
    Destory();
  }
  ++mOutBoardFrameCounter;
}

void ZQ_FishBase::IdleUpdate() { REPLACEABLE(this); }

void ZQ_FishBase::FaceOutUpdate() {
  REPLACEABLE(this);
  if (++m_iFaceOutTime < kFaceOutSteps) return;
  m_fishStatus = FISH_OUT_BOARD_STATUS;
  m_bFaceOut = false;
}

void ZQ_FishBase::HandlePauseUpdate() {
  REPLACEABLE(this);
  if (m_fishStatus == HIT_FISH_STATUS) HitUpdate();
}

bool ZQ_FishBase::ChangeFishStatus(FishStatus changeStatus) {
  REPLACEABLE(this, changeStatus);
  // Only a normal fish can be hit; otherwise the end of the hit would turn an entering or dying
  // fish back to normal.
  if (changeStatus == HIT_FISH_STATUS && m_fishStatus != NORMAL_FISH_STATUS) return false;
  m_fishStatus = changeStatus;
  return true;
}

void ZQ_FishBase::SetFishStatus(FishStatus target) {
  REPLACEABLE(this, target);
  if (target == FISH_OUT_BOARD_STATUS && IsDeadOrLeaving()) return;
  // The exchange yields the old status, which tells below whether a kill was still waiting to be
  // paid.
  const bool shuddered = std::exchange(m_fishStatus, target) == SPASTICITY_FISH_STATUS;
  if (shuddered && target == FISH_OUT_BOARD_STATUS) DropBeforeLeaving();
}

// A killed fish that still shudders would drop its gold at the end of that.
void ZQ_FishBase::DropBeforeLeaving() {
  const ZQ_FishContain& fish = *ZQ_FishContain::m_instance;
  const bool killerSits = fish.KillerOf(m_iMainID, m_iDeadPos) && !fish.IsKilledForNobody(m_deadInfo, m_iLastPos);
  if (m_bMan && killerSits) HandleDrop(m_iExtraMoney);
}

void ZQ_FishBase::SetFishIdleStatus() {
  REPLACEABLE(this);
  m_fishStatus = IDLE_STATUS;
  StopFollowingTrack();
  if (m_pAnimation) {
    m_pAnimation->Stop();
  } else if (m_pAnimator) {
    m_pAnimator->speed = 0;
  }
}

void ZQ_FishBase::HandleOutBoard() {
  REPLACEABLE(this);
  SetFishStatus(FISH_OUT_BOARD_STATUS);
}

void ZQ_FishBase::HandleFaceOut() {
  REPLACEABLE(this);
  if (IsDeadOrLeaving()) return;
  m_bFaceOut = true;
  // A repeated call begins the 40 steps anew.
  m_iFaceOutTime = 0;
}

void ZQ_FishBase::FadingOut() { REPLACEABLE(this); }

float ZQ_FishBase::GetSpeed() {
  REPLACEABLE(this);
  return tableItem->m_fishSpeStatusData->GetSpeed(m_iMainID, m_iSubID);
}

void ZQ_FishBase::UpdateTransform() {
  REPLACEABLE(this);
  _trackUpdate->SetPause(mIsFishPause);
  _trackUpdate->UpdateTransform(ToInt(m_fNormalUpdateCountNum), GetSpeed());
}

void ZQ_FishBase::SetFishTransform() { REPLACEABLE(this); }

void ZQ_FishBase::GetIndexTrackPoint(int fNormalUpdateCountNum, float& fX, float& fY, float& fZ, float& fAngle) {
  REPLACEABLE(this, fNormalUpdateCountNum, fX, fY, fZ, fAngle);
  m_trackFish->GetIndexTrackPoint(fNormalUpdateCountNum, fX, fY, fZ, fAngle);
}

void ZQ_FishBase::SetLocalTrackInfo(float fCutUpdate, float fSpeed) {
  REPLACEABLE(this, fCutUpdate, fSpeed);
  // The count wraps over the legs and already points to the next one afterwards, which
  // UpdateLocalTrack relies on. arrStartPos must not be empty, and the other two lists must be at
  // least as long.
  const int leg = Remainder(m_iChangeCount++, arrStartPos.size());
  m_StartPos = arrStartPos.at(leg);
  m_EndPos = arrEndPos.at(leg);
  m_Rot = arrRot.at(leg);
  m_fCutUpdate = fCutUpdate;
  m_fSpeed = fSpeed;
  const Vec3 way = m_EndPos - m_StartPos;
  // Slope of z over x: a way of 10 by 5 gives 0.5. The check avoids a division by almost nothing.
  m_fMoveAngle = std::abs(way.x) < kNoWidth ? 0 : way.z / way.x;
}

void ZQ_FishBase::UpdateLocalTrack() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::Is3DRoom() || !m_pFishBodyInfo) return;
  const float frame = m_fNormalUpdateCountNum;
  // With start (0, 0, 0), slope 0.5, speed 1 and a cut at frame 0, frame 4 gives x 4 and z 2. On a
  // leg towards smaller x the sign makes the move negative.
  m_fMoveX = m_fSpeed * (m_StartPos.x > m_EndPos.x ? -1 : 1) * (frame - m_fCutUpdate);
  m_fMoveZ = m_fMoveAngle * m_fMoveX;

  const Vec3 position = m_StartPos + Vec3(m_fMoveX, 0, m_fMoveZ);
  const bool turned = myPlay && myPlay->IsNeedAdjustPos();
  m_pFishBodyInfo->SetPosition(turned ? position * Vec3(-1, 1, -1) : position);
  // Legs go to and fro, so the next one's heading is this one's as the far side sees it.
  m_pFishBodyInfo->SetLocalEuler(turned ? arrRot.at(Remainder(m_iChangeCount, arrStartPos.size())) : m_Rot);

  if (std::abs(m_fMoveX) <= std::abs(m_EndPos.x - m_StartPos.x)) return;
  // A new leg starts only with at least m_fOneTrackFrame frames left; the cut at this frame makes
  // its move start from zero.
  if (m_iExistFrames - frame >= m_fOneTrackFrame) {
    SetLocalTrackInfo(frame, m_fSpeed);
  } else if (m_bCycle) {
    m_fNormalUpdateCountNum = 1;
  } else {
    HandleOutBoard();
  }
}
