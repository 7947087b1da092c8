#pragma once

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

struct AreaBlast;

// The electric eel. From its death on, lightning runs to the fish around it.
class ZQ_NumbFishNew : public ZQ_SpecialAnimatedFish {
 public:
  static inline const std::string shandianlianPath = "shandianlian_prefab";
  static inline const std::string targetPointPath = "targetPoint_prefab";
  static constexpr float LengthOfTheLightning = 4;  // of a chain that isn't scaled

  int m_iDeadAnimeTimeOffset = 60;
  Ref<ClipPlayer> eff_27;
  int m_iRadius = 1000;  // pixels of a screen that is 1200 wide
  int m_iMaxElectricNum = 15;
  std::vector<Ref<GameObject>> LightningReclaimList;
  std::vector<Ref<GameObject>> LightningBallReclaimList;
  bool m_bHasShowEff = false;
  Ref<GameObject> effContain;
  Ref<GameObject> numbfishBone;  // where every chain starts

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
  void ElectrocuteOtherFish();
  void OnlyPlayEffect();
  void ShowEffect(const std::vector<Vec3>& positions);
  void ShowElectrocuteEff(Vec3 targetPos);
  void ReclaimElectrocuteEff();

 private:
  AreaBlast Discharge() const;
  void ShowEffectSoon(const std::vector<Ref<IFishEntity>>& victims);
};

// An older one. It twitches until the server's answer has come, and the shots draw its lightning.
class ZQ_NumbFish : public ZQ_FishBase {
 public:
  int m_iRadius = 1000;  // pixels of a screen that is 1200 wide
  int m_iMaxElectricNum = 15;
  int m_iElectricAniTime = 30;  // steps of twitching, before and after the answer
  int m_iLeaveTime = 60;        // for which it waits longer for one
  bool m_bIsAlreadyElectric = false;
  int m_iNumFishNum = 0;  // of its lightning

  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void SpasticityUpdate() override;
  void DeadUpdate() override;
  void Electric();
  void StopSpasticity(int iNumFishNum, bool bIsDeadNow);
};
