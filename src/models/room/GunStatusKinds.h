#pragma once

#include <algorithm>
#include <array>

#include "models/room/ZQ_GameGlobalParam.h"

// The families of a gun's statuses.
namespace gun_status {

// Two or three barrels.
inline constexpr std::array kSplits{ZQ_GameGlobalParam::GUNBASE_DOUBLESHOT_STATUS,
                                    ZQ_GameGlobalParam::GUNBASE_TRIBLESHOT_STATUS,
                                    ZQ_GameGlobalParam::GUNBASE_FREE_DOUBLE_SHOT_STATUS};

inline bool IsSplit(int status) { return std::ranges::count(kSplits, status) > 0; }

inline bool IsViolent(int status) {
  using enum ZQ_GameGlobalParam::GunStatus;
  return status == GUNBASE_VIOLENT_ONE_STATUS || status == GUNBASE_VIOLENT_TWO_STATUS ||
         status == GUNBASE_FREE_DOUBLE_VIOLENT_STATUS;
}

// Lightning or laser.
inline bool IsSkillShot(int status) {
  using enum ZQ_GameGlobalParam::GunStatus;
  return status == GUNBASE_LIGHT_SHOT_STATUS || status == GUNBASE_LASER_SHOT_STATUS;
}

// Whether one of a gun's statuses, which are the keys of `held`, is of that family.
bool HasAny(const auto& held, bool (*family)(int)) {
  return std::ranges::any_of(held, [=](const auto& entry) { return family(entry.first); });
}

}  // namespace gun_status
