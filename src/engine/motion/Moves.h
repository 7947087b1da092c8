#pragma once

#include "engine/motion/Tweens.h"

struct MoveOptions {
  float time = 1;
  float speed = 0;  // of `MoveTo`, in units a second; replaces `time`
  float delay = 0;
  Ease ease = Ease::OutExpo;
  int loops = 1;
  LoopType loopType = LoopType::Restart;
  Space space = Space::World;
  bool faceAhead = false;  // `MoveTo` turns the object's z axis toward its goal
  bool unscaled = false;
  Action onComplete;
};

// Tweens that are described in one go and belong to an object: they rest while it is inactive, and end with it.
//   Moves::MoveTo(*gem, bag, {.time = 0.8f, .ease = Ease::InBack, .space = Space::Local, .onComplete = {this,
//   &Gem::Land}});
class Moves {
 public:
  static Tween MoveTo(GameObject& object, Vec3 position, const MoveOptions& options);
  static Tween ScaleTo(GameObject& object, Vec3 scale, const MoveOptions& options);
  static Tween ScaleAdd(GameObject& object, Vec3 amount, const MoveOptions& options);
  static Tween RotateTo(GameObject& object, Vec3 degrees, const MoveOptions& options);
  // About its own axes, in whole turns.
  static Tween RotateBy(GameObject& object, Vec3 turns, const MoveOptions& options);
  // A swing that dies away; it has its own shape, and no ease. Another tween may move the object meanwhile.
  static Tween PunchPosition(GameObject& object, Vec3 amount, const MoveOptions& options);
  static Tween PunchScale(GameObject& object, Vec3 amount, const MoveOptions& options);
  static Tween FadeTo(GameObject& object, float alpha, const MoveOptions& options);
  static Tween ValueTo(GameObject& owner, float from, float to, Callback<void(float)> set, const MoveOptions& options);

  // Whether any is waiting or running on this very object.
  static bool Has(const GameObject& object);
  // Ends them where they are, without completion.
  static void Stop(const GameObject& object);
  static void StopBelow(const GameObject& root);
};
