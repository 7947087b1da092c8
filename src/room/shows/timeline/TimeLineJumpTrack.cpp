/*
 * Steers a timeline through the order kept by its `TimeLineJumpHandler`. When the mixer is
 * created, it has the section times read, resets the conditions and moves play to the first entry.
 * From then on each evaluation compares the time with the end of the present section, and there
 * either repeats the section or enters the next entry. How far play has come is kept in the
 * handler's `CurrentIndex`, not in the mixer.
 */
#include "room/shows/timeline/TimeLineJumpTrack.h"

#include <algorithm>

#include "engine/motion/clips/TimelinePlayer.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"

void TimeLineJumpBehaviour::OnFrame(TimelinePlayer&, GameObject* bound) {
  if (bound && (!_jumpHandler || !bound->Is(_jumpHandler))) _jumpHandler = bound->Get<TimeLineJumpHandler>();
}

std::unique_ptr<TrackMixer> TimeLineJumpTrack::MakeMixer() const {
  return std::make_unique<TimeLineJumpMixerBehaviour>();
}

void TimeLineJumpMixerBehaviour::OnCreate(TimelinePlayer& player, GameObject*) {
  Director = &player;
  Handler = player.gameObject->Get<TimeLineJumpHandler>();
  // Without a handler `HasEntry` stays false, so this mixer makes no jumps.
  if (!Handler) return;
  Handler->RefreshJumpInfo();
  FirstJump();
}

void TimeLineJumpMixerBehaviour::FirstJump() {
  // Goes through a copy, since a reset may call a function that changes the list.
  for (const JumpData& entry : std::vector(Handler->GetJumpDataList())) {
    for (const auto& condition : entry.Condition) {
      if (condition) Guarded("TimeLine Jump", [&] { condition->ResetState(); });
    }
  }
  Handler->CurrentIndex = 0;
  // A first entry without a section is left for `Evaluate` to pass over.
  if (const JumpClipData* first = Section()) JumpTo(first->StartTime, true);
}

bool TimeLineJumpMixerBehaviour::HasEntry() const {
  return Handler && Handler->CurrentIndex >= 0 && Handler->CurrentIndex < Handler->GetJumpDataNum();
}

// That of the present entry; null when the list is done, or the entry names none.
const JumpClipData* TimeLineJumpMixerBehaviour::Section() const {
  if (!HasEntry()) return nullptr;
  const auto found = Handler->JumpClipDataDic.find(Handler->GetJumpDataList()[Handler->CurrentIndex].JumpName);
  return found == Handler->JumpClipDataDic.end() ? nullptr : &found->second;
}

std::optional<double> TimeLineJumpMixerBehaviour::NextTurn(const TimelinePlayer& player) const {
  const JumpClipData* section = Section();
  return section ? std::optional(section->EndTime) : std::nullopt;
}

void TimeLineJumpMixerBehaviour::Evaluate(TimelinePlayer& player, GameObject*) {
  if (!HasEntry()) return;
  if (!Section()) return EnterEntry();
  // The section and the entry are copied, because a condition may run a function that changes the
  // map or the list.
  const JumpClipData section = *Section();
  if (player.Time() < section.EndTime) return;
  const JumpData entry = Handler->GetJumpDataAtIndex(Handler->CurrentIndex);
  const auto holds = [](const auto& condition) { return !condition || condition->CheckCondition(); };
  // Asking stops at the first condition that refuses, so counters behind it do not advance. A
  // section from 1 to 2 then goes back to 1, without an event.
  if (!std::ranges::all_of(entry.Condition, holds)) return JumpTo(section.StartTime, false);
  ++Handler->CurrentIndex;
  EnterEntry();
}

void TimeLineJumpMixerBehaviour::EnterEntry() {
  for (; HasEntry() && !Section(); ++Handler->CurrentIndex) {
    Log::Error("{} has no section \"{}\"", Handler->Name(), Handler->GetJumpDataList()[Handler->CurrentIndex].JumpName);
  }
  // Once the list is used up there is no jump, and play goes on from where it is.
  if (HasEntry()) JumpTo(Section()->StartTime, true);
}

void TimeLineJumpMixerBehaviour::JumpTo(double time, bool announce) {
  Director->Pause();
  Director->SetTime(time);
  if (announce) {
    // Copied before the event, whose listeners may change the list.
    const std::string name = Handler->GetJumpDataList()[Handler->CurrentIndex].JumpName;
    EventUtils::Dispatch(EventTypes::OnTimeLineJumpEvent{name, Handler});
  }
  // A listener may have destroyed the player.
  if (Director) Director->Resume();
}
