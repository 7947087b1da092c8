#pragma once

#include <glm/common.hpp>

#include "engine/core/Maths.h"

// Rectangles as pairs of corners.
namespace rects {

inline Vec2 Min(const Rect& rect) { return {rect.x, rect.y}; }
inline Vec2 Size(const Rect& rect) { return {rect.width, rect.height}; }
inline Vec2 Max(const Rect& rect) { return Min(rect) + Size(rect); }
// (0, 0) is its first corner, (1, 1) the opposite one.
inline Vec2 At(const Rect& rect, Vec2 share) { return Min(rect) + Size(rect) * share; }

inline Rect Between(Vec2 min, Vec2 max) { return {min.x, min.y, max.x - min.x, max.y - min.y}; }
inline Rect Part(const Rect& rect, const Rect& shares) { return Between(At(rect, Min(shares)), At(rect, Max(shares))); }
inline Rect Union(const Rect& a, const Rect& b) { return Between(glm::min(Min(a), Min(b)), glm::max(Max(a), Max(b))); }
inline Rect Intersection(const Rect& a, const Rect& b) {
  const Vec2 min = glm::max(Min(a), Min(b));
  return Between(min, glm::max(min, glm::min(Max(a), Max(b))));
}

// The box around its corners once `move` has taken them elsewhere.
template <class Move>
Rect Moved(const Rect& rect, Move move) {
  const auto corner = [&](float x, float y) {
    const Vec2 point = move(Vec3(At(rect, {x, y}), 0));
    return Between(point, point);
  };
  return Union(Union(corner(0, 0), corner(1, 0)), Union(corner(0, 1), corner(1, 1)));
}

}  // namespace rects
