#pragma once

#include "engine/scene/Component.h"

// The running components, listed for each step that they take part in, in the order in which they were enabled.
class StepLists {
 public:
  static void Enter(Component& component);
  static void Leave(Component& component);
  static void LeaveForGood(Component& component, Step step);

  // Calls `Start` on those that are new.
  static void RunStarts();
  static void Run(Step step);

 private:
  static void Leave(Component& component, int step);
  static void CloseGaps(int step);
  template <void (Component::*Handler)()>
  static void RunList(Step step);
};
