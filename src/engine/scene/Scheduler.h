#pragma once

#include "engine/scene/Component.h"

// Keeps the routines and the delayed calls of all components.
class Scheduler {
 public:
  static RoutineHandle StartRoutine(Component& owner, Routine routine, FunctionId name);
  // Without a name: all of the owner's.
  static void StopRoutines(const Component& owner, const FunctionId* name);
  static void ResumeRoutines();
  static void ResumeAtEndOfFrame();

  struct DelayedCall {
    Ref<Component> owner;  // empty once the call is done or cancelled
    Action call;
    double due = 0;
    bool repeats = false;
    double interval = 0;
    Component::Pace pace = Component::Pace::CatchUp;
  };
  static void Add(DelayedCall call);
  // Without a call: all of the owner's.
  static void Cancel(const Component& owner, const Action* call);
  static bool IsPending(const Component& owner, const Action& call);
  static void RunDelayedCalls();
};
