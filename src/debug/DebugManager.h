#pragma once

#include <vector>

#include "app/log/LogLine.h"
#include "debug/DebugOverlay.h"
#include "engine/draw/Screen.h"

// A window that lists the lines of the log from the moment it is opened.
class DebugManager : public DebugOverlay<DebugManager> {
 public:
  static constexpr const char* windowTitle = "Console";
  static constexpr float margin = 20;

  bool restrictLogCount = false;
  int maxLogs = 1000;
  std::vector<LogLine> logs;
  Vec2 scrollPosition{0};
  bool collapse = false;  // hides a line that repeats the one before it
  bool logEnable = true;
  bool warningEnable = true;
  bool errorEnable = true;
  bool errorStackEnable = false;
  // In pixels from the top left of the window, and of the screen.
  Rect titleBarRect{0, 0, 10000, 20};
  Rect windowRect{margin, margin, Screen::Width() - 2 * margin, Screen::Height() - 2 * margin};

  // These have no effect.
  char toggleKey = '`';
  bool shakeToOpen = true;
  float shakeAcceleration = 3;
  bool assertEnable = true;

  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnLine(Log::Level level, const std::string& text);
  bool IsShown(size_t index) const;

  Ref<GameObject> OpenView() override;
  void Show(GameObject& view) override;
  void ShowLines(GameObject& list);
  void DragWindow(GameObject& titleBar, Vec2 pixels);
};

class DevelopToolsManager : public MonoSingleton<DevelopToolsManager> {};
