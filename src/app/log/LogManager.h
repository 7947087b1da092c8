#pragma once

#include <string>
#include <vector>

#include "app/MonoSingleton.h"
#include "engine/core/Log.h"

namespace Framework::Manager {

// Gathers the log in memory, and its errors apart, and writes both to daily files when the application steps back.
class LogManager : public MonoSingleton<LogManager> {
 public:
  std::string UPLOAD_URL;        // nothing is uploaded while it is empty
  std::string UPLOAD_FILE_HEAD;  // goes before the name of an uploaded file

  const std::string& GetOutputLogPath() const { return m_outputDirPath; }
  // Lines that can't be written stay for the next time.
  void SaveLogFile();
  void SaveErrorLogFile();

  // These send what is on the disk, without the lines that still wait.
  void UploadDebugLog() { UploadLog(m_outputFilePath); }
  void UploadErrorLog() { UploadLog(m_outputErrorFilePath); }
  void UploadLog(const std::string& filePath);

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnLine(Log::Level level, const std::string& text);
  void OnFocus(bool focused);
  void OnPause(bool paused);
  void SaveBoth();

  std::string m_outputDirPath;
  std::string m_outputFilePath;
  std::string m_outputErrorFilePath;
  std::vector<std::string> m_outputLogList;
  std::vector<std::string> m_outputErrorLogList;
  bool savingErrors_ = false;
};

}  // namespace Framework::Manager

namespace Common::Util {

// Appends the log, with times, to a daily file in every frame. It has to be opened before its first frame.
class LogManager : public MonoSingleton<LogManager> {
 public:
  bool needLog = false;  // a failure to write clears it

  void OpenLogPrint() { needLog = true; }
  void CloseLogPrint() { needLog = false; }

  void OnEnable() override;
  void Start() override;
  void OnDisable() override;

 private:
  void Update() override;
  void OnLine(Log::Level level, const std::string& text);

  std::vector<std::string> m_outputLogs;
  std::string m_outputFilePath;
};

}  // namespace Common::Util
