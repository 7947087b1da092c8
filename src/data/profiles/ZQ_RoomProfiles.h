#pragma once

#include <cstdint>
#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

// One room type of the game server.
struct RoomAttribute {
  int m_iRoomID = 0;  // the server's room type
  std::string m_strRoomName;
  int m_minBet = 0;
  int m_maxBet = 0;            // below 1: no upper bound
  int m_iExpectedShowNum = 0;  // the shots that the player's gold should last for at the default bet
  int64_t m_iRecommendationGoldMin = 0;
  int64_t m_iInitiativeGoldMin = 0;  // from here on the client proposes moving into the room
  int64_t m_iInitiativeGoldMax = 0;
  int m_iInitiativeGunBetMax = 0;
  int64_t m_iJackpotGoldMin = 0;
  int64_t m_iJackpotGoldMax = 0;
  int ThemePackMaxPrice = 0;

  std::vector<int> m_listAwardFishID;
  std::vector<int> m_listNormalFishId;
  std::vector<int> m_listSpeFish;
  std::vector<int> m_listSpeFishId;    // their arrival is announced
  std::vector<int> m_listFloatFishId;  // their pay multiple floats between the two bets at the same position
  std::vector<int> m_listFloatMinBet;
  std::vector<int> m_listFloatMaxBet;
  OrderedMap<int, int> m_dicFloatMinBet;  // by fish id
  OrderedMap<int, int> m_dicFloatMaxBet;

  // The fish on the lobby's tile and in its preview.
  std::vector<int> m_listLbBossId;
  std::vector<int> m_listLbEntranceId;
  std::vector<int> m_listLbPreTopId;
  std::vector<int> m_listLbPreBottomId;

  int m_isOpen = 0;
  int m_isRecommend = 0;
  std::vector<int> m_listNoFireLimitInfull;  // numbers of recharges
  std::vector<int> m_listNoFireLimitTime;    // the seconds that a player with up to so many may idle
  int m_iMaxGunBetLimt = 0;                  // not 0: closed to players whose highest bet reaches it
  int64_t m_iGunBetLimtWithGold = 0;
  int64_t m_iGoldLimtWithGunBet = 0;
  int64_t m_iGoldLimtMax = 0;  // 0: open-ended
  int m_iGourdReleaseFishNum = 0;
  int m_iIsChooseRoom = 0;  // from 1: offered in the room choice, higher values first
  int m_iIsShow = 0;
  bool m_bShowJackpot = false;
  bool m_bNeedGunRes = true;
  bool m_bNeedGameComm = false;
};

// The rooms by their type. No lookup fails on an unknown room; the first three log it.
class ZQ_RoomProfiles {
 public:
  static inline RecordMap<int, RoomAttribute> m_dicRoomAttri;

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<RoomAttribute> GetRoomAttri(int iRoomID);
  static int GetMinGunBet(int iRoomID);
  static int GetExpectedShowNum(int iRoomID);

  static int GetMaxGunBet(int iRoomID);
  static int GetEnterMinGunBet(int iRoomID);
  static bool CheckRoomUpLimit(int iRoomID, int iGunBet, int64_t iGold);
  static bool CheckMaxGunLimit(int iRoomID, int iGunBet);
  static int GetGourdReleaseFishNum(int iRoomId);
  static int64_t GetRecommendationGoldMin(int iRoomID);
  static int64_t GetInitiativeGoldMin(int iRoomID);
  static std::string GetRoomName(int iRoomID);
  static bool IsOpen(int iRoomID);
  static bool IsRecommend(int iRoomID);
  static bool IsShow(int iRoomID);
  // The seconds without a shot after which the room ends the game of a player who has recharged so often.
  static int GetNoFireLimitTime(int iRoomID, int iInfullCount);

  static std::vector<int> GetChooseRoomTypes(int roomType);  // `roomType` first
  static std::vector<int> GetRoomTypes();
  static std::string GetRoomProUseAllText();

 private:
  static inline bool _loaded = false;
};
