#pragma once

#include <map>

#include "engine/core/Clock.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/session/FactoryGlobalParams.h"
#include "net/session/FactoryTableItem.h"

// The lobby's parameter model, and the lobby's settings for the whole process.
class ZQ_LBGlobalParam : public FactoryGlobalParams {
 public:
  // How a reward flies to its counter.
  enum PropFlayClassType : int {
    PROP_FLAY_NORMAL,
    GOLD_FLAY,
    RED_GEM_FLAY,
    MEDAL_FLAY,
    GOLD_FOUNTAIN,
    CARD_FLAY,
    SPE_FLAY_NORAML,
    GUN_BASE_FLAY,
    MULTI_ITEM_FLAY,
    GUN_FLAY,
    ACHIEVEMENT_FLY
  };

  static inline bool m_bCallAuthenRes = false;  // the lobby's start-up has run since the authentication
  static inline int m_iUserInfoStep = 0;
  static inline int USER_INFO_STEPS = 0;
  static inline int m_iInitShowType = 4;
  static inline std::vector<NoticeContent> m_listNoticeContent;

  static inline int m_iFriendNum = 0;
  static inline DateTime m_dtFirendPercent;
  static inline int m_iRecoverSpeed = 999;  // of blood
  static inline int m_iRecoverCost = 0;
  static inline int m_iCollectOrResearch = 0;
  static inline DateTime m_dtCollectEnd;
  static inline int m_iMaxGunBet = 10'000;

  static inline int m_iCallCrgeFlag = 0;
  static inline int m_iIosReviewFlag = 0;
  static inline int m_iInfullNumRate = 100;
  static inline int m_iGsVipMinCrge = 0;

  // The anti-addiction system's minutes a day, and the start of the time that it counts.
  static inline int DAY_ONLINE_TIME_LIMIT = 180;
  static inline DateTime m_iCurLoginTime;

  static inline int m_iRoomDetailTables = 50;
  static inline std::string m_strRoomListKey = "roomListKey";

  // For the scripts' guild chat.
  static inline std::string m_guildChatIp;
  static inline std::string m_guildChatIntranetIp;
  static inline uint32_t m_guildChatPort = 0;
  static inline uint32_t m_guildChatIntranetPort = 0;
  static inline bool m_bReconnectGuildChat = false;
  static inline std::map<int, std::string> m_dicSelfGuildChat;

  std::string m_strIOSInfullKey;
  std::vector<int8_t> m_cRoomNums;  // the players at each table of the room list that is shown

  ZQ_LBGlobalParam();

  // Sets `m_iRoomDetailTables`, and makes room for that many in the current model.
  static void SetTableCount(int tables);
};

class ZQ_LbTableItem : public FactoryTableItem {};
