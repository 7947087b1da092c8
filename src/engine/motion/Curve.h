#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/content/Asset.h"

struct CurveKey {
  float time = 0;
  float value = 0;
  float inTangent = 0;  // slopes, in value per unit of time
  float outTangent = 0;
};

// A number over time: cubic pieces between keys, level before the first and after the last.
class Curve : public Asset {
 public:
  std::vector<CurveKey> keys;  // by time

  static std::shared_ptr<Curve> Of(std::vector<CurveKey> keys);
  static std::shared_ptr<Curve> Decode(std::string_view bytes);

  void AddKey(CurveKey key);
  // 0 without keys.
  float Evaluate(float time) const;
  float EndTime() const { return keys.empty() ? 0 : keys.back().time; }
};
