/*
 * Keeps keys sorted by time and evaluates the cubic piece between the two around a given time.
 * Decoded keys pass through `AddKey` as well, so their order in the JSON doesn't matter.
 */
#include "engine/motion/Curve.h"

#include "engine/motion/Bezier.h"
#include "engine/reflect/Json.h"

std::shared_ptr<Curve> Curve::Of(std::vector<CurveKey> keys) {
  auto curve = std::make_shared<Curve>();
  for (const CurveKey& key : keys) curve->AddKey(key);
  return curve;
}

std::shared_ptr<Curve> Curve::Decode(std::string_view bytes) { return Of(ParseJson<Curve>(bytes).keys); }

void Curve::AddKey(CurveKey key) {
  keys.insert(std::find_if(keys.begin(), keys.end(), [&](const CurveKey& own) { return own.time > key.time; }), key);
}

float Curve::Evaluate(float time) const {
  if (keys.empty()) return 0;
  // Strictly later, so the span below can't be 0 even where two keys share a time.
  const auto next = std::find_if(keys.begin(), keys.end(), [&](const CurveKey& key) { return key.time > time; });
  if (next == keys.begin()) return keys.front().value;
  if (next == keys.end()) return keys.back().value;
  const CurveKey& last = next[-1];
  const float span = next->time - last.time;
  // Handles a third of the span away give the curve the slopes of the tangents at both keys: a
  // slope of 2 over a span of 3 lifts the first handle by 2.
  return CubicBezier((time - last.time) / span, last.value, last.value + last.outTangent * span / 3,
                     next->value - next->inTangent * span / 3, next->value);
}
