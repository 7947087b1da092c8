#include "data/fishdata/ZQ_FishAnimData.h"

#include "engine/core/Log.h"
#include "engine/reflect/Json.h"
#include "net/records/BitField.h"

namespace {

// A component is a magnitude in hundredths, with its sign in the next bit up.
constexpr BitField kComponents[] = {{21, 10}, {10, 10}, {0, 9}};
constexpr float kScale = 100;
constexpr int kMostFrames = 0xFFFF;

int PackVertex(Vec3 vertex) {
  uint32_t packed = 0;
  for (int axis = 0; axis < 3; ++axis) {
    const auto [shift, width] = kComponents[axis];
    const float magnitude = (std::abs(vertex[axis]) + 0.005f) * kScale;
    if (!(magnitude < 1 << width)) throw std::out_of_range(fmt::format("a vertex can't lie at {}", vertex[axis]));
    packed |= (static_cast<uint32_t>(magnitude) | (vertex[axis] < 0) << width) << shift;
  }
  return packed;
}

Vec3 UnpackVertex(uint32_t packed) {
  Vec3 vertex;
  for (int axis = 0; axis < 3; ++axis) {
    const BitField& component = kComponents[axis];
    const float magnitude = component.In(packed) / kScale;
    vertex[axis] = packed >> (component.lowest + component.width) & 1 ? -magnitude : magnitude;
  }
  return vertex;
}

}  // namespace

std::shared_ptr<ZQ_FishAnimData> ZQ_FishAnimData::Decode(std::string_view bytes) {
  return std::make_shared<ZQ_FishAnimData>(ParseJson<ZQ_FishAnimData>(bytes));
}

bool ZQ_FishAnimData::Compression() {
  return Guarded(fmt::format("the animations of fish {}", iFishType), [&] {
    ZQ_FishAnimData packed = *this;
    for (const std::vector<Frame>& animation : verties) {
      packed.eachAnimCount.push_back(animation.size());
      for (const Frame& frame : animation) {
        packed.eachFrameVertieCount = frame.size();
        for (const Vec3& vertex : frame) packed.allComVerties.push_back(PackVertex(vertex));
      }
    }
    packed.verties.clear();
    *this = packed;
  });
}

bool ZQ_FishAnimData::Decompression() {
  return Guarded(fmt::format("the animations of fish {}", iFishType), [&] {
    auto animations = verties;
    size_t at = 0;
    for (const int frames : eachAnimCount) {
      if (frames < 0 || frames > kMostFrames) throw std::out_of_range(fmt::format("{} frames", frames));
      for (Frame& frame : animations.emplace_back(frames)) {
        while (std::ssize(frame) < eachFrameVertieCount) frame.push_back(UnpackVertex(allComVerties.at(at++)));
      }
    }
    verties = std::move(animations);
    allComVerties.clear();
  });
}
