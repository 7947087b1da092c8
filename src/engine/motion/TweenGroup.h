#pragma once

#include <vector>

#include "engine/motion/WidgetTween.h"

// Plays all widget tweens of one group together, and tells when the last has finished.
class TweenGroup : public Component {
 public:
  Ref<GameObject> target;  // its own object when empty
  int group = 0;
  bool includeChildren = false;
  bool resetOnPlay = false;       // else only the tweens that have finished start anew
  bool hideWhenFinished = false;  // deactivates the target
  Event<> finished;

  // Activates the target first.
  void Play(bool forward = true);
  // Puts every tween at its `from`, and stops it.
  void Reset();

 private:
  GameObject& Target() const;
  std::vector<Ref<WidgetTween>> Members() const;
  void OnMemberFinished();

  bool playing_ = false;
};
