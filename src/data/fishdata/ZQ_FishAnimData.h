#pragma once

#include <vector>

#include "engine/content/Asset.h"
#include "engine/core/Maths.h"

// The vertex animations of one fish type. Both conversions log what they can't convert, change nothing and answer
// false.
class ZQ_FishAnimData : public Asset {
 public:
  using Frame = std::vector<Vec3>;

  int iFishType = 0;
  // For each animation.
  std::vector<std::string> animNames;
  std::vector<int> wrapModes;
  std::vector<float> time;

  std::vector<Vec2> uv;
  std::vector<int> triangles;

  // Packed: the frames of each animation, and one number for every vertex of every frame.
  std::vector<int> eachAnimCount;
  int eachFrameVertieCount = 0;
  std::vector<int> allComVerties;

  // Unpacked: the frames of each animation.
  std::vector<std::vector<Frame>> verties;

  static std::shared_ptr<ZQ_FishAnimData> Decode(std::string_view bytes);

  bool Compression();
  bool Decompression();
};
