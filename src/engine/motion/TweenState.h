#pragma once

// The inside of the tween engine; nothing outside this folder needs it.

#include <memory>
#include <string>
#include <vector>

#include "engine/motion/Tweens.h"
#include "engine/scene/GameObject.h"

// What a tween changes, and how. Each may be null.
struct TweenKind {
  Vec4 (*read)(const TweenState&) = nullptr;
  void (*write)(TweenState&, Vec4) = nullptr;
  void (*begin)(TweenState&) = nullptr;                 // once the start value has been read
  void (*show)(TweenState&, float progress) = nullptr;  // in place of writing a value between `from` and `to`
};

// The part of a tween that is plain to reset. Each kind uses the values that it needs.
struct TweenSettings {
  const TweenKind* kind = nullptr;
  Ref<GameObject> object;
  const Object* target = nullptr;
  LifeWatch targetLife;
  std::shared_ptr<Material> material;

  Vec4 from{0};
  Vec4 to{0};
  Vec4 written{0};
  Quat startRotation{1, 0, 0, 0};
  int64_t fromInteger = 0;
  int64_t toInteger = 0;
  int count = 0;  // an axis, a number of jumps
  float speed = 0;
  PathOptions path;
  Callback<float()> getFloat;
  Callback<void(float)> setFloat;
  Callback<int64_t()> getInteger;
  Callback<void(int64_t)> setInteger;

  double duration = 0;  // of one loop
  double delay = 0;
  int loops = 1;
  LoopType loopType = LoopType::Restart;
  Ease ease = Ease::Unset;
  std::shared_ptr<Curve> curve;
  Action onStart, onUpdate, onLoop, onComplete, onRewind;
  bool hasObject = false;
  bool relative = false;
  bool snapping = false;
  bool unscaled = false;
  bool keepAlive = false;
  bool isMove = false;  // started by `Moves`

  double waited = 0;
  double position = 0;
  double lastAppendedAt = 0;
  int64_t loop = 0;
  bool nested = false;
  bool prepared = false;
  bool started = false;
  bool completed = false;
  bool paused = false;
  bool backward = false;
};

struct TweenState : TweenSettings {
  struct Member {
    Tween tween;
    double start = 0;
  };

  uint64_t serial = 0;  // 0 once it is killed; it is reused only after the next tween step
  // These keep their memory from one use to the next.
  std::string property;
  std::vector<Vec3> points;
  std::vector<Vec4> samples;    // a place on the path, and the way up to it
  std::vector<Member> members;  // of a sequence, by start

  static TweenState& Start(const TweenKind& kind, float seconds);
  static TweenState& Start(const TweenKind& kind, GameObject& object, Vec3 to, float seconds);
  static TweenState* Of(Tween tween) { return tween.State(); }
  // In the order of their start, the killed among them.
  static const std::vector<TweenState*>& All();

  Tween Handle() { return {this, serial}; }
  bool IsAlive() const;
  double Total() const;
  Vec4 Between(float progress) const { return progress == 1 ? to : Lerp(from, to, progress); }

  void Prepare();
  void Adopt(Tween member, double start);
  void Step();
  // A time before 0 is "not reached yet", which differs from 0 for what takes no time.
  void Seek(double time, bool silent = false);
  void Kill();

 private:
  bool PassLoops(int64_t wanted, bool silent);
  void Show(float fraction, bool silent);
  float Shaped(float fraction) const;
  void SeekMembers(double time, bool silent);
  void Finish();
  void Reset();
  static void StepAll();
};

// What several kinds are made of. A place is the position in the space of the tween's `path`.
namespace tween_kind {
Vec4 ReadPlace(const TweenState& state);
void WritePlace(TweenState& state, Vec4 place);
Vec4 ReadPosition(const TweenState& state);
void WritePosition(TweenState& state, Vec4 localPosition);
Vec4 ReadScale(const TweenState& state);
void WriteScale(TweenState& state, Vec4 scale);
void WriteRotation(TweenState& state, Quat rotation);
// Puts `offset` on the value, which something else may have changed since the last time.
void Swing(TweenState& state, Vec3 offset);
}  // namespace tween_kind
