/*
 * Steps the nets of a room and opens new ones from the records that wait in `ZQ_GameContain`.
 * Finished nets go to idle lists by class, gun and level, and `AddNet` looks there before it makes
 * one. Stepping comes first, so a new net has its first `UpdateNet` in the next `Update`.
 */
#include "room/shots/ZQ_NetContain.h"

#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/shots/SilentNets.h"
#include "room/skills/shots/SkillNets.h"

namespace {

using Param = ZQ_GameGlobalParam;

std::shared_ptr<ZQ_NetBase> NewNet(Param::NetClassType netClass) {
  if (netClass == Param::NET_VIRTUAL) return std::make_shared<ZQ_VirtualNet>();
  if (netClass == Param::NET_GAIN_SKILL) return std::make_shared<ZQ_GainSkillNet>();
  if (netClass == Param::NET_HURT_SKILL) return std::make_shared<ZQ_HurtSkillNet>();
  if (netClass == Param::NET_LIGHTING_SKILL) return std::make_shared<ZQ_SkillLightingNet>();
  if (netClass == Param::NET_LASER_SKILL) return std::make_shared<ZQ_SkillLaserNet>();
  if (netClass == Param::NET_STORM_SKILL) return std::make_shared<ZQ_SkillStormNet>();
  // Any class not named above gets the plain net, which reports its fish.
  return std::make_shared<ZQ_NetBase>();
}

}  // namespace

ZQ_NetContain::ZQ_NetContain() : m_netContain(GameObject::Create("netContain")) { REPLACEABLE(this); }

void ZQ_NetContain::Init() { REPLACEABLE(this); }

void ZQ_NetContain::Update() {
  REPLACEABLE(this);
  m_dicIdleNets.StepAndCollect(m_lisNets, [](ZQ_NetBase& net) -> std::optional<int> {
    net.UpdateNet();
    if (net.GetNetStatus() != ZQ_NetBase::DESTROY) return std::nullopt;
    // These are the values from the net's first use, and they match the record it was made for, so
    // `AddNet` finds it under the same key.
    return GetNetIdleKey(net.GetNetClassType(), net.GetGunID(), net.GetNetLevel());
  });

  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  // Takes records until none is left. Each goes back only after `AddNet` has copied what it needs,
  // since it may then be filled anew.
  while (const std::shared_ptr<NetGeneralInfo> record = driver.GetNetGeneral()) {
    AddNet(*record);
    driver.ReturnNetGeneral(record);
  }
}

void ZQ_NetContain::AddNet(const NetGeneralInfo& netGeneral) {
  REPLACEABLE(this, netGeneral);
  std::shared_ptr<ZQ_NetBase> net =
      m_dicIdleNets.Take(GetNetIdleKey(netGeneral.netClassType, netGeneral.iGunID, netGeneral.iShotLevel));
  if (!net) net = NewNet(netGeneral.netClassType);
  net->SetNetInfo(netGeneral, *m_netContain);
  m_lisNets.push_back(net);
}

int ZQ_NetContain::GetNetIdleKey(Param::NetClassType classType, int iGunID, int iNetLevel) {
  REPLACEABLE(classType, iGunID, iNetLevel);
  return WeaponIdleKey(classType, iGunID, iNetLevel);
}
