#pragma once

#include <array>

#include "room/backgrounds/DeepBackGroundManager.h"

class Camera;
class ClipPlayer;
class PrefabLightmapData;
class ZQ_FishBase;

// The factory: hall A (view 0) with its elevator, and hall B (view 1) of the robot boss. A fake robot plays the boss's
// entry and its leaving; the real one only stands in between. The `m_iDelay` fields are countdowns of logic steps.
class ZQ_MachineRoomBGManager : public DeepBackGroundManager {
 public:
  Ref<GameObject> m_bgA;
  Ref<GameObject> m_bgB;
  std::array<Vec3, 2> m_vCameraPos{Vec3(0, -75, -4), Vec3(0.365f, -86.945f, -7.0775f)};
  std::array<Vec3, 2> m_fCameraAngle{Vec3(50, 2.5f, 0.1f), Vec3(0)};
  std::array<float, 2> m_fCameraView{35, 35};
  Ref<ClipPlayer> m_cameraAni;  // the three-camera's
  Ref<ClipPlayer> fishMainCameraAni;
  std::array<Ref<PrefabLightmapData>, 2> m_lightMapScript;
  int m_iCurViewState = 0;
  int m_iDelayFuncTime = 0;  // until hall A returns
  int m_iDelayCameraTime = 0;
  int m_iDelaySwitchBg = 0;
  int m_iDelaySwitchFake = 0;
  int m_iDelayAppearEff = 0;
  int m_iDelaySwitchCamera = 0;
  int m_iDelaySmoke = 0;
  int m_iDelayLeavingAnim = 0;
  Ref<GameObject> robotFake;
  Ref<GameObject> bossEnterEff;
  Ref<GameObject> fakeBossAnime;
  Ref<GameObject> pipeRedEff;
  Ref<GameObject> bdEff;
  Ref<GameObject> sparkEff;
  Ref<GameObject> spinEff;
  Ref<GameObject> redScreenEff;
  Ref<GameObject> battery1;
  Ref<GameObject> battery2;
  Ref<GameObject> battery3;
  Ref<GameObject> battery4;
  int m_iDelayBatteryCharge = 0;
  int m_iBatteryCounter = 0;  // lights shown so far
  bool m_bBatteryChargeComplete = false;
  bool m_bIsFirstInit = true;
  bool m_bEnterAfterBossShowUp = false;  // the player joined while the boss was there
  Ref<ZQ_FishBase> robotFishBody;        // the real boss, which enters itself here

  void OnInit() override;
  void OnAdjustCamera() override;
  void LogicUpdate() override;
  void OnQualityChange(QualityLevel targetLevel) override;

  // 0 leaves the boss's view; any other starts the entry show.
  void ChangeCameraView(int iType);
  // Back to view 0 at once.
  void SetCameraView();
  // Takes a view without a show.
  void SetBG(int state);
  void BossLeave();
  void BossLeaveReset();
  // The gun camera for type 0, else none.
  Ref<Camera> GetCamera(int cameraType);

  void FindAndResetBatteryEffect(bool isFirstInit);
  void BossEnterEffect();
  void ChangeBg();
  void ResetEffect();
  void ResetElevator();

 private:
  void MakeEntryEffect();
  void MakeHalls();
  void MakeHallB();
  void MakeRedScreen();
  std::array<Ref<GameObject>*, 4> Batteries() { return {&battery1, &battery2, &battery3, &battery4}; }

  void BeginEntryShow();
  void RaiseFakeRobot();
  void SwingCameras();
  void MoveBossCameras(const char* clip);
  void CountToHallB();
  void HandOverToBoss();
  // True in the step in which the count-up ends.
  bool ChargeBatteries();
  void CountLeavingShow();
};
