/*
 * Sets up the fairy dragon's way, moves it along that way at each step, and hands its prize to the
 * turntable panel when it drops.
 */
#include "room/bosses/fairydragon/ZQ_FairyDragonFish.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/BossHabits.h"
#include "room/bosses/fairydragon/ZQ_FairyDragonTurntablePanel.h"
#include "room/fish/DepthPlace.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_FairyDragonFish>(), {1507});

}  // namespace

bool ZQ_FairyDragonFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_StandbyEffFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // These fields hide the base's fields of the same names, so the base would go on using its own
  // values without the copies. They must be made before BeginWay starts the track.
  ZQ_FishBase::arrStartPos = arrStartPos;
  ZQ_FishBase::arrEndPos = arrEndPos;
  ZQ_FishBase::arrRot = arrRot;
  ZQ_FishBase::m_fOneTrackFrame = m_fOneTrackFrame;
  return BeginWay(*this, m_fSpeed) || Refuse();
}

void ZQ_FairyDragonFish::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_StandbyEffFish::NormalUpdate();
  UpdateLocalTrack();
  PlaceAtDepthInFlatRoom(*this);
}

void ZQ_FairyDragonFish::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  bonus_endings::ShowAward(ZQ_UIMediator::Instance()->FairyDragonTurntablePanel(), iExtraMoney, m_iLastBetValue,
                           m_iDeadPos, m_iFishType);
  // The panel has taken over the whole extra money, so the base is given 0 and does not drop it a
  // second time.
  ZQ_StandbyEffFish::HandleDrop(0);
}

bool ZQ_FairyDragonFish::GetIfNeedDeadScaleEff() {
  REPLACEABLE(this);
  return false;
}
