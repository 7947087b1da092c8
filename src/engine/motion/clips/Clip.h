#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/Asset.h"
#include "engine/core/Maths.h"
#include "engine/motion/Ease.h"

enum class Wrap { Once, Loop, PingPong, Hold };  // Hold: stays on its last frame, and counts as playing

// The key frames of one property of one object.
struct ClipTrack {
  std::string path;  // from the object that plays the clip; empty for that object
  // "position", "rotation", "scale" (local; also one part, as "rotation.z"), "active", "alpha", "color",
  // "material._Diss" (one number, or a colour), or a numeric field of a component, as "UISprite.fillAmount".
  std::string property;
  std::vector<std::vector<float>> keys;  // {time, value...}, by time; one value stands for all three axes
  Ease ease = Ease::Linear;              // from each key to the next

  Vec4 ValueAt(float time) const;
};

// Calls the method of that name on the components of the object that plays the clip, with `text` if it takes one.
struct ClipEvent {
  float time = 0;
  std::string method;
  std::string text;
};

// Key frames and events over a length of time.
class Clip : public Asset {
 public:
  float length = 0;  // 0: up to its last key or event
  Wrap wrap = Wrap::Once;
  std::vector<ClipTrack> tracks;
  std::vector<ClipEvent> events;

  static std::shared_ptr<Clip> Decode(std::string_view bytes);

  float Length() const;
};

// Null when there is none of that name.
std::shared_ptr<Clip> FindClip(const std::vector<std::shared_ptr<Clip>>& clips, std::string_view name);
