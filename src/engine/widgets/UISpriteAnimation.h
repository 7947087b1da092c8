#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

// Runs its object's sprite through the pictures whose names share a prefix, from the first whenever it is enabled.
class UISpriteAnimation : public Component {
 public:
  int framesPerSecond = 30;
  bool loop = true;
  bool snap = false;  // gives the sprite each frame's own size

  const std::string& NamePrefix() const { return namePrefix_; }
  void SetNamePrefix(const std::string& prefix);
  int FrameCount() const { return frames_.size(); }
  bool IsPlaying() const { return playing_; }
  void Play() { playing_ = true; }
  void Pause() { playing_ = false; }
  // Shows the first frame and plays.
  void ResetToBeginning();

  void OnEnable() override { ResetToBeginning(); }

 private:
  void AnimationUpdate() override;
  void ShowFrame(int index);

  std::string namePrefix_;
  std::vector<std::string> frames_;
  double position_ = 0;  // in frames
  bool playing_ = true;
};
