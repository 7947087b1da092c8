/*
 * Logs an absorbed host failure as its policy asks: not at all, on one line, or on two.
 */
#include "platform/HostBridge.h"

#include "engine/core/Log.h"

void HostBridge::Report(OnFailure policy, std::string_view method, const std::exception& failure) {
  if (policy == OnFailure::Silent) return;
  if (policy == OnFailure::OneLine) return Log::Warning("{} failed : {}", method, failure.what());
  // Bare comes here too, and its second line still names the method.
  const std::string prefix = policy == OnFailure::Named ? fmt::format("{}: ", method) : "";
  Log::Warning("{}{}", prefix, failure.what());
  Log::Warning("{}at {}.{}", prefix, g_strPackageName, method);
}
