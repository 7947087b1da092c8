#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/content/AssetHandle.h"
#include "net/DispatcherInitInfo.h"
#include "net/IGameLogic.h"
#include "script/LuaMonoBehaviour.h"

// The life of a scene: `Init`, the download of its modules, the preload, `Connect`, `OnNetReady`, and the tear-down.
// `Init` fills the fields. Where an override leaves out the base's handler, the stages after it don't happen.
class SceneLife : public LuaMonoBehaviour {
 public:
  bool m_backupImmediatelyLinkEnable = false;  // of the bulletin centre
  std::optional<DispatcherInitInfo> m_mainInitInfo;
  std::optional<DispatcherInitInfo> m_bullInitInfo;
  std::optional<DispatcherInitInfo> m_httpInitInfo;
  CommandList m_mainCommandList;
  MediatorList m_mainMediatorList;
  CommandList m_bullCommandList;
  MediatorList m_bullMediatorList;
  MediatorList m_httpMediatorList;
  std::vector<std::string> m_preloadAssetList;
  std::vector<std::string> ModuleNames;
  std::vector<std::string> DonwloadAssetKeys;  // single assets that come along with the modules

  void Awake() override;
  void OnDestroy() override;
  // Ends the effects, panels, timers and pools that a scene has left.
  static void ReleaseServices();

  virtual void Init() {}
  virtual void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {}
  virtual void OnModuleDownloadProgress(int totalDownloadCount, int currentDownloadCount, int64_t totalDownloadBytes,
                                        int64_t currentDownloadBytes) {}
  // With nothing to download, it is called inside `Awake`, and the two above aren't.
  virtual void OnModuleDownloadOver(bool isSucceed);
  virtual void OnAssetLoadStart() {}
  virtual void OnAssetLoadProcess(float percent) {}  // from 0 to below 1
  virtual void OnAssetLoadFinish();
  virtual void OnNetReady() {}
  // The download has ended, be it in failure.
  virtual bool IsDone() const { return _moduleLoadIsDone; }

  // These two start the download, also anew after a failure.
  void ReadyToLoadModules();
  void BeginDownload();

  Routine PreloadAsset();
  void Connect();

 private:
  void StartCenter(const DispatcherInitInfo& info, const CommandList& commands, const MediatorList& mediators,
                   bool isDefault, bool link);

  std::shared_ptr<PackageDownloader> _downloadOperation;
  bool _moduleLoadIsDone = false;
};

// Makes a main script known as the one of the present scene, from before its `Init` until after its tear-down.
template <class T, class Life>
class MainScriptOf : public Life {
 public:
  static inline Ref<T> s_instance;

  static Ref<T> GetInstance() { return s_instance; }

  void Awake() override {
    s_instance = static_cast<T*>(this);
    Life::Awake();
  }
  void OnDestroy() override {
    Life::OnDestroy();
    s_instance = nullptr;
  }
};

// The base of the one main component that every scene carries. `T` is the deriving class.
template <class T>
class SceneMainScript : public MainScriptOf<T, SceneLife> {};
