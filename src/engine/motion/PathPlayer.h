#pragma once

#include "engine/core/ListenerList.h"
#include "engine/scene/Component.h"

class ControlPath;

// Moves an object along a `ControlPath` at an even speed, in scaled time, with its z axis ahead.
class PathPlayer : public Component {
 public:
  enum class Mode { Once, Loop };

  Ref<ControlPath> path;
  Ref<GameObject> target;
  Ref<GameObject> lookAt;  // with it, the target faces that object instead
  Mode mode = Mode::Once;
  // The target stands exactly on the point when this is raised. A listener may change the path, seek or stop.
  Event<int> pointReached;

  void Play() { playing_ = true; }
  void Pause() { playing_ = false; }
  // Also goes back to the start, but leaves the target where it is.
  void Stop();
  bool IsPlaying() const { return playing_; }
  // Puts the target there at once. A point at that very place counts as passed.
  void Seek(float share);
  float Share() const { return share_; }

  // In units a second. Setting the speed or the time of a pass replaces the other.
  float Speed() const;
  void SetSpeed(float speed);
  void SetSeconds(float seconds) { seconds_ = seconds; }

 private:
  void Update() override;
  float MoveTowardNextPoint(float seconds);
  void Place();

  bool playing_ = false;
  float share_ = 0;
  int nextPoint_ = 1;
  float speed_ = 1;
  float seconds_ = 0;
};
