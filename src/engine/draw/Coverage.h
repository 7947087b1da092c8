#pragma once

#include <cstdint>
#include <span>
#include <unordered_map>
#include <vector>

#include "engine/core/Maths.h"

// Where a picture shows anything. Without a graphics card every covered pixel costs time, a clear one too; so pictures
// are drawn only as far as they show, and those that hide all behind them are drawn without blending.
class Coverage {
 public:
  // Of red, green, blue and alpha bytes.
  Coverage(std::span<const uint8_t> pixels, int width);

  bool IsOpaque() const { return opaque_; }
  // The least part of a rectangle of texture coordinates that holds all that it shows, in fractions of its own sides.
  // It has no size when the rectangle is clear.
  Rect ShownPart(Rect uv) const;

 private:
  // A rectangle of pixels; its ends lie just beyond it.
  struct Box {
    int16_t left, top, right, bottom;
  };

  Box Trimmed(Box box) const;
  bool Shows(Box box) const;

  int width_;
  int height_;
  bool opaque_ = true;
  std::vector<uint64_t> shown_;  // a bit for each pixel; every row begins a word
  mutable std::unordered_map<uint64_t, Box> trimmed_;
};
