#pragma once

#include <memory>

class SpecialFishInfo;

// A special fish that presents its own kill. It gets the kill's record when its gold burst has ended.
class IHandleKillSpecialFish {
 public:
  virtual ~IHandleKillSpecialFish() = default;
  virtual void HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) = 0;
};
