#pragma once

#include "net/MsgHeads.h"
#include "net/Wire.h"

// The messages about the player's own aquarium. A reply's result is 0 for success.

enum FishPetStatus : int {
  HUNGRY_STATUS,
  PRODUCE_STATUS,  // fed, and ripening
  HARVEST_STATUS,
  NORMAL_STATUS,  // another player's pet that this one can't help
};

namespace pets {

enum Place : int { kInBowl, kInWarehouse };
enum Load : int { kLoadAll = 0, kLoadStates = 2 };
enum Purchase : int { kBuyPet, kBuyFood, kExchange };
enum Move : int { kToWarehouse, kToBowl, kSell };

inline constexpr int kLoginDays = 7;
inline constexpr int kNoDrop = -1;

}  // namespace pets

struct FishPetPropInfoDef {
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(FishPetPropInfoDef, 8);

struct FishPetSimpleInfoDef {
  int32_t iUId = 0;
  int32_t iFishId = 0;
  int32_t iPosStatus = pets::kInBowl;
  int32_t iFishGrowPeriod = 0;  // 0 for a fry
  int32_t iHarvestTime = 0;     // how often it has been harvested
  int32_t iFishState = HUNGRY_STATUS;
  int32_t iMatureLeftTime = 0;  // seconds
  int32_t iEnergy = 0;          // eaten since the last harvest
  int32_t iFeedLevel = 0;       // of the poorest food among that
};
WIRE_SIZE(FishPetSimpleInfoDef, 36);

// What a pet's next harvest gives beyond the yield of its kind.
struct AquariumPetExtraDrop {
  int32_t iPetSeqId = 0;
  int32_t iExtraDropId1 = pets::kNoDrop;
  int32_t iExtraDropNum1 = pets::kNoDrop;
  int32_t iExtraDropId2 = pets::kNoDrop;
  int32_t iExtraDropNum2 = pets::kNoDrop;
};
WIRE_SIZE(AquariumPetExtraDrop, 20);

struct GetAquariumReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetAquariumReqDef, 40);

// On the day's first entry the seven login awards follow; then always an `AquariumExtraInfo`.
struct GetAquariumResDef {
  int32_t iResult = 0;
  int32_t iFishMoney = 0;
  int32_t iAquariumLevel = 0;
  int32_t iAquariumExp = 0;
  int32_t iAquariumTotalExp = 0;  // that the next level needs
  int32_t iAquariumCapacity = 0;
  Text<120> szCollectProgress;  // "1" or "0" for each kind of pet
  int32_t iIsFirstLogin = 0;
  int32_t iContinueLoginNum = 0;  // the place of today's award, from 0
};
WIRE_SIZE(GetAquariumResDef, 152);

struct AquariumExtraInfo {
  int32_t iEnergy = 0;  // for helping friends
  int32_t iFriendlyDegree = 0;
  int32_t iFriendlyLottNum = 0;
  int32_t iFriendlyLottStatus = 0;  // 1 once today's draw is done
  Text<72> szFriendlyLottRecord;    // the awards drawn in this cycle, as "431-50_386-2"
  int32_t iMaxEnergy = 0;
  Text<32> szNoticeTime;
};
WIRE_SIZE(AquariumExtraInfo, 124);

struct GetPropAndFishPetReqDef {
  LBMsgHeadDef msgHead;
  int32_t iGetType = pets::kLoadAll;
};
WIRE_SIZE(GetPropAndFishPetReqDef, 44);

// Followed by the props (unless only the states were asked for), the pets, and the extra drop of each pet.
struct GetPropAndFishPetResDef {
  int32_t iResult = 0;
  int32_t iPropNum = 0;
  int32_t iFishPetNum = 0;
};
WIRE_SIZE(GetPropAndFishPetResDef, 12);

struct AquariumShopReqDef {
  LBMsgHeadDef msgHead;
  int32_t iItemType = pets::kBuyPet;
  int32_t iItemID = 0;  // of the pet, the food or the offer
  int32_t iItemNum = 0;
};
WIRE_SIZE(AquariumShopReqDef, 52);

// Followed by the four lists, and the extra drop of each pet gained.
struct AquariumShopResDef {
  int32_t iResult = 0;
  int32_t iShopType = 0;
  int32_t iCostPropNum = 0;
  int32_t iCostPetNum = 0;
  int32_t iGainPropNum = 0;
  int32_t iGainPetNum = 0;
};
WIRE_SIZE(AquariumShopResDef, 24);

// "12_1_386_2_|" says that pet 12 was harvested once, and then ate two of food 386.
struct AquariumFishOperationReqDef {
  LBMsgHeadDef msgHead;
  int32_t iRecordNum = 0;
  Text<256> szFishOperationRecords;
};
WIRE_SIZE(AquariumFishOperationReqDef, 300);

// Followed by the new extra drops, and an `AquariumPetNewerDrop`.
struct AquariumFishOperationResDef {
  int32_t iResult = 0;
  int32_t iExtraDropFishNum = 0;
};
WIRE_SIZE(AquariumFishOperationResDef, 8);

// A prop that a pet drops right now.
struct AquariumPetNewerDrop {
  int32_t iCurPetSeqId = 0;  // below 1 for none
  int32_t iCurExtraDropId = 0;
  int32_t iCurExtraDropNum = 0;
};
WIRE_SIZE(AquariumPetNewerDrop, 12);

struct AquariumFishMoveReqDef {
  LBMsgHeadDef msgHead;
  int32_t iFishSeqId = 0;
  int32_t iMoveType = pets::kToWarehouse;
};
WIRE_SIZE(AquariumFishMoveReqDef, 48);

struct AquariumFishMoveResDef {
  int32_t iResult = 0;
  int32_t iFishSeqId = 0;
  int32_t iMoveType = 0;
};
WIRE_SIZE(AquariumFishMoveResDef, 12);

struct AquariumExpandReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(AquariumExpandReqDef, 40);

struct AquariumExpandResDef {
  int32_t iResult = 0;
  int32_t iCurCapacity = 0;
};
WIRE_SIZE(AquariumExpandResDef, 8);

struct AquariumQuitReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(AquariumQuitReqDef, 40);

struct AquariumQuitResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(AquariumQuitResDef, 4);

// The notice page: this count, then each notice with its body behind it.
struct AquariumNoticeInfo {
  int32_t iNoticeNum = 0;
};
WIRE_SIZE(AquariumNoticeInfo, 4);

struct AquariumNoticeContent {
  Text<100> szTitle;
  Text<20> szContentDate;
  int32_t iContentLen = 0;
};
WIRE_SIZE(AquariumNoticeContent, 124);
