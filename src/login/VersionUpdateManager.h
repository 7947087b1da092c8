#pragma once

#include <string>

#include "engine/core/Object.h"

// Asks the web server whether there is a newer application, and offers it.
class VersionUpdateManager : public Object {
 public:
  static constexpr int kNoUpdate = 0;
  static constexpr int kForcedUpdate = 1;  // any other state is an update that may be declined

  int UpdateState = kNoUpdate;

  static VersionUpdateManager& Instance();

  void GetUpdateInfo();

 private:
  void OnAnswer(int result, const std::string& text);
};
