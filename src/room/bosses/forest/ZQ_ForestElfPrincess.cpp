/*
 * Hides the body of fish type 670 at her death and shows it again in SetFishInfo, which also picks
 * out the trail that HandleDead has to clear.
 */
#include "room/bosses/forest/ZQ_ForestElfPrincess.h"

#include "data/FishMetaInfo.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/Renderer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishEffControl.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ForestElfPrincess>(), {670});

constexpr int kDeathSteps = 50;

}  // namespace

bool ZQ_ForestElfPrincess::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_StandbyEffFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  trailEff = nullptr;
  // Takes the first death effect that carries a trail. Without an effect control the loop runs
  // over an empty list and trailEff stays null.
  for (const Ref<GameObject>& effect : m_effControl ? m_effControl->lisDeadEff : std::vector<Ref<GameObject>>()) {
    if (effect && !trailEff) trailEff = effect->Get<TrailRenderer>();
  }
  ShowRenderer(m_fishRender, true);
  return true;
}

// Else the trail would run from where she died last time.
void ZQ_ForestElfPrincess::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  if (trailEff) trailEff->Clear();
  ZQ_StandbyEffFish::HandleDead(bMan, iExtraMoney);
  ShowRenderer(m_fishRender, false);
  // Set after the base's HandleDead, so that 50 steps stand for this fish type whatever the base
  // may have written there.
  m_iTotalDeadTimes[m_iFishType] = kDeathSteps;
}

// Her effects stay on while she swims.
void ZQ_ForestElfPrincess::OnPlaySwimAnim() { REPLACEABLE(this); }

void ZQ_ForestElfPrincess::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  SetStandbyEffShow(false);
  ZQ_StandbyEffFish::OnPlayStandbyAnim();
}
