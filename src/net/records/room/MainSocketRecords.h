#pragma once

#include "net/MsgHeads.h"
#include "net/Wire.h"

// The room's main socket, beside the session's own messages.

// Main type 4, from server: where the table's fish socket listens; kept by the room parameters.
struct ServerUdpInfoRes {
  MsgHeadDef msgHeadInfo;
  int32_t iUdpMainPort = 0;
  // Tables per fish-socket port (0 is taken as 1); the fish port is the main port + (table number - 1) / this value +
  // 2.
  int32_t iMaxTableForOnePort = 0;
  int32_t iClientKickLimit = 0;
};
WIRE_SIZE(ServerUdpInfoRes, 20);

// Main type 5, from server: the room's type.
struct ServerExtraInfoResDef {
  MsgHeadDef msgHeadInfo;
  int32_t iMinPlayerNum = 0;
  int32_t iGameRoomType = 0;  // room type of the room (also stored as the global room type)
  int32_t iEctypeGameTime = 0;
  int32_t iKickLimit = 0;
  int32_t iEnterLimit = 0;
  int32_t iTableRate = 0;
};
WIRE_SIZE(ServerExtraInfoResDef, 32);

// Main type 3, from server.
struct UserExtraInfoMsg {
  MsgHeadDef msgHeadInfo;
  int32_t iPokerMoney = 0;  // the own card-game money
};
WIRE_SIZE(UserExtraInfoMsg, 12);

// Main type 8, from server.
struct PlayerExtraInfoMsg {
  MsgHeadDef msgHeadInfo;
  uint8_t cPos = 0;
  Text<50> szNickName2;  // the seat's second name
};
WIRE_SIZE(PlayerExtraInfoMsg, 60);

// Main type 12, to server: sent by the top-up panel to synchronise props after a purchase.
struct SyncPropInfoReq {
  MsgHeadDef msgHeadInfo;
  int32_t iTemp = 0;
};
WIRE_SIZE(SyncPropInfoReq, 12);

// Main type 13, from server; handed to the top-up panel.
struct SyncPropInfoRes {
  MsgHeadDef msgHeadInfo;
  std::array<int32_t, 9> propNums{};  // nine prop counts
  uint32_t curBet = 0;                // current maximum bet level
  uint16_t usNextBetRedGemNum = 0;    // gems for the next unlock
  uint16_t usTemp = 0;
  uint32_t uiNextBetAwardGold = 0;  // gold for the next unlock
  uint32_t uiNextBetValue = 0;      // the next maximum bet
};
WIRE_SIZE(SyncPropInfoRes, 60);

// Main type 32, to server: sent by the top-up panel after a purchase.
struct AskAccountInfoReq {
  MsgHeadDef msgHeadInfo;
  // 1 = the reply must list the weapons (asked when the last bought item was a gun, gun seat or weapon, or the room Lua
  // script asks for weapons), else 0.
  uint8_t cNeedEquipment = 0;
  uint8_t cNeedPet = 0;
  uint8_t cNeedSkill = 0;
  uint8_t cTmp = 0;
  int32_t iTmp1 = 0;
  int32_t iTmp2 = 0;
  int32_t iTmp3 = 0;
};
WIRE_SIZE(AskAccountInfoReq, 24);

// Main type 34, to server: ask the server to save the props.
struct SavePropDBReq {
  MsgHeadDef msgHeadInfo;
  int32_t uiTmp = 0;
};
WIRE_SIZE(SavePropDBReq, 12);

// Main type 33, to server.
struct SyncActivityTaskReq {
  MsgHeadDef msgHeadInfo;
  uint8_t ucType = 0;  // kind of synchronisation (0 by default)
};
WIRE_SIZE(SyncActivityTaskReq, 12);

// Main type 33, from server.
struct SyncActivityTaskRes {
  MsgHeadDef msgHeadInfo;
  uint8_t usResult = 0;  // result, passed to the Lua event "SYN_ACTIVITY_TASK_RES"
};
WIRE_SIZE(SyncActivityTaskRes, 12);

// Main type 37, from server, followed by the prop records.
struct KelvoUserPropInfoResDef {
  MsgHeadDef msgHeadInfo;
  int32_t iSocketIndex = 0;
  int32_t iUserID = 0;
  int32_t iAllPropNum = 0;  // number of prop records that follow
};
WIRE_SIZE(KelvoUserPropInfoResDef, 20);

// Main type 14, from server.
struct ServerJackPotSyncNotice {
  MsgHeadDef msgHeadInfo;
  int64_t lMinorJackPotNum = 0;  // minor jackpot amount
  int64_t lMajorJackPotNum = 0;  // major jackpot amount
  int64_t lGrandJackPotNum = 0;  // grand jackpot amount
};
WIRE_SIZE(ServerJackPotSyncNotice, 32);

// Main type 79, from server, followed by the child message.
struct FishMainInfoResDef {
  MsgHeadDef msgHeadInfo;
  int32_t iSocketIndex = 0;
  int32_t iUserID = 0;
  uint8_t cChildTypeMsg = 0;  // child type of the records that follow
};
WIRE_SIZE(FishMainInfoResDef, 20);

// Child type 8 of type 79, followed by the weapons.
struct AskAccountInfoRes {
  uint8_t cPos = 0;
  uint8_t cResult = 0;       // 1 = failed
  uint8_t cVipType = 0;      // VIP level
  uint8_t cActivity = 0;     // activity flag
  uint32_t uiMoneyHigh = 0;  // high word of the gold
  uint32_t uiMoneyLow = 0;
  uint32_t uiRedGem = 0;                // gems
  uint32_t uiServerTotalInfullNum = 0;  // total top-up in hundredths
  uint32_t iEquipmentNum = 0;           // number of `UserWeapon` records that follow (0 = the weapon lists stay)
  uint32_t iQuibPoint = 0;              // premium points
};
WIRE_SIZE(AskAccountInfoRes, 28);

// Child type 12 of type 79, followed by the weapons.
struct UserWeaponRes {
  int32_t iAllWeaponNum = 0;  // number of `UserWeapon` records that follow
};
WIRE_SIZE(UserWeaponRes, 4);

// Child type 15 of type 79.
struct UserGameExtraInfoDef {
  int32_t iProhibitSpeak = 0;     // chat ban flag
  int32_t iWeaponFuncEnergy = 0;  // weapon-function energy
};
WIRE_SIZE(UserGameExtraInfoDef, 8);

// Child type 54 of type 79.
struct UserCloakInfoResDef {
  int32_t iMagicMoney = 0;   // magic money (cloak currency)
  int32_t iCloakMaxBet = 0;  // cloak bet limit
  int32_t iMagicMissLib = 0;
  int32_t iMagicForceLib = 0;
  int32_t iDayWinMagicMoney = 0;
  int32_t iDayLoseMagicMoney = 0;
  int32_t iTotalWinMagicMoney = 0;
  int32_t iTotalLoseMagicMoney = 0;
  int32_t iTotalMagicShotNum = 0;
  int32_t iToMagicNum = 0;
  int32_t iToBoxNum = 0;
  int32_t iMagicRate = 0;
  int32_t iCallNum = 0;
  int32_t iCloakNumInfo = 0;
  int32_t iDayKillBoss1 = 0;
  int32_t iDayKillBoss2 = 0;
  int32_t iDayKillBoss3 = 0;
  int32_t iDayKillBoss4 = 0;
  int32_t iDayKillBoss5 = 0;
};
WIRE_SIZE(UserCloakInfoResDef, 76);

// Child type 77 of type 79, followed by the achievement groups.
struct UserAchievementRes {
  int32_t iAllNum = 0;  // number of `UserAchievement` records that follow
  uint8_t bFinish = 0;  // 1 = an achievement was finished
};
WIRE_SIZE(UserAchievementRes, 8);

// List item of child type 77.
struct UserAchievement {
  int32_t iGroupID = 0;                // achievement group
  std::array<int32_t, 20> iData{};     // 20 progress values
  std::array<int32_t, 20> iArchive{};  // 20 step values
};
WIRE_SIZE(UserAchievement, 164);

// Head of an account detail; read by two session-command handlers that no message type reaches.
struct RadiusAskAccountInfoCommonRes {
  uint8_t cPos = 0;
  uint8_t cCount = 0;
  uint8_t cIndex = 0;
  uint8_t cType = 0;  // kind of the detail that follows
  uint8_t cNum = 0;   // number of equipment records that follow
  std::array<uint8_t, 7> cTmp{};
};
WIRE_SIZE(RadiusAskAccountInfoCommonRes, 12);

// Account detail following `RadiusAskAccountInfoCommonRes`.
struct RadiusAskAccountInfoDetailRes {
  uint8_t cVipType = 0;  // VIP level
  std::array<uint8_t, 3> cTmp{};
  int64_t iMoney = 0;                      // gold
  uint32_t iRedGem = 0;                    // gems
  uint32_t iServerTotalInfullNum = 0;      // total top-up
  uint32_t iServerRealTotalInfullNum = 0;  // real total top-up
  uint32_t iServerQuibPoint = 0;           // premium points
  uint32_t iServerGameQueryFlag = 0;       // query flags
  uint32_t iAddMoney = 0;                  // gold added
  int32_t iAddGem = 0;                     // gems added
  int32_t iAddQuibPoint = 0;               // premium points added
};
WIRE_SIZE(RadiusAskAccountInfoDetailRes, 48);
