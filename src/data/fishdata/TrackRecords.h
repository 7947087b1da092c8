#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.h"

// Where a fish is in one 50 ms step, in the space of the fish container.
struct TrackPointDef {
  float fX = 0;
  float fY = 0;
  float fZ = 0;
  float dAngleValue = 0;  // its heading about the vertical, in degrees

  static const TrackPointDef Default;

  std::string ToString() const;
  bool operator==(const TrackPointDef&) const = default;
};

struct VectorTrackInfo {
  std::vector<TrackPointDef> vTrackPoint;

  VectorTrackInfo() = default;
  explicit VectorTrackInfo(int room) { vTrackPoint.reserve(room); }
};

using TrackTable = OrderedMap<int, std::shared_ptr<VectorTrackInfo>>;
