#pragma once

#include <string>

#include "engine/core/Callback.h"

// The host layer of a desktop. It answers what a desktop knows, and has no channel kits, so their calls fail as the
// bridge says.
class DesktopHost {
 public:
  // Gets http and https addresses only.
  using Browser = Callback<void(const std::string& address)>;

  // Without a browser, no page is opened.
  static void Install(Browser browser = nullptr, const std::string& commandLine = "");
};
