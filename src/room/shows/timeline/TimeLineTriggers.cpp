/*
 * Lets scripts steer a timeline through a `TimeLineTriggers` component, which holds the order of
 * clips, the flags and the event handlers. The jump mixer compares the clip weights of the last
 * frame with the present ones to notice that a clip was left, and then moves the time to the next
 * place in the order. The event mixer calls handlers as play enters a clip, and a third kind of
 * clip writes flags into the component.
 */
#include "room/shows/timeline/TimeLineTriggers.h"

#include <algorithm>

#include "engine/motion/clips/TimelinePlayer.h"

namespace {

class EventMixer : public TrackMixer {
 public:
  void Evaluate(TimelinePlayer&, GameObject* bound) override {
    const Ref<TimeLineTriggers> triggers = bound ? bound->Get<TimeLineTriggers>() : nullptr;
    for (const MixerInput& input : inputs) {
      auto* event = input.As<EventBehaviour>();
      if (!event || !triggers) continue;
      const bool within = input.weight > 0;
      // `canExecute` is true while play is outside the clip. For the weights 0, 1, 1, 0, 1 the
      // handlers run at the second and the fifth, so the flag must be updated outside the clip
      // too.
      if (std::exchange(event->canExecute, !within) && within) triggers->ExecuteEvent(event->eventType);
    }
  }
};

}  // namespace

void TimeLineTriggers::ExecuteEvent(TimeLineEventType type) {
  if (const auto handlers = eventDic.find(type); handlers != eventDic.end()) handlers->second();
}

void TimeLineTriggers::ResetAll() {
  triggers.assign(triggers.size(), false);
  for (auto& [type, handlers] : eventDic) handlers.Clear();
}

void JumpTrackBehaviour::OnCreate(TimelinePlayer&, GameObject*) {
  for (int i = 0; i < std::ssize(inputs); ++i) markTime[i] = inputs[i].clip->start;
}

std::optional<double> JumpTrackBehaviour::NextTurn(const TimelinePlayer&) const {
  for (const auto& [index, weight] : lastFrameIndexWeightDic) {
    if (weight > 0) return inputs[index].clip->End();
  }
  return {};
}

void JumpTrackBehaviour::Evaluate(TimelinePlayer& player, GameObject* bound) {
  const Ref<TimeLineTriggers> triggers = bound ? bound->Get<TimeLineTriggers>() : nullptr;
  if (!triggers) return;
  // The first step goes to place 1 of the order, because the clip at place 0 is already playing.
  // With {0, 2, 1, 1} the first jump leads to clip 2.
  if (!std::exchange(isMoveToFirst, true)) MoveToNext(*triggers);
  // A place that is not on the track causes no jump: play runs on and the order does not advance.
  if (!HasLeftAClip() || !markTime.contains(jumpToIndex)) {
    for (int i = 0; i < std::ssize(inputs); ++i) lastFrameIndexWeightDic[i] = inputs[i].weight;
    return;
  }
  // These weights belong to the time before the jump. If they were kept, the next evaluation would
  // find the same clip left and jump again.
  lastFrameIndexWeightDic.clear();
  if (isFinished) return player.SetTime(markTime.rbegin()->second);
  player.SetTime(markTime[jumpToIndex]);
  MoveToNext(*triggers);
}

bool JumpTrackBehaviour::HasLeftAClip() const {
  return std::ranges::any_of(lastFrameIndexWeightDic,
                             [&](const auto& last) { return last.second > 0 && inputs[last.first].weight <= 0; });
}

void JumpTrackBehaviour::MoveToNext(const TimeLineTriggers& triggers) {
  // At the end of the order `jumpToIndex` keeps its last value, and `isFinished` decides the
  // target instead.
  isFinished = ++crtIndex >= std::ssize(triggers.ExecuteOrder);
  if (!isFinished) jumpToIndex = triggers.ExecuteOrder[crtIndex];
}

std::unique_ptr<ClipBehaviour> EventClipAssets::MakeBehaviour() const {
  auto event = std::make_unique<EventBehaviour>();
  event->eventType = EventType;
  return event;
}

std::unique_ptr<TrackMixer> EventTrackOneAssets::MakeMixer() const { return std::make_unique<EventMixer>(); }

std::unique_ptr<ClipBehaviour> TimeLineEventPlayableAsset::MakeBehaviour() const {
  auto behaviour = std::make_unique<TimeLinrEventPlayableBehaviour>();
  behaviour->triggers = bTriggers;
  return behaviour;
}

void TimeLinrEventPlayableBehaviour::OnPlay(TimelinePlayer& player) {
  goEventHelper = player.gameObject;
  if (!timeLineTriggers) timeLineTriggers = goEventHelper->Get<TimeLineTriggers>();
  Apply();
}

void TimeLinrEventPlayableBehaviour::OnFrame(TimelinePlayer&, GameObject*) {
  // Written once for each time the clip plays, so flags that are changed meanwhile are not
  // overwritten.
  if (!bSetValue) Apply();
}

void TimeLinrEventPlayableBehaviour::Apply() {
  if (!timeLineTriggers) return;
  timeLineTriggers->SetTriggers(triggers);
  bSetValue = true;
}
