#pragma once

#include "engine/core/ListenerList.h"
#include "engine/core/Maths.h"

// The screen as the game counts it: pixels from the bottom left. A window shows it scaled to fit and draws it at its
// own sharpness, so resizing the window changes nothing here.
class Screen {
 public:
  static constexpr int kDefaultWidth = 1280;
  static constexpr int kDefaultHeight = 720;

  static int Width() { return width_; }
  static int Height() { return height_; }
  static Vec2 Size() { return {width_, height_}; }
  // False in the black bars beside the screen.
  static bool Contains(Vec2 pixel) { return glm::clamp(pixel, Vec2(0), Size()) == pixel; }
  static float Aspect() { return static_cast<float>(width_) / height_; }

  // Throws on a size that isn't positive.
  static void SetSize(int width, int height);
  static Event<>& Resized();

 private:
  static inline int width_ = kDefaultWidth;
  static inline int height_ = kDefaultHeight;
};
