/*
 * Packs files and folders into archives and unpacks them at once, over several frames or on a
 * thread. Each way of unpacking goes through `Unpacking`, which opens the archive, settles the
 * names and then extracts one entry per step; the variants differ in who drives the steps and
 * where progress is reported. Exceptions end here and become log lines or calls of the error
 * callback. `UnZipFile` builds a new folder and swaps it in, while the others write straight into
 * the target folder, so a failure there leaves the entries before it.
 */
#include "assets/files/ZipUtil.h"

#include "app/files/Disk.h"
#include "app/files/IOUtil.h"
#include "assets/files/ZipArchive.h"
#include "engine/core/Clock.h"
#include "engine/scene/Frame.h"

namespace fs = std::filesystem;

namespace {

constexpr double kSecondsPerFrame = 0.1;

template <class Work>
bool Attempt(const ZipUtil::Failure& onFailure, Work work) {
  try {
    work();
    return true;
  } catch (const std::exception& failure) {
    onFailure(failure.what());
    return false;
  }
}

ZipUtil::Failure LogAs(const char* operation) {
  return [=](const std::string& message) { Log::Error("{} Exception: {}", operation, message); };
}

bool FindArchive(const std::string& zipPath, const ZipUtil::Failure& onMissing = {}) {
  // With this overload a path that can't be examined counts as missing instead of throwing.
  std::error_code unknown;
  if (fs::is_regular_file(zipPath, unknown)) return true;
  const std::string message = "不存在的Zip：" + zipPath;
  Log::Error("{}", message);
  onMissing(message);
  return false;
}

// The old folder ends up in `scratch`. An archive that lay in it keeps its place.
void ReplaceFolder(const fs::path& folder, const fs::path& fresh, const fs::path& archive, const fs::path& scratch) {
  // Without the copy an archive inside the folder would go away with it. "out/all.zip" is put at
  // "new/all.zip" before the swap, over an unpacked file of that name.
  if (disk::IsWithin(archive, folder)) {
    const fs::path kept = fresh / fs::relative(archive, folder);
    fs::create_directories(kept.parent_path());
    fs::copy_file(archive, kept, fs::copy_options::overwrite_existing);
  }
  if (fs::is_directory(folder)) fs::rename(folder, scratch / "old");
  fs::rename(fresh, folder);
}

}  // namespace

// An archive on its way into a folder. The names are all asked for at the start, so any thread may do the rest.
class ZipUtil::Unpacking {
 public:
  template <class Source>
  Unpacking(Source source, const fs::path& folder, const std::string& password, const Rename& rename)
      : archive_(std::move(source), password), folder_(folder) {
    for (int i = 0; i < archive_.Count(); ++i) {
      // Stays parallel to the archive's own numbering, so `next_` serves for both. Folder entries
      // keep their names and aren't shown to `rename`.
      names_.push_back(rename && !archive_.IsFolder(i) ? rename(archive_.NameOf(i)) : archive_.NameOf(i));
    }
    fs::create_directories(folder_);
  }

  // Opens an archive for unpacking. A failure goes to `onFailure`, and gives nothing.
  template <class Source>
  static std::unique_ptr<Unpacking> Open(Source source, const fs::path& folder, const std::string& password,
                                         const Rename& rename, const Failure& onFailure) {
    std::unique_ptr<Unpacking> opened;
    Attempt(onFailure, [&] { opened = std::make_unique<Unpacking>(std::move(source), folder, password, rename); });
    return opened;
  }

  bool IsDone() const { return next_ == names_.size(); }
  // Must not be asked of an archive without entries, which would divide zero by zero. The callers
  // ask only before an entry is extracted or after one was.
  float Share() const { return static_cast<float>(next_) / names_.size(); }

  void ExtractNext() {
    archive_.Extract(next_, folder_, names_[next_]);
    // Counted only after success; an entry that throws isn't passed over.
    ++next_;
  }

  void ExtractAll() {
    while (!IsDone()) ExtractNext();
  }

 private:
  ZipReader archive_;
  fs::path folder_;
  std::vector<std::string> names_;
  size_t next_ = 0;
};

void ZipThread::Join() {
  // A second call finds nothing to join and returns.
  if (thread_.joinable()) thread_.join();
}

void ZipUtil::ZipFile(const std::string& filePath, const std::string& zipPath, const std::string& password,
                      bool bDeleteFile) {
  Attempt(LogAs("ZipFile"), [&] {
    if (!fs::is_regular_file(filePath)) return Log::Error("不存在的文件：{}", filePath);
    // True if the archive takes the place of its source, as "out/./a" does for "out/a". Deleting
    // the source would then delete the archive.
    const bool inPlace = disk::IsWithin(zipPath, filePath);
    ZipWriter archive(zipPath, password);
    // For a name without a folder the search gives `npos`, and adding one wraps to 0, which keeps
    // the whole name.
    archive.AddFile(filePath, filePath.substr(filePath.find_last_of("/\\") + 1));
    archive.Save();
    if (bDeleteFile && !inPlace) IOUtil::DeleteFile(filePath);
  });
}

void ZipUtil::ZipDir(const std::string& dirPath, const std::string& zipPath, const std::string& password,
                     bool bDeleteDir) {
  Attempt(LogAs("ZipDir"), [&] {
    if (!fs::is_directory(dirPath)) return Log::Error("不存在的文件夹：{}", dirPath);
    // Existence comes first, because `equivalent` throws for a path that isn't there.
    if (fs::exists(zipPath) && fs::equivalent(dirPath, zipPath)) return Log::Error("相同的zipPath路径：{}", zipPath);
    ZipWriter archive(zipPath, password);
    archive.AddContentsOf(dirPath);
    archive.Save();
    if (!bDeleteDir) return;
    if (disk::IsWithin(zipPath, dirPath)) return Log::Warning("ZipDir keeps {}, which holds the archive", dirPath);
    // Must follow `Save`, which is when the files are actually read.
    IOUtil::DeleteDirectory(dirPath);
  });
}

void ZipUtil::UnZipFile(const std::string& zipPath, const std::string& dirPath, const std::string& password,
                        bool bDeleteZip, Rename fileNameFunc) {
  if (!FindArchive(zipPath)) return;
  Attempt(LogAs("UnZipFile"), [&] {
    // Makes "out" and "out/" equal. With the slash left on, the parent would be "out" itself, and
    // the scratch folder would lie inside the folder to be replaced.
    const fs::path folder = (fs::absolute(dirPath) / "").lexically_normal().parent_path();  // without a last "/"
    fs::create_directories(folder.parent_path());
    // Placed beside the folder, so both moves in `ReplaceFolder` are renames within one file
    // system.
    const disk::ScratchFolder scratch(folder.parent_path());
    const fs::path fresh = scratch.Path() / "new";
    // The old folder is touched only after all entries are out, so a wrong password or a damaged
    // entry costs nothing. The temporary object closes the archive at the end of this statement,
    // before the archive is copied or deleted.
    Unpacking(fs::path(zipPath), fresh, password, fileNameFunc).ExtractAll();
    ReplaceFolder(folder, fresh, zipPath, scratch.Path());
    if (bDeleteZip) IOUtil::DeleteFile(zipPath);
  });
}

void ZipUtil::UnZipStream(Stream stream, const std::string& dirPath, const std::string& password, Rename fileNameFunc) {
  Attempt(LogAs("UnZipStream"), [&] { Unpacking(stream.ReadToEnd(), dirPath, password, fileNameFunc).ExtractAll(); });
}

// The parameters are taken by value because the routine goes on after the caller's arguments are
// gone.
Routine ZipUtil::UnZipFileCoro(std::string zipPath, std::string dirPath, std::string password, bool bDeleteZip,
                               Progress callback, Failure errorCallback, Rename fileNameFunc) {
  if (!FindArchive(zipPath, errorCallback)) co_return;
  auto unpacking = Unpacking::Open(fs::path(zipPath), dirPath, password, fileNameFunc, errorCallback);
  if (!unpacking) co_return;
  while (!unpacking->IsDone()) {
    // Taken before the step: three entries report 0, 1/3 and 2/3, and the 1 follows after the last
    // frame.
    const float shareBefore = unpacking->Share();
    if (!Attempt(errorCallback, [&] { unpacking->ExtractNext(); })) co_return;
    callback(shareBefore);
    co_await Wait::NextFrame();
  }
  // Closes the archive before its file is deleted.
  unpacking.reset();
  // If the deletion fails, the error callback hears of it and the final 1 is left out.
  if (!bDeleteZip || Attempt(errorCallback, [&] { IOUtil::DeleteFile(zipPath); })) callback(1);
}

Routine ZipUtil::UnZipStreamCoro(Stream stream, std::string dirPath, std::string password, Progress callback,
                                 Failure errorCallback, Rename fileNameFunc) {
  // The whole stream is read into memory before the first entry.
  const auto unpacking = Unpacking::Open(stream.ReadToEnd(), dirPath, password, fileNameFunc, errorCallback);
  if (!unpacking) co_return;
  for (double sliceStart = Clock::RealNow(); !unpacking->IsDone();) {
    if (!Attempt(errorCallback, [&] { unpacking->ExtractNext(); })) co_return;
    // Small entries share a frame until the slice is used up. Time is checked only between
    // entries, so a large one can hold a frame for longer.
    if (Clock::RealNow() - sliceStart <= kSecondsPerFrame) continue;
    // After the last entry this is skipped, since the 1 below would report the same share twice.
    if (!unpacking->IsDone()) callback(unpacking->Share());
    co_await Wait::NextFrame();
    sliceStart = Clock::RealNow();
  }
  callback(1);
}

std::shared_ptr<ZipThread> ZipUtil::UnZipStreamThread(Stream stream, const std::string& dirPath,
                                                      const std::string& password, Progress callback,
                                                      Failure errorCallback, Rename fileNameFunc) {
  // Opening and renaming happen on the calling thread, so a failure there is reported before any
  // thread exists, and the result is null.
  return StartThread(Unpacking::Open(stream.ReadToEnd(), dirPath, password, fileNameFunc, errorCallback), callback,
                     errorCallback);
}

std::shared_ptr<ZipThread> ZipUtil::UnZipStreamThread(const std::string& zipPath, const std::string& dirPath,
                                                      const std::string& password, Progress callback,
                                                      Failure errorCallback, Rename fileNameFunc) {
  if (!FindArchive(zipPath, errorCallback)) return nullptr;
  return StartThread(Unpacking::Open(fs::path(zipPath), dirPath, password, fileNameFunc, errorCallback), callback,
                     errorCallback);
}

std::shared_ptr<ZipThread> ZipUtil::StartThread(std::unique_ptr<Unpacking> unpacking, Progress callback,
                                                Failure errorCallback) {
  if (!unpacking) return nullptr;
  // What only the main thread may call or destroy: the callbacks may be a script's.
  struct Audience {
    Progress progress;
    Failure failure;
    std::shared_ptr<ZipThread> worker;
  };
  const auto worker = std::make_shared<ZipThread>();
  // Each posted call shares this object, so the callbacks stay alive until the last of them has
  // run.
  auto audience = std::make_shared<Audience>(Audience{callback, errorCallback, worker});
  worker->thread_ = std::thread(
      [unpacking = std::move(unpacking), audience = std::move(audience), hold = Clock::TakeHold()]() mutable {
        try {
          while (!unpacking->IsDone()) {
            unpacking->ExtractNext();
            // The share is computed here, on the worker; by the time the main thread runs the
            // call, `unpacking` may have moved on or be gone.
            Frame::Post([audience, share = unpacking->Share()] { audience->progress(share); });
          }
        } catch (const std::exception& failure) {
          Frame::Post([audience, message = std::string(failure.what())] { audience->failure(message); });
        }
        // The archive is closed before `alive_` turns false, so whoever sees that finds it
        // released.
        unpacking.reset();
        audience->worker->alive_ = false;
        // The call does nothing; it carries the thread's own reference over to the main thread.
        // Left to the end of this function, that reference could be the last one and destroy the
        // callbacks and the worker on the wrong thread.
        Frame::Post([lastReference = std::move(audience)] {});
      });
  return worker;
}
