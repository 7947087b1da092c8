/*
 * Defines how a module download reports to whoever asked for it. A listener either derives from
 * the interface and overrides what it needs, or fills in the callbacks of the default notice,
 * which also keeps track of the end. Borrowed builds on the latter for components whose lifetime
 * the scene decides.
 */
#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "engine/core/Callback.h"

// Hears how a download of the `ModuleManager` goes.
class ILoadModuleNotice {
 public:
  virtual ~ILoadModuleNotice() = default;

  // The news methods have empty bodies, so a listener overrides just those it cares about; IsDone
  // alone must be supplied.
  virtual void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {}
  virtual void OnModuleDownloadOver(bool isSucceed) {}
  // Totals come before current values, first for files and then for bytes. Arguments of equal type
  // swap without a compile error.
  virtual void OnModuleDownloadProgress(int totalDownloadCount, int currentDownloadCount, int64_t totalDownloadBytes,
                                        int64_t currentDownloadBytes) {}
  virtual void OnModuleDownloadFileError(const std::string& fileName, const std::string& error) {}
  virtual void OnModuleStartDownloadFile(const std::string& fileName, int64_t sizeBytes) {}
  virtual void OnModuleDownloadPause() {}
  virtual void OnModuleDownloadResume() {}
  virtual bool IsDone() const = 0;
};

// A notice made of callbacks, any of which may be missing.
class DefaultLoadModuleNotice : public ILoadModuleNotice {
 public:
  Callback<void(int, int64_t)> ModuleDownloadBegin;
  Callback<void(bool)> ModuleDownloadOver;
  Callback<void(int, int, int64_t, int64_t)> ModuleDownloadProgress;
  Callback<void(const std::string&, const std::string&)> DownloadFileError;
  Callback<void(const std::string&, int64_t)> StartDownloadFile;
  Action ModuleDownloadPause;
  Action ModuleDownloadResume;

  void OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) override {
    // Cleared at each begin, so one notice can serve several downloads in turn.
    _isDone = false;
    ModuleDownloadBegin(totalDownloadCount, totalDownloadBytes);
  }
  void OnModuleDownloadOver(bool isSucceed) override {
    // Set before the callback runs, so a handler that asks IsDone already gets true. A failed
    // download counts as done too.
    _isDone = true;
    ModuleDownloadOver(isSucceed);
  }
  void OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes, int64_t currentBytes) override {
    ModuleDownloadProgress(totalCount, currentCount, totalBytes, currentBytes);
  }
  void OnModuleDownloadFileError(const std::string& fileName, const std::string& error) override {
    DownloadFileError(fileName, error);
  }
  void OnModuleStartDownloadFile(const std::string& fileName, int64_t sizeBytes) override {
    StartDownloadFile(fileName, sizeBytes);
  }
  void OnModuleDownloadPause() override { ModuleDownloadPause(); }
  void OnModuleDownloadResume() override { ModuleDownloadResume(); }
  bool IsDone() const override { return _isDone; }

 private:
  // False before the first begin as well, so it doesn't tell a running download from one that
  // hasn't started.
  bool _isDone = false;
};

// Stands for a notice that the scene owns, and does nothing once that component is gone.
std::shared_ptr<ILoadModuleNotice> Borrowed(ILoadModuleNotice* component);
