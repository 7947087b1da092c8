/*
 * Keeps one bit for each pixel of a picture, set where it isn't clear, and finds how little of a
 * rectangle has to be drawn. ShownPart turns texture coordinates into a box of pixels, Trimmed
 * moves its sides inward while Shows finds nothing along them, and the result goes back into
 * fractions of the rectangle.
 */
#include "engine/draw/Coverage.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace {

constexpr int kWordBits = 64;
constexpr size_t kMostRemembered = 4096;  // a bar that fills asks for another rectangle in every frame

int WordsFor(int width) { return (width + kWordBits - 1) / kWordBits; }

}  // namespace

Coverage::Coverage(std::span<const uint8_t> pixels, int width)
    : width_(width), height_(pixels.size() / 4 / width), shown_(WordsFor(width_) * height_) {
  const uint8_t* alpha = pixels.data() + 3;
  for (int y = 0; y < height_; ++y) {
    uint64_t* const row = &shown_[y * WordsFor(width_)];
    for (int x = 0; x < width_; ++x, alpha += 4) {
      row[x / kWordBits] |= uint64_t{*alpha != 0} << x % kWordBits;
      opaque_ &= *alpha == UINT8_MAX;
    }
  }
}

Rect Coverage::ShownPart(Rect uv) const {
  constexpr Rect kWhole{0, 0, 1, 1};
  const Vec2 size(width_, height_);
  const Vec2 from = Vec2(uv.x, uv.y) * size;
  const Vec2 extent = Vec2(uv.width, uv.height) * size;
  const bool inside = uv.x >= 0 && uv.y >= 0 && uv.x + uv.width <= 1.001f && uv.y + uv.height <= 1.001f;
  // Each case here gives up on trimming; an extent below one pixel, by which the lines below would
  // divide, is among them.
  if (opaque_ || !inside || !(extent.x >= 1 && extent.y >= 1)) return kWhole;

  const glm::ivec2 low = glm::floor(from);
  const glm::ivec2 high = glm::min(glm::ceil(from + extent), size);
  const Box box = Trimmed({int16_t(low.x), int16_t(low.y), int16_t(high.x), int16_t(high.y)});
  if (box.top >= box.bottom) return {0, 0, 0, 0};

  // Filtering lets a pixel show as far as the middle of the next.
  const Vec2 first = glm::clamp((Vec2(box.left, box.top) - 1.f - from) / extent, 0.f, 1.f);
  // If a picture 80 pixels wide shows columns 13 to 35, left is 13 and right 36: from 12 / 80 to
  // 37 / 80, a width of 25 / 80.
  const Vec2 last = glm::clamp((Vec2(box.right, box.bottom) + 1.f - from) / extent, 0.f, 1.f);
  return {first.x, first.y, last.x - first.x, last.y - first.y};
}

Coverage::Box Coverage::Trimmed(Box box) const {
  if (trimmed_.size() > kMostRemembered) trimmed_.clear();
  // The key is the asked box itself, four sides of 16 bits.
  const auto [found, isNew] = trimmed_.try_emplace(std::bit_cast<uint64_t>(box), box);
  auto& [left, top, right, bottom] = found->second;
  if (!isNew) return found->second;

  while (top < bottom && !Shows({left, top, right, int16_t(top + 1)})) ++top;
  // A clear box must leave here, since the loops below stop only at something shown.
  if (top >= bottom) return found->second;
  while (!Shows({left, int16_t(bottom - 1), right, bottom})) --bottom;
  while (!Shows({left, top, int16_t(left + 1), bottom})) ++left;
  while (!Shows({int16_t(right - 1), top, right, bottom})) --right;
  return found->second;
}

bool Coverage::Shows(Box box) const {
  for (int y = box.top; y < box.bottom; ++y) {
    const uint64_t* const row = &shown_[y * WordsFor(width_)];
    for (int x = box.left; x < box.right; ++x) {
      if (row[x / kWordBits] >> x % kWordBits & 1) return true;
    }
  }
  return false;
}
