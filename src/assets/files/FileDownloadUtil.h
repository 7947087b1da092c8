#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/lua/LuaTable.h"

class WebRequest;

using OnDownloadStartDelegate = Action;
using OnDownloadProcessDelegate = Callback<void(float percent, int64_t downloadBytes, int64_t totalBytes)>;
using OnDownloadCompleteDelegate = Action;
using OnDownloadErrorDelegate = Callback<void(const std::string& error)>;

class IFileDownloadCallback {
 public:
  virtual ~IFileDownloadCallback() = default;
  virtual void OnDownloadStart() = 0;
  virtual void OnDownloadProcess(float percent, int64_t downloadBytes, int64_t totalBytes) = 0;
  virtual void OnDownloadComplete() = 0;
  virtual void OnDownloadError(const std::string& error) = 0;
};

// One download that goes on where it stopped, even in a later run. The bytes gather in "target.tmp", and "target.bf"
// notes which version of the file they belong to. A shared item lives at least as long as it is under way.
class FileDownloadItem : public Object, public std::enable_shared_from_this<FileDownloadItem> {
 public:
  // Read at the end. The CRC decides if there is one; without either, any file passes.
  std::string CRC;
  std::string MD5;
  OnDownloadStartDelegate START_CB;
  OnDownloadProcessDelegate PROCESS_CB;  // counts only what was missing at the start
  OnDownloadCompleteDelegate COMPLETE_CB;
  OnDownloadErrorDelegate ERROR_CB;

  FileDownloadItem(const std::string& url, const std::string& filepath);
  FileDownloadItem(const FileDownloadItem&) = delete;
  ~FileDownloadItem() override;

  void Start();
  void Stop();
  // From nothing.
  void Restart();

 private:
  bool Abort();
  void ReadSideFile();
  void WriteSideFile(const WebRequest& response) const;
  void AskForTheRest(WebRequest& request);

  void OnData(WebRequest& request);
  void OnDone(WebRequest& request);
  bool Store(WebRequest& response);
  void Deliver();
  bool IsIntact() const;
  template <class Work>
  bool OnDisk(Work work);
  void Fail(int code);

  std::string m_downloadUrl;
  std::string m_strFilePath;
  std::string m_strFileTmpPath;
  std::string m_strFileInfoPath;
  std::map<std::string, std::string> m_dicFileInfo;
  std::shared_ptr<WebRequest> m_request;
  bool awaitsFirstResponse_ = false;
};

// Each gives an item that has started.
class FileDownloadUtil {
 public:
  static std::shared_ptr<FileDownloadItem> Download(const std::string& url, const std::string& downloadFilePath,
                                                    IFileDownloadCallback& callback);
  // For a script's object that has the methods of `IFileDownloadCallback`.
  static std::shared_ptr<FileDownloadItem> Download(const std::string& url, const std::string& downloadFilePath,
                                                    const LuaTable& callback);
  static std::shared_ptr<FileDownloadItem> Download(const std::string& url, const std::string& downloadFilePath,
                                                    OnDownloadStartDelegate startCallback,
                                                    OnDownloadProcessDelegate processCallback,
                                                    OnDownloadCompleteDelegate completeCallback,
                                                    OnDownloadErrorDelegate errorCallback);
};
