#pragma once

#include "room/bosses/spirits/SkillBoss.h"

// The fox spirit. A model of her own performs her death, while the body that was shot is hidden.
class ZQ_Daji : public SkillBoss {
 public:
  int m_iDurationTime1 = 61;
  int m_iDurationTime2 = 65;
  int m_iDurationTime3 = 85;
  int m_iBombTimeDelay1 = 55;
  int m_iBombTimeDelay2 = 50;
  int m_iBombTimeDelay3 = 60;
  int m_iWaitTime = 30;
  Ref<ClipPlayer> m_aniEffFishDead;
  Ref<GameObject> m_goRongjieModel;  // the copy that dissolves
  Ref<GameObject> m_goNormalModel;
  Ref<GameObject> m_goMeimaoModel;
  Ref<GameObject> m_goEffPrefab;  // the model that performs
  Ref<GameObject> m_goDajiEff;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void PlayDeadAni() override;
  void SetTimeFrame() override;
  void FinishEff() override;
  void PlayFirstEff() override;
  void ToCenter() override;
  void PlayLoopEff(int i) override;
  void PlayFinalEff() override;
  void OnSpecialBossComePanelShow() override;

  void PlayAnim(const std::string& animName, const std::string& nextAnim);
  void ShowRongjie(bool show);
  void PlaySkill3Eff();
  void PlayType1Audio();
  void PlayDeadAudio();
};
