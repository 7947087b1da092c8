/*
 * Runs content downloads so that a newer request displaces the older one. LoadModule parks the
 * running download, creates a downloader for the named modules and makes it current.
 * DownloadModule connects that downloader to the notice and marks itself done at the end. Update
 * looks for this mark, drops the finished download and resumes the one that has waited longest.
 * The configuration of the rooms is held apart from this and is just looked up.
 */
#include "app/ModuleManager.h"

#include "data/config/ModuleConfigReader.h"
#include "engine/content/Package.h"
#include "engine/core/Log.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"

namespace {

// One below the largest int. After this id, NextId starts again at 1, so the increment can't
// overflow and ids stay clear of kNoDownload.
constexpr int kLastId = std::numeric_limits<int>::max() - 1;

void AnnounceOver(bool succeeded) { EventUtils::Dispatch(ModuleEventDefine::OnModuleDownloadOver{succeeded}); }

template <class... Args>
Callback<void(Args...)> Telling(std::shared_ptr<ILoadModuleNotice> notice, void (ILoadModuleNotice::*news)(Args...)) {
  if (!notice) return nullptr;
  // The callback holds the notice itself and so keeps it alive. Each call is guarded on its own,
  // so one failing report doesn't block the next.
  return [notice, news](Args... args) { Guarded("DownloadModule", [&] { ((*notice).*news)(args...); }); };
}

}  // namespace

void DownloadModule::BeginDownload() {
  // Listening comes first, so nothing that Begin sets off is missed.
  Listen();
  Operation->Begin();
  if (ModuleNotice) ModuleNotice->OnModuleDownloadBegin(Operation->TotalCount(), Operation->TotalBytes());
}

void DownloadModule::PauseDownload() {
  Operation->Pause();
  if (ModuleNotice) ModuleNotice->OnModuleDownloadPause();
}

void DownloadModule::ResumeDownload() {
  Operation->Resume();
  if (ModuleNotice) ModuleNotice->OnModuleDownloadResume();
}

void DownloadModule::Listen() {
  Operation->fileFailed.Add(Telling(ModuleNotice, &ILoadModuleNotice::OnModuleDownloadFileError));
  Operation->progressed.Add(Telling(ModuleNotice, &ILoadModuleNotice::OnModuleDownloadProgress));
  Operation->fileStarted.Add(Telling(ModuleNotice, &ILoadModuleNotice::OnModuleStartDownloadFile));
  // The end passes through Finish, because the download must be marked done before others hear of
  // it.
  Operation->over.Add({this, &DownloadModule::Finish});
}

void DownloadModule::Finish(bool succeeded) {
  const auto keep = shared_from_this();  // whoever hears of the end may start the next download
  // Must precede the announcement: a listener that calls LoadModule would otherwise have
  // InterruptRunning pause this finished download and queue it again.
  IsDone = true;
  Guarded("DownloadModule", [&] {
    AnnounceOver(succeeded);
    if (ModuleNotice) ModuleNotice->OnModuleDownloadOver(succeeded);
  });
}

void ModuleManager::ParseConfig(const std::string& json) {
  // Dropped first, so a text that fails to parse leaves no configuration rather than the previous
  // one.
  _configReader = nullptr;
  Guarded("ModuleManager", [&] { _configReader = std::make_shared<ModuleConfigReader>(std::string_view(json)); });
}

std::optional<std::vector<std::string>> ModuleManager::GetRoomModule(int roomType) const {
  if (!_configReader) {
    Log::Error("ModuleManager => 需要先加载Module配置文件！");
    return std::nullopt;
  }
  std::optional<std::vector<std::string>> modules;
  // An unknown room type fails inside the guard, modules stays unset and the caller gets nothing.
  Guarded("ModuleManager", [&] { modules = _configReader->GetRoomModule(roomType).DependenceModule; });
  return modules;
}

int ModuleManager::LoadModule(const std::vector<std::string>& moduleNames,
                              std::shared_ptr<ILoadModuleNotice> moduleNotice, int loadWeight) {
  if (moduleNames.empty()) {
    Log::Error("ModuleManager => LoadModule: moduleNames is null or empty");
    return kNoDownload;
  }
  // This happens even if nothing turns out to be missing; the parked download then goes on at a
  // following Update.
  InterruptRunning();
  const int id = NextId();
  const Package& package = Package::Default();
  const auto downloader = package.CreateDownloader(package.InfosOf(moduleNames), DownloadingMaxNumber, FaildTryAgain);
  // Everything is there already: the request ends within this call and never becomes the current
  // download, though it still uses up an id.
  if (downloader->TotalCount() < 1) {
    if (moduleNotice) {
      moduleNotice->OnModuleDownloadBegin(0, 0);
      moduleNotice->OnModuleDownloadOver(true);
    }
    AnnounceOver(true);
    downloader->Cancel();
    return id;
  }
  const auto download = std::make_shared<DownloadModule>();
  download->ModuleNotice = moduleNotice;
  download->Operation = downloader;
  download->AssetTags = moduleNames;
  download->LoadID = id;
  // Set before the download begins, so a notice that asks IsDownloading at its begin gets true.
  _currentDownloadModule = download;
  download->BeginDownload();
  return id;
}

void ModuleManager::InterruptRunning() {
  const auto running = std::exchange(_currentDownloadModule, nullptr);
  if (!running || running->IsDone) return;
  // Parked at the front, taken from the back: if A, B and C are interrupted in turn, the list is
  // C, B, A, and A goes on first.
  _downloadModuleList.push_front(running);
  running->PauseDownload();
}

int ModuleManager::NextId() {
  if (_loadID == kLastId) _loadID = 0;
  return ++_loadID;
}

bool ModuleManager::CheckModuleIfNeedLoad(const std::string& moduleName) const {
  const Package& package = Package::Default();
  return package.NeedsDownload(package.InfosOf({moduleName}));
}

void ModuleManager::CancelAll() {
  for (const auto& waiting : std::exchange(_downloadModuleList, {})) waiting->Operation->Cancel();
  if (const auto running = std::exchange(_currentDownloadModule, nullptr)) running->Operation->Cancel();
}

void ModuleManager::CancelLoadModuleByID(int id) {
  const auto found = std::ranges::find(_downloadModuleList, id, &DownloadModule::LoadID);
  // An unknown id, a finished download and the running one all end here without effect.
  if (found == _downloadModuleList.end()) return;
  (*found)->Operation->Cancel();
  _downloadModuleList.erase(found);
}

void ModuleManager::Update() {
  // The finished download is released here rather than in Finish, so a waiting one starts from
  // Update.
  if (_currentDownloadModule && _currentDownloadModule->IsDone) _currentDownloadModule = nullptr;
  if (_currentDownloadModule || _downloadModuleList.empty()) return;
  const auto next = _downloadModuleList.back();
  _downloadModuleList.pop_back();
  _currentDownloadModule = next;
  // Resuming is enough, since the operation has kept the listeners added when it began.
  next->ResumeDownload();
}
