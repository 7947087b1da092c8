#pragma once

#include <algorithm>

#include "net/Wire.h"

// What happens to fish outside their schedule.

// Type 55, from server: a fish gets a timed special status.
struct FishStatusAppearNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cContinuedTime = 0;  // `StatusDuration`
  uint8_t cSubID = 0;
  uint8_t cTriggerType = 0;  // 1 = caused by a gun
  uint32_t iMainID = 0;
  uint32_t iExtraData = 0;  // `FishStatusBits`
};
WIRE_SIZE(FishStatusAppearNoticeDef, 12);

// Type 54, from server: a fish's special status ends.
struct FishStatusDisappearNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cRemoveFishSpeStatus = 0;  // special status id that ends
  uint8_t cSubID = 0;
  uint32_t iMainID = 0;
};
WIRE_SIZE(FishStatusDisappearNoticeDef, 8);

// Type 21, from server: the server adds a special fish outside the schedule.
struct SpeFishCreateNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cCycle = 0;  // non-zero = the fish cycles its track
  // 1 = a formation: the fish type becomes 100 and the script id is the high 16 bits of `iTrackOrScript`.
  uint8_t cIfGroupFish = 0;
  uint8_t cFishLifeTime = 0;    // whether the fish has a limited life, and its seconds
  uint16_t sFishType = 0;       // fish type in server numbering (type 29 is ignored in plane rooms)
  uint16_t iCreateFrame = 0;    // creation frame
  uint32_t iTrackOrScript = 0;  // track id (formation: script id in the high 16 bits)
  uint32_t iMainID = 0;
  uint32_t iMultiFishFlag = 0;  // multi-fish flag word

  static uint8_t PackLife(int seconds) { return 0x80 | std::min(seconds, 0x7F); }
  bool HasLife() const { return (cFishLifeTime & 0x80) != 0; }
  int SecondsOfLife() const { return cFishLifeTime & 0x7F; }
  int Script() const { return iTrackOrScript >> 16; }
};
WIRE_SIZE(SpeFishCreateNoticeDef, 20);

// Type 64, from server: a fish will drop an extra prop when it dies.
struct UdpFishExtraDropPropNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cSubID = 0;
  uint16_t usPropID = 0;  // prop the fish will drop
  uint16_t usPropNum = 0;
  uint8_t cClickID = 0;
  uint8_t cPos = 0;  // seat that gets the drop
  uint32_t iMainID = 0;
};
WIRE_SIZE(UdpFishExtraDropPropNoticeDef, 12);

// Union sub-type 76, from server: a fish's base multiple rises.
struct FishRiseSyncNotice {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 76;
  uint8_t cSubID = 0;
  uint8_t cTmp = 0;
  int32_t iMainID = 0;
  int16_t usFishGoldBase = 0;  // the fish's new base gold multiple
  std::array<uint8_t, 2> cTmp2{};
};
WIRE_SIZE(FishRiseSyncNotice, 12);

// The item type of the tollgate runner's list of restored fish frames; no native code fills it.
struct RestorionFishFrameInfoDef {
  uint8_t cFishType = 0;
  uint8_t cSubID = 0;
  uint32_t iMainID = 0;
  uint16_t iNowUpdateFrame = 0;
  uint8_t cFishSkillStatus = 0;
  uint16_t sEnterSpeFrame = 0;
  uint16_t sSpeLastFrame = 0;
};
WIRE_SIZE(RestorionFishFrameInfoDef, 16);
