/*
 * Runs the look of a floating boss through its life and its death. SetFishInfo finds the skin's
 * renderer and three bone effects in the model, shows the living one and hides the two for the
 * death. DeadUpdate then plays the death by counting steps, and puts the skin back on before
 * FinishDeath.
 */
#include "room/bosses/floating/ZQ_PufferKing.h"

#include "engine/draw/Renderer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"

bool ZQ_PufferKing::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_HealthFloatFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Init();
  return true;
}

void ZQ_PufferKing::Init() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  fish_render = m_pFishBodyInfo->Find<Renderer>("5/5");
  if (!fish_render) Log::Error("no renderer attached...");
  GetOtherEff();
}

void ZQ_PufferKing::FindPart(Ref<GameObject>& part, const std::string& path) {
  // A part that was found before is kept and costs no new search. The error names the last piece
  // of the path: 5/Bone001/eff_5_Bone001_ct is logged as eff_5_Bone001_ct.
  if (!part) part = m_pFishBodyInfo->Find(path);
  if (!part) Log::Error("{} not find", path.substr(path.rfind('/') + 1));
}

void ZQ_PufferKing::GetOtherEff() {
  REPLACEABLE(this);
  FindPart(eff_5_Bone001_dead, "5/Bone001/eff_5_Bone001_dead");
  FindPart(eff_Bone005_dead, "5/Bone024/Bone005/eff_Bone005_dead");
  FindPart(eff_5_Bone001_ct, "5/Bone001/eff_5_Bone001_ct");
  ShowEffects({eff_5_Bone001_dead, eff_Bone005_dead}, false);
  ShowEffect(eff_5_Bone001_ct, true);
}

Ref<GameObject> ZQ_PufferKing::GetSwimEff() {
  REPLACEABLE(this);
  return m_pFishBodyInfo->Find("eff_tx/eff_swim");
}

Ref<GameObject> ZQ_PufferKing::GetStandbyEff() {
  REPLACEABLE(this);
  return m_pFishBodyInfo->Find("eff_tx/eff_standby");
}

Ref<GameObject> ZQ_PufferKing::GetDeadEff() {
  REPLACEABLE(this);
  return m_pFishBodyInfo->Find("eff_4_Bone001_dead");
}

void ZQ_PufferKing::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  RestartEffect(m_effStandby, bShow);
}

void ZQ_PufferKing::SetDeadEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  RestartEffect(m_effDead, bShow);
  if (bShow) PlayOtherDeadEff();
}

void ZQ_PufferKing::PlayOtherDeadEff() {
  REPLACEABLE(this);
  RestartEffects({eff_5_Bone001_dead, eff_Bone005_dead});
}

void ZQ_PufferKing::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  SetStandbyEffShow(true);
}

void ZQ_PufferKing::OnPlaySwimAnim() {
  REPLACEABLE(this);
  SetSwimEffShow(true);
}

// Its effects wait for the first step of the death.
void ZQ_PufferKing::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  // Calls ZQ_SpecialAnimatedFish directly, so a HandleDead of ZQ_HealthFloatFish would be passed
  // over.
  ZQ_SpecialAnimatedFish::HandleDead(bMan, iExtraMoney);
}

void ZQ_PufferKing::ShowSkin(bool shown) {
  if (fish_render) fish_render->SetEnabled(shown);
}

void ZQ_PufferKing::DeadUpdate() {
  REPLACEABLE(this);
  if (++m_iCurDeadTime == 1) {
    SetDeadEffShow(true);
    ShowSkin(false);
  }
  // With an offset of 0 this falls on the same step as FinishDeath; an offset of 10 hides the body
  // ten steps earlier. The skin is enabled again under a body that is already inactive, so it
  // doesn't flash up now and isn't missing when the object is used again.
  if (m_iCurDeadTime >= DeathSteps() - m_iDeadAnimeTimeOffset) {
    m_pFishBodyInfo->SetActive(false);
    ShowSkin(true);
  }
  if (m_iCurDeadTime >= DeathSteps()) FinishDeath();
}
