/*
 * Collects the fish that have a shape to hit and shows this one list to shots, nets, supports and
 * lasers in turn.
 */
#include "room/fish/hits/ZQ_CollisionOperator.h"

#include "engine/reflect/Replaceable.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/shots/ZQ_NetBase.h"
#include "room/shots/ZQ_NetContain.h"
#include "room/shots/ZQ_ShotBase.h"
#include "room/shots/ZQ_ShotContain.h"
#include "room/skills/support/ZQ_SupportContain.h"

namespace {

// A weapon that is added meanwhile waits for the next pass.
void ShowFishTo(const auto& weapons, const std::vector<ZQ_IBumped*>& fish) {
  // Goes by index, because a weapon added during the pass may move the list's storage and break an
  // iterator.
  for (size_t i = 0, count = weapons.size(); i < count; ++i) weapons.at(i)->CollisionObject(fish);
}

}  // namespace

ZQ_CollisionOperator::ZQ_CollisionOperator(Ref<ZQ_ShotContain> shots, Ref<ZQ_FishContain> fish, Ref<ZQ_NetContain> nets,
                                           Ref<ZQ_SupportContain> supports)
    : m_shotContains(shots), m_fishContains(fish), m_netContains(nets), m_supportContains(supports) {
  listFishBases.reserve(LIST_FISH_BASES_COUNT);
}

void ZQ_CollisionOperator::UpdateCollisionOperate() {
  REPLACEABLE(this);
  // The pointers don't own the fish, so the list is built anew for every pass; clearing it keeps
  // the reserved room.
  listFishBases.clear();
  for (const Ref<IFishEntity>& fish : m_fishContains->m_lisFishs) {
    if (auto* target = dynamic_cast<ZQ_IBumped*>(fish.Get())) listFishBases.push_back(target);
  }
  ShowFishTo(m_shotContains->m_lisShots, listFishBases);
  ShowFishTo(m_netContains->m_lisNets, listFishBases);
  // The supports may be absent, while the other three containers must be there.
  if (m_supportContains) ShowFishTo(m_supportContains->m_lisSupports, listFishBases);
  m_shotContains->LaserBaseShotCollision(listFishBases);
}
