#pragma once

#include <vector>

#include "engine/scene/Component.h"

class UILabel;

// Measures the frame rate, and offers the low picture quality once to a device that can't keep up at the high one.
class FPSChecker : public Component {
 public:
  int FPS = 0;
  float UpdateInterval = 0.5f;  // seconds of one measurement
  Ref<UILabel> rateLabel;       // shows in development and test runs, until a double click

  void Start() override;
  void OnApplicationPause(bool paused) override;

 private:
  void Update() override;
  void Measure();
  void StepTrial();
  void EndTrial();
  bool OfferLowQuality();
  void ShowRate();

  float _fps = 0;
  int _frameCount = 0;
  float _currentTime = 0;
  bool _showFps = true;
  bool _autoSetQuality = true;   // the offer hasn't been made yet
  bool _enableFPSCheck = false;  // a trial is running
  double _fpsCheckStartTime = 0;
  int _checkNum = 0;  // the trial's frames
  double lastClickTime_ = -1;
};

// Shows its decorations only at the high picture quality, as of when it is enabled.
class ZQ_UIQuality : public Component {
 public:
  std::vector<Ref<GameObject>> effs;

  void OnEnable() override;
};
