#pragma once

#include <string>

#include "engine/core/Callback.h"

inline constexpr int kAlertSeconds = 10;
inline constexpr int kBriefAlertSeconds = 5;

struct AlertOptions {
  std::string caption;          // of the confirm button, in place of the usual one
  Action confirmed;             // runs when the player presses that button, in place of `then`
  Action then;                  // runs when the alert ends, also when its time is up
  bool closable = false;        // shows a close button as well
  int seconds = kAlertSeconds;  // until it closes by itself; 0 is never
};

// Tells the player something in a `ZQ_AlertPanel`.
void ShowAlert(const std::string& text, const AlertOptions& options = {});
void ShowBriefAlert(const std::string& text);
// Ends the session: it closes the sockets, and only leads out.
void ShowExitAlert(const std::string& text);
