#pragma once

#include "net/Wire.h"
#include "net/records/room/ShotCheck.h"

// Hits, nets and dead fish. Fish types travel in the server's numbering.

// Types 6 and 134: the hit report of a net, to server, followed by its fish; and the head of every dead-fish reply
// (types 6, 39, 68, 72, 134), from server.
struct UdpShotNetReqDef {
  uint8_t cMsgType = 0;
  uint8_t cFishNum = 0;               // number of fish records that follow
  uint8_t cPos = 0;                   // seat whose shot or bomb it is
  uint8_t cPhoneAwardFishNumAdd = 0;  // reply: added to the seat's award-fish count
  // Reply: 0 = the reply carries the seat's match point and remaining match shots.
  uint8_t cIsMatchShot = 0;
  uint8_t cIsServerBossShot = 0;  // request: 0
  uint16_t cShotID = 0;           // shot (net) id
  uint32_t usBetValue = 0;        // bet of the shot
  uint32_t iGoldNumHigh = 0;      // high word of a gold value (not read)
  uint32_t iGoldNumLow = 0;
  uint32_t uiPhoneAwardPoolAdd = 0;  // reply: added to the seat's award pool; 0 marks a tax-free payout
  // Reply: main id of the special fish whose performance killed these fish (0 for a plain shot).
  uint32_t uiNumbFishMainID = 0;
  uint16_t usCurMatchShotNum = 0;  // reply: remaining match shots
  uint16_t usCurMatchPoint = 0;    // reply: current match point
  uint16_t usCheckID = 0;          // request: check value of `cShotID`
  uint8_t cType = 0;               // kind of the report (not read)
  uint8_t cBombType = 0;           // reply: 1 = the fish were killed by a special fish's blast

  void GetCheckID() { usCheckID = ShotCheckValue(cShotID); }
};
WIRE_SIZE(UdpShotNetReqDef, 36);

// List item of hit reports, bomb and blast requests and dead-fish replies.
struct UdpShotDeadFishInfoDef {
  uint16_t sFishType = 0;  // fish type in server numbering
  uint8_t cFishSubID = 0;
  uint8_t cExtraInfo = 0;  // request: 0; reply: 1 or 3 = an extra-drop record follows for this fish
  uint32_t iFishMainID = 0;
};
WIRE_SIZE(UdpShotDeadFishInfoDef, 8);

// List item of dead-fish replies, one for each fish whose `cExtraInfo` is 1 or 3, after all fish records.
struct UdpDeadFishExtraInfoDef {
  uint16_t sPropID1 = 0;      // first dropped prop id
  uint16_t sPropID2 = 0;      // second dropped prop id
  uint16_t sEquipmentID = 0;  // dropped equipment id
  uint8_t cPropClickID1 = 0;  // click id of the first prop
  uint8_t cPropClickID2 = 0;  // click id of the second prop
  uint8_t cEquipClickID = 0;  // click id of the equipment
  uint8_t cPropOneNum = 0;    // count of the first prop
  uint8_t cPropTwoNum = 0;    // count of the second prop
  uint8_t cToken = 0;
  uint16_t sExtraGoldNum = 0;  // extra gold multiple of this fish (multiplied by the bet)
  uint16_t sPropID1Extra = 0;  // extra value of the first prop
};
WIRE_SIZE(UdpDeadFishExtraInfoDef, 16);

// Type 10, to server, followed by its fish: the fish of a net that a slowing lock gun hit.
struct SlowDownFishReq {
  uint8_t cMsgType = 0;
  uint8_t iPos = 0;
  uint8_t cFishNum = 0;  // number of fish records that follow
  uint8_t cTemp = 0;
  uint16_t cShotID = 0;  // net id
  uint16_t sTemp = 0;
};
WIRE_SIZE(SlowDownFishReq, 8);

// Type 84, both.
struct UdpFreezeReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t cShotID = 0;             // freeze shot id
  uint32_t uiSpeShotExtraInfo = 0;  // extra information of the special shot
};
WIRE_SIZE(UdpFreezeReqDef, 8);

// Type 85, to server, followed by its fish.
struct UdpFreezeNetReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cFishNum = 0;  // number of fish records that follow
  uint8_t cTemp = 0;
  uint16_t cShotID = 0;  // freeze shot id
  uint16_t sTemp = 0;
};
WIRE_SIZE(UdpFreezeNetReqDef, 8);

// Type 39, to server, followed by one fish record (the support weapon's target).
struct BombFishReq {
  uint8_t cMsgType = 0;
  uint8_t cPosAndcNum = 0;  // the seat, and the number of fish records that follow
  uint16_t sPropId = 0;     // support prop id
  uint32_t iGoldNum = 0;
  uint16_t cShotId = 0;  // shot id from the seat's shot counter
  uint16_t sTemp1 = 0;
  uint8_t cPower = 0;
  uint8_t cTemp = 0;
  uint16_t sTemp = 0;
  uint32_t iNumbFishMain = 0;

  static uint8_t PackSeatAndFish(int seat, int fishCount) { return seat << 5 | fishCount; }
};
WIRE_SIZE(BombFishReq, 20);

// Union sub-type 68, to server, followed by the fish caught in a special fish's blast.
struct PerformBombReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 68;
  uint8_t cPos = 0;        // seat of the killer
  uint8_t cFishCount = 0;  // number of fish records that follow
  int32_t iMainID = 0;     // main id of the performing special fish
  int32_t iSubID = 0;
};
WIRE_SIZE(PerformBombReq, 12);

// Type 52, both: a net opened where a penetrating bullet passes a fish.
struct VirtualNet {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  int16_t usNetX = 0;  // net position x x 100
  int16_t usNetY = 0;  // net position y x 100
  int16_t usNetZ = 0;  // net position z x 100
};
WIRE_SIZE(VirtualNet, 8);

// Type 95, both: the fish a special (lightning) shot hit.
struct SpecialShotHitFishDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  int16_t sShotID = 0;
  std::array<int32_t, 5> iMainIDs{};  // main ids of up to 5 hit fish (0 = empty slot)
  std::array<uint8_t, 5> iSubIDs{};
};
WIRE_SIZE(SpecialShotHitFishDef, 32);
