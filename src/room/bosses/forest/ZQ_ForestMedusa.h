#pragma once

#include "room/bosses/standby/ZQ_StandbyEffFish.h"

// The medusa of the forest. Her last look turns the fish around her to stone, and only then does she die.
class ZQ_ForestMedusa : public ZQ_StandbyEffFish {
 public:
  int m_iRadius = 3000;  // pixels of a screen that is 1200 wide
  int m_iMaxElectricNum = 20;
  // Steps
  int m_iBeginAniTime = 32;           // until she has raised her head
  int m_iElectricTime = 60;           // of her look
  int m_iLeaveTime = 60;              // for which she waits longer for the server's answer
  bool m_bIsAlreadyElectric = false;  // there was one, or there will be none

  enum Eye : int { kOff, kOpens, kStrikes, kCloses };
  int m_iDeadEffTimeCount = 0;  // steps
  int m_iDeadEffStatus = kOff;

  std::vector<Vec3> m_lisTargetPos;
  std::vector<Ref<GameObject>> m_lisElectricLine;
  std::vector<Ref<GameObject>> m_lisElectricEnd;
  Ref<GameObject> electricPos;  // where the lightning starts
  Ref<GameObject> m_effSpecialDead;
  Ref<GameObject> m_effDeadPart01;
  Ref<GameObject> m_effDeadPart02;
  Ref<GameObject> m_effDeadPart03;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void SpasticityUpdate() override;
  void Electric();
  // The server has told what her look has killed.
  void InitElectricTarget();
  void StopSpasticity(bool bIsDeadNow);
  void ShowDeadEff();
  void AddElectric(Vec3 targetPos);
  void ClearElectric();

 private:
  void ShowEye(int eye) const;
  void CountEyeSteps();
};
