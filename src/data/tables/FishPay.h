#pragma once

#include "data/tables/TbFishBaseConfig.h"

// What the lists of fish say that a fish pays.
namespace fish_pay {

inline constexpr int kVariantOffset = 2000;  // from a fish's id to that of its variant, whose multiple floats
inline constexpr int kVariantsEnd = 3000;

// The id of the variant, if the fish has one. Where its own multiple floats, that number is another fish's.
inline int RowOf(int fishId) {
  const auto floats = [](int id) { return TbFishBaseConfig::Instance->IfHaveMaxGoldNumInProFiles(id); };
  return !floats(fishId) && floats(fishId + kVariantOffset) ? fishId + kVariantOffset : fishId;
}

// The fish whose name and picture it has.
inline int OriginalOf(int fishId) {
  return fishId > kVariantOffset && fishId < kVariantsEnd ? fishId - kVariantOffset : fishId;
}

inline int MostOf(int fishId) { return TbFishBaseConfig::Instance->GetFishGoldNumInProFiles(RowOf(fishId)); }

}  // namespace fish_pay
