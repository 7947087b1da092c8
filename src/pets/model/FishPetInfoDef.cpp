/*
 * Builds the client's record of a pet, be it one's own or a visited friend's, and formats its
 * remaining time.
 */
#include "pets/model/FishPetInfoDef.h"

#include "data/config/Stringutil.h"
#include "pets/protocol/VisitRecords.h"

FishPetInfoDef::FishPetInfoDef(const FriendFishPetInfoDef& visited) {
  iUId = visited.iUId;
  iFishId = visited.iFishId;
  iFishGrowPeriod = visited.iFishGrowPeriod;
  // An operation status of 1 overrides the state that came with the record.
  iFishState = visited.iFriendOperationStatus == 1 ? NORMAL_STATUS : visited.iFishState;
  iMatureLeftTime = visited.iMatureLeftTime;
}

void FishPetInfoDef::SetExtraDrops(const AquariumPetExtraDrop& drops) {
  iExtraDropId1 = drops.iExtraDropId1;
  iExtraDropNum1 = drops.iExtraDropNum1;
  iExtraDropId2 = drops.iExtraDropId2;
  iExtraDropNum2 = drops.iExtraDropNum2;
}

std::string FishPetInfoDef::GetMatureLeftTimeString() const {
  // A countdown below zero reads as zero.
  return Stringutil::secondToStr(std::max(iMatureLeftTime, 0));
}
