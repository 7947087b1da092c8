/*
 * Turns waiting throw records into weapons and steps them until they are done. Update first
 * empties the queue of ZQ_GameContain, then steps the weapons, and those that report DESTROY go to
 * the idle lists under their kind. AddSupport takes a weapon of that kind from there before it
 * makes a new one. A nuke stays outside this cycle, as its effect removes itself.
 */
#include "room/skills/support/ZQ_SupportContain.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "room/ZQ_GameContain.h"
#include "room/skills/support/ZQ_SupportBullet.h"
#include "room/skills/support/ZQ_SupportGuard.h"

namespace {

using Param = ZQ_GameGlobalParam;

constexpr double kNukeShowSeconds = 5;

std::shared_ptr<ZQ_SupportBase> NewWeapon(Param::SupportClassType kind) {
  if (kind == Param::SUPPORT_BULLET) return std::make_shared<ZQ_SupportBullet>();
  if (kind == Param::SUPPORT_GUARD) return std::make_shared<ZQ_SupportGuard>();
  return nullptr;
}

}  // namespace

ZQ_SupportContain::ZQ_SupportContain() : m_supportContain(GameObject::Create("supportContain")) { REPLACEABLE(this); }

void ZQ_SupportContain::Update() {
  REPLACEABLE(this);
  while (const auto record = ZQ_GameContain::Instance()->GetSupportGeneralInfo()) AddSupport(*record);
  // A weapon added just above takes its first step in this same pass.
  m_dicIdleSupports.StepAndCollect(m_lisSupports, [](ZQ_SupportBase& weapon) -> std::optional<int> {
    weapon.Update();
    if (weapon.GetStatus() != ZQ_SupportBase::DESTROY) return std::nullopt;
    // This is the kind the weapon got from its throw record, and so the key by which AddSupport
    // looks for it again.
    return weapon.GetClassType();
  });
}

void ZQ_SupportContain::AddSupport(const SupportGeneralInfo& supportGeneralInfo) {
  REPLACEABLE(this, supportGeneralInfo);
  const Param::SupportClassType kind = supportGeneralInfo.supportType;
  if (kind == Param::SUPPORT_NUCLEAR) return ShowNuke(supportGeneralInfo.position);
  std::shared_ptr<ZQ_SupportBase> weapon = m_dicIdleSupports.Take(kind);
  if (!weapon) weapon = NewWeapon(kind);
  if (!weapon) return Log::Warning("There is no support weapon of kind {}", static_cast<int>(kind));

  weapon->SetSupportInfo(supportGeneralInfo, *m_supportContain);
  // Must follow SetSupportInfo, which fetches the objects whose layer is set here.
  if (!ZQ_GlobalData::Is3DRoom()) weapon->SetBodyLayer(LayerNamed("GameGun"));
  // A weapon that gave up during SetSupportInfo is added too, and the next step collects it for
  // reuse.
  m_lisSupports.push_back(weapon);
}

// The nuke needs no weapon, since the server chooses its victims by itself.
void ZQ_SupportContain::ShowNuke(Vec3 target) {
  const Ref<GameObject> blast = AssetsUtil::Instantiate("eff_prop_368_attack_prefab", m_supportContain);
  blast->SetLocalPosition(target);
  blast->SetActive(true);
  blast->DestroyAfter(kNukeShowSeconds);
  PlaySound("prop_368_center");
}

void ZQ_SupportContain::Dispose() {
  REPLACEABLE(this);
  m_lisSupports.clear();
  m_dicIdleSupports = {};
}
