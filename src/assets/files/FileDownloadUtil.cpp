/*
 * Fetches a file over HTTP in resumable steps and puts it in place of the target once its checksum
 * agrees. `Start` builds a request, turns what an earlier run left on disk into a range, and sends
 * it; from there the request drives the item through `OnData` and `OnDone`. Both pass the body to
 * `Store`, and `OnDone` then chooses between `Deliver`, `Restart` and `Fail`. Disk work goes
 * through `OnDisk`, which has reported the failure by the time it returns false, so its callers
 * just return. The callbacks must be set before `Start`, while the checksums may follow later.
 */
#include "assets/files/FileDownloadUtil.h"

#include "app/files/Disk.h"
#include "app/files/IOUtil.h"
#include "assets/files/Checksums.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"

namespace fs = std::filesystem;

namespace {

constexpr int kWhole = 200;
constexpr int kRest = 206;
constexpr int kNoSuchRange = 416;

bool CarriesTheFile(const WebRequest& response) { return response.Status() == kWhole || response.Status() == kRest; }

}  // namespace

FileDownloadItem::FileDownloadItem(const std::string& url, const std::string& filepath)
    : m_downloadUrl(url),
      m_strFilePath(filepath),
      m_strFileTmpPath(filepath + ".tmp"),
      m_strFileInfoPath(filepath + ".bf") {}

FileDownloadItem::~FileDownloadItem() { Abort(); }

// A disk that fails ends the download like any other failure.
template <class Work>
bool FileDownloadItem::OnDisk(Work work) {
  if (Guarded("FileDownload", work)) return true;
  // Read before `Abort`, which empties `m_request`. So a disk that fails in the middle of a good
  // answer is reported as "iStatusCode: 200".
  const int status = m_request ? m_request->Status() : 0;
  Abort();
  Fail(status);
  return false;
}

void FileDownloadItem::Start() {
  Abort();  // two requests would write into one file
  // Runs again when `OnDone` restarts by itself, so one download may announce two starts.
  START_CB();
  Log::Info("FileDownloadItem Start: {}|{}", m_downloadUrl, m_strFilePath);
  m_request = WebRequest::Create(m_downloadUrl);
  if (!OnDisk([&] { AskForTheRest(*m_request); })) return;
  awaitsFirstResponse_ = true;
  // An item that no shared pointer owns gives null here, where `shared_from_this` would throw.
  // Otherwise the two handlers hold the item, so the caller may drop its own pointer.
  const auto keepAlive = weak_from_this().lock();
  m_request->onData = {this, [this, keepAlive](WebRequest& request) { OnData(request); }};
  m_request->onDone = {this, [this, keepAlive](WebRequest& request) { OnDone(request); }};
  m_request->Send();
}

void FileDownloadItem::Stop() {
  if (Abort()) Log::Info("Stop File Download.");
}

void FileDownloadItem::Restart() {
  Log::Info("FileDownload Restart! {}", m_downloadUrl);
  // With the part gone, the next `Start` asks for no range, and a refused range can't come round
  // again.
  const auto discard = [&] {
    IOUtil::DeleteFile(m_strFileTmpPath);
    IOUtil::DeleteFile(m_strFileInfoPath);
  };
  if (OnDisk(discard)) Start();
}

// Tells whether a request was under way.
bool FileDownloadItem::Abort() {
  // The member is emptied first, so the item has no current request while this one is being
  // aborted, and the local pointer keeps the request alive until the end.
  const auto request = std::exchange(m_request, nullptr);
  if (!request || request->IsDone()) return false;
  request->Abort();
  return true;
}

void FileDownloadItem::AskForTheRest(WebRequest& request) {
  ReadSideFile();
  if (!fs::exists(m_strFileTmpPath)) return;
  // Bytes without a noted version can't be matched with what the server has now, so they go.
  if (m_dicFileInfo.empty()) return IOUtil::DeleteFile(m_strFileTmpPath);
  const std::string& etag = m_dicFileInfo["ETag"];
  // `etag` stays valid although the second lookup may insert a key, since a map doesn't move its
  // elements.
  const std::string& version = etag.empty() ? m_dicFileInfo["Last-Modified"] : etag;
  // The part may stay: the request asks for the whole file, and `Store` deletes the part when a
  // 200 arrives.
  if (version.empty()) return;
  request.rangeFrom = fs::file_size(m_strFileTmpPath);
  // The server then sends the rest as 206 if the version still holds, or else everything as 200. A
  // part of 8 bytes asks for "bytes=8-".
  if (request.rangeFrom > 0) request.headers.emplace_back("If-Range", version);
}

void FileDownloadItem::ReadSideFile() {
  m_dicFileInfo.clear();
  for (const std::string& line : str::Split(files::Read(m_strFileInfoPath).value_or(""), '\n')) {
    // Only the first colon divides, as in "Last-Modified:Mon, 01 Jan 2024 10:00:00 GMT". The empty
    // piece after the last line break has none and is skipped.
    const size_t colon = line.find(':');
    if (colon != line.npos) m_dicFileInfo[line.substr(0, colon)] = line.substr(colon + 1);
  }
}

void FileDownloadItem::WriteSideFile(const WebRequest& response) const {
  const std::string lines =
      fmt::format("ETag:{}\nLast-Modified:{}\nContent-Length:{}\n", response.Header("ETag").value_or(""),
                  response.Header("Last-Modified").value_or(""), response.Header("Content-Length").value_or("0"));
  // Thrown so that `OnDisk` in `Store` treats it like a failed append.
  if (!files::Write(m_strFileInfoPath, lines)) throw std::runtime_error("can't write " + m_strFileInfoPath);
}

bool FileDownloadItem::Store(WebRequest& response) {
  // Taken out whatever the status, so the text of an error page is dropped and never reaches the
  // file. That counts as success here, and `OnDone` judges the status.
  const std::string bytes = response.TakeBody();
  return !CarriesTheFile(response) || OnDisk([&] {
    // Only the first answer of a run decides about the old part: 200 deletes it, 206 continues it.
    // The version is noted before the first byte is appended, so that an interruption leaves a
    // part that can be resumed.
    if (std::exchange(awaitsFirstResponse_, false)) {
      if (response.Status() == kWhole) IOUtil::DeleteFile(m_strFileTmpPath);
      WriteSideFile(response);
    }
    disk::Append(m_strFileTmpPath, bytes);
  });
}

void FileDownloadItem::OnData(WebRequest& request) {
  if (!Store(request) || !CarriesTheFile(request)) return;
  PROCESS_CB(request.DownloadProgress(), request.ReceivedBytes(), request.TotalBytes());
}

void FileDownloadItem::OnDone(WebRequest& request) {
  using enum WebRequest::State;
  const WebRequest::State state = request.GetState();
  const int status = request.Status();
  if (status == 0) {
    // Without an answer the negated state serves as the code, such as -4 for a port where nobody
    // listens.
    const int code = -static_cast<int>(state);
    Log::Error("HTTPRequest Error! resp = null {}", code);
    return Fail(code);
  }
  // Comes before the state is judged, so that the last bytes of a broken connection are kept for
  // the next `Start`.
  if (!Store(request)) return;
  if (state == TimedOut || state == ConnectionTimedOut) {
    Log::Error("FileDownload {}", state == TimedOut ? "TimedOut" : "ConnectionTimedOut");
  }
  if (state != Finished) return Fail(status);
  if (CarriesTheFile(request)) return Deliver();
  // A server that refuses a range that nobody asked for would be asked for ever.
  if (status == kNoSuchRange && request.rangeFrom > 0) return Restart();
  Log::Error("FileDownload Not Expected StatusCode {}|{}", status, m_downloadUrl);
  Fail(status);
}

void FileDownloadItem::Deliver() {
  // Tells a wrong checksum from a failed disk, which `OnDisk` has reported already. After a
  // mismatch the older target is untouched.
  bool intact = false;
  const auto replaceTarget = [&] {
    intact = IsIntact();
    if (!intact) return;
    IOUtil::FileMove(m_strFileTmpPath, m_strFilePath);
    // Goes last, because a part without its notes would be thrown away by the next `Start`.
    IOUtil::DeleteFile(m_strFileInfoPath);
  };
  if (OnDisk(replaceTarget)) intact ? COMPLETE_CB() : ERROR_CB("文件校验失败");
}

bool FileDownloadItem::IsIntact() const {
  if (CRC.empty() && MD5.empty()) return true;
  const bool byCrc = !CRC.empty();
  const std::string& remote = byCrc ? CRC : MD5;
  // The comparison is literal, so a CRC must be given in lower case without leading zeros: "0a1b"
  // would not match "a1b".
  const std::string local = byCrc ? CRC32Util::GetFile(m_strFileTmpPath) : MD5Util::MakeFile(m_strFileTmpPath);
  if (local == remote) return true;
  Log::Error("file download: {} file: {} local:{} remote:{}", byCrc ? "CheckCRC" : "CheckMD5", m_strFileTmpPath, local,
             remote);
  return false;
}

void FileDownloadItem::Fail(int code) {
  Log::Error("OnDownloadFailed {}", code);
  ERROR_CB(fmt::format("iStatusCode: {}", code));
}

std::shared_ptr<FileDownloadItem> FileDownloadUtil::Download(const std::string& url,
                                                             const std::string& downloadFilePath,
                                                             IFileDownloadCallback& callback) {
  using Receiver = IFileDownloadCallback;
  return Download(url, downloadFilePath, {&callback, &Receiver::OnDownloadStart},
                  {&callback, &Receiver::OnDownloadProcess}, {&callback, &Receiver::OnDownloadComplete},
                  {&callback, &Receiver::OnDownloadError});
}

std::shared_ptr<FileDownloadItem> FileDownloadUtil::Download(const std::string& url,
                                                             const std::string& downloadFilePath,
                                                             const LuaTable& callback) {
  const auto method = [&](const char* name) {
    // The method is looked up by name at each event, and the table goes first as Lua's `self`.
    // `name` is kept as a bare pointer, which suits the literals below.
    return [callback, name](const auto&... arguments) { callback.GetFunction(name)(callback, arguments...); };
  };
  return Download(url, downloadFilePath, method("OnDownloadStart"), method("OnDownloadProcess"),
                  method("OnDownloadComplete"), method("OnDownloadError"));
}

std::shared_ptr<FileDownloadItem> FileDownloadUtil::Download(const std::string& url,
                                                             const std::string& downloadFilePath,
                                                             OnDownloadStartDelegate startCallback,
                                                             OnDownloadProcessDelegate processCallback,
                                                             OnDownloadCompleteDelegate completeCallback,
                                                             OnDownloadErrorDelegate errorCallback) {
  const auto item = std::make_shared<FileDownloadItem>(url, downloadFilePath);
  item->START_CB = startCallback;
  item->PROCESS_CB = processCallback;
  item->COMPLETE_CB = completeCallback;
  item->ERROR_CB = errorCallback;
  // Last, because it calls `START_CB` at once and may call `ERROR_CB` before it returns.
  item->Start();
  return item;
}
