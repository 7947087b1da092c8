#pragma once

#include <optional>
#include <string>

#include "app/MonoSingleton.h"
#include "app/log/LogLine.h"
#include "net/Wire.h"

struct UploadData {
  int resultType = 0;  // 1: accepted
  std::string errorMsg;
};

// Copies the log into a file for each of the last days, and sends those to the operator when the player asks for it.
class UploadLogUtil : public MonoSingleton<UploadLogUtil> {
 public:
  bool openLog = false;
  std::string WriteDate;  // the name of the day's file, without its ending
  std::string m_logFileSavePath;
  std::string m_logStr;  // not written yet
  int DayNum = 3;        // earlier days that are kept
  int writeNum = 10;     // plain lines that may wait
  int logNum = 0;

  // The file stays that of this day until the next call.
  void OpenLog();
  void CloseLog();
  void LogCallBack(const std::string& condition, const std::string& stackTrace, LogType type);
  // A failure switches the copying off, is logged, and throws.
  void WriteLogToFile();

  // All kept files, oldest first.
  std::optional<Bytes> FileContent();
  // Tells whether an upload has started, and else shows why not.
  bool UploadLog(const std::string& describe);
  Routine HttpPost(std::string url, Bytes data);

 private:
  void OnLine(Log::Level level, const std::string& text);
  void BeginDay();
  void Note(const std::string& text);
};
