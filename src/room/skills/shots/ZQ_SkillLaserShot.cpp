/*
 * Catches fish with the outline of its seat's beam and hands them to a laser net, all in one
 * collision. SetShotInfo clears what the last use left and gives up early without a player or
 * without the fish it is locked on. After that the shot needs a beam, then an outline from
 * ComputeCollisionPoint, before CollisionObject can act.
 */
#include "room/skills/shots/ZQ_SkillLaserShot.h"

#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/hits/ZQ_FishCollision.h"
#include "room/skills/shots/ZQ_SkillLaserBaseShot.h"

namespace {

constexpr int kMostFish = 5;

}  // namespace

void ZQ_SkillLaserShot::SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj,
                                    ShotClassType shotClassType) {
  REPLACEABLE(this, shotGeneral, parentObj, shotClassType);
  if (!std::exchange(m_bInit, true)) KeepModels();
  // Even one that is dropped at once is pooled by its class, gun and level.
  m_iShotClassType = shotClassType;
  m_iGunID = shotGeneral.iGunID;
  m_iShotLevel = shotGeneral.iShotLevel;
  // An outline left from the last use would catch fish where that beam shone.
  m_lisCollisionPoint.clear();
  m_lisNetFish.clear();
  m_BaseShot = nullptr;

  playerNode = tableItem->PlayerAt(shotGeneral.iPos);
  if (!playerNode) return Destroy();
  FindLockedFish(shotGeneral.iLockedMainId, shotGeneral.iLockedSubId);
  m_bLockShot = shotGeneral.iLockedMainId != 0;
  // An id was given but its fish wasn't found, so the pulse ends without a net.
  if (m_bLockShot && !lockedFishBase) return SoonDestroy();

  BeginLife(shotGeneral);
  m_fSelfAngle = shotGeneral.fAngle;
  m_iShotType = shotGeneral.shotType;
  m_iBetValue = shotGeneral.iBetValue;
  m_iVirtualPos = shotGeneral.iVirtualPos;
  m_fCurSpeed = globalParam->m_fMoveSpeed;
  if (!m_bSelf) ShareLock(shotGeneral);
}

void ZQ_SkillLaserShot::SetLaserBaseShot(Ref<ZQ_SkillLaserBaseShot> baseShot) {
  REPLACEABLE(this, baseShot);
  if (baseShot) m_BaseShot = baseShot;
}

void ZQ_SkillLaserShot::ComputeCollisionPoint() {
  REPLACEABLE(this);
  // An empty outline is not copied, so a pulse that already has one can still collide after the
  // beam begins to fade.
  if (m_BaseShot && !m_BaseShot->GetCollision().empty()) m_lisCollisionPoint = m_BaseShot->GetCollision();
}

bool ZQ_SkillLaserShot::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  if ((!m_bSelf && !m_bLockShot) || m_iShotStatus != NORMAL || m_lisCollisionPoint.empty()) return false;
  // With the lock lost, the catch is thinned out without a favourite.
  if (!KeepsFirstLock()) m_bLockShot = false;
  for (ZQ_IBumped* bumped : bumpedObjs) {
    if (!ZQ_FishCollision::TwoPolygonIntersect(bumped->GetCollision(), m_lisCollisionPoint)) continue;
    if (auto* fish = dynamic_cast<IFishEntity*>(bumped)) m_lisNetFish.push_back(fish);
  }
  if (std::ssize(m_lisNetFish) > kMostFish) ThinOutCatch();
  // Goes off with no fish as well: each pulse gets a single try.
  Explosion(nullptr, 0);
  return true;
}

// Keeps the locked fish, and others at random.
void ZQ_SkillLaserShot::ThinOutCatch() {
  std::vector<Ref<IFishEntity>>& fish = m_lisNetFish;
  int kept = 0;
  const auto locked = std::ranges::find_if(
      fish, [&](const auto& one) { return CheckIsLockedFish(*one, m_iInitFishMainId, m_iInitFishSubId); });
  // The locked fish moves to place 0 and the draw starts at place 1, so it can't be swapped out.
  if (m_bLockShot && locked != fish.end()) std::swap(fish[kept++], *locked);
  // Each place draws from those not yet settled, so no fish comes twice: of eight, place 1 takes
  // one of 1 to 7, and place 4 one of 4 to 7. The rest are cut off.
  for (; kept < kMostFish; ++kept) std::swap(fish[kept], fish[Random::Range(kept, static_cast<int>(fish.size()))]);
  fish.resize(kMostFish);
}

void ZQ_SkillLaserShot::Explosion(Ref<IFishEntity> fishBase, int cutTime) {
  REPLACEABLE(this, fishBase, cutTime);
  const std::shared_ptr<NetGeneralInfo> net = NewNet(Vec3(0));
  net->netClassType = ZQ_GameGlobalParam::NET_LASER_SKILL;
  net->netType = m_iShotType;
  for (const Ref<IFishEntity>& fish : m_lisNetFish) AddFish(*net, fish->GetFishEntityData());
  ZQ_GameContain::Instance()->AddNetGeneral(net);
  SoonDestroy();
}

void ZQ_SkillLaserShot::Destroy() {
  REPLACEABLE(this);
  // Only the status changes, as the beam belongs to the seat and goes on without this pulse.
  m_iShotStatus = DESTROY;
}
