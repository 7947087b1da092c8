/*
 * Ties effects to the phases of a standby fish: standby effects follow the clip, and death swaps
 * the swim and standby effects for the dead ones until HandleRealDead. One subclass also hides its
 * body at death and clears old trails when a life begins, and another changes its speed with the
 * phase. Each override calls its parent's version where it builds on it, so the order within a
 * method matters.
 */
#include "room/bosses/standby/ZQ_StandbyEffFish.h"

#include "data/FishMetaInfo.h"
#include "engine/draw/LineRenderer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "models/room/FishTypes.h"
#include "room/fish/ZQ_FishEffControl.h"

namespace {

const FishMetaInfo kWithEffects(std::type_identity<ZQ_StandbyEffFish>(), {1501, 1502, 1503, 1504, 656, 604, 630, 1571,
                                                                          1572, 1573, 1574, 15171, 1512, 1513, 1514});
const FishMetaInfo kVanishing(std::type_identity<ZQ_StandbyDisAppearEffFish>(), {683, 605});
const FishMetaInfo kQuick(std::type_identity<ZQ_StandbyEffFishNew>(), {1004, 1030, 1083});

constexpr int kWithFixedDeath = FishTypes::g_iForestBoneDragon;
constexpr int kFixedDeathSteps = 50;
constexpr int kWithTrails = FishTypes::g_iForestUnicorn;
// ChangeSpeed takes a divisor: 0.5 makes the clip run at 1 / 0.5 = 2 times its speed.
constexpr float kDivisorOfDoubleSpeed = 0.5f;

}  // namespace

bool ZQ_StandbyEffFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_StandbyFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // Needs the body that the base has just set up, so it comes after the base has accepted the
  // fish.
  FindEffectsOf(*m_pFishBodyInfo);
  return true;
}

void ZQ_StandbyEffFish::OnPlaySwimAnim() {
  REPLACEABLE(this);
  SetStandbyEffShow(false);
}

void ZQ_StandbyEffFish::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  ZQ_StandbyFish::OnPlayStandbyAnim();
  SetStandbyEffShow(true);
}

void ZQ_StandbyEffFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_StandbyFish::HandleDead(bMan, iExtraMoney);
  SetStandbyEffShow(false);
  SetSwimEffShow(false);
  SetDeadEffShow(true);
  // Written after the base has handled the death, so that the fixed length stands over one set
  // there.
  if (m_iFishType == kWithFixedDeath) m_iTotalDeadTimes[m_iFishType] = kFixedDeathSteps;
}

void ZQ_StandbyEffFish::HandleRealDead() {
  REPLACEABLE(this);
  ZQ_StandbyFish::HandleRealDead();
  SetDeadEffShow(false);
}

bool ZQ_StandbyDisAppearEffFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_StandbyEffFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // The last death switched the renderer off, so a reused fish would stay invisible without this.
  ShowRenderer(m_fishRender, true);
  bTrailEffInit = false;
  return true;
}

// Else a trail would run from where the body was parked to the start of its track.
void ZQ_StandbyDisAppearEffFish::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_StandbyEffFish::NormalUpdate();
  // The flag is raised on the first update of a life whatever the type, so the trails are cleared
  // once and can then grow. It runs after the base update, when the body has left its parking
  // place.
  if (std::exchange(bTrailEffInit, true) || m_iFishType != kWithTrails || !m_effControl) return;
  for (const Ref<GameObject>& effect : m_effControl->lisSwimEff) {
    if (const auto trail = effect ? effect->Get<TrailRenderer>() : nullptr) trail->Clear();
  }
}

void ZQ_StandbyDisAppearEffFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_StandbyEffFish::HandleDead(bMan, iExtraMoney);
  // Only the renderer goes off and not the object, which leaves the dead effects in view.
  ShowRenderer(m_fishRender, false);
}

void ZQ_StandbyEffFishNew::OnPlaySwimAnim() {
  REPLACEABLE(this);
  ZQ_StandbyEffFish::OnPlaySwimAnim();
  // Undoes the double speed of the standby phase, which would otherwise carry over into swimming.
  ChangeSpeed(1);
}

void ZQ_StandbyEffFishNew::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  ZQ_StandbyEffFish::OnPlayStandbyAnim();
  ChangeSpeed(kDivisorOfDoubleSpeed);
}
