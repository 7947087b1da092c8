/*
 * Evaluates key-frame tracks at a given time, decodes clips from JSON, works out their length and
 * finds them by name.
 */
#include "engine/motion/clips/Clip.h"

#include "engine/reflect/Json.h"

namespace {

float TimeOf(const std::vector<float>& key) { return key.empty() ? 0 : key[0]; }

// One value fills x, y and z; several replace the components in order, and what a key leaves out
// keeps the given default.
Vec4 ValueOf(const std::vector<float>& key, Vec4 value) {
  if (key.size() == 2) return Vec4(Vec3(key[1]), value.w);
  for (size_t i = 1; i < key.size() && i <= 4; ++i) value[i - 1] = key[i];
  return value;
}

}  // namespace

Vec4 ClipTrack::ValueAt(float time) const {
  const Vec4 unsaid = property == "position" || property == "rotation" ? Vec4(0) : Vec4(1);
  if (keys.empty()) return unsaid;
  const auto next = std::find_if(keys.begin(), keys.end(), [&](const auto& key) { return TimeOf(key) > time; });
  if (next == keys.begin()) return ValueOf(*next, unsaid);
  const std::vector<float>& last = next[-1];
  // `active` holds until its next key instead of being mixed.
  if (next == keys.end() || property == "active") return ValueOf(last, unsaid);
  // The divisor is above zero, as `last` is at or before `time` and `next` after it. Of two keys
  // at the same time the later wins, which makes a jump.
  const float fraction = (time - TimeOf(last)) / (TimeOf(*next) - TimeOf(last));
  return Lerp(ValueOf(last, unsaid), ValueOf(*next, unsaid), Eased(ease, fraction));
}

std::shared_ptr<Clip> Clip::Decode(std::string_view bytes) { return std::make_shared<Clip>(ParseJson<Clip>(bytes)); }

float Clip::Length() const {
  if (length > 0) return length;
  float end = 0;
  // Only the last key counts, so keys must be in time order; events may come in any order.
  for (const ClipTrack& track : tracks) end = std::max(end, track.keys.empty() ? 0 : TimeOf(track.keys.back()));
  for (const ClipEvent& event : events) end = std::max(end, event.time);
  return end;
}

std::shared_ptr<Clip> FindClip(const std::vector<std::shared_ptr<Clip>>& clips, std::string_view name) {
  for (const std::shared_ptr<Clip>& clip : clips) {
    if (clip && clip->name == name) return clip;
  }
  return nullptr;
}
