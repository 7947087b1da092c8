#pragma once

#include <atomic>
#include <memory>
#include <string>
#include <thread>

#include "app/files/DataStreams.h"
#include "engine/scene/Routine.h"

// A thread that unpacks an archive. It runs to its end whether or not anyone holds it.
class ZipThread {
 public:
  ~ZipThread() { Join(); }

  bool IsAlive() const { return alive_; }
  void Join();

 private:
  friend class ZipUtil;

  std::thread thread_;
  std::atomic<bool> alive_ = true;
};

// Packs and unpacks zip archives, for scripts. An empty password is none, existing files are overwritten, and an entry
// that would land outside its folder is a failure. All callbacks run on the main thread.
class ZipUtil {
 public:
  using Stream = Common::Util::DataInputStream;
  // Where a file of the archive goes, from its name there.
  using Rename = Callback<std::string(const std::string&)>;
  using Progress = Callback<void(float)>;
  using Failure = Callback<void(const std::string&)>;

  // These four log their failures. A file may be zipped onto itself.
  static void ZipFile(const std::string& filePath, const std::string& zipPath, const std::string& password = "",
                      bool bDeleteFile = false);
  static void ZipDir(const std::string& dirPath, const std::string& zipPath, const std::string& password = "",
                     bool bDeleteDir = false);
  // Unlike all others it replaces the whole folder, or else leaves it as it was.
  static void UnZipFile(const std::string& zipPath, const std::string& dirPath, const std::string& password = "",
                        bool bDeleteZip = false, Rename fileNameFunc = {});
  static void UnZipStream(Stream stream, const std::string& dirPath, const std::string& password = "",
                          Rename fileNameFunc = {});

  // One entry a frame, and a tenth of a second's work a frame.
  static Routine UnZipFileCoro(std::string zipPath, std::string dirPath, std::string password, bool bDeleteZip,
                               Progress callback, Failure errorCallback, Rename fileNameFunc = {});
  static Routine UnZipStreamCoro(Stream stream, std::string dirPath, std::string password, Progress callback,
                                 Failure errorCallback, Rename fileNameFunc = {});

  // Empty when the archive can't be opened.
  static std::shared_ptr<ZipThread> UnZipStreamThread(Stream stream, const std::string& dirPath,
                                                      const std::string& password, Progress callback,
                                                      Failure errorCallback, Rename fileNameFunc = {});
  static std::shared_ptr<ZipThread> UnZipStreamThread(const std::string& zipPath, const std::string& dirPath,
                                                      const std::string& password, Progress callback,
                                                      Failure errorCallback, Rename fileNameFunc = {});

 private:
  class Unpacking;

  static std::shared_ptr<ZipThread> StartThread(std::unique_ptr<Unpacking> unpacking, Progress callback,
                                                Failure errorCallback);
};
