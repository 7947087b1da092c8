#pragma once

#include <memory>

class Texture;

// The look of the mouse pointer, which the window follows.
class Cursor {
 public:
  // Its top left corner points. Null is the system's own arrow.
  static inline std::shared_ptr<Texture> picture;
};
