#pragma once

#include <memory>

#include "script/LuaSceneMainScript.h"

class Camera;
class FishComingManager;
class ZQ_BaseBackGroundManager;
class ZQ_CameraMediator;

// The main script of every fishing room's scene: what it loads, its cameras and connections, and the ways out of it.
class ZQ_GameMain : public LuaSceneMainScript<ZQ_GameMain> {
 public:
  static inline bool m_bQuitAllGame = false;  // lets the window close without a question
  // Among the overlays, the lower is in front.
  static inline int UI_CAMERA_DEPTH = 10;
  static inline int UI_GUN_CAMERA_DEPTH = 15;
  static inline int FISH_CAMERA_DEPTH = 30;

  Ref<Camera> m_mainCamera;
  Ref<Camera> m_mainThreeCamera;  // in 3D rooms
  Ref<Camera> m_topCamera;        // these three in the others
  Ref<Camera> m_middleCamera;
  Ref<Camera> m_bottomCamera;
  Ref<Camera> m_fishGunCamera;
  Ref<Camera> m_storyBoardEffectCamera;
  Ref<Camera> m_bgCamera;
  Ref<GameObject> ProjectorShadow;
  Ref<ZQ_CameraMediator> m_cm;
  int64_t m_pauseTime = 0;        // in `Clock::WallMs`, since the machine may sleep meanwhile
  std::string curLoadScreenName;  // under which `GDUtil` keeps this room's models

  Ref<ZQ_BaseBackGroundManager> BackGroundManager() const;
  // That of the room that is open, if there is one.
  static Ref<ZQ_BaseBackGroundManager> Backgrounds();
  Ref<::FishComingManager> FishComingManager() const { return fishComingManager_; }
  // The camera on the active object of that name or path; empty when there is none.
  static Ref<Camera> FindCamera(const std::string& path);

  // Starting.
  void Init() override;
  void InitBefore();
  void ChangeTips();
  void GetConfData();
  void SetRunData();
  void ConnectBull();
  void CopyDataFromLobby();
  void PrepareRoomFishAsset();
  void InitManager();

  // Loading.
  void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) override;
  void OnModuleDownloadProgress(int totalDownloadCount, int currentDownloadCount, int64_t totalDownloadBytes,
                                int64_t currentDownloadBytes) override;
  void OnModuleDownloadOver(bool isSucceed) override;
  void PreloadGoldCoin();
  void OnAssetLoadStart() override;
  void OnAssetLoadProcess(float percent) override;
  void OnAssetLoadFinish() override;
  // Both end the loading screen.
  void delayDestory();
  void DestroyLoad();

  // Setting up.
  void OnResReady();
  void CameraServiceAddCamera(Camera& uiCamera);
  void InitFinal();
  void InitBackGroundManager();
  void AddLobbyMsgDispatch();
  void AddNewerGuideMsgDispatch();

  // Leaving.
  void ReturnLobby();
  void CloseSocket();
  void CloseChildSocket();
  void LoadOnlineGiftPanel();
  bool OnWantsToQuit();
  void OnApplicationPause(bool paused) override;
  void laterCheckInfull();
  void OnDestroy() override;

 private:
  void Update() override;
  void FindCameras();
  void StartTutorial();
  void AddWebChannel(bool isDefault);
  void OnBackKey();
  void AskToLeave();

  std::shared_ptr<ZQ_BaseBackGroundManager> backGroundManager_;
  Ref<::FishComingManager> fishComingManager_;
};
