#pragma once

#include "data/tables/TbFishBaseConfig.h"

// What the lists of fish say that a fish pays.
namespace fish_pay {

inline constexpr int kVariantOffset = 2000;  // from a fish's id to that of its variant, whose multiple floats
inline constexpr int kVariantsEnd = 3000;

// The fish whose name and picture it has.
inline int OriginalOf(int fishId) {
  return fishId > kVariantOffset && fishId < kVariantsEnd ? fishId - kVariantOffset : fishId;
}

inline int MostOf(int fishId) { return TbFishBaseConfig::Instance->GetFishGoldNumInProFiles(fishId); }

}  // namespace fish_pay
