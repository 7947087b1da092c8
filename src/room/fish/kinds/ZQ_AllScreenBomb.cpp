/*
 * Plays the death of a fish that explodes, driven by one step counter. Once the fish is dead, each
 * DeadUpdate step advances the counter: first the effect appears beside the body, then the body is
 * hidden and the blast strikes, and later the fish is destroyed. The position noted in HandleDead
 * decides at the blast whether this client strikes.
 */
#include "room/fish/kinds/ZQ_AllScreenBomb.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/FishMetaInfo.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/hits/AreaBlast.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_AllScreenBomb>(), {29, 529});

constexpr int kEffectLead = 41;  // steps for which the effect builds up before the blast
constexpr int kMostVictims = 20;
constexpr const char* kBlastKey = "eff_dead_29_prefab";

}  // namespace

bool ZQ_AllScreenBomb::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  return ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj);
}

void ZQ_AllScreenBomb::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_FishBase::HandleDead(bMan, iExtraMoney);
  // After a delayed death the table's last kill may be someone else's.
  m_iDeadPos = m_iLastPos;
}

// With 100 death steps the effect starts at step 59, the blast comes at 100 and the end at 150.
// With 41 steps or fewer the effect's step is never reached, but the blast still comes, at step 1
// at the earliest.
void ZQ_AllScreenBomb::DeadUpdate() {
  REPLACEABLE(this);
  const int step = ++m_iCurDeadTime;
  const int blast = std::max(DeathSteps(), 1);
  // The end is tested first, so m_iExplosionEffTime must be above 0 or the blast would be skipped.
  if (step >= blast + m_iExplosionEffTime) {
    m_fishStatus = FISH_DESTROY_STATUS;
    Destory();
  } else if (step == blast - kEffectLead) {
    ShowBlast();
  } else if (step == blast) {
    m_pFishBodyInfo->SetActive(false);
    Explosion();
  }
}

void ZQ_AllScreenBomb::ShowBlast() {
  if (!AssetsUtil::ContainsKey(kBlastKey)) return;
  // Its parent is the body's parent, so hiding the body at the blast leaves the effect showing.
  m_explsionObj = life.Own(AssetsUtil::Instantiate(kBlastKey, m_pFishBodyInfo->Parent()));
  if (!m_explsionObj) return;
  m_explsionObj->SetLayerOfTree(m_pFishBodyInfo->layer);
  m_explsionObj->SetLocalPosition(m_pFishBodyInfo->LocalPosition());
  m_explsionObj->SetActive(true);
}

void ZQ_AllScreenBomb::Explosion() {
  REPLACEABLE(this);
  PlaySound("fishdead_29");
  // The sound has played by now whoever made the kill; the strike is for the killer's own client.
  if (!myPlay || m_iDeadPos != myPlay->m_iTableNumExtra) return;
  const Vec2 centre = ZQ_GameContain::Instance()->m_fishCamera->WorldToScreenPoint(m_pFishBodyInfo->Position());
  AreaBlast{.centre = centre, .radius = m_iRadius, .most = kMostVictims}.Strike(m_iMainID, m_iSubID);
}

void ZQ_AllScreenBomb::Destory() {
  REPLACEABLE(this);
  life.Free(m_explsionObj);
  ZQ_FishBase::Destory();
}
