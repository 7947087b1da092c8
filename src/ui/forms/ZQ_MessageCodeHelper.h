#pragma once

#include <string>

#include "ui/dialogs/MessageCallBack.h"

// Asks the player before a second SMS code is requested for one purpose and phone within an hour.
class ZQ_MessageCodeHelper {
 public:
  // `value` is the local time of the request in ticks, in decimal.
  static void RecordCodeInfo(const std::string& key, const std::string& value);
  static void CheckCodeValid(const std::string& key, MessageCallBack callback);
};
