#pragma once

#include <cstdint>
#include <vector>

#include "app/SceneMainScript.h"

class ZQ_LoadingRoot;

// The main script of the aquarium's scene: what it loads, its channel to the web server, and the ways out of it.
class ZQ_FishPetMain : public SceneMainScript<ZQ_FishPetMain> {
 public:
  static inline bool m_bQuitAllGame = false;  // lets the window close without a question

  bool m_bCanCloseWindow = false;  // not while it loads, harvests by itself, or has a pay page open
  int64_t m_pauseTime = 0;         // in UTC seconds, since the machine may sleep meanwhile
  Ref<ZQ_LoadingRoot> _loadingRoot;

  // Loading.
  void Init() override;
  void InitBefore();
  void ChangeTips();
  void SetRunData();
  void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) override;
  void OnModuleDownloadProgress(int totalDownloadCount, int currentDownloadCount, int64_t totalDownloadBytes,
                                int64_t currentDownloadBytes) override;
  void OnModuleDownloadOver(bool isSucceed) override;
  void OnAssetLoadStart() override;
  void OnAssetLoadProcess(float percent) override;
  void OnAssetLoadFinish() override;
  // Hands each panel to the mediator.
  void OtherInitMediator(const std::vector<Ref<Component>>& lisComponents);
  // Ends the loading phase.
  void DestroyLoad();
  void LatterDestroyLoad();

  // Leaving. `ExitGame` tells the server, whose reply loads the lobby.
  void ExitGame();
  void ExceptionExitFun();
  void CloseSocket() {}  // the aquarium has none
  void backLogin();
  bool OnWantsToQuit();
  void OnApplicationPause(bool paused) override;
  void OnDestroy() override;

 private:
  void Update() override;
  void CreateInterface();
  void ShowThatItWaits();
  static void AskToLeave();
  bool TryToClose();

  int closingRetries_ = 0;
};
