#pragma once

#include <string>

#include "debug/DebugOverlay.h"
#include "engine/input/Input.h"

// Starts and ends a recording of the `FrameProfiler`, each after a countdown on the screen.
class ProfileManager : public DebugOverlay<ProfileManager> {
 public:
  std::string m_DebugInfo;
  std::string m_filePath;
  Key m_keyCode = Key::Back;  // pressed twice, it shows or hides the text and repeats the countdown
  bool m_bRecord = false;

  bool RECORD() const { return m_bRecord; }
  void RECORD(bool record);

 private:
  void Update() override;
  void StartCountdown();
  Routine CountDown(std::string pattern);
  Routine BeginRecording();
  Routine EndRecording();

  Ref<GameObject> OpenView() override { return DebugCanvas::Open("ProfileReadout"); }
  void Show(GameObject& view) override;

  RoutineHandle countdown_;
};
