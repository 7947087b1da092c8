/*
 * Keeps the size of the screen and tells the listeners of `Resized` about a real change, once both
 * sides hold their new values.
 */
#include "engine/draw/Screen.h"

#include <fmt/core.h>

#include <stdexcept>

void Screen::SetSize(int width, int height) {
  if (width <= 0 || height <= 0) throw std::invalid_argument(fmt::format("a screen can't be {} x {}", width, height));
  if (width == width_ && height == height_) return;
  width_ = width;
  height_ = height;
  Resized()();
}

Event<>& Screen::Resized() {
  static Event<> resized;
  return resized;
}
