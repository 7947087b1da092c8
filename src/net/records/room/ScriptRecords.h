/*
 * Defines plain records, mostly messages, whose fields stand in wire order and default to zero.
 * The records hold data only: there is no packing or checking code here, so whoever fills one also
 * sets its `cMsgType` or `msgHeadInfo`. The sizes given to `WIRE_SIZE` count the gaps that natural
 * alignment leaves between and after fields, so the order and width of fields are part of the
 * format. Swapping two fields of equal width keeps the size yet changes the meaning of the bytes.
 */
#pragma once

#include "net/MsgHeads.h"
#include "net/Wire.h"
#include "net/records/room/WeaponRecords.h"

// Messages that only scripts may send or read.

struct UdpSkillShotReq {
  // The two 16-bit fields take up all four bytes, so unlike most records here this one has no
  // message type of its own.
  uint16_t cShotID = 0;
  uint16_t iAngleValueTypePos = 0;
};
WIRE_SIZE(UdpSkillShotReq, 4);

struct UdpBuyShotReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  // Needs 4-byte alignment, so it starts at offset 4 and bytes 2 and 3 are a gap: 2 + 2 + 4 = 8.
  int32_t iGoldNum = 0;
};
WIRE_SIZE(UdpBuyShotReqDef, 8);

struct UsePveSkillShotReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cSkillId = 0;
  // Starts at offset 4, after one gap byte. Further gaps follow `cFailed` and `cTemp`, which puts
  // `iCurMagicNum` at offset 12 and the end at 16.
  uint16_t cShotID = 0;
  uint8_t cFailed = 0;
  int16_t sAngleValue = 0;
  uint8_t cTemp = 0;
  uint32_t iCurMagicNum = 0;
};
WIRE_SIZE(UsePveSkillShotReqDef, 16);

struct UsePveSkillShotNetReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t cShotId = 0;
  // Signed, unlike `cPos`, so it can hold a negative value. It ends at offset 5, and one more byte
  // rounds the record up to 6.
  int8_t cTargetPos = 0;
};
WIRE_SIZE(UsePveSkillShotNetReqDef, 6);

struct LifeBloodNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t sLifeBloodValue = 0;
};
WIRE_SIZE(LifeBloodNoticeDef, 4);

struct OpenSceneMsgReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t usPropId = 0;
  // Fixed at 52 bytes however short the text is, which with the 4 bytes before it makes 56.
  Text<52> szPwd;
};
WIRE_SIZE(OpenSceneMsgReqDef, 56);

struct UdpSynchroUserInfoReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(UdpSynchroUserInfoReq, 2);

struct UdpSynchroUserInfoReq_WYV {
  uint8_t cMsgType = 0;
};
WIRE_SIZE(UdpSynchroUserInfoReq_WYV, 1);

struct UdpSynchroUserInfoRes {
  uint8_t cMsgType = 0;
  // Four amounts of gold, then four of gems, in parallel arrays; no `cPos` is sent. The first
  // array starts at offset 4, so the size is 4 + 16 + 16 = 36.
  std::array<uint32_t, 4> iGold{};
  std::array<uint32_t, 4> iGem{};
};
WIRE_SIZE(UdpSynchroUserInfoRes, 36);

struct UdpPowerExchangeReqDef_WYV {
  uint8_t cMsgType = 0;
  uint8_t cExchangeType = 0;
  uint8_t cExchangeNum = 0;
  uint8_t cBulletType = 0;
};
WIRE_SIZE(UdpPowerExchangeReqDef_WYV, 4);

struct PveUserInfoNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t sTemp = 0;
  uint32_t iMagicDebris = 0;
  uint16_t sPveSkillOne = 0;
  uint16_t sPveSkillOneLevel = 0;
  uint16_t sPveSkillTwo = 0;
  uint16_t sPveSkillTwoLevel = 0;
  uint16_t sPveSkillThree = 0;
  uint16_t sPveSkillThreeLevel = 0;
};
WIRE_SIZE(PveUserInfoNoticeDef, 20);

struct PveSpiritNoticeDef {
  uint8_t cMsgType = 0;
  // Each one-byte field here is followed by a gap byte, because a 16-bit field comes next: the
  // current value lies at offset 2 and the maximum at offset 6.
  uint16_t usCurSpirit = 0;
  uint8_t cTemp = 0;
  uint16_t usMaxSpirit = 0;
};
WIRE_SIZE(PveSpiritNoticeDef, 8);

struct PvePlayerDeadNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(PvePlayerDeadNoticeDef, 2);

// With the layout of `FlySnakeNoticeDef`, no native user.
struct FlySnakeShowPanelDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cSubId = 0;
  uint8_t cUpDownCoin = 0;
  int32_t iBaseCoin = 0;
  int32_t iTotalBet = 0;
  int32_t iMainId = 0;
};
WIRE_SIZE(FlySnakeShowPanelDef, 16);

struct UdpErLangShenNotice_WYV {
  uint8_t cMsgType = 0;
  uint8_t cNoticeType = 0;
  uint8_t cTaskState = 0;
  uint8_t cDogLastNum = 0;
  int32_t iLastTime = 0;
  // Lies at offset 8; three bytes of padding follow, since the 32-bit field above makes the size a
  // multiple of 4.
  uint8_t cIfFrantic = 0;
};
WIRE_SIZE(UdpErLangShenNotice_WYV, 12);

struct GoldEggNotice_WYV {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint32_t iMainID = 0;
  uint16_t usGetAwardGroup = 0;
  uint16_t usTotalBet = 0;
  // The three values take offsets 12 to 17, and two bytes of padding bring the record to 20.
  std::array<uint16_t, 3> usFishBet{};
};
WIRE_SIZE(GoldEggNotice_WYV, 20);

struct UdpGetSmallPiranahaInfo_WYV {
  uint8_t cMsgType = 0;
  int32_t iMainID = 0;
};
WIRE_SIZE(UdpGetSmallPiranahaInfo_WYV, 8);

struct UdpPiranhaEscap_WYV {
  uint8_t cMsgType = 0;
  uint8_t cBackBiteGold = 0;
  std::array<int32_t, 3> iMainID{};
};
WIRE_SIZE(UdpPiranhaEscap_WYV, 16);

struct UdpSmallPiranhaFlush_WYV {
  uint8_t cMsgType = 0;
  int32_t iLen = 0;
  // Stands between two 32-bit fields, so three gap bytes follow it and `iFishNum` starts at offset
  // 12.
  uint8_t cFlushType = 0;
  int32_t iFishNum = 0;
};
WIRE_SIZE(UdpSmallPiranhaFlush_WYV, 16);

struct UdpSmallPiranhaInfo {
  // The record begins with this 32-bit field and has no message type.
  int32_t iLen = 0;
  int32_t iMainID = 0;
  uint8_t cPlayerPos = 0;
  uint8_t cFishPos = 0;
  // One byte, so it holds 0 to 255, while `iBiteGold` has 32 bits. One gap byte after it aligns
  // that field to offset 12.
  uint8_t iGoldNum = 0;
  int32_t iBiteGold = 0;
  int32_t iBiteCount = 0;
};
WIRE_SIZE(UdpSmallPiranhaInfo, 20);

struct UdpShieldFhisNotice_WYV {
  uint8_t cMsgType = 0;
  uint8_t cType = 0;
  uint8_t cDispeType = 0;
  // A fixed array: all 16 entries are part of the record even when fewer are filled, and unfilled
  // ones stay 0. It starts at offset 4, so 4 + 64 = 68.
  std::array<int32_t, 16> iUnShieldFishType{};
};
WIRE_SIZE(UdpShieldFhisNotice_WYV, 68);

struct UdpBuyMysticalTraderReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPropIndex = 0;
};
WIRE_SIZE(UdpBuyMysticalTraderReqDef, 2);

struct UdpBuyMysticalTraderResDef {
  uint8_t cMsgType = 0;
  uint8_t cResultType = 0;
  uint8_t cPos = 0;
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
  int32_t iBuyId = 0;
  int32_t iBuyNum = 0;
};
WIRE_SIZE(UdpBuyMysticalTraderResDef, 20);

struct PreAggresiveFishDef {
  // No message type comes first. The fields fall on their natural offsets without a gap: 4 + 2 + 2
  // + 4 = 12.
  uint8_t cNowStatus = 0;
  uint8_t cNowAttackPos = 0;
  uint8_t cNowAttackFrame = 0;
  uint8_t cFishShotID = 0;
  uint16_t iNowUpdateFrame = 0;
  uint8_t cFishType = 0;
  uint8_t cSubID = 0;
  uint32_t iMainID = 0;
};
WIRE_SIZE(PreAggresiveFishDef, 12);

struct LogicCardDetailInfo {
  int32_t iId = 0;
  int32_t iNum = 0;
};
WIRE_SIZE(LogicCardDetailInfo, 8);

struct MissionStartNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cMissionType = 0;
  uint8_t cMissionID = 0;
  uint32_t iTimeLimit = 0;
  // The counts are one byte each and come before the 16-bit types, the reverse of `MissionStart`,
  // which is also only 24 bytes long. The two records cannot stand in for each other.
  std::array<uint8_t, 4> cKillNumOrCollectNum{};
  std::array<uint16_t, 4> sKillTypeOrCollectPropID{};
  int32_t iRewardGoldNum = 0;
  std::array<uint16_t, 2> iPropID{};
  std::array<uint16_t, 2> iPropNum{};
  int32_t iStartTaskTollFrameIndex = 0;
};
WIRE_SIZE(MissionStartNotice, 36);

struct MatchMissionFinished {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResultFlag = 0;
  uint8_t cTemp = 0;
  // Same position and width as `iAddMatchPointNum` in `MissionFinishNotice`, but unsigned: the
  // bytes of -1 there read as 4294967295 here.
  uint32_t iMatchPointNum = 0;
};
WIRE_SIZE(MatchMissionFinished, 8);

struct FastMatchRankInfo {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t uiFirstRankPoint = 0;
  uint16_t uiSecondRankPoint = 0;
  uint16_t uiThirdRankPoint = 0;
  uint16_t uiFourthRankPoint = 0;
  uint16_t uiPromotionPoint = 0;
  uint16_t uiAfterPromotionPoint = 0;
  uint16_t uiSelfRankPoint = 0;
  uint16_t uiSelfRank = 0;
  // From here on come the shot counts, in the order of the points above: first to fourth, the two
  // promotion entries, then self. `uiSelfRank` lies between the two groups and has no counterpart.
  uint16_t uiFirstLeftShotNum = 0;
  uint16_t uiSecondLeftShotNum = 0;
  uint16_t uiThirdLeftShotNum = 0;
  uint16_t uiFourthLeftShotNum = 0;
  uint16_t uiPromotionLeftShotNum = 0;
  uint16_t uiAfterPromotionLeftShotNum = 0;
  uint16_t uiSelfLeftShotNum = 0;
};
WIRE_SIZE(FastMatchRankInfo, 32);

struct FastMatchResultInfo {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t usSelfRank = 0;
  // Points of eight ranks, matching by position the eight names below, which are separate fields
  // and cannot be indexed. The size is 4 + 16 + 8 * 32 = 276.
  std::array<uint16_t, 8> usRankPoint{};
  Text<32> szPlayerNameFirst;
  Text<32> szPlayerNameSecond;
  Text<32> szPlayerNameThird;
  Text<32> szPlayerNameFourth;
  Text<32> szPlayerNameFiveth;
  Text<32> szPlayerNameSixth;
  Text<32> szPlayerNameSeventh;
  Text<32> szPlayerNameEighth;
};
WIRE_SIZE(FastMatchResultInfo, 276);

struct FastMatchTurnOverNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResult = 0;
  uint8_t cCurMatchTurn = 0;
};
WIRE_SIZE(FastMatchTurnOverNotice, 4);

struct NewTaskInfoNotice_WYV {
  uint8_t cMsgType = 0;
  uint8_t cType = 0;
  uint16_t sNewTaskId = 0;
  uint16_t sUnlockShotBet = 0;
  uint16_t sKillFishType = 0;
  uint16_t sKillFishNum = 0;
  std::array<int16_t, 10> sAwardPropId{};
  // Entry i belongs to entry i of `sAwardPropId`. The layout is that of `NewTaskInfoNotice`
  // without its last 32-bit field, hence 72 bytes and not 76.
  std::array<int32_t, 10> sAwardPropNum{};
};
WIRE_SIZE(NewTaskInfoNotice_WYV, 72);

struct NewTaskLottReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t cNewTaskId = 0;
};
WIRE_SIZE(NewTaskLottReq, 4);

struct NewTaskLottRes {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResultType = 0;
  uint8_t cTemp = 0;
  uint16_t sPropID = 0;
  uint16_t sTemp = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(NewTaskLottRes, 12);

struct NewerHFInfoNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cLottIndex = 0;
  uint8_t cLottCountTotal = 0;
  std::array<int32_t, 5> iLottItemNums{};
  int32_t iLeftHours = 0;
  int32_t iHFCardHave = 0;
  // The fields above fill exactly 32 bytes, so this 64-bit field is aligned without a gap. Another
  // field before it would move both energy values.
  int64_t iEnergyNow = 0;
  int64_t iEnergyLottNeed = 0;
};
WIRE_SIZE(NewerHFInfoNotice, 48);

struct NewerHFLottReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(NewerHFLottReq, 2);

struct NewerHFLottRes {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResult = 0;
  uint8_t cTemp = 0;
  int32_t iLottHF = 0;
  int64_t iEnergyNext = 0;
};
WIRE_SIZE(NewerHFLottRes, 16);

struct NewerHFRefreshNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cTemp1 = 0;
  uint8_t cTemp2 = 0;
  // Fills offsets 4 to 7, so that the 64-bit values start at offset 8.
  int32_t iTemp3 = 0;
  int64_t iEnergyNow = 0;
  int64_t iEnergyLottNeed = 0;
};
WIRE_SIZE(NewerHFRefreshNotice, 24);

struct UDP_NEWER_HF_INFO_REQ {
  // The upper-case name is a struct here, not an enumerator like the other `UDP_` names such as
  // `UDP_ONLINE_GIFT`.
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(UDP_NEWER_HF_INFO_REQ, 2);

struct PveLottReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cIndex = 0;
};
WIRE_SIZE(PveLottReqDef, 3);

struct PveLottNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t sPropID = 0;
  uint32_t iPropNum = 0;
  uint8_t cSuccess = 0;
  uint8_t cIndex = 0;
  uint16_t sTemp = 0;
};
WIRE_SIZE(PveLottNoticeDef, 12);

struct SavePropDBRes {
  // From here on most records open with this head in place of a `cMsgType` byte. The sizes give it
  // 8 bytes: 8 + 1 + 3 of padding = 12.
  MsgHeadDef msgHeadInfo;
  uint8_t cResult = 0;
};
WIRE_SIZE(SavePropDBRes, 12);

// Main type 19; no native handler.
struct UserAddEquipment {
  int32_t iPos = 0;
  // Embedded by value, which is why `WeaponRecords.h` is included. It accounts for 32 of the 36
  // bytes, so a change to the size of `UserWeapon` changes this message too.
  UserWeapon userWeapon;  // the added weapon
};
WIRE_SIZE(UserAddEquipment, 36);

// Main type 66; no native user.
struct JolviClientOpenGiftRes {
  MsgHeadDef msgHeadInfo;
  int32_t iResult = 0;
  int32_t iPokerPoint = 0;
};
WIRE_SIZE(JolviClientOpenGiftRes, 16);

// Main type 67; no native user.
struct JolviClientExchangeReq {
  MsgHeadDef msgHeadInfo;
  int32_t iPokerMoney = 0;
  int32_t iPokerPoint = 0;
};
WIRE_SIZE(JolviClientExchangeReq, 16);

// Main type 68; no native user.
struct JolviClientExchangeRes {
  MsgHeadDef msgHeadInfo;
  int32_t iResult = 0;
  int32_t iPokerMoney = 0;
  int32_t iPokerPoint = 0;
};
WIRE_SIZE(JolviClientExchangeRes, 20);

struct JolviSeeMoneyReq {
  MsgHeadDef msgHeadInfo;
  // One byte followed by three gap bytes, which places `iMoney` at offset 12.
  uint8_t cResult = 0;
  uint32_t iMoney = 0;
};
WIRE_SIZE(JolviSeeMoneyReq, 16);

// Main type 231; no native user.
struct ShoutInfoMsg {
  MsgHeadDef msgHeadInfo;
  Text<100> szChatContent;
};
WIRE_SIZE(ShoutInfoMsg, 108);

struct GroupSitDownReq {
  MsgHeadDef msgHeadInfo;
  // Two bytes of padding follow, so the record takes 12 bytes and not 10.
  uint16_t sGroupID = 0;
};
WIRE_SIZE(GroupSitDownReq, 12);

struct QuickAddRes {
  MsgHeadDef msgHeadInfo;
  int32_t iQuickAddType = 0;
};
WIRE_SIZE(QuickAddRes, 12);

struct QuickMatchNoticeMsg {
  MsgHeadDef msgHeadInfo;
  uint8_t cCurMatchTurn = 0;
  uint8_t cType = 0;
};
WIRE_SIZE(QuickMatchNoticeMsg, 12);

struct QuickMatchPlayerNumMsg {
  MsgHeadDef msgHeadInfo;
  uint32_t uiPlayerNum = 0;
};
WIRE_SIZE(QuickMatchPlayerNumMsg, 12);
