#pragma once

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"
#include "room/fish/hits/AreaBlast.h"

// A special fish whose single blast is paid at the end of its death, on the small score panel of the killer's seat.
class PaidByBlastFish : public ZQ_SpecialAnimatedFish {
 public:
  void ShowSmallPanelAddGold();

 protected:
  bool IsFishKilledBySelf() const;
  // What its victims have been worth.
  int64_t Payout() const;
  // Shows it once the server has told what the blast has killed.
  void PayWhenTold();
  // Around the middle of the table.
  AreaBlast BlastOf(int radius) const;

 private:
  Routine AwaitAnswer();
};

// The giant whale, who swallows whatever swims.
class ZQ_GiantWhale : public PaidByBlastFish {
 public:
  static inline const std::string EFF_PATH = "171_1_prefab";
  static inline const std::string EFF_UI_PATH = "ZQ_ui_171_1_prefab";

  Bytes m_lisFishToBeKilled;  // the request of its blast, which names those who were in reach as it died
  int m_iDelayDeadFrames = 100;
  Ref<GameObject> m_deadEff;
  Ref<GameObject> m_deadUIEff;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void Init();
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void HandleRealDead() override;
  void DeadUpdate() override;
  void Destory() override;
  Bytes SaveBombFishInfo();
  // The two ends of the swallowing: the killer's, and everyone else's.
  void SendBombFishRequest();
  void Reset();

 private:
  void ShowSwallowing();
  void Swallow();
  void ClearRoom();
};

// The needle that calms the sea. It falls into the middle of the table.
class ZQ_DingHaiShenZhen : public PaidByBlastFish {
 public:
  int m_iDelayDeadFrames = 20;
  int m_iRadius = 500;  // pixels of a screen that is 1200 wide
  Ref<GameObject> model;
  Ref<GameObject> eff_dead_boom;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void Init();
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void HandleRealDead() override;
  void DeadUpdate() override;
  void SerialExplosion();
};
