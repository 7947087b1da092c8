#pragma once

#include <map>
#include <string>

// Tells the operator's customer service who the player is, and on which device.
class ZQ_LoginIdentity {
 public:
  // A signed query that goes behind the page's address. It holds the session's token and must never be logged. Empty
  // when the device doesn't answer.
  static std::string GetLoginIdentity();
  // The fields by key, with their signature behind them. Who receives them signs them again and compares.
  static std::string Sign(const std::map<std::string, std::string>& fields);
};
