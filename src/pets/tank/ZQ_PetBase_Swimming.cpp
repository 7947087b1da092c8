/*
 * Leads the pet along a path of ten points and sets its pace. A random path is renewed before it
 * runs out; a path to a pellet has three set points and wanders on behind them. Both stop the
 * animator, fill in the points and let BeginPath start it again. Each point reached is passed on
 * by behavior, to the chase or to the planning. SwimmingUpdate eases m_fPathSpeed towards
 * m_fTargetSpeed, and ChangeSpeed hands the result to the animator and the clip.
 */
#include "data/profiles/pets/PetIds.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/motion/ControlPath.h"
#include "pets/tank/ZQ_FishPetPathAnimator.h"
#include "pets/tank/ZQ_PetAIBase.h"
#include "pets/tank/ZQ_PetBase.h"

namespace {

// Point 8 of 0 to 9, so one stretch is still ahead when the path is renewed.
constexpr int kLastButOnePoint = ZQ_PetBase::m_sc_iRandomPathPointNum - 2;  // where a swimming pet plans on

constexpr float kSpeedUnit = 0.6f;
constexpr float kCalmClipSpeed = 0.5f;
constexpr float kSameSpeed = 0.1f;
constexpr int kHoldAfterForaging = 5;

}  // namespace

void ZQ_PetBase::PlayRamdomPath(bool bNew) {
  m_pathAnimator->Stop();
  std::vector<ControlPoint>& points = m_pathAnimator->path->points;
  if (bNew) {
    m_petAI->GetFirstRandomPos(*kind_, points.at(0).position, points.at(0).handle);
    WanderOnFrom(0);
  } else {
    // The stretches before and behind the pet stay, so that it swims on without a kink.
    const int here = std::clamp(m_iCurPointNum, 1, kLastButOnePoint);
    // At point 8, points 7, 8 and 9 become 0, 1 and 2, and the pet goes on from point 1. Copying
    // upwards is right because no source lies before its target.
    for (int i = 0; i < 3; ++i) points.at(i) = points.at(here - 1 + i);
    WanderOnFrom(2);
  }
  SetPathMode();
  BeginPath(PathType::RANDOM, bNew ? 0 : 1);
}

void ZQ_PetBase::PlayTargetPath() {
  m_pathAnimator->Stop();
  // The handle points where the pet is facing, so it leaves in that direction. Size 9 makes it 2
  // long.
  const ControlPoint start{m_petBody->LocalPosition(), m_petBody->Forward() * std::sqrt(float(kind_->m_iSize)) / 1.5f};
  ControlPoint middle;
  ControlPoint goal{m_vecTargetPos};
  m_petAI->GetTargetMiddlePos(*kind_, start.position, start.handle, goal.position, middle.position, middle.handle,
                              middle.tilt, goal.handle, goal.tilt);
  int index = 0;
  for (const ControlPoint& point : {start, middle, goal}) {
    m_pathAnimator->SetPathPoint(index++, point.position, point.handle, point.tilt);
  }
  WanderOnFrom(2);
  BeginPath(PathType::TARGET, 0);
}

// Draws all points behind that one.
void ZQ_PetBase::WanderOnFrom(int point) {
  // Each point is drawn from the one before it, so they must be filled in rising order.
  for (; point + 1 < m_sc_iRandomPathPointNum; ++point) {
    ControlPoint next;
    m_petAI->GetNextRandomPos(*kind_, m_pathAnimator->GetPointPos(point), m_pathAnimator->GetControlPos(point),
                              next.position, next.handle, next.tilt);
    m_pathAnimator->SetPathPoint(point + 1, next.position, next.handle, next.tilt);
  }
}

void ZQ_PetBase::BeginPath(PathType type, int point) {
  m_pathType = type;
  m_iCurPointNum = point;
  ControlPath& path = *m_pathAnimator->path;
  // The points have just moved, so the path is worked out again before it is asked for the pet's
  // share of it.
  path.Recalculate();
  m_pathAnimator->Seek(path.ShareAt(point));
  ChangeSpeed(m_fPathSpeed);
  m_pathAnimator->Play();
}

void ZQ_PetBase::SetPathMode() {
  m_pathAnimator->lookAt = m_iPetType == pets::kJellyfish ? Camera::Main()->gameObject : nullptr;
}

void ZQ_PetBase::OnAnimationPointReachedWithNumber(int pointNumber) {
  // The point is noted even during a pause, since SetPause needs it to see whether the path has
  // run out.
  m_iCurPointNum = pointNumber;
  if (m_bPause) return;
  if (m_behavior == FishPetBehavior::FORAGING) {
    ForagingPointReachedUpdate(pointNumber);
  } else if (m_behavior == FishPetBehavior::SWIMMING) {
    SwimmingPointReachedUpdate(pointNumber);
  }
}

void ZQ_PetBase::SwimmingPointReachedUpdate(int pointNumber) {
  if (pointNumber == kLastButOnePoint) PlayRamdomPath(false);
}

void ZQ_PetBase::SetPause(int iIsPause) {
  // Only 1 pauses; any other number resumes.
  m_bPause = iIsPause == 1;
  if (m_bPause) return m_pathAnimator->Pause();
  m_pathAnimator->Play();
  // A paused pet that smells food swims on without planning, and may have come to the end of its path.
  if (m_iCurPointNum < kLastButOnePoint) return;
  // With its own place as the goal, the pet gets a fresh path without any pellet.
  m_vecTargetPos = m_petBody->LocalPosition();
  PlayTargetPath();
}

void ZQ_PetBase::ChangeToSwimming() {
  m_behavior = FishPetBehavior::SWIMMING;
  m_pathAnimator->Play();
  ChangeToNormalSpeed();
  // The pet may have reached point 8 while it was chasing, when nothing was planned, and it won't
  // be told of that point again.
  SwimmingPointReachedUpdate(m_iCurPointNum);
}

// It takes turns at gliding slowly for a long while, and at hurrying for a moment.
void ZQ_PetBase::SwimmingUpdate() {
  if (m_bPlaying) return;
  if (m_iConstantSpeedLeftTime > 0) {
    --m_iConstantSpeedLeftTime;
  } else if (!IsAtTargetSpeed()) {
    EaseSpeed(Clock::Delta() * (m_fTargetSpeed >= 1 ? 4 : 1));
  } else if (m_fPathSpeed > 1) {
    // No hold is set here, so a hurry ends as soon as it has reached its speed.
    m_fTargetSpeed = Random::Range(0.4f, 0.8f);
  } else {
    m_fTargetSpeed = ZQ_FishPetProfiles::CanFastSwim(m_iPetType) ? Random::Range(2.f, 3.f) : 1;
    // The slow speed is held for 2.5 to nearly 15 s before the new target is eased in.
    m_iConstantSpeedLeftTime = Random::Range(50, 300);
  }
}

bool ZQ_PetBase::IsAtTargetSpeed() const { return std::abs(m_fTargetSpeed - m_fPathSpeed) < kSameSpeed; }

void ZQ_PetBase::EaseSpeed(float share) {
  m_fPathSpeed = Lerp(m_fPathSpeed, m_fTargetSpeed, Clamp01(share));
  ChangeSpeed(m_fPathSpeed);
}

void ZQ_PetBase::ChangeSpeed(float pathSpeed) {
  m_pathAnimator->SetSpeed(kind_->m_iNormalSpeed * kSpeedUnit * pathSpeed);
  // Four times the path speed only doubles the clip's. A kind that can't swim fast never goes
  // above the calm clip speed.
  const float clipSpeed = kCalmClipSpeed * std::sqrt(pathSpeed);
  ControlSpeed(ZQ_FishPetProfiles::CanFastSwim(m_iPetType) ? clipSpeed : std::min(clipSpeed, kCalmClipSpeed));
}

void ZQ_PetBase::ChangeToForagingSpeed() {
  // The chase starts at full speed without easing. Afterwards ChangeToNormalSpeed leaves this
  // speed as it is, and SwimmingUpdate brings it down.
  m_fPathSpeed = kDashSpeed;
  m_iConstantSpeedLeftTime = 0;
  ChangeSpeed(m_fPathSpeed);
}

void ZQ_PetBase::ChangeToNormalSpeed() {
  m_fTargetSpeed = 1;
  m_iConstantSpeedLeftTime = kHoldAfterForaging;
  ChangeSpeed(m_fPathSpeed);
}

// The upper end is left out: three paths give 1 to 3, and none still gives 1.
int ZQ_PetBase::GetRangePath() const { return Random::Range(1, std::max(kind_->m_iPathNum, 1) + 1); }
