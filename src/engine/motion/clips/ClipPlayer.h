#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/motion/clips/ClipState.h"
#include "engine/scene/Component.h"

// Plays named clips on its object and what is below it, one at a time, in scaled time. Disabling the component freezes
// the clip; deactivating the object stops it.
class ClipPlayer : public Component {
 public:
  static constexpr float kDefaultFade = 0.3f;

  std::vector<std::shared_ptr<Clip>> clips;
  std::string defaultClip;  // the first when empty
  bool playOnEnable = false;

  // A clip that is playing goes on; any other starts from its state's time, which is 0 unless code has set it.
  // False when there is no such clip.
  bool Play();
  bool Play(std::string_view name);
  // From the start, whatever is playing.
  bool Replay(std::string_view name);
  bool CrossFade(std::string_view name, float seconds = kDefaultFade);
  // It follows when the playing clip ends by itself, or at once when none plays. Playing another or stopping forgets
  // it.
  bool PlayQueued(std::string_view name);
  // Stopping rewinds the state and leaves the object as it is.
  void Stop();
  void Stop(std::string_view name);
  // Shows the playing clip's present time now, rather than in the next animation step.
  void Sample();
  bool IsPlaying() const { return current_ != nullptr; }
  bool IsPlaying(std::string_view name) const;

  bool Has(std::string_view name) { return State(name) != nullptr; }
  int ClipCount() { return States().size(); }
  std::vector<std::string> ClipNames();
  std::string DefaultClipName();
  // 0 when there is no such clip.
  float Length(std::string_view name);
  // Empty when there is no such clip.
  Ref<ClipState> State(std::string_view name);
  // Replaces a clip of the same name.
  void AddClip(std::shared_ptr<Clip> clip, std::string name);

  void OnEnable() override;
  void OnDisable() override;

 private:
  struct Made {
    std::vector<std::unique_ptr<ClipState>> states;
    std::vector<std::unique_ptr<ClipState>> retired;  // replaced, perhaps from one of their own events
    size_t clipsTaken = 0;
  };

  void AnimationUpdate() override;
  void LayoutUpdate() override;
  std::vector<std::unique_ptr<ClipState>>& States();
  void EndFade();

  std::unique_ptr<Made> made_ = std::make_unique<Made>();  // behind a pointer, so that a clone makes its own
  ClipState* current_ = nullptr;
  ClipState* fadingOut_ = nullptr;
  std::string queued_;
  float fadeLength_ = 0;
  float fadeTime_ = 0;
  bool shown_ = true;
};
