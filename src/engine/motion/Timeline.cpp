/*
 * Reads timelines from JSON and measures them: a positive duration is taken as given, else the
 * latest marker of the tracks decides, with null entries counting as 0.
 */
#include "engine/motion/Timeline.h"

#include "engine/reflect/Json.h"

double TimelineTrack::End() const {
  double end = 0;
  for (const auto& marker : markers) end = std::max(end, marker ? marker->time : 0);
  return end;
}

std::shared_ptr<Timeline> Timeline::Decode(std::string_view bytes) {
  return std::make_shared<Timeline>(ParseJson<Timeline>(bytes));
}

double Timeline::Duration() const {
  if (duration > 0) return duration;
  double end = 0;
  for (const auto& track : tracks) end = std::max(end, track ? track->End() : 0);
  return end;
}
