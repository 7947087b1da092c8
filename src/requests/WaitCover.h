#pragma once

#include <string>

// Keeps the player where he is while it lives, for an answer that would find no scene to show it in. Input is off at
// once; a line that asks for patience appears only when the answer takes its time.
class WaitCover {
 public:
  explicit WaitCover(std::string text = "请稍候");
  ~WaitCover();
  WaitCover(const WaitCover&) = delete;
  WaitCover& operator=(const WaitCover&) = delete;

  static bool IsUp();
};
