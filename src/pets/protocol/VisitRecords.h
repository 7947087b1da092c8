/*
 * Lays out the records exchanged when a player looks into another aquarium, helps a pet there, or
 * asks for the ranking, the draw and its notices, or the log of visitors. The requests open with
 * the same message head, and several hold nothing else. The replies open with `iResult`, which
 * `ZQ_FPMainCommand::HandleNetMsg` reads as the first four bytes when it logs a failure, so that
 * field must stay first. The order and width of the fields are the wire format itself.
 */
#pragma once

#include "net/MsgHeads.h"
#include "net/Wire.h"

// Visits to other aquariums, and what helping there earns. A count in a reply is that of the records that follow it.

namespace pets {

enum Visit : int { kAtHome, kVisitFriend, kVisitRanked };
// Counts from 1, so feeding goes out as 1 and harvesting as 2.
enum Help : int { kHelpFeed = 1, kHelpHarvest };

}  // namespace pets

struct GetAquariumFriendFishReqDef {
  LBMsgHeadDef msgHead;
  int32_t iFriendUserId = 0;
  // Goes out as 1 unless the caller sets it; `kVisitRanked` would be 2.
  int32_t iType = pets::kVisitFriend;
};
WIRE_SIZE(GetAquariumFriendFishReqDef, 48);

// A friend's pets are followed by an `AquariumFriendUserInfoDef`.
struct GetAquariumFriendFishResDef {
  int32_t iResult = 0;
  int32_t iFishPetNum = 0;
};
WIRE_SIZE(GetAquariumFriendFishResDef, 8);

struct FriendFishPetInfoDef {
  int32_t iUId = 0;
  int32_t iFishId = 0;
  int32_t iFishGrowPeriod = 0;
  int32_t iFishState = 0;
  int32_t iMatureLeftTime = 0;
  int32_t iFriendOperationStatus = 0;  // 1 when this player has helped it already
};
WIRE_SIZE(FriendFishPetInfoDef, 24);

struct AquariumFriendUserInfoDef {
  int32_t iAquariumLevel = 0;
  int32_t iCharm = 0;
};
WIRE_SIZE(AquariumFriendUserInfoDef, 8);

struct AquariumFriendOperationReqDef {
  LBMsgHeadDef msgHead;
  int32_t iFriendUserId = 0;
  int32_t iFishSeqId = 0;
  int32_t iOperationType = pets::kHelpFeed;
  int32_t iFoodId = 0;
  int32_t iFoodNum = 0;
  Text<32> szNickName;  // holds the sender's user id
};
// The head takes 40 bytes, the five numbers 20 and the text 32, which makes 92.
WIRE_SIZE(AquariumFriendOperationReqDef, 92);

struct AquariumFriendOperationResDef {
  int32_t iResult = 0;
  int32_t iFishSeqId = 0;
  int32_t iGainPropTypeNum = 0;
};
WIRE_SIZE(AquariumFriendOperationResDef, 12);

struct AquariumRankReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(AquariumRankReqDef, 40);

struct AquariumRankResDef {
  int32_t iResult = 0;
  int32_t iTotalRankNum = 0;
};
WIRE_SIZE(AquariumRankResDef, 8);

struct AquariumRank {
  int32_t iRankNum = 0;
  int32_t iUserId = 0;
  Text<32> szNickName;
  int32_t iCharm = 0;
  int32_t iAquariumLevel = 0;
  Text<100> szIconUrl;
};
// Four numbers take 16 bytes and the texts 32 and 100, so the ranked players follow each other at
// steps of 148.
WIRE_SIZE(AquariumRank, 148);

struct AquariumFriendlyLottReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(AquariumFriendlyLottReqDef, 40);

struct AquariumFriendlyLottResDef {
  int32_t iResult = 0;
  int32_t iAwardId = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(AquariumFriendlyLottResDef, 12);

struct GetAquariumFriendRecordReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetAquariumFriendRecordReqDef, 40);

struct GetAquariumFriendRecordResDef {
  int32_t iResult = 0;
  int32_t iRecordNum = 0;
};
WIRE_SIZE(GetAquariumFriendRecordResDef, 8);

// What a visitor did in the player's aquarium.
struct AquariumFriendRecordDef {
  int32_t iRecordId = 0;
  int32_t iOpUserId = 0;
  int32_t iOpType = 0;  // a `pets::Help`
  int32_t iOpLevel = 0;
  int32_t iOpDate = 0;
  Text<32> szOpNickname;
  Text<100> szOpIconUrl;
};
// Five numbers and the two texts: 20 + 32 + 100.
WIRE_SIZE(AquariumFriendRecordDef, 152);

struct GetAquariumFriendLottNoticeReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetAquariumFriendLottNoticeReqDef, 40);

struct GetAquariumFriendLottNoticeResDef {
  int32_t iResult = 0;
  int32_t iNoticeNum = 0;
};
WIRE_SIZE(GetAquariumFriendLottNoticeResDef, 8);

struct AquariumFriendLottNotice {
  int32_t iAwardID = 0;
  int32_t iAwardNum = 0;
  Text<32> szNickname;
};
WIRE_SIZE(AquariumFriendLottNotice, 40);
