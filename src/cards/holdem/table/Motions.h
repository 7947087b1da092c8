#pragma once

#include <optional>

#include "engine/motion/WidgetTween.h"
#include "engine/scene/GameObject.h"

// The few moves that cards, chips and marks make. They run on while the game's time stands still.
namespace dzpk {

inline Ref<PositionTween> Slide(GameObject& object, Vec3 from, Vec3 to, float seconds, float delay = 0,
                                TweenMethod method = TweenMethod::Linear) {
  object.SetLocalPosition(from);
  const Ref<PositionTween> tween = PositionTween::Begin(object, seconds, to);
  tween->delay = delay;
  tween->method = method;
  return tween;
}

inline void FadeOut(GameObject& object, float seconds, float delay, float from = 1) {
  const Ref<AlphaTween> tween = AlphaTween::Begin(object, seconds, 0);
  tween->from = from;
  tween->delay = delay;
  tween->Replay();
}

// Plays a tween of the template from its beginning.
template <class Tween>
void Replay(GameObject& object, std::optional<float> delay = {}) {
  const Ref<Tween> tween = object.Get<Tween>();
  tween->delay = delay.value_or(tween->delay);
  tween->Replay();
}

}  // namespace dzpk
