/*
 * Lays out, field by field, what the messages about tasks, sign-in, welfare, mail and presents
 * carry. Requests open with the 40-byte `LBMsgHeadDef`; replies have no head and mostly open with
 * `iResult`. Where a reply brings a list, its fixed part and the list's entries are separate
 * records, tied together by the reply number in their comments. The daily and the weekly tasks
 * have parallel sets of records, alike in layout but with message numbers of their own. Each
 * `WIRE_SIZE` states the sum of the fields, so a change to one of them changes the message.
 */
#pragma once

#include "net/MsgHeads.h"
#include "net/records/lobby/PlayerListRecords.h"

// Tasks, sign-in, welfare, mail and presents.

// In reply 260.
struct BindTelphone_VipPt {
  int32_t addVipPt = 0;
};
WIRE_SIZE(BindTelphone_VipPt, 4);

// Request 36.
struct DailyGetReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(DailyGetReqDef, 40);

// Reply 36.
struct DailyGetResDef {
  int32_t iResult = 0;
  int32_t iReceiveGoldMoney = 0;
  // Offset 8 would suit a plain `int64_t`, but its alignment would also round the whole record up
  // from 20 bytes to 24. The wrapper prevents that padding at the end.
  Unaligned<int64_t> iGoldMoney;
  int32_t iNextReceiveTimeSpan = 0;
};
WIRE_SIZE(DailyGetResDef, 20);

// In reply 51.
struct ExchangeCodeAward {
  // An id and a number, 8 bytes in all, is the shape of the award entries of several replies
  // below. They are distinct types, so a change to one leaves the others as they are.
  int32_t iAwardId = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(ExchangeCodeAward, 8);

// Request 294.
struct GetDailySignInfoReq {
  LBMsgHeadDef msgHead;
  int32_t iType = 0;
};
WIRE_SIZE(GetDailySignInfoReq, 44);

// Reply 294.
struct GetDailySignInfoRes {
  int32_t iResult = 0;
  int32_t iResType = 0;
  // The text's 2048 bytes are part of the record whatever the JSON's length, so with the two
  // numbers before it the record is 2056 bytes long.
  Text<2048> json;
};
WIRE_SIZE(GetDailySignInfoRes, 2056);

struct GetDailyTaskInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetDailyTaskInfoReqDef, 40);

// Reply 99.
struct GetDailyTaskInfoResDef {
  int32_t iResult = 0;
  // Bears the same name as the field in reply 97, whose record has the same layout, so the bytes
  // alone don't tell the two replies apart.
  int32_t iNewerTaskNum = 0;
};
WIRE_SIZE(GetDailyTaskInfoResDef, 8);

// Request 145.
struct GetNewDailyTaskAwardReqMsg {
  LBMsgHeadDef msgHead;
  // The only thing the request adds to the head. It speaks of an index, whereas the entries of
  // reply 143 carry an `iTaskId`.
  int32_t taskIndex = 0;
};
WIRE_SIZE(GetNewDailyTaskAwardReqMsg, 44);

// Reply 145.
struct GetNewDailyTaskAwardResMsg {
  int32_t iResult = 0;
  int32_t iTaskIndex = 0;
  int32_t iActivityNum = 0;
  // Concerns the awards, which aren't in this record themselves: their entries are
  // `NewDailyTaskAwardRender`, 8 bytes each.
  int32_t iAwardSize = 0;
};
WIRE_SIZE(GetNewDailyTaskAwardResMsg, 16);

// In reply 146.
struct GetNewDailyTaskBoxAwardRender {
  int32_t awardId = 0;
  int32_t awardNum = 0;
};
WIRE_SIZE(GetNewDailyTaskBoxAwardRender, 8);

// Request 146.
struct GetNewDailyTaskBoxAwardReqMsg {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetNewDailyTaskBoxAwardReqMsg, 40);

// Reply 146.
struct GetNewDailyTaskBoxAwardResMsg {
  int32_t iResult = 0;
  // The request names no box, so this is where the client learns which one the answer is about.
  int32_t iBoxIndex = 0;
  int32_t iAwardSize = 0;
};
WIRE_SIZE(GetNewDailyTaskBoxAwardResMsg, 12);

// Request 143.
struct GetNewDailyTaskInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetNewDailyTaskInfoReqDef, 40);

// Reply 143.
struct GetNewDailyTaskInfoResDef {
  int32_t iResult = 0;
  int32_t iActivityPoint = 0;
  int32_t iBoxIndex = 0;
  // Two sizes for two kinds of entry in the same reply: `NewDailyTaskConfigStr` with 300 bytes and
  // `NewDailyTaskMsgRender` with 12. Swapping these fields would keep the record at 20 bytes, so
  // `WIRE_SIZE` couldn't reveal it.
  int32_t iConfigSize = 0;
  int32_t iTaskSize = 0;
};
WIRE_SIZE(GetNewDailyTaskInfoResDef, 20);

struct GetNewerTaskInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetNewerTaskInfoReqDef, 40);

// Reply 97.
struct GetNewerTaskInfoResDef {
  int32_t iResult = 0;
  int32_t iNewerTaskNum = 0;
};
WIRE_SIZE(GetNewerTaskInfoResDef, 8);

// Request 142.
struct GetNewPlayerActivityAwardReqDef {
  LBMsgHeadDef msgHead;
  int32_t awardType = 0;
};
WIRE_SIZE(GetNewPlayerActivityAwardReqDef, 44);

// Reply 142.
struct GetNewPlayerActivityAwardResDef {
  int32_t iResult = 0;
  // These two tell which activity has changed and how far it has come; the awards are entries of
  // `NewPlayerActivityAwardMsgRender`.
  int32_t changeType = 0;
  int32_t changeStep = 0;
  int32_t awardSize = 0;
};
WIRE_SIZE(GetNewPlayerActivityAwardResDef, 16);

// Request 148.
struct GetNewWeekTaskAwardReqMsg {
  LBMsgHeadDef msgHead;
  // Same layout as request 145, so a weekly index sent under the daily number would still have the
  // right length.
  int32_t taskIndex = 0;
};
WIRE_SIZE(GetNewWeekTaskAwardReqMsg, 44);

// Reply 148.
struct GetNewWeekTaskAwardResMsg {
  int32_t iResult = 0;
  int32_t iTaskIndex = 0;
  int32_t iActivityNum = 0;
  int32_t iAwardSize = 0;
};
WIRE_SIZE(GetNewWeekTaskAwardResMsg, 16);

// In reply 149.
struct GetNewWeekTaskBoxAwardRender {
  int32_t awardId = 0;
  int32_t awardNum = 0;
};
WIRE_SIZE(GetNewWeekTaskBoxAwardRender, 8);

// Request 149.
struct GetNewWeekTaskBoxAwardReqMsg {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetNewWeekTaskBoxAwardReqMsg, 40);

// Reply 149.
struct GetNewWeekTaskBoxAwardResMsg {
  int32_t iResult = 0;
  int32_t iBoxIndex = 0;
  int32_t iAwardSize = 0;
};
WIRE_SIZE(GetNewWeekTaskBoxAwardResMsg, 12);

// Request 147.
struct GetNewWeekTaskInfoReqMsg {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetNewWeekTaskInfoReqMsg, 40);

// Reply 147.
struct GetNewWeekTaskInfoResDef {
  int32_t iResult = 0;
  int32_t iActivityPoint = 0;
  int32_t iBoxIndex = 0;
  // As in reply 143, the entries are separate records: `NewWeekTaskConfigStr` and
  // `NewWeekTaskMsgRender`.
  int32_t iConfigSize = 0;
  int32_t iTaskSize = 0;
};
WIRE_SIZE(GetNewWeekTaskInfoResDef, 20);

// Request 189.
struct GetPlayerTaskDataReq {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetPlayerTaskDataReq, 40);

// Reply 189.
struct GetPlayerTaskDataRes {
  // This reply has no `iResult`: its first bytes are already text. The totals come as text too, so
  // they have to be parsed before any arithmetic.
  Text<64> totalWinMoney;
  Text<64> dayWinMoney;
  // Lies between the texts at offset 128, after twice 64 bytes. Moving it to the front or the end
  // would leave the size at 260 but shift the texts around it.
  int32_t gunValue = 0;
  Text<64> totalWinGem;
  Text<64> dayWinGem;
};
WIRE_SIZE(GetPlayerTaskDataRes, 260);

// Reply 109.
struct MailRecordResDef {
  int32_t iResult = 0;
  int32_t iGiftNum = 0;
};
WIRE_SIZE(MailRecordResDef, 8);

// In reply 145.
struct NewDailyTaskAwardRender {
  int32_t awardId = 0;
  int32_t awardNum = 0;
};
WIRE_SIZE(NewDailyTaskAwardRender, 8);

// In reply 143.
struct NewDailyTaskConfigStr {
  // A fixed 300 bytes for each entry, however short its text.
  Text<300> szConfig;
};
WIRE_SIZE(NewDailyTaskConfigStr, 300);

// In reply 142.
struct NewPlayerActivityAwardMsgRender {
  int32_t awardId = 0;
  int32_t awardNum = 0;
};
WIRE_SIZE(NewPlayerActivityAwardMsgRender, 8);

// In reply 141.
struct NewPlayerActivityConfigStr {
  Text<300> szConfig;
};
WIRE_SIZE(NewPlayerActivityConfigStr, 300);

// Request 141.
struct NewPlayerActivityInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(NewPlayerActivityInfoReqDef, 40);

// Reply 141.
struct NewPlayerActivityInfoResDef {
  int32_t iResult = 0;
  // Six states come first and then four steps. The three kinds of match have a state each, but
  // there is a single `iMatchStep`, so states and steps can't be paired by position.
  int32_t iLoginState = 0;
  int32_t iKillFishState = 0;
  int32_t iBetState = 0;
  int32_t iFreeMatchState = 0;
  int32_t iQuickMatchState = 0;
  int32_t iChampionMatchState = 0;
  int32_t iLoginStep = 0;
  int32_t iKillFishStep = 0;
  int32_t iBetStep = 0;
  int32_t iMatchStep = 0;
  int32_t iConfigLength = 0;
};
WIRE_SIZE(NewPlayerActivityInfoResDef, 48);

// In reply 148.
struct NewWeekTaskAwardRender {
  int32_t awardId = 0;
  int32_t awardNum = 0;
};
WIRE_SIZE(NewWeekTaskAwardRender, 8);

// In reply 147.
struct NewWeekTaskConfigStr {
  Text<300> szConfig;
};
WIRE_SIZE(NewWeekTaskConfigStr, 300);

struct ReceiveDailyTaskAwardReqDef {
  LBMsgHeadDef msgHead;
  int32_t iTaskId = 0;
};
WIRE_SIZE(ReceiveDailyTaskAwardReqDef, 44);

// Reply 100.
struct ReceiveDailyTaskAwardResDef {
  int32_t iResult = 0;
  // Sits before the type, which is thus at offset 8. Reply 98 has neither this field nor
  // `iSubtaskType`, and is 8 bytes shorter for it: 28 against 36.
  int32_t iTaskId = 0;
  int32_t iTaskType = 0;
  int32_t iTaskStep = 0;
  int32_t iSubtaskType = 0;
  int32_t iNeedNum = 0;
  int32_t iTaskProgress = 0;
  int32_t iAwardId = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(ReceiveDailyTaskAwardResDef, 36);

struct ReceiveEntityAwardReqDef {
  LBMsgHeadDef msgHead;
  int32_t iType = 0;
  int32_t iAwardId = 0;
  // The three texts start at offsets 48, 88 and 288; with the last one's 12 bytes the record ends
  // at 300.
  Text<40> szRealName;
  Text<200> szAddress;
  Text<12> szTelephone;
};
WIRE_SIZE(ReceiveEntityAwardReqDef, 300);

struct ReceiveEntityAwardResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(ReceiveEntityAwardResDef, 4);

// Reply 33.
struct ReceiveGiftResDef {
  int32_t iResult = 0;
  int32_t iGiftNum = 0;
};
WIRE_SIZE(ReceiveGiftResDef, 8);

struct ReceiveNewerTaskAwardReqDef {
  LBMsgHeadDef msgHead;
  // A newer task's award is asked for by type, a daily one's by `iTaskId`; both requests are 44
  // bytes long.
  int32_t iTaskType = 0;
};
WIRE_SIZE(ReceiveNewerTaskAwardReqDef, 44);

// Reply 98.
struct ReceiveNewerTaskAwardResDef {
  int32_t iResult = 0;
  int32_t iTaskType = 0;
  int32_t iTaskStep = 0;
  int32_t iNeedNum = 0;
  int32_t iTaskProgress = 0;
  int32_t iAwardId = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(ReceiveNewerTaskAwardResDef, 28);

// Carries no day and no price. Both `retroactiveDayNum` and `costGem` come only with the answer.
struct RetroactiveReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(RetroactiveReqDef, 40);

struct RetroactiveResDef {
  int32_t iResult = 0;
  int32_t awardID = 0;
  int32_t awardNum = 0;
  int32_t signNum = 0;
  int32_t retroactiveDayNum = 0;
  int32_t costGem = 0;
};
WIRE_SIZE(RetroactiveResDef, 24);

// In reply 27.
struct SevenDayCeremonyRewardDef {
  int32_t iGetToday = 0;
  int32_t iUpdate = 0;
};
WIRE_SIZE(SevenDayCeremonyRewardDef, 8);

// In reply 27.
struct SevenDayCeremonyRewardOneDayDef {
  int32_t iBaseMoney = 0;
  int32_t iUpdateMoney = 0;
  // The props of the day are not in this record; they are entries of
  // `SevenDayCeremonyRewardPropDef`, 8 bytes each.
  int32_t iPropTypeNum = 0;
};
WIRE_SIZE(SevenDayCeremonyRewardOneDayDef, 12);

// In reply 27.
struct SevenDayCeremonyRewardPropDef {
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(SevenDayCeremonyRewardPropDef, 8);

// In reply 27.
struct ThreeDayCeremonyRewardDef {
  int32_t iBetToday = 0;
  int32_t iTotalBet = 0;
};
WIRE_SIZE(ThreeDayCeremonyRewardDef, 8);

// In reply 27.
struct ThreeDayCeremonyRewardOneDayDef {
  int32_t iNum = 0;
};
WIRE_SIZE(ThreeDayCeremonyRewardOneDayDef, 4);

// In reply 27.
struct ThreeDayCeremonyRewardPropDef {
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(ThreeDayCeremonyRewardPropDef, 8);

// In reply 27.
struct WeekRewardDef {
  // All five ids come before the five numbers, unlike the award entries, which keep each pair
  // together. Prop 3, for example, has its id at offset 8 and its number at 28, always 20 bytes
  // further on.
  int32_t iProp1ID = 0;
  int32_t iProp2ID = 0;
  int32_t iProp3ID = 0;
  int32_t iProp4ID = 0;
  int32_t iProp5ID = 0;
  int32_t iProp1Num = 0;
  int32_t iProp2Num = 0;
  int32_t iProp3Num = 0;
  int32_t iProp4Num = 0;
  int32_t iProp5Num = 0;
};
WIRE_SIZE(WeekRewardDef, 40);

// In reply 187.
struct WelfareAwardItem {
  int32_t iAwardId = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(WelfareAwardItem, 8);

// Request 187.
struct WelfareCenterReqDef {
  // A value for `iWelfareType`. It is static and takes no room: 40 + 4 + 100 gives the 144 bytes.
  static constexpr int32_t kWarmHeartGift = 1;

  LBMsgHeadDef msgHead;
  int32_t iWelfareType = 0;
  Text<100> tempStr;
};
WIRE_SIZE(WelfareCenterReqDef, 144);

// Reply 187.
struct WelfareCenterResDef {
  // Opens with the type instead of an `iResult`, so the first number must not be tested as a
  // result.
  int32_t iWelfareType = 0;
  int32_t iAwardSize = 0;
};
WIRE_SIZE(WelfareCenterResDef, 8);

// In reply 143.
struct NewDailyTaskMsgRender {
  int32_t iTaskId = 0;
  int32_t iTaskState = 0;
  int32_t iTaskProgress = 0;
};
WIRE_SIZE(NewDailyTaskMsgRender, 12);

// In reply 147.
struct NewWeekTaskMsgRender {
  // The same three fields as the daily entry, 12 bytes each.
  int32_t iTaskId = 0;
  int32_t iTaskState = 0;
  int32_t iTaskProgress = 0;
};
WIRE_SIZE(NewWeekTaskMsgRender, 12);
