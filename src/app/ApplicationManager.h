#pragma once

#include "app/MonoSingleton.h"

// Turns the application's focus, pause and end, and the quit keys, into events of the framework's frame handler.
class ApplicationManager : public MonoSingleton<ApplicationManager> {
 public:
  static constexpr const char* EVENT_APPLICATION_FOCUS = "event_application_focus";  // (bool)
  static constexpr const char* EVENT_APPLICATION_PAUSE = "event_application_pause";  // (bool)
  static constexpr const char* EVENT_APPLICATION_QUIT = "event_application_quit";
  static constexpr const char* EVENT_APPLICATION_QUIT_KEYCODE = "event_application_quit_keycode";

  bool m_bInit = false;

  void Init();

  void OnApplicationFocus(bool focused) override;
  void OnApplicationPause(bool paused) override;
  void OnApplicationQuit() override;

 private:
  void Update() override;
};
