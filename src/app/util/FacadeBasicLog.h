/*
 * Logs a line at info level, but only while the switch, off by default, is on.
 */
#pragma once

#include <string>

#include "engine/core/Log.h"

// The card games' debug lines.
class FacadeBasicLog {
 public:
  static inline bool m_s_bEnableDLog = false;

  static void DLog(const std::string& strContent) {
    if (m_s_bEnableDLog) Log::Info("{}", strContent);
  }
};
