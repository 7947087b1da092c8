/*
 * Declares a skill boss that performs its death with its own body, together with the lengths and
 * blast delays, in steps, from which its timetable is built.
 */
#pragma once

#include "room/bosses/spirits/SkillBoss.h"

// The winged thunder warrior.
class ZQ_LeiZhenZi : public SkillBoss {
 public:
  Ref<GameObject> m_goRongjieModel;  // the copy that dissolves
  Ref<GameObject> m_normalModel;
  int m_iDurationTime1 = 60;
  int m_iDurationTime2 = 66;
  int m_iDurationTime3 = 51;
  int m_iBombTimeDelay1 = 55;
  int m_iBombTimeDelay2 = 60;
  // Longer than the 51 steps of the third skill, so this blast comes 24 steps after the skill is
  // over. The end of the show is therefore counted from the blast.
  int m_iBombTimeDelay3 = 75;
  int m_iWaitTime = 40;
  Ref<GameObject> eff_cloud;
  Ref<GameObject> eff_thunder;
  bool simulationDead = false;  // for trying the show: the A key then plays it

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  void SetTimeFrame() override;
  void FinishEff() override;
  void PlayFirstEff() override;
  void ToCenter() override;
  void PlayDead() override;
  void PlayLoopEff(int index) override;
  void PlayFinalEff() override;

  void SetDiss(bool flag);
  void SetOutlineMaterial(bool flag);
  void AutoPerform();

 private:
  Ref<GameObject> outline_;
};
