#pragma once

#include <deque>
#include <string>

#include "localserver/States.h"

namespace localserver {

class Chance;

// The codes that were handed out as pictures and haven't been used. The setting "picture_code" fixes their digits, for
// scripts that can't read a picture.
class PictureCodes : public State {
 public:
  static constexpr int kWidth = 150;
  static constexpr int kHeight = 48;

  struct Picture {
    std::string sessionId;
    std::string png;
  };

  Picture Issue(Chance& chance);
  bool IsRight(std::string_view sessionId, std::string_view digits) const;
  void Spend(std::string_view sessionId);

 private:
  struct Code {
    std::string sessionId;
    std::string digits;
  };

  std::deque<Code> open_;  // the oldest first
};

}  // namespace localserver
