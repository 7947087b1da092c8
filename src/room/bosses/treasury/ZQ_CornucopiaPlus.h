#pragma once

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

// The pot of gold. It has no blasts: with its death, every client adds the whole prize to the killer's gold. It then
// grows stage by stage while the score panel counts the prize up in equal parts, and the counter follows when it has
// burst.
class ZQ_CornucopiaPlus : public ZQ_DeathEffectFish {
 public:
  int m_iApeareTime1 = 20;
  int m_iDurationTime1 = 55;  // of a stage, in steps
  Vec3 _centerPosition{0, -100, 0};
  float _centerDistance = 100;        // glided in a second
  Ref<GameObject> _performObj;        // the pot that performs
  std::vector<int64_t> _performGold;  // shown after each stage
  Ref<GameObject> _EffStandby0;
  Ref<GameObject> _EffStandby1;
  float _initScale = 1.1f;
  Tween _seq;
  uint8_t addCounts = 12;  // payments that pop up in a stage

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void SetTimeFrame() override;
  void FinishEff() override;
  void ToCenter() override;
  void PlayDead() override;
  void PlayLoopEff(int index) override;
  void PlayFinalEff() override;
  bool ShowSpecialUI() override;
  bool UIMaskFadeAnimation() override;

  void InitEffObj();
  void HideEff();
  void InitPerform();
  void ResetScale();
  void HidePerformEff();
  void PerformPlayAnimation(const std::string& name, float speed, bool play);
  void SetPerformAnimationSpeed(const std::string& name, float speed);

 private:
  Ref<GameObject> Part(const std::string& path) const;
  void PutPotOnScreen();
  void Grow(int stage);
  void Burst();
  void PutPotAway();
  void ShowGold(int64_t total);
  int64_t Share() const { return m_iPerformGold / (m_iRandomBombCount + 1); }
};
