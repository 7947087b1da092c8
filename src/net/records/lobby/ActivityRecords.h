/*
 * Lays out the requests and replies of the lobby's activities, among them the carnival, the
 * millionaire board, the lucky star and the monster game. A request opens with the 40-byte
 * LBMsgHeadDef, often with nothing after it, while a reply has no head and opens with iResult. A
 * few small records have neither and travel inside a larger reply. Only MonsterGameInfo has a
 * method, which resets the held copy when a monster dies.
 */
#pragma once

#include "net/MsgHeads.h"

// Activities and the lobby's small games.

// In reply 27.
struct ActivityInfo {
  int32_t iActivityType = 0;
  int32_t iActivityStatus = 0;
};
WIRE_SIZE(ActivityInfo, 8);

struct ActivityNoticeDef {
  int32_t iResult = 0;
  int32_t iActivityNum = 0;
};
WIRE_SIZE(ActivityNoticeDef, 8);

// In reply 27.
struct CarnivalActivityDate {
  int32_t iBeginTime = 0;
  int32_t iEndTime = 0;
};
WIRE_SIZE(CarnivalActivityDate, 8);

struct CarnivalAwardInfo {
  int32_t iAwardID = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(CarnivalAwardInfo, 8);

struct CarnivalLottReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(CarnivalLottReqDef, 40);

struct CarnivalLottResDef {
  int32_t iResult = 0;
  int32_t iAwardID = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(CarnivalLottResDef, 12);

struct GetActivityInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetActivityInfoReqDef, 40);

struct GetCarnivalInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetCarnivalInfoReqDef, 40);

struct GetCarnivalInfoResDef {
  int32_t iResult = 0;
  // Four boxes have an id and a status, but iUnlockNeedHour has three entries, so a loop over the
  // boxes can't use its index there unchecked: index 3 is past the end.
  std::array<int32_t, 4> iBoxIDs{};
  std::array<int32_t, 4> iBoxStatus{};
  std::array<int32_t, 3> iUnlockNeedHour{};
  int32_t iCarnivalPoint = 0;
  int32_t iLeftPppyOpenCount = 0;
  int32_t iLeftTime = 0;
  int32_t iLottConfigNum = 0;
};
WIRE_SIZE(GetCarnivalInfoResDef, 64);

// Request 185.
struct GetLuckyStarInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetLuckyStarInfoReqDef, 40);

struct GetLuckyStarInfoRes {
  int32_t iResult = 0;
  int32_t iOutDay = 0;
  int32_t startDay = 0;
  int32_t endDay = 0;
  // Takes its full 600 bytes in the struct however short the text is: 4 * 4 + 600 = 616.
  Text<600> luckyInfo;
};
WIRE_SIZE(GetLuckyStarInfoRes, 616);

struct GetMillionaireInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetMillionaireInfoReqDef, 40);

struct GetMillionaireInfoResDef {
  int32_t iResult = 0;
  int32_t iLuckyPoint = 0;
  int32_t iDiceNum = 0;
  int32_t iCoinNum = 0;
  int32_t iLeftMoneyPlayNum = 0;
  Text<60> szChessBoardInfo;
};
WIRE_SIZE(GetMillionaireInfoResDef, 80);

struct GetMillionaireWinnerRecordReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetMillionaireWinnerRecordReqDef, 40);

struct GetMillionaireWinnerRecordResDef {
  int32_t iResult = 0;
  Text<320> szWinnersName;
};
WIRE_SIZE(GetMillionaireWinnerRecordResDef, 324);

struct LuckyStarItem {
  int32_t itemId = 0;
  int32_t hasBuy = 0;
  int32_t onSale = 0;
  int32_t propId = 0;
  int32_t propNum = 0;
  int32_t oldPrice = 0;
  int32_t nowPrice = 0;
};
WIRE_SIZE(LuckyStarItem, 28);

// Request 184.
struct LumioShareLottReqDef {
  LBMsgHeadDef msgHead;
  int32_t lottType = 0;
};
WIRE_SIZE(LumioShareLottReqDef, 44);

// Reply 184.
struct LumioShareLottRes {
  int32_t iResult = 0;
  int32_t shareType = 0;
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(LumioShareLottRes, 16);

struct MillionaireOperationReqDef {
  LBMsgHeadDef msgHead;
  int32_t iOperationType = 0;
};
WIRE_SIZE(MillionaireOperationReqDef, 44);

struct MillionaireOperationResDef {
  int32_t iResult = 0;
  // Has the name of the request's own field, so an answer can be told apart by operation.
  int32_t iOperationType = 0;
  int32_t iMoveSteps = 0;
};
WIRE_SIZE(MillionaireOperationResDef, 12);

struct MonsterAttackMsgReq {
  LBMsgHeadDef msgHead;
  // The shots themselves travel as two texts of fixed room, which limits how many fit whatever
  // this count says: 40 + 4 + 300 + 200 = 544 bytes.
  int32_t iShotNum = 0;
  Text<300> szShotPoints;
  Text<200> szShotBets;
};
WIRE_SIZE(MonsterAttackMsgReq, 544);

struct MonsterAttackMsgRes {
  int32_t iResult = 0;
  int32_t iAwardSize = 0;
};
WIRE_SIZE(MonsterAttackMsgRes, 8);

struct MonsterCallMsgReq {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(MonsterCallMsgReq, 40);

struct MonsterCallMsgRes {
  int32_t iResult = 0;
  // MonsterGameInfo has like fields for health, shots and time, but with others between them, so
  // they have to be copied one by one and not as a block.
  int32_t iMonsterLeftHp = 0;
  int32_t iShotLeft = 0;
  int32_t iTimeLeft = 0;
  Text<100> szControl;
};
WIRE_SIZE(MonsterCallMsgRes, 116);

struct MonsterCollectMsgReq {
  LBMsgHeadDef msgHead;
  int32_t iCollectProcess = 0;
};
WIRE_SIZE(MonsterCollectMsgReq, 44);

struct MonsterCollectMsgRes {
  int32_t iResult = 0;
  int32_t iAwardSize = 0;
};
WIRE_SIZE(MonsterCollectMsgRes, 8);

// In reply 172, in reply 260, in reply 780, in reply 27.
struct MonsterGameAwardInfo {
  // Replies 172, 260 and 780 end in an awardSize, the count of these: 2 awards add 2 * 8 = 16
  // bytes.
  int32_t iAwardID = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(MonsterGameAwardInfo, 8);

// In reply 27.
struct MonsterGameInfo {
  int32_t iMonsterNum = 0;
  int32_t iHpLeft = 0;
  int32_t iHpMax = 0;
  int32_t iShotLeft = 0;
  int32_t iAlreadyShotNum = 0;
  int32_t iTimeLeft = 0;
  int32_t iPerfactShotNum = 0;
  std::array<int32_t, 9> iCollectNums{};
  int32_t iCollectProcess = 0;
  Text<100> szShotControl;
  int32_t iBeginTime = 0;
  int32_t iEndTime = 0;

  // Clears what belongs to the current monster, in this record only; nothing is sent. iHpMax,
  // iTimeLeft, the collection and the begin and end times stay: iHpLeft 20, iHpMax 500 and
  // iCollectProcess 3 become 0, 500 and 3. Not being virtual, the method adds no bytes to the wire
  // layout.
  void OnMonsterDead() {
    iPerfactShotNum = iMonsterNum = iHpLeft = iShotLeft = iAlreadyShotNum = 0;
    szShotControl = {};
  }
};
WIRE_SIZE(MonsterGameInfo, 176);

struct MonsterShotBuyMsgReq {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(MonsterShotBuyMsgReq, 40);

struct MonsterShotBuyMsgRes {
  int32_t iResult = 0;
  int32_t iCostNum = 0;
  int32_t iAddShotNum = 0;
};
WIRE_SIZE(MonsterShotBuyMsgRes, 12);

struct ReceiveLuckyActivityReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(ReceiveLuckyActivityReqDef, 40);

struct ReceiveLuckyActivityResDef {
  int32_t iResult = 0;
  int32_t iAddMoneyNum = 0;
  int32_t iAddGemNum = 0;
};
WIRE_SIZE(ReceiveLuckyActivityResDef, 12);
