/*
 * Moves and turns a bullet. Each frame, Move flies a free bullet straight ahead; a locked one
 * first checks its target, then turns towards the fish's aim point on the screen and flies a step,
 * until a step reaches or passes the aim. Antimissile, called from the collision test, turns
 * bullets back at the screen's edges. They share the heading in m_fSelfAngle, which reaches the
 * model through Turn.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/shots/Sights.h"
#include "room/shots/ZQ_ShotBase.h"

namespace {

// A bullet so many pixels beyond an edge has missed its bounce: it is sent back, and won't live as long.
constexpr int kStrayed = 100;

bool IsHeadingBack(float heading) { return heading > 90 && heading < 270; }
// These two as the screen shows it.
bool HeadsLeft(const ZQ_ShotBase& shot) { return (shot.m_fSelfAngle >= 180) != shot.m_bChangeRotation; }
// A heading of 30 goes up the screen in a normal view and down it in one that is turned round.
bool HeadsUp(const ZQ_ShotBase& shot) { return IsHeadingBack(shot.m_fSelfAngle) == shot.m_bChangeRotation; }
// 30 becomes 150 and 200 becomes 340, so the result stays within a full turn.
float MirroredFrontToBack(float heading) { return (heading <= 180 ? 180 : 540) - heading; }

}  // namespace

void ZQ_ShotBase::Turn(float heading) {
  m_fSelfAngle = heading;
  m_shotObj->SetLocalEuler({0, heading, 0});
}

void ZQ_ShotBase::InitShotDirction() {
  REPLACEABLE(this);
  m_bIsLeftDir = HeadsLeft(*this);
  m_bIsUpDir = HeadsUp(*this);
}

void ZQ_ShotBase::Move(float deltaTime) {
  REPLACEABLE(this, deltaTime);
  if (!m_bLockShot) return FlyStraight(deltaTime);

  RenewTarget();
  if (const Ref<GameObject> aim = lockedFishBase ? AimOn(*lockedFishBase) : nullptr) {
    if (!m_bHitFish) Steer(*aim, deltaTime);
    return;
  }
  // Without a target the lock is over. An own bullet flies on and can still hit another fish; one
  // from another seat ends here, with a net that holds no fish.
  m_bLockShot = false;
  if (!m_bSelf) return Explosion(nullptr, 0);
  if (m_bHitFish) ComeBackAtAim();
  FlyStraight(deltaTime);
}

void ZQ_ShotBase::FlyStraight(float seconds) {
  m_shotObj->SetLocalPosition(m_shotObj->LocalPosition() +
                              m_shotObj->Forward() * (m_fCurSpeed * coefficient * seconds));
}

// An own bullet follows the seat's lock wherever it moves; another stays with its fish while it can.
void ZQ_ShotBase::RenewTarget() {
  // ZQ_ShotContain::Explosion sets this flag on a locked bullet. Letting go of the fish makes Move
  // explode it in the same frame.
  if (!m_bSelf && m_bDestoryInServer) {
    lockedFishBase = nullptr;
    return;
  }
  const Lock lock = ShootersLock();
  const auto isStillRight = [&](IFishEntity& fish) {
    if (m_bSelf) return CheckIsLockedFish(fish, lock.mainId, lock.subId);
    return CheckIsLockedFish(fish, m_iInitFishMainId, m_iInitFishSubId) && fish.CanBeLocked();
  };
  if (!lockedFishBase || !isStillRight(*lockedFishBase)) FindLockedFish(lock.mainId, lock.subId);
}

ZQ_ShotBase::Lock ZQ_ShotBase::ShootersLock() const {
  if (!playerNode || !ZQ_GamePlayerNode::IsGun(m_iVirtualPos)) return {};
  return {playerNode->m_iLockFishMainId[m_iVirtualPos], playerNode->m_iLockFishSubId[m_iVirtualPos],
          playerNode->m_iLockFishTarget[m_iVirtualPos]};
}

bool ZQ_ShotBase::KeepsFirstLock() const {
  const Lock lock = ShootersLock();
  return lock.mainId == m_iInitFishMainId && lock.subId == m_iInitFishSubId;
}

Ref<GameObject> ZQ_ShotBase::AimOn(IFishEntity& fish) const {
  const Ref<IFishAutoFireInfo> points = Sights::AimPointsOf(fish);
  return points ? points->GetAutoFireTrans(ShootersLock().target) : nullptr;
}

void ZQ_ShotBase::Steer(const GameObject& aim, float seconds) {
  m_aimPos = m_fishCamera->WorldToScreenPoint(aim.Position());
  m_selfPos = m_gunCamera->WorldToScreenPoint(m_shotObj->Position());
  const Vec2 way(m_aimPos - m_selfPos);
  // Headings run clockwise from the top of the screen. A way straight to the left gives -90, which
  // becomes 270, or 90 when the view is turned round.
  Turn(std::fmod(glm::degrees(std::atan2(way.x, way.y)) + (m_bChangeRotation ? 180 : 360), 360.f));
  FlyStraight(seconds);

  const Vec2 wayLeft(m_aimPos - m_gunCamera->WorldToScreenPoint(m_shotObj->Position()));
  // If the aim is 10 pixels up and the step covers 12, the way left is 2 down and the product is
  // -20: the aim has been passed and counts as reached.
  if (glm::dot(way, wayLeft) > 0) return;
  m_bHitFish = true;
  MoveOutScreen();
}

// Steering parks a bullet that reaches its aim between two steps, but one that isn't to end there has to fly on.
void ZQ_ShotBase::ComeBackAtAim() {
  // The aim's depth was measured from the fish camera, so the bullet takes its own depth from
  // before the last step.
  m_shotObj->SetPosition(m_gunCamera->ScreenToWorldPoint({m_aimPos.x, m_aimPos.y, m_selfPos.z}));
  ShowTrails(true);
  InitShotDirction();
  m_bHitFish = false;
  m_bLockShot = false;
}

void ZQ_ShotBase::FindLockedFish(int iMainId, int iSubId) {
  REPLACEABLE(this, iMainId, iSubId);
  lockedFishBase = iMainId != 0 ? ZQ_FishContain::m_instance->FindFish(iMainId, iSubId) : nullptr;
  m_iInitFishMainId = lockedFishBase ? iMainId : 0;
  m_iInitFishSubId = lockedFishBase ? iSubId : 0;
}

bool ZQ_ShotBase::CheckIsLockedFish(const IFishEntity& fish, int lockedMainID, int lockedSubID) const {
  REPLACEABLE(this, fish, lockedMainID, lockedSubID);
  const FishEntityData data = fish.GetFishEntityData();
  return data.MainID == lockedMainID && data.SubID == lockedSubID;
}

void ZQ_ShotBase::Antimissile() {
  REPLACEABLE(this);
  if (m_lisCollisionPoint.empty()) return;
  const CollisionPoint nose = m_lisCollisionPoint.front();
  // Only one edge is handled per call; in a corner the other one waits for the next call.
  if (!BounceSideways(nose.x) && !BounceUpOrDown(nose.y)) return;

  Turn(m_fSelfAngle);
  m_bLockShot = false;
  if (!playerNode) return;
  m_fCurSpeed = std::min(m_fCurSpeed + playerNode->m_fShotHitFrameAddSpeed, globalParam->m_fShotMoveMaxSpeed);
}

// Flipping the flag keeps a bullet that is still outside from being mirrored again: in a normal
// view, a heading of 300 at x = -5 becomes 60, and at -3 in the next test nothing happens. Far
// outside, the flag is set towards the screen, and the heading is mirrored only if it disagrees.
bool ZQ_ShotBase::BounceSideways(int x) {
  bool mirror = true;
  if (x < -kStrayed || x > Screen::Width() + kStrayed) {
    m_bIsLeftDir = x > 0;
    mirror = HeadsLeft(*this) != m_bIsLeftDir;
    ShortenLife();
  } else if (m_bIsLeftDir ? x < 0 : x > Screen::Width()) {
    m_bIsLeftDir = !m_bIsLeftDir;
  } else {
    return false;
  }
  if (mirror) m_fSelfAngle = 360 - m_fSelfAngle;
  return true;
}

bool ZQ_ShotBase::BounceUpOrDown(int y) {
  bool mirror = true;
  if (y < -kStrayed || y > Screen::Height() + kStrayed) {
    m_bIsUpDir = y < 0;
    mirror = HeadsUp(*this) != m_bIsUpDir;
    ShortenLife();
  } else if (m_bIsUpDir ? y > Screen::Height() : y < 0) {
    m_bIsUpDir = !m_bIsUpDir;
  } else {
    return false;
  }
  if (mirror) m_fSelfAngle = MirroredFrontToBack(m_fSelfAngle);
  return true;
}

// Runs at each test that finds the bullet so far out, so 100 steps become 75, then 56.
void ZQ_ShotBase::ShortenLife() { m_insuranceTime = m_insuranceTime * 3 / 4; }

bool ZQ_ShotBase::JudgeOutBounds(const CollisionOutline& points) const {
  REPLACEABLE(this, points);
  if (points.empty()) return false;
  const auto [x, y] = points.front();
  return x < 0 || x > Screen::Width() || y < 0 || y > Screen::Height();
}
