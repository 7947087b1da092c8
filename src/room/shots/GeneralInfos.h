#pragma once

#include "engine/core/Maths.h"
#include "models/room/ZQ_GameGlobalParam.h"

// Whoever decides that a bullet, net or support weapon exists queues one of these on the room's driver, and the next
// logic step makes the thing. The records are pooled, so the thing copies what it needs. Places are in world space.

struct ShotGeneralInfo {
  Vec3 position{};
  int shotType = 0;  // a `ShotClassType`
  int iShotID = 0;
  int iPos = 0;      // the shooter's seat
  float fAngle = 0;  // degrees about the vertical: 0 is up the screen of an unturned view, 90 to the right
  uint32_t iBetValue = 0;
  int iVirtualPos = 0;  // which of the seat's guns
  int iPenetrateNum = 0;
  uint32_t uiExtraData = 0;  // a freeze bullet's positions, a storm bullet's value
  int iShotLevel = 0;
  int iShowShot = 0;
  int iLockedMainId = 0;  // 0 when it isn't locked
  int iLockedSubId = 0;
  int iLockedTarget = 0;  // the aim point on that fish
  int iGunID = 0;

  // Leaves `iShowShot` and `iLockedTarget`.
  void Rest();
};

struct NetGeneralInfo {
  Vec3 position{};
  bool isNeedRotate = false;  // by half a turn, like the view
  int iNetID = 0;             // of the shot that exploded, or -1
  ZQ_GameGlobalParam::NetClassType netClassType = ZQ_GameGlobalParam::NET_NORMAL;
  int netType = 0;  // that shot's type
  int iPos = 0;
  uint32_t iBetValue = 0;
  int iShotLevel = 0;
  int iGunID = 0;
  // The fish that it hit, side by side
  std::vector<int> lisFishMainId;
  std::vector<int> lisFishSubId;
  std::vector<int> lisFishType;
  int iTargetPos = -1;  // for a net that acts on a seat

  // Leaves `iGunID`, and the room in the lists.
  void Rest();
};

struct SupportGeneralInfo {
  Vec3 position{};  // the target
  ZQ_GameGlobalParam::SupportClassType supportType = ZQ_GameGlobalParam::SUPPORT_BASE;
  int iPos = 0;
  int iPropId = 0;
  int iPower = 0;
  int iAimFishType = 0;
  int iAimFishMainID = 0;
  int iAimFishSubID = 0;
};

// A shot that a fish fires.
struct FishShotGeneralInfo {
  Vec3 position{};
  int iShotID = 0;
  ZQ_GameGlobalParam::FishShotClassType iShotType = ZQ_GameGlobalParam::FISH_SHOT_NORMAL;
  int iFishType = 0;
  Vec3 targetPosition{};
  int rotationZ = 0;
  int iMainID = 0;
  int iSubID = 0;
  int iTarget = 0;
  bool bViolent = false;
  float fSpeed = 0;

  // Leaves the two places and the rotation.
  void Rest();
};
