#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/motion/clips/ClipState.h"
#include "engine/scene/Component.h"

// A jointed figure: the objects below it are its bones, and its animations are clips that move them. Each track plays
// one animation, and higher tracks win. It rests while its object is inactive.
class SkeletonPlayer : public Component {
 public:
  std::vector<std::shared_ptr<Clip>> clips;
  std::string animation;  // what track 0 starts with, if anything
  bool loop = false;      // whether that, and what `SetAnimationName` starts, loops
  float timeScale = 1;
  Event<const std::string&> completed;  // with the animation's name, at the end of each pass

  // Starts it from its beginning. An unknown name is logged, and changes nothing.
  bool SetAnimation(int track, std::string_view name, bool looping);
  // On track 0, unless it is there already; an empty name clears the track.
  void SetAnimationName(std::string_view name);
  // Also for the animation on track 0.
  void SetLoop(bool looping);
  // Empty for a clear track.
  std::string AnimationName(int track = 0) const;
  void ClearTrack(int track) { run_->tracks.erase(track); }
  void ClearTracks() { run_->tracks.clear(); }
  void SetToSetupPose();

  bool Has(std::string_view name) const { return FindClip(clips, name) != nullptr; }
  // 0 when there is no such animation.
  float Duration(std::string_view name) const;

  void Start() override;

 private:
  struct Run {
    std::map<int, std::shared_ptr<ClipState>> tracks;
    std::vector<std::unique_ptr<ClipState>> setupPose;
  };

  void AnimationUpdate() override;
  void RememberSetupPose();
  void AdvanceTrack(ClipState& track, float seconds);

  std::unique_ptr<Run> run_ = std::make_unique<Run>();  // behind a pointer, so that a clone makes its own
};
