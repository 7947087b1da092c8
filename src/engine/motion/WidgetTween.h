#pragma once

#include <memory>

#include "engine/core/ListenerList.h"
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Curve;

enum class TweenMethod { Linear, EaseIn, EaseOut, EaseInOut, BounceIn, BounceOut };
enum class TweenStyle { Once, Loop, PingPong };

// A tween that is a component of the object it changes. It runs while it is enabled, as a new one is, rests while its
// object is inactive, and disables itself at its end.
class WidgetTween : public Component {
 public:
  float duration = 1;
  float delay = 0;  // before each run, in either direction
  TweenMethod method = TweenMethod::Linear;
  std::shared_ptr<Curve> curve;  // shapes the progress further, after the method
  TweenStyle style = TweenStyle::Once;
  bool ignoreTimeScale = true;
  int group = 0;
  Event<> finished;  // at the end of each run, in either direction

  // These go on from the present point; one that is at its end already finishes in the next tween step.
  void PlayForward() { Play(true); }
  void PlayReverse() { Play(false); }
  void Play(bool forward);
  void Toggle() { Play(!forward_); }
  // Shows the start of its present direction: `from`, or `to` after `PlayReverse`.
  void ResetToBeginning();
  // Plays forward from `from`.
  void Replay();

  bool IsForward() const { return forward_; }
  // How far it is, from 0 at `from` to 1 at `to`, before shaping.
  float Factor() const { return factor_; }
  void SetFactor(float factor);

  void OnDisable() override;

 protected:
  virtual void Apply(float progress) = 0;

 private:
  void TweenUpdate() override;
  float SpendOnDelay(float seconds);
  bool Advance(float seconds);
  void Show();

  float factor_ = 0;
  float waited_ = 0;
  bool forward_ = true;
};

class PositionTween : public WidgetTween {
 public:
  Vec3 from{0};
  Vec3 to{0};
  bool worldSpace = false;

  // Each `Begin` takes or adds the object's tween of that kind, drops its listeners, and plays it once from the present
  // value.
  static Ref<PositionTween> Begin(GameObject& object, float seconds, Vec3 target);
  Vec3 Current() const;
  void SetCurrent(Vec3 position);

 protected:
  void Apply(float progress) override;
};

class ScaleTween : public WidgetTween {
 public:
  Vec3 from{1};
  Vec3 to{1};

  static Ref<ScaleTween> Begin(GameObject& object, float seconds, Vec3 target);
  Vec3 Current() const;
  void SetCurrent(Vec3 scale);

 protected:
  void Apply(float progress) override;
};

// Local Euler angles, each on its own, so that 0 to 720 is two turns.
class RotationTween : public WidgetTween {
 public:
  Vec3 from{0};
  Vec3 to{0};

  static Ref<RotationTween> Begin(GameObject& object, float seconds, Vec3 target);
  Vec3 Current() const;
  void SetCurrent(Vec3 degrees);

 protected:
  void Apply(float progress) override;
};

// Fades what `AlphaOf` names.
class AlphaTween : public WidgetTween {
 public:
  float from = 1;
  float to = 1;

  static Ref<AlphaTween> Begin(GameObject& object, float seconds, float target);
  float Current() const;
  void SetCurrent(float alpha);

 protected:
  void Apply(float progress) override;
};

class ColorTween : public WidgetTween {
 public:
  Color from;
  Color to;

  static Ref<ColorTween> Begin(GameObject& object, float seconds, Color target);
  Color Current() const;
  void SetCurrent(Color color);

 protected:
  void Apply(float progress) override;
};
