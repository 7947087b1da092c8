/*
 * Flies a boss across the distance as a far model, then swaps in a near model that plays one clip
 * in front of the player. The step count drives both stages: up to m_iMoveFrame the fish follows
 * an arc, and after that it stays for as many steps as swim0 lasts. m_bMove tells the stages
 * apart; SetFishInfo sets it and NormalUpdate clears it, and the placement, the collision outline,
 * locking and the faster clip all depend on it.
 */
#include "room/bosses/lavakun/ZQ_RongYanKun.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/RoomClock.h"
#include "room/bosses/BossHabits.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/FishDrops.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_RongYanKun>(), {1031});

constexpr float kArcRadius = 80;
constexpr float kArcDistance = 80;
constexpr float kArcDepth = 15;
constexpr float kArcHeight = -135;
constexpr int kHitSteps = 2;
constexpr int kFastSpeed = 3;

// Where it dies follows from how far its model has swum.
constexpr float kModelStart = 0.54f;
constexpr float kModelScale = -5;
constexpr float kDeathLeft = -26.5f;

}  // namespace

bool ZQ_RongYanKun::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // The length of swim0 in steps is the length of the near stage. Without an animation it stays 0,
  // and NormalUpdate sends the fish out on the first step past the arc.
  if (m_pAnimation) m_iAniFrame = Animations().GetAnimTime(*this, "swim0") * kRoomStepsASecond;
  // The near stage can't be joined halfway: a count of 1000 is still accepted, 1001 is refused.
  if (m_fNormalUpdateCountNum > m_iMoveFrame) return Refuse();
  m_bMove = true;
  mFarFishBody = m_pFishBodyInfo->Find(std::to_string(m_iFishType) + "_1");
  mNearFishBody = m_pFishBodyInfo->Find(std::to_string(m_iFishType));
  mEffSwim = m_pFishBodyInfo->Find("Eff_swim0");
  ShowEffect(mEffSwim, false);
  ShowEffect(mFarFishBody, true);
  ShowEffect(mNearFishBody, false);
  SetFishTransform();
  return true;
}

float ZQ_RongYanKun::GetNowAngel() const {
  REPLACEABLE(this);
  // The count is a float, so the division keeps its fraction: step 0 gives -90, step 500 gives 0
  // and step 1000 gives 90.
  return m_fNormalUpdateCountNum / m_iMoveFrame * 180 - 90;
}

void ZQ_RongYanKun::SetFishTransform() {
  REPLACEABLE(this);
  if (m_bMove) {
    const float angle = glm::radians(GetNowAngel());
    // At -90 degrees the body is at x -80 and depth 80, at 0 it is at x 0 and depth 95, and at 90
    // at x 80 and depth 80.
    m_pFishBodyInfo->SetPosition(
        {kArcRadius * std::sin(angle), kArcHeight, kArcDepth * std::cos(angle) + kArcDistance});
    m_pFishBodyInfo->SetLocalEuler({0, GetNowAngel() + 90, 0});
  } else {
    m_pFishBodyInfo->SetPosition(m_v3Pos);
    m_pFishBodyInfo->SetLocalEuler(m_v3Rotation);
  }
}

void ZQ_RongYanKun::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::NormalUpdate();
  SetFishTransform();
  // Negative during the arc, so neither the exit nor the swap below can happen before the crossing
  // is over.
  const float landed = m_fNormalUpdateCountNum - m_iMoveFrame;
  if (m_iAniFrame < landed) return HandleOutBoard();
  if (landed <= 0 || !m_bMove) return;
  const auto tell = [type = m_iFishType](bool isAppear) {
    EventUtils::Dispatch(EventTypes::SpeciaFishEvent{.isAppear = isAppear, .fishType = type});
  };
  tell(true);
  // The lambda holds a copy of the fish type, so the closing event reads nothing from the fish.
  life.AtEnd([tell] { tell(false); });
  PlayAni();
  // Cleared last, this makes the swap and its events happen once in each life.
  m_bMove = false;
}

void ZQ_RongYanKun::PlayAni() {
  REPLACEABLE(this);
  PlaySound("fishappear_1031");
  ShowEffect(mEffSwim, true);
  ShowEffect(mFarFishBody, false);
  ShowEffect(mNearFishBody, true);
  m_pFishBodyInfo->SetPosition(m_v3Pos);
  m_pFishBodyInfo->SetLocalEuler(m_v3Rotation);
  Animations().Stop(*this, false);
  Animations().Play(*this, "swim0");
  Animations().ChangeSpeed(*this, GetSpeed());
}

const CollisionOutline& ZQ_RongYanKun::GetCollision() {
  REPLACEABLE(this);
  return m_bMove ? m_lisHeadCollisionPoint : m_lisCollisionPoint;
}

bool ZQ_RongYanKun::CanBeLocked() {
  REPLACEABLE(this);
  return !m_bMove && ZQ_FishBase::CanBeLocked();
}

bool ZQ_RongYanKun::CanBeExplosion() {
  REPLACEABLE(this);
  return !m_bMove && ZQ_FishBase::CanBeExplosion();
}

void ZQ_RongYanKun::HandleHit() {
  REPLACEABLE(this);
  m_iCurHitTime = 0;
  m_iTotalHitTimes[m_iFishType] = kHitSteps;
}

void ZQ_RongYanKun::FastAni(int speedRate) {
  REPLACEABLE(this, speedRate);
  if (!m_bMove) Animations().ChangeSpeed(*this, kFastSpeed * GetSpeed());
}

void ZQ_RongYanKun::InitAutoFire() {
  REPLACEABLE(this);
  AimAlong(*this, "autofire");
}

bool ZQ_RongYanKun::SetAutoPosAsParent() {
  REPLACEABLE(this);
  return true;
}

// Only the near model has a death, so one that was killed far away dies near too.
void ZQ_RongYanKun::PlayDeadAni() {
  REPLACEABLE(this);
  ShowEffect(mFarFishBody, false);
  ShowEffect(mNearFishBody, true);
  if (const Ref<GameObject> spine = m_pFishBodyInfo->Find(fmt::format("{}/root", m_iFishType))) {
    // With the root at z 0 this gives 0.54 * -5 - 26.5 = -29.2, and each further unit of z lowers
    // x by 5.
    const float left = (spine->LocalPosition().z + kModelStart) * kModelScale + kDeathLeft;
    m_pFishBodyInfo->SetPosition({left, m_v3Pos.y, m_v3Pos.z});
  }
  ShowEffect(mEffSwim, false);
  Animations().Stop(*this, false);  // or its way in or out would blend into the death
  ZQ_FishBase::PlayDeadAni();
}

// The model hovers far above the point at which it is placed.
Vec3 ZQ_RongYanKun::GetDropPosition() {
  REPLACEABLE(this);
  return fish_drops::ScreenPointOf(m_pFishBodyInfo->Find("autofire"));
}

bool ZQ_RongYanKun::GetIfNeedDeadScaleEff() {
  REPLACEABLE(this);
  return false;
}
