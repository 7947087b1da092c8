#pragma once

#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "engine/motion/clips/Clip.h"

class ClipBinding;
class GameObject;

// One clip on one object: where it stands, and how it runs.
class ClipState : public Object {
 public:
  std::string name;
  float time = 0;   // runs on past the length when it loops
  float speed = 1;  // to play backward, set -1 and `time = Length()`
  Wrap wrap = Wrap::Once;

  ClipState(std::string name, std::shared_ptr<Clip> clip, GameObject& root);
  ~ClipState() override;

  const std::shared_ptr<Clip>& GetClip() const { return clip_; }
  float Length() const { return length_; }
  // One whole unit for each pass.
  float NormalizedTime() const { return length_ > 0 ? time / length_ : 1; }
  void SetNormalizedTime(float passes) { time = passes * length_; }

  // The rest is for the players.
  // Moves `time` on; false when a clip that plays once has reached its end.
  bool Advance(float seconds);
  // Shows the present time; with a weight below 1, only so far from what is shown now.
  void Sample(float weight = 1);
  // Sends the events that the last `Advance` passed, until a handler stops the clip or starts it anew.
  void SendEvents();
  void Rewind();
  // Puts back what the clip's properties were when this state was made.
  void RestorePose();

 private:
  float TimeInClip() const;

  std::shared_ptr<Clip> clip_;
  Ref<GameObject> root_;
  std::unique_ptr<ClipBinding> binding_;
  float length_ = 0;
  float previousTime_ = 0;
  int rewinds_ = 0;
  bool fresh_ = true;  // an event at the very start is still to come
};
