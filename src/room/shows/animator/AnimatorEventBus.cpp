/*
 * Carries the state changes of an animator to listeners and to timed events. Awake gives the bus
 * its own copies of the events, groups them by the hash of their state's name and connects the
 * handler to the animator. From then on each change passes through AnimatorStateHandler, which
 * counts the loops, to the bus, which calls its listeners first and the events of that state
 * second. Enabling and disabling reach every event, whatever the state.
 */
#include "room/shows/animator/AnimatorEventBus.h"

#include <algorithm>

#include "engine/reflect/ClassInfo.h"
#include "engine/reflect/Json.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr int kLayer = 0;

// The instances of a template share what it holds, but each event remembers whether it has fired.
std::shared_ptr<AbsAnimatorEvent> CopyOf(AbsAnimatorEvent& event) {
  const Instance original = Instance::Of(event);
  const std::shared_ptr<void> copy = original.type->MakeShared();
  const std::span<const FieldInfo> ofObject = ClassInfo::Find(typeid(Object))->fields;
  // Both lists come from the same type, so equal indexes mean the same field.
  const std::vector<BoundField> from = original.Fields(), to = Instance{original.type, copy.get()}.Fields();
  for (size_t i = 0; i < from.size(); ++i) {
    // Fields declared by Object itself keep the values that the new instance was made with.
    if (std::ranges::any_of(ofObject, [&](const FieldInfo& field) { return &field == from[i].info; })) continue;
    CopyData(*from[i].info->type, from[i].address, to[i].address, [](Object* target) { return target; });
  }
  // The result points at the AbsAnimatorEvent part but shares ownership of the whole copy, so the
  // concrete object lives as long as it does.
  return {copy, Instance{original.type, copy.get()}.As<AbsAnimatorEvent>()};
}

}  // namespace

// Stays true once the time has passed, so callers need a flag of their own to act once. With
// length 2, normalizedTime 2.25 and loopCount 2, a looping event sees 0.5 seconds, any other 4.5.
bool AbsAnimatorEvent::IsDue(const AnimatorStateInfo& stateInfo, int loopCount) const {
  return TriggerTime <= stateInfo.length * (stateInfo.normalizedTime - (LoopTrigger ? loopCount : 0));
}

void AnimatorStateHandler::WatchOver(StateAnimator& animator) {
  animator_ = &animator;
  animator.stateEntered.Add({this, &AnimatorStateHandler::OnStateEnter});
  animator.stateUpdated.Add({this, &AnimatorStateHandler::OnStateUpdate});
  animator.stateExited.Add({this, &AnimatorStateHandler::OnStateExit});
}

void AnimatorStateHandler::OnStateEnter(const AnimatorStateInfo& stateInfo) {
  _animatorEvent = animator_->gameObject->Get<AnimatorEventBus>();
  // A count left over from an earlier state would hide the first loops of this one.
  _loopCount = 0;
  if (_animatorEvent) _animatorEvent->StateEnter(*animator_, stateInfo, kLayer);
}

void AnimatorStateHandler::OnStateUpdate(const AnimatorStateInfo& stateInfo) {
  // The whole part of normalizedTime is the number of finished loops. A jump from 0.9 to 2.1 gives
  // one repeat call, with 2.
  if (const int loops = ToInt(stateInfo.normalizedTime); loops > _loopCount) {
    _loopCount = loops;
    if (_animatorEvent) _animatorEvent->StateRepeat(*animator_, stateInfo, kLayer, loops);
  }
  // Comes after the repeat, so that an event made ready again there can fire in the same frame.
  if (_animatorEvent) _animatorEvent->StateUpdate(*animator_, stateInfo, kLayer, _loopCount);
}

void AnimatorStateHandler::OnStateExit(const AnimatorStateInfo& stateInfo) {
  if (_animatorEvent) _animatorEvent->StateExit(*animator_, stateInfo, kLayer);
}

void AnimatorEventBus::Awake() {
  // Empty entries must go first, since the loop below dereferences each one.
  std::erase(_eventList, nullptr);
  _stateEventDic.clear();
  for (std::shared_ptr<AbsAnimatorEvent>& event : _eventList) {
    event = CopyOf(*event);
    _stateEventDic[StateAnimator::Hash(event->StateName)].push_back(event);
  }
  // Events with equal times keep their order in the list.
  for (auto& [state, events] : _stateEventDic) std::ranges::stable_sort(events, {}, &AbsAnimatorEvent::TriggerTime);
  handler_->WatchOver(*gameObject->GetOrAdd<StateAnimator>());
}

void AnimatorEventBus::OnEnable() {
  for (const auto& event : _eventList) event->OnCreate(*this);
}

void AnimatorEventBus::OnDisable() {
  for (const auto& event : _eventList) event->OnClear(*this);
}

const AnimatorEventBus::Events& AnimatorEventBus::EventsOf(const AnimatorStateInfo& stateInfo) const {
  // Gives states without events something lasting to refer to.
  static const Events kNone;
  const auto found = _stateEventDic.find(stateInfo.shortNameHash);
  return found == _stateEventDic.end() ? kNone : found->second;
}

void AnimatorEventBus::StateEnter(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex) {
  OnStateEnter(animator, stateInfo, layerIndex);
  for (const auto& event : EventsOf(stateInfo)) event->OnStateEnter(animator, stateInfo, layerIndex);
}

void AnimatorEventBus::StateUpdate(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                                   int loopCount) {
  OnStateUpdate(animator, stateInfo, layerIndex, loopCount);
  for (const auto& event : EventsOf(stateInfo)) event->OnStateUpdate(animator, stateInfo, layerIndex, loopCount);
}

void AnimatorEventBus::StateRepeat(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                                   int loopCount) {
  OnStateRepeat(animator, stateInfo, layerIndex, loopCount);
  for (const auto& event : EventsOf(stateInfo)) event->OnStateRepeat(animator, stateInfo, layerIndex, loopCount);
}

void AnimatorEventBus::StateExit(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex) {
  OnStateExit(animator, stateInfo, layerIndex);
  for (const auto& event : EventsOf(stateInfo)) event->OnStateExit(animator, stateInfo, layerIndex);
}
