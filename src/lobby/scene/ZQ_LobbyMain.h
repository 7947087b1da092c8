#pragma once

#include <memory>
#include <vector>

#include "script/LuaSceneMainScript.h"

class Asset;

// The main script of the lobby scene: what it loads, its channel to the web server, and the ways out of it.
class ZQ_LobbyMain : public LuaSceneMainScript<ZQ_LobbyMain> {
 public:
  static constexpr int kNoTimer = -1;

  static inline bool m_bQuitAllGame = false;  // the player is leaving for the login

  bool m_bCanCloseWindow = false;  // the loading phase is over
  bool _resIsReady = false;
  int loadTimeEventID = kNoTimer;  // hides the loading screen
  int64_t m_pauseTime = 0;         // in UTC seconds since the year 1
  bool needCheckIosComment = false;
  std::vector<std::shared_ptr<Asset>> m_lisAssetBundle;  // what scripts keep loaded until they call `Destory`

  // Loading.
  void Init() override;
  void SetRunData();
  static void CallBackLuaLobbyDone();
  void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) override;
  void OnModuleDownloadProgress(int totalDownloadCount, int currentDownloadCount, int64_t totalDownloadBytes,
                                int64_t currentDownloadBytes) override;
  void OnModuleDownloadOver(bool isSucceed) override;
  void OnAssetLoadStart() override;
  void OnAssetLoadProcess(float percent) override;
  void OnAssetLoadFinish() override;
  void OnNetReady() override;
  bool IsLobbyResReady();
  // Ends the loading phase; input returns half a second later. The flag makes no difference.
  void DestroyLoad(bool needCacheLoad);
  void LatterDestroyLoad();
  void RegisterService();
  void UnregisterService();
  void Destory();
  void OnDestroy() override;

  // Leaving.
  void OnKeyDownEscape();
  bool OnWantsToQuit();
  bool IsCanLeave();
  void ClickStartBtn();
  void NewPlayerLeaveTip();
  void ExitGame();
  void FinalQuit();
  void ExceptionExitFun();
  void CloseSocket();  // the lobby has none
  void CountOnlineTime();

  // Coming back from a payment page or the store's rating page.
  void OnApplicationPause(bool paused) override;
  void laterInfullCheck();
  void IOSComment();
  void gotoComment();
  void clickCancel();

 private:
  void Update() override;
  void ListPreloads();
  void CreateRoot();
  void UncoverLobby();
  void GiveUpWaiting();
  void AskBeforeLeaving();
};
