/*
 * Ties three bird and tiger classes to their fish types and gives each its own death effects.
 * SetFishInfo lets the base set the fish up first, because the effects are looked up on
 * m_pFishBodyInfo, and keeps the references until HandleDead shows them after the base's own
 * handling.
 */
#include "room/bosses/eggs/FireBirds.h"

#include "data/FishMetaInfo.h"
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "room/bosses/PhaseEffects.h"

namespace {

const FishMetaInfo kGreenBird(std::type_identity<ZQ_GreenBird>(), {642});
const FishMetaInfo kRedBird(std::type_identity<ZQ_RedBird>(), {663});
const FishMetaInfo kFlyTiger(std::type_identity<ZQ_FlyTiger>(), {519, 619});

}  // namespace

bool ZQ_GreenBird::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // The forest room overrides the default flag, so a bird there looks up its effect whatever the
  // flag held. Elsewhere a bird with the flag set leaves eff_obj untouched.
  if (ZQ_GlobalData::m_serverRoomType == ROOM_FOREST) m_bUseDefault = false;
  if (!m_bUseDefault) eff_obj = HiddenEffect(*m_pFishBodyInfo, NameOfEffect());
  return true;
}

void ZQ_GreenBird::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_FishBase::HandleDead(bMan, iExtraMoney);
  ShowEffect(eff_obj, true);
}

bool ZQ_FlyTiger::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  dead1 = HiddenEffect(*m_pFishBodyInfo, "eff_yumao_R_DEAD");
  dead2 = HiddenEffect(*m_pFishBodyInfo, "eff_yumao_L_DEAD");
  return true;
}

void ZQ_FlyTiger::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_FishBase::HandleDead(bMan, iExtraMoney);
  ShowEffects({dead1, dead2}, true);
}
