/*
 * Keeps one list of components for each step and calls the matching handler on them. `Enter`
 * appends a component and notes its slot in each list, and `Leave` uses that slot to blank the
 * entry without a search. Blanks are closed when the step next runs, never during a walk.
 * `RunStarts` has to come before a component's first step, since unstarted ones are passed over.
 */
#include "engine/scene/StepLists.h"

#include <vector>

#include "engine/core/Log.h"
#include "engine/scene/GameObject.h"

namespace {

struct List {
  std::vector<Component*> components;  // null where one has left
  bool hasGaps = false;
};

std::array<List, kStepCount> lists;
// May hold a component twice if it was disabled and enabled again before its start.
std::vector<Ref<Component>> unstarted;

}  // namespace

void StepLists::Enter(Component& component) {
  if (!component.started_) unstarted.push_back(&component);
  for (int step = 0; step < kStepCount; ++step) {
    if (component.unusedSteps_ & 1 << step) continue;
    component.stepSlots_[step] = lists[step].components.size();
    lists[step].components.push_back(&component);
  }
}

void StepLists::Leave(Component& component) {
  for (int step = 0; step < kStepCount; ++step) Leave(component, step);
}

void StepLists::LeaveForGood(Component& component, Step step) {
  // The bit outlasts this stay: `Enter` skips the step from now on.
  component.unusedSteps_ |= 1 << static_cast<int>(step);
  Leave(component, static_cast<int>(step));
}

void StepLists::Leave(Component& component, int step) {
  const int slot = std::exchange(component.stepSlots_[step], -1);
  // A slot of -1 means not listed, so leaving twice does nothing.
  if (slot < 0) return;
  lists[step].components[slot] = nullptr;
  lists[step].hasGaps = true;
}

void StepLists::CloseGaps(int step) {
  List& list = lists[step];
  if (!std::exchange(list.hasGaps, false)) return;
  std::erase(list.components, nullptr);
  // From [A, null, C], C moves from slot 2 to 1 and must be told.
  for (size_t slot = 0; slot < list.components.size(); ++slot) list.components[slot]->stepSlots_[step] = slot;
}

void StepLists::RunStarts() {
  // The size is read anew, so components enabled by a `Start` are started in this pass too. One
  // that is disabled by now is dropped, and `Enter` lists it again.
  for (size_t i = 0; i < unstarted.size(); ++i) {
    Component* component = unstarted[i];
    if (!component || !component->running_ || std::exchange(component->started_, true)) continue;
    component->Call(&Component::Start);
  }
  unstarted.clear();
}

template <void (Component::*Handler)()>
void StepLists::RunList(Step step) {
  CloseGaps(static_cast<int>(step));
  const std::vector<Component*>& components = lists[static_cast<int>(step)].components;
  // Components that enter during the step wait for its next run.
  for (size_t slot = 0, count = components.size(); slot < count; ++slot) {
    Component* component = components[slot];
    if (!component || !component->started_) continue;
    try {
      (component->*Handler)();
    } catch (const std::exception& failure) {
      LogFailureOf(*component, failure);
    }
  }
}

void StepLists::Run(Step step) {
  switch (step) {
    case Step::Fixed:
      return RunList<&Component::FixedUpdate>(step);
    case Step::Update:
      return RunList<&Component::Update>(step);
    case Step::Tween:
      return RunList<&Component::TweenUpdate>(step);
    case Step::Animation:
      return RunList<&Component::AnimationUpdate>(step);
    case Step::Late:
      return RunList<&Component::LateUpdate>(step);
    case Step::Layout:
      return RunList<&Component::LayoutUpdate>(step);
  }
}
