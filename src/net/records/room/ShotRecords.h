#pragma once

#include "net/Wire.h"
#include "net/records/room/ShotCheck.h"

// Firing.

// `usClientFreeShot` of a shot that costs nothing.
inline constexpr int kFreeShotMark = 2;

// `cFailType` of a refused shot. Each refusal gives the client its stake back, except where it takes the server's gold.
enum class ShotResult : uint8_t { Fired, BetIsNotAllowed, GoldIsOutOfStep, ShotIsWrong };

// Type 110: new-shot request of ordinary rooms, to server; the server relays other seats' requests with the same
// record.
struct UdpNewShotReqDef {
  enum SpecialShot : uint8_t { kLightning = 4, kLaser, kStorm };

  uint8_t cMsgType = 0;
  uint8_t cPosAndShotPos = 0;     // `PackSeatAndGun`, the gun being one of the split ones
  uint8_t cSpecialType = 0;       // a `SpecialShot`, or 0
  uint8_t cShotLevel = 0;         // gun level of the shot
  int16_t sAngleValue = 0;        // firing angle in whole degrees
  uint16_t usShotID = 0;          // shot id from the seat's shot counter
  uint32_t usBetValue = 0;        // bet per shot: the seat's current bet, in power rooms its power-room bet
  uint16_t usClientFreeShot = 0;  // gun cost-off value of the seat
  uint16_t usCheckShotID = 0;     // check value of `usShotID`
  uint32_t uLockedMainId = 0;     // main id of the locked fish of this virtual gun, 0 when none
  uint16_t usLockedSubId = 0;     // sub id of the locked fish
  // Lock target: the virtual gun index when the locked fish is one that several guns may lock, else the seat's lock
  // target of this virtual gun.
  uint8_t cLockedTarget = 0;

  void GetCheckID() { usCheckShotID = ShotCheckValue(usShotID); }
  static uint8_t PackSeatAndGun(int seat, int gun) { return seat << 4 | (gun & 0xF); }
  int Seat() const { return cPosAndShotPos >> 4; }
  int Gun() const { return cPosAndShotPos & 0xF; }
};
WIRE_SIZE(UdpNewShotReqDef, 24);

// Type 5 from server (shot result), and in power rooms type 133 both ways (new shot and its echo).
struct UdpShotResDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;          // seat that fired
  uint8_t cVirtualPos = 0;   // virtual gun index
  uint8_t cSpecialType = 0;  // as in `UdpNewShotReqDef`
  int16_t sAngleValue = 0;   // firing angle in degrees
  uint16_t cShotID = 0;
  uint8_t cShotLevel = 0;     // gun level
  uint8_t cPenetrateNum = 0;  // number of fish the bullet may pass (at least 1 is used)
  uint16_t sTemp = 0;
  uint32_t usBetValue = 0;     // bet per shot; the shooter's gold drops by level x bet x penetration count
  uint16_t usCheckID = 0;      // check value of `cShotID`
  uint16_t usLockedSubId = 0;  // locked fish sub id
  uint32_t uLockedMainId = 0;  // locked fish main id
  uint8_t cLockedTarget = 0;   // lock target index
  uint8_t cTemp = 0;
  uint16_t usClientFreeShort = 0;  // gun cost-off value

  void GetCheckID() { usCheckID = ShotCheckValue(cShotID); }
  // The same shot as a power room wants it, and as the other seats of any room hear of it.
  static UdpShotResDef Of(const UdpNewShotReqDef& request);
};
WIRE_SIZE(UdpShotResDef, 28);

// Type 4, from server: a shot was refused.
struct UdpShotFailNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cFailType = 0;  // a `ShotResult`
  uint8_t cTemp = 0;
  uint16_t cShotID = 0;  // the refused shot id
  uint16_t sTemp = 0;
  uint32_t iRealMoneyHigh = 0;  // high word of the seat's true gold (failure kind 2)
  uint32_t iRealMoneyLow = 0;
};
WIRE_SIZE(UdpShotFailNoticeDef, 16);

// Type 94, both: continuous (laser) shot starts or ends.
struct ContinueShotNoticeDef {
  static constexpr uint8_t kStarts = 0;
  static constexpr uint8_t kEnds = 1;

  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cType = UdpNewShotReqDef::kLaser;
  uint8_t cStatus = kStarts;
};
WIRE_SIZE(ContinueShotNoticeDef, 4);
