#pragma once

#include <array>

#include "room/backgrounds/DeepBackGroundManager.h"

class ClipPlayer;
class PrefabLightmapData;

// The ruined palace. View 0 is its court by day; for the boss, night falls and the cameras fly up to view 1.
class ZQ_RuinRoomBGManager : public DeepBackGroundManager {
 public:
  Ref<GameObject> m_bgDay;
  Ref<GameObject> m_bgNight;  // made when it is first needed
  std::array<Vec3, 2> m_vCameraPos{Vec3(0, -76.64f, -29.66f), Vec3(0, -82.8f, 1.6f)};
  std::array<float, 2> m_fCameraAngle{17.5f, 5};
  std::array<float, 2> m_fCameraView{20, 25};
  Ref<ClipPlayer> m_cameraAni;  // the three-camera's
  Ref<ClipPlayer> fishMainCameraAni;
  std::array<Ref<PrefabLightmapData>, 2> m_lightMapScript;
  std::array<Ref<GameObject>, 2> m_Volumes;
  int m_iCurViewState = 0;
  int m_iDelayFuncTime = 0;    // until the day returns
  int m_iDelayCameraTime = 0;  // until the cameras fly

  void OnInit() override;
  void OnAdjustCamera() override;
  void LogicUpdate() override;

  // The boss leaves with 0, and comes with any other.
  void ChangeCameraView(int iType);
  // For a player who joins while the boss is there.
  void SetCameraView();
  void ChangeBg();

 private:
  void TakeView();
  // The same where the player sees it: what was there before fades away.
  void TurnToTheOtherTime();
  void FlyCameras(bool forward);
};
