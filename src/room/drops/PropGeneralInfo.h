#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Maths.h"

// One drop to create. The records are pooled by the room's driver, so a drop copies what it needs.
struct PropGeneralInfo {
  // The ways to show gold, for `m_iExtraData`. Below the first of them, its burst is as great as its worth.
  static constexpr int kWithoutBurst = 3;
  static constexpr int kLargeBurst = 4;
  static constexpr int kWithoutWheel = 5;
  static constexpr int kRealGold = 6;  // also in a free match
  static constexpr int kEnlarged = 7;

  Vec3 position{};         // under the drop's parent
  Vec3 EndPos{};           // where an item flies, in the world; zero for its seat
  std::string PlayerGuid;  // empty for whoever has the seat
  int iPos = 0;
  int iPropId = 0;       // 0 is gold
  int64_t iPropNum = 0;  // for gold, the multiple of the bet
  int iShotId = 0;
  int iClickId = 0;
  int64_t iBetValue = 0;
  bool m_bDisplayGoldNum = true;
  int m_iExtraData = 0;  // how it is shown
  int64_t m_iGlodNumWithoutTax = 0;
  bool m_bIsDelayShow = true;
  int m_iExtraDelayTime = 0;  // logic steps
  bool m_bIsShowInUI = false;
  bool m_bIsFromInfull = false;
  int m_iFishtype = 0;
  bool bIsKilledBySpeFish = false;
  int iKillerID = 0;          // that fish's main id
  bool bIsFalseProp = false;  // only a show, also for an empty seat

  void Rest() { *this = {}; }
};
