#pragma once

#include <optional>
#include <string>

#include "data/global/GlobalRecords.h"

// The definitions that lobby replies carry as texts: parts between commas, and list items between bars. A malformed
// one gives nothing, and its reader skips it.
class MsgUtil {
 public:
  // "id,numbers,prop ids,prop counts,parameters"
  static std::optional<NewPlayerActivityConfig> parseNewPlayerActivity(const std::string& text);
  // "id,type,points,details,prop ids,prop counts"
  static std::optional<NewDailyTaskConfig> parseNewDailyConfig(const std::string& text);
  static std::optional<NewWeekTaskConfig> parseNewWeekConfig(const std::string& text);
};
