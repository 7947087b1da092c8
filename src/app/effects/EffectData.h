#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "app/motion/ParticleStartDelayItem.h"
#include "engine/motion/Curve.h"

// Values that a template or an asset holds for other code to read. None of them does anything by itself.

class ParamFloat : public Component {
 public:
  float m_fParam = 0;
};

class AnimationCurveList : public Component {
 public:
  std::vector<std::shared_ptr<Curve>> curves;
};

class Z1_ParticleSystemDelay : public ParticleStartDelayItem {};

// One curve as an asset of its own: X.asset.lua returns `{ AnimationCurve = { keys = { ... } } }`.
class CurveAssets : public Asset {
 public:
  std::shared_ptr<Curve> AnimationCurve;

  static std::shared_ptr<CurveAssets> Decode(std::string_view bytes);

  std::shared_ptr<Curve> GetAnimationCurve() const { return AnimationCurve; }
};

// The limits that an editor would put on a pair of numbers.
struct MinMaxRangeAttribute {
  float minLimit = 0;
  float maxLimit = 0;
};
