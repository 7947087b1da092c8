#pragma once

#include <array>
#include <exception>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Object.h"
#include "engine/scene/Routine.h"

class GameObject;

// The steps that a component can take part in, in the order of a frame.
enum class Step { Fixed, Update, Tween, Animation, Late, Layout };
inline constexpr int kStepCount = 6;

// A behaviour on a scene object. Its life: `Awake` once its object is active, `OnEnable`, `Start` before its first
// frame, the steps, `OnDisable`, `OnDestroy`. A failure in any of them is logged, and the frame goes on.
class Component : public Object {
 public:
  GameObject* gameObject = nullptr;  // set before `Awake`, and valid as long as the component's memory is

  Component() = default;
  Component(const Component&) = delete;
  Component& operator=(const Component&) = delete;

  const std::string& Name() const;
  // Switches its whole object on or off.
  void SetVisible(bool visible);

  bool Enabled() const { return enabled_; }
  void SetEnabled(bool enabled);
  bool IsActiveAndEnabled() const { return running_; }

  // Removes this component alone, in the way of `GameObject::Destroy`.
  void DestroyComponent();

  // The first part runs at once. A routine ends for good when the object is deactivated or destroyed, and none starts
  // on an inactive one.
  RoutineHandle StartRoutine(Routine routine, FunctionId name = {});
  // Starts a method as a routine that `StopRoutine` can name.
  template <class C, class... Params, class... Args>
  RoutineHandle StartRoutine(Routine (C::*method)(Params...), Args&&... args) {
    return StartRoutine((static_cast<C*>(this)->*method)(std::forward<Args>(args)...), method);
  }
  void StopRoutine(FunctionId name);
  void StopAllRoutines();

  // Delayed calls count scaled time and run on while the object is inactive. Asking twice gives two calls.
  void Later(Action call, double delay);
  template <class C, class R>
  void Later(R (C::*method)(), double delay) {
    Later(Bind(method), delay);
  }
  // In place of the same call, if that is pending.
  template <class C, class R>
  void Reschedule(R (C::*method)(), double delay) {
    CancelLater(method);
    Later(method, delay);
  }
  enum class Pace { CatchUp, OnceAFrame };
  void Repeat(Action call, double delay, double interval, Pace pace = Pace::CatchUp);
  template <class C, class R>
  void Repeat(R (C::*method)(), double delay, double interval, Pace pace = Pace::CatchUp) {
    Repeat(Bind(method), delay, interval, pace);
  }
  // These three speak of repeating calls too.
  void CancelLater(const Action& call);
  template <class C, class R>
  void CancelLater(R (C::*method)()) {
    CancelLater(Bind(method));
  }
  void CancelAllLater();
  bool IsPending(const Action& call) const;
  template <class C, class R>
  bool IsPending(R (C::*method)()) {
    return IsPending(Bind(method));
  }

  virtual void Awake() {}
  virtual void OnEnable() {}
  virtual void Start() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}
  virtual void OnApplicationPause(bool paused) {}
  virtual void OnApplicationFocus(bool focused) {}
  virtual void OnApplicationQuit() {}

 private:
  friend class GameObject;
  friend class StepLists;

  // Override the steps that you need. These bodies take the component out of the step, so nobody else may call them.
  virtual void FixedUpdate();
  virtual void Update();
  virtual void TweenUpdate();
  virtual void AnimationUpdate();
  virtual void LateUpdate();
  virtual void LayoutUpdate();

  template <class C, class R>
  Action Bind(R (C::*method)()) {
    return {static_cast<C*>(this), method};
  }
  void Call(void (Component::*handler)());
  void Refresh();
  void Finish();

  bool enabled_ = true;
  bool awake_ = false;
  bool running_ = false;
  bool started_ = false;
  bool finishing_ = false;
  bool hasRoutines_ = false;
  unsigned unusedSteps_ = 0;
  std::array<int, kStepCount> stepSlots_{-1, -1, -1, -1, -1, -1};
};

// Logs a failure with the class of the component and the path of its object.
void LogFailureOf(const Component& component, const std::exception& failure);
