/*
 * Converts a shot request into a shot result, splitting the byte that packs seat and gun; the
 * message type stays 0.
 */
#include "net/records/room/ShotRecords.h"

UdpShotResDef UdpShotResDef::Of(const UdpNewShotReqDef& request) {
  UdpShotResDef shot;
  shot.cPos = request.Seat();
  shot.cVirtualPos = request.Gun();
  shot.cSpecialType = request.cSpecialType;
  shot.sAngleValue = request.sAngleValue;
  shot.cShotID = request.usShotID;
  shot.cShotLevel = request.cShotLevel;
  shot.cPenetrateNum = 1;
  shot.usBetValue = request.usBetValue;
  shot.usLockedSubId = request.usLockedSubId;
  shot.uLockedMainId = request.uLockedMainId;
  shot.cLockedTarget = request.cLockedTarget;
  shot.usClientFreeShort = request.usClientFreeShot;
  // Reads `cShotID`, so it must come after that assignment.
  shot.GetCheckID();
  return shot;
}
