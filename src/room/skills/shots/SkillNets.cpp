/*
 * Picks the picture of a skill net by gun and level, and draws lightning along the fish that a net
 * has caught. SetNetInfo collects the points and lines and hides them, and once the collision is
 * over JudgeDestroy draws the chain and counts down to the net's end. Fish are looked up by id
 * when the chain is drawn, not when they were hit.
 */
#include "room/skills/shots/SkillNets.h"

#include "app/sound/PlaySound.h"
#include "assets/ZQ_GunRes.h"
#include "engine/draw/Camera.h"
#include "engine/draw/LineRenderer.h"
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/shots/Sights.h"

namespace {

constexpr int kChainPoints = 5;

}  // namespace

std::string SkillNet::GetAssetKey() const {
  REPLACEABLE(this);
  return ZQ_GunRes::GetGunNetPath(m_iGunID, m_iNetLevel > 1, true);
}

// A gun without this skill has a plain net, and so neither points nor lines.
void ZQ_SkillLightingNet::SetNetInfo(const NetGeneralInfo& netGeneral, GameObject& parent) {
  REPLACEABLE(this, netGeneral, parent);
  ZQ_NetBase::SetNetInfo(netGeneral, parent);
  m_lisNetPoint.clear();
  m_lisNetLine.clear();
  for (int i = 0; i < kChainPoints; ++i) {
    // Numbers that the picture lacks are skipped, so both lists may be shorter than five.
    if (const auto point = m_netBody->Find(fmt::format("point_{}", i))) m_lisNetPoint.push_back(point);
    if (const auto line = m_netBody->Find<LineRenderer>(fmt::format("line_{}", i))) m_lisNetLine.push_back(line);
  }
  for (const Ref<GameObject>& point : m_lisNetPoint) point->SetActive(false);
  for (const Ref<LineRenderer>& line : m_lisNetLine) line->gameObject->SetActive(false);
  m_netBody->SetActive(false);
}

bool ZQ_SkillLightingNet::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  return CollideAndReport({.ignoresPowerRooms = true, .endsAtRelatedFish = true});
}

bool ZQ_SkillLightingNet::JudgeDestroy() {
  REPLACEABLE(this);
  if (m_iNetStatus != HAVE_COLLISION) return false;
  // Tested before the count goes up, so the chain is drawn once, at the first step after the
  // collision; the tenth step ends the net.
  if (m_iCollisionUpdate == 0) ShowLighting();
  return ++m_iCollisionUpdate >= MAX_WAIT_DESTORY_TIME;
}

// The lightning jumps over a fish that is gone.
void ZQ_SkillLightingNet::ShowLighting() {
  REPLACEABLE(this);
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  std::optional<Vec3> last;
  // A chain shorter than the list leaves the other points hidden, as GetNetFish finds nothing for
  // them.
  for (size_t i = 0; i < m_lisNetPoint.size(); ++i) {
    const Ref<IFishEntity> fish = GetNetFish(i);
    if (!fish) continue;
    const Vec3 place = Sights::Carry(Sights::AimPointOn(*fish), *driver.m_fishCamera, *driver.m_gunCamera);
    GameObject& point = *m_lisNetPoint[i];
    point.SetPosition({place.x, ZQ_GunContain::kGunHeight, place.z});
    point.SetActive(true);
    if (last) {
      // Line i - 1 ends at point i but starts at the last fish found: with fish 1 gone, the line
      // at index 1 runs from point 0 to point 2. Its second end is relative to its own place,
      // hence the difference.
      LineRenderer& line = *m_lisNetLine.at(i - 1);
      line.gameObject->SetLocalPosition(*last);
      line.SetPosition(1, point.LocalPosition() - *last);
      line.gameObject->SetActive(true);
    }
    last = point.LocalPosition();
  }
  m_netBody->SetActive(true);
  if (m_bSelf) PlaySound("shot_lighting");
}

Ref<IFishEntity> ZQ_SkillLightingNet::GetNetFish(int iIndex) const {
  REPLACEABLE(this, iIndex);
  if (iIndex < 0 || iIndex >= std::ssize(m_lisFishMainId)) return nullptr;
  return ZQ_FishContain::m_instance->FindFish(m_lisFishMainId[iIndex], m_lisFishSubId.at(iIndex));
}
