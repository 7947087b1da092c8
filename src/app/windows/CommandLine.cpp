/*
 * Splits the process's command line into UTF-8 arguments; if the system's split fails, the list
 * ends up empty.
 */
#include "app/windows/CommandLine.h"

#include <memory>

#include "app/windows/WindowsLibraries.h"

namespace {

std::string ToUtf8(std::wstring_view wide) {
  // The first call only measures the length and the second fills the text. An empty argument gives
  // 0 and stays empty.
  std::string text(WideCharToMultiByte(CP_UTF8, 0, wide.data(), wide.size(), nullptr, 0, nullptr, nullptr), '\0');
  WideCharToMultiByte(CP_UTF8, 0, wide.data(), wide.size(), text.data(), text.size(), nullptr, nullptr);
  return text;
}

}  // namespace

void CommandLine::CmdLineToArgvW() {
  int count = 0;
  const std::unique_ptr<LPWSTR[], decltype(&GlobalFree)> words(CommandLineToArgvW(GetCommandLineW(), &count),
                                                               &GlobalFree);
  m_strArrArgv.clear();
  for (int i = 0; words && i < count; ++i) m_strArrArgv.push_back(ToUtf8(words[i]));
  m_iArgc = m_strArrArgv.size();
}
