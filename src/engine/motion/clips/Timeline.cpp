/*
 * Works out lengths and weights from the authored times, and decodes a timeline from JSON. Null
 * tracks, clips and markers count as ending at 0.
 */
#include "engine/motion/clips/Timeline.h"

#include "engine/reflect/Json.h"

float TimelineClip::WeightAt(double time) const {
  if (time < start || time >= End()) return 0;
  // For a clip from 2 to 6 with an easeIn of 1 and an easeOut of 2, the weight is 0.25 at 2.25 and
  // 0.5 at 5. With an easeIn it is still 0 at the start itself.
  const double rising = easeIn > 0 ? (time - start) / easeIn : 1;
  const double falling = easeOut > 0 ? (End() - time) / easeOut : 1;
  return std::min({rising, falling, 1.0});
}

double TimelineTrack::End() const {
  double end = 0;
  for (const auto& clip : clips) end = std::max(end, clip ? clip->End() : 0);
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
