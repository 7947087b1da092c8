#pragma once

#include <array>

#include "room/bosses/RoomBoss.h"

// The factory's robot. Its room plays its arrival and its leaving with a double; in between it stands there itself,
// while the battery on its chest runs down. Whoever kills it has its bombs to defuse (`ZQ_BombDisposalPanelNew`).
class ZQ_RobotFish : public RoomBoss {
 public:
  static inline const std::string SHOW_BOMBDISPOSAL_PANEL = "showBombDisposalPanel";
  static inline const std::string ROBOT_FISH_COMING = "robotFishComing";  // with a `Stage`

  enum Stage { kComes = 1, kHasGone, kLeaves, kIsThereAlready = 5, kIsAnnounced };

  Ref<GameObject> standByEff0, standByEff1, standByEff3;
  Ref<GameObject> deadEff;
  Ref<GameObject> ctEff;
  Ref<GameObject> batteryEff;
  // The cells, in the order in which they go out. The child "g" of each is the colour of a full one.
  Ref<GameObject> batteryA, batteryB, batteryC, batteryD;
  Ref<GameObject> m_pAutoFirePos0, m_pAutoFirePos1, m_pAutoFirePos2;
  // Countdowns, in steps
  int m_iDelayScreenEff = 0;
  int m_iDelayBgChange = 0;
  int m_iDelayFishOutBoard = 0;
  int m_iDelayOutBoardBg = 0;
  bool m_bFindBatteryObj = false;
  int m_iBatteryCounter = 0;
  int m_iBatteryDuration = 0;   // of a cell
  int m_iCurBatteryIndex = 0;   // the cell that goes out next
  int m_iBossEnterTimes = 260;  // steps of its stay that its arrival takes
  bool m_bEnterRoomAfterBossShowUp = false;
  bool m_bShowUpComplete = false;  // and even after its arrival
  int m_iSwimSoundCounter = 0;
  bool m_bWaitForLeave = false;  // no clip is played any more
  int m_iHitCounter = 0;
  int m_iIdleSpeakCounter = 1;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  bool GenerateFishModel() override;
  void InitAutoFire() override;
  void EnterScreenUpdate() override;
  void NormalUpdate() override;
  void animationUpdate() override;
  void HandleHit() override;
  void FishOutBoardUpdate() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  void HandleRealDead() override;
  void Destory() override;

  void SendReferenceToRoomBackgroundManager(ZQ_RobotFish& robot) const;
  // The room has shown its arrival.
  void SetSwim(int counter);
  void HandleFishTideLeave(ZQ_RobotFish& robot) const;
  void PlayAnim(const std::string& clip);
  void BatteryDry();
  void ResetBatteryColor();
  void HideAllEff();

 private:
  void StartToLeave() override;
  void FindParts();
  void ShowParts();
  void JoinStay();
  bool FindBattery();
  std::array<Ref<GameObject>, 4> Cells() const { return {batteryA, batteryB, batteryC, batteryD}; }
  void PutOut(int cell);
  void PutOutSpentCells();
  void RunBatteryDown();
  void HumWhileSwimming();
  void Cry(const std::string& key);
  void ShowTideOfRoom() const;
};
