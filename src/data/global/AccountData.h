#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.h"

// To look into these records, include "data/global/GlobalRecords.h".
struct AddictionInfoDef;
struct FriendInfoDetail;
struct GameDailyTaskInfo;
struct GetNewDailyTaskInfoResDef;
struct GetNewWeekTaskInfoResDef;
struct MyselfExtraRes;
struct NewDailyTaskMsgRender;
struct NewPlayerActivityInfoResDef;
struct NewWeekTaskMsgRender;
struct TopFriendInfoDef;

// What belongs to the account that plays, and ends with it: `ForgetAccount` empties every field of this class, so each
// starts out as 0, false or empty. All are reached as fields of `ZQ_GlobalData`.
class AccountData {
 public:
  static void ForgetAccount();

  static inline bool g_bAuthenSuccess = false;
  static inline bool g_bLoginSuccess = false;
  static inline bool g_bReturnFromGame = false;
  static inline bool isFromGame = false;
  static inline bool isIntoGame = false;

  // The person. No log, dump or upload may hold a field that is marked secret.
  static inline int g_hadFillAccount = 0;
  static std::string g_fillPhoneNum;  // secret
  static std::string g_fillRealName;  // secret
  static std::string g_fillIdCard;    // secret
  static std::string g_szPresentPwd;  // secret
  static std::string g_szPresentPwdBytes;
  static inline int bindUserId = 0;
  static std::shared_ptr<AddictionInfoDef> g_AddictionInfo;
  static inline int needFCM = 0;    // 1: play is limited
  static inline int secondFCM = 0;  // minutes played

  // What a room left for the lobby.
  static inline int g_iYinhIntegral = 0;      // diamonds to take from the lobby player at the next room entry
  static inline bool g_bIsRendMoney = false;  // one gold was lent, and is taken back when the room closes
  static inline int g_iEquipGunSeatPropId = 0;
  static inline int g_iEquipGunBaseId = 0;
  static std::vector<GameDailyTaskInfo> m_listDailyTaskInfo;
  static inline bool g_bIsGetActivityCoin = false;

  // What the lobby leaves for a room.
  static inline bool g_bReceiveRelief = false;  // the gun begins at its least bet

  // Newcomer guide.
  static inline bool s_bNeedNewerGuide = false;
  static inline bool g_bIsNeedNewPlayerLeaveTip = false;

  // Tasks, activities and the shop.
  static std::shared_ptr<GetNewDailyTaskInfoResDef> newDailyTaskInfo;
  static std::vector<NewDailyTaskMsgRender> newDailyTasks;
  static std::shared_ptr<GetNewWeekTaskInfoResDef> newWeekTaskInfo;
  static std::vector<NewWeekTaskMsgRender> newWeekTasks;
  static std::shared_ptr<NewPlayerActivityInfoResDef> newPlayerActivityInfoRes;
  static inline int iInheritVipInfullNum = 0;
  static inline int m_iCurSelectCouponId = 0;
  static std::shared_ptr<MyselfExtraRes> extraObj;

  // Friends.
  static OrderedMap<int, std::shared_ptr<FriendInfoDetail>> m_mapFriendInfoDetail;
  static std::vector<std::shared_ptr<FriendInfoDetail>> m_listFriendLobbyInfoDetail;     // by level
  static std::vector<std::shared_ptr<FriendInfoDetail>> m_listFriendAquariumInfoDetail;  // by aquarium level
  static std::vector<TopFriendInfoDef> topFriends;
  static inline bool g_bAquariumFriendOperation = false;  // the operation counts came during this aquarium visit
};
