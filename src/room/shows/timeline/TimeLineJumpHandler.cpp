/*
 * Keeps the running order of a timeline's sections, with the conditions that let play leave each
 * of them. The adding calls append entries that name their section only by text, while
 * `RefreshJumpInfo` reads the times of the named sections from the jump clips into a map. The two
 * meet by name when the jump track's mixer looks up the present entry.
 */
#include "room/shows/timeline/TimeLineJumpHandler.h"

#include "engine/motion/clips/TimelinePlayer.h"
#include "room/shows/timeline/TimeLineJumpTrack.h"

// With `Count` 2 the first two calls count up and refuse, and the third lets play move on. The
// counter then stays at its limit until `ResetState`.
bool JumpCount::CheckCondition() {
  if (_count >= Count) return true;
  ++_count;
  return false;
}

void JumpAction::ResetState() {
  try {
    resetAct();
  } catch (const std::exception& failure) {
    Log::Error("Time jump act reset error => {}", failure.what());
  }
}

bool JumpAction::CheckCondition() {
  try {
    return !jumpAct || jumpAct();
  } catch (const std::exception& failure) {
    Log::Error("Time jump act error => {}", failure.what());
    return true;
  }
}

JumpData JumpData::Counted(std::string name, int count) {
  return {std::move(name), {std::make_shared<JumpCount>(count)}};
}

// The instances of a template share what it holds, but each must count its own repeats.
void TimeLineJumpHandler::Awake() {
  for (JumpData& entry : _jumpDataList) {
    for (std::shared_ptr<JumpCondition>& condition : entry.Condition) {
      // Only counters are copied, along with the count they have reached; a `JumpAction` stays
      // shared.
      if (const auto* counter = dynamic_cast<JumpCount*>(condition.get()))
        condition = std::make_shared<JumpCount>(*counter);
    }
  }
  RefreshJumpInfo();
}

TimeLineJumpHandler& TimeLineJumpHandler::AddJumpData(JumpData data) {
  _jumpDataList.push_back(std::move(data));
  return *this;
}

TimeLineJumpHandler& TimeLineJumpHandler::AddJumpCount(std::string name, int count) {
  return AddJumpData(JumpData::Counted(std::move(name), count));
}

TimeLineJumpHandler& TimeLineJumpHandler::AddJumpAction(std::string name, Callback<bool()> jumpAct, Action resetAct) {
  const auto action = std::make_shared<JumpAction>();
  action->jumpAct = std::move(jumpAct);
  action->resetAct = std::move(resetAct);
  return AddJumpData({std::move(name), {action}});
}

void TimeLineJumpHandler::ClearJumpDataByIndex(int index) {
  if (index >= 0 && index < GetJumpDataNum()) RemoveAtIndex(index);
}

void TimeLineJumpHandler::RemoveAtIndex(int index) {
  // Erasing outside the list would be undefined, so this throws where `ClearJumpDataByIndex` just
  // returns.
  if (index < 0 || index >= GetJumpDataNum()) throw std::out_of_range(fmt::format("no jump entry {}", index));
  _jumpDataList.erase(_jumpDataList.begin() + index);
}

void TimeLineJumpHandler::RefreshJumpInfo() {
  if (!_director) _director = gameObject->Get<TimelinePlayer>();
  // Cleared before the checks, so that no old times remain when there is no player or timeline.
  JumpClipDataDic.clear();
  if (!_director || !_director->timeline) return;
  for (const auto& track : _director->timeline->tracks) {
    if (!dynamic_cast<const TimeLineJumpTrack*>(track.get())) continue;
    for (const auto& clip : track->clips) {
      const auto* section = dynamic_cast<const TimeLineJumpClip*>(clip.get());
      if (!section || section->template_.JumpName.empty()) continue;
      // Of two clips with the same name, the later in the track's list wins.
      JumpClipDataDic[section->template_.JumpName] = {"", clip->start, clip->End(), clip->duration};
    }
  }
}
