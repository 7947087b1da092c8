#pragma once

#include <cstdint>
#include <map>
#include <string>

class Value;
struct AquariumExpandReqDef;
struct AquariumFishMoveReqDef;
struct AquariumFriendOperationReqDef;
struct AquariumShipTaskFinishReqDef;
struct AquariumShopReqDef;
struct GetAquariumFriendFishReqDef;

// Sends the aquarium's requests, and knows which of them wait for their reply. A request whose type is waiting already
// is dropped without a word; `ZQ_FPSendingMsgPanel` sees to it that the player's own never are.
class ZQ_FPHttpMsgReq {
 public:
  static constexpr const char* REQUEST_EXPIRED = "fpRequestExpired";  // an inside message; its content is the type
  static constexpr int64_t kLongestIdleSeconds = 1800;

  static inline std::map<int, double> m_dicSendReqMsg;  // by type, the game time at which it was sent
  static inline int64_t m_sendMsgTime = 0;              // of the last attempt, in `TimeUtil::SteadySeconds`

  // What the last request of its kind named, since the reply doesn't say.
  static inline int visitedUserId = 0;
  static inline int helpedUserId = 0;
  static inline int helpFoodId = 0;      // the pellet that it gave; 0 for a harvest
  static inline int chosenRewardId = 0;  // of the ship's order

  static void HttpSendMsg(uint8_t byMsgType, const Value& obj);
  static void GetMsgRes(int byMsgType);
  // Gives up on late replies, and leaves the aquarium when nothing has been asked for half an hour.
  static void Update();
  static void ClearReqMsg();
  static bool MsgTypeWhetherSendReq(uint8_t byMsgType) { return m_dicSendReqMsg.contains(byMsgType); }
  static bool GetReqMsgLongTime();  // only scripts may ask this

  static void SendGetAquariumInfoReq();
  static void SendGetAquariumPropAndFishInfoReq(int iInfoType);
  static void SendAquariumShopReq(const AquariumShopReqDef& msg);
  static void SendAquariumFishOpreationReq(int iRecordNum, const std::string& szFishOperationRecords);
  static void SendAquariumFishMoveReq(const AquariumFishMoveReqDef& msg);
  static void SendAquariumExpandReq(const AquariumExpandReqDef& msg);
  static void SendAquariumQuitReq();
  static void SendGetAqauriumShipTaskInfoReq();
  static void SendAquariumShipTaskFinishReq(const AquariumShipTaskFinishReqDef& msg);
  static void SendAquariumShipTaskRefreshReq();
  static void SendGetAquariumFriendFishReq(const GetAquariumFriendFishReqDef& msg);
  static void SendAquariumFriendOperationReq(const AquariumFriendOperationReqDef& msg);
  static void SendAqauriumRankReq();
  static void SendAquariumFriendlyLottReq();
  static void SendGetAquariumFriendRecordReq();
  static void SendGetAquariumFriendLottNoticeReq();
  static void SendCheckInfullReq(int iTotalInfullNum);
};
