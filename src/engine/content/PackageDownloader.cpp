/*
 * Fetches missing bundles over many frames, with a limit on parallel fetches and a delay between
 * tries. Begin puts the downloader on a shared list, from which UpdateAll updates it. An update
 * drops the files that the store now has, starts fetches at the front of the queue, reports
 * progress, and ends with success once no file is left.
 */
#include "engine/content/PackageDownloader.h"

#include "engine/content/BundleFetch.h"
#include "engine/content/BundleStore.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/scene/Frame.h"

namespace {

constexpr double kRetryDelay = 0.5;

std::vector<std::shared_ptr<PackageDownloader>>& Begun() {
  static std::vector<std::shared_ptr<PackageDownloader>> downloaders;
  return downloaders;
}

// A failing listener stops neither the download nor the other listeners.
template <class Listeners, class... Args>
void Raise(Listeners& event, const Args&... args) {
  event.ForEach([&](const auto& listener) { Guarded("PackageDownloader", [&] { listener(args...); }); });
}

}  // namespace

PackageDownloader::PackageDownloader(std::shared_ptr<BundleStore> store, const std::vector<Bundle>& missing,
                                     int mostAtOnce, int retries)
    : store_(std::move(store)), mostAtOnce_(std::max(mostAtOnce, 1)), retries_(retries), totalCount_(missing.size()) {
  for (const Bundle& bundle : missing) {
    files_.push_back({bundle});
    totalBytes_ += bundle.size;
  }
}

void PackageDownloader::Begin() {
  if (state_ != State::New) return;
  state_ = State::Running;
  // This reference keeps the downloader alive until UpdateAll finds it done. A shared_ptr must own
  // it already, or shared_from_this throws.
  Begun().push_back(shared_from_this());
  Frame::On(Frame::Phase::Input).AddOnce(&UpdateAll);
}

void PackageDownloader::Pause() {
  if (state_ != State::Running) return;
  state_ = State::Paused;
  for (File& file : files_) file.fetch.reset();
}

void PackageDownloader::Resume() {
  if (state_ == State::Paused) state_ = State::Running;
}

void PackageDownloader::Cancel() {
  if (IsDone()) return;
  state_ = State::Failed;
  files_.clear();
}

void PackageDownloader::UpdateAll() {
  // Goes through a copy, since a listener that begins another downloader would grow the list under
  // the loop.
  for (const auto& downloader : std::vector(Begun())) downloader->Update();
  std::erase_if(Begun(), [](const auto& downloader) { return downloader->IsDone(); });
}

// A listener may pause or cancel at any event.
void PackageDownloader::Update() {
  for (const auto step :
       {&PackageDownloader::TakeFinished, &PackageDownloader::StartWaiting, &PackageDownloader::ReportProgress}) {
    if (state_ == State::Running) (this->*step)();
  }
  if (state_ == State::Running && files_.empty()) End(State::Succeeded);
}

void PackageDownloader::TakeFinished() {
  // The store decides what has arrived: a fetch that is done while its bundle is still lacking
  // counts as a failure.
  std::erase_if(files_, [&](const File& file) { return store_->Has(file.bundle); });
  for (File& file : files_) {
    if (!file.fetch || !file.fetch->IsDone()) continue;
    const std::string error = std::exchange(file.fetch, nullptr)->Error();
    file.notBefore = Clock::RealNow() + kRetryDelay;
    // With retries_ at 2, the third failure ends the download.
    if (++file.failures <= retries_) continue;
    Raise(fileFailed, file.bundle.FileName(), error);
    return End(State::Failed);
  }
}

void PackageDownloader::StartWaiting() {
  // Only the first mostAtOnce_ files get a fetch, and one that waits for its next try keeps its
  // place. With 2 at once, the third file starts when one before it has left.
  for (int i = 0; state_ == State::Running && i < std::min<int>(mostAtOnce_, files_.size()); ++i) {
    File& file = files_[i];
    if (file.fetch || Clock::RealNow() < file.notBefore) continue;
    file.fetch = store_->Fetch(file.bundle, file.failures);
    if (file.failures == 0) Raise(fileStarted, file.bundle.FileName(), int64_t{file.bundle.size});
  }
}

void PackageDownloader::ReportProgress() {
  int64_t bytes = totalBytes_;
  // Takes off what each file still lacks: of 100 bytes in all, a file of 40 with 10 on disk leaves
  // 70.
  for (const File& file : files_) bytes -= file.bundle.size - (file.fetch ? file.fetch->BytesOnDisk() : 0);
  // A bar shouldn't jump back while a file waits for its next try.
  const std::pair<int, int64_t> reached(totalCount_ - files_.size(), std::max(bytes, reported_.second));
  if (std::exchange(reported_, reached) == reached) return;
  Raise(progressed, totalCount_, reached.first, totalBytes_, reached.second);
}

void PackageDownloader::End(State outcome) {
  if (IsDone()) return;
  state_ = outcome;
  files_.clear();
  Raise(over, Succeeded());
}
