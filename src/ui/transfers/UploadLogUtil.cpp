#include "ui/transfers/UploadLogUtil.h"

#include "app/CenterServerManage.h"
#include "app/files/Disk.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Json.h"
#include "net/http/RequestFailure.h"
#include "ui/dialogs/ShowAlert.h"

namespace fs = std::filesystem;

namespace {

const std::string kDaysKey = "logDate";
constexpr size_t kLargestUpload = 20 << 20;
constexpr int kAccepted = 1;

fs::path FileOf(const std::string& day) { return files::DataFolder() / "logs" / (day + ".txt"); }

std::string DateText(const DateTime& time) { return fmt::format("{:04}-{:02}-{:02}", time.year, time.month, time.day); }

void ReportOutcome(const WebRequest& request) {
  if (!IsAnswered(request)) return ShowAlert(ExplainFailure(request));
  UploadData reply;
  Guarded("UploadLogUtil", [&] { reply = ParseJson<UploadData>(request.Body()); });
  if (reply.resultType == kAccepted) return Log::Info("finish upload,Success");
  Log::Error("finish upload, failure:{}", reply.errorMsg);
  ShowAlert(reply.errorMsg.empty() ? "上传失败" : reply.errorMsg);
}

}  // namespace

void UploadLogUtil::OpenLog() {
  WriteDate = "outLog_" + DateText(Clock::LocalNow());
  m_logFileSavePath = FileOf(WriteDate);
  if (!std::exchange(openLog, true)) Log::Written().Add({this, &UploadLogUtil::OnLine});
}

void UploadLogUtil::CloseLog() {
  if (std::exchange(openLog, false)) Log::Written().Remove({this, &UploadLogUtil::OnLine});
}

void UploadLogUtil::OnLine(Log::Level level, const std::string& text) {
  const LogLine line = LogLine::From(level, text);
  try {
    LogCallBack(line.message, line.stackTrace, line.type);
  } catch (const std::exception&) {
    // It has been logged, and a full disk is no failure of whoever happened to write a line.
  }
}

void UploadLogUtil::LogCallBack(const std::string& condition, const std::string& stackTrace, LogType type) {
  ++logNum;
  m_logStr += condition + "\n";
  const bool urgent = type == LogType::Error || type == LogType::Exception;
  if (urgent) m_logStr += stackTrace + "\n";
  if (urgent || logNum > writeNum) WriteLogToFile();
}

void UploadLogUtil::WriteLogToFile() {
  if (m_logFileSavePath.empty()) return;
  logNum = 0;
  const DateTime now = Clock::LocalNow();
  m_logStr += fmt::format("{} {:02}:{:02}:{:02}\n", DateText(now), now.hour, now.minute, now.second);
  try {
    if (!fs::exists(m_logFileSavePath)) BeginDay();
    disk::Append(m_logFileSavePath, m_logStr + "\n");
    m_logStr.clear();
  } catch (const std::exception& failure) {
    CloseLog();
    Log::Exception("UploadLogUtil", failure);
    throw;
  }
}

void UploadLogUtil::BeginDay() {
  Note("CreateLog" + m_logFileSavePath);
  const std::string listed = Preferences::GetString(kDaysKey);
  Note(listed);
  std::vector<std::string> days = str::SplitSkippingEmpty(listed, '|');
  std::erase(days, WriteDate);  // its file may have been deleted by hand
  if (!days.empty() && std::ssize(days) > DayNum) {
    fs::remove(FileOf(days.front()));
    days.erase(days.begin());
  }
  days.push_back(WriteDate);
  Preferences::SetString(kDaysKey, str::Join(days, "|"));
  Note("log:" + str::Join(days, "|"));
  // Only now, since a day that isn't listed is neither sent nor deleted.
  fs::create_directories(fs::path(m_logFileSavePath).parent_path());
  disk::Append(m_logFileSavePath, "WriteDate:" + WriteDate + "\n");
}

// A listener of the log doesn't hear what it logs itself.
void UploadLogUtil::Note(const std::string& text) {
  if (Log::Written().IsWalking()) m_logStr += text + "\n";
  Log::Info("{}", text);
}

std::optional<Bytes> UploadLogUtil::FileContent() {
  const std::string listed = Preferences::GetString(kDaysKey);
  Log::Info("{}", listed);
  if (listed.empty()) return std::nullopt;
  std::string content;
  try {
    for (const std::string& day : str::Split(listed, '|')) {
      if (fs::exists(FileOf(day))) content += disk::Read(FileOf(day));
    }
  } catch (const std::exception& failure) {
    Log::Info("{}", failure.what());
    return std::nullopt;
  }
  return CopyOf(AsBytes(content));
}

bool UploadLogUtil::UploadLog(const std::string& describe) {
  try {
    WriteLogToFile();
  } catch (const std::exception&) {
    // It has been logged. What the disk holds can still be sent.
  }
  std::optional<Bytes> content = FileContent();
  if (!content) {
    ShowAlert("本地日志文件不存在");
    return false;
  }
  Log::Info("{}", content->size());
  if (content->size() > kLargestUpload) {
    ShowAlert("请勿上传超过20M的日志文件");
    return false;
  }
  // It holds the token: never log it.
  const std::string url = fmt::format("{}/upload/uploadLog.do?userId={}&userToken={}&nickName={}&describe={}",
                                      CenterServerManage::GetWebMainUrl(), ZQ_GlobalData::m_iUserId,
                                      WebRequest::Escape(ZQ_GlobalData::m_szUserToken),
                                      WebRequest::Escape(ZQ_GlobalData::m_szNickName), WebRequest::Escape(describe));
  StartRoutine(HttpPost(url, std::move(*content)));
  return true;
}

Routine UploadLogUtil::HttpPost(std::string url, Bytes data) {
  const auto request = WebRequest::Create(url);
  request->form.push_back({"midiFile", {data.begin(), data.end()}, "client_log.txt"});
  request->Send();
  global_hooks::showLobbyTip("客户端日志上传中");
  while (!request->IsDone() && request->UploadProgress() < 1) co_await Wait::NextFrame();
  if (request->UploadProgress() >= 1) {
    global_hooks::showLobbyTip("客户端日志已上传");
    Log::Info("result.progress: {}", request->UploadProgress());
  }
  co_await request->Done();
  ReportOutcome(*request);
}
