#pragma once

#include <string>

#include "pets/protocol/PetRecords.h"

struct FriendFishPetInfoDef;

// One pet as the client knows it. The model and the pet that swims share it, and run its clock between replies.
struct FishPetInfoDef : FishPetSimpleInfoDef {
  int32_t iExtraDropId1 = pets::kNoDrop;
  int32_t iExtraDropNum1 = pets::kNoDrop;
  int32_t iExtraDropId2 = pets::kNoDrop;
  int32_t iExtraDropNum2 = pets::kNoDrop;

  FishPetInfoDef() = default;
  explicit FishPetInfoDef(const FishPetSimpleInfoDef& own) : FishPetSimpleInfoDef(own) {}
  explicit FishPetInfoDef(const FriendFishPetInfoDef& visited);

  void SetExtraDrops(const AquariumPetExtraDrop& drops);
  std::string GetMatureLeftTimeString() const;  // "01:02:05"
};
