#pragma once

#include <list>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "app/ILoadModuleNotice.h"
#include "app/MonoSingleton.h"

class ModuleConfigReader;
class PackageDownloader;

// One download, which tells its notice how it goes. A notice that fails doesn't stop it.
class DownloadModule : public Object, public std::enable_shared_from_this<DownloadModule> {
 public:
  std::shared_ptr<ILoadModuleNotice> ModuleNotice;  // may be null
  std::shared_ptr<PackageDownloader> Operation;
  std::vector<std::string> AssetTags;
  int LoadID = 0;
  bool IsDone = false;

  void BeginDownload();
  void PauseDownload();
  void ResumeDownload();

 private:
  void Listen();
  void Finish(bool succeeded);
};

// Downloads content modules, one request at a time: the newest runs, and those that it interrupted go on afterwards in
// the order in which they were paused. It also knows which modules each room needs.
class ModuleManager : public MonoSingleton<ModuleManager> {
 public:
  static constexpr int DownloadingMaxNumber = 10;  // files at once
  static constexpr int FaildTryAgain = 3;          // retries of a file
  static constexpr int kNoDownload = -1;

  void ParseConfig(const std::string& json);
  // Room type -1 is the lobby. Nothing, and an error, for an unknown one.
  std::optional<std::vector<std::string>> GetRoomModule(int roomType) const;

  // Gives the download's id. When nothing is missing, the notice hears of the success before this returns. A component
  // is given as `Borrowed(this)`. `loadWeight` doesn't change the order.
  int LoadModule(const std::vector<std::string>& moduleNames, std::shared_ptr<ILoadModuleNotice> moduleNotice,
                 int loadWeight = 0);
  bool CheckModuleIfNeedLoad(const std::string& moduleName) const;
  bool IsDownloading() const { return _currentDownloadModule || !_downloadModuleList.empty(); }

  // Neither tells a notice. The second cancels only a waiting download.
  void CancelAll();
  void CancelLoadModuleByID(int id);

 private:
  void Update() override;
  void InterruptRunning();
  int NextId();

  std::shared_ptr<ModuleConfigReader> _configReader;
  std::shared_ptr<DownloadModule> _currentDownloadModule;
  std::list<std::shared_ptr<DownloadModule>> _downloadModuleList;  // the last is next
  int _loadID = 0;
};
