#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/motion/clips/StateAnimator.h"

class AnimatorEventBus;

// Something that happens at a time within a state of an animator.
class AbsAnimatorEvent : public Object {
 public:
  std::string StateName;
  float TriggerTime = 0;     // seconds into the state,
  bool LoopTrigger = false;  // or into each of its loops

  const std::string& GetStateName() const { return StateName; }
  float GetTriggerTime() const { return TriggerTime; }

  // When the bus is enabled and disabled.
  virtual void OnCreate(AnimatorEventBus& eventBus) {}
  virtual void OnClear(AnimatorEventBus& eventBus) {}

  virtual void OnStateEnter(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex) {}
  virtual void OnStateUpdate(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                             int loopCount) {}
  virtual void OnStateRepeat(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                             int loopCount) {}
  virtual void OnStateExit(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex) {}

 protected:
  bool IsDue(const AnimatorStateInfo& stateInfo, int loopCount) const;
};

// Passes on what an animator tells of its states to the bus beside it, and adds a call for each finished loop.
class AnimatorStateHandler : public Object {
 public:
  void WatchOver(StateAnimator& animator);

 private:
  void OnStateEnter(const AnimatorStateInfo& stateInfo);
  void OnStateUpdate(const AnimatorStateInfo& stateInfo);
  void OnStateExit(const AnimatorStateInfo& stateInfo);

  Ref<StateAnimator> animator_;
  Ref<AnimatorEventBus> _animatorEvent;
  int _loopCount = 0;
};

// Stands beside a `StateAnimator`. It tells the listeners of every state, and then that state's events by their times.
class AnimatorEventBus : public Component {
 public:
  // The animator, the state, the layer (always 0), and perhaps the count of finished loops.
  Event<StateAnimator&, const AnimatorStateInfo&, int> OnStateEnter;
  Event<StateAnimator&, const AnimatorStateInfo&, int, int> OnStateUpdate;
  Event<StateAnimator&, const AnimatorStateInfo&, int, int> OnStateRepeat;
  Event<StateAnimator&, const AnimatorStateInfo&, int> OnStateExit;

  void StateEnter(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex);
  void StateUpdate(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex, int loopCount);
  void StateRepeat(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex, int loopCount);
  void StateExit(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex);

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  using Events = std::vector<std::shared_ptr<AbsAnimatorEvent>>;

  const Events& EventsOf(const AnimatorStateInfo& stateInfo) const;

  Events _eventList;
  std::map<int, Events> _stateEventDic;  // by the hash of the state's name
  std::unique_ptr<AnimatorStateHandler> handler_ = std::make_unique<AnimatorStateHandler>();
};
