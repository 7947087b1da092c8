/*
 * Plays the goblin's death as a fuse and a blast, timed by the steps that DeadUpdate counts. With
 * the default times the killer's banner comes at step 40, the body goes at 60, the bomb bursts at
 * 80 and the fish is destroyed at 100. The blast is seen and heard whoever the killer is, but the
 * striking is left to the killer's own client.
 */
#include "room/bosses/forest/ZQ_ForestGlobinBomb.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/bosses/PhaseEffects.h"
#include "room/bosses/forest/ZQ_GlobinPanel.h"
#include "room/fish/hits/AreaBlast.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ForestGlobinBomb>(), {629});

constexpr int kBodyVanishes = 60;  // steps into his death
constexpr int kMostVictims = 20;

}  // namespace

bool ZQ_ForestGlobinBomb::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_body = m_pFishBodyInfo->Find(std::to_string(m_iFishType));
  m_boomEff = m_pFishBodyInfo->Find("eff_standby");
  ShowEffect(m_body, true);
  ShowEffect(m_boomEff, false);
  return true;
}

void ZQ_ForestGlobinBomb::DeadUpdate() {
  REPLACEABLE(this);
  const int step = ++m_iCurDeadTime, blast = DEAD_ANI_TIME + TRIGGER_EFF_TIME;
  if (step == DEAD_ANI_TIME && IsKilledByMe()) ZQ_UIMediator::Instance()->GlobinPanel()->Display(0);
  if (step == kBodyVanishes) ShowEffect(m_body, false);
  if (step == blast) {
    ShowEffect(m_boomEff, true);
    Explosion();
  }
  if (step < blast + BOMB_EFF_TIME) return;
  m_fishStatus = FISH_DESTROY_STATUS;
  // Shown again before the object is given up, since step 60 hid it.
  ShowEffect(m_body, true);
  Destory();
}

void ZQ_ForestGlobinBomb::Explosion() {
  REPLACEABLE(this);
  PlaySound("fishdead_29");
  if (!IsKilledByMe()) return;
  // Chosen anew at each blast, so a radius set from outside beforehand has no effect.
  m_iRadius = ZQ_GlobalData::Is3DRoom() ? 3000 : 1000;
  const AreaBlast blast{
      .centre = ZQ_GameContain::Instance()->m_fishCamera->WorldToScreenPoint(m_pFishBodyInfo->Position()),
      .radius = m_iRadius,
      .most = kMostVictims};
  blast.Strike(m_iMainID, m_iSubID);
}
