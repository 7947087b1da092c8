#pragma once

#include "room/bosses/floating/ZQ_HealthFloatFish.h"

class Renderer;

// The puffer king. At its death its skin is gone at once, and bursts of effects play along its bones.
class ZQ_PufferKing : public ZQ_HealthFloatFish {
 public:
  int m_iDeadAnimeTimeOffset = 0;
  Ref<GameObject> eff_5_Bone001_dead;
  Ref<GameObject> eff_Bone005_dead;
  Ref<GameObject> eff_5_Bone001_ct;  // while it lives
  Ref<Renderer> fish_render;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  Ref<GameObject> GetStandbyEff() override;
  Ref<GameObject> GetDeadEff() override;
  Ref<GameObject> GetSwimEff() override;
  void SetStandbyEffShow(bool bShow) override;
  void SetDeadEffShow(bool bShow) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;

  void Init();
  void GetOtherEff();
  void PlayOtherDeadEff();

 private:
  void FindPart(Ref<GameObject>& part, const std::string& path);
  void ShowSkin(bool shown);
};
