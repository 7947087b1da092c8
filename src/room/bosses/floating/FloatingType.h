#pragma once

#include <string>
#include <utility>

#include "room/fish/ZQ_FishBase.h"

// A fish of the types 2000 to 2999 wears the model of the type that is 2000 lower. Its class takes that type while it
// is set up, and its own again afterwards.
class FloatingType {
 public:
  void TakeTypeOfModel(int& fishType);
  void TakeOwnType(int& fishType);
  static std::string KeyOf(int fishType) { return ZQ_FishBase::GetFishPath(ModelOf(fishType)); }

 private:
  static constexpr int kFirst = 2000;
  static constexpr int kLast = 2999;

  static int ModelOf(int fishType) { return fishType >= kFirst && fishType <= kLast ? fishType - kFirst : fishType; }

  int lowersBy_ = 0;  // while it has the type of the model
};

inline void FloatingType::TakeTypeOfModel(int& fishType) {
  lowersBy_ = fishType - ModelOf(fishType);
  fishType -= lowersBy_;
}

inline void FloatingType::TakeOwnType(int& fishType) { fishType += std::exchange(lowersBy_, 0); }
