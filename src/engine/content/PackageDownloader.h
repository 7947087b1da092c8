#pragma once

#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "engine/content/Manifest.h"
#include "engine/core/ListenerList.h"

class BundleFetch;
class BundleStore;

// Downloads the bundles that some assets lack. Its events are raised at the start of a frame, never inside a call. Once
// begun it runs on, whether or not anyone holds it.
class PackageDownloader : public std::enable_shared_from_this<PackageDownloader> {
 public:
  Event<const std::string&, int64_t> fileStarted;            // name, size
  Event<const std::string&, const std::string&> fileFailed;  // name, error; after its last retry
  Event<int, int, int64_t, int64_t> progressed;              // all files, finished files, all bytes, bytes so far
  Event<bool> over;                                          // whether it succeeded

  PackageDownloader(std::shared_ptr<BundleStore> store, const std::vector<Bundle>& missing, int mostAtOnce,
                    int retries);

  int TotalCount() const { return totalCount_; }
  int64_t TotalBytes() const { return totalBytes_; }
  bool IsDone() const { return state_ == State::Succeeded || state_ == State::Failed; }
  bool Succeeded() const { return state_ == State::Succeeded; }

  void Begin();
  void Pause();
  void Resume();
  // Ends it as failed, without an event.
  void Cancel();

 private:
  enum class State { New, Running, Paused, Succeeded, Failed };
  struct File {
    Bundle bundle;
    int failures = 0;
    double notBefore = 0;
    std::shared_ptr<BundleFetch> fetch;
  };

  static void UpdateAll();
  void Update();
  void TakeFinished();
  void StartWaiting();
  void ReportProgress();
  void End(State outcome);

  std::shared_ptr<BundleStore> store_;
  std::deque<File> files_;  // those that are still missing
  int mostAtOnce_;
  int retries_;
  int totalCount_ = 0;
  int64_t totalBytes_ = 0;
  std::pair<int, int64_t> reported_;
  State state_ = State::New;
};
