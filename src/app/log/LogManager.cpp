/*
 * Holds two separate log keepers of the same name, which both listen to `Log::Written` and collect
 * lines in memory before they write them to dated files. The one in `Framework::Manager` writes
 * when the application loses focus, pauses or quits, keeps errors in a second file as well, and
 * can upload a file. The one in `Common::Util` writes at each `Update` while `needLog` is set. In
 * both, the file path is set once at the start, so a run that passes midnight stays in the file of
 * its first day.
 */
#include "app/log/LogManager.h"

#include <fstream>

#include "app/ApplicationManager.h"
#include "app/GlobalData.h"
#include "app/files/FileOperate.h"
#include "app/files/IOUtil.h"
#include "app/log/LogLine.h"
#include "data/text/DateText.h"
#include "engine/core/Files.h"
#include "events/EventTables.h"
#include "net/http/HttpUtil.h"
#include "platform/PlatformAPI.h"

namespace {

constexpr int kDaysKept = 3;  // of the framework's logs

// With five errors waiting nothing is written yet; the sixth triggers the save.
constexpr size_t kMostWaitingErrors = 5;

std::string Today() { return FormatDate(Clock::LocalNow(), "yyyy-MM-dd"); }

void AppendLines(const std::string& path, const std::vector<std::string>& lines) {
  std::ofstream file(path, std::ios::app | std::ios::binary);
  for (const std::string& line : lines) file << line << '\n';
  // Buffered lines may reach the disk only on closing, so the check comes after it.
  file.close();
  if (!file) throw std::runtime_error("can't write " + path);
}

// The lines are cleared only once they are written, so after a failure the next save tries them
// again. The report is itself a log line that can come back to `OnLine` and be added to these same
// lists; by then `AppendLines` has finished walking over them.
void Save(std::vector<std::string>& lines, const std::string& path, std::string_view failurePrefix) {
  if (lines.empty()) return;
  try {
    AppendLines(path, lines);
    lines.clear();
  } catch (const std::exception& failure) {
    Log::Error("{}{}", failurePrefix, failure.what());
  }
}

}  // namespace

namespace Framework::Manager {

void LogManager::Awake() {
  m_outputDirPath = (Global::ARCHIVE_PATH.empty() ? files::DataFolder().string() : Global::ARCHIVE_PATH) + "/logs/";
  m_outputFilePath = m_outputDirPath + "OutputLog_" + Today() + ".txt";
  m_outputErrorFilePath = m_outputDirPath + "OutputErrorLog_" + Today() + ".txt";
  // Needed before the first save, since opening a file for writing doesn't make its folder.
  std::filesystem::create_directories(m_outputDirPath);
  // Goes by age alone, so any old file directly in this folder is deleted, whatever its name.
  IOUtil::DeleteFileByDay(m_outputDirPath, kDaysKept);
  Log::Info("m_outputDirPath = {}", m_outputDirPath);
  Log::Info("m_outputFilePath = {}", m_outputFilePath);
  Log::Info("m_outputErrorFilePath = {}", m_outputErrorFilePath);
}

void LogManager::OnEnable() {
  // Each registration here needs its counterpart in `OnDisable` with the same object and method,
  // or the log and the events would go on calling this object.
  Log::Written().Add({this, &LogManager::OnLine});
  EventHandler& events = ApplicationEvents();
  events.AddEventListener(ApplicationManager::EVENT_APPLICATION_FOCUS,
                          Callback<void(bool)>(this, &LogManager::OnFocus));
  events.AddEventListener(ApplicationManager::EVENT_APPLICATION_PAUSE,
                          Callback<void(bool)>(this, &LogManager::OnPause));
  events.AddEventListener(ApplicationManager::EVENT_APPLICATION_QUIT, Action(this, &LogManager::SaveBoth));
  events.AddEventListener(ApplicationManager::EVENT_APPLICATION_QUIT_KEYCODE, Action(this, &LogManager::SaveBoth));
}

void LogManager::OnDisable() {
  Log::Written().Remove({this, &LogManager::OnLine});
  EventHandler& events = ApplicationEvents();
  events.RemoveEventListener(ApplicationManager::EVENT_APPLICATION_FOCUS,
                             Callback<void(bool)>(this, &LogManager::OnFocus));
  events.RemoveEventListener(ApplicationManager::EVENT_APPLICATION_PAUSE,
                             Callback<void(bool)>(this, &LogManager::OnPause));
  events.RemoveEventListener(ApplicationManager::EVENT_APPLICATION_QUIT, Action(this, &LogManager::SaveBoth));
  events.RemoveEventListener(ApplicationManager::EVENT_APPLICATION_QUIT_KEYCODE, Action(this, &LogManager::SaveBoth));
}

void LogManager::OnLine(Log::Level level, const std::string& text) {
  const LogLine line = LogLine::From(level, text);
  m_outputLogList.push_back(line.message + "|" + line.stackTrace);
  if (level != Log::Level::Error) return;
  // An error stands in both files: here it is copied from the line just added to the full log.
  m_outputErrorLogList.push_back(m_outputLogList.back());
  // When a save fails, the list stays over the limit, and so each further error tries again.
  if (m_outputErrorLogList.size() > kMostWaitingErrors) SaveErrorLogFile();
}

void LogManager::OnFocus(bool focused) {
  if (!focused) SaveBoth();
}

void LogManager::OnPause(bool paused) {
  if (paused) SaveBoth();
}

void LogManager::SaveBoth() {
  // Goes first, so that the error line reporting its failure can still be written by the save of
  // the errors that follows.
  SaveLogFile();
  SaveErrorLogFile();
}

void LogManager::SaveLogFile() { Save(m_outputLogList, m_outputFilePath, "LogManager SaveLogFile Error: "); }

// Without the flag, a failing save could run in a circle: its report reaches `OnLine`, finds the
// list still over the limit and starts the save again. With it, the inner call returns at once and
// the report waits in the list for the next save.
void LogManager::SaveErrorLogFile() {
  if (std::exchange(savingErrors_, true)) return;  // the report of a failure is an error line itself
  Save(m_outputErrorLogList, m_outputErrorFilePath, "LogManager SaveErrorLogFile Error: ");
  savingErrors_ = false;
}

void LogManager::UploadLog(const std::string& filePath) {
  // Without an upload address the file isn't even read. A file that can't be read ends the upload
  // without a message.
  const std::optional<std::string> text = UPLOAD_URL.empty() ? std::nullopt : files::Read(filePath);
  if (!text) return;
  const std::string name = UPLOAD_FILE_HEAD + std::filesystem::path(filePath).filename().string();
  // The callback holds its own copy of the address, so its message names the one used even if
  // `UPLOAD_URL` has changed by the time the answer arrives.
  HttpUtil::Post(UPLOAD_URL, name, CopyOf(AsBytes(*text)), [url = UPLOAD_URL](int result, const std::string& message) {
    // A result of 0 counts as success and is logged as a warning, which keeps it out of the error
    // file.
    Log::Write(result == 0 ? Log::Level::Warning : Log::Level::Error,
               fmt::format("UploadLog :{}, {}, {}", result, message, url));
  });
}

}  // namespace Framework::Manager

namespace Common::Util {

void LogManager::OnEnable() {
  if (needLog) Log::Written().AddOnce({this, &LogManager::OnLine});
}

void LogManager::Start() {
  // `needLog` has to be set before this runs, because the path that `Update` writes to is filled
  // in below.
  if (!needLog) return;
  Log::Written().AddOnce({this, &LogManager::OnLine});  // `GetInstance` enables it before anyone can open it
  const std::string root =
      PlatformAPI::IsSDCardExist() ? PlatformAPI::GetSDCardRootPath() : files::DataFolder().string();
  const std::string folder = root + "/logs";
  std::filesystem::create_directories(folder);
  FileOperate::DeleteFileByDay(folder);
  m_outputFilePath = folder + "/outLog_" + Today() + ".txt";
}

void LogManager::OnDisable() { Log::Written().Remove({this, &LogManager::OnLine}); }

void LogManager::OnLine(Log::Level level, const std::string& text) {
  if (!needLog) return;
  const LogLine line = LogLine::From(level, text);
  m_outputLogs.push_back(FormatDate(Clock::LocalNow(), "yyyy-MM-dd HH:mm:ss:ffff") + " " + line.message);
  // The trace becomes an entry of its own. An error without one therefore adds an empty line to
  // the file.
  if (level >= Log::Level::Error) m_outputLogs.push_back(line.stackTrace);
}

void LogManager::Update() {
  if (!needLog || m_outputLogs.empty()) return;
  // The outcome becomes the new `needLog`: once it is false, `OnLine` and `Update` return at once
  // and nothing more is collected.
  needLog = Guarded("LogManager", [&] { AppendLines(m_outputFilePath, m_outputLogs); });
  // Cleared whatever the outcome, so lines that couldn't be written are dropped here rather than
  // kept for another try as in `Save`.
  m_outputLogs.clear();
}

}  // namespace Common::Util
