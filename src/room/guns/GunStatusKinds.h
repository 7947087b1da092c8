#pragma once

#include "room/model/ZQ_GameGlobalParam.h"

// The families of a gun's statuses.
namespace gun_status {

// Two or three barrels.
inline bool IsSplit(int status) {
  using enum ZQ_GameGlobalParam::GunStatus;
  return status == GUNBASE_DOUBLESHOT_STATUS || status == GUNBASE_TRIBLESHOT_STATUS ||
         status == GUNBASE_FREE_DOUBLE_SHOT_STATUS;
}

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

}  // namespace gun_status
