#pragma once

#include <string>

#include "engine/core/ListenerList.h"

// The running program, as the game and the main loop both see it.
class Application {
 public:
  enum class Reachability { None, Carrier, LocalNetwork };
  static constexpr int kNeverSleep = -1;
  static constexpr int kSystemSleep = -2;

  static inline int targetFrameRate = 60;
  // A desktop can always reach its own local server.
  static inline Reachability reachability = Reachability::LocalNetwork;

  static std::string Version();

  // Ends the program after this frame.
  static void Quit(int exitCode = 0);
  // The user closes the window: quits unless a listener of `WantsToQuit` answers false.
  static void RequestQuit();
  static ListenerList<Callback<bool()>>& WantsToQuit();
  static bool IsQuitting();
  static int ExitCode();

  // For the main loop. Each tells the components of all active objects; `Shutdown` then destroys every object and
  // saves the preferences.
  static void SetPaused(bool paused);
  static void SetFocused(bool focused);
  static void Shutdown();

  static int SleepTimeout();
  static void SetSleepTimeout(int timeout);

  // The desktop's clipboard; without a window, one of the program's own.
  static std::string Clipboard();
  static void SetClipboard(const std::string& text);
};
