#pragma once

#include <string>

#include "app/util/TimeUtil.h"

class DateUtil {
 public:
  // Both throw on a text of another form.
  static DateTime ConvertTimestampToDateTime(const std::string& timestamp);
  static DateTime ToDateTime(const std::string& text);
  static int ConvertDateTimeToTimestamp(const DateTime& dateTime) { return TimeUtil::DateTimeToTimeStamp(dateTime); }
  // "1-2-3-4": the days, hours, minutes and seconds between the two, in either order.
  static std::string GetDateBetweenDate(const DateTime& first, const DateTime& second);
};
