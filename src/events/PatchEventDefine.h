/*
 * Gives each request, outcome and progress report of an update a type of its own, so that
 * listeners can tell even the empty ones apart. Those with details have a constructor and no
 * default one, so none is sent half filled.
 */
#pragma once

#include <cstdint>
#include <string>

// The steps of a content update, for scripts to raise and hear.
namespace PatchEventDefine {

struct UserTryInitialize {};
struct UserBeginDownloadWebFiles {};
struct UserTryUpdatePackageVersion {};
struct UserTryUpdatePatchManifest {};
struct UserTryDownloadWebFiles {};
struct InitializeSuccess {};
struct InitializeFailed {};
struct PatchLogicDone {};
struct PackageVersionUpdateFailed {};
struct PatchManifestUpdateFailed {};

struct PatchStatesChange {
  std::string Tips;

  // Explicit, so a bare text doesn't turn into an event unnoticed.
  explicit PatchStatesChange(const std::string& tips) : Tips(tips) {}
};

struct FoundUpdateFiles {
  int TotalCount;
  // As an int the size would end just short of 2 GiB.
  int64_t TotalSizeBytes;

  FoundUpdateFiles(int totalCount, int64_t totalSizeBytes) : TotalCount(totalCount), TotalSizeBytes(totalSizeBytes) {}
};

struct DownloadProgressUpdate {
  int TotalDownloadCount;
  int CurrentDownloadCount;
  int64_t TotalDownloadSizeBytes;
  int64_t CurrentDownloadSizeBytes;

  // Total comes before current, first for files, then for bytes: (10, 3, 5000, 1200) is 3 of 10
  // files. Swapped numbers would still compile.
  DownloadProgressUpdate(int totalDownloadCount, int currentDownloadCount, int64_t totalDownloadSizeBytes,
                         int64_t currentDownloadSizeBytes)
      : TotalDownloadCount(totalDownloadCount),
        CurrentDownloadCount(currentDownloadCount),
        TotalDownloadSizeBytes(totalDownloadSizeBytes),
        CurrentDownloadSizeBytes(currentDownloadSizeBytes) {}
};

struct WebFileDownloadFailed {
  std::string FileName;
  std::string Error;

  // Both are texts, so only their order tells the file from the error.
  WebFileDownloadFailed(const std::string& fileName, const std::string& error) : FileName(fileName), Error(error) {}
};

}  // namespace PatchEventDefine
