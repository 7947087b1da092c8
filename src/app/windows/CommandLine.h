#pragma once

#include <string>
#include <vector>

// The arguments of the process, split by the rules of Windows.
class CommandLine {
 public:
  static inline std::vector<std::string> m_strArrArgv;  // UTF-8
  static inline int m_iArgc = 0;

  // Fills both.
  static void CmdLineToArgvW();
};
