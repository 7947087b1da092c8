/*
 * Remembers in a set what it has logged, so that repeats stay silent.
 */
#include "localserver/Handlers.h"

#include <set>

namespace localserver {

void LogUnhandled(const std::string& what) {
  static std::set<std::string> logged;
  if (logged.insert(what).second) Log::Warning("the local server has no handler for {}", what);
}

}  // namespace localserver
