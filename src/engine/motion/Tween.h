#pragma once

#include <cstdint>
#include <memory>

#include "engine/core/Callback.h"
#include "engine/motion/Ease.h"

class Curve;
struct TweenState;

enum class LoopType { Restart, Yoyo, Incremental };

// A handle on a value tween or a sequence, as `Tweens` makes them. The tween runs by itself from the next tween step
// on, takes its start value when its delay is over, and is gone once it has completed or its target has been destroyed.
// Every operation on a gone one does nothing.
class Tween {
 public:
  static constexpr int kForever = -1;

  Tween() = default;
  bool IsAlive() const { return State() != nullptr; }
  explicit operator bool() const { return IsAlive(); }
  bool operator==(const Tween&) const = default;
  bool IsPlaying() const;
  // Seconds, all loops included and the delay not.
  float Duration() const;
  float Elapsed() const;

  Tween SetEase(Ease ease) const;
  // The whole curve, from time 0 to its last key, is stretched over the duration.
  Tween SetCurve(std::shared_ptr<Curve> curve) const;
  Tween SetDelay(float seconds) const;
  Tween SetLoops(int count, LoopType type = LoopType::Restart) const;
  // Its end value is an amount to add to its start value.
  Tween SetRelative() const;
  // It runs from its end value, which is shown at once, to the present value.
  Tween SetFrom() const;
  Tween SetUnscaled(bool unscaled = true) const;
  // It ends silently with that object, and `Tweens::Kill` finds it by it.
  Tween SetTarget(const Object* target) const;
  // It stays when it has completed, to be played again, until it is killed or its target is destroyed.
  Tween KeepAlive() const;

  // Each replaces the callback of its kind.
  Tween OnStart(Action call) const;
  Tween OnUpdate(Action call) const;
  Tween OnLoop(Action call) const;
  Tween OnComplete(Action call) const;
  // When playing backward has reached the start.
  Tween OnRewind(Action call) const;

  void Pause() const;
  void Play() const;
  void PlayForward() const;
  void PlayBackward() const;
  // Back to its start: `Rewind` pauses there, `Restart` plays.
  void Rewind() const;
  void Restart() const;
  // Jumps to its end and calls its completion now. An endless one has no end to jump to.
  void Complete() const;
  void Kill(bool complete = false) const;

  // For a sequence. It takes the tween over, which from then on obeys the sequence alone.
  Tween Append(Tween tween) const;
  // Starts together with what was appended last.
  Tween Join(Tween tween) const;
  Tween Insert(float time, Tween tween) const;
  Tween AppendInterval(float seconds) const;
  Tween AppendCallback(Action call) const;

 private:
  friend struct TweenState;
  Tween(TweenState* state, uint64_t serial) : state_(state), serial_(serial) {}
  TweenState* State() const;
  template <class Change>
  Tween With(Change change) const;

  TweenState* state_ = nullptr;  // states are reused but never freed
  uint64_t serial_ = 0;
};
